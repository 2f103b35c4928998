// Makes windows and other trees of objects from class descriptions and layout files.
//
// The description of a component class tells which references its template fills and which operations it binds; from
// that alone a plain, usable object comes out. A layout (engine/template/LayoutText.h) says the rest:
//
//     UICon_Mail WinType=Full SLayer=UIMiddle title="우편"
//       row height=72 gap=8
//         Text_MainTab x3 text="우편|쪽지|쪽지 쓰기" click=ClickTab
//       InfinitScroll_Mail flex=1 row=ListItem_Mail
//       row height=80 align=right
//         Button_Type1_AllGain text="모두 받기" click=ClickAllMailGain
//
// An entry is, in this order of search: a field of the class, or of one around it, which then refers to the new object;
// one of the plain kinds (row column grid box panel space, text image button toggle slider input dropdown scroll
// pages); a component class; else a plain object of that name.
//
// Where it stands
//   width= height= flex=   in a row, column or grid, which places it
//   at=x,y size=w,h        elsewhere: from the corner or side that anchor= names (topleft, also when it says nothing,
//                          top, topright, left, center, right, bottomleft, bottom, bottomright). Its own same corner
//                          stands there, or the point that pivot= names or, as 0,0.5, measures
//   fill=l,t,r,b           so far from the sides of its parent, which it fills anyway when nothing is said
//   layout=row             or column or grid: how a field's object arranges what lies in it
//   gap= pad= columns= cell=   of a row, column or grid
//
// How it looks
//   sprite= color= alpha= scale= hidden
//   text= font= align= bold heading outline inset=l,t,r,b   words, and how far they stay from the sides
//   wrap=false             on one line
//   best                   smaller letters where they don't fit
//   grow                   in a row or column as high as its lines, and 0 while it is hidden
//   tight                  in a row as wide as its words, so that what stands beside it touches them
//   title= frame= shade=   of a window: its frame, and how much darker all that lies below it gets
//   bar=SPRITE             of a slider: a gauge that only shows its value
//   hint= multiline        of an input
//   along=row              of a scroll: sideways. It rests on whole rows
//
// What it does
//   click= change= end=    name an operation: click=Open(3) with an argument, click=Choose(1);Open(3) two in a row.
//                          Each of an array passes its place. An input ends when it is left, a slider when it is let go
//   why=                   what the player is told when he presses a control that is switched off
//   touch=false            presses go through it
//
// What it is made of
//   Name x3                an array. "a|b|c" of text=, sprite= or color= is for each; from=6 goes on with its seventh
//   name=                  what the object is called, else as its entry
//   row=                   the template of a list's rows
//   content=               of a scroll: the field for what moves in it
//   with=A,B               adds components. What lies in the object can be their fields
//   bare                   what the layout doesn't place stays empty
//
// Anything else sets the field or the setting of that name: WinType=Full, Limit=12 of an input, Max=9 of a slider.
#pragma once

#include "engine/Containers.h"
#include "engine/SceneObject.h"
#include "engine/template/LayoutText.h"

#include <deque>

class ClassInfo;
class LongWork;
class TemplateBuilder;

class Templates {
public:
    // Builds what the layout of that name says, or the component class of that name by its description. None, with a
    // log line, when there is neither. The hooks have run when it returns; a layout marked hidden comes out hidden.
    static Ref<SceneObject> Make(const std::string& name, const Ref<SceneObject>& parent = nullptr);
    template <typename T>
    static Ref<T> Make(const std::string& name, const Ref<SceneObject>& parent = nullptr) {
        Ref<SceneObject> made = Make(name, parent);
        return made ? made->GetComponent<T>() : nullptr;
    }

    // Works on a large one for some time in this frame, and on all of it over a few, so that what is seen meanwhile
    // moves. True when it is ready for Make, which takes it up; until then it sleeps.
    static bool MakeAhead(const std::string& name, double seconds = 0.01);

    // Reads all *.layout files below a folder; a file's name is its template's.
    static void ReadFolder(const std::string& folder);
    static void SetLayout(const std::string& name, std::string_view text);
    // Else each is read when it is first used, which takes some milliseconds for a large window.
    static void ReadAhead();
    static const std::vector<LayoutEntry>* FindLayout(const std::string& name);

    // For classes whose insides follow rules of their own: runs after the component is made and before its fields are
    // read from the entry. What it leaves unfilled, the description fills.
    using Maker = std::function<void(TemplateBuilder& builder, Component& made, const LayoutEntry& entry)>;
    static void SetMaker(const std::type_info& type, Maker maker);

    // Like Make, but without running any hook: to look at what a template holds.
    static Ref<SceneObject> MakeAsleep(const std::string& name);
    // Hears which operation of which part something in a layout runs.
    static inline std::function<void(const SceneObject& by, const Component& part, std::string_view operation)> OnBind;

private:
    static Ref<SceneObject> TakeUp(const std::string& name, const Ref<SceneObject>& parent); // none when not made ahead
};

// One building of a template; makers get it for what lies inside their component.
class TemplateBuilder {
public:
    // A plain object with a rectangle, placed by the attributes of its entry.
    Ref<SceneObject> MakeObject(const std::string& name, const Ref<SceneObject>& parent, const LayoutEntry& entry = {});
    // What one entry describes, below the parent, with fields of the open classes filled.
    void MakeEntry(const LayoutEntry& entry, const Ref<SceneObject>& parent);
    // A component class with everything it needs, below the parent.
    Ref<SceneObject> MakePart(const ClassInfo& type, const std::string& name, const Ref<SceneObject>& parent,
                              const LayoutEntry& entry);
    // Points a field of a component at an object or at its component of the field's class.
    static bool SetReference(Component& owner, std::string_view field, const Ref<SceneObject>& to, int index = -1);

private:
    friend class Templates;

    // A class whose template is being filled, the innermost last.
    struct Open {
        Component* Made;
        const ClassInfo* Type;
        std::set<std::string, std::less<>> Placed, Bound;
        bool HasLayout;
    };
    Ref<SceneObject> Build(const std::string& name, const Ref<SceneObject>& parent); // the whole template

    // --- Entries
    bool MakeKind(const LayoutEntry& entry, const Ref<SceneObject>& parent);   // false for none of the plain kinds
    void MakeInside(const LayoutEntry& entry, const Ref<SceneObject>& object); // all that lies in it

    // --- Component classes
    void FillPart(Component& made, const ClassInfo& type, const LayoutEntry& entry, const Ref<SceneObject>& object);
    void OpenAdded(const LayoutEntry& entry, const Ref<SceneObject>& object, const Component* except);
    Component* Enclosing(const std::type_info& type) const; // the innermost open one of that class
    Ref<SceneObject> Frame(Open& open, const LayoutEntry& root, const Ref<SceneObject>& object);
    void MakeRest(Open& open, const Ref<SceneObject>& object); // what no entry has filled
    bool FillFromAround(const struct FieldInfo& field, void* at, const SceneObject& object) const;

    // --- Their fields: each refers to an object or a widget, which is made for it
    void MakeField(Open& open, const struct FieldInfo& field, const LayoutEntry& entry, const Ref<SceneObject>& parent);
    // A field of a component, or one place of it when it is an array.
    struct Slot {
        const struct FieldType& Type;
        void* Field;
        std::string_view Name;
        int Index;
    };
    void Fill(const Slot& slot, const LayoutEntry& entry, const Ref<SceneObject>& parent);
    Ref<SceneObject> FillWithObject(const Slot& slot, const std::string& name, const LayoutEntry& entry,
                                    const Ref<SceneObject>& parent);
    Ref<SceneObject> FillWithWidget(const Slot& slot, const std::string& name, const LayoutEntry& entry,
                                    const Ref<SceneObject>& parent);

    // --- Widgets: those of engine/ui, or else component classes
    Ref<SceneObject> MakeWidget(const std::type_info& type, const std::string& name, const Ref<SceneObject>& parent,
                                const LayoutEntry& entry, int index);
    Ref<SceneObject> MakeBuiltIn(const std::type_info& type, const std::string& name, const Ref<SceneObject>& parent,
                                 const LayoutEntry& entry, int index); // none for a component class
    Ref<SceneObject> MakeScrollWithRows(const ClassInfo& kind, const std::string& name, const Ref<SceneObject>& parent,
                                        const LayoutEntry& entry);

    // --- Attributes that set fields, and those that name operations
    void Apply(Component& made, const LayoutEntry& entry);             // of a component class
    void ApplyToWidget(SceneObject& object, const LayoutEntry& entry); // of any component there, or of its label
    void Bind(const Ref<SceneObject>& object, const LayoutEntry& entry, int index);
    void BindTo(const Ref<SceneObject>& object, const std::string& event, const std::string& call, int index);

    std::deque<Open> open; // references to its entries stay good while parts open inside
    int depth = 0;
    LongWork* making = nullptr; // of what is made ahead
};
