#include "mechanics/guests/VIPSelector.h"

const FigureLook& VIPSelector::SelectRandomVIP() {
    size_t chosen = size_t(count++) % VIPModels.size();
    for (size_t i = 0; i < VIPPanelModels.size(); i++) VIPPanelModels[i]->SetActive(i == chosen);
    return VIPModels[chosen];
}
