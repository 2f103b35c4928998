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
// The target as a player if he stands in a disputed zone, where the rules of the factions hold; null for any other
// target.
const PC* PlayerInDispute(const Clickable* target) {
    return CurrentGround() == enum_PVP::DisputeGround ? dynamic_cast<const PC*>(target) : nullptr;
}
} // namespace

// --- Questions of other classes

const char* CampRulesCheck::WhyNotJoin(PCPartisan_2914K faction) {
    if (!CampJoinDispositionCheck(faction)) return "NetworkMain.ReQuest_Select_Partisan.1431.60";
    if (!CampSigningUpCheck()) return "UI.CAMP.ERROR.IN_PARTY";
    if (!CalculateCampChange()) return "UI.CAMP.ALARM.MSG2";
    if (!CampLordCheck()) return "UI.CAMP.ERROR.LORD";
    if (!CampJoinTimeCheck() || !DisputeZoneCampChangeCheck()) return "UI.CAMP.ERROR.IN_DISPUTE";
    return CampRatioCheck() ? nullptr : "ChangePartisanError_OnMunpa";
}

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

bool CampRulesCheck::CalculateContributionCheckOrder() {
    return CalculateCampRank() && CalculateContribution() && PartisanCheck();
}
bool CampRulesCheck::ContributionCheckOrder() {
    return TargetContributionCheck();
}
bool CampRulesCheck::ContentsCheckOrder() {
    return MunpaJoinCheck();
}

bool CampRulesCheck::RulesCheck(CampRules ruleType, DisputeZoneType DisputeType, PCPartisan_2914K faction,
                                const Clickable* target) {
    switch (ruleType) {
    case CampRules::CampJoinAndChange: return CampJoinAndChangeCheckOrder(faction);
    case CampRules::DisputeZone: return DisputeZoneCheckOrder(DisputeType, faction, target);
    case CampRules::Calculate: return CalculateContributionCheckOrder();
    case CampRules::Contribution: return ContributionCheckOrder();
    case CampRules::Contents: return ContentsCheckOrder();
    }
    return false;
}

bool CampRulesCheck::CampJoinAndChangeCheckOrder(PCPartisan_2914K faction) {
    return WhyNotJoin(faction) == nullptr;
}
bool CampRulesCheck::DisputeZoneCheckOrder(DisputeZoneType DisputeType, PCPartisan_2914K faction,
                                           const Clickable* target) {
    switch (DisputeType) {
    case DisputeZoneType::Pk: return DisputeZoneSameCampPK(faction, target);
    case DisputeZoneType::Party: return true;
    }
    return false;
}

// --- Joining and changing

bool CampRulesCheck::CampJoinDispositionCheck(PCPartisan_2914K faction) {
    return faction != OwnFaction();
}
bool CampRulesCheck::CampSigningUpCheck() {
    return MunpaJoinCheck() && Game().dicPartyMember.Empty();
}
int64_t CampRulesCheck::SecondsOfWeek() {
    constexpr int64_t NoWeek = 8 * 86400; // if more time than a week is left, none is running
    const int64_t left = int64_t{Game().campWeekEnds.value_or(0)} - Game().GetTImestampNowRealTime();
    return left > 0 && left < NoWeek ? left : 0;
}
bool CampRulesCheck::bCampTimeRemaining() {
    const std::optional<uint32_t>& end = Game().campWeekEnds;
    if (!end || SecondsOfWeek() > 0) return true; // the server hasn't told yet, or the week runs
    return Game().GetTImestampNowRealTime() >= int64_t{*end} + SecondsToCount; // all is counted, so the next one runs
}
bool CampRulesCheck::CampLordCheck() {
    const Ref<PC> own = OwnCharacter();
    return !own || own->campgrade_2914K != PCCampGrade_2914K::Lord;
}
bool CampRulesCheck::DisputeZoneCampChangeCheck() {
    return CurrentGround() != enum_PVP::DisputeGround;
}
bool CampRulesCheck::CampRatioCheck() {
    return !PartisanCheck() || OwnClanUnique() == 0;
}

// --- Contribution

bool CampRulesCheck::PartisanCheck() {
    return OwnFaction() != PCPartisan_2914K::Neutrality;
}
bool CampRulesCheck::MunpaJoinCheck() {
    const Ref<PC> own = OwnCharacter();
    return own && own->munpaInfo;
}
