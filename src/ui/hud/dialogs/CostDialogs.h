// Dialogs that ask before the player spends something. They pass his answer to the caller, who sends the request, and
// then close. If a dialog is closed in any other way than by its buttons or the back key, the caller gets no answer.
#pragma once

#include "engine/Math.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"
#include "ui/framework/dialogs/AskedPrice.h"

class Button;
class Image;
class InputField;
class RectTransform;
class Slider;
class Text;
enum class UserCost : int32_t;
enum class enum_CostType : int32_t;

// Asks whether the player pays a price. The usual form shows the price beside what he has, and can't be confirmed if
// that is too little. SetConfirm_CostUserType uses another form, with an explanation and a picture. That one can always
// be confirmed, so whoever asks with it checks the price afterwards.
class UICon_ConfirmWin_Cost : public DialogWindow {
public:
    void Close() override;
    // The usual form. If price.Warp says that it is for the way of an automatic quest, it confirms by itself.
    void SetConfirm_Cost(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele, const std::string& title);
    // With UserCost::UserType it shows how much the player has, and no price.
    void SetConfirm_CostUserType(UserCost costType, const AskedPrice& price, Delegate_ConfirmReceive_Cost dele);
    // The usual form with a box to tick. bCheck: it is ticked from the start.
    void SetConfirm_Cost_IncludeCheckBox(const AskedPrice& price, Delegate_ConfirmReceive_Cost_IncludeCheckBox dele,
                                         const std::string& checkText, bool bCheck, const std::string& title);
    void Click_LeftBtn();  // no
    void Click_RightBtn(); // yes
    void Click_LeftBtn_CheckBox();
    void Click_RightBtn_CheckBox();
    void Click_CheckBox();
    void EscapeClose(); // the back key does the same as the cancel button
    void ShowPrice();   // beside what the player has now

    Ref<SceneObject> CostContainer, CostContainer2; // the contents of the usual form, and of SetConfirm_CostUserType's
    Ref<Text> Text_Title, Text_CostT, Text_Cost, Text_HoldT, Text_Hold, Text_HeldNote, Text_Note;
    Ref<Image> Image_Cost, Image_Hold;
    Ref<Button> Button_Confirm, Button_Cancle;
    Ref<Text> Text_CostContent, Text_CostT2, Text_CostCoin2, Text_Held2;
    Ref<Image> Image_CostIcon2;
    Ref<SceneObject> obj_CheckBoxBtn, obj_CheckBox; // the row with the box to tick, and the tick itself
    Ref<Text> Text_CheckBox_Title;
    Ref<RectTransform> _Rect_CheckBoxText, _Rect_CostContainer;
    // Where the price stands without the row to tick, and with it.
    Vector2 originPos{400, -127.5f}, includeCheckBoxPos{400, -100};
    Ref<Slider> AutoQuestGuage;            // fills up during automatic quests; when it is full, the dialog confirms
    Ref<SceneObject> AutoQuestSelectedObj; // highlights the confirm button while the gauge fills up

private:
    enum class Form { Usual, WithBox, Explained, Balance }; // Balance: the explained one with UserCost::UserType
    void Begin(Form form, const std::string& title, const AskedPrice& price);
    void Wire(std::function<void()> confirm, std::function<void()> cancel);
    void StartGauge();
    void EndGauge();
    void ConfirmWarp();
    void CancelWarp();
    void Tick(bool on);
    void Answer(bool confirm, const char* sound);

    Form shownForm{};
    AskedPrice shownPrice;
    int64_t asked = 0;            // the price; 0 if it isn't money, and then Dialogs::Pay has nothing to pay
    enum_CostType askedIn{};      // its currency
    bool canPay = false;          // there is enough of it
    bool isTicked = false;        // the box of SetConfirm_Cost_IncludeCheckBox
    WarpOf warp = WarpOf::Nobody; // Nobody once the question is answered: then a full gauge does nothing
    Delegate_ConfirmReceive_Cost_IncludeCheckBox Receive_IncludeCheck; // of all forms; some don't mind the box
};

// UICon_ConfirmWin_Cost with an explanation and a warning.
class UICon_ConfirmWin_Cost_Ex : public UICon_ConfirmWin_Cost {
public:
    // content: the explanation; alert: the warning, in red, or empty
    void SetConfirm_Cost_Ex(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele, const std::string& title,
                            const std::string& content, const std::string& alert);

    Ref<Text> _Text_Content, _Text_Alert;
};

// Asks for an amount of a currency, which the player types.
class UICon_ConfirmWin_CostInput : public DialogWindow {
public:
    void ConfirmWin_CostInput(const AskedAmount& amount, Delegate_ConfirmReceive_Input5 dele);
    void Click_LeftBtn() { Close(); }
    void Click_RightBtn();

    Ref<Text> Text_Title, Text_HoldingAmountT, Text_HoldingAmount, Text_Explain;
    Ref<Image> Image_HoldingAmount_CostType;
    Ref<InputField> InputField_Input;
    Ref<SceneObject> Obj_Explain;

private:
    Delegate_ConfirmReceive_Input5 Receive;
};
