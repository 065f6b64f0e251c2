// One goal of the emergency: how many patients, and what they bring.
#pragma once
#include <vector>

#include "engine/Animator.h"
#include "engine/drawing/Particles.h"
#include "engine/interface/Image.h"
#include "engine/interface/Label.h"

class Divider final : public Component {
public:
    Ref<Image> divider, moneyImage, complate, patientImage;
    std::vector<Ref<Label>> patientCountTexts, moneyTexts;
    Ref<Animator> moneyAnimator;
    Ref<UiRect> moneyAnimatorRectT;
    Ref<Particles> particle;
};
