/*
 * Shows the castles a player can enter and, once he is inside, the state of the battle, with a
 * countdown above both. Open decides on the castle and the page, and ClickMainTab builds the page.
 * The messages of the server are kept in the record behind Told(); the functions called after them
 * read it again and redraw. The home castle has a list of towers, filled at once; the castle of
 * the servers has armies, which must be requested and are uncovered when the answer comes.
 */
#include "ui/castles/siege/UICon_QuickCastle.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/CastleRecords.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/CastleTables.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/CastleViews.h"
#include "ui/castles/siege/QuickCastleRows.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"

using namespace CastleViews;

COMPONENT(UICon_QuickCastle, UICon,
          FIELDS(_ListItem_CastlAdmissions, _MainTabCon, _Text_MainTab, _Image_Select, _CastleListCon, _TopListCon,
                 _TeamListCon, _WorldBossCon, _ScrollTopList, _Text_Time, _ListItem_WorldCastleTeam,
                 _ListItem_WorlCastleBoss, Ground),
          ACTIONS(ClickMainTab, Close))

namespace {
// The numbers are also the places in the lists of tabs and the ends of their text keys, so their
// order matters.
enum QuickTab { WaysIn, Battle };

// Null until the server has sent them.
const CastleBattleTime* BattleTimeOf(int castle) {
    // Castles other than these two have no times here, and the window then shows no countdown.
    if (castle == HomeCastle) return Told()._CastleStateTime.get();
    if (castle == CastleOfServers) return Told()._WorldCastleStateTime.get();
    return nullptr;
}
// Each of the two castles has its own steps; another castle never counts as over.
bool IsOver(int castle) {
    if (castle == HomeCastle) return StepAtHome() == CASTLE_TIME_STATE::CTS_BATTLE_END;
    return castle == CastleOfServers && StepAtCapital() == WORLD_CASTLE_TIME_STATE::WORLD_BATTLE_END;
}
} // namespace

void UICon_QuickCastle::Open(int castle) {
    UICon::Open();
    const int inside = Game().iNowCastleIndex;
    // The castle the player is in goes before the one asked for, and that before the one of the
    // main screen: inside 2, a call with 1 still shows 2.
    _iCastleIndex = inside != 0 ? inside : castle != 0 ? castle : Told()._iCastleTimeIndex;
    // The window was opened above, so it has to be closed again.
    if (IsOver(_iCastleIndex)) return Close();
    for (int i = 0; i < _Text_MainTab.Count(); ++i)
        _Text_MainTab[i]->SetText(Words("UI.CASTLE_QUICK.MAIN_TAB_" + std::to_string(i)));
    int next = 0;
    // Hides the rows first, since they may belong to a former siege.
    for (const auto& row : _ListItem_CastlAdmissions) ShowPart(row, false);
    const TextData_CastleInfo_New& castles = TextDataHolder::GetTextData_CastleInfo_New();
    // Decides which castles are listed: those of the same type. If the castle is unknown, the rows
    // stay hidden.
    const auto* followed = castles.Find(_iCastleIndex);
    // The test for a free row keeps a longer table from running past the rows of the layout.
    for (const auto& [index, row] : castles.m_dicTextData_CastleInfo_New)
        if (followed && row->iCastle_Type == followed->iCastle_Type && _ListItem_CastlAdmissions.Has(next))
            _ListItem_CastlAdmissions[next++]->SetListItem(index);
    // Inside a battle the page of the ways would be refused. The other page can be refused as
    // well, as long as the life of the towers is unknown.
    ClickMainTab(inside != 0 ? Battle : WaysIn);
}
void UICon_QuickCastle::Close() {
    UICon::Close();
    // An answer that comes after closing must not uncover the list of armies.
    _bWorldTabFist = false;
}

void UICon_QuickCastle::ClickMainTab(int iTab) {
    const bool isInside = Game().iNowCastleIndex != 0;
    // Both refusals return before anything is painted, so the former page stays as it was.
    if (iTab == WaysIn && isInside) return ToastWords("UI.CASTLE_QUICK.MAIN_TAB_0_ERROR");
    if (iTab == Battle && (Told()._iTopHp.Empty() || !isInside)) return ToastWords("UI.CASTLE_QUICK.MAIN_TAB_1_ERROR");
    PaintTabs(_Text_MainTab, _Image_Select, iTab);
    const bool hasTowers = iTab == Battle && _iCastleIndex == HomeCastle;
    _bWorldTabFist = iTab == Battle && _iCastleIndex == CastleOfServers;
    ShowPart(_CastleListCon, iTab == WaysIn);
    ShowPart(_TopListCon, hasTowers);
    ShowPart(_TeamListCon, false);
    // Needs the rows of castles to be filled already, because it looks at whether the last one is
    // shown.
    GiveRoomFor(iTab);
    if (hasTowers) ListTowers();
    // The answer arrives in UpdateWorldTeamData, which needs the flag set above to show the list.
    if (_bWorldTabFist) Game().networkMain->SendWorldCastleNpcHpBroadcast();
    CastleTimeUpdate();
}
// The height of the window depends on its content. The page of the battle shows three towers, or three armies and a
// beast; the other page shows one or two castles.
void UICon_QuickCastle::GiveRoomFor(int tab) {
    constexpr float Width = 1000, OneWay = 566, TwoWays = 880, Towers = 656, Armies = 930;
    const float ofBattle = _iCastleIndex == HomeCastle ? Towers : Armies;
    // A visible last row means that both rows are in use.
    const float ofWays = IsShown(_ListItem_CastlAdmissions.Last()) ? TwoWays : OneWay;
    Ground->SetMeasuredSize({Width, tab == Battle ? ofBattle : ofWays});
}
void UICon_QuickCastle::ListTowers() {
    _iCastleWarpCount = TextDataHolder::GetTextData_CastleWarpInfo().GetWarpPosCount();
    _ScrollTopList->ScrollListSet(_iCastleWarpCount);
}

void UICon_QuickCastle::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_CastleTop>();
    if (_iCastleIndex != HomeCastle) return;
    listItem->ListArr = listArr;
    // The life values count from 0, the towers from 1: row 0 shows tower 1 with the first value.
    // Rows without a value get the key 0 instead.
    const List<int>& _iTopHpData = Told()._iTopHp;
    if (row && listArr < _iCastleWarpCount && _iTopHpData.Has(listArr))
        row->SetListItem(_iCastleIndex, listArr + 1, _iTopHpData[listArr]);
    else
        listItem->DataKey = 0;
}

// --- What the server tells

void UICon_QuickCastle::SetCastleInfoData(const SP_TAVRIN_CASTLE_BATTLEMAP& receive) {
    // Must come before CastleTimeUpdate, which picks the times by this castle.
    _iCastleIndex = receive.i32CastleIndex;
    CastleTimeUpdate();
    SetTopHpData();
}
void UICon_QuickCastle::SetTopHpData() {
    _ScrollTopList->RefreshListItem(true);
    UpdateWorldTeamData();
}
void UICon_QuickCastle::UpdateWorldTeamData() {
    const CastleState& told = Told();
    // The first call after the request uncovers the list, also if it comes through SetTopHpData;
    // later calls just fill the rows.
    if (_bWorldTabFist) ShowPart(_TeamListCon, true);
    _bWorldTabFist = false;
    // Armies that the server hasn't sent leave their row unchanged.
    for (int i = 0; i < _ListItem_WorldCastleTeam.Count(); ++i)
        if (told._List_WorldTeamData.Has(i)) _ListItem_WorldCastleTeam[i]->SetListItem(*told._List_WorldTeamData[i], i);
    ShowPart(_WorldBossCon, told._WorldBossData != nullptr);
    if (told._WorldBossData) _ListItem_WorlCastleBoss->SetListItem(*told._WorldBossData);
}

// --- Until the battle begins, then until it ends

static const bool quickFollowsBattle = News::Hears(Refresh::BattleTimes, [] { // also while the window is closed
    if (const auto quick = UIManager::instance->Find<UICon_QuickCastle>(enum_UICon::UICon_QuickCastle))
        quick->CastleTimeUpdate();
});
void UICon_QuickCastle::CastleTimeUpdate() {
    const CastleBattleTime* times = BattleTimeOf(_iCastleIndex);
    // Stopped before the test below, or an old countdown would write over the text for unknown
    // times.
    remaining.Stop();
    if (!times) return _Text_Time->SetText(NoneText);
    const uint32_t start = times->_uBattleStartTime, end = times->_uBattleEndTime;
    // One countdown runs to the later moment and serves both phases. With the start at 160 and the
    // end at 400, the time 100 shows 60 seconds until the start, 200 shows 200 until the end, and
    // 400 shows the text for nothing. The moments are copied, so the record may be replaced
    // meanwhile.
    remaining.Start(*this, std::max(start, end), [this, start, end](int64_t) {
        const int64_t toStart = CountDown::SecondsUntil(start);
        const int64_t left = toStart > 0 ? toStart : CountDown::SecondsUntil(end);
        if (left == 0) return _Text_Time->SetText(NoneText);
        const char* key = toStart > 0 ? "UI.CASTLE_QUICK_BROADCAST.READY_TIME" : "UI.CASTLE_QUICK_BROADCAST.TIME";
        CountDown::Write(_Text_Time, left, TimeLeftText(left, Words(key)));
    });
}
