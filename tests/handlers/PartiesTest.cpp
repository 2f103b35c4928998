// What the server tells of the own party: where its members are, and what becomes of a dungeon that it wants to enter.
#include "handlers/ScreenNewsTest.h"

#include "game/player/PlayData.h"
#include "game/records/SocialRecords.h"
#include "game/state/DungeonVisits.h"
#include "game/state/OwnState.h"
#include "map/MapManage.h"
#include "protocol/Dungeons.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/dungeons/UICon_Confirm_ReadyMessage.h"
#include "ui/hud/PartyTabUIContainer.h"

using PartyAnswersTest = ScreenNewsTest;

TEST_F(PartyAnswersTest, MembersOfThePartyAreFollowed) {
    Game().mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
    constexpr uint32_t Own = 7, Friend = 8, Stranger = 9;
    constexpr int Map = 1;
    Game()._PlayData = std::make_shared<PlayData>();
    Game()._PlayData->CharUnique = Own;
    const auto own = std::make_shared<PartyMember>(), other = std::make_shared<PartyMember>();
    Game().dicPartyMember = {{Own, own}, {Friend, other}};
    SP_PartyPos place;
    // Both coordinates travel in one number, each in its own bits, so they can be joined with an
    // or.
    place._poition = NarrowTile::X.Of(300) | NarrowTile::Y.Of(20);
    place._mapIndex = Map;
    // The stranger isn't in the dictionary of members, so his place must be taken without a record
    // to write it to.
    for (uint32_t who : {Own, Friend, Stranger}) {
        place.dwMemberUnique = who;
        process->ReceivePartyPos(place);
    }
    EXPECT_EQ(own->PosX, 0) << "the own place is known better";
    EXPECT_EQ(std::tuple(other->PosX, other->PosY, other->MapID), std::tuple(300, 20, Map));
}

TEST_F(PartyAnswersTest, ARefusedPartyDungeonTellsWhy) {
    // The second result gets no text in this test, which stands for errors that the table doesn't
    // explain.
    constexpr int ClosedToday = ENUM_ALL_ERROR_PARTY_DUNGEON_SET_OPEN_DAY, WithoutText = 7777; // results
    _TextData_ErrorMsg reason;
    reason._Str_msg = "오늘은 열리지 않는 무리 던전입니다.";
    TextDataHolder::GetTextData_ErrorMsg().m_dicTextData_ErrorMsg.Set(ClosedToday, &reason);
    ShowToasts();
    SP_PARTY_DUNGEON_SETTING answer;
    // The result with a text comes last. A toast that it leaves behind therefore can't spoil the
    // checks of the two silent ones.
    for (const auto& [result, tells] : {std::pair{0, false}, {WithoutText, false}, {ClosedToday, true}}) {
        answer.result = result;
        process->ReceivePartyDungeonSetting(answer);
        EXPECT_EQ(Toasts().Contains(reason._Str_msg), tells) << result;
    }
}

// --- The dungeon of a party: its leader asks everybody whether they come along

namespace {
// Plays the leader's question, the player's answer and the leader's withdrawal as separate steps,
// so that each test can leave one out or set the own part in the party first.
class AskedPartyTest : public PartyAnswersTest {
protected:
    // The dungeon that the leader asks for, its difficulty, and another dungeon.
    static constexpr int Asked = 3, Difficulty = 2, Elsewhere = 51;

    void Ask() {
        SP_PARTY_DUNGEON_CONFIRM question;
        question.i32PartyDungeonIndex = Asked;
        question.i32PartyDungeonDifficulty = Difficulty;
        process->ReceivePartyDungeonConfirm(question);
    }
    // The sent packets are emptied just before the button is pressed, so the next confirmation
    // that a test reads belongs to this answer.
    void Answer(int answer) {
        const auto question = Shown<UICon_Confirm_ReadyMessage>(enum_UICon::UICon_Confirm_ReadyMessage);
        Sent().Clear();
        answer == ReadyAnswer::Ready ? question->Accept() : question->Reject();
    }
    void Cancel() { process->ReceivePartyDungeonCancel({}); }
    // Returned by reference, so that a test can assign the part that the player has.
    PartyState& OwnPart() { return Game().PartyState_; }
};
} // namespace

TEST_F(AskedPartyTest, TheAnswerNamesTheAskedDungeon) {
    Ask();
    Answer(ReadyAnswer::Ready);
    const auto answer = Sent<CP_PARTY_DUNGEON_CONFIRM_RESULT>();
    EXPECT_EQ(answer.i32PartyDungeonIndex, Asked);
    EXPECT_EQ(answer.i32PartyDungeonDifficulty, Difficulty);
    EXPECT_EQ(answer.result, ReadyAnswer::Ready);
    // Accepting also marks the player as ready, which the next tests expect a cancel to undo only
    // for members of a party.
    EXPECT_TRUE(Game().networkMain->bDungeonReady);
}

TEST_F(AskedPartyTest, MembersStayWhereTheyAreWhenNobodyGoes) {
    for (const int answer : {ReadyAnswer::Ready, ReadyAnswer::NotReady}) {
        // Set again in each round, so that the second answer doesn't start from what the first one
        // left.
        Game().dungeonCurID = Elsewhere;
        OwnPart() = PartyState::PartyMember;
        Ask();
        Answer(answer);
        // The cancel must leave the player in dungeon 51 and not in the asked one, 3, whether he
        // had agreed or not.
        Cancel();
        EXPECT_EQ(Game().dungeonCurID, Elsewhere) << answer;
        EXPECT_FALSE(Game().networkMain->bDungeonReady) << answer;
    }
}

TEST_F(AskedPartyTest, ACallThatIsTakenBackIsDeclined) {
    OwnPart() = PartyState::PartyMember;
    Ask();
    // The window needs some frames to appear. The question is left open here, so the refusal found
    // below is sent by the cancel itself.
    App::RunFrames(Arrived);
    Sent().Clear();
    Cancel();
    EXPECT_EQ(Sent<CP_PARTY_DUNGEON_CONFIRM_RESULT>().result, ReadyAnswer::NotReady);
}

TEST_F(AskedPartyTest, WhoIsInNoPartyHasNothingToTakeBack) {
    OwnPart() = PartyState::None;
    Ask();
    Answer(ReadyAnswer::Ready);
    Cancel();
    // For somebody without a party the cancel is ignored, and the readiness from his answer stays.
    EXPECT_TRUE(Game().networkMain->bDungeonReady);
    EXPECT_EQ(Game().dungeonCurID, 0);
}

TEST_F(AskedPartyTest, WhoIsExpelledIsNoLongerAsked) {
    OwnPart() = PartyState::PartyMember;
    Ask();
    App::RunFrames(Arrived);
    // Checked first, as otherwise the last line would also hold if the window had never opened.
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_ReadyMessage));
    process->PartyProcess(PartyAction::Expel, "");
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_ReadyMessage));
}

TEST_F(AskedPartyTest, EverybodyLeavesWhenItsBossIsDead) {
    // The player is inside the dungeon from here on. Its number is needed again when he leaves.
    Game().dungeonCurID = Asked;
    Sent().Clear();
    SP_PARTY_DUNGEON_TALK talk; // nobody says anything in this dungeon, so everybody leaves at once
    talk.type = talk.BossIsDead;
    process->ReceivePartyDungeonTalk(talk);
    EXPECT_TRUE(Game().bpartyDungeon_Clear);
    // The news of the dead boss only makes the client ask to leave. The dungeon is left when the
    // server answers, below.
    ExpectSent<CP_PARTY_DUNGEON_OUT>();
    process->ReceivePartyDungeonOut({});
    // The number 3 is kept for afterwards, although the current dungeon is already back to 0.
    EXPECT_EQ(OwnState<LeftPartyDungeon>()._i32_ID, Asked);
    EXPECT_EQ(Game().dungeonCurID, 0);
    EXPECT_TRUE(OwnState<LeftPartyDungeon>().bPartyDungeonEndCheck);
}
