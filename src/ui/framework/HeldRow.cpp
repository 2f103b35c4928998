/*
 * Follows one press from the touch that begins it until it is held long enough or dropped. Follow,
 * called once per frame, passes new touches to Find, which remembers row, ring and finger; then it
 * adds up the time and fills the ring. Drop clears the row, the ring and the time together, so a
 * press is either complete or absent.
 */
#include "ui/framework/HeldRow.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"

void HeldPress::Find(const Touch& touch, const SceneObject& layer, RingOf ringOf) {
    Drop();
    for (const PointerHit& hit : Pointer::HitsUnder(touch.Position)) {
        // The first hit outside the layer ends the search, so rows behind it aren't found.
        if (!hit.Object->IsChildOf(layer)) return;
        // The touch may hit a picture on the row instead of the row, so the parent is tried too,
        // but nothing higher.
        for (const Ref<SceneObject>& object : {hit.Object, hit.Object->Parent()}) {
            ring = object ? ringOf(*object) : nullptr;
            if (!ring) continue;
            row = object;
            finger = touch.Finger;
            return;
        }
    }
}

Ref<SceneObject> HeldPress::Follow(const SceneObject& layer, float seconds, RingOf ringOf) {
    constexpr float beforeRing = 0.25f; // seconds before the ring appears, so that short taps don't show it
    for (const Touch& touch : Input::Presses())
        if (touch.Phase == TouchPhase::Began)
            Find(touch, layer, ringOf);
        else if (touch.Phase == TouchPhase::Ended || touch.Phase == TouchPhase::Canceled)
            Drop();
    if (!row || !ring) return nullptr;
    if (const auto list = row->GetComponentInParent<ScrollView>(); list && list->IsDragged()) {
        Drop();
        return nullptr;
    }
    time += Clock::FrameTime();
    if (time >= beforeRing) {
        ShowPart(ring, true);
        // With 0.75 seconds in all, the ring is half full after 0.5: (0.5 - 0.25) / (0.75 - 0.25).
        // `seconds` therefore has to be more than beforeRing.
        ring->SetFillAmount((time - beforeRing) / (seconds - beforeRing));
    }
    if (time < seconds) return nullptr;
    // Drop clears `row`, so it is kept first. As the press is then gone, the same hold isn't
    // reported again in the next frame.
    const Ref<SceneObject> held = row;
    Pointer::CancelTap(finger);
    Drop();
    return held;
}

void HeldPress::Drop() {
    time = 0;
    if (ring) {
        ShowPart(ring, false);
        ring->SetFillAmount(0);
    }
    ring = nullptr;
    row = nullptr;
}
