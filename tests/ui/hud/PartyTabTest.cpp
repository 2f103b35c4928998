// The party in the tracker of the main screen.
#include "ui/maps/MapScreenTest.h"

#include "engine/ui/Slider.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/PartyActions.h"
#include "ui/hud/ListItem_PartyList.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/quests/QuestTapCon.h"

// Feeds packets of the server to the main screen and compares the stored party, the rows of the
// tracker and the packets sent back. The member list sets the player's role by its first place and
// is merged with what is already known about each member. Later packets change single values,
// names or the state of an invitation. The player is character 1, so he leads if that number comes
// first.
class PartyTabTest : public MapScreenTest {
protected:
    static constexpr uint32_t Own = 1, Other = 2; // characters

    // The server's answer to a request. For a new party the value is the number of places, for an invitation the other
    // player's class.
    void Result(int action, const std::string& name = "", int value = 0) {
        // Sent through the same way as a real packet, so the state and the tab are both updated by
        // the handler.
        SP_Party answer;
        answer.iType = action;
        answer.strName = name;
        answer.iVar1 = value;
        Arrives(answer);
    }
};

TEST_F(PartyTabTest, ThePartyTabShowsMembersAndOffersWhatTheirRoleAllows) {
    PartyTabUIContainer& tab = *screen->PartyTabUIContainer_;
    SP_Party_MemberInfo party;
    auto& members = party.PartyMemberInfo;
    // Fills all four places, with the player in the first one, which makes him the leader. Life
    // comes in percent: 50 is stored as 0.5.
    for (uint32_t i = 0; i < members.size(); ++i) {
        members[i].charunique = Own + i;
        members[i].fieldunique = 100 + i;
        members[i].charJob = 2;
        members[i].fHp = 50;
    }
    Arrives(party);
    EXPECT_EQ(Game().PartyState_, PartyState::PartyLeader);
    EXPECT_EQ(Game().curMemberCnt(), 4);
    EXPECT_FALSE(tab.Button_PartyControl->ActiveSelf()) << "a party takes four";
    EXPECT_NE(tab.ListItem_PartyList_[0]->Text_LeaveOrBen->GetText(),
              tab.ListItem_PartyList_[1]->Text_LeaveOrBen->GetText());
    EXPECT_EQ(Game().dicPartyMember[Other]->HP, 0.5f);
    // Life and mana travel in different fields, 80 in iValue and 30 in fValue. Both are divided by
    // 100 for the gauges, and the stored member must follow as well.
    SP_Party_Info news;
    news.dwMemberUnique = Other;
    news.iType = PartyNews::LifeAndMana;
    news.iValue = 80;
    news.fValue = 30;
    Arrives(news);
    EXPECT_NEAR(tab.ListItem_PartyList_[1]->Bar_HP->Value(), 0.8f, 1e-5);
    EXPECT_NEAR(tab.ListItem_PartyList_[1]->Bar_MP->Value(), 0.3f, 1e-5);
    EXPECT_NEAR(Game().dicPartyMember[Other]->MP, 0.3f, 1e-5);
    tab.ListItem_PartyList_[1]->ClickLeave();
    EXPECT_EQ(Sent<CP_Party>().iType, PartyAction::Expel);

    std::swap(members[0].charunique, members[1].charunique); // the other player leads the party
    // The empty place lies before a taken one, so members have to be counted by their numbers;
    // stopping at the first gap would give 2 instead of 3.
    members[2].charunique = 0;                               // an empty place in it
    Arrives(party);
    EXPECT_EQ(Game().curMemberCnt(), 3);
    EXPECT_EQ(Game().PartyState_, PartyState::PartyMember);
    // The player no longer leads, so the same click on the first row must not send a request.
    tab.ListItem_PartyList_[0]->ClickLeave();
    EXPECT_TRUE(Sent().Empty());
    Result(PartyAction::Leave);
    EXPECT_EQ(Game().PartyState_, PartyState::None);
    EXPECT_TRUE(Game().dicPartyMember.Empty());
}

TEST_F(PartyTabTest, APressOnTheGaugesOfAMemberIsOneOnHisRow) {
    SP_Party_MemberInfo party;
    party.PartyMemberInfo[0].charunique = Own;
    party.PartyMemberInfo[1].charunique = Other;
    Arrives(party);
    // The row has to be visible to be pressed, so the tracker is opened on the party's tab and
    // given a second to settle.
    screen->questTapCon->OnOff(true);
    screen->questTapCon->ShowTab(QuestTapCon::PartyTab);
    Pass(1);
    const Ref<ListItem_PartyList> row = screen->PartyTabUIContainer_->ListItem_PartyList_[1];
    // The gauge lies on the row and must pass the press on, or the buttons of the member would
    // stay hidden.
    Tap(&row->Bar_HP->Object());
    EXPECT_TRUE(row->BtnContainer->ActiveSelf()) << "he can be expelled";
}

TEST_F(PartyTabTest, MembersStayWhereTheyWereSeenWhenTheListComesAgain) {
    SP_Party_MemberInfo party;
    party.PartyMemberInfo[0].charunique = Own;
    party.PartyMemberInfo[1].charunique = Other;
    Arrives(party);
    // The member list carries no place on the map, so building the members anew from it would lose
    // these values. Known members are kept and updated instead.
    Game().dicPartyMember[Other]->MapID = Here;
    Game().dicPartyMember[Other]->PosX = 50;
    Arrives(party);
    EXPECT_EQ(Game().dicPartyMember[Other]->MapID, Here);
    EXPECT_EQ(Game().dicPartyMember[Other]->PosX, 50);
    // An empty place has number 0. Keeping known members must not go so far that those who are
    // missing from the list stay.
    party.PartyMemberInfo[1] = {};
    Arrives(party);
    EXPECT_FALSE(Game().dicPartyMember.Contains(Other)) << "he has left";
}

TEST_F(PartyTabTest, AMemberIsKnownByHisNewName) {
    SP_Party_MemberInfo party;
    party.PartyMemberInfo[0].charunique = Own;
    party.PartyMemberInfo[1].charunique = Other;
    party.PartyMemberInfo[1].name = "임꺽정";
    Arrives(party);
    // The change names only the character's number, so it has to reach both the stored member and
    // the label of his row.
    SP_ChangeUserAppear change;
    change.m_dwCharUnique = Other;
    change.m_strChangeName = "일지매";
    Arrives(change);
    EXPECT_EQ(Game().dicPartyMember[Other]->name, "일지매");
    EXPECT_EQ(screen->PartyTabUIContainer_->ListItem_PartyList_[1]->Text_Name->GetText(), "일지매");
}

TEST_F(PartyTabTest, AnInvitationWithoutAnAnswerIsTakenBack) {
    PartyTabUIContainer& tab = *screen->PartyTabUIContainer_;
    Result(PartyAction::Invite, "임꺽정", 1);
    EXPECT_TRUE(tab.InviteControl->ActiveSelf());
    SP_Party_MemberInfo party; // comes anew while the invitation is under way
    party.PartyMemberInfo[0].charunique = Own;
    Arrives(party);
    EXPECT_FALSE(tab.Button_PartyControl->ActiveSelf()) << "the invitation stands in its place";
    // After 99 frames of 0.1 seconds, 9.9 have passed and nothing is sent yet. Three more make
    // 10.2, and the invitation is taken back. The margin keeps rounding of the summed times from
    // deciding the test.
    App::RunFrames(99, 0.1);
    EXPECT_TRUE(Sent().Empty());
    App::RunFrames(3, 0.1);
    const CP_Party taken = Sent<CP_Party>();
    EXPECT_EQ(taken.iType, PartyAction::TakeBack);
    EXPECT_EQ(std::string(taken.strName), "임꺽정");
    EXPECT_FALSE(tab.InviteControl->ActiveSelf());

    Result(PartyAction::Invite, "임꺽정", 1);
    // Ends the waiting from the server's side. The 12 seconds that follow are longer than the
    // limit, so a timer that was still running would send a second withdrawal.
    Result(PartyAction::TakeBack); // the invitation was answered
    App::RunFrames(120, 0.1);
    EXPECT_TRUE(Sent().Empty());
}
