// The buttons below an item's details. The item, and the window from which the details were opened, decide which
// buttons there are. Each is made when it is needed for the first time.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/items/detail/DetailButton_Base.h"

class Button;
class Image;
class ItemDetailCon_Base;
class RectTransform;
class ScrollView;
class Text;
class _TextData_ItemInfo_New;
enum class AtlasType : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

// A button in the scene with its parts.
class ButtonSet {
public:
    Ref<Button> _button;
    Ref<Text> _text_Btn;
    Ref<Image> _image_Button;
};
class ItemDetailButtonSet : public ButtonSet {
public:
    std::unique_ptr<DetailButton_Base> _detailButton_Base;
};

class ItemDetailCon_Button : public Component {
public:
    // Chooses the buttons for the shown item, and writes the panel's title.
    void Open(enum_UICon_Item_DetailOpenType type);
    void SetButton();                                                     // shows the chosen buttons
    void ChangeButton(enum_DetailButton Before, enum_DetailButton After); // puts another button in place of one
    void SetScrollRectSize(); // gives the part that scrolls the room that the buttons leave
    // The button of that kind, which is made now if necessary. Null if the kind has no action.
    ItemDetailButtonSet* Find(enum_DetailButton kind);
    // Makes the button of that kind with that action, in place of an earlier one.
    ItemDetailButtonSet* InitButton(enum_DetailButton kind, std::unique_ptr<DetailButton_Base> action);

    Ref<RectTransform> rectTransform_Button;
    Ref<Button> Button_Pattern; // the button that all others are copied from
    Dictionary<enum_DetailButton, std::shared_ptr<ItemDetailButtonSet>> Dic_ButtonObject;
    List<enum_DetailButton> Lst_CurButton;                           // the kinds of the chosen buttons, in their order
    Ref<SceneObject> Btn1_Container, Btn2_Container, Btn3_Container; // the rows; most buttons stand in the first one
    Ref<RectTransform> BotCon;                                       // holds the other rows, below the scroll view
    Ref<ScrollView> _scrollRect;
    Ref<SceneObject> Delete_ButtonObj; // holds the button that deletes the item
    Ref<ItemDetailCon_Base> _itemDetailCon_Base;
    const ::_TextData_ItemInfo_New* _TextData_ItemInfo_New = nullptr; // the item that the buttons were chosen for

    ItemDetailCon_Button() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Add(std::initializer_list<enum_DetailButton> kinds);
    void AddFor(enum_UICon_Item_DetailOpenType type);
    void AddOwned();
    void AddForOtherItem();
    bool CanCompare() const;
    Ref<SceneObject> RowOf(enum_DetailButton kind) const;
    static bool IsOnEveryPage(enum_DetailButton kind);
    void SetButtonIcon(const Ref<Button>& obj, const std::string& iconName, Vector2 size, AtlasType atlasType);
};
