#include "game/rules/AttackRules.h"

#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/rules/SiegeRules.h"
#include "map/MapManage.h"
#include "protocol/enums/Hud.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Places for fights lie on safe ground, too.
bool IsOnSafeGround() {
    return CurrentGround() == enum_PVP::SafeGround && Game().GetCurrentTileType().find("PVP") == std::string::npos;
}

const char* WhyNotPlayer(const Clickable& player, AttackWay way) {
    if (!Game().bPkMode()) return "SYSTEM.PKMODE.OFF";
    if (Game().CheckPartyFieldUnique(player.unique)) return "SYSTEM.CANT.ATTACK.PARTY";
    switch (way) {
    case AttackWay::Blow: return nullptr; // on safe ground the server refuses it
    case AttackWay::Skill: return IsOnSafeGround() ? AttackRules::SafeGround : nullptr;
    case AttackWay::Hunt: return AttackRules::SparesOwnClan(player) ? "UI.PlayerControl.ERROR.MSG.3" : nullptr;
    }
    return nullptr;
}

const char* WhyNotInSiege(const Clickable& target, AttackWay way) {
    const auto* npc = dynamic_cast<const NPC*>(&target);
    const int index = npc ? npc->Index() : 0;
    if (SiegeRules::IsGate(index) && Game().Base_SiegeState == Siege_State::Eve) return "UI.SIEGE.ERROR.MSG.27";
    if (SiegeRules::IsSacredObject(index) && Game()._FieldObjectManage->GetMyPC()->CastleBuff_Check())
        return "UI.SIEGE.ERROR.MSG.20";
    // Skills spare players of the own faction as well as those of the own side of the siege.
    const bool isSpared =
        way == AttackWay::Skill && !npc ? target.isOurSide || target.isCastleOutSide : SiegeRules::IsOwnSide(target);
    return isSpared ? "UI.SIEGE.ERROR.MSG.22" : nullptr;
}
} // namespace

const char* AttackRules::WhyNot(const Clickable& target, AttackWay way) {
    const char* refusal = target.myType == CharacterType::PC ? WhyNotPlayer(target, way) : nullptr;
    if (refusal) return refusal;
    return IsOnCastleMap() ? WhyNotInSiege(target, way) : nullptr;
}

bool AttackRules::SparesOwnClan(const Clickable& target) {
    const uint32_t clan = ClanOf(dynamic_cast<const PC*>(&target));
    const Int3& tile = Game().playerControl->requestedTile;
    return clan != 0 && clan == ClanOf(Game()._FieldObjectManage->GetMyPC()) && !Game().PVPTileCheck(tile.X, tile.Y) &&
           !IsOnMap(enum_MapType::LawnesslessDungeon);
}

bool AttackRules::AlwaysStrikes() {
    const Ref<PC> own = OwnCharacter();
    return !own || own->job == PCJob::SwordsMan || own->job == PCJob::Archer;
}
bool AttackRules::StrikesPlainly() {
    return AlwaysStrikes() || !Settings::Attack_OnlySkills.IsOn();
}
