// The way to the store's page with more games, where that store wants one.
#pragma once
#include "engine/interface/Button.h"

namespace Kx {

class MoreGame final : public Component {
public:
    Ref<Button> moreGame;

    void OnCreated() override { ShowButton(); }
    void OnStarted() override { ShowButton(); }
    void OnShown() override;
    void OnHidden() override;
    void OnClickMoreGame();

private:
    void ShowButton();
};

}  // namespace Kx
