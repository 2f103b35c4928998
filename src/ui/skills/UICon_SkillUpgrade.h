// The window in which skills become stronger by the experience that the player has gathered. All skills share one pool
// of it.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class RectTransform;
class ScrollView;
class SkillGrowUpCon;
class Text;
class _TextData_SkillproficiencyInfo;

// The window's panel for the chosen skill: all stages with what they add (SkillUpgradeCon.cpp).
class SkillUpgradeCon : public Component {
public:
    void SkilInfoSet(int index); // shows this skill; ignores one that the table lacks
    void ShowTraining();         // how far it is trained now
    void LightTraining();        // the buttons are pale while there is no experience to spend, or no charm
    void ClickUpgrade();         // asks how much experience to spend
    void ClickReset();           // undoes all stages, which costs an item
    void ClickResetConfirm(bool confirm);
    void MarkStage(int stage);

    Ref<Text> Text_SkillGradeEffScroll, Text_SkillGradeEffValueScroll, Text_SkillGradeEffValuePerScroll;
    Ref<Image> Img_SkillResetButton, Img_SkillLearnButton;
    Ref<SkillGrowUpCon> Confirm_growUp;
    Ref<SceneObject> _SkillUpgradeEff;
    Ref<RectTransform> _RectEffectLine; // marks the present stage
    Ref<ScrollView> _ScrollRect;

    SkillUpgradeCon() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void SkillEffectSet();
    // present: the reached stage, -1 if the skill isn't learned.
    void WriteColumns(const _TextData_SkillproficiencyInfo& row, int present);

    int currentIdx = 0;
    int shownStage = -1; // the stage to which the columns were scrolled; -1: none yet
};

class UICon_SkillUpgrade : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickSubTab(int tab);          // tab 0 shows all grades, tab 1 the highest, and so on down
    void SetSkillsEachGrade(int grade); // lists the skills of this grade; 0: of all
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void Choose(int skill); // chooses this skill and scrolls to it

    void ShowTraining();                     // how far all skills are trained now, in the list and beside it
    void RefreshSkill(int targetSkillIndex); // the same, only in the skill's row

    // --- The server has answered to training
    // Closes the question how much experience to spend, and shows a new stage. Does nothing while the window is closed.
    static void ShowAnswer(int skill, bool hasRisen);
    void SkillLevelUpEffect(int iSkillIndex);

    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> Obj_SubTabSelected;
    Ref<Text> Text_SkillGrowUp, Text_Title;
    Ref<SkillUpgradeCon> Obj_GrowUpCon;
    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> Image_Select_ListItem;
    List<int> List_SkillIndex;
    int currentSkillIdx = 0;

private:
    void SetText();
};
