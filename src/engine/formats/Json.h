// JSON as the game reads and writes it: members keep their order, and what is missing reads as a default.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

class Json {
public:
    using Items = std::vector<Json>;
    using Members = std::vector<std::pair<std::string, Json>>;

    Json() = default;  // null
    template <class T>
        requires std::is_integral_v<T>
    Json(T number) {
        if constexpr (std::is_same_v<T, bool>)
            value = number;
        else
            value = int64_t(number);
    }
    Json(double number) : value(number) {}
    Json(float number);  // 0.1f is written as 0.1
    Json(std::string text) : value(std::move(text)) {}
    Json(std::string_view text) : value(std::string(text)) {}
    Json(const char* text) : value(std::string(text)) {}
    Json(Items items) : value(std::move(items)) {}
    Json(Members members) : value(std::move(members)) {}

    // None when the text is no JSON.
    static std::optional<Json> Parse(std::string_view text);
    enum class Layout { Compact, Indented };
    std::string Write(Layout layout = Layout::Compact) const;

    bool IsNull() const { return Is<std::monostate>(); }
    bool IsObject() const { return Is<Members>(); }
    bool IsList() const { return Is<Items>(); }
    bool IsNumber() const { return Is<int64_t>() || Is<double>(); }

    int AsInt(int fallback = 0) const;  // also a fallback for what an int can't hold
    double AsNumber(double fallback = 0) const;
    bool AsFlag(bool fallback = false) const;
    std::string AsText(std::string_view fallback = {}) const;  // numbers and flags as they are written

    // Null when there is no such member or item. A path goes through objects and lists: "configs.0.channel".
    const Json& operator[](std::string_view name) const;
    const Json& operator[](const char* name) const { return (*this)[std::string_view(name)]; }
    const Json& operator[](size_t index) const;
    const Json& At(std::string_view path) const;
    const Items& AllItems() const;      // empty unless a list
    const Members& AllMembers() const;  // empty unless an object

    Json& Set(std::string_view name, Json member);  // makes an object of anything else; returns the object
    Json& Add(Json item);                           // makes a list of anything else; returns the list

    template <class Visitor>
    auto Visit(const Visitor& visitor) const {
        return std::visit(visitor, value);
    }

private:
    template <class T>
    bool Is() const {
        return std::holds_alternative<T>(value);
    }
    std::variant<std::monostate, bool, int64_t, double, std::string, Items, Members> value;
};
