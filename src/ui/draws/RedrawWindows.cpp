#include "ui/draws/RedrawWindows.h"

#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "ui/draws/RedrawKinds.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/guardians/SpiritInfo.h"
#include "ui/growth/guardians/SpiritWindow.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuConfirmation.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/stones/EightStoneConfirmation.h"
#include "ui/older/stones/EightStoneUIContainer.h"

// The page of an older window that shows these pieces now; null if none does. The window of eight stones sends the
// number that now belongs to tablets.
static OlderRedrawPage* OlderPage(ConfirmType asked) {
    if (asked == ConfirmType::Sinsu) {
        const auto window = SinSuUIContainer::Opened();
        return window && IsShown(window->m_SinSuConfirmation) ? window->m_SinSuConfirmation.Get() : nullptr;
    }
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const bool areStones = asked == ConfirmType::Mapae && root && IsShown(root->EightStoneUIContainer_);
    return areStones ? root->EightStoneUIContainer_->ConfirmationCon.Get() : nullptr;
}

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

void RedrawWindows::ShowList(const SP_REDRAWLIST& list) {
    const ConfirmType asked{list.iType};
    const List<STRUCT_REDRAWINFO> draws(list.stRedrawList.begin(), list.stRedrawList.end());
    if (OlderRedrawPage* older = OlderPage(asked)) older->RedrawListUpdate(draws, list.iCount);
    const enum_UICon window = Of(asked);
    if (const auto stones = Visible<UICon_ZodiacStone>(window))
        stones->RedrawListUpdate(draws); // the list must reach the window even while its panel is hidden
    else if (UIManager::instance->IsUIConActive(window))
        if (const auto panel = PartOf<RedrawPanel>(window)) panel->RedrawListUpdate(draws);
    if (const auto spirits = Visible<SpiritWindow>(window)) spirits->Info().DrawsChanged();
}

void RedrawWindows::ShowDrawn(ConfirmType asked, int place, int drawn) {
    if (OlderRedrawPage* older = OlderPage(asked)) return older->RedrawItemView(place, drawn);
    if (const auto panel = PartOf<RedrawPanel>(Of(asked))) panel->RedrawItemView(place, drawn);
}

void RedrawWindows::ShowWithoutKept(ConfirmType asked) {
    if (OlderRedrawPage* older = OlderPage(asked)) return older->AskForList();
    if (Of(asked) == enum_UICon::UICon_None) return;
    if (asked == ConfirmType::ZodiacStone) UIManager::instance->Select_ListItemT(nullptr);
    Game().networkMain->SendRedrawList(ToInt(asked));
    if (asked == ConfirmType::Sinsu) Game().networkMain->AskForFailures(RewardType::Suho_Confirmed);
}
