// The core manager's questions that the phone hasn't answered yet. Each answer is a text of fields between
// "#"; one that doesn't hold what it should is dropped, and its callers go on waiting.
#pragma once
#include "sdk/CoreRecords.h"
#include "sdk/PendingAnswers.h"
#include "sdk/SdkMessage.h"

namespace Qz {

enum class OpenState { Close, Success, Fail };  // of a web game

class CoreAnswers {
public:
    using Text = std::string_view;
    using OrderList = std::vector<OrdertListItem>;

    static CoreAnswers& Get();
    static std::span<const SdkMessage> Messages();

    // ---- One caller, the newest
    PendingAnswer<bool> getGameConfigCallFun;
    PendingAnswer<int, Text, const OrderList&> getIntegralReportCallFun;
    PendingAnswer<const OrderList&> getMobliePointsCallFun;
    PendingAnswer<Text> getIntegralCallFun;
    PendingAnswer<CDKeyState, Text, Text> cdKeyCallFun;
    PendingAnswer<const UpdateInfo&> apkUpdateCallback;
    PendingAnswer<Text> dataCallFun;
    PendingAnswer<int, Text, int> authCertifyCallBack;
    PendingAnswer<bool, const Permission&> requestPermissionCallBack;
    PendingAnswer<bool> _surveyCallback;
    PendingAnswer<bool, Text> _accountLevelCallBack;
    PendingAnswer<bool, const Json&> _accountInfoCallBack;
    PendingAnswer<bool, Text, Text, Text, Text> _initCallback;  // device, installation, session, user

    // ---- Listeners that stay
    PendingAnswer<Text> integralOutOrderIdCallFun;
    PendingAnswer<OpenState, Text> openWebGLGameCallback;
    PendingAnswer<Text> _pavlonCallback;
    PendingAnswer<BoxEventType, Text> _boxCallBack;

    // ---- A queue for each kind or action
    PendingAnswers<Text> dicFunc;
    PendingAnswers<bool, Text> dicQuestionFunc, dicSurveyFunc, reportUserDataCallback;

    // ---- One for each action, all for each path
    PendingAnswers<int, Text> _pushCallBack;
    PendingAnswers<bool, Text> _upLoadFileCallback;

    std::optional<Order> order;  // the last list of orders that came
};

}  // namespace Qz
