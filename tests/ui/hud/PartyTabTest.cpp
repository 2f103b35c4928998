// The party in the tracker of the main screen.
#include "ui/maps/MapScreenTest.h"

#include "engine/ui/Slider.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "tables/ResultCodes.h"
#include "ui/hud/ListItem_PartyList.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

class PartyTabTest : public MapScreenTest {};

TEST_F(PartyTabTest, ThePartyTabShowsMembersAndOffersWhatTheirRoleAllows) {
    PartyTabUIContainer& tab = *screen->PartyTabUIContainer_;
    PartyMemberInfo members[5];
    for (uint32_t i = 0; i < 5; ++i) {
        members[i].charunique = i + 1;
        members[i].fieldunique = 100 + i;
        members[i].charJob = 2;
        members[i].fHp = 50;
    }
    members[2].charunique = 0; // an empty place
    tab.SetPartyMemberInfo(members, 0);
    EXPECT_EQ(tab.PartyState_, PartyState::PartyLeader);
    EXPECT_EQ(tab.curMemberCnt, 4);
    EXPECT_FALSE(tab.Button_PartyControl->ActiveSelf()); // full
    EXPECT_NE(tab.ListItem_PartyList_[0]->Text_LeaveOrBen->GetText(),
              tab.ListItem_PartyList_[1]->Text_LeaveOrBen->GetText());
    EXPECT_EQ(Game().dicPartyMember[2]->HP, 0.5f);
    tab.SetPartyInfo(2, PartyNews::LifeAndMana, 80, 30);
    EXPECT_NEAR(tab.ListItem_PartyList_[1]->Bar_HP->Value(), 0.8f, 1e-5);
    EXPECT_NEAR(tab.ListItem_PartyList_[1]->Bar_MP->Value(), 0.3f, 1e-5);
    tab.ListItem_PartyList_[1]->ClickLeave();
    EXPECT_EQ(Sent<CP_Party>().iType, PartyAction::Expel);

    std::swap(members[0].charunique, members[1].charunique);
    tab.SetPartyMemberInfo(members, 0);
    EXPECT_EQ(tab.PartyState_, PartyState::PartyMember);
    tab.ListItem_PartyList_[0]->ClickLeave();
    EXPECT_TRUE(Sent().Empty());
    tab.PartyResult(0, PartyAction::Leave, 0, "", 0, 0);
    EXPECT_EQ(tab.PartyState_, PartyState::None);
    EXPECT_TRUE(Game().dicPartyMember.Empty());
}

TEST_F(PartyTabTest, TwoWithoutAPartyCanFoundOne) {
    PartyTabUIContainer& tab = *screen->PartyTabUIContainer_;
    tab.PartyJoinAsk("임꺽정");
    EXPECT_EQ(Sent<CP_Party>().iType, PartyAction::Apply);
    tab.PartyResult(ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER, PartyAction::Apply, 0, "", 0, 0);
    Shown<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1)->Click_RightBtn();
    EXPECT_EQ(Sent<CP_Party>().iType, PartyAction::Make);
    tab.PartyResult(0, PartyAction::Make, 0, "", 4, 0);
    const CP_Party invitation = Sent<CP_Party>();
    EXPECT_EQ(std::pair(int{invitation.iType}, std::string(invitation.strName)),
              std::pair(int{PartyAction::Invite}, std::string("임꺽정")));
}

TEST_F(PartyTabTest, AnInvitationWithoutAnAnswerIsTakenBack) {
    PartyTabUIContainer& tab = *screen->PartyTabUIContainer_;
    tab.PartyResult(0, PartyAction::Invite, 0, "임꺽정", 1, 0);
    EXPECT_TRUE(tab.InviteControl->ActiveSelf());
    App::RunFrames(99, 0.1);
    EXPECT_TRUE(Sent().Empty());
    App::RunFrames(3, 0.1);
    const CP_Party taken = Sent<CP_Party>();
    EXPECT_EQ(taken.iType, PartyAction::TakeBack);
    EXPECT_EQ(std::string(taken.strName), "임꺽정");
    EXPECT_FALSE(tab.InviteControl->ActiveSelf());

    tab.PartyResult(0, PartyAction::Invite, 0, "임꺽정", 1, 0);
    tab.PartyResult(0, PartyAction::TakeBack, 0, "", 0, 0); // answered
    App::RunFrames(120, 0.1);
    EXPECT_TRUE(Sent().Empty());
}
