// The panel with all details of an item, which the player owns or which comes from the item table. The window that it
// was opened from decides which marks and buttons it has. The lower part shows the item's stats, its prices on the
// market, or the set that it belongs to. UICon_Item_Detail contains two panels: one for the chosen item, and one for
// what the player wears in its place.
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
class RectTransform;
class ScrollView;
class Text;
enum class enum_DetailButton : int32_t;
enum class enum_InfoConType : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

class ItemDetailCon_Base : public Component {
public:
    // Shows an item that somebody owns, or one of the item table. enum_OpenType: from which window. While a potion of
    // the bag is shown, the player can put it on one of the potion buttons.
    void DetailOpen(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                    enum_UICon_Item_DetailOpenType enum_OpenType);
    // iUp: the enhancement of equipment; how many, for other items.
    void DetailOpen(int iIndex, bool bBoundType, int iUp, enum_UICon_Item_DetailOpenType enum_OpenType);
    void OpenInfo(enum_InfoConType Type); // changes the page below the head: stats, prices on the market, or the set
    void Close();                         // the first panel closes the whole window
    void Leave();                         // for the window: ends what belongs to the shown item, and hides the panel
    void UpdateItem();                    // called when the item has changed
    void UpdateLocation();                // brings the panel in front of the other one

    // For code that has marked the shown item or opened something because of it.
    static Handlers<const ItemDetailCon_Base&> PanelCloses; // called for each of them, while it is still shown
    // Called when everything is hidden that closes together: once for the whole window, with its first panel.
    static Handlers<const ItemDetailCon_Base&> AllClosed;

    bool IsMainPanel() const;
    int _Iindex() const; // index of the shown item; 0 for none
    RectTransform& Rect_Own();

    // --- Presses
    enum Use { Trade, Store, Make, Sell };
    void ClickCheckUtillIcon(Use type); // says whether the item can be traded, stored, made or sold
    void ClickMagnifyIcon();            // shows what may come out of a box
    void ClickLock();
    void ShowInChat(); // puts a link to the owned item into the text that the player writes

    Ref<ScrollView> _scrollRect;
    Ref<ItemDetailCon_ItemInfoCon> itemDetailCon_ItemInfoCon;
    Ref<ItemDetailCon_ExchangeCon> _ExchangeInfoCon;
    Ref<ItemDetailCon_SetInfo> itemDetailCon_SetInfo;
    Ref<ItemDetailCon_Button> _itemDetailCon_Button; // of the page that is shown, as each has a bar of its own
    Ref<Text> _Topcon_Text;
    Ref<ItemIcon_New> itemIcon; // shows the item, and also says which one it is
    Ref<Image> Image_Lock;      // the parent of this image is shown and hidden
    Ref<Text> Text_ItemName, Text_ExchangeName, Text_ItemType, Text_Damaged;
    Ref<SceneObject> Obj_Possiblity;
    Ref<Text> Text_Possiblity;
    Ref<Image> Button_Trade, Button_Storage, Button_Make, Button_Sell;
    Ref<Button> Button_Magnify;
    enum_UICon_Item_DetailOpenType _enum_LastCallUi; // the window that the panel was opened from
    int curUtillType = -1;                           // the Use that is being explained; -1 for none

    ItemDetailCon_Base();

protected:
    void Created() override;

private:
    void StartSet(enum_UICon_Item_DetailOpenType type); // shows the item that the icon has got
    void Open();                                        // begins with the page that describes the item
    bool HasNothingToShow() const;
    void _SimpleExplainOpen(); // fills the head and the lower part
    void DrawIcon();
    void WriteHead();
    void SetCanUtillButton();
    void SetLockMark();
    void ShowLockState();
    void ShowMagnify();
    void HideExplanation();
    List<Ref<Image>> Signs() const; // the sign for each Use
    // Whether the item has that Use, and the key of the text that says so.
    std::pair<bool, std::string> Possibility(Use use) const;

    Ref<RectTransform> _Rect_Own;
};
