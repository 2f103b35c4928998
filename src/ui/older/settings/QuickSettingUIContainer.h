// The older window of quick settings: potions, fifteen switches, and the mode in which quick slots are emptied.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Slider;
class Text;
enum class QuickSetting_Option : int32_t;
enum class QuickSetting_Recovery : int32_t;

class QuickSettingUIContainer : public Component {
public:
    void Open();
    void Close(); // what has changed goes to the server
    void SetPortionCnt();
    void SetOnOff(uint32_t onoff, int arr); // shows the value of a switch, by its place
    void ShowRow(QuickSetting_Option option);
    void ClickOnOff(int option);  // a QuickSetting_Option
    void ClickOnOff2(int option); // a QuickSetting_Option2
    void SliderHpUpdate();
    void SliderMpUpdate();
    void ClickQuickSlotInit();
    void SetQuickSlotInitbState(bool bState); // begins emptying the slots, or ends it

    Ref<Text> Text_PortionCnt_Hp, Text_PortionCnt_Mp, Text_Per_Hp, Text_Per_Mp;
    Ref<Slider> Slider_HP, Slider_MP;
    List<Ref<Image>> Button_OnOff;
    List<Ref<Text>> Text_OnOff;
    List<Ref<SceneObject>> Image_InActive;      // over the two potions
    Ref<SceneObject> QuickSlotUIParent_Setting; // has the bar of quick slots while they are emptied
    Ref<Image> Button_QuickSlotInit;
    Ref<SceneObject> Switches;
    Ref<Text> Text_OnOff_QuickSlotInit, Text_ClientVersion, Text_Emptying;
    bool bQuickSlotRelease = false;

    QuickSettingUIContainer() : Component(Steps::None) {}

private:
    void Turn(int place); // a switch to its next value, and from the last to the first
    void ShowThreshold(const Ref<Slider>& slider, const Ref<Text>& label, QuickSetting_Recovery threshold);
    void TakeThreshold(const Ref<Slider>& slider, const Ref<Text>& label, QuickSetting_Recovery threshold);

    Ref<SceneObject> barParent; // where the bar belongs
    int barPlace = 0;
};
