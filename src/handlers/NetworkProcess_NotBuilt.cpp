// Handlers that are not written yet; a written one takes the place of its entry here.
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "handlers/NetworkProcess.h"
#include "net/NetworkMain.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "ui/framework/UIManager.h"
#include "world/field/FieldObjectManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void NetworkProcess::Ping(double) {
    NotBuilt("NetworkProcess::Ping");
}
[[gnu::weak]] void NetworkProcess::ReceiveTradeProcess(const SP_Trade_Process&) {
    NotBuilt("NetworkProcess::ReceiveTradeProcess");
}
[[gnu::weak]] void NetworkProcess::ReceiveTradeMyProductList(const SP_Trade_My_ProductList&) {
    NotBuilt("NetworkProcess::ReceiveTradeMyProductList");
}
[[gnu::weak]] void NetworkProcess::ReceiveTradeProductList(const SP_Trade_ProductList&) {
    NotBuilt("NetworkProcess::ReceiveTradeProductList");
}
[[gnu::weak]] void NetworkProcess::ReceiveEventList(const SP_EventList&) {
    NotBuilt("NetworkProcess::ReceiveEventList");
}
[[gnu::weak]] void NetworkProcess::ReceiveEvent(const SP_Event&) {
    NotBuilt("NetworkProcess::ReceiveEvent");
}
[[gnu::weak]] void NetworkProcess::ReceiveAttend(const SP_Attend&) {
    NotBuilt("NetworkProcess::ReceiveAttend");
}
[[gnu::weak]] void NetworkProcess::ReceiveEventProcess(const SP_Event_Process&) {
    NotBuilt("NetworkProcess::ReceiveEventProcess");
}
[[gnu::weak]] void NetworkProcess::ReceiveRestoreEventProcess(const SP_RestoreEvent_Process&) {
    NotBuilt("NetworkProcess::ReceiveRestoreEventProcess");
}
[[gnu::weak]] void NetworkProcess::ReceiveRestoreEventList(const SP_RestoreEvent_List&) {
    NotBuilt("NetworkProcess::ReceiveRestoreEventList");
}
[[gnu::weak]] void NetworkProcess::ReceiveQuizState(const SP_Quiz_State&) {
    NotBuilt("NetworkProcess::ReceiveQuizState");
}
[[gnu::weak]] void NetworkProcess::ReceiveQuizMove(const SP_Quiz_Move&) {
    NotBuilt("NetworkProcess::ReceiveQuizMove");
}
[[gnu::weak]] void NetworkProcess::ReceiveQuiz(const SP_Quiz&) {
    NotBuilt("NetworkProcess::ReceiveQuiz");
}
[[gnu::weak]] void NetworkProcess::ReceiveQuizResult(const SP_Quiz_Result&) {
    NotBuilt("NetworkProcess::ReceiveQuizResult");
}
[[gnu::weak]] void NetworkProcess::ReceiveAuctionState(const SP_AUCTION_STATE&) {
    NotBuilt("NetworkProcess::ReceiveAuctionState");
}
[[gnu::weak]] void NetworkProcess::ReceiveAuction(const SP_AUCTION&) {
    NotBuilt("NetworkProcess::ReceiveAuction");
}
[[gnu::weak]] void NetworkProcess::ReceiveTradeSellList(const SP_Trade_Sell_List&) {
    NotBuilt("NetworkProcess::ReceiveTradeSellList");
}
[[gnu::weak]] void NetworkProcess::ReceiveSetTradeFavorite(const SP_SET_TRADE_FAVORITE&) {
    NotBuilt("NetworkProcess::ReceiveSetTradeFavorite");
}
[[gnu::weak]] void NetworkProcess::ReceiveTradePriceInfo(const SP_TRADE_PRICE_INFO&) {
    NotBuilt("NetworkProcess::ReceiveTradePriceInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveTradeIndexLogList(const SP_Trade_Index_Log_List&) {
    NotBuilt("NetworkProcess::ReceiveTradeIndexLogList");
}
[[gnu::weak]] void NetworkProcess::ReceiveTradeProduceItemIndex(const SP_TRADE_PRODUCT_ITEMINDEX&) {
    NotBuilt("NetworkProcess::ReceiveTradeProduceItemIndex");
}
[[gnu::weak]] void NetworkProcess::ReceiveTradeRecommandationItemIndex(const SP_TRADE_Recommandation_ItemIndex&) {
    NotBuilt("NetworkProcess::ReceiveTradeRecommandationItemIndex");
}
[[gnu::weak]] void NetworkProcess::ReceiveFortuneProcess(const SP_FORTUNE&) {
    NotBuilt("NetworkProcess::ReceiveFortuneProcess");
}
[[gnu::weak]] void NetworkProcess::ReceiveFortuneOptionLock(const SP_FORTUNE_LOCK&) {
    NotBuilt("NetworkProcess::ReceiveFortuneOptionLock");
}
[[gnu::weak]] void NetworkProcess::ReceiveSeasonPassInfo(const SP_SEASONPASS_INFO&) {
    NotBuilt("NetworkProcess::ReceiveSeasonPassInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveSeasonPassReward(const SP_SEASONPASS_REWARD&) {
    NotBuilt("NetworkProcess::ReceiveSeasonPassReward");
}
[[gnu::weak]] void NetworkProcess::ReceiveSeasonPassQuestReward(const SP_SEASONPASS_QUEST_INFO&) {
    NotBuilt("NetworkProcess::ReceiveSeasonPassQuestReward");
}
[[gnu::weak]] void NetworkProcess::ReceiveSeasonPassNotice(const SP_SEASONPASS_NOTICE&) {
    NotBuilt("NetworkProcess::ReceiveSeasonPassNotice");
}
[[gnu::weak]] void NetworkProcess::ReceiveSeasonPassAllReceive(const SP_SEASONPASS_ALL_REWARD&) {
    NotBuilt("NetworkProcess::ReceiveSeasonPassAllReceive");
}
[[gnu::weak]] void NetworkProcess::ReceiveEventRandomPick(const SP_ROCK_PAPER_SCISSORS&) {
    NotBuilt("NetworkProcess::ReceiveEventRandomPick");
}
[[gnu::weak]] void NetworkProcess::ReceiveRockPaperScissorsBroadCast(const SP_ROCK_PAPER_SCISSORS_BROADCAST&) {
    NotBuilt("NetworkProcess::ReceiveRockPaperScissorsBroadCast");
}
[[gnu::weak]] void NetworkProcess::ReceiveRouletteProcess(const SP_ROULETTE_PROCESS&) {
    NotBuilt("NetworkProcess::ReceiveRouletteProcess");
}
[[gnu::weak]] void NetworkProcess::ReceiveEventHuntRank(const SP_EVENT_HUNT_RANK&) {
    NotBuilt("NetworkProcess::ReceiveEventHuntRank");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleInfo(const SP_TAVRIN_CASTLE_INFO&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleIDeclareList(const SP_TAVRIN_CASTLE_DECLARE_LIST&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleIDeclareList");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleDeclareUI(const SP_TAVRIN_CASTLE_DECLARE_UI&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleDeclareUI");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleDeclare(const SP_TAVRIN_CASTLE_DECLARE&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleDeclare");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleBattleMap(const SP_TAVRIN_CASTLE_BATTLEMAP&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleBattleMap");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleMessageBoradCast(const SP_TAVRIN_MESSAGE_BROADCAST&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleMessageBoradCast");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleMunpaInfo(const SP_MUNPA_CASTLE_INFO&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleMunpaInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleSeetingTariff(const SP_MUNPA_SETTING_CASTLE_TARIFF&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleSeetingTariff");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleTariffDistribution(const SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleTariffDistribution");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleNPCHpBroadcast(const SP_TAVRIN_CASTLE_NPC_HP_BROADCAST&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleNPCHpBroadcast");
}
[[gnu::weak]] void NetworkProcess::ReceiveTavrinCastleBroadcastEnd(const SP_TAVRIN_CASTLE_BATTLE_END&) {
    NotBuilt("NetworkProcess::ReceiveTavrinCastleBroadcastEnd");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleDungeonStart(const SP_MUNPA_CASTLE_RAID_DUNGEON_START&) {
    NotBuilt("NetworkProcess::ReceiveCastleDungeonStart");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleDungeonEnter(const SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER&) {
    NotBuilt("NetworkProcess::ReceiveCastleDungeonEnter");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleDungeonInfo(const SP_MUNPA_CASTLE_RAID_DUNGEON_INFO&) {
    NotBuilt("NetworkProcess::ReceiveCastleDungeonInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleDungeonTime(const SP_MUNPA_CASTLERAID_DUNGEON_TIME&) {
    NotBuilt("NetworkProcess::ReceiveCastleDungeonTime");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleNPCBuffBroadcast(const SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST&) {
    NotBuilt("NetworkProcess::ReceiveCastleNPCBuffBroadcast");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleRankingBroadcast(const SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST&) {
    NotBuilt("NetworkProcess::ReceiveCastleRankingBroadcast");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleArmySetting(const SP_WORLD_TAVRIN_ARMY_SETTING_CLICK&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleArmySetting");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleArmySetChange(const SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleArmySetChange");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleArmyListJoin(const SP_WORLD_TAVRIN_ARMY_LIST_JOIN&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleArmyListJoin");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleMasterList(const SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleMasterList");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleUserList(const SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleUserList");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleUserHistory(const SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleUserHistory");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleUserRank(const SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleUserRank");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleMunpaInfo(const SP_MUNPA_WORLD_CASTLE_INFO&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleMunpaInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleNPCHpBroadcast(const SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleNPCHpBroadcast");
}
[[gnu::weak]] void
NetworkProcess::ReceiveWorldCastleNPCJoinBroadcast(const SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleNPCJoinBroadcast");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleBattleEnd(const SP_WORLD_TAVRIN_CASTLE_BATTLE_END&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleBattleEnd");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleInfo(const SP_WORLD_TAVRIN_CASTLE_INFO&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleInfo");
}
[[gnu::weak]] void
NetworkProcess::ReceiveWorldCastleArmySettingListInfo(const SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleArmySettingListInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveGuildArmory(const SP_GUILD_ARMORY&) {
    NotBuilt("NetworkProcess::ReceiveGuildArmory");
}
[[gnu::weak]] void NetworkProcess::ReceiveGuildArmoryRegist(const SP_GUILD_ARMORY_REGIST&) {
    NotBuilt("NetworkProcess::ReceiveGuildArmoryRegist");
}
[[gnu::weak]] void NetworkProcess::ReceiveGuildArmoryContributionRank(const SP_GUILD_ARMORY_SCORE&) {
    NotBuilt("NetworkProcess::ReceiveGuildArmoryContributionRank");
}
[[gnu::weak]] void NetworkProcess::ReceiveCoupon(const SP_Coupon&) {
    NotBuilt("NetworkProcess::ReceiveCoupon");
}
[[gnu::weak]] void NetworkProcess::ReceiveUseCSCoupon(const SP_USE_CS_COUPON&) {
    NotBuilt("NetworkProcess::ReceiveUseCSCoupon");
}
[[gnu::weak]] void NetworkProcess::ReceiveControlCSCouponPage(const SP_CONTROL_CS_COUPON_PAGE&) {
    NotBuilt("NetworkProcess::ReceiveControlCSCouponPage");
}
[[gnu::weak]] void NetworkProcess::ReceiveRestoreCSItem(const SP_RESTORE_CS_ITEM&) {
    NotBuilt("NetworkProcess::ReceiveRestoreCSItem");
}
[[gnu::weak]] void NetworkProcess::ReceiveTest(const SP_TEST&) {
    NotBuilt("NetworkProcess::ReceiveTest");
}
[[gnu::weak]] void NetworkProcess::SendGuildArmory(uint32_t, uint32_t) {
    NotBuilt("NetworkProcess::SendGuildArmory");
}
[[gnu::weak]] void NetworkProcess::SendGuildArmoryRegist(uint32_t, std::span<const uint64_t>) {
    NotBuilt("NetworkProcess::SendGuildArmoryRegist");
}
[[gnu::weak]] void NetworkProcess::SendTestChangeCharctor(int, int, int, int) {
    NotBuilt("NetworkProcess::SendTestChangeCharctor");
}
[[gnu::weak]] void NetworkProcess::SendGuildArmoryScore() {
    NotBuilt("NetworkProcess::SendGuildArmoryScore");
}
