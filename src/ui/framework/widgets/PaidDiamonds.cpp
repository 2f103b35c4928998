/*
 * Writes an amount on a label, and again only when it has changed.
 */
#include "ui/framework/widgets/PaidDiamonds.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(PaidDiamonds, Component, FIELDS(), ACTIONS())

void PaidDiamonds::Enabled() {
    // Makes Step write the text even if the amount is the same as before.
    shown = -1;
    Step();
}
void PaidDiamonds::Step() {
    if (!GameMain::Instance) return;
    if (shown == Game().rubies) return;
    const Ref<Text> label = Object().GetComponentInChildren<Text>(true);
    if (!label) return; // the object is still being made
    // Noted only once there is a label; until then Step tries again.
    shown = Game().rubies;
    label->SetText(PriceLook::PaidDiamondsHeld());
}
