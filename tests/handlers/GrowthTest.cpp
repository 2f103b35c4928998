// News of what makes characters stronger.
#include "net/ConnectedTest.h"

#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "game/records/Growth.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SpiritSets.h"
#include "tables/growth/TextData_Awakening.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_SoulFire.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "ui/ScreenTest.h"

// The tables of each test are its own.
class GrowthTest : public ConnectedTest {
protected:
    void SetUp() override {
        ConnectedTest::SetUp();
        process = Game().networkProcess.get();
    }

    NetworkProcess* process = nullptr;
};

TEST_F(GrowthTest, AwakenedNodesStayOpen) {
    const auto page = std::make_shared<_TextData_Awakening_GroupData>();
    for (int i = 0; i < 60; ++i) page->_i32List_AwakeIndex_beContained_OnGroup.Add(1000 + i);
    _TextData_Awakening node;
    node._i32Index = 2000;
    TextData_Awakening& table = TextDataHolder::GetTextData_Awakening();
    table.m_PageGroup_GroupData.Add(4, page);
    table.m_dicTextData_Awakening.Add(7, &node);
    auto all = std::make_unique<SP_AllAwakeningData>();
    all->_awakeningDatas[0]._i32Group = 5; // unknown
    all->_awakeningDatas[1]._i32Group = all->_awakeningDatas[2]._i32Group = 4;
    all->_awakeningDatas[1]._ui64BegyengIndex = 1ull << 49;
    process->ReceiveAllAwakeningData(*all);
    const auto& states = Game().Dic_AwakeningData;
    EXPECT_EQ(states.Count(), 50);
    EXPECT_EQ(states[1049], 1) << "the first page decides";

    SP_TryAwake packet;
    packet._i32Awakening_NodeIndex = 7;
    for (const auto& [result, state] : {std::pair(3, 0), {0, 1}, {3, 1}}) {
        packet._i32Result = result;
        process->ReceiveTryAwake(packet);
        EXPECT_EQ(states[2000], state);
    }
}

TEST_F(GrowthTest, RelicsUnpackTheirParts) {
    _TextData_RelicPartsInfo parts[4];
    TextData_RelicPartsInfo& table = TextDataHolder::GetTextData_RelicPartsInfo();
    for (int i = 0; i < 4; ++i) {
        parts[i].iRelicParts_Index = 100 + i;
        parts[i].iRelic_Index = 1;
        parts[i].iRelicMaterial_Index = i + 1;
        table.m_dicTextData_RelicPartsInfo.Add(100 + i, &parts[i]);
        table.m_dicRelicPartsMapping.Ensure(1).Add(&parts[i]);
    }
    auto list = std::make_unique<SP_RELICS_LIST>();
    list->i32RelicsIndexList[0] = 1;
    list->i32RelicsIndexList[2] = 2; // past the end of the list
    list->i64RelicsList[0] = 1 | 2 << 2 | 3 << 4;
    list->i16ClimaxIndex[1] = 30;
    list->i16ClimaxIndex[4] = 40; // there is no such part
    process->ReceiveRelicList(*list);
    const GameMain& game = Game();
    EXPECT_EQ(game.dic_Relics.Keys(), List<int>{1});
    EXPECT_EQ(game.dic_Relics[1], (List<int>{1, 2, 3, 0}));
    EXPECT_EQ(game.dicRelicParts_HoldData.Count(), 3);
    EXPECT_EQ(game.dicRelicParts_ClimaxData.Values(), (List<int>{0, 30, 0, 0}));

    SP_RELICS_OPEN open;
    open.i32RelicsIndex = 103;
    open.i32RelicsOption = 2;
    process->ReceiveRelecOpen(open);
    EXPECT_EQ(game.dic_Relics[1][3], 2);
    EXPECT_EQ(game.dicRelicParts_HoldData[103]->iRelic_Option, 2);
}

TEST_F(GrowthTest, MeridiansUnpackTheirPointsAndTries) {
    using Meridian = SP_GYEONGMAEK_LIST;
    Meridian list;
    constexpr uint32_t FourOpen = 0b1111, MeansNothing = 1u << 31;
    list._i32GyeongMaekList[1] = Meridian::Points.Of(FourOpen) | Meridian::Tries.Of(3) | MeansNothing;
    process->ReceiveGyeongmaekList(list);
    EXPECT_EQ(Game().dic_GyeongMaek[1]->iGyeongMaek_OpenCount, 4);
    EXPECT_EQ(Game().dic_GyeongMaek[1]->iGyeongMaek_ReinCount, 3);
}

TEST_F(GrowthTest, SoulFiresNeedWhatTheirLevelsBurn) {
    _TextData_SoulFire levels[6];
    auto& table = TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping;
    for (int i = 0; i < 6; ++i) {
        levels[i].iConsumptionAmount = 10 * (i + 1);
        table.Ensure(1).Add(&levels[i]);
        table.Ensure(3).Add(&levels[i]);
    }
    PlayData& play = *Game()._PlayData;
    play._SoulFireDetail = 5;
    SP_SOULFIRE_INFO info;
    info._i32SoulFireList[0] = 3;
    info._i32SoulFireList[2] = 5;
    process->ReceiveSoulFire(info);
    EXPECT_EQ(play._NeedSoulFire, 30 + 50);
    SP_SOULFIRE_DETAIL_ONOFF detail;
    detail._bSoulFireDetailOnOff = 1;
    process->ReceiveSoulFireDetail(detail);
    EXPECT_EQ(play._NeedSoulFire, 30);

    SP_SOULFIRE_ENFORCE answer;
    answer._i32Type = SoulFireTry::Refine;
    answer._i32SoulFireNumber = 2;
    answer._i32EnforceNumber = 1;
    answer._i32EnchantResult = 6;
    process->ReceiveSoulFireEnchat(answer);
    EXPECT_EQ(play._SoulFireEnchantInfoList[24], 7);
    EXPECT_TRUE(Sent().Empty());
    play._SoulFireOn = true;
    answer._i32SoulFireNumber = 90;
    process->ReceiveSoulFireEnchat(answer);
    EXPECT_EQ(Sent<CP_SOULFIRE_ONOFF>()._i32Type, 0);
}

// Of one kind of tablet the player holds five copies, of which two are set, and of another a single one.
class TabletTest : public GrowthTest {
protected:
    static constexpr int Common = 1, Single = 2, Good = 3, Best = 4, Unknown = 9; // their indexes

    void SetUp() override {
        GrowthTest::SetUp();
        good.iMapae_Index = Good;
        good.iMapae_Stat[0] = 8;
        best.iMapae_Rank = 4;
        TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each = {
            {Common, &good}, {Good, &good}, {Best, &best}};
        auto list = std::make_unique<SP_MAPAE_LIST>();
        list->_mapaeInven[0]._i32Index = list->_mapaeInven[2]._i32Index = Common;
        list->_mapaeInven[0]._i32Count = 5;
        list->_mapaeInven[1]._i32Index = Single;
        list->_mapaeInven[1]._i32Count = 1;
        list->_mapaeInven[4]._i32Index = Unknown; // past the end of the list
        list->_equipSlot[0] = list->_equipSlot[6] = Common;
        process->ReceivemapaeList(*list);
    }
    static const auto& Held() { return Game().dicMapae_HoldData; }
    static int Spare(int tablet) { return Held()[tablet]->iMapae_RegistCnt; }

    _TextData_MapaeInfo good, best;
};

TEST_F(TabletTest, CopiesThatAreSetAreNotSpare) {
    EXPECT_EQ(Held().Keys(), (List<int>{Common, Single}));
    EXPECT_EQ(Spare(Common), 3);
    SP_MAPAE set;
    set.i32MapaeIndex = Single;
    for (int place : {1, 2, 99}) { // there is no such place
        set.i32MapaeSlotIndex = place;
        process->ReceiveMapae(set);
    }
    EXPECT_EQ(Spare(Single), 0);
    EXPECT_EQ(Game().listMapae_RegistData, (List<int>{Common, Single, Single, 0, 0, 0, Common, 0}));
}

TEST_F(TabletTest, JoiningTakesMaterialAndGivesAGoodOne) {
    SP_MAPAE_EVOLUTION made;
    made._bEvlolution = true;
    made._i32NewMapaeIndex = Good;
    made._stMapaeinfo[0]._i32Index = Common;
    made._stMapaeinfo[0]._i32Count = 4;
    process->ReceiveMapaeEvolution(made);
    EXPECT_EQ(Spare(Common), 2);
    EXPECT_EQ(Held()[Good]->iMapae_OptionStat[0], 8);
    made._i32NewMapaeIndex = Best;
    process->ReceiveMapaeEvolution(made);
    EXPECT_FALSE(Held().Contains(Best)) << "it waits until the player has decided";
}

TEST_F(TabletTest, TakingApartTellsWhatIsLeft) {
    SP_MAPAE_AUTO scrapped;
    scrapped.i32ScrapCount = 60;
    scrapped.i32MapaeDecompositionIndex[0] = Common;
    scrapped.i32MapaeDecompositionCount[0] = 3;
    scrapped.i32MapaeDecompositionIndex[1] = Single;
    scrapped.i32MapaeDecompositionIndex[3] = Common; // past the end of the list
    process->ReceiveMapaeAuto(scrapped);
    EXPECT_EQ(Held().Keys(), List<int>{Common});
    EXPECT_EQ(Spare(Common), 1);
}

TEST_F(TabletTest, ANewCopyIsSpare) {
    SP_MAPAE_GET gained;
    gained._i32MapaeDataIndex = Common;
    gained._i32MapaeCount = 6;
    process->ReceiveMapaeGet(gained);
    EXPECT_EQ(Spare(Common), 4);
}

TEST_F(GrowthTest, BeastsAndTransformsFillTheirCollections) {
    _TextData_SinSuInfo beast;
    _TextData_TransformInfo transform;
    TextData_SinSuInfo& beasts = TextDataHolder::GetTextData_SinSuInfo();
    for (int index : {12, 15}) {
        beasts.m_dicTextData_Each_SinSuInfo.Ensure(index).Set(0, &beast);
        beasts.m_dicTextData_SinSuInfo.Set(index, &beast);
    }
    TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Set(30, &transform);
    SpiritSet collection;
    collection.Members = {0, 12, 0, 15};
    TextDataHolder::GetTextData_SinSuCollectionInfo().Rows.Set(1, &collection);

    auto list = std::make_unique<SP_SinSu_List>();
    SinsuInfo& wire = list->stSinsuList[5];
    wire.iIndex = 12;
    wire.iSinsungStat[0] = 3;
    wire.iSinsungVar[1] = 7;
    wire.iSinsungStat[2] = wire.iSinsungVar[2] = 4;
    list->stSinsuAwakenList[5]._i32AwakeStep = 2;
    list->stTransformList[0].iIndex = list->stTransformList[1].iIndex = 30;
    process->ReceiveSinsuList(*list);
    const GameMain& game = Game();
    EXPECT_EQ(game.dicSinSu_HoldData[12]->dic_SinSungStat.Keys(), List<int>{4}) << "pairs need both numbers";
    EXPECT_EQ(game.dicSinSu_HoldData[12]->_i32AwakeStep, 2);
    EXPECT_TRUE(HasLogged("Error Key : 30"));
    EXPECT_TRUE(game.listSinSu_SuJibAttain.Empty());
    SP_SinSu gained;
    gained.iType = SpiritKind::Guardian;
    for (int index : {99, 15}) {
        gained.iSinsuIndex = index;
        process->ReceiveSinsu(gained);
    }
    EXPECT_EQ(game.dicSinSu_HoldData.Keys(), (List<int>{12, 15}));
    EXPECT_EQ(game.listSinSu_SuJibAttain, List<int>{1});
}

TEST_F(GrowthTest, EngravedLinesWaitForThePlayersDecision) {
    constexpr int Beast = 15;
    _TextData_SinSuInfo row;
    TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Set(Beast, &row);
    SP_SinSung_Buyeo engraved;
    engraved.iType = NatureRoll::Transform; // some servers say so of beasts, too
    engraved.iSinsuIndex = Beast;
    engraved.dwSinsungInfo[3] = 6;
    process->ReceiveSinSungBuyeo(engraved);
    const SinsungSaveData& waiting = *Game()._SinsungSaveData;
    EXPECT_EQ(waiting.SinsungType, enum_SinsungType::Transform);
    EXPECT_EQ(waiting.dwSinsungInfo[3], 6u);
    process->ReceiveApplySinSungBuyeo({});
    EXPECT_EQ(waiting.iIndex, 0);
}

TEST_F(GrowthTest, CalledBeastsAndTransformsEndWithTheServersWord) {
    _TextData_SinSuInfo beast;
    TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo.Ensure(12).Add(0, &beast);
    me->transformInfo = std::make_shared<TransformInfo>();
    PlayData& play = *Game()._PlayData;
    SP_SINSUSELECT called;
    for (int index : {12, 0}) {
        called._i32UseSinsuId = index;
        Game()._SuhoLock = true;
        process->ReceiveSinsuSelect(called);
        EXPECT_FALSE(Game()._SuhoLock);
        EXPECT_EQ(me->Arr_SummonSinSu[0].iSinSuID, index);
    }
    EXPECT_EQ(play._LastSuho, 12);

    SP_SinSu_Summon turned;
    turned.iType = SpiritCall::TurnInto;
    turned.iSelectSinSuID = 30;
    process->ReceiveSinsuSummon(turned);
    EXPECT_EQ(me->transformInfo->iTransformID, 30);
    turned.iType = SpiritCall::TurnBack;
    turned.iResult = 1;
    process->ReceiveSinsuSummon(turned);
    EXPECT_EQ(me->transformInfo->iTransformID, 30) << "refused";

    SP_UI_TIME_SETTING time;
    constexpr int OfTransform = 1;
    time._i32Type = OfTransform;
    time._i32Index = 30;
    time._dwTime = 5000;
    process->ReceiveSinSuBuff(time);
    EXPECT_FLOAT_EQ(play.TransformInfo->_fEndTime - play.TransformInfo->_fStartTime, 5);
    time._i32Index = 0;
    process->ReceiveSinSuBuff(time);
    EXPECT_EQ(me->transformInfo->iTransformID, 0);
}

class GuardianTimeTest : public ScreenTest {};

TEST_F(GuardianTimeTest, WhoLeavesWhenHisTimeIsUpSaysSo) {
    _TextData_SinSuInfo beast;
    TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Set(12, &beast);
    Game()._PlayData = std::make_shared<PlayData>();
    Game().bsystemmsg = true;
    SP_UI_TIME_SETTING time;
    for (uint32_t left : {5000, 0}) {
        time._dwTime = left;
        for (int index : {12, 0}) {
            time._i32Index = index;
            Game().networkProcess->ReceiveSinSuBuff(time);
        }
        EXPECT_EQ(IsTold("시간이 다 되어 돌아갔습니다."), left == 0) << "who sends it away knows";
    }
    TextDataHolder::GetTextData_SinSuInfo() = {};
}
