// Holds layouts to what the descriptions of the classes refer to.
#include "DescriptionsTest.h"

#include "engine/template/Optional.h"

namespace {
// Whether something that the field refers to isn't in the layout.
bool LacksSome(const FieldType& type, void* field) {
    if (type.Is == FieldType::Value) return false;
    if (type.Is != FieldType::Array) {
        const Referable* target = type.Read(field);
        return !target || IsUnplaced(target);
    }
    const int count = type.Count(field);
    for (int i = 0; i < count; ++i)
        if (LacksSome(*type.Element, type.At(field, i))) return true;
    return count == 0 && type.Element->Is != FieldType::Value;
}

bool IsOptional(const ClassInfo* type, const char* name) {
    for (; type; type = type->Base()) // some do without what others of their kind have
        if (OptionalParts::Has(type->Name, name)) return true;
    return false;
}

// What the parts of a template lack, and which classes stand inside it.
void Look(const SceneObject& object, Names& lacking, Names& inside, bool isRoot = true) {
    if (object.Name() == "Unplaced") return;
    for (const Ref<Component>& part : object.Components()) {
        const ClassInfo& own = ClassInfo::Of(*part);
        if (!isRoot) inside.insert(own.Name);
        for (const ClassInfo* type = &own; type; type = type->Base())
            for (const FieldInfo& field : type->Fields)
                if (LacksSome(*field.Type, field.In(*part)) && !IsOptional(&own, field.Name))
                    lacking.insert(fmt::format("{}.{}", own.Name, field.Name));
    }
    for (int i = 0; i < object.ChildCount(); ++i) Look(*object.Child(i), lacking, inside, false);
}
} // namespace

TEST_F(DescriptionsTest, LayoutsFillTheReferences) {
    std::map<std::string, std::string> complaints; // by the class of the template
    std::map<std::string, Names> lacking;
    Names inside;
    for (const std::string& name : names) {
        const int before = Logged.Count();
        const Ref<SceneObject> made = Templates::MakeAsleep(name);
        if (!made) continue; // of a base that others look like
        const std::string& type = ClassInfo::Find(name) ? name : Templates::FindLayout(name)->front().Name;
        Look(*made, lacking[type], inside);
        for (int i = before; i < Logged.Count(); ++i) complaints[type] += name + ": " + Logged[i].Text + "\n";
        SceneObject::Destroy(made);
        App::RunFrame(0);
    }
    // A part alone lacks what binds its buttons around it, and what it refers to there; inside, it would tell again.
    for (const auto& [type, text] : complaints)
        if (!inside.contains(type)) ADD_FAILURE() << text;
    Names missing;
    for (const auto& [type, parts] : lacking)
        for (const std::string& part : parts)
            if (!inside.contains(type)) missing.insert(fmt::format("{} in {}", part, type));
    ExpectNone(missing);
}

// Only then can its number be typed, too.
TEST_F(DescriptionsTest, SlidersBesideAPlusTakeWholeNumbers) {
    const auto isPlus = [](const LayoutEntry& entry) {
        return entry.Get("text") == "+" || entry.Get("sprite") == "Icon_Plus";
    };
    const std::function<void(const std::string&, const LayoutEntry&)> look = [&](const std::string& name,
                                                                                 const LayoutEntry& entry) {
        const bool counts = std::ranges::any_of(entry.Inside, isPlus);
        for (const LayoutEntry& inner : entry.Inside) {
            EXPECT_TRUE(!counts || !inner.Has("change") || inner.Has("WholeNumbers")) << name << ": " << inner.Name;
            look(name, inner);
        }
    };
    for (const std::string& name : names)
        if (const auto* layout = Templates::FindLayout(name))
            for (const LayoutEntry& entry : *layout) look(name, entry);
}
