// A countdown as text, written anew only when there is another second to read.
#pragma once
#include <cmath>
#include <utility>

#include "engine/interface/Label.h"
#include "mechanics/screen/NumberTexts.h"

class CountdownText {
public:
    void Show(Label& label, float seconds) {
        int second = int(std::nearbyint(seconds));
        if (std::exchange(shown, second) != second) label.SetText(MinutesText(seconds));
    }

private:
    int shown = -1;
};
