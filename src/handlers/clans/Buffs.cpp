// The buffs of the own clan: those that grow by levels and those that it has bought (both in GameMain::dicMunpaBuff),
// and those for which clans bid (dic_bangpaBuff_Coin).
#include "handlers/clans/ClanPackets.h"

#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/clans/Shared.h"
#include "protocol/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/clans/Control_BangpaBuff_Use.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/MunpaBuffInfoCon.h"
#include "ui/clans/UICon_Munpa.h"

namespace {
// Sets the end of a buff. If the buff is already known, it keeps its level.
void SetEnd(int index, uint32_t end) {
    // Ensure gives a reference to the entry itself, so assigning to known below puts the new
    // record into the dictionary. A buff first heard of here gets its index and end only; its
    // level must come from another message.
    auto& known = Game().dicMunpaBuff.Ensure(index);
    if (!known) known = std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{.iIndex = index});
    known->EndsAt = end;
}

// A known buff only changes its level, so its end stays. An unknown one is added only if the table
// has a row for its first level. Both happen before the window is looked up, so the state is right
// even without one.
void UpgradeResult(int index, int level) {
    const auto* first = TextDataHolder::GetTextData_MunpaNormalBuffInfo().Find(index, 1);
    auto& held = Game().dicMunpaBuff;
    if (const auto known = held.Get(index))
        known->i32BuffLevel = level;
    else if (first)
        held.Add(index, std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{index, level}));
    const auto window = ClanWindow();
    if (!window) return;
    // The row of level 1 tells which tab the buff belongs to, whatever level it has now. A buff
    // without that row is treated as a normal one.
    if (first && first->iTab == first->OfRaids)
        window->MunpaBuffInfoCon->RaidBuffUpgrade(index);
    else
        window->MunpaBuffInfoCon->NormalBuffUpgrade();
}
} // namespace

// --- Levels

void ClanPackets::ReceiveMunpaBuff(const SP_MUNPA_BUFF_UPGRADE& packet) {
    if (packet._i32Result != 0) {
        MunpaError(packet._i32Result);
    } else {
        ToastWords("UI.MUNPA.BUFF.UPGRADE", true);
        // The upgrade may have cost the clan something, so its data is asked for again.
        Game().networkMain->GetMunpaInfo();
        UpgradeResult(packet._i32BuffIndex, packet._i32BuffLevel);
    }
    // Runs after a refusal too.
    Game().AllBuffCheck();
}

// --- Active buffs

void ClanPackets::ReceiveMunpaBuffAppear(const SP_Munpa_Buff_Appear& packet) {
    GameMain& game = Game();
    // The message replaces the whole list: a buff that it leaves out is gone afterwards, unlike in
    // ReceiveBangpaBuffInfo.
    game.dicMunpaBuff.Clear();
    game._Dic_MunpaBuffActive.Clear();
    for (int i = 0; i < packet.BangPaBuffInfo.Count(); ++i) {
        const MunpaBuffInfo& slot = packet.BangPaBuffInfo[i];
        // Empty slots are skipped, but i still counts them, because iBuffActive is matched to the
        // slots by position.
        if (slot.iIndex == 0) continue;
        // If an index comes twice, the first slot's level and time stay, while the active mark
        // below is taken from the last.
        if (!game.dicMunpaBuff.Contains(slot.iIndex))
            game.dicMunpaBuff.Add(slot.iIndex, std::make_shared<BangpaBuffInfo>(
                                                   BangpaBuffInfo{slot.iIndex, slot.i32BuffLevel, slot.ui32_BuffTime}));
        game._Dic_MunpaBuffActive.Set(slot.iIndex, packet.iBuffActive[i]);
    }
    News::Tell(Refresh::ClanBuffs);
    Game().AllBuffCheck();
}

// In dic_bangpaBuff_Coin, where each buff stands only once.
static void KeepAuctioned(const CoinBangPaBuffI0nfo& told) {
    Game().dic_bangpaBuff_Coin.Set(told._i32BuffIndex, std::make_shared<BangpaBuffInfo_Coin>(BangpaBuffInfo_Coin{
                                                           told._i32BuffIndex, told._i32IsActive, told._i32Rank,
                                                           told._strBangpaName, told._ui32BangpaBid}));
}
static void WeekBuff_Setting(int i32BuffIndex, int i32Active) {
    Game().m_dicWeekBuffData.Set(i32BuffIndex, {i32BuffIndex, i32Active});
}
static void LastWeekBuff_Setting(int i32BuffIndex, int i32Active) {
    Game().m_dicLastWeekBuffData.Set(i32BuffIndex, {i32BuffIndex, i32Active});
}
// Also called by BeWithoutClan, so the three dictionaries must be emptied together here: a buff
// left in one of them would outlive the clan.
void ForgetAuctions() {
    Game().m_dicWeekBuffData.Clear();
    Game().m_dicLastWeekBuffData.Clear();
    Game().dic_bangpaBuff_Coin.Clear();
}
void ClanPackets::ReceiveMunpaAuctionBuffAppear(const SP_BANGPA_AUCTION_BUFF_APPEAR& packet) {
    ForgetAuctions();
    // Both auctions go through the same loop. Each fills its own week's dictionary through
    // setInWeek, and both fill the shared dic_bangpaBuff_Coin. If buff 7 has rank 2 in the first
    // list and rank 5 in the second, the shared record ends with rank 5, while each week keeps its
    // own active mark.
    const auto keep = [](const auto& auction, void (*setInWeek)(int buff, int active)) {
        for (const CoinBangPaBuffI0nfo& slot : auction) {
            if (slot._i32BuffIndex <= 0) continue;
            setInWeek(slot._i32BuffIndex, slot._i32IsActive);
            KeepAuctioned(slot);
        }
    };
    keep(packet._stWeekCoinBuffList, &WeekBuff_Setting);
    // A buff of both auctions is kept as it is in this one, since the stats follow its rank there.
    keep(packet._stLastWeekCoinBangpaList, &LastWeekBuff_Setting);
    const auto window = ClanWindow();
    const bool isAnyInForce = !TextDataHolder::GetTextData_BangpaBuffInfo().BangpaBuff_StatSet_Coin().Empty();
    // The main tab is switched only if the buff page is visible and no buff is in force; otherwise
    // the refresh is enough.
    if (window && IsShown(window->MunpaBuffInfoCon) && !isAnyInForce) // the page closes with the last one that worked
        window->ClickMainTab(UICon_Munpa::Information);
    else
        News::Tell(Refresh::ClanBuffs);
    Game().AllBuffCheck();
}

// --- Buying

void ClanPackets::ReceiveBangpaBuff(const SP_BANGPA_BUFF& packet) {
    if (TellIfRefused(packet.iResult)) return;
    // Index 0 means no buff, as in the lists, so it's logged and dropped before SetEnd could make
    // a record for it.
    if (packet.iIndex == 0) return Log::Info("Index 잘못 들어왔음");
    // Kept before the window is looked up, so the new end isn't lost if there is none. The message
    // and the closing of the purchase need the window.
    SetEnd(packet.iIndex, packet.ui32_BuffTime);
    const auto window = ClanWindow();
    if (!window) return;
    ToastWords("SYSTEM.SUCCESS.BUY", true);
    window->MunpaBuffInfoCon->control_Buy->Close(); // the purchase is complete
    News::Tell(Refresh::ClanBuffs);
}

// Changes only the ends of the buffs in the list. Others stay as they are, and known ones keep
// their levels.
void ClanPackets::ReceiveBangpaBuffInfo(const SP_BANGPA_BUFF_INFO& packet) {
    for (const MunpaBuffInfo& slot : packet.bangPaBuffInfo)
        if (slot.iIndex != 0) SetEnd(slot.iIndex, slot.ui32_BuffTime);
    News::Tell(Refresh::ClanBuffs);
    Game().AllBuffCheck();
}

// --- Bidding

static Ref<GuildAuction_Data> Auction() {
    const auto window = ClanWindow();
    return window ? window->MunpaBuffCon->_GuildAuction_Data : nullptr;
}

// The three handlers of bidding store nothing in the game's state: without a window, Auction gives
// null and the message is dropped.
void ClanPackets::ReceiveBangpaBuffBidList(const SP_BANGPA_BUFF_BIDLIST& packet) {
    if (const auto auction = Auction()) auction->BidList_Data(packet.st_BidList);
}

void ClanPackets::ReceiveBangpaBuffBidListInfo(const SP_BANGPA_BUFF_BIDLIST_INFO& packet) {
    if (const auto auction = Auction()) auction->SelectList_Data(packet.st_BidListInfo);
}

void ClanPackets::ReceiveBangpaBuffBid(const SP_BANGPA_BUFF_BID& packet) {
    // Only a bid that wasn't accepted is told here.
    if (const auto auction = Auction(); auction && packet.iResult != packet.Accepted)
        auction->Bid_ErrorMsg(packet.iResult);
}

static const Receives<&ClanPackets::ReceiveMunpaBuff, &ClanPackets::ReceiveMunpaBuffAppear,
                      &ClanPackets::ReceiveMunpaAuctionBuffAppear, &ClanPackets::ReceiveBangpaBuff,
                      &ClanPackets::ReceiveBangpaBuffInfo, &ClanPackets::ReceiveBangpaBuffBidList,
                      &ClanPackets::ReceiveBangpaBuffBidListInfo, &ClanPackets::ReceiveBangpaBuffBid>
    buffsMessages;
