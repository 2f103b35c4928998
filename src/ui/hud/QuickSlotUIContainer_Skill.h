// The bar that only takes skills, beside the common one. It has three pages with three places each, and the page in
// view is the preset in use; the game state keeps what lies there.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/widgets/AutoUseSlot.h"

class CoolTimeImage;
class ItemIcon_New;
class Text;

// A place of it.
class QuickSlotBtn_Skill : public AutoUseSlot {
public:
    void ClickSlot(); // the player has pressed it
    void QuickSlotInit();
    void SetCool();

    // --- The server keeps which ones use themselves: On and Off ask, Set… shows its answer.
    void AutoOn() override;
    void AutoOff() override;
    void SetAuto(bool isOn);

    Ref<ItemIcon_New> ItemIcon;
    Ref<SceneObject> Image_Eff; // a skill is being chosen that can lie here
    Ref<SceneObject> Image_Auto_Possible, Image_Auto_OnBar;
    Ref<CoolTimeImage> Image_OwnCool, Image_TypeCool, Image_WholeCool;
    int SkillIndex = 0, SlotNum = 0;
    bool bQuickSlotAuto = false;

    QuickSlotBtn_Skill() : AutoUseSlot(Steps::None) {}

protected:
    void Enabled() override;

private:
    void AskForAuto(bool isOn) const;
};

class QuickSlotUIContainer_Skill : public Component {
public:
    static Ref<QuickSlotUIContainer_Skill> OfScreen(); // none before there is a main screen

    void SetSlot();
    void SetEachSlot(int key);
    void SetCool();
    void SetSlotStatus_Skill(int skillIndex, int kind = 0); // marks the places that can take it; kind 0: all
    void ClickSlot(QuickSlotBtn_Skill& slot) const;         // casts what lies there

    List<Ref<QuickSlotBtn_Skill>> QuickSlotBtn; // by the place's number
    List<Ref<SceneObject>> Pages;
    Ref<Text> Text_Page;

    QuickSlotUIContainer_Skill() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void ShowPage(); // nothing while no skill lies in any place and none is being chosen
};
