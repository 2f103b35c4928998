// Puts an item up for sale: how many of it, for how much, and for everybody or only for who knows a password. Numbers
// come from a pad on the screen, the keyboard's digits or typing into the fields.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class InputField;
class ItemIcon_New;
class ItemLiveData_New;
class Text;
class Toggle;
enum class ClickMode : int32_t;

// Asks once more before it is put up.
class ExchangeCon_Control_Confirm : public Component {
public:
    void Open(const std::shared_ptr<ItemLiveData_New>& livedata, int count, float text_EachPrice, int text_Sumprice);
    void Close();

    Ref<ItemIcon_New> _itemicon;
    Ref<Text> _Text_Name, _Text_EachPrice, _Text_Sumprice, _Text_Tax;

    ExchangeCon_Control_Confirm() : Component(Steps::None) {}
};

class ExcgangeCon_Control_Enrollment : public UICon {
public:
    static constexpr int MAXVALUE = 2'000'000'000; // of a count or a price

    using UICon::Open;
    void Open(uint64_t unique, Delegate__Confirm_Exchange_Register _delegate);
    void Close() override;

    // --- What the player enters
    void ClickType(int i); // a ClickMode
    void ClickNum(int i);
    void ClickZero();
    void ClickMax();
    void ClickPlus(int i);
    void InputNum();           // typing has ended
    void ClickSpecialRegist(); // for everybody, or with a password
    void RegistCheck();        // shows whether it can be put up like that
    void ClickItem();

    // --- Putting it up
    void ClickReadyRegist(bool bIsTryRegist); // asks once more; false closes the window
    void ClickRegistConfirm(bool bIsOk);      // the answer to that
    void EscapeClose();                       // the last question first

    // --- What the server says
    void SetMarketPrice(float average, float last, float lowest);
    void SetTax(); // the rates have come

    ClickMode _clickMode; // what the pad changes
    Delegate__Confirm_Exchange_Register exchange_Register;
    int _iCurCount = 0, _iCurPrice = 0; // the price is of all together
    float _fEachPrice = 0;

    Ref<::ItemIcon_New> ItemIcon_New, _Special_ItemIcon;
    Ref<InputField> Input_CurCount, Input_CurPrice, _Special_Code;
    Ref<Text> Text_Count; // the pad's display
    Ref<Text> Text_CurPrice_PerUnit, Text_ItemName, _Text_Explain, _Text_SpecialItemCnt;
    Ref<Text> Text_CurMinumimPrice, Text_LastTradePrice, Text_MonthPrice;
    List<Ref<SceneObject>> Obj_Entered; // what the pad changes, by mode: around its field, then in the display
    Ref<Image> Image_Button;
    Ref<Button> _MaxButton;
    List<Ref<Button>> PlusButtons;
    Ref<Toggle> _Special_Check;
    Ref<ExchangeCon_Control_Confirm> _control_Confirm;

    ExcgangeCon_Control_Enrollment();

private:
    void SetCurCount(int64_t i64Count);
    void SetCurPrice(int64_t i64Price);
    void ShowNumber(int value, const Ref<InputField>& field, ClickMode mode);
    void Enter(const std::function<int64_t(int before)>& number); // in place of the one that the pad changes
    void SetPassword(const std::string& strPassword);
    void SetEachPrice();
    void OfferMarketPrice();
    void ShowPassword();
    void ClearSpecial();
    void TryMarketPrice();
    void ShowTicket();
    int Held() const; // how many there are to sell
    bool IsTooCommonToGuard() const;
    bool LacksPassword() const; // it is to be guarded, and the password isn't whole
    bool IsStack() const;

    bool startsAnew = true;   // the next digit takes the place of the number
    float priceOfOne = 0;     // on the market; 0 unknown
    bool hasOwnPrice = false; // the player has entered one
};
