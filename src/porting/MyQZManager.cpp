#include "porting/MyQZManager.h"

#include "engine/Log.h"
#include "engine/Store.h"
#include "porting/MyGameDataManager.h"
#include "porting/PublisherConfig.h"
#include "sdk/CoreManager.h"
#include "sdk/SocialManager.h"

namespace Kx {

namespace {
using Qz::AccountType, Qz::CoreManager, Qz::SocialManager, Qz::SocialUserInfo;

constexpr const char *kLoginId = "QzLoginId", *kLoginType = "Qz_Login_Type", *kNickname = "wx_nike_name",
                     *kPicture = "Qz_wx_icon";
constexpr int kRetries = 5;     // of a cloud save that the server didn't take
constexpr int kFirstPause = 5;  // seconds; each further one is twice as long

void Tell(const MyQZManager::Callback& callback, bool succ, const std::string& response = {}) {
    if (callback) callback(succ, response);
}

// Kept for the log: no screen shows how it went.
void ShowFloatText(const char* txt) { Log::Info("ShowFloatText=>{}", txt); }

void AskToLogin(const SocialUserInfo& user, AccountType type, CoreManager::ReportUserDataCallback callback) {
    CoreManager::gameSystemLogin(user.openid, user.nickname, user.headimgUrl, type, 0, 0, 0, "",
                                 std::move(callback));
}

// `take` gets the player as the chat app knows them; an empty id means that it doesn't.
void AskChatApp(std::function<void(const SocialUserInfo&)> take) {
    SocialManager::GetUserInfo(Qz::LoginType::TYPE_WX, [take](bool isGood, const SocialUserInfo& user) {
        take(isGood ? user : SocialUserInfo());
    });
}

void Remember(const SocialUserInfo& user) {
    Store().SetInt(kLoginType, int(AccountType::WeChat));
    if (Store().GetText(kNickname).empty()) Store().SetText(kNickname, user.nickname);
    Store().SetText(kPicture, user.headimgUrl);
}
}  // namespace

bool MyQZManager::HasServer() { return !PublisherConfig::Get().gameSystemHost.empty(); }

std::string MyQZManager::loginId() { return std::string(Store().GetText(kLoginId)); }

// ---- Logging in

void MyQZManager::Init() {
    CoreManager::setGameSystemUrl(PublisherConfig::Get().gameSystemHost, "3");
    if (!loginId().empty()) CoreManager::SetLoginId(loginId());
}

void MyQZManager::TakeLoginId(const std::string& id) {
    Store().SetText(kLoginId, id);
    CoreManager::SetLoginId(id);
    Instance()->newest = nullptr;  // a save that still waits belongs to the account of before
}

void MyQZManager::Login(bool isWeChat, Callback callback) {
    isWeChat ? LoginWeChat(std::move(callback)) : LoginNormal(std::move(callback));
}

void MyQZManager::LoginNormal(Callback callback) {
    if (!HasServer()) return Tell(callback, false);
    AskToLogin({}, AccountType::Travel, [callback](bool succ, std::string_view answer) {
        const std::string id = succ ? GetLoginId(answer) : "";
        if (id.empty()) {
            Log::Info("登陆失败！");
            return Tell(callback, false, "登录失败，请检查网络");
        }
        if (loginId().empty()) SaveServerToLoacal(answer);
        TakeLoginId(id);
        if (Json::Parse(answer)->At("body.forbidden.leftTime").IsNull())
            return Tell(callback, true, std::string(answer));
        Log::Info("黑名单");
        Tell(callback, false, "被加入黑名单");
    });
}

void MyQZManager::LoginWeChat(Callback callback) {
    if (!HasServer()) return Tell(callback, false);
    AskChatApp([callback](const SocialUserInfo& user) {
        if (user.openid.empty()) return ShowFloatText("获取用户信息失败，请重试!"), Tell(callback, false);
        AskToLogin(user, AccountType::WeChat, [callback, user](bool succ, std::string_view answer) {
            const std::string id = succ ? GetLoginId(answer) : "";
            if (id.empty()) return Tell(callback, false);
            TakeLoginId(id);
            SaveServerToLoacal(answer);
            Remember(user);
            Tell(callback, true, std::string(answer));
        });
    });
}

void MyQZManager::BindWxLogin(Callback callback) {
    if (!HasServer()) return Tell(callback, false);
    AskChatApp([callback](const SocialUserInfo& user) {
        if (user.openid.empty()) return ShowFloatText("没有获取到微信的信息，请重试!"), Tell(callback, false);
        auto take = [callback, user](bool succ, std::string_view answer) {
            ShowFloatText(succ ? "绑定成功" : "绑定失败!,请重试");
            if (!succ) return Tell(callback, false);
            Remember(user);
            Tell(callback, true, std::string(answer));
        };
        CoreManager::gameSystemBind(loginId(), user.openid, "", user.headimgUrl, user.nickname,
                                    AccountType::WeChat, take);
    });
}

// ---- The cloud save

void MyQZManager::GameSystemReport(std::string mjsonData) {
    if (mjsonData.empty() || !HasServer()) return;
    Instance()->Send(std::make_shared<const std::string>(std::move(mjsonData)), kRetries);
}

void MyQZManager::Send(Record record, int retries) {
    newest = record;
    auto take = [record, retries](bool succ, std::string_view) {
        Log::Info("{}---result", succ ? "succ" : "fail");
        MyQZManager* self = Existing();
        if (!succ && retries > 0 && self) self->Run(self->SendLater(record, retries));
    };
    CoreManager::gameSystemReport(loginId(), 0, 0, 0, *record, take);
}

// The pauses give a server time that is down or has too much to do.
Routine MyQZManager::SendLater(Record record, int retries) {
    co_await RealSeconds(kFirstPause << (kRetries - retries));
    if (record == newest) Send(record, retries - 1);
}

void MyQZManager::GameSystemQuery() {
    if (!HasServer()) return;
    CoreManager::gameSystemQuery(loginId(), [](bool succ, std::string_view answer) {
        Log::Info("请求数据{}", succ ? "成功" : "失败");
        if (succ) SaveServerToLoacal(answer);
    });
}

void MyQZManager::SaveServerToLoacal(std::string_view json) {
    if (json.empty()) return;
    constexpr size_t kShortestRecord = 3;  // "{}" is none
    const Json save = GetSaveJson(json);
    const std::string record = save.IsNull() ? "" : save.Write();
    MyGameDataManager& data = *MyGameDataManager::Instance();
    if (record.size() < kShortestRecord) return data.LocalData_InitGameData();
    if (!data.InitGameData(record)) Log::Info("SaveServerToLoacal>>ERROR");
}

// ---- What an answer says

Json MyQZManager::GetSaveJson(std::string_view json) {
    const Json answer = Json::Parse(json).value_or(Json());
    const Json& save = answer.At("body.player.itemList");
    return Json::Parse(save.AsText()).value_or(save);  // it was sent as a text and may come back as one
}

std::string MyQZManager::GetLoginId(std::string_view json) {
    return Json::Parse(json).value_or(Json()).At("body.player.loginId").AsText();
}

std::string MyQZManager::CompressJson(std::string_view json) {
    std::string text;
    bool isInText = false, isEscaped = false;
    for (char letter : json) {
        bool isBlank = letter == ' ' || letter == '\n' || letter == '\r' || letter == '\t';
        if (isInText || !isBlank) text += letter;
        if (letter == '"' && !isEscaped) isInText = !isInText;
        isEscaped = letter == '\\' && !isEscaped;
    }
    return text;
}

}  // namespace Kx
