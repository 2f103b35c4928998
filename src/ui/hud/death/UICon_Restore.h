// The window in which the player buys back experience and items that he has lost by dying. He pays diamonds or coins,
// and can do it as long as the server keeps the losses.
#pragma once

#include "protocol/enums/OlderWindows.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class ListItem_Restore_New;
class Text;
class Toggle;

// The numbers of the tabs, which requests use, too.
constexpr int ExpTab = static_cast<int>(RestoreType_New::EXP), ItemTab = static_cast<int>(RestoreType_New::ITEM);

class UICon_Restore : public UICon {
public:
    void Open() override; // also asks the server for the list
    void Close() override;
    void ReceiveRestoreList(); // the server has sent the list

    void ClickTabBtn(int restoreType_New);
    void ClickRestore();
    void ListItemClick(const Ref<ListItem_Restore_New>& row);
    enum Currency { InDiamonds, InCoins };
    void Toggle_CostChange(Currency chosen); // the player has chosen this currency
    void Restore_ConfirmRecive(bool bConfirm);

    void Setting(); // fills all rows
    void ListReset();
    void FirstListItemClick(RestoreType_New type);
    void UpdateUI();
    void Set_Image_Selected(const Ref<SceneObject>& row); // null: no row is chosen

    Ref<Text> Text_Restore, Text_ExpCnt, Text_ItemCnt, Text_ForCoins, Text_FreeOnly;
    List<Ref<ListItem_Restore_New>> list_RestoreEXP, list_RestoreITEM;
    List<Ref<SceneObject>> list_tabSelected;
    Ref<SceneObject> _Obj_NoneList;
    // Toggle_Goods is on for prices in coins, Toggle_Silver for prices in diamonds
    Ref<Toggle> Toggle_Goods, Toggle_Silver;
    Ref<Text> Text_FreeRestoreCnt;
    Ref<Button> Button_Restore;
    Ref<Image> Image_Select;

    // --- What is chosen
    static constexpr uint64_t Nothing = 10000; // a key that stands for no loss
    RestoreType_New restoreType_{};            // the open tab
    uint64_t ClickedKey = Nothing;             // the key of the chosen loss
    bool bRuby = true;                         // the player pays in diamonds, not in coins

    int bRestoreType = ExpTab; // the tab of the last purchase, which is opened again after the answer

    // --- What the rows were filled with. ShowsWhatIsLost compares it with the present state
    int iSaveRestoreExpCnt = 0, iSaveRestoreItemCnt = 0; // the number of losses of each kind
    bool bToggle = false;                                // the prices are in the chosen currency

protected:
    void Created() override;

private:
    void AskForItem();
    void AskForExp();
    // cost: the words in front of the price.
    void AskPrice(const std::string& cost, int64_t price, const std::string& title);
    void PayIn(Currency currency); // sets the currency of the open tab
    bool ShowsWhatIsLost() const;  // false if the rows have to be filled again
    void ShowOnlyTab();            // Setting shows the rows of both tabs; this leaves those of the open one

    // Each tab has its own currency. For coins, only a part of the experience comes back, but items come back as they
    // were. So the tab for items begins with coins.
    std::array<Currency, 2> currencies{InDiamonds, InCoins}; // in the order of RestoreType_New
};

// Functions that the older window for losses uses, too.
bool HasFreeRestore(); // whether experience can be restored for free
std::string WhatCoinsBringBack(int64_t exp);
bool NothingLost();
void ForgetRestore(); // hides the button for losses on the main screen
