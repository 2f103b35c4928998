// The people of the clan: who joins, what ranks they have, and who leaves it.
#include "ui/clans/ClanFixture.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/records/SocialRecords.h"
#include "game/state/OwnClanData.h"
#include "protocol/Social.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/ResultCodes.h"
#include "ui/clans/Control_ClassChange.h"
#include "ui/clans/Control_Management.h"
#include "ui/clans/ListItem_MunpaJoinRequest.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/MunpaManagementCon.h"

// --- Their list

namespace {
// The list as 홍길동 sees it, a vice-master: one member of each rank, and two plain members who were last there at
// different times.
class MemberListTest : public ClanFixture {
protected:
    // These are the members' unique numbers, by which the messages and requests below mean them.
    static constexpr uint32_t Sometime = 4, LongAgo = 5;
    void SetUp() override {
        ClanFixture::SetUp();
        constexpr uint32_t Day = 24 * 3600;
        // All times are counted back from the game's own clock. 3000 seconds are 50 minutes, so 철산
        // was there within the hour, and 달래 was there 172900 seconds ago, which makes two whole
        // days. The time of 홍길동 lies ahead of the clock, and he counts as present.
        const uint32_t now = Game().GetTImestampNowRealTime();
        Member(1, "백운", Rank::Master, 50);
        Member(7, "홍길동", Rank::ViceMaster, 10, 0, now + 100);
        Member(3, "철산", Rank::Elder, 30, 0, now - 3000);
        Member(Sometime, "달래", Rank::Member, 10, 0, now - 2 * Day - 100);
        Member(LongAgo, "돌쇠", Rank::Member, 5, 0, now - 20 * Day);
        UICon_Munpa& window = OpenAs(Rank::ViceMaster);
        window.ClickMainTab(UICon_Munpa::Members);
        members = window.MemberListCon;
        // Fills the list from the members added above. The rows are there to be read only after
        // some frames.
        members->MsgSetResult();
        App::RunFrames(2);
    }
    // The first syllables of the members' names, from top to bottom.
    std::string Order() const {
        // A press on a column changes the rows in later frames, so they are given time before they
        // are read.
        App::RunFrames(2);
        // A Hangul syllable takes three bytes in UTF-8, so cutting there leaves a whole character:
        // "백운" gives "백".
        constexpr size_t Syllable = 3;
        std::string names;
        // The place of a row is in its ListArr and not in its position among the items, so each
        // place is looked for in turn. Inactive rows are passed over. A place without a row adds
        // nothing, so four members give four syllables.
        for (int i = 0; i < 5; ++i)
            for (const Ref<ListItem>& row : members->InfinitScroll->list_ListItem)
                if (row->Object().ActiveSelf() && row->ListArr == i)
                    names += row.As<ListItem_Munpa>()->Text_MemberName->GetText().substr(0, Syllable);
        return names;
    }
    Ref<MemberListCon> members;
};
} // namespace

TEST_F(MemberListTest, EachTellsWhenHeWasThereLast) {
    // The texts are looked for inside the label, so it may hold more than them.
    for (const auto& [name, text] : {std::pair{"백운", "접속중"},
                                     {"홍길동", "접속중"},
                                     {"철산", "1시간이내"},
                                     {"달래", "(2일전)"},
                                     {"돌쇠", "오래됨"}})
        EXPECT_TRUE(Contains(Row(members->InfinitScroll, name)->Text_MemberAttend->GetText(), text)) << name;
}

TEST_F(MemberListTest, WhoComesIsThereUntilHeLeaves) {
    // The last two messages tell of a friend, so 달래 is put among the friends as well as in the
    // clan.
    Game().dic_Friend_New.Set(Sometime, std::make_shared<FriendData_New>());
    // The messages build on each other. The first turns "two days ago" into "present", the second
    // makes it "within the hour", as 달래 has only just left, and the third brings 달래 back.
    for (const auto& [news, text] : {std::pair{FriendNews::ClanMemberCame, "접속중"},
                                     {FriendNews::FriendLeft, "1시간이내"},
                                     {FriendNews::FriendCame, "접속중"}}) {
        SP_Friend told;
        told.m_iType = news;
        told.m_FriendInfo.uCUnique = Sometime;
        told.m_FriendInfo.m_wszName = "달래";
        Arrives(told);
        App::RunFrames(2);
        EXPECT_TRUE(Contains(Row(members->InfinitScroll, "달래")->Text_MemberAttend->GetText(), text));
    }
}

TEST_F(MemberListTest, AColumnSortsThemAndTurnsRound) {
    // The list starts sorted by rank, with the master on top.
    EXPECT_EQ(Order(), "백홍철달돌");
    members->OnClickClassSortButton();
    // Turning round reverses the ranks but not the whole list: 달래 and 돌쇠 are both plain members
    // and keep their order.
    EXPECT_EQ(Order(), "달돌철홍백");
    members->OnClickClassSortButton();
    EXPECT_EQ(Order(), "백홍철달돌");
    members->OnClickContributeSortButton();
    // The first press puts the smallest contribution on top: 5, 10, 10, 30, 50. 홍길동 and 달래 both
    // have 10 and stay as they stood before.
    EXPECT_EQ(Order(), "돌홍달철백");
    members->OnClickAttendSortButton();
    // Here the first press puts those who are present on top, and whoever was away longest at the
    // bottom.
    EXPECT_EQ(Order(), "백홍철달돌");
}

TEST_F(MemberListTest, WhenSomebodyHasLeftTheOthersStayInTheirOrder) {
    members->OnClickContributeSortButton();
    // The server tells of a departure by sending the whole list anew, without the one who left.
    // The column that was chosen has to outlast that.
    SP_Munpa_Member_List left;
    int place = 0;
    for (const auto& [unique, member] : Game().dicMunpaMemberData) {
        if (unique == LongAgo) continue;
        // The place only moves on for members who stay, so the list has no gap where the one who
        // left would have been.
        auto& slot = left.MunpaMemberList[place++];
        slot.uCUnique = unique;
        slot.name = member->name;
        slot.uContribution = static_cast<uint32_t>(member->contribution);
    }
    Arrives(left);
    // Still by contribution: 10, 10, 30, 50. By rank it would be "백홍철달".
    EXPECT_EQ(Order(), "홍달철백");
    EXPECT_EQ(UICon_Munpa::Window().MunpaInfoCon->Text_Info_MemberCnt->GetText(), "4/23");
}

TEST_F(MemberListTest, ABlockedMemberCantBecomeAFriend) {
    // The row is looked up anew at each call, since filling the list again may put a member into
    // another row.
    const auto canBeAsked = [&] { return Row(members->InfinitScroll, "달래")->Button_Type1_Friend->TakesTouches; };
    EXPECT_TRUE(canBeAsked());
    // Blocked players are kept by name, not by number. The button follows once the list has been
    // filled again.
    Game().dic_BlockUser_New.Set("달래", std::make_shared<BlockData_New>());
    members->MsgSetResult();
    App::RunFrames(2);
    EXPECT_FALSE(canBeAsked());
}

TEST_F(MemberListTest, LeadersExpelWhoIsBelowThem) {
    // The vice-master who looks at the list has no such button for the master or for himself, but
    // he has one for an elder.
    const auto canBeExpelled = [&](const char* name) {
        return IsShown(Row(members->InfinitScroll, name)->Button_Type1_Exile);
    };
    EXPECT_FALSE(canBeExpelled("백운")) << "he is the master";
    EXPECT_FALSE(canBeExpelled("홍길동"));
    EXPECT_TRUE(canBeExpelled("철산"));

    // Takes away what opening the page has sent, so that the comparison below sees the two
    // expulsions alone.
    Asked();
    members->MemberExile(Sometime);
    Agree();
    SP_Munpa refused;
    refused.iType = ClanAction::Expel;
    refused.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(refused); // after this refusal the next request needn't wait
    members->MemberExile(LongAgo);
    Agree();
    // Both requests went out, in this order, so the refused one didn't hold back the next.
    EXPECT_EQ(Asked(), About(Sometime, ClanAction::Expel) + About(LongAgo, ClanAction::Expel));
    SP_Munpa exiled;
    // The answer names nobody. It has to be applied to 돌쇠, who was asked for last, while 달래 stays
    // because that request was refused.
    exiled.iType = ClanAction::HasExpelled;
    Arrives(exiled);
    EXPECT_EQ(Order(), "백홍철달");
}

// --- Applicants

namespace {
// An elder reads who wants to join. One of the applicants has asked twice.
class ApplicantsTest : public ClanFixture {
protected:
    // The applicants arrive after their page is open. What opening it has sent is taken away at
    // the end, so each test sees its own requests alone.
    void SetUp() override {
        ClanFixture::SetUp();
        window = &OpenAs(Rank::Elder);
        window->ClickMainTab(UICon_Munpa::Management);
        page = window->MunpaManageCon;
        page->ClickSubTab(page->Management);
        Tell();
        Asked();
    }
    void Tell() {
        SP_Munpa_Request_List requests;
        // The first and the last slot have the same number under different names. The number
        // decides who somebody is, so two rows are shown, and the name from the first slot stays.
        const std::pair<uint32_t, const char*> slots[]{{41, "은하"}, {42, "먹구름"}, {41, "또은하"}};
        for (int i = 0; i < 3; ++i) {
            requests.MunpaRequestList[i].uCUnique = slots[i].first;
            requests.MunpaRequestList[i].name = slots[i].second;
            requests.MunpaRequestList[i].pcindex = 1;
        }
        Arrives(requests);
        App::RunFrames(2);
    }
    // Gives the row at this place from the top, or null if nobody stands there. Tests rely on the
    // null to see that the list is shorter.
    Ref<ListItem_MunpaJoinRequest> Applicant(int place) const {
        for (const Ref<ListItem>& item : page->_InfinitScroll->list_ListItem)
            if (item->Object().ActiveSelf() && item->ListArr == place) return item.As<ListItem_MunpaJoinRequest>();
        return nullptr;
    }
    // The answer says what was decided and how it went, but not on whom, so the page has to
    // remember that itself.
    static void Answer(int action, int result = SUCCESS) {
        SP_Munpa decided;
        decided.iType = action;
        decided.iResult = result;
        Arrives(decided);
        App::RunFrames(2);
    }

    UICon_Munpa* window = nullptr;
    Ref<MunpaManagementCon> page;
};
} // namespace

TEST_F(ApplicantsTest, StandThereOnceAndAreDecidedOn) {
    EXPECT_EQ(Applicant(0)->Text_Member_Name->GetText(), "은하");
    EXPECT_FALSE(Applicant(2)) << "one applicant can't stand there twice";
    for (const auto& [press, type] : {std::pair{ListItem_MunpaJoinRequest::LetIn, ClanAction::Approve},
                                      {ListItem_MunpaJoinRequest::Refuse, ClanAction::Reject}}) {
        EXPECT_FALSE(IsShown(page->Obj_NoneList));
        // Kept before the press, because after the answer the row at the top belongs to the next
        // applicant.
        const uint32_t applicant = Applicant(0)->uUnique;
        Applicant(0)->ClickConfirmOrCancel(press);
        EXPECT_EQ(Asked(), About(applicant, type));
        Answer(type);
    }
    // Each answer has taken one of the two applicants away, so the hint for an empty list appears.
    EXPECT_TRUE(IsShown(page->Obj_NoneList));
}

// The next one moves up to where he was.
TEST_F(ApplicantsTest, ADoublePressDecidesOnOne) {
    const auto buttons = Applicant(0)->Object().GetComponentsInChildren<Button>();
    const uint32_t applicant = Applicant(0)->uUnique;
    // The answer comes as part of the double press, so the second press can meet the next
    // applicant in the same place. One request may go out, and the next applicant has to be still
    // there.
    ASSERT_TRUE(TapTwice(&buttons.Last()->Object(), [] { Answer(ClanAction::Reject); }));
    EXPECT_EQ(Asked(), About(applicant, ClanAction::Reject));
    EXPECT_TRUE(Applicant(0));
}

TEST_F(ApplicantsTest, AreReadAnewWhenOneIsInAnotherClanByNow) {
    // The server no longer knows this application, so the list on the screen is out of date. It is
    // asked for again, and the page stays open.
    Answer(ClanAction::Approve, ENUM_ALL_ERROR_MNPAERR_NOT_IN_REQUEST);
    ExpectSent<CP_Munpa_Request_List>();
    EXPECT_TRUE(IsShown(page->ManagementCon));
}

TEST_F(ApplicantsTest, AreNoBusinessOfPlainMembers) {
    // The page was opened as an elder and stays open. The applicant is still listed after the rank
    // is lost, so it is the press itself that must be refused.
    BeIn(OwnClan, Rank::Member);
    Tell();
    Applicant(0)->ClickConfirmOrCancel(ListItem_MunpaJoinRequest::LetIn);
    EXPECT_EQ(Asked(), "");
}

// --- Ranks

class ClanMembersTest : public ClanFixture {
protected:
    static constexpr uint32_t Master = 1, Plain = 3, Other = 4; // members of the clan

    // The members are added before the window opens, so that it finds them there.
    UICon_Munpa& OpenAsMaster() {
        Member(Master, "백운", Rank::Master);
        Member(Plain, "철산", Rank::Member);
        Member(Other, "달래", Rank::Member);
        return OpenAs(Rank::Master);
    }
    // Leaves no earlier request behind, so tests can count from zero after it.
    MemberListCon& OpenMembers() {
        UICon_Munpa& window = OpenAsMaster();
        window.ClickMainTab(UICon_Munpa::Members);
        Asked();
        return *window.MemberListCon;
    }
    // Neither a member nor a new rank is named here. What changes must come from the request that
    // was sent before.
    static void Answer(int action) {
        SP_Munpa answer;
        answer.iType = action;
        Arrives(answer);
    }
};

TEST_F(ClanMembersTest, RanksHaveLimits) {
    Member(Master, "백운", Rank::Master);
    Member(2, "설화", Rank::ViceMaster);
    Member(Plain, "철산", Rank::Member);
    UICon_Munpa& window = OpenAs(Rank::Master); // a clan of level 2 has one vice-master and two elders
    window.ClickMainTab(UICon_Munpa::Members);
    window.MemberListCon->ClassChangeOpen(Plain);
    const Control_ClassChange& ranks = *window.MemberListCon->Control_ClassChange;
    // Finds a rank's row by its Class, whatever its place. Only for ranks that have a row, since
    // the result of the search is used at once.
    const auto rowOf = [&](Rank rank) {
        const auto& rows = ranks.ListItem_Munpa_ClassChange;
        return *std::ranges::find_if(rows, [rank](const auto& row) { return row->Class == rank; });
    };
    // 설화 has the one place there is for a vice-master.
    EXPECT_EQ(rowOf(Rank::ViceMaster)->Text_Cnt->GetText(), "1/1");
    Asked();
    App::RunFrames(2);
    // The button can be pressed before a rank is chosen, and then explains what to do instead of
    // sending anything.
    ASSERT_TRUE(Tap(&ranks.Button_Confirm->Object()));
    EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("Control_ClassChange.ChooseFirst")));
    rowOf(Rank::ViceMaster)->ClickListItem();
    // A rank without a free place can be picked, but not confirmed. Picking one with room makes
    // the button usable again.
    EXPECT_FALSE(ranks.Button_Confirm->TakesTouches);
    rowOf(Rank::Elder)->ClickListItem();
    Asked();
    Pass(1); // so that it is no double press
    ASSERT_TRUE(Tap(&ranks.Button_Confirm->Object()));
    EXPECT_EQ(Asked(), About(Plain, ClanAction::ChangeRank));
    // The window closes with the request and doesn't wait for the answer, as none has come yet.
    EXPECT_FALSE(ranks.Object().ActiveSelf());

    // The clan is only handed over to a new master after another question.
    window.MemberListCon->ClassChangeOpen(Plain);
    rowOf(Rank::Master)->ClickListItem();
    window.MemberListCon->Control_ClassChange->ClickConfirm();
    // Choosing the master's rank has only opened the question, which must name the member, so
    // nothing is sent before it is agreed to.
    EXPECT_EQ(Asked(), "");
    const auto question = Shown<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
    EXPECT_TRUE(Contains(question->Text_Content1->GetText(), "철산"));
    Agree();
    EXPECT_EQ(Asked(), About(Plain, ClanAction::ChangeRank));
}

TEST_F(ClanMembersTest, ARefusedNoticeCanBeSentAgain) {
    MunpaInfoCon& clan = *OpenAsMaster().MunpaInfoCon;
    clan.InputField_Notice->SetText("오늘 밤 모입시다");
    // The text is the same both times. After a refusal it mustn't count as the clan's notice
    // already, or the second press would send nothing.
    for (int i = 0; i < 2; ++i) {
        Sent().Clear();
        clan.Modify_MunpaNotice();
        EXPECT_EQ(Sent().Count(), 1) << i;
        Requests::EndAll(RequestEnd::Refused);
    }
    // The text typed next equals the one sent before, but it differs from the clan's notice, which
    // is empty now, so it has to go out.
    TellInformation(Rank::Master, true); // another leader has emptied the notice meanwhile
    clan.InputField_Notice->SetText("오늘 밤 모입시다");
    Sent().Clear();
    clan.Modify_MunpaNotice();
    EXPECT_EQ(Sent().Count(), 1);
}

TEST_F(ClanMembersTest, WhoIsToLeadTheClanCantBeTouchedMeanwhile) {
    MemberListCon& members = OpenMembers();
    members.MsgSetResult();
    App::RunFrames(2);
    // Sends the request directly, without the question that the window would ask first.
    members.ClassChange(Plain, Rank::Master);
    // Both buttons must work for this to be true, so the last check demands that the refusal frees
    // the two of them.
    const auto isTouchable = [&] {
        const auto row = Row(members.InfinitScroll, "철산");
        return row->Button_Type1_Class->TakesTouches && row->Button_Type1_Exile->TakesTouches;
    };
    EXPECT_FALSE(isTouchable()) << "the clan is being handed over";
    Requests::EndAll(RequestEnd::Refused);
    EXPECT_TRUE(isTouchable());
}

TEST_F(ClanMembersTest, OneRankChangesAtATime) {
    MemberListCon& members = OpenMembers();
    const auto& data = Game().dicMunpaMemberData;
    members.ClassChange(Plain, Rank::Elder);
    members.ClassChange(Other, Rank::ViceMaster); // has to wait for the answer to the last request
    EXPECT_EQ(Sent().Count(), 1);
    // Belongs to the one request that went out. 달래 keeps the old rank, as that change was never
    // sent.
    Answer(ClanAction::ChangeRank);
    EXPECT_EQ(data[Plain]->mClass, ToInt(Rank::Elder));
    EXPECT_EQ(data[Other]->mClass, ToInt(Rank::Member));
}

TEST_F(ClanMembersTest, WhoHandsTheClanOverLeadsItNoMore) {
    OpenMembers().ClassChange(Plain, Rank::Master);
    // The answer has to change the game's data without the window's help: the own rank drops to
    // plain member, and 철산 becomes master.
    UICon_Munpa::Window().Close(); // before the answer comes
    Answer(ClanAction::ChangeRank);
    EXPECT_EQ(Game().munpa_Class(), ToInt(Rank::Member));
    EXPECT_EQ(Game().dicMunpaMemberData[Plain]->mClass, ToInt(Rank::Master));
}

TEST_F(ClanMembersTest, WhoIsExpelledIsTheOneWhoWasAskedFor) {
    MemberListCon& members = OpenMembers();
    members.MemberExile(Plain);
    Agree();
    members.MemberExile(Other); // only opens the question
    // The question about 달래 is open but not agreed to, so the answer can only mean 철산.
    Answer(ClanAction::HasExpelled);
    EXPECT_EQ(Game().dicMunpaMemberData.Keys(), (List<uint32_t>{Master, Other}));
}

TEST_F(ClanMembersTest, TheWayToJoinIsTheOneThatWasAskedFor) {
    Control_Management& settings = *OpenAsMaster().MunpaInfoCon->Control_Management;
    Asked();
    settings.Open();
    settings.ClickCheckMark(ClanJoining::ByApplication);
    settings.Modify_MunpaIntro();
    // The settings are open again when the answer comes. What takes effect must be the choice that
    // was sent, not the marks the window shows by then.
    settings.Open();
    Answer(ClanAction::Settings);
    EXPECT_EQ(MyMunpaData().Joining(), ClanJoining::ByApplication);
}
