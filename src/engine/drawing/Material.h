// The material of a model's parts. Several models can share one; a change to it shows on all of them.
#pragma once
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/Math.h"
#include "engine/Ref.h"

class Material final : public Living {
public:
    explicit Material(Color color = {}) : color(color) {}

    Color color;

    // Solid things hide each other whatever their order. See-through ones are drawn by it: what comes later
    // than usual lies over those behind it.
    static constexpr int kSolid = 2000, kTransparent = 3000;
    int renderOrder = kSolid;

    // Values with names of their own, such as the ends of an arc; 0 until they are set.
    float Value(std::string_view name) const {
        for (const auto& [known, value] : values)
            if (known == name) return value;
        return 0;
    }
    void SetValue(std::string_view name, float value) {
        for (auto& [known, old] : values) {
            if (known != name) continue;
            old = value;
            return;
        }
        values.emplace_back(name, value);
    }

private:
    std::vector<std::pair<std::string, float>> values;
};
using SharedMaterial = std::shared_ptr<Material>;
