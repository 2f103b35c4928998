// The older window of skills: those of the player's class, what each of them does, and points to raise them.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Image;
class ScrollView;
class SkillDetailUIContainer;
class SkillListItem;
class Text;

class SkillUIContainer : public Component {
public:
    void Open();
    void Close();
    void CloseClick();          // asks first what to do with points that aren't spent yet
    void SetSkilllist(int tab); // tab: an OlderSkills::Tab
    void SkillListUpdate() { SetSkilllist(CurTab); }
    void ClickSkill(const Ref<SkillListItem>& listItem); // the first press chooses the skill, the next one uses it
    void DeSelect();
    void SetText(int bonusSP); // shows how many points for skills are left
    void SetCool();            // shows which skills can't be used yet

    List<Ref<::SkillListItem>> SkillListItem;
    List<Ref<SceneObject>> Image_Tab;
    Ref<::SkillDetailUIContainer> SkillDetailUIContainer;
    Ref<SceneObject> Image_Selected;
    Ref<Text> Text_SkillPoint;
    Ref<::ScrollView> ScrollRect;
    int SelectSkillIndex = 0, CurTab = 0; // the chosen skill, 0 for none; the tab

    SkillUIContainer() : Component(Steps::None) {}

private:
    void Choose(const Ref<::SkillListItem>& row);
    void Use(const Ref<::SkillListItem>& row);
};

// The panel for one skill.
class SkillDetailUIContainer : public Component {
public:
    void SkillDetailOpen(int keyIndex); // keyIndex: the skill
    void PlusClick();                   // adds a point
    void CancelClick();                 // takes back the points that aren't spent yet
    void ApplyClick();                  // spends the points
    void ClickAcquireInfo();            // tells where the skill's book comes from
    void CloseClick();                  // asks first what to do with points that aren't spent yet
    void Close();                       // gives up points that aren't spent yet
    // The player wants to do something else (then). If there are points that aren't spent yet, this first asks whether
    // to spend them; if he does, `then` follows when the server has raised the skill.
    void AskToApply(Callback<void()> then);
    void Apply(Callback<void()> after); // spends the points; after: called when the server has raised the skill
    void ShowPoints();                  // how many points are left, and what they allow

    Ref<Text> Text_Name, Text_TopExplain, Text_SkillLv;
    Ref<Image> Button_Apply, Button_Cancel;
    Ref<Button> Button_Plus;
    Ref<SceneObject> ActiveSkillBtnContainer;   // the buttons for a learned skill
    Ref<SceneObject> InActiveSkillBtnContainer; // those for a skill that the player hasn't learned
    Ref<::ScrollView> ScrollRect;
    int SkillIndex = 0, SkillLv = 0; // the skill, and its level without the added points
    int UpgradePoint = 0;            // points that the player has added but not spent yet

    SkillDetailUIContainer() : Component(Steps::None) {}

private:
    void ShowSkill(); // with the level that the added points would bring
    void SetBtn();
};
