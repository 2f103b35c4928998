// The older bag, with a cell for each place. The first press on an item chooses it, the second one uses it, puts it on
// or takes it off. Many items can be deleted at once: the player ticks them one by one or a whole grade.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/items/ItemTicks.h"

class Image;
class InvenListItem;
class ScrollView;
class Text;

// What the bag lists. Close: it is closed.
enum class InvenUIListType : int32_t { Close = 0, All = 1, Equip = 2, Etc = 3, Material = 4 };

class InvenUIContainer : public Component {
public:
    void Open();
    void Close();
    void ItemUpdate(); // fills the list anew
    void ClickItemAll();
    void ClickItemEquip();
    void ClickItemEtc();
    // an item's details stay open, so that its materials can be looked for; they can't be ticked to be deleted
    void ClickItemMaterial();
    void ClickItem(const Ref<::InvenListItem>& listItem);
    void DeSelect();
    void SortClick();
    void ClickInvenIncreace(); // buys more places
    void SetCool();            // shows which items can't be used yet
    void SetCoin();            // shows the player's coins

    // --- Deleting many items at once (InvenUIContainer_Delete.cpp)
    void ClickBundleDelete(); // the first press lets the player tick items, the next one asks whether to delete them
    void ClickBundleDeleteCencel();
    void ClickBundleDeleteGrade(int grade); // ticks all items of this group of OlderItems, or none

    Ref<ScrollView> ScrollRect;
    Ref<Text> Text_Cnt, Text_Weight, Text_Coin;
    Ref<SceneObject> Image_Selected; // lies over the chosen cell
    Ref<Text> Text_Selectted;        // tells what the next press on the item does
    List<Ref<SceneObject>> Image_Tab;
    Ref<SceneObject> ListItem_AddInven; // the last cell, which buys more places
    Ref<Image> Button_Type1_BundleDelete;
    Ref<SceneObject> Button_Type1_BundleDeleteCancel, SortBtnCon, BundleDeleteBg;
    List<Ref<SceneObject>> Image_Checkmark_Grade;
    List<Ref<Text>> Text_BundleDelete_Grade;

    List<Ref<::InvenListItem>> InvenListItem;
    uint64_t SelectUnique = 0;       // the chosen item; 0: none
    bool bBundleDeleteState = false; // the player ticks items to delete them
    int ObjArrayNum = 0;             // how many cells are in use
    InvenUIListType ListType{};      // which items are listed; Close while the bag is closed

    InvenUIContainer();

private:
    Ref<::InvenListItem> MakeRow();
    void MakePlaces();
    void ChangeList(InvenUIListType type);
    void FillList(InvenUIListType type);
    Routine ShowAddTile();
    void ItemSelectSet(const Ref<::InvenListItem>& listItem);
    void ShowDetailsOf(uint64_t unique);
    void UseChosen(const ItemLiveData_New& item, SceneObject& cell);
    void ChooseAgain();
    void CloseDetail();

    void SetBundleDeleteState(bool bState);
    void DeleteConfirm(bool bConfirm); // the answer to the first question
    Routine NextDeleteConfirm();       // the second question, which rare items need
    void DeleteTicked();

    ItemTicks ticks; // on the items to be deleted
};
