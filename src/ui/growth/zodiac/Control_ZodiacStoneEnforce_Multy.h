// Up to which level a slot is to be enchanted by itself.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"

class Button;
class Slider;
class Text;
class ZodiacStoneIcon;

class Control_ZodiacStoneEnforce_Multy : public Component {
public:
    // For a slot. Confirming starts the run with the last callback; without the skip check the first one asks before.
    void Open(bool bIsSkipCheck, Callback<void()> action_SkipCheckA, Callback<void()> action_StartAutoEnchant,
              int iCurClick_SlotIndex);
    void Close();
    void ClickPlus(int Num); // -1 takes a step back
    void ClickMax();
    void OnSliderChanged(float value);
    void OnClick_ZodiacStoneEnforce_Multy_Confirm();

    int iSelectEnchantLevel = 0; // where the run that is confirmed here stops; 0 none

    Ref<ZodiacStoneIcon> selectZodiacStoneSIot_EnchantVIew;
    Ref<Text> Text_SelectEnchant_ZodiacStoneNameText, Text_Terms;
    Ref<Button> Button_SelecteEnchant_Confirm_ZodiacStoneAutoEnchant;
    Ref<Slider> _slider;

    Control_ZodiacStoneEnforce_Multy() : Component(Steps::None) {}

private:
    void ShowTarget();
    int TargetLevel() const { return iCurSlotLevel + iTargetEnchantLevel; }

    bool bSkipCheck = false;                                    // the player wants no question
    Callback<void()> Action_SkipCheck, Action_StartAutoEnchant; // asks, and then starts; starts
    int iCurClickSlotIndex = 0;
    int iCurSlotLevel = 0;       // what the slot has,
    int iTargetEnchantLevel = 0; // and how many levels more are wanted
    int iSliderMaxValue = 0;     // the highest level of the slot
};
