/*
 * Passes the server's answers about redraws to the window that shows the kind, which is found
 * through RedrawKinds::All. An opened OlderRedrawPage gets a list as well as the window, but takes
 * a single decision in place of it. NoteDrawn works earlier, right from the drawn pieces, before a
 * list has been asked for.
 */
#include "ui/draws/RedrawWindows.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/state/Waiting.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "ui/draws/RedrawKinds.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/draws/RedrawPiece.h"
#include "ui/draws/ShowsRedraws.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/OlderRedrawPage.h"

enum_UICon RedrawWindows::Of(ConfirmType asked) {
    for (const RedrawKind& kind : RedrawKinds::All)
        if (kind.Asked == asked) return kind.Window;
    return enum_UICon::UICon_None;
}
enum_UICon RedrawWindows::Of(GachaType drawn) {
    for (const RedrawKind& kind : RedrawKinds::All)
        if (kind.Drawn == drawn) return kind.Window;
    return enum_UICon::UICon_None;
}

void RedrawWindows::NoteDrawn(GachaType drawn, std::span<const int> pieces) {
    const ConfirmType kind = RedrawPiece::KindOf(drawn);
    // This can only set the mark; RedrawPanel::RedrawListUpdate clears it when its list turns out
    // empty. One piece that is good enough suffices.
    if (std::ranges::any_of(pieces, [kind](int piece) { return RedrawPiece::IsGoodEnough(kind, piece); }))
        Waiting::Set(Of(drawn), true);
}
void RedrawWindows::AskForList(GachaType drawn) {
    const ConfirmType asked = RedrawPiece::KindOf(drawn);
    if (asked != ConfirmType::Null) Game().networkMain->SendRedrawList(ToInt(asked));
}
void RedrawWindows::ShowList(const SP_REDRAWLIST& list) {
    const ConfirmType asked{list.iType};
    const List<STRUCT_REDRAWINFO> draws(list.stRedrawList.begin(), list.stRedrawList.end());
    if (OlderRedrawPage* older = OlderRedrawPage::Opened(asked)) older->RedrawListUpdate(draws, list.iCount);
    const Ref<UICon> window = Visible<UICon>(Of(asked));
    // The cast gives null both when there is no window and when the window can't show redraws, and
    // the list then goes no further.
    if (auto* shows = dynamic_cast<ShowsRedraws*>(window.Get())) shows->RedrawListUpdate(draws);
}

// Shows the piece that has replaced the one in that place.
static void ShowDrawn(ConfirmType asked, int place, int drawn) {
    if (OlderRedrawPage* older = OlderRedrawPage::Opened(asked)) return older->RedrawItemView(place, drawn);
    if (const auto panel = PartOf<RedrawPanel>(RedrawWindows::Of(asked))) panel->RedrawItemView(place, drawn);
}
// Shows the others that still wait.
static void ShowWithoutKept(ConfirmType asked) {
    if (OlderRedrawPage* older = OlderRedrawPage::Opened(asked)) return older->AskForList();
    // A kind that isn't in RedrawKinds::All has no window to refresh, so no list is asked for.
    if (RedrawWindows::Of(asked) == enum_UICon::UICon_None) return;
    if (asked == ConfirmType::ZodiacStone) UIManager::instance->Select_ListItemT(nullptr);
    Game().networkMain->SendRedrawList(ToInt(asked));
    if (asked == ConfirmType::Sinsu) Game().networkMain->AskForFailures(RewardType::Suho_Confirmed);
}
void RedrawWindows::ShowDecided(const SP_REDRAW& answer) {
    const ConfirmType asked{answer.iType};
    const bool isDone = answer.iResult == 0, isKept = answer.iActionType == RedrawAnswer::Keep;
    // Result 0 means success. A kept piece leads to a request for the new list, a redrawn one is
    // shown at once from the answer. After any other result only the question closes.
    if (isDone && isKept) ShowWithoutKept(asked);
    if (isDone && !isKept) ShowDrawn(asked, answer.iRedrawIndex, answer.iItemIndex);
    if (const auto question = Opened<UICon>(enum_UICon::UICon_Confirm_SelectionRedraw)) question->Close();
}
void RedrawWindows::NotifyBulkConfirmAck(ConfirmType asked, bool isKept) {
    // Lets a bulk keep go on to its next entry, or end when the server has refused.
    if (const auto panel = PartOf<RedrawPanel>(Of(asked))) panel->OnBulkConfirmAck(isKept);
}
