// Puts the Chinese name in place of an English label. A text that it doesn't know stays.
#pragma once
#include <span>
#include <string_view>

#include "engine/interface/Label.h"

namespace Kx {

struct Caption {
    std::string_view english, chinese;
};

class SetCn final : public Component {
public:
    Ref<Label> text;

    Routine WiatShowCn();  // once the panel has written its labels
    static void SetCN(std::string_view str, Label& text);
    // None: it isn't in the table.
    static std::string_view Translate(std::span<const Caption> table, std::string_view english);
};

}  // namespace Kx
