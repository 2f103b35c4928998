/*
 * Shows the list of stations with the details of the chosen one, and opens the windows for giving,
 * ranking, revenue and sharing out. The stations themselves live in the game's state; the page
 * keeps their keys and looks a record up when it needs it. News of a new list leads to
 * SetStationList, which starts the refresh pause and rebuilds the rows, while season figures
 * arrive separately in SetRevenue. The row choice sets currentStationIdx, on which the ranking and
 * giving buttons depend, so a station must be chosen before them.
 */
#include "ui/clans/StationCon.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/rules/ClanStanding.h"
#include "game/state/OwnClanData.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/Hud.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/StationPopups.h"
#include "ui/clans/StationRows.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"

COMPONENT(StationCon, UICon,
          FIELDS(_InfinitScroll, Img_StationSelected, Text_StationName, Text_DueDate, Text_DonateDueDate, Text_Grade,
                 Text_OwnMunpa, Text_Percent, Text_AbleToEvolution, Text_AccumulateDiamond, Text_AccumulateCoin,
                 Text_RevenueCoin, Text_RevenueDiamond, Text_ContributeMunpa, Obj_ContributionListButton, Obj_NoneList,
                 _Control_ContributeRank, _Control_Pay, _Control_ManagePrepare, _Control_SeasonRevenue, Obj_PrepareBtn,
                 Obj_RevenueBtn, _AutoEquipBtnCool),
          ACTIONS(ClickContribute, ClickSeasonRevenue, ClickPrepareSet, ClickPay, ClickRefresh))

static constexpr float CoolTime = 10;

const _TextData_StationInfo* StationCon::LevelOf(const stStationInfo_Client& station) {
    // Looks up the station first and its grade second. If either is missing the result is null, so
    // callers must check it.
    const auto* levels =
        TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.Find(station._i32StationIndex);
    return levels ? levels->Get(station._i32StationGrade) : nullptr;
}
std::string StationCon::ClanIn(const std::string& name) {
    // Only a name made up wholly of spaces, or an empty one, becomes empty. Three spaces give "",
    // but " Ab " comes back unchanged with its spaces.
    return name.find_first_not_of(' ') == name.npos ? "" : name;
}

void StationCon::Enabled() {
    // Forgets the old choice before row 0 is chosen below. With no stations that call does
    // nothing, and -1 remains.
    _iSelectListItem_Arr = -1;
    // Starts the pause's display anew, because Cool starts no routine while the page is inactive.
    // fRefreshTime is a fixed moment, so the display continues with the time that is really left.
    Cool();
    ShowPart(Obj_PrepareBtn, IsClanMaster());
    ShowPart(Obj_RevenueBtn, IsClanMaster());
    ShowPart(Obj_NoneList, _List_StationData.Empty());
    SelectStation(0);
    const auto close = [](const auto& popup) {
        if (IsShown(popup)) popup->Close();
    };
    close(_Control_Pay);
    close(_Control_ManagePrepare);
    close(_Control_ContributeRank);
    close(_Control_SeasonRevenue);
}
void StationCon::Disabled() {
    ShowPart(Img_StationSelected, false);
}

// --- The list

// The page of a closed window hears all news, too.
static Ref<StationCon> LoadedStations() {
    // The window may not be loaded yet; then there is no page to tell, and callers must check for
    // null.
    const auto window = UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa);
    return window ? window->MunpaManageCon->StationCon : nullptr;
}
// The value itself isn't used. Initialising it registers the listener once at program start,
// before any page exists, which is why the page is looked up at each piece of news.
static const bool stationsFollow = News::Hears(Refresh::Stations, [] {
    if (const auto page = LoadedStations()) page->SetStationList();
});
static const int revenueFollows = OwnClanData::SeasonTold.Add([](const SP_STATION_INFO& season) {
    if (const auto page = LoadedStations()) page->SetRevenue(season);
});
void StationCon::SetStationList() {
    // Set before Cool, whose routine gets this moment as its end. A list that arrives at second
    // 100 blocks the next request until 110.
    fRefreshTime = Clock::RealTime() + CoolTime;
    Cool();
    ShowList();
}
void StationCon::ShowList() {
    _List_StationData = Game().dicStation_Data.Keys();
    _InfinitScroll->ChangeDataCnt(_List_StationData.Count());
    ShowPart(Obj_NoneList, _List_StationData.Empty());
    // Keeps the row number, not the station: if the order changes, another station may be in the
    // chosen row. When row 7 was chosen and only five stations are left, the choice falls back to
    // row 0.
    SelectStation(_List_StationData.Has(_iSelectListItem_Arr) ? _iSelectListItem_Arr : 0);
}
const stStationInfo_Client* StationCon::StationAt(int entry) const {
    // The key may be gone from the game's state since the list was built, so the result can be
    // null even for a valid row.
    return _List_StationData.Has(entry) ? Game().dicStation_Data.Find(_List_StationData[entry]) : nullptr;
}
void StationCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Station>();
    const stStationInfo_Client* station = StationAt(listArr);
    if (!row || !station) return;
    // Must be set before MarkRow, which compares this number with the chosen row. Rows are reused
    // while scrolling, so it changes with each use.
    row->ListArr = listArr;
    row->SetStationInfo(*station);
    MarkRow(row);
}

void StationCon::SelectStation(int entry) {
    // A row outside the list changes neither the choice nor the details. This also covers row 0 of
    // an empty list.
    if (!_List_StationData.Has(entry)) return;
    _iSelectListItem_Arr = entry;
    SetStationDetailInfo(StationAt(entry));
    for (const Ref<ListItem>& row : _InfinitScroll->list_ListItem) MarkRow(row);
}
// The frame lies in the row of the chosen station, as long as that row is visible.
void StationCon::MarkRow(const Ref<ListItem>& row) {
    PutIntoRow(Img_StationSelected->Object(), row->Object(), row->ListArr == _iSelectListItem_Arr && IsShown(row));
}

void StationCon::SetStationDetailInfo(const stStationInfo_Client* station) {
    const _TextData_StationInfo* level = station ? LevelOf(*station) : nullptr;
    const std::string none = Words("StationCon.SetStationDetailInfo.168.34");
    // Becomes 0 for a missing station as well as for one whose grade isn't in the table.
    // ClickContribute and ClickPay then ask for a choice instead of sending a request.
    currentStationIdx = level ? int{station->_i32StationIndex} : 0;
    if (!level) {
        Text_StationName->SetText(Words("StationCon.SetStationDetailInfo.166.37"));
        Text_OwnMunpa->SetText(none);
        for (const Ref<Text>& label : {Text_Grade, Text_Percent, Text_AbleToEvolution, Text_AccumulateDiamond,
                                       Text_AccumulateCoin, Text_ContributeMunpa})
            label->SetText(NoneText);
        return;
    }
    // Names are cleared of pure spaces first, so a station without an owner gets its own words and
    // one without a leading giver gets NoneText.
    const std::string owner = ClanIn(station->_wMunpaName), best = ClanIn(station->_wTopMunpaName);
    Text_StationName->SetText(level->strStationName);
    Text_Grade->SetText(level->GradeText());
    Text_OwnMunpa->SetText(owner.empty() ? Words("StationCon.SetStationDetailInfo.153.38") : ClanText(owner));
    Text_Percent->SetText(level->AbilityText());
    Text_AbleToEvolution->SetText(level->LetsEvolve() ? Words("StationCon.SetStationDetailInfo.157.73")
                                                      : Words("StationCon.SetStationDetailInfo.157.80"));
    Text_AccumulateDiamond->SetText(MoneyText(int{station->_i32StationDiamond}, enum_CostType::Gold));
    Text_AccumulateCoin->SetText(MoneyText(int64_t{station->_i64StationYepjeon}, enum_CostType::Coin));
    Text_ContributeMunpa->SetText(ClanText(best, NoneText));
    ShowPart(Obj_ContributionListButton, true);
}

// --- Refreshing the list

void StationCon::Cool() {
    // The old routine is stopped first; otherwise two would drive the same image.
    Stop(cooling);
    if (Object().ActiveInHierarchy()) Start(cooling, SetCool());
}
Routine StationCon::SetCool() {
    return RunDown(_AutoEquipBtnCool, fRefreshTime, CoolTime);
}
void StationCon::ClickRefresh() {
    // During the pause the player is told so, and the list is only rebuilt from what the game
    // already knows. The next pause starts in SetStationList when the new list arrives, not at the
    // press.
    if (!TellIfResting(fRefreshTime, "StationCon.ClickRefresh.290.60"))
        return Game().networkMain->Station_RequestList();
    ShowList();
}

// --- Who gave how much, and what the stations brought in

void StationCon::ClickContribute() {
    if (currentStationIdx == 0) return ToastWords("StationCon.ChooseFirst");
    if (MustWaitFor(CP_STATION_OBLATION_RANK::ProtocolId)) return; // the answer doesn't say for which station it is
    Game().networkMain->Station_RequestRank(currentStationIdx);
}
void StationCon::SetContribute(const SP_STATION_OBLATION_RANK& ranking) {
    _Control_ContributeRank->Open(ranking);
}
void StationCon::ClickSeasonRevenue() {
    _Control_SeasonRevenue->Open();
}
void StationCon::SetRevenue(const SP_STATION_INFO& info) {
    // Hours turned into seconds, the unit of the end date from which they are taken.
    constexpr uint32_t GivingEndsBefore = CP_STATION_OBLATION::HoursWithoutGifts * 3600;
    _Control_SeasonRevenue->SetRevenue(info);
    // Kept for ClickPrepareSet, which hands both sums to the window for sharing out. Until the
    // first season figures arrive they are 0.
    revenueCoin = info._stStationDetailInfo._i64Money;
    revenueDiamond = info._stStationDetailInfo._i32Diamond;
    Text_RevenueCoin->SetText(MoneyText(revenueCoin, enum_CostType::Coin));
    Text_RevenueDiamond->SetText(MoneyText(revenueDiamond, enum_CostType::Gold));
    const uint32_t end = info.dwEndDate;
    Text_DueDate->SetText(Words("UI.STATION_DUEDATE") + DateTimeText(end));
    // The dates are unsigned, so no more than the end itself is taken away. If giving stopped 2
    // hours before, 7200 seconds, an end of 5000 would give 0 instead of wrapping round to a huge
    // date.
    Text_DonateDueDate->SetText(Words("UI.STATION_DONATEDUEDATE") +
                                DateTimeText(end - std::min(end, GivingEndsBefore)));
}

// --- What only the clan's master does

void StationCon::ClickPrepareSet() {
    _Control_ManagePrepare->Open(revenueCoin, revenueDiamond);
}
void StationCon::SetPrepareResult(int type, int64_t coin, int diamond) {
    // Both ways of sharing build the same sentence from three pieces of text with the two sums
    // between them; only the keys differ.
    const auto tell = [&](const char* who, const char* coins, const char* diamonds) {
        GameScreen::Toast(Words(who) + MoneyText(coin, enum_CostType::Coin) + Words(coins) +
                              MoneyText(diamond, enum_CostType::Gold) + Words(diamonds),
                          true);
    };
    if (PrepareSet{type} == PrepareSet::Master)
        tell("StationCon.SetPrepareResult.234.64", "StationCon.SetPrepareResult.234.105",
             "StationCon.SetPrepareResult.234.145");
    else if (PrepareSet{type} == PrepareSet::Equality)
        tell("StationCon.SetPrepareResult.237.64", "StationCon.SetPrepareResult.237.104",
             "StationCon.SetPrepareResult.237.144");
    else
        Log::Info("알 수 없는 타입으로 분배 시도. 타입: {}", type);
    // Runs for an unknown type too: that case is only logged, and the list is still requested and
    // the window closed.
    Game().networkMain->Station_RequestList();
    _Control_ManagePrepare->Close();
}

void StationCon::ClickPay() {
    // The master's right is checked before the choice of station, so other members get that
    // message even when no station is chosen.
    if (!IsClanMaster()) return ToastWords("StationCon.ClickPay.257.60");
    if (currentStationIdx == 0) return ToastWords("StationCon.ClickPay.263.60");
    _Control_Pay->Open(currentStationIdx);
}
void StationCon::CloseOblationPopup() {
    _Control_Pay->Close();
}
