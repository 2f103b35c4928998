#include "game/state/ClanMatters.h"

#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/Clans.h"
#include "game/state/Waiting.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Social.h"
#include "world/field/FieldObjectManage.h"

static constexpr enum_UICon ClanWindowKind = enum_UICon::UICon_Munpa;

static bool IsAllianceProposed() {
    for (const auto& [unique, clan] : Game().dicRequestMunpaData)
        if (clan->IsReceived()) return true;
    return false;
}

void ClanMatters::Update_Munpa(ClanMatter what, bool waits) {
    const std::shared_ptr<MunpaInfo> clan = OwnClanInfo();
    if (!clan) return;
    const auto rank = static_cast<MunpaMemberClass>(clan->iClass);
    const bool isMaster = rank == MunpaMemberClass::Master;
    if (what == ClanMatter::JoinRequest && waits && !HelpsToLead(rank)) return;
    if (what == ClanMatter::AllianceRequest) waits = isMaster && (waits || IsAllianceProposed());
    Waiting::Set(ClanWindowKind, what, waits);
}
bool ClanMatters::Has(ClanMatter what) {
    return Waiting::Has(ClanWindowKind, what);
}
bool ClanMatters::HasAny() {
    return Waiting::HasAny(ClanWindowKind);
}
void ClanMatters::Forget() {
    using enum ClanMatter;
    for (ClanMatter what : {JoinRequest, AllianceRequest, Attendance, MissionReward, Donation})
        Waiting::Set(ClanWindowKind, what, false);
}
