// Values by name, in order: what scripts and the console can read, and what `state` prints.
#pragma once
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

#include "engine/Math.h"
#include "engine/SceneObject.h"

class Report {
public:
    // `report("money", 20)("pad", pad)`: numbers, texts, enumerations, places, objects, and lists of them.
    template <class Value>
    Report& operator()(std::string_view name, const Value& value) {
        names.emplace_back(name);
        reports.push_back(Of(value));
        return *this;
    }

    template <class Value>
    static Report Of(const Value& value);
    template <class List, class Describe>
    static Report ListOf(const List& list, Describe describe) {
        Report result;
        result.isList = true;
        for (const auto& one : list) result.reports.push_back(describe(one));
        return result;
    }

    bool IsEmpty() const { return reports.empty() && std::holds_alternative<std::monostate>(value); }
    bool IsNumber() const { return std::holds_alternative<double>(value); }
    double Number() const { return IsNumber() ? std::get<double>(value) : 0; }
    // "rooms[0].clean"; none when there is no such value.
    const Report* Find(std::string_view path) const;
    std::string Text() const;  // as one would write it in a condition
    std::string Json() const;

private:
    std::variant<std::monostate, bool, double, std::string> value;
    std::vector<std::string> names;  // of the reports inside; a list has none
    std::vector<Report> reports;
    bool isList = false;
};

template <class Value>
Report Report::Of(const Value& value) {
    Report result;
    if constexpr (std::is_same_v<Value, Report>) {
        return value;
    } else if constexpr (std::is_same_v<Value, bool>) {
        result.value = value;
    } else if constexpr (std::is_enum_v<Value>) {
        result.value = double(std::underlying_type_t<Value>(value));
    } else if constexpr (std::is_arithmetic_v<Value>) {
        result.value = double(value);
    } else if constexpr (std::is_convertible_v<Value, std::string_view>) {
        result.value = std::string(std::string_view(value));
    } else if constexpr (std::is_same_v<Value, Vector3>) {
        result("x", value.x)("y", value.y)("z", value.z);
    } else if constexpr (requires { value.Get()->Object(); }) {  // a reference to a component
        result.value = value ? value->Object().Name() : std::string("none");
    } else if constexpr (requires { value.Get()->Name(); }) {
        result.value = value ? value->Name() : std::string("none");
    } else {
        return ListOf(value, [](const auto& one) { return Of(one); });
    }
    return result;
}
