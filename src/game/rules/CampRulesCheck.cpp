#include "game/rules/CampRulesCheck.h"

#include "game/GameMain.h"
#include "map/MapManage.h"
#include "protocol/enums/Maps.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
PCPartisan_2914K OwnFaction() {
    const Ref<PC> own = OwnCharacter();
    return own ? own->partisan_2914K : PCPartisan_2914K::Neutrality;
}
bool IsLord() {
    const Ref<PC> own = OwnCharacter();
    return own && own->campgrade_2914K == PCCampGrade_2914K::Lord;
}
// The target as a player if he stands in a disputed zone, where the rules of the factions hold; null for any other
// target.
const PC* PlayerInDispute(const Clickable* target) {
    return CurrentGround() == enum_PVP::DisputeGround ? dynamic_cast<const PC*>(target) : nullptr;
}
} // namespace

// --- Belonging to a faction

// How long the last change was ago is checked by the server (ReQuest_Select_Partisan_CoolCheck).
const char* CampRulesCheck::WhyNotJoin(PCPartisan_2914K faction) {
    if (faction == OwnFaction()) return "NetworkMain.ReQuest_Select_Partisan.1431.60";
    if (!MunpaJoinCheck() || !Game().dicPartyMember.Empty()) return "UI.CAMP.ERROR.IN_PARTY";
    if (!Game().bCampTimeRemaining) return "UI.CAMP.ALARM.MSG2"; // the week's contribution is being counted
    if (IsLord()) return "UI.CAMP.ERROR.LORD";
    if (CurrentGround() == enum_PVP::DisputeGround) return "UI.CAMP.ERROR.IN_DISPUTE";
    // Members of a clan keep their faction, but can still choose a first one.
    return PartisanCheck() && OwnClanUnique() != 0 ? "ChangePartisanError_OnMunpa" : nullptr;
}
bool CampRulesCheck::PartisanCheck() {
    return OwnFaction() != PCPartisan_2914K::Neutrality;
}
bool CampRulesCheck::CalculateContributionCheckOrder() {
    return Game().bCampTimeRemaining && PartisanCheck();
}
bool CampRulesCheck::MunpaJoinCheck() {
    const Ref<PC> own = OwnCharacter();
    return own && own->munpaInfo;
}

// --- Other players

bool CampRulesCheck::DisputeZoneSameCampPK(PCPartisan_2914K faction, const Clickable* target) {
    const PC* player = PlayerInDispute(target);
    return !player || player->partisan_2914K != faction;
}
bool CampRulesCheck::DisputeZoneCampParty(PCPartisan_2914K faction, const Clickable* target) {
    const PC* player = PlayerInDispute(target);
    return !player || player->partisan_2914K == faction;
}
bool CampRulesCheck::IsFoe(const PC& player) {
    return CurrentGround() == enum_PVP::DisputeGround && !IsOnCastleMap() && player.myType == CharacterType::PC &&
           player.partisan_2914K != OwnFaction() && !Game().CheckPartyFieldUnique(player.unique) &&
           !Game()._List_CloneUnique.Contains(player.unique);
}
