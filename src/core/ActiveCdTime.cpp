#include "core/ActiveCdTime.h"

#include "engine/Text.h"
#include "porting/GameCtrl.h"

Routine ActiveCdTime::CountDown() {
    auto left = Kx::GameCtrl::DisplayCountdown();
    for (; left.count() > 0; left = Kx::GameCtrl::DisplayCountdown()) {
        TimeParts parts = CutTime(double(left.count()));
        Write(Format("{0:00}时{1:00}分", parts.hours, parts.minutes));
        co_await RealSeconds(1);
    }
    Write({});
    onOver(curGiftId);
}

void ActiveCdTime::Write(const std::string& words) {
    if (text) text->SetText(words);
    if (richText) richText->SetText(words);
}
