#include "engine/ClassInfo.h"

#include "engine/Component.h"

#include <charconv>

namespace {
struct Registry {
    // By where the name of the type stands: within one program there is one for each, and it needn't be read.
    std::unordered_map<const char*, const ClassInfo*> ByType;
    std::map<std::string, const ClassInfo*, std::less<>> ByName;
};
Registry& Classes() {
    static Registry registry;
    return registry;
}
} // namespace

ClassInfo::ClassInfo(const char* name, const std::type_info& type, const std::type_info& base,
                     std::span<const FieldInfo> fields, std::span<const ActionInfo> actions, Component* (*make)())
    : Name(name), Type(&type), BaseType(&base), Fields(fields), Actions(actions), Make(make) {
    Classes().ByType[type.name()] = this;
    Classes().ByName[name] = this;
}

const ClassInfo* ClassInfo::Find(std::string_view name) {
    auto found = Classes().ByName.find(name);
    return found == Classes().ByName.end() ? nullptr : found->second;
}
const ClassInfo* ClassInfo::Find(const std::type_info& type) {
    auto found = Classes().ByType.find(type.name());
    return found == Classes().ByType.end() ? nullptr : found->second;
}
List<const ClassInfo*> ClassInfo::All() {
    List<const ClassInfo*> all;
    for (const auto& [name, info] : Classes().ByName) all.Add(info);
    return all;
}

COMPONENT(Component, Referable, FIELDS(), ACTIONS())

const ClassInfo& ClassInfo::Of(const Component& component) {
    const ClassInfo* found = Find(typeid(component));
    return found ? *found : *Find(typeid(Component));
}

void CopyMap::Add(const Referable* original, Referable* copy) {
    copies[original] = copy;
}
Referable* CopyMap::Find(const Referable* original) const {
    auto found = copies.find(original);
    return found == copies.end() ? nullptr : found->second;
}

const ClassInfo* ClassInfo::Base() const {
    return Find(*BaseType);
}

const FieldInfo* ClassInfo::FindField(std::string_view name) const {
    for (const ClassInfo* type = this; type; type = type->Base())
        for (const FieldInfo& field : type->Fields)
            if (field.Name == name) return &field;
    return nullptr;
}
const ActionInfo* ClassInfo::FindAction(std::string_view name) const {
    for (const ClassInfo* type = this; type; type = type->Base())
        for (const ActionInfo& action : type->Actions)
            if (action.Name == name) return &action;
    return nullptr;
}
bool ClassInfo::IsA(const std::type_info& type) const {
    for (const ClassInfo* at = this; at; at = at->Base())
        if (*at->Type == type) return true;
    return false;
}

namespace Describe {
namespace {
std::string_view Trimmed(std::string_view text) {
    while (!text.empty() && (text.front() == ' ' || text.front() == '\t')) text.remove_prefix(1);
    while (!text.empty() && (text.back() == ' ' || text.back() == '\t')) text.remove_suffix(1);
    return text;
}
} // namespace

bool ParseInteger(std::string_view text, int64_t& out) {
    text = Trimmed(text);
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), out);
    return error == std::errc() && end == text.data() + text.size();
}
bool ParseReal(std::string_view text, double& out) {
    text = Trimmed(text);
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), out);
    return error == std::errc() && end == text.data() + text.size();
}
bool ParseVector(std::string_view text, float* out, int count) {
    for (int i = 0; i < count; ++i) {
        size_t cut = text.find(',');
        double number = 0;
        if ((cut == text.npos) != (i == count - 1) || !ParseReal(text.substr(0, cut), number)) return false;
        out[i] = static_cast<float>(number);
        if (cut != text.npos) text.remove_prefix(cut + 1);
    }
    return true;
}
} // namespace Describe
