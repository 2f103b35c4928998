// What happens with each message of the server. Most go to one operation; the others have a case of their own here.
#include "handlers/NetworkProcess.h"

#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "handlers/Refusals.h"
#include "handlers/castles/Camps.h"
#include "net/CPacket.h"
#include "protocol/AllRecords.h"
#include "protocol/ProtocolNames.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectCharManager.h"
#include "ui/older/dungeons/TrainingCave.h"
#include "world/control/PlayerControl.h"

static void Case(NetworkProcess& process, const SP_Connected&) {
    ClientInfo::SetLog("NetworkMain/SP_Connected");
    process.Login();
}

static void Case(NetworkProcess&, const SP_Ping& packet) {
    Game().networkMain->on_ping(static_cast<int>(static_cast<uint32_t>(Clock::Tick()) - packet._Tick));
}

static void Case(NetworkProcess& process, const SP_Login& packet) {
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_Login : {}", packet.byResult));
    process.ReceiveLogin(packet);
}

static void Case(NetworkProcess& process, const SP_MyCharacterInfo_New& packet) {
    ClientInfo::SetLog("NetworkMain/SP_MyCharacterInfo_New");
    process.ReceiveMyCharacterInfo(packet);
}

static void Case(NetworkProcess& process, const SP_MyAppear& packet) {
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_MyAppear : mapid : {}", packet._mapIndex));
    Game().networkMain->currentOrder = ProcessOrder::regen;
    process.ReceiveMyAppear(packet);
}

static void Case(NetworkProcess& process, const SP_CharToken& packet) {
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_CharToken : iResult : {}", packet.iResult));
    process.ReceiveCharToken(packet);
}

// On the login screen the chosen character first plays its start animation.
static void Case(NetworkProcess& process, const SP_MapLoad& packet) {
    Game().networkMain->currentOrder = ProcessOrder::mapLoad;
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_MapLoad : mapid : {}", packet.mapIndex));
    Ref<LoginUIMnanger> login = Game().LoginUIMnanger_;
    if (!login || !login->Object().ActiveSelf()) return process.ReceiveMapLoad(packet);
    if (login->SelectCharManager_->Object().ActiveInHierarchy())
        login->SelectCharManager_->MapLoadAnimDelay(packet);
    else if (login->CreateCharManager_->Object().ActiveInHierarchy())
        login->CreateCharManager_->MapLoadAnimDelay(packet);
    else // connected again, the server lets the character go on where it was
        login->EnterWorld(packet);
}

static void Case(NetworkProcess&, const SP_SURYUN_TRY& packet) {
    TrainingCaveInfo::ReceiveTry(packet);
}

static void Case(NetworkProcess&, const SP_DebugMapInfo& packet) {
    Game().playerControl->DrawMapDebug(packet.iCnt, packet.tileInfo);
}

static void Case(NetworkProcess&, const SP_QuickSlot& packet) {
    UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_->RegistResult(packet);
}

static void Case(NetworkProcess& process, const SP_Party_Process& packet) {
    process.PartyProcess(packet.iType, packet.strName);
}

static void Case(NetworkProcess& process, const SP_SKILL_SET& packet) {
    process.SetSkillPreset(packet._iResult, packet._iType, packet._iPreset);
}

static void Case(NetworkProcess&, const SP_DAILY_DUNGEON_REWARD& packet) {
    const auto& items = packet.i32ItemIndex;
    const auto& counts = packet.i32Itemcount;
    UIManager::instance->Confirm_DailyClearCheck(packet.i32Result, {items.begin(), items.end()},
                                                 List<bool>::Sized(items.size()), {counts.begin(), counts.end()});
}

static void Case(NetworkProcess& process, const SP_REQUEST_ACCOUNT_SMS& packet) {
    process.ReceiveAccountSMS(packet.i32Result);
}

static void Case(NetworkProcess&, const SP_MUNPA_RAID_DUNGEON_TIME& packet) {
    Game().dungeonEndTimeStamp = packet._ui32DungeonTime + Game().GetTImestampNowRealTime();
}

// What has opened comes with the list.
static void Case(NetworkProcess&, const SP_GYEONGMAEK& packet) {
    IsRefused(packet._i32Result);
}

// After a change of class the player chooses a character anew.
static void Case(NetworkProcess&, const SP_CHANGE_JOB& packet) {
    if (!IsRefused(packet._i32Result))
        UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::OneBtn, [](auto&&...) { Game().networkMain->SendLogout(0); },
            GameMain::GetTranslationFile("UI.JOBCHANGE.CHANGE.COMPLETE"), "", "");
}

static void Case(NetworkProcess& process, const SP_SinSu_List& packet) {
    process.ReceiveSinsuList(packet);
}
static void Case(NetworkProcess& process, const SP_SINSULIST& packet) {
    process.ReceiveSinsuList(packet);
}

struct ReceiveCase {
    uint16_t Id;
    void (*Run)(NetworkProcess& process, const CPacket& packet);
};

// Its class names the folder in which the operation stands.
template <typename Record, auto Operation>
static constexpr ReceiveCase To = {Record::ProtocolId, [](NetworkProcess& process, const CPacket& packet) {
                                       (process.*Operation)(packet.getBody<Record>());
                                   }};

template <typename Record>
static constexpr ReceiveCase Own = {Record::ProtocolId, [](NetworkProcess& process, const CPacket& packet) {
                                        Case(process, packet.getBody<Record>());
                                    }};

// The same for handlers that stand on their own.
template <typename Record, void (*Handler)(const Record&)>
static constexpr ReceiveCase Then = {Record::ProtocolId,
                                     [](NetworkProcess&, const CPacket& packet) { Handler(packet.getBody<Record>()); }};

// Known, but nothing follows.
template <typename Record>
static constexpr ReceiveCase Ignored = {Record::ProtocolId, [](NetworkProcess&, const CPacket&) {}};

// No server should send it any more.
template <typename Record>
static constexpr ReceiveCase Unused = {Record::ProtocolId, [](NetworkProcess&, const CPacket&) {
                                           Log::Error("Unused message {} received", NameOfProtocol(Record::ProtocolId));
                                       }};

static constexpr ReceiveCase cases[] = {
    Own<SP_Connected>,
    Own<SP_Ping>,
    To<SP_Die, &WorldPackets::ReceiveDie>,
    Own<SP_Login>,
    To<SP_Move, &WorldPackets::ReceiveMove>,
    To<SP_Attack, &CombatPackets::ReceiveAttack>,
    Ignored<SP_Equip>,
    To<SP_Dequip, &ItemPackets::ReceiveDequip>,
    To<SP_Skill, &CombatPackets::ReceiveSkill>,
    Own<SP_MyCharacterInfo_New>,
    To<SP_Appear, &WorldPackets::ReceiveAppear>,
    Own<SP_MyAppear>,
    To<SP_DisAppear, &WorldPackets::ReceiveDisappear>,
    Ignored<SP_LoadCharacter>,
    To<SP_CharINFO, &LoginPackets::ReceiveCharINFO>,
    Ignored<SP_CharMadeInfo>,
    To<SP_JWT, &LoginPackets::ReceiveJWT>,
    Ignored<SP_ZONE>,
    To<SP_ChannelInfo, &LoginPackets::ReceiveChannelInfo>,
    Own<SP_CharToken>,
    Own<SP_MapLoad>,
    Ignored<SP_Debuging>,
    Own<SP_DebugMapInfo>,
    To<SP_NPCAppear, &WorldPackets::ReceiveNPCAppear>,
    Ignored<SP_NPCDisAppear>,
    To<SP_NPCMove, &WorldPackets::ReceiveNPCMove>,
    To<SP_CharCreate, &LoginPackets::ReceiveCharCreate>,
    Own<SP_QuickSlot>,
    To<SP_myEquip, &ItemPackets::RecieveMyEquip>,
    To<SP_myDequip, &ItemPackets::ReceiveMyDequip>,
    Ignored<SP_Admin>,
    To<SP_Equip_Set, &ItemPackets::ReceiveEquipSet>,
    To<SP_Item_Sort, &ItemPackets::ReceiveItemSort>,
    To<SP_Item_Del, &ItemPackets::ReceiveItemDel>,
    To<SP_Item_Lock, &ItemPackets::ReceiveItemLock>,
    To<SP_ShopBuy, &ShopPackets::ReceiveShopBuy>,
    To<SP_ShopSell, &ShopPackets::ReceiveShopSell>,
    To<SP_RequestShopAutoList, &ShopPackets::ReceiveRequestShopAutoList>,
    To<SP_Money, &ItemPackets::ReceiveMoney>,
    To<SP_Item, &ItemPackets::ReceiveItem>,
    To<SP_FieldItem_Appear, &WorldPackets::ReceiveFieldItemAppear>,
    To<SP_FieldItem_DisAppear, &WorldPackets::ReceiveFieldItemDisappear>,
    To<SP_FieldItem_Pickup, &WorldPackets::ReceiveFieldItemPickup>,
    To<SP_LevelUp, &ItemPackets::ReceiveLevelUp>,
    To<SP_FieldItem_Create, &WorldPackets::ReceiveFieldItemCreate>,
    To<SP_Exp, &ItemPackets::ReceiveEXP>,
    Ignored<SP_HP>,
    Ignored<SP_MP>,
    To<SP_CharStat, &ItemPackets::ReceiveCharStat>,
    To<SP_CharStatUp, &ItemPackets::ReceiveCharStatUp>,
    To<SP_UpdateHP_MP_NPC, &CombatPackets::ReceiveUpdateHP_MP_NPC>,
    To<SP_UpdateMyHP_MP_PC, &CombatPackets::ReceiveUpdateMyHP_MP_PC>,
    To<SP_Chat, &SocialPackets::ReceiveChat>,
    To<SP_AllEquip, &ItemPackets::ReceiveAllEquip>,
    To<SP_ItemUse, &ItemPackets::ReceiveItemUse>,
    To<SP_ItemUse_Appear, &ItemPackets::ReceiveItemUseAppear>,
    Ignored<SP_Chat_1>,
    To<SP_GM_Msg, &SocialPackets::ReceiveGMMsg>,
    To<SP_Skill_Learn, &CombatPackets::ReceiveSkillLearn>,
    To<SP_Skill_Upgrade, &CombatPackets::ReceiveSkillUpgrade>,
    To<SP_Warp, &DungeonPackets::ReceiveWarp>,
    To<SP_ItemEnchant, &ItemPackets::ReceiveItemEnchant>,
    To<SP_AttackSpeed, &CombatPackets::ReceiveAttackSpeed>,
    To<SP_DuplicateKill, &LoginPackets::ReceiveDuplicateKill>,
    To<SP_Close, &LoginPackets::ReceiveClose>,
    To<SP_BUFF_OFF, &WorldPackets::ReceiveBuffOff>,
    To<SP_BUFF_APPEAR, &WorldPackets::ReceiveBuffAppear>,
    To<SP_STORAGE_TRADE_MANY, &ItemPackets::ReceiveSrorageTradeMany>,
    To<SP_Storage_Sort, &ItemPackets::ReceiveStorageSort>,
    To<SP_Dangun, &ItemPackets::ReceiveDangun>,
    To<SP_EightStone, &ItemPackets::ReceiveEightStone>,
    To<SP_EightStone_Combine, &ItemPackets::ReceiveEightStoneCombine>,
    To<SP_EightStone_Regist, &ItemPackets::ReceiveEightStoneRegist>,
    To<SP_QuickSlot_Auto, &ItemPackets::ReceiveQuickSlotAuto>,
    Ignored<SP_Miss>,
    Ignored<SP_ItemEnchant_Succes>,
    To<SP_Field_Owner, &WorldPackets::ReceiveFieldOwner>,
    To<SP_Setting, &SettingPackets::ReceiveSetting>,
    To<SP_MyRide, &WorldPackets::ReceiveMyRide>,
    To<SP_Ride, &WorldPackets::ReceiveRide>,
    To<SP_Make_Item, &ItemPackets::ReceiveMakeItem>,
    To<SP_Item_Inven, &ItemPackets::ReceiveItemInven>,
    To<SP_Party, &SocialPackets::ReceiveParty>,
    Own<SP_Party_Process>,
    To<SP_Party_MemberInfo, &SocialPackets::ReceivePartyMemberInfo>,
    To<SP_Party_Info, &SocialPackets::ReceivePartyInfo>,
    To<SP_Party_Target, &SocialPackets::ReceivePartyTatget>,
    To<SP_Munpa, &ClanPackets::ReceiveMunpa>,
    To<SP_Munpa_Make, &ClanPackets::ReceiveMunpaMake>,
    To<SP_Munpa_Set_Str, &ClanPackets::ReceiveMunpaSetStr>,
    To<SP_Munpa_List, &ClanPackets::ReceiveMunpaList>,
    To<SP_Munpa_Info, &ClanPackets::ReceiveMunpaInfo>,
    To<SP_Munpa_Member_List, &ClanPackets::ReceiveMunpaMemberList>,
    To<SP_Munpa_Log, &ClanPackets::ReceiveMunpaLog>,
    To<SP_Munpa_Request_List, &ClanPackets::ReceiveMunpaRequestList>,
    To<SP_Munpa_Intro, &ClanPackets::ReceiveMunpaIntro>,
    To<SP_New_Sync, &SettingPackets::ReceiveNewSync>,
    To<SP_MyQuestInfo, &QuestPackets::ReceiveMyQuestInfo>,
    To<SP_Quest_Process, &QuestPackets::ReceiveQuestProcess>,
    To<SP_Ruby, &ItemPackets::ReceiveRuby>,
    To<SP_PcKill, &WorldPackets::ReceivePcKill>,
    To<SP_DeadInfos, &WorldPackets::ReceiveDeadInfos>,
    To<SP_RestoreInfo, &WorldPackets::ReceiveRestoreInfo>,
    To<SP_Restore, &WorldPackets::ReceiveRestore>,
    To<SP_BuyCashShop, &ShopPackets::ReceiveBuyCashShop>,
    To<SP_CashShopLockerList, &ShopPackets::ReceiveCashShopLockerList>,
    To<SP_CashShopLockerOut, &ShopPackets::ReceiveCashShopLockerOut>,
    To<SP_Chat_Lock, &SocialPackets::ReceiveChatLock>,
    To<SP_Trade_Process, &ShopPackets::ReceiveTradeProcess>,
    To<SP_Trade_My_ProductList, &ShopPackets::ReceiveTradeMyProductList>,
    To<SP_Trade_ProductList, &ShopPackets::ReceiveTradeProductList>,
    Ignored<SP_Resurrection>,
    To<SP_Quest_Init, &QuestPackets::ReceiveQuestInit>,
    To<SP_Mail, &SocialPackets::ReceiveMail>,
    To<SP_Mail_List, &SocialPackets::ReceiveMailList>,
    To<SP_Note_List, &SocialPackets::ReceiveNoteList>,
    To<SP_Tendency, &WorldPackets::ReceiveTendency>,
    To<SP_CashShopInfo, &ShopPackets::ReceiveCashShopInfo>,
    To<SP_Increace_Inventory, &ItemPackets::ReceiveIncreaceInventory>,
    To<SP_SkillPointInit, &CombatPackets::ReceiveSkillPointInit>,
    To<SP_Random, &ItemPackets::ReceiveRandom>,
    To<SP_Note_Send, &SocialPackets::ReceiveNoteSend>,
    To<SP_Note_Read, &SocialPackets::ReceiveNoteRead>,
    To<SP_NoteDel, &SocialPackets::ReceiveNoteDel>,
    To<SP_UserBlock_List, &SocialPackets::ReceiveUserBlockList>,
    To<SP_UserBlock, &SocialPackets::ReceiveUserBlock>,
    To<SP_Friend_List, &SocialPackets::ReceiveFriendList>,
    To<SP_Friend, &SocialPackets::ReceiveFriend>,
    To<SP_Chat_Whisper, &SocialPackets::ReceiveChatWhisper>,
    To<SP_EventList, &EventPackets::ReceiveEventList>,
    To<SP_Event, &EventPackets::ReceiveEvent>,
    To<SP_Attend, &EventPackets::ReceiveAttend>,
    To<SP_Event_Process, &EventPackets::ReceiveEventProcess>,
    Ignored<SP_BujeogAuto>,
    To<SP_Dungeon_Start, &DungeonPackets::ReceiveDungeonStart>,
    To<SP_Dungeon_Proc, &DungeonPackets::ReceiveDungeonProc>,
    To<SP_ChannelSelect, &LoginPackets::ReceiveChannelSelect>,
    To<SP_Dogam_List, &GrowthPackets::ReceiveDogamList>,
    To<SP_DogamRegist, &GrowthPackets::ReceiveDogamRegist>,
    To<SP_KillingBook_List, &WorldPackets::ReceiveKillingBookList>,
    To<SP_KillingBook_Msg, &WorldPackets::ReceiveKillingBookMsg>,
    To<SP_Revenge, &WorldPackets::ReceiveRevenge>,
    To<SP_Dungeon_Info, &DungeonPackets::ReceiveDungeonInfo>,
    To<SP_Chat_Notice, &SocialPackets::ReceiveChatNotice>,
    To<SP_Chat_System, &SocialPackets::ReceiveChatSystem>,
    To<SP_Munpa_Appear, &ClanPackets::ReceiveMunpaAppear>,
    To<SP_Munpa_Buff_Appear, &ClanPackets::ReceiveMunpaBuffAppear>,
    Ignored<SP_Munpa_Buff>,
    To<SP_Munpa_Alliance, &ClanPackets::ReceiveMunpaAlliance>,
    To<SP_Munpa_AllianceInfo, &ClanPackets::ReceiveMunpaAllianceInfo>,
    To<SP_Posion_Regist, &ItemPackets::ReceivePosionRegist>,
    To<SP_CastleInfo, &CastlePackets::ReceiveCastleInfo>,
    To<SP_CastleChallengeInfo, &CastlePackets::ReceiveCastleChallengeInfo>,
    To<SP_CastleProcess, &CastlePackets::ReceiveCastleProcess>,
    To<SP_CastleUpgradeInfo, &CastlePackets::ReceiveCastleUpgradeInfo>,
    To<SP_MercenaryList, &CastlePackets::ReceiveMercenaryList>,
    To<SP_MercenaryRecruitList, &CastlePackets::ReceiveMercenaryRecruitList>,
    To<SP_MercenaryRewardList, &CastlePackets::ReceiveMercenaryRewardList>,
    To<SP_CastleSchedules, &CastlePackets::ReceiveCastleSchedules>,
    Ignored<SP_Special_Npc_HpBar_UI>,
    To<SP_TempBlock, &WorldPackets::ReceiveTempBlock>,
    To<SP_Coupon, &ShopPackets::ReceiveCoupon>,
    To<SP_PartyPos, &SocialPackets::ReceivePartyPos>,
    To<SP_Schedule, &WorldPackets::ReceiveSchedule>,
    To<SP_Server_ErrorNotice, &SocialPackets::ReceiveServerErrorNotice>,
    To<SP_Cash_Confirm, &ShopPackets::ReceiveCashConfirm>,
    Unused<SP_Reply_CastleTax>,
    Unused<SP_WorldCastle_Schedule>,
    To<SP_Timestamp, &LoginPackets::ReceiveTimestamp>,
    Unused<SP_WorldCastleInfo>,
    To<SP_WorldTower_Info, &CastlePackets::ReceiveWorldTowerInfo>,
    Ignored<SP_Mercenary_RequestList>,
    To<SP_SuJib_List, &GrowthPackets::ReceiveSuJibList>,
    To<SP_SuJibRegist, &GrowthPackets::ReceiveSuJibRegist>,
    Ignored<SP_Bujeog_Buff>,
    To<SP_SinSu_Combine, &GrowthPackets::ReceiveSinSuCombine>,
    To<SP_SinSu_Appear, &GrowthPackets::ReceiveSinSuAppear>,
    To<SP_SinSung_Buyeo, &GrowthPackets::ReceiveSinSungBuyeo>,
    To<SP_Apply_SinSung_Buyeo, &GrowthPackets::ReceiveApplySinSungBuyeo>,
    To<SP_SinSu_Collect, &GrowthPackets::ReceiveSinsuCollect>,
    To<SP_SinSu, &GrowthPackets::ReceiveSinsu>,
    To<SP_SinSu_QuickSlot, &GrowthPackets::ReceiveSinsuQuickSlot>,
    To<SP_SinSu_Summon, &GrowthPackets::ReceiveSinsuSummon>,
    Own<SP_SinSu_List>,
    To<SP_SinSu_DisAppear, &GrowthPackets::ReceiveSinSuDisAppear>,
    To<SP_Tax, &CastlePackets::ReceiveTax>,
    To<SP_GYEONGMAEK_LIST, &GrowthPackets::ReceiveGyeongmaekList>,
    To<SP_RELIC_HUNNAP_POINT, &GrowthPackets::ReceiveRelicHunnapPoint>,
    To<SP_HUNNAP, &GrowthPackets::ReceiveHunnap>,
    Own<SP_GYEONGMAEK>,
    To<SP_RELIC_HUNNAP, &GrowthPackets::ReceiveRelicHunnap>,
    To<SP_Npc_Buff, &WorldPackets::ReceiveNpcBuff>,
    Ignored<SP_UPDATE_APPEAR>,
    To<SP_RestoreEvent_Process, &EventPackets::ReceiveRestoreEventProcess>,
    To<SP_RestoreEvent_List, &EventPackets::ReceiveRestoreEventList>,
    Ignored<SP_Quiz_State>,
    Ignored<SP_Quiz_Move>,
    Ignored<SP_Quiz>,
    Ignored<SP_Quiz_Result>,
    To<SP_MILEAGE, &ItemPackets::ReceiveMileage>,
    To<SP_SURYUN_INFO, &QuestPackets::ReceiveSuryunInfo>,
    Own<SP_SURYUN_TRY>,
    To<SP_TIMESTAMP_REQUEST, &LoginPackets::ReceiveTimestampRequest>,
    To<SP_AUCTION_STATE, &EventPackets::ReceiveAuctionState>,
    To<SP_AUCTION, &EventPackets::ReceiveAuction>,
    To<SP_ITEMMULTIENCHANT, &ItemPackets::ReceiveItemMultiEnchant>,
    To<SP_PARTYDUNGEON, &DungeonPackets::ReceivePartyDungeon>,
    To<SP_ChangeName, &ItemPackets::ReceiveChangeName>,
    To<SP_ChangeUserAppear, &ItemPackets::ReceiveChangeUserAppear>,
    To<SP_REDRAW, &ItemPackets::ReceiveRedraw>,
    To<SP_REDRAWLIST, &ItemPackets::ReceiveRedrawList>,
    To<SP_ServerMoveInfo, &ShopPackets::ReceiveServerMoveInfo>,
    To<SP_Reply_StoreInfo, &ShopPackets::ReceiveReplyStoreInfo>,
    To<SP_CHAT_ITEM, &SocialPackets::ReceiveChatItem>,
    To<SP_TEST, &SettingPackets::ReceiveTest>,
    Ignored<SP_LATENCY_STAT>,
    Ignored<SP_ETC_STAT>,
    Own<SP_SKILL_SET>,
    To<SP_SKILL_EXP, &CombatPackets::ReceiveSkillExp>,
    To<SP_SHOPBUY_ALL, &ShopPackets::ReceiveShopBuyAll>,
    To<SP_SET_SHOPAUTOLIST, &ShopPackets::ReceiveSetShopAutoList>,
    Unused<SP_Storage_Trade>,
    To<SP_FIVE_ELEMENT_ENCHANT, &ItemPackets::ReceiveFiveElementEnchant>,
    To<SP_ELEMENT_ENCHANT, &ItemPackets::ReceiveElementEnchant>,
    To<SP_RING_ENCHANT, &ItemPackets::ReceiveRingEnchant>,
    To<SP_Trade_Sell_List, &ShopPackets::ReceiveTradeSellList>,
    To<SP_FIVE_ELEMENTAL_COMBINE, &ItemPackets::ReceiveFiveElementalCombine>,
    Ignored<SP_MONSTER_COLLECTION>,
    To<SP_SET_TRADE_FAVORITE, &ShopPackets::ReceiveSetTradeFavorite>,
    To<SP_TRADE_PRICE_INFO, &ShopPackets::ReceiveTradePriceInfo>,
    Ignored<SP_MAP_HAKSALLIST>,
    To<SP_Trade_Index_Log_List, &ShopPackets::ReceiveTradeIndexLogList>,
    To<SP_TRADE_PRODUCT_ITEMINDEX, &ShopPackets::ReceiveTradeProduceItemIndex>,
    To<SP_LIFE_ACTION_PROCESS, &ItemPackets::ReceiveLifeActionProcess>,
    To<SP_CHARACTER_UPGRADE, &ItemPackets::ReceiveCharacterUpgrade>,
    Ignored<SP_MY_PK_LIMIT_APPEAR>,
    To<SP_Self_Defence_Appear, &WorldPackets::ReceiveSelfDefenceAppear>,
    To<SP_WORLD_HAKSALLIST, &WorldPackets::ReceiveWorldHaksalList>,
    Ignored<SP_MY_PK_GRACE_APPEAR>,
    To<SP_MAP_KWANGSAL_WARP, &WorldPackets::ReceiveKwangsalWarp>,
    To<SP_CHAT_WARP, &SocialPackets::ReceiveChatWarp>,
    To<SP_Silver, &ItemPackets::ReceiveSilver>,
    To<SP_EightStone_Set, &ItemPackets::ReceiveEightStoneSet>,
    Ignored<SP_HiddenSetting>,
    To<SP_Debuff_UpdateHP, &CombatPackets::ReceiveDebuffUpdateHP>,
    Ignored<SP_DEBUFF>,
    Then<SP_CAMP_INFO, &Camps::ReceiveRanking>,
    Then<SP_CAMP_LAST_INFO, &Camps::ReceiveInfo>,
    Then<SP_CAMP_NOTICE_INFO, &Camps::ReceiveNotice>,
    Then<SP_CAMP_INFO_CHANGE, &Camps::ReceiveChange>,
    Then<SP_CAMP, &Camps::ReceiveResult>,
    To<SP_Training, &QuestPackets::ReceiveTraining>,
    To<SP_Training_List, &QuestPackets::ReceiveTrainingList>,
    To<SP_Training_Detail, &QuestPackets::ReceiveTrainingDetail>,
    To<SP_Training_Auction, &QuestPackets::ReceiveTrainingAuction>,
    To<SP_Training_Setting, &QuestPackets::ReceiveTrainingSetting>,
    To<SP_Training_Setting_Intro, &QuestPackets::ReceiveTrainingSettingIntro>,
    To<SP_Munpa_Storage, &ClanPackets::ReceiveMunpaStorage>,
    To<SP_RETURN_CHARSELECT, &LoginPackets::ReceiveLogout>,
    To<SP_TRADE_Recommandation_ItemIndex, &ShopPackets::ReceiveTradeRecommandationItemIndex>,
    To<SP_Auto_Client, &WorldPackets::ReceiveAutoClient>,
    To<SP_Auto_Info, &WorldPackets::ReceiveAutoInfo>,
    To<SP_Item_Scrap_Bundle, &ItemPackets::ReceiveItemScrapBundle>,
    To<SP_NPC_CHANGE, &WorldPackets::ReceiveNPCChange>,
    To<SP_ACHIEVE_REWARD, &QuestPackets::ReceiveAchiveReward>,
    To<SP_StatChange_Result, &ItemPackets::ReceiveStatChangeResult>,
    To<SP_StatChange_Choice, &ItemPackets::ReceiveStatChangeChoice>,
    To<SP_CASH_ITEM_WARP, &DungeonPackets::ReceiveCashItemWarp>,
    Ignored<SP_DISPOSITION_APPEAR>,
    Then<SP_DISPOSITION_CHANGE, &Camps::ReceiveChoice>,
    To<SP_PK_POINT, &WorldPackets::ReceivePKPoint>,
    To<SP_UI_HIDE_FLAG, &SettingPackets::ReceiveUIHideFlag>,
    To<SP_BANGPA_BUFF, &ClanPackets::ReceiveBangpaBuff>,
    To<SP_BANGPA_BUFF_INFO, &ClanPackets::ReceiveBangpaBuffInfo>,
    To<SP_SelectItemBoxUse, &ItemPackets::ReceiveSelectItemBoxUse>,
    To<SP_Castle_Tax_UI, &CastlePackets::ReceiveCastleTaxUI>,
    To<SP_Request_Process, &QuestPackets::ReceiveRequestProcess>,
    To<SP_Request_List, &QuestPackets::ReceiveRequestList>,
    To<SP_DAILY_DUNGEON_INFO, &DungeonPackets::ReceiveDailyDungeonInfo>,
    To<SP_DAILY_DUNGEON_START, &DungeonPackets::ReceiveDailyDungeonStart>,
    To<SP_DAILY_NPC_CLICK, &WorldPackets::ReceiveDailyNpcClick>,
    To<SP_DAILY_CLEAR, &DungeonPackets::ReceiveDailyClear>,
    To<SP_DAILY_DUNGEON_OUT, &DungeonPackets::ReceiveDailyDungeonOut>,
    Own<SP_DAILY_DUNGEON_REWARD>,
    To<SP_MUNPACONTRIBUTE, &ClanPackets::ReceiveMunpaContribute>,
    To<SP_PARTY_DUNGEON_SETTING, &DungeonPackets::ReceivePartyDungeonSetting>,
    To<SP_PARTY_DUNGEON_CONFIRM, &DungeonPackets::ReceivePartyDungeonConfirm>,
    To<SP_PARTY_DUNGEON_CONFIRM_RESULT, &DungeonPackets::ReceivePartyDungeonConfirmResult>,
    To<SP_PARTY_DUNGEON_START, &DungeonPackets::ReceivePartyDungeonStart>,
    To<SP_PARTY_DUNGEON_CANCLE, &DungeonPackets::ReceivePartyDungeonCancel>,
    To<SP_PARTY_DUNGEON_TALK, &DungeonPackets::ReceivePartyDungeonTalk>,
    To<SP_PARTY_DUNGEON_TIME_START, &DungeonPackets::ReceivePartyDungeonTimeStart>,
    Ignored<SP_PARTY_DUNGEON_TIME_STOP>,
    To<SP_PARTY_DUNGEON_CLEAR, &DungeonPackets::ReceivePartyDungeonClear>,
    Ignored<SP_PARTY_DUNGEON_FAIL>,
    To<SP_PARTY_DUNGEON_TARGET, &DungeonPackets::ReceivePartyDungeonTarget>,
    Ignored<SP_PARTY_DUNGEON_BOSS_INFO>,
    To<SP_PARTY_DUNGEON_REWARD, &DungeonPackets::ReceivePartyDungeonReward>,
    To<SP_PARTY_DUNGEON_OUT, &DungeonPackets::ReceivePartyDungeonOut>,
    To<SP_PARTY_DUNGEON_RESSURCETION, &DungeonPackets::ReceivePartyDungeonRessurcetion>,
    To<SP_PKCool_Appear, &WorldPackets::ReceivePKCoolAppear>,
    To<SP_SINSUSELECT, &GrowthPackets::ReceiveSinsuSelect>,
    To<SP_SINSUSCRAP, &GrowthPackets::ReceiveSinsuScrap>,
    To<SP_SINSUGROW, &GrowthPackets::ReceiveSinsuGrow>,
    Own<SP_SINSULIST>,
    To<SP_SinSu_Appear_New, &GrowthPackets::ReceiveSinSuAppearNew>,
    To<SP_ERROR_MSG, &LoginPackets::ReceiveErrorMsg>,
    To<SP_INFINITYTOWER_INFO, &QuestPackets::ReceiveInfinityTowerInfo>,
    To<SP_INFINITYTOWER_ENTER, &QuestPackets::ReceiveInfinityTowerEnter>,
    To<SP_INFINITYTOWER_NPC_COUNT, &QuestPackets::ReceiveInfinityTowerNpcCount>,
    To<SP_INFINITYTOWER_RESULT, &QuestPackets::ReceiveInfinityTowerResult>,
    To<SP_INFINITYTOWER_TIME_START, &QuestPackets::ReceiveInfinityTowerTimeStart>,
    To<SP_INFINITYTOWER_SKIP, &QuestPackets::ReceiveInfinityTowerSkip>,
    To<SP_INSTANCEMAP_TIME_DEL, &QuestPackets::ReceiveInstanceMapTimeDel>,
    To<SP_CASTLE_UICON, &CastlePackets::ReceiveCastleUICon>,
    To<SP_CASTLE_LIVE, &CastlePackets::ReceiveCastleLive>,
    To<SP_CASTLE_ALLIANCE_LIST, &CastlePackets::ReceiveCastleAllianceList>,
    To<SP_CASTLE_DECLARE_INFO, &CastlePackets::ReceiveCastleDeclareInfo>,
    To<SP_CASTLE_ALLIANCE_DETAIL, &CastlePackets::ReceiveCastleAllianceDetail>,
    To<SP_CASTLE_SINMUL_BROADCAST, &CastlePackets::ReceiveCastleSinmulBroadcast>,
    To<SP_CASTLE_WORLDMAPINFO, &CastlePackets::ReceiveCastleWorldmapInfo>,
    To<SP_CASTLE_WORLDMAP_POS, &CastlePackets::ReceiveCastleWorldmapPos>,
    To<SP_CASTLE_TIMER, &CastlePackets::ReceiveCastleTimer>,
    To<SP_MoveSpeed, &CombatPackets::ReceiveMoveSpeed>,
    To<SP_CASTLE_ENTER, &CastlePackets::ReceiveCastleEnter>,
    To<SP_CASTLE_BOSS_INFO, &CastlePackets::ReceiveCastleBossInfo>,
    To<SP_SYNTHESIS_FULLSTACK_REQUSET, &ItemPackets::ReceiveSynthesisFullstackRequset>,
    To<SP_SYNTHESIS_FULLSTACK_COUNT, &ItemPackets::ReceiveSynthesisFullstackCount>,
    To<SP_BossArea, &DungeonPackets::ReceiveBossArea>,
    To<SP_BOSSAREA_BOSSDATA, &DungeonPackets::ReceiveBossAreaBossData>,
    To<SP_CASH_ITEM_WARP_LIST, &DungeonPackets::ReceiveCashItemWarpList>,
    To<SP_AVATAR_ENGRAVE, &GrowthPackets::ReceiveAvatarEngrave>,
    To<SP_BANGPA_BUFF_BIDLIST, &ClanPackets::ReceiveBangpaBuffBidList>,
    To<SP_BANGPA_BUFF_BIDLIST_INFO, &ClanPackets::ReceiveBangpaBuffBidListInfo>,
    To<SP_BANGPA_BUFF_BID, &ClanPackets::ReceiveBangpaBuffBid>,
    To<SP_MUNPA_MISSION_LIST, &ClanPackets::ReceiveMunpaMissionList>,
    To<SP_BANGPA_MISSION_REWARD, &ClanPackets::ReceiveBangpaMissionReward>,
    To<SP_BANGPA_AUCTION_BUFF_APPEAR, &ClanPackets::ReceiveMunpaAuctionBuffAppear>,
    To<SP_MUNPA_RAID_INFO, &ClanPackets::ReceiveMunpaRaidInfo>,
    To<SP_BANGPA_RAID_PROCESS, &ClanPackets::ReceiveBangpaRaidProcess>,
    To<SP_BANGPA_RAID_MESSAGE, &ClanPackets::ReceiveBangpaRaidMessage>,
    To<SP_TryAwake, &GrowthPackets::ReceiveTryAwake>,
    To<SP_AllAwakeningData, &GrowthPackets::ReceiveAllAwakeningData>,
    To<SP_Awake_Trans, &WorldPackets::ReceiveAwakeTrans>,
    To<SP_AwakeTimeUpdate, &WorldPackets::ReceiveAwakeTimeUpdate>,
    To<SP_USE_CS_COUPON, &ShopPackets::ReceiveUseCSCoupon>,
    To<SP_CONTROL_CS_COUPON_PAGE, &ShopPackets::ReceiveControlCSCouponPage>,
    To<SP_RESTORE_CS_ITEM, &ShopPackets::ReceiveRestoreCSItem>,
    To<SP_ITEM_REFORGE, &ItemPackets::ReceiveItemReforge>,
    To<SP_AWAKE_APPEAR, &WorldPackets::ReceiveAwakeAppear>,
    To<SP_WORLDBANGPA_OPEN, &ClanPackets::ReceiveWorldBangpaOpen>,
    To<SP_WORLDBANGPA_RANKING, &ClanPackets::ReceiveWorldBangpaRanking>,
    Ignored<SP_WORLDBANGPA_ENTER>,
    Ignored<SP_WORLDBANGPA_OUT>,
    To<SP_WORLDBANGPA_BOSS_INFO, &ClanPackets::ReceiveWorldBangpaBossinfo>,
    Ignored<SP_WORLDBANGPA_KILL_PLAYER>,
    To<SP_WORLDBANGPA_TIMEPROCESS, &ClanPackets::ReceiveWorldBangpaTimeProcess>,
    To<SP_WORLDBANGPA_NOTICE_BOSSKILL, &ClanPackets::ReceiveWorldBangpaTimeNoticeBossKill>,
    To<SP_WORLDBANGPA_RANK_BUFF, &ClanPackets::ReceiveWorldBangpaRankBuff>,
    To<SP_WORLDBANGPA_RANK_TITLE, &ClanPackets::ReceiveWorldBangpaRankTitle>,
    To<SP_ITEM_CHECK_PROTECTED, &ItemPackets::ReceiveItemCheckProtected>,
    To<SP_STIFFNESS, &CombatPackets::ReceiveStiffness>,
    To<SP_MONSTER_DOGAM_INPUT, &GrowthPackets::ReceiveMonsterDogamInput>,
    To<SP_MONSTER_DOGAM_REWARD, &GrowthPackets::ReceiveMonsterDogamReward>,
    To<SP_SOULFIRE_INFO, &GrowthPackets::ReceiveSoulFire>,
    To<SP_SOULFIRE_COUNT, &GrowthPackets::ReceiveSoulFireCount>,
    To<SP_SOULFIRE_ENFORCE, &GrowthPackets::ReceiveSoulFireEnchat>,
    To<SP_SOULFIRE_ONOFF, &GrowthPackets::ReceiveSoulFireOnOff>,
    To<SP_RELICS_LIST, &GrowthPackets::ReceiveRelicList>,
    To<SP_RELICS_STRENGTH, &GrowthPackets::ReceiveRelecEnergy>,
    To<SP_RELICS_OPEN, &GrowthPackets::ReceiveRelecOpen>,
    To<SP_SHEILD_SET, &CombatPackets::ReceiveShield>,
    To<SP_ZODIACSTONE, &ItemPackets::ReceiveZodiacStone>,
    To<SP_ZODIACSTONE_COMBINE, &ItemPackets::ReceiveZodiacSynthesisResult>,
    To<SP_EQUIP_ZODIACSTONE, &ItemPackets::ReceiveZodiacEquip>,
    To<SP_SKILL_EXP_UP, &CombatPackets::ReceiveSkillExpUp>,
    To<SP_SKILL_PROFICIENCY_EXP, &CombatPackets::ReceiveSkillProficiencyExpUp>,
    To<SP_SKILL_PROFICIENCY_RESET, &CombatPackets::ReceiveSkillProficiencyExpReset>,
    To<SP_ALCHEMY_ITEM, &GrowthPackets::AlchemyResultItemProcess>,
    To<SP_ALCHEMY_ITEM_LIST, &GrowthPackets::AlchemyItemListProcess>,
    To<SP_LOGIN_READY_QUEUE, &LoginPackets::ReceiveLoginReadyQueue>,
    To<SP_USER_CHARSELECT_OUT, &LoginPackets::ReceiveUserCharselectOut>,
    To<SP_CLONE_SUMMON_PROCESS, &GrowthPackets::ReceiveCloneSummon>,
    To<SP_CLONE_INFO_LIST, &GrowthPackets::ReceiveCloneInfoList>,
    To<SP_CLONE_INVEN_TRADE_ITEM, &GrowthPackets::ReceiveCloneInvenTradeItem>,
    To<SP_UPDATE_CLONE_INVEN, &GrowthPackets::ReceiveUpdateCloneInven>,
    To<SP_USER_CONTENTS_POWER, &ItemPackets::ReceiveContentsPower>,
    To<SP_USER_PRESET, &ItemPackets::ReceivePreset>,
    To<SP_FORTUNE, &GrowthPackets::ReceiveFortuneProcess>,
    To<SP_FORTUNE_LOCK, &GrowthPackets::ReceiveFortuneOptionLock>,
    To<SP_USER_PRESET_OPEN, &ItemPackets::ReceivePresetOpen>,
    To<SP_MAPAE, &GrowthPackets::ReceiveMapae>,
    To<SP_MAPAE_UPGRADE, &GrowthPackets::ReceiveMapaeUpgrade>,
    To<SP_MAPAE_AUTO, &GrowthPackets::ReceiveMapaeAuto>,
    To<SP_MAPAE_GET, &GrowthPackets::ReceiveMapaeGet>,
    To<SP_MAPAE_LIST, &GrowthPackets::ReceivemapaeList>,
    To<SP_MAPAE_PIECE, &GrowthPackets::ReceivemapaePiece>,
    To<SP_INSERT_CLONE_INVEN, &GrowthPackets::ReceiveCloneInsertInven>,
    To<SP_MAPAE_COLLECTION, &GrowthPackets::ReceivemapaeCollection>,
    To<SP_UPDATE_CLONE_EXPCOIN, &GrowthPackets::ReceiveCloneUpdateExpCoin>,
    To<SP_UPDATE_CLONE_NAME, &GrowthPackets::ReceiveCloneName>,
    To<SP_UPDATE_CLONE_SETTING_INFO, &GrowthPackets::ReceiveCloneAllSetting>,
    To<SP_UPDATE_CLONE_SETTING, &GrowthPackets::ReceiveCloneSetting>,
    To<SP_OPEN_CLONE_COUNT, &GrowthPackets::ReceiveCloneAdd>,
    To<SP_SKIN_EQUIP, &GrowthPackets::ReceiveSkinChange>,
    To<SP_MUNPA_BUFF_UPGRADE, &ClanPackets::ReceiveMunpaBuff>,
    To<SP_MUNPA_QUEST_RESET, &ClanPackets::ReceiveMunpaQuestReset>,
    To<SP_MUNPA_QUEST_ACCEPT, &ClanPackets::ReceiveMunpaQuestAccept>,
    To<SP_STATION_OBLATION, &ClanPackets::ReceiveStationOblation>,
    To<SP_STATION_OBLATION_RANK, &ClanPackets::ReceiveStationOblationRank>,
    To<SP_STATION_LIST, &ClanPackets::ReceiveStationList>,
    To<SP_STATION_INFO, &ClanPackets::ReceiveStationInfo>,
    To<SP_STATION_DISTRIBUTION, &ClanPackets::ReceiveStationDistribution>,
    To<SP_MAPAE_EVOLUTION, &GrowthPackets::ReceiveMapaeEvolution>,
    To<SP_SKILL_LEVEL_UPDATE, &CombatPackets::ReceiveSkillLevelUpdate>,
    To<SP_UI_OPEN, &SettingPackets::ReceiveUI_Open>,
    To<SP_UI_LOCK, &SettingPackets::ReceiveUI_Lock>,
    To<SP_LOGIN_UI_LOCK, &SettingPackets::ReceiveLogin_UI_Lock>,
    To<SP_SEASONPASS_INFO, &EventPackets::ReceiveSeasonPassInfo>,
    To<SP_SEASONPASS_REWARD, &EventPackets::ReceiveSeasonPassReward>,
    To<SP_SEASONPASS_QUEST_INFO, &EventPackets::ReceiveSeasonPassQuestReward>,
    To<SP_SEASONPASS_NOTICE, &EventPackets::ReceiveSeasonPassNotice>,
    To<SP_SEASONPASS_ALL_REWARD, &EventPackets::ReceiveSeasonPassAllReceive>,
    To<SP_ALL_EQUIP_ZODIACSTONE, &ItemPackets::ReceiveZodiacStoneAllAutoEquip>,
    To<SP_ALL_PROCESS_REWARD, &QuestPackets::ReceiveAllReward>,
    To<SP_UI_TIME_SETTING, &GrowthPackets::ReceiveSinSuBuff>,
    To<SP_RANKING, &SocialPackets::ReceiveRanking>,
    To<SP_DOGAM_REGIST_BULK, &GrowthPackets::ReceiveDogamRegistList>,
    To<SP_MUNPA_SYMBOL_CHANGE, &ClanPackets::ReceiveMunpaSymbolChange>,
    To<SP_MUNPA_SYMBOL_APPEAR, &ClanPackets::ReceiveMunpaSymbolAppear>,
    To<SP_MUNPA_CUSTUM_SYMBOL_CHECK, &ClanPackets::ReceiveMunpaCustomSymbolCheck>,
    To<SP_TUTORIAL_SKIP, &QuestPackets::ReceiveTutorialSkip>,
    Own<SP_REQUEST_ACCOUNT_SMS>,
    To<SP_HORSE_FLAG, &GrowthPackets::ReceiveHorseFlagAvailable>,
    To<SP_HORSE_FLAG_APPEAR, &GrowthPackets::ReceiveHorseFlagAppear>,
    Ignored<SP_CHECK_REVIEW_REWARD>,
    Ignored<SP_REVIEW_REWARD>,
    To<SP_COOP_DUNGEON_SCORE, &DungeonPackets::ReceiveCooperDungeon>,
    To<SP_REGIST_UI, &CombatPackets::ReceiveRegistance>,
    To<SP_ANARCHY_SCORE, &DungeonPackets::ReceiveAnarchyDungeonScore>,
    To<SP_ANARCHY_RANKING, &DungeonPackets::ReceiveAnarchyRanking>,
    To<SP_VILLAIN_RANK_LIST, &WorldPackets::ReceiveVillainList>,
    To<SP_VILLAIN_APPEAR, &WorldPackets::ReceiveVillainAppear>,
    To<SP_VILLAIN_POINT_CHANGE, &WorldPackets::ReceiveVillainPointChange>,
    To<SP_VILLAIN_DEBUFF_INFO, &WorldPackets::ReceiveVillainDebuff>,
    To<SP_VILLAIN_WARP, &WorldPackets::ReceiveVillainWarp>,
    To<SP_CHARACTER_MAKEABLE, &LoginPackets::ReceiveCharacterCreateCheck>,
    To<SP_SOULFIRE_DETAIL_ONOFF, &GrowthPackets::ReceiveSoulFireDetail>,
    To<SP_MUNPA_RAID_TIME_INFO, &ClanPackets::ReceiveMunpaRaidRemainTimeCheck>,
    To<SP_ENTER_BOSS_RAID, &DungeonPackets::ReciveEnterBossRaid>,
    Ignored<SP_EXIT_BOSS_RAID>,
    To<SP_BOSS_RAID_PROCESS, &DungeonPackets::ReciveBossRaidProcess>,
    To<SP_BOSS_RAID_INFO, &DungeonPackets::ReciveBossRaidInfo>,
    To<SP_MUNPA_NAME_CHANGE, &ClanPackets::ReceiveMunpaNameChange>,
    To<SP_MUNPA_RAID_DUNGEON_START, &ClanPackets::MunpaDungeonStart>,
    To<SP_MUNPA_RAID_DUNGEON_ENTER, &ClanPackets::MunpaDungeonEnter>,
    To<SP_MUNPA_RAID_DUNGEON_INFO, &ClanPackets::MunpaRaidDungeonInfo>,
    To<SP_MUNPA_RAID_RANK_INFO, &ClanPackets::ReceiveMunpaRaidRank>,
    To<SP_BOSS_RAID_CLEAR, &DungeonPackets::ReceiveBossRaidClear>,
    To<SP_PURCHASE_LIST, &ShopPackets::ReceiveNPCShopLimit>,
    Own<SP_MUNPA_RAID_DUNGEON_TIME>,
    To<SP_SEASON_MONSTER_COLLECTION, &GrowthPackets::ReceiveSeasonMonsterDogam>,
    To<SP_DPS_DUNGEON_PROCESS, &DungeonPackets::ReceiveDPSDungeonProcess>,
    To<SP_DPS_DUNGEON_RESULT, &DungeonPackets::ReceiveDPSDungeonResult>,
    To<SP_BOSS_RAID_ALERT, &DungeonPackets::ReceiveBossRaidAlert>,
    To<SP_UPGRADE_ITEM, &ItemPackets::ReceiveTranscendenceItem>,
    To<SP_TAVRIN_CASTLE_INFO, &CastlePackets::ReceiveTavrinCastleInfo>,
    To<SP_TAVRIN_CASTLE_DECLARE_LIST, &CastlePackets::ReceiveTavrinCastleIDeclareList>,
    To<SP_TAVRIN_CASTLE_DECLARE_UI, &CastlePackets::ReceiveTavrinCastleDeclareUI>,
    To<SP_TAVRIN_CASTLE_DECLARE, &CastlePackets::ReceiveTavrinCastleDeclare>,
    To<SP_TAVRIN_CASTLE_BATTLEMAP, &CastlePackets::ReceiveTavrinCastleBattleMap>,
    To<SP_TAVRIN_MESSAGE_BROADCAST, &CastlePackets::ReceiveTavrinCastleMessageBoradCast>,
    To<SP_MUNPA_CASTLE_INFO, &CastlePackets::ReceiveTavrinCastleMunpaInfo>,
    To<SP_MUNPA_SETTING_CASTLE_TARIFF, &CastlePackets::ReceiveTavrinCastleSeetingTariff>,
    To<SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION, &CastlePackets::ReceiveTavrinCastleTariffDistribution>,
    To<SP_TAVRIN_CASTLE_NPC_HP_BROADCAST, &CastlePackets::ReceiveTavrinCastleNPCHpBroadcast>,
    To<SP_TAVRIN_CASTLE_BATTLE_END, &CastlePackets::ReceiveTavrinCastleBroadcastEnd>,
    To<SP_MUNPA_CASTLE_RAID_DUNGEON_START, &CastlePackets::ReceiveCastleDungeonStart>,
    To<SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER, &CastlePackets::ReceiveCastleDungeonEnter>,
    To<SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, &CastlePackets::ReceiveCastleDungeonInfo>,
    To<SP_MUNPA_CASTLERAID_DUNGEON_TIME, &CastlePackets::ReceiveCastleDungeonTime>,
    To<SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST, &CastlePackets::ReceiveCastleNPCBuffBroadcast>,
    To<SP_FORTUNE_PRESET_INFO, &GrowthPackets::ReceiveFortunePresetInfo>,
    To<SP_FORTUNE_PRESET, &GrowthPackets::ReceiveFortunePresetApply>,
    To<SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST, &CastlePackets::ReceiveCastleRankingBroadcast>,
    To<SP_WAVE_DUNGEON_CARD_INFO, &DungeonPackets::ReceiveWaveDungeonCardInfo>,
    To<SP_WAVE_DUNGEON_CARD_SELECT, &DungeonPackets::ReceiveWaveDungeonCardSelect>,
    To<SP_WAVE_DUNGEON_READY, &DungeonPackets::ReceiveWaveDungeonReady>,
    To<SP_WAVE_DUNGEON_PROCESS, &DungeonPackets::ReceiveWaveDungeonProcess>,
    To<SP_WAVE_DUNGEON_START, &DungeonPackets::ReceiveWaveDungeonStart>,
    To<SP_DPS_DUNGEON_START, &DungeonPackets::ReceiveDPSDungeonStart>,
    To<SP_DPS_DUNGEON_REWARD, &DungeonPackets::ReceiveDPSDungeonReward>,
    To<SP_ATTACK_EXTRA, &CombatPackets::ReceiveAttackExtra>,
    To<SP_SKILL_COOL_TIME, &CombatPackets::ReceiveSkillCoolTime>,
    To<SP_WORLD_DUNGEON_COST, &DungeonPackets::ReceiveWorldHuntingCost>,
    To<SP_WORLD_DUNGEON_COST_INFO, &DungeonPackets::ReceiveWorldHuntingCostInfo>,
    To<SP_MYCHARACTERINFO_SUB, &ItemPackets::ReceiveMyCharacterSubInfo>,
    To<SP_WORLD_TAVRIN_ARMY_SETTING_CLICK, &CastlePackets::ReceiveWorldCastleArmySetting>,
    To<SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE, &CastlePackets::ReceiveWorldCastleArmySetChange>,
    To<SP_WORLD_TAVRIN_ARMY_LIST_JOIN, &CastlePackets::ReceiveWorldCastleArmyListJoin>,
    To<SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS, &CastlePackets::ReceiveWorldCastleMasterList>,
    To<SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK, &CastlePackets::ReceiveWorldCastleUserList>,
    To<SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK, &CastlePackets::ReceiveWorldCastleUserHistory>,
    To<SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK, &CastlePackets::ReceiveWorldCastleUserRank>,
    To<SP_MUNPA_WORLD_CASTLE_INFO, &CastlePackets::ReceiveWorldCastleMunpaInfo>,
    To<SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST, &CastlePackets::ReceiveWorldCastleNPCHpBroadcast>,
    To<SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST, &CastlePackets::ReceiveWorldCastleNPCJoinBroadcast>,
    To<SP_WORLD_TAVRIN_CASTLE_BATTLE_END, &CastlePackets::ReceiveWorldCastleBattleEnd>,
    To<SP_WORLD_TAVRIN_CASTLE_INFO, &CastlePackets::ReceiveWorldCastleInfo>,
    To<SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO, &CastlePackets::ReceiveWorldCastleArmySettingListInfo>,
    Own<SP_CHANGE_JOB>,
    To<SP_COOP_BOSS_RANK_LIST, &SocialPackets::ReceiveCoopFieldBossRank>,
    To<SP_CHRONICLE_LIST, &GrowthPackets::ReceiveChronicleList>,
    To<SP_CHRONICLE_REGIST, &GrowthPackets::ReceiveChronicleRegist>,
    To<SP_CHRONICLE_OPTION_REROLL, &GrowthPackets::ReceiveRerollChronicleOption>,
    To<SP_CHRONICLE_OPTION_SELECT, &GrowthPackets::ReceiveSelectChronicleOption>,
    To<SP_CHRONICLE_COMPLETE, &GrowthPackets::ReceiveChronicleReward>,
    To<SP_FUNCTIONAL_NPC, &WorldPackets::ReceiveRecovery>,
    To<SP_FUNCTIONAL_COUNT, &WorldPackets::ReceiveRecoveryCount>,
    To<SP_MAPAE_SLOT_ENCHANT, &GrowthPackets::ReceiveMapaeSlotEnchant>,
    To<SP_GEM_LIST, &ItemPackets::ReceiveGemList>,
    To<SP_GEM_GET, &ItemPackets::ReceiveGemGet>,
    To<SP_GEM_EQUIP, &ItemPackets::ReceiveGemEquip>,
    To<SP_GEM_COMBINE, &ItemPackets::ReceiveGemCombine>,
    To<SP_GEM_LOCK, &ItemPackets::ReceiveGemLock>,
    To<SP_GUILD_ARMORY, &ClanPackets::ReceiveGuildArmory>,
    To<SP_GUILD_ARMORY_REGIST, &ClanPackets::ReceiveGuildArmoryRegist>,
    To<SP_UNION_DUNGEON_TIME, &DungeonPackets::ReceiveUnionDungeonTime>,
    To<SP_ROCK_PAPER_SCISSORS, &EventPackets::ReceiveEventRandomPick>,
    To<SP_ZODIAC_UPGRADE, &ItemPackets::ReceiveZodiacSlotUpgrade>,
    To<SP_ROCK_PAPER_SCISSORS_BROADCAST, &EventPackets::ReceiveRockPaperScissorsBroadCast>,
    To<SP_GUILD_ARMORY_SCORE, &ClanPackets::ReceiveGuildArmoryContributionRank>,
    To<SP_EMBLEM_LIST, &ItemPackets::ReceiveEmblemList>,
    To<SP_EMBLEM, &ItemPackets::ReceiveEmblem>,
    To<SP_EMBLEM_SLOT_OPEN, &ItemPackets::ReceiveEmblemSlotOpen>,
    To<SP_EMBLEM_OPTION_GACHA, &ItemPackets::ReceiveEmblemOptionGacha>,
    To<SP_EMBLEM_COMBINE, &ItemPackets::ReceiveEmblemCombine>,
    To<SP_AWAKENING_TRY, &GrowthPackets::ReceiveAwakenTry>,
    To<SP_AWAKENING_POINT, &GrowthPackets::ReceiveAwakenPoint>,
    To<SP_MEDITATION_POINT, &GrowthPackets::ReceiveMeditationPoint>,
    To<SP_MEDITATION_TRY, &GrowthPackets::ReceiveMeditationTry>,
    To<SP_ROULETTE_PROCESS, &EventPackets::ReceiveRouletteProcess>,
    To<SP_EMBLEM_SUCCESSION, &ItemPackets::ReceiveEmblemSuccession>,
    To<SP_GUIDE_QUEST, &QuestPackets::ReceiveGuideQuest>,
    To<SP_EVENT_HUNT_RANK, &EventPackets::ReceiveEventHuntRank>,
    To<SP_MAKE_ITEM_COUNT_REFRESH, &ItemPackets::ReceiveMakeItemCountList>,
    To<SP_WOUND_ITEM_REPAIR, &ItemPackets::ReceiveItemRepair>,
    To<SP_UNION_DUNGEON_RANKING, &DungeonPackets::ReceiveForsakenLand_Ranking>,
    To<SP_UNION_DUNGEON_MOVE_FLOOR, &DungeonPackets::ReceiveForsakenLand_Move_Floor>,
    To<SP_UNION_SCORE, &DungeonPackets::ReceiveForsakenLand_UnionScore>,
    Ignored<SP_TOTAL_PAYMENT>,
};

static auto FindCase(uint16_t message) {
    static const auto table = [] {
        std::array<decltype(ReceiveCase::Run), 2000> all{};
        for (const ReceiveCase& one : cases) all[one.Id] = one.Run;
        return all;
    }();
    return message < table.size() ? table[message] : nullptr;
}

bool NetworkProcess::Knows(uint16_t message) {
    return FindCase(message) != nullptr;
}

void NetworkProcess::Receive(const CPacket& packet) {
    FindCase(packet.pop_protocol_id())(*this, packet);
}
