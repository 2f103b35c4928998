// The window of the training centre where the player is. He buys time by the hour, up to three days; some hours a day
// are free. The master of the clan that owns the centre can manage it from here.
#pragma once

#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class Control_Training_Manage;
class Image;
class Text;
class TrainingCentreView;

class UICon_Training_Enter : public UICon {
public:
    using UICon::Open;
    void Open(int _Int32TID); // TID: the number of a centre
    void Close() override;
    void GetDataResult(int _Int32TID); // the server has sent the details of the centre
    void ClickManage();
    enum TimeStep { NoTime, HourLess, HourMore, MostTime };
    void ClickTimeControl(TimeStep step);
    void ClickCancel() { Close(); }
    void ClickEnter(); // goes in, adds time, or ends the training

    Ref<::Control_Training_Manage> Control_Training_Manage;
    Ref<SceneObject> CenterCon, AddTimeCon, Bot_Btn;
    Ref<TrainingCentreView> Centre;
    Ref<Text> Text_TrainingCenter_Intro, Text_TrainingCenter_RemainInuseTime, Text_TrainingCenter_FreeTimeExplain,
        Text_TrainingCenter_AddTime, Text_TrainingCenter_UseCost, Text_Btn_Enter;
    Ref<Image> Image_TrainingCenter_UseCostType, Image_Enter;
    Ref<Image> Button_NoTime, Button_HourLess, Button_HourMore, Button_MostTime;
    int Int32_DetailTID = 0;         // the centre
    uint32_t UInt32_AddTime = 0;     // the hours that the player wants to add
    int64_t UInt32PaymentAmount = 0; // their price

private:
    void SetRemainTime(uint32_t uLimitT); // in seconds
    void ShowRemaining(int64_t left);     // in seconds
    uint32_t MostHours() const;           // how many hours he can add
    void ShowChoice();
    void ShowFee(uint32_t paidHours);
    void NameEnter(); // writes on the button what it does now
    void AskToGiveUpOther(int other);
    void AskForFee(bool isTrainingHere);
    void UseTrainingCenter_ConfirmRecive(bool isTrainingHere); // he agrees to the price: asks the server
    uint32_t endHere = 0;                                      // when the time at this centre ends, if it is running
    CountDown remaining;
};
