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

int FreeRestores(); // how many losses of experience can be restored for free: today's, and those that were bought
bool HasFreeRestore();
// It has come back, or can't any more. All lists and the main screen's button follow.
void ForgetLoss(RestoreType_New kind, uint64_t key);

class UICon_Restore : public UICon {
public:
    void Open() override; // also asks the server for the list
    void Close() override;
    void ReceiveRestoreList(); // the list has changed; what the player has chosen stays so while it is there

    void ClickTabBtn(RestoreType_New tab);
    void ClickRestore();
    void ListItemClick(const Ref<ListItem_Restore_New>& row);
    enum Currency { InDiamonds, InCoins };
    void Toggle_CostChange(Currency chosen); // the player has chosen this currency
    void Restore_ConfirmRecive(bool bConfirm);

    Ref<Text> Text_Restore, Text_ExpCnt, Text_ItemCnt, Text_ForCoins, Text_FreeOnly;
    List<Ref<ListItem_Restore_New>> list_RestoreEXP, list_RestoreITEM;
    List<Ref<SceneObject>> list_tabSelected;
    Ref<SceneObject> _Obj_NoneList;
    // Toggle_Goods is on for prices in coins, Toggle_Silver for prices in diamonds
    Ref<Toggle> Toggle_Goods, Toggle_Silver;
    Ref<Text> Text_FreeRestoreCnt;
    Ref<Button> Button_Restore;
    Ref<Image> Image_Select;

    RestoreType_New restoreType_{};     // the open tab
    std::optional<uint64_t> ClickedKey; // the key of the chosen loss

protected:
    void Created() override;

private:
    // --- The rows. Only those of the open tab are shown; the others stay hidden
    const List<Ref<ListItem_Restore_New>>& RowsOfTab() const;
    void Setting();
    void ListReset();
    void FirstListItemClick();
    void Set_Image_Selected(const Ref<SceneObject>& row); // null: no row is chosen
    void UpdateUI();

    void AskForItem();
    void AskForExp();
    struct Offer {
        std::string Title, Label; // Label: the words in front of the price
        int64_t Price = 0;
        std::string Explanation;
    };
    void AskPrice(const Offer& forDiamonds, const Offer& forCoins); // asks for what the player pays with

    Currency currency = InDiamonds; // for both tabs
    bool PaysInDiamonds() const { return currency == InDiamonds; }
    bool IsFree() const { return restoreType_ == RestoreType_New::EXP && HasFreeRestore(); } // what the tab offers
    void ShowCurrency();
};

// The older window for losses uses it, too, as well as the two above.
std::string WhatCoinsBringBack(int64_t exp);
