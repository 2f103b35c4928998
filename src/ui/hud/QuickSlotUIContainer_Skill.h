// The bar for skills only, beside the common one. It has three pages with three slots each. The visible page is the
// preset in use, and the game state stores what the slots hold.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/widgets/AutoUseSlot.h"

class CoolTimeImage;
class ItemIcon_New;
class Text;
enum class SkillColumn : int32_t;

// A slot of this bar.
class QuickSlotBtn_Skill : public AutoUseSlot {
public:
    void ClickSlot(); // the player has pressed it
    void QuickSlotInit();
    void SetCool();

    // --- Automatic use. AutoOn and AutoOff ask the server, SetAuto shows its answer
    void AutoOn() override;
    void AutoOff() override;
    void SetAuto(bool isOn);

    Ref<ItemIcon_New> ItemIcon;
    Ref<SceneObject> Image_Eff; // shown if the skill that is being chosen can be put here
    Ref<SceneObject> Image_Auto_Possible, Image_Auto_OnBar;
    Ref<CoolTimeImage> Image_OwnCool, Image_TypeCool, Image_WholeCool;
    int SlotNum = 0;
    bool bQuickSlotAuto = false;

    QuickSlotBtn_Skill() : AutoUseSlot(Steps::None) {}

protected:
    void Enabled() override;

private:
    void AskForAuto(bool isOn) const;
};

class QuickSlotUIContainer_Skill : public Component {
public:
    static Ref<QuickSlotUIContainer_Skill> OfScreen(); // null while there is no main screen

    void SetSlot();
    void SetEachSlot(int key);
    void SetCool();
    // Marks the slots that can take this skill: those of its column, or all without one.
    void SetSlotStatus_Skill(int skillIndex, std::optional<SkillColumn> column = {});
    void ClickSlot(QuickSlotBtn_Skill& slot) const; // casts the skill in this slot

    List<Ref<QuickSlotBtn_Skill>> QuickSlotBtn; // in the order of their numbers
    List<Ref<SceneObject>> Pages;
    Ref<Text> Text_Page;

    QuickSlotUIContainer_Skill() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void ShowPage(); // hides the bar while all its slots are empty and no skill is being chosen

    bool isChoosing = false; // a slot is being chosen for a skill
};
