#include "ui/inventory/HeldCell.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "ui/framework/ShowPart.h"
#include "ui/items/ListItem_Item_S.h"

void HeldCell::Find(Vector2 point, const SceneObject& layer) {
    for (const PointerHit& hit : Pointer::HitsUnder(point)) {
        if (!hit.Object->IsChildOf(layer)) return;
        if (Ref<ListItem_Item_S> found = hit.Object->GetComponent<ListItem_Item_S>()) {
            Cell = found;
            return;
        }
    }
}

bool HeldCell::HasRing() const {
    return Cell && Cell->_Image_Time;
}

bool HeldCell::Hold(float seconds) {
    constexpr float beforeRing = 0.25f; // so that taps don't show it
    time += Clock::FrameTime();
    if (time >= beforeRing) {
        ShowPart(Cell->_Image_Time, true);
        Cell->_Image_Time->SetFillAmount(2 * (time - beforeRing));
    }
    if (time < seconds) return false;
    Restart();
    HideRing();
    return true;
}

void HeldCell::HideRing() {
    if (!HasRing()) return;
    ShowPart(Cell->_Image_Time, false);
    Cell->_Image_Time->SetFillAmount(0);
}

void HeldCell::Drop() {
    Restart();
    if (!HasRing()) return;
    HideRing();
    Cell = nullptr;
}
