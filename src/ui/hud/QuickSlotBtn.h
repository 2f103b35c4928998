// One shortcut to an item or a skill: its icon, its cool-downs, and whether it is used automatically.
#pragma once

#include "ui/framework/widgets/AutoUseSlot.h"

class Image;
class ItemIcon_New;
class Text;
class _TextData_SKillInfo_New;
struct SkillData;

class QuickSlotBtn : public AutoUseSlot {
public:
    // --- What it shows (QuickSlotBtn.cpp)
    void ClickSlot(); // the player has pressed it
    void QuickSlotInit();
    void QuickDelete(); // its item has left the inventory

    // --- Cool-downs, and the rest of an item's life (QuickSlotBtn_CoolTime.cpp)
    void SetCool(const _TextData_SKillInfo_New* used = nullptr);
    void StopCoolTime();
    void StartRemainTimeUpdate();
    void StopRemainTimeUpdate();
    void SetRemainTime();

    // --- Automatic use. The server keeps it: On and Off ask, Set… shows its answer. (QuickSlotBtn_Auto.cpp)
    void AutoOn() override;
    void AutoOff() override;
    void SetAutoOn();
    void SetAutoOff();
    void AutoQuickSlotNotUse();
    bool CheckCanAuto_Item() const; // what lies here can be used automatically
    bool CheckCanAuto_Skill() const;

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Order, _Text_Time, _Text_RemainTime;
    Ref<SceneObject> Sign_Free; // something can be laid here
    Ref<SceneObject> Image_Eff, Image_Release, Image_Empty, Image_Auto_Possible, Image_Auto_OnBar;
    Ref<Image> _Image_Time;                                    // fills while it is held
    Ref<Image> Image_OwnCool, Image_TypeCool, Image_WholeCool; // of itself, of its group, after any skill
    Ref<SceneObject> TrailObj;                                 // may be missing
    uint64_t ItemUnique = 0;                                   // one of this and the next is 0
    int SkillIndex = 0;
    int SlotNum = 0;
    int SlotType = 0;                               // ItemDetailType
    int iGroupNumber = 0;                           // buff items of one group replace each other
    bool bQuickSlotAuto_Able = false;               // it can be used automatically
    bool bQuickSlotAuto = false;                    // it is
    float fRemainCoolT = 0, fRemainCoolT_Share = 0; // seconds

    QuickSlotBtn() : AutoUseSlot(Steps::None) {}

protected:
    void Created() override { StopCoolTime(); }
    void Enabled() override;

private:
    Ref<class QuickSlotUIContainer> Bar() const;
    enum Cool { Own, Type, Whole };
    const Ref<Image>& Overlay(Cool cool) const;
    void StartCool(Cool cool, float remaining, float length);
    Routine CoolDown(Cool cool, float remaining, float length);
    bool HasOverlays() const;
    void EndCovers();
    void CoverSkill(const _TextData_SKillInfo_New* used); // for as long as what lies here must wait
    void CoverItem();
    void ShowSkillCool(const SkillData& held, const _TextData_SKillInfo_New& row, int saved,
                       const _TextData_SKillInfo_New* used);
    Routine UpdateRemainTime();
    void Sink(bool down); // an automatic one stands a little lower

    bool isDown = false;
    RunningRoutine coolRoutines[3], remainTimeRoutine;
};
