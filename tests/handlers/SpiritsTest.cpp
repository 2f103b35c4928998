// News of guardians and of transforms: which ones the player holds, and which are in use.
#include "handlers/GrowthTest.h"
#include "ui/ScreenTest.h"

#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/growth/SpiritSets.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"

namespace {
// There are two guardians, which make a set, and a transform.
class SpiritNewsTest : public GrowthTest {
protected:
    static constexpr int Tiger = 12, Crane = 15, Unknown = 99, Transform = 30, Set = 1;

    void SetUp() override {
        GrowthTest::SetUp();
        TextData_SinSuInfo& guardians = TextDataHolder::GetTextData_SinSuInfo();
        for (const int index : {Tiger, Crane}) {
            // Each guardian goes into two tables, here under its index and then 0, below under its
            // index alone. Both guardians share one row, so only the key tells them apart.
            guardians.m_dicTextData_Each_SinSuInfo.Ensure(index).Set(0, &guardian);
            guardians.m_dicTextData_SinSuInfo.Set(index, &guardian);
        }
        TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Set(Transform, &transform);
        set.Members = {Tiger, Crane};
        TextDataHolder::GetTextData_SinSuCollectionInfo().Rows.Set(Set, &set);
        // The tests read the transform's index through this pointer, so the record has to exist
        // before the first message.
        me->transformInfo = std::make_shared<TransformInfo>();
    }
    static const auto& Guardians() { return Game().dicSinSu_HoldData; }
    // A guardian of 0 means that none is called any more.
    void Calls(int guardian) {
        SP_SINSUSELECT called;
        called._i32UseSinsuId = guardian;
        process->ReceiveSinsuSelect(called);
    }
    // The result keeps its default here, which the handler takes as a success; a refusal has to
    // set it.
    void TurnsInto(int transform) {
        SP_SinSu_Summon turned;
        turned.iType = SpiritCall::TurnInto;
        turned.iSelectSinSuID = transform;
        process->ReceiveSinsuSummon(turned);
    }

    _TextData_SinSuInfo guardian;
    _TextData_TransformInfo transform;
    SpiritSet set;
};

// Starts from the plain screen, without the guardians, the set and the transform above, so its
// test makes the row and the play data it needs.
class GuardianTimeTest : public ScreenTest {};
} // namespace

TEST_F(SpiritNewsTest, LinesOfAGuardianNeedAKindAndAValue) {
    constexpr int Kind = 4, Value = 9, Step = 2;
    auto list = std::make_unique<SP_SinSu_List>();
    // The places before this one stay empty, and the guardian must be found all the same. Its
    // awakening lies in another array of the message, under the same place 5.
    SinsuInfo& tiger = list->stSinsuList[5];
    tiger.iIndex = Tiger;
    // Kind and value of a line share a place in two arrays. The three lines are 3 with 0, 0 with
    // 7, and 4 with 9, and only the last one has both.
    tiger.iSinsungStat[0] = 3; // a line without a value
    tiger.iSinsungVar[1] = 7;  // and one without a kind
    tiger.iSinsungStat[2] = Kind;
    tiger.iSinsungVar[2] = Value;
    list->stSinsuAwakenList[5]._i32AwakeStep = Step;
    process->ReceiveSinsuList(*list);
    const auto& lines = Guardians()[Tiger]->dic_SinSungStat;
    EXPECT_EQ(lines.Keys(), List<int>{Kind});
    EXPECT_EQ(lines.Get(Kind), Value);
    EXPECT_EQ(Guardians()[Tiger]->_i32AwakeStep, Step);
}

TEST_F(SpiritNewsTest, TransformsAreListedOnce) {
    auto list = std::make_unique<SP_SinSu_List>();
    // The first entry is stored; the second finds the key 30 in use and is logged.
    list->stTransformList[0].iIndex = list->stTransformList[1].iIndex = Transform;
    process->ReceiveSinsuList(*list);
    EXPECT_TRUE(HasLogged("Error Key : 30"));
}

TEST_F(SpiritNewsTest, TheLastGuardianCompletesItsSet) {
    SP_SinSu gained;
    gained.iType = SpiritKind::Guardian;
    for (const int guardian : {Tiger, Unknown, Crane}) {
        // Looked at before each message: neither Tiger alone nor the guardian without a row may
        // complete the set. Only Crane, the last one, does, which the check after the loop shows.
        EXPECT_TRUE(Game().listSinSu_SuJibAttain.Empty());
        gained.iSinsuIndex = guardian;
        process->ReceiveSinsu(gained);
    }
    EXPECT_EQ(Guardians().Keys(), (List<int>{Tiger, Crane}));
    EXPECT_EQ(Game().listSinSu_SuJibAttain, List<int>{Set});
}

TEST_F(SpiritNewsTest, EngravedLinesWaitForThePlayersDecision) {
    // The reference is kept over all messages, so the handlers must fill and empty this one object
    // and not put another in its place.
    const SinsungSaveData& waiting = *Game()._SinsungSaveData;
    // Some servers name transforms by the number of the request, or by another one.
    for (const int kind :
         {int{SpiritKind::Transform}, int{NatureRoll::Transform}, int{NatureRoll::TransformInAnswer}}) {
        SP_SinSung_Buyeo engraved;
        engraved.iType = kind;
        engraved.iSinsuIndex = Transform;
        engraved.dwSinsungInfo[3] = 6;
        process->ReceiveSinSungBuyeo(engraved);
        EXPECT_EQ(waiting.iIndex, Transform);
        EXPECT_EQ(waiting.SinsungType, enum_SinsungType::Transform);
        EXPECT_EQ(waiting.dwSinsungInfo[3], 6u);
        // The empty answer clears the waiting index. That also lets the next round show that its
        // own message has filled it again.
        process->ReceiveApplySinSungBuyeo({});
        EXPECT_EQ(waiting.iIndex, 0);
    }
}

TEST_F(SpiritNewsTest, TheLastCalledGuardianIsRemembered) {
    for (const int guardian : {Tiger, 0}) {
        // Locked by hand before each message, because the answer has to release it both for a call
        // and for a dismissal.
        Game()._SuhoLock = true;
        Calls(guardian);
        EXPECT_FALSE(Game()._SuhoLock);
        EXPECT_EQ(me->Arr_SummonSinSu[0].iSinSuID, guardian);
    }
    // After 12 and then 0 the slot holds 0, but the memory still holds 12: sending a guardian away
    // doesn't overwrite it.
    EXPECT_EQ(Game()._PlayData->_LastSuho, Tiger);
}

TEST_F(SpiritNewsTest, WhoMayNotTurnBackStaysTransformed) {
    TurnsInto(Transform);
    EXPECT_EQ(me->transformInfo->iTransformID, Transform);
    SP_SinSu_Summon refused;
    refused.iType = SpiritCall::TurnBack;
    // A result other than 0 refuses the request, so the transform stays 30 although the message
    // asks to turn back.
    refused.iResult = 1;
    process->ReceiveSinsuSummon(refused);
    EXPECT_EQ(me->transformInfo->iTransformID, Transform);
}

TEST_F(SpiritNewsTest, TransformsEndWithTheirTime) {
    TurnsInto(Transform);
    SP_UI_TIME_SETTING time;
    time._i32Type = time.OfTransform;
    time._i32Index = Transform;
    time._dwTime = 5000;
    process->ReceiveSinSuBuff(time);
    const auto& told = Game()._PlayData->TransformInfo;
    // The message counts in milliseconds and the record in seconds: 5000 becomes 5. Only the
    // difference is compared, as the start depends on when the test runs.
    EXPECT_FLOAT_EQ(told->_fEndTime - told->_fStartTime, 5);
    // The time in the message is still 5000, so it is the index 0 alone that ends the transform.
    time._i32Index = 0;
    process->ReceiveSinSuBuff(time);
    EXPECT_EQ(me->transformInfo->iTransformID, 0);
}

TEST_F(GuardianTimeTest, WhoLeavesWhenItsTimeIsUpSaysSo) {
    constexpr int Tiger = 12;
    _TextData_SinSuInfo guardian;
    TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Set(Tiger, &guardian);
    Game()._PlayData = std::make_shared<PlayData>();
    ShowToasts();
    SP_UI_TIME_SETTING time;
    time._i32Type = time.OfGuardian;
    // The round with time left comes first, so that no toast of the other round can be found in
    // it.
    for (const uint32_t left : {5000, 0}) {
        time._dwTime = left;
        // First the guardian's time is told, then index 0 says that it is gone. Gone with 5000
        // left means it was sent away, and gone with 0 means its time ran out.
        for (const int index : {Tiger, 0}) {
            time._i32Index = index;
            Game().networkProcess->ReceiveSinSuBuff(time);
        }
        EXPECT_EQ(IsTold("시간이 다 되어 돌아갔습니다."), left == 0) << "who sends it away knows";
    }
}
