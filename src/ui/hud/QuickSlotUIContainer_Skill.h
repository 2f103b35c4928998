// A bar of its own for skills, in pages of three. The server fills it no more: skills lie on the common bar.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/widgets/AutoUseSlot.h"

class Image;
class ItemIcon_New;

// One place of it.
class QuickSlotBtn_Skill : public AutoUseSlot {
public:
    void ClickSlot();
    void SetCool();
    void AutoOn() override;
    void AutoOff() override;
    void SetAutoOn();
    void SetAutoOff(bool bAll);

    Ref<ItemIcon_New> ItemIcon;
    Ref<SceneObject> Image_Bg, Image_Eff, Image_Release, Image_Auto_Possible, Image_Auto_OnBar, TrailObj;
    Ref<Image> Image_OwnCool, Image_TypeCool, Image_WholeCool;
    int SkillIndex = 0, SlotNum = 0;
    bool bQuickSlotAuto_Able = false, bQuickSlotAuto = false;

    static constexpr int FirstNumber = 100; // the server counts these places from here

    QuickSlotBtn_Skill() : AutoUseSlot(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine CoolDown(Ref<Image> overlay, float remaining, float length);
    bool isDown = false;
    void Sink(bool down);
};

class QuickSlotUIContainer_Skill : public Component {
public:
    void SetSlot();
    void SlotInit();
    void SetEachSlot(int key);
    void SetCool(); // of every button
    void SetSlotStatus_Skill(int skillIndex);
    void ClickSlot(const Ref<QuickSlotBtn_Skill>& slot, bool bUserClick);

    List<Ref<QuickSlotBtn_Skill>> QuickSlotBtn;
    int iSkillSelectedIndex = 0;
    Ref<SceneObject> Page_01;

    static constexpr int SlotsOnPage = 3;

    QuickSlotUIContainer_Skill() : Component(Steps::None) {}
};
