/*
 * Turns the end of a drag into a swipe in one of four directions and hands it to the virtual
 * methods of the bar. Swipes up or down find a slot and switch its automatic use. Swipes to the
 * side either turn the scroller's page here or ask the server for another preset, depending on the
 * class.
 */
#include "ui/framework/widgets/SwipeBar.h"

#include "engine/ui/PageScroller.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/SkillBars.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"

COMPONENT(SwipeBar, Component, FIELDS(), ACTIONS())
COMPONENT(EventSystem_DragEnd, SwipeBar, FIELDS(), ACTIONS())
COMPONENT(EventSystem_DragEnd_Skill, SwipeBar, FIELDS(), ACTIONS())
COMPONENT(EventSystem_DragEnd_PassiveSkill, SwipeBar, FIELDS(), ACTIONS())
COMPONENT(EventSystem_DragEnd_Tuto, SwipeBar, FIELDS(), ACTIONS())

void SwipeBar::Created() {
    if (!ScrollSnap) ScrollSnap = GetComponent<PageScroller>();
}

void SwipeBar::OnBeginDrag(PointerData&) {
    // Remembered now, because the scroller may have changed its page by the time the drag ends.
    if (ScrollSnap) pageBefore = ScrollSnap->CurrentPage();
}

void SwipeBar::OnEndDrag(PointerData& pointer) {
    Vector2 way = (pointer.Position - pointer.PressPosition).Normalized();
    // The longer direction wins: 60 to the right and 30 up is a swipe to the right. An exact
    // diagonal counts as up or down.
    if (std::abs(way.X) > std::abs(way.Y))
        SwipeSideways(way.X > 0);
    else
        SwipeUpOrDown(way.Y > 0, pointer);
}

Ref<AutoUseSlot> SwipeBar::SlotAt(const PointerData& pointer) const {
    if (pointer.Pressed)
        if (Ref<AutoUseSlot> slot = pointer.Pressed->GetComponentInParent<AutoUseSlot>()) return slot;
    // Reached when the press hit no slot, such as a gap between two. Without a page the whole bar
    // is searched.
    const Ref<SceneObject> page = ScrollSnap ? ScrollSnap->Page(ScrollSnap->CurrentPage()) : nullptr;
    const SceneObject& around = page ? *page : Object();
    Ref<AutoUseSlot> nearest;
    float least = 0;
    for (const Ref<AutoUseSlot>& slot : around.GetComponentsInChildren<AutoUseSlot>()) {
        auto corners = slot->Object().Rectangle()->WorldCorners();
        // The middle between two opposite corners is the centre of the slot. The distance is taken
        // from where the press began, not from where the swipe ended.
        float distance = Vector2::Distance(((corners[0] + corners[2]) / 2).XY(), pointer.PressPosition);
        // The first slot is taken whatever its distance, as least means nothing until then; of two
        // equally near slots the earlier one stays.
        if (nearest && distance >= least) continue;
        nearest = slot;
        least = distance;
    }
    return nearest;
}

static void SwitchAuto(const Ref<AutoUseSlot>& slot, bool up) {
    if (slot && up) slot->AutoOff();
    if (slot && !up) slot->AutoOn();
}
void EventSystem_DragEnd::SetScorllSnap(const Ref<PageScroller>& snap) {
    ScrollSnap = snap;
    bTutorial = true;
}
void EventSystem_DragEnd::SwipeSideways(bool toRight) {
    if (bTutorial || !ScrollSnap) return;
    // A frame later, since the scroller handles the end of the drag, too, and would stay on its page after a short one.
    int page = pageBefore + (toRight ? -1 : 1);
    // The page is captured by value, so a new drag that changes pageBefore doesn't affect this
    // turn. From page 2, a swipe to the right goes to 1, one to the left to 3.
    After("turn", 0, [this, page] { ScrollSnap->GoToPage(page); });
}
void EventSystem_DragEnd::SwipeUpOrDown(bool up, const PointerData& pointer) {
    if (up && bTutorial) return;
    // The tutorial takes the first slot below this object, wherever the press was.
    Ref<AutoUseSlot> slot = bTutorial ? Object().GetComponentInChildren<AutoUseSlot>(true) : SlotAt(pointer);
    if (!slot) return;
    SwitchAuto(slot, up);
    Game().SoundEffect(up ? "Sound_UI_QuickSlot_Up" : "Sound_UI_QuickSlot_Down");
}

// Asks the server for the preset before or after this one. The bar turns its page when the answer comes.
static void AskForPreset(SkillBars::Preset kind, int now, int count, bool toRight) {
    const int wanted = now + (toRight ? -1 : 1);
    // The presets don't wrap around: at 0 a swipe to the right asks for -1, and nothing is sent.
    // The same holds past the last one, and while the lock is set.
    if (wanted >= 0 && wanted < count && !Requests::IsLocked(UILock::RegistQuickSlot))
        Game().networkMain->SendSelectSkillPreSet(wanted, kind);
}
void EventSystem_DragEnd_Skill::SwipeSideways(bool toRight) {
    // Counts from the preset that the game has selected, not from pageBefore.
    AskForPreset(SkillBars::PageOfBar, Game().selectedQuickSlot_Skill, SkillBars::Pages, toRight);
}
void EventSystem_DragEnd_Skill::SwipeUpOrDown(bool up, const PointerData& pointer) {
    SwitchAuto(SlotAt(pointer), up);
}
void EventSystem_DragEnd_PassiveSkill::SwipeSideways(bool toRight) {
    // This class leaves SwipeUpOrDown empty, so only swipes to the side have an effect.
    AskForPreset(SkillBars::PassiveSet, Game().selectedQuickSlot_PassiveSkill, SkillBars::PassiveSets, toRight);
}

void EventSystem_DragEnd_Tuto::SwipeUpOrDown(bool up, const PointerData& pointer) {
    SwitchAuto(SlotAt(pointer), up);
}
