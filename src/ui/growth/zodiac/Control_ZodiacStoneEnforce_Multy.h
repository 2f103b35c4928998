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
    // action_StartAutoEnchant: called with the level when the player confirms it. The dialog stays open, since he may
    // be asked first.
    void Open(int slot, Callback<void(int level)> action_StartAutoEnchant);
    void Close();
    void ClickPlus(int Num); // Num: 1 for a level more, -1 for a level less
    void ClickMax();
    void OnSliderChanged(float value);
    void OnClick_ZodiacStoneEnforce_Multy_Confirm();

    int iSelectEnchantLevel = 0; // the level that is shown: at least the present one

    Ref<ZodiacStoneIcon> selectZodiacStoneSIot_EnchantVIew;
    Ref<Text> Text_SelectEnchant_ZodiacStoneNameText, Text_Terms;
    Ref<Button> Button_SelecteEnchant_Confirm_ZodiacStoneAutoEnchant;
    Ref<Slider> _slider;

    Control_ZodiacStoneEnforce_Multy() : Component(Steps::None) {}

private:
    void ShowTarget();
    int iCurSlotLevel() const; // the present level of the slot

    Callback<void(int)> Action_StartAutoEnchant;
    int iCurClickSlotIndex = 0;
    int iSliderMaxValue = 0; // the highest level that the slot can have
};
