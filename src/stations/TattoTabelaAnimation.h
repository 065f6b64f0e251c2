// The sign of the tattoo area: its board glows, its stars blink.
#pragma once
#include "engine/Component.h"
#include "engine/Math.h"

class ModelView;

class TattoTabelaAnimation final : public Component {
public:
    Ref<ModelView> meshRenderer;         // the board, of the material "board"
    Ref<ModelView> star1, star2, star3;  // of the material "star"; the middle one blinks between the others
    Color Tabela2, TabelaResetColor;     // the board at its brightest, and before
    Color Start2;                        // the stars at their brightest; else they are red

    void OnStarted() override;
};
