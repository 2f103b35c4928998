// A number pad on which the player chooses how many of an item he buys or sells.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class Image;
class InputField;
class Text;
class _TextData_ItemInfo_New;
class _TextData_NPCShopInfo_New;

class ConfirmManager_Calculator : public DialogWindow {
public:
    using UICon::Open;
    // Unique is the item that the player sells. When it is 0, he buys the goods of row iIndex in the NPC shop's table.
    // He can choose up to iMaxValue, or less where the shop limits how many he may buy.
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
    int _iDataValue = 0, _iMaxValue = 0; // the chosen count, and the most that he can choose

private:
    void NameItem();
    void SetCount(int64_t count);

    const _TextData_NPCShopInfo_New* goods = nullptr; // what the player buys; null when he sells
    uint64_t _Unique = 0;                             // what he sells; 0 when he buys
    const _TextData_ItemInfo_New* item = nullptr;     // of which he buys or sells some
    Confirm_Calculator_Deal _Delegate_Deal;
};
