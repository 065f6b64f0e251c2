// A configuration asset is a struct whose public fields a designer sets in a text file. One table a type
// lists them; the loader, remote values and the inspector all go by it:
//
//     struct MoneyBagConfig {
//         bool isActive = true;
//         float cooldownMinutes = 3;
//         static std::span<const AssetField> Fields() {
//             static constexpr AssetField fields[] = {Field<&MoneyBagConfig::isActive>,
//                                                     Field<&MoneyBagConfig::cooldownMinutes>};
//             return fields;
//         }
//     };
#pragma once
#include <algorithm>
#include <array>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/Math.h"
#include "engine/Text.h"

enum class FieldType { Flag, Int, Float, Enum, Text, IntList, FloatList, TextList, Vector2, Vector3, Color };

struct AssetField {
    std::string_view name;
    FieldType type;
    std::string (*read)(const void* asset);
    // False: the text doesn't fit and the field stays as it was.
    bool (*write)(void* asset, std::string_view text);
    std::span<const std::string_view> choices;  // the names of an enumeration's values
};

template <class Asset>
std::span<const AssetField> FieldsOf() {
    return Asset::Fields();
}

// Any configuration asset with its name, for those who work on all kinds alike.
struct AnyAsset {
    template <class Asset>
    AnyAsset(std::string name, Asset& asset)
        : name(std::move(name)), asset(&asset), fields(FieldsOf<Asset>()) {}

    const AssetField* Find(std::string_view fieldName) const {
        auto found =
            std::find_if(fields.begin(), fields.end(), [&](auto& field) { return field.name == fieldName; });
        return found == fields.end() ? nullptr : &*found;
    }

    std::string name;
    void* asset;
    std::span<const AssetField> fields;
};

// ---------------------------------------------------------------------------------------------------------------

namespace fields {

// The compiler knows how a field or a value is called: "... [Value = &MoneyBagConfig::cooldownMinutes]".
template <auto Value>
constexpr std::string_view NameInCode() {
    std::string_view text = __PRETTY_FUNCTION__;
    size_t end = text.find_first_of("];", text.find("Value = "));
    text = text.substr(0, end);
    return text.substr(text.find_last_of(": )&(") + 1);
}

// Enumerations of assets count from 0 without gaps.
template <class E, int Count = 0>
constexpr int CountValues() {
    constexpr std::string_view name = NameInCode<E(Count)>();
    if constexpr (name[0] >= '0' && name[0] <= '9')
        return Count;
    else
        return CountValues<E, Count + 1>();
}
template <class E, int... Values>
constexpr auto MakeNames(std::integer_sequence<int, Values...>) {
    return std::array<std::string_view, sizeof...(Values)>{NameInCode<E(Values)>()...};
}
template <class E>
inline constexpr auto kNames = MakeNames<E>(std::make_integer_sequence<int, CountValues<E>()>());

std::string Write(bool value);
std::string Write(int value);
std::string Write(float value);
std::string Write(const std::string& value);
std::string Write(Vector2 value);
std::string Write(Vector3 value);
std::string Write(const Color& value);
bool Read(std::string_view text, bool& value);
bool Read(std::string_view text, int& value);
bool Read(std::string_view text, float& value);
bool Read(std::string_view text, std::string& value);
bool Read(std::string_view text, Vector2& value);
bool Read(std::string_view text, Vector3& value);
bool Read(std::string_view text, Color& value);
std::optional<int> ReadChoice(std::string_view text, std::span<const std::string_view> names);

template <class T>
    requires std::is_enum_v<T>
std::string Write(T value) {
    size_t number = size_t(value);
    return number < kNames<T>.size() ? std::string(kNames<T>[number]) : Write(int(value));
}
template <class T>
    requires std::is_enum_v<T>
bool Read(std::string_view text, T& value) {
    auto choice = ReadChoice(text, kNames<T>);
    if (choice) value = T(*choice);
    return choice.has_value();
}

// Lists stand in one line, with ";" between the items.
template <class T>
std::string Write(const std::vector<T>& values) {
    std::string text;
    for (size_t i = 0; i < values.size(); i++) text += (i ? ";" : "") + Write(values[i]);
    return text;
}
template <class T>
bool Read(std::string_view text, std::vector<T>& values) {
    std::vector<T> read;
    bool good = true;
    Split(text, ';', [&](std::string_view item) { good &= Read(item, read.emplace_back()); });
    if (good) values = std::move(read);
    return good;
}

template <class T>
constexpr FieldType TypeOf() {
    if constexpr (std::is_same_v<T, bool>) return FieldType::Flag;
    if constexpr (std::is_same_v<T, int>) return FieldType::Int;
    if constexpr (std::is_same_v<T, float>) return FieldType::Float;
    if constexpr (std::is_same_v<T, std::string>) return FieldType::Text;
    if constexpr (std::is_same_v<T, std::vector<int>>) return FieldType::IntList;
    if constexpr (std::is_same_v<T, std::vector<float>>) return FieldType::FloatList;
    if constexpr (std::is_same_v<T, std::vector<std::string>>) return FieldType::TextList;
    if constexpr (std::is_same_v<T, ::Vector2>) return FieldType::Vector2;
    if constexpr (std::is_same_v<T, ::Vector3>) return FieldType::Vector3;
    if constexpr (std::is_same_v<T, ::Color>) return FieldType::Color;
    return FieldType::Enum;
}

template <class T>
bool Read(std::string_view text, std::vector<T>& values, size_t fewest) {
    std::vector<T> read;
    if (!Read(text, read) || read.size() < fewest) return false;
    values = std::move(read);
    return true;
}

template <auto Member, size_t Fewest>
struct Access;
template <class Asset, class T, T Asset::* Member, size_t Fewest>
struct Access<Member, Fewest> {
    static std::string ReadFrom(const void* asset) {
        return Write(static_cast<const Asset*>(asset)->*Member);
    }
    static bool WriteTo(void* asset, std::string_view text) {
        T& value = static_cast<Asset*>(asset)->*Member;
        if constexpr (Fewest > 0)
            return Read(text, value, Fewest);
        else
            return Read(text, value);
    }
    static constexpr AssetField Describe() {
        AssetField field{NameInCode<Member>(), TypeOf<T>(), ReadFrom, WriteTo, {}};
        if constexpr (std::is_enum_v<T>) field.choices = kNames<T>;
        return field;
    }
};

}  // namespace fields

// `Fewest`: of the items in a list. The game counts on them, so its default has as many.
template <auto Member, size_t Fewest = 0>
inline constexpr AssetField Field = fields::Access<Member, Fewest>::Describe();
