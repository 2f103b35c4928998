// A number pad on which the player chooses how many of an item he buys or sells.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class Image;
class InputField;
class Text;

class ConfirmManager_Calculator : public DialogWindow {
public:
    using UICon::Open;
    // iIndex is the goods' row in the NPC shop's table, Unique an item that the player owns; one of the two is enough.
    // The player can choose up to iMaxValue, or less where the shop limits how many he may buy.
    void Open(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iMaxValue);
    void ClickAdd(int iValue); // appends the digit iValue to the count
    void ClickDel();
    void ClickPlus(int iValue);
    void ClickMax();
    void ClickReset();
    void ClickConfirm();

    Ref<Text> _Text_Item, _Text_Price; // the item's name, and the price of the chosen count
    Ref<Image> _Image_Price;
    Ref<InputField> _InputField_Value; // only shows the count
    Ref<Image> _ConfirmBtn;
    int _iShopIndex = 0;
    uint64_t _Unique = 0; // id of the item that the player sells; 0 when he buys
    int _iDataValue = 0, _iMaxValue = 2'000'000'000;

private:
    void ShowItem();
    void NameItem(int index, bool isBound);
    void SetCount(int64_t count);

    Confirm_Calculator_Deal _Delegate_Deal;
    bool isProposed = false; // the count is still the one that Open proposed: the first digit replaces it
};
