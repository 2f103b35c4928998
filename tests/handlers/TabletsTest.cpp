// News of tablets: which the player holds, which are set, and what becomes of them.
#include "handlers/GrowthTest.h"

#include "protocol/Growth.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/growth/TextData_MapaeInfo.h"

// The player holds five copies of one tablet, of which two are set in slots, and a single copy of another one.
class TabletTest : public GrowthTest {
protected:
    static constexpr int Common = 1, Single = 2, Good = 3, Best = 4, Unknown = 9; // indexes of tablets

    void SetUp() override {
        GrowthTest::SetUp();
        good.iMapae_Index = Good;
        good.iMapae_Stat[0] = 8;
        best.iMapae_Rank = Limits::LeastRedrawnGrade;
        TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each = {
            {Common, &common}, {Good, &good}, {Best, &best}};
        auto list = std::make_unique<SP_MAPAE_LIST>();
        list->_mapaeInven[0]._i32Index = Common;
        list->_mapaeInven[0]._i32Count = 5;
        list->_mapaeInven[1]._i32Index = Single;
        list->_mapaeInven[1]._i32Count = 1;
        list->_mapaeInven[2]._i32Index = Common;  // listed twice, which changes nothing
        list->_mapaeInven[4]._i32Index = Unknown; // after an empty place, where the list ends
        list->_equipSlot[0] = list->_equipSlot[6] = Common;
        process->ReceivemapaeList(*list);
    }
    static const auto& Held() { return Game().dicMapae_HoldData; }
    static int Spare(int tablet) { return Held()[tablet]->iMapae_RegistCnt; }

    _TextData_MapaeInfo common, good, best;
};

TEST_F(TabletTest, CopiesThatAreSetAreNotSpare) {
    EXPECT_EQ(Held().Keys(), (List<int>{Common, Single}));
    EXPECT_EQ(Spare(Common), 3);
    SP_MAPAE set;
    set.i32RequestType = ToInt(ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_EQUIP);
    set.i32MapaeIndex = Single;
    for (int place : {1, 2, 99}) { // there is no place 99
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
    scrapped.i32ScrapCount = 60; // more than the message can hold
    scrapped.i32MapaeDecompositionIndex[0] = Common;
    scrapped.i32MapaeDecompositionCount[0] = 3;
    scrapped.i32MapaeDecompositionIndex[1] = Single;
    scrapped.i32MapaeDecompositionIndex[3] = Common; // after an empty place, where the list ends
    process->ReceiveMapaeAuto(scrapped);
    EXPECT_EQ(Held().Keys(), List<int>{Common});
    EXPECT_EQ(Spare(Common), 1);
}

TEST_F(TabletTest, ASingleCopyCanBeTakenApart) {
    SP_MAPAE scrapped;
    scrapped.i32RequestType = ToInt(ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_DECOMPOSITION);
    for (int tablet : {Common, Single}) {
        scrapped.i32MapaeIndex = tablet;
        process->ReceiveMapae(scrapped);
    }
    EXPECT_EQ(Held().Keys(), List<int>{Common});
    EXPECT_EQ(Spare(Common), 2);
}

TEST_F(TabletTest, OnlyASuccessEngravesASlot) {
    SP_MAPAE_SLOT_ENCHANT engraved;
    engraved.i32SubSlotIndex = 2;
    engraved.i32SubSlotStep = 1;
    process->ReceiveMapaeSlotEnchant(engraved);
    engraved.i32Result = 1;
    engraved.i32SubSlotStep = 2;
    process->ReceiveMapaeSlotEnchant(engraved);
    EXPECT_EQ(Game().listMapae_SubSlotData, (List<int>{0, 0, 1, 0, 0}));
}

TEST_F(TabletTest, ANewCopyIsSpare) {
    SP_MAPAE_GET gained;
    gained._i32MapaeDataIndex = Common;
    gained._i32MapaeCount = 6; // two of the copies are set in slots
    process->ReceiveMapaeGet(gained);
    EXPECT_EQ(Spare(Common), 4);
}
