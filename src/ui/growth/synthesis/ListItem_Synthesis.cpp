/*
 * Passes a press on an occupied place to the enclosing SynthesisPages, which gets the number of
 * the place, not the piece.
 */
#include "ui/growth/synthesis/ListItem_Synthesis.h"

#include "engine/ClassInfo.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/synthesis/SynthesisPages.h"
#include "ui/stones/EightStoneIcon.h"

COMPONENT(ListItem_Synthesis, Component, FIELDS(iSeat, EightStoneIcon, TransformIcon, SuhoIcon), ACTIONS(ClickListItem))

void ListItem_Synthesis::ClickListItem() {
    if (Index == 0) return;
    if (const auto panel = Object().GetComponentInParent<SynthesisPages>()) panel->DeletePageData(iSeat);
}
