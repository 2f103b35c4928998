// Proposals of alliances between the own clan and another one.
#include "ui/clans/ClanFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/Notices.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "ui/clans/ListItem_Munpa_Alliance.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Party.h"

// Checks how a proposal from or to another clan reaches the player: as a question, as a dot on the
// tab, and as a row in the list. One proposal arrives as news, the whole list as a message of its
// own, and both carry the other clan's number, which the answer has to send back. Those who lead
// can accept or turn it down, while plain members just see it. The clan's window is opened first
// in each test, and the news comes afterwards.
class ClanProposalsTest : public ClanFixture {
protected:
    static constexpr uint32_t Tigers = 40;
    // The same window serves invitations to a party, so the two kinds of question can get in each
    // other's way.
    static constexpr enum_UICon QuestionWindow = enum_UICon::UICon_ConfirmWin_Party;

    // The clan "백호" asks for an alliance, or is asked.
    static void Happens(int news) {
        SP_Munpa_Alliance proposal;
        // The news alone tells the direction: WasAsked for a proposal of the other clan, HasAsked
        // for one of the own clan.
        proposal.iType = news;
        proposal.uTargetUnique = Tigers;
        proposal.name = "백호";
        Arrives(proposal);
    }
    // Opens the page with the proposals, and lists that of the clan "백호" there.
    Ref<ListItem_Munpa_Alliance> ListedFor(Rank rank) {
        MunpaInfoCon& clan = *OpenAs(rank).MunpaInfoCon;
        clan.ClickAllianceTab(MunpaInfoCon::Proposals);
        SP_Munpa_AllianceInfo all;
        // One slot is filled, and the others stay as they were made.
        all.MunpaList_Request[0].uMUnique = Tigers;
        all.MunpaList_Request[0].name = "백호";
        all.MunpaList_Request[0].i32Type = AllianceProposal::Received;
        Arrives(all);
        Asked(); // so that no request waits for an answer any more
        App::RunFrames(5);
        return First(clan);
    }
    // Needs the tab with the proposals to be open and its rows to be built, so callers run some
    // frames first.
    static Ref<ListItem_Munpa_Alliance> First(const MunpaInfoCon& clan) {
        return clan._InfinitScroll->list_ListItem[0].As<ListItem_Munpa_Alliance>();
    }
};

TEST_F(ClanProposalsTest, WhoLeadsIsAskedAtOnce) {
    OpenAs(Rank::ViceMaster);
    Happens(AllianceNews::WasAsked);
    // Takes away what opening the window and the news have sent, so that no earlier request stands
    // in the way of the answer.
    Asked();
    const auto question = Shown<UICon_ConfirmWin_Party>(QuestionWindow);
    ASSERT_TRUE(question);
    Sent().Clear();
    ASSERT_TRUE(Tap(question->Button_Type1_Confirm));
    EXPECT_EQ(int(Sent<CP_Munpa_Alliance>().iType), AllianceRequest::Accept);
}

TEST_F(ClanProposalsTest, TheQuestionWaitsForWhoeverWritesAName) {
    OpenAs(Rank::ViceMaster);
    // Puts the shared window on the screen as a party invitation before the proposal arrives.
    manager->ConfirmWin_Party(PartyUIState::PartyInvite, "", 0);
    const auto invitation = Shown<UICon_ConfirmWin_Party>(QuestionWindow);
    ASSERT_TRUE(invitation);
    Happens(AllianceNews::WasAsked);
    App::RunFrames(5);
    // The proposal must not take over the window, or a name being typed would be lost. Its purpose
    // is compared, since the window itself is the same for both.
    EXPECT_EQ(invitation->Question.What, PartyUIState::PartyInvite);
}

TEST_F(ClanProposalsTest, ADotTellsOfThem) {
    const MunpaInfoCon& clan = *OpenAs(Rank::ViceMaster).MunpaInfoCon;
    Happens(AllianceNews::WasAsked);
    // The dot is driven by badge news, which is told here separately from the proposal.
    Notices::BadgeSync(BadgeNews::AllianceRequest);
    EXPECT_TRUE(IsShown(clan._obj_Badge_Parent_Alliance));
}

TEST_F(ClanProposalsTest, TheyAreAnsweredInTheListToo) {
    const auto row = ListedFor(Rank::ViceMaster);
    EXPECT_EQ(row->Text_Munpa_Name->GetText(), "백호") << "the open list shows them, too";
    // No answer from the server arrives between the two presses, so the row stays and both of its
    // buttons can be tried.
    for (const auto& [button, type] : {std::pair(row->Button_Munpa, AllianceRequest::Accept),
                                       {row->Button_Munpa_Cancel, AllianceRequest::TurnDown}}) {
        Sent().Clear();
        ASSERT_TRUE(Tap(&button->Object()));
        const auto answer = Sent<CP_Munpa_Alliance>();
        // Checks the clan's number as well as the kind of answer, since a reply with the wrong
        // number would go to another clan.
        EXPECT_EQ(std::pair(int{answer.iType}, uint32_t{answer.uTargetUnique}), std::pair(int{type}, Tigers));
    }
}

TEST_F(ClanProposalsTest, PlainMembersOnlySeeThem) {
    const auto row = ListedFor(Rank::Member);
    EXPECT_EQ(row->Text_Munpa_Name->GetText(), "백호");
    // Fails if even one of the two buttons can be pressed.
    EXPECT_FALSE(row->Button_Munpa->TakesTouches || row->Button_Munpa_Cancel->TakesTouches);
}

TEST_F(ClanProposalsTest, TheOwnOnesAreListedAtOnce) {
    MunpaInfoCon& clan = *OpenAs(Rank::ViceMaster).MunpaInfoCon;
    clan.ClickAllianceTab(MunpaInfoCon::Proposals);
    // No list from the server follows, so the row has to be made from this news alone.
    Happens(AllianceNews::HasAsked);
    App::RunFrames(2);
    EXPECT_EQ(First(clan)->Text_Munpa_Name->GetText(), "백호");
}
