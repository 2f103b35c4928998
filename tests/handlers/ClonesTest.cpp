// What the server tells of clones, and what is asked about them.
#include "handlers/GrowthTest.h"

#include "game/items/ItemLiveData_New.h"
#include "game/records/SocialRecords.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"

using CloneAnswersTest = GrowthTest;

TEST_F(CloneAnswersTest, ACloneIsCalledOnceAndCanAlwaysBeCalledBack) {
    constexpr int Clone = 3;
    NetworkMain& net = *Game().networkMain;
    net.GetCloneSummonStatus(CloneCall::Summon, Clone);
    EXPECT_EQ(Sent<CP_CLONE_SUMMON_PROCESS>().i32CloneIndex, Clone);
    // The first call hasn't been answered yet, so the same one again sends nothing. Calling the
    // clone back isn't held up by that.
    net.GetCloneSummonStatus(CloneCall::Summon, Clone);
    EXPECT_TRUE(Sent().Empty());
    net.GetCloneSummonStatus(CloneCall::CallBack, Clone);
    EXPECT_EQ(Sent<CP_CLONE_SUMMON_PROCESS>().i32RequestType, CloneCall::CallBack);
}

TEST_F(CloneAnswersTest, CalledClonesAreListedOnce) {
    constexpr uint32_t Clone = 70;
    SP_CLONE_SUMMON_PROCESS summoned;
    summoned.ui32FieldUnique = Clone;
    process->ReceiveCloneSummon(summoned);
    // The same packet again must not add the number a second time.
    process->ReceiveCloneSummon(summoned);
    EXPECT_EQ(Game()._List_CloneUnique, List<uint32_t>{Clone});
}

TEST_F(CloneAnswersTest, WhatTheyGatheredIsAskedForOnceWhenThereIsSomething) {
    NetworkMain& net = *Game().networkMain;
    net.GetCloneItems();
    EXPECT_TRUE(Sent().Empty());
    // A single coin is enough to ask. With nothing gathered, the call above sent no packet.
    Game()._i32CloneGetCoin = 1;
    net.GetCloneItems();
    net.GetCloneItems();
    ExpectSent<CP_CLONE_INVEN_TRADE_ITEM>();
    // The second call was held back because the first was still open. Ending the request as lost
    // frees the way, so the next call sends again.
    Requests::EndAll(RequestEnd::Lost);
    net.GetCloneItems();
    ExpectSent<CP_CLONE_INVEN_TRADE_ITEM>();
}

// The small list of clones counts their things while the window of clones is closed.
TEST_F(CloneAnswersTest, WhatIsLeftIsAskedForWithoutTheirWindow) {
    process->ReceiveCloneInvenTradeItem(SP_CLONE_INVEN_TRADE_ITEM());
    ExpectSent<CP_UPDATE_CLONE_INVEN>();
}

TEST_F(CloneAnswersTest, EmptyPlacesAreNotListed) {
    SP_CLONE_INFO_LIST list; // the list has five places
    // It is -1 that marks an empty place, not a missing name: places 0, 1 and 4 have no name here
    // and are listed all the same.
    list.stCloneList[2].i32CloneArrayToUser = -1;
    list.stCloneList[3].strCloneName = "분신";
    process->ReceiveCloneInfoList(list);
    EXPECT_EQ(Game()._Dic_CloneInfo.Keys(), (List<int>{0, 1, 3, 4}));
    EXPECT_EQ(Game()._Dic_CloneInfo[3]->strCloneName, "분신");
}

TEST_F(CloneAnswersTest, WhatTheyGatherKeepsItsRecord) {
    constexpr int Herb = 5, Unknown = 6;
    constexpr uint64_t Herbs = 8, Others = 9;
    _TextData_ItemInfo_New row;
    // Only this kind gets a row in the table. The other one stays unknown to it.
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Add(Herb, &row);
    const auto gather = [&](int kind, uint64_t unique, int count) {
        SP_INSERT_CLONE_INVEN gathered;
        gathered.stCloneItemList.iIndex = kind;
        gathered.stCloneItemList.i64unique = unique;
        gathered.stCloneItemList._ui32Count = count;
        process->ReceiveCloneInsertInven(gathered);
    };
    gather(Herb, Herbs, 1);
    // Taken before the second packet. It must show the new count of 4 afterwards, so whoever holds
    // the record needn't look it up again.
    const auto held = Game()._Dic_CloneItemList[Herbs];
    gather(Herb, Herbs, 4);
    EXPECT_EQ(held->qtx, 4);
    // A kind without a row in the table is dropped, so the count of records stays at 1.
    gather(Unknown, Others, 4);
    EXPECT_EQ(Game()._Dic_CloneItemList.Count(), 1);
}
