// Would load test files from the publisher's servers; there are none, so it is finished at once.
#pragma once
#include "porting/SingletonComponent.h"

namespace Kx {

class CdnDebugManager final : public SingletonComponent<CdnDebugManager> {
public:
    static constexpr const char* kName = "Kx.CdnDebugManager";
    bool IsFinsh = false;

    void Init() { IsFinsh = true; }
};

}  // namespace Kx
