/*
 * Fills the page of the player's own clan from the server's answers. Opening it only sends a
 * request; MunpaInfoResult does the showing when the answer is here, and hands the parts of the
 * page to helpers. These read the clan's name, level and members from MyMunpaData() and Game() and
 * not from the message, so that state has to be up to date before MunpaInfoResult runs. The weekly
 * ranking may need a second answer: without members it asks for them, and SetWeeklyRankList fills
 * the rows later.
 */
#include "ui/clans/MunpaInfoCon.h"

#include "engine/Clock.h"
#include "engine/DateTime.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/records/ClanRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/state/OwnClanData.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/clans/Control_Attendance.h"
#include "ui/clans/Control_Boon.h"
#include "ui/clans/Control_Donation.h"
#include "ui/clans/Control_History.h"
#include "ui/clans/Control_Management.h"
#include "ui/clans/ListItem_Munpa_WeeklyRank.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/social/PlayerLists.h"

COMPONENT(MunpaInfoCon, UICon,
          FIELDS(MunpaInfoUICon, Image_Info_Mark, Image_Info_MarkBg, Text_Info_MunpaName, Text_Info_MasterName,
                 Text_Info_Lv, Text_Info_Exp, Image_Info_ExpFillAmount, Text_Info_MemberCnt, Text_Info_Rank,
                 Text_Info_Gold, Text_Info_Coin, Text_Info_Station, Text_Info_StationDate, Text_Info_Attendance,
                 Text_Info_Intro, Text_Info_Notice, Text_NoNotice, Btn_Modify, Btn_Settings, Control_ChangeNoticeCon,
                 InputField_Notice, _Text_NoticeOver, Text_Button_BreakUp, ListItem_Munpa_WeeklyRank,
                 _Obj_WeeklyRank_None, _obj_Badge_Parent_Alliance, Text_AllianceTab, Obj_AllianceTabSelected,
                 _InfinitScroll, _Obj_Munpa_Aliiance_None, Text_Info_AllianceCnt, Button_Alliance, Text_Info_Alliance,
                 Control_Management, Control_Donation, Control_Attendance, Control_Boon, Control_History),
          ACTIONS(ClickAttendance, ClickDonate, ClickNotificationChange, ClickNoticeClose, MupaNoticeChange,
                  Modify_MunpaNotice, ClickHistory, ClickBoon, ClickManagement, ClickBreakUp, ClickAllianceTab,
                  ClickAlliance))

void MunpaInfoCon::Open() {
    UICon::Open();
    Control_Donation->Close();
    Control_Attendance->Close();
    Control_Boon->Close();
    // Ends the time for which the last history is shown again, so the first click on it after
    // opening asks the server.
    fHistoryCheckTime = 0;
    isOpening = true;
    // An answer at 50.0 sets the limit to 51.0: a page reopened at 50.4 asks with Again, one
    // reopened at 51.0 with Anew.
    const bool isKnown = Clock::GameTime() < fInfoCheckTime;
    Game().networkMain->GetMunpaInfo(isKnown ? CP_Munpa_Info::Again : CP_Munpa_Info::Anew);
}
// Hiding Control_ChangeNoticeCon also gives up a half-typed notice, because ShowNotice refills the
// field with the clan's notice while that panel is hidden.
void MunpaInfoCon::Disabled() {
    ShowPart(Control_History, false);
    ShowPart(Control_Management, false);
    ShowPart(Control_ChangeNoticeCon, false);
}

// --- The clan's name, level and money

void MunpaInfoCon::MunpaInfoResult(const SP_Munpa_Info& info) {
    const UICon_Munpa& window = UICon_Munpa::Window();
    constexpr float Fresh = 1; // second
    fInfoCheckTime = Clock::GameTime() + Fresh;
    ShowPart(MunpaInfoUICon, true);
    Control_Donation->SetRemain(MyMunpaData().iRemainDonateCnt);
    ShowClan(info);
    if (IsShown(window.MunpaManageCon)) window.MunpaManageCon->MarkUpdate();
    PlayerLists::ShowPlace(Text_Info_Rank, info.Place.In(info.uMunpaInfo1), PlaceAs::Words);
    ShowStation(info._dwStationResetTime);
    ShowAttendance();
    // This is reached with each answer until the attendance is noted, so Attend itself waits 60
    // seconds between two reports.
    if (info.HasAttended.In(info.uMunpaInfo2) == 0 && Object().ActiveInHierarchy()) Attend();

    ShowNotice(Localization::Say(info.strNotice.Text()));
    ShowPart(Btn_Modify, window.May(ClanRight::WriteTexts));
    ShowPart(Btn_Settings, window.May(ClanRight::SetJoining));
    InputField_Notice->SetInteractable(window.May(ClanRight::WriteTexts));
    Text_Button_BreakUp->SetText(
        Words(IsClanMaster() ? "MunpaInfoCon.MunpaInfoResult.228.40" : "MunpaInfoCon.MunpaInfoResult.238.40"));
    SetWeeklyRank();
    // Reading the flag clears it, so just the first answer after Open goes to the Enemies tab.
    // Later ones keep the tab that the player has chosen.
    if (std::exchange(isOpening, false))
        ClickAllianceTab(Enemies);
    else
        UpdateAllianceTab();
}

void MunpaInfoCon::ShowClan(const SP_Munpa_Info& info) {
    const OwnClanData& clan = MyMunpaData();
    const _TextData_MunpaLevelInfo& level = TextDataHolder::GetTextData_MunpaLevelInfo().At(Game().munpa_Level);
    MunpaMarkUpdate();
    ShowNames();
    PlayerLists::PaintSide(Text_Info_MunpaName, PCPartisan_2914K{info.iDisposition});
    Text_Info_Intro->SetText(TypedText(clan.intro));
    Text_Info_Lv->SetText(Words("UI.Bangpa.Rate") + " " + ClanGradeText(Game().munpa_Level));
    // memberCnt is read whenever the text is made, while the limit is copied here, so a new level
    // reaches it through the next ShowClan.
    ShowFollowing(Text_Info_MemberCnt, Refresh::ClanMembers, [most = level.iMunpaLv_MemberCnt] {
        return PlacesText(MyMunpaData().memberCnt, most, OutOf::Tight);
    });
    GoobsUpdate();
    ShowExp(level.iMunpaLv_Exp);
}

// The table and the clan's exp hold totals, not amounts within a level, so the bar shows the part
// between two rows. With 1000 in the row before, 3000 in this one and an exp of 1500, it is 500 of
// 2000, or 0.25.
void MunpaInfoCon::ShowExp(int needed) {
    const auto* last =
        TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Get(Game().munpa_Level - 1);
    // Without a row for the level before, the present level counts from 0.
    const int reached = last ? last->iMunpaLv_Exp : 0;
    const int more = MyMunpaData().exp - reached;
    // Two rows with the same total would make this divide by zero; the bar is empty then.
    const float part = needed == reached ? 0 : static_cast<float>(more) / static_cast<float>(needed - reached);
    const float fill = std::max(part, 0.f);
    Image_Info_ExpFillAmount->SetFillAmount(fill);
    Text_Info_Exp->SetText(ExpPartText(fill, {.Most = 3}));
}

void MunpaInfoCon::ShowStation(uint32_t until) {
    const std::string station = TextDataHolder::GetTextData_StationInfo().NameOf(MyMunpaData().iMunpaStation);
    Text_Info_Station->SetText(station.empty() ? NoneText : station);
    Text_Info_StationDate->SetText("(" + UntilText(until) + ")");
    ShowPart(Text_Info_StationDate, !station.empty());
}
// The variable is there for its initializer, which adds the handler once for the whole program.
// The handler therefore looks for the window each time, and does nothing if there is none.
static const int stationDateFollows = OwnClanData::SeasonTold.Add([](const SP_STATION_INFO& season) {
    if (const auto window = UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa))
        window->MunpaInfoCon->ShowStation(season.dwEndDate);
});

void MunpaInfoCon::MunpaMarkUpdate() {
    PlayerLists::ShowClanMark(true, MyMunpaData().markIDX, Image_Info_Mark, Image_Info_MarkBg);
}

void MunpaInfoCon::GoobsUpdate() {
    ShowHeldByClan(Text_Info_Gold, enum_CostType::Gold);
    ShowHeldByClan(Text_Info_Coin, enum_CostType::Coin);
}

void MunpaInfoCon::ShowNames() {
    Text_Info_MunpaName->SetText(ClanText(MyMunpaData().name));
    Text_Info_MasterName->SetText(MasterText(MyMunpaData().masterName));
}

// --- The members with the highest contribution this week

void MunpaInfoCon::SetWeeklyRank() {
    // Hides the old ranks first, so that they don't stay in view while the member list is on its
    // way.
    for (const auto& row : ListItem_Munpa_WeeklyRank) ShowPart(row, false);
    ShowPart(_Obj_WeeklyRank_None, false);
    if (Game().dicMunpaMemberData.Empty())
        Game().networkMain->GetMunpaMemberList();
    else
        SetWeeklyRankList();
}

void MunpaInfoCon::SetWeeklyRankList() {
    auto members = Game().dicMunpaMemberData.Values();
    members.Sort([](const auto& a, const auto& b) { return a->WeeklyContribution > b->WeeklyContribution; });
    for (int i = 0; i < ListItem_Munpa_WeeklyRank.Count(); ++i) {
        // The members are in falling order, so row i holds rank i + 1. Contributions of 40, 15 and
        // 0 fill two rows; the others are hidden.
        const bool isRanked = members.Has(i) && members[i]->WeeklyContribution != 0;
        ShowPart(ListItem_Munpa_WeeklyRank[i], isRanked);
        if (isRanked) ListItem_Munpa_WeeklyRank[i]->Set(i + 1, *members[i]);
    }
    // The first member has the highest contribution, so a 0 there means that nobody is ranked.
    // Empty() has to be asked before First().
    ShowPart(_Obj_WeeklyRank_None, members.Empty() || members.First()->WeeklyContribution == 0);
}
