// The clan's window: finding a clan and being in one.
#include "ui/ScreenTest.h"

#include <cstdlib>
#include <filesystem>

#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Notices.h"
#include "game/player/PlayData.h"
#include "game/records/ClanBuffs.h"
#include "game/records/Clans.h"
#include "game/state/ClanMatters.h"
#include "map/MapManage.h"
#include "net/DEFINE_URL.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/ClanActions.h"
#include "tables/ResultCodes.h"
#include "tables/TableReader.h"
#include "ui/clans/Control_Auction.h"
#include "ui/clans/Control_ClassChange.h"
#include "ui/clans/Control_History.h"
#include "ui/clans/Control_Management.h"
#include "ui/clans/Control_MunpaMark.h"
#include "ui/clans/Control_MunpaMarkChange.h"
#include "ui/clans/ListItem_Munpa.h"
#include "ui/clans/ListItem_MunpaJoinRequest.h"
#include "ui/clans/ListItem_Munpa_Alliance.h"
#include "ui/clans/ListItem_Munpa_WeeklyRank.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/MunpaBuffInfoCon.h"
#include "ui/clans/MunpaFoundationCon.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/MunpaListCon.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/MunpaMissionCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/hud/dialogs/InputDialogs.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Party.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

namespace {
using Rank = MunpaMemberClass;

class ClanWindowTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        for (const char* table :
             {"MunpaLevelInfo", "MunpaAttendanceInfo", "MunpaMarkColorInfo", "MunpaMarkInfo", "Bangpa_WeeklyReward",
              "MunpaBuffInfo", "BangpaBuffInfo", "Bangpa_CoinBuffInfo", "BangpaBuffRankInfo", "QuestInfo", "ItemInfo"})
            TableResource::Read(std::string("Harvolen_") + table,
                                *Files::Read(fmt::format("content/tables/Harvolen_{}.txt", table)));
        GameMain& game = Game();
        game.realTimeSinceGameStart = 100'000'000;
        game._PlayData = std::make_shared<PlayData>();
        game._PlayData->CharUnique = 7;
        game.mapManage = game.Object().AddComponent<MapManage>();
        game.bsystemmsg = true;
        me->munpaInfo = std::make_shared<MunpaInfo>();
        me->Text_Name = SceneObject::Create("Name")->AddComponent<Text>();
        me->MunpaAllinace = me->MunpaParent = SceneObject::Create("Mark")->AddComponent<Image>();
    }
    UICon_Munpa& Open() {
        manager->UIOpen(enum_UICon::UICon_Munpa);
        App::RunFrames(5);
        return UICon_Munpa::Window();
    }
    // Requests about clans since the last call: type and, of those about one, its number.
    std::string Asked() {
        std::string asked;
        for (const std::string& record : std::exchange(Sent(), {})) {
            const auto& packet = reinterpret_cast<const CP_Munpa&>(record[0]);
            if (packet.m_Header.wID[0] == CP_Munpa::ProtocolId)
                asked += fmt::format("{}:{} ", int{packet.iType}, uint32_t{packet.uUnique});
        }
        Requests::EndAll(RequestEnd::Answered);
        return asked;
    }
    void Answer(bool isYes) {
        App::RunFrames(5);
        const auto question = manager->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
        ASSERT_TRUE(question && question->Object().ActiveInHierarchy());
        isYes ? question->Click_RightBtn() : question->Click_LeftBtn();
        App::RunFrames(2);
    }
    static Ref<ListItem_Munpa> Row(const Ref<InfinitScroll>& list, const std::string& name) {
        for (const Ref<ListItem>& item : list->list_ListItem) {
            const auto row = item.As<ListItem_Munpa>();
            const bool isIts = row->Text_MunpaName->GetText() == name || row->Text_MemberName->GetText() == name;
            if (isIts && row->Object().ActiveSelf()) return row;
        }
        return nullptr;
    }
    // Three clans: 11 takes anybody, 12 takes applications, 13 nobody.
    void TellClans(MunpaListType type) {
        SP_Munpa_List list;
        list.iType = ToInt(type);
        for (int i = 0; i < 3; ++i) {
            list.MunpaList[i].uMUnique = static_cast<uint32_t>(11 + i);
            list.MunpaList[i].name = fmt::format("문파{}", i);
            list.MunpaList[i].uMunpaInfo = static_cast<uint32_t>(2 | 5 << 8 | i << 16);
        }
        Arrives(list);
        App::RunFrames(2);
    }
    void BeIn(uint32_t clan, Rank rank) {
        me->munpaInfo->MunpaUnique = clan;
        me->munpaInfo->iClass = ToInt(rank);
    }
    void TellInformation(Rank rank, bool hasAttended) {
        SP_Munpa_Info info;
        info.uMyMunpaUnique = 30;
        info.strName = "청룡";
        info.strMasterName = "백운";
        info.iExp = 2000;
        info.uMunpaInfo1 = 4 | 12 << 8 | 7 << 16 | 3 << 24;
        info.uMunpaInfo2 = static_cast<uint32_t>(2 | ToInt(rank) << 8 | hasAttended << 12 | 2 << 16);
        Arrives(info);
        App::RunFrames(2);
    }
    UICon_Munpa& OpenAs(Rank rank) {
        BeIn(30, rank);
        UICon_Munpa& window = Open();
        TellInformation(rank, true);
        return window;
    }
    static void Member(uint32_t unique, const std::string& name, Rank rank, int given, int week, uint32_t logout) {
        auto member = std::make_shared<MunpaMemberData>();
        member->uCUnique = unique;
        member->name = name;
        member->mClass = ToInt(rank);
        member->contribution = given;
        member->WeeklyContribution = week;
        member->uLastLogoutT = logout;
        Game().dicMunpaMemberData.Set(unique, member);
    }
};
} // namespace

TEST_F(ClanWindowTest, WithoutAClanOneIsFound) {
    UICon_Munpa& window = Open();
    EXPECT_TRUE(window.Text_MainTab[3]->Object().ActiveInHierarchy());
    EXPECT_FALSE(window.Text_MainTab[4]->Object().ActiveInHierarchy());
    MunpaListCon& clans = *window.MunpaListCon;
    TellClans(MunpaListType::Recommend);
    TellClans(MunpaListType::Recommend); // it asks a second time with its filter
    EXPECT_EQ(Row(clans.InfinitScroll, "문파0")->Text_BtnText->GetText(), "즉시 가입");
    EXPECT_EQ(Row(clans.InfinitScroll, "문파1")->Text_BtnText->GetText(), "가입 신청");
    EXPECT_FALSE(Row(clans.InfinitScroll, "문파2")->Button_Type1_Munpa->TakesTouches);
    clans.ClickImmediately();
    EXPECT_FALSE(Row(clans.InfinitScroll, "문파1"));
    EXPECT_TRUE(Row(clans.InfinitScroll, "문파2"));
    clans.ClickImmediately();

    // What was found gives way to the recommended ones.
    TellClans(MunpaListType::Search);
    Asked();
    clans.ClickRefresh();
    EXPECT_EQ(Sent<CP_Munpa_List>().iType, ToInt(MunpaListType::Recommend));
    TellClans(MunpaListType::Recommend);
    Asked();

    // An application is taken back with the same button, and without a question.
    clans.ClickMunpaBtn(12);
    App::RunFrames(5);
    manager->Find<UICon_ConfirmWin_Input>(enum_UICon::UICon_Confirm_Input)->Click_RightBtn();
    EXPECT_EQ(Asked(), "102:12 ");
    SP_Munpa applied;
    applied.iType = ClanAction::Apply;
    Arrives(applied);
    EXPECT_EQ(Row(clans.InfinitScroll, "문파1")->Text_BtnText->GetText(), "신청 취소");
    clans.ClickMunpaBtn(12);
    EXPECT_EQ(Asked(), "103:12 ");

    ASSERT_TRUE(Tap(&Row(clans.InfinitScroll, "문파0")->Button_Type1_Munpa->Object()));
    Answer(false);
    EXPECT_EQ(Asked(), "");
    clans.ClickMunpaBtn(11);
    Answer(true);
    EXPECT_EQ(Asked(), "102:11 ");
    SP_Munpa joined;
    joined.iType = ClanAction::Joined;
    joined._Munpa_Info.munpaUnique = 11;
    Arrives(joined);
    EXPECT_TRUE(window.Text_MainTab[7]->Object().ActiveInHierarchy());
    EXPECT_TRUE(window.MunpaInfoCon->Object().ActiveInHierarchy());
    EXPECT_FALSE(clans.Object().ActiveSelf());
}

TEST_F(ClanWindowTest, ApplicationsOfEarlierDaysAreKnown) {
    const MunpaListCon& clans = *Open().MunpaListCon;
    SP_Munpa_List applied;
    applied.iType = ToInt(MunpaListType::Apply);
    applied.MunpaList[0].uMUnique = 12;
    Arrives(applied);
    TellClans(MunpaListType::Recommend);
    TellClans(MunpaListType::Recommend);
    EXPECT_EQ(Row(clans.InfinitScroll, "문파1")->Text_BtnText->GetText(), "신청 취소");
}

TEST_F(ClanWindowTest, OnlyLeadersMakeEnemies) {
    auto relation = [](Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>>& clans, uint32_t unique) {
        clans.Set(unique, std::make_shared<MunpaData_Simple>());
    };
    relation(Game().dicAllianceMunpaData, 12);
    relation(Game().dicEnemyMunpaData, 13);
    BeIn(30, Rank::Member);
    UICon_Munpa& window = Open();
    window.ClickMainTab(1);
    const struct {
        uint32_t Own;
        Rank As;
        const char* Shown; // the button of the first, and what the others are
    } cases[] = {{0, Rank::Member, "- 동맹 문파 적대 문파"},
                 {30, Rank::Member, "- - -"},
                 {30, Rank::Elder, "- 동맹 문파 적대 문파"},
                 {30, Rank::ViceMaster, "적대 등록 동맹 문파 적대 문파"},
                 {11, Rank::Master, "- 동맹 문파 적대 문파"}};
    for (const auto& one : cases) {
        BeIn(one.Own, one.As);
        window.MyClass = one.As;
        TellClans(MunpaListType::Rank);
        window.MunpaListCon->InfinitScroll->RefreshListItem(true);
        std::string shown;
        for (const char* name : {"문파0", "문파1", "문파2"}) {
            const auto row = Row(window.MunpaListCon->InfinitScroll, name);
            const std::string text = IsShown(row->Button_Type1_Munpa) ? row->Text_BtnText->GetText()
                                     : IsShown(row->Text_Alliance)    ? row->Text_Alliance->GetText()
                                                                      : "-";
            const size_t from = text.find('>') + 1; // behind the colour
            shown += (shown.empty() ? "" : " ") + text.substr(from, text.find("</") - from);
        }
        EXPECT_EQ(shown, one.Shown) << one.Own << " " << ToInt(one.As);
    }
}

TEST_F(ClanWindowTest, LeadersAnswerOtherClans) {
    using AllianceNews::WasAsked, AllianceRequest::Accept, AllianceRequest::TurnDown;
    constexpr int Proposals = 2;
    UICon_Munpa& window = OpenAs(Rank::ViceMaster);
    MunpaInfoCon& clan = *window.MunpaInfoCon;
    SP_Munpa_Alliance asked;
    asked.iType = WasAsked;
    asked.uTargetUnique = 40;
    asked.name = "백호";
    Arrives(asked);
    Notices::BadgeSync(BadgeNews::AllianceRequest);
    EXPECT_TRUE(IsShown(clan._obj_Badge_Parent_Alliance));
    Asked(); // nothing is waited for any longer
    App::RunFrames(5);
    const auto question = manager->Find<UICon_ConfirmWin_Party>(enum_UICon::UICon_ConfirmWin_Party);
    ASSERT_TRUE(question && IsShown(question)) << "who leads is asked at once";
    Sent().Clear();
    ASSERT_TRUE(Tap(question->Button_Type1_Confirm));
    EXPECT_EQ(int(Sent<CP_Munpa_Alliance>().iType), Accept);
    Asked();
    question->Open(PartyUIState::PartyInvite, "", 0);
    asked.uTargetUnique = 41;
    Arrives(asked);
    App::RunFrames(5);
    EXPECT_EQ(question->UIState, PartyUIState::PartyInvite) << "whoever writes a name goes on";
    question->Close();
    Game().dicRequestMunpaData.Remove(41);
    clan.ClickAllianceTab(Proposals);
    App::RunFrames(2);
    const auto row = clan._InfinitScroll->list_ListItem[0].As<ListItem_Munpa_Alliance>();
    EXPECT_EQ(row->Text_Munpa_Name->GetText(), "백호");
    for (const auto& [button, type] : {std::pair(row->Button_Munpa, Accept), {row->Button_Munpa_Cancel, TurnDown}}) {
        Sent().Clear();
        ASSERT_TRUE(Tap(&button->Object()));
        const auto answer = Sent<CP_Munpa_Alliance>();
        EXPECT_EQ(std::pair(int{answer.iType}, uint32_t{answer.uTargetUnique}), std::pair(int{type}, 40U));
    }
    TellInformation(Rank::Member, true);
    clan.ClickAllianceTab(Proposals);
    EXPECT_FALSE(row->Button_Munpa->TakesTouches || row->Button_Munpa_Cancel->TakesTouches);
}

TEST_F(ClanWindowTest, AttendsWhenItIsOpened) {
    BeIn(30, Rank::Member);
    Member(1, "백운", Rank::Master, 50, 0, 0);
    Member(2, "설화", Rank::Member, 10, 5, 0);
    Member(3, "철산", Rank::Member, 10, 9, 0);
    Member(4, "달래", Rank::Member, 10, 5, 0);
    UICon_Munpa& window = Open();
    MunpaInfoCon& clan = *window.MunpaInfoCon;
    Asked();
    TellInformation(Rank::Member, true);
    EXPECT_EQ(Asked(), "");
    TellInformation(Rank::Member, false);
    EXPECT_EQ(Asked(), "1:0 ");
    TellInformation(Rank::Member, false);
    EXPECT_EQ(Asked(), "") << "it was refused";
    EXPECT_EQ(clan.Text_Info_MemberCnt->GetText(), "12/23");
    EXPECT_EQ(clan.Text_Info_Exp->GetText(), "25%"); // between 1000 and 5000
    EXPECT_FALSE(IsShown(clan.Btn_Modify));
    std::string ranking;
    for (const auto& row : clan.ListItem_Munpa_WeeklyRank)
        if (IsShown(row)) ranking += row->Text_Member_Name->GetText();
    EXPECT_EQ(ranking, "철산설화달래");

    SP_Munpa attended;
    attended.iType = ClanAction::Attend;
    Arrives(attended);
    EXPECT_TRUE(Contains(clan.Text_Info_Attendance->GetText(), "4"));

    TellInformation(Rank::Master, true);
    EXPECT_TRUE(IsShown(clan.Btn_Modify));
    clan.InputField_Notice->SetText(std::string(299, 'a'));
    EXPECT_EQ(clan._Text_NoticeOver->GetText(), "299/299");
    clan.InputField_Notice->SetText(std::string(300, 'a'));
    EXPECT_EQ(clan._Text_NoticeOver->GetText(), "<color=#ff0000>300</color>/299");
    clan.ClickBreakUp();
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Type1)) << "others are left";
    clan.MyMunpaData.memberCnt = 1;
    clan.ClickBreakUp();
    Answer(true);
    EXPECT_EQ(Asked(), "1000:0 ");
}

TEST_F(ClanWindowTest, MembersAreSortedAndLed) {
    constexpr uint32_t Day = 24 * 3600;
    const uint32_t now = Game().GetTImestampNowRealTime();
    Member(1, "백운", Rank::Master, 50, 0, 0);
    Member(7, "홍길동", Rank::ViceMaster, 10, 0, now + 100);
    Member(3, "철산", Rank::Elder, 30, 0, now - 3000);
    Member(4, "달래", Rank::Member, 10, 0, now - 2 * Day - 100);
    Member(5, "돌쇠", Rank::Member, 5, 0, now - 20 * Day);
    UICon_Munpa& window = OpenAs(Rank::ViceMaster);
    window.ClickMainTab(2);
    MemberListCon& members = *window.MemberListCon;
    members.MsgSetResult();
    App::RunFrames(2);

    const std::pair<const char*, const char*> seen[]{
        {"백운", "접속중"}, {"홍길동", "접속중"}, {"철산", "1시간이내"}, {"달래", "(2일전)"}, {"돌쇠", "오래됨"}};
    for (const auto& [name, text] : seen)
        EXPECT_TRUE(Contains(Row(members.InfinitScroll, name)->Text_MemberAttend->GetText(), text)) << name;
    EXPECT_FALSE(IsShown(Row(members.InfinitScroll, "백운")->Button_Type1_Exile)) << "he is the master";
    EXPECT_FALSE(IsShown(Row(members.InfinitScroll, "홍길동")->Button_Type1_Exile));
    EXPECT_TRUE(IsShown(Row(members.InfinitScroll, "철산")->Button_Type1_Exile));

    auto order = [&] {
        App::RunFrames(2);
        std::string names;
        for (int i = 0; i < 5; ++i)
            for (const Ref<ListItem>& row : members.InfinitScroll->list_ListItem)
                if (row->Object().ActiveSelf() && row->ListArr == i)
                    names += row.As<ListItem_Munpa>()->Text_MemberName->GetText().substr(0, 3); // one syllable
        return names;
    };
    EXPECT_EQ(order(), "백홍철달돌");
    members.OnClickClassSortButton();
    EXPECT_EQ(order(), "달돌철홍백");
    members.OnClickClassSortButton();
    EXPECT_EQ(order(), "백홍철달돌");
    members.OnClickContributeSortButton();
    EXPECT_EQ(order(), "돌홍달철백");
    members.OnClickAttendSortButton();
    EXPECT_EQ(order(), "백홍철달돌");

    Asked();
    members.MemberExile(4);
    Answer(true);
    SP_Munpa refused;
    refused.iType = ClanAction::Expel;
    refused.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(refused); // and the next one needn't wait
    members.MemberExile(5);
    Answer(true);
    EXPECT_EQ(Asked(), "105:4 105:5 ");
    SP_Munpa exiled;
    exiled.iType = ClanAction::HasExpelled;
    Arrives(exiled);
    EXPECT_EQ(order(), "백홍철달");
}

TEST_F(ClanWindowTest, MissionsOfferWhatComesNext) {
    BeIn(30, Rank::Member);
    UICon_Munpa& window = Open();
    window.ClickMainTab(3);
    SP_MUNPA_MISSION_LIST missions;
    missions._i32ClearCount = 3;
    const struct {
        int Quest;
        bool IsTaken, IsDone, IsPaid;
    } states[] = {
        {5001, true, true, true}, {4999, true, false, false}, {5002, true, false, false}, {5003, true, true, false}};
    for (int i = 0; i < 4; ++i) {
        auto& slot = missions._MunpaMissionList[i];
        slot._i32Index = states[i].Quest;
        slot._bAccept = states[i].IsTaken;
        slot._bClear = states[i].IsDone;
        slot._bReward = states[i].IsPaid;
    }
    missions._MunpaMissionList[1]._bAccept = false;
    Arrives(missions);
    const MunpaMissionCon& page = *window.MunpaMissionCon;
    std::string shown;
    for (const auto& row : page.list_MunpaMission)
        if (IsShown(row)) shown += fmt::format("{}{} ", row->i32MissionKey, row->Text_ButtonState->GetText());
    EXPECT_EQ(shown, "5002취소 5003보상 받기 5001완료 ") << "no gap for an unknown one, and what is done comes last";
    EXPECT_TRUE(Contains(page.Text_MissionCount->GetText(), "(0/3)"));
    EXPECT_FALSE(page.Img_MissionResetBtn->TakesTouches);
    for (const auto& row : page.list_MunpaMission)
        EXPECT_EQ(IsShown(row->Button_Way), IsShown(row) && row->i32MissionKey == 5002)
            << "only where something is left";

    // Another member has taken the reward.
    EXPECT_TRUE(ClanMatters::Has(ClanMatter::MissionReward));
    Sent().Clear();
    SP_BANGPA_MISSION_REWARD refused;
    refused._i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(refused);
    Sent<CP_BANGPA_MISSION_LIST>();
    missions._MunpaMissionList[3]._bReward = true;
    Arrives(missions);
    EXPECT_FALSE(ClanMatters::Has(ClanMatter::MissionReward));
}

TEST_F(ClanWindowTest, FoundsOneForItsPrice) {
    Game().money = 99'999;
    UICon_Munpa& window = Open();
    window.ClickMainTab(3);
    MunpaFoundationCon& page = *window.MunpaFoundationCon;
    EXPECT_FALSE(page.Button_Foundation->TakesTouches);
    Game().money = 100'000;
    window.UpdateMunpa();
    EXPECT_TRUE(page.Button_Foundation->TakesTouches);
    auto asksForPrice = [&](const char* name, int level) {
        page.InputField_Name->SetText(name);
        me->level = level;
        page.ClickFoundation();
        App::RunFrames(5);
        return manager->CheckUIActive(enum_UICon::UICon_Confirm_Cost);
    };
    EXPECT_FALSE(asksForPrice("달", 100));
    EXPECT_FALSE(asksForPrice("달 빛", 100));
    EXPECT_FALSE(asksForPrice("달빛", 99));
    EXPECT_TRUE(asksForPrice("달빛", 100));
    SP_Munpa_Make taken;
    taken.iResult = ENUM_ALL_ERROR_MUNPA_MAKE_SAME_NAME;
    Arrives(taken);
    EXPECT_EQ(page.InputField_Name->GetText(), "달빛") << "it can be changed";
}

TEST_F(ClanWindowTest, LeadersDecideWhoJoins) {
    UICon_Munpa& window = OpenAs(Rank::Elder);
    window.ClickMainTab(7);
    MunpaManagementCon& page = *window.MunpaManageCon;
    page.ClickSubTab(1);
    SP_Munpa_Request_List requests;
    const std::pair<uint32_t, const char*> slots[]{{41, "은하"}, {42, "먹구름"}, {41, "또은하"}};
    for (int i = 0; i < 3; ++i) {
        requests.MunpaRequestList[i].uCUnique = slots[i].first;
        requests.MunpaRequestList[i].name = slots[i].second;
        requests.MunpaRequestList[i].pcindex = 1;
    }
    Arrives(requests);
    App::RunFrames(2);
    auto row = [&](int place) {
        for (const Ref<ListItem>& item : page._InfinitScroll->list_ListItem)
            if (item->Object().ActiveSelf() && item->ListArr == place) return item.As<ListItem_MunpaJoinRequest>();
        return Ref<ListItem_MunpaJoinRequest>();
    };
    EXPECT_EQ(row(0)->Text_Member_Name->GetText(), "은하");
    EXPECT_FALSE(row(2)) << "one applicant can't stand there twice";

    Asked();
    SP_Munpa decided;
    for (const auto& [press, type] : {std::pair{0, 100}, {1, 101}}) {
        EXPECT_FALSE(IsShown(page.Obj_NoneList));
        const uint32_t applicant = row(0)->uUnique;
        row(0)->ClickConfirmOrCancel(press);
        EXPECT_EQ(Asked(), fmt::format("{}:{} ", type, applicant));
        decided.iType = type;
        Arrives(decided);
        App::RunFrames(2);
    }
    EXPECT_TRUE(IsShown(page.Obj_NoneList));
    decided.iType = ClanAction::Approve;
    decided.iResult = ENUM_ALL_ERROR_MNPAERR_NOT_IN_REQUEST; // is in another clan by now
    Arrives(decided);
    Sent<CP_Munpa_Request_List>();
    EXPECT_TRUE(IsShown(page.ManagementCon));

    window.MyClass = Rank::Member;
    Arrives(requests);
    App::RunFrames(2);
    row(0)->ClickConfirmOrCancel(0);
    EXPECT_EQ(Asked(), "");
}

TEST_F(ClanWindowTest, RanksHaveLimits) {
    Member(1, "백운", Rank::Master, 0, 0, 0);
    Member(2, "설화", Rank::ViceMaster, 0, 0, 0);
    Member(3, "철산", Rank::Member, 0, 0, 0);
    UICon_Munpa& window = OpenAs(Rank::Master); // level 2 has one vice-master and two elders
    window.ClickMainTab(2);
    window.MemberListCon->ClassChangeOpen(3);
    const Control_ClassChange& ranks = *window.MemberListCon->Control_ClassChange;
    EXPECT_EQ(ranks.ListItem_Munpa_ClassChange[1]->Text_Cnt->GetText(), "1/1");
    Asked();
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&ranks.Button_Confirm->Object()));
    EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("Control_ClassChange.ChooseFirst")));
    ranks.ListItem_Munpa_ClassChange[1]->ClickListItem();
    EXPECT_FALSE(ranks.Button_Confirm->TakesTouches);
    ranks.ListItem_Munpa_ClassChange[2]->ClickListItem();
    Asked();
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&ranks.Button_Confirm->Object()));
    EXPECT_EQ(Asked(), "4:3 ");
    EXPECT_FALSE(ranks.Object().ActiveSelf());

    // The clan itself is only handed over after another question.
    window.MemberListCon->ClassChangeOpen(3);
    ranks.ListItem_Munpa_ClassChange[0]->ClickListItem();
    window.MemberListCon->Control_ClassChange->ClickConfirm();
    EXPECT_EQ(Asked(), "");
    Answer(true);
    EXPECT_EQ(Asked(), "4:3 ");
}

TEST_F(ClanWindowTest, WhatIsRefusedCanBeTriedAgain) {
    Member(1, "백운", Rank::Master, 0, 0, 0);
    Member(3, "철산", Rank::Member, 0, 0, 0);
    UICon_Munpa& window = OpenAs(Rank::Master);
    MunpaInfoCon& clan = *window.MunpaInfoCon;
    clan.InputField_Notice->SetText("오늘 밤 모입시다");
    for (int i = 0; i < 2; ++i) {
        Sent().Clear();
        clan.Modify_MunpaNotice();
        EXPECT_EQ(Sent().Count(), 1) << i;
        Requests::EndAll(RequestEnd::Refused);
    }
    TellInformation(Rank::Master, true); // another leader has emptied it meanwhile
    clan.InputField_Notice->SetText("오늘 밤 모입시다");
    Sent().Clear();
    clan.Modify_MunpaNotice();
    EXPECT_EQ(Sent().Count(), 1);
    Requests::EndAll(RequestEnd::Answered);

    window.ClickMainTab(2);
    MemberListCon& members = *window.MemberListCon;
    members.MsgSetResult();
    App::RunFrames(2);
    members.ClassChangeOpen(3);
    members.ClassChange(Rank::Master);
    const auto isTouchable = [&] {
        const auto row = Row(members.InfinitScroll, "철산");
        return row->Button_Type1_Class->TakesTouches && row->Button_Type1_Exile->TakesTouches;
    };
    EXPECT_FALSE(isTouchable()) << "the clan is being handed over";
    Requests::EndAll(RequestEnd::Refused);
    EXPECT_TRUE(isTouchable());
}

TEST_F(ClanWindowTest, AnswersChangeWhatWasAskedFor) {
    Member(1, "백운", Rank::Master, 0, 0, 0);
    Member(3, "철산", Rank::Member, 0, 0, 0);
    Member(4, "달래", Rank::Member, 0, 0, 0);
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(2);
    Asked();
    MemberListCon& members = *window.MemberListCon;
    const auto& data = Game().dicMunpaMemberData;
    SP_Munpa answer;
    members.ClassChangeOpen(3);
    members.ClassChange(Rank::Elder);
    members.ClassChangeOpen(4);
    members.ClassChange(Rank::ViceMaster); // has to wait
    EXPECT_EQ(Sent().Count(), 1);
    answer.iType = ClanAction::ChangeRank;
    Arrives(answer);
    EXPECT_EQ(data[3]->mClass, ToInt(Rank::Elder));
    EXPECT_EQ(data[4]->mClass, ToInt(Rank::Member));

    members.MemberExile(3);
    Answer(true);
    members.MemberExile(4); // only the question
    answer.iType = ClanAction::HasExpelled;
    Arrives(answer);
    EXPECT_EQ(data.Keys(), (List<uint32_t>{1, 4}));

    Control_Management& settings = *window.MunpaInfoCon->Control_Management;
    settings.Open();
    settings.ClickCheckMark(1);
    settings.Modify_MunpaIntro();
    settings.Open();
    answer.iType = ClanAction::Settings;
    Arrives(answer);
    EXPECT_EQ(window.MunpaInfoCon->iMunpaJoinMethod, 1);
}

TEST_F(ClanWindowTest, CastlesCanBeLookedAtAgain) {
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(7);
    MunpaManagementCon& page = *window.MunpaManageCon;
    const auto canChoose = [&] { return page.Text_SubTab[2]->Object().ActiveInHierarchy(); };
    ASSERT_TRUE(canChoose());
    page.ClickSubTab(2);
    TableResource::Read("Harvolen_CastleInfo", *Files::Read("content/tables/Harvolen_CastleInfo.txt"));
    SP_MUNPA_CASTLE_INFO castle;
    castle.stSaveData._i32CastleIndex = 1;
    castle.stSaveData._wcOwnerClanName = "청룡";
    SP_MUNPA_WORLD_CASTLE_INFO capital;
    capital.stSaveData._i32CastleIndex = 2;
    capital.stSaveData._wcOwnerClanName = "백호";
    Arrives(capital);
    Arrives(castle);
    EXPECT_TRUE(canChoose());
    EXPECT_EQ(page._Text_Munpa->GetText(), "청룡");
    page.ClickCastle(2);
    Arrives(castle); // its taxes have changed
    EXPECT_EQ(page._Text_Munpa->GetText(), "백호") << "whose taxes would be shared out now";
}

TEST_F(ClanWindowTest, MarksAreChosenInSteps) {
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(7);
    Control_MunpaMarkChange& mark = *window.MunpaManageCon->control_MunpaMark;
    mark.Open();
    mark.ClickInnerMark(3);
    mark.List_Colors[4]->ClickColor();
    mark.ClickConfirm();
    mark.ClickOutlineMark(2);
    mark.ClickConfirm();
    mark.List_Colors[1]->ClickColor(); // too late
    const auto sent = [&] {
        if (Sent().Count() != 1) return fmt::format("{} requests", Sent().Count());
        const auto& packet = reinterpret_cast<const CP_MUNPA_SYMBOL_CHANGE&>(Sent()[0][0]);
        return fmt::format("{} {} {} {}", int{packet._i32SymbolIndex}, int{packet._i32borderIndex},
                           int{packet._i32Color}, int{packet._i32borderColor});
    };
    Sent().Clear();
    mark.ClickConfirm();
    EXPECT_EQ(sent(), "3 2 5 1");

    mark.Open();
    mark.ClickReadyMarks();
    Control_MunpaMark& ready = *mark.control_ReadyMarks;
    ready.list_ListItem_Munpa_Mark[2]->ClickMark();
    Sent().Clear();
    ready.ClickConfirm();
    Answer(false);
    EXPECT_EQ(sent(), "0 requests");
    EXPECT_FALSE(IsShown(mark.control_ReadyMarks));
    mark.ClickReadyMarks();
    ready.list_ListItem_Munpa_Mark[2]->ClickMark();
    ready.ClickConfirm();
    Answer(true);
    EXPECT_EQ(sent(), "3 3 6 3");
}

TEST_F(ClanWindowTest, AnOwnPictureShowsAsSoonAsItIsTaken) {
    const char* picture = "scripts/drive/mark.png";
    DEFINE_URL::munpa_upload_url = DEFINE_URL::munpa_download_url = "http://marks";
    std::string uploaded;
    Http::StandIn = [&](const HttpCall& call) {
        if (call.IsPost) uploaded = call.Field("imgfile");
        return HttpAnswer{200, call.IsPost ? R"({"success": true})" : Files::Read(picture).value_or(""), ""};
    };
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(7);
    window.MunpaManageCon->ClickChangeMark();
    Control_MunpaMarkChange& mark = *window.MunpaManageCon->control_MunpaMark;
    mark.CustomAvailableResult();
    setenv("XDG_PICTURES_DIR", std::filesystem::absolute("scripts/drive").c_str(), 1);
    mark.PictureChosen("mark.png"); // by its name alone
    unsetenv("XDG_PICTURES_DIR");
    mark.ClickConfirm();
    Sent().Clear();
    mark.ClickConfirm();
    App::RunFrames(5);
    EXPECT_EQ(uploaded, Files::Read(picture));
    ASSERT_EQ(Sent().Count(), 1);
    EXPECT_EQ(reinterpret_cast<const SIOCPPacket&>(Sent()[0][0]).m_Header.wID[0], CP_Munpa_Info::ProtocolId);
    SP_Munpa_Info info;
    info.iMunpaMark._wMunpaCustum = "mark7";
    Arrives(info);
    App::RunFrames(5);
    EXPECT_EQ(window.MunpaManageCon->Img_MunpaMark->SpriteName(), "MunpaCustom_mark7");
}

TEST_F(ClanWindowTest, BuffsAddUpAndCost) {
    UICon_Munpa& window = OpenAs(Rank::Master);
    Game().munpa_Coin = 200'000;
    Game().dicMunpaBuff.Set(1, std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{1, 1, 1, 0}));
    Game().dicMunpaBuff.Set(11, std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{11, 2, 2, 0}));
    Game().dicMunpaBuff.Set(2, std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{2, 1, 1, 0}));
    Game()._Dic_MunpaBuffActive.Set(2, 0); // isn't in force
    window.ClickMainTab(4);
    MunpaNormalBuffList& list = *window.MunpaBuffInfoCon->_NomalBuffList;
    EXPECT_EQ(list.Text_BuffValList->GetText(), "+62\n"); // 12 and 50 of the same stat

    list.BuffUpgrade(1);
    App::RunFrames(5);
    const auto price = manager->Find<UICon_ConfirmWin_Cost>(enum_UICon::UICon_Confirm_Cost);
    ASSERT_TRUE(price && price->Object().ActiveInHierarchy());
    EXPECT_NE(price->Text_Cost->GetText(), "0");
    price->Click_RightBtn();
    ASSERT_FALSE(Sent().Empty());
    EXPECT_EQ(int{reinterpret_cast<const CP_MUNPA_BUFF_UPGRADE&>(Sent()[Sent().Count() - 1][0])._i32BuffIndex}, 1);
    SP_MUNPA_BUFF_UPGRADE raised;
    raised._i32BuffIndex = 1;
    raised._i32BuffLevel = 2;
    Arrives(raised);
    EXPECT_EQ(Game().dicMunpaBuff[1]->i32BuffLevel, 2);

    Sent().Clear();
    for (int press = 0; press < 2; ++press) window.MunpaBuffInfoCon->ClickRentBuff();
    EXPECT_EQ(Sent().Count(), 1) << "the treasury pays once";

    // A clan of level 2 has no buffs of raids yet.
    window.MunpaBuffInfoCon->ClickTab(1);
    EXPECT_TRUE(IsShown(window.MunpaBuffInfoCon->_NomalBuffList));

    MunpaBuffInfoCon& page = *window.MunpaBuffInfoCon;
    const MunpaRaidBuffList& ofRaids = *page._RaidBuffList;
    window.MunpaInfoCon->MyMunpaData.lv = 8;
    Game().dicMunpaBuff[11]->EndsAt = Game().GetTImestampNowRealTime() + 100'000;
    Clock::Advance(9'000); // since the server has told
    page.ClickTab(1);
    EXPECT_TRUE(ofRaids._BuffTimeText->GetText().ends_with("1일 1시간")) << ofRaids._BuffTimeText->GetText();
    page.Choose(11);
    EXPECT_TRUE(ofRaids.Text_RemainTime->GetText().ends_with("1일 1시간"));
    page.ClickTab(1);
    EXPECT_EQ(ofRaids.Text_RemainTime->GetText(), "") << "of a choice that is gone";
}

TEST_F(ClanWindowTest, BoughtBuffsAreSeenUntilTheyEnd) {
    constexpr int Day = 24 * 3600, Training = 31, LastAuction = 1, Bought = 2;
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(4);
    SP_Munpa_Buff_Appear buffs;
    buffs.BangPaBuffInfo[0].iIndex = Training;
    buffs.BangPaBuffInfo[0].ui32_BuffTime = Game().GetTImestampNowRealTime() + 2 * Day;
    Arrives(buffs);
    MunpaBuffInfoCon& page = *window.MunpaBuffInfoCon;
    const auto given = [&] {
        page.ClickTab(0);
        return page._NomalBuffList->Text_BuffValList->GetText();
    };
    EXPECT_EQ(given(), "+10%\n");
    EXPECT_EQ(page.Text_DaysLeft[0]->GetText(), "2일");

    SP_BANGPA_AUCTION_BUFF_APPEAR auction;
    auction._stWeekCoinBuffList[0]._i32BuffIndex = 1;
    auction._stLastWeekCoinBangpaList[0]._i32BuffIndex = 1;
    auction._stLastWeekCoinBangpaList[0]._i32IsActive = 1;
    auction._stLastWeekCoinBangpaList[0]._i32Rank = 2;
    auction._stLastWeekCoinBangpaList[0]._strBangpaName = "청룡문";
    auction._stLastWeekCoinBangpaList[0]._ui32BangpaBid = 72'000'000;
    Arrives(auction);
    EXPECT_EQ(given(), "+10%\n+30\n") << "for taking part";
    page.ClickAuction();
    Control_Auction& list = *window.MunpaBuffCon->_Control_Auction;
    const ListItem_Munpa_BuffDetail& row = *list.listItem_Munpa_Buffs[0];
    EXPECT_FALSE(IsShown(row.PossessionCon)) << "nobody has won this one yet";
    list.ClickTab(LastAuction);
    EXPECT_TRUE(IsShown(row.PossessionCon));
    EXPECT_EQ(row.Text_BangPaName->GetText(), "청룡문");
    list.ClickTab(Bought);
    EXPECT_EQ(row.Text_RemainTime->GetText(), "2일");
    Clock::Advance(2 * Day);
    list.ClickTab(Bought);
    EXPECT_TRUE(IsShown(list.Obj_None));
    EXPECT_EQ(given(), "+30\n");
}

TEST_F(ClanWindowTest, HistoryAndTimesRead) {
    EXPECT_TRUE(Contains(Control_History_Log::GetHistory(10, "설화", 2), "부문주"));
    EXPECT_TRUE(Contains(Control_History_Log::GetHistory(2, "@!", 5), "@!")) << "a name isn't a pattern";
    EXPECT_EQ(Control_History_Log::GetHistory(99, "설화", 0), "");
    const std::pair<uint32_t, const char*> times[]{{0, "-"}, {58, "58초"}, {90'000, "1일 1시간"}};
    for (const auto& [seconds, text] : times) EXPECT_EQ(MunpaRaidBuffList::TimeStamp_Return(seconds), text);
}
