/*
 * Wraps nodes of nlohmann's JSON library so that reading gives empty values or defaults instead of
 * exceptions. An empty Json holds no node, and null is turned into that while reading, so the
 * other methods need only one check. Numbers and truth values are read by way of Text, which is
 * why 12 and "12" give the same result. The writing half builds new nodes and copies the given
 * values into them.
 */
#include "engine/Json.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"

#include <nlohmann/json.hpp>

Json Json::Parse(std::string_view text) {
    // The arguments mean no callback and no exceptions: text that can't be parsed gives a
    // discarded node, which the next line turns into an empty value.
    auto node = std::make_shared<Node>(Node::parse(text, nullptr, false));
    return node->is_discarded() || node->is_null() ? Json() : Json(std::move(node));
}

bool Json::IsObject() const {
    return node && node->is_object();
}
bool Json::IsArray() const {
    return node && node->is_array();
}
bool Json::Has(std::string_view member) const {
    // A member that is null counts as missing.
    return !(*this)[member].IsNone();
}
Json Json::operator[](std::string_view member) const {
    if (!IsObject()) return {};
    auto found = node->find(std::string(member));
    return found == node->end() ? Json() : PartOf(*found);
}
Json Json::operator[](int index) const {
    if (!IsArray() || index < 0 || static_cast<size_t>(index) >= node->size()) return {};
    return PartOf((*node)[index]);
}
Json Json::PartOf(const Node& part) const {
    if (part.is_null()) return {};
    return Json(std::shared_ptr<const Node>(node, &part)); // counts as another holder of the whole document
}
int Json::Count() const {
    // The check is needed because the library gives a single text or number the size 1.
    return IsObject() || IsArray() ? static_cast<int>(node->size()) : 0;
}
std::vector<std::string> Json::Names() const {
    std::vector<std::string> names;
    if (IsObject())
        for (const auto& member : node->items()) names.push_back(member.key());
    return names;
}

std::string Json::Text(std::string_view otherwise) const {
    if (!node) return std::string(otherwise);
    if (node->is_string()) return node->get<std::string>();
    if (node->is_boolean()) return ToText(node->get<bool>());
    // Must come before the signed case, which is also true for unsigned numbers:
    // 18446744073709551615 would become negative there.
    if (node->is_number_unsigned()) return ToText(node->get<uint64_t>());
    if (node->is_number_integer()) return ToText(node->get<int64_t>());
    if (node->is_number()) return ToText(node->get<double>());
    return std::string(otherwise);
}
int64_t Json::Long(int64_t otherwise) const {
    return ParseNumberOr(Text(), otherwise);
}
int Json::Int(int otherwise) const {
    return ParseNumberOr(Text(), otherwise);
}
double Json::Real(double otherwise) const {
    return ParseNumberOr(Text(), otherwise);
}
// Any whole number but 0 is true, so 5 and "5" give true and "0" gives false.
bool Json::Bool(bool otherwise) const {
    std::string text = Text();
    if (EqualsIgnoreCase(text, "true")) return true;
    if (EqualsIgnoreCase(text, "false")) return false;
    std::optional<int64_t> number = ParseNumber<int64_t>(text);
    return number ? *number != 0 : otherwise;
}

// Only valid UTF-8 can be written as JSON.
Json::Json(std::string_view text) : node(std::make_shared<Node>(ToValidUtf8(text))) {}
Json::Json(bool value) : node(std::make_shared<Node>(value)) {}
Json::Json(double value) : node(std::make_shared<Node>(value)) {}
// Defined here because the header only knows a forward declaration of the node type and can't
// create one in its template.
Json Json::FromWhole(int64_t value) {
    return Json(std::make_shared<Node>(value));
}
Json Json::Object(std::initializer_list<std::pair<std::string, Json>> members) {
    return Object(std::vector(members));
}
Json Json::Object(const std::vector<std::pair<std::string, Json>>& members) {
    auto object = std::make_shared<Node>(Node::object());
    // A repeated name overwrites the value but keeps its first place: a=1, b=2, a=3 is written as
    // a=3, b=2. Empty values are stored as null, so the name still appears in the text.
    for (const auto& [name, value] : members) (*object)[name] = value.node ? *value.node : Node();
    return Json(std::move(object));
}
Json Json::Array(const std::vector<Json>& items) {
    auto array = std::make_shared<Node>(Node::array());
    for (const Json& item : items) array->push_back(item.node ? *item.node : Node());
    return Json(std::move(array));
}
std::string Json::Write() const {
    return node ? node->dump() : "null";
}
