// The pop-ups of parties on the older screen.
#include "ui/older/OlderScreenTest.h"

#include "game/player/PlayData.h"
#include "protocol/Dungeons.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/older/dungeons/PartyDungeonConfirm.h"
#include "ui/older/social/PartyUIContainer.h"

using OlderPartiesTest = OlderScreenTest;

TEST_F(OlderPartiesTest, AnInvitationToAPartyWaitsForAWhile) {
    constexpr int UntilItEnds = 11 * 60; // frames
    PartyUIContainer& window = *root->PartyUIContainer_;
    window.Open(PartyUIState::PartyInvitedResponse, "임꺽정", 0);
    EXPECT_TRUE(window.Text_JoinMsg->GetText().starts_with("임꺽정 님이"));
    window.ClickConfirm();
    EXPECT_EQ(Sent<CP_Party>().iType, PartyAction::AcceptInvitation);
    // The same invitation once more, but now nobody answers. It has to close by itself within 660
    // frames, and without sending a refusal.
    window.Open(PartyUIState::PartyInvitedResponse, "임꺽정", 0);
    App::RunFrames(UntilItEnds);
    EXPECT_FALSE(IsShown(root->PartyUIContainer_)) << "nobody has answered";
    EXPECT_TRUE(Sent().Empty());
    window.Open(PartyUIState::PartyInvitedResponse, "임꺽정", 0);
    // Opened over an invitation whose time is already running. That countdown must not go on and
    // close the window in which the player types a name.
    window.Open(PartyUIState::PartyInvite, "", 0);
    App::RunFrames(UntilItEnds);
    EXPECT_TRUE(IsShown(root->PartyUIContainer_)) << "a name can be typed slowly";
}

TEST_F(OlderPartiesTest, TheOlderScreenAsksAboutPartiesInItsOwnWay) {
    PartyTabUIContainer& party = *manager->BaseScreenUI_->PartyTabUIContainer_;
    // The switch comes first, because PartyProcess belongs to the shared party tab, and the state
    // of the older screen decides where its question appears.
    root->ClickOlderScreen();
    party.PartyProcess(PartyAction::Invite, "임꺽정");
    App::RunFrames(5);
    EXPECT_TRUE(IsShown(root->PartyUIContainer_));
    party.PartyProcess(PartyAction::TakeBack, "임꺽정");
    EXPECT_FALSE(IsShown(root->PartyUIContainer_)) << "he has taken it back";
    root->ClickOlderScreen(); // switches the older screen off again
    // With the older screen off, Open is called directly. It turns a mere member away by itself,
    // so the window stays hidden.
    Game().PartyState_ = PartyState::PartyMember;
    root->PartyUIContainer_->Open(PartyUIState::PartySetting, "", 0);
    EXPECT_FALSE(IsShown(root->PartyUIContainer_)) << "only the leader sets it up";
}

TEST_F(OlderPartiesTest, ADungeonBeginsWhenTheWholePartyIsReady) {
    PartyDungeonConfirm& check = *root->PartyDungeonConfirm_;
    constexpr uint32_t Me = 4, Mate = 5;
    constexpr int Dungeon = 3;
    // The list of members carries only numbers, so the player must have one that is found in it.
    Game()._PlayData->CharUnique = Me;
    Game().PartyState_ = PartyState::PartyLeader;
    SP_PARTYDUNGEON packet;
    packet.iPartyDungeonIndex = Dungeon;
    packet.stMemberInfo[0].dwCharunique = Me;
    packet.stMemberInfo[1].dwCharunique = Mate;
    check.SetDunsoenInfo(packet);
    EXPECT_FALSE(check.ReadyButton->TakesTouches) << "the other isn't ready";
    // Only the mate's mark changes between the two packets. The leader's own iReady stays 0 in
    // both, so the button waits for the others and not for the leader.
    packet.stMemberInfo[1].iReady = 1;
    check.SetDunsoenInfo(packet);
    EXPECT_TRUE(check.ReadyButton->TakesTouches);
    // For the leader this button starts the dungeon, and the request carries the index that came
    // with the packet.
    check.ReadyButtonClick();
    EXPECT_EQ(Sent<CP_PARTYDUNGEON>().iPartyDungeonIndex, Dungeon);
}
