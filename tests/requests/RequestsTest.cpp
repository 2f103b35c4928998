// What requests send, and when they don't.
#include "net/ConnectedTest.h"
#include "protocol/AllRecords.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/MarketActions.h"
#include "requests/NetworkMain.h"

namespace {
// The bytes of any record.
struct PacketBytes : std::string {
    // The type is deduced, so a record is copied whole rather than cut down to SIOCPPacket. The
    // length is passed along because records contain zero bytes, at which a plain C string would
    // end. The constructor is implicit, so a row of the table can give a record where PacketBytes
    // is expected.
    template <typename Record>
    requires std::is_base_of_v<SIOCPPacket, Record> PacketBytes(const Record& record)
        : std::string(reinterpret_cast<const char*>(&record), sizeof record) {}
};
// One row of the table for ExpectPacket. The order of the members matters, because CALL fills the
// first two in one go.
struct RequestCase {
    const char* Name;
    std::function<void(NetworkMain&)> Call;
    // Only the first ID and what follows the header are compared; the rest of the header may
    // differ.
    PacketBytes Packet;
    // Empty means that no lock at all may be held after the call. With UILock::None, exactly that
    // lock is expected.
    std::optional<UILock> Lock; // held until the answer
};
} // namespace

class RequestsTest : public ConnectedTest {
protected:
    static uint16_t IdOf(const std::string& packet) {
        return reinterpret_cast<const SIOCPPacket&>(packet[0]).m_Header.wID[0];
    }
    // What follows the header, as 32-bit numbers, so that failures can be read.
    static std::vector<int> ContentsOf(const std::string& packet) {
        // The packet must be no shorter than SIOCPPacket, because the subtraction is unsigned and
        // would wrap round to a huge size. The division rounds down: 16 bytes of content give 4
        // numbers, and so do 18. A 64-bit 11 that starts at a multiple of four bytes shows up as
        // 11, 0 on a little-endian machine.
        std::vector<int> words((packet.size() - sizeof(SIOCPPacket)) / sizeof(int));
        // Copying avoids reading ints from an address in the string that may not be aligned for
        // them.
        std::memcpy(words.data(), packet.data() + sizeof(SIOCPPacket), words.size() * sizeof(int));
        return words;
    }
    // Makes one request from a clean start and checks that exactly one packet left during the
    // call, without a frame in between. The ASSERT protects the access to Sent()[0]. It leaves
    // only this method, so the loop of the test goes on with the next row.
    void ExpectPacket(const RequestCase& request) {
        Sent().Clear();
        // Neighbouring rows often share a lock, such as UILock::Gem. One that was left from the
        // row before could hold the request back or turn up in the comparison of Locks() below.
        Requests::EndAll(RequestEnd::Answered);
        request.Call(*net);
        ASSERT_EQ(Sent().Count(), 1);
        EXPECT_EQ(IdOf(Sent()[0]), IdOf(request.Packet));
        EXPECT_EQ(ContentsOf(Sent()[0]), ContentsOf(request.Packet));
        // Whole sets are compared, so a surplus lock fails just as a missing one does.
        EXPECT_EQ(Locks(), request.Lock ? std::set{*request.Lock} : std::set<UILock>());
    }
};

// Arguments of the same type are easily mixed up, so each one has a value of its own here.
TEST_F(RequestsTest, SendTheirArgumentsInTheRightPlaces) {
    constexpr auto NoLock = Requests::NoLock; // UILock::None is a lock, too: that of requests without a name
// Yields two initializers, the name as text and a lambda that makes the call, for the first two
// members of RequestCase. The lambda captures nothing, so the arguments must be constants.
// CALL(SkillUpgrade, 5, 7) gives "SkillUpgrade" and a call of net.SkillUpgrade(5, 7).
#define CALL(Name, ...) #Name, [](NetworkMain & net) { net.Name(__VA_ARGS__); }
    // Parameters and fields don't always come in the same order: CashShopLockerOut(7, 1) has to
    // put 7 into uLockerUnique and 1 into iType. Designators follow the order of declaration, so
    // each record shows how its fields lie. A field that isn't named keeps its default and is
    // compared as well. Some values are changed or added on the way: slot 0 of SinSu_QuickSlot is
    // sent as 1, Yellow becomes slot 7, and RestoreExp and RestoreItem differ in iType, 0 and 1.
    // SendCastleDeclareList appears twice because it takes a lock with 2 as its last argument but
    // none with 0.
    const RequestCase cases[] = {
        {CALL(ItemElementEnchant, 11, 22), CP_ELEMENT_ENCHANT{.i64EquipmentUnique = 11, .i64ConsumptionUnique = 22},
         UILock::ItemElementEnchant},
        {CALL(ItemFIVE_ELEMENT_ENCHANT, 11, 22, 3),
         CP_FIVE_ELEMENT_ENCHANT{._i32TargetPlace = 3, ._i64Materialunique = 22, ._i64Equipunique = 11},
         UILock::ItemEngrave},
        {CALL(Item_RingUpgrade, 11, 22), CP_RING_ENCHANT{.i64EquipmentUnique = 11, .i64ConsumptionUnique = 22},
         UILock::Ring_Upgrade},
        {CALL(ItemReforgeTry, 11, 22), CP_ITEM_REFORGE{.i64EquipmentUnique = 11, .i64ConsumptionUnique = 22},
         UILock::ItemElementEnchant},
        {CALL(SendItemRepair, 11, 22), CP_WOUND_ITEM_REPAIR{.i64RestoreUnique = 11, .i64MaterialUnique = 22},
         UILock::ItemUpgrade},
        {CALL(SkillUpgrade, 5, 7), CP_Skill_Upgrade2{.iSkillID = 5, .iUpgradeSkillLevel = 7}, UILock::SkillUpgrade},
        {CALL(SkillGrowUp, 5, 7), CP_SKILL_EXP_UP{.i32SkillID = 5, .i32SkillExp = 7}, UILock::SkillExpUp},
        {CALL(SendRedraw, 1, 2, 3), CP_REDRAW{.iActionType = 1, .iType = 2, .iRedrawUnique = 3}, UILock::Redraw},
        {CALL(SuhoSelect, 1, 2), CP_SINSUSELECT{.i32Type = 1, .i32SinsuIndex = 2}, UILock::SinSuSelect},
        {CALL(SinSu_Summon, 2, 7), CP_SinSu_Summon{.iType = 2, .iSinsuIndex = 7}, UILock::SinSu_Summon},
        {CALL(SinSu_QuickSlot, 1, 0, 7), CP_SinSu_QuickSlot{.iType = 1, .iSlotIndex = 1, .iSinsuIndex = 7},
         UILock::SinSu_QuickSlot},
        {CALL(SinSung_Enchant, 1, 2, 3, 4),
         CP_SinSung_Buyeo{.iType = 1, .iLockBit = 4, .iSinsuIndex = 2, .u64ItemUnique = 3}, UILock::SinSung_Buyeo},
        {CALL(Apply_SinSung_Buyeo, 1, 2), CP_Apply_SinSung_Buyeo{.iConfirm = 1, .iType = 2},
         UILock::Apply_SinSung_Buyeo},
        {CALL(SendGyeongMaekOpen, 1, 2, 3), CP_GYEONGMAEK{._i32Type = 1, ._i32Group = 2, ._i32SubGroup = 3},
         UILock::Relic_Open},
        {CALL(Request_Synthesis_FullStack_Reward, 1, 2),
         CP_SYNTHESIS_FULLSTACK_REQUSET{.i32RewardType = 1, .i32RewardGrade = 2}, UILock::None},
        {CALL(Transform_Engrave, 1, 2), CP_AVATAR_ENGRAVE{._i32AvatarIndex = 1, ._i32MaterialUnique = 2},
         UILock::Aatar_Engrave},
        {CALL(RestoreRelic, 1, 2, 3), CP_RELICS_OPEN{.i32RelicsIndex = 1, .i32MaterialIndex = 2, .i32Type = 3},
         UILock::RelicOpen},
        {CALL(RegistZodiacStone, 1, 2), CP_EQUIP_ZODIACSTONE{.i32EquipType = 1, .i32EquipZodiacStone = 2},
         UILock::EquipZodiacStone},
        {CALL(RegistMapae, 1, 2, 3), CP_MAPAE{.i32RequestType = 1, .i32MapaeIndex = 2, .i32MapaeSlotIndex = 3},
         UILock::Mapae},
        {CALL(MapaeGrowUp, 1, 2, 3), CP_MAPAE_UPGRADE{.i32RequestType = 1, .i32MapaeIndex = 2, .i32StationIndex = 3},
         UILock::Mapae},
        {CALL(SendFortune, 1, 2, 3, 4, 5),
         CP_FORTUNE{.i32RequestType = 1, .i32PageIndex = 2, .i32TabIndex = 3, .i32StepIndex = 4, .i64UseItemUnique = 5},
         UILock::Fortune},
        {CALL(SendFortuneLock, 1, 2, 3, 4),
         CP_FORTUNE_LOCK{.i32PageIndex = 1, .i32TabIndex = 2, .i32StepIndex = 3, .i32OptionIndex = 4}, UILock::Fortune},
        {CALL(SendSkinEquip, 1, 2), CP_SKIN_EQUIP{.i32Type = 1, .i32Index = 2}, UILock::SkinChange},
        {CALL(RequestGemEquip, true, 2, UICon_Gem_Color::Yellow, 9),
         CP_GEM_EQUIP{.i32Type = 1, .i32Page = 2, .i32Slot = 7, .i64GemUnique = 9}, UILock::Gem},
        {CALL(RequestGemLock, true, 9), CP_GEM_LOCK{.i32Type = 1, .i64GemUnique = 9}, UILock::Gem},
        {CALL(RequestEmblemSlotOpen, 5), CP_EMBLEM_SLOT_OPEN{.i64ItemUnique = 5}, UILock::Emblem},
        {CALL(RequestEmblemSlotInit, 5), CP_EMBLEM_SLOT_OPEN{.i32Type = 1, .i64ItemUnique = 5}, UILock::Emblem},
        {CALL(RequestEmblemOptionGacha, 1, 2, 3),
         CP_EMBLEM_OPTION_GACHA{.i32Slot = 1, .i32EmblemIndex = 2, .i64ItemUnique = 3}, UILock::Emblem},
        {CALL(SendEmblemSuccession, 11, 22),
         CP_EMBLEM_SUCCESSION{.i64TargetItemUnique = 11, .i64MaterialItemUnique = 22}, UILock::Emblem},
        {CALL(SendAwakenTry, enum_AwakenType::Sinsu, 2), CP_AWAKENING_TRY{.i32Type = 1, .i32Index = 2}, UILock::Awaken},
        {CALL(DogamRegist, 1, 2, 3), CP_DogamRegist{.iType = 1, .iDogamID = 2, .ui64ItemUnique = 3},
         UILock::DogamRegist},
        {CALL(SuJibRegist, 1, 2, 3), CP_SuJibRegist{.iType = 1, .iSuJibID = 2, .iSujibUnique = 3}, UILock::SuJibRegist},
        {CALL(MonsterBookReceive, 1, 2), CP_MONSTER_DOGAM_REWARD{.i32Type = 1, .i32DogamIndex = 2},
         UILock::MonsterDogamReceive},
        {CALL(SendChronicleOptionSelect, 1, 2, 3),
         CP_CHRONICLE_OPTION_SELECT{._uiChronicleIndex = 1, ._uiChroniclePiece = 2, ._uiOptionIndex = 3}, UILock::None},

        {CALL(BuyCashShop, 10, 2, 3), CP_BuyCashShop{.iCSIDX = 10, .iBuyCnt = 2, .iTypeNum = 3}, UILock::BuyCashShop},
        {CALL(CashShopLockerOut, 7, 1), CP_CashShopLockerOut{.iType = 1, .uLockerUnique = 7},
         UILock::CashShopLockerOut},
        {CALL(IncreaceInven, 4, 9), CP_Increace_Inventory{.iType = 4, .iCount = 9}, UILock::GetCashShopLockerList},
        {CALL(RestoreExp, 7, true), CP_Restore{.iType = 0, .u64ItemUnique = 7, .bRuby = Bool8(true)}, UILock::Restore},
        {CALL(RestoreItem, 7, true), CP_Restore{.iType = 1, .u64ItemUnique = 7, .bRuby = Bool8(true)}, UILock::Restore},

        {CALL(MunpaBuffRent, 5), CP_BANGPA_BUFF{.iIndex = 5, .iDay = Limits::RentDays}, NoLock},
        {CALL(BangPaBuff_Buy, 5, 10), CP_BANGPA_BUFF{.iIndex = 5, .iDay = 10}, UILock::None},
        {CALL(BangPa_Bid_Request, 1, 2, 3), CP_BANGPA_BUFF_BID{._i32Type = 1, ._i32BuffIndex = 2, ._ui32Bidbond = 3},
         UILock::None},
        {CALL(MunpaBuffUpgrade, 5), CP_MUNPA_BUFF_UPGRADE{._i32BuffIndex = 5}, UILock::MunpaBuffUpgrade},
        {CALL(Munpa_QuestTask, 4, 2), CP_MUNPA_QUEST_ACCEPT{._i32Index = 4, ._i32Type = 2}, UILock::None},
        {CALL(MunpaRaidEntry, 4, 2, 3), CP_MUNPA_RAID_PROCESS{._i32BossIndex = 4, ._i32Raiddiff = 2, ._i32Type = 3},
         UILock::None},
        {CALL(BangPa_BossProcess_Request, 4, 3), CP_MUNPA_RAID_PROCESS{._i32BossIndex = 4, ._i32Type = 3},
         UILock::None},
        {CALL(Station_Requestprepare, 1, 50, 60),
         CP_STATION_DISTRIBUTION{._i32DistributionType = 1, ._i32Diamond = 60, ._i64Yepjeon = 50}, UILock::Station},
        {CALL(Station_RequestOblation, 2, 1, -5),
         CP_STATION_OBLATION{._i32StationIndex = 2, ._i32CostType = 1, ._i64Cost = -5}, UILock::Station},
        {CALL(ChangeMunpaSymbol, 1, 2, 3, 4),
         CP_MUNPA_SYMBOL_CHANGE{._i32SymbolIndex = 1, ._i32borderIndex = 2, ._i32Color = 3, ._i32borderColor = 4},
         UILock::MunpaSymbolChange},

        {CALL(CastleProcess_2914kM, 1, 2, 3, 4, 5),
         CP_CastleProcess{._i32Type = 1, ._i32CastleIndex = 2, ._i64Value1 = 3, ._i32Value2 = 4, ._i32Value3 = 5},
         UILock::CP_CastleProcess},
        {CALL(SendCastleDeclare, 1, 2, 3),
         CP_TAVRIN_CASTLE_DECLARE{.i32CastleIndex = 1, .i32DeclareCost = 2, .i32Type = 3}, UILock::CastleProcess},
        {CALL(SendCastleBattleMap, 1, 2, 3),
         CP_TAVRIN_CASTLE_BATTLEMAP{.i32CastleIndex = 1, .i32Type = 2, .i32WarpIndex = 3}, UILock::CastleProcess},
        {CALL(SendCastleDeclareList, 1, 0), CP_TAVRIN_CASTLE_DECLARE_LIST{.i32CastleIndex = 1}, NoLock},
        {CALL(SendCastleDeclareList, 1, 2), CP_TAVRIN_CASTLE_DECLARE_LIST{.i32CastleIndex = 1, .I32UIType = 2},
         UILock::CastleProcess},
        {CALL(SendCastleDungeonEnter, 1, 2, 3),
         CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER{.i32DungeonIndex = 1, .i32DungeonFloor = 2, .i32Type = 3},
         UILock::CastleProcess},
        {CALL(SendMunpaSettingCastleTariff, 1, 2, 3),
         CP_MUNPA_SETTING_CASTLE_TARIFF{.i32CastleIndex = 1, .i32Type = 2, .i32Value = 3}, UILock::CastleProcess},
        {CALL(SendWorldCastleArmySetChange, 5, 6, 7),
         CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE{.i32RewardPercent = 5, .i32CombatPower = 6, .i32JoinType = 7},
         UILock::None},
        {CALL(SendWorldCastleMasterProcess, 1, 2),
         CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS{.i32Type = 1, .i32CharUnique = 2}, UILock::None},
        {CALL(ReQuest_Select_Partisan_CoolCheck, 9),
         CP_DISPOSITION_CHANGE{._ui32TargetNpcFieldUnique = 9, ._i32Disposition = 3}, UILock::DISPOSITION_CHANGE},

        {CALL(EventReward, 1, 2, 3), CP_Event{.iEventType = 1, .iRewardOrder = 2, .uEUnique = 3}, UILock::EventReward},
        {CALL(ControlPage_CSCoupon, 1, 2), CP_CONTROL_CS_COUPON_PAGE{._i32Page = 1, ._i32DType = 2}, UILock::None},
        {CALL(ClickRestore_CSCoupon, 1, 2), CP_RESTORE_CS_ITEM{._i32Type = 1, ._ui64Unique = 2}, UILock::None},
        {CALL(GetSeasonPassReward, 7, 3, 1),
         CP_SEASONPASS_REWARD{._i32SeasonPassIndex = 7, ._i32Grade = 1, ._i32Level = 3}, UILock::SeasonPass},
        {CALL(GetMail, 9, 1), CP_Mail{.m_iType = 1, .m_NoteUnique = 9}, UILock::GetMail},

        {CALL(PartyDungeon_Setting, 7, 2),
         CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = 7, .i32PartyDungeonDifficulty = 2}, UILock::None},
        {CALL(Daily_Dungeon_Start, 7, 2), CP_DAILY_DUNGEON_START{.i32DailyDungeonIndex = 7, .i32DailyDungeonFloor = 2},
         UILock::None},
        {CALL(DungeonStart, 7, 2), CP_Dungeon_Start{.iDungeonID = 7, .iDungeonFloor = 2}, UILock::DungeonStart},
        {CALL(ClickSkip, 3, 2), CP_INFINITYTOWER_SKIP{.i32SelectFloor = 3, .i32Count = 2}, UILock::None},
        {CALL(BossRaid_Enter, 3, 2), CP_ENTER_BOSS_RAID{.i32BossIndex = 3, .i32Floor = 2}, UILock::None},
        {CALL(BossArea_Request_GroupData, 3), CP_BossArea{._i32Data = 3}, NoLock},
        {CALL(SendDPSDungeonReward, 1, 2, 3),
         CP_DPS_DUNGEON_REWARD{._i32Type = 1, ._i32Index = 2, ._i32ReceiveType = 3}, UILock::None},

        {CALL(Training, 1, 2, 3, 4), CP_Training{.Int32Type = 1, .Int32TID = 2, .Int64BuyCost = 3, .Int32BuyTime = 4},
         UILock::Training},
        {CALL(Training_Setting, 1, 2, 3), CP_Training_Setting{.Int32Type = 1, .Int64Value = 2, .Int32TID = 3},
         UILock::Training_Setting},
        {CALL(NpcBuff, 1, 2), CP_Npc_Buff{.dwFieldUnique = 2, .iNpcID = 1}, UILock::NpcBuff},
        {CALL(KillingRevenge, 1, 2, 3),
         CP_Revenge{._i32Type = 1, ._ui32RecordTimestamp = 2, ._ui32RecordCharUnique = 3}, UILock::KillingRevenge},
        {CALL(SendFunctionalNPC, 5), CP_FUNCTIONAL_NPC{._uiNpcIndex = 5}, NoLock},
    };
#undef CALL
    for (const RequestCase& request : cases) {
        // Failures come from the same few lines of ExpectPacket for each row, so the name of the
        // request has to go with them.
        SCOPED_TRACE(request.Name);
        ExpectPacket(request);
    }
}

// The answers to these requests don't say what they are for, so the next request has to wait for the answer.
TEST_F(RequestsTest, WaitForAnAnswerThatTheNextOneCouldBeTakenFor) {
    // The first two differ only in the dungeon, 7 and 8. They show that a request waits even when
    // its arguments aren't those of the one before.
    const std::function<void()> dungeon = [this] { net->DungeonStart(7, 1); },
                                other = [this] { net->DungeonStart(8, 1); },
                                daily = [this] { net->Daily_Dungeon_Start(7, 1); },
                                whisper = [] { Game().networkMain->SendGetWhisperUnique("임꺽정"); },
                                texts = [this] { net->SetPKMsg(true, true, true, "이겼다", "졌다", ""); },
                                tariff = [this] { net->SendMunpaSettingCastleTariff(1, 0, 5); },
                                notice = [this] { net->MunpaIntroNotice(2, "모이자"); },
                                expulsion = [this] { net->MunpaProcess(7, ClanAction::Expel); };
    const struct {
        const char* Name;
        // Apart from the two dungeons, both are the same function: a mere repeat has to wait as
        // well.
        std::function<void()> First, Second;
    } pairs[] = {{"two dungeons", dungeon, other},    {"daily dungeons", daily, daily},
                 {"whispers", whisper, whisper},      {"texts of fights", texts, texts},
                 {"tariffs", tariff, tariff},         {"notices of the clan", notice, notice},
                 {"expulsions", expulsion, expulsion}};
    for (const auto& [name, first, second] : pairs) {
        SCOPED_TRACE(name);
        first();
        // Enough frames pass for the locks to end without an answer. The second request must still
        // be held back, so it can't be a lock that does it.
        App::RunFrames(11, 1);
        EXPECT_TRUE(Locks().empty());
        Sent().Clear();
        second();
        EXPECT_TRUE(Sent().Empty());
        // Stands in for the answer of the server. The same call then goes through, which shows
        // that the missing answer was all that held it back.
        Requests::EndAll(RequestEnd::Answered);
        second();
        // Exactly one: the attempt that was refused isn't kept and sent along.
        EXPECT_EQ(Sent().Count(), 1);
        // The second request waits for an answer in its turn. Without this, the next pair would
        // start with something pending.
        Requests::EndAll(RequestEnd::Answered);
    }
}

TEST_F(RequestsTest, AskForListsOnceInThreeSeconds) {
    net->GetMailList();
    App::RunFrame(1);
    net->GetMailList();
    ExpectSent<CP_Mail_List>();
    net->GetNoteList(); // the list of notes counts its three seconds separately
    ExpectSent<CP_Note_List>();
    // Now 1 + 2 = 3 seconds have passed since the first call. Had the refused call at second 1
    // started the wait anew, the list would be due only at second 4.
    App::RunFrame(2);
    net->GetMailList();
    ExpectSent<CP_Mail_List>();
}

// The items are 1 to 20 for 18 places, so each number tells its place: index 17 must hold 18,
// while 19 and 20 are left out. The request still goes out with those that fit.
TEST_F(RequestsTest, CutListsThatAreTooLong) {
    // Not one of the item numbers, so a surplus item that was written into the field of the
    // material would show.
    constexpr uint64_t Material = 99;
    constexpr int Places = 18;
    List<uint64_t> items;
    for (uint64_t item = 1; item <= Places + 2; ++item) items.Add(item);
    net->ItemMultiUpgrade(items, Material, true);
    const auto enchant = Sent<CP_ITEMMULTIENCHANT>();
    EXPECT_EQ(enchant.u64ItemUniques[Places - 1], uint64_t{Places});
    EXPECT_EQ(enchant.u64ItemUnique_Material, Material);
}

// Two products but one count. The second product is still sent, with a count of 0 instead of
// whatever lies beyond the end of the shorter list.
TEST_F(RequestsTest, FillListsThatAreTooShort) {
    net->SetShopAutoList(5, {7, 8}, {1});
    const auto shopping = Sent<CP_SET_SHOPAUTOLIST>();
    EXPECT_EQ(shopping.iProductID[1], 8);
    EXPECT_EQ(shopping.iProductCnt[1], 0);
}

// Unlike the lists above, this one is neither cut nor filled up: with three gems the request is
// given up, and it must leave no lock behind, since no answer would come to end it.
TEST_F(RequestsTest, SendNoListThatMustBeComplete) {
    net->RequestGemCombine({1, 2, 3});
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(Locks().empty()) << "nothing waits for an answer";
}

// A search is sent at once when the last one was a while ago. Otherwise only the newest search is sent, a little later.
class MarketSearchTest : public ConnectedTest {
protected:
    void Search(int page) {
        CP_Trade_Process sales;
        sales.m_iType = MarketAction::SalesOfItem;
        sales.strSearch = "검";
        // The first category stays unset, so this 5 must not reach the server; OnlyTheNewestIsSent
        // checks that 0 is sent instead.
        sales.m_wCategorie_2 = 5;
        sales.m_iRequestPageNum = page;
        net->ExchangeProcess(sales);
    }
};

TEST_F(MarketSearchTest, OnlyTheNewestIsSent) {
    Search(1);
    App::RunFrame(0.01);
    // Takes the packet out of the list; the check for an empty list further down relies on that.
    const auto first = Sent<CP_Trade_Process>();
    EXPECT_EQ(first.m_iRequestPageNum, 1);
    EXPECT_EQ(first.strSearch, "검");
    EXPECT_EQ(first.m_wCategorie_2, 0) << "means nothing without the first category";
    Search(2);
    App::RunFrames(10, 0.1);
    Search(3);
    App::RunFrames(15, 0.1);
    EXPECT_TRUE(Sent().Empty());
    App::RunFrames(10, 0.1);
    EXPECT_EQ(Sent<CP_Trade_Process>().m_iRequestPageNum, 3);
}

// It would otherwise be lost without a word when the market asks for a list in the same frame.
TEST_F(MarketSearchTest, NothingTakesThePlaceOfAPurchase) {
    // Purchase and search are handed over without a frame between them, through two methods that
    // both send a CP_Trade_Process. Both must be out after a single frame, in the order of the
    // calls.
    CP_Trade_Process purchase;
    purchase.m_iType = MarketAction::Buy;
    purchase.m_ProductID = 7;
    net->ExchangeProcess_New(purchase);
    Search(1);
    App::RunFrame(0.01);
    const auto sent = AllSent<CP_Trade_Process>();
    ASSERT_EQ(sent.Count(), 2);
    EXPECT_EQ(sent[0].m_ProductID, 7u);
    EXPECT_EQ(sent[1].m_iRequestPageNum, 1);
}

// Searches and questions for lost items wait in the same place, so the newer one replaces the other.
TEST_F(MarketSearchTest, AQuestionForLostItemsTakesItsPlace) {
    constexpr uint64_t Item = 5;
    // Makes the last search a recent one, so that Search(2) has to wait and can be replaced.
    Search(1);
    App::RunFrame(0.01);
    Sent().Clear();
    Search(2);
    net->RestoreEventProcess(1, 2, 3, 4, Item);
    // 50 frames of 0.1 make 5 seconds, more than the 3.5 after which OnlyTheNewestIsSent finds the
    // waiting search sent.
    App::RunFrames(50, 0.1);
    EXPECT_EQ(Sent<CP_RestoreEvent_Process>().u64ItemUnique, Item);
}
