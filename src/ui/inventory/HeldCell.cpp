/*
 * Remembers one cell and how long it has been held. Find picks the cell, Hold adds up frame times
 * and draws the ring, and Drop ends it. Hold uses the cell's ring unchecked, so HasRing must be
 * true before it is called.
 */
#include "ui/inventory/HeldCell.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "ui/draws/ListItem_AlchemyList.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/framework/ShowPart.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/stones/ListItem_Emblem_Equip.h"

template <typename Row>
void HeldRow<Row>::Find(Vector2 point, const SceneObject& layer) {
    for (const PointerHit& hit : Pointer::HitsUnder(point)) {
        if (!hit.Object->IsChildOf(layer)) return;
        const Ref<SceneObject> around = hit.Object->Parent();
        Ref<Row> found = hit.Object->GetComponent<Row>();
        // The row may sit on the object that was hit or on its direct parent, but no higher.
        if (!found && around) found = around->GetComponent<Row>();
        if (found) {
            Cell = found;
            return;
        }
    }
}

template <typename Row>
bool HeldRow<Row>::HasRing() const {
    return Cell && Cell->_Image_Time;
}

template <typename Row>
bool HeldRow<Row>::Hold(float seconds) {
    constexpr float beforeRing = 0.25f; // so that taps don't show it
    time += Clock::FrameTime();
    if (time >= beforeRing) {
        ShowPart(Cell->_Image_Time, true);
        // The ring is empty at 0.25 s and full at 0.75 s, so with a limit of 0.85 s it is full
        // shortly before Hold returns true.
        Cell->_Image_Time->SetFillAmount(2 * (time - beforeRing));
    }
    if (time < seconds) return false;
    Restart();
    HideRing();
    return true;
}

template <typename Row>
void HeldRow<Row>::HideRing() {
    if (!HasRing()) return;
    ShowPart(Cell->_Image_Time, false);
    Cell->_Image_Time->SetFillAmount(0);
}

template <typename Row>
void HeldRow<Row>::Drop() {
    Restart();
    if (!HasRing()) return;
    HideRing();
    Cell = nullptr;
}

// The bodies are in this file, so another kind of row needs a line here, or it won't link.
template class HeldRow<ListItem_Item_S>;
template class HeldRow<ListItem_Upgrade>;
template class HeldRow<ListItem_Emblem_Equip>;
template class HeldRow<ListItem_AlchemyList>;
