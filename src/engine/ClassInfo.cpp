#include "engine/ClassInfo.h"

#include "engine/Component.h"
#include "engine/Log.h"
#include "engine/Numbers.h"

COMPONENT(Component, Referable, FIELDS(), ACTIONS())

void CopyMap::Add(const Referable* original, Referable* copy) {
    copies[original] = copy;
}
Referable* CopyMap::Find(const Referable* original) const {
    auto found = copies.find(original);
    return found == copies.end() ? nullptr : found->second;
}

// --- The classes that describe themselves

namespace {
struct Registry {
    // Keyed by the address of the type's name, which is unique within the program. That is faster than comparing the
    // text.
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

const ClassInfo& ClassInfo::Of(const Component& component) {
    const ClassInfo* found = Find(typeid(component));
    return found ? *found : *Find(typeid(Component));
}

List<const ClassInfo*> ClassInfo::All() {
    List<const ClassInfo*> all;
    for (const auto& [name, info] : Classes().ByName) all.Add(info);
    return all;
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

// --- Reading the values of fields

namespace Describe {
template <typename T>
static bool ParseInto(std::string_view text, T& out) {
    const std::optional<T> number = ParseNumber<T>(text);
    if (number) out = *number;
    return number.has_value();
}
bool ParseInteger(std::string_view text, int64_t& out) {
    return ParseInto(text, out);
}
bool ParseReal(std::string_view text, double& out) {
    return ParseInto(text, out);
}

bool ParseVector(std::string_view text, float* out, int count) {
    for (int i = 0; i < count; ++i) {
        const size_t comma = text.find(',');
        const bool isLast = comma == text.npos, shouldBeLast = i == count - 1;
        double number = 0;
        if (isLast != shouldBeLast || !ParseReal(text.substr(0, comma), number)) return false;
        out[i] = static_cast<float>(number);
        if (!isLast) text.remove_prefix(comma + 1);
    }
    return true;
}
void TellUnreadable(std::string_view argument) {
    Log::Warning("An operation can't take '{}'", argument);
}
} // namespace Describe
