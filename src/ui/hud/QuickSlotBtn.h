// A slot for an item or a skill: its icon, its cool-downs, and whether it is used automatically.
#pragma once

#include "ui/framework/widgets/AutoUseSlot.h"
#include "ui/items/LifeLeft.h"

class Image;
class ItemIcon_New;
class Text;
namespace HeldSkills {
struct CoolDowns;
}

class QuickSlotBtn : public AutoUseSlot {
public:
    // --- What it shows (QuickSlotBtn.cpp)
    void ClickSlot();     // the player has pressed it
    void QuickDelete();   // empties the slot
    void QuickSlotInit(); // the same, and marks it if the player is choosing a slot for something

    // --- Cool-downs, and how long an item still exists (QuickSlotBtn_CoolTime.cpp)
    void SetCool(); // covers the slot until its item or skill can be used again
    void StopCoolTime();
    void StartRemainTimeUpdate();
    void StopRemainTimeUpdate();
    void SetRemainTime(); // writes it now

    // --- Automatic use (QuickSlotBtn_Auto.cpp). AutoOn and AutoOff ask the server, SetAuto… shows its answer
    void AutoOn() override;
    void AutoOff() override;
    void SetAutoOn();
    void SetAutoOff();
    void AutoQuickSlotNotUse();
    // Whether automatic use can begin now. bQuickSlotAuto_Able tells whether it is possible at all.
    bool CheckCanAuto_Item() const; // true unless the item is cooling down
    bool CheckCanAuto_Skill() const;

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Order, _Text_Time, _Text_RemainTime;
    Ref<SceneObject> Sign_Free; // shown if something can be put here
    Ref<SceneObject> Image_Eff, Image_Release, Image_Empty, Image_Auto_Possible, Image_Auto_OnBar;
    // Cover the slot during its own cool-down, that of its group, and the pause after any skill.
    Ref<Image> Image_OwnCool, Image_TypeCool, Image_WholeCool;
    Ref<SceneObject> TrailObj; // can be null
    uint64_t ItemUnique = 0;   // the item in the slot; 0 if there is a skill
    int SlotNum = 0;
    int SlotType = 0;                 // of an item, an ItemDetailType
    int iGroupNumber = 0;             // buffs of items with the same number replace each other
    bool bQuickSlotAuto_Able = false; // this can be used automatically
    bool bQuickSlotAuto = false;      // automatic use is on

    QuickSlotBtn() : AutoUseSlot(Steps::None) {}

protected:
    void Created() override { StopCoolTime(); }
    void Enabled() override;

private:
    Ref<class QuickSlotUIContainer> Bar() const;
    Routine CoolDown();
    HeldSkills::CoolDowns Waits() const;
    // Shows the first wait that isn't over; several covers would hide the picture. False if all are over.
    bool ShowFirstOf(const HeldSkills::CoolDowns& waits);
    void Sink(bool down); // a slot with automatic use stands a little lower

    bool isDown = false;
    float fRemainCoolT = 0, fOriginCoolT = 0; // of the shown wait: the seconds that are left, and all
    RunningRoutine coolRoutine;
    LifeLabel remainTime;
};
