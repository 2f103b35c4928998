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
[[gnu::weak]] void NetworkProcess::ReceiveParty(const SP_Party&) {
    NotBuilt("NetworkProcess::ReceiveParty");
}
[[gnu::weak]] void NetworkProcess::PartyProcess(int, const std::string&) {
    NotBuilt("NetworkProcess::PartyProcess");
}
[[gnu::weak]] void NetworkProcess::ReceivePartyMemberInfo(const SP_Party_MemberInfo&) {
    NotBuilt("NetworkProcess::ReceivePartyMemberInfo");
}
[[gnu::weak]] void NetworkProcess::ReceivePartyInfo(const SP_Party_Info&) {
    NotBuilt("NetworkProcess::ReceivePartyInfo");
}
[[gnu::weak]] void NetworkProcess::ReceivePartyTatget(const SP_Party_Target&) {
    NotBuilt("NetworkProcess::ReceivePartyTatget");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpa(const SP_Munpa&) {
    NotBuilt("NetworkProcess::ReceiveMunpa");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaMake(const SP_Munpa_Make&) {
    NotBuilt("NetworkProcess::ReceiveMunpaMake");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaSetStr(const SP_Munpa_Set_Str&) {
    NotBuilt("NetworkProcess::ReceiveMunpaSetStr");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaList(const SP_Munpa_List&) {
    NotBuilt("NetworkProcess::ReceiveMunpaList");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaInfo(const SP_Munpa_Info&) {
    NotBuilt("NetworkProcess::ReceiveMunpaInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaMemberList(const SP_Munpa_Member_List&) {
    NotBuilt("NetworkProcess::ReceiveMunpaMemberList");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaLog(const SP_Munpa_Log&) {
    NotBuilt("NetworkProcess::ReceiveMunpaLog");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaRequestList(const SP_Munpa_Request_List&) {
    NotBuilt("NetworkProcess::ReceiveMunpaRequestList");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaIntro(const SP_Munpa_Intro&) {
    NotBuilt("NetworkProcess::ReceiveMunpaIntro");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaAppear(const SP_Munpa_Appear&) {
    NotBuilt("NetworkProcess::ReceiveMunpaAppear");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaBuffAppear(const SP_Munpa_Buff_Appear&) {
    NotBuilt("NetworkProcess::ReceiveMunpaBuffAppear");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaAlliance(const SP_Munpa_Alliance&) {
    NotBuilt("NetworkProcess::ReceiveMunpaAlliance");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaAllianceInfo(const SP_Munpa_AllianceInfo&) {
    NotBuilt("NetworkProcess::ReceiveMunpaAllianceInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleInfo(const SP_CastleInfo&) {
    NotBuilt("NetworkProcess::ReceiveCastleInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleChallengeInfo(const SP_CastleChallengeInfo&) {
    NotBuilt("NetworkProcess::ReceiveCastleChallengeInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleProcess(const SP_CastleProcess&) {
    NotBuilt("NetworkProcess::ReceiveCastleProcess");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleUpgradeInfo(const SP_CastleUpgradeInfo&) {
    NotBuilt("NetworkProcess::ReceiveCastleUpgradeInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveMercenaryList(const SP_MercenaryList&) {
    NotBuilt("NetworkProcess::ReceiveMercenaryList");
}
[[gnu::weak]] void NetworkProcess::ReceiveMercenaryRecruitList(const SP_MercenaryRecruitList&) {
    NotBuilt("NetworkProcess::ReceiveMercenaryRecruitList");
}
[[gnu::weak]] void NetworkProcess::ReceiveMercenaryRewardList(const SP_MercenaryRewardList&) {
    NotBuilt("NetworkProcess::ReceiveMercenaryRewardList");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleSchedules(const SP_CastleSchedules&) {
    NotBuilt("NetworkProcess::ReceiveCastleSchedules");
}
[[gnu::weak]] void NetworkProcess::ReceivePartyPos(const SP_PartyPos&) {
    NotBuilt("NetworkProcess::ReceivePartyPos");
}
[[gnu::weak]] void NetworkProcess::ReceiveReplyCastleTax(const SP_Reply_CastleTax&) {
    NotBuilt("NetworkProcess::ReceiveReplyCastleTax");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldCastleSchedule(const SP_WorldCastle_Schedule&) {
    NotBuilt("NetworkProcess::ReceiveWorldCastleSchedule");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldTowerInfo(const SP_WorldTower_Info&) {
    NotBuilt("NetworkProcess::ReceiveWorldTowerInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveMercenaryRequestList(const SP_Mercenary_RequestList&) {
    NotBuilt("NetworkProcess::ReceiveMercenaryRequestList");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaStorage(const SP_Munpa_Storage&) {
    NotBuilt("NetworkProcess::ReceiveMunpaStorage");
}
[[gnu::weak]] void NetworkProcess::ReceiveBangpaBuff(const SP_BANGPA_BUFF&) {
    NotBuilt("NetworkProcess::ReceiveBangpaBuff");
}
[[gnu::weak]] void NetworkProcess::ReceiveBangpaBuffInfo(const SP_BANGPA_BUFF_INFO&) {
    NotBuilt("NetworkProcess::ReceiveBangpaBuffInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleTaxUI(const SP_Castle_Tax_UI&) {
    NotBuilt("NetworkProcess::ReceiveCastleTaxUI");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaContribute(const SP_MUNPACONTRIBUTE&) {
    NotBuilt("NetworkProcess::ReceiveMunpaContribute");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleUICon(const SP_CASTLE_UICON&) {
    NotBuilt("NetworkProcess::ReceiveCastleUICon");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleLive(const SP_CASTLE_LIVE&) {
    NotBuilt("NetworkProcess::ReceiveCastleLive");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleAllianceList(const SP_CASTLE_ALLIANCE_LIST&) {
    NotBuilt("NetworkProcess::ReceiveCastleAllianceList");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleDeclareInfo(const SP_CASTLE_DECLARE_INFO&) {
    NotBuilt("NetworkProcess::ReceiveCastleDeclareInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleAllianceDetail(const SP_CASTLE_ALLIANCE_DETAIL&) {
    NotBuilt("NetworkProcess::ReceiveCastleAllianceDetail");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleSinmulBroadcast(const SP_CASTLE_SINMUL_BROADCAST&) {
    NotBuilt("NetworkProcess::ReceiveCastleSinmulBroadcast");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleWorldmapInfo(const SP_CASTLE_WORLDMAPINFO&) {
    NotBuilt("NetworkProcess::ReceiveCastleWorldmapInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleWorldmapPos(const SP_CASTLE_WORLDMAP_POS&) {
    NotBuilt("NetworkProcess::ReceiveCastleWorldmapPos");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleTimer(const SP_CASTLE_TIMER&) {
    NotBuilt("NetworkProcess::ReceiveCastleTimer");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleEnter(const SP_CASTLE_ENTER&) {
    NotBuilt("NetworkProcess::ReceiveCastleEnter");
}
[[gnu::weak]] void NetworkProcess::ReceiveCastleBossInfo(const SP_CASTLE_BOSS_INFO&) {
    NotBuilt("NetworkProcess::ReceiveCastleBossInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveBangpaBuffBidList(const SP_BANGPA_BUFF_BIDLIST&) {
    NotBuilt("NetworkProcess::ReceiveBangpaBuffBidList");
}
[[gnu::weak]] void NetworkProcess::ReceiveBangpaBuffBidListInfo(const SP_BANGPA_BUFF_BIDLIST_INFO&) {
    NotBuilt("NetworkProcess::ReceiveBangpaBuffBidListInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveBangpaBuffBid(const SP_BANGPA_BUFF_BID&) {
    NotBuilt("NetworkProcess::ReceiveBangpaBuffBid");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaMissionList(const SP_MUNPA_MISSION_LIST&) {
    NotBuilt("NetworkProcess::ReceiveMunpaMissionList");
}
[[gnu::weak]] void NetworkProcess::ReceiveBangpaMissionReward(const SP_BANGPA_MISSION_REWARD&) {
    NotBuilt("NetworkProcess::ReceiveBangpaMissionReward");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaAuctionBuffAppear(const SP_BANGPA_AUCTION_BUFF_APPEAR&) {
    NotBuilt("NetworkProcess::ReceiveMunpaAuctionBuffAppear");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaRaidInfo(const SP_MUNPA_RAID_INFO&) {
    NotBuilt("NetworkProcess::ReceiveMunpaRaidInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveBangpaRaidProcess(const SP_BANGPA_RAID_PROCESS&) {
    NotBuilt("NetworkProcess::ReceiveBangpaRaidProcess");
}
[[gnu::weak]] void NetworkProcess::ReceiveBangpaRaidMessage(const SP_BANGPA_RAID_MESSAGE&) {
    NotBuilt("NetworkProcess::ReceiveBangpaRaidMessage");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaOpen(const SP_WORLDBANGPA_OPEN&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaOpen");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaRanking(const SP_WORLDBANGPA_RANKING&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaRanking");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaEnter(const SP_WORLDBANGPA_ENTER&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaEnter");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaOut(const SP_WORLDBANGPA_OUT&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaOut");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaBossinfo(const SP_WORLDBANGPA_BOSS_INFO&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaBossinfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaKillPlayer(const SP_WORLDBANGPA_KILL_PLAYER&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaKillPlayer");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaTimeProcess(const SP_WORLDBANGPA_TIMEPROCESS&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaTimeProcess");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaTimeNoticeBossKill(const SP_WORLDBANGPA_NOTICE_BOSSKILL&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaTimeNoticeBossKill");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaRankBuff(const SP_WORLDBANGPA_RANK_BUFF&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaRankBuff");
}
[[gnu::weak]] void NetworkProcess::ReceiveWorldBangpaRankTitle(const SP_WORLDBANGPA_RANK_TITLE&) {
    NotBuilt("NetworkProcess::ReceiveWorldBangpaRankTitle");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaBuff(const SP_MUNPA_BUFF_UPGRADE&) {
    NotBuilt("NetworkProcess::ReceiveMunpaBuff");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaQuestReset(const SP_MUNPA_QUEST_RESET&) {
    NotBuilt("NetworkProcess::ReceiveMunpaQuestReset");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaQuestAccept(const SP_MUNPA_QUEST_ACCEPT&) {
    NotBuilt("NetworkProcess::ReceiveMunpaQuestAccept");
}
[[gnu::weak]] void NetworkProcess::ReceiveRanking(const SP_RANKING&) {
    NotBuilt("NetworkProcess::ReceiveRanking");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaSymbolChange(const SP_MUNPA_SYMBOL_CHANGE&) {
    NotBuilt("NetworkProcess::ReceiveMunpaSymbolChange");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaSymbolAppear(const SP_MUNPA_SYMBOL_APPEAR&) {
    NotBuilt("NetworkProcess::ReceiveMunpaSymbolAppear");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaCustomSymbolCheck(const SP_MUNPA_CUSTUM_SYMBOL_CHECK&) {
    NotBuilt("NetworkProcess::ReceiveMunpaCustomSymbolCheck");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaRaidRemainTimeCheck(const SP_MUNPA_RAID_TIME_INFO&) {
    NotBuilt("NetworkProcess::ReceiveMunpaRaidRemainTimeCheck");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaNameChange(const SP_MUNPA_NAME_CHANGE&) {
    NotBuilt("NetworkProcess::ReceiveMunpaNameChange");
}
[[gnu::weak]] void NetworkProcess::MunpaDungeonStart(const SP_MUNPA_RAID_DUNGEON_START&) {
    NotBuilt("NetworkProcess::MunpaDungeonStart");
}
[[gnu::weak]] void NetworkProcess::MunpaDungeonEnter(const SP_MUNPA_RAID_DUNGEON_ENTER&) {
    NotBuilt("NetworkProcess::MunpaDungeonEnter");
}
[[gnu::weak]] void NetworkProcess::MunpaRaidDungeonInfo(const SP_MUNPA_RAID_DUNGEON_INFO&) {
    NotBuilt("NetworkProcess::MunpaRaidDungeonInfo");
}
[[gnu::weak]] void NetworkProcess::ReceiveMunpaRaidRank(const SP_MUNPA_RAID_RANK_INFO&) {
    NotBuilt("NetworkProcess::ReceiveMunpaRaidRank");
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
[[gnu::weak]] void NetworkProcess::ReceiveCoopFieldBossRank(const SP_COOP_BOSS_RANK_LIST&) {
    NotBuilt("NetworkProcess::ReceiveCoopFieldBossRank");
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
[[gnu::weak]] void NetworkProcess::Siege_BroadCast() {
    NotBuilt("NetworkProcess::Siege_BroadCast");
}
[[gnu::weak]] void NetworkProcess::CastleTeamCheck() {
    NotBuilt("NetworkProcess::CastleTeamCheck");
}
[[gnu::weak]] void NetworkProcess::SendGuildArmoryScore() {
    NotBuilt("NetworkProcess::SendGuildArmoryScore");
}
// The rates lie five bits wide in a byte each. Weak for as long as the handlers of castles are missing.
[[gnu::weak]] void NetworkProcess::ReceiveTax(const SP_Tax& packet) {
    GameMain& game = Game();
    int* const rates[] = {&game.itax_Local, &game.itax_NpcShop, &game.itax_Tranning, &game.itax_WorldExchange};
    for (int i = 0; i < 4; ++i) *rates[i] = static_cast<int>(packet.uiTax >> 8 * i & 31);
    UIManager::instance->Update_Tax();
    UIManager::instance->UILock_Off();
}
