// Asks how much experience to spend on a skill, and shows which stage that reaches.
#pragma once

#include "engine/Component.h"

class Image;
class ItemIcon_New;
class Slider_Animation;
class Text;
class _TextData_SkillproficiencyInfo;

class SkillGrowUpCon : public Component {
public:
    void SetInfo(int index);
    void UpdateExp(float chosen); // moves the slider to this amount, or to the most that can be spent
    void PoolChanged();           // the player has more or less experience to spend than before
    void OnSliderValueChange(float fValue);
    void ClickPlus(int value);
    void ClickPlusLevel(int value); // adds what the next `value` stages need
    void ClickMax();
    void ClickGrowUp();
    void ClickUpgradeConfirm(bool confirm);
    void Close() { Object().SetActive(false); }

    Ref<ItemIcon_New> SkillIcon;
    Ref<Image> CurrentExp, ExpectExp; // how much of the stage is done: now, and after spending
    Ref<Text> Text_SkillName, Text_SkillGrade, Text_CurrentLevel, Text_CurrentExp, Text_ExpectLevel, Text_ExpectExp,
        Text_HoldExp, Text_CurValue;
    Ref<Text> Text_CurrentGain, Text_ExpectGain; // the extra damage: now, and after spending
    Ref<Slider_Animation> _slider_Animation_GrowExp;

    SkillGrowUpCon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    int Need(int stage) const; // experience from this stage to the next; 0 after the last one
    int Stages() const;
    void LevelCheck(float checkVal);
    void ShowStages(int now, int reached);

    const _TextData_SkillproficiencyInfo* skillInfo = nullptr;
    int currentIdx = 0;
    int needExp = 0;                  // what is missing to the highest stage
    int useExp = 0;                   // the amount that the player has chosen
    int skillAttemptUpgradeLevel = 0; // the stage that this amount reaches
};
