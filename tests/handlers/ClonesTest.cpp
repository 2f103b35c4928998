// What the server tells of clones, and what is asked about them.
#include "net/ConnectedTest.h"

#include "game/items/ItemLiveData_New.h"
#include "game/records/Social.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

// The tables of each test are its own.
class CloneAnswersTest : public ConnectedTest {
protected:
    void SetUp() override {
        ConnectedTest::SetUp();
        process = Game().networkProcess.get();
    }

    NetworkProcess* process = nullptr;
};

TEST_F(CloneAnswersTest, ClonesAreAskedForOneThingAtATime) {
    Game().networkMain->GetCloneSummonStatus(CloneCall::Summon, 3);
    EXPECT_EQ(Sent<CP_CLONE_SUMMON_PROCESS>().i32CloneIndex, 3);
    Game().networkMain->GetCloneSummonStatus(CloneCall::Summon, 3);
    EXPECT_TRUE(Sent().Empty());
    Game().networkMain->GetCloneSummonStatus(CloneCall::CallBack, 3);
    EXPECT_EQ(Sent<CP_CLONE_SUMMON_PROCESS>().i32RequestType, CloneCall::CallBack) << "calling back always works";
    SP_CLONE_SUMMON_PROCESS summoned;
    summoned.ui32FieldUnique = 70;
    process->ReceiveCloneSummon(summoned);
    process->ReceiveCloneSummon(summoned);
    EXPECT_EQ(Game()._List_CloneUnique, List<uint32_t>{70});

    Game().networkMain->GetCloneItems();
    EXPECT_TRUE(Sent().Empty()) << "nothing is there";
    Game()._i32CloneGetCoin = 1;
    Game().networkMain->GetCloneItems();
    Game().networkMain->GetCloneItems();
    Sent<CP_CLONE_INVEN_TRADE_ITEM>();
    Requests::EndAll(RequestEnd::Lost);
    Game().networkMain->GetCloneItems();
    Sent<CP_CLONE_INVEN_TRADE_ITEM>();

    SP_CLONE_INFO_LIST list;
    list.stCloneList[2].i32CloneArrayToUser = -1;
    list.stCloneList[3].strCloneName = "분신";
    process->ReceiveCloneInfoList(list);
    EXPECT_EQ(Game()._Dic_CloneInfo.Keys(), (List<int>{0, 1, 3, 4}));
    EXPECT_EQ(Game()._Dic_CloneInfo[3]->strCloneName, "분신");
}

TEST_F(CloneAnswersTest, WhatClonesGatherKeepsItsRecord) {
    _TextData_ItemInfo_New row;
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Add(5, &row);
    SP_INSERT_CLONE_INVEN packet;
    packet.stCloneItemList.iIndex = 5;
    packet.stCloneItemList.i64unique = 8;
    packet.stCloneItemList._ui32Count = 1;
    process->ReceiveCloneInsertInven(packet);
    const auto held = Game()._Dic_CloneItemList[8];
    packet.stCloneItemList._ui32Count = 4;
    process->ReceiveCloneInsertInven(packet);
    EXPECT_EQ(held->qtx, 4);
    packet.stCloneItemList.iIndex = 6; // unknown
    packet.stCloneItemList.i64unique = 9;
    process->ReceiveCloneInsertInven(packet);
    EXPECT_EQ(Game()._Dic_CloneItemList.Count(), 1);
}
