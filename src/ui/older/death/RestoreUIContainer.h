// The older window of what deaths have cost. Experience costs diamonds or coins, items coins.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ListItem_Restore;
class Text;

class RestoreUIContainer : public Component {
public:
    void Open();
    void ListHasChanged(); // the tab stays while it has something to show
    void Close();
    void CallUIAllOff();
    void ClickTabBtn(int tab); // ExpTab or ItemTab
    void ClickCostChange();
    void ClickRestore();
    void ListItemClick(const Ref<::ListItem_Restore>& row);
    void Restore_ConfirmRecive(bool bConfirm);

    void SetCost();
    void Set_Image_Selected(const Ref<SceneObject>& row); // none hides the frame
    void AllowRestore(bool isChosen);

    Ref<SceneObject> TitleContainer, Image_Selected;
    List<Ref<::ListItem_Restore>> ListItem_Restore;
    Ref<Image> Image_CostCon;
    Ref<Text> Text_Cost;
    Ref<Image> Button_Type1_CChange; // switches the currency
    Ref<Image> Button_Restore;
    Ref<Text> Text_Restore, Text_ForCoins, Text_Choose; // the last says to choose a loss first
    List<Ref<SceneObject>> Image_Tab;                   // marks of the tabs
    uint64_t ClickedKey = 0;
    bool bRuby = false; // to pay in diamonds, not in coins
    int Arr = 0;        // rows in use

    RestoreUIContainer() : Component(Steps::None) {}

private:
    void ListExp();
    void ListItems();
    template <typename Losses>
    void FillRows(const Losses& losses);
    bool IsFree() const;
    void AskForItem();
    void AskForExp();

    int shownTab = 0; // ExpTab or ItemTab
};
