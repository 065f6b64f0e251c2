// The player's account with the game's server: a guest's, or the one of the chat app. The server gives it an
// id, which stays in the profile, and keeps the cloud save under it. Without a server address there is no
// account: nobody is asked, and the game plays on with what this phone has saved.
#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/Routine.h"
#include "engine/formats/Json.h"
#include "porting/SingletonComponent.h"

namespace Kx {

class MyQZManager final : public SingletonComponent<MyQZManager> {
public:
    static constexpr const char* kName = "Kx.MyQZManager";
    using Callback = std::function<void(bool isGood, const std::string& answer)>;

    static std::string loginId();  // empty: never logged in
    // Keys that say who the player is. A cloud save must not change them.
    static bool IsAccountKey(std::string_view key);

    // Sends the cloud save, again after a pause when the server didn't take it. Drops an empty one.
    static void GameSystemReport(std::string mjsonData);
};

}  // namespace Kx
