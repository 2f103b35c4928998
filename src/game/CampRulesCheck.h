// What the rules of the two factions allow, for whatever has to keep to them; so far the server alone decides, and
// nothing asks here. Each question is answered from the state of the game at that moment.
//
//     if (!Game().CampRulesCheck_->RulesCheck(CampRules::DisputeZone, DisputeZoneType::Pk, own, target)) return;
#pragma once

#include "engine/Component.h"

class Clickable;
enum class CampRules : int32_t;
enum class DisputeZoneType : int32_t;
enum class PCPartisan_2914K : int32_t;

class CampRulesCheck : public Component {
public:
    bool RulesCheck(CampRules ruleType, DisputeZoneType DisputeType, PCPartisan_2914K faction,
                    const Ref<Clickable>& target) const;

    // --- Groups of rules
    bool CampJoinAndChangeCheckOrder(PCPartisan_2914K faction) const;
    bool DisputeZoneCheckOrder(DisputeZoneType DisputeType, PCPartisan_2914K faction,
                               const Ref<Clickable>& target) const;
    bool CalculateContributionCheckOrder() const; // whether what the player does counts for his faction

    // --- Single ones
    bool CampSigningUpCheck() const; // free to decide: in no party
    bool CampLordCheck() const;      // no lord, who can't leave
    bool PartisanCheck() const;      // has a faction
    bool MunpaJoinCheck() const;
    // In a disputed zone nobody attacks his own faction, and parties don't cross the factions.
    bool DisputeZoneSameCampPK(PCPartisan_2914K faction, const Ref<Clickable>& target) const;
    bool DisputeZoneCampParty(PCPartisan_2914K faction, const Ref<Clickable>& target) const;

    CampRulesCheck() : Component(Steps::None) {}
};
