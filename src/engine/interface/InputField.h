// One line of text that the player types.
#pragma once
#include <string>

#include "engine/Event.h"
#include "engine/interface/Widget.h"

class InputField final : public Widget {
public:
    Event<const std::string&> onChange;  // with every letter
    Event<const std::string&> onSubmit;  // Enter
    std::string hint;                    // shown while it is empty
    TextStyle style{.size = 28, .color = Color::Hex(0x33415F), .align = 0};

    const std::string& Text() const { return text; }
    size_t Letters() const;  // Chinese ones take several bytes each
    void SetText(std::string newText);
    void SetSilently(std::string newText) { text = std::move(newText); }

    // While it is selected.
    void TakeKeys();

    void Draw(Painter& painter, Vector2 size) override;
    bool CatchesTouch() const override { return true; }
    bool TakesTouch() const override { return true; }
    void OnTouchDown(Vector2 screen) override;
    void OnShown() override;

private:
    std::string text;
};
