// Draws one common background behind neighbouring buttons, as long as there are buttons.
#pragma once
#include "engine/interface/Image.h"

class ButtonBackgroundManager final : public Component {
public:
    Ref<Image> Button1Bg, Button2Bg, Button3Bg, DoubleButtonBg, TripleButtonBg;

    void OnStarted() override { Light(nullptr); }
    void OnFrame() override {
        int count = 0;
        Image* last = nullptr;
        for (Image* image : {Button1Bg.Get(), Button2Bg.Get(), Button3Bg.Get()})
            if (image && image->Object().IsShown()) last = image, count++;
        Light(count == 3 ? TripleButtonBg.Get() : count == 2 ? DoubleButtonBg.Get() : last);
    }

private:
    void Light(Image* lit) {
        for (Image* image :
             {Button1Bg.Get(), Button2Bg.Get(), Button3Bg.Get(), DoubleButtonBg.Get(), TripleButtonBg.Get()})
            if (image) image->SetOn(image == lit);
    }
};
