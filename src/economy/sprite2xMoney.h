// Pictures of doubled money: every hospital has its own.
#pragma once
#include <string>
#include <vector>

#include "core/StateManager.h"
#include "engine/interface/Image.h"

class sprite2xMoney final : public Component {
public:
    std::vector<std::string> sprites;  // icons, by hospital
    std::vector<Ref<Image>> images;

    void OnShown() override {
        auto* hospital = StateManager::Instance();
        if (!hospital || size_t(hospital->StateID) >= sprites.size()) return;
        for (const Ref<Image>& image : images)
            if (image) image->icon = sprites[size_t(hospital->StateID)];
    }
};
