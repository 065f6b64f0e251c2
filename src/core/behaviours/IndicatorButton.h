// A sign that shows where a waiting customer is needed: tapping it lets the camera go there.
#pragma once
#include "engine/Log.h"
#include "floor/CustomerIndicator.h"
#include "services/MervikVibration.h"

class IndicatorButton final : public Component {
public:
    void OnTap() override {
        Log::Info("+IndicatorClicked");
        int shown = 0;
        for (SceneObject* child : Object().Children()) {
            if (!child->IsShown()) continue;
            shown = child->SiblingIndex();
            break;
        }
        if (CustomerIndicator* indicator = CustomerIndicator::Instance())
            indicator->ShowIndicatedPoint(shown);
        MervikVibration::VibrateSoft();
    }
};
