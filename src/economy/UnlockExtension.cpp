#include "economy/UnlockExtension.h"

#include "engine/Report.h"

void UnlockExtension::CountRequirements() {
    totalReqCount = int(requirements.size());
    for (const Ref<PayStation>& one : requirements)
        if (one) one->onUnlocked.Add(this, [this] { ReqProgress(); });
}

void UnlockExtension::ReqProgress() {
    reqProgressCount++;
    CheckProgressIsDone();
}

void UnlockExtension::CheckProgressIsDone() {
    progressIsDone = reqProgressCount >= totalReqCount;
    if (progressIsDone) Object().Show();
}

// Once open it is open for good.
void UnlockExtension::OnShown() {
    progressIsDone = reqProgressCount >= totalReqCount;
    if (progressIsDone)
        Remove();
    else
        Object().Hide();
}

void UnlockExtension::Describe(Report& report) const {
    report("unlocked", reqProgressCount)("needed", totalReqCount);
}
