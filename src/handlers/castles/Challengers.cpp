// The clans that challenge a castle, and the levels of its soldiers, for the older window.
#include "handlers/castles/CastlePackets.h"

#include "engine/Log.h"
#include "game/News.h"
#include "game/records/OlderSiegeRecords.h"
#include "handlers/Receives.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void AskWhoAttacks(int castle) {
    if (CanBeReached(KindOfCastle(castle))) Game().networkMain->GetCastleChallengeInfo(castle, false);
}
// Asks for the armies: one of them may have accepted the player, or his service may be over.
static void AskForArmies(int castle) {
    const Ref<CastleUIContainer> window = OlderCastles();
    if (!IsShown(window)) return Game().networkMain->GetMercenaryRecruitList(false);
    if (window->MayListArmies(castle)) Game().networkMain->GetMercenaryRecruitList();
}

static std::shared_ptr<class_CastleChallengeInfo> ChallengerOf(const CastleChallengeInfo& slot) {
    const MunpaSimpleInfo& clan = slot.m_MunpaSimpleInfo;
    return std::make_shared<class_CastleChallengeInfo>(
        class_CastleChallengeInfo{slot.iRank,
                                  {clan.uMUnique, clan.strName, clan.strMasterName, clan.iMarkIDX},
                                  slot.iMunpaMemberCnt,
                                  slot.iMunpaExp,
                                  slot.iChallengeDeposit_Dia,
                                  slot.iChallengeDeposit_Coin,
                                  slot.iOccupiedTerritoryCnt});
}

using Challengers = Dictionary<uint32_t, std::shared_ptr<class_CastleChallengeInfo>>; // by the clan's id

static void KeepChallengers(Challengers& clans, const SP_CastleChallengeInfo& packet) {
    for (const CastleChallengeInfo& slot : packet.m_CastleChallengeInfoList) {
        const uint32_t clan = slot.m_MunpaSimpleInfo.uMUnique;
        if (clan == 0) continue;
        if (clans.Contains(clan))
            Log::Error("CastleChallengeInfoResult ( duplicated munpa unique ){}", clan);
        else
            clans.Add(clan, ChallengerOf(slot));
    }
}
// The packet lists only the first clans. If the own clan isn't among them, it's added at the end.
static void KeepOwnChallenge(Challengers& clans, const CastleChallengeInfo& mine) {
    const uint32_t clan = mine.m_MunpaSimpleInfo.uMUnique;
    if (mine.iRank != 0 && OwnClanUnique() != 0 && !clans.Contains(clan)) clans.Add(clan, ChallengerOf(mine));
}

void CastlePackets::ReceiveCastleChallengeInfo(const SP_CastleChallengeInfo& packet) {
    if (packet.iResult != 0) return;
    Challengers& clans = Game().dic_CastleChallenge.Set(packet.iCastleID, {});
    const auto castle = Game().dic_Castle.Get(packet.iCastleID);
    KeepChallengers(clans, packet);
    // The first clan that the server lists is the attacker, whatever its rank. The own clan may be added below.
    if (castle && !clans.Empty()) castle->m_MunpaSimpleInfo_Challenge = clans.Values()[0]->m_MunpaSimpleInfo;
    KeepOwnChallenge(clans, packet.myCastleChallengeInfoList);
    if (const auto castles = OlderCastles()) castles->ChallengersTold();
    News::Tell(Refresh::Sieges);
    if (castle) AskForArmies(packet.iCastleID);
}

// --- The castle's soldiers

// The first answer for each castle has it all: whoever is raised later is told by himself, see DefenderRaised.
void CastlePackets::ReceiveCastleUpgradeInfo(const SP_CastleUpgradeInfo& packet) {
    const int castle = packet.iCastleID;
    auto& known = Game().dic_CastleUpgradeInfo;
    const auto* row = TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Get(castle);
    if (packet.iResult != 0 || known.Contains(castle) || !row) return;
    // In the order in which the server sends their levels. No castle has all of them; 0 stands for those that it lacks.
    const auto first = [](const List<int>& towers) { return towers.Has(0) ? towers[0] : 0; };
    const int defenders[] = {row->iCastle_NPCID_Gate,
                             row->iCastle_NPCID_GuardianTower_Def,
                             row->iCastle_NPCID_EscortWarrior,
                             row->iCastle_NPCID_Gatekeeper_SwordsMan,
                             row->iCastle_NPCID_Gatekeeper_Archer,
                             first(row->iCastle_NPCID_WorldGuardianTower_Def1),
                             first(row->iCastle_NPCID_WorldGuardianTower_Def2),
                             first(row->iCastle_NPCID_WorldGuardianTower_Def3),
                             row->iCastle_NPCID_RedEar,
                             row->iCastle_NPCID_BlueEar};
    auto& levels = known.Add(castle, {});
    for (int place = 0; place < packet.iCastleUpgrade.Count(); ++place)
        if (defenders[place] != 0) levels.Set(defenders[place], packet.iCastleUpgrade[place]);
    if (const auto castles = OlderCastles()) castles->CastleManageContainer->UpgradeDataResult();
}

static const Receives<&CastlePackets::ReceiveCastleChallengeInfo, &CastlePackets::ReceiveCastleUpgradeInfo>
    challengersMessages;
