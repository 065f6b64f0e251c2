#include "engine/formats/Json.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <nlohmann/json.hpp>

#include "engine/Text.h"

namespace {
using Tree = nlohmann::ordered_json;
constexpr int kDeepest = 100;  // what comes from outside may be nested on purpose

std::optional<Json> FromTree(const Tree& tree, int depth = 0) {
    if (depth > kDeepest) return {};
    if (tree.is_object()) {
        Json::Members members;
        for (auto& [name, member] : tree.items()) {
            auto child = FromTree(member, depth + 1);
            if (!child) return {};
            members.emplace_back(name, std::move(*child));
        }
        return Json(std::move(members));
    }
    if (tree.is_array()) {
        Json::Items items;
        for (const Tree& item : tree) {
            auto child = FromTree(item, depth + 1);
            if (!child) return {};
            items.push_back(std::move(*child));
        }
        return Json(std::move(items));
    }
    if (tree.is_boolean()) return Json(tree.get<bool>());
    if (tree.is_string()) return Json(tree.get<std::string>());
    bool isHuge = tree.is_number_unsigned() && tree.get<uint64_t>() > uint64_t(INT64_MAX);
    if (tree.is_number_integer() && !isHuge) return Json(tree.get<int64_t>());
    if (tree.is_number()) return Json(tree.get<double>());
    return Json();
}

struct ToTree {
    Tree operator()(std::monostate) const { return nullptr; }
    Tree operator()(const Json::Items& items) const {
        Tree tree = Tree::array();
        for (const Json& item : items) tree.push_back(item.Visit(*this));
        return tree;
    }
    Tree operator()(const Json::Members& members) const {
        Tree tree = Tree::object();
        for (auto& [name, member] : members) tree[name] = member.Visit(*this);
        return tree;
    }
    template <class T>
    Tree operator()(const T& scalar) const {
        return scalar;
    }
};
const Json kNull;
}  // namespace

Json::Json(float number) : value(double(number)) {
    auto text = fmt::format("{}", number);
    if (std::isfinite(number)) value = std::strtod(text.c_str(), nullptr);
}

std::optional<Json> Json::Parse(std::string_view text) {
    Tree tree = Tree::parse(text, nullptr, false);
    return tree.is_discarded() ? std::nullopt : FromTree(tree);
}

std::string Json::Write(Layout layout) const {
    return Visit(ToTree()).dump(layout == Layout::Indented ? 2 : -1, ' ', false,
                                Tree::error_handler_t::replace);
}

int Json::AsInt(int fallback) const {
    double number = AsNumber(fallback);
    return number >= INT32_MIN && number <= INT32_MAX ? int(number) : fallback;
}

double Json::AsNumber(double fallback) const {
    if (auto whole = std::get_if<int64_t>(&value)) return double(*whole);
    auto decimal = std::get_if<double>(&value);
    return decimal ? *decimal : fallback;
}

bool Json::AsFlag(bool fallback) const {
    auto flag = std::get_if<bool>(&value);
    return flag ? *flag : fallback;
}

std::string Json::AsText(std::string_view fallback) const {
    if (auto text = std::get_if<std::string>(&value)) return *text;
    return IsNull() || IsList() || IsObject() ? std::string(fallback) : Write();
}

const Json& Json::operator[](std::string_view name) const {
    for (auto& member : AllMembers())
        if (member.first == name) return member.second;
    return kNull;
}

const Json& Json::operator[](size_t index) const {
    const Items& items = AllItems();
    return index < items.size() ? items[index] : kNull;
}

const Json& Json::At(std::string_view path) const {
    const Json* at = this;
    Split(path, '.', [&at](std::string_view step) {
        if (at->IsList()) {
            auto index = ParseInt(step);
            at = index && *index >= 0 ? &(*at)[size_t(*index)] : &kNull;
        } else {
            at = &(*at)[step];
        }
    });
    return *at;
}

const Json::Items& Json::AllItems() const {
    static const Items none;
    auto items = std::get_if<Items>(&value);
    return items ? *items : none;
}

const Json::Members& Json::AllMembers() const {
    static const Members none;
    auto members = std::get_if<Members>(&value);
    return members ? *members : none;
}

Json& Json::Set(std::string_view name, Json member) {
    if (!IsObject()) value = Members();
    Members& members = std::get<Members>(value);
    auto found =
        std::find_if(members.begin(), members.end(), [name](auto& one) { return one.first == name; });
    if (found == members.end())
        members.emplace_back(name, std::move(member));
    else
        found->second = std::move(member);
    return *this;
}

Json& Json::Add(Json item) {
    if (!IsList()) value = Items();
    std::get<Items>(value).push_back(std::move(item));
    return *this;
}
