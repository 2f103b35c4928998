/*
 * Runs the older relic window: Open borrows the top bar, writes the energy and goes to the tab of
 * boards, and ClickMainTab swaps the two panels. Two listeners registered at program start keep it
 * current: news about coins redraws the energy and the terms of restoring, a change of items just
 * the terms. Close gives the bar back and tells the badges, which CallUIAllOff leaves out.
 */
#include "ui/older/relics/RelicUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/relics/RelicOblationCon.h"
#include "ui/older/relics/RelicRegistCon.h"
#include "ui/older/relics/RelicRestoreEffectCon.h"
#include "ui/older/relics/RelicRestoreResult.h"

COMPONENT(RelicUIContainer, Component,
          FIELDS(TitleContainer, Checkmark_Main, OblationCon, RegistCon, RelicEnergyText, RelicRuleInfoObject),
          ACTIONS(Open, Close, CallUIAllOff, ClickMainTab, RuleInfoButtonClick))
COMPONENT(RelicRuleInfo, Component, FIELDS(InfoCon_Tab, InfoText), ACTIONS(InfoTab, Close))

RelicUIContainer::RelicUIContainer() : Component(Steps::None), CurMainTab(RelicMainTab::Regist) {}

// A result that is still on its way isn't given away by the price of the next try.
static void ShowTermsOfRelics(const RelicUIContainer& window) {
    const Ref<RelicRegistCon>& board = window.RegistCon;
    // With the offerings tab open the board is hidden, so no terms are drawn.
    if (IsShown(board) && !IsShown(board->RestoreResult)) board->EffectCon->ShowTerms();
}
static const bool energyRefreshes = News::Hears(Refresh::Coins, [] {
    const auto window = OpenedOlder(&PlayUIManager::RelicUIContainer_);
    if (!window) return;
    window->ShowEnergy();
    ShowTermsOfRelics(*window);
});
static const bool relicsFollowItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    if (IsShown(windows.RelicUIContainer_)) ShowTermsOfRelics(*windows.RelicUIContainer_);
});

void RelicUIContainer::Enabled() {
    // Rules left open last time would otherwise come up again with the window.
    ShowPart(RelicRuleInfoObject, false);
}

void RelicUIContainer::Open() {
    // Cleared before ClickMainTab, which sets it with |= once the offerings tab is opened. It then
    // stays set when the player goes back to the boards.
    if (const auto badges = OlderBadges()) badges->bRelicOblationTab = false;
    LendTopBar(TitleContainer);
    ShowEnergy();
    ClickMainTab(ToInt(RelicMainTab::Regist));
}
void RelicUIContainer::ShowEnergy() {
    RelicEnergyText->SetText(PriceLook::HeldText(Game().relicEnergy, enum_CostType::RelicEnergy));
}
void RelicUIContainer::Close() {
    if (const auto badges = OlderBadges()) badges->RelicUIOff();
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}
void RelicUIContainer::CallUIAllOff() {
    UICon::GoOutOfView(Object());
}

void RelicUIContainer::ClickMainTab(int tab) {
    CurMainTab = static_cast<RelicMainTab>(tab);
    PaintTabs(Checkmark_Main, tab);
    // Each panel is shown if its own tab was chosen; a number that is neither tab hides both.
    ShowPart(RegistCon, CurMainTab == RelicMainTab::Regist);
    ShowPart(OblationCon, CurMainTab == RelicMainTab::Oblation);
    if (const auto badges = OlderBadges()) badges->bRelicOblationTab |= CurMainTab == RelicMainTab::Oblation;
}
void RelicUIContainer::RuleInfoButtonClick() {
    ShowPart(RelicRuleInfoObject, true);
}

// --- The rules

void RelicRuleInfo::InfoTab(int tab) {
    static const char* const keys[] = {"Relic_Explain", "RelicItem_Explain"};
    PaintTabs(InfoCon_Tab, tab);
    // The check keeps the index within the two keys; with another number the old text stays. Each
    // "|" in the table's text becomes a line break, so "a|b" fills two lines.
    if (tab >= 0 && tab < static_cast<int>(std::size(keys)))
        InfoText->SetText(ReplaceAll(TextDataHolder::GetTextData_Define().Value(keys[tab]), "|", "\n"));
}
void RelicRuleInfo::Close() {
    Object().SetActive(false);
}
