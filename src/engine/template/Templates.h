// Makes windows and other trees of objects from class descriptions and layout files.
//
// The description of a component class (engine/ClassInfo.h) says which references its template fills and which
// operations it can call. That alone is enough for a plain window that can be used. A layout adds the rest (see
// engine/template/LayoutText.h):
//
//     UICon_Mail WinType=Full SLayer=UIMiddle title="우편"
//       row height=72 gap=8
//         Text_MainTab x3 text="우편|쪽지|쪽지 쓰기" click=ClickTab
//       InfinitScroll_Mail flex=1 row=ListItem_Mail
//       row height=80 align=right
//         Button_Type1_AllGain text="모두 받기" click=ClickAllMailGain
//
// The name of an entry decides what is made. It can be, in this order:
//   - a field of the class, or of a class around it; the field then refers to the new object
//   - a widget: text image button toggle slider input dropdown scroll pages. An image with click=, or with Button
//     or Btn in its name, is made as a button, and its color= is that of the text
//   - a component class
//   - any other name, for a plain object. A row, column or grid arranges what is inside it, and a panel has a
//     background; box and space only say what the object is for
//
// Place and size
//   width= height= flex=   in a row, column or grid; flex= is its share of the room that is left over
//   at=x,y size=w,h        elsewhere: the distance from a corner, a side or the middle of the parent
//   anchor=                that corner or side: topleft, top, topright, left, center, right, bottomleft, bottom or
//                          bottomright. The object's own corner of that name is put there. Without anchor=, it is
//                          topleft if there is an at=, else center
//   pivot=                 puts another point of the object there, given by such a name or by parts of the object's
//                          size, as in 0,0.5
//   fill=l,t,r,b           fills the parent except for these distances from its sides; without any attribute for its
//                          place, an object fills its whole parent. With width= or height= alone, it is a strip down
//                          the middle or along the top
//   layout=row             or column or grid: arranges what is inside the object of a field
//   gap= pad= columns= cell=   for a row, column or grid
//
// Look
//   look=                  attributes that many entries share, such as those of a title; what the entry says itself
//                          counts more. looks.txt, beside the layouts, has the list; what it says of a picture holds
//                          for all entries with that sprite=. What several layouts have inside is a look, too: the
//                          list of those is parts.txt
//   sprite= color= alpha= scale= hidden
//                          sprite= in the first line of a class's layout is only for a template of that name; an
//                          entry that uses the class names its picture itself. hidden hides only the words of a text
//                          and leaves its picture and its room; with hidden=box all is hidden, and code shows it by
//                          ShowWithBox
//   background             says that the picture is the background of a window (engine/ui/WindowsInSight.h)
//   text= font= align= bold heading outline inset=l,t,r,b   a text, and its distances from the sides
//   wrap=false             keeps the text on one line
//   best                   makes the letters smaller if the text doesn't fit
//   grow                   in a row or column: as high as the text's lines, and without height while it is hidden
//   tight                  in a row: as wide as the text, so that the next object begins where the text ends
//   title= frame= shade    for a window: its title, its frame, and that it darkens everything below it
//   bar=SPRITE             makes a slider a gauge, which only shows its value
//   text=A|B of=LIST       the options of a dropdown; those of a list: see LayoutText.h
//   hint= multiline        for an input field
//   along=row              makes a scroll view move sideways
//
// Behaviour
//   click= change= end=    call an operation: click=Open(3) with an argument, click=Choose(1);Open(3) two of them. In
//                          an array, click= passes the element's index if there is no argument. end= is for when the
//                          player leaves an input field or lets go of a slider
//   why=                   the text that the player gets when pressing a control that is switched off
//   touch=false            presses go through it
//
// Parts
//   Name x3                three elements of an array. Each gets its own value from "a|b|c" in text=, sprite= or
//                          color=. from=6 begins with the array's seventh element
//   name=                  the object's name, if it isn't that of the entry
//   row=                   the template for the rows of a list
//   content=               for a scroll view: the field that refers to the object in which everything moves
//   with=A,B               adds components. Entries inside the object can fill their fields
//   bare                   leaves fields empty that have no entry; else hidden objects are made for them
//
// Switches such as bold can be taken back with bold=false, if the layout of a class has them.
//
// Any other attribute sets the field or the setting of that name: WinType=Full, Limit=12 for an input field, Max=9 for
// a slider. So an attribute that is added to this list must also be added to IsOwnAttribute, in
// TemplateBuilder_Widgets.cpp.
#pragma once

#include "engine/Containers.h"
#include "engine/SceneObject.h"
#include "engine/template/LayoutText.h"

class TemplateBuilder;

class Templates {
public:
    // Makes the object that the layout of that name describes, or else the component class of that name. If there is
    // neither, this is logged and the result is null. All hooks have run when it returns. A layout that is marked as
    // hidden gives a hidden object.
    static Ref<SceneObject> Make(const std::string& name, const Ref<SceneObject>& parent = nullptr);
    template <typename T>
    static Ref<T> Make(const std::string& name, const Ref<SceneObject>& parent = nullptr) {
        Ref<SceneObject> made = Make(name, parent);
        return made ? made->GetComponent<T>() : nullptr;
    }

    // Prepares a large template over several frames, so that the screen keeps moving meanwhile. Each call works for
    // some `seconds`. True when the template is ready: the next Make of that name then uses it. Until then its hooks
    // don't run.
    static bool MakeAhead(const std::string& name, double seconds = 0.01);

    // Reads all *.layout files in a folder and below it, and the looks that they share, looks.txt and parts.txt in that
    // folder. The name of a layout's file is that of its template.
    static void ReadFolder(const std::string& folder);
    static void SetLayout(const std::string& name, std::string_view text);
    // Reads all layouts in the background. Otherwise each one is read when it is first used, which takes some
    // milliseconds for a large window.
    static void ReadAhead();
    static const std::vector<LayoutEntry>* FindLayout(const std::string& name);

    // Sets a function for a class whose content follows special rules. It is called when the component is made, before
    // its fields are read from the entry. Fields that it leaves empty are filled as usual.
    using Maker = std::function<void(TemplateBuilder& builder, Component& made, const LayoutEntry& entry)>;
    static void SetMaker(const std::type_info& type, Maker maker);

    // Makes a template without running any hook, to examine what it contains.
    static Ref<SceneObject> MakeAsleep(const std::string& name);
    // Called whenever a layout binds something: the object, the component, and the operation that it will run.
    static inline std::function<void(const SceneObject& by, const Component& part, std::string_view operation)> OnBind;

private:
    // Null if the template wasn't made ahead.
    static Ref<SceneObject> TakeUp(const std::string& name, const Ref<SceneObject>& parent);
};
