// Dialogs of dungeons: who is ready, what was won, and where the player goes next.
#include "ui/items/ItemsFixture.h"

#include "ChangedForNow.h"
#include "ItemNumbers.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/state/DungeonVisits.h"
#include "game/state/OwnState.h"
#include "protocol/Dungeons.h"
#include "protocol/Events.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_Define.h"
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"
#include "ui/dungeons/UICon_Confirm_PartyDungeon.h"
#include "ui/dungeons/UICon_Confirm_PartyDungeon_ResultCount.h"
#include "ui/dungeons/UICon_Confirm_ReadyMessage.h"
#include "ui/dungeons/UICon_Confirm_WaveDungeonCardList.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"

namespace {
using Kind = enum_UICon;

// Plays through the dialogs around dungeons: the question whether one is ready, results and
// rewards of a party, the tower, and the cards between waves. Each test opens its dialog through
// the manager, mostly several times, as a dialog that is shown again must not keep timers or
// contents of the time before. What matters is when something happens, so the tests look shortly
// before and shortly after the moment, and compare the requests sent in between.
class DungeonDialogsTest : public ItemsFixture {};
} // namespace

TEST_F(DungeonDialogsTest, WhoIsNotReadyInTimeIsNot) {
    // Gathers every answer in order, so one given twice would be seen as well as one that is
    // missing.
    List<int> answers;
    const auto ask = [&] {
        manager->ConfirmWin_ReadyMessage([&](int answer) { answers.Add(answer); }, "길동", 1, 3);
        return Shown<UICon_Confirm_ReadyMessage>(Kind::UICon_Confirm_ReadyMessage);
    };
    auto question = ask();
    EXPECT_EQ(question->text_BossName_Difficulty->GetText(), "산적 두목 막쇠 : 어려움");
    // The bar is half empty after 5 seconds, so the question lasts about 10. The 6 seconds that
    // follow lead past its end.
    Pass(5);
    EXPECT_NEAR(question->Image_ResponsFill->FillAmount(), 0.5, 0.05);
    EXPECT_TRUE(answers.Empty());
    Pass(6);
    EXPECT_EQ(answers, List<int>{ReadyAnswer::NotReady});
    EXPECT_FALSE(IsShown(question));

    question = ask();
    question->Accept();
    // Longer than the question lasts. A timer that went on after the answer would add a second
    // one.
    Pass(11);
    EXPECT_EQ(answers, (List<int>{ReadyAnswer::NotReady, ReadyAnswer::Ready}))
        << "an accepted question says nothing more";
    ask();
    // The back key counts as a refusal and is told at once, without waiting for the time to run
    // out.
    manager->EscapeController();
    EXPECT_EQ(answers, (List<int>{ReadyAnswer::NotReady, ReadyAnswer::Ready, ReadyAnswer::NotReady}))
        << "the leader waits for everybody";
}

TEST_F(DungeonDialogsTest, APartyDungeonShowsWhatItBrings) {
    manager->Confirm_PartyDungeonClearCheck(
        SUCCESS, RewardThings::Of(List<int>{UpgradeStone, 0, GuardingCharm}, List<int>{2, 0, 7}));
    const auto result = Shown<UICon_Confirm_PartyDungeon>(Kind::UICon_Confirm_PartyDungeon);
    EXPECT_TRUE(IsShown(result->ItemIcon_Parant[1]));
    EXPECT_FALSE(IsShown(result->ItemIcon_Parant[2])) << "nothing stands for the empty place between them";
    // The third thing moves up to icon 1 and must bring its own count of 7 along, not the 0 of the
    // empty place.
    EXPECT_EQ(result->Text_Cnts[1]->GetText(), "X     7");
    // Things are handed over here too, but after a failure they must stay hidden, and the icons of
    // the success before must go.
    result->Confirm_PartyDungeon(ENUM_ALL_ERROR_FAILED, RewardThings::Of(List<int>{UpgradeStone}, List<int>{2}));
    EXPECT_FALSE(IsShown(result->ItemIcon_Parant[0]));
}

TEST_F(DungeonDialogsTest, RewardsOfAPartyDungeonCostTickets) {
    constexpr int Ticket = UpgradeStone; // any other item would do
    TextData_Define& defines = TextDataHolder::GetTextData_Define();
    const ChangedForNow ticket(defines._i32Party_Dungeon_TicketID, Ticket);
    // No more than 10 can be chosen at once, which the case with 12 tickets runs into.
    const ChangedForNow mostTickets(defines._i32Party_Dungeon_ResultCount, 10);
    const auto tickets = OwnSome(Ticket, 5);
    using Window = UICon_Confirm_PartyDungeon_ResultCount;
    LeftPartyDungeon& left = OwnState<LeftPartyDungeon>();
    left._i32_ID = 1;
    const struct {
        int Difficulty, Tickets; // Difficulty is also the number of tickets that a reward costs
        float Most;
    } cases[] = {{1, 5, 5}, {2, 5, 2}, {3, 5, 1}, {3, 2, 1}, {1, 12, 10}, {2, 11, 5}};
    // The most is the tickets divided by the price of a reward, rounded down: 5 tickets at 2 each
    // give 2, and 11 give 5. With 12 tickets at 1 each the limit of 10 holds. With 2 tickets at a
    // price of 3 the slider still ends at 1, but the text says that tickets are missing.
    for (const auto& each : cases) {
        left._i32_Difficulty = each.Difficulty;
        // Changes the one stack in place, so earlier cases leave no further tickets behind.
        tickets->qtx = each.Tickets;
        manager->Confirm_PartyDungeonResultCount();
        const auto shown = Shown<Window>(Kind::UICon_Confirm_PartyDungeon_ResultCount);
        EXPECT_EQ(shown->_SliderCon->Max(), each.Most);
        EXPECT_EQ(shown->_Icon_Ticket->UpOrCnt, each.Difficulty);
        const bool waits = Contains(shown->Text_Tickets->GetText(), "입장권이 부족합니다");
        EXPECT_EQ(waits, each.Tickets < each.Difficulty);
    }
    const auto window = manager->Find<Window>(Kind::UICon_Confirm_PartyDungeon_ResultCount);
    // Goes from one reward to two. The last case has left a price of 2 and 11 tickets, so there is
    // room for it.
    window->ClickPlus();
    EXPECT_EQ(window->_Text_Count[1]->GetText(), "X     12") << "two rewards, each with six of this thing";
    Sent().Clear();
    window->ClickApply();
    EXPECT_EQ(int(Sent<CP_PARTY_DUNGEON_REWARD>().i32Count), 2);
    EXPECT_FALSE(IsShown(window)) << "rewards are taken once";

    // All tickets count, in whatever stacks they lie, but for locked ones.
    left._i32_Difficulty = 1;
    // Stacks of 2 and 3 make 5 tickets. With the locked stack of 4 it would be 9.
    tickets->qtx = 2;
    OwnSome(Ticket, 3);
    OwnSome(Ticket, 4)->itemLock = ItemLock::Lock;
    manager->Confirm_PartyDungeonResultCount();
    EXPECT_EQ(Shown<Window>(Kind::UICon_Confirm_PartyDungeon_ResultCount)->_SliderCon->Max(), 5);
}

TEST_F(DungeonDialogsTest, TheTowerGoesOnByItself) {
    BringMainScreen();
    using Window = UICon_Confirm_InfinityTower;
    constexpr int Floor = 12, FloorOfLord = 10;
    GameMain& game = Game();
    game.icur_Floor = Floor;
    game.imax_Floor = 30;
    game.icurrent_Count = 2;
    me->level = 60;
    // Shows a result with one thing and an empty place, and 12345 points of experience. The
    // entries left and the floor are taken from the game, so they have to be set before.
    const auto show = [&](int result) {
        manager->Confirm_InfityTower_Result(result, RewardThings::Of(List<int>{Potion, 0}, List<int>{3, 0}), 12345);
        return Shown<Window>(Kind::UICon_Confirm_InfinityTower);
    };
    const auto result = show(Window::Cleared);
    EXPECT_EQ(result->_Text_EXP->GetText(), "12,345");
    EXPECT_TRUE(IsShown(result->_Btn_Next) && IsShown(result->_Btn_Quit));
    Sent().Clear();
    // Even well past the time to read, nothing is sent as long as the player hasn't asked to keep
    // going.
    Pass(Window::SecondsToRead + 3);
    EXPECT_TRUE(Sent().Empty());

    // From here on the dialog acts by itself once its time is over.
    Preferences().SetInt("InfinityTower_KeepGoing", 1);
    const struct {
        int Result, Entries, Action;
    } cases[] = {{Window::Cleared, 2, TowerAction::Next},
                 {Window::Failed, 2, TowerAction::Again},
                 {Window::Cleared, 0, TowerAction::Leave}};
    // With entries left, a victory leads to the next floor and a defeat to another try. Without
    // entries even a victory leads out of the tower.
    for (const auto& each : cases) {
        game.icurrent_Count = each.Entries;
        show(each.Result);
        Sent().Clear();
        // Stops right at the time to read, when nothing may be sent yet. Two more seconds must be
        // enough for the request.
        Pass(Window::SecondsToRead);
        EXPECT_TRUE(Sent().Empty());
        Pass(2);
        const auto request = Sent<CP_INFINITYTOWER_ENTER>();
        // The floor sent is the current one in all three cases, even for the next floor: the
        // action alone tells where to go.
        EXPECT_EQ(std::pair(int(request.i32SelectFloor), int(request.iType)), std::pair(Floor, each.Action));
        // Ends the request as an answer would, so the next case doesn't begin with one still open.
        Requests::EndAll(RequestEnd::Answered);
    }
    game.icurrent_Count = 2;
    game.icur_Floor = FloorOfLord;
    show(Window::Cleared);
    Sent().Clear();
    // On a lord's floor the dialog waits shorter by the time of the triumph, which is why the
    // request comes earlier here than on floor 12.
    Pass(Window::SecondsToRead - Window::TriumphSeconds()); // the lord's fall was shown already
    EXPECT_TRUE(Sent().Empty());
    Pass(2);
    EXPECT_EQ(Sent<CP_INFINITYTOWER_ENTER>().iType, TowerAction::Next);
    Requests::EndAll(RequestEnd::Answered);
}

TEST_F(DungeonDialogsTest, TheChosenCardClosesTheDialogUnlessTheNextWaveHasCome) {
    manager->Confirm_WaveDungeonCardList({1, 2, 3});
    const auto cards = Shown<UICon_Confirm_WaveDungeonCardList>(Kind::UICon_Confirm_WaveDungeonCardList);
    // The cards are locked at first, so a tap meant for the fight can't choose one. After a second
    // they are free.
    EXPECT_TRUE(IsShown(cards->Img_Lock));
    Pass(1);
    EXPECT_FALSE(IsShown(cards->Img_Lock));
    EXPECT_NE(cards->listItem_AbilityCards[0]->Text_Explain->GetText().find('\n'), std::string::npos);
    EXPECT_TRUE(IsShown(cards->listItem_AbilityCards[1]->_Obj_Effs[1]));
    Sent().Clear();
    ASSERT_TRUE(Tap(&cards->listItem_AbilityCards[1]->Object()));
    // The second card carries the number 2, and this number is sent, not its index 1.
    EXPECT_EQ(int(Sent<CP_WAVE_DUNGEON_CARD_SELECT>()._i32Index), 2);
    cards->PlaySelectAnimationsAndClose(2);
    // Stops in the middle of the closing, which takes more than 0.6 and at most 1.1 seconds, so
    // the new cards come while it still runs.
    Pass(0.3);
    manager->Confirm_WaveDungeonCardList({1, 2, 3});
    // Far longer than the old closing would have needed. It must have been given up when the new
    // cards came, or it would take them away before the player has chosen.
    Pass(2);
    EXPECT_TRUE(IsShown(cards)) << "the next wave has come meanwhile";
    EXPECT_FALSE(IsShown(cards->Img_Lock));
    // With no new wave in between, the same call does close the dialog, but only after its
    // animations: it is still there after 0.6 seconds and gone after 1.1.
    cards->PlaySelectAnimationsAndClose(2);
    Pass(0.6);
    EXPECT_TRUE(IsShown(cards));
    Pass(0.5);
    EXPECT_FALSE(IsShown(cards));
}
