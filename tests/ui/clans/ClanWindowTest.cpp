// The clan's own page, its missions and its castles.
#include "ui/clans/ClanFixture.h"

#include "engine/TextTools.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/Notices.h"
#include "game/state/ClanMatters.h"
#include "game/state/OwnClanData.h"
#include "protocol/Castles.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "ui/clans/Control_Attendance.h"
#include "ui/clans/Control_Donation.h"
#include "ui/clans/Control_History.h"
#include "ui/clans/ListItem_Munpa_WeeklyRank.h"
#include "ui/clans/MunpaBuffInfoCon.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/MunpaMissionCon.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

// These tests play the server and the player against the clan window: packets arrive, buttons are
// clicked, and then the labels, the visible rows and the requests sent are compared. OpenAs, or
// BeIn followed by Open, puts the player into the clan with a rank before a page is looked at.
// Asked hands over the requests made since it was last called, so a bare call to it throws away
// what opening the window has asked for. Game data such as MyMunpaData and the text tables is
// shared with the window, and tests change it directly between two clicks.
class ClanWindowTest : public ClanFixture {};

// The last argument of Member is what the weekly ranking goes by: 9 comes first, and the two
// members with 5 keep the order in which they were added. The master is given none and must not
// appear.
TEST_F(ClanWindowTest, DescribesTheClanAndTheBestOfTheWeek) {
    Member(1, "백운", Rank::Master, 50);
    Member(2, "설화", Rank::Member, 10, 5);
    Member(3, "철산", Rank::Member, 10, 9);
    Member(4, "달래", Rank::Member, 10, 5);
    const MunpaInfoCon& clan = *OpenAs(Rank::Member).MunpaInfoCon;
    // Only four members are made above, so the label doesn't count them but takes the number from
    // the clan's own data.
    EXPECT_EQ(clan.Text_Info_MemberCnt->GetText(), "12/23");
    // The share is counted within the level and not from zero: (2,000 - 1,000) / (5,000 - 1,000) =
    // 25%. Dividing by 5,000 alone would give 40%.
    EXPECT_EQ(clan.Text_Info_Exp->GetText(), "25%"); // the clan has 2,000 points, between 1,000 and 5,000
    EXPECT_FALSE(IsShown(clan.Btn_Modify));
    // Joining the names of the visible rows checks the order and who is left out in one
    // comparison.
    std::string ranking;
    for (const auto& row : clan.ListItem_Munpa_WeeklyRank)
        if (IsShown(row)) ranking += row->Text_Member_Name->GetText();
    EXPECT_EQ(ranking, "철산설화달래");
}

// The window attends by itself when the clan's information says that the player hasn't done so
// yet. It tries once: the same information coming again after a refusal must not set off a second
// request, or the two sides could go on forever.
TEST_F(ClanWindowTest, AttendsWhenItIsOpened) {
    BeIn(OwnClan, Rank::Member);
    const MunpaInfoCon& clan = *Open().MunpaInfoCon;
    Asked();
    TellInformation(Rank::Member, true);
    EXPECT_EQ(Asked(), "");
    TellInformation(Rank::Member, false);
    EXPECT_EQ(Asked(), About(0, ClanAction::Attend));
    TellInformation(Rank::Member, false);
    EXPECT_EQ(Asked(), "") << "it was refused";

    // The row has to be in the table before the answer arrives, because the reward window takes
    // its amount from there: the 4500 at the end is shown as 4,500.
    TextDataHolder::GetTextData_MunpaAttendanceInfo().ReadTextData("1\t7\t2\t0\t4500");
    SP_Munpa attended;
    attended.iType = ClanAction::Attend;
    Arrives(attended);
    // The reward window needs some frames to come up, so it is looked for only after them.
    App::RunFrames(5);
    const auto reward = manager->Find<UICon_ConfirmWin_Reward>(enum_UICon::UICon_Confirm_Reward);
    ASSERT_TRUE(reward && IsShown(reward));
    EXPECT_EQ(reward->Text_RewardCoin->GetText(), "4,500") << "in money, not as an item";
    EXPECT_TRUE(Contains(clan.Text_Info_Attendance->GetText(), "4"));
}

TEST_F(ClanWindowTest, ItsPageIsReadAnewOnANewDayAndInANewRank) {
    OpenAs(Rank::Member);
    // The news below names a player by his number. He is put into the field's dictionary under it
    // so that the news can be matched to him.
    me->unique = 5;
    Game()._FieldObjectManage->liveFieldDic.Set(me->unique, me);
    // Exactly one request counts as reading anew, so asking twice fails as well. Open requests are
    // then ended as answered, which lets the next step start with none under way.
    const auto isReadAnew = [this] {
        const bool isAsked = SentAmongOthers<CP_Munpa_Info>().Count() == 1;
        Requests::EndAll(RequestEnd::Answered);
        return isAsked;
    };
    isReadAnew(); // forgets what was asked before
    Notices::BadgeSync(BadgeNews::ClanDonation);
    EXPECT_TRUE(isReadAnew()) << "he can give something again";
    SP_Munpa_Appear news;
    news.uUnique = me->unique;
    news._Munpa_Info.munpaUnique = OwnClan;
    // The first news repeats the rank he already has and must cause no request. Only the second,
    // with another rank, makes the page out of date.
    news._Munpa_Info.iclass = ToInt(Rank::Member);
    Arrives(news);
    EXPECT_FALSE(isReadAnew()) << "he is what he was";
    news._Munpa_Info.iclass = ToInt(Rank::ViceMaster);
    Arrives(news);
    EXPECT_TRUE(isReadAnew());
}

// The rows are compared with the table's entries, so a reward added to only one of the two is
// noticed here.
TEST_F(ClanWindowTest, ThereIsARowForEachRewardForAttending) {
    const auto& rewards = OpenAs(Rank::Member).MunpaInfoCon->Control_Attendance;
    EXPECT_EQ(rewards->ListItem_MunpaAttReward.Count(),
              TextDataHolder::GetTextData_MunpaAttendanceInfo().m_dicTextData_MunpaAttendanceInfo.Count())
        << "see content/layout/clans/Control_Attendance.layout";
}

TEST_F(ClanWindowTest, OffersAsManyGiftsAsTheTableHas) {
    auto& kinds = TextDataHolder::GetTextData_Define().m_dicMunpaDonation;
    // The table is emptied first so that just the two kinds set here have rows. MuchGold is left
    // without one on purpose, to see what the window does then.
    kinds.Clear();
    kinds.Set(Control_Donation::Coins, {._costType = enum_CostType::Coin, ._i32Cost = 50'000});
    kinds.Set(Control_Donation::Gold, {._costType = enum_CostType::Gold, ._i32Cost = 200});
    const auto& gifts = OpenAs(Rank::Member).MunpaInfoCon->Control_Donation;
    // std::exchange sets the remaining gifts to none and keeps the old number, which is put back
    // before the window is opened a second time.
    const int left = std::exchange(MyMunpaData().iRemainDonateCnt, 0); // he still sees what gifts cost
    gifts->Open();
    ASSERT_TRUE(IsShown(gifts));
    const auto& others = gifts->ListItem_MoreDonations;
    EXPECT_EQ(others.Count(), 1);
    EXPECT_EQ(others[0]->Text_Values.Last()->GetText(), "900") << "servers take the third one without a row, too";
    EXPECT_EQ(others[0]->Text_Title->GetText(), "유료 다이아 고액 기부");
    // MuchGold now has a row of its own and one more kind follows it, so the further gifts grow
    // from one to two. The list was taken by reference, which is why it shows the change after the
    // second Open.
    kinds.Set(Control_Donation::MuchGold, {._costType = enum_CostType::Gold, ._i32Cost = 1'000});
    kinds.Set(Control_Donation::MuchGold + 1, {._costType = enum_CostType::Coin, ._i32Cost = 5'000'000});
    MyMunpaData().iRemainDonateCnt = left;
    gifts->Open();
    ASSERT_EQ(others.Count(), 2);
    EXPECT_EQ(others[1]->Text_Values.Last()->GetText(), "5,000,000");
}

TEST_F(ClanWindowTest, TheMasterWritesTheNoticeAndDissolvesAnEmptyClan) {
    MunpaInfoCon& clan = *OpenAs(Rank::Master).MunpaInfoCon;
    Asked();
    EXPECT_TRUE(IsShown(clan.Btn_Modify));
    // 299 letters are the most a notice may have. With 300 the counter turns red and still tells
    // the true number, so the player sees by how much he is over.
    clan.InputField_Notice->SetText(std::string(299, 'a'));
    EXPECT_EQ(clan._Text_NoticeOver->GetText(), "299/299");
    clan.InputField_Notice->SetText(std::string(300, 'a'));
    EXPECT_EQ(clan._Text_NoticeOver->GetText(), "<color=#FF0000>300</color>/299");
    clan.ClickBreakUp();
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Type1)) << "others are left";
    // With himself as the only member left, the master gets the question that the click before
    // didn't bring up.
    MyMunpaData().memberCnt = 1;
    clan.ClickBreakUp();
    App::RunFrames(5);
    const auto question = manager->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
    EXPECT_TRUE(Contains(question->Text_Content2->GetText(), "문파 재화")) << "it goes with the clan";
    Agree();
    // Nothing has been collected since the start of the test, so this also shows that typing a
    // notice and the click in a clan with others sent no request.
    EXPECT_EQ(Asked(), About(0, ClanAction::Dissolve));
}

TEST_F(ClanWindowTest, MissionsOfferWhatComesNext) {
    BeIn(OwnClan, Rank::Member);
    UICon_Munpa& window = Open();
    window.ClickMainTab(UICon_Munpa::Missions);
    enum { Unknown = 4999, Paid = 5001, UnderWay = 5002, Done = 5003 }; // missions, by what becomes of them
    SP_MUNPA_MISSION_LIST missions;
    missions._i32ClearCount = 3;
    const struct {
        // The paid mission stands first and the unknown one second, so the page has to move the
        // one to the end and drop the other to pass. The two in between keep their order.
        int Quest;
        bool IsTaken, IsDone, IsPaid;
    } states[] = {{Paid, true, true, true},
                  {Unknown, false, false, false},
                  {UnderWay, true, false, false},
                  {Done, true, true, false}};
    for (int i = 0; i < static_cast<int>(std::size(states)); ++i) {
        auto& slot = missions._MunpaMissionList[i];
        slot._i32Index = states[i].Quest;
        slot._bAccept = states[i].IsTaken;
        slot._bClear = states[i].IsDone;
        slot._bReward = states[i].IsPaid;
    }
    Arrives(missions);
    const MunpaMissionCon& page = *window.MunpaMissionCon;
    // Each visible row adds its mission's number and the words on its button, so order and state
    // are checked together.
    std::string shown;
    for (const auto& row : page.list_MunpaMission)
        if (IsShown(row)) shown += fmt::format("{}{} ", row->i32MissionKey, row->Text_ButtonState->GetText());
    EXPECT_EQ(shown, fmt::format("{}취소 {}보상 받기 {}완료 ", int{UnderWay}, int{Done}, int{Paid}))
        << "no gap for an unknown one, and what is done comes last";
    EXPECT_TRUE(Contains(page.Text_MissionCount->GetText(), "(0/3)"));
    EXPECT_FALSE(page.Img_MissionResetBtn->TakesTouches);

    // Another member has taken the mission's reward.
    EXPECT_TRUE(ClanMatters::Has(ClanMatter::MissionReward));
    // Only requests that follow the refusal may count below, so earlier ones are dropped.
    Sent().Clear();
    SP_BANGPA_MISSION_REWARD refused;
    refused._i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(refused);
    ExpectSent<CP_BANGPA_MISSION_LIST>();
    // Slot 3 is the Done mission. Once the new list says that its reward is paid, no mission has
    // one left to take, and the mark for a waiting reward has to go.
    missions._MunpaMissionList[3]._bReward = true; // the mission that was done
    Arrives(missions);
    EXPECT_FALSE(ClanMatters::Has(ClanMatter::MissionReward));
}

TEST_F(ClanWindowTest, CastlesCanBeLookedAtAgain) {
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(UICon_Munpa::Management);
    MunpaManagementCon& page = *window.MunpaManageCon;
    // ActiveInHierarchy also takes the parents into account, so a label that is switched on within
    // a hidden tab doesn't count as one that can be chosen.
    const auto canChoose = [&] { return page.Text_SubTab[page.Castles]->Object().ActiveInHierarchy(); };
    ASSERT_TRUE(canChoose());
    page.ClickSubTab(page.Castles);
    ReadTables({"CastleInfo"});
    constexpr int Castle = 1, Capital = 2;
    SP_MUNPA_CASTLE_INFO castle;
    castle.stSaveData._i32CastleIndex = Castle;
    castle.stSaveData._ui32OwnerClanunique = 1;
    castle.stSaveData._wcOwnerClanName = "청룡";
    SP_MUNPA_WORLD_CASTLE_INFO capital;
    capital.stSaveData._i32CastleIndex = Capital;
    capital.stSaveData._ui32OwnerClanunique = 2;
    capital.stSaveData._wcOwnerClanName = "백호";
    // The capital's news comes first, yet the page shows the owner of castle 1 as long as the
    // player hasn't chosen another.
    Arrives(capital);
    Arrives(castle);
    EXPECT_TRUE(canChoose());
    EXPECT_EQ(page._Text_Munpa->GetText(), "청룡");
    // News of castle 1 arrives while castle 2 is chosen. It may renew what is known of castle 1
    // but must not turn the page back to it, or the master would see another owner than that of
    // the castle he picked.
    page.ClickCastle(Capital);
    Arrives(castle); // the taxes of the other castle have changed
    EXPECT_EQ(page._Text_Munpa->GetText(), "백호") << "whose taxes would be shared out now";
}

TEST_F(ClanWindowTest, EventsAndTimesAreWrittenInWords) {
    EXPECT_TRUE(Contains(
        Control_History_Log::GetHistory(ToInt(ClanEvent::RankChanged), "설화", ToInt(Rank::ViceMaster)), "부문주"));
    EXPECT_TRUE(Contains(Control_History_Log::GetHistory(ToInt(ClanEvent::Joined), "@!", 5), "@!"))
        << "a name isn't a pattern";
    // An event with an unknown number gives an empty text instead of a wrong sentence.
    EXPECT_EQ(Control_History_Log::GetHistory(99, "설화", 0), "");
    // 90,000 seconds are 86,400 and 3,600, a day and an hour. Zero isn't written as a time at all.
    const std::pair<uint32_t, const char*> times[]{{0, "-"}, {58, "58초"}, {90'000, "1일 1시간"}};
    for (const auto& [seconds, text] : times) EXPECT_EQ(MunpaRaidBuffList::TimeStamp_Return(seconds), text);
}
