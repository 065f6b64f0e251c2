#include "engine/formats/Xml.h"

#include <algorithm>
#include <pugixml.hpp>

#include "engine/Text.h"

namespace {
constexpr int kDeepestElement = 100;

bool Fill(XmlElement& element, pugi::xml_node node, int depth) {
    if (depth > kDeepestElement) return false;
    element.name = node.name();
    for (pugi::xml_node child : node) {
        if (child.type() == pugi::node_element) {
            if (!Fill(element.children.emplace_back(), child, depth + 1)) return false;
            element.text += element.children.back().text;
        } else {
            element.text += child.value();
        }
    }
    return true;
}

void Collect(const XmlElement& element, std::string_view name, std::vector<const XmlElement*>& found) {
    for (const XmlElement& child : element.children) {
        if (child.name == name) found.push_back(&child);
        Collect(child, name, found);
    }
}
}  // namespace

std::optional<XmlElement> XmlElement::Parse(std::string_view file) {
    pugi::xml_document document;
    XmlElement root;
    if (!document.load_buffer(file.data(), file.size()) || !document.document_element() ||
        !Fill(root, document.document_element(), 0))
        return {};
    return root;
}

const XmlElement* XmlElement::Find(std::string_view path) const {
    const XmlElement* at = this;
    Split(path, '/', [&at](std::string_view step) {
        if (!at) return;
        auto child = std::find_if(at->children.begin(), at->children.end(),
                                  [step](const XmlElement& one) { return one.name == step; });
        at = child == at->children.end() ? nullptr : &*child;
    });
    return at;
}

std::vector<const XmlElement*> XmlElement::FindAll(std::string_view ofName) const {
    std::vector<const XmlElement*> found;
    Collect(*this, ofName, found);
    return found;
}
