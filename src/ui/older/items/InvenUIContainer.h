// The older bag: a cell for each place, in lists. The first press on a thing chooses it, the second one uses it, puts
// it on or takes it off. Many can be deleted at once: they are ticked one by one or by their grade.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/items/ItemTicks.h"

class Image;
class InvenListItem;
class ScrollView;
class Text;
enum class InvenUIListType : int32_t;

class InvenUIContainer : public Component {
public:
    void Open();
    void Close();
    void ItemUpdate(); // fills the list anew
    void ClickItemAll();
    void ClickItemEquip();
    void ClickItemEtc();
    void ClickItemMaterial(); // leaves the details open, and none of it can be deleted here
    void ClickItem(const Ref<::InvenListItem>& listItem);
    void DeSelect();
    void SortClick();
    void ClickInvenIncreace(); // buys more places
    void SetCool();
    void SetCoin();

    // --- Deleting many (InvenUIContainer_Delete.cpp)
    void ClickBundleDelete(); // begins, then asks
    void ClickBundleDeleteCencel();
    void ClickBundleDeleteGrade(int grade); // a group of OlderItems: ticks all of it, or none

    Ref<ScrollView> ScrollRect;
    Ref<Text> Text_Cnt, Text_Weight, Text_Coin;
    Ref<SceneObject> Image_Selected; // moves onto the chosen cell
    Ref<Text> Text_Selectted;        // what the next press does
    List<Ref<SceneObject>> Image_Tab;
    Ref<SceneObject> ListItem_AddInven; // the last cell
    Ref<Image> Button_Type1_BundleDelete;
    Ref<SceneObject> Button_Type1_BundleDeleteCancel, SortBtnCon, BundleDeleteBg;
    List<Ref<SceneObject>> Image_Checkmark_Grade;
    List<Ref<Text>> Text_BundleDelete_Grade;

    List<Ref<::InvenListItem>> InvenListItem;
    uint64_t SelectUnique = 0; // 0 none
    bool bBundleDeleteState = false;
    int ObjArrayNum = 0; // cells in use
    InvenUIListType ListType{};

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
    void DeleteConfirm(bool bConfirm);
    Routine NextDeleteConfirm();
    void DeleteTicked();

    ItemTicks ticks; // on what is to be deleted
};
