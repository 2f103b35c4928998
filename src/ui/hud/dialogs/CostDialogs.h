// Dialogs that ask before the player spends something. They only hand on the answer, before they close; the caller
// sends the request. Closed by anything but their buttons and the back key they give none.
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

// After a question about a price that the player pays himself: where that takes one kind of diamonds only, it also says
// how many he has of both. The clan's diamonds have no kinds.
void NoteBothDiamonds(enum_CostType currency);
void NoteBothDiamonds(enum_CostType currency, enum_UICon question);
// After such a question: what the price buys.
void ExplainPrice(const std::string& text);

// A price beside what the player has, or a price in items with an explanation. What can't be paid can't be confirmed.
class UICon_ConfirmWin_Cost : public DialogWindow {
public:
    void Close() override;
    void SetConfirm_Cost_ByHand(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele, const std::string& title);
    // This one also confirms by itself while quests run automatically.
    void SetConfirm_Cost(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele, const std::string& title);
    // UserCost::UserType shows how much the player has in place of a price.
    void SetConfirm_CostUserType(UserCost costType, const PicturedPrice& price, Delegate_ConfirmReceive_Cost dele);
    void SetConfirm_Cost_IncludeCheckBox(const AskedPrice& price, Delegate_ConfirmReceive_Cost_IncludeCheckBox dele,
                                         const std::string& checkText, bool bCheck, const std::string& title);
    void AddHeldNote(const std::string& note); // beside what is held
    void Click_LeftBtn();
    void Click_RightBtn();
    void Click_LeftBtn_CheckBox();
    void Click_RightBtn_CheckBox();
    void Click_CheckBox();
    void EscapeClose(); // as the cancel button, whatever that does

    Ref<SceneObject> CostContainer, CostContainer2; // the bodies of the two forms
    Ref<Text> Text_Title, Text_CostT, Text_Cost, Text_HoldT, Text_Hold, Text_HeldNote, Text_Note;
    Ref<Image> Image_Cost, Image_Hold;
    Ref<Button> Button_Confirm, Button_Cancle;
    Ref<Text> Text_CostContent, Text_CostT2, Text_CostCoin2, Text_Held2;
    Ref<Image> Image_CostIcon2;
    Ref<SceneObject> obj_CheckBoxBtn, obj_CheckBox; // the row, and its tick
    Ref<Text> Text_CheckBox_Title;
    Ref<RectTransform> _Rect_CheckBoxText, _Rect_CostContainer;
    Vector2 originPos{400, -127.5f}, includeCheckBoxPos{400, -100}; // of the price, without and with the row
    Ref<Slider> AutoQuestGuage;                                     // when it is full, it confirms
    Ref<SceneObject> AutoQuestSelectedObj;                          // marks the button meanwhile
    bool AutoQuestClickCheck = false;                               // the gauge may still confirm

protected:
    Delegate_ConfirmReceive_Cost Receive;

private:
    void Begin(const std::string& title, const char* key, bool inItems);
    void AllowConfirm(bool on);
    void ShowPrice(const AskedPrice& price);
    void Wire(std::function<void()> confirm, std::function<void()> cancel);
    void StartGauge();
    void EndGauge();
    void ConfirmWithGauge();
    void CancelWithGauge();
    void AnswerCheckBox(bool confirm, const char* sound);
    Delegate_ConfirmReceive_Cost_IncludeCheckBox Receive_IncludeCheck;
};

// The same with an explanation and a warning.
class UICon_ConfirmWin_Cost_Ex : public UICon_ConfirmWin_Cost {
public:
    void SetConfirm_Cost_Ex(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele, const std::string& title,
                            const std::string& content, const std::string& alert);

    Ref<Text> _Text_Content, _Text_Alert;
};

// Asks how much.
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
