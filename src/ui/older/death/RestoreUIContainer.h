// The older window of what the player has lost by dying. He can buy it back: experience for diamonds or coins, items
// for coins.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ListItem_Restore;
class Text;
enum class RestoreType_New : int32_t;

class RestoreUIContainer : public Component {
public:
    void Open();
    void ListHasChanged(); // stays on the tab while it has something to show, and keeps what is chosen
    void Close();
    void CallUIAllOff();                                    // called when all older windows close
    void ClickTabBtn(RestoreType_New tab);                  // shows its list anew; nothing is chosen then
    void ClickCostChange();                                 // changes between diamonds and coins
    void ClickRestore();                                    // asks whether to buy the chosen loss back
    void ListItemClick(const Ref<::ListItem_Restore>& row); // chooses the loss
    void Restore_ConfirmRecive(bool bConfirm);              // the player's answer to that question

    void SetCost();                                       // shows the price of the chosen loss
    void Set_Image_Selected(const Ref<SceneObject>& row); // row: null hides the frame

    Ref<SceneObject> TitleContainer, Image_Selected;
    List<Ref<::ListItem_Restore>> ListItem_Restore;
    Ref<Image> Image_CostCon;
    Ref<Text> Text_Cost;
    Ref<Image> Button_Type1_CChange; // switches the currency
    Ref<Image> Button_Restore;
    Ref<Text> Text_Restore, Text_ForCoins;
    List<Ref<SceneObject>> Image_Tab; // mark the chosen tab
    uint64_t ClickedKey = 0;          // the key of the chosen loss; 0: none
    bool bRuby = false;               // true: the player pays in diamonds; false: in coins

    RestoreUIContainer() : Component(Steps::None) {}

private:
    void ListExp();
    void ListItems();
    template <typename Losses>
    void FillRows(const Losses& losses);
    bool IsFree() const;
    void AskForItem();
    void AskForExp();

    RestoreType_New shownTab{};
    int rowsInUse = 0;
};
