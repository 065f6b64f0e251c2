#include "porting/MyQZManager.h"

#include <algorithm>

#include "engine/Store.h"

namespace Kx {

namespace {
constexpr const char *kLoginId = "QzLoginId", *kLoginType = "Qz_Login_Type", *kName = "wx_nike_name",
                     *kPicture = "Qz_wx_icon";
}  // namespace

std::string MyQZManager::loginId() { return Store().GetText(kLoginId); }

bool MyQZManager::IsAccountKey(std::string_view key) {
    return key == kLoginId || key == kLoginType || key == kName || key == kPicture;
}

void MyQZManager::GameSystemReport(std::string) {}

}  // namespace Kx
