// The details of an item, in front of the other windows of its layer. The window is only a frame: its first panel shows
// the item that was chosen, with its buttons, and the second one beside it what the player wears in its place.
// Openers go through UIManager::UIOpen_DetailItem. The cash shop holds a window of its own.
#pragma once

#include "ui/framework/UICon.h"

class ItemDetailCon_Base;
class ItemLiveData_New;
enum class enum_DetailButton : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

class UICon_Item_Detail : public UICon {
public:
    // What isn't in the item table closes the window.
    void DetailOpen(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                    enum_UICon_Item_DetailOpenType enum_OpenType);
    void DetailOpen(int iIndex, bool boundType, int iUp, enum_UICon_Item_DetailOpenType enum_OpenType);
    void DetailOpen_Secondn(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                            enum_UICon_Item_DetailOpenType enum_OpenType); // in the second panel
    void Open() override;
    void Close() override;
    void CloseAtOwn(); // after the first panel has closed itself

    // A second press on something whose details are open does what one of their buttons does. False when they show
    // something else, or from elsewhere.
    static bool PressButton(uint64_t unique, enum_UICon_Item_DetailOpenType openedAs, enum_DetailButton button);

    // --- After items have changed
    void UpdateItem();
    void UpdateItemInfo(uint64_t unique);      // of that one alone
    void UpdateItemForDelete(uint64_t unique); // the player has it no longer
    void Close_If_ThisUnique(uint64_t unique); // it was put on or taken off

    Ref<ItemDetailCon_Base> _ItemDetailCon_Base() const; // the first panel

    List<Ref<ItemDetailCon_Base>> Lst_itemDetailCon_Base;
    Ref<SceneObject> Button_Back; // behind the panels, over some windows; a press on it closes the details

private:
    bool Prepare(int index, enum_UICon_Item_DetailOpenType type); // false when there is no such item
    void RiseOverDialogs();
    void Place(enum_UICon_Item_DetailOpenType type);
    List<Ref<ItemDetailCon_Base>> PanelsOf(uint64_t unique) const;

    bool isOverDialog = false;
};
