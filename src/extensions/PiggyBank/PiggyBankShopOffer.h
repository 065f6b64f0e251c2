// The full piggy bank has a place in the shop too.
#pragma once
#include "engine/SceneObject.h"
#include "engine/interface/Label.h"
#include "extensions/PiggyBank/PiggyBankController.h"

namespace Quillon::Extensions::PiggyBank {

class PiggyBankShopOffer final : public Component {
public:
    Ref<SceneObject> _view;
    Ref<Label> timesText;  // videos that were watched for it

    void OnCreated() override {
        PiggyBankController::OnUpdated.Add(this, [this] { Redraw(); });
        Redraw();
    }

private:
    void Redraw() const {
        _view->SetActive(PiggyBankController::IsFull());
        timesText->SetText(Kx::VideoGifts::ShowCurWatched(PiggyBankController::Gift()));
    }
};

}  // namespace Quillon::Extensions::PiggyBank
