/*
 * Turns the phone's text answers into typed values and passes them to the callbacks that wait in
 * CoreAnswers. Messages lists the handlers by name; each splits or parses its text, checks it, and
 * answers its own callback there. A text that doesn't fit is mostly dropped with a warning, which
 * leaves the callback waiting. The handlers share the one CoreAnswers object, and the integral
 * answers also share the last order, which the orders store and the points read.
 */
#include "sdk/CoreAnswers.h"

#include <fmt/format.h>

#include <tuple>

#include "engine/Event.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/World.h"
#include "sdk/CoreManager.h"
#include "sdk/ToolManager.h"

namespace Qz {

// Takes one entry from each item and keeps their sequence. The key "ordertList" is part of the
// text's format, so its spelling can't be changed here alone.
Order Order::From(const Json& json) {
    Order order;
    for (const Json& item : json["ordertList"].AllItems())
        order.ordertList.push_back({item["kbOrderId"].AsText(), item["orderId"].AsText(),
                                    item["productId"].AsText(), item["quantity"].AsInt()});
    return order;
}

// Filled by position: the sequence must stay that of the members in the declaration, or texts land
// in the wrong fields.
UpdateInfo UpdateInfo::From(const Json& json) {
    return {json["server"].AsText(),     json["progressType"].AsText(), json["flag"].AsText(),
            json["downurl"].AsText(),    json["domain"].AsText(),       json["resultCode"].AsText(),
            json["notifyIcon"].AsText(), json["version"].AsText(),      json["tips"].AsText()};
}

Permission Permission::From(const Json& json) {
    // Falls back to -1, because a missing status read as 0 would count as granted in
    // RequestPermissionsCallBack.
    Permission permission{json["requestCode"].AsInt(), json["status"].AsInt(-1), {}};
    for (const Json& item : json["list"].AllItems())
        permission.list.push_back({item["permission"].AsText(), item["grantResult"].AsInt(-1)});
    return permission;
}

SafeArea SafeArea::From(const Json& json) {
    return {json["left"].AsInt(), json["top"].AsInt(), json["right"].AsInt(), json["bottom"].AsInt()};
}
Json SafeArea::ToJson() const {
    return Json(Json::Members{{"left", left}, {"top", top}, {"right", right}, {"bottom", bottom}});
}

namespace {

CoreAnswers& Waiting() { return CoreAnswers::Get(); }

// Answers hold names, accounts and orders: only what they were about may be read in the log.
void Note(Text what) { CoreManager::Log(CoreManager::kName, what); }

void Drop(Text what) { Log::Warning("The answer {} doesn't hold what it should; dropped", what); }

void GetGameConfigCallBack(Text result) { Waiting().getGameConfigCallFun.Answer(result == "0"); }

void AnswerPoints(const Json& json) {
    std::optional<int> ret = ParseInt(json["ret"].AsText());
    if (!ret) return Drop("GetIntegralDataCallBack");
    // Points come without their order, so the last one from AnswerOrders is added; with none
    // stored, the list is empty. It is a copy, which a callback can't change by storing another
    // order.
    const Order order = Waiting().order.value_or(Order());
    Waiting().getIntegralReportCallFun.Answer(*ret, json["msg"].AsText(), order.ordertList);
}

void AnswerOrders(const Json& json) {
    const Order order = Order::From(json);
    // Stored before the callback runs, so that the points that follow can find it.
    Waiting().order = order;
    Waiting().getMobliePointsCallFun.Answer(order.ordertList);
}

// The number in front picks the receiver: 0 passes the text on as it is, 1 holds orders and 2
// points, both as JSON. Other numbers go to dicFunc with the number as key, so "7#abc" answers "7"
// with "abc", even when the text is empty.
void GetIntegralDataCallBack(Text payload) {
    auto fields = SplitAnswer(payload, 2);
    std::optional<int> kind = ParseInt(fields[0]);
    if (!kind || fields.size() < 2) return Drop("GetIntegralDataCallBack");
    const std::string& text = fields[1];
    Note(fmt::format("Integral callType = {}", *kind));
    if (*kind > 2 || *kind < 0) {
        Waiting().dicFunc.Answer(std::to_string(*kind), text);
        return;
    }
    // For kinds 0 to 2 an empty text answers nobody; the callback goes on waiting.
    if (text.empty()) return;
    if (*kind == 0) return Waiting().getIntegralCallFun.Answer(text);
    // With nobody waiting the text isn't parsed, and for kind 1 the stored order stays as it was.
    if (*kind == 1 ? !Waiting().getMobliePointsCallFun.IsWaiting()
                   : !Waiting().getIntegralReportCallFun.IsWaiting())
        return;
    std::optional<Json> json = Json::Parse(text);
    if (!json) return Drop("GetIntegralDataCallBack");
    *kind == 1 ? AnswerOrders(*json) : AnswerPoints(*json);
}

void IntegralOutOrderIdCallBack(Text outOrderId) {
    if (!outOrderId.empty()) Waiting().integralOutOrderIdCallFun.Tell(outOrderId);
}

// Here the phone is the one that asks: its text is ignored, and the name of the active scene is
// sent back through setSceneName.
void GetSceneNameCallBack(Text) {
    static constexpr SdkOperation<void(Text)> setSceneName{"setSceneName"};
    const std::string& name = World::Get().ActiveScene().name;
    setSceneName(name);
    Note("scene name = " + name);
}

// Serves questions and surveys alike; the member pointer says which set of callbacks to answer,
// and the action is the key in it.
void AnswerQuestion(PendingAnswers<bool, Text> CoreAnswers::* questions, Text payload, Text what) {
    auto fields = SplitAnswer(payload, 2);
    if (fields.size() < 2) return Drop(what);
    const std::string &action = fields[0], &info = fields[1];
    Note(fmt::format("{} {}", what, action));
    // For "close" only an info of "0" is bad, so "close#1" is good. For other actions the info
    // must be longer than one character: "open#1" is bad, "open#ab" good.
    bool isGood = action == "close" ? info != "0" : info.size() > 1;
    (Waiting().*questions).Answer(action, isGood, info);
}
void GetQuestionDataCallBack(Text payload) {
    AnswerQuestion(&CoreAnswers::dicQuestionFunc, payload, "GetQuestionDataCallBack");
}
void GetSurveyDataCallBack(Text payload) {
    AnswerQuestion(&CoreAnswers::dicSurveyFunc, payload, "GetSurveyDataCallBack");
}

// The phone counts the outcomes of a code in its own way; a number that isn't listed is the state itself.
std::optional<CDKeyState> ReadCodeState(Text code) {
    static constexpr std::pair<int, CDKeyState> states[] = {
        {-1, CDKeyState::UnUse}, {0, CDKeyState::UnExist},    {1, CDKeyState::Success},
        {2, CDKeyState::Repeat}, {3, CDKeyState::ParamError}, {4, CDKeyState::NetError},
    };
    std::optional<int> number = ParseInt(code);
    if (!number) return {};
    for (auto& [ofPhone, state] : states)
        if (ofPhone == *number) return state;
    return CDKeyState(*number);
}

void CDKeyCallBack(Text payload) {
    auto fields = SplitAnswer(payload, 3);
    // The state is the middle field, yet the callback gets it first, then the first and third
    // fields.
    std::optional<CDKeyState> state = fields.size() == 3 ? ReadCodeState(fields[1]) : std::nullopt;
    if (!state) return Drop("CDKeyCallBack");
    Note(fmt::format("CoreManager CDKey after code = {}", int(*state)));
    Waiting().cdKeyCallFun.Answer(*state, fields[0], fields[2]);
}

void ApkUpdateCallBack(Text info) {
    // A blank text counts as an empty record and still answers the caller; only broken JSON is
    // dropped.
    std::optional<Json> json = Trim(info).empty() ? Json() : Json::Parse(info);
    if (!json) return Drop("ApkUpdateCallBack");
    Waiting().apkUpdateCallback.Answer(UpdateInfo::From(*json));
}

void ReportUserDataCallBack(Text info) {
    auto fields = SplitAnswer(info, 3);
    if (fields.size() < 2) return Drop("ReportUserDataCallBack");
    // Two fields are enough. The third is then an empty text, which the references below need to
    // exist.
    fields.resize(3);  // an answer without data
    const auto& [action, flag, json] = std::tie(fields[0], fields[1], fields[2]);
    Note(fmt::format("CoreManager GameParam ReportUserDataCallBack {} {}", action, flag != "false"));
    // Data in another format is only noted in the log; the callback gets it all the same.
    if (!ToolManager::IsJson(json))
        Log::Info("CoreManager GameParam ReportUserDataCallBack 返回的数据非json格式");
    Waiting().reportUserDataCallback.Answer(action, flag != "false", json);
}

void DataCallBack(Text info) { Waiting().dataCallFun.Answer(info); }

void AuthCertifyCallBack(Text info) {
    auto fields = SplitAnswer(info, 3);
    std::optional<int> first = ParseInt(fields[0]), third = ParseInt(fields.back());
    // The outer two fields must be numbers; the middle one isn't checked.
    if (fields.size() < 3 || !first || !third) return Drop("AuthCertifyCallBack");
    Waiting().authCertifyCallBack.Answer(*first, info, *third);  // the whole text, with both numbers in it
}

void OnOpenWebGLGameCallBack(Text info) {
    auto fields = SplitAnswer(info, 2);
    std::optional<int> state = ParseInt(fields[0]);
    if (fields.size() < 2 || !state) return Drop("OnOpenWebGLGameCallBack");
    Waiting().openWebGLGameCallback.Tell(OpenState(*state), fields[1]);
}

void RequestPermissionsCallBack(Text param) {
    // A blank text is passed over without a warning, and the callback keeps waiting.
    if (Trim(param).empty()) return;
    std::optional<Json> json = Json::Parse(param);
    if (!json) return Drop("RequestPermissionsCallBack");
    const Permission permission = Permission::From(*json);
    Waiting().requestPermissionCallBack.Answer(permission.status == 0, permission);
}

void QuestionnaireCallBack(Text info) { Waiting()._surveyCallback.Answer(info == "true"); }

// One answer serves both questions: the level alone, or the whole account.
void AccountLevelCallBack(Text lev) {
    // Both are taken out before either is called, so a callback may ask again without its new
    // question being wiped. One whose kind of answer didn't come is let go without a call.
    auto level = std::exchange(Waiting()._accountLevelCallBack, {});
    auto account = std::exchange(Waiting()._accountInfoCallBack, {});
    if (lev.empty()) {
        // No text at all means failure for both questions.
        level.Answer(false, "-1");
        account.Answer(false, Json());
    } else if (lev.find('{') != lev.npos && lev.find('}') != lev.npos) {
        // Braces mark the whole account. If it can't be parsed, the caller still hears of it, as
        // false with an empty record.
        std::optional<Json> json = Json::Parse(lev);
        account.Answer(json.has_value(), json.value_or(Json()));
    } else {
        level.Answer(true, lev);
    }
}

void PushCallBack(Text info) {
    auto fields = SplitAnswer(info, 3);
    std::optional<int> code = fields.size() == 3 ? ParseInt(fields[1]) : std::nullopt;
    if (!code) return Drop("PushCallBack");
    Waiting()._pushCallBack.Answer(fields[0], *code, fields[2]);
}

void AbConfigCallBack(Text abResult) {
    if (!Waiting()._pavlonCallback.IsWaiting())
        Log::Info("AbConfigCallBack _pavlonCallback == null 直接返回~");
    Waiting()._pavlonCallback.Tell(abResult);
}

void PavlonInitCallBack(Text ret) {
    auto fields = SplitAnswer(ret, 5);
    if (!Waiting()._initCallback.IsWaiting())
        return Log::Info("PavlonInitCallBack _initCallback == null 直接返回~");
    // The number of fields tells the outcome: 4 or more is success and 2 is failure, while 1 or 3
    // fit neither.
    if (fields.size() == 3 || fields.size() == 1) return Drop("PavlonInitCallBack");
    bool isGood = fields.size() >= 4;
    Log::Info("PavlonInitCallBack _initCallback {}", isGood ? "初始化成功" : "初始化失败");
    // Brings both outcomes to four fields. "a#b" answers false with "a", "b" and two empty texts;
    // a fifth field is cut off.
    fields.resize(4);
    Waiting()._initCallback.Answer(isGood, fields[0], fields[1], fields[2], fields[3]);
}

void UploadFileCallBack(Text info) {
    auto fields = SplitAnswer(info, 2);
    if (fields.size() < 2) return Drop("UploadFileCallBack");
    // The flag comes first and the key second: "true#pic" answers all who wait for "pic". Any flag
    // but "false" counts as good.
    Waiting()._upLoadFileCallback.AnswerAll(fields[1], fields[0] != "false", fields[1]);
}

void BoxRewardCallBack(Text info) {
    // Their sequence is that of BoxEventType, counted from 1, so a new name can't be put in
    // between without shifting the rest.
    static constexpr Text names[] = {"BoxClick",    "BoxShow",           "BoxClose", "BoxReward",
                                     "BoxProgress", "BoxProgressFinish", "BoxAdShow"};
    auto fields = SplitAnswer(info, 2);
    if (fields.size() < 2) return Drop("BoxRewardCallBack");
    std::optional<int> event = ParseInt(fields[0]);
    // An event may come as a number or a name: "2" and "BoxShow", at index 1, both give 2. A
    // number beyond the list is passed on unchanged.
    for (size_t i = 0; i < std::size(names); i++)
        if (names[i] == fields[0]) event = int(i) + 1;
    if (!event) return Log::Error("Invalid BoxEventType: {}", fields[0]);
    Waiting()._boxCallBack.Tell(BoxEventType(*event), fields[1]);
}

}  // namespace

CoreAnswers& CoreAnswers::Get() {
    // Static, so the handlers and those who register callbacks through Get meet in the same
    // object.
    static PerRun<CoreAnswers> answers;
    return *answers;
}

std::span<const SdkMessage> CoreAnswers::Messages() {
// The handler's own name becomes the method the phone must send. Renaming a handler therefore cuts
// it off from its messages, which Deliver would then drop.
#define ANSWER(name) {#name, &name}
    static constexpr SdkMessage messages[] = {
        ANSWER(GetGameConfigCallBack),   ANSWER(GetIntegralDataCallBack),
        ANSWER(GetSceneNameCallBack),    ANSWER(IntegralOutOrderIdCallBack),
        ANSWER(GetQuestionDataCallBack), ANSWER(GetSurveyDataCallBack),
        ANSWER(CDKeyCallBack),           ANSWER(ApkUpdateCallBack),
        ANSWER(ReportUserDataCallBack),  ANSWER(DataCallBack),
        ANSWER(AuthCertifyCallBack),     ANSWER(OnOpenWebGLGameCallBack),
        ANSWER(QuestionnaireCallBack),   ANSWER(RequestPermissionsCallBack),
        ANSWER(AccountLevelCallBack),    ANSWER(PushCallBack),
        ANSWER(AbConfigCallBack),        ANSWER(PavlonInitCallBack),
        ANSWER(UploadFileCallBack),      ANSWER(BoxRewardCallBack),
    };
#undef ANSWER
    return messages;
}

}  // namespace Qz
