// RulesCheck, at the end, has a function for each of its questions, named ...CheckOrder: the list of the steps that
// must all say yes. Each step is a function, too, also where two of them ask for the same today, or one has nothing to
// ask.
#include "game/rules/CampRulesCheck.h"

#include "game/GameMain.h"
#include "map/MapManage.h"
#include "protocol/enums/Maps.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static PCPartisan_2914K OwnFaction() {
    const Ref<PC> own = OwnCharacter();
    return own ? own->partisan_2914K : PCPartisan_2914K::Neutrality;
}
bool CampRulesCheck::PartisanCheck() {
    return OwnFaction() != PCPartisan_2914K::Neutrality;
}

// --- The factions' week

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

// --- Joining

namespace {
bool CampJoinDispositionCheck(PCPartisan_2914K faction) { // it's another faction than his own
    return faction != OwnFaction();
}
// The server has said which clan he belongs to, or that he has none.
bool MunpaJoinCheck() {
    const Ref<PC> own = OwnCharacter();
    return own && own->munpaInfo;
}
bool CampSigningUpCheck() { // he isn't in a party
    return MunpaJoinCheck() && Game().dicPartyMember.Empty();
}
bool CalculateCampChange() { // the week's contribution isn't being counted
    return CampRulesCheck::bCampTimeRemaining();
}
bool CampLordCheck() { // he isn't the lord of his faction, who can't leave it
    const Ref<PC> own = OwnCharacter();
    return !own || own->campgrade_2914K != PCCampGrade_2914K::Lord;
}
bool CampJoinTimeCheck() { // how long ago his last change was, the server checks: ReQuest_Select_Partisan_CoolCheck
    return true;
}
bool DisputeZoneCampChangeCheck() {
    return CurrentGround() != enum_PVP::DisputeGround;
}
// Members of a clan can't change their faction; players without a faction can always choose one.
bool CampRatioCheck() {
    return !CampRulesCheck::PartisanCheck() || OwnClanUnique() == 0;
}
} // namespace

const char* CampRulesCheck::WhyNotJoin(PCPartisan_2914K faction) {
    if (!CampJoinDispositionCheck(faction)) return "NetworkMain.ReQuest_Select_Partisan.1431.60";
    if (!CampSigningUpCheck()) return "UI.CAMP.ERROR.IN_PARTY";
    if (!CalculateCampChange()) return "UI.CAMP.ALARM.MSG2";
    if (!CampLordCheck()) return "UI.CAMP.ERROR.LORD";
    if (!CampJoinTimeCheck() || !DisputeZoneCampChangeCheck()) return "UI.CAMP.ERROR.IN_DISPUTE";
    return CampRatioCheck() ? nullptr : "ChangePartisanError_OnMunpa";
}

// --- Other players

// The target as a player if he stands in a disputed zone, where the rules of the factions hold; null for any other
// target.
static const PC* PlayerInDispute(const Clickable* target) {
    return CurrentGround() == enum_PVP::DisputeGround ? dynamic_cast<const PC*>(target) : nullptr;
}
static bool DisputeZoneSameCampPK(PCPartisan_2914K faction, const Clickable* target) {
    const PC* player = PlayerInDispute(target);
    return !player || player->partisan_2914K != faction;
}
bool CampRulesCheck::DisputeZoneCampParty(PCPartisan_2914K faction, const Clickable* target) {
    const PC* player = PlayerInDispute(target);
    return !player || player->partisan_2914K == faction;
}

// --- The answers of RulesCheck

static bool CampJoinAndChangeCheckOrder(PCPartisan_2914K faction) {
    return CampRulesCheck::WhyNotJoin(faction) == nullptr;
}
// A party that exists may stay together in a disputed zone, too.
static bool DisputeZoneCheckOrder(DisputeZoneType DisputeType, PCPartisan_2914K faction, const Clickable* target) {
    return DisputeType == DisputeZoneType::Party || DisputeZoneSameCampPK(faction, target);
}
static bool CalculateCampRank() { // the ranking isn't closed
    return CampRulesCheck::bCampTimeRemaining();
}
static bool CalculateContribution() { // it isn't being counted
    return CampRulesCheck::bCampTimeRemaining();
}
static bool CalculateContributionCheckOrder() {
    return CalculateCampRank() && CalculateContribution() && CampRulesCheck::PartisanCheck();
}
static bool TargetContributionCheck() { // everybody may see the contribution of all players
    return true;
}
static bool ContributionCheckOrder() {
    return TargetContributionCheck();
}
static bool ContentsCheckOrder() {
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
