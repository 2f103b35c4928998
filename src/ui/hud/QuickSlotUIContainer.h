// The bar of shortcuts for items and skills on the main screen. The game state stores what each slot holds, as the
// server has sent it, and the bar shows that. Where a stack is used up, it asks the server for the next one, whenever
// the player's items have changed; nobody else does. It has two halves, and each half has its own pages. `key` is the
// number of a slot, from 0, as the game state and the server have it. One more page, or one more slot, only needs its
// place in the layout. There it also says its number, such as SlotNum=16, so that the others keep theirs.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/Forward.h"
#include "ui/hud/QuickSlotBtn.h"

class ItemIcon_New;
class ItemLiveData_New;
class PageScroller;
struct QuickSlot_Info;

class QuickSlotUIContainer : public Component {
public:
    // --- What the slots show (QuickSlotUIContainer.cpp)
    void SetSlot();  // shows everything anew, and asks for the next stack where one is used up
    void SlotInit(); // numbers the slots and removes their pictures
    static void QuickSlotEmpty(uint64_t unique, int itemID); // the stack is used up; its slots stay for the next one
    void QuickSlotSkillEmpty(int iSkillIndex); // the skill can't be used any more; its slots still show it
    void NumberPlaces(bool on);                // shows or hides the number of each slot

    // --- Putting something on the bar, and using it (QuickSlotUIContainer.cpp)
    void SetSlotStatus(uint64_t unique);      // the player has chosen this item for a slot; 0: no longer
    void SetSlotStatus_Skill(int skillIndex); // the same for a skill
    void SetSlotStatus_Release(bool on);      // true: a press on a slot with an item now empties it
    void ClickSlot(const Ref<::QuickSlotBtn>& slot);
    void ClickShownSlot(int place); // place: counts only the visible slots, from 0
    // The server has changed a slot. isOther: another item or skill was put there.
    void RegistResult(const SP_QuickSlot& receive, bool isOther);
    static Handlers<const SP_QuickSlot&, bool> SlotChanged; // called by RegistResult, before the bar shows the change
    bool IsRegisting() const { return iInvenSelectedUnique != 0 || iSkillSelectedIndex != 0; }
    void ClickSlot_Skill(const Ref<::QuickSlotBtn>& slot); // casts the skill

    // --- Cool-downs on the visible pages (QuickSlotUIContainer_Pages.cpp)
    void SetCool();
    void ChangePage(const Ref<PageScroller>& scroller);
    void ChangePageEnd(const Ref<PageScroller>& scroller);
    bool OnShownPage(int key) const; // false while another page of its half is in view

    // --- Automatic use (QuickSlotUIContainer_Auto.cpp)
    void AllAutoOff();                  // shows that automatic use has ended everywhere; the server is not asked
    static int FindType(int itemIndex); // an ItemDetailType; -1 for an unknown item
    void AllBuffAutoStart(const ::QuickSlotBtn& slot); // also starts it on all other slots with the same item
    // Ends the automatic use of all other items of this group.
    void AutoOffGroup(uint64_t unique, int iGroupNum);

    List<Ref<::QuickSlotBtn>> QuickSlotBtn; // in the order of their numbers
    // What the player has chosen for a slot: an item or a skill, never both. 0: none.
    uint64_t iInvenSelectedUnique = 0;
    int iSkillSelectedIndex = 0;
    Ref<SceneObject> Page_01;
    Ref<PageScroller> QuickSlotUIContainer_Left, QuickSlotUIContainer_Right;

protected:
    void Created() override;
    void Started() override;

private:
    void SetEachSlot_New(int key); // shows what the slot holds, without its cool-down, or goes on with the next stack
    void ShowItem(int key, const QuickSlot_Info& info);
    void GoOnWith(const ItemLiveData_New& next, int usedUp); // in all slots where this item is used up
    void ShowSkill(int key, const QuickSlot_Info& info);
    void ShowAuto(::QuickSlotBtn& slot, bool isPossible, bool isOn);
    void TellAutomaticUse(int key); // tells the player of automatic use when he puts his first skill into a slot
    void ForHalf(const Ref<PageScroller>& scroller, const std::function<void(::QuickSlotBtn&, bool shown)>& call);
    void ShowEmpty(int key, const std::function<void(ItemIcon_New& icon)>& show);
    void MarkTargets(bool on);
    // These two put what the player has chosen into the slot, or take it away if it is there already; false if he has
    // chosen none.
    bool LayItem(int key, const QuickSlot_Info* info);
    bool LaySkill(int key, const QuickSlot_Info* info);
    void ForgetChosen();
    void Use(const Ref<::QuickSlotBtn>& slot, const QuickSlot_Info& info);
    bool IsReleasable(const QuickSlot_Info& info) const;

    bool isReleasing = false; // see SetSlotStatus_Release
    bool hasToldOfAuto = false;
    // Stacks that the server was asked to put into slots, each with the item that is used up there.
    std::set<std::pair<uint64_t, int>> asked;
};
