// The older window of quick settings: the thresholds for potions, many switches, and a mode in which a press empties
// a quick slot.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/settings/OlderSettings.h"

class Image;
class Slider;
class Text;

class QuickSettingUIContainer : public Component {
public:
    void Open();
    void Close();                                        // sends the changed settings to the server
    void SetPortionCnt();                                // shows how many potions the player has
    static int PlaceOf(OlderSettings::AnyOption option); // the place of its switch in the lists below
    void SetOnOff(uint32_t onoff, int arr);              // shows a value, 0 for off, on the switch at that place
    void ShowRow(QuickSetting_Option option);
    void ClickOnOff(int option);  // turns the switch of a QuickSetting_Option to its next value
    void ClickOnOff2(int option); // the same for a QuickSetting_Option2
    void SliderHpUpdate();
    void SliderMpUpdate();
    void ClickQuickSlotInit();                // the button for the mode below
    void SetQuickSlotInitbState(bool bState); // starts or ends the mode for emptying quick slots
    void ComingSoon();                        // for buttons whose feature doesn't exist yet

    Ref<Text> Text_PortionCnt_Hp, Text_PortionCnt_Mp, Text_Per_Hp, Text_Per_Mp;
    Ref<Slider> Slider_HP, Slider_MP;
    List<Ref<Image>> Button_OnOff;
    List<Ref<Text>> Text_OnOff;
    List<Ref<SceneObject>> Image_InActive;      // cover the sliders of the two potions
    Ref<SceneObject> QuickSlotUIParent_Setting; // holds the bar of quick slots while the player empties them
    Ref<Image> Button_QuickSlotInit;
    Ref<SceneObject> Switches;
    Ref<Text> Text_OnOff_QuickSlotInit, Text_ClientVersion, Text_Emptying;
    bool bQuickSlotRelease = false; // a press empties a quick slot

    QuickSettingUIContainer() : Component(Steps::None) {}

private:
    void Turn(int place); // sets a switch to its next value; after the last one comes the first

    Ref<SceneObject> barParent; // where the bar of quick slots belongs
    int barPlace = 0;
};
