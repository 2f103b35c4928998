#include "ui/draws/RedrawWindows.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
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

void RedrawWindows::AskForList(GachaType drawn) {
    const ConfirmType asked = RedrawPiece::KindOf(drawn);
    if (asked != ConfirmType::Null) Game().networkMain->SendRedrawList(ToInt(asked));
}
void RedrawWindows::ShowList(const SP_REDRAWLIST& list) {
    const ConfirmType asked{list.iType};
    const List<STRUCT_REDRAWINFO> draws(list.stRedrawList.begin(), list.stRedrawList.end());
    if (OlderRedrawPage* older = OlderRedrawPage::Opened(asked)) older->RedrawListUpdate(draws, list.iCount);
    const Ref<UICon> window = Visible<UICon>(Of(asked));
    if (auto* shows = dynamic_cast<ShowsRedraws*>(window.Get())) shows->RedrawListUpdate(draws);
}

void RedrawWindows::ShowDrawn(ConfirmType asked, int place, int drawn) {
    if (OlderRedrawPage* older = OlderRedrawPage::Opened(asked)) return older->RedrawItemView(place, drawn);
    if (const auto panel = PartOf<RedrawPanel>(Of(asked))) panel->RedrawItemView(place, drawn);
}

void RedrawWindows::ShowWithoutKept(ConfirmType asked) {
    if (OlderRedrawPage* older = OlderRedrawPage::Opened(asked)) return older->AskForList();
    if (Of(asked) == enum_UICon::UICon_None) return;
    if (asked == ConfirmType::ZodiacStone) UIManager::instance->Select_ListItemT(nullptr);
    Game().networkMain->SendRedrawList(ToInt(asked));
    if (asked == ConfirmType::Sinsu) Game().networkMain->AskForFailures(RewardType::Suho_Confirmed);
}
