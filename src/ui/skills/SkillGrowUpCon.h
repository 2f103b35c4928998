// Asks how much experience a skill is to get, and tells which stage that reaches.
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
    void UpdateExp(float chosen); // so much is chosen, as far as there is and the skill takes it
    void PoolChanged();           // there is another amount of experience to spend
    void OnSliderValueChange(float fValue);
    void ClickPlus(int value);
    void ClickPlusLevel(int value); // as much as so many more stages take
    void ClickMax();
    void ClickGrowUp();
    void ClickUpgradeConfirm(bool confirm);
    void Close() { Object().SetActive(false); }

    Ref<ItemIcon_New> SkillIcon;
    Ref<Image> CurrentExp, ExpectExp; // parts of the stage, now and then
    Ref<Text> Text_SkillName, Text_SkillGrade, Text_CurrentLevel, Text_CurrentExp, Text_ExpectLevel, Text_ExpectExp,
        Text_HoldExp, Text_CurValue;
    Ref<Text> Text_CurrentGain, Text_ExpectGain; // what the stages add to the damage
    Ref<Slider_Animation> _slider_Animation_GrowExp;

    SkillGrowUpCon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    int Need(int stage) const; // 0 past the last one
    int Stages() const;
    std::string Gain(int stage) const;
    void LevelCheck(float checkVal);
    void ShowStages(int now, int reached);

    const _TextData_SkillproficiencyInfo* skillInfo = nullptr;
    int currentIdx = 0;
    int needExp = 0;                  // up to the highest stage
    int useExp = 0;                   // chosen
    int skillAttemptUpgradeLevel = 0; // the stage that this reaches
};
