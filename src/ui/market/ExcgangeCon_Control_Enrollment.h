// Here the player puts an item up for sale: how many of it, for how much, and whether the buyer needs a password. He
// enters the numbers with the pad on the screen, with the digit keys, or by typing into the fields.
#pragma once

#include "protocol/Limits.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class InputField;
class ItemIcon_New;
class ItemLiveData_New;
class Text;
class Toggle;

// What the number pad changes.
enum class ClickMode : int32_t { Price = 0, Count = 1, Password = 2 };

// Asks once more before the item is put up for sale.
class ExchangeCon_Control_Confirm : public Component {
public:
    void Open(const std::shared_ptr<ItemLiveData_New>& livedata, int count, double text_EachPrice, int text_Sumprice);
    void Close();

    Ref<ItemIcon_New> _itemicon;
    Ref<Text> _Text_Name, _Text_EachPrice, _Text_Sumprice, _Text_Tax;

    ExchangeCon_Control_Confirm() : Component(Steps::None) {}
};

class ExcgangeCon_Control_Enrollment : public UICon {
public:
    static constexpr int MAXVALUE = Limits::HighestMarketPrice;

    using UICon::Open;
    void Open(uint64_t unique, Delegate__Confirm_Exchange_Register _delegate); // unique: the item in the bag
    void Close() override;

    // --- What the player enters
    void ClickType(int i);     // chooses what the pad changes: a ClickMode
    void ClickNum(int i);      // appends a digit
    void ClickZero();          // deletes what was entered
    void ResetElement();       // count and price become 0, and the pad changes the count
    void ClickMax();           // all that the player has
    void ClickPlus(int i);     // that many more
    void SetPrice(int Price);  // the price of all of them together
    void InputNum();           // called when the player has finished typing
    void ClickSpecialRegist(); // switches between a sale for everybody and one with a password
    void RegistCheck();        // shows whether the item can be put up like that
    void ClickItem();
    void FollowBag(); // after the bag has changed: no more than the player still has are put up

    // --- Putting the item up for sale
    void ClickReadyRegist(bool bIsTryRegist); // true: asks once more; false: closes the window
    void ClickRegistConfirm(bool bIsOk);      // the answer to that question

    // --- What the server says
    // The prices of one piece: the month's average, that of the last sale, and the lowest now; 0 where there is none.
    void SetMarketPrice(float average, float last, float lowest);
    void SetTax(); // called when the tax rates have come

    ClickMode _clickMode; // what the pad changes
    Delegate__Confirm_Exchange_Register exchange_Register;
    int _iCurCount = 0, _iCurPrice = 0; // _iCurPrice is the price of all of them together
    double _fEachPrice = 0;             // that of one

    Ref<::ItemIcon_New> ItemIcon_New, _Special_ItemIcon;
    Ref<InputField> Input_CurCount, Input_CurPrice, _Special_Code;
    Ref<Text> Text_Count; // the pad's display
    Ref<Text> Text_CurPrice_PerUnit, Text_ItemName, _Text_Explain, _Text_SpecialItemCnt;
    Ref<Text> Text_CurMinumimPrice, Text_LastTradePrice, Text_MonthPrice;
    // Mark what the pad changes, by ClickMode: the frames around the fields, and the names in the pad's display.
    List<Ref<SceneObject>> Obj_Entered, Obj_EnteredName;
    Ref<Image> Image_Button;
    Ref<Button> _MaxButton;
    List<Ref<Button>> PlusButtons;
    Ref<Toggle> _Special_Check;
    Ref<ExchangeCon_Control_Confirm> _control_Confirm;

    ExcgangeCon_Control_Enrollment();

private:
    void SetCurCount(int64_t i64Count);
    void SetCurPrice(int64_t i64Price);
    void Enter(const std::function<int64_t(int before)>& number); // replaces the number that the pad changes
    void SetPassword(const std::string& strPassword);
    void SetEachPrice();
    void ShowEntered(); // writes what the pad changes into its display
    void TryMarketPrice();
    void ShowTicket();
    int Held() const; // how many of the item the player has
    bool IsTooCommonToGuard() const;
    bool LacksPassword() const;        // the sale needs a password, and the player hasn't typed all of it
    const char* WhatIsMissing() const; // the key of a text; null if the item can be put up
    bool IsStack() const;

    bool startsAnew = true; // the next digit replaces the number, instead of being added to it
};
