/*
 * Answers yes or no to what the player may do under the rules of the factions. RulesCheck chooses
 * a group by the kind of rule, and the groups combine single checks, which read the player's
 * character and the game at the moment of the call. Nothing is stored or changed, so the questions
 * can come in any order.
 */
#include "game/CampRulesCheck.h"

#include "game/GameMain.h"
#include "map/MapManage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(CampRulesCheck, Component, FIELDS(), ACTIONS())

namespace {
bool IsInDisputeZone() {
    return CurrentGround() == enum_PVP::DisputeGround;
}
// The faction of another player; none for anything else.
std::optional<PCPartisan_2914K> FactionOf(const Ref<Clickable>& target) {
    // No target, or one that isn't a player, gives an empty result, which the checks for the
    // disputed zone take as no objection.
    if (!target || target->myType != CharacterType::PC) return {};
    const Ref<PC> player = target.As<PC>();
    return player ? std::optional(player->partisan_2914K) : std::nullopt;
}
} // namespace

bool CampRulesCheck::RulesCheck(CampRules ruleType, DisputeZoneType DisputeType, PCPartisan_2914K faction,
                                const Ref<Clickable>& target) const {
    switch (ruleType) {
    case CampRules::CampJoinAndChange: return CampJoinAndChangeCheckOrder(faction);
    case CampRules::DisputeZone: return DisputeZoneCheckOrder(DisputeType, faction, target);
    case CampRules::Calculate: return CalculateContributionCheckOrder();
    case CampRules::Contribution: return true;
    case CampRules::Contents: return MunpaJoinCheck();
    }
    // A kind of rule without a case is refused.
    return false;
}

// Only who has no faction yet can take one, and the question must be about that.
bool CampRulesCheck::CampJoinAndChangeCheckOrder(PCPartisan_2914K faction) const {
    // As the last check demands Neutrality and the first one equality, the answer can be true only
    // when faction is Neutrality itself.
    return faction == OwnCharacter()->partisan_2914K && CampSigningUpCheck() && Game().bCampTimeRemaining &&
           CampLordCheck() && !IsInDisputeZone() && !PartisanCheck();
}
bool CampRulesCheck::DisputeZoneCheckOrder(DisputeZoneType DisputeType, PCPartisan_2914K faction,
                                           const Ref<Clickable>& target) const {
    switch (DisputeType) {
    case DisputeZoneType::Pk: return DisputeZoneSameCampPK(faction, target);
    case DisputeZoneType::Party: return true;
    }
    return false;
}
bool CampRulesCheck::CalculateContributionCheckOrder() const {
    return Game().bCampTimeRemaining && PartisanCheck();
}

bool CampRulesCheck::CampSigningUpCheck() const {
    // An empty party isn't enough: the player must also have a munpaInfo.
    return MunpaJoinCheck() && Game().dicPartyMember.Empty();
}
bool CampRulesCheck::CampLordCheck() const {
    return OwnCharacter()->campgrade_2914K != PCCampGrade_2914K::Lord;
}
bool CampRulesCheck::PartisanCheck() const {
    return OwnCharacter()->partisan_2914K != PCPartisan_2914K::Neutrality;
}
bool CampRulesCheck::MunpaJoinCheck() const {
    return OwnCharacter()->munpaInfo != nullptr;
}
bool CampRulesCheck::DisputeZoneSameCampPK(PCPartisan_2914K faction, const Ref<Clickable>& target) const {
    const auto other = FactionOf(target);
    // Refused only if all three hold: the place is the disputed zone, the target is a player, and
    // his faction is the given one. Outside the zone the same target is allowed.
    return !IsInDisputeZone() || !other || *other != faction;
}
bool CampRulesCheck::DisputeZoneCampParty(PCPartisan_2914K faction, const Ref<Clickable>& target) const {
    const auto other = FactionOf(target);
    // The reverse of the check above: in the zone, a player of a different faction is refused.
    return !IsInDisputeZone() || !other || *other == faction;
}
