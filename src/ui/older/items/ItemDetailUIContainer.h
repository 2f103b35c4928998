// The older details of an item that the player owns: what it is and gives, and buttons for what he can do with it.
// Beside it stands the item that he wears in its place.
#pragma once

#include "engine/Component.h"

class Image;
class ItemIcon;
class ItemLiveData_New;
class Text;
class _TextData_ItemInfo_New;

// Details without buttons, also for items that a shop sells.
class InnerDetailUIContainer : public Component {
public:
    void DetailOpen(int index);                    // index: an item as the table has it
    void DetailOpen_Inven(uint64_t unique);        // unique: an item that the player owns
    void DetailOpen_Warehouse(uint64_t keyUnique); // keyUnique: one that lies in the storage
    void Close();

    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name, Text_TopExplain;

    InnerDetailUIContainer() : Component(Steps::None) {}

private:
    // item: null for an item as the table has it
    void SetDetail(int ItemIndex, const std::shared_ptr<ItemLiveData_New>& item);
};

class ItemDetailUIContainer : public Component {
public:
    // The caller makes the window visible. bEquipOpen: the item was pressed where it is worn, not in the bag.
    void ItemDetailOpen(uint64_t keyUnique, bool bEquipOpen);
    void ItemDetailUpdate(); // shows the item anew; a comparison that the player has closed stays so
    void Close();

    // --- Its buttons
    void EquipClick();    // wears the item or takes it off, uses it, or leads to where it is used
    void LockClick();     // locks the item, or unlocks it
    void ExchangeClick(); // looks for the item on the market
    void DeleteClick();
    void UpgradeClick();                      // enhances the item by a step
    static bool HasStoneFor(uint64_t unique); // whether the player has a stone with which that works on the item
    void DowngradeClick();                    // takes a step away with a curse
    void MultiUpgradeClick();                 // enhances many items with this stone, in the newer window
    void RegistClick();                       // makes this potion the one of the main screen
    void ClickCompare();                      // shows or hides the worn item beside this one
    void CompareClose();
    void ClickSetInfo();   // changes between the item's own text and the effects of its set
    void SetInfoExplain(); // writes those effects

    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name, Text_Set, Text_TopExplain, Text_Equip, Text_Lock, Text_SetEff;
    Ref<Image> Button_Lock, Button_Upgrade, Button_Downgrade, Button_Exchange, Button_Delete, Button_Equip,
        Button_Compare, Button_Type1_SetEff;
    Ref<SceneObject> Image_Upgrade_InActive, Image_Downgrade_InActive, Image_Exchange_InActive, Image_Delete_InActive,
        Image_Equip_InActive;
    Ref<SceneObject> Button_Type1_MultiUpgrade, Button_Type1_Delete, Text_NotDelete, Button_Type1_Regist;
    Ref<SceneObject> RightBtnContainer;
    Ref<InnerDetailUIContainer> CompareUIContainer;

    uint64_t ItemUnique = 0;         // the item
    int ItemIndex = 0;               // its row in the table
    bool bEquip = false;             // the details were opened from a worn item
    bool bCompare = false;           // the worn item is shown beside this one
    uint64_t CompareEquipUnique = 0; // the item that is worn in this one's place; 0: none
    bool bSetInfo = false;           // the text tells the effects of the item's set instead of its own

    ItemDetailUIContainer() : Component(Steps::None) {}

private:
    using Row = _TextData_ItemInfo_New;
    void SetPotionMarks(const Row& row);
    void ShowCompare(bool on);
    void SetButtons(const ItemLiveData_New& item, const Row& row);
    void ItemExplain();
    void SetInfoBtn();
    struct StepChange;
    void TryUpgrade(const StepChange& change);
};
