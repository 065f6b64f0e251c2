// The player's account with the game's server: a guest's, or the one of the chat app. The server gives it an
// id, which stays in the profile, and keeps the cloud save under it. Without a server address there is no
// account: nobody is asked, and the game plays on with what this phone has saved.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/Routine.h"
#include "engine/formats/Json.h"
#include "porting/SingletonComponent.h"

namespace Kx {

class MyQZManager final : public SingletonComponent<MyQZManager> {
public:
    static constexpr const char* kName = "Kx.MyQZManager";
    // The server's answer, or what to tell the player when it didn't go well.
    using Callback = std::function<void(bool succ, const std::string& response)>;

    static bool HasServer();
    static std::string loginId();  // empty: never logged in

    // ---- Logging in. The first login of this phone brings the cloud save along, one with the chat app
    // always.
    static void Init();
    static void Login(bool isWeChat, Callback callback);
    static void LoginNormal(Callback callback);
    static void BindWxLogin(Callback callback);  // the guest keeps the account under the chat app's name

    // ---- The cloud save
    // Sent again after a pause when the server didn't take it, unless there is a newer one by then.
    static void GameSystemReport(std::string mjsonData);
    static void GameSystemQuery();  // the server's copy takes the place of this phone's
    static void SaveServerToLoacal(std::string_view json);

    // ---- What an answer says
    static Json GetSaveJson(std::string_view json);
    static std::string GetLoginId(std::string_view json);
    static std::string CompressJson(std::string_view json);  // without the blanks between its parts

private:
    using Record = std::shared_ptr<const std::string>;
    static void LoginWeChat(Callback callback);
    static void TakeLoginId(const std::string& id);
    void Send(Record record, int retries);
    Routine SendLater(Record record, int retries);

    Record newest;
};

}  // namespace Kx
