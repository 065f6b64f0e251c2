#include "sdk/CoreManager.h"

#include <fmt/format.h>

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/formats/Xml.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Screen.h"
#include "engine/interface/UiRect.h"
#include "sdk/TimerTask.h"

namespace Qz {

namespace {
using OpenPage = SdkOperation<void(Text)>;
using OpenTitledPage = SdkOperation<void(Text, Text)>;

std::string InSmallLetters(std::string text) {
    for (char& letter : text)
        if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
    return text;
}

bool IsWebPage(Text url) {
    std::string start = InSmallLetters(std::string(url.substr(0, 8)));
    if (start.starts_with("http://") || start == "https://") return true;
    ::Log::Warning("Only web pages can be opened; refused");
    return false;
}

Json ObjectOf(const TextPairs& pairs) {
    Json object{Json::Members()};
    for (auto& [name, value] : pairs) object.Set(name, value);
    return object;
}

// JSON that travels inside a text of another JSON: escaped once more, without the quotes around it.
std::string Escaped(const Json& json) {
    std::string text = Json(json.Write()).Write();
    return text.substr(1, text.size() - 2);
}
}  // namespace

void CoreManager::OnFrame() {
    timer -= float(Clock::Get().FrameSeconds());
    if (timer > 0) return;
    Extend::TimerTask::HeartBeat();
    timer = 1;
}

// ---- Identity and settings

bool CoreManager::IsOverSea() {
    std::string channel = InSmallLetters(GetChannel());
    if (channel == "appleoversea" && GetCountry() != "CN") return true;
    return channel.find("google") != channel.npos;
}

TextPairs CoreManager::GetLaunchOption() {
    TextPairs options;
    std::optional<Json> json = Json::Parse(SdkOperation<std::string()>{"getLaunchOption"}());
    if (json)
        for (auto& [name, value] : json->AllMembers()) options.emplace_back(name, value.AsText());
    return options;
}

std::string CoreManager::getGameConfigXmlByKey(Text key) {
    std::optional<XmlElement> root = XmlElement::Parse(getAssetsFileData("GameConfig.xml"));
    if (!root || root->name != "root") return "";
    const std::string channel = GetChannel();
    for (const XmlElement& section : root->children) {
        if (section.name != channel) continue;
        if (const XmlElement* found = section.Find(key)) return found->text;
    }
    return "";
}

UpdateInfo CoreManager::GetUpdateInfo() {
    std::string text = SdkOperation<std::string()>{"getUpdateInfo"}();
    return UpdateInfo::From(Json::Parse(text).value_or(Json()));
}

// ---- The screen

SafeArea CoreManager::GetScreenSafeRect() {
    std::string text = SdkOperation<std::string()>{"getScreenSafeRect"}();
    return SafeArea::From(Json::Parse(text).value_or(Json()));
}

Canvas* CoreManager::FindRootCanvas(const UiRect& rect) { return Canvas::Of(rect.Object()); }

NativeParam CoreManager::ConvertNativeParam(UiRect& rect) {
    Canvas* canvas = FindRootCanvas(rect);
    if (!canvas) return {};
    rect.Fit();
    const Vector2 size = rect.Size(), perUnit = rect.ScreenSize() / glm::max(size, Vector2(1e-6f));
    const Vector2 pivot = canvas->ToScreen(rect.Object().Position()) / perUnit,
                  window = Screen::Size() / perUnit;
    const NativeParam param{pivot.x, pivot.y, size.x, size.y, window.x, window.y};
    Log(kName, fmt::format("ConvertNativeParam: width:{} height:{} x:{} y:{} winWidth:{} winHeight:{}",
                           param.width, param.height, param.x, param.y, param.winWidth, param.winHeight));
    return param;
}

bool CoreManager::SafeAreaCheck(UiRect& trans) {
    const NativeParam param = ConvertNativeParam(trans);
    if (param.winWidth <= 0 || param.winHeight <= 0) return false;
    const SafeArea safe = GetScreenSafeRect();
    const Vector2 perUnit = Screen::pixels / Vector2(param.winWidth, param.winHeight);
    const Vector2 fromPivot(trans.Center().x, -trans.Center().y);
    const Vector2 middle = (Vector2(param.x, param.y) + fromPivot) * perUnit,
                  half = Vector2(param.width, param.height) * perUnit / 2.0f;
    const Vector2 low = middle - half, high = middle + half;
    return safe.left <= low.x && safe.top <= low.y && high.x <= safe.right && high.y <= safe.bottom;
}

// ---- Pages

void CoreManager::OpenFeedback(Text loginId, Text title) {
    if (title.empty())
        OpenFeedbackPage(loginId);
    else
        OpenTitledPage{"openFeedback"}(loginId, title);
}

void CoreManager::OpenUrl(Text url) {
    if (IsWebPage(url)) OpenPage{"openUrl"}(url);
}
void CoreManager::OpenInnerUrl(Text url) {
    if (IsWebPage(url)) OpenPage{"openInnerUrl"}(url);
}
void CoreManager::OpenDialogWeb(Text url, Text title) {
    if (IsWebPage(url)) OpenTitledPage{"openDialogWeb"}(url, title);
}
void CoreManager::OpenActivityWeb(Text url, Text title) {
    if (IsWebPage(url)) OpenTitledPage{"openActivityWeb"}(url, title);
}
void CoreManager::PullLaunchAppList(Text url) {
    if (IsWebPage(url)) OpenPage{"pullLaunchAppList"}(url);
}
bool CoreManager::openDeepLink(Text openUrl) {
    return IsWebPage(openUrl) && SdkOperation<bool(Text)>{"openDeepLink"}(openUrl);
}
void CoreManager::OpenQuestionnaire(Text url, PendingAnswer<bool>::Callback callback) {
    if (!IsWebPage(url)) return;
    SdkRequest<&CoreAnswers::_surveyCallback, Text>{"openQuestionnaire"}(url, std::move(callback));
}
void CoreManager::OpenWebGLGame(Text url, OpenWebGLGameCallback callback) {
    if (!IsWebPage(url)) return;
    SdkRequest<&CoreAnswers::openWebGLGameCallback, Text>{"OpenWebGLGame"}(url, std::move(callback));
}
void CoreManager::OpenClientCenter(Text title, Text loginId) {
    SdkOperation<void(Text, Text, bool)>{"openClientCenter"}(title, loginId, true);
}

// ---- Push messages

void CoreManager::PushSubscribe(int pushId, const PushBody& pushBody, const PushPolicy& pushPolicy,
                                PendingAnswers<int, Text>::Callback callBack) {
    ::Log::Info("PushSubscribe pushId = {}", pushId);
    CoreAnswers::Get()._pushCallBack.Forget("subscribe");  // the newer request takes its place
    const Msg& msg = pushBody.msg;
    Json body{Json::Members()};
    body.Set(
        "msg",
        ObjectOf({{"title", msg.title}, {"subtitle", msg.subtitle}, {"body", msg.body}, {"img", msg.img}}));
    body.Set("extra", ObjectOf(pushBody.extra));
    Json policy = ObjectOf({{"start_time", pushPolicy.start_time}});
    SdkRequest<&CoreAnswers::_pushCallBack, Text, Text, Text>{"pushSubscribe", "subscribe"}(
        std::to_string(pushId), Escaped(body), Escaped(policy), std::move(callBack));
}

void CoreManager::PushCancel(int pushId, PendingAnswers<int, Text>::Callback callBack) {
    ::Log::Info("PushCancel pushId = {}", pushId);
    CoreAnswers::Get()._pushCallBack.Forget("cancel");
    SdkRequest<&CoreAnswers::_pushCallBack, Text>{"pushCancel", "cancel"}(std::to_string(pushId),
                                                                          std::move(callBack));
}

// ---- Points

void CoreManager::ReportIntegralAll(IntegralReportCallback callFun) {
    const std::optional<Order>& order = CoreAnswers::Get().order;
    if (!order) return;
    Json list{Json::Items()};
    for (const OrdertListItem& item : order->ordertList)
        list.Add(ObjectOf({{"orderId", item.orderId}, {"status", "2"}}));
    SdkRequest<&CoreAnswers::getIntegralReportCallFun, Text>{"reportIntegral"}(list.Write(),
                                                                               std::move(callFun));
}

// ---- The account service. Password, address and user name always go out empty.

void CoreManager::gameSystemLogin(Text openId, Text wxName, Text wxHead, AccountType accountType, int lv,
                                  int level, int gold, SdkValue itemList, ReportUserDataCallback callback) {
    AccountRequest<Text, Text, Text, int, int, int, int, SdkValue, Text, Text, Text>{
        "gameSystemLogin", "login"}("", "", "", lv, level, gold, int(accountType), std::move(itemList),
                                    openId, wxName, wxHead, std::move(callback));
}

void CoreManager::gameSystemQuery(Text loginId, AccountType accountType, SdkValue itemList,
                                  ReportUserDataCallback callback) {
    AccountRequest<Text, Text, Text, Text, int, int, int, int, SdkValue, Text, Text, Text>{
        "gameSystemQuery", "login"}(loginId, "", "", "", 0, 0, 0, int(accountType), std::move(itemList), "",
                                    "", "", std::move(callback));
}

void CoreManager::gameSystemReport(Text loginId, int lv, int level, int gold, SdkValue itemList, Text goldLog,
                                   Text toolLog, ReportUserDataCallback callback) {
    AccountRequest<Text, int, int, int, SdkValue, Text, Text>{"gameSystemReport", "report"}(
        loginId, lv, level, gold, std::move(itemList), goldLog, toolLog, std::move(callback));
}

void CoreManager::gameSystemBind(Text loginId, Text accountId, Text verifyCode, Text accountHead,
                                 Text accountName, AccountType accountType, ReportUserDataCallback callback) {
    AccountRequest<Text, Text, Text, Text, Text, int>{"gameSystemBind", "bind"}(
        loginId, accountId, verifyCode, accountHead, accountName, int(accountType), std::move(callback));
}

void CoreManager::ReportUserData(Text, Text json, ReportUserDataCallback callback) {
    AccountRequest<Text>{"reportUserData", "update"}(json, std::move(callback));
}
void CoreManager::GetReportUserData(Text, ReportUserDataCallback callback) {
    AccountRequest<>{"getReportUserData", "getinfo"}(std::move(callback));
}

void CoreManager::setGameSystemUrl(Text url, Text version) {
    std::string address(url);
    if (!address.ends_with('/')) address += '/';
    constexpr int kOldService = 2;  // doesn't know versions yet
    static constexpr SdkOperation<void(Text), void(Text, Text)> setUrl{"setGameSystemUrl"};
    ParseInt(version).value_or(0) > kOldService ? setUrl(address, version) : setUrl(address);
}

// ---- Permissions and files

void CoreManager::RequestPermission(const std::vector<std::string>& per,
                                    decltype(CoreAnswers::requestPermissionCallBack)::Callback func) {
    std::string names;
    for (const std::string& name : per) names += (names.empty() ? "" : "#") + name;
    Log(kName, "CoreManager RequestPermission per = " + names);
    SdkRequest<&CoreAnswers::requestPermissionCallBack, Text>{"requestPermissions"}(names, std::move(func));
}

void CoreManager::UpLoadFile(Text dstPath, Text srcFile, UpLoadFileCallback callFun) {
    if (!StaysInFolder(srcFile))
        return ::Log::Warning("Only files of the game's own folder can be sent; refused");
    if (callFun) CoreAnswers::Get()._upLoadFileCallback.Wait(dstPath, std::move(callFun));
    OpenTitledPage{"upLoadFile"}(dstPath, srcFile);
}

}  // namespace Qz
