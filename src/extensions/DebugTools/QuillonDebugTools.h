// Where the developers' tools begin: a third finger on the glass opens their menu, and so does F2.
#pragma once
#include "extensions/DebugTools/WindowActivator.h"

namespace Quillon::Extensions::DebugTools {

class QuillonDebugTools final : public Component {
public:
    Ref<WindowActivator> mainWindowActivator;

    void OnCreated() override;
    void OnFrame() override;
};

}  // namespace Quillon::Extensions::DebugTools
