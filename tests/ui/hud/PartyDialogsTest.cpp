// Dialogs about parties: invitations, requests to join, and setting up a party.
#include "ui/hud/OnScreenFixture.h"

#include "game/Settings.h"
#include "game/records/SocialRecords.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Party.h"

namespace {
using Kind = enum_UICon;
using PartyDialogsTest = OnScreenFixture;
} // namespace

// Goes through pairs of settings for a friend and a stranger. The refusal is looked at before the
// approval: with strangers refused, a stranger is declined even if all are approved. An unknown
// approval leads to the question, while an unknown refusal declines. Either the dialog opens and
// nothing is sent, or an answer goes out and no dialog is seen.
TEST_F(PartyDialogsTest, SettingsAnswerInvitations) {
    auto known = std::make_shared<FriendData_New>();
    known->strName = "벗";
    Game().dic_Friend_New.Set(9, known);
    using enum Settings::Refusal;
    using enum Settings::Approval;
    constexpr uint32_t Unknown = 3; // a number that means nothing in either setting
    // Stands for no packet at all, in contrast to the two answers that the settings can send by
    // themselves.
    constexpr int Asks = -1, Yes = PartyAction::AcceptInvitation, No = PartyAction::DeclineInvitation;
    struct Case {
        uint32_t Refusal, Approval;
        const char* Name;
        int Answer;
    };
    const Case cases[] = {
        {RefusesNobody, OfNobody, "벗", Asks},
        {RefusesNobody, OfFriendsAndClan, "벗", Yes},
        {RefusesNobody, OfFriendsAndClan, "남", Asks},
        {RefusesNobody, OfAll, "남", Yes},
        {RefusesNobody, Unknown, "벗", Asks},
        {RefusesStrangers, OfNobody, "벗", Asks},
        {RefusesStrangers, OfFriendsAndClan, "벗", Yes},
        {RefusesStrangers, OfAll, "남", No},
        {RefusesAll, OfAll, "벗", No},
        {Unknown, OfNobody, "남", No},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(fmt::format("{} {} {}", each.Refusal, each.Approval, each.Name));
        Settings::Alarm_AutoPartyInviteReject.Write(each.Refusal);
        Settings::Alarm_AutoPartyInviteApproval.Write(each.Approval);
        manager->ConfirmWin_Party(PartyUIState::PartyInvitedResponse, each.Name, 0);
        App::RunFrames(5);
        EXPECT_EQ(manager->IsUIConActive(Kind::UICon_ConfirmWin_Party), each.Answer == Asks);
        if (each.Answer != Asks)
            EXPECT_EQ(Sent<CP_Party>().iType, each.Answer);
        else
            EXPECT_TRUE(Sent().Empty());
        // Each case needs a fresh start, or it would find the dialog or the packet of the one
        // before. Clearing comes last, so that anything sent by closing is dropped too.
        manager->AllUIClose(false);
        Sent().Clear();
    }
}

TEST_F(PartyDialogsTest, SettingUpAPartyTakesItsTime) {
    manager->ConfirmWin_Party(PartyUIState::PartyJoinRequest, "벗", 0);
    auto dialog = Shown<UICon_ConfirmWin_Party>(Kind::UICon_ConfirmWin_Party);
    // Whoever asks to join can only wait or take it back, so there is nothing to confirm.
    EXPECT_FALSE(dialog->Button_Type1_Confirm->ActiveSelf());
    Pass(8);
    // The window is used for something else, so the time limit of the question no longer counts.
    manager->ConfirmWin_Party(PartyUIState::PartySetting, "", 0);
    // Sixteen seconds have passed since the request was shown, more than the eleven after which an
    // unanswered invitation is declined in the next test.
    Pass(8);
    EXPECT_TRUE(dialog->Object().ActiveSelf() && dialog->Checkmark_Member[2]->ActiveSelf());
    // Both choices differ from each other, so mixing up the two values in the packet would be
    // noticed: 3 places and sharing method 1.
    dialog->ClickMemberCnt(3);
    dialog->ClickShareMethod(1);
    dialog->ClickConfirm();
    const auto made = Sent<CP_Party>();
    EXPECT_EQ(std::tuple(made.iType, made.iVar1, made.iVar2), std::tuple(PartyAction::Make, 3, 1));
}

TEST_F(PartyDialogsTest, AQuestionThatNobodyAnswersIsRefusedOrTakenBack) {
    Game().SaveModeCheck = true; // the question is also shown while the battery is saved
    manager->ConfirmWin_Party(PartyUIState::PartyInvitedResponse, "벗", 0);
    Shown<UICon>(Kind::UICon_ConfirmWin_Party);
    Pass(11);
    Game().SaveModeCheck = false;
    const auto refused = Sent<CP_Party>();
    EXPECT_EQ(refused.iType, PartyAction::DeclineInvitation);
    EXPECT_EQ(std::string(refused.strName), "벗");
    manager->ConfirmWin_Party(PartyUIState::PartyJoinRequest, "벗", 0);
    Shown<UICon>(Kind::UICon_ConfirmWin_Party);
    // The refusal sent above may still count as waiting for its answer, so it is ended before the
    // back key is tried.
    Requests::EndAll(RequestEnd::Answered); // the back key does nothing while an answer is awaited
    manager->EscapeController();
    EXPECT_EQ(Sent<CP_Party>().iType, PartyAction::Withdraw) << "the back key takes it back, too";
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_Party));
}

TEST_F(PartyDialogsTest, MembersDontSetUpTheirParty) {
    // Set directly, without a member list from the server, because the role alone decides here.
    Game().PartyState_ = PartyState::PartyMember;
    manager->ConfirmWin_Party(PartyUIState::PartySetting, "", 0);
    App::RunFrames(5);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_Party));
}
