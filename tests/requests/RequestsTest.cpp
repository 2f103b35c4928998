// What requests send, and when they don't.
#include "net/ConnectedTest.h"
#include "protocol/AllRecords.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/MarketActions.h"
#include "requests/NetworkMain.h"

namespace {
struct RequestCase {
    const char* Name;
    std::function<void(NetworkMain&)> Call;
    uint16_t Id; // of the packet
    // The packet's fields as 32-bit numbers; a 64-bit field takes two, and fields that aren't listed must be 0.
    std::vector<int> Words;
    std::optional<UILock> Lock; // held until the answer
};
} // namespace

class RequestsTest : public ConnectedTest {
protected:
    void ExpectPacket(const RequestCase& request) {
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
        request.Call(*net);
        ASSERT_EQ(Sent().Count(), 1);
        const std::string& bytes = Sent()[0];
        EXPECT_EQ(reinterpret_cast<const SIOCPPacket&>(bytes[0]).m_Header.wID[0], request.Id);
        std::vector<int> words((bytes.size() - sizeof(SIOCPPacket)) / 4), expected = request.Words;
        std::memcpy(words.data(), bytes.data() + sizeof(SIOCPPacket), words.size() * 4);
        ASSERT_GE(words.size(), expected.size());
        expected.resize(words.size());
        EXPECT_EQ(words, expected);
        EXPECT_EQ(Locks(), request.Lock ? std::set{*request.Lock} : std::set<UILock>());
    }
};

// Arguments of the same type are easily mixed up, so each one has a value of its own here.
TEST_F(RequestsTest, SendTheirArgumentsInTheRightPlaces) {
    using enum UILock;
    using namespace PROTOCOL;
    constexpr auto NoLock = Requests::NoLock;
#define CALL(Name, ...) #Name, [](NetworkMain & net) { net.Name(__VA_ARGS__); }
    const RequestCase cases[] = {
        {CALL(ItemElementEnchant, 11, 22), CM_ELEMENT_ENCHANT, {0, 11, 0, 22, 0}, UILock::ItemElementEnchant},
        {CALL(ItemFIVE_ELEMENT_ENCHANT, 11, 22, 3), CM_FIVE_ELEMENT_ENCHANT, {3, 22, 0, 11, 0}, ItemEngrave},
        {CALL(Item_RingUpgrade, 11, 22), CM_RING_ENCHANT, {0, 11, 0, 22, 0}, Ring_Upgrade},
        {CALL(ItemReforgeTry, 11, 22), CM_ITEM_REFORGE, {0, 11, 0, 22, 0}, UILock::ItemElementEnchant},
        {CALL(SendItemRepair, 11, 22), CM_WOUND_ITEM_REPAIR, {0, 11, 0, 22, 0}, ItemUpgrade},
        {CALL(SkillUpgrade, 5, 7), CM_SKILL_UPGRADE2, {5, 7}, UILock::SkillUpgrade},
        {CALL(SkillGrowUp, 5, 7), CM_SKILL_EXP_UP, {5, 7}, SkillExpUp},
        {CALL(SendRedraw, 1, 2, 3), CM_REDRAW, {1, 2, 3}, Redraw},
        {CALL(SuhoSelect, 1, 2), CM_SINSUSELECT, {1, 2}, SinSuSelect},
        {CALL(SinSu_Summon, 2, 7), CM_SINSU_SUMMON, {2, 7}, UILock::SinSu_Summon},
        {CALL(SinSu_QuickSlot, 1, 0, 7), CM_SINSU_QUICKSLOT, {1, 1, 7}, UILock::SinSu_QuickSlot},
        {CALL(SinSung_Enchant, 1, 2, 3, 4), CM_SINSUNG_BUYEO, {1, 4, 2, 3, 0}, SinSung_Buyeo},
        {CALL(Apply_SinSung_Buyeo, 1, 2), CM_APPLY_SINSUNG_BUYEO, {1, 2}, UILock::Apply_SinSung_Buyeo},
        {CALL(SendGyeongMaekOpen, 1, 2, 3), CM_GYEONGMAEK, {1, 2, 3}, Relic_Open},
        {CALL(Request_Synthesis_FullStack_Reward, 1, 2), CM_SYNTHESIS_FULLSTACK_REQUEST, {1, 2}, None},
        {CALL(Transform_Engrave, 1, 2), CM_AVATAR_ENGRAVE, {1, 2, 0}, Aatar_Engrave},
        {CALL(RestoreRelic, 1, 2, 3), CM_RELICS_OPEN, {1, 2, 3}, RelicOpen},
        {CALL(RegistZodiacStone, 1, 2), CM_EQUIP_ZODIACSTONE, {1, 2}, EquipZodiacStone},
        {CALL(RegistMapae, 1, 2, 3), CM_MAPAE, {1, 2, 3}, Mapae},
        {CALL(MapaeGrowUp, 1, 2, 3), CM_MAPAE_UPGRADE, {1, 2, 3}, Mapae},
        {CALL(SendFortune, 1, 2, 3, 4, 5), CM_FORTUNE, {1, 2, 3, 4, 0, 5, 0}, Fortune},
        {CALL(SendFortuneLock, 1, 2, 3, 4), CM_FORTUNE_LOCK, {2, 1, 3, 4}, Fortune},
        {CALL(SendSkinEquip, 1, 2), CM_SKIN_EQUIP, {1, 2}, SkinChange},
        {CALL(RequestGemEquip, true, 2, UICon_Gem_Color::Yellow, 9), CM_GEM_EQUIP, {1, 2, 7, 9, 0}, Gem},
        {CALL(RequestGemLock, true, 9), CM_GEM_LOCK, {1, 9, 0}, Gem},
        {CALL(RequestEmblemSlotOpen, 5), CM_EMBLEM_SLOT_OPEN, {0, 5, 0}, Emblem},
        {CALL(RequestEmblemSlotInit, 5), CM_EMBLEM_SLOT_OPEN, {1, 5, 0}, Emblem},
        {CALL(RequestEmblemOptionGacha, 1, 2, 3), CM_EMBLEM_OPTION_GACHA, {1, 2, 0, 3, 0}, Emblem},
        {CALL(SendEmblemSuccession, 11, 22), CM_EMBLEM_SUCCESSION, {0, 11, 0, 22, 0}, Emblem},
        {CALL(SendAwakenTry, enum_AwakenType::Sinsu, 2), CM_AWAKENING_TRY, {1, 2}, Awaken},
        {CALL(DogamRegist, 1, 2, 3), CM_DOGAM_REGIST, {1, 2, 3}, UILock::DogamRegist},
        {CALL(SuJibRegist, 1, 2, 3), CM_SUJIB_REGIST, {1, 2, 0, 3, 0}, UILock::SuJibRegist},
        {CALL(MonsterBookReceive, 1, 2), CM_MONSTER_DOGAM_REWARD, {1, 2}, MonsterDogamReceive},
        {CALL(SendChronicleOptionSelect, 1, 2, 3), CM_CHRONICLE_OPTION_SELECT, {1, 2, 3}, None},

        {CALL(BuyCashShop, 10, 2, 3), CM_BUYCASHSHOP, {10, 0, 2, 3}, UILock::BuyCashShop},
        {CALL(CashShopLockerOut, 7, 1), CM_CASHSHOPLOCKER_OUT, {1, 7}, UILock::CashShopLockerOut},
        {CALL(IncreaceInven, 4, 9), CM_INCREACEINVEN, {4, 9}, UILock::GetCashShopLockerList},
        {CALL(RestoreExp, 1, 7, true), CM_RESTORE, {1, 7, 0, 1}, Restore},

        {CALL(MunpaBuffRent, 5), CM_BANGPA_BUFF, {5, 30}, NoLock},
        {CALL(BangPaBuff_Buy, 5, 10), CM_BANGPA_BUFF, {5, 10}, None},
        {CALL(BangPa_Bid_Request, 1, 2, 3), CM_BANGPA_BUFF_BID, {1, 2, 0, 3, 0}, None},
        {CALL(MunpaBuffUpgrade, 5), CM_MUNPA_BUFF_UPGRADE, {5}, UILock::MunpaBuffUpgrade},
        {CALL(Munpa_QuestTask, 4, 2), CM_MUNPA_QUEST_ACCEPT, {4, 2}, None},
        {CALL(MunpaRaidEntry, 4, 2, 3), CM_MUNPA_RAID_PROCESS, {4, 2, 3}, None},
        {CALL(BangPa_BossProcess_Request, 4, 3), CM_MUNPA_RAID_PROCESS, {4, 0, 3}, None},
        {CALL(Station_Requestprepare, 1, 50, 60), CM_STATION_DISTRIBUTION, {1, 60, 0, 50, 0}, Station},
        {CALL(Station_RequestOblation, 2, 1, -5), CM_STATION_OBLATION, {2, 1, 0, -5, -1}, Station},
        {CALL(ChangeMunpaSymbol, 1, 2, 3, 4), CM_MUNPA_SYMBOL_CHANGE, {1, 2, 3, 4}, MunpaSymbolChange},

        {CALL(CastleProcess_2914kM, 1, 2, 3, 4, 5), CM_CASTLE_PROCESS, {1, 2, 0, 3, 0, 4, 5}, CP_CastleProcess},
        {CALL(SendCastleDeclare, 1, 2, 3), CM_TAVRIN_CASTLE_DECLARE, {1, 2, 3}, UILock::CastleProcess},
        {CALL(SendCastleBattleMap, 1, 2, 3), CM_TAVRIN_CASTLE_BATTLEMAP, {1, 2, 3}, UILock::CastleProcess},
        {CALL(SendCastleDeclareList, 1, 0), CM_TAVRIN_CASTLE_DECLARE_LIST, {1, 0}, NoLock},
        {CALL(SendCastleDeclareList, 1, 2), CM_TAVRIN_CASTLE_DECLARE_LIST, {1, 2}, UILock::CastleProcess},
        {CALL(SendCastleDungeonEnter, 1, 2, 3), CM_MUNPA_CASTLE_RAID_DUNGEON_ENTER, {1, 2, 3}, UILock::CastleProcess},
        {CALL(SendMunpaSettingCastleTariff, 1, 2, 3), CM_MUNPA_SETTING_CASTLE_TARIFF, {1, 2, 3}, UILock::CastleProcess},
        {CALL(SendWorldCastleArmySetChange, 5, 6, 7), CM_WORLD_TAVRIN_ARMY_SETTING_CHANGE, {5, 6, 7}, None},
        {CALL(SendWorldCastleMasterProcess, 1, 2), CM_WORLD_TAVRIN_MASTER_ARMY_PROCESS, {1, 2}, None},
        {CALL(ReQuest_Select_Partisan_CoolCheck, 9), CM_DISPOSITION_CHANGE, {9, 3}, DISPOSITION_CHANGE},

        {CALL(EventReward, 1, 2, 3), CM_EVENT, {1, 2, 3}, UILock::EventReward},
        {CALL(ControlPage_CSCoupon, 1, 2), CM_CONTROL_CS_COUPON_PAGE, {1, 2}, None},
        {CALL(ClickRestore_CSCoupon, 1, 2), CM_RESTORE_CS_ITEM, {1, 2, 0}, None},
        {CALL(GetSeasonPassReward, 7, 3, 1), CM_SEASONPASS_REWARD, {7, 1, 3}, SeasonPass},
        {CALL(GetMail, 9, 1), CM_MAIL, {1, 9}, UILock::GetMail},

        {CALL(PartyDungeon_Setting, 7, 2), CM_PARTY_DUNGEON_SETTING, {7, 2}, None},
        {CALL(Daily_Dungeon_Start, 7, 2), CM_DAILY_DUNGEON_START, {7, 2}, None},
        {CALL(DungeonStart, 7, 2), CM_DUNGEON_START, {7, 2}, UILock::DungeonStart},
        {CALL(ClickSkip, 3, 2), CM_INFINITYTOWER_SKIP, {3, 2}, None},
        {CALL(BossRaid_Enter, 3, 2), CM_ENTER_BOSS_RAID, {3, 2}, None},
        {CALL(BossArea_Request_GroupData, 3), CM_BOSSAREA_REQUEST, {0, 3}, NoLock},
        {CALL(SendDPSDungeonReward, 1, 2, 3), CM_DPS_DUNGEON_REWARD, {1, 2, 3}, None},

        {CALL(Training, 1, 2, 3, 4), CP_TRAINING, {1, 2, 0, 3, 0, 4}, UILock::Training},
        {CALL(Training_Setting, 1, 2, 3), CP_TRAINING_SETTING, {1, 2, 0, 3}, UILock::Training_Setting},
        {CALL(NpcBuff, 1, 2), CM_NPC_BUFF, {2, 1}, UILock::NpcBuff},
        {CALL(KillingRevenge, 1, 2, 3), CM_REVENGE, {1, 2, 3}, UILock::KillingRevenge},
        {CALL(SendFunctionalNPC, 5), CM_FUNCTIONAL_NPC, {5}, NoLock},
    };
#undef CALL
    for (const RequestCase& request : cases) {
        SCOPED_TRACE(request.Name);
        ExpectPacket(request);
    }
}

// The answers to these requests don't say what they are for, so the next request has to wait for the answer.
TEST_F(RequestsTest, WaitForAnAnswerThatTheNextOneCouldBeTakenFor) {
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
        std::function<void()> First, Second;
    } pairs[] = {{"two dungeons", dungeon, other},    {"daily dungeons", daily, daily},
                 {"whispers", whisper, whisper},      {"texts of fights", texts, texts},
                 {"tariffs", tariff, tariff},         {"notices of the clan", notice, notice},
                 {"expulsions", expulsion, expulsion}};
    for (const auto& [name, first, second] : pairs) {
        SCOPED_TRACE(name);
        first();
        App::RunFrames(11, 1);
        EXPECT_TRUE(Locks().empty());
        Sent().Clear();
        second();
        EXPECT_TRUE(Sent().Empty());
        Requests::EndAll(RequestEnd::Answered);
        second();
        EXPECT_EQ(Sent().Count(), 1);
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
    App::RunFrame(2);
    net->GetMailList();
    ExpectSent<CP_Mail_List>();
}

TEST_F(RequestsTest, CutListsThatAreTooLong) {
    constexpr uint64_t Material = 99;
    constexpr int Places = 18;
    List<uint64_t> items;
    for (uint64_t item = 1; item <= Places + 2; ++item) items.Add(item);
    net->ItemMultiUpgrade(items, Material, true);
    const auto enchant = Sent<CP_ITEMMULTIENCHANT>();
    EXPECT_EQ(enchant.u64ItemUniques[Places - 1], uint64_t{Places});
    EXPECT_EQ(enchant.u64ItemUnique_Material, Material);
}

TEST_F(RequestsTest, FillListsThatAreTooShort) {
    net->SetShopAutoList(5, {7, 8}, {1});
    const auto shopping = Sent<CP_SET_SHOPAUTOLIST>();
    EXPECT_EQ(shopping.iProductID[1], 8);
    EXPECT_EQ(shopping.iProductCnt[1], 0);
}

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
        sales.m_wCategorie_2 = 5;
        sales.m_iRequestPageNum = page;
        net->ExchangeProcess(sales);
    }
};

TEST_F(MarketSearchTest, OnlyTheNewestIsSent) {
    net->EmblemSlotSelected.fill(1);
    Search(1);
    App::RunFrame(0.01);
    const auto first = Sent<CP_Trade_Process>();
    EXPECT_EQ(first.m_iRequestPageNum, 1);
    EXPECT_EQ(first.strSearch, "검");
    EXPECT_EQ(first.m_wCategorie_2, 0) << "means nothing without the first category";
    EXPECT_EQ(first.m_byEmblemTypeCnt_1, 0) << "the older market doesn't show this filter";
    Search(2);
    App::RunFrames(10, 0.1);
    Search(3);
    App::RunFrames(15, 0.1);
    EXPECT_TRUE(Sent().Empty());
    App::RunFrames(10, 0.1);
    EXPECT_EQ(Sent<CP_Trade_Process>().m_iRequestPageNum, 3);
}

// Searches and questions for lost items wait in the same place, so the newer one replaces the other.
TEST_F(MarketSearchTest, AQuestionForLostItemsTakesItsPlace) {
    constexpr uint64_t Item = 5;
    Search(1);
    App::RunFrame(0.01);
    Sent().Clear();
    Search(2);
    net->RestoreEventProcess(1, 2, 3, 4, Item);
    App::RunFrames(50, 0.1);
    EXPECT_EQ(Sent<CP_RestoreEvent_Process>().u64ItemUnique, Item);
}
