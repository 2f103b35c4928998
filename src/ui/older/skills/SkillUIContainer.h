// The older window of skills: those of the own class, what each does, and points to raise them.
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
    void CloseClick();          // asks first while points are set aside
    void SetSkilllist(int tab); // an OlderSkills::Tab
    void SkillListUpdate() { SetSkilllist(CurTab); }
    void ClickSkill(const Ref<SkillListItem>& listItem); // chooses it, or uses the chosen one
    void DeSelect();
    void SetText(int bonusSP);

    List<Ref<::SkillListItem>> SkillListItem;
    List<Ref<SceneObject>> Image_Tab;
    Ref<::SkillDetailUIContainer> SkillDetailUIContainer;
    Ref<SceneObject> Image_Selected;
    Ref<Text> Text_SkillPoint;
    Ref<::ScrollView> ScrollRect;
    int SelectSkillIndex = 0, CurTab = 0;

    SkillUIContainer() : Component(Steps::None) {}

private:
    void Choose(const Ref<::SkillListItem>& row);
    void Use(const Ref<::SkillListItem>& row);
};

// The panel for one skill.
class SkillDetailUIContainer : public Component {
public:
    void SkillDetailOpen(int keyIndex);
    void PlusClick();
    void CancelClick();      // takes the points back
    void ApplyClick();       // spends them
    void ClickAcquireInfo(); // where its book comes from
    void CloseClick();
    void Close();
    // For who turns to something else: a yes spends the points first, a no drops them.
    void AskToApply(Callback<void()> then);
    void Apply(Callback<void()> after);

    Ref<Text> Text_Name, Text_TopExplain, Text_SkillLv;
    Ref<Image> Button_Apply, Button_Cancel;
    Ref<Button> Button_Plus;
    Ref<SceneObject> ActiveSkillBtnContainer, InActiveSkillBtnContainer; // for learned ones, and others
    Ref<::ScrollView> ScrollRect;
    int SkillIndex = 0, SkillLv = 0;
    int UpgradePoint = 0; // set aside

    SkillDetailUIContainer() : Component(Steps::None) {}

private:
    void ShowSkill(); // with the points that are set aside
    void SetBtn();
    bool CanRaise() const; // one level more
};
