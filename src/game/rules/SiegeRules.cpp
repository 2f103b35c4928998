#include "game/rules/SiegeRules.h"

#include "game/GameMain.h"
#include "map/MapManage.h"
#include "protocol/enums/Hud.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool SiegeRules::IsOwnSide(const Clickable& who) {
    return IsOnCastleMap() && Game().signBoardCheck ? who.isCastleOutSide : who.isOurSide;
}

std::string SiegeRules::WhyNotStrike(const Clickable& who) {
    const auto* npc = dynamic_cast<const NPC*>(&who);
    const int index = npc ? npc->Index() : 0;
    if (IsGate(index) && Game().Base_SiegeState == Siege_State::Eve) return "UI.SIEGE.ERROR.MSG.27";
    if (IsSacredObject(index) && Game()._FieldObjectManage->GetMyPC()->CastleBuff_Check())
        return "UI.SIEGE.ERROR.MSG.20";
    return IsOwnSide(who) ? "UI.SIEGE.ERROR.MSG.22" : "";
}
