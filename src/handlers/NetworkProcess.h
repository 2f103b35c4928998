// Turns what the server sends into changes of the client's state: one operation for each packet. A handler looks at the
// result code first, then writes the new values, updates the field and the open windows, and releases the input lock.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "protocol/Forward.h"

#include <span>

struct CastleInfoData;
struct CastleRankingPoint;
struct CastleStateTime;
struct MercenaryRecord;
struct MercenaryUserData;
struct WorldBossData;
struct WorldCastleStateTime;
struct WorldTeamData;
class Clickable;
class NPC;
class NPCInfo;
class PC;
class _TextData_SuJibInfo;
enum class CharacterType : int32_t;
enum class MovementType : int32_t;
enum class QuestType_New : int32_t;
enum class enum_CostType : int32_t;
enum class enum_Key : int32_t;
enum class enum_RequestProcess : int32_t;
enum class enum_SystemMsgType : int32_t;
struct CloneSetting;
struct Int3;
struct ItemInfo_New;
struct Item_Deqeuip_Equip_Data;

// The show of a skill that waits for the extra hits of its attack.
struct SkillDelayCahsing {
    int cashingSid = 0, cashingSlv = 0, cashingProficiency = 0, cashingType = 0;
    uint32_t cashingWho = 0, cashingTarget = 0;
    float cashingMoveT = 0, cashingFlyDistance = 0;
};

class NetworkProcess {
public:
    // Sign-in, server and character
    void Login();
    void ReceiveLogin(const SP_Login& packet);
    void ReceiveCharINFO(const SP_CharINFO& packet);
    void ReceiveJWT(const SP_JWT& packet);
    void ReceiveChannelInfo(const SP_ChannelInfo& packet);
    void ReceiveCharToken(const SP_CharToken& packet);
    void ReceiveMapLoad(const SP_MapLoad& packet);
    void ReceiveCharCreate(const SP_CharCreate& packet);
    void ReceiveDuplicateKill(const SP_DuplicateKill& packet);
    void ReceiveClose(const SP_Close& packet);
    void ReceiveChannelSelect(const SP_ChannelSelect& packet);
    void ReceiveTimestamp(const SP_Timestamp& packet);
    void ReceiveTimestampRequest(const SP_TIMESTAMP_REQUEST& packet);
    void ReceiveLogout(const SP_RETURN_CHARSELECT& packet);
    void ReceiveErrorMsg(const SP_ERROR_MSG& packet);
    void ReceiveLoginReadyQueue(const SP_LOGIN_READY_QUEUE& packet);
    void ReceiveUserCharselectOut(const SP_USER_CHARSELECT_OUT& packet);
    void ReceiveAccountSMS(int iResult);
    void ReceiveCharacterCreateCheck(const SP_CHARACTER_MAKEABLE& packet);

    // --- What goes out on the way into the game
    void SendSelectServer();
    void SendSelectChar(uint32_t unique);
    // Type 0 makes a character, 1 has one deleted, 2 keeps it after all.
    void SendCharCreate(int type, uint32_t unique, int job, int gender, int partisan, const std::string& name);
    void SendCharacterCreateCheck(); // whether a character may be made
    void SendLoginReadyQueueCancel();
    void SendDuplicateKill(); // ends the account's other connection
    void SendTimeStampRequest();
    void MoveCharacterCreate();          // from the servers to the creation of a character
    void OpeningEnd(bool bDelay);        // the scenery has made room for the characters
    void OpeningEnd_Create(bool bDelay); // or for a new one
    void BackServerSelect_ConfirmRecive(bool bConfirm);
    void Disconnect(int itype); // the server has ended the connection: 1 for another device, 2 for offline play
    void ServerErrorMsg(int i32ErrorNum);
    static int Get_OS_Type() { return 1; }

    // Window manager
    void ReceiveUIHideFlag(const SP_UI_HIDE_FLAG& packet);

    // World and combat
    void ReceiveDie(const SP_Die& packet);
    void ReceiveMove(const SP_Move& packet);
    void ReceiveAttack(const SP_Attack& packet);
    void ReceiveSkill(const SP_Skill& packet);
    void ReceiveAppear(const SP_Appear& packet);
    void ReceiveMyAppear(const SP_MyAppear& packet);
    void ReceiveDisappear(const SP_DisAppear& packet);
    void ReceiveNPCAppear(const SP_NPCAppear& packet);
    void ReceiveNPCMove(const SP_NPCMove& packet);
    void ReceiveFieldItemAppear(const SP_FieldItem_Appear& packet);
    void ReceiveFieldItemDisappear(const SP_FieldItem_DisAppear& packet);
    void ReceiveFieldItemPickup(const SP_FieldItem_Pickup& packet);
    void ReceiveFieldItemCreate(const SP_FieldItem_Create& packet);
    void ReceiveUpdateHP_MP_NPC(const SP_UpdateHP_MP_NPC& packet);
    void ReceiveUpdateMyHP_MP_PC(const SP_UpdateMyHP_MP_PC& packet);
    void ReceiveSkillLearn(const SP_Skill_Learn& packet);
    void ReceiveSkillUpgrade(const SP_Skill_Upgrade& packet);
    void ReceiveAttackSpeed(const SP_AttackSpeed& packet);
    void ReceiveBuffOff(const SP_BUFF_OFF& packet);
    void ReceiveBuffAppear(const SP_BUFF_APPEAR& packet);
    void ReceiveFieldOwner(const SP_Field_Owner& packet);
    void ReceiveMyRide(const SP_MyRide& packet);
    void ReceiveRide(const SP_Ride& packet);
    void ReceivePcKill(const SP_PcKill& packet);
    void ReceiveDeadInfos(const SP_DeadInfos& packet);
    void ReceiveRestoreInfo(const SP_RestoreInfo& packet);
    void ReceiveRestore(const SP_Restore& packet);
    void ReceiveResurrection(const SP_Resurrection& packet);
    void ReceiveTendency(const SP_Tendency& packet);
    void ReceiveSkillPointInit(const SP_SkillPointInit& packet);
    void ReceiveKillingBookList(const SP_KillingBook_List& packet);
    void ReceiveKillingBookMsg(const SP_KillingBook_Msg& packet);
    void ReceiveRevenge(const SP_Revenge& packet);
    void ReceiveSpecialNpcHpBarUI(const SP_Special_Npc_HpBar_UI& packet);
    void ReceiveTempBlock(const SP_TempBlock& packet);
    void ReceiveSchedule(const SP_Schedule& packet);
    void ReceiveBujeogBuff(const SP_Bujeog_Buff& packet);
    void ReceiveNpcBuff(const SP_Npc_Buff& packet);
    void ReceiveSkillExp(const SP_SKILL_EXP& packet);
    void ReceiveHaksalList(const SP_MAP_HAKSALLIST& packet);
    void ReceiveMyPKLimitAppear(const SP_MY_PK_LIMIT_APPEAR& packet);
    void ReceiveSelfDefenceAppear(const SP_Self_Defence_Appear& packet);
    void ReceiveWorldHaksalList(const SP_WORLD_HAKSALLIST& packet);
    void ReceiveMyPKGradeAppear(const SP_MY_PK_GRACE_APPEAR& packet);
    void ReceiveKwangsalWarp(const SP_MAP_KWANGSAL_WARP& packet);
    void ReceiveDebuffUpdateHP(const SP_Debuff_UpdateHP& packet);
    void ReceiveAutoClient(const SP_Auto_Client& packet);
    void ReceiveAutoInfo(const SP_Auto_Info& packet);
    void ReceiveNPCChange(const SP_NPC_CHANGE& packet);
    void ReceivePKPoint(const SP_PK_POINT& packet);
    void ReceiveDailyNpcClick(const SP_DAILY_NPC_CLICK& packet);
    void ReceivePKCoolAppear(const SP_PKCool_Appear& packet);
    void ReceiveMoveSpeed(const SP_MoveSpeed& packet);
    void ReceiveAwakeTrans(const SP_Awake_Trans& packet);
    void ReceiveAwakeTimeUpdate(const SP_AwakeTimeUpdate& packet);
    void ReceiveAwakeAppear(const SP_AWAKE_APPEAR& packet);
    void ReceiveStiffness(const SP_STIFFNESS& packet);
    void ReceiveShield(const SP_SHEILD_SET& packet);
    void ReceiveSkillExpUp(const SP_SKILL_EXP_UP& packet);
    void ReceiveSkillProficiencyExpUp(const SP_SKILL_PROFICIENCY_EXP& packet);
    void ReceiveSkillProficiencyExpReset(const SP_SKILL_PROFICIENCY_RESET& packet);
    void ReceiveSkillLevelUpdate(const SP_SKILL_LEVEL_UPDATE& packet);
    void ReceiveRegistance(const SP_REGIST_UI& packet);
    void ReceiveVillainList(const SP_VILLAIN_RANK_LIST& packet);
    void ReceiveVillainAppear(const SP_VILLAIN_APPEAR& packet);
    void ReceiveVillainPointChange(const SP_VILLAIN_POINT_CHANGE& packet);
    void ReceiveVillainDebuff(const SP_VILLAIN_DEBUFF_INFO& packet);
    void ReceiveVillainWarp(const SP_VILLAIN_WARP& packet);
    void ReceiveAttackExtra(const SP_ATTACK_EXTRA& packet);
    void ReceiveSkillCoolTime(const SP_SKILL_COOL_TIME& packet);
    void ReceiveRecovery(const SP_FUNCTIONAL_NPC& packet);
    void ReceiveRecoveryCount(const SP_FUNCTIONAL_COUNT& packet);

    // Items and growth
    void ReceiveEquip(const SP_Equip& packet);
    void ReceiveDequip(const SP_Dequip& packet);
    void ReceiveMyCharacterInfo(const SP_MyCharacterInfo_New& packet);
    void RecieveMyEquip(const SP_myEquip& packet);
    void ReceiveMyDequip(const SP_myDequip& packet);
    void ReceiveEquipSet(const SP_Equip_Set& packet);
    void ReceiveItemSort(const SP_Item_Sort& packet);
    void ReceiveItemDel(const SP_Item_Del& packet);
    void ReceiveItemLock(const SP_Item_Lock& packet);
    void ReceiveMoney(const SP_Money& packet);
    void ReceiveItem(const SP_Item& packet);
    void ReceiveLevelUp(const SP_LevelUp& packet);
    void ReceiveEXP(const SP_Exp& packet);
    void ReceiveCharStat(const SP_CharStat& packet);
    void ReceiveCharStatUp(const SP_CharStatUp& packet);
    void ReceiveAllEquip(const SP_AllEquip& packet);
    void ReceiveItemUse(const SP_ItemUse& packet);
    void ReceiveItemUseAppear(const SP_ItemUse_Appear& packet);
    void ReceiveItemEnchant(const SP_ItemEnchant& packet);
    void ReceiveSrorageTradeMany(const SP_STORAGE_TRADE_MANY& packet);
    void ReceiveStorageSort(const SP_Storage_Sort& packet);
    void ReceiveDangun(const SP_Dangun& packet);
    void ReceiveEightStone(const SP_EightStone& packet);
    void ReceiveEightStoneCombine(const SP_EightStone_Combine& packet);
    void ReceiveEightStoneRegist(const SP_EightStone_Regist& packet);
    void ReceiveQuickSlotAuto(const SP_QuickSlot_Auto& packet);
    void ReceiveMakeItem(const SP_Make_Item& packet);
    void ReceiveItemInven(const SP_Item_Inven& packet);
    void ReceiveRuby(const SP_Ruby& packet);
    void ReceiveIncreaceInventory(const SP_Increace_Inventory& packet);
    void ReceiveRandom(const SP_Random& packet);
    void ReceiveBujeogAuto(const SP_BujeogAuto& packet);
    void ReceiveDogamList(const SP_Dogam_List& packet);
    void ReceiveDogamRegist(const SP_DogamRegist& packet);
    void ReceivePosionRegist(const SP_Posion_Regist& packet);
    void ReceiveSuJibList(const SP_SuJib_List& packet);
    void ReceiveSuJibRegist(const SP_SuJibRegist& packet);
    void ReceiveSinSuCombine(const SP_SinSu_Combine& packet);
    void ReceiveSinSuAppear(const SP_SinSu_Appear& packet);
    void ReceiveSinSungBuyeo(const SP_SinSung_Buyeo& packet);
    void ReceiveApplySinSungBuyeo(const SP_Apply_SinSung_Buyeo& packet);
    void ReceiveSinsuCollect(const SP_SinSu_Collect& packet);
    void ReceiveSinsu(const SP_SinSu& packet);
    void ReceiveSinsuQuickSlot(const SP_SinSu_QuickSlot& packet);
    void ReceiveSinsuSummon(const SP_SinSu_Summon& packet);
    void ReceiveSinsuList(const SP_SinSu_List& packet);
    void ReceiveSinSuDisAppear(const SP_SinSu_DisAppear& packet);
    void ReceiveGyeongmaekList(const SP_GYEONGMAEK_LIST& packet);
    void ReceiveRelicHunnapPoint(const SP_RELIC_HUNNAP_POINT& packet);
    void ReceiveHunnap(const SP_HUNNAP& packet);
    void ReceiveRelicHunnap(const SP_RELIC_HUNNAP& packet);
    void ReceiveMileage(const SP_MILEAGE& packet);
    void ReceiveItemMultiEnchant(const SP_ITEMMULTIENCHANT& packet);
    void ReceiveChangeName(const SP_ChangeName& packet);
    void ReceiveChangeUserAppear(const SP_ChangeUserAppear& packet);
    void ReceiveRedraw(const SP_REDRAW& packet);
    void ReceiveRedrawList(const SP_REDRAWLIST& packet);
    void ReceiveLatencyStat(const SP_LATENCY_STAT& packet);
    void ReceiveETCStat(const SP_ETC_STAT& packet);
    void SetSkillPreset(int iResult, int iType, int iPreset);
    void ReceiveStorageTrade(const SP_Storage_Trade& packet);
    void ReceiveFiveElementEnchant(const SP_FIVE_ELEMENT_ENCHANT& packet);
    void ReceiveElementEnchant(const SP_ELEMENT_ENCHANT& packet);
    void ReceiveRingEnchant(const SP_RING_ENCHANT& packet);
    void ReceiveFiveElementalCombine(const SP_FIVE_ELEMENTAL_COMBINE& packet);
    void ReceiveMonsterCollection(const SP_MONSTER_COLLECTION& packet);
    void ReceiveLifeActionProcess(const SP_LIFE_ACTION_PROCESS& packet);
    void ReceiveCharacterUpgrade(const SP_CHARACTER_UPGRADE& packet);
    void ReceiveSilver(const SP_Silver& packet);
    void ReceiveEightStoneSet(const SP_EightStone_Set& packet);
    void ReceiveHiddenSetting(const SP_HiddenSetting& packet);
    void ReceiveItemScrapBundle(const SP_Item_Scrap_Bundle& packet);
    void ReceiveStatChangeResult(const SP_StatChange_Result& packet);
    void ReceiveStatChangeChoice(const SP_StatChange_Choice& packet);
    void ReceiveSelectItemBoxUse(const SP_SelectItemBoxUse& packet);
    void ReceiveSinsuSelect(const SP_SINSUSELECT& packet);
    void ReceiveSinsuScrap(const SP_SINSUSCRAP& packet);
    void ReceiveSinsuGrow(const SP_SINSUGROW& packet);
    void ReceiveSinsuList(const SP_SINSULIST& packet);
    void ReceiveSinSuAppearNew(const SP_SinSu_Appear_New& packet);
    void ReceiveSynthesisFullstackRequset(const SP_SYNTHESIS_FULLSTACK_REQUSET& packet);
    void ReceiveSynthesisFullstackCount(const SP_SYNTHESIS_FULLSTACK_COUNT& packet);
    void ReceiveAvatarEngrave(const SP_AVATAR_ENGRAVE& packet);
    void ReceiveTryAwake(const SP_TryAwake& packet);
    void ReceiveAllAwakeningData(const SP_AllAwakeningData& packet);
    void ReceiveItemReforge(const SP_ITEM_REFORGE& packet);
    void ReceiveItemCheckProtected(const SP_ITEM_CHECK_PROTECTED& packet);
    void ReceiveMonsterDogamInput(const SP_MONSTER_DOGAM_INPUT& packet);
    void ReceiveMonsterDogamReward(const SP_MONSTER_DOGAM_REWARD& packet);
    void ReceiveSoulFire(const SP_SOULFIRE_INFO& packet);
    void ReceiveSoulFireCount(const SP_SOULFIRE_COUNT& packet);
    void ReceiveSoulFireEnchat(const SP_SOULFIRE_ENFORCE& packet);
    void ReceiveSoulFireOnOff(const SP_SOULFIRE_ONOFF& packet);
    void ReceiveRelicList(const SP_RELICS_LIST& packet);
    void ReceiveRelecEnergy(const SP_RELICS_STRENGTH& packet);
    void ReceiveRelecOpen(const SP_RELICS_OPEN& packet);
    void ReceiveZodiacStone(const SP_ZODIACSTONE& packet);
    void ReceiveZodiacSynthesisResult(const SP_ZODIACSTONE_COMBINE& packet);
    void ReceiveZodiacEquip(const SP_EQUIP_ZODIACSTONE& packet);
    void AlchemyResultItemProcess(const SP_ALCHEMY_ITEM& packet);
    void AlchemyItemListProcess(const SP_ALCHEMY_ITEM_LIST& packet);
    void ReceiveCloneSummon(const SP_CLONE_SUMMON_PROCESS& packet);
    void ReceiveCloneInfoList(const SP_CLONE_INFO_LIST& packet);
    void ReceiveCloneInvenTradeItem(const SP_CLONE_INVEN_TRADE_ITEM& packet);
    void ReceiveUpdateCloneInven(const SP_UPDATE_CLONE_INVEN& packet);
    void ReceiveContentsPower(const SP_USER_CONTENTS_POWER& packet);
    void ReceivePreset(const SP_USER_PRESET& packet);
    void ReceivePresetOpen(const SP_USER_PRESET_OPEN& packet);
    void ReceiveMapae(const SP_MAPAE& packet);
    void ReceiveMapaeUpgrade(const SP_MAPAE_UPGRADE& packet);
    void ReceiveMapaeAuto(const SP_MAPAE_AUTO& packet);
    void ReceiveMapaeGet(const SP_MAPAE_GET& packet);
    void ReceivemapaeList(const SP_MAPAE_LIST& packet);
    void ReceivemapaePiece(const SP_MAPAE_PIECE& packet);
    void ReceiveCloneInsertInven(const SP_INSERT_CLONE_INVEN& packet);
    void ReceivemapaeCollection(const SP_MAPAE_COLLECTION& packet);
    void ReceiveCloneUpdateExpCoin(const SP_UPDATE_CLONE_EXPCOIN& packet);
    void ReceiveCloneName(const SP_UPDATE_CLONE_NAME& packet);
    void ReceiveCloneAllSetting(const SP_UPDATE_CLONE_SETTING_INFO& packet);
    void ReceiveCloneSetting(const SP_UPDATE_CLONE_SETTING& packet);
    void ReceiveCloneAdd(const SP_OPEN_CLONE_COUNT& packet);
    void ReceiveSkinChange(const SP_SKIN_EQUIP& packet);
    void ReceiveMapaeEvolution(const SP_MAPAE_EVOLUTION& packet);
    void ReceiveZodiacStoneAllAutoEquip(const SP_ALL_EQUIP_ZODIACSTONE& packet);
    void ReceiveSinSuBuff(const SP_UI_TIME_SETTING& packet);
    void ReceiveDogamRegistList(const SP_DOGAM_REGIST_BULK& packet);
    void ReceiveHorseFlagAvailable(const SP_HORSE_FLAG& packet);
    void ReceiveHorseFlagAppear(const SP_HORSE_FLAG_APPEAR& packet);
    void ReceiveSoulFireDetail(const SP_SOULFIRE_DETAIL_ONOFF& packet);
    void ReceiveSeasonMonsterDogam(const SP_SEASON_MONSTER_COLLECTION& packet);
    void ReceiveTranscendenceItem(const SP_UPGRADE_ITEM& packet);
    void ReceiveMyCharacterSubInfo(const SP_MYCHARACTERINFO_SUB& packet);
    void ReceiveChronicleList(const SP_CHRONICLE_LIST& packet);
    void ReceiveChronicleRegist(const SP_CHRONICLE_REGIST& packet);
    void ReceiveRerollChronicleOption(const SP_CHRONICLE_OPTION_REROLL& packet);
    void ReceiveSelectChronicleOption(const SP_CHRONICLE_OPTION_SELECT& packet);
    void ReceiveChronicleReward(const SP_CHRONICLE_COMPLETE& packet);
    void ReceiveMapaeSlotEnchant(const SP_MAPAE_SLOT_ENCHANT& packet);
    void ReceiveGemList(const SP_GEM_LIST& packet);
    void ReceiveGemGet(const SP_GEM_GET& packet);
    void ReceiveGemEquip(const SP_GEM_EQUIP& packet);
    void ReceiveGemCombine(const SP_GEM_COMBINE& packet);
    void ReceiveGemLock(const SP_GEM_LOCK& packet);
    void ReceiveZodiacSlotUpgrade(const SP_ZODIAC_UPGRADE& packet);
    void ReceiveEmblemList(const SP_EMBLEM_LIST& packet);
    void ReceiveEmblem(const SP_EMBLEM& packet);
    void ReceiveEmblemSlotOpen(const SP_EMBLEM_SLOT_OPEN& packet);
    void ReceiveEmblemOptionGacha(const SP_EMBLEM_OPTION_GACHA& packet);
    void ReceiveEmblemCombine(const SP_EMBLEM_COMBINE& packet);
    void ReceiveAwakenTry(const SP_AWAKENING_TRY& packet);
    void ReceiveAwakenPoint(const SP_AWAKENING_POINT& packet);
    void ReceiveMeditationPoint(const SP_MEDITATION_POINT& packet);
    void ReceiveMeditationTry(const SP_MEDITATION_TRY& packet);
    void ReceiveEmblemSuccession(const SP_EMBLEM_SUCCESSION& packet);
    void ReceiveMakeItemCountList(const SP_MAKE_ITEM_COUNT_REFRESH& packet);
    void ReceiveItemRepair(const SP_WOUND_ITEM_REPAIR& packet);

    void QuickSlotCheck(uint64_t unique, int index); // a slot may wait for that item

    // --- Level, experience and points (items/Stats.cpp)
    void SendCharStatUp(int iSTR, int iDEX, int iINT, int iCON, int iWIS, int iCHA, int iAllAddedStat);
    void LevelUp_New(int level);
    void UpdateExp(int64_t exp);                    // below 0: the gauge shows a failure
    std::shared_ptr<BalanceInfo> _Temp_BalanceInfo; // the last one that was applied
    // A change of equipment in two steps, for as long as its second answer is missing.
    Dictionary<enum_Key, std::shared_ptr<Item_Deqeuip_Equip_Data>> Dic_Dequip_Equip_StatData;
    int _iBoostingServer = 0;

    // --- The store of items (items/ItemStore.cpp). Counts are what is left, not what changes.
    void ItemProcess_New(int type, const ItemInfo_New& itemInfo, bool IsUpdate);
    // iType 0 is the inventory, 1 the storage.
    void ItemDelete_New(int iResult, int iType, int iItemIndex, uint64_t u64ItemUnique, int i32AfterCount,
                        bool NeedUpdate);
    void ItemDelete_New(uint64_t unique, int itemID); // it was used up
    void ItemDelete_New_Many(int iType, std::span<const int> iItemIndex, std::span<const uint64_t> u64ItemUnique,
                             std::span<const int> i324ItemCount);
    void ShowInventoryBadge(); // whether something in the bag would fit an empty place

    // --- Keeping order (items/Upkeep.cpp)
    void SendItemSort();
    void SendStorageSort();
    void SendItemDelete(int itype, int index, uint64_t unique, int i32Count);
    void SendItemDeleteBundle(int itype, std::span<const uint64_t> unique, std::span<const int> i32DelCount);
    // Takes items apart; a count of 0 is the whole stack. Type 1 is the automatic way, which shows no gains.
    void SendItemScrapBundle(std::span<const uint64_t> unique, std::span<const int> count, int type);
    void Item_Scrap_Bunddle(int Result, int SkillExp, int iDecompType, std::span<const int> Earned_Item_Count,
                            std::span<const int> Earend_Item_ID, std::span<const uint64_t> RemovedList);

    // --- Use of items (items/UseRequest.cpp, items/UseAnswer.cpp)
    void SendItemSelectBox_New(int index, uint64_t unique, int count, int SelectedItemIndex);
    bool CheckQuestItemUse(int index);
    void ItemUseProcess(uint64_t ui64Unique, int NewQtx);
    int iBuffIndex = 0; // the buff item that was used last
    void ItemUse_NewFail(int i32ItemIndex, int i32Result, uint64_t ui64Unique);

    // --- Shortcuts (items/QuickSlots.cpp)
    void SendRegistQuickSlot(int index, int slot, uint64_t unique, int type); // type of CP_QuickSlot
    void QuickSlotEmpty(uint64_t unique, int itemID); // used up: its slots wait for the next one
    void QuickSlotDelete(uint64_t unique);
    void QuickSlotSkillEmpty(int iSkillIndex);
    void TutorialCheck(); // after a warp

    // --- Equipment (items/Equipment.cpp)
    void SendEquip(int index, uint64_t Unique, bool b_Is_DequipAfter);   // true: the second step of a change
    bool SendDequip_New(int index, uint64_t unique, bool bIs_For_Equip); // true: the first step of one
    void SendEquipSetChange(int iset);

    // --- Enhancing, exchanging options (items/Enhancement.cpp)
    void SendTranscendenceItem(int TranscendenceIndex, uint64_t MainIndex, uint64_t MaterialIndex1,
                               uint64_t MaterialIndex2);
    void SendStatChange_Init();
    void SendStatChange_Result(int iType, uint64_t itemUnique, uint64_t materialUnique,
                               std::span<const int> iLockArray);
    void SendStatChange_Choice(int iType, uint64_t unique);

    // --- Presets, draws that can be repeated, stacks of failed syntheses (items/Presets.cpp, items/Redraws.cpp)
    void SendPreset(int PresetNumber);
    void SendPresetOpen();
    void EquipSet(int EquipSet);
    void NotifyBulkConfirmAck(int type, int redrawIndex, bool success);
    void SynthesisFullstackUpdate(int iType); // shows the counts of a RewardType, once
    void RandomResult_Network(int group, std::span<const int> randomIDX, int redraw, int csid, int reversal,
                              int itemCount);
    Dictionary<int, List<int>> _Dic_FailCount, _Dic_TradeCount; // by RewardType: one number for each grade
    void SetDogamBadgeInfo(bool bInit);                         // what the books can take
    void ChatDataAdd(int type, const std::string& Msg, const std::string& name,
                     uint32_t unique); // the older chat history

    // Quests, dungeons, events, shops and trade
    void Ping(double elapsed);
    List<double> ListPing; // the last three, in milliseconds
    double dAveragePing = 0;
    void ExchangeClose_ConfirmRecive(); // the player has read why the market is closed
    void TradeUpdate_ConfirmRecive();
    void ReceiveShopBuy(const SP_ShopBuy& packet);
    void ReceiveShopSell(const SP_ShopSell& packet);
    void ReceiveRequestShopAutoList(const SP_RequestShopAutoList& packet);
    void ReceiveWarp(const SP_Warp& packet);
    void ReceiveNewSync(const SP_New_Sync& packet);
    void ReceiveMyQuestInfo(const SP_MyQuestInfo& packet);
    void ReceiveQuestProcess(const SP_Quest_Process& packet);
    void ReceiveBuyCashShop(const SP_BuyCashShop& packet);
    void ReceiveCashShopLockerList(const SP_CashShopLockerList& packet);
    void ReceiveCashShopLockerOut(const SP_CashShopLockerOut& packet);
    void ReceiveTradeProcess(const SP_Trade_Process& packet);
    void ReceiveTradeMyProductList(const SP_Trade_My_ProductList& packet);
    void ReceiveTradeProductList(const SP_Trade_ProductList& packet);
    void ReceiveQuestInit(const SP_Quest_Init& packet);
    void ReceiveCashShopInfo(const SP_CashShopInfo& packet);
    void ReceiveEventList(const SP_EventList& packet);
    void ReceiveEvent(const SP_Event& packet);
    void ReceiveAttend(const SP_Attend& packet);
    void ReceiveEventProcess(const SP_Event_Process& packet);
    void ReceiveDungeonStart(const SP_Dungeon_Start& packet);
    void ReceiveDungeonProc(const SP_Dungeon_Proc& packet);
    void ReceiveDungeonInfo(const SP_Dungeon_Info& packet);
    void ReceiveCashConfirm(const SP_Cash_Confirm& packet);
    void ReceiveUpdateAppear(const SP_UPDATE_APPEAR& packet);
    void ReceiveRestoreEventProcess(const SP_RestoreEvent_Process& packet);
    void ReceiveRestoreEventList(const SP_RestoreEvent_List& packet);
    void ReceiveQuizState(const SP_Quiz_State& packet);
    void ReceiveQuizMove(const SP_Quiz_Move& packet);
    void ReceiveQuiz(const SP_Quiz& packet);
    void ReceiveQuizResult(const SP_Quiz_Result& packet);
    void ReceiveSuryunInfo(const SP_SURYUN_INFO& packet);
    void ReceiveAuctionState(const SP_AUCTION_STATE& packet);
    void ReceiveAuction(const SP_AUCTION& packet);
    void ReceivePartyDungeon(const SP_PARTYDUNGEON& packet);
    void ReceiveServerMoveInfo(const SP_ServerMoveInfo& packet);
    void ReceiveReplyStoreInfo(const SP_Reply_StoreInfo& packet);
    void ReceiveShopBuyAll(const SP_SHOPBUY_ALL& packet);
    void ReceiveSetShopAutoList(const SP_SET_SHOPAUTOLIST& packet);
    void ReceiveTradeSellList(const SP_Trade_Sell_List& packet);
    void ReceiveSetTradeFavorite(const SP_SET_TRADE_FAVORITE& packet);
    void ReceiveTradePriceInfo(const SP_TRADE_PRICE_INFO& packet);
    void ReceiveTradeIndexLogList(const SP_Trade_Index_Log_List& packet);
    void ReceiveTradeProduceItemIndex(const SP_TRADE_PRODUCT_ITEMINDEX& packet);
    void ReceiveTraining(const SP_Training& packet);
    void ReceiveTrainingList(const SP_Training_List& packet);
    void ReceiveTrainingDetail(const SP_Training_Detail& packet);
    void ReceiveTrainingAuction(const SP_Training_Auction& packet);
    void ReceiveTrainingSetting(const SP_Training_Setting& packet);
    void ReceiveTrainingSettingIntro(const SP_Training_Setting_Intro& packet);
    void ReceiveTradeRecommandationItemIndex(const SP_TRADE_Recommandation_ItemIndex& packet);
    void ReceiveAchiveReward(const SP_ACHIEVE_REWARD& packet);
    void ReceiveCashItemWarp(const SP_CASH_ITEM_WARP& packet);
    void ReceiveRequestProcess(const SP_Request_Process& packet);
    void ReceiveRequestList(const SP_Request_List& packet);
    void ReceiveDailyDungeonInfo(const SP_DAILY_DUNGEON_INFO& packet);
    void ReceiveDailyDungeonStart(const SP_DAILY_DUNGEON_START& packet);
    void ReceiveDailyClear(const SP_DAILY_CLEAR& packet);
    void ReceiveDailyDungeonOut(const SP_DAILY_DUNGEON_OUT& packet);
    void ReceivePartyDungeonSetting(const SP_PARTY_DUNGEON_SETTING& packet);
    void ReceivePartyDungeonConfirm(const SP_PARTY_DUNGEON_CONFIRM& packet);
    void ReceivePartyDungeonConfirmResult(const SP_PARTY_DUNGEON_CONFIRM_RESULT& packet);
    void ReceivePartyDungeonStart(const SP_PARTY_DUNGEON_START& packet);
    void ReceivePartyDungeonCancel(const SP_PARTY_DUNGEON_CANCLE& packet);
    void ReceivePartyDungeonTalk(const SP_PARTY_DUNGEON_TALK& packet);
    void ReceivePartyDungeonTimeStart(const SP_PARTY_DUNGEON_TIME_START& packet);
    void ReceivePartyDungeonTimeStop(const SP_PARTY_DUNGEON_TIME_STOP& packet);
    void ReceivePartyDungeonClear(const SP_PARTY_DUNGEON_CLEAR& packet);
    void ReceivePartyDungeonFail(const SP_PARTY_DUNGEON_FAIL& packet);
    void ReceivePartyDungeonTarget(const SP_PARTY_DUNGEON_TARGET& packet);
    void ReceivePartyDungeonBossInfo(const SP_PARTY_DUNGEON_BOSS_INFO& packet);
    void ReceivePartyDungeonReward(const SP_PARTY_DUNGEON_REWARD& packet);
    void ReceivePartyDungeonOut(const SP_PARTY_DUNGEON_OUT& packet);
    void ReceivePartyDungeonRessurcetion(const SP_PARTY_DUNGEON_RESSURCETION& packet);
    void ReceiveInfinityTowerInfo(const SP_INFINITYTOWER_INFO& packet);
    void ReceiveInfinityTowerEnter(const SP_INFINITYTOWER_ENTER& packet);
    void ReceiveInfinityTowerNpcCount(const SP_INFINITYTOWER_NPC_COUNT& packet);
    void ReceiveInfinityTowerResult(const SP_INFINITYTOWER_RESULT& packet);
    void ReceiveInfinityTowerTimeStart(const SP_INFINITYTOWER_TIME_START& packet);
    void ReceiveInfinityTowerSkip(const SP_INFINITYTOWER_SKIP& packet);
    void ReceiveInstanceMapTimeDel(const SP_INSTANCEMAP_TIME_DEL& packet);
    void ReceiveBossArea(const SP_BossArea& packet);
    void ReceiveBossAreaBossData(const SP_BOSSAREA_BOSSDATA& packet);
    void ReceiveCashItemWarpList(const SP_CASH_ITEM_WARP_LIST& packet);
    void ReceiveFortuneProcess(const SP_FORTUNE& packet);
    void ReceiveFortuneOptionLock(const SP_FORTUNE_LOCK& packet);
    void ReceiveStationOblation(const SP_STATION_OBLATION& packet);
    void ReceiveStationOblationRank(const SP_STATION_OBLATION_RANK& packet);
    void ReceiveStationList(const SP_STATION_LIST& packet);
    void ReceiveStationInfo(const SP_STATION_INFO& packet);
    void ReceiveStationDistribution(const SP_STATION_DISTRIBUTION& packet);
    void ReceiveUI_Open(const SP_UI_OPEN& packet);
    void ReceiveUI_Lock(const SP_UI_LOCK& packet);
    void ReceiveLogin_UI_Lock(const SP_LOGIN_UI_LOCK& packet);
    void ReceiveSeasonPassInfo(const SP_SEASONPASS_INFO& packet);
    void ReceiveSeasonPassReward(const SP_SEASONPASS_REWARD& packet);
    void ReceiveSeasonPassQuestReward(const SP_SEASONPASS_QUEST_INFO& packet);
    void ReceiveSeasonPassNotice(const SP_SEASONPASS_NOTICE& packet);
    void ReceiveSeasonPassAllReceive(const SP_SEASONPASS_ALL_REWARD& packet);
    void ReceiveAllReward(const SP_ALL_PROCESS_REWARD& packet);
    void ReceiveTutorialSkip(const SP_TUTORIAL_SKIP& packet);
    void ReceiveCooperDungeon(const SP_COOP_DUNGEON_SCORE& packet);
    void ReceiveAnarchyDungeonScore(const SP_ANARCHY_SCORE& packet);
    void ReceiveAnarchyRanking(const SP_ANARCHY_RANKING& packet);
    void ReciveEnterBossRaid(const SP_ENTER_BOSS_RAID& packet);
    void ReciveExitBossRaid(const SP_EXIT_BOSS_RAID& packet);
    void ReciveBossRaidProcess(const SP_BOSS_RAID_PROCESS& packet);
    void ReciveBossRaidInfo(const SP_BOSS_RAID_INFO& packet);
    void ReceiveBossRaidClear(const SP_BOSS_RAID_CLEAR& packet);
    void ReceiveNPCShopLimit(const SP_PURCHASE_LIST& packet);
    void ReceiveDPSDungeonProcess(const SP_DPS_DUNGEON_PROCESS& packet);
    void ReceiveDPSDungeonResult(const SP_DPS_DUNGEON_RESULT& packet);
    void ReceiveBossRaidAlert(const SP_BOSS_RAID_ALERT& packet);
    void ReceiveFortunePresetInfo(const SP_FORTUNE_PRESET_INFO& packet);
    void ReceiveFortunePresetApply(const SP_FORTUNE_PRESET& packet);
    void ReceiveWaveDungeonCardInfo(const SP_WAVE_DUNGEON_CARD_INFO& packet);
    void ReceiveWaveDungeonCardSelect(const SP_WAVE_DUNGEON_CARD_SELECT& packet);
    void ReceiveWaveDungeonReady(const SP_WAVE_DUNGEON_READY& packet);
    void ReceiveWaveDungeonProcess(const SP_WAVE_DUNGEON_PROCESS& packet);
    void ReceiveWaveDungeonStart(const SP_WAVE_DUNGEON_START& packet);
    void ReceiveDPSDungeonStart(const SP_DPS_DUNGEON_START& packet);
    void ReceiveDPSDungeonReward(const SP_DPS_DUNGEON_REWARD& packet);
    void ReceiveWorldHuntingCost(const SP_WORLD_DUNGEON_COST& packet);
    void ReceiveWorldHuntingCostInfo(const SP_WORLD_DUNGEON_COST_INFO& packet);
    void ReceiveUnionDungeonTime(const SP_UNION_DUNGEON_TIME& packet);
    void ReceiveEventRandomPick(const SP_ROCK_PAPER_SCISSORS& packet);
    void ReceiveRockPaperScissorsBroadCast(const SP_ROCK_PAPER_SCISSORS_BROADCAST& packet);
    void ReceiveRouletteProcess(const SP_ROULETTE_PROCESS& packet);
    void ReceiveGuideQuest(const SP_GUIDE_QUEST& packet);
    void ReceiveEventHuntRank(const SP_EVENT_HUNT_RANK& packet);
    void ReceiveForsakenLand_Ranking(const SP_UNION_DUNGEON_RANKING& packet);
    void ReceiveForsakenLand_Move_Floor(const SP_UNION_DUNGEON_MOVE_FLOOR& packet);
    void ReceiveForsakenLand_UnionScore(const SP_UNION_SCORE& packet);
    void ReceiveTotalPayment(const SP_TOTAL_PAYMENT& packet);

    // --- Purchases in the cash shop (shops/CashShop.cpp)
    void BuyCashShopResult(int result, int mileage);
    void PayResult(const std::string& strMessage); // the device's store is done with a payment: "Success" or not
    void PayResultCancelNetwork(const std::string& strMessage);
    int _iBuyItemIndex = 0; // the goods that are being paid for there; 0 none

    // Clans, sieges, chat, friends, mail and rankings
    void ReceiveChat(const SP_Chat& packet);
    void ReceiveGMMsg(const SP_GM_Msg& packet);
    void ReceiveParty(const SP_Party& packet);
    void PartyProcess(int iType, const std::string& strName);
    void ReceivePartyMemberInfo(const SP_Party_MemberInfo& packet);
    void ReceivePartyInfo(const SP_Party_Info& packet);
    void ReceivePartyTatget(const SP_Party_Target& packet);
    void ReceiveMunpa(const SP_Munpa& packet);
    void ReceiveMunpaMake(const SP_Munpa_Make& packet);
    void ReceiveMunpaSetStr(const SP_Munpa_Set_Str& packet);
    void ReceiveMunpaList(const SP_Munpa_List& packet);
    void ReceiveMunpaInfo(const SP_Munpa_Info& packet);
    void ReceiveMunpaMemberList(const SP_Munpa_Member_List& packet);
    void ReceiveMunpaLog(const SP_Munpa_Log& packet);
    void ReceiveMunpaRequestList(const SP_Munpa_Request_List& packet);
    void ReceiveMunpaIntro(const SP_Munpa_Intro& packet);
    void ReceiveChatLock(const SP_Chat_Lock& packet);
    void ReceiveMail(const SP_Mail& packet);
    void ReceiveMailList(const SP_Mail_List& packet);
    void ReceiveNoteList(const SP_Note_List& packet);
    void ReceiveNoteSend(const SP_Note_Send& packet);
    void ReceiveNoteRead(const SP_Note_Read& packet);
    void ReceiveNoteDel(const SP_NoteDel& packet);
    void ReceiveUserBlockList(const SP_UserBlock_List& packet);
    void ReceiveUserBlock(const SP_UserBlock& packet);
    void ReceiveFriendList(const SP_Friend_List& packet);
    void ReceiveFriend(const SP_Friend& packet);
    void ReceiveChatWhisper(const SP_Chat_Whisper& packet);
    void ReceiveChatNotice(const SP_Chat_Notice& packet);
    void ReceiveChatSystem(const SP_Chat_System& packet);
    void ReceiveMunpaAppear(const SP_Munpa_Appear& packet);
    void ReceiveMunpaBuffAppear(const SP_Munpa_Buff_Appear& packet);
    void ReceiveMunpaAlliance(const SP_Munpa_Alliance& packet);
    void ReceiveMunpaAllianceInfo(const SP_Munpa_AllianceInfo& packet);
    void ReceiveCastleInfo(const SP_CastleInfo& packet);
    void ReceiveCastleChallengeInfo(const SP_CastleChallengeInfo& packet);
    void ReceiveCastleProcess(const SP_CastleProcess& packet);
    void ReceiveCastleUpgradeInfo(const SP_CastleUpgradeInfo& packet);
    void ReceiveMercenaryList(const SP_MercenaryList& packet);
    void ReceiveMercenaryRecruitList(const SP_MercenaryRecruitList& packet);
    void ReceiveMercenaryRewardList(const SP_MercenaryRewardList& packet);
    void ReceiveCastleSchedules(const SP_CastleSchedules& packet);
    void ReceivePartyPos(const SP_PartyPos& packet);
    void ReceiveServerErrorNotice(const SP_Server_ErrorNotice& packet);
    void ReceiveReplyCastleTax(const SP_Reply_CastleTax& packet);
    void ReceiveWorldCastleSchedule(const SP_WorldCastle_Schedule& packet);
    void ReceiveWorldTowerInfo(const SP_WorldTower_Info& packet);
    void ReceiveMercenaryRequestList(const SP_Mercenary_RequestList& packet);
    void ReceiveTax(const SP_Tax& packet);
    void ReceiveChatItem(const SP_CHAT_ITEM& packet);
    void ReceiveChatWarp(const SP_CHAT_WARP& packet);
    void ReceiveMunpaStorage(const SP_Munpa_Storage& packet);
    void ReceiveBangpaBuff(const SP_BANGPA_BUFF& packet);
    void ReceiveBangpaBuffInfo(const SP_BANGPA_BUFF_INFO& packet);
    void ReceiveCastleTaxUI(const SP_Castle_Tax_UI& packet);
    void ReceiveMunpaContribute(const SP_MUNPACONTRIBUTE& packet);
    void ReceiveCastleUICon(const SP_CASTLE_UICON& packet);
    void ReceiveCastleLive(const SP_CASTLE_LIVE& packet);
    void ReceiveCastleAllianceList(const SP_CASTLE_ALLIANCE_LIST& packet);
    void ReceiveCastleDeclareInfo(const SP_CASTLE_DECLARE_INFO& packet);
    void ReceiveCastleAllianceDetail(const SP_CASTLE_ALLIANCE_DETAIL& packet);
    void ReceiveCastleSinmulBroadcast(const SP_CASTLE_SINMUL_BROADCAST& packet);
    void ReceiveCastleWorldmapInfo(const SP_CASTLE_WORLDMAPINFO& packet);
    void ReceiveCastleWorldmapPos(const SP_CASTLE_WORLDMAP_POS& packet);
    void ReceiveCastleTimer(const SP_CASTLE_TIMER& packet);
    void ReceiveCastleEnter(const SP_CASTLE_ENTER& packet);
    void ReceiveCastleBossInfo(const SP_CASTLE_BOSS_INFO& packet);
    void ReceiveBangpaBuffBidList(const SP_BANGPA_BUFF_BIDLIST& packet);
    void ReceiveBangpaBuffBidListInfo(const SP_BANGPA_BUFF_BIDLIST_INFO& packet);
    void ReceiveBangpaBuffBid(const SP_BANGPA_BUFF_BID& packet);
    void ReceiveMunpaMissionList(const SP_MUNPA_MISSION_LIST& packet);
    void ReceiveBangpaMissionReward(const SP_BANGPA_MISSION_REWARD& packet);
    void ReceiveMunpaAuctionBuffAppear(const SP_BANGPA_AUCTION_BUFF_APPEAR& packet);
    void ReceiveMunpaRaidInfo(const SP_MUNPA_RAID_INFO& packet);
    void ReceiveBangpaRaidProcess(const SP_BANGPA_RAID_PROCESS& packet);
    void ReceiveBangpaRaidMessage(const SP_BANGPA_RAID_MESSAGE& packet);
    void ReceiveWorldBangpaOpen(const SP_WORLDBANGPA_OPEN& packet);
    void ReceiveWorldBangpaRanking(const SP_WORLDBANGPA_RANKING& packet);
    void ReceiveWorldBangpaEnter(const SP_WORLDBANGPA_ENTER& packet);
    void ReceiveWorldBangpaOut(const SP_WORLDBANGPA_OUT& packet);
    void ReceiveWorldBangpaBossinfo(const SP_WORLDBANGPA_BOSS_INFO& packet);
    void ReceiveWorldBangpaKillPlayer(const SP_WORLDBANGPA_KILL_PLAYER& packet);
    void ReceiveWorldBangpaTimeProcess(const SP_WORLDBANGPA_TIMEPROCESS& packet);
    void ReceiveWorldBangpaTimeNoticeBossKill(const SP_WORLDBANGPA_NOTICE_BOSSKILL& packet);
    void ReceiveWorldBangpaRankBuff(const SP_WORLDBANGPA_RANK_BUFF& packet);
    void ReceiveWorldBangpaRankTitle(const SP_WORLDBANGPA_RANK_TITLE& packet);
    void ReceiveMunpaBuff(const SP_MUNPA_BUFF_UPGRADE& packet);
    void ReceiveMunpaQuestReset(const SP_MUNPA_QUEST_RESET& packet);
    void ReceiveMunpaQuestAccept(const SP_MUNPA_QUEST_ACCEPT& packet);
    void ReceiveRanking(const SP_RANKING& packet);
    void ReceiveMunpaSymbolChange(const SP_MUNPA_SYMBOL_CHANGE& packet);
    void ReceiveMunpaSymbolAppear(const SP_MUNPA_SYMBOL_APPEAR& packet);
    void ReceiveMunpaCustomSymbolCheck(const SP_MUNPA_CUSTUM_SYMBOL_CHECK& packet);
    void ReceiveMunpaRaidRemainTimeCheck(const SP_MUNPA_RAID_TIME_INFO& packet);
    void ReceiveMunpaNameChange(const SP_MUNPA_NAME_CHANGE& packet);
    void MunpaDungeonStart(const SP_MUNPA_RAID_DUNGEON_START& packet);
    void MunpaDungeonEnter(const SP_MUNPA_RAID_DUNGEON_ENTER& packet);
    void MunpaRaidDungeonInfo(const SP_MUNPA_RAID_DUNGEON_INFO& packet);
    void ReceiveMunpaRaidRank(const SP_MUNPA_RAID_RANK_INFO& packet);
    void ReceiveTavrinCastleInfo(const SP_TAVRIN_CASTLE_INFO& packet);
    void ReceiveTavrinCastleIDeclareList(const SP_TAVRIN_CASTLE_DECLARE_LIST& packet);
    void ReceiveTavrinCastleDeclareUI(const SP_TAVRIN_CASTLE_DECLARE_UI& packet);
    void ReceiveTavrinCastleDeclare(const SP_TAVRIN_CASTLE_DECLARE& packet);
    void ReceiveTavrinCastleBattleMap(const SP_TAVRIN_CASTLE_BATTLEMAP& packet);
    void ReceiveTavrinCastleMessageBoradCast(const SP_TAVRIN_MESSAGE_BROADCAST& packet);
    void ReceiveTavrinCastleMunpaInfo(const SP_MUNPA_CASTLE_INFO& packet);
    void ReceiveTavrinCastleSeetingTariff(const SP_MUNPA_SETTING_CASTLE_TARIFF& packet);
    void ReceiveTavrinCastleTariffDistribution(const SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION& packet);
    void ReceiveTavrinCastleNPCHpBroadcast(const SP_TAVRIN_CASTLE_NPC_HP_BROADCAST& packet);
    void ReceiveTavrinCastleBroadcastEnd(const SP_TAVRIN_CASTLE_BATTLE_END& packet);
    void ReceiveCastleDungeonStart(const SP_MUNPA_CASTLE_RAID_DUNGEON_START& packet);
    void ReceiveCastleDungeonEnter(const SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER& packet);
    void ReceiveCastleDungeonInfo(const SP_MUNPA_CASTLE_RAID_DUNGEON_INFO& packet);
    void ReceiveCastleDungeonTime(const SP_MUNPA_CASTLERAID_DUNGEON_TIME& packet);
    void ReceiveCastleNPCBuffBroadcast(const SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST& packet);
    void ReceiveCastleRankingBroadcast(const SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST& packet);
    void ReceiveWorldCastleArmySetting(const SP_WORLD_TAVRIN_ARMY_SETTING_CLICK& packet);
    void ReceiveWorldCastleArmySetChange(const SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE& packet);
    void ReceiveWorldCastleArmyListJoin(const SP_WORLD_TAVRIN_ARMY_LIST_JOIN& packet);
    void ReceiveWorldCastleMasterList(const SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS& packet);
    void ReceiveWorldCastleUserList(const SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK& packet);
    void ReceiveWorldCastleUserHistory(const SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK& packet);
    void ReceiveWorldCastleUserRank(const SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK& packet);
    void ReceiveWorldCastleMunpaInfo(const SP_MUNPA_WORLD_CASTLE_INFO& packet);
    void ReceiveWorldCastleNPCHpBroadcast(const SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST& packet);
    void ReceiveWorldCastleNPCJoinBroadcast(const SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST& packet);
    void ReceiveWorldCastleBattleEnd(const SP_WORLD_TAVRIN_CASTLE_BATTLE_END& packet);
    void ReceiveWorldCastleInfo(const SP_WORLD_TAVRIN_CASTLE_INFO& packet);
    void ReceiveWorldCastleArmySettingListInfo(const SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO& packet);
    void ReceiveCoopFieldBossRank(const SP_COOP_BOSS_RANK_LIST& packet);
    void ReceiveGuildArmory(const SP_GUILD_ARMORY& packet);
    void ReceiveGuildArmoryRegist(const SP_GUILD_ARMORY_REGIST& packet);
    void ReceiveGuildArmoryContributionRank(const SP_GUILD_ARMORY_SCORE& packet);

    // Settings and customer service
    void ReceiveSetting(const SP_Setting& packet);
    void ReceiveCoupon(const SP_Coupon& packet);
    void ReceiveUseCSCoupon(const SP_USE_CS_COUPON& packet);
    void ReceiveControlCSCouponPage(const SP_CONTROL_CS_COUPON_PAGE& packet);
    void ReceiveRestoreCSItem(const SP_RESTORE_CS_ITEM& packet);

    // Developer tools
    void ReceiveTest(const SP_TEST& packet);

    // --- Dungeons (dungeons/…)
    void PartyDungeonConfirmf(int answer); // whether the player is ready for the party's dungeon: 0 yes, 1 no
    void PartyDungeon_Out(int order);      // leaves it
    void NoneCallBack(int) {}
    void BossArea_UserData(int iResult, int iType, uint32_t ticket, uint32_t readyTime); // milliseconds
    void BossArea_GroupBossData(int iResult, BossAreaInfo info);
    void SendForsakenLand_Ranking(int iType);
    void SendForsakenLand_Move_Floor(int iMoveFloor);
    int GetOpenFloorMaxValue(int iCurFloorValue); // the score that opens a floor
    static uint32_t AbsDiff(uint32_t a, uint32_t b) { return a > b ? a - b : b - a; }
    // When a time ends that has so much left. A known end stays while the new one is less than eps seconds away from
    // it.
    static uint32_t DebouncedEndTs(uint32_t currentEndTs, uint32_t remainSec, uint32_t nowSec, uint32_t eps);
    int _iCastleRank = 0, _iWorldCastleRank = 0;
    int _iMapIndex = 0, _iWorldHuntIndex = 0; // the hunting ground of several servers that was told of last
    int iChangeFloorValue = 0;                // the floor of the forsaken land that was asked for last
    int _prevDpsState = -1;                   // what the panel of the damage dungeon shows

    // --- What else goes out from here
    void SendLogout(int Type); // 0 to the characters, 1 out of the game, 2 to the servers
    void SendFieldItemPickup(uint32_t unique);
    void SendKnockBack(uint32_t SkillIndex, uint32_t Target);
    void SendMove(const Int3& dest, const std::string& from, const Int3& goal); // from names the caller
    void SendRide(int type);                                                    // 1 gets on the mount, 0 off
    void SendMoveTypeChange(MovementType type);
    void SendItemUse_New(int index, uint64_t unique, bool boundType, int count, int i32SelectCount); // after checks
    void SendUI_Open(int uicon); // asks whether the window may open
    void SendSoulFireOnOff(bool on);
    void SendGuideQuest(int week, int questIndex);
    void SendGuildArmory(uint32_t type, uint32_t index);
    void SendGuildArmoryScore(); // asks who has given how much
    void SendGuildArmoryRegist(uint32_t guildArmoryIndex, std::span<const uint64_t> unique); // gives items to it
    std::shared_ptr<List<stGuildArmory>> _GuildArmoryList;           // by their place; none until the server has told
    std::shared_ptr<List<stGuildArmoryScore>> _GuildArmoryScoreList; // who has given how much to each
    void SendTestChangeCharctor(int groupJob, int job, int grade, int sex);
    void SendLifeAction(int material, int direction, int type); // -1: without a material
    void SendVillainList();
    void SendVillainWarp(uint32_t VillainCharunique);
    void SendServerLog(const std::string& condition, const std::string& stackTrace, int type);

    // --- Chat (social/ChatRequests.cpp, social/ChatLines.cpp, social/SystemMessages.cpp). A position goes along when
    // the place can be warped to; 0 for none. Whispers go to whom was asked for last.
    void SendChat(const std::string& strChat, int iType, uint32_t unique, uint32_t MaxIndex, uint32_t TileX,
                  uint32_t TileY);
    void SendChat(const ItemInfo_New& _itemInfo, const std::string& strChat, int iType, uint32_t unique);
    void SendChatPCWarp(uint32_t ui32Position, uint32_t ui32MapIndex);
    void SendGetWhisperUnique(const std::string& strName);
    void SendChat_Notice(const std::string& strChat); // of an operator
    void SendGMChat(int iType, int iIndex, int iCnt, int iCnt2, const std::string& _Name);
    void SendSystemChat(int isystemType, int index, int up); // asks the server to tell everybody of a success
    void OnChat_With_Pos(uint32_t detail, uint32_t unique, const std::string& Msg, const std::string& name,
                         uint32_t ui32_MapIndex, uint32_t ui32_Pos);
    void OnChat_System_New(enum_SystemMsgType systemType, int index, bool boundType, uint32_t uVar1, uint32_t uVar2,
                           const std::string& name);
    uint32_t OnChat_HrfAdd_Item(const ItemInfo_New& stLinkedItem); // the link's key; 0 without one
    uint32_t OnChat_HrfAdd_Warp(const std::string& PcName, uint32_t _ui32Position, uint32_t _ui32MapIndex);
    static std::string getChatColor(int iType); // how lines of the older windows begin

    // --- Collections (growth/ItemBook.cpp, growth/Collections.cpp). What is complete follows from what is held.
    void SetSuJibAttain();
    void SujibItemReward(const _TextData_SuJibInfo& set);
    void SetSinSuSuJibAttain();
    void SetTransformSuJibAttain();
    void AddSinSuSuJibAttain(int i32AddIndex);
    void AddTransformSuJibAttain(int i32AddIndex);

    // --- Clones (growth/CloneRequests.cpp)
    void GetCloneSummonStatus(int i32Request, int i32Index); // 1 summons, 2 calls back
    void GetCloneInfo(int iType);                            // 1 opens the window with the answer
    void GetCloneInventoryInfo(int i32Index);
    void GetCloneItems(); // takes over all that the clones have gathered
    void GetCloneName(int iCloneIndex, const std::string& strName);
    void GetCloneSetting(int i32Index, const CloneSetting& cloneSetting);
    void GetCloneAdd();

    // --- Soul fires, alchemy (growth/SoulFire.cpp, growth/Alchemy.cpp)
    void SendSoulFireEnchant(int Type, int GroupIndex, int Stap); // type 0 raises the level
    void SendSoulFireDetail(int Detail);                          // the fires that burn, as bits
    void ComputeNeedSoulFire();
    void ClickAlchemyOpen();

    // --- Skills. Whether the own character can use one now, and its use. (combat/SkillRequest.cpp)
    bool CheckCanUseSkill(bool NeedMsg, int skillindex, bool bUserClick, int SkillLevel); // -1: the first level
    bool SendSkill(const Ref<Clickable>& target, int skillindex, int skillLevel);         // true when it was sent
    void SkillUseFaild(int TryedIndex);
    void SendSelectSkillPreSet(int iPreset, int iType);

    // --- Parts of handlers that characters use
    void moveTypeChange(uint32_t unique, int type, bool my, int IskillIndex, int SkillLevel); // -1: walking
    void QuickSlotAutoResult(int iResult, int iType, int iQuickSlotIndex);                    // 0, 0: it is off
    void Appear_Summon(uint32_t ownerFieldunique, const List<int>& ArrMain); // divine beasts by their place
    void Disappearf(uint32_t unique, int detail, bool Byforced);             // (world/Disappear.cpp)
    void CreatePet(int index, uint32_t ownerUnique, bool bJustSelect, CharacterType type, int i32DataArr);
    void SendRequestNPCHP(uint32_t fieldUnique); // asks how much life an NPC has

    std::shared_ptr<SP_DeadInfos> Temp_DeadInfo; // of the own character's last death

    // --- What handlers of the world share (world/Shared.cpp)
    bool CheckFieldUnique(uint32_t unique); // logs what isn't in the field
    bool CheckFieldUnique(uint32_t unique, CharacterType type, CharacterType type2);
    bool CheckMyUnique(uint32_t unique);
    static uint32_t CombineXY(int x, int y) { return static_cast<uint32_t>(x) << 16 | static_cast<uint32_t>(y); }
    static uint32_t UncombineX(uint32_t tile) { return tile >> 16; }
    static uint32_t UncombineY(uint32_t tile) { return tile & 0xFFFF; }
    // An item that raises stats is on its way; it holds for 5 s of game time.
    bool ItemLock() const;
    void SetItemLock(bool on);
    void StatUpdate(const BalanceInfo& balanceInfo);
    // The kind of line, the player's place and the direction are packed into the detail.
    void OnChat(uint32_t detail, uint32_t unique, const std::string& Msg, const std::string& name, uint32_t HrefDataKey,
                bool IsVillain);
    void OnChat(int type, int playerIndex, uint32_t unique, const std::string& Msg, const std::string& name,
                uint32_t HrefDataKey, int sendOrRecv, bool IsVillain);
    void StatUpdate_New(const BalanceInfo& balanceInfo, bool NeedAlram, enum_Key swap = enum_Key(3));
    void BuffOfff(int sid, uint32_t target);
    void PlayerUpdate_Bybuff(uint32_t unique, int debuff); // of e_StateModifiers

    // --- Moves, speed and riding (world/Move.cpp, combat/Speed.cpp)
    void MoveCharacter(uint32_t unique, int x, int y, int targetx, int targety, int type, uint32_t state);
    void Ridef(uint32_t unique, int type, int horseSkinIndex, int ridedHorseIndex, bool horseFlag);
    void SetAtkSpeed(uint32_t unique, int detail);  // hundredths of an attack a second
    void SetMoveSpeed(uint32_t unique, int detail); // per cent

    // --- Hits, life and death (combat/Attack.cpp, combat/Hp.cpp, world/Death.cpp)
    void Attackf(uint32_t _iResult, uint32_t who, uint32_t target, int TargetX, int TargetY, uint32_t uDamage,
                 const List<uint32_t>& AddDamage, uint32_t iAttackType, bool IsCritical, float Delay, int Hp,
                 float isMainTarget); // 0 for the main target
    void AttackfExtra(uint32_t _iResult, uint32_t who, uint32_t target, int TargetX, int TargetY, uint32_t uDamage,
                      const List<uint32_t>& AddDamage, uint32_t iAttackType, bool IsCritical, float Delay);
    void SetHP_By_Debuff(uint32_t unique, int curHp, uint32_t Damage, int Type);
    void SetHPMP(uint32_t unique, int64_t hp, int64_t mp);
    void SetHPMP_Npc(uint32_t unique, int cur);
    void Skillf(uint32_t _result, int sid, int type, uint32_t who, uint32_t target, int slv, int Proficiency,
                uint32_t uDamage, const List<uint32_t>& uDamages, int targetType);
    void SkillCool(CharacterType cType, int sType, int sid, uint32_t target); // the skill was cast: it cools down
    void Dief(uint32_t who, uint32_t target, uint32_t Type, uint32_t Index, uint32_t Detail);

    // --- Appearances (world/MyAppear.cpp, world/Appear.cpp)
    void MyAppear_New(int x, int y, int worldTeam);
    void ShowMyBeasts(PC& own);
    void GoGalaxyStoreEvent(); // opens the page of the event
    void CreateNPC(uint32_t unique, int x, int y, int index, uint32_t detail, uint32_t ownerUnique, int AttackSpeed,
                   uint32_t HPPer);
    void NPCInfoSet(const Ref<NPC>& npc, const std::shared_ptr<NPCInfo>& npcInfo);
    void NPCInfoSet_Second(const Ref<NPC>& npc, const std::shared_ptr<NPCInfo>& npcInfo);
    void NPCSetAfter(const Ref<NPC>& npc, uint32_t ownerUnique);
    void CreateFieldItem(uint32_t unique, uint32_t ownerUnique, int x, int y, int index, bool boundType, bool bDropped,
                         int x2, int y2);

    float nextItemUseTime = -5; // see ItemLock
    bool _SuhoLock = false, _TransformLock = false;
    bool _bFirstAccess = true;                  // the character hasn't been in the field since the start
    bool _bLoseTeam = false, _bLoseOut = false; // the own side has lost the castle, and must leave it
    float fDieTime = 0;                         // real time of the own character's last death
    float _fAttackAnimDelay = 0;                // seconds until the last hit on a main target
    List<SkillDelayCahsing> _List_skillDelayCahsing;
    Array<uint32_t, 50> functionCnts;                                    // uses of each group of recoveries
    Ref<Clickable> AttackClickable;                                      // is attacked after a time of offline play
    uint32_t _uOriginCastleWarpDelayTime = 0, _uCastleWarpDelayTime = 0; // seconds, and the server time of its end

    // --- Clans (clans/…)
    void MunpaError(int result); // of a request about the clan; its window may need the truth then
    void MunpaAllianceResult(int result, int type, uint32_t unique, const std::string& name,
                             const std::string& masterName, const stMunpaSymbolInfo& markIDX, int broadcast);
    void BangpaRaid_ErrorMsg(int _i32Type, int _i32Result);

    // --- Rankings (social/Rankings.cpp)
    void SendRequestRanking(int Type); // enum_RankingType
    // Who hurt the last boss of the field most, and the player. None until the server has told.
    std::shared_ptr<List<stCoopBossRank>> stCoopRankingInfos;
    std::shared_ptr<stCoopBossRank> myCoopRankingInfo;

    // --- Castles (castles/…): of this server, and the one for which servers fight. None until the server has told.
    void Siege_BroadCast(); // the sides of a siege show from now on
    void CastleTeamCheck(); // in the names of all players
    void CastleWarpIcon();  // the older main screen shows the way to a siege in which the player takes part
    void Castle_ErrorMsg(int code);
    std::shared_ptr<CastleInfoData> _CastleInfoData, _WorldCastleInfoData;
    std::shared_ptr<CastleStateTime> _CastleStateTime;
    std::shared_ptr<WorldCastleStateTime> _WorldCastleStateTime;
    std::shared_ptr<CastleInfoData> _MunpaCastleData, _MunpaWorldCastleData;      // as their owner's clan sees them
    Dictionary<int, std::shared_ptr<CastleRankingPoint>> _Dic_CastlePointRanking; // clans by their rank, from 1
    int _iCastleTimeIndex = 0;   // whose times the main screen counts down: 1 of this server, 2 of the other, 0 none
    std::string _strDefenceName; // the clan that holds the castle
    std::shared_ptr<List<stDeclareInfo>> _stDeclareInfo; // who has declared to attack it
    bool _bNoneList = false;
    List<int> _List_StateAlarm;          // phases that the player has been told of, until the battle ends
    List<int> _iTopHp;                   // towers and gates, per cent
    uint32_t _uCastleTopDestroyTime = 0; // when a tower stands again

    // --- Dungeons under castles (castles/CastleDungeons.cpp)
    int _iCastleDungeonIndex = 0, _iCastleDungeonFloor = 0; // where the player was last

    // --- Armies of servers, and their battle (castles/ServerArmies.cpp, castles/ServerBattle.cpp)
    std::shared_ptr<List<stWorldCastleArmySettingInfo>> _stWorldCastleArmySettingInfo; // by server
    int _iWorldCastleAccessType = 0;                                                   // 0: the own clan raises an army
    int _iServerNum = -1;                                                              // the own team, once it is known
    uint32_t _uArmyChangeTime = 0; // from when on the army's settings can change again
    List<std::shared_ptr<MercenaryUserData>> _List_ArmyAccessData, _List_ArmyTeamData; // who wants to join, and members
    List<std::shared_ptr<MercenaryRecord>> _List_MercenaryRecord;                      // of the player, or of the best
    List<std::shared_ptr<WorldTeamData>> _List_WorldTeamData;
    std::shared_ptr<WorldBossData> _WorldBossData;
    float _fAttakAlarmTime = 0; // real time until which nobody is warned again

    // --- Notes that requests leave for their answers
    void ResetLock();                                  // forgets what waits for an answer: the connection is a new one
    int i32OfflineSucces = 0;                          // above 0: the server has confirmed the move to offline play
    bool RequestInfo = true;                           // the tower's answer also selects the present floor
    int _iTariffCastleIndex = 0, _iTariffCostType = 0; // the tariff that is being set
    bool _bArmyChangeCall = false;                     // the army's settings are being changed

    bool _bOpenCall = false; // the next list of clones opens their window

    int iMunpaInfoClass = 0; // the own rank in the clan, as last asked for

    int slotCnt = 0; // places for characters on the chosen server

    void SendMapLoadReady(); // the map is loaded; the server may fill it

    // --- Quests (quests/QuestProcess.cpp)
    void QuestProcess_New(int result, int type, int qidx, int goalnum, int var); // type: QUEST_MSG_TYPE
    void QuestWarpCheck();                                                       // a new main quest was taken
    void TutorialProcess();                                                      // offers the next main quest
    void TutorialProcess_RalayQuest(QuestType_New QUestType, int NextQuest);     // takes it without a question
    void MainQuestReward_ConfirmRecive();                                        // its reward was seen
    void SpecialQuestReward_ConfirmRecive();

    // --- Missions (quests/Rewards.cpp)
    void AllMissionReward_ConfirmRecive();               // the reward of one mission was seen
    List<int> iQuestRewardID;                            // missions whose rewards wait to be shown
    Dictionary<enum_CostType, uint32_t> dic_rewardGoods; // money out of the last rewards that were taken together

    // --- Requests of local boards (quests/LocalRequests.cpp)
    void RequestProcessf(enum_RequestProcess type, int qidx, bool NeedLock); // asks for an action
    void RequestProcessf(int i32Result, int i32QuestIndex, int i32Type, int i32Value);
    void RequestListf(std::span<const QuestInfo_Reqeust> selectable, std::span<const int> clearIndex, int refleshCount,
                      int local, int clearCount);

    // --- The guide (quests/GuideQuest.cpp)
    static bool IsInPeriod(int startTime, int endTime);              // seconds since 1970 on Korean clocks
    static List<bool> CheckTotalStepRewardSlot(int ui32RewardState); // which of the ten were taken
    void Update_GuideQuest_RedDot();
    bool IsCheckGuideQuestRedDotActived() const; // something can be taken

    void TrainingError(int i32Result); // (quests/TrainingCentres.cpp)

private:
    uint32_t clockAskedAt = 0; // the device's clock at the last question for the server's; 0 without one
};
