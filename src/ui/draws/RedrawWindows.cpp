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

namespace {
// The older window of eight stones sends the number that now belongs to tablets.
Ref<EightStoneConfirmation> OlderStones(int asked) {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const bool isOpen = asked == ToInt(ConfirmType::Mapae) && root && IsShown(root->EightStoneUIContainer_);
    return isOpen ? root->EightStoneUIContainer_->ConfirmationCon : nullptr;
}
Ref<SinSuConfirmation> OlderBeasts(int asked) {
    const auto window = asked == ToInt(ConfirmType::Sinsu) ? SinSuUIContainer::Opened() : nullptr;
    return window && IsShown(window->m_SinSuConfirmation) ? window->m_SinSuConfirmation : nullptr;
}
} // namespace

enum_UICon RedrawWindows::Of(int asked) {
    for (const RedrawKind& kind : RedrawKinds::All)
        if (ToInt(kind.Asked) == asked) return kind.Window;
    return enum_UICon::UICon_None;
}
enum_UICon RedrawWindows::Of(GachaType drawn) {
    for (const RedrawKind& kind : RedrawKinds::All)
        if (kind.Drawn == drawn) return kind.Window;
    return enum_UICon::UICon_None;
}

void RedrawWindows::ShowList(const SP_REDRAWLIST& list) {
    const int asked = list.iType;
    const List<STRUCT_REDRAWINFO> draws(list.stRedrawList.begin(), list.stRedrawList.end());
    if (const auto older = OlderBeasts(asked)) older->RedrawListUpdate(draws, list.iCount);
    const enum_UICon window = Of(asked);
    if (const auto older = OlderStones(asked))
        older->RedrawListUpdate(draws, list.iCount);
    else if (const auto stones = Visible<UICon_ZodiacStone>(window))
        stones->RedrawListUpdate(draws); // the list must reach the window even while its panel is hidden
    else if (UIManager::instance->IsUIConActive(window))
        if (const auto panel = PartOf<RedrawPanel>(window)) panel->RedrawListUpdate(draws);
    if (const auto spirits = Visible<SpiritWindow>(window)) spirits->Info().DrawsChanged();
}

void RedrawWindows::ShowDrawn(int asked, int place, int drawn) {
    if (const auto older = OlderStones(asked))
        older->RedrawItemView(place, drawn);
    else if (const auto older = OlderBeasts(asked))
        older->RedrawItemView(place, drawn);
    else if (const auto panel = PartOf<RedrawPanel>(Of(asked)))
        panel->RedrawItemView(place, drawn);
}

void RedrawWindows::ShowWithoutKept(int asked) {
    if (const auto older = OlderStones(asked)) return older->ConfirmationTab();
    if (const auto older = OlderBeasts(asked)) return older->Open();
    if (Of(asked) == enum_UICon::UICon_None) return;
    if (asked == ToInt(ConfirmType::ZodiacStone)) UIManager::instance->Select_ListItemT(nullptr);
    Game().networkMain->SendRedrawList(asked);
    if (asked == ToInt(ConfirmType::Sinsu)) Game().networkMain->AskForFailures(RewardType::Suho_Confirmed);
}
