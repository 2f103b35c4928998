#include "engine/template/Templates_Known.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/LongWork.h"
#include "engine/TextTools.h"
#include "engine/template/Placement.h"
#include "engine/template/Widgets.h"

Ref<SceneObject> TemplateBuilder::Build(const std::string& name, const Ref<SceneObject>& parent) {
    const std::vector<LayoutEntry>* layout = Templates::FindLayout(name);
    LayoutEntry plain;
    plain.Name = name;
    const LayoutEntry& root = layout ? layout->front() : plain;
    // A layout of its own begins with the name of the class, which needn't be that of the template. One that a class
    // takes over from its base names the base instead.
    const ClassInfo* type = ClassInfo::Find(HasLayoutOfItsOwn(name) ? root.Name : name);
    if (!type && !layout) {
        Log::Error("There is no template {}", name);
        return nullptr;
    }
    if (!type) return MakeBox(name, parent, root, 0);
    // MakePart reads the layout of the class itself. So it only gets one that belongs to the template alone.
    const bool isLayoutOfClass = type->Name == name;
    const Ref<SceneObject> object = MakePart(*type, name, parent, isLayoutOfClass ? plain : root);
    if (object && root.Has("sprite")) DressImage(*object, root, 0);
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
    if (entry.IsOn("hidden", false)) object->SetActive(false);
    return object;
}

// --- Entries

void TemplateBuilder::MakeEntry(const LayoutEntry& entry, const Ref<SceneObject>& parent) {
    if (making) making->MayPause();
    for (size_t i = open.size(); i-- > 0;) {
        const FieldInfo* field = open[i].Type->FindField(entry.Name);
        if (!field || field->Type->Is == FieldType::Value) continue;
        MakeField(open[i], *field, entry, parent);
        return;
    }
    for (int i = 0; i < std::max(entry.Count, 1); ++i)
        if (const Ref<SceneObject> object = MakeNamed(entry, parent, i))
            Bind(object, entry, entry.Count > 1 ? i : Alone);
}

Ref<SceneObject> TemplateBuilder::MakeNamed(const LayoutEntry& entry, const Ref<SceneObject>& parent, int choice) {
    const std::string name = entry.Get("name", entry.Name);
    if (const std::type_info* widget = WidgetNamed(entry.Name)) return MakeWidget(*widget, name, parent, entry, choice);
    const ClassInfo* type = ClassInfo::Find(entry.Name);
    return type && type->Make ? MakePart(*type, name, parent, entry) : MakeBox(name, parent, entry, choice);
}

Ref<SceneObject> TemplateBuilder::MakeBox(const std::string& name, const Ref<SceneObject>& parent,
                                          const LayoutEntry& entry, int choice) {
    const Ref<SceneObject> object = MakeObject(name, parent, entry);
    if (entry.Name == "panel" || HasSurface(entry)) DressImage(*object, entry, choice);
    ArrangeChildren(*object, entry);
    MakeInside(entry, object);
    if (entry.Has("text")) MakeLabelIn(*this, *object, entry, choice);
    Apply(*object, entry); // for the components that with= has added
    return object;
}

void TemplateBuilder::MakeInside(const LayoutEntry& entry, const Ref<SceneObject>& object) {
    const size_t before = open.size();
    OpenAdded(entry, object, nullptr);
    for (const LayoutEntry& inner : entry.Inside) MakeEntry(inner, object);
    while (open.size() > before) open.pop_back();
}

// --- Component classes

Component* TemplateBuilder::Enclosing(const std::type_info& type) const {
    for (auto at = open.rbegin(); at != open.rend(); ++at)
        if (at->Type->IsA(type)) return at->Made;
    return nullptr;
}

// Combines the layout of a class with the entry that uses the class. The entry's attributes and parts are added to
// those of the layout. `mixed` is the place for the result if both have some.
static const LayoutEntry& WholeEntry(const ClassInfo& type, const LayoutEntry& use, LayoutEntry& mixed) {
    const std::vector<LayoutEntry>* own = Templates::FindLayout(type.Name);
    if (!own) return use;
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
    Apply(*object, entry, &made);
    Open& whole = open[place];
    const Ref<SceneObject> inside = Frame(whole, entry, object);
    for (const LayoutEntry& inner : entry.Inside) MakeEntry(inner, inside);
    if (!entry.IsOn("bare", false)) MakeRest(whole, whole.HasLayout ? object : inside);
    while (open.size() > before) open.pop_back();
}

// Lets entries inside the object fill the fields of the components that with= has added.
void TemplateBuilder::OpenAdded(const LayoutEntry& entry, const Ref<SceneObject>& object, const Component* except) {
    if (!entry.Has("with")) return;
    const List<std::string> added = Split(entry.Get("with"), ",");
    for (const Ref<Component>& beside : object->Components())
        if (const ClassInfo& type = ClassInfo::Of(*beside); beside.Get() != except && added.Contains(type.Name))
            open.push_back({.Made = beside.Get(), .Type = &type, .HasLayout = true});
}

// Makes the frame of a window with a title: the background, the title bar and, if the window can be closed, the cross.
Ref<SceneObject> TemplateBuilder::Frame(Open& part, const LayoutEntry& root, const Ref<SceneObject>& object) {
    std::string title = root.Get("title"), frame = root.Get("frame", title.empty() ? "" : "window");
    if (frame.empty()) return object;
    if (root.IsOn("shade", false)) {
        const LayoutEntry cover = EntryOfLook("cover");
        DressImage(*MakeObject("Shade", object, cover), cover, 0);
    }
    Ref<SceneObject> inside = MakeFrame(*this, object, frame, title);
    if (part.Type->FindAction("Close")) {
        Ref<SceneObject> cross = MakeCloseButton(*this, object, frame);
        // So whatever covers or darkens the window also does so to the cross.
        if (inside != object) cross->SetSiblingIndex(inside->SiblingIndex());
        BindTo(cross, Event::Click, "Close", Alone);
        if (part.Type->FindField("Btn_Close")) SetReference(*part.Made, "Btn_Close", cross);
    }
    return inside;
}
