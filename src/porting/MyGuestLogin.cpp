#include "porting/MyGuestLogin.h"

#include "engine/Report.h"
#include "porting/GameCtrl.h"
#include "porting/MyGameDataManager.h"
#include "porting/MyQZManager.h"

namespace Kx {

void MyGuestLogin::StartGuestLogin() {
    if (!MyQZManager::HasServer()) return;
    if (!std::exchange(initLoginData, true)) {
        MyQZManager::Init();
        GameCtrl::InitGameServerConfig();
        IsFirstLogin = MyQZManager::loginId().empty();
    }
    MyQZManager::Login(false, LoginCallBack);
    // A first login waits for the answer: the server may know this player from another phone.
    if (!IsFirstLogin) MyGameDataManager::Instance()->LocalData_InitGameData();
}

void MyGuestLogin::LoginCallBack(bool succ, const std::string& response) {
    (succ ? LoginSucc : LoginFail) = true;
    if (!succ) LoginFail_Des = response;
}

void MyGuestLogin::Describe(Report& report) const {
    report("LoginSucc", bool(LoginSucc))("LoginFail", bool(LoginFail))("IsFirstLogin", IsFirstLogin);
}

}  // namespace Kx
