// The panel that shows an item in full: one that the player owns, or one of the item table. Who opened it decides which
// marks and buttons it has. Its lower part shows the item, its prices on the market, or the set that it belongs to.
//
// The detail window holds two: the main one, and another for the worn item that the first is compared with.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

class Button;
class Image;
class ItemDetailCon_Button;
class ItemDetailCon_ExchangeCon;
class ItemDetailCon_ItemInfoCon;
class ItemDetailCon_SetInfo;
class ItemIcon_New;
class ItemLiveData_New;
class MugongCon_SkillInfo_New;
class RectTransform;
class ScrollView;
class Text;
enum class enum_InfoConType : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

class ItemDetailCon_Base : public Component {
public:
    void Open();
    void DetailOpen(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                    enum_UICon_Item_DetailOpenType enum_OpenType);
    void DetailOpen(int iIndex, bool bBoundType, int iUp, enum_UICon_Item_DetailOpenType enum_OpenType);
    void OpenInfo(enum_InfoConType Type);
    void ShowSkill(); // what the skill of a book does, over the rest
    void Close();
    void UpdateItem();     // after the item has changed
    void UpdateLocation(); // in front of the other panel

    // Who marks the shown item, or stands open because of it, hears when a panel goes.
    static Handlers<const ItemDetailCon_Base&> Closes; // while it is still there
    static Handlers<const ItemDetailCon_Base&> Closed;

    bool IsMainPanel() const;
    int _Iindex() const; // of the item; 0 without one
    RectTransform& Rect_Own();

    // --- Presses
    enum Use { Trade, Store, Make, Sell };
    void ClickCheckUtillIcon(int type); // tells whether the item can be put to that use
    void ClickMagnifyIcon();            // what may come out of a box
    void ClickLock();
    void ShowInChat(); // puts a link to the owned item into what the player writes

    Ref<ScrollView> _scrollRect;
    Ref<ItemDetailCon_ItemInfoCon> itemDetailCon_ItemInfoCon;
    Ref<ItemDetailCon_ExchangeCon> _ExchangeInfoCon;
    Ref<ItemDetailCon_SetInfo> itemDetailCon_SetInfo;
    Ref<ItemDetailCon_Button> _itemDetailCon_Button; // the bar of the shown part
    Ref<MugongCon_SkillInfo_New> mugongCon_SkillInfo_New;
    Ref<Text> _Topcon_Text;
    Ref<ItemIcon_New> itemIcon; // holds the shown item, too
    Ref<Image> Image_Lock;      // its parent is shown and hidden
    Ref<Text> Text_ItemName, Text_ExchangeName, Text_ItemType, Text_Damaged;
    Ref<SceneObject> Obj_Possiblity;
    Ref<Text> Text_Possiblity;
    Ref<Image> Button_Trade, Button_Storage, Button_Make, Button_Sell;
    Ref<Button> Button_Magnify;
    enum_UICon_Item_DetailOpenType _enum_LastCallUi; // who opened it
    int curUtillType = -1;                           // the use that is explained just now; -1 for none

    ItemDetailCon_Base();

protected:
    void Created() override;

private:
    void StartSet(enum_UICon_Item_DetailOpenType type);
    bool HasNothingToShow(enum_UICon_Item_DetailOpenType type) const;
    void _SimpleExplainOpen(enum_UICon_Item_DetailOpenType type); // fills the head and the part below
    void DrawIcon(enum_UICon_Item_DetailOpenType type);
    void WriteHead();
    void SetCanUtillButton();
    void SetLockMark(enum_UICon_Item_DetailOpenType type);
    void ShowLockState();
    void ShowMagnify();
    void HideExplanation();
    List<Ref<Image>> Signs() const;                          // by use
    std::pair<bool, std::string> Possibility(int use) const; // whether there is that use, and the text that says so
    bool IsSkillBook() const;

    Ref<RectTransform> _Rect_Own;
};
