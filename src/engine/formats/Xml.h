// XML files that come with the game. Entities of their own and other files inside them are never looked up.
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct XmlElement {
    std::string name;
    std::string text;  // all text inside, also that of the elements below
    std::vector<XmlElement> children;

    static std::optional<XmlElement> Parse(std::string_view file);  // the outermost element; none: no XML

    const XmlElement* Find(std::string_view path) const;  // "desktop/key"; the first of each name
    std::vector<const XmlElement*> FindAll(std::string_view ofName) const;  // at any depth, in order
};
