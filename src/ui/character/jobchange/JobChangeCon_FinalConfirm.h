// The last stage: everything that will change on one page, the new sex, and a phrase to type before the request goes
// out.
#pragma once

#include "ui/character/jobchange/JobChangeCon.h"

class Button;
class Image;
class InputField;
class ScrollView;
class Toggle;

class JobChangeCon_FinalConfirm : public JobChangeCon {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void Open() override;
    void OnFinalConfirm() override {}
    void ModifyPacket(CP_CHANGE_JOB&) override {}

    void OnClickPrevStage();
    void OnClickJobChangeButton(); // opens the box with the phrase
    void OnInputFieldValueChange();
    void OnClickCancle();
    void OnClickConfirm(); // sends it

    Ref<Image> Image_Job;
    Ref<Text> Text_Job;
    Ref<Image> Button_Change; // pressed too early, it says what is missing
    Ref<Toggle> Toggle_Male, Toggle_Female;
    Ref<Text> Text_Missing; // above the button, until a sex is chosen
    Ref<Text> Text_NoWeapon;
    Ref<JobChange_ExchangeCost> confirmExchangeCost;
    Ref<ScrollView> scroll;
    Ref<SceneObject> Obj_Confirm;
    Ref<Text> Text_ConfirmContent, Text_ConfirmPlaceHolder;
    Ref<InputField> ConfirmInput;
    Ref<Button> Button_Confirm;

protected:
    void Created() override;

private:
    void ShowMissing();
    std::string targetJobStr, confirmInputStr;
    List<Ref<JobChangeCon>> jobChangeCons;
};
