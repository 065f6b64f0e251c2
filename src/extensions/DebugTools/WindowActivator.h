// A window of the developers' tools. Some stop the game while they are open.
#pragma once
#include "engine/SceneObject.h"

namespace Quillon::Extensions::DebugTools {

class WindowActivator : public Component {
public:
    bool pauseGameOnOpened = false;

    virtual void Open();
    virtual void Close();
};

}  // namespace Quillon::Extensions::DebugTools
