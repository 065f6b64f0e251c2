// For buttons whose work needs the internet.
#pragma once
#include "engine/WebClient.h"

struct NetworkCheckForButton {
    static bool CheckInternetConnection() { return WebClient::Get().HasNetwork(); }
};
