// What requests send, and when they don't.
#include "net/ConnectedTest.h"
#include "protocol/AllRecords.h"

namespace {
// One row of the table below: a call with its arguments and what must come of it, namely the id of
// the one record sent, the words in it and the lock that is then held.
struct RequestCase {
    const char* Name;
    std::function<void(NetworkMain&)> Call;
    uint16_t Id;
    std::vector<int> Words; // behind the header; the rest must be 0
    // nullopt stands for no lock at all. That differs from UILock::None, which is a lock like the
    // others here and must be in the set.
    std::optional<UILock> Lock;
};
} // namespace

class RequestsTest : public ConnectedTest {};

// Arguments of one type are easily confused: each has a value of its own here.
TEST_F(RequestsTest, SendTheirArgumentsInTheRightPlaces) {
    using enum UILock;
    const auto Free = std::nullopt;
// Gives two of the row's values at once, the name as text and the call, so that the two can't
// differ. The arguments may hold commas within braces, as in ItemStorageSlot{5, 6, 7}: the
// preprocessor splits them there, but __VA_ARGS__ puts the pieces back together with their commas.
#define CALL(Name, ...) #Name, [](NetworkMain& net) { net.Name(__VA_ARGS__); }
    // Words are 32 bits wide. Station_RequestOblation(2, 1, -5) ends in -5, -1: a 64-bit number
    // takes two words, the lower half first, and the upper half of -5 has its bits all set. The
    // words follow the record, not the arguments: GetSeasonPassReward(7, 3, 1) sends 7, 1, 3. Some
    // come from the method itself, such as the 30 behind MunpaBuffRent(5). SendCastleDeclareList
    // and BossArea_Request_GroupData have two rows each, since their last argument decides whether
    // a lock is taken.
    const RequestCase cases[] = {
        {CALL(ItemElementEnchant, 11, 22), 500, {0, 11, 0, 22, 0}, UILock::ItemElementEnchant},
        {CALL(ItemFIVE_ELEMENT_ENCHANT, 11, 22, 3), 498, {3, 22, 0, 11, 0}, ItemEngrave},
        {CALL(Item_RingUpgrade, 11, 22), 502, {0, 11, 0, 22, 0}, Ring_Upgrade},
        {CALL(ItemReforgeTry, 11, 22), 857, {0, 11, 0, 22, 0}, UILock::ItemElementEnchant},
        {CALL(SendItemRepair, 11, 22), 1224, {0, 11, 0, 22, 0}, ItemUpgrade},
        {CALL(SkillUpgrade, 5, 99, 7), 535, {5, 7}, UILock::SkillUpgrade},
        {CALL(SkillGrowUp, 5, 7), 933, {5, 7}, SkillExpUp},
        {CALL(SendRedraw, 1, 2, 3), 473, {1, 2, 3}, Redraw},
        {CALL(ClickConfirmZodiac, 1, 2, 3), 473, {1, 2, 3}, EquipZodiacStone},
        {CALL(SuhoSelect, 1, 2), 640, {1, 2}, SinSuSelect},
        {CALL(SinSu_Summon, 2, 7), 427, {2, 7}, UILock::SinSu_Summon},
        {CALL(SinSu_QuickSlot, 1, 0, 7), 425, {1, 1, 7}, UILock::SinSu_QuickSlot},
        {CALL(SinSung_Enchant, 1, 2, 3, 4), 419, {1, 4, 2, 3, 0}, SinSung_Buyeo},
        {CALL(Apply_SinSung_Buyeo, 1, 2), 421, {1, 2}, UILock::Apply_SinSung_Buyeo},
        {CALL(SendGyeongMaekOpen, 1, 2, 3), 439, {1, 2, 3}, Relic_Open},
        {CALL(Request_Synthesis_FullStack_Reward, 1, 2), 818, {1, 2}, None},
        {CALL(Transform_Engrave, 1, 2), 826, {1, 2, 0}, Aatar_Engrave},
        {CALL(RestoreRelic, 1, 2, 3), 925, {1, 2, 3}, RelicOpen},
        {CALL(RegistZodiacStone, 1, 2), 931, {1, 2}, EquipZodiacStone},
        {CALL(RegistMapae, 1, 2, 3), 961, {1, 2, 3}, Mapae},
        {CALL(MapaeGrowUp, 1, 2, 3), 963, {1, 2, 3}, Mapae},
        {CALL(SendFortune, 1, 2, 3, 4, 5), 955, {1, 2, 3, 4, 0, 5, 0}, Fortune},
        {CALL(SendFortuneLock, 1, 2, 3, 4), 957, {2, 1, 3, 4}, Fortune},
        {CALL(SendSkinEquip, 1, 2), 981, {1, 2}, SkinChange},
        {CALL(RequestGemEquip, true, 2, UICon_Gem_Color::Yellow, 9), 1181, {1, 2, 7, 9, 0}, Gem},
        {CALL(RequestGemLock, true, 9), 1185, {1, 9, 0}, Gem},
        {CALL(RequestEmblemSlotOpen, 5), 1202, {0, 5, 0}, Emblem},
        {CALL(RequestEmblemSlotInit, 5), 1202, {1, 5, 0}, Emblem},
        {CALL(RequestEmblemOptionGacha, 1, 2, 3), 1204, {1, 2, 0, 3, 0}, Emblem},
        {CALL(SendEmblemSuccession, 11, 22), 1217, {0, 11, 0, 22, 0}, Emblem},
        {CALL(SendAwakenTry, 1, 2), 1209, {1, 2}, Awaken},
        {CALL(DogamRegist, 1, 2, 3), 249, {1, 2, 3}, UILock::DogamRegist},
        {CALL(SuJibRegist, 1, 2, 3), 413, {1, 2, 3, 0}, UILock::SuJibRegist},
        {CALL(MonsterBookReceive, 1, 2), 915, {1, 2}, MonsterDogamReceive},
        {CALL(SendChronicleOptionSelect, 1, 2, 3), 1168, {1, 2, 3}, None},

        {CALL(BuyCashShop, 10, 2, 3), 189, {10, 0, 2, 3}, UILock::BuyCashShop},
        {CALL(CashShopLockerOut, 7, 1), 193, {1, 7}, UILock::CashShopLockerOut},
        {CALL(IncreaceInven, 4, 9), 211, {4, 9}, UILock::GetCashShopLockerList},
        {CALL(RestoreExp, 1, 7, true), 186, {1, 7, 0, 1}, Restore},
        {CALL(WarehouseTrade, 1, ItemStorageSlot{5, 6, 7}), 496, {1, 5, 6, 7, 0}, WarehouseTradeMany},

        {CALL(MunpaBuffRent, 5), 587, {5, 30}, Free},
        {CALL(BangPaBuff_Buy, 5, 10), 587, {5, 10}, None},
        {CALL(BangPa_Bid_Request, 1, 2, 3), 832, {1, 2, 3, 0}, None},
        {CALL(MunpaBuffUpgrade, 5, 1), 983, {5}, UILock::MunpaBuffUpgrade},
        {CALL(Munpa_QuestTask, 4, 2), 987, {4, 2}, None},
        {CALL(MunpaRaidEntry, 4, 2, 3), 841, {4, 2, 3}, None},
        {CALL(BangPa_BossProcess_Request, 4, 3), 841, {4, 0, 3}, None},
        {CALL(Station_Requestprepare, 1, 50, 60), 997, {1, 60, 0, 50, 0}, Station},
        {CALL(Station_RequestOblation, 2, 1, -5), 989, {2, 1, 0, -5, -1}, Station},
        {CALL(ChangeMunpaSymbol, 1, 2, 3, 4), 1029, {1, 2, 3, 4}, MunpaSymbolChange},

        {CALL(CastleProcess_2914kM, 1, 2, 3, 4, 5), 281, {1, 2, 3, 0, 4, 5}, CP_CastleProcess},
        {CALL(SendCastleDeclare, 1, 2, 3), 1093, {1, 2, 3}, UILock::CastleProcess},
        {CALL(SendCastleBattleMap, 1, 2, 3), 1095, {1, 2, 3}, UILock::CastleProcess},
        {CALL(SendCastleDeclareList, 1, 0), 1089, {1, 0}, Free},
        {CALL(SendCastleDeclareList, 1, 2), 1089, {1, 2}, UILock::CastleProcess},
        {CALL(SendCastleDungeonEnter, 1, 2, 3), 1108, {1, 2, 3}, UILock::CastleProcess},
        {CALL(SendMunpaSettingCastleTariff, 1, 2, 3), 1100, {1, 2, 3}, UILock::CastleProcess},
        {CALL(SendWorldCastleArmySetChange, 5, 6, 7), 1139, {5, 6, 7}, None},
        {CALL(SendWorldCastleMasterProcess, 1, 2), 1143, {1, 2}, None},
        {CALL(ReQuest_Select_Partisan_CoolCheck, 9), 583, {9, 3}, DISPOSITION_CHANGE},

        {CALL(EventReward, 1, 2, 3), 234, {1, 2, 3}, UILock::EventReward},
        {CALL(EventAttendAccept), 234, {102}, UILock::RestoreEventProcess},
        {CALL(ControlPage_CSCoupon, 1, 2), 853, {1, 2}, None},
        {CALL(ClickRestore_CSCoupon, 1, 2), 855, {1, 2, 0}, None},
        {CALL(GetSeasonPassReward, 7, 3, 1), 1014, {7, 1, 3}, SeasonPass},
        {CALL(GetMail, 9, 1), 202, {1, 9}, UILock::GetMail},

        {CALL(PartyDungeon_Setting, 7, 2), 613, {7, 2}, None},
        {CALL(Daily_Dungeon_Start, 7, 2), 602, {7, 2}, None},
        {CALL(DungeonStart, 7, 2), 242, {7, 2}, UILock::DungeonStart},
        {CALL(ClickSkip, 3, 2), 662, {3, 2}, None},
        {CALL(BossRaid_Enter, 3, 2), 1061, {3, 2}, None},
        {CALL(BossArea_Request_GroupData, 3, true), 822, {0, 3}, BossArea_Request_BossInfo},
        {CALL(BossArea_Request_GroupData, 3, false), 822, {0, 3}, Free},
        {CALL(SendDPSDungeonReward, 1, 2, 3), 1129, {1, 2, 3}, None},

        {CALL(Training, 1, 2, 3, 4), 547, {1, 2, 3, 0, 4}, UILock::Training},
        {CALL(Training_Setting, 1, 2, 3), 555, {1, 2, 0, 3}, UILock::Training_Setting},
        {CALL(NpcBuff, 1, 2), 441, {2, 1}, UILock::NpcBuff},
        {CALL(KillingRevenge, 1, 2, 3), 259, {1, 2, 3}, UILock::KillingRevenge},
        {CALL(KillingRevenge, 5), 259, {0, 5, 0}, UILock::KillingRevenge},
        {CALL(SendFunctionalNPC, 5), 1172, {5}, Free},
    };
#undef CALL
    for (const RequestCase& test : cases) {
        // Adds the name of the row to each failure in this turn of the loop; the line number alone
        // would not tell which row it was.
        SCOPED_TRACE(test.Name);
        // The rows share one connection, so what the row before has sent would be counted again
        // here.
        Sent().Clear();
        // The locks of the row before would otherwise appear in the comparison at the end, since
        // no answer arrives here that could release them.
        Game().playerControl->UILockSet.clear();
        test.Call(*net);
        // ASSERT and not EXPECT: with nothing sent there is no Sent()[0] to read, so the test ends
        // here and the rows after this one are not tried.
        ASSERT_EQ(Sent().Count(), 1);
        const std::string& bytes = Sent()[0];
        EXPECT_EQ(reinterpret_cast<const SIOCPPacket&>(bytes[0]).m_Header.wID[0], test.Id);
        // The division rounds down, so only whole words are copied and memcpy stays within the
        // bytes that were sent.
        std::vector<int> words((bytes.size() - sizeof(SIOCPPacket)) / 4), expected = test.Words;
        std::memcpy(words.data(), bytes.data() + sizeof(SIOCPPacket), words.size() * 4);
        // Must come before the resize: with a record shorter than expected, resize would cut off
        // the missing words and the comparison could pass without them.
        ASSERT_GE(words.size(), expected.size());
        // Fills up with zeros: a row with {5, 7} and a record of three words are compared as 5, 7,
        // 0.
        expected.resize(words.size());
        EXPECT_EQ(words, expected);
        // Compares the whole set, so a lock too many fails as well as a wrong one.
        EXPECT_EQ(Locks(), test.Lock ? std::set{*test.Lock} : std::set<UILock>());
    }
}
