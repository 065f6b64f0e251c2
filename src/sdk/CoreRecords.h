// The records in the core manager's answers.
#pragma once
#include <string>
#include <utility>
#include <vector>

#include "engine/formats/Json.h"

namespace Qz {

enum class CDKeyState {
    Success = 200,
    ParamError = 401,
    UnOperate = 402,
    Invalid = 403,
    NetError = 404,
    Used = 405,
    UnUse = 406,
    Repeat = 407,
    UnExist = 408,
    Busy = 505
};

enum class AccountType {
    Travel = 0,
    WeChat = 1,
    DouYin = 1,
    QQ = 2,
    Email = 3,
    Phone = 4,
    Mini = 5,
    Downjoy = 6,
    Vivo = 7,
    AliPay = 8,
    Common = 9,
    Huawei = 10,
    Xiaomi = 11,
    Oppo = 12,
    CopyRight = 13,
    Honor = 14
};

enum class SurveyResState { UnLoad, Loading, Loaded, LoadFail };

enum class BoxEventType {
    BoxClick = 1,
    BoxShow,
    BoxClose,
    BoxReward,
    BoxProgress,
    BoxProgressFinish,
    BoxAdShow
};

struct OrdertListItem {
    std::string kbOrderId, orderId, productId;
    int quantity = 0;
};
struct Order {
    std::vector<OrdertListItem> ordertList;
    static Order From(const Json& json);
};

// A newer version of the game, as the store tells of it.
struct UpdateInfo {
    std::string server, progressType, flag, downurl, domain, resultCode, notifyIcon, version, tips;
    const std::string& GetServer() const { return server; }
    static UpdateInfo From(const Json& json);
};

struct PermissionItem {
    std::string permission;
    int grantResult = -1;
};
struct Permission {
    int requestCode = 0, status = -1;
    std::vector<PermissionItem> list;
    static Permission From(const Json& json);
};

// The part of the screen that notches and round corners leave clear: its edges in pixels, from the screen's
// upper left corner.
struct SafeArea {
    int left = 0, top = 0, right = 0, bottom = 0;
    static SafeArea From(const Json& json);
    Json ToJson() const;
};

// A rectangle of the interface as the phone counts: its pivot from the upper left corner of its canvas, and
// the canvas itself, all in the rectangle's own units.
struct NativeParam {
    float x = 0, y = 0, width = 0, height = 0, winWidth = 0, winHeight = 0;
};

using TextPairs = std::vector<std::pair<std::string, std::string>>;

struct Msg {
    std::string title, subtitle, body, img;
};
struct PushBody {
    Msg msg;
    TextPairs extra;
};
struct PushPolicy {
    std::string start_time;
};

}  // namespace Qz
