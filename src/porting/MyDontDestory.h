// Its object outlives the scene that brought it along.
#pragma once
#include "engine/World.h"

namespace Kx {

class MyDontDestory final : public Component {
public:
    void OnCreated() override { World::Get().KeepAcrossScenes(Object()); }
};

}  // namespace Kx
