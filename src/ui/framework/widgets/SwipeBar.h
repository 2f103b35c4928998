// Swipes over the quick slots: a swipe to the side changes the page or set, a swipe up or down switches the automatic
// use of a slot.
#pragma once

#include "engine/Component.h"
#include "engine/ui/PointerHandlers.h"
#include "ui/framework/widgets/AutoUseSlot.h"

class PageScroller;

class SwipeBar : public Component, public BeginDragHandler, public DragHandler, public EndDragHandler {
public:
    Ref<PageScroller> ScrollSnap; // if the layout names none, the one on the same object

    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& /*pointer*/) override {}
    void OnEndDrag(PointerData& pointer) override;

protected:
    SwipeBar() : Component(Steps::None) {}
    void Created() override;
    virtual void SwipeSideways(bool /*toRight*/) {}
    virtual void SwipeUpOrDown(bool /*up*/, const PointerData& /*pointer*/) {}
    // The slot under the press, or else the nearest slot of the page in view; null if it has none.
    Ref<AutoUseSlot> SlotAt(const PointerData& pointer) const;
    int pageBefore = 0; // the page in view when the drag began
};

// The bar of items and skills: a swipe to the side turns its pages.
class EventSystem_DragEnd : public SwipeBar {
public:
    // For a single slot that the tutorial points at: from now on a swipe can only switch on its automatic use, and
    // turns no page.
    void TeachAutoUse(const Ref<PageScroller>& pages) { SetScorllSnap(pages); }
    void SetScorllSnap(const Ref<PageScroller>& snap); // the same

protected:
    void SwipeSideways(bool toRight) override;
    void SwipeUpOrDown(bool up, const PointerData& pointer) override;

private:
    bool bTutorial = false;
};

// The bar that only takes skills: a swipe to the side asks the server for the preset before or after.
class EventSystem_DragEnd_Skill : public SwipeBar {
protected:
    void SwipeSideways(bool toRight) override;
    void SwipeUpOrDown(bool up, const PointerData& pointer) override;
};

// The bar of skills that are always on: a swipe to the side asks the server for their set before or after.
class EventSystem_DragEnd_PassiveSkill : public SwipeBar {
protected:
    void SwipeSideways(bool toRight) override;
};

// A single slot during a lesson about its automatic use: a swipe up or down switches that, and one to the side does
// nothing.
class EventSystem_DragEnd_Tuto : public SwipeBar {
protected:
    void SwipeUpOrDown(bool up, const PointerData& pointer) override;
};
