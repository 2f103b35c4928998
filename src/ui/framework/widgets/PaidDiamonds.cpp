#include "ui/framework/widgets/PaidDiamonds.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(PaidDiamonds, Component, FIELDS(), ACTIONS())

void PaidDiamonds::Enabled() {
    shown = {-1, -1};
    Step();
}
void PaidDiamonds::Step() {
    if (!GameMain::Instance) return;
    const std::pair<int64_t, int64_t> held{Game().rubies, Game().freeDia};
    if (shown == held) return;
    const Ref<Text> label = Object().GetComponentInChildren<Text>(true);
    if (!label) return; // the object is still being made
    shown = held;
    label->SetText(PriceLook::PaidDiamondsHeld());
}
