// What happens with each message of the server. Most go to one handler; the others have a case of their own here.
#include "net/NetworkMain.h"

#include "boot/SceneProcess.h"
#include "boot/login/CreateCharManager.h"
#include "boot/login/LoginUIMnanger.h"
#include "boot/login/SelectCharManager.h"
#include "engine/StackTrace.h"
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "handlers/castles/Camps.h"
#include "net/CPacket.h"
#include "net/Requests.h"
#include "protocol/AllRecords.h"
#include "protocol/ProtocolNames.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/ReconnectOverlay.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/older/TrainingCave.h"
#include "world/control/PlayerControl.h"

#include <fmt/ranges.h>

// The Case overloads serve the messages for which a row of To is not enough: something has to be
// noted, set or unpacked first, or no handler of NetworkProcess takes the whole record. Own
// chooses among them by the type of the record alone, so a new one needs this same parameter list
// and a row in cases. Parameters that a Case has no use for stay unnamed.
static void Case(NetworkMain&, NetworkProcess& process, const SP_Connected&) {
    SceneProcess::SetLog("NetworkMain/SP_Connected");
    // Nothing of the record is read; its arrival alone starts the login.
    process.Login();
}

static void Case(NetworkMain&, NetworkProcess& process, const SP_Ping& packet) {
    // The clock is cut to 32 bits before the subtraction, so with a 32-bit _Tick the difference
    // stays right when the counter wraps. A _Tick of 4294967290 answered when the clock stands at
    // 10 gives 16, not a huge or negative number. Both values have to come from the same clock,
    // since only their distance is passed on.
    process.Ping(static_cast<uint32_t>(Clock::Tick()) - packet._Tick);
}

static void Case(NetworkMain&, NetworkProcess& process, const SP_Login& packet) {
    // The step is noted before the handler runs, so the note is there even if the handler throws.
    // The same order is kept in the other Cases that call SetLog.
    SceneProcess::SetLog(fmt::format("NetworkMain/SP_Login : {}", packet.byResult));
    process.ReceiveLogin(packet);
}

static void Case(NetworkMain&, NetworkProcess& process, const SP_MyCharacterInfo_New& packet) {
    SceneProcess::SetLog("NetworkMain/SP_MyCharacterInfo_New");
    process.ReceiveMyCharacterInfo(packet);
}

static void Case(NetworkMain& main, NetworkProcess& process, const SP_MyAppear& packet) {
    // The map number goes into the note, so that a failure while the character appears can be tied
    // to its map.
    SceneProcess::SetLog(fmt::format("NetworkMain/SP_MyAppear : mapid : {}", packet._mapIndex));
    // The order is changed before the handler is called: whatever reads currentOrder from inside
    // ReceiveMyAppear already finds regen. If the handler throws, the new order stays, for on_recv
    // doesn't put the old one back.
    main.currentOrder = ProcessOrder::regen;
    process.ReceiveMyAppear(packet);
}

static void Case(NetworkMain&, NetworkProcess& process, const SP_CharToken& packet) {
    // Only the result number goes into the note, nothing else of the record.
    SceneProcess::SetLog(fmt::format("NetworkMain/SP_CharToken : iResult : {}", packet.iResult));
    process.ReceiveCharToken(packet);
}

// On the login screen the chosen character first plays its start animation.
static void Case(NetworkMain& main, NetworkProcess& process, const SP_MapLoad& packet) {
    // Set ahead of the branches below, because there are four ways out of this function and the
    // order has to be mapLoad on all of them, also where the login screen takes over the packet.
    main.currentOrder = ProcessOrder::mapLoad;
    SceneProcess::SetLog(fmt::format("NetworkMain/SP_MapLoad : mapid : {}", packet.mapIndex));
    // The reference is fetched once and kept in a local, so the tests and the calls below all
    // speak of the same login screen.
    Ref<LoginUIMnanger> login = Game().LoginUIMnanger_;
    // This is the way during play: with no login screen, or with one that is switched off, the map
    // is loaded at once. The test for existence has to come first, since the second one goes
    // through the reference. Below this line ReceiveMapLoad is not called from here; the packet
    // goes to the login screen, which has to see to the loading itself.
    if (!login || !login->Object().ActiveSelf()) return process.ReceiveMapLoad(packet);
    // Selection is asked before creation, so if both were showing, the selection would get the
    // packet. Exactly one of the three branches runs, which matters because a second one would
    // start the same map load twice. Being in neither screen is a normal state here, not an error.
    if (login->SelectCharManager_->Object().ActiveInHierarchy())
        login->SelectCharManager_->MapLoadAnimDelay(packet);
    else if (login->CreateCharManager_->Object().ActiveInHierarchy())
        login->CreateCharManager_->MapLoadAnimDelay(packet);
    else // connected again, the server lets the character go on where it was
        login->EnterWorld(packet);
}

static void Case(NetworkMain&, NetworkProcess&, const SP_SURYUN_TRY& packet) {
    // The cave takes the record itself, without a step in NetworkProcess. The call still runs
    // inside the try of on_recv, so an exception from there is logged and ends the open requests
    // like one from any other handler.
    TrainingCaveInfo::ReceiveTry(packet);
}

static void Case(NetworkMain&, NetworkProcess&, const SP_DebugMapInfo& packet) {
    // The count and the tiles are handed over as they came, with no check here that they agree.
    // The player's control has to exist by the time this message arrives.
    Game().playerControl->DrawMapDebug(packet.iCnt, packet.tileInfo);
}

static void Case(NetworkMain&, NetworkProcess&, const SP_QuickSlot& packet) {
    // The result goes straight to the widget that shows the quick slots, so the base screen and
    // its container have to be built before this message can be handled.
    UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_->RegistResult(packet);
}

static void Case(NetworkMain&, NetworkProcess& process, const SP_Party_Process& packet) {
    // PartyProcess takes two single fields, not the record. That doesn't fit the handler type that
    // To asks for, and so the message has a Case that unpacks it.
    process.PartyProcess(packet.iType, packet.strName);
}

static void Case(NetworkMain&, NetworkProcess& process, const SP_Reply_CastleTax& packet) {
    // The error line only makes the arrival visible. The message is still handled afterwards, so
    // removing the line changes the log and nothing else.
    Log::Error("Unused message SM_REPLY_CASTLE_TAX received");
    process.ReceiveReplyCastleTax(packet);
}

static void Case(NetworkMain&, NetworkProcess& process, const SP_WorldCastle_Schedule& packet) {
    // As with the castle tax, the message is reported and then handled in full.
    Log::Error("Unused message SM_WORLDCASTLE_SCHEDULES received");
    process.ReceiveWorldCastleSchedule(packet);
}

static void Case(NetworkMain&, NetworkProcess&, const SP_WorldCastleInfo&) {
    // Unlike the two messages before, this one ends with the report: no handler is called and the
    // record isn't read. It still counts as a known message, so on_recv marks the request it
    // answers as done.
    Log::Error("Unused message SM_WORLDCASTLE_INFO received");
}

static void Case(NetworkMain&, NetworkProcess& process, const SP_SKILL_SET& packet) {
    // The order of the arguments is result, type, preset. Should the fields be of types that
    // convert into each other, the compiler would not notice a swap, so compare with
    // SetSkillPreset before changing it.
    process.SetSkillPreset(packet._iResult, packet._iType, packet._iPreset);
}

static void Case(NetworkMain&, NetworkProcess&, const SP_DAILY_DUNGEON_REWARD& packet) {
    // The two references only shorten the call below. They point into the record and so are good
    // just as long as the packet is, which is why the call builds lists from them instead of
    // handing them on.
    const auto& items = packet.i32ItemIndex;
    const auto& counts = packet.i32Itemcount;
    // Items and counts belong together by position: the count at index 2 is that of the item at
    // index 2. The list of flags in between is made as long as the list of items, so with five
    // items there are five flags. The length of the counts is taken from their own field and isn't
    // compared with that of the items.
    UIManager::instance->Confirm_DailyClearCheck(packet.i32Result, {items.begin(), items.end()},
                                                 List<bool>::Sized(items.size()), {counts.begin(), counts.end()});
}

static void Case(NetworkMain&, NetworkProcess& process, const SP_REQUEST_ACCOUNT_SMS& packet) {
    // The handler wants just the result number, so the record is unpacked here and not through To.
    process.ReceiveAccountSMS(packet.i32Result);
}

static void Case(NetworkMain&, NetworkProcess&, const SP_MUNPA_RAID_DUNGEON_TIME& packet) {
    // The server sends how long the dungeon lasts, while the game keeps the moment at which it
    // ends. With the clock at 1000 and 600 in the packet, 1600 is stored, and a display can work
    // out the rest at any time without counting down itself. Both have to be in the same unit. A
    // further message replaces the stored end, it doesn't add to it.
    Game().dungeonEndTimeStamp = packet._ui32DungeonTime + Game().GetTImestampNowRealTime();
}

// What has opened comes with the list.
static void Case(NetworkMain&, NetworkProcess&, const SP_GYEONGMAEK& packet) {
    // Zero means success and leads to nothing here. Any other number is looked up as an error
    // message and shown to the player.
    if (packet._i32Result != 0) TextDataHolder::GetTextData_ErrorMsg().UseMsg(packet._i32Result);
}

// After a change of class the player chooses a character anew.
static void Case(NetworkMain&, NetworkProcess& process, const SP_CHANGE_JOB& packet) {
    // Any result but zero shows its error message and leaves the player where he is. On zero a
    // window with one button opens, and the logout sits in its callback, so it is not sent before
    // the window calls it. The callback takes whatever arguments the window passes and ignores
    // them. It holds process by reference; that is the object behind Game().networkProcess, not a
    // local of this function, and it has to live as long as the window can still call back.
    if (packet._i32Result != 0)
        TextDataHolder::GetTextData_ErrorMsg().UseMsg(packet._i32Result);
    else
        UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::OneBtn, [&process](auto&&...) { process.SendLogout(0); },
            GameMain::GetTranslationFile("UI.JOBCHANGE.CHANGE.COMPLETE"), "", "");
}

// One row of the list: the number of a message and what to run for it. The templates below fill it
// with lambdas that capture nothing; these turn into plain function pointers, and that is what
// lets the rows be constexpr.
struct ReceiveCase {
    // The number serves as an index into the table that on_recv builds, so it has to be below the
    // size of that table, 2000.
    uint16_t Id;
    // All rows share this one signature, whatever record they are about. The packet is therefore
    // passed whole, and the function behind the pointer knows as which type its body is to be
    // read.
    void (*Run)(NetworkMain& main, NetworkProcess& process, const CPacket& packet);
};

// Handler is a template argument, not a value stored in the row, so the lambda has nothing to
// capture and stays a plain function. Its type contains Record: a handler that takes another
// record, or single fields, doesn't compile here. The number also comes from Record, so the
// number, the type of the body and the handler can't drift apart within a row.
template <typename Record, void (NetworkProcess::*Handler)(const Record&)>
static constexpr ReceiveCase To = {
    Record::ProtocolId,
    [](NetworkMain&, NetworkProcess& process, const CPacket& packet) { (process.*Handler)(packet.getBody<Record>()); }};

// For messages with a Case above. No function is named in the row; a record without a Case that
// accepts it stops the build, so a row of this kind can't be left without its code.
template <typename Record>
static constexpr ReceiveCase Own = {Record::ProtocolId,
                                    [](NetworkMain& main, NetworkProcess& process, const CPacket& packet) {
                                        // The type that getBody returns is what picks the
                                        // overload. Here main is passed on as well, which To does
                                        // not do; the Cases that set currentOrder depend on it.
                                        Case(main, process, packet.getBody<Record>());
                                    }};

// The same for handlers that stand on their own.
template <typename Record, void (*Handler)(const Record&)>
static constexpr ReceiveCase Then = {Record::ProtocolId, [](NetworkMain&, NetworkProcess&, const CPacket& packet) {
                                         // Handler is an ordinary function pointer, so this takes
                                         // free functions and static members, such as those of
                                         // Camps. They get neither main nor process and have to
                                         // find by themselves what they work on.
                                         Handler(packet.getBody<Record>());
                                     }};

// Known, but nothing follows.
template <typename Record>
static constexpr ReceiveCase Ignored = {Record::ProtocolId, [](NetworkMain&, NetworkProcess&, const CPacket&) {}};

// To handle a further message, add a row here; nothing else in on_recv has to change. The order of
// the rows has no meaning, because they are found by number, but two rows with the same number
// would leave only the later one in force, without any warning. Names of records and handlers
// don't always match, as with SP_RETURN_CHARSELECT and ReceiveLogout. ReceiveSinsuList even stands
// in two rows, where the record type selects the overload. An Ignored row differs from a missing
// one: the message isn't reported as unknown, and its request is still answered.
static constexpr ReceiveCase cases[] = {
    Own<SP_Connected>,
    Own<SP_Ping>,
    To<SP_Die, &NetworkProcess::ReceiveDie>,
    Own<SP_Login>,
    To<SP_Move, &NetworkProcess::ReceiveMove>,
    To<SP_Attack, &NetworkProcess::ReceiveAttack>,
    To<SP_Equip, &NetworkProcess::ReceiveEquip>,
    To<SP_Dequip, &NetworkProcess::ReceiveDequip>,
    To<SP_Skill, &NetworkProcess::ReceiveSkill>,
    Own<SP_MyCharacterInfo_New>,
    To<SP_Appear, &NetworkProcess::ReceiveAppear>,
    Own<SP_MyAppear>,
    To<SP_DisAppear, &NetworkProcess::ReceiveDisappear>,
    Ignored<SP_LoadCharacter>,
    To<SP_CharINFO, &NetworkProcess::ReceiveCharINFO>,
    Ignored<SP_CharMadeInfo>,
    To<SP_JWT, &NetworkProcess::ReceiveJWT>,
    Ignored<SP_ZONE>,
    To<SP_ChannelInfo, &NetworkProcess::ReceiveChannelInfo>,
    Own<SP_CharToken>,
    Own<SP_MapLoad>,
    Ignored<SP_Debuging>,
    Own<SP_DebugMapInfo>,
    To<SP_NPCAppear, &NetworkProcess::ReceiveNPCAppear>,
    Ignored<SP_NPCDisAppear>,
    To<SP_NPCMove, &NetworkProcess::ReceiveNPCMove>,
    To<SP_CharCreate, &NetworkProcess::ReceiveCharCreate>,
    Own<SP_QuickSlot>,
    To<SP_myEquip, &NetworkProcess::RecieveMyEquip>,
    To<SP_myDequip, &NetworkProcess::ReceiveMyDequip>,
    Ignored<SP_Admin>,
    To<SP_Equip_Set, &NetworkProcess::ReceiveEquipSet>,
    To<SP_Item_Sort, &NetworkProcess::ReceiveItemSort>,
    To<SP_Item_Del, &NetworkProcess::ReceiveItemDel>,
    To<SP_Item_Lock, &NetworkProcess::ReceiveItemLock>,
    To<SP_ShopBuy, &NetworkProcess::ReceiveShopBuy>,
    To<SP_ShopSell, &NetworkProcess::ReceiveShopSell>,
    To<SP_RequestShopAutoList, &NetworkProcess::ReceiveRequestShopAutoList>,
    To<SP_Money, &NetworkProcess::ReceiveMoney>,
    To<SP_Item, &NetworkProcess::ReceiveItem>,
    To<SP_FieldItem_Appear, &NetworkProcess::ReceiveFieldItemAppear>,
    To<SP_FieldItem_DisAppear, &NetworkProcess::ReceiveFieldItemDisappear>,
    To<SP_FieldItem_Pickup, &NetworkProcess::ReceiveFieldItemPickup>,
    To<SP_LevelUp, &NetworkProcess::ReceiveLevelUp>,
    To<SP_FieldItem_Create, &NetworkProcess::ReceiveFieldItemCreate>,
    To<SP_Exp, &NetworkProcess::ReceiveEXP>,
    Ignored<SP_HP>,
    Ignored<SP_MP>,
    To<SP_CharStat, &NetworkProcess::ReceiveCharStat>,
    To<SP_CharStatUp, &NetworkProcess::ReceiveCharStatUp>,
    To<SP_UpdateHP_MP_NPC, &NetworkProcess::ReceiveUpdateHP_MP_NPC>,
    To<SP_UpdateMyHP_MP_PC, &NetworkProcess::ReceiveUpdateMyHP_MP_PC>,
    To<SP_Chat, &NetworkProcess::ReceiveChat>,
    To<SP_AllEquip, &NetworkProcess::ReceiveAllEquip>,
    To<SP_ItemUse, &NetworkProcess::ReceiveItemUse>,
    To<SP_ItemUse_Appear, &NetworkProcess::ReceiveItemUseAppear>,
    Ignored<SP_Chat_1>,
    To<SP_GM_Msg, &NetworkProcess::ReceiveGMMsg>,
    To<SP_Skill_Learn, &NetworkProcess::ReceiveSkillLearn>,
    To<SP_Skill_Upgrade, &NetworkProcess::ReceiveSkillUpgrade>,
    To<SP_Warp, &NetworkProcess::ReceiveWarp>,
    To<SP_ItemEnchant, &NetworkProcess::ReceiveItemEnchant>,
    To<SP_AttackSpeed, &NetworkProcess::ReceiveAttackSpeed>,
    To<SP_DuplicateKill, &NetworkProcess::ReceiveDuplicateKill>,
    To<SP_Close, &NetworkProcess::ReceiveClose>,
    To<SP_BUFF_OFF, &NetworkProcess::ReceiveBuffOff>,
    To<SP_BUFF_APPEAR, &NetworkProcess::ReceiveBuffAppear>,
    To<SP_STORAGE_TRADE_MANY, &NetworkProcess::ReceiveSrorageTradeMany>,
    To<SP_Storage_Sort, &NetworkProcess::ReceiveStorageSort>,
    To<SP_Dangun, &NetworkProcess::ReceiveDangun>,
    To<SP_EightStone, &NetworkProcess::ReceiveEightStone>,
    To<SP_EightStone_Combine, &NetworkProcess::ReceiveEightStoneCombine>,
    To<SP_EightStone_Regist, &NetworkProcess::ReceiveEightStoneRegist>,
    To<SP_QuickSlot_Auto, &NetworkProcess::ReceiveQuickSlotAuto>,
    Ignored<SP_Miss>,
    Ignored<SP_ItemEnchant_Succes>,
    To<SP_Field_Owner, &NetworkProcess::ReceiveFieldOwner>,
    To<SP_Setting, &NetworkProcess::ReceiveSetting>,
    To<SP_MyRide, &NetworkProcess::ReceiveMyRide>,
    To<SP_Ride, &NetworkProcess::ReceiveRide>,
    To<SP_Make_Item, &NetworkProcess::ReceiveMakeItem>,
    To<SP_Item_Inven, &NetworkProcess::ReceiveItemInven>,
    To<SP_Party, &NetworkProcess::ReceiveParty>,
    Own<SP_Party_Process>,
    To<SP_Party_MemberInfo, &NetworkProcess::ReceivePartyMemberInfo>,
    To<SP_Party_Info, &NetworkProcess::ReceivePartyInfo>,
    To<SP_Party_Target, &NetworkProcess::ReceivePartyTatget>,
    To<SP_Munpa, &NetworkProcess::ReceiveMunpa>,
    To<SP_Munpa_Make, &NetworkProcess::ReceiveMunpaMake>,
    To<SP_Munpa_Set_Str, &NetworkProcess::ReceiveMunpaSetStr>,
    To<SP_Munpa_List, &NetworkProcess::ReceiveMunpaList>,
    To<SP_Munpa_Info, &NetworkProcess::ReceiveMunpaInfo>,
    To<SP_Munpa_Member_List, &NetworkProcess::ReceiveMunpaMemberList>,
    To<SP_Munpa_Log, &NetworkProcess::ReceiveMunpaLog>,
    To<SP_Munpa_Request_List, &NetworkProcess::ReceiveMunpaRequestList>,
    To<SP_Munpa_Intro, &NetworkProcess::ReceiveMunpaIntro>,
    To<SP_New_Sync, &NetworkProcess::ReceiveNewSync>,
    To<SP_MyQuestInfo, &NetworkProcess::ReceiveMyQuestInfo>,
    To<SP_Quest_Process, &NetworkProcess::ReceiveQuestProcess>,
    To<SP_Ruby, &NetworkProcess::ReceiveRuby>,
    To<SP_PcKill, &NetworkProcess::ReceivePcKill>,
    To<SP_DeadInfos, &NetworkProcess::ReceiveDeadInfos>,
    To<SP_RestoreInfo, &NetworkProcess::ReceiveRestoreInfo>,
    To<SP_Restore, &NetworkProcess::ReceiveRestore>,
    To<SP_BuyCashShop, &NetworkProcess::ReceiveBuyCashShop>,
    To<SP_CashShopLockerList, &NetworkProcess::ReceiveCashShopLockerList>,
    To<SP_CashShopLockerOut, &NetworkProcess::ReceiveCashShopLockerOut>,
    To<SP_Chat_Lock, &NetworkProcess::ReceiveChatLock>,
    To<SP_Trade_Process, &NetworkProcess::ReceiveTradeProcess>,
    To<SP_Trade_My_ProductList, &NetworkProcess::ReceiveTradeMyProductList>,
    To<SP_Trade_ProductList, &NetworkProcess::ReceiveTradeProductList>,
    To<SP_Resurrection, &NetworkProcess::ReceiveResurrection>,
    To<SP_Quest_Init, &NetworkProcess::ReceiveQuestInit>,
    To<SP_Mail, &NetworkProcess::ReceiveMail>,
    To<SP_Mail_List, &NetworkProcess::ReceiveMailList>,
    To<SP_Note_List, &NetworkProcess::ReceiveNoteList>,
    To<SP_Tendency, &NetworkProcess::ReceiveTendency>,
    To<SP_CashShopInfo, &NetworkProcess::ReceiveCashShopInfo>,
    To<SP_Increace_Inventory, &NetworkProcess::ReceiveIncreaceInventory>,
    To<SP_SkillPointInit, &NetworkProcess::ReceiveSkillPointInit>,
    To<SP_Random, &NetworkProcess::ReceiveRandom>,
    To<SP_Note_Send, &NetworkProcess::ReceiveNoteSend>,
    To<SP_Note_Read, &NetworkProcess::ReceiveNoteRead>,
    To<SP_NoteDel, &NetworkProcess::ReceiveNoteDel>,
    To<SP_UserBlock_List, &NetworkProcess::ReceiveUserBlockList>,
    To<SP_UserBlock, &NetworkProcess::ReceiveUserBlock>,
    To<SP_Friend_List, &NetworkProcess::ReceiveFriendList>,
    To<SP_Friend, &NetworkProcess::ReceiveFriend>,
    To<SP_Chat_Whisper, &NetworkProcess::ReceiveChatWhisper>,
    To<SP_EventList, &NetworkProcess::ReceiveEventList>,
    To<SP_Event, &NetworkProcess::ReceiveEvent>,
    To<SP_Attend, &NetworkProcess::ReceiveAttend>,
    To<SP_Event_Process, &NetworkProcess::ReceiveEventProcess>,
    To<SP_BujeogAuto, &NetworkProcess::ReceiveBujeogAuto>,
    To<SP_Dungeon_Start, &NetworkProcess::ReceiveDungeonStart>,
    To<SP_Dungeon_Proc, &NetworkProcess::ReceiveDungeonProc>,
    To<SP_ChannelSelect, &NetworkProcess::ReceiveChannelSelect>,
    To<SP_Dogam_List, &NetworkProcess::ReceiveDogamList>,
    To<SP_DogamRegist, &NetworkProcess::ReceiveDogamRegist>,
    To<SP_KillingBook_List, &NetworkProcess::ReceiveKillingBookList>,
    To<SP_KillingBook_Msg, &NetworkProcess::ReceiveKillingBookMsg>,
    To<SP_Revenge, &NetworkProcess::ReceiveRevenge>,
    To<SP_Dungeon_Info, &NetworkProcess::ReceiveDungeonInfo>,
    To<SP_Chat_Notice, &NetworkProcess::ReceiveChatNotice>,
    To<SP_Chat_System, &NetworkProcess::ReceiveChatSystem>,
    To<SP_Munpa_Appear, &NetworkProcess::ReceiveMunpaAppear>,
    To<SP_Munpa_Buff_Appear, &NetworkProcess::ReceiveMunpaBuffAppear>,
    Ignored<SP_Munpa_Buff>,
    To<SP_Munpa_Alliance, &NetworkProcess::ReceiveMunpaAlliance>,
    To<SP_Munpa_AllianceInfo, &NetworkProcess::ReceiveMunpaAllianceInfo>,
    To<SP_Posion_Regist, &NetworkProcess::ReceivePosionRegist>,
    To<SP_CastleInfo, &NetworkProcess::ReceiveCastleInfo>,
    To<SP_CastleChallengeInfo, &NetworkProcess::ReceiveCastleChallengeInfo>,
    To<SP_CastleProcess, &NetworkProcess::ReceiveCastleProcess>,
    To<SP_CastleUpgradeInfo, &NetworkProcess::ReceiveCastleUpgradeInfo>,
    To<SP_MercenaryList, &NetworkProcess::ReceiveMercenaryList>,
    To<SP_MercenaryRecruitList, &NetworkProcess::ReceiveMercenaryRecruitList>,
    To<SP_MercenaryRewardList, &NetworkProcess::ReceiveMercenaryRewardList>,
    To<SP_CastleSchedules, &NetworkProcess::ReceiveCastleSchedules>,
    To<SP_Special_Npc_HpBar_UI, &NetworkProcess::ReceiveSpecialNpcHpBarUI>,
    To<SP_TempBlock, &NetworkProcess::ReceiveTempBlock>,
    To<SP_Coupon, &NetworkProcess::ReceiveCoupon>,
    To<SP_PartyPos, &NetworkProcess::ReceivePartyPos>,
    To<SP_Schedule, &NetworkProcess::ReceiveSchedule>,
    To<SP_Server_ErrorNotice, &NetworkProcess::ReceiveServerErrorNotice>,
    To<SP_Cash_Confirm, &NetworkProcess::ReceiveCashConfirm>,
    Own<SP_Reply_CastleTax>,
    Own<SP_WorldCastle_Schedule>,
    To<SP_Timestamp, &NetworkProcess::ReceiveTimestamp>,
    Own<SP_WorldCastleInfo>,
    To<SP_WorldTower_Info, &NetworkProcess::ReceiveWorldTowerInfo>,
    To<SP_Mercenary_RequestList, &NetworkProcess::ReceiveMercenaryRequestList>,
    To<SP_SuJib_List, &NetworkProcess::ReceiveSuJibList>,
    To<SP_SuJibRegist, &NetworkProcess::ReceiveSuJibRegist>,
    To<SP_Bujeog_Buff, &NetworkProcess::ReceiveBujeogBuff>,
    To<SP_SinSu_Combine, &NetworkProcess::ReceiveSinSuCombine>,
    To<SP_SinSu_Appear, &NetworkProcess::ReceiveSinSuAppear>,
    To<SP_SinSung_Buyeo, &NetworkProcess::ReceiveSinSungBuyeo>,
    To<SP_Apply_SinSung_Buyeo, &NetworkProcess::ReceiveApplySinSungBuyeo>,
    To<SP_SinSu_Collect, &NetworkProcess::ReceiveSinsuCollect>,
    To<SP_SinSu, &NetworkProcess::ReceiveSinsu>,
    To<SP_SinSu_QuickSlot, &NetworkProcess::ReceiveSinsuQuickSlot>,
    To<SP_SinSu_Summon, &NetworkProcess::ReceiveSinsuSummon>,
    To<SP_SinSu_List, &NetworkProcess::ReceiveSinsuList>,
    To<SP_SinSu_DisAppear, &NetworkProcess::ReceiveSinSuDisAppear>,
    To<SP_Tax, &NetworkProcess::ReceiveTax>,
    To<SP_GYEONGMAEK_LIST, &NetworkProcess::ReceiveGyeongmaekList>,
    To<SP_RELIC_HUNNAP_POINT, &NetworkProcess::ReceiveRelicHunnapPoint>,
    To<SP_HUNNAP, &NetworkProcess::ReceiveHunnap>,
    Own<SP_GYEONGMAEK>,
    To<SP_RELIC_HUNNAP, &NetworkProcess::ReceiveRelicHunnap>,
    To<SP_Npc_Buff, &NetworkProcess::ReceiveNpcBuff>,
    To<SP_UPDATE_APPEAR, &NetworkProcess::ReceiveUpdateAppear>,
    To<SP_RestoreEvent_Process, &NetworkProcess::ReceiveRestoreEventProcess>,
    To<SP_RestoreEvent_List, &NetworkProcess::ReceiveRestoreEventList>,
    To<SP_Quiz_State, &NetworkProcess::ReceiveQuizState>,
    To<SP_Quiz_Move, &NetworkProcess::ReceiveQuizMove>,
    To<SP_Quiz, &NetworkProcess::ReceiveQuiz>,
    To<SP_Quiz_Result, &NetworkProcess::ReceiveQuizResult>,
    To<SP_MILEAGE, &NetworkProcess::ReceiveMileage>,
    To<SP_SURYUN_INFO, &NetworkProcess::ReceiveSuryunInfo>,
    Own<SP_SURYUN_TRY>,
    To<SP_TIMESTAMP_REQUEST, &NetworkProcess::ReceiveTimestampRequest>,
    To<SP_AUCTION_STATE, &NetworkProcess::ReceiveAuctionState>,
    To<SP_AUCTION, &NetworkProcess::ReceiveAuction>,
    To<SP_ITEMMULTIENCHANT, &NetworkProcess::ReceiveItemMultiEnchant>,
    To<SP_PARTYDUNGEON, &NetworkProcess::ReceivePartyDungeon>,
    To<SP_ChangeName, &NetworkProcess::ReceiveChangeName>,
    To<SP_ChangeUserAppear, &NetworkProcess::ReceiveChangeUserAppear>,
    To<SP_REDRAW, &NetworkProcess::ReceiveRedraw>,
    To<SP_REDRAWLIST, &NetworkProcess::ReceiveRedrawList>,
    To<SP_ServerMoveInfo, &NetworkProcess::ReceiveServerMoveInfo>,
    To<SP_Reply_StoreInfo, &NetworkProcess::ReceiveReplyStoreInfo>,
    To<SP_CHAT_ITEM, &NetworkProcess::ReceiveChatItem>,
    To<SP_TEST, &NetworkProcess::ReceiveTest>,
    To<SP_LATENCY_STAT, &NetworkProcess::ReceiveLatencyStat>,
    To<SP_ETC_STAT, &NetworkProcess::ReceiveETCStat>,
    Own<SP_SKILL_SET>,
    To<SP_SKILL_EXP, &NetworkProcess::ReceiveSkillExp>,
    To<SP_SHOPBUY_ALL, &NetworkProcess::ReceiveShopBuyAll>,
    To<SP_SET_SHOPAUTOLIST, &NetworkProcess::ReceiveSetShopAutoList>,
    To<SP_Storage_Trade, &NetworkProcess::ReceiveStorageTrade>,
    To<SP_FIVE_ELEMENT_ENCHANT, &NetworkProcess::ReceiveFiveElementEnchant>,
    To<SP_ELEMENT_ENCHANT, &NetworkProcess::ReceiveElementEnchant>,
    To<SP_RING_ENCHANT, &NetworkProcess::ReceiveRingEnchant>,
    To<SP_Trade_Sell_List, &NetworkProcess::ReceiveTradeSellList>,
    To<SP_FIVE_ELEMENTAL_COMBINE, &NetworkProcess::ReceiveFiveElementalCombine>,
    To<SP_MONSTER_COLLECTION, &NetworkProcess::ReceiveMonsterCollection>,
    To<SP_SET_TRADE_FAVORITE, &NetworkProcess::ReceiveSetTradeFavorite>,
    To<SP_TRADE_PRICE_INFO, &NetworkProcess::ReceiveTradePriceInfo>,
    To<SP_MAP_HAKSALLIST, &NetworkProcess::ReceiveHaksalList>,
    To<SP_Trade_Index_Log_List, &NetworkProcess::ReceiveTradeIndexLogList>,
    To<SP_TRADE_PRODUCT_ITEMINDEX, &NetworkProcess::ReceiveTradeProduceItemIndex>,
    To<SP_LIFE_ACTION_PROCESS, &NetworkProcess::ReceiveLifeActionProcess>,
    To<SP_CHARACTER_UPGRADE, &NetworkProcess::ReceiveCharacterUpgrade>,
    To<SP_MY_PK_LIMIT_APPEAR, &NetworkProcess::ReceiveMyPKLimitAppear>,
    To<SP_Self_Defence_Appear, &NetworkProcess::ReceiveSelfDefenceAppear>,
    To<SP_WORLD_HAKSALLIST, &NetworkProcess::ReceiveWorldHaksalList>,
    To<SP_MY_PK_GRACE_APPEAR, &NetworkProcess::ReceiveMyPKGradeAppear>,
    To<SP_MAP_KWANGSAL_WARP, &NetworkProcess::ReceiveKwangsalWarp>,
    To<SP_CHAT_WARP, &NetworkProcess::ReceiveChatWarp>,
    To<SP_Silver, &NetworkProcess::ReceiveSilver>,
    To<SP_EightStone_Set, &NetworkProcess::ReceiveEightStoneSet>,
    To<SP_HiddenSetting, &NetworkProcess::ReceiveHiddenSetting>,
    To<SP_Debuff_UpdateHP, &NetworkProcess::ReceiveDebuffUpdateHP>,
    Ignored<SP_DEBUFF>,
    Then<SP_CAMP_INFO, &Camps::ReceiveRanking>,
    Then<SP_CAMP_LAST_INFO, &Camps::ReceiveInfo>,
    Then<SP_CAMP_NOTICE_INFO, &Camps::ReceiveNotice>,
    Then<SP_CAMP_INFO_CHANGE, &Camps::ReceiveChange>,
    Then<SP_CAMP, &Camps::ReceiveResult>,
    To<SP_Training, &NetworkProcess::ReceiveTraining>,
    To<SP_Training_List, &NetworkProcess::ReceiveTrainingList>,
    To<SP_Training_Detail, &NetworkProcess::ReceiveTrainingDetail>,
    To<SP_Training_Auction, &NetworkProcess::ReceiveTrainingAuction>,
    To<SP_Training_Setting, &NetworkProcess::ReceiveTrainingSetting>,
    To<SP_Training_Setting_Intro, &NetworkProcess::ReceiveTrainingSettingIntro>,
    To<SP_Munpa_Storage, &NetworkProcess::ReceiveMunpaStorage>,
    To<SP_RETURN_CHARSELECT, &NetworkProcess::ReceiveLogout>,
    To<SP_TRADE_Recommandation_ItemIndex, &NetworkProcess::ReceiveTradeRecommandationItemIndex>,
    To<SP_Auto_Client, &NetworkProcess::ReceiveAutoClient>,
    To<SP_Auto_Info, &NetworkProcess::ReceiveAutoInfo>,
    To<SP_Item_Scrap_Bundle, &NetworkProcess::ReceiveItemScrapBundle>,
    To<SP_NPC_CHANGE, &NetworkProcess::ReceiveNPCChange>,
    To<SP_ACHIEVE_REWARD, &NetworkProcess::ReceiveAchiveReward>,
    To<SP_StatChange_Result, &NetworkProcess::ReceiveStatChangeResult>,
    To<SP_StatChange_Choice, &NetworkProcess::ReceiveStatChangeChoice>,
    To<SP_CASH_ITEM_WARP, &NetworkProcess::ReceiveCashItemWarp>,
    Ignored<SP_DISPOSITION_APPEAR>,
    Then<SP_DISPOSITION_CHANGE, &Camps::ReceiveChoice>,
    To<SP_PK_POINT, &NetworkProcess::ReceivePKPoint>,
    To<SP_UI_HIDE_FLAG, &NetworkProcess::ReceiveUIHideFlag>,
    To<SP_BANGPA_BUFF, &NetworkProcess::ReceiveBangpaBuff>,
    To<SP_BANGPA_BUFF_INFO, &NetworkProcess::ReceiveBangpaBuffInfo>,
    To<SP_SelectItemBoxUse, &NetworkProcess::ReceiveSelectItemBoxUse>,
    To<SP_Castle_Tax_UI, &NetworkProcess::ReceiveCastleTaxUI>,
    To<SP_Request_Process, &NetworkProcess::ReceiveRequestProcess>,
    To<SP_Request_List, &NetworkProcess::ReceiveRequestList>,
    To<SP_DAILY_DUNGEON_INFO, &NetworkProcess::ReceiveDailyDungeonInfo>,
    To<SP_DAILY_DUNGEON_START, &NetworkProcess::ReceiveDailyDungeonStart>,
    To<SP_DAILY_NPC_CLICK, &NetworkProcess::ReceiveDailyNpcClick>,
    To<SP_DAILY_CLEAR, &NetworkProcess::ReceiveDailyClear>,
    To<SP_DAILY_DUNGEON_OUT, &NetworkProcess::ReceiveDailyDungeonOut>,
    Own<SP_DAILY_DUNGEON_REWARD>,
    To<SP_MUNPACONTRIBUTE, &NetworkProcess::ReceiveMunpaContribute>,
    To<SP_PARTY_DUNGEON_SETTING, &NetworkProcess::ReceivePartyDungeonSetting>,
    To<SP_PARTY_DUNGEON_CONFIRM, &NetworkProcess::ReceivePartyDungeonConfirm>,
    To<SP_PARTY_DUNGEON_CONFIRM_RESULT, &NetworkProcess::ReceivePartyDungeonConfirmResult>,
    To<SP_PARTY_DUNGEON_START, &NetworkProcess::ReceivePartyDungeonStart>,
    To<SP_PARTY_DUNGEON_CANCLE, &NetworkProcess::ReceivePartyDungeonCancel>,
    To<SP_PARTY_DUNGEON_TALK, &NetworkProcess::ReceivePartyDungeonTalk>,
    To<SP_PARTY_DUNGEON_TIME_START, &NetworkProcess::ReceivePartyDungeonTimeStart>,
    To<SP_PARTY_DUNGEON_TIME_STOP, &NetworkProcess::ReceivePartyDungeonTimeStop>,
    To<SP_PARTY_DUNGEON_CLEAR, &NetworkProcess::ReceivePartyDungeonClear>,
    To<SP_PARTY_DUNGEON_FAIL, &NetworkProcess::ReceivePartyDungeonFail>,
    To<SP_PARTY_DUNGEON_TARGET, &NetworkProcess::ReceivePartyDungeonTarget>,
    To<SP_PARTY_DUNGEON_BOSS_INFO, &NetworkProcess::ReceivePartyDungeonBossInfo>,
    To<SP_PARTY_DUNGEON_REWARD, &NetworkProcess::ReceivePartyDungeonReward>,
    To<SP_PARTY_DUNGEON_OUT, &NetworkProcess::ReceivePartyDungeonOut>,
    To<SP_PARTY_DUNGEON_RESSURCETION, &NetworkProcess::ReceivePartyDungeonRessurcetion>,
    To<SP_PKCool_Appear, &NetworkProcess::ReceivePKCoolAppear>,
    To<SP_SINSUSELECT, &NetworkProcess::ReceiveSinsuSelect>,
    To<SP_SINSUSCRAP, &NetworkProcess::ReceiveSinsuScrap>,
    To<SP_SINSUGROW, &NetworkProcess::ReceiveSinsuGrow>,
    To<SP_SINSULIST, &NetworkProcess::ReceiveSinsuList>,
    To<SP_SinSu_Appear_New, &NetworkProcess::ReceiveSinSuAppearNew>,
    To<SP_ERROR_MSG, &NetworkProcess::ReceiveErrorMsg>,
    To<SP_INFINITYTOWER_INFO, &NetworkProcess::ReceiveInfinityTowerInfo>,
    To<SP_INFINITYTOWER_ENTER, &NetworkProcess::ReceiveInfinityTowerEnter>,
    To<SP_INFINITYTOWER_NPC_COUNT, &NetworkProcess::ReceiveInfinityTowerNpcCount>,
    To<SP_INFINITYTOWER_RESULT, &NetworkProcess::ReceiveInfinityTowerResult>,
    To<SP_INFINITYTOWER_TIME_START, &NetworkProcess::ReceiveInfinityTowerTimeStart>,
    To<SP_INFINITYTOWER_SKIP, &NetworkProcess::ReceiveInfinityTowerSkip>,
    To<SP_INSTANCEMAP_TIME_DEL, &NetworkProcess::ReceiveInstanceMapTimeDel>,
    To<SP_CASTLE_UICON, &NetworkProcess::ReceiveCastleUICon>,
    To<SP_CASTLE_LIVE, &NetworkProcess::ReceiveCastleLive>,
    To<SP_CASTLE_ALLIANCE_LIST, &NetworkProcess::ReceiveCastleAllianceList>,
    To<SP_CASTLE_DECLARE_INFO, &NetworkProcess::ReceiveCastleDeclareInfo>,
    To<SP_CASTLE_ALLIANCE_DETAIL, &NetworkProcess::ReceiveCastleAllianceDetail>,
    To<SP_CASTLE_SINMUL_BROADCAST, &NetworkProcess::ReceiveCastleSinmulBroadcast>,
    To<SP_CASTLE_WORLDMAPINFO, &NetworkProcess::ReceiveCastleWorldmapInfo>,
    To<SP_CASTLE_WORLDMAP_POS, &NetworkProcess::ReceiveCastleWorldmapPos>,
    To<SP_CASTLE_TIMER, &NetworkProcess::ReceiveCastleTimer>,
    To<SP_MoveSpeed, &NetworkProcess::ReceiveMoveSpeed>,
    To<SP_CASTLE_ENTER, &NetworkProcess::ReceiveCastleEnter>,
    To<SP_CASTLE_BOSS_INFO, &NetworkProcess::ReceiveCastleBossInfo>,
    To<SP_SYNTHESIS_FULLSTACK_REQUSET, &NetworkProcess::ReceiveSynthesisFullstackRequset>,
    To<SP_SYNTHESIS_FULLSTACK_COUNT, &NetworkProcess::ReceiveSynthesisFullstackCount>,
    To<SP_BossArea, &NetworkProcess::ReceiveBossArea>,
    To<SP_BOSSAREA_BOSSDATA, &NetworkProcess::ReceiveBossAreaBossData>,
    To<SP_CASH_ITEM_WARP_LIST, &NetworkProcess::ReceiveCashItemWarpList>,
    To<SP_AVATAR_ENGRAVE, &NetworkProcess::ReceiveAvatarEngrave>,
    To<SP_BANGPA_BUFF_BIDLIST, &NetworkProcess::ReceiveBangpaBuffBidList>,
    To<SP_BANGPA_BUFF_BIDLIST_INFO, &NetworkProcess::ReceiveBangpaBuffBidListInfo>,
    To<SP_BANGPA_BUFF_BID, &NetworkProcess::ReceiveBangpaBuffBid>,
    To<SP_MUNPA_MISSION_LIST, &NetworkProcess::ReceiveMunpaMissionList>,
    To<SP_BANGPA_MISSION_REWARD, &NetworkProcess::ReceiveBangpaMissionReward>,
    To<SP_BANGPA_AUCTION_BUFF_APPEAR, &NetworkProcess::ReceiveMunpaAuctionBuffAppear>,
    To<SP_MUNPA_RAID_INFO, &NetworkProcess::ReceiveMunpaRaidInfo>,
    To<SP_BANGPA_RAID_PROCESS, &NetworkProcess::ReceiveBangpaRaidProcess>,
    To<SP_BANGPA_RAID_MESSAGE, &NetworkProcess::ReceiveBangpaRaidMessage>,
    To<SP_TryAwake, &NetworkProcess::ReceiveTryAwake>,
    To<SP_AllAwakeningData, &NetworkProcess::ReceiveAllAwakeningData>,
    To<SP_Awake_Trans, &NetworkProcess::ReceiveAwakeTrans>,
    To<SP_AwakeTimeUpdate, &NetworkProcess::ReceiveAwakeTimeUpdate>,
    To<SP_USE_CS_COUPON, &NetworkProcess::ReceiveUseCSCoupon>,
    To<SP_CONTROL_CS_COUPON_PAGE, &NetworkProcess::ReceiveControlCSCouponPage>,
    To<SP_RESTORE_CS_ITEM, &NetworkProcess::ReceiveRestoreCSItem>,
    To<SP_ITEM_REFORGE, &NetworkProcess::ReceiveItemReforge>,
    To<SP_AWAKE_APPEAR, &NetworkProcess::ReceiveAwakeAppear>,
    To<SP_WORLDBANGPA_OPEN, &NetworkProcess::ReceiveWorldBangpaOpen>,
    To<SP_WORLDBANGPA_RANKING, &NetworkProcess::ReceiveWorldBangpaRanking>,
    To<SP_WORLDBANGPA_ENTER, &NetworkProcess::ReceiveWorldBangpaEnter>,
    To<SP_WORLDBANGPA_OUT, &NetworkProcess::ReceiveWorldBangpaOut>,
    To<SP_WORLDBANGPA_BOSS_INFO, &NetworkProcess::ReceiveWorldBangpaBossinfo>,
    To<SP_WORLDBANGPA_KILL_PLAYER, &NetworkProcess::ReceiveWorldBangpaKillPlayer>,
    To<SP_WORLDBANGPA_TIMEPROCESS, &NetworkProcess::ReceiveWorldBangpaTimeProcess>,
    To<SP_WORLDBANGPA_NOTICE_BOSSKILL, &NetworkProcess::ReceiveWorldBangpaTimeNoticeBossKill>,
    To<SP_WORLDBANGPA_RANK_BUFF, &NetworkProcess::ReceiveWorldBangpaRankBuff>,
    To<SP_WORLDBANGPA_RANK_TITLE, &NetworkProcess::ReceiveWorldBangpaRankTitle>,
    To<SP_ITEM_CHECK_PROTECTED, &NetworkProcess::ReceiveItemCheckProtected>,
    To<SP_STIFFNESS, &NetworkProcess::ReceiveStiffness>,
    To<SP_MONSTER_DOGAM_INPUT, &NetworkProcess::ReceiveMonsterDogamInput>,
    To<SP_MONSTER_DOGAM_REWARD, &NetworkProcess::ReceiveMonsterDogamReward>,
    To<SP_SOULFIRE_INFO, &NetworkProcess::ReceiveSoulFire>,
    To<SP_SOULFIRE_COUNT, &NetworkProcess::ReceiveSoulFireCount>,
    To<SP_SOULFIRE_ENFORCE, &NetworkProcess::ReceiveSoulFireEnchat>,
    To<SP_SOULFIRE_ONOFF, &NetworkProcess::ReceiveSoulFireOnOff>,
    To<SP_RELICS_LIST, &NetworkProcess::ReceiveRelicList>,
    To<SP_RELICS_STRENGTH, &NetworkProcess::ReceiveRelecEnergy>,
    To<SP_RELICS_OPEN, &NetworkProcess::ReceiveRelecOpen>,
    To<SP_SHEILD_SET, &NetworkProcess::ReceiveShield>,
    To<SP_ZODIACSTONE, &NetworkProcess::ReceiveZodiacStone>,
    To<SP_ZODIACSTONE_COMBINE, &NetworkProcess::ReceiveZodiacSynthesisResult>,
    To<SP_EQUIP_ZODIACSTONE, &NetworkProcess::ReceiveZodiacEquip>,
    To<SP_SKILL_EXP_UP, &NetworkProcess::ReceiveSkillExpUp>,
    To<SP_SKILL_PROFICIENCY_EXP, &NetworkProcess::ReceiveSkillProficiencyExpUp>,
    To<SP_SKILL_PROFICIENCY_RESET, &NetworkProcess::ReceiveSkillProficiencyExpReset>,
    To<SP_ALCHEMY_ITEM, &NetworkProcess::AlchemyResultItemProcess>,
    To<SP_ALCHEMY_ITEM_LIST, &NetworkProcess::AlchemyItemListProcess>,
    To<SP_LOGIN_READY_QUEUE, &NetworkProcess::ReceiveLoginReadyQueue>,
    To<SP_USER_CHARSELECT_OUT, &NetworkProcess::ReceiveUserCharselectOut>,
    To<SP_CLONE_SUMMON_PROCESS, &NetworkProcess::ReceiveCloneSummon>,
    To<SP_CLONE_INFO_LIST, &NetworkProcess::ReceiveCloneInfoList>,
    To<SP_CLONE_INVEN_TRADE_ITEM, &NetworkProcess::ReceiveCloneInvenTradeItem>,
    To<SP_UPDATE_CLONE_INVEN, &NetworkProcess::ReceiveUpdateCloneInven>,
    To<SP_USER_CONTENTS_POWER, &NetworkProcess::ReceiveContentsPower>,
    To<SP_USER_PRESET, &NetworkProcess::ReceivePreset>,
    To<SP_FORTUNE, &NetworkProcess::ReceiveFortuneProcess>,
    To<SP_FORTUNE_LOCK, &NetworkProcess::ReceiveFortuneOptionLock>,
    To<SP_USER_PRESET_OPEN, &NetworkProcess::ReceivePresetOpen>,
    To<SP_MAPAE, &NetworkProcess::ReceiveMapae>,
    To<SP_MAPAE_UPGRADE, &NetworkProcess::ReceiveMapaeUpgrade>,
    To<SP_MAPAE_AUTO, &NetworkProcess::ReceiveMapaeAuto>,
    To<SP_MAPAE_GET, &NetworkProcess::ReceiveMapaeGet>,
    To<SP_MAPAE_LIST, &NetworkProcess::ReceivemapaeList>,
    To<SP_MAPAE_PIECE, &NetworkProcess::ReceivemapaePiece>,
    To<SP_INSERT_CLONE_INVEN, &NetworkProcess::ReceiveCloneInsertInven>,
    To<SP_MAPAE_COLLECTION, &NetworkProcess::ReceivemapaeCollection>,
    To<SP_UPDATE_CLONE_EXPCOIN, &NetworkProcess::ReceiveCloneUpdateExpCoin>,
    To<SP_UPDATE_CLONE_NAME, &NetworkProcess::ReceiveCloneName>,
    To<SP_UPDATE_CLONE_SETTING_INFO, &NetworkProcess::ReceiveCloneAllSetting>,
    To<SP_UPDATE_CLONE_SETTING, &NetworkProcess::ReceiveCloneSetting>,
    To<SP_OPEN_CLONE_COUNT, &NetworkProcess::ReceiveCloneAdd>,
    To<SP_SKIN_EQUIP, &NetworkProcess::ReceiveSkinChange>,
    To<SP_MUNPA_BUFF_UPGRADE, &NetworkProcess::ReceiveMunpaBuff>,
    To<SP_MUNPA_QUEST_RESET, &NetworkProcess::ReceiveMunpaQuestReset>,
    To<SP_MUNPA_QUEST_ACCEPT, &NetworkProcess::ReceiveMunpaQuestAccept>,
    To<SP_STATION_OBLATION, &NetworkProcess::ReceiveStationOblation>,
    To<SP_STATION_OBLATION_RANK, &NetworkProcess::ReceiveStationOblationRank>,
    To<SP_STATION_LIST, &NetworkProcess::ReceiveStationList>,
    To<SP_STATION_INFO, &NetworkProcess::ReceiveStationInfo>,
    To<SP_STATION_DISTRIBUTION, &NetworkProcess::ReceiveStationDistribution>,
    To<SP_MAPAE_EVOLUTION, &NetworkProcess::ReceiveMapaeEvolution>,
    To<SP_SKILL_LEVEL_UPDATE, &NetworkProcess::ReceiveSkillLevelUpdate>,
    To<SP_UI_OPEN, &NetworkProcess::ReceiveUI_Open>,
    To<SP_UI_LOCK, &NetworkProcess::ReceiveUI_Lock>,
    To<SP_LOGIN_UI_LOCK, &NetworkProcess::ReceiveLogin_UI_Lock>,
    To<SP_SEASONPASS_INFO, &NetworkProcess::ReceiveSeasonPassInfo>,
    To<SP_SEASONPASS_REWARD, &NetworkProcess::ReceiveSeasonPassReward>,
    To<SP_SEASONPASS_QUEST_INFO, &NetworkProcess::ReceiveSeasonPassQuestReward>,
    To<SP_SEASONPASS_NOTICE, &NetworkProcess::ReceiveSeasonPassNotice>,
    To<SP_SEASONPASS_ALL_REWARD, &NetworkProcess::ReceiveSeasonPassAllReceive>,
    To<SP_ALL_EQUIP_ZODIACSTONE, &NetworkProcess::ReceiveZodiacStoneAllAutoEquip>,
    To<SP_ALL_PROCESS_REWARD, &NetworkProcess::ReceiveAllReward>,
    To<SP_UI_TIME_SETTING, &NetworkProcess::ReceiveSinSuBuff>,
    To<SP_RANKING, &NetworkProcess::ReceiveRanking>,
    To<SP_DOGAM_REGIST_BULK, &NetworkProcess::ReceiveDogamRegistList>,
    To<SP_MUNPA_SYMBOL_CHANGE, &NetworkProcess::ReceiveMunpaSymbolChange>,
    To<SP_MUNPA_SYMBOL_APPEAR, &NetworkProcess::ReceiveMunpaSymbolAppear>,
    To<SP_MUNPA_CUSTUM_SYMBOL_CHECK, &NetworkProcess::ReceiveMunpaCustomSymbolCheck>,
    To<SP_TUTORIAL_SKIP, &NetworkProcess::ReceiveTutorialSkip>,
    Own<SP_REQUEST_ACCOUNT_SMS>,
    To<SP_HORSE_FLAG, &NetworkProcess::ReceiveHorseFlagAvailable>,
    To<SP_HORSE_FLAG_APPEAR, &NetworkProcess::ReceiveHorseFlagAppear>,
    Ignored<SP_CHECK_REVIEW_REWARD>,
    Ignored<SP_REVIEW_REWARD>,
    To<SP_COOP_DUNGEON_SCORE, &NetworkProcess::ReceiveCooperDungeon>,
    To<SP_REGIST_UI, &NetworkProcess::ReceiveRegistance>,
    To<SP_ANARCHY_SCORE, &NetworkProcess::ReceiveAnarchyDungeonScore>,
    To<SP_ANARCHY_RANKING, &NetworkProcess::ReceiveAnarchyRanking>,
    To<SP_VILLAIN_RANK_LIST, &NetworkProcess::ReceiveVillainList>,
    To<SP_VILLAIN_APPEAR, &NetworkProcess::ReceiveVillainAppear>,
    To<SP_VILLAIN_POINT_CHANGE, &NetworkProcess::ReceiveVillainPointChange>,
    To<SP_VILLAIN_DEBUFF_INFO, &NetworkProcess::ReceiveVillainDebuff>,
    To<SP_VILLAIN_WARP, &NetworkProcess::ReceiveVillainWarp>,
    To<SP_CHARACTER_MAKEABLE, &NetworkProcess::ReceiveCharacterCreateCheck>,
    To<SP_SOULFIRE_DETAIL_ONOFF, &NetworkProcess::ReceiveSoulFireDetail>,
    To<SP_MUNPA_RAID_TIME_INFO, &NetworkProcess::ReceiveMunpaRaidRemainTimeCheck>,
    To<SP_ENTER_BOSS_RAID, &NetworkProcess::ReciveEnterBossRaid>,
    To<SP_EXIT_BOSS_RAID, &NetworkProcess::ReciveExitBossRaid>,
    To<SP_BOSS_RAID_PROCESS, &NetworkProcess::ReciveBossRaidProcess>,
    To<SP_BOSS_RAID_INFO, &NetworkProcess::ReciveBossRaidInfo>,
    To<SP_MUNPA_NAME_CHANGE, &NetworkProcess::ReceiveMunpaNameChange>,
    To<SP_MUNPA_RAID_DUNGEON_START, &NetworkProcess::MunpaDungeonStart>,
    To<SP_MUNPA_RAID_DUNGEON_ENTER, &NetworkProcess::MunpaDungeonEnter>,
    To<SP_MUNPA_RAID_DUNGEON_INFO, &NetworkProcess::MunpaRaidDungeonInfo>,
    To<SP_MUNPA_RAID_RANK_INFO, &NetworkProcess::ReceiveMunpaRaidRank>,
    To<SP_BOSS_RAID_CLEAR, &NetworkProcess::ReceiveBossRaidClear>,
    To<SP_PURCHASE_LIST, &NetworkProcess::ReceiveNPCShopLimit>,
    Own<SP_MUNPA_RAID_DUNGEON_TIME>,
    To<SP_SEASON_MONSTER_COLLECTION, &NetworkProcess::ReceiveSeasonMonsterDogam>,
    To<SP_DPS_DUNGEON_PROCESS, &NetworkProcess::ReceiveDPSDungeonProcess>,
    To<SP_DPS_DUNGEON_RESULT, &NetworkProcess::ReceiveDPSDungeonResult>,
    To<SP_BOSS_RAID_ALERT, &NetworkProcess::ReceiveBossRaidAlert>,
    To<SP_UPGRADE_ITEM, &NetworkProcess::ReceiveTranscendenceItem>,
    To<SP_TAVRIN_CASTLE_INFO, &NetworkProcess::ReceiveTavrinCastleInfo>,
    To<SP_TAVRIN_CASTLE_DECLARE_LIST, &NetworkProcess::ReceiveTavrinCastleIDeclareList>,
    To<SP_TAVRIN_CASTLE_DECLARE_UI, &NetworkProcess::ReceiveTavrinCastleDeclareUI>,
    To<SP_TAVRIN_CASTLE_DECLARE, &NetworkProcess::ReceiveTavrinCastleDeclare>,
    To<SP_TAVRIN_CASTLE_BATTLEMAP, &NetworkProcess::ReceiveTavrinCastleBattleMap>,
    To<SP_TAVRIN_MESSAGE_BROADCAST, &NetworkProcess::ReceiveTavrinCastleMessageBoradCast>,
    To<SP_MUNPA_CASTLE_INFO, &NetworkProcess::ReceiveTavrinCastleMunpaInfo>,
    To<SP_MUNPA_SETTING_CASTLE_TARIFF, &NetworkProcess::ReceiveTavrinCastleSeetingTariff>,
    To<SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION, &NetworkProcess::ReceiveTavrinCastleTariffDistribution>,
    To<SP_TAVRIN_CASTLE_NPC_HP_BROADCAST, &NetworkProcess::ReceiveTavrinCastleNPCHpBroadcast>,
    To<SP_TAVRIN_CASTLE_BATTLE_END, &NetworkProcess::ReceiveTavrinCastleBroadcastEnd>,
    To<SP_MUNPA_CASTLE_RAID_DUNGEON_START, &NetworkProcess::ReceiveCastleDungeonStart>,
    To<SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER, &NetworkProcess::ReceiveCastleDungeonEnter>,
    To<SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, &NetworkProcess::ReceiveCastleDungeonInfo>,
    To<SP_MUNPA_CASTLERAID_DUNGEON_TIME, &NetworkProcess::ReceiveCastleDungeonTime>,
    To<SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST, &NetworkProcess::ReceiveCastleNPCBuffBroadcast>,
    To<SP_FORTUNE_PRESET_INFO, &NetworkProcess::ReceiveFortunePresetInfo>,
    To<SP_FORTUNE_PRESET, &NetworkProcess::ReceiveFortunePresetApply>,
    To<SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST, &NetworkProcess::ReceiveCastleRankingBroadcast>,
    To<SP_WAVE_DUNGEON_CARD_INFO, &NetworkProcess::ReceiveWaveDungeonCardInfo>,
    To<SP_WAVE_DUNGEON_CARD_SELECT, &NetworkProcess::ReceiveWaveDungeonCardSelect>,
    To<SP_WAVE_DUNGEON_READY, &NetworkProcess::ReceiveWaveDungeonReady>,
    To<SP_WAVE_DUNGEON_PROCESS, &NetworkProcess::ReceiveWaveDungeonProcess>,
    To<SP_WAVE_DUNGEON_START, &NetworkProcess::ReceiveWaveDungeonStart>,
    To<SP_DPS_DUNGEON_START, &NetworkProcess::ReceiveDPSDungeonStart>,
    To<SP_DPS_DUNGEON_REWARD, &NetworkProcess::ReceiveDPSDungeonReward>,
    To<SP_ATTACK_EXTRA, &NetworkProcess::ReceiveAttackExtra>,
    To<SP_SKILL_COOL_TIME, &NetworkProcess::ReceiveSkillCoolTime>,
    To<SP_WORLD_DUNGEON_COST, &NetworkProcess::ReceiveWorldHuntingCost>,
    To<SP_WORLD_DUNGEON_COST_INFO, &NetworkProcess::ReceiveWorldHuntingCostInfo>,
    To<SP_MYCHARACTERINFO_SUB, &NetworkProcess::ReceiveMyCharacterSubInfo>,
    To<SP_WORLD_TAVRIN_ARMY_SETTING_CLICK, &NetworkProcess::ReceiveWorldCastleArmySetting>,
    To<SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE, &NetworkProcess::ReceiveWorldCastleArmySetChange>,
    To<SP_WORLD_TAVRIN_ARMY_LIST_JOIN, &NetworkProcess::ReceiveWorldCastleArmyListJoin>,
    To<SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS, &NetworkProcess::ReceiveWorldCastleMasterList>,
    To<SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK, &NetworkProcess::ReceiveWorldCastleUserList>,
    To<SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK, &NetworkProcess::ReceiveWorldCastleUserHistory>,
    To<SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK, &NetworkProcess::ReceiveWorldCastleUserRank>,
    To<SP_MUNPA_WORLD_CASTLE_INFO, &NetworkProcess::ReceiveWorldCastleMunpaInfo>,
    To<SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST, &NetworkProcess::ReceiveWorldCastleNPCHpBroadcast>,
    To<SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST, &NetworkProcess::ReceiveWorldCastleNPCJoinBroadcast>,
    To<SP_WORLD_TAVRIN_CASTLE_BATTLE_END, &NetworkProcess::ReceiveWorldCastleBattleEnd>,
    To<SP_WORLD_TAVRIN_CASTLE_INFO, &NetworkProcess::ReceiveWorldCastleInfo>,
    To<SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO, &NetworkProcess::ReceiveWorldCastleArmySettingListInfo>,
    Own<SP_CHANGE_JOB>,
    To<SP_COOP_BOSS_RANK_LIST, &NetworkProcess::ReceiveCoopFieldBossRank>,
    To<SP_CHRONICLE_LIST, &NetworkProcess::ReceiveChronicleList>,
    To<SP_CHRONICLE_REGIST, &NetworkProcess::ReceiveChronicleRegist>,
    To<SP_CHRONICLE_OPTION_REROLL, &NetworkProcess::ReceiveRerollChronicleOption>,
    To<SP_CHRONICLE_OPTION_SELECT, &NetworkProcess::ReceiveSelectChronicleOption>,
    To<SP_CHRONICLE_COMPLETE, &NetworkProcess::ReceiveChronicleReward>,
    To<SP_FUNCTIONAL_NPC, &NetworkProcess::ReceiveRecovery>,
    To<SP_FUNCTIONAL_COUNT, &NetworkProcess::ReceiveRecoveryCount>,
    To<SP_MAPAE_SLOT_ENCHANT, &NetworkProcess::ReceiveMapaeSlotEnchant>,
    To<SP_GEM_LIST, &NetworkProcess::ReceiveGemList>,
    To<SP_GEM_GET, &NetworkProcess::ReceiveGemGet>,
    To<SP_GEM_EQUIP, &NetworkProcess::ReceiveGemEquip>,
    To<SP_GEM_COMBINE, &NetworkProcess::ReceiveGemCombine>,
    To<SP_GEM_LOCK, &NetworkProcess::ReceiveGemLock>,
    To<SP_GUILD_ARMORY, &NetworkProcess::ReceiveGuildArmory>,
    To<SP_GUILD_ARMORY_REGIST, &NetworkProcess::ReceiveGuildArmoryRegist>,
    To<SP_UNION_DUNGEON_TIME, &NetworkProcess::ReceiveUnionDungeonTime>,
    To<SP_ROCK_PAPER_SCISSORS, &NetworkProcess::ReceiveEventRandomPick>,
    To<SP_ZODIAC_UPGRADE, &NetworkProcess::ReceiveZodiacSlotUpgrade>,
    To<SP_ROCK_PAPER_SCISSORS_BROADCAST, &NetworkProcess::ReceiveRockPaperScissorsBroadCast>,
    To<SP_GUILD_ARMORY_SCORE, &NetworkProcess::ReceiveGuildArmoryContributionRank>,
    To<SP_EMBLEM_LIST, &NetworkProcess::ReceiveEmblemList>,
    To<SP_EMBLEM, &NetworkProcess::ReceiveEmblem>,
    To<SP_EMBLEM_SLOT_OPEN, &NetworkProcess::ReceiveEmblemSlotOpen>,
    To<SP_EMBLEM_OPTION_GACHA, &NetworkProcess::ReceiveEmblemOptionGacha>,
    To<SP_EMBLEM_COMBINE, &NetworkProcess::ReceiveEmblemCombine>,
    To<SP_AWAKENING_TRY, &NetworkProcess::ReceiveAwakenTry>,
    To<SP_AWAKENING_POINT, &NetworkProcess::ReceiveAwakenPoint>,
    To<SP_MEDITATION_POINT, &NetworkProcess::ReceiveMeditationPoint>,
    To<SP_MEDITATION_TRY, &NetworkProcess::ReceiveMeditationTry>,
    To<SP_ROULETTE_PROCESS, &NetworkProcess::ReceiveRouletteProcess>,
    To<SP_EMBLEM_SUCCESSION, &NetworkProcess::ReceiveEmblemSuccession>,
    To<SP_GUIDE_QUEST, &NetworkProcess::ReceiveGuideQuest>,
    To<SP_EVENT_HUNT_RANK, &NetworkProcess::ReceiveEventHuntRank>,
    To<SP_MAKE_ITEM_COUNT_REFRESH, &NetworkProcess::ReceiveMakeItemCountList>,
    To<SP_WOUND_ITEM_REPAIR, &NetworkProcess::ReceiveItemRepair>,
    To<SP_UNION_DUNGEON_RANKING, &NetworkProcess::ReceiveForsakenLand_Ranking>,
    To<SP_UNION_DUNGEON_MOVE_FLOOR, &NetworkProcess::ReceiveForsakenLand_Move_Floor>,
    To<SP_UNION_SCORE, &NetworkProcess::ReceiveForsakenLand_UnionScore>,
    To<SP_TOTAL_PAYMENT, &NetworkProcess::ReceiveTotalPayment>,
};

// The name of a message and its first numbers: as a rule its result, whom it concerns, and how much.
static std::string Described(const CPacket& packet) {
    // A position travels as one number that holds both coordinates. This takes it apart into a
    // text like "120, 45", so that the log can be compared with places on the map.
    auto place = [](uint32_t position) {
        return fmt::format("{}, {}", NetworkMain::UncombineX(position), NetworkMain::UncombineY(position));
    };
    // The number is asked for again here, after on_recv has already done so with the same packet.
    // Reading it therefore must not use it up or shift the body.
    int id = packet.pop_protocol_id();
    // The name and the colon open the text in all cases, so a line of the log can be found by its
    // message whatever follows.
    std::string text = fmt::format("{} : ", NameOfProtocol(id));
    // The messages with a case of their own contain a position, which the general way at the end
    // would not split into its coordinates; SM_JWT is here for another reason. In each case the
    // number of the message and the record type have to belong together, because the type decides
    // how the bytes of the body are read.
    switch (id) {
    // It has to leave before the general way at the end, which would copy numbers from the body
    // into the log. Only the name and the colon are written. A further message whose content must
    // not show up in the log needs such a line too.
    case PROTOCOL::SM_JWT: return text; // carries a secret
    case PROTOCOL::SM_MOVE: {
        const auto& move = packet.getBody<SP_Move>();
        // Only the lowest byte of the result is written, and as a number: 258 becomes 2, and -1
        // becomes 255. So a small negative result shows up in the log as a value just below 256.
        return text + fmt::format("{} / {} / {}", move.dwFieldUnique, move._result & 0xFF, place(move._poition));
    }
    case PROTOCOL::SM_NPCMOVE: {
        const auto& move = packet.getBody<SP_NPCMove>();
        // Two numbers tell the monsters and people of the map apart: the first stands for the one
        // that moved, the second for its kind. The place comes last, as in the other cases.
        return text + fmt::format("{} / {} / {}", move.dwFieldUnique, move._NpcIndex, place(move._position));
    }
    case PROTOCOL::SM_MYAPPEAR: {
        const auto& appear = packet.getBody<SP_MyAppear>();
        // There is no number for whom it concerns, since it is the player himself; the map stands
        // in its place.
        return text + fmt::format("{} / {}", appear._mapIndex, place(appear._position));
    }
    case PROTOCOL::SM_APPEAR: {
        const auto& appear = packet.getBody<SP_Appear>();
        return text + fmt::format("{} / {}", appear.dwFieldUnique, place(appear._position));
    }
    case PROTOCOL::SM_NPCAPPEAR: {
        const auto& appear = packet.getBody<SP_NPCAppear>();
        return text + fmt::format("{} / {} / {}", appear.dwFieldUnique, appear._NpcIndex, place(appear._position));
    }
    }
    // All other messages end up here. With the numbers 0, 17 and 250 the text ends in "0 / 17 /
    // 250"; with no numbers it ends after the colon. The join only refers to the numbers and
    // doesn't copy them, so it has to be formatted in the same expression in which FirstNumbers
    // yields them.
    return text + fmt::format("{}", fmt::join(packet.FirstNumbers(), " / "));
}

// It names something that isn't in a list or a table.
static void TellOfBadPacket(int id, const std::exception& error) {
    // Called from inside the catch blocks of on_recv, while the exception is still being handled.
    // The stack trace is that of the last throw, so nothing else should throw and be caught
    // between the failure and this call, or the trace would show the wrong place. The name of the
    // message is logged with it, since the error itself speaks only of the list or table.
    Log::Write(LogKind::Exception, fmt::format("Bad packet {}: {}", NameOfProtocol(id), error.what()),
               StackTraceOfLastThrow());
}

// Takes one message from its number to its handler and settles the request that waits for it.
// There are four ways out: an unknown number is only logged, a message for a login screen that is
// gone is answered without its handler, a handled one ends its own request, and a failed one ends
// all requests as refused. What a handler throws is caught here, so one bad message doesn't keep
// the next from being handled.
void NetworkMain::on_recv(const CPacket& packet) {
    // Built on the first message and kept from then on. Looking up a handler is then a single
    // access by index, however long the list of cases grows.
    static const auto table = [] {
        // The braces set all entries to null, and the test for unknown messages below relies on
        // that. On a 64-bit platform the 2000 pointers take 16000 bytes. The size is also the
        // limit for the numbers in cases: the loop below writes without a check, so raise it
        // before adding a message with a number of 2000 or more.
        std::array<decltype(ReceiveCase::Run), 2000> all{};
        // Rows are copied in the order of the list, so for a number that occurs twice the later
        // row overwrites the earlier one.
        for (const ReceiveCase& one : cases) all[one.Id] = one.Run;
        return all;
    }();
    uint16_t id = packet.pop_protocol_id();
    // The number comes from outside and can be anything up to 65535, so the bound is tested before
    // the access: 1999 is still looked up, 2000 gives null at once. A number beyond the table and
    // a gap inside it thus look the same to the next line.
    auto run = id < table.size() ? table[id] : nullptr;
    // An unknown message is noted and dropped before the requests are asked, so it ends none of
    // them. The connection goes on, which lets a server send messages that this client doesn't
    // know yet.
    if (!run) return Log::Info("Unkown MSG ERROR : {}", id);
    // Found out before the handler runs and used only after it. The handler may send requests of
    // its own, and the number kept here makes sure that the one ended afterwards is the one this
    // message belongs to.
    const int request = Requests::AnsweredBy(packet);
    // These are for the login screen, which may be gone by now.
    static const std::set<int> forLogin = {PROTOCOL::SM_LOGIN,
                                           PROTOCOL::SM_CHANNELSELECT,
                                           PROTOCOL::SM_CHARINFO,
                                           PROTOCOL::SM_CHARCREATE,
                                           PROTOCOL::SM_LOGIN_READY_QUEUE,
                                           PROTOCOL::SM_USER_CHARSELECT_OUT,
                                           PROTOCOL::SM_CHARACTER_MAKEABLE};
    // Both conditions are needed: while the login screen exists, these messages go on to their
    // handlers as usual. Without it they are stopped here, before a handler could reach for the
    // screen. SM_MAPLOAD is not in the set, because its Case looks for the screen itself and has a
    // way to go on without it. A new message whose handler works on the login screen should be
    // added to the set.
    if (forLogin.contains(id) && !Game().LoginUIMnanger_) {
        // One of the messages still matters without the screen: when the game connects again
        // during play and the server is full, the player has to wait in a queue. If no reconnect
        // is running, the place in the queue is dropped like the rest.
        if (id == PROTOCOL::SM_LOGIN_READY_QUEUE && m_corReconnect.IsRunning()) {
            // Done with each such message, whatever the place is, so a long wait in the queue
            // doesn't use up the tries.
            iLimitCnt = 0; // it is reached, and waiting is no failed try
            const int place = packet.getBody<SP_LOGIN_READY_QUEUE>().i32QueueNumber;
            // Only a real place is shown: 12 brings up the twelfth place, while 0 or less leaves
            // the display as it is.
            if (place > 0) ShowReconnectQueue(place);
        }
        // The handler is skipped, but the request counts as answered all the same. Otherwise
        // whatever waits for this answer would go on waiting for a message that has already come.
        return Requests::Answered(request);
    }
    try {
        // Putting the text together costs time with so many messages, so it is only done when
        // somebody reads this kind of log. It comes before the handler, so the message stands
        // above whatever the handler logs, and it is there even if the handler fails. It lies
        // inside the try because reading the body can throw; in that case the handler isn't
        // reached and the message counts as failed.
        if (Log::IsRead(LogKind::Log)) Log::Write(LogKind::Log, Described(packet));
        // The process is looked up anew for each message, not kept from an earlier one. It has to
        // exist from the first message on, for SP_Connected already needs it.
        run(*this, *Game().networkProcess, packet);
        // Reached only when the handler came back without an exception. Put before the call, it
        // would release what the player waits for while the handler is still at work, and a
        // failure could no longer be reported as a refusal.
        Requests::Answered(request);
        // Without this return a message that went well would run on to EndAll at the bottom and
        // refuse all the other requests that are still waiting.
        return;
    } catch (const IndexError& error) {
        // An index outside a list points to wrong content in the packet more than to anything
        // else, so it is logged as a bad packet and not as a general failure. After the catch the
        // code goes on below, to the end of the requests.
        TellOfBadPacket(id, error);
    } catch (const KeyError& error) {
        // The same for a key that no table knows, for instance an item number without an entry. It
        // needs a block of its own, ahead of the catch for everything else, to be reported under
        // the name of the message as bad.
        TellOfBadPacket(id, error);
    } catch (...) {
        // Whatever else is thrown has no name here, not even a common base, so the function has to
        // get at the exception by itself. That works only inside the catch block, while it is
        // still the current one.
        LogCurrentException(NameOfProtocol(id));
    }
    // The answer that the player waits for may be the one that failed: nothing may stay locked.
    Requests::EndAll(RequestEnd::Refused);
}
