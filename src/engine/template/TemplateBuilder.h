// Builds one template. Functions set by Templates::SetMaker use it to make what is inside their component.
#pragma once

#include "engine/template/Templates.h"

#include <deque>

class ClassInfo;
class LongWork;
struct FieldInfo;
struct FieldType;

class TemplateBuilder {
public:
    // Makes a plain object with a rectangle, placed by the attributes of its entry.
    Ref<SceneObject> MakeObject(const std::string& name, const Ref<SceneObject>& parent, const LayoutEntry& entry = {});
    // Makes what an entry describes, below `parent`. It also fills the field that the entry names.
    void MakeEntry(const LayoutEntry& entry, const Ref<SceneObject>& parent);
    void MakeInside(const LayoutEntry& entry, const Ref<SceneObject>& object); // makes the entries inside this one
    // Makes an object with a component of that class, and everything that belongs to it.
    Ref<SceneObject> MakePart(const ClassInfo& type, const std::string& name, const Ref<SceneObject>& parent,
                              const LayoutEntry& entry);
    // Makes a field of a component refer to an object, or to that object's component of the field's class. False if
    // there is no such field, or nothing that it can refer to.
    static bool SetReference(Component& owner, std::string_view field, const Ref<SceneObject>& to);

private:
    friend class Templates;

    // A component whose content is being made now. The innermost is the last in the list.
    struct Open {
        Component* Made;
        const ClassInfo* Type;
        std::set<std::string, std::less<>> Placed, Bound; // the fields and operations that entries have used so far
        bool HasLayout; // whether any entry describes its content; else all of it is laid out plainly
    };
    Ref<SceneObject> Build(const std::string& name, const Ref<SceneObject>& parent); // makes the whole template

    // --- Entries. `choice` is the index of an element in an array, and so of its value in "a|b|c".
    // Makes what the name of an entry stands for, if that is no field.
    Ref<SceneObject> MakeNamed(const LayoutEntry& entry, const Ref<SceneObject>& parent, int choice);
    // Makes an object without a widget or a class of its own, and what is inside it.
    Ref<SceneObject> MakeBox(const std::string& name, const Ref<SceneObject>& parent, const LayoutEntry& entry,
                             int choice);

    // --- Component classes
    void FillPart(Component& made, const ClassInfo& type, const LayoutEntry& entry, const Ref<SceneObject>& object);
    void OpenAdded(const LayoutEntry& entry, const Ref<SceneObject>& object, const Component* except);
    Component* Enclosing(const std::type_info& type) const; // the innermost component of that class that is being made
    Ref<SceneObject> Frame(Open& part, const LayoutEntry& root, const Ref<SceneObject>& object);
    void MakeRest(Open& part, const Ref<SceneObject>& object); // makes what belongs to fields that no entry has filled
    bool FillFromAround(const FieldInfo& field, void* at, const SceneObject& object) const;

    // --- The fields of component classes. Each refers to an object or a widget, which is made for it.
    void MakeField(Open& part, const FieldInfo& field, const LayoutEntry& entry, const Ref<SceneObject>& parent);
    // A field of a component, or one element if the field is an array.
    struct Slot {
        const FieldType& Type;
        void* Field;
        std::string_view Name;
        int Index;
    };
    void Fill(const Slot& slot, const LayoutEntry& entry, const Ref<SceneObject>& parent);
    Ref<SceneObject> FillWithWidget(const Slot& slot, const std::string& name, const LayoutEntry& entry,
                                    const Ref<SceneObject>& parent);

    // --- Widgets
    // Makes the widget for a field or an entry of that class, which can also be any component class.
    Ref<SceneObject> MakeWidget(const std::type_info& type, const std::string& name, const Ref<SceneObject>& parent,
                                const LayoutEntry& entry, int choice);
    Ref<SceneObject> MakeScrollWithRows(const ClassInfo& kind, const std::string& name, const Ref<SceneObject>& parent,
                                        const LayoutEntry& entry);

    // --- Attributes that set fields, and attributes that run operations
    // Each attribute goes to the first component of the object that knows it, such as Limit=10 of an input field. If
    // the entry stands for a component, that is the first to be asked.
    static void Apply(SceneObject& object, const LayoutEntry& entry, Component* first = nullptr);
    void Bind(const Ref<SceneObject>& object, const LayoutEntry& entry, int index);
    enum class Event { Click, Change, End }; // the attributes click=, change= and end=
    void BindTo(const Ref<SceneObject>& object, Event event, const std::string& call, int index);

    std::deque<Open> open; // a deque, since references to its elements must stay valid while others are added
    int depth = 0;
    LongWork* making = nullptr; // the work that this belongs to when the template is made ahead
};
