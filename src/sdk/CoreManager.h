// The identity of this copy of the game (channel, project, version), the publisher's settings and pages,
// codes, questionnaires, accounts and permissions. The game's code calls it like plain functions.
#pragma once
#include "sdk/CoreAnswers.h"
#include "sdk/MonoSingleton.h"
#include "sdk/SdkOperation.h"

class Canvas;
class UiRect;

namespace Qz {

class CoreManager final : public Extend::MonoSingleton<CoreManager> {
public:
    static constexpr const char* kName = "CoreManager";
    using OpenState = Qz::OpenState;

    // ---- Who hears the answers
    template <auto kWaiting>
    using CallbackOf = std::remove_cvref_t<decltype(CoreAnswers::Get().*kWaiting)>::Callback;
    using GameConfigCallback = CallbackOf<&CoreAnswers::getGameConfigCallFun>;
    using IntegralReportCallback = CallbackOf<&CoreAnswers::getIntegralReportCallFun>;
    using MobliePointsCallback = CallbackOf<&CoreAnswers::getMobliePointsCallFun>;
    using IntegralCallback = CallbackOf<&CoreAnswers::getIntegralCallFun>;
    using IntegralOutOrderIdCallback = CallbackOf<&CoreAnswers::integralOutOrderIdCallFun>;
    using IntegralV2Callback = CallbackOf<&CoreAnswers::dicFunc>;
    using QuestionCallback = CallbackOf<&CoreAnswers::dicQuestionFunc>;
    using SurveyCallback = CallbackOf<&CoreAnswers::dicSurveyFunc>;
    using ReportUserDataCallback = CallbackOf<&CoreAnswers::reportUserDataCallback>;
    using ApkUpdateCallback = CallbackOf<&CoreAnswers::apkUpdateCallback>;
    using OpenWebGLGameCallback = CallbackOf<&CoreAnswers::openWebGLGameCallback>;
    using PavlonInitCallBackInterface = CallbackOf<&CoreAnswers::_initCallback>;
    using UpLoadFileCallback = CallbackOf<&CoreAnswers::_upLoadFileCallback>;
    using BoxCallBack = CallbackOf<&CoreAnswers::_boxCallBack>;
    // Waits for an answer that somebody else has asked for.
    template <auto kWaiting>
    struct Listening {
        void operator()(Text action, CallbackOf<kWaiting> callFun) const {
            (CoreAnswers::Get().*kWaiting).Wait(action, std::move(callFun));
        }
    };
    static constexpr Listening<&CoreAnswers::dicFunc> SetIntegralV2Callback{};
    static constexpr Listening<&CoreAnswers::dicQuestionFunc> SetQuestionCallBack{};
    static constexpr Listening<&CoreAnswers::dicSurveyFunc> SetSurveyCallBack{};
    static constexpr Listening<&CoreAnswers::reportUserDataCallback> SetReportUserDataCallback{};

    // ---- Identity, device and network
    static constexpr SdkOperation<std::string()> GetAppName{"getAppName"};
    static constexpr SdkOperation<std::string()> GetChannel{"getChannel"};
    static constexpr SdkOperation<std::string()> GetPrjid{"getPrjid"};
    static constexpr SdkOperation<std::string()> GetAppid{"getAppid"};
    static constexpr SdkOperation<std::string()> GetAppKey{"getAppKey"};
    static constexpr SdkOperation<std::string()> GetLsn{"getLsn"};
    static constexpr SdkOperation<std::string()> GetCLsn{"getCLsn"};
    static constexpr SdkOperation<std::string()> GetUuid{"getUuid"};
    static constexpr SdkOperation<std::string()> GetImsi{"getImsi"};
    static constexpr SdkOperation<std::string()> GetImei{"getImei"};
    static constexpr SdkOperation<std::string()> GetOaid{"getOaid"};
    static constexpr SdkOperation<std::string()> GetAndroidId{"getAndroidId"};
    static constexpr SdkOperation<std::string()> GetZrid{"getZrid"};
    static constexpr SdkOperation<std::string()> GetPackageName{"getPkgName"};
    static constexpr SdkOperation<std::string()> GetVerName{"getVerName"};
    static constexpr SdkOperation<std::string()> GetBuyChannel{"getBuyChannel"};
    static constexpr SdkOperation<std::string()> GetBuyUserId{"getBuyUserId"};
    static constexpr SdkOperation<std::string()> getOpenGLVersion{"getOpenGLVersion"};
    static constexpr SdkOperation<std::string()> GetCity{"getCity"};
    static constexpr SdkOperation<std::string()> GetIp{"getIp"};
    static constexpr SdkOperation<std::string()> GetLanguage{"getLanguage", "zh"};
    static constexpr SdkOperation<std::string()> GetCountry{"getCountry", "CN"};
    static constexpr SdkOperation<int()> GetNetState{"getNetState", -1};
    static constexpr SdkOperation<bool()> GetIsHarmonyOs{"getIsHarmonyOs"};
    static constexpr SdkOperation<bool()> GetAuditSwitch{"getAuditSwitch", true};
    static constexpr SdkOperation<bool(Text moduleName)> IsExistModule{"isExistModule", true};
    static bool IsOverSea();
    static TextPairs GetLaunchOption();  // what the game was started with

    // ---- The screen
    static SafeArea GetScreenSafeRect();  // all zero: the phone doesn't tell
    static constexpr SdkOperation<bool()> SpecialScreenCheck{"checkHasCutout", true};
    static bool SafeAreaCheck(UiRect& trans);  // whether all of it can be seen
    static NativeParam ConvertNativeParam(UiRect& rect);
    static Canvas* FindRootCanvas(const UiRect& rect);

    // ---- Settings, switches and the phone's log
    static constexpr SdkRequest<&CoreAnswers::getGameConfigCallFun, int /*version*/> InitGameConfig{
        "initGameConfig"};
    static constexpr SdkRequest<&CoreAnswers::getGameConfigCallFun> SetOnNewConfigFectched{kNotSent};
    static constexpr SdkOperation<std::string(Text key)> GetConfigValue{"getConfigValue"};
    static constexpr SdkOperation<std::string(Text key)> GetGameConfigValue{"getConfigValue"};
    static constexpr SdkOperation<std::string(Text key)> GetCustomSwitch{"getCustomSwitch"};
    static std::string GetRedPacketSwitch() { return GetCustomSwitch("redpacket"); }
    static constexpr SdkOperation<std::string(Text key)> getConfigPembryValue{"getConfigPembryValue"};
    static constexpr SdkOperation<std::string(Text fileName)> getAssetsFileData{"getAssetsFileData"};
    static std::string getGameConfigXmlByKey(Text key);  // from "GameConfig.xml", for this channel
    static constexpr SdkOperation<std::string(Text host, Text pro)> GetHostUrl{"getHostUrl"};
    static constexpr SdkOperation<std::string(Text dstPath, Text url)> GetRemoteUrl{"getRemoteUrl"};
    static constexpr SdkOperation<void(Text url)> SetServeTimeUrl{kNotSent};
    static constexpr SdkOperation<void(Text appId, Text prjId, Text appKey)> InitMockConfig{kNotSent};
    static constexpr SdkRequest<&CoreAnswers::_pavlonCallback, Text /*key*/> PavlonGetAbConfig{
        "pavlonGetAbConfig"};
    static constexpr SdkRequest<&CoreAnswers::_initCallback> PavlonSetInitCallback{"pavlonSetInitCallback"};
    static constexpr SdkOperation<void(Text action)> ReportAbTestAction{"reportAbTestAction"};
    static constexpr SdkOperation<void(bool isDebug)> SetDebug{"setDebug"};
    static constexpr SdkOperation<void(bool flag)> setIsShowLog{"setLogFlag"};
    static constexpr SdkOperation<void(Text tag, Text msg)> Log{"d"};

    // ---- Pages, dialogs and store actions
    static constexpr SdkOperation<void()> OpenActivityPage{"openActivityPage"};
    static constexpr SdkOperation<void()> OpenActivityNotice{"openActivityNotice"};
    static constexpr SdkOperation<void()> OpenRank{"openRank"};
    static constexpr SdkOperation<void()> OpenUserAgreement{"openUserAgreement"};
    static constexpr SdkOperation<void()> OpenPrivacyPolicy{"openPrivacyPolicy"};
    static constexpr SdkOperation<void()> OpenUserAgreementByWeb{"openUserAgreementByWeb"};
    static constexpr SdkOperation<void()> OpenUserAgreementNoCompany{"openUserAgreementNoCompany"};
    static constexpr SdkOperation<void(), void(Text loginId)> OpenFeedbackPage{"openFeedback"};
    static void OpenFeedback() { OpenFeedbackPage(); }
    static void OpenFeedback(Text loginId, Text title);
    static constexpr SdkOperation<void(Text url, Text param)> OpenMarketPlus{"openMarketPlus"};
    // Web pages only: anything else could start programs or read files.
    static void OpenUrl(Text url);
    static void OpenInnerUrl(Text url);
    static void OpenDialogWeb(Text url, Text title);
    static void OpenActivityWeb(Text url, Text title);
    static bool openDeepLink(Text openUrl);
    static void PullLaunchAppList(Text url);
    static void OpenQuestionnaire(Text url, PendingAnswer<bool>::Callback callback);
    static void OpenWebGLGame(Text url, OpenWebGLGameCallback callback);
    static constexpr SdkOperation<bool()> openZfbDp{"openZfbDp"};
    static void OpenClientCenter(Text title, Text loginId);
    static constexpr SdkOperation<bool()> OpenNotificationSettings{"openNotificationSettings"};
    static constexpr SdkOperation<void()> OpenDB{"openDB"};
    static constexpr SdkOperation<bool()> Fastmark{"isCommentSupport"};
    static constexpr SdkOperation<bool()> IsSupportJumpComment{"isCommentSupport"};
    static constexpr SdkOperation<void()> JumpComment{"launchAppComment"};
    static constexpr SdkOperation<void()> ShowTqDebugDialog{"showTqDebugDialog"};
    static constexpr SdkOperation<void(Text title, Text tipContent)> ShowTipDialog{"showTipDialog"};
    static constexpr SdkOperation<void(Text cdKey)> ShowCdKeyDialog{"showCdKeyDialog"};
    static constexpr SdkOperation<void()> ShowBlackDialog{"checkAndShowDialogIfBlacklist"};
    static constexpr SdkOperation<void(Text gameName)> SetGameName{"setGameName"};
    static constexpr SdkOperation<void(Text userId, int level, int score, int usedCoins, int leftCoins)>
        SumbitRankData{"sumbitRankData"};
    static constexpr SdkOperation<void()> CloseAccount{"closeAccount"};
    static constexpr SdkOperation<void()> wordFilterUpdate{"wordFilterUpdate"};
    static constexpr SdkOperation<std::string(Text sentence)> wordFilter{"wordFilter"};

    // ---- Notifications and push messages
    static constexpr SdkOperation<void(int id, Text body, int64_t fireDate, int unitInterval,
                                       SdkMap userinfo)>
        NotifyNotification{"notifyNotification"};
    static constexpr SdkOperation<void(int id)> CancleNotification{"cancleNotification"};
    static constexpr SdkOperation<void()> CancleNotificationAll{kNotSent};
    static void PushSubscribe(int pushId, const PushBody& pushBody, const PushPolicy& pushPolicy,
                              PendingAnswers<int, Text>::Callback callBack);
    static void PushCancel(int pushId, PendingAnswers<int, Text>::Callback callBack);

    // ---- Redeem codes
    static constexpr SdkRequest<&CoreAnswers::cdKeyCallFun, Text /*code*/> UseCDKey{"useCDKey"};
    static constexpr SdkRequest<&CoreAnswers::cdKeyCallFun, Text /*code*/> GetCDKeyInfo{"getDhmInfo"};
    static constexpr SdkOperation<bool()> isRedeemEnable{"redeemEnable", true};

    // ---- Points and orders
    static constexpr SdkRequest<&CoreAnswers::getMobliePointsCallFun> GetIntegralData{"getIntegralData"};
    static constexpr SdkRequest<&CoreAnswers::getIntegralCallFun> OpenIntegralActivity{
        "openIntegralActivity"};
    static constexpr SdkOperation<void(Text json)> ReportIntegral{"reportIntegral"};
    static void ReportIntegralAll(IntegralReportCallback callFun);
    static constexpr SdkRequest<&CoreAnswers::getIntegralReportCallFun> SetIntegralReportCallback{kNotSent};
    static constexpr SdkRequest<&CoreAnswers::getMobliePointsCallFun> SetMobliePointsCallback{kNotSent};
    static constexpr SdkRequest<&CoreAnswers::getIntegralCallFun> SetIntegralCallback{kNotSent};
    static constexpr SdkRequest<&CoreAnswers::integralOutOrderIdCallFun> SetIntegralOutOrderIdCallback{
        kNotSent};
    static constexpr SdkRequest<&CoreAnswers::dicFunc> getProductData{"getProdouctData", "3"};
    static constexpr SdkRequest<&CoreAnswers::dicFunc> getProductDataV3{"getProdouctDataV3", "3"};
    static constexpr SdkRequest<&CoreAnswers::dicFunc, Text /*order*/> getOrderData{"getOrderData", "4"};
    static constexpr SdkRequest<&CoreAnswers::dicFunc, Text /*order*/> getOrderDataV3{"getOrderDataV3", "4"};
    static constexpr SdkRequest<&CoreAnswers::dicFunc> getLostOrderData{"getLostOrderData", "5"};
    static constexpr SdkRequest<&CoreAnswers::dicFunc> getLostOrderDataV3{"getLostOrderDataV3", "5"};
    static constexpr SdkRequest<&CoreAnswers::dicFunc, Text /*orders*/> updateOrderState{"updateOrderState",
                                                                                         "6"};
    static constexpr SdkRequest<&CoreAnswers::dicFunc, Text /*orders*/> updateOrderStateV3{
        "updateOrderStateV3", "6"};
    static constexpr SdkOperation<void(Text actJson)> openNewIntegralActivity{"openNewIntegralActivity"};
    static constexpr SdkOperation<void(Text actJson)> openNewIntegralActivityV3{"openNewIntegralActivityV3"};

    // ---- Questionnaires and surveys
    static constexpr SdkRequest<&CoreAnswers::dicQuestionFunc, Text /*window*/> openQuestionH5{
        "openQuestionH5", "close"};
    static constexpr SdkRequest<&CoreAnswers::dicQuestionFunc> getQuestionWinConfig{"getQuestionWinConfig",
                                                                                    "queryPopList"};
    static constexpr SdkRequest<&CoreAnswers::dicQuestionFunc> getVerForNet{"getVerForNet", "downComplete"};
    static constexpr SdkRequest<&CoreAnswers::dicSurveyFunc, Text /*window*/> openSurveyH5{"openSurveyH5",
                                                                                           "close"};
    static constexpr SdkRequest<&CoreAnswers::dicSurveyFunc> getSurveyWinConfig{"getSurveyWinConfig",
                                                                                "queryPopList"};
    static constexpr SdkRequest<&CoreAnswers::dicSurveyFunc> getSurveyVerForNet{"getSurveyVerForNet",
                                                                                "downComplete"};
    static constexpr SdkOperation<SurveyResState()> getQuestionResState{"getQuestionResState"};
    static constexpr SdkOperation<SurveyResState()> getSurveyResState{"getSurveyResState"};

    // ---- The account service. Every answer goes to who has waited longest for the same kind.
    template <class... Args>
    using AccountRequest = SdkRequest<&CoreAnswers::reportUserDataCallback, Args...>;

    static void gameSystemLogin(Text openId, Text wxName, Text wxHead, AccountType accountType, int lv,
                                int level, int gold, SdkValue itemList, ReportUserDataCallback callback);
    static void gameSystemQuery(Text loginId, ReportUserDataCallback callback) {
        gameSystemQuery(loginId, AccountType::Travel, "", std::move(callback));
    }
    static void gameSystemQuery(Text loginId, AccountType accountType, SdkValue itemList,
                                ReportUserDataCallback callback);
    static void gameSystemReport(Text loginId, int lv, int level, int gold, SdkValue itemList, Text goldLog,
                                 Text toolLog, ReportUserDataCallback callback);
    static void gameSystemReport(Text loginId, int lv, int level, int gold, SdkValue itemList,
                                 ReportUserDataCallback callback) {
        gameSystemReport(loginId, lv, level, gold, std::move(itemList), "", "", std::move(callback));
    }
    static void gameSystemBind(Text loginId, Text accountId, Text verifyCode, Text accountHead,
                               Text accountName, AccountType accountType, ReportUserDataCallback callback);
    static constexpr AccountRequest<> gameSystemGetServerTime{"gameSystemServerTime", "getTime"};
    static constexpr AccountRequest<> gameSystemFlushAesKey{"gameSystemFlushAesKey", "aes"};
    static void ReportUserData(Text userId, Text json, ReportUserDataCallback callback);
    static void GetReportUserData(Text userId, ReportUserDataCallback callback);
    static constexpr AccountRequest<Text /*user*/> GetMailConfig{"getMailConfig", "mail"};
    static constexpr AccountRequest<Text /*user*/> GetBlackConfig{"getBlackConfig", "black"};
    static constexpr AccountRequest<> GetLoginNoticeConfig{"getLoginNoticeConfig", "loginNotice"};
    static constexpr AccountRequest<> GetGameNoticeConfig{"getGameNoticeConfig", "gameNotice"};
    static constexpr AccountRequest<Text, int, int, int, Text, Text, Text, Text> gameSystemExchangeData{
        kNotSent, "exchange"};
    static constexpr AccountRequest<Text> gameSystemInviteShare{kNotSent, "inviteShare"};
    static constexpr AccountRequest<Text, Text> gameSystemInviteAward{kNotSent, "inviteAward"};
    static constexpr AccountRequest<Text> gameSystemGiftPanel{kNotSent, "giftPanel"};
    static constexpr AccountRequest<Text> gameSystemGiftShare{kNotSent, "giftShare"};
    static constexpr AccountRequest<Text> gameSystemGiftEnter{kNotSent, "giftEnter"};
    static constexpr AccountRequest<Text, Text, Text, Text> gameSystemGiftAward{kNotSent, "giftAward"};
    static constexpr AccountRequest<Text, Text, Text> gameSystemUpdateWxInfo{kNotSent, "updateWxInfo"};
    static constexpr AccountRequest<Text> gameSystemGetRankConfig{kNotSent, "rankConfig"};
    static constexpr AccountRequest<Text, Text, int> gameSystemUpdateRankScore{kNotSent, "rankUpScore"};
    static constexpr AccountRequest<Text, Text, int> gameSystemGetRankList{kNotSent, "rankList"};
    static constexpr AccountRequest<Text> gameSystemLockLogin{kNotSent, "lock"};
    static void setGameSystemUrl(Text url, Text version);
    static constexpr SdkOperation<void(Text loginId)> SetLoginId{"setAccountId"};

    // ---- Real names, account and permissions
    static constexpr SdkRequest<&CoreAnswers::authCertifyCallBack, Text /*name*/, Text /*card*/> AuthCertify{
        "certification"};
    static constexpr SdkOperation<bool(Text cardId)> IdentityCardVerification{"identityCardVerification"};
    static constexpr SdkOperation<int()> GetAuthSwith{"authState"};
    static constexpr SdkOperation<void(bool isForce)> SetAuthForceClose{"setAuthForceClose"};
    static constexpr SdkOperation<void()> OpenRealNameAuth{"openAuth"};
    static constexpr SdkOperation<void()> GameHolidays{"gameHolidays"};
    static constexpr SdkOperation<void()> CloseAutoAlertUserAuth{kNotSent};
    static constexpr SdkOperation<void()> RealNameAuthStart{kNotSent};
    static constexpr SdkRequest<&CoreAnswers::_accountLevelCallBack> GetAccountLevel{"getAccountLevel"};
    static constexpr SdkRequest<&CoreAnswers::_accountInfoCallBack> GetAccountInfo{"getAccountInfo"};
    static constexpr SdkRequest<&CoreAnswers::dataCallFun> GetServerTime{kNotSent};
    static void RequestPermission(const std::vector<std::string>& per,
                                  decltype(CoreAnswers::requestPermissionCallBack)::Callback func);
    static constexpr SdkOperation<bool(Text per)> GrantedPermission{"grantedPermission"};

    // ---- Updates, uploads, boxes
    static UpdateInfo GetUpdateInfo();
    static constexpr SdkRequest<&CoreAnswers::apkUpdateCallback> SetApkUpdateInfoCallBack{kNotSent};
    // Only files of the game's own data folder leave the phone.
    static void UpLoadFile(Text dstPath, Text srcFile, UpLoadFileCallback callFun);
    static constexpr SdkRequest<&CoreAnswers::_boxCallBack> SetBoxCallBack{kNotSent};

    void OnFrame() override;  // the heartbeat of the timer tasks

private:
    float timer = 1;  // seconds to the next beat
};

}  // namespace Qz
