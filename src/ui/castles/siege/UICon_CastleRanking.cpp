/*
 * Lists the clans by their points in a scrolled list whose rows are filled on demand.
 * RefreshRanking sets the number of rows, on opening and whenever new ranks are announced;
 * SetListItem then looks up the clan for each row by its rank.
 */
#include "ui/castles/siege/UICon_CastleRanking.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/CastleRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "ui/castles/CastleViews.h"
#include "ui/dungeons/UICon_AnarchyRanking.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/WindowKinds.h"
#include "ui/social/PlayerLists.h"

using namespace CastleViews;

COMPONENT(UICon_CastleRanking, UICon, FIELDS(_InfinitScroll, Obj_None, _Text_Explan), ACTIONS(Close))

static const bool rankingRefreshes =
    WindowKinds::RefreshesWith<UICon_CastleRanking>(Refresh::BattleRanks, enum_UICon::UICon_CastleRanking,
                                                    [](UICon_CastleRanking& window) { window.RefreshRanking(); });

// The jump to the top belongs here and not in RefreshRanking, which also runs while the player is
// scrolling.
void UICon_CastleRanking::Open() {
    UICon::Open();
    RefreshRanking();
    _InfinitScroll->ResetLine();
    _Text_Explan->SetText(Words("UI.CASTLE_RANKING.EXPLAN"));
}

// Some ranks may be missing, so the list needs as many rows as the last rank, not as there are clans.
void UICon_CastleRanking::RefreshRanking() {
    // Ranks 1, 2 and 5 give five rows, of which SetListItem hides the third and fourth. Without
    // clans it stays 0, and the notice for an empty list appears.
    int last = 0;
    for (const auto& [rank, clan] : Told()._Dic_CastlePointRanking) last = std::max(last, rank);
    ShowPart(Obj_None, last == 0);
    _InfinitScroll->ChangeDataCnt(last); // keeps the position of the list, since new points come all the time
}
void UICon_CastleRanking::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    // Rows count from 0, ranks from 1.
    const int rank = listArr + 1;
    const auto clan = Told()._Dic_CastlePointRanking.Get(rank);
    const auto row = listItem.As<ListItem_AnarchyRanking>();
    // Rows are used again for other ranks, so this must switch them on as well as off.
    listItem->Object().SetActive(clan && row);
    if (!clan || !row) return;
    row->Text_Name->SetText(ClanText(clan->strClanName));
    PlayerLists::ShowPlace(row->Text_Rank, rank);
    row->Text_Score->SetText(ScoreText(clan->i32Point));
    PlayerLists::MarkOwn(row->OwnGround, {.Clan = clan->u32MunpaUnique});
}
