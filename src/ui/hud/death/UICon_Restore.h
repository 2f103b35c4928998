// Gives back experience and items that deaths have cost, for diamonds or coins, as long as the server keeps them.
#pragma once

#include "ui/framework/UICon.h"

class Button;
class Image;
class ListItem_Restore_New;
class Text;
class Toggle;
enum class RestoreType_New : int32_t;

constexpr int ExpTab = 0, ItemTab = 1; // the same as numbers: of the tabs, and in requests

class UICon_Restore : public UICon {
public:
    void Open() override; // asks for the list
    void Close() override;
    void ReceiveRestoreList(); // shows the list anew

    void ClickTabBtn(int restoreType_New);
    void ClickRestore();
    void ListItemClick(const Ref<ListItem_Restore_New>& row);
    enum Currency { InDiamonds, InCoins };
    // Without notice the tab stays as it is.
    void Toggle_CostChange(int iToggle) { Toggle_CostChange(iToggle, true); }
    void Toggle_CostChange(int iToggle, bool NeedNotify);
    void Restore_ConfirmRecive(bool bConfirm);

    void Setting(); // fills all rows
    void ListReset();
    void FirstListItemClick(RestoreType_New type);
    void UpdateUI();
    void Set_Image_Selected(const Ref<SceneObject>& row); // none chooses nothing

    Ref<Text> Text_Restore, Text_ExpCnt, Text_ItemCnt, Text_ForCoins, Text_FreeOnly;
    List<Ref<ListItem_Restore_New>> list_RestoreEXP, list_RestoreITEM;
    List<Ref<SceneObject>> list_tabSelected;
    Ref<SceneObject> _Obj_NoneList;
    Ref<Toggle> Toggle_Goods;  // pays in coins
    Ref<Toggle> Toggle_Silver; // pays in diamonds
    Ref<Text> Text_FreeRestoreCnt;
    static constexpr uint64_t Nothing = 10000;
    uint64_t ClickedKey = Nothing;                       // the chosen loss
    bool bRuby = true;                                   // pays in diamonds
    int iSaveRestoreExpCnt = 0, iSaveRestoreItemCnt = 0; // when the rows were filled
    RestoreType_New restoreType_{};
    Ref<Button> Button_Restore;
    Ref<Image> Image_Select;
    bool bToggle = false;      // the rows show the chosen currency already
    int bRestoreType = ExpTab; // the tab of the last request

protected:
    void Created() override;

private:
    void AskForItem();
    void AskForExp();
    void AskPrice(const std::string& cost, int64_t price, const std::string& held, const std::string& title,
                  bool inDiamonds);
    void TakeCurrencyOf(int tab);
    void TurnOn(Toggle& on, Toggle& off, bool tell);

    bool paysCoins[2]{false, true}; // by tab, until the player chooses: items come back whole for coins, too
};

// What the older window of losses needs as well.
bool HasFreeRestore(); // of experience
std::string WhatCoinsBringBack(int64_t exp);
bool NothingLost();
void ForgetRestore(); // the main screen no longer offers it
