// Armies that clans raise for a siege: which clans have one, who fights in it, and the rewards.
#include "handlers/castles/CastlePackets.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/state/ArmyNews.h"
#include "handlers/Receives.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleBattles.h"

using Army = Dictionary<int, std::shared_ptr<class_MercenaryList>>;

// Builds an army from the packet's fixed slots, keyed by each soldier's place in the list. Lists
// of soldiers and lists of rewards both go through it.
static Army ArmyOf(std::span<const MercenaryList> slots) {
    Army army;
    int place = 0;
    for (const MercenaryList& slot : slots) {
        // The place advances before the slot is tested, so empty slots use up a number: ids 7, 0,
        // 9 give ranks 0 and 2. Ranks therefore match the server's order but may have gaps.
        const int rank = place++;
        if (slot.uUnique != 0)
            army.Add(rank, std::make_shared<class_MercenaryList>(
                               class_MercenaryList{slot.uUnique, rank, slot.iLevel, slot.Job, slot.strName,
                                                   slot.iContribution, slot.iRewardDia, slot.iRewardCoin}));
    }
    return army;
}

void CastlePackets::ReceiveMercenaryList(const SP_MercenaryList& packet) {
    const int castle = packet.iCastleID;
    // No army is a valid answer and clears what was known of it. Other nonzero results change
    // nothing, so the earlier list stays.
    if (packet.iResult == packet.NoArmy) {
        Game().ForgetArmy(castle);
        ArmyNews::IsMissing.Fire(castle);
    } else if (packet.iResult == 0) {
        // Soldiers and pay are both stored before the event fires, so that listeners who read them
        // from the game find the new ones.
        Game().dic_Mercenary.Set(castle, ArmyOf(packet.m_MercenaryList));
        Game().payOfArmy.Set(castle, {packet.iBounty_Dia, packet.iBounty_Coin});
        ArmyNews::SoldiersTold.Fire(castle);
    }
}

void CastlePackets::ReceiveMercenaryRewardList(const SP_MercenaryRewardList& packet) {
    if (packet.iResult != 0) return;
    const int castle = packet.iCastleID;
    // Rewards are kept apart from the soldiers of ReceiveMercenaryList, so neither message
    // overwrites the other's list.
    Game().dic_MercenaryReward.Set(castle, ArmyOf(packet.m_MercenaryRewardList));
    Game().payOfBattle.Set(castle, {packet.iBounty_Dia, packet.iBounty_Coin, packet.iMyReard});
    ArmyNews::PayTold.Fire(castle);
}

// The side that an army fights for; ArmySide::Nobody if its clan has no part in this siege.
static int SideOf(const MercenaryRecruitList& army, const class_CastleInfo& castle) {
    // The owner is compared first, so his army can't fall into the guess below. With owner 5 and
    // challenger 8, clan 8 gives Challenger and clan 6 gives Nobody.
    if (army.uMunpaUnique == castle.m_MunpaSimpleInfo.uMUnique) return ArmySide::Owner;
    const uint32_t challenger = castle.m_MunpaSimpleInfo_Challenge.uMUnique;
    // After a battle, the list of armies can come before the name of the challenger. The player's own army then counts
    // as the challenger's.
    if (challenger == 0 && army.iRequestMercenary != 0) return ArmySide::Challenger;
    return army.uMunpaUnique == challenger ? ArmySide::Challenger : ArmySide::Nobody;
}

void CastlePackets::ReceiveMercenaryRecruitList(const SP_MercenaryRecruitList& packet) {
    if (packet.iResult != 0) return;
    auto& armies = Game().dic_MercenaryRecruit;
    // The packet replaces the whole list, so armies that it no longer names must go. This comes
    // after the check of the result, so a failed request keeps the old ones.
    armies.Clear();
    // Those to which the player belongs are always listed.
    for (const auto& castle : Game().dic_Castle.Values()) castle->iMyMercenary = ArmySide::Nobody;
    for (const MercenaryRecruitList& slot : packet.m_MercenaryRecruitList) {
        // A slot without a castle, or with an unknown one, gets no castle and is dropped below as
        // Nobody. That check also makes the later use of the castle's pointer valid.
        const auto castle = slot.iCastleID != 0 ? Game().dic_Castle.Get(slot.iCastleID) : nullptr;
        const int side = castle ? SideOf(slot, *castle) : ArmySide::Nobody;
        if (side == ArmySide::Nobody) continue;
        // Belonging to an army isn't enough: the castle records the player's side only if he
        // fights in it. SideOf, by contrast, accepts any nonzero part.
        if (ArmyPart{slot.iRequestMercenary} == ArmyPart::Fights) castle->iMyMercenary = side;
        // The key joins castle and side, so each castle has at most one army per side; a later
        // slot for the same pair replaces the earlier one.
        armies.Set(class_MercenaryRecruitList::KeyOf(slot.iCastleID, side),
                   std::make_shared<class_MercenaryRecruitList>(
                       class_MercenaryRecruitList{slot.iCastleID, slot.uMunpaUnique, slot.iMercenaryCnt,
                                                  slot.iBounty_Dia, slot.iBounty_Coin, slot.iRequestMercenary}));
    }
    // Both notices wait until the loop is done, so listeners don't see a half-filled list.
    News::Tell(Refresh::Sieges);
    ArmyNews::ArmiesTold.Fire();
}

void CastlePackets::ReceiveMercenaryRequestList(const SP_Mercenary_RequestList& packet) {
    // Nothing is stored in the game here; listeners get the packet itself and must take what they
    // need from it.
    ArmyNews::VolunteersTold.Fire(packet);
}

static const Receives<&CastlePackets::ReceiveMercenaryList, &CastlePackets::ReceiveMercenaryRewardList,
                      &CastlePackets::ReceiveMercenaryRecruitList, &CastlePackets::ReceiveMercenaryRequestList>
    mercenariesMessages;
