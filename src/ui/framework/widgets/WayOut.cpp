/*
 * Keeps a shared list of the enabled buttons and weighs all of them again whenever one is enabled
 * or disabled, so the visible button follows the panels that are open. Buttons that share the
 * highest rank are all shown.
 */
#include "ui/framework/widgets/WayOut.h"

#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/LayoutElement.h"
#include "engine/world/Shown.h"

COMPONENT(WayOut, Component, FIELDS(Rank), ACTIONS())

void WayOut::Created() {
    group = GetComponent<CanvasGroup>();
    if (!group) group = Object().AddComponent<CanvasGroup>();
}
void WayOut::Enabled() {
    Shown<WayOut>::Add(this);
    Choose();
}
void WayOut::Disabled() {
    // Removed before the choice, or its own rank could still keep the others hidden.
    Shown<WayOut>::Remove(this);
    Choose();
}

void WayOut::Choose() {
    int highest = 0;
    for (const WayOut* way : Shown<WayOut>::All()) highest = std::max(highest, way->Rank);
    for (const WayOut* way : Shown<WayOut>::All()) {
        if (!way->group) continue;
        way->group->SetAlpha(way->Rank == highest ? 1 : 0);
        way->group->SetTakesTouches(way->Rank == highest);
        // A hidden button takes no room, so its neighbours move up.
        if (const Ref<LayoutElement> room = way->GetComponent<LayoutElement>())
            room->SetIgnoresLayout(way->Rank != highest);
    }
}
