// The armies of a castle in the older window: the panels that raise an army and join one.
#include "ui/older/OlderCastlesFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/OlderSiegeRecords.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Clans.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/castles/InfinitScroll_Mercenary.h"
#include "ui/older/castles/MercenaryRecruitAcceptCon.h"

namespace {
// Drives the two army panels of the older castle window by calling their click methods and feeding
// them server answers, then checks what they send, write and ask. SetUp puts the main castle into
// its recruiting state, with one clan owning the castle and another challenging it. A test then
// picks the player's clan with BeOf and opens a panel, and answers must come after that opening.
// Both panels show an army's people in one shared list, so what one panel leaves there can reach
// the other. Most dialogs are the shared question, which has to be closed before it can prove
// anything again.
class ArmyPanelsTest : public OlderCastlesFixture {
protected:
    static constexpr uint32_t Owner = Own, Challenger = Other, Another = 50; // clans; the player can be of any
    // These travel as numbers in iRequestMercenary, so their order matters: 0 leaves the player
    // free to apply, 1 turns the row's text into the offer to cancel, 2 makes the client note
    // which side has taken him.
    enum { NotAsked, Applied, Admitted }; // what has become of the player's request to join an army

    void SetUp() override {
        OlderCastlesFixture::SetUp();
        army = window->InfinitScroll_Mercenary;
        recruit = window->MercenaryRecruitContainer;
        volunteer = window->MercenaryVolunteerContainer;
        Game().castleSieges.Set(Type::MainCastle, {State::MercenaryRecruit});
        Castle(City, Owner, JustTaken, Challenger);
        // Looked up after Castle() has made the record. The pointer is shared with the game's own
        // table, so a change made through it is what the panels read.
        castle = Game().dic_Castle[City];
        castle->m_MunpaSimpleInfo_Challenge.strName = "현무회";
        // High enough to join an army: the cases in OthersJoinAnArmy refuse the player at 99 and
        // accept him at 100.
        me->level = 100;
    }
    // The panel is opened directly instead of through the window's tab, so the window's current
    // type has to be set by hand first.
    void OpenToRaise() {
        window->CastleUIType = enum_CastleUIType::MercenaryRecruit;
        recruit->Open(City);
    }
    void OpenToJoin() {
        window->CastleUIType = enum_CastleUIType::MercenaryVolunteer;
        volunteer->Open(City, false);
    }
    // Whether the client has asked who is in the army. It may also have asked who wants to join.
    bool AsksForArmy() { return !SentAmongOthers<CP_MercenaryList>().Empty(); }
    // Fills the first places of the list and leaves the others empty; the shown head count comes
    // from the filled ones. Numbers run on from OwnUnique, so the player himself is first and
    // OwnUnique + 1 is somebody else. The result keeps its default, which means that there is an
    // army.
    void TellArmy(int people) {
        SP_MercenaryList list;
        list.iCastleID = City;
        list.iBounty_Coin = 5000;
        for (int i = 0; i < people; ++i) {
            list.m_MercenaryList[i].uUnique = OwnUnique + static_cast<uint32_t>(i);
            list.m_MercenaryList[i].strName = "백운";
        }
        Arrives(list);
    }
    // Serves for both situations without an army: none has been raised yet, or the one there was
    // has been dissolved.
    void TellNoArmy() {
        SP_MercenaryList none;
        none.iResult = SP_MercenaryList::NoArmy;
        none.iCastleID = City;
        Arrives(none);
    }

    // One row of the list of armies. Its clan, not its place in the packet, decides on which side
    // it is shown.
    static MercenaryRecruitList ArmyOf(uint32_t clan, int people, int request = NotAsked) {
        return {.iCastleID = City,
                .uMunpaUnique = clan,
                .iMercenaryCnt = people,
                .iBounty_Dia = 10,
                .iBounty_Coin = 20,
                .iRequestMercenary = request};
    }

    Ref<InfinitScroll_Mercenary> army;
    Ref<MercenaryRecruitContainer> recruit;
    Ref<MercenaryVolunteerContainer> volunteer;
    std::shared_ptr<class_CastleInfo> castle;
};
} // namespace

TEST_F(ArmyPanelsTest, AMasterRaisesOneArmyAfterTheOther) {
    BeOf(Another);
    OpenToRaise();
    EXPECT_TRUE(Sent().Empty()) << "his clan has no part in this war";
    BeOf(Challenger);
    OpenToRaise();
    EXPECT_TRUE(AsksForArmy());
    TellNoArmy();
    EXPECT_TRUE(recruit->Button_Type1_Recruit->TakesTouches);
    recruit->ClickMercenaryRecruit();
    EXPECT_TRUE(IsShown(question->CostInputContainer));
    // Closes the dialog, so that the next check for it can't be met by this one.
    question->ClickCancel();
    army->ListType = enum_MercenaryListType::Reward; // as another panel has left this list, which they share
    SP_CastleProcess raised;
    raised._i32Type = CastleAction::RaiseArmy;
    raised._i32CastleIndex = City;
    Arrives(raised);
    EXPECT_TRUE(AsksForArmy());
    // The button must offer disbanding although the type was left at Reward and no list of people
    // has arrived since the army was raised.
    army->ClickBotBtn();
    EXPECT_TRUE(IsShown(question)) << "he can disband it at once";
    question->ClickCancel();

    TellArmy(12);
    // The second number depends on the side: 150 for challengers here, 50 for the castle's owners
    // in the test of dismissals.
    EXPECT_EQ(army->Text_MercenaryCnt->GetText(), "의용대 인원 12 / 150");
    EXPECT_EQ(army->Text_Bounty_Coin->GetText(), "5,000");
    EXPECT_TRUE(army->Button_Type1_BotBtn->TakesTouches);
    TellNoArmy();
    recruit->ClickMercenaryRecruit();
    EXPECT_TRUE(IsShown(question)) << "after one army comes the next";
}

TEST_F(ArmyPanelsTest, LateAnswersForAnotherCastleDontChangeWhatIsShown) {
    BeOf(Challenger);
    OpenToRaise();
    TellArmy(12);
    SP_MercenaryList late;
    late.iCastleID = City + 1;
    // This answer has an empty list and no bounty. If its castle weren't compared, it would
    // replace the 5,000.
    Arrives(late);
    EXPECT_EQ(army->Text_Bounty_Coin->GetText(), "5,000");
    late.iResult = SP_MercenaryList::NoArmy;
    // The same for the other result: taken for this castle, it would bring back the part that
    // offers to raise an army.
    Arrives(late);
    EXPECT_FALSE(IsShown(recruit->RecruitCon)) << "here is an army";
}

TEST_F(ArmyPanelsTest, AListStaysFreshForAWhile) {
    BeOf(Challenger);
    OpenToRaise();
    EXPECT_TRUE(AsksForArmy());
    TellArmy(12);
    army->SetBotUI({}); // as when another panel has used the list
    // The bottom has just been emptied, so this opening has to fill it again from the stored list,
    // without an answer from the server.
    OpenToRaise();
    // Can read false because the earlier check has already taken the first request out of what was
    // sent.
    EXPECT_FALSE(AsksForArmy());
    EXPECT_EQ(army->Text_Bounty_Coin->GetText(), "5,000");
    Clock::Advance(21); // in seconds, after which the list is asked for again
    OpenToRaise();
    EXPECT_TRUE(AsksForArmy());
}

TEST_F(ArmyPanelsTest, OnlyTheMasterDismissesAndDisbands) {
    BeOf(Challenger);
    OpenToRaise();
    TellArmy(12);
    recruit->ClickListItem(99);
    EXPECT_FALSE(IsShown(question)) << "nobody has that number";
    // The second person of TellArmy, so a number that the list does have.
    recruit->ClickListItem(OwnUnique + 1);
    EXPECT_TRUE(IsShown(question));
    question->ClickConfirm();
    // Changes both clan and rank. The list is then sent again to have it drawn for the new role:
    // the limit becomes 50 for the owner's side, and the rank takes the button away.
    BeOf(Owner, MunpaMemberClass::ViceMaster);
    TellArmy(12);
    EXPECT_EQ(army->Text_MercenaryCnt->GetText(), "의용대 인원 12 / 50");
    EXPECT_FALSE(army->Button_Type1_BotBtn->TakesTouches);
    // Called directly, past the disabled button, to show that the handler checks the rank as well.
    recruit->ClickBreakUp();
    EXPECT_FALSE(IsShown(question));
}

TEST_F(ArmyPanelsTest, OthersJoinAnArmy) {
    OpenToJoin();
    Sent<CP_MercenaryRecruitList>();
    SP_MercenaryRecruitList armies;
    armies.m_MercenaryRecruitList[0] = ArmyOf(Owner, 3);
    armies.m_MercenaryRecruitList[1] = ArmyOf(Challenger, 4, Applied);
    Arrives(armies);
    const auto defenders = volunteer->ListItem_RecruitMunpa1, attackers = volunteer->ListItem_RecruitMunpa2;
    EXPECT_EQ(defenders->Text_Camp->GetText() + defenders->Text_RecruitCnt->GetText(), "수성3 / 50");
    EXPECT_EQ(attackers->Text_Camp->GetText() + attackers->Text_RecruitCnt->GetText(), "공성4 / 150");
    EXPECT_EQ(attackers->Text_Join->GetText(), "신청 취소");

    constexpr int No = ArmySide::Nobody, ForOwner = ArmySide::Owner;
    // Enemy and Ally are clans to which the player's clan stands in that relation. A 0 means none;
    // it is still entered as a key, but matches neither side.
    struct Case {
        int Level, Hired; // Hired: the side whose army has taken the player already
        uint32_t Clan, Enemy, Ally;
        bool CanApply;
    };
    // Each case tries the owner's army. Refused are a level of 99, a player already hired, an
    // enemy of the owner, an ally of the challengers and one of the challengers themselves. An
    // enemy of the challengers may join. So may a player without a clan, although the owner is
    // entered as an enemy: without a clan that doesn't count.
    for (const Case& now : {Case{99, No, 0, 0, 0, false},
                            {100, ForOwner, 0, 0, 0, false},
                            {100, No, Another, Owner, 0, false},
                            {100, No, Another, 0, Challenger, false},
                            {100, No, Challenger, 0, 0, false},
                            {100, No, Another, Challenger, 0, true},
                            {100, No, 0, Owner, 0, true}}) {
        SCOPED_TRACE(fmt::format("{} {} {} {} {}", now.Level, now.Hired, now.Clan, now.Enemy, now.Ally));
        me->level = now.Level;
        castle->iMyMercenary = now.Hired;
        BeOf(now.Clan);
        Game().dicEnemyMunpaData.Clear();
        // The record is null, so the panel can go by the key alone.
        Game().dicEnemyMunpaData.Set(now.Enemy, nullptr);
        Game().dicAllianceMunpaData.Clear();
        Game().dicAllianceMunpaData.Set(now.Ally, nullptr);
        defenders->ClickListItem();
        EXPECT_EQ(IsShown(question), now.CanApply);
        // The last two cases both expect the dialog. Left open by the first of them, it would make
        // the second pass even if nothing happened.
        question->Object().SetActive(false);
    }
}

TEST_F(ArmyPanelsTest, AnArmyAdmitsWhoHasApplied) {
    OpenToJoin();
    SP_MercenaryRecruitList armies;
    // The challengers' army is first in the packet and yet appears in the second row, which is the
    // attackers' place.
    armies.m_MercenaryRecruitList[0] = ArmyOf(Challenger, 4);
    Arrives(armies);
    // Drops what opening the panel has sent, so that the request read below comes from the
    // confirmation.
    Sent().Clear();
    volunteer->ListItem_RecruitMunpa2->ClickListItem();
    question->ClickConfirm();
    const auto request = Sent<CP_CastleProcess>();
    EXPECT_EQ(int{request._i32Type}, int{CastleAction::ApplyToArmy});
    // The third value names the clan whose army he wants to join.
    EXPECT_EQ(request._i32Value3, Challenger);
    SP_CastleProcess done;
    done._i32Type = CastleAction::ApplyToArmy;
    done._i32CastleIndex = City;
    Arrives(done);
    // The answer to his application makes the client ask for the armies again; the row's new text
    // follows from that list.
    Sent<CP_MercenaryRecruitList>();
    armies.m_MercenaryRecruitList[0].iRequestMercenary = Applied;
    Arrives(armies);
    EXPECT_EQ(volunteer->ListItem_RecruitMunpa2->Text_Join->GetText(), "신청 취소");
    armies.m_MercenaryRecruitList[0].iRequestMercenary = Admitted;
    Sent().Clear();
    Arrives(armies);
    // The client works this out itself: the row says Admitted, and its clan is the challengers'.
    // Knowing his side, it goes on to ask for that army's people.
    EXPECT_EQ(castle->iMyMercenary, ArmySide::Challenger);
    Sent<CP_MercenaryList>();
    TellArmy(2);
    EXPECT_TRUE(IsShown(army));

    // After the battle the army is dissolved, and a new one can be raised for the next battle.
    TellNoArmy();
    EXPECT_EQ(castle->iMyMercenary, ArmySide::Nobody) << "it exists no longer";

    // With this record empty, the row's clan can't be matched with the challengers, so not being
    // the owner's clan has to be enough.
    castle->m_MunpaSimpleInfo_Challenge = {};
    Arrives(armies);
    EXPECT_EQ(castle->iMyMercenary, ArmySide::Challenger) << "though the challengers aren't known yet";
}

TEST_F(ArmyPanelsTest, WhoHasJoinedSeesTheArmyAndThenItsReward) {
    // Decides what the panel asks for when it opens: the people of his own army instead of the
    // armies he could join.
    castle->iMyMercenary = ArmySide::Challenger;
    OpenToJoin();
    Sent<CP_MercenaryList>();
    TellArmy(2);
    EXPECT_EQ(army->Text_MercenaryCnt->GetText(), "의용대 인원 2 / 150");
    EXPECT_EQ(army->Text_MunpaName->GetText(), "현무회");
    army->ClickBotBtn();
    EXPECT_TRUE(IsShown(question));
    question->ClickConfirm();
    EXPECT_EQ(int{Sent<CP_CastleProcess>()._i32Type}, int{CastleAction::LeaveArmy});

    // After the battle, those who have fought take their reward once.
    Game().castleSieges.Set(enum_CastleType::MainCastle, {enum_CastleState::Peace});
    // In peace the same opening asks for the rewards instead.
    OpenToJoin();
    Sent<CP_MercenaryRewardList>();
    SP_MercenaryRewardList rewards;
    rewards.iCastleID = City;
    rewards.m_MercenaryRewardList[0].uUnique = OwnUnique;
    // iMyReard is still 0 here, so the button has nothing to offer even though the player is in
    // the list.
    Arrives(rewards);
    army->ClickBotBtn();
    EXPECT_FALSE(IsShown(question)) << "nothing is left to take";
    rewards.iMyReard = 1;
    rewards.iCastleID = 2; // the castle that was shown before
    Arrives(rewards);
    army->ClickBotBtn();
    EXPECT_FALSE(IsShown(question));
    rewards.iCastleID = City;
    Arrives(rewards);
    army->ClickBotBtn();
    EXPECT_TRUE(IsShown(question));
    // The reward list is still fresh and the question wasn't confirmed, so nothing may have been
    // sent.
    OpenToJoin();
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(ArmyPanelsTest, WhoLooksAtArmiesAsTheyCloseStaysThere) {
    window->Open();
    window->ClickMainTab(ToInt(enum_CastleUIType::MercenaryVolunteer));
    Schedule(Type::MainCastle, State::War, Now() + 900);
    EXPECT_TRUE(window->CastleUIType == enum_CastleUIType::MercenaryVolunteer);
    EXPECT_TRUE(IsShown(window->MercenaryVolunteerContainer->Text_None));
}

TEST_F(ArmyPanelsTest, AListThatWasAskedForBecauseOfAnotherCastleChangesNothing) {
    window->Open();
    window->ClickMainTab(ToInt(enum_CastleUIType::MercenaryVolunteer));
    SP_MercenaryRecruitList armies;
    armies.m_MercenaryRecruitList[0] = ArmyOf(Owner, 3);
    Arrives(armies);
    const auto defenders = volunteer->ListItem_RecruitMunpa1;
    ASSERT_TRUE(IsShown(defenders));
    // No row in this answer names a castle, so it can't be read as "no armies here" and the row
    // has to stay.
    Arrives(SP_MercenaryRecruitList());
    EXPECT_TRUE(IsShown(defenders)) << "it has no word about this castle";
    Schedule(Type::MainCastle, State::WarWait, Now() + 900);
    // The very list that showed the row before. Now the castle's state decides, not the data.
    Arrives(armies);
    EXPECT_FALSE(IsShown(defenders)) << "nobody can join any more";
}

TEST_F(ArmyPanelsTest, VolunteersCantBeAnsweredOnceRecruitingIsOver) {
    BeOf(Challenger);
    window->Open();
    window->ClickMainTab(ToInt(enum_CastleUIType::MercenaryRecruit));
    TellArmy(1);
    recruit->ClickRequestList();
    SP_Mercenary_RequestList volunteers;
    volunteers.iCastleID = City;
    volunteers.m_MercenaryRequestList[0].charUnique = OwnUnique + 1;
    Arrives(volunteers);
    const auto& accept = recruit->MercenaryRecruitAcceptCon->list_ListItem_MercenaryRequest[0]->Button_Accept;
    EXPECT_TRUE(accept->TakesTouches);
    // No packet follows: the change of state by itself has to switch off buttons that are already
    // on the screen.
    Schedule(Type::MainCastle, State::WarWait, Now() + 900);
    EXPECT_FALSE(accept->TakesTouches);
    EXPECT_FALSE(army->Button_Type1_BotBtn->TakesTouches) << "nor can the army be disbanded";
}

TEST_F(ArmyPanelsTest, ItsPeopleAreSortedByWhatCounts) {
    // Levels are 50, 90, 50 and contributions 0, 1, 2. By level that gives 1, then 0 and 2 in
    // their old order; by contribution, highest first, it gives 2, 1, 0.
    for (int i = 0; i < 3; ++i) {
        auto who = std::make_shared<class_MercenaryList>();
        who->iLevel = i == 1 ? 90 : 50;
        who->iContribution = i;
        who->strName = std::to_string(i);
        Game().dic_Mercenary.Ensure(City).Add(i, who);
    }
    // Fills the list anew and reads the names from the top, skipping hidden spare rows. The type
    // passed is the same each time, so a different order comes from the castle's state.
    const auto order = [&] {
        army->ScrollListSet(City, enum_MercenaryListType::Recruit);
        std::string names;
        for (const auto& item : army->List_Mercenary->list_ListItem)
            if (IsShown(item)) names += item.As<ListItem_Mercenary>()->Text_Name->GetText();
        return names;
    };
    army->Object().SetActive(true); // as a panel does that shows it
    BeOf(Owner);
    EXPECT_EQ(order(), "102") << "their level, equal ones as they came";
    Game().castleSieges.Set(enum_CastleType::MainCastle, {enum_CastleState::War});
    EXPECT_EQ(order(), "210") << "what they have done";
    BeOf(Another);
    // Called for its effect: for a clan without a part in this war, filling the list hides it.
    order();
    EXPECT_FALSE(army->Object().ActiveSelf());
}
