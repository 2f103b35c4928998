// News of awakening, of relics, of meridians and of soul fires.
#include "handlers/GrowthTest.h"

#include "game/player/PlayData.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/growth/TextData_Awakening.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/growth/TextData_SoulFire.h"

namespace {
// A page with more nodes than the server's message has room for.
class AwakenedNodesTest : public GrowthTest {
protected:
    static constexpr int Page = 4, UnknownPage = 5, FirstNode = 1000, Told = AwakeningData::Nodes;

    void SetUp() override {
        GrowthTest::SetUp();
        const auto page = std::make_shared<_TextData_Awakening_GroupData>();
        // Node 1000 + i belongs to bit i of the message. The ten nodes at the end have no bit, so
        // a handler that walks the whole page without minding the size of the message would go too
        // far.
        for (int i = 0; i < Told + 10; ++i) page->_i32List_AwakeIndex_beContained_OnGroup.Add(FirstNode + i);
        TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData.Add(Page, page);
    }
    static const auto& Nodes() { return Game().Dic_AwakeningData; }
};

// A relic of four parts.
class RelicNewsTest : public GrowthTest {
protected:
    static constexpr int Relic = 1, Unknown = 2, FirstPart = 100, LastPart = 103;

    void SetUp() override {
        GrowthTest::SetUp();
        TextData_RelicPartsInfo& table = TextDataHolder::GetTextData_RelicPartsInfo();
        for (int part = FirstPart; part <= LastPart; ++part) {
            _TextData_RelicPartsInfo& row = parts[part - FirstPart];
            row.iRelicParts_Index = part;
            row.iRelic_Index = Relic;
            row.iRelicMaterial_Index = part - FirstPart + 1;
            // Both the table and the mapping hold addresses of rows in the member parts, so they
            // are good for as long as the test object lives. The order in which the mapping gets
            // its rows is the order of the parts in the relic.
            table.m_dicTextData_RelicPartsInfo.Add(part, &row);
            table.m_dicRelicPartsMapping.Ensure(Relic).Add(&row);
        }
    }
    // The server tells that the first three parts have the options 1, 2 and 3.
    void TellRelics() {
        auto list = std::make_unique<SP_RELICS_LIST>();
        list->i32RelicsIndexList[0] = Relic;
        list->i32RelicsIndexList[2] = Unknown; // after an empty place, where the list ends
        // Each part has BitsOfPart bits of one number, the first part in the lowest. Part 0 gets
        // 1, part 1 gets 2 and part 2 gets 3. The fourth keeps 0, which stands for a part that
        // isn't open. The cast makes the shift work on 64 bits.
        for (const int place : {0, 1, 2}) list->i64RelicsList[0] |= int64_t{place + 1} << (place * list->BitsOfPart);
        list->i16ClimaxIndex[1] = 30;
        list->i16ClimaxIndex[4] = 40; // the relic has no fifth part
        process->ReceiveRelicList(*list);
    }

    _TextData_RelicPartsInfo parts[4];
};

// The first and the third soul fire burn ten units for each of their levels.
class SoulFireNewsTest : public GrowthTest {
protected:
    void SetUp() override {
        GrowthTest::SetUp();
        for (int i = 0; i < 6; ++i) {
            // Index 0 is level 1, so level 3 burns 30 and level 5 burns 50. Both fires point at
            // the same six rows.
            levels[i].iConsumptionAmount = 10 * (i + 1);
            for (const int fire : {1, 3})
                TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Ensure(fire).Add(&levels[i]);
        }
    }
    static PlayData& Play() { return *Game()._PlayData; }
    // Builds the server's answer to a try at refining. Fires and slots count from 1, while the
    // result is the level reached, counted from 0.
    void Refined(int fire, int slot, int result) {
        SP_SOULFIRE_ENFORCE answer;
        answer._i32Type = SoulFireTry::Refine;
        answer._i32SoulFireNumber = fire;
        answer._i32EnforceNumber = slot;
        answer._i32EnchantResult = result;
        process->ReceiveSoulFireEnchat(answer);
    }

    _TextData_SoulFire levels[6];
};
} // namespace

// A server has no reason to tell of a node twice. If it does, the log says so, and the first page stands.
TEST_F(AwakenedNodesTest, TheFirstPageWithANodeDecides) {
    constexpr int Last = Told - 1;
    auto all = std::make_unique<SP_AllAwakeningData>();
    all->_awakeningDatas[0]._i32Group = UnknownPage;
    all->_awakeningDatas[1]._i32Group = all->_awakeningDatas[2]._i32Group = Page;
    // The last bit that the message has room for is the one to test, as a loop that ends too early
    // would miss it. The entry after this one names the same page with no bit set, so if it
    // replaced the first, the node would read 0.
    all->_awakeningDatas[1]._ui64BegyengIndex = 1ull << Last;
    process->ReceiveAllAwakeningData(*all);
    EXPECT_EQ(Nodes().Count(), Told);
    EXPECT_EQ(Nodes()[FirstNode + Last], 1);
}

TEST_F(AwakenedNodesTest, StayOpenWhenATryFails) {
    constexpr int Row = 7, Node = 2000, Done = 0, Failed = 3;
    _TextData_Awakening node;
    node._i32Index = Node;
    // Row is the key in the table and Node is the index inside the row. The answer names the row,
    // but the game keeps the state under the index, so mixing up 7 and 2000 would show.
    TextDataHolder::GetTextData_Awakening().m_dicTextData_Awakening.Add(Row, &node);
    SP_TryAwake tried;
    tried._i32Awakening_NodeIndex = Row;
    // The order matters: the first failure must not open the node, the success opens it, and the
    // second failure has to leave it open.
    for (const auto& [result, isOpen] : {std::pair(Failed, 0), {Done, 1}, {Failed, 1}}) {
        tried._i32Result = result;
        process->ReceiveTryAwake(tried);
        EXPECT_EQ(Nodes()[Node], isOpen);
    }
}

TEST_F(RelicNewsTest, RelicsUnpackTheirParts) {
    TellRelics();
    const GameMain& game = Game();
    EXPECT_EQ(game.dic_Relics.Keys(), List<int>{Relic});
    // The list has one option for each of the four parts, with 0 for the closed one. The
    // dictionary of held parts leaves the closed one out and so has 3 entries.
    EXPECT_EQ(game.dic_Relics[Relic], (List<int>{1, 2, 3, 0}));
    EXPECT_EQ(game.dicRelicParts_HoldData.Count(), 3);
    EXPECT_EQ(game.dicRelicParts_ClimaxData.Values(), (List<int>{0, 30, 0, 0}));
}

TEST_F(RelicNewsTest, AnOpenedPartJoinsItsRelic) {
    constexpr int Option = 2;
    TellRelics();
    SP_RELICS_OPEN opened;
    opened.i32RelicsIndex = LastPart;
    opened.i32RelicsOption = Option;
    // Part 103 is the fourth and was closed until now. Its option has to appear in two places that
    // must agree: at index 3 of the relic's list and in the record of the part.
    process->ReceiveRelecOpen(opened);
    EXPECT_EQ(Game().dic_Relics[Relic], (List<int>{1, 2, 3, Option}));
    EXPECT_EQ(Game().dicRelicParts_HoldData[LastPart]->iRelic_Option, Option);
}

TEST_F(GrowthTest, MeridiansUnpackTheirPointsAndTries) {
    using Meridian = SP_GYEONGMAEK_LIST;
    Meridian list;
    constexpr uint32_t FourOpen = 0b1111, MeansNothing = 1u << 31;
    // The points are one bit each, so 0b1111 has to give 4 open points and not 15, while the tries
    // are a plain number. The highest bit belongs to neither and must not change them.
    list._i32GyeongMaekList[1] = Meridian::Points.Of(FourOpen) | Meridian::Tries.Of(3) | MeansNothing;
    process->ReceiveGyeongmaekList(list);
    EXPECT_EQ(Game().dic_GyeongMaek[1]->iGyeongMaek_OpenCount, 4);
    EXPECT_EQ(Game().dic_GyeongMaek[1]->iGyeongMaek_ReinCount, 3);
}

TEST_F(SoulFireNewsTest, FiresNeedWhatTheirLevelsBurn) {
    enum { First = 1 << 0, Third = 1 << 2 };
    // This has to be set before the levels arrive, as the sum takes in lit fires alone. Bit 0 is
    // fire 1 and bit 2 is fire 3, the same positions as in the list of levels.
    Play()._SoulFireDetail = First | Third; // the fires that are lit
    SP_SOULFIRE_INFO fires;
    fires._i32SoulFireList[0] = 3;
    fires._i32SoulFireList[2] = 5;
    process->ReceiveSoulFire(fires);
    EXPECT_EQ(Play()._NeedSoulFire, 30 + 50);
    SP_SOULFIRE_DETAIL_ONOFF lit;
    lit._bSoulFireDetailOnOff = First;
    // This message brings no levels. The sum is worked out again from those told before, and
    // without the third fire's 50 it falls from 80 to 30.
    process->ReceiveSoulFireDetail(lit);
    EXPECT_EQ(Play()._NeedSoulFire, 30);
}

TEST_F(SoulFireNewsTest, RefinedSlotsStandBehindThoseOfEarlierFires) {
    constexpr int Level = 7;
    Refined(2, 1, Level - 1); // the server counts these levels from 0
    // Each fire has RoomForFireSteps places in one long list. Slot 1 of fire 2 is the first behind
    // those of fire 1, so its index is RoomForFireSteps itself.
    EXPECT_EQ(Play()._SoulFireEnchantInfoList[Limits::RoomForFireSteps], Level);
    // No fire burns in this test, so there is nothing to put out and no request may go to the
    // server.
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(SoulFireNewsTest, BurningFiresArePutOutByATry) {
    constexpr int NoSuchFire = 90;
    Play()._SoulFireOn = true;
    // The fire's number is unknown, so the request to put the fires out has to depend on
    // _SoulFireOn and not on finding a place for the result.
    Refined(NoSuchFire, 1, 0);
    EXPECT_EQ(Sent<CP_SOULFIRE_ONOFF>()._i32Type, 0);
}
