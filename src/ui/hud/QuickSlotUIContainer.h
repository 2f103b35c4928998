// The bar of item and skill shortcuts on the main screen. The game state keeps what each place holds, as the server has
// told it; every rebuild starts from there. The bar has two halves, each with pages of four.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/HeldRow.h"
#include "ui/hud/QuickSlotBtn.h"

class ItemIcon_New;
class ItemLiveData_New;
class PageScroller;
class UICon_Mugong_New;
class _TextData_SKillInfo_New;
struct QuickSlot_Info;

class QuickSlotUIContainer : public Component {
public:
    // --- What the places show (QuickSlotUIContainer.cpp)
    void SetSlot();
    void SlotInit();
    static void QuickSlotEmpty(uint64_t unique, int itemID); // used up: its places wait for the next one
    static void QuickSlotDelete(uint64_t unique);            // gone: its places hold nothing any more
    void QuickSlotSkillEmpty(int iSkillIndex);
    void NumberPlaces(bool on);

    // --- Putting something on the bar, and using it (QuickSlotUIContainer.cpp)
    void SetSlotStatus(uint64_t unique);      // this item can be put on a place now; 0 ends it
    void SetSlotStatus_Skill(int skillIndex); // the same for a skill
    void SetSlotStatus_Release(bool on);      // marks what can be taken away
    void ClickSlot(const Ref<::QuickSlotBtn>& slot);
    void ClickShownSlot(int place); // of those in view, from 0
    void RegistResult(const SP_QuickSlot& receive);
    bool IsRegisting() const { return iInvenSelectedUnique != 0 || iSkillSelectedIndex != 0; }
    void ClickSlot_Skill(const Ref<::QuickSlotBtn>& slot); // casts it

    // --- Cool-downs, on the pages that can be seen (QuickSlotUIContainer_Pages.cpp)
    void SetCool(const _TextData_SKillInfo_New* used = nullptr);
    void ChangePage(const Ref<PageScroller>& scroller);
    void ChangePageEnd(const Ref<PageScroller>& scroller);

    // --- Automatic use (QuickSlotUIContainer_Auto.cpp)
    void AllAutoOff();
    int FindType(int itemIndex) const;                 // ItemDetailType; -1 for an unknown item
    void AllBuffAutoStart(const ::QuickSlotBtn& slot); // on all other places that hold the same item
    // Ends the automatic use of other items of that group.
    void AutoOffGroup(uint64_t unique, int iGroupNum);

    List<Ref<::QuickSlotBtn>> QuickSlotBtn; // by the place's number
    uint64_t iInvenSelectedUnique = 0;
    int iSkillSelectedIndex = 0;
    Ref<SceneObject> Page_01;
    Ref<PageScroller> QuickSlotUIContainer_Left, QuickSlotUIContainer_Right;

    static constexpr int SlotsOnPage = 4;

protected:
    void Created() override;
    void Started() override;
    void Step() override; // to hold a place switches its automatic use

private:
    void SetEachSlot_New(int key); // but for its cool-down
    void ShowItem(int key, const QuickSlot_Info& info);
    void GoOnWith(const ItemLiveData_New& next, int key, const QuickSlot_Info& usedUp);
    void ShowSkill(int key, const QuickSlot_Info& info);
    void ShowAuto(::QuickSlotBtn& slot, bool isPossible, bool isOn);
    void TellAutomaticUse(int key); // to who lays his first skill
    bool OnShownPage(int slot) const;
    void ForHalf(const Ref<PageScroller>& scroller, const std::function<void(::QuickSlotBtn&, bool shown)>& call);
    void ShowEmpty(int key, const std::function<void(ItemIcon_New& icon)>& show);
    void MarkTargets(bool on);
    void Use(const Ref<::QuickSlotBtn>& slot, const QuickSlot_Info& info);
    void ForgetChosen(int key);
    void LaySkill(UICon_Mugong_New& window, int key, int skill); // where the skill window asks for a place
    void PutItem(int slot, QuickSlot_Info& info, const SP_QuickSlot& told);
    void TakeAway(int slot, QuickSlot_Info& info); // the server has done it

    struct HeldSlot : HeldPress {
        Ref<::QuickSlotBtn> Follow(const SceneObject& bar);
    } held;
    bool hasToldOfAuto = false;
    Dictionary<int, uint64_t> asked; // the stacks with which places go on, until the server has answered
};
