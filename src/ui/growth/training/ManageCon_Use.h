// The page on which a clan sets the price of its training centre and describes it.
#pragma once

#include "ui/framework/CountDown.h"

class Control_Training_Manage;
class InputField;
class Text;
class TrainingCentreView;

class ManageCon_Use : public Component {
public:
    void SetManage_Use(int _Int32TID); // TID: the number of a centre
    void ClickCostChange();            // changes the price of an hour
    void SetIntro();                   // sends the description that was typed
    void IntroResultFail();            // the server has refused it: shows the old one again

    Ref<Control_Training_Manage> Control_Training_Manage_;
    Ref<TrainingCentreView> Centre;
    Ref<InputField> InputField_Intro;
    Ref<Text> Text_TrainingCenter_CostChangeRemainTime;
    Ref<SceneObject> Button_CostChange, Button_Intro;
    int Int32_ManageTID = 0;

    ManageCon_Use() : Component(Steps::None) {}

private:
    void CostChange_ConfirmRecive(int64_t price);
    int64_t LeastPrice() const;
    CountDown remaining;
};
