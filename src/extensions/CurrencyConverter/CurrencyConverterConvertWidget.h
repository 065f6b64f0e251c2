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
    int _indexDifference = 1;  // 1: the hospital before this one
    Ref<Image> _oldHospitalCurrencyIcon, _currentHospitalCurrencyIcon;
    Ref<Label> _oldHospitalCurrencyUsedAmountText, _currentHospitalCurrencyAfterConvertAmountText,
        _ratioLabel;
    Ref<Label> _priceLabelAsGems;
    Ref<Slider> _slider;
    Ref<Button> _freeClaimButton, _gemClaimButton;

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
