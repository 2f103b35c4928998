#include "engine/template/Templates_Known.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/LongWork.h"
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
// Attributes that say where and how, not what the component's fields are.
bool IsOwnAttribute(const std::string& name) {
    static const std::unordered_set<std::string_view> own{
        "width", "height", "flex",  "at",      "size",    "anchor", "fill",   "text",   "font",      "color",
        "align", "sprite", "alpha", "hidden",  "heading", "wrap",   "click",  "change", "end",       "title",
        "frame", "gap",    "pad",   "columns", "cell",    "row",    "layout", "name",   "with",      "touch",
        "bold",  "best",   "scale", "pivot",   "hint",    "bar",    "along",  "inset",  "multiline", "bare",
        "grow",  "tight",  "from",  "outline", "content", "why",    "shade"};
    return own.count(name) != 0;
}
// A cover that can't be seen has one, too, and takes the touches.
bool HasSurface(const LayoutEntry& entry) {
    return entry.Has("sprite") || entry.Has("color") || entry.Has("alpha");
}
int IndexIn(const LayoutEntry& entry, int i) {
    return entry.Count > 1 ? i : Alone;
}
// A picture that works as a button.
bool IsPressed(const std::string& name, const LayoutEntry& entry) {
    return entry.Has("click") || Contains(name, "Button") || Contains(name, "Btn");
}
} // namespace

Ref<SceneObject> TemplateBuilder::Build(const std::string& name, const Ref<SceneObject>& parent) {
    const std::vector<LayoutEntry>* layout = Templates::FindLayout(name);
    LayoutEntry plain;
    plain.Name = name;
    const LayoutEntry& root = layout ? layout->front() : plain;
    const ClassInfo* type = ClassInfo::Find(HasLayoutOfItsOwn(name) ? root.Name : name);
    if (!type && !layout) {
        Log::Error("There is no template {}", name);
        return nullptr;
    }
    Ref<SceneObject> object;
    if (type)
        object = MakePart(*type, name, parent, root);
    else {
        object = MakeObject(name, parent, root);
        for (const LayoutEntry& inner : root.Inside) MakeEntry(inner, object);
    }
    if (!object) return nullptr;
    if (root.Has("sprite")) DressImage(*object, root, 0);
    if (root.Has("hidden")) object->SetActive(false);
    return object;
}

Ref<SceneObject> TemplateBuilder::MakeObject(const std::string& name, const Ref<SceneObject>& parent,
                                             const LayoutEntry& entry) {
    Ref<SceneObject> object = SceneObject::Create(name);
    object->AddUnfilled(*ClassInfo::Find("RectTransform"));
    if (parent) object->SetParent(parent, Keep::Local);
    if (parent) object->Layer = parent->Layer;
    if (const std::string* added = entry.Attributes.Find("with"))
        for (const std::string& component : Split(*added, ",")) {
            const ClassInfo* type = ClassInfo::Find(component);
            if (type && type->Make)
                object->AddUnfilled(*type);
            else
                Log::Warning("There is no component {}", component);
        }
    PlaceByEntry(*object, entry);
    if (entry.Has("hidden")) object->SetActive(false);
    return object;
}

Component* TemplateBuilder::Enclosing(const std::type_info& type) const {
    for (auto at = open.rbegin(); at != open.rend(); ++at)
        if (at->Type->IsA(type)) return at->Made;
    return nullptr;
}

// What a use of a class in a layout comes to: the layout of its own, with the attributes and parts of this use added.
// That is put together in `mixed` where both say something.
static const LayoutEntry& WholeEntry(const ClassInfo& type, const LayoutEntry& use, LayoutEntry& mixed) {
    const std::vector<LayoutEntry>* own = Templates::FindLayout(type.Name);
    if (!own || &own->front() == &use) return use;
    if (use.Attributes.Empty() && use.Inside.empty()) return own->front();
    mixed = own->front();
    for (const auto& [key, value] : use.Attributes) mixed.Attributes.Set(key, value);
    if (!use.Inside.empty()) {
        std::vector<LayoutEntry>& inside = mixed.Inside.Change();
        inside.insert(inside.end(), use.Inside.begin(), use.Inside.end());
    }
    return mixed;
}

Ref<SceneObject> TemplateBuilder::MakePart(const ClassInfo& type, const std::string& name,
                                           const Ref<SceneObject>& parent, const LayoutEntry& entry) {
    constexpr int Deepest = 24;
    if (!type.Make) {
        Log::Error("{} is only a base and can't stand in a layout", type.Name);
        return nullptr;
    }
    if (depth > Deepest) {
        Log::Error("{} contains itself", type.Name);
        return nullptr;
    }
    ++depth;
    LayoutEntry mixed;
    const LayoutEntry& whole = WholeEntry(type, entry, mixed);
    Ref<SceneObject> object = MakeObject(name, parent, whole);
    Component& made = object->AddUnfilled(type);
    if (whole.Has("layout")) ArrangeChildren(*object, whole);
    FillPart(made, type, whole, object);
    --depth;
    return object;
}

void TemplateBuilder::FillPart(Component& made, const ClassInfo& type, const LayoutEntry& entry,
                               const Ref<SceneObject>& object) {
    const size_t before = open.size();
    OpenAdded(entry, object, &made);
    open.push_back({.Made = &made, .Type = &type, .HasLayout = !entry.Inside.empty()});
    const size_t place = open.size() - 1;
    if (const Templates::Maker* maker = MakerOf(type)) (*maker)(*this, made, entry);
    Apply(made, entry);
    Open& whole = open[place];
    const Ref<SceneObject> inside = Frame(whole, entry, object);
    for (const LayoutEntry& inner : entry.Inside) MakeEntry(inner, inside);
    if (!entry.Has("bare")) MakeRest(whole, whole.HasLayout ? object : inside);
    while (open.size() > before) open.pop_back();
}

// What lies in an object can be a field of the components that were added to it.
void TemplateBuilder::OpenAdded(const LayoutEntry& entry, const Ref<SceneObject>& object, const Component* except) {
    if (!entry.Has("with")) return;
    const List<std::string> added = Split(entry.Get("with"), ",");
    for (const Ref<Component>& beside : object->Components())
        if (const ClassInfo& type = ClassInfo::Of(*beside); beside.Get() != except && added.Contains(type.Name))
            open.push_back({.Made = beside.Get(), .Type = &type, .HasLayout = true});
}

void TemplateBuilder::MakeInside(const LayoutEntry& entry, const Ref<SceneObject>& object) {
    const size_t before = open.size();
    OpenAdded(entry, object, nullptr);
    for (const LayoutEntry& inner : entry.Inside) MakeEntry(inner, object);
    while (open.size() > before) open.pop_back();
}

// A title makes a frame: background, title bar and, for what can be closed, the cross.
Ref<SceneObject> TemplateBuilder::Frame(Open& part, const LayoutEntry& root, const Ref<SceneObject>& object) {
    std::string title = root.Get("title"), frame = root.Get("frame", title.empty() ? "" : "window");
    if (frame.empty()) return object;
    if (root.Has("shade")) {
        LayoutEntry cover;
        cover.Attributes.Set("fill", "-1400");
        cover.Attributes.Set("color", "#000000");
        cover.Attributes.Set("alpha", root.Get("shade"));
        DressImage(*MakeObject("Shade", object, cover), cover, 0);
    }
    Ref<SceneObject> inside = MakeFrame(*this, object, frame, title);
    if (part.Type->FindAction("Close")) {
        Ref<SceneObject> cross = MakeCloseButton(*this, object, frame);
        if (inside != object) cross->SetSiblingIndex(inside->SiblingIndex()); // what covers the window covers it, too
        BindTo(cross, "click", "Close", Alone);
        if (part.Type->FindField("Btn_Close")) SetReference(*part.Made, "Btn_Close", cross);
        if (frame == "dialog" && inside != object) inside->SetAsLastSibling(); // what darkens it darkens the cross
    }
    return inside;
}

namespace {
enum class Setting { Done, Unreadable, Unknown };

// A described field, or what the class has a Set… operation for.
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
} // namespace

void TemplateBuilder::Apply(Component& made, const LayoutEntry& entry) {
    const char* type = ClassInfo::Of(made).Name;
    for (const auto& [name, value] : entry.Attributes) {
        if (IsOwnAttribute(name)) continue;
        Setting setting = SetByName(made, name, value);
        if (setting == Setting::Unknown && entry.Has("with")) // of what was added
            for (const Ref<Component>& beside : made.Object().Components())
                if (setting == Setting::Unknown) setting = SetByName(*beside, name, value);
        if (setting == Setting::Unknown)
            Log::Warning("{} has no field {} (line {} of its layout)", type, name, entry.Line);
        else if (setting == Setting::Unreadable)
            Log::Warning("{}.{} can't be {} (line {} of its layout)", type, name, value, entry.Line);
    }
}

// A widget is several components; each takes what it knows: Limit=10 of an input, FillMethod=Clockwise of an image.
void TemplateBuilder::ApplyToWidget(SceneObject& object, const LayoutEntry& entry) {
    for (const auto& [name, value] : entry.Attributes) {
        if (IsOwnAttribute(name)) continue;
        List<Ref<Component>> parts = object.Components();
        if (Ref<Text> label = object.GetComponentInChildren<Text>(true)) parts.Add(label);
        Setting setting = Setting::Unknown;
        for (int i = 0; i < parts.Count() && setting == Setting::Unknown; ++i)
            setting = SetByName(*parts[i], name, value);
        if (setting != Setting::Done)
            Log::Warning("{} can't have {}={} (line {} of its layout)", object.Name(), name, value, entry.Line);
    }
}

void TemplateBuilder::MakeEntry(const LayoutEntry& entry, const Ref<SceneObject>& parent) {
    if (making) making->MayPause();
    for (size_t i = open.size(); i-- > 0;) {
        const FieldInfo* field = open[i].Type->FindField(entry.Name);
        if (!field || field->Type->Is == FieldType::Value) continue;
        MakeField(open[i], *field, entry, parent);
        return;
    }
    if (MakeKind(entry, parent)) return;
    int count = std::max(entry.Count, 1);
    for (int i = 0; i < count; ++i) {
        const ClassInfo* type = ClassInfo::Find(entry.Name);
        Ref<SceneObject> object;
        if (type && type->Make)
            object = MakePart(*type, entry.Name, parent, entry);
        else {
            object = MakeObject(entry.Name, parent, entry);
            if (HasSurface(entry)) DressImage(*object, entry, i);
            for (const LayoutEntry& inner : entry.Inside) MakeEntry(inner, object);
        }
        if (object) Bind(object, entry, IndexIn(entry, i));
    }
}

void TemplateBuilder::MakeField(Open& part, const FieldInfo& field, const LayoutEntry& entry,
                                const Ref<SceneObject>& parent) {
    // Making the field may open further classes, so the open one is named by what doesn't move.
    Component& owner = *part.Made;
    const bool isFirst = part.Placed.insert(field.Name).second; // later ones may stand before it in the list
    void* at = field.In(owner);
    if (field.Type->Is != FieldType::Array) return Fill({*field.Type, at, field.Name, Alone}, entry, parent);
    int from = static_cast<int>(entry.Number("from"));
    int end = entry.Count > 0 ? from + entry.Count : std::max(field.Type->Count(at), from + 1);
    const bool beginsIt = isFirst && from == 0, isTooShort = field.Type->Count(at) < end;
    if (beginsIt || isTooShort) {
        const bool hasRoom = field.Type->Resize(at, end); // some arrays have one length for good
        if (!hasRoom) end = field.Type->Count(at);
    }
    for (int i = from; i < end; ++i) Fill({*field.Type->Element, field.Type->At(at, i), field.Name, i}, entry, parent);
}

void TemplateBuilder::Fill(const Slot& slot, const LayoutEntry& entry, const Ref<SceneObject>& parent) {
    const FieldType& type = slot.Type;
    if (type.Is == FieldType::Value) return;
    if (making) making->MayPause();
    if (type.Is == FieldType::Array) { // an array of arrays: the count holds for each
        type.Resize(slot.Field, std::max(type.Count(slot.Field), 1));
        for (int i = 0; i < type.Count(slot.Field); ++i)
            Fill({*type.Element, type.At(slot.Field, i), slot.Name, i}, entry, parent);
        return;
    }
    const std::string name =
        entry.Get("name", slot.Index > 0 ? fmt::format("{} ({})", slot.Name, slot.Index) : std::string(slot.Name));
    const Ref<SceneObject> object = type.Is == FieldType::Object ? FillWithObject(slot, name, entry, parent)
                                                                 : FillWithWidget(slot, name, entry, parent);
    if (object) Bind(object, entry, slot.Index);
}
Ref<SceneObject> TemplateBuilder::FillWithObject(const Slot& slot, const std::string& name, const LayoutEntry& entry,
                                                 const Ref<SceneObject>& parent) {
    const int choice = ChoiceOf(slot.Index);
    const Ref<SceneObject> object = MakeObject(name, parent, entry);
    if (HasSurface(entry)) DressImage(*object, entry, choice);
    ArrangeChildren(*object, entry);
    MakeInside(entry, object);
    if (entry.Has("text")) MakeLabelIn(*this, *object, entry, choice);
    if (entry.Has("with")) ApplyToWidget(*object, entry); // settings of what was added
    slot.Type.Assign(slot.Field, object.Get());
    return object;
}
Ref<SceneObject> TemplateBuilder::FillWithWidget(const Slot& slot, const std::string& name, const LayoutEntry& entry,
                                                 const Ref<SceneObject>& parent) {
    const FieldType& type = slot.Type;
    const Ref<SceneObject> object = MakeWidget(*type.PartType, name, parent, entry, slot.Index);
    if (!object) return object;
    if (entry.Has("sprite") && !object->GetComponent<Graphic>()) DressImage(*object, entry, ChoiceOf(slot.Index));
    for (const Ref<Component>& part : object->Components())
        if (type.Assign(slot.Field, part.Get())) break;
    // Labels stand in a wrapper; what is bound and shown there belongs to it.
    if (!type.Read(slot.Field))
        if (Ref<Text> label = object->GetComponentInChildren<Text>(true)) type.Assign(slot.Field, label.Get());
    return object;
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
        for (const LayoutEntry& inner : entry.Inside) MakeEntry(inner, label); // shown and hidden with it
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
    if (!kind.IsA(typeid(PageScroller))) MakeRowsWhole(*this, object);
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
        ApplyToWidget(*object, entry);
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

bool TemplateBuilder::MakeKind(const LayoutEntry& entry, const Ref<SceneObject>& parent) {
    static const std::map<std::string, const std::type_info*, std::less<>> widgets{
        {"text", &typeid(Text)},         {"image", &typeid(Image)},       {"button", &typeid(Button)},
        {"toggle", &typeid(Toggle)},     {"slider", &typeid(Slider)},     {"input", &typeid(InputField)},
        {"scroll", &typeid(ScrollView)}, {"dropdown", &typeid(Dropdown)}, {"pages", &typeid(PageScroller)}};
    int count = std::max(entry.Count, 1);
    if (auto widget = widgets.find(entry.Name); widget != widgets.end()) {
        for (int i = 0; i < count; ++i) {
            Ref<SceneObject> object = MakeWidget(*widget->second, entry.Get("name", entry.Name), parent, entry, i);
            if (object) Bind(object, entry, IndexIn(entry, i));
        }
        return true;
    }
    static const std::set<std::string, std::less<>> boxes{"row", "column", "grid", "box", "panel", "space"};
    if (!boxes.count(entry.Name)) return false;
    for (int i = 0; i < count; ++i) {
        Ref<SceneObject> object = MakeObject(entry.Get("name", entry.Name), parent, entry);
        if (entry.Name == "panel" || HasSurface(entry)) DressImage(*object, entry, i);
        ArrangeChildren(*object, entry);
        MakeInside(entry, object);
        if (entry.Has("with")) ApplyToWidget(*object, entry); // settings of what was added
        Bind(object, entry, IndexIn(entry, i));
    }
    return true;
}

// Whether a described reference has nothing to refer to yet.
static bool IsUnfilled(const FieldType& type, void* at) {
    if (type.Is == FieldType::Object || type.Is == FieldType::Part) return !type.Read(at);
    if (type.Is != FieldType::Array || type.Element->Is == FieldType::Value) return false;
    return type.Count(at) == 0 || !type.Element->Read || !type.Element->Read(type.At(at, 0));
}

// A reference to a class around it means that one, and rectTransform the own rectangle: neither is a new part.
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

// What the layout left out. Without any layout everything is laid out plainly and can be used; with one, what it
// doesn't place exists hidden, so that the code finds it.
void TemplateBuilder::MakeRest(Open& part, const Ref<SceneObject>& object) {
    Ref<SceneObject> area;
    const auto rest = [&] {
        if (!area) area = MakeRestArea(*this, object, part.HasLayout);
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
            const bool isPressed = Contains(name, "Click") || name == "Close";
            if (!isPressed || part.Bound.contains(name) || name == "ClickListItem") continue;
            LayoutEntry entry;
            entry.Name = name;
            entry.Attributes.Set("text", name);
            entry.Attributes.Set("click", name);
            Bind(MakeButton(*this, name, rest(), entry, 0), entry, Alone);
        }
}

bool TemplateBuilder::SetReference(Component& owner, std::string_view name, const Ref<SceneObject>& to, int index) {
    const FieldInfo* field = ClassInfo::Of(owner).FindField(name);
    if (!field) return false;
    void* at = field->In(owner);
    const FieldType* type = field->Type;
    if (type->Is == FieldType::Array) {
        if (index < 0 || (index >= type->Count(at) && !type->Resize(at, index + 1))) return false;
        at = type->At(at, index);
        type = type->Element;
    }
    if (type->Is == FieldType::Object) return type->Assign(at, to.Get());
    if (type->Is != FieldType::Part) return false;
    for (const Ref<Component>& part : to->Components())
        if (type->Assign(at, part.Get())) return true;
    return false;
}
