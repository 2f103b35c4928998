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

// Its panel for the chosen skill: all stages with what they add.
class SkillUpgradeCon : public Component {
public:
    void SkilInfoSet(int index); // nothing changes for a skill that the table lacks
    void ClickUpgrade();         // asks how much to spend
    void ClickReset();           // takes all stages back; that costs an item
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
    void WriteColumns(const _TextData_SkillproficiencyInfo& row, int present); // -1 when the skill isn't held

    int currentIdx = 0;
    int resetItemCount = 0; // charms that take the stages back
};

class UICon_SkillUpgrade : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickSubTab(int tab); // 0 all grades, then from the highest down
    void SetSkillsEachGrade(int grade);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void Choose(int skill); // wherever it stands in the list

    // --- The server has told what a skill has gained
    void ShowTraining(int skill);            // has changed: its row, and the details
    void RefreshSkill(int targetSkillIndex); // only its row
    void CloseQuestion();                    // how much it is to get: it has its answer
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
    void PlaceFrame(const Ref<SceneObject>& row);
};
