// Fills the fields of component classes: each gets the object or the widget that it refers to.
#include "engine/template/Templates_Known.h"

#include "engine/ClassInfo.h"
#include "engine/LongWork.h"
#include "engine/TextTools.h"
#include "engine/template/Placement.h"
#include "engine/template/Widgets.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

void TemplateBuilder::MakeField(Open& part, const FieldInfo& field, const LayoutEntry& entry,
                                const Ref<SceneObject>& parent) {
    const bool isFirst = part.Placed.insert(field.Name).second;
    void* at = field.In(*part.Made);
    if (field.Type->Is != FieldType::Array) return Fill({*field.Type, at, field.Name, Alone}, entry, parent);
    int from = static_cast<int>(entry.Number("from"));
    int end = entry.Count > 0 ? from + entry.Count : std::max(field.Type->Count(at), from + 1);
    // The first entry of the array sets its length. Others, and one that begins with a later element, only make it
    // longer.
    const bool beginsIt = isFirst && from == 0, isTooShort = field.Type->Count(at) < end;
    if (beginsIt || isTooShort) {
        const bool hasRoom = field.Type->Resize(at, end); // some arrays can't change their length
        if (!hasRoom) end = field.Type->Count(at);
    }
    for (int i = from; i < end; ++i) Fill({*field.Type->Element, field.Type->At(at, i), field.Name, i}, entry, parent);
}

void TemplateBuilder::Fill(const Slot& slot, const LayoutEntry& entry, const Ref<SceneObject>& parent) {
    const FieldType& type = slot.Type;
    if (type.Is == FieldType::Value) return;
    if (making) making->MayPause();
    if (type.Is == FieldType::Array) { // for an array of arrays, the count belongs to each inner array
        type.Resize(slot.Field, std::max(type.Count(slot.Field), 1));
        for (int i = 0; i < type.Count(slot.Field); ++i)
            Fill({*type.Element, type.At(slot.Field, i), slot.Name, i}, entry, parent);
        return;
    }
    const std::string name =
        entry.Get("name", slot.Index > 0 ? fmt::format("{} ({})", slot.Name, slot.Index) : std::string(slot.Name));
    Ref<SceneObject> object;
    if (type.Is == FieldType::Object) {
        object = MakeBox(name, parent, entry, ChoiceOf(slot.Index));
        type.Assign(slot.Field, object.Get());
    } else {
        object = FillWithWidget(slot, name, entry, parent);
    }
    if (object) Bind(object, entry, slot.Index);
}
Ref<SceneObject> TemplateBuilder::FillWithWidget(const Slot& slot, const std::string& name, const LayoutEntry& entry,
                                                 const Ref<SceneObject>& parent) {
    const FieldType& type = slot.Type;
    const int choice = ChoiceOf(slot.Index);
    const Ref<SceneObject> object = MakeWidget(*type.PartType, name, parent, entry, choice);
    if (!object) return object;
    if (entry.Has("sprite") && !object->GetComponent<Graphic>()) DressImage(*object, entry, choice);
    for (const Ref<Component>& part : object->Components())
        if (type.Assign(slot.Field, part.Get())) break;
    // A label is inside a wrapper, so the field gets the label from there.
    if (!type.Read(slot.Field))
        if (Ref<Text> label = object->GetComponentInChildren<Text>(true)) type.Assign(slot.Field, label.Get());
    return object;
}

// --- Fields that no entry names

// Whether a field can refer to something, but doesn't do so yet.
static bool IsUnfilled(const FieldType& type, void* at) {
    if (type.Is == FieldType::Object || type.Is == FieldType::Part) return !type.Read(at);
    if (type.Is != FieldType::Array || type.Element->Is == FieldType::Value) return false;
    return type.Count(at) == 0 || !type.Element->Read || !type.Element->Read(type.At(at, 0));
}

// A field can refer to a component around the object, if that has the field's class. A field named rectTransform refers
// to the object's own rectangle. Neither needs a new part.
bool TemplateBuilder::FillFromAround(const FieldInfo& field, void* at, const SceneObject& object) const {
    const FieldType& type = *field.Type;
    if (type.Is != FieldType::Part) return false;
    const std::type_info& wanted = *type.PartType;
    const bool isPlain = wanted == typeid(RectTransform) || wanted == typeid(Text) || wanted == typeid(Image);
    Component* around = isPlain ? nullptr : Enclosing(wanted);
    if (around && type.Assign(at, around)) return true;
    if (wanted != typeid(RectTransform) || std::string_view(field.Name) != "rectTransform") return false;
    return type.Assign(at, object.Rectangle());
}

// Whether an operation gets a button of its own in a window without a layout.
static bool WantsButton(std::string_view operation) {
    if (operation == "ClickListItem") return false; // rows are pressed themselves: their list binds it
    return Contains(operation, "Click") || operation == "Close";
}

// Makes the parts that the layout leaves out. If there is no layout at all, everything is laid out plainly and can be
// used. Otherwise these parts are made as hidden objects, so that the code finds them.
void TemplateBuilder::MakeRest(Open& part, const Ref<SceneObject>& object) {
    Ref<SceneObject> area;
    const auto rest = [&] {
        if (!area) area = part.HasLayout ? MakeHiddenArea(*this, object) : MakePlainArea(*this, object);
        return area;
    };
    for (const ClassInfo* type = part.Type; type; type = type->Base())
        for (const FieldInfo& field : type->Fields) {
            void* at = field.In(*part.Made);
            if (part.Placed.contains(field.Name) || !IsUnfilled(*field.Type, at)) continue;
            if (FillFromAround(field, at, *object)) continue;
            LayoutEntry entry;
            entry.Name = field.Name;
            MakeField(part, field, entry, rest());
        }
    if (part.HasLayout) return;
    for (const ClassInfo* type = part.Type; type; type = type->Base())
        for (const ActionInfo& action : type->Actions) {
            const std::string name = action.Name;
            if (!WantsButton(name) || part.Bound.contains(name)) continue;
            LayoutEntry entry;
            entry.Name = name;
            entry.Attributes.Set("text", name);
            entry.Attributes.Set("click", name);
            Bind(MakeButton(*this, name, rest(), entry, 0), entry, Alone);
        }
}

// --- References to objects that exist already

bool TemplateBuilder::SetReference(Component& owner, std::string_view name, const Ref<SceneObject>& to) {
    const FieldInfo* field = ClassInfo::Of(owner).FindField(name);
    if (!field) return false;
    void* at = field->In(owner);
    const FieldType& type = *field->Type;
    if (type.Is == FieldType::Object) return type.Assign(at, to.Get());
    if (type.Is != FieldType::Part) return false;
    for (const Ref<Component>& part : to->Components())
        if (type.Assign(at, part.Get())) return true;
    return false;
}
