// The cloud save.
#pragma once
#include <string_view>

#include "porting/SingletonComponent.h"

namespace Kx {

class MyGameDataManager final : public SingletonComponent<MyGameDataManager> {
public:
    static constexpr const char* kName = "Kx.MyGameDataManager";

    void LocalData_InitGameData();  // what this phone has saved
    // What the server has saved, as JSON. False: it can't be read, and nothing was changed.
    bool InitGameData(std::string_view formatData);
};

}  // namespace Kx
