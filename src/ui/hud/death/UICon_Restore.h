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
    void Toggle_CostChange(int iToggle) { Toggle_CostChange(iToggle, true); } // the player has pressed that Currency
    void Toggle_CostChange(int iToggle, bool NeedNotify); // without notice the tab isn't opened anew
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
    Ref<Toggle> Toggle_Goods, Toggle_Silver; // pays in coins; pays in diamonds: one of them is on
    Ref<Text> Text_FreeRestoreCnt;
    static constexpr uint64_t Nothing = 10000;
    Ref<Button> Button_Restore;
    Ref<Image> Image_Select;

    RestoreType_New restoreType_{}; // the open tab
    uint64_t ClickedKey = Nothing;  // the chosen loss
    bool bRuby = true;              // it is paid in diamonds
    int bRestoreType = ExpTab;      // the tab of the last question, which opens again after its answer
    // What the rows were filled with: they are filled anew when that has changed.
    int iSaveRestoreExpCnt = 0, iSaveRestoreItemCnt = 0; // so many losses,
    bool bToggle = false;                                // in the chosen currency

protected:
    void Created() override;

private:
    void AskForItem();
    void AskForExp();
    void AskPrice(const std::string& cost, int64_t price, const std::string& held, const std::string& title,
                  bool inDiamonds);
    void TakeCurrencyOf(int tab);
    void TurnOnly(Currency currency);

    bool paysCoins[2]{false, true}; // by tab, until the player chooses: items come back whole for coins, too
};

// What the older window of losses needs as well.
bool HasFreeRestore(); // of experience
std::string WhatCoinsBringBack(int64_t exp);
bool NothingLost();
void ForgetRestore(); // the main screen no longer offers it
