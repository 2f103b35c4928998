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

namespace {
// The widgets of engine/ui. A new one needs a line here.
struct WidgetKind {
    std::string_view Name;               // in layouts
    const std::type_info* Type;          // of the fields that get one
    decltype(&MakeImage) Make = nullptr; // null for scroll views, which MakeScrollWithRows makes
};
// MakeNamed finds a row by its name and MakeWidget by its type, so both must be unique, or the
// first row wins. A row without a Make function needs a class that passes as a ScrollView, because
// MakeWidget calls Make for the other rows without a check.
const WidgetKind widgetKinds[]{{"text", &typeid(Text), MakeLabel},
                               {"image", &typeid(Image), MakeImage},
                               {"button", &typeid(Button), MakeButton},
                               {"toggle", &typeid(Toggle), MakeToggle},
                               {"slider", &typeid(Slider), MakeSlider},
                               {"input", &typeid(InputField), MakeInput},
                               {"dropdown", &typeid(Dropdown), MakeDropdown},
                               {"scroll", &typeid(ScrollView)},
                               {"pages", &typeid(PageScroller)}};

// Whether a picture is made as a button: see Templates.h.
bool IsPressed(const std::string& name, const LayoutEntry& entry) {
    // The name of the object is enough: an image called "Btn_Close" is made as a button even
    // without click=.
    return entry.Has("click") || Contains(name, "Button") || Contains(name, "Btn");
}
} // namespace

// Null sends MakeNamed on to the component classes and then to a plain box. As it asks here first,
// a widget's name wins over a class of the same name.
const std::type_info* WidgetNamed(std::string_view name) {
    const auto* const kind = std::ranges::find(widgetKinds, name, &WidgetKind::Name);
    return kind == std::end(widgetKinds) ? nullptr : kind->Type;
}

Ref<SceneObject> TemplateBuilder::MakeWidget(const std::type_info& type, const std::string& name,
                                             const Ref<SceneObject>& parent, const LayoutEntry& entry, int choice) {
    // MakeObject gives every object a rectangle, so a box will do. MakeBox applies the attributes
    // itself.
    if (type == typeid(RectTransform)) return MakeBox(name, parent, entry, choice);
    const ClassInfo* info = ClassInfo::Find(type);
    if (!info) {
        Log::Warning("{} is of a class without a description", name);
        return nullptr;
    }
    const std::type_info& wanted = type == typeid(Image) && IsPressed(name, entry) ? typeid(Button) : type;
    // The class must match exactly here. One derived from Button, for instance, isn't found and is
    // made by MakePart, while classes derived from ScrollView are caught by IsA below.
    const auto* const kind =
        std::ranges::find_if(widgetKinds, [&](const WidgetKind& each) { return *each.Type == wanted; });
    Ref<SceneObject> object;
    if (info->IsA(typeid(ScrollView)))
        object = MakeScrollWithRows(*info, name, parent, entry);
    else if (kind != std::end(widgetKinds))
        object = kind->Make(*this, name, parent, entry, choice);
    else
        return info->Make ? MakePart(*info, name, parent, entry) : nullptr;
    // Only scroll views and widgets of the table get here. For other classes FillPart has applied
    // the attributes already.
    Apply(*object, entry);
    return object;
}

Ref<SceneObject> TemplateBuilder::MakeScrollWithRows(const ClassInfo& kind, const std::string& name,
                                                     const Ref<SceneObject>& parent, const LayoutEntry& entry) {
    Ref<SceneObject> object = MakeScroll(*this, name, parent, entry, kind);
    if (!kind.IsA(typeid(PageScroller))) FitOutList(*this, object);
    // MakeScroll must have set Content, since the rows go below that object and not below the
    // scroll view itself.
    const Ref<SceneObject> content = &object->GetComponent<ScrollView>()->Content->Object();
    // With content= the innermost open component that has a fitting field gets the object that
    // holds the rows. This is separate from the field that refers to the scroll view.
    if (const std::string field = entry.Get("content"); !field.empty())
        for (size_t i = open.size(); i-- > 0;)
            if (SetReference(*open[i].Made, field, content)) {
                // Counts as filled by an entry, so MakeRest makes nothing for it.
                open[i].Placed.insert(field);
                break;
            }
    for (const LayoutEntry& inner : entry.Inside) MakeEntry(inner, content);
    return object;
}

// --- Settings

namespace {
// The attributes that the builder itself uses: all that Templates.h lists. All others set fields of the component.
bool IsOwnAttribute(const std::string& name) {
    // Apply skips these names, so a component's field with such a name can't be set from a layout.
    // A new attribute of the builder must be added, or Apply would look for a field or operation
    // of that name and warn if there is none.
    static const std::unordered_set<std::string_view> own{
        "width", "height", "flex",  "at",      "size",    "anchor", "fill",   "text",       "font",      "color",
        "align", "sprite", "alpha", "hidden",  "heading", "wrap",   "click",  "change",     "end",       "title",
        "frame", "gap",    "pad",   "columns", "cell",    "row",    "layout", "name",       "with",      "touch",
        "bold",  "best",   "scale", "pivot",   "hint",    "bar",    "along",  "inset",      "multiline", "bare",
        "grow",  "tight",  "from",  "outline", "content", "why",    "shade",  "background", "of"};
    return own.count(name) != 0;
}

// Unknown lets the search go on to the next component. Unreadable ends it: the name was found, but
// the value didn't fit.
enum class Setting { Done, Unreadable, Unknown };

// Sets a described field, or calls the class's operation "Set" + name.
Setting SetByName(Component& part, const std::string& name, const std::string& value) {
    const ClassInfo& type = ClassInfo::Of(part);
    if (const FieldInfo* field = type.FindField(name)) {
        // Only text fields pass through LayoutWords. Other values, and those given to a "Set"
        // operation, are used as written.
        const bool isText = field->Type == &Describe::Describer<std::string>::Type;
        const bool isRead =
            field->Type->Parse && field->Type->Parse(field->In(part), isText ? LayoutWords::Say(value) : value);
        return isRead ? Setting::Done : Setting::Unreadable;
    }
    // Limit=10 runs SetLimit with the text "10" if the class has no field Limit. This counts as
    // done whatever the operation makes of the value.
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
    // Lets an entry for a button, say, set what only the text inside it knows.
    const Ref<Text> label = object.GetComponentInChildren<Text>(true);
    return label ? SetByName(*label, name, value) : Setting::Unknown;
}
} // namespace

// MakeBox, MakeWidget and FillPart call this once the components exist, as a setting can only
// reach those already there. FillPart does so before it makes the entries inside.
void TemplateBuilder::Apply(SceneObject& object, const LayoutEntry& entry, Component* first) {
    // Images have this already, but not other pictures, such as skeletons.
    if (const Ref<Graphic> look = object.GetComponent<Graphic>(); look && !entry.IsOn("touch", true))
        look->TakesTouches = false;
    for (const auto& [name, value] : entry.Attributes) {
        if (IsOwnAttribute(name)) continue;
        Setting setting = first ? SetByName(*first, name, value) : Setting::Unknown;
        if (setting == Setting::Unknown) setting = SetSomewhere(object, name, value);
        // A setting that fails is only logged, and the remaining attributes are still applied.
        if (setting != Setting::Done)
            Log::Warning("{} can't have {}={} (line {} of its layout)",
                         first ? ClassInfo::Of(*first).Name : object.Name(), name, value, entry.Line);
    }
}
