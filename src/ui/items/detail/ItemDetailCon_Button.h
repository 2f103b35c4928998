// The bar of buttons under an item's details. Who opened the details and what the item is decide which buttons there
// are; each is made when it is first wanted.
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

// A button of the scene with its parts.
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
    void Open(enum_UICon_Item_DetailOpenType type); // chooses the buttons anew, and the panel's title
    void SetButton();                               // shows the chosen ones
    void ChangeButton(enum_DetailButton Before, enum_DetailButton After);
    void SetScrollRectSize(); // what scrolls gets the room that they leave
    // A button by its kind, made now if need be; null for a kind that nothing serves.
    ItemDetailButtonSet* Find(enum_DetailButton kind);
    // Gives a kind of button its action; a later one takes the place of an earlier one.
    ItemDetailButtonSet* InitButton(enum_DetailButton kind, std::unique_ptr<DetailButton_Base> action);

    Ref<RectTransform> rectTransform_Button;
    Ref<Button> Button_Pattern; // the look of all of them
    Dictionary<enum_DetailButton, std::shared_ptr<ItemDetailButtonSet>> Dic_ButtonObject;
    List<enum_DetailButton> Lst_CurButton;                           // in their order
    Ref<SceneObject> Btn1_Container, Btn2_Container, Btn3_Container; // the rows; most stand in the first
    Ref<RectTransform> BotCon;                                       // holds the other rows, below the scroll view
    Ref<ScrollView> _scrollRect;
    Ref<SceneObject> Delete_ButtonObj; // where the button stands that throws the item away
    Ref<ItemDetailCon_Base> _itemDetailCon_Base;
    const ::_TextData_ItemInfo_New* _TextData_ItemInfo_New = nullptr; // of the item that the buttons were chosen for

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
    bool IsOnSetPage(enum_DetailButton kind) const;
    void Place(enum_DetailButton kind, SceneObject& button);
    void SetButtonIcon(const Ref<Button>& obj, const std::string& iconName, Vector2 size, AtlasType atlasType);
};
