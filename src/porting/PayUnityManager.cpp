#include "porting/PayUnityManager.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "engine/formats/Xml.h"
#include "porting/GameCtrl.h"

namespace {
constexpr const char* kLists[] = {"feedata_ali.xml", "feedata_wx.xml"};  // the first that is there

// Reads one product and notices when anything is missing.
class FeeInfo {
public:
    explicit FeeInfo(const XmlElement& element) : element(element) {}
    std::string TextOf(std::string_view name) {
        const XmlElement* found = element.Find(name);
        isWhole &= found != nullptr;
        return found ? found->text : "";
    }
    int NumberOf(std::string_view name) {
        std::optional<int> number = ParseInt(TextOf(name));
        isWhole &= number.has_value();
        return number.value_or(0);
    }
    bool isWhole = true;

private:
    const XmlElement& element;
};
}  // namespace

// ---- The list

void PayUnityManager::OnCreated() {
    SingletonComponent::OnCreated();
    for (const char* name : kLists) {
        const std::string list = Kx::GameCtrl::LoadStreamingAsset(name);
        if (!list.empty()) return Read(list);
    }
}

void PayUnityManager::Read(const std::string& list) {
    std::optional<XmlElement> root = XmlElement::Parse(list);
    if (!root) return Log::Error("The list of products can't be read");
    for (const XmlElement* element : root->FindAll("feeinfo")) {
        FeeInfo info(*element);
        PayDataInfo data{info.NumberOf("payId"),     info.TextOf("packageName"),
                         info.TextOf("showPrice"),   info.NumberOf("shopType"),
                         info.NumberOf("productId"), info.TextOf("iap_product_id")};
        Qz::PayParam param;
        param.payId = param.giftId = std::to_string(data.payId);
        param.price = param.giftPrice = info.NumberOf("price");
        param.payDesc = info.TextOf("desc");
        param.payCode = info.TextOf("paycode");
        param.levelId = param.payPush = "1";
        param.custom = data.iap_product_id;
        bool isSoldAlready = Find([&](const PayDataInfo& other) {
            return other.packageName == data.packageName || other.iap_product_id == data.iap_product_id;
        });
        if (info.isWhole && !isSoldAlready)
            products.push_back({std::move(data), std::move(param)});
        else
            Log::Error("The product {} is incomplete or stands twice in the list", data.packageName);
    }
}

// ---- Products

template <class Test>
const PayUnityManager::Product* PayUnityManager::Find(Test isWanted) const {
    auto found = std::find_if(products.begin(), products.end(),
                              [&](const Product& product) { return isWanted(product.data); });
    return found == products.end() ? nullptr : &*found;
}

const PayDataInfo* PayUnityManager::GetPayDataByUnityPayId(std::string_view packageName) const {
    const Product* found = Find([&](auto& data) { return data.packageName == packageName; });
    return found ? &found->data : nullptr;
}

const PayDataInfo* PayUnityManager::GetPayDataInfoByGamePayId(std::string_view packageName) const {
    const PayDataInfo* found = GetPayDataByUnityPayId(packageName);
    if (!found) Log::Info("找数据失败了哦  gamePayId=>{}", packageName);
    return found;
}

const PayDataInfo* PayUnityManager::GetPayDataInfoByIDK(std::string_view idk) const {
    const Product* found = Find([&](auto& data) { return data.iap_product_id == idk; });
    if (!found) Log::Info("找数据失败了哦  idk=>{}", idk);
    return found ? &found->data : nullptr;
}

const PayDataInfo* PayUnityManager::GetPayDataInfoByPayId(int payId, std::string_view userData) const {
    const Product* found =
        Find([&](auto& data) { return data.payId == payId && data.iap_product_id == userData; });
    if (!found) Log::Info("找数据失败了哦  payId=>{};   userData=>{}", payId, userData);
    return found ? &found->data : nullptr;
}

const Qz::PayParam* PayUnityManager::GetPayParamByUnityPayId(std::string_view packageName) const {
    const Product* found = Find([&](auto& data) { return data.packageName == packageName; });
    return found ? &found->param : nullptr;
}

const Qz::PayParam* PayUnityManager::GetPayParam(std::string_view idk) const {
    const Product* found = Find([&](auto& data) { return data.iap_product_id == idk; });
    return found ? &found->param : nullptr;
}

std::string PayUnityManager::GetUnityShowMoney(std::string_view packageName) const {
    if (const PayDataInfo* found = GetPayDataByUnityPayId(packageName)) return found->showPrice;
    Log::Info("找价格失败了哦=>{}", packageName);
    return "";
}

void PayUnityManager::Describe(Report& report) const { report("products", products.size()); }

// ---- Redeem codes

void PayUnityManager::UseCDKey(std::string_view dhm, CDKeyCallback callFun) {
    auto take = [callFun](Qz::CDKeyState state, Qz::Text payid, Qz::Text msg) {
        if (callFun) callFun(state, payid, msg);
        using enum Qz::CDKeyState;
        const char* outcome = state == Success   ? "兑换码成功"
                              : state == UnExist ? "兑换码不存在"
                              : state == Repeat  ? "兑换码已使用"
                                                 : "兑换失败";
        Log::Info("{}：{}", outcome, int(state));
    };
    Qz::CoreManager::UseCDKey(dhm, take);
}
