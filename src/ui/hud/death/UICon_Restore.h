// Gives back experience and items that deaths have cost, for diamonds or coins, as long as the server keeps them.
#pragma once

#include "protocol/enums/OlderWindows.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class ListItem_Restore_New;
class Text;
class Toggle;

// As numbers: of the tabs, and in requests.
constexpr int ExpTab = static_cast<int>(RestoreType_New::EXP), ItemTab = static_cast<int>(RestoreType_New::ITEM);

class UICon_Restore : public UICon {
public:
    void Open() override; // asks for the list
    void Close() override;
    void ReceiveRestoreList(); // shows the list anew

    void ClickTabBtn(int restoreType_New);
    void ClickRestore();
    void ListItemClick(const Ref<ListItem_Restore_New>& row);
    enum Currency { InDiamonds, InCoins };
    void Toggle_CostChange(Currency chosen); // the player has pressed it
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
    Ref<Toggle> Toggle_Goods, Toggle_Silver; // on for a price in coins; in diamonds
    Ref<Text> Text_FreeRestoreCnt;
    Ref<Button> Button_Restore;
    Ref<Image> Image_Select;

    // --- What is chosen
    static constexpr uint64_t Nothing = 10000; // stands for no loss where one is named by its key
    RestoreType_New restoreType_{};            // the open tab
    uint64_t ClickedKey = Nothing;             // the loss
    bool bRuby = true;                         // to pay in diamonds, not in coins

    int bRestoreType = ExpTab; // the tab of the last question, which opens again after the answer

    // --- What the rows were filled with, see ShowsWhatIsLost
    int iSaveRestoreExpCnt = 0, iSaveRestoreItemCnt = 0; // so many losses,
    bool bToggle = false;                                // with prices in the chosen currency

protected:
    void Created() override;

private:
    void AskForItem();
    void AskForExp();
    void AskPrice(const std::string& cost, int64_t price, const std::string& title); // in diamonds, or in coins
    void PayIn(Currency currency);                                                   // on the open tab
    bool ShowsWhatIsLost() const; // or else the rows have to be filled anew

    // Each tab remembers its currency. Items come back whole for coins, too, so that one begins with them.
    std::array<Currency, 2> currencies{InDiamonds, InCoins}; // by RestoreType_New
};

// What the older window of losses needs as well.
bool HasFreeRestore(); // of experience
std::string WhatCoinsBringBack(int64_t exp);
bool NothingLost();
void ForgetRestore(); // the main screen no longer offers it
