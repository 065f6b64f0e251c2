/*
 * Carries calls from the game to the connected native half and its late answers back. Outgoing
 * calls go straight through and return a value. Answers take the other way: SendMessage posts them
 * to the World, and Deliver then looks up the manager by object name and the handler by method
 * name.
 */
#include "sdk/AndroidBridge.h"

#include "engine/Log.h"
#include "engine/World.h"
#include "sdk/ADManager.h"
#include "sdk/CashManager.h"
#include "sdk/CoreAnswers.h"
#include "sdk/HbGroupManager.h"
#include "sdk/InviteManager.h"
#include "sdk/NetCashManager.h"
#include "sdk/PayAnswers.h"
#include "sdk/PvpManager.h"
#include "sdk/SocialManager.h"

namespace Qz {

namespace {
// The managers that may be answered. The objects are named after them.
constexpr struct {
    // The name must match what the phone sends, letter for letter.
    std::string_view objectName;
    std::span<const SdkMessage> (*messages)();
} kReceivers[] = {{"CoreManager", CoreAnswers::Messages},      {"ADManager", ADManager::Messages},
                  {"PayManager", PayAnswers::Messages},        {"SocialManager", SocialManager::Messages},
                  {"CashManager", CashManager::Messages},      {"NetCashManager", NetCashManager::Messages},
                  {"InviteManager", InviteManager::Messages},  {"PvpManager", PvpManager::Messages},
                  {"HbGroupManager", HbGroupManager::Messages}};

// Runs the first handler that matches and stops. A known manager without such a method ends in the
// same warning as an unknown manager.
void Deliver(std::string_view objectName, std::string_view method, std::string_view payload) {
    for (const auto& receiver : kReceivers) {
        if (receiver.objectName != objectName) continue;
        for (const SdkMessage& message : receiver.messages())
            if (message.method == method) return message.take(payload);
    }
    Log::Warning("The phone answered to something that nobody listens to; dropped");
}
}  // namespace

SdkValue AndroidBridge::CallFun(std::string_view funName, std::initializer_list<SdkValue> args) {
    // An empty value tells the caller that nothing was called.
    if (!phone || funName.empty()) return {};
    return phone->CallFun(funName, {args.begin(), args.size()});
}

SdkValue AndroidBridge::CallActivityFun(std::string_view funName, std::initializer_list<SdkValue> args) {
    if (!phone) return {};
    return phone->CallActivityFun(funName, {args.begin(), args.size()});
}

void AndroidBridge::SendMessage(std::string objectName, std::string method, std::string payload) {
    // The texts move into the task, which runs after this call has returned.
    World::Get().Post([objectName = std::move(objectName), method = std::move(method),
                       payload = std::move(payload)] { Deliver(objectName, method, payload); });
}

}  // namespace Qz
