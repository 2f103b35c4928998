// The defenders whom the owner of a castle improves.
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "ui/older/castles/CastleUIContainer.h"

void DefenderRaised(const SP_CastleProcess& packet) {
    const int defender = packet._i32Value2, level = packet._i32Value3;
    // Changes the level only if the castle's levels are already known. Creating an entry here
    // would make ReceiveCastleUpgradeInfo take the castle as known and ignore the full list.
    if (auto* levels = Game().dic_CastleUpgradeInfo.Find(packet._i32CastleIndex)) levels->Set(defender, level);
    const Ref<CastleUIContainer> window = OlderCastles();
    if (window && IsShown(window->CastleManageContainer->CastleUpgradeObj))
        window->CastleManageContainer->UpgradeDataResult();
}
