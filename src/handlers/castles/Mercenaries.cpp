// Armies that clans raise for a siege: who raises one, who fights in it, and what that brings.
#include "handlers/castles/CastlePackets.h"

#include "game/records/Clans.h"
#include "handlers/Receives.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "requests/NetworkMain.h"
#include "ui/older/castles/CastleUIContainer.h"

using Army = Dictionary<int, std::shared_ptr<class_MercenaryList>>;

static Army ArmyOf(std::span<const MercenaryList> slots) {
    Army army;
    int place = 0;
    for (const MercenaryList& slot : slots) {
        const int rank = place++;
        if (slot.uUnique != 0)
            army.Add(rank, std::make_shared<class_MercenaryList>(
                               class_MercenaryList{slot.uUnique, rank, slot.iLevel, slot.Job, slot.strName,
                                                   slot.iContribution, slot.iRewardDia, slot.iRewardCoin}));
    }
    return army;
}

// The player has left an army, or never was in one.
static void BeInNoArmy(int index, CastleUIContainer& castles) {
    const auto castle = Game().dic_Castle.Get(index);
    if (!castle || castle->iMyMercenary == ArmySide::Nobody) return;
    castle->iMyMercenary = ArmySide::Nobody;
    Game().dic_Mercenary.Remove(index);
    Game().dic_MercenaryReward.Remove(index); // of the army before
    castles.MercenaryVolunteerContainer->Open(index, true);
}

void CastlePackets::ReceiveMercenaryList(const SP_MercenaryList& packet) {
    constexpr int NoArmy = 1;
    const int castle = packet.iCastleID;
    const Ref<CastleUIContainer> castles = OlderCastles();
    const auto shows = [&](enum_CastleUIType page) { return castles && castles->CastleUIType == page; };
    const bool recruits = shows(enum_CastleUIType::MercenaryRecruit);
    const bool joins = shows(enum_CastleUIType::MercenaryVolunteer);
    if (packet.iResult == NoArmy) {
        if (joins) BeInNoArmy(castle, *castles);
        if (!recruits) return;
        Game().dic_Mercenary.Remove(castle); // else the master can't raise another one
        castles->MercenaryRecruitContainer->SetRecruitBtn();
    } else if (packet.iResult == 0) {
        Game().dic_Mercenary.Set(castle, ArmyOf(packet.m_MercenaryList));
        if (recruits)
            castles->MercenaryRecruitContainer->GetListResult(packet.iBounty_Dia, packet.iBounty_Coin);
        else if (joins && castles->MercenaryVolunteerContainer->LooksAt(castle))
            castles->MercenaryVolunteerContainer->GetMercenaryListResult(packet.iBounty_Dia, packet.iBounty_Coin);
    }
}

void CastlePackets::ReceiveMercenaryRewardList(const SP_MercenaryRewardList& packet) {
    if (packet.iResult == 0) {
        Game().dic_MercenaryReward.Set(packet.iCastleID, ArmyOf(packet.m_MercenaryRewardList));
        const auto castles = OlderCastles();
        if (castles && castles->MercenaryVolunteerContainer->LooksAt(packet.iCastleID))
            castles->MercenaryVolunteerContainer->GetRewardDataResult(packet.iBounty_Dia, packet.iBounty_Coin,
                                                                      packet.iMyReard);
    }
}

// The owner's army goes by the castle's number, the challenger's by a higher one.
static int KeyOf(const MercenaryRecruitList& army) {
    const std::shared_ptr<class_CastleInfo> castle = Game().dic_Castle.Get(army.iCastleID);
    if (!castle) return 0;
    if (army.uMunpaUnique == castle->m_MunpaSimpleInfo.uMUnique) return army.iCastleID;
    // Who comes back after a battle hears of his own army before he has asked who challenged the castle.
    const uint32_t challenger = castle->m_MunpaSimpleInfo_Challenge.uMUnique;
    const bool isOwn = challenger == 0 && army.iRequestMercenary != 0;
    return isOwn || army.uMunpaUnique == challenger ? army.iCastleID + class_MercenaryRecruitList::OfChallenger : 0;
}

void CastlePackets::ReceiveMercenaryRecruitList(const SP_MercenaryRecruitList& packet) {
    if (packet.iResult == 0) {
        constexpr int Admitted = 2;
        auto& armies = Game().dic_MercenaryRecruit;
        armies.Clear();
        for (const MercenaryRecruitList& slot : packet.m_MercenaryRecruitList) {
            const int key = KeyOf(slot);
            if (slot.iCastleID == 0 || key == 0) continue;
            if (slot.iRequestMercenary == Admitted)
                Game().dic_Castle[slot.iCastleID]->iMyMercenary =
                    key == slot.iCastleID ? ArmySide::Owner : ArmySide::Challenger;
            armies.Set(key, std::make_shared<class_MercenaryRecruitList>(
                                class_MercenaryRecruitList{key, slot.uMunpaUnique, slot.iMercenaryCnt, slot.iBounty_Dia,
                                                           slot.iBounty_Coin, slot.iRequestMercenary}));
        }
        ShowWaysToCastles();
        const auto castles = OlderCastles();
        if (castles && castles->CastleUIType == enum_CastleUIType::MercenaryVolunteer)
            castles->MercenaryVolunteerContainer->GetRecruitMunpaDataResult();
        else if (castles)
            castles->MainTabEnableUpdate();
    }
}

void CastlePackets::ReceiveMercenaryRequestList(const SP_Mercenary_RequestList& packet) {
    if (const auto castles = OlderCastles())
        castles->MercenaryRecruitContainer->MercenaryRequestListResult(packet.iCastleID, packet.m_MercenaryRequestList);
}

// The server has done what the master or a member asked for.
void ArmyAnswered(const SP_CastleProcess& packet) {
    const Ref<CastleUIContainer> castles = OlderCastles();
    if (!castles) return;
    NetworkMain& server = *Game().networkMain;
    const int castle = packet._i32CastleIndex;
    switch (packet._i32Type) {
    case CastleAction::RaiseArmy: castles->MercenaryRecruitContainer->MercenaryRecruitResult(); [[fallthrough]];
    case CastleAction::DismissSoldier: return server.GetMercenaryList(castle);
    case CastleAction::DisbandArmy:
        Game().dic_Mercenary.Remove(castle);
        return castles->MercenaryRecruitContainer->BreakUpResult();
    case CastleAction::ApplyToArmy:
    case CastleAction::WithdrawFromArmy: return MercenaryVolunteerContainer::AskForArmies(castle);
    case CastleAction::LeaveArmy: return BeInNoArmy(castle, *castles);
    case CastleAction::TakeReward: return castles->MercenaryVolunteerContainer->GetRewardResult();
    case CastleAction::AdmitVolunteer:
    case CastleAction::RefuseVolunteer: return castles->MercenaryRecruitContainer->VolunteerAnswered(castle);
    case CastleAction::AskForVolunteers:
        return castles->MercenaryRecruitContainer->Mercenary_RequestList_BadgeCheck_Result(packet._i32Value2);
    default: break;
    }
}

static const Receives<&CastlePackets::ReceiveMercenaryList, &CastlePackets::ReceiveMercenaryRewardList,
                      &CastlePackets::ReceiveMercenaryRecruitList, &CastlePackets::ReceiveMercenaryRequestList>
    mercenariesMessages;
