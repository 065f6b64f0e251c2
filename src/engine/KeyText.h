// The key of a stored value or of a row, put together from its pieces.
#pragma once
#include <fmt/format.h>

#include <iterator>
#include <string_view>

// Many keys are read for each patient, so they stay off the heap:
//
//     Store().GetInt(KeyText("{}money", hospital));
class KeyText {
public:
    template <class... Pieces>
    explicit KeyText(fmt::format_string<const Pieces&...> pattern, const Pieces&... pieces) {
        fmt::format_to(std::back_inserter(text), pattern, pieces...);
    }
    operator std::string_view() const { return {text.data(), text.size()}; }

private:
    fmt::basic_memory_buffer<char, 64> text;
};
