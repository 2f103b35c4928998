// The dialog in which the player chooses up to which level a slot is enchanted automatically.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"

class Button;
class Slider;
class Text;
class ZodiacStoneIcon;

class Control_ZodiacStoneEnforce_Multy : public Component {
public:
    // Confirming calls action_StartAutoEnchant if the player has switched questions off, and otherwise
    // action_SkipCheckA, which asks him first.
    void Open(bool bIsSkipCheck, Callback<void()> action_SkipCheckA, Callback<void()> action_StartAutoEnchant,
              int iCurClick_SlotIndex);
    void Close();
    void ClickPlus(int Num); // Num: 1 for a level more, -1 for a level less
    void ClickMax();
    void OnSliderChanged(float value);
    void OnClick_ZodiacStoneEnforce_Multy_Confirm();

    int iSelectEnchantLevel = 0; // the level that the player has confirmed; 0: none yet

    Ref<ZodiacStoneIcon> selectZodiacStoneSIot_EnchantVIew;
    Ref<Text> Text_SelectEnchant_ZodiacStoneNameText, Text_Terms;
    Ref<Button> Button_SelecteEnchant_Confirm_ZodiacStoneAutoEnchant;
    Ref<Slider> _slider;

    Control_ZodiacStoneEnforce_Multy() : Component(Steps::None) {}

private:
    void ShowTarget();
    int TargetLevel() const { return iCurSlotLevel + iTargetEnchantLevel; }

    bool bSkipCheck = false; // the player doesn't want to be asked
    // The first asks before it starts the run, the second starts it at once.
    Callback<void()> Action_SkipCheck, Action_StartAutoEnchant;
    int iCurClickSlotIndex = 0;
    int iCurSlotLevel = 0;       // the present level of the slot
    int iTargetEnchantLevel = 0; // how many more levels the player wants
    int iSliderMaxValue = 0;     // the highest level that the slot can have
};
