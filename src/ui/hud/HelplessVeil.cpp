#include "ui/hud/HelplessVeil.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "world/control/PlayerControl.h"

COMPONENT(HelplessVeil, Component, FIELDS(Moves, Veil), ACTIONS())

void HelplessVeil::Step() {
    const Ref<PlayerControl> control = GameMain::Instance ? Game().playerControl : nullptr;
    ShowPart(Veil, control && (Moves ? control->IsMoveStun() : control->IsStun()));
}
