// The details of an item, in front of the other windows of its layer. The first panel shows the chosen item with its
// buttons, the second one beside it what the player wears in its place. Open the window with
// UIManager::UIOpen_DetailItem.
#pragma once

#include "ui/framework/UICon.h"

class ItemDetailCon_Base;
class ItemLiveData_New;
enum class enum_DetailButton : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

class UICon_Item_Detail : public UICon {
public:
    // If the item table doesn't have the item, the window closes.
    void DetailOpen(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                    enum_UICon_Item_DetailOpenType enum_OpenType);
    void DetailOpen(int iIndex, bool boundType, int iUp, enum_UICon_Item_DetailOpenType enum_OpenType);
    void DetailOpen_Secondn(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                            enum_UICon_Item_DetailOpenType enum_OpenType); // shows the item in the second panel
    void Open() override;                                                  // without an item; only for DetailOpen
    void Close() override;

    // Whether the details of this item of the table are open, and were opened in this way.
    static bool Shows(int item, enum_UICon_Item_DetailOpenType openedAs);
    // The player's item whose details are open, and were opened in this way; 0: none.
    static uint64_t Chosen(enum_UICon_Item_DetailOpenType openedAs);
    // A second press on an item whose details are open does the same as one of their buttons. False if they show
    // another item, or were opened in another way.
    static bool PressButton(uint64_t unique, enum_UICon_Item_DetailOpenType openedAs, enum_DetailButton button);

    // --- After items have changed
    void UpdateItem();
    void UpdateItemInfo(uint64_t unique);      // of this item only
    void UpdateItemForDelete(uint64_t unique); // the player no longer has the item: does the same as the next one
    void Close_If_ThisUnique(uint64_t unique); // called when the item was put on or taken off

    Ref<ItemDetailCon_Base> _ItemDetailCon_Base() const; // the first panel

    List<Ref<ItemDetailCon_Base>> Lst_itemDetailCon_Base;
    Ref<SceneObject> Button_Back; // lies behind the panels; a press on it closes the details

private:
    bool Prepare(int index, enum_UICon_Item_DetailOpenType type); // false if there is no such item
    void RiseOverDialogs();
    void Place(enum_UICon_Item_DetailOpenType type);
    List<Ref<ItemDetailCon_Base>> PanelsOf(uint64_t unique) const; // the panels that show this item

    bool isOverDialog = false;
};
