#include "world/control/Fighting.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

bool IsFighting() {
    const GameMain& game = Game();
    return (game.playerControl && game.playerControl->AttackButtonStatus()) || AutoPlay::IsOn() ||
           (game._FieldObjectManage && Clock::GameTime() < game._FieldObjectManage->attackedUntil);
}
