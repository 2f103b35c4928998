// The front end of the connection: keeps the client connected to the game server, hands each received packet to its
// handler and sends the player's requests. Requests leave notes in public fields that answers and windows read.
#pragma once

#include "engine/Containers.h"
#include "engine/Log.h"
#include "game/enums/GameState.h"
#include "game/enums/Growth.h"
#include "game/enums/Network.h"
#include "game/enums/Tutorial.h"
#include "net/NetworkReceiver.h"
#include "protocol/Forward.h"
#include "protocol/PackedValues.h"

class Clickable;
class CNetworkManager;
enum class UILock : int32_t;
struct SIOCPPacket;

enum class NetworkMain_Temp_Value : int32_t { Warp_FadeType = 0 };

class NetworkMain : public NetworkReceiver, public PackedValues {
public:
    // --- Connection. A lost one is restored only when the player says so, with one try a second. All reconnections of
    // a run share 100 tries.
    void Connect();
    void disconnected(); // closes it
    void Reconnect();
    bool SetNetKey(const List<int>& netKey); // three integers for the scrambler
    void on_connected() override;
    void on_disconnected() override;
    void on_recv(const CPacket& packet) override;
    void on_ping(int milliseconds) override;
    void StopKnowBack();

    ProcessOrder currentOrder = ProcessOrder::connecting;
    bool bForceDisconnect = false; // the next loss of the connection is an end and no fault
    bool bLogout = false;          // the player leaves by choice or by the server's word
    Ref<CNetworkManager> network_manager;

    // --- Failures go to the server, too: asserts and exceptions of the log by themselves, others by this call.
    void ServerLog(const std::string& condition, const std::string& stackTrace, LogKind type);

    // --- The web service. A call locks the input with its reason, unless that is None.
    void GetRankData_Web(int stype, int type);
    void WebCall(const std::string& strPage, int stype, int type, const Dictionary<std::string, std::string>& dic,
                 UILock reason);

    // --- What requests leave for the handlers of their answers and for windows
    bool bLoadWait = true;
    std::string strTemp; // the name asked for by a whisper
    int iTempID = 0;     // dungeon or collection that was asked for
    int iTempCount = 0;  // the dungeon's floor
    uint64_t uTempUnique = 0;
    bool bQuestWarp = false;      // the next appearance follows the warp of a quest
    bool _bQuestWarpAuto = false; // hunt by itself after it
    Dictionary<NetworkMain_Temp_Value, float> _dic_TempValue_Save{{NetworkMain_Temp_Value::Warp_FadeType, 0}};
    bool bDungeonReady = false;      // waits for the start of a party dungeon
    int iCashShopTab = 0;            // to be shown when the shop's state arrives
    uint32_t uEventRewardUnique = 0; // the event reward that was asked for last
    int iEventRewardType = 0, iEventRewardOrder = 0;
    uint32_t uModifyOnOff = 0; // the messages of the kill record that were asked for last
    std::string strModifyKillingWinMsg, strModifyKillingLoseMsg, strModifyKillingMonkeyMsg;
    std::array<int, 4> EmblemSlotSelected{}; // emblems that market searches ask for
    double TimeStampKnockback = 0;           // server time until which an attack knocks back; 0 without
    uint32_t PuchaseUnique = 0;              // the market product that was bought last
    int _iServerIndex = 0;                   // the server to which a character is to move
    // The use of an item that waits for the player's word, and for a second one.
    int iUseItemIndex = 0, iUseItemCount = 0, ConfirmationItemIndex = 0, ConfirmationItemCount = 0;
    uint64_t ulUseItemunique = 0, ConfirmationItemUnique = 0;
    std::string strExpain;
    // Answers requests of the boss area in the server's place while the client's own test is on.
    std::function<void(enum_BossAreaType)> BossArea_ClientTest;

    // --- Requests. Each sends one record and, as a rule, locks the input until its end; see Requests.h.

    // Sends a filled record that nobody waits for. False for a spoilt one, or without a connection: that is only
    // logged.
    bool SendPacket(const SIOCPPacket& packet, size_t size);
    template <typename Record>
    bool SendPacket(const Record& packet) {
        return SendPacket(packet, sizeof(Record));
    }

    // Combat, skills and items
    void Attack(const Ref<Clickable>& target);
    void SkillLearn(int index);
    void ItemUpgrade(uint64_t targetUnique, uint64_t materialUnique, int bProtected);
    void ItemLock(uint64_t uid);
    void ItemMake(int idx, int cnt, const List<int>& Material_List); // item ids
    void EightStoneCombine(const List<int>& _Info);
    void EightStoneRegist(int iType, const List<int>& id);
    void QuickSlotAuto(int iType, int iQuickSlotIndex);
    void SaveSetting();
    void WeightCheck_Loop();

    // Shops, storage and the market
    void RequestShopAutoList();
    void NpcShopBuy_New(int npcIndex, uint32_t fieldUnique, const ::ItemShopBuy& ItemShopBuy);
    void NpcShopSell_New(int npcIndex, const List<::ItemShopSell>& ItemShopSell);
    void WarehouseTrade(int iType, const List<::ItemStorageSlot>& ItemStorageSlot);
    void BuyCashShop(int csidx, int cnt, int iTypeNum);
    void GetCashShopLockerList();
    void CashShopLockerOut(uint32_t uLUnique, int type);
    void ExchangeProcess_New(int type, const std::string& strSearch, uint16_t Categorie_1, uint16_t Categorie_2,
                             uint8_t m_byQuaility, uint8_t m_byRank, uint8_t m_byElementType,
                             uint8_t m_byElementEnchantMin, uint8_t m_byElementEnchantMax, uint8_t m_byEnchantMin,
                             uint8_t m_byEnchantMax, uint8_t m_bySoketCountMin, uint8_t m_bySoketCountMax,
                             uint8_t m_byIdentity_1, uint8_t m_byIdentity_2, uint8_t m_byIdentity_3, uint8_t Sort,
                             int Page, uint32_t ProductID, int ItemID, uint64_t ItemUnique, int ItemCnt, uint32_t Price,
                             int iWorld, int iTradeType, const std::string& strTradePass);
    void ExchangeProcess(int type, const std::string& strSearch, uint16_t Categorie_1, uint16_t Categorie_2,
                         uint16_t Categorie_3, uint16_t Categorie_4, uint8_t Sort, int Page, uint32_t ProductID,
                         int ItemID, uint64_t ItemUnique, int ItemCnt, uint32_t Price);
    // What both start, for callers that wait for its end.
    Routine _ExchangeProcess_New(float fWait, CP_Trade_Process packet);

    // Party, clan, quests, warps and recovery
    void Party(uint32_t unique, int type, int var1, int var2, const std::string& name);
    void PartyTarget(uint32_t unique);
    void GetMunpaList(int iType, int iSetting, const std::string& strSearch);
    void GetMunpaMemberList();
    void GetMunpaRequestList();
    void MunpaIntroView(uint32_t unique);
    void MunpaProcess(uint32_t unique, int type, int var1, int var2, const std::string& strMsg);
    void MunpaFoundation(const std::string& name, const std::string& intro, const stMunpaSymbolInfo& midx, int setting,
                         uint32_t _ui32Partisan);
    void GetMunpaInfo(int iType);
    void MunpaIntroNotice(int type, const std::string& strNotice);
    void GetMunpaHistory();
    void QuestProcess(int type, int qidx, uint32_t unique, int selectnum, bool NeedLock);
    void UIWarp(int warpIndex);
    void Resurrection(int type);
    void GetRestoreData();
    void RestoreItem(int type, uint64_t key, bool bCostType);
    void RestoreExp(int type, uint32_t key, bool bCostType);

    // Mail, notes, friends and blocks
    void GetMailList();
    void GetNoteList();
    void GetMail(uint32_t uUnique, int type);
    void NoteSend(int type, const std::string& name, const std::string& title, const std::string& content);
    void NoteRead(uint32_t uUnique);
    void NoteDel(uint32_t uUnique);
    void AllNoteDel(const List<uint32_t>& uUnique);
    void AllNoteDelete(const List<uint32_t>& uUnique);
    void AllNoteRead(const List<uint32_t>& uUnique);
    void GetBlockList();
    void UserBlock(const std::string& strName, int type, uint32_t unique);
    void GetFriendList();
    void FriendOrAlert_New(const std::string& strName, int type, uint32_t unique);

    // Events, cash shop and coupons
    void GetEventList();
    void EventReward(int type, int order, uint32_t unique);
    void EventAttendAccept();
    void AttendCheck();
    void RestoreEventProcess_Wait(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page, uint64_t ItemUnique);
    void RestoreEventProcess(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page, uint64_t ItemUnique);
    void SendAuction(uint32_t _AuctionIndex);
    void GetCashShopInfo(int tab);
    void IncreaceInven(int type);
    void IncreaceInven(int type, int Count);
    void CashConfirm(int cashID);
    void Coupon(const std::string& coupon);
    void UpdateServerState();
    void SendTimeStampRequest();

    // Player killing, dungeons and potions
    void GetKillingBookList(uint32_t iPage);
    void SetPKMsg(bool bOnOff_Win, bool bOnOff_Lose, const std::string& strWinMsg, const std::string& strLoseMsg);
    void SetPKMsg(bool bOnOff_Msg, const std::string& strWinMsg, const std::string& strLoseMsg,
                  const std::string& strMonkeyMsg);
    void KillingRevenge(int Type, uint32_t uTimeStemp, uint32_t CharUnique);
    void KillingRevenge(uint32_t uTimeStemp);
    void GetDungeonInfo();
    void DungeonStart(int did, int floor);
    void DungeonOut();
    void MainPotionRegist(int id);
    void BujeogAutoUse(int iAuto);
    void NpcBuff(int id, uint32_t fieldUnique);
    void SendQuizMove(int _Type);
    void SendTrainingInfo();
    void SendTrainingTry(int _Type, int _Floor);

    // Clan relations, castles, books and guardians
    bool MunpaAlliance(uint32_t unique, int type, const std::string& name);
    void GetCastleInfo();
    void GetCastleChallengeInfo(int castleID);
    void CastleProcess();
    void CastleProcess_2914kM(int iType, int iCastleIndex, int64_t iValue_1, int iValue_2, uint32_t iValue_3);
    void GetCastleUpgradeInfo(int castleID);
    void GetMercenaryList(int castleID);
    void GetMercenaryRecruitList();
    void GetMercenaryRewardList(int castleID);
    void Tax();
    void GetDogamInfo();
    void DogamRegist(int type, int index, uint32_t unique);
    void GetSuJibInfo();
    void SuJibRegist(int type, int sid, uint64_t unique);
    void SinSu_Combine(const List<int>& sinSu_Info, int iType);
    void SinSung_Enchant(int iType, int iSinsuIndex, uint64_t unique, int iLockBit);
    void Apply_SinSung_Buyeo(int confirm, int iType);
    void SinSu_QuickSlot(int iType, int iSlotIndex, int iSinsuIndex);
    void SinSu_Summon(int iType, int iSinsuIndex);
    void SendGyeongMaekList();
    void SendGyeongMaekOpen(int iType, int iGroup, int iSubGroup);
    void SendRelicHunnap(const List<int>& materialIndexes, const List<int>& materialCounts);

    // What requests share
    bool UpdateTimeCheck(enum_DataType dataType);
    static uint32_t ApartDetail(uint32_t detail, detailApart part);
    static std::string GetBasicName(const std::string& name);
    void FriendOrAlert(const std::string& strName, int type, uint32_t unique);
    void ShortOverLapIndexConfirmRecive(bool confirm, bool check, int val1, int val2, int val3,
                                        const std::string& input);
    void RequestMyCampInfo(int iType);

    // Party dungeon, daily dungeon and tower
    void SendPartyDungeon(int _Type, int _DungeonIndex);
    void PartyDungeon_Setting(int dIndex, int difficulty);
    void PartyDungeon_Start();
    void PartyDungeon_Cancle();
    void PartyDungeon_Reward(int count);
    void PartyDungeonResurrcetion();
    void Daily_Dungeon_Info();
    void Daily_Dungeon_Start(int DungeonIndex, int iDungeonFloor);
    void Daily_Dungeon_NPC_Click(int iFieldUnique);
    void Daily_Dungeon_Out(int order);
    void Daily_Dungeon_Reward();
    void SetTowerInfo();
    void TowerEnter(int iFloor, int iResult);
    void ClickSkip(int iFloor, int iCount);

    // Shop lists and item growth
    void SetShopAutoList(uint32_t i32TargetFieldUnique, const List<int>& iPruductId, const List<int>& iProductCount);
    void NpcShopBuy_New(int npcIndex, uint32_t fieldUnique, const List<::ItemShopBuy>& ItemShopBuy);
    void WarehouseTrade(int iType, const ::ItemStorageSlot& ItemStorageSlot);
    void ItemElementEnchant(int64_t targetUnique, int64_t materialUnique);
    void ItemFIVE_ELEMENT_ENCHANT(int64_t targetUnique, int64_t materialUnique, int targetSlot);
    void FiveGem_Combine(const List<uint64_t>& targetUnique, const List<int>& targetCount);
    void Item_RingUpgrade(int64_t targetUnique, int64_t materialUnique);
    void ItemMultiUpgrade(const List<uint64_t>& keyUniques, uint64_t materialUnique, bool bProtected);
    void SkillUpgrade(int index, uint64_t Material_Unique, int afterLevel);
    void EightStoneSet(int iType);
    void SendRedraw(int _iActionType, int _iType, int _iRedrawUnique);
    void SendRedrawList(int _iType, int _iStartIndex);
    void SuhoSelect(int Type, int i32SuhoIndex);
    void SuhoScrap(const List<int>& i32ArrSuhoId, const List<int>& i32ArrSuhoId_Count);

    // Map places, factions, clan buffs, training
    void UI_MapSave(int i32Index, CP_CASH_ITEM_WARP_enum_Type eType, const std::string& Name);
    void GetWorldChaosList(int Page);
    void WarpToChaos(uint32_t unique);
    void SavePkSetting();
    void ReQuest_Select_Partisan_CoolCheck(uint32_t ui32FieldUnique);
    void ReQuest_Select_Partisan(uint32_t ui32FieldUnique, PCPartisan_2914K eWantNewPCPartisan_2914K);
    void GetMunpaContribute();
    void MunpaBuffRent(int buffID);
    void BangPaBuff_Buy(int iIndex, int iDay);
    void BangPaBuff_Info();
    void RequestCamp(int iType, const std::string& strNotice);
    void RequestCampRankList(int iType);
    void Castle_Tax_UI();
    void Set_Trade_Favorite(int _i32type, int _i32ItemIndex, int iZone);
    void Exchange_Trade_Favorite_Info(int iWorld, int iFavoriteItemIndex);
    void SendServerMoveInfo();
    void SendServerMoveList();
    void SendNameChange(uint64_t _i64ItemUnique, const std::string& _ChangeName, int _Type);
    void Training(int _i32Type, int _i32TID, int64_t _i64BuyCost, int _i32BuyTime);
    void Training_List();
    void Training_Detail(int _i32TID);
    void Training_Auction(int _i32TID);
    void Training_Setting(int _i32Type, int64_t _i64Value, int _i32TID);
    void Training_Setting_Intro(const std::string& _StringIntro);
    void AutoClient(int _Int32Type);

    // Castles, clan contests and stations
    void Request_CastleWorldMapInfo();
    void Request_CastleWorldMapInfo_Pos(int i32Unique);
    void Request_Castle_Enter();
    void Request_CastleBossInfo();
    void GetCastleInfo_Declare(int iCastleIndex);
    void SetWorldBangPaInfo();
    void ClickRanking_WorldBangPa(int type);
    void ClickEnter_WorldBangPa();
    void ClickOut_WorldBangPa();
    void BangPa_BidList_Request();
    void BangPa_BidListInfo_Request(int _i32SelectIndex);
    void BangPa_Bid_Request(int _i32Type, int _i32SelectIndex, int64_t _ui32Bidbond);
    void MunpaBuffUpgrade(int buffID, int option);
    void BangPa_MissionList_Request();
    void BangPa_MissionReward_Request(int _i32Index);
    void Munpa_QuestReset();
    void Munpa_QuestTask(int idx, int type);
    void BangPa_BossInfo_Request(int _i32SelectIndex, int diff);
    void MunpaRaidEntry(int index, int diff, int type);
    void BangPa_BossProcess_Request(int _i32SelectIndex, int _i32Type);
    void Station_RequestList();
    void Station_RequestSeasonRevenue();
    void Station_Requestprepare(int type, int64_t coin, int diamond);
    void Station_RequestRank(int index);
    void Station_RequestOblation(int stationIdx, int costType, int costValue);
    void ChangeMunpaSymbol(int symbolIdx, int symbolBgIdx, int symbolColor, int symbolBgColor);

    // Synthesis, tablets, zodiac stones and skills
    void Request_Synthesis_FullStack_Reward(int _i32RewardType, int _i32RewardGrade);
    void Request_Synthesis_FullStack_Count(int _i32RewardType);
    void Transform_Engrave(int i32TransformIndex, uint64_t i32MaterialUnique);
    void CheckItemProtect(const List<uint64_t>& EnchantUniqueArray, int itemCount, uint64_t uMaterialUnique);
    void ItemReforgeTry(int64_t targetUnique, int64_t materialUnique);
    void MonsterBookCollect(int index);
    void MonsterBookReceive(int type, int index);
    void RestoreRelic(int relicIdx, int iMaterialIndex, int iType);
    void RegistZodiacStone(int type, int index);
    void AllAutoEquipZodiacStone(const List<int>& index);
    void SynthesisZodiac(const List<int>& array);
    void RegistMapae(int iType, int unique, int slotIdx);
    void ScrapAllMapae(const List<int>& mapaeList, int count);
    void MapaeGrowUp(int type, int mapaeIdx, int stationIdx);
    void MapaeEvolution(int mapaeIdx, const List<int>& materialMapaeIdx, int stationIdx);
    void SkillGrowUp(int index, int useExp);
    void SkillReset(int index);
    void TryAwake(int i32AwakePageNum);
    void Awakening(int i32JobNum);
    void SendAlchemyItem(int iType, uint64_t uItemUnique, const List<uint64_t>& uItemMatter);
    void SendFortune(int iRequestType, int iPageIndex, int iMainTabIndex, int iSubTabIndex, int64_t i64Unique);
    void SendFortuneLock(int iTabIndex, int iPageIndex, int iStepIndex, int iOptionIndex);
    void SendSkinEquip(int iType, int iSkinIndex);

    // Boss area, coupons and season pass
    void BossArea_Request_UserState();
    void BossArea_Request_GroupData(int i32GroupIndex, bool bLoading);
    void BossArea_Request_BuyTicket();
    void BossArea_Request_Enter(int i32GroupIndex);
    void BossArea_Request_Out();
    void UseItem_CSCoupon(int type);
    void ControlPage_CSCoupon(int page, int dType);
    void ClickRestore_CSCoupon(int type, uint64_t unique);
    void GetSeasonPassInfo(int index);
    void GetSeasonPassReward(int passIdx, int step, int grade);
    void GetSeasonPassQuestInfo(int index);
    void GetSeasonPassReceiveAllReward(int index);
    void ReceiveAllMissionReward(int type);

    // Clan castles and raids
    void CustomMunpaSymbolCheck();
    void SendMunpaNameChange(const std::string& _ChangeName, int _Type);
    void GetMunpaDungeon(int dungeonIdx);
    void MunpaDungeonOpen(int index);
    void MunpaDungeonEnter(int index);
    void GetMunpaRanking(int index);
    void Bangpa_BossRaid_Exit();
    void SendCastleInfo(int iCastleIndex);
    void SendCastleDeclareList(int iCastleIndex, int iUiType);
    void SendCastleDeclareUI(int iCastleIndex);
    void SendCastleDeclare(int iCastleIndex, int iDeclareCost, int iType);
    void SendCastleBattleMap(int iCastleIndex, int iType, int iWarpIndex);
    void SendMunpaCastleInfo();
    void SendMunpaSettingCastleTariff(int iCastleIndex, int iType, int iValue);
    void SendMunpaCastleTariffDistribution(int iCastleIndex, int iType);
    void SendCastleDungeonStart(int iDungeonIndex);
    void SendCastleDungeonEnter(int iDungeonIndex, int iDungeonFloor, int iType);
    void SendCastleDungeonInfo(int iDungeonIndex);
    void SendWorldCastleArmySet();
    void SendWorldCastleArmySetChange(int iReward, int iPower, int iJoinType);
    void SendWorldCastleArmyListJoint(int iType);
    void SendWorldCastleMasterProcess(int iType, int iCharUnique);
    void SendWorldCastleUserList();
    void SendWorldCastleUserHistory();
    void SendWorldCastleUserRank();
    void SendMunpaWorldCastleInfo();
    void SendWorldCastleNpcHpBroadcast();

    // Gems, emblems, chronicle and awakening
    void RequestGemList();
    void RequestGemEquip(bool isEquip, int pageidx, UICon_Gem_Color gemColor, int64_t gemUnique);
    void RequestGemCombine(const List<int64_t>& UniqueList);
    void RequestGemAutoCombine(const List<int64_t>& UniqueList);
    void RequestGemLock(bool isLock, int64_t gemUnique);
    void RequestEmblemList();
    void RequestEmblemSlotOpen(int type, uint64_t itemUnique);
    void RequestEmblemSlotOpen(uint64_t itemUnique);
    void RequestEmblemSlotInit(uint64_t itemUnique);
    void RequestEmblemOptionGacha(int slotIdx, int emblemIdx, uint64_t itemUnique);
    void RequestEmblemCombine(const List<int64_t>& combineList);
    void SendEmblemSuccession(uint64_t uTagetUnique, uint64_t uMaterialUnique);
    void SendFortunePresetInfo();
    void SendFortunePresetApply(const List<int>& preset);
    void SendChronicleList();
    void SendChronicleRegist(uint32_t recordIndex, uint32_t pieceIndex);
    void SendChronicleOptionReroll(uint32_t recordIndex, uint32_t pieceIndex);
    void SendChronicleOptionSelect(uint32_t recordIndex, uint32_t pieceIndex, uint32_t optionIndex);
    void SendChronicleCompleted(uint32_t recordIndex);
    void SendMapaeSlotEnchant(uint32_t index);
    void SendZodiacSlotIndex(int index);
    void SendHorseFlagAvailable(int type);
    void SendAwakenTry(int iType, int iIndex);
    void SendMeditationTry(int iTab);
    void SendItemRepair(uint64_t uRestoreUnique, uint64_t uMaterialUnique);
    void SendSelectRedraw(int type, int unique, const List<int>& candidateList);
    void SendJobChange(const CP_CHANGE_JOB& packet);

    // Raids, world dungeons and small events
    void BossRaid_Enter(int index, int stair);
    void BossRaid_Exit();
    void BossRaidInfo();
    void SendWaveDungeonCardSelect(int iCardIndex);
    void SendDPSDungeonStart();
    void SendDPSDungeonReward(int iType, int index, int iReceiveType);
    void SendWorldHuntCostInfo();
    void SendRefreshAnarchyRank();
    void SendTutorialSKip();
    void SendRequestAccountSMS();
    void SendFunctionalNPC(uint32_t npcIndex);
    void SendFunctionalCountRefresh();
    void EventRandomPick(int UserDecision);
    void SendRouletteProcess(const List<uint32_t>& betCostArr);
    void PayBackRequest();
    void SendMakeItemCountList();

private:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void Step() override;

    void New_ReConnect_ConfirmRecevie();
    void New_DisConnect_ConfirmRecive(bool confirm);
    Routine _Reconnect();
    void LogCallback(const LogEntry& entry);
    Routine _WebCall(std::string strPage, Dictionary<std::string, std::string> dic, UILock reason);

    static void Refuse(const std::string& key); // tells the player why, by the key of a text

    bool CanWarp() const;
    static bool RefuseWhilePkCools(const char* key);
    Routine KnockBackFire(uint32_t target);
    Routine IE_WeightCheck();
    void AskMarket(const CP_Trade_Process& packet);
    void SpaceSearches();
    void AskRestoreEvent(float wait, int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page,
                         uint64_t ItemUnique);
    Routine _RestoreEventProcess(float wait, CP_RestoreEvent_Process packet);
    void AskDisposition(uint32_t npcUnique, CP_DISPOSITION_CHANGE_enum_Type type);
    void CombineGems(int type, const List<int64_t>& uniques);

    float canReconnectTime = 0; // game time after which a lost connection is not restored
    int iLimitCnt = 0;          // tries so far
    RunningRoutine m_corReconnect, KnowBackRoutine, waitForRoom;
    List<std::string> list_ErrorLog;                          // what the server was told in this run
    Dictionary<enum_DataType, float> dic_updateAvailableTime; // real time from which a list may be asked for again
    // The request to the market or for lost items that waits, and the real time from which the next search may go out.
    RunningRoutine SearchCoroutine;
    float fSearchableTime = 0;
};
