/*
 * Asks the server for the ranking when the window opens or the refresh button is pressed, and
 * draws it from Game().dic_AnarchyRanking. The answer arrives separately: the registered refresh
 * calls RefreshRanking, which sets the number of rows, and SetListItem fills a single row by its
 * index. A press of the button also starts a rest, during which further presses are refused.
 */
#include "ui/dungeons/UICon_AnarchyRanking.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "requests/NetworkMain.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/WindowKinds.h"
#include "ui/social/PlayerLists.h"

COMPONENT(ListItem_AnarchyRanking, ListItem, FIELDS(Text_Rank, Text_Name, Text_Score, OwnGround), ACTIONS())
COMPONENT(UICon_AnarchyRanking, UICon, FIELDS(_InfinitScroll, _AutoEquipBtnCool, Obj_None), ACTIONS(ClickRefresh))

static const bool rankingComes = WindowKinds::RefreshesWith<UICon_AnarchyRanking>(
    Refresh::LawlessRanks, enum_UICon::UICon_AnarchyRanking, [](auto& window) { window.RefreshRanking(); });

static constexpr float Rest = 1.5f; // seconds between two refreshes

void UICon_AnarchyRanking::Open() {
    UICon::Open();
    Game().networkMain->SendRefreshAnarchyRank();
}
void UICon_AnarchyRanking::Close() {
    // Ends the rest, so that the button can be used at once when the window is opened again.
    fRefreshCoolTime = 0;
    ShowPart(_AutoEquipBtnCool, false);
    UICon::Close();
}
void UICon_AnarchyRanking::RefreshRanking() {
    ShowPart(Obj_None, Game().dic_AnarchyRanking.Empty());
    _InfinitScroll->ScrollListSet(Game().dic_AnarchyRanking.Count());
}
void UICon_AnarchyRanking::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_AnarchyRanking>();
    const List<stAnarchyDungeonRankInfo> ranking = Game().dic_AnarchyRanking.Values();
    // A row whose index lies past the end of the ranking is hidden, and the return below keeps it
    // from reading an entry that doesn't exist.
    if (row) ShowPart(row, ranking.Has(listArr));
    if (!row || !ranking.Has(listArr)) return;
    const stAnarchyDungeonRankInfo& rank = ranking[listArr];
    PlayerLists::ShowPlace(row->Text_Rank, rank.i32Rank);
    row->Text_Name->SetText(PlayerText(std::string(rank.wcName)));
    row->Text_Score->SetText(ScoreText(int(rank.i32Score)));
    PlayerLists::MarkOwn(row->OwnGround, {.Name = rank.wcName.Text()});
}

void UICon_AnarchyRanking::ClickRefresh() {
    if (TellIfResting(fRefreshCoolTime, "UICon_AnarchyRanking.ClickRefresh.41.60")) return;
    // Set before SetCool starts, because that passes this time on. A press at 100.0 seconds rests
    // the button until 101.5. The request sent by Open doesn't start a rest.
    fRefreshCoolTime = Clock::RealTime() + Rest;
    Game().networkMain->SendRefreshAnarchyRank();
    Start(SetCool());
}
Routine UICon_AnarchyRanking::SetCool() {
    return RunDown(_AutoEquipBtnCool, fRefreshCoolTime, Rest);
}
