// Makes the widgets that entries describe, and applies the settings of widgets and other components.
#include "engine/template/Templates_Known.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/template/LayoutWords.h"
#include "engine/template/Placement.h"
#include "engine/template/Widgets.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

#include <unordered_set>

// Whether a picture works as a button.
static bool IsPressed(const std::string& name, const LayoutEntry& entry) {
    return entry.Has("click") || Contains(name, "Button") || Contains(name, "Btn");
}

Ref<SceneObject> TemplateBuilder::MakeBuiltIn(const std::type_info& type, const std::string& name,
                                              const Ref<SceneObject>& parent, const LayoutEntry& entry, int index) {
    const int choice = ChoiceOf(index);
    const auto withInside = [&](Ref<SceneObject> object) {
        MakeInside(entry, object);
        return object;
    };
    if (type == typeid(Text)) {
        Ref<SceneObject> wrapper = MakeLabel(*this, name, parent, entry, choice);
        const Ref<SceneObject> label = &wrapper->GetComponentInChildren<Text>(true)->Object();
        // Made below the label, so that they are shown and hidden with it.
        for (const LayoutEntry& inner : entry.Inside) MakeEntry(inner, label);
        return wrapper;
    }
    if (type == typeid(Button) || (type == typeid(Image) && IsPressed(name, entry)))
        return withInside(MakeButton(*this, name, parent, entry, choice));
    if (type == typeid(Image)) return withInside(MakeImage(*this, name, parent, entry, choice));
    if (type == typeid(Toggle)) return MakeToggle(*this, name, parent, entry, choice);
    if (type == typeid(Slider)) return MakeSlider(*this, name, parent, entry);
    if (type == typeid(InputField)) return MakeInput(*this, name, parent, entry);
    if (type == typeid(Dropdown)) return MakeDropdown(*this, name, parent, entry);
    if (const ClassInfo* kind = ClassInfo::Find(type); kind && kind->IsA(typeid(ScrollView)))
        return MakeScrollWithRows(*kind, name, parent, entry);
    if (type == typeid(RectTransform)) {
        Ref<SceneObject> object = MakeObject(name, parent, entry);
        if (HasSurface(entry)) DressImage(*object, entry, choice);
        ArrangeChildren(*object, entry);
        return withInside(object);
    }
    return nullptr;
}

Ref<SceneObject> TemplateBuilder::MakeScrollWithRows(const ClassInfo& kind, const std::string& name,
                                                     const Ref<SceneObject>& parent, const LayoutEntry& entry) {
    Ref<SceneObject> object = MakeScroll(*this, name, parent, entry, kind);
    if (!kind.IsA(typeid(PageScroller))) FitOutList(*this, object);
    const Ref<SceneObject> content = &object->GetComponent<ScrollView>()->Content->Object();
    if (const std::string field = entry.Get("content"); !field.empty())
        for (size_t i = open.size(); i-- > 0;)
            if (SetReference(*open[i].Made, field, content)) {
                open[i].Placed.insert(field);
                break;
            }
    for (const LayoutEntry& inner : entry.Inside) MakeEntry(inner, content);
    return object;
}

Ref<SceneObject> TemplateBuilder::MakeWidget(const std::type_info& type, const std::string& name,
                                             const Ref<SceneObject>& parent, const LayoutEntry& entry, int index) {
    if (Ref<SceneObject> object = MakeBuiltIn(type, name, parent, entry, index)) {
        Apply(*object, entry);
        return object;
    }
    const ClassInfo* info = ClassInfo::Find(type);
    if (!info) {
        Log::Warning("{} is of a class without a description", name);
        return nullptr;
    }
    if (!info->Make) return nullptr;
    return MakePart(*info, name, parent, entry);
}

// --- Settings

namespace {
// The attributes that the builder itself uses, as Templates.h explains them. All others set fields of the component.
bool IsOwnAttribute(const std::string& name) {
    static const std::unordered_set<std::string_view> own{
        "width", "height", "flex",  "at",      "size",    "anchor", "fill",   "text",   "font",      "color",
        "align", "sprite", "alpha", "hidden",  "heading", "wrap",   "click",  "change", "end",       "title",
        "frame", "gap",    "pad",   "columns", "cell",    "row",    "layout", "name",   "with",      "touch",
        "bold",  "best",   "scale", "pivot",   "hint",    "bar",    "along",  "inset",  "multiline", "bare",
        "grow",  "tight",  "from",  "outline", "content", "why",    "shade"};
    return own.count(name) != 0;
}

enum class Setting { Done, Unreadable, Unknown };

// Sets a described field, or calls the class's operation "Set" + name.
Setting SetByName(Component& part, const std::string& name, const std::string& value) {
    const ClassInfo& type = ClassInfo::Of(part);
    if (const FieldInfo* field = type.FindField(name)) {
        const bool isText = field->Type == &Describe::Describer<std::string>::Type;
        const bool isRead =
            field->Type->Parse && field->Type->Parse(field->In(part), isText ? LayoutWords::Say(value) : value);
        return isRead ? Setting::Done : Setting::Unreadable;
    }
    const ActionInfo* set = type.FindAction("Set" + name);
    if (!set) return Setting::Unknown;
    set->Run(part, ActionArgument(value));
    if (Templates::OnBind) Templates::OnBind(part.Object(), part, set->Name);
    return Setting::Done;
}
// The same for the first component of the object that knows the name, or else for its label.
Setting SetSomewhere(SceneObject& object, const std::string& name, const std::string& value) {
    for (const Ref<Component>& part : object.Components())
        if (const Setting setting = SetByName(*part, name, value); setting != Setting::Unknown) return setting;
    const Ref<Text> label = object.GetComponentInChildren<Text>(true);
    return label ? SetByName(*label, name, value) : Setting::Unknown;
}
} // namespace

void TemplateBuilder::Apply(SceneObject& object, const LayoutEntry& entry, Component* first) {
    for (const auto& [name, value] : entry.Attributes) {
        if (IsOwnAttribute(name)) continue;
        Setting setting = first ? SetByName(*first, name, value) : Setting::Unknown;
        if (setting == Setting::Unknown) setting = SetSomewhere(object, name, value);
        if (setting != Setting::Done)
            Log::Warning("{} can't have {}={} (line {} of its layout)",
                         first ? ClassInfo::Of(*first).Name : object.Name(), name, value, entry.Line);
    }
}
