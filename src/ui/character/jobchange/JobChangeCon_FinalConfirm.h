// The last stage: a summary of all changes, the choice of the new sex, and a sentence that the player must type before
// the request is sent.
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
    void OnClickJobChangeButton(); // asks the player to type the sentence
    void OnInputFieldValueChange();
    void OnClickCancle();
    void OnClickConfirm(); // sends the request

    Ref<Image> Image_Job;
    Ref<Text> Text_Job;
    Ref<Image> Button_Change; // if it is pressed too early, it says what is missing
    Ref<Toggle> Toggle_Male, Toggle_Female;
    Ref<Text> Text_Missing; // above the button; shown until the player has chosen a sex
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
