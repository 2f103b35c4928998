/*
 * Keeps a mark for each matter in Waiting, under the kind of the clan window, and weighs it
 * against the player's present rank when asked.
 */
#include "game/state/ClanMatters.h"

#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/ClanRecords.h"
#include "game/state/Waiting.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Social.h"
#include "world/field/FieldObjectManage.h"

static constexpr enum_UICon ClanWindowKind = enum_UICon::UICon_Munpa;

bool ClanMatters::IsAllianceProposed() {
    for (const auto& [unique, clan] : Game().dicRequestMunpaData)
        if (clan->IsReceived()) return true;
    return false;
}

// HasAny and Forget go through this list, so a new ClanMatter has to be added here too.
static constexpr ClanMatter all[] = {ClanMatter::JoinRequest, ClanMatter::AllianceRequest, ClanMatter::Attendance,
                                     ClanMatter::MissionReward, ClanMatter::Donation};

void ClanMatters::Update_Munpa(ClanMatter what, bool waits) {
    if (OwnClanInfo()) Waiting::Set(ClanWindowKind, what, waits);
}
bool ClanMatters::Has(ClanMatter what) {
    const std::shared_ptr<MunpaInfo> clan = OwnClanInfo();
    if (!clan) return false;
    const auto rank = static_cast<MunpaMemberClass>(clan->iClass);
    const bool waits = Waiting::Has(ClanWindowKind, what);
    switch (what) {
    case ClanMatter::JoinRequest: return waits && HelpsToLead(rank);
    // A received proposal counts even without a mark, so clearing the mark alone doesn't end this
    // one.
    case ClanMatter::AllianceRequest: return (waits || IsAllianceProposed()) && rank == MunpaMemberClass::Master;
    default: return waits;
    }
}
bool ClanMatters::HasAny() {
    return std::ranges::any_of(all, Has);
}
void ClanMatters::Forget() {
    // Sets the marks directly, because Update_Munpa would do nothing once the player has no clan.
    for (ClanMatter what : all) Waiting::Set(ClanWindowKind, what, false);
}
