// One older hospital's money, with a slider for how much of it to change.
#pragma once
#include "extensions/CurrencyConverter/CurrencyConverterController.h"

class Button;
class Image;
class Label;
class Slider;

namespace Quillon::Extensions::CurrencyConverter {

class CurrencyConverterConvertWidget final : public Component {
public:
    // ---- From the scene
    int indexDifference = 1;  // 1: the hospital before this one
    Ref<Image> oldHospitalCurrencyIcon, currentHospitalCurrencyIcon;
    Ref<Label> oldHospitalCurrencyUsedAmountText, currentHospitalCurrencyAfterConvertAmountText, ratioLabel;
    Ref<Label> priceLabelAsGems;
    Ref<Slider> slider;
    Ref<Button> freeClaimButton, gemClaimButton;

    void Convert(bool withGem);

    void OnCreated() override;
    void OnShown() override;

private:
    int OldHospital() const;
    void SetSlider(float share);
    void OnSliderValueChanged();
    Routine SliderTutorial();

    CurrencyConverterController::Exchange exchange;
    RunningRoutine tutorial;
};

}  // namespace Quillon::Extensions::CurrencyConverter
