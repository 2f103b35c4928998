// A number pad that asks how many.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class Image;
class InputField;
class Text;

class ConfirmManager_Calculator : public DialogWindow {
public:
    using UICon::Open;
    // The limit of the goods counts too. An owned item needs no row in the shop.
    void Open(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iMaxValue);
    void ClickAdd(int iValue); // a digit
    void ClickDel();
    void ClickPlus(int iValue);
    void ClickMax();
    void ClickReset();
    void ClickConfirm();

    Ref<Text> _Text_Item, _Text_Price; // what it is about, and what so many cost
    Ref<Image> _Image_Price;
    Ref<InputField> _InputField_Value; // only shows the count
    Ref<Image> _ConfirmBtn;
    int _iShopIndex = 0;
    uint64_t _Unique = 0; // of the item that is dealt with; 0 none
    int _iDataValue = 0, _iMaxValue = 2'000'000'000;

private:
    void ShowItem();
    void NameItem(int index, bool isBound);
    void SetCount(int64_t count);

    Confirm_Calculator_Deal _Delegate_Deal;
    bool isProposed = false; // until the player has pressed something: a digit takes its place
};
