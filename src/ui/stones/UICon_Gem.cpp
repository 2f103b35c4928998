/*
 * Runs the window of gems, whose two pages take turns with one list. The number of a main tab is
 * the index of its page in Controls, and cells, presses and refreshes go to the page of the
 * current tab. Opening asks the server for counts, chooses the page for mounting and then fills in
 * the texts. News of gems and of coins reaches the window through the constants below, which
 * register themselves when the program starts.
 */
#include "ui/stones/UICon_Gem.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Growth.h"
#include "requests/NetworkMain.h"
#include "ui/books/UICon_Confirm_StatFilter.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/WindowKinds.h"
#include "ui/growth/synthesis/SynthesisFailReward.h"
#include "ui/hud/MenuDot.h"
#include "ui/stones/Control_Gem_Synthesis.h"
#include "ui/stones/GemWidgets.h"

COMPONENT(UICon_Gem, UIConBase_Tab,
          FIELDS(gemInfoCon, synthesisFailReward, infinitScroll, Text_GemCount, Text_ContentPower), ACTIONS())

static const MenuDot gemsDot{{.Places = {&BadgeManager_New::_obj_Badge_Gem},
                              .Window = enum_UICon::UICon_Gem,
                              .IsLit = [] { return !Game().GemBadgeSet.empty(); },
                              .Also = {Refresh::NewGems}}};

// The dot on the tab is set even while the window is hidden, so it is right when the window opens
// next. The pages are only refreshed while the window is active, since Open refreshes them anyway.
static const bool gemsHaveCome = News::Hears(Refresh::Gems, [] {
    const auto window = UIManager::instance->Find<UICon_Gem>(enum_UICon::UICon_Gem);
    if (!window) return;
    window->SetMaintabBadge(UICon_Gem::Mounting, !Game().GemBadgeSet.empty());
    if (window->Object().ActiveSelf()) window->RefreshUI(); // also while power saving hides it
});

static const bool joiningFollowsMoney =
    WindowKinds::RefreshesWith<UICon_Gem>(Refresh::Coins, enum_UICon::UICon_Gem, [](UICon_Gem& window) {
        // Coins matter only to what joining costs, so the other page is left as it is. While this
        // tab is current its page exists, so the pointer isn't null here.
        if (window.curMaintab == UICon_Gem::Joining) window.GetSynthesisCon()->ShowMeans();
    });

void UICon_Gem::Created() {
    UIConBase_Tab::Created();
    // The index in this list is the MainTab, so moving a page in the layout without changing the
    // enum would send cells and presses to the wrong page.
    Controls = Object().GetComponentsInChildren<Control_UI>(true);
}
void UICon_Gem::Init() {
    Game().networkMain->RequestGemList();
}
void UICon_Gem::Open() {
    UIConBase_Tab::Open();
    UpdateContentPower();
    Game().networkMain->Request_Synthesis_FullStack_Count(ToInt(RewardType::Gem));
    // The tab comes before RefreshUI, because that refreshes the page of the current tab, which
    // may still be the one from the last time.
    OnMainTabClick(Mounting);
    RefreshUI();
}
void UICon_Gem::Close() {
    // This closes all pages rather than the current one alone, and does so before the window
    // itself closes.
    for (const Ref<Control_UI>& page : Controls) page->Close(); // the gems on the pages for joining become free again
    UIConBase_Tab::Close();
}
void UICon_Gem::SetMainTab(int tabNum) {
    // Every page closes first, so that two pages never fill the shared list at once, and choosing
    // the same tab again opens its page anew.
    for (const Ref<Control_UI>& page : Controls) page->Close();
    Controls[tabNum]->Open(this);
}
void UICon_Gem::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    Controls[curMaintab]->SetListItem(listArr, listItem, bData, type);
}
void UICon_Gem::ClickListItem(const Ref<SceneObject>& listItem) {
    Controls[curMaintab]->ClickListItem(listItem->GetComponent<ListItem>());
}
void UICon_Gem::RefreshUI() {
    // The count covers all gems the player owns, mounted ones included, beside the limit MaxGems.
    Text_GemCount->SetText(Words("SYSTEM.BASIC.GET") + " " + PlacesText(Game().dic_gemData.Count(), MaxGems));
    Controls[curMaintab]->RefreshUI();
}
void UICon_Gem::SetMaintabBadge(int maintabIdx, bool activeBadge) {
    // A tab number that the layout doesn't have is passed over.
    if (MainTabs.Has(maintabIdx)) ShowPart(MainTabs[maintabIdx]->FindBelow("Badge_Parent"), activeBadge);
}
void UICon_Gem::UpdateContentPower() {
    ShowContentsPower(Text_ContentPower, PowerOf::Gems);
}
void UICon_Gem::MoveScrollToTop() {
    const Ref<ScrollView> view = infinitScroll->ScrollRect;
    // Glides from the present position to 1, the top, within 0.3 seconds. The function keeps its
    // own reference to the view, so it doesn't depend on this window.
    Tween::Value(
        view->VerticalPosition(), 1, 0.3f, [view](float at) { view->SetVerticalPosition(at); }, view);
}
void UICon_Gem::SetScroll(int count) {
    infinitScroll->RefillInPlace(count);
}
Ref<Control_Gem_Synthesis> UICon_Gem::GetSynthesisCon() const {
    return Controls.Has(Joining) ? Controls[Joining].As<Control_Gem_Synthesis>() : nullptr;
}
