/*
 * Runs the window's two rows of tabs, one tab for each awakening and below them one for each of
 * its pages, and hands the chosen page to control_Awakening_Awake. Clicks on either row first
 * check that no animation is running and then meet in OnClickSubTabProcess, which paints the tabs
 * and opens the page. The main tabs are built once, while the sub tabs are filled anew for each
 * main tab. Results of a try are passed straight on to the control.
 */
#include "ui/growth/awakening/UICon_Awakening.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_Awakening.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/WindowKinds.h"
#include "ui/growth/awakening/Control_Awakening_Awake.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(UI_MainTabSet, Component, FIELDS(_Text_MainTab, _Button_MainTab, _GObj_Slash, _i32DataKey), ACTIONS())
COMPONENT(UI_Awakening_SubTab, Component, FIELDS(_Image, _Text_Name, _Button_Tab, _i32DataKey), ACTIONS())
COMPONENT(UICon_Awakening, UICon, FIELDS(control_Awakening_Awake, _List_UI_MainTabSet, _List_UI_SubTabSet),
          ACTIONS(OnClickHelp))

static const bool awakeningFollowsBag = WindowKinds::RefreshesWith<UICon_Awakening>(
    Refresh::Items, enum_UICon::UICon_Awakening,
    [](UICon_Awakening& window) { window.control_Awakening_Awake->ShowMeans(); });

namespace {
void Press(const Ref<Button>& button, std::function<void()> call) {
    // Sub tabs are used again for other pages, so the old call has to go, or one click would open
    // several pages.
    button->OnClick.Clear();
    button->OnClick.Add(std::move(call));
}
} // namespace

void UICon_Awakening::Open() {
    UICon::Open();
    // The main tabs must exist before the first one is chosen below, since choosing paints them.
    Init();
    const auto& pages = TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData;
    if (!pages.Empty()) OnClickMainTab(pages.Values()[0]->_i32HighGroup);
}

void UICon_Awakening::Close() {
    UICon::Close();
    // The page's price may have put other currencies in the bar at the top, so closing sets its
    // usual pair again. The bar may be missing, hence the test.
    if (const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_)
        screen->SetShowCoin(enum_CostType::Coin, enum_CostType::TotalDia);
}

void UICon_Awakening::Init() {
    if (bInit) return;
    bInit = true;
    const int count = TextDataHolder::GetTextData_Awakening().m_dicTextData_GroupData_Awakening.Count();
    ShowRows(_List_UI_MainTabSet, count, [&](int i, UI_MainTabSet& tab) {
        // Keys count from 1 while rows count from 0. With 3 awakenings the keys are 1, 2 and 3,
        // and a slash follows the first two only.
        tab._i32DataKey = i + 1;
        tab._Text_MainTab->SetText(TextData_Awakening::GetHighGroupName(i + 1));
        ShowPart(tab._GObj_Slash, i < count - 1);
        Press(tab._Button_MainTab, [this, i] { OnClickMainTab(i + 1); });
    });
}

// --- Tabs

bool UICon_Awakening::TellIfBusy(const char* key) {
    // True means that the caller must stop; the player has then already been told why.
    if (!control_Awakening_Awake->bCheckIsAnim()) return false;
    ToastWords(key);
    return true;
}

void UICon_Awakening::OnClickMainTab(int i32ClickMainTab) {
    // The test comes before any tab changes, so the tabs go on matching the page that is being
    // animated.
    if (TellIfBusy("UICon_Awakening.OnClickMainTab.77.60")) return;
    if (!TextDataHolder::GetTextData_Awakening().m_dicTextData_GroupData_Awakening.Contains(i32ClickMainTab)) return;
    List<TextData_Awakening::GroupData> pages;
    for (const auto& [index, page] : TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData)
        if (page->_i32HighGroup == i32ClickMainTab) pages.Add(page);
    ShowRows(_List_UI_SubTabSet, pages.Count(), [&](int i, UI_Awakening_SubTab& tab) {
        tab._i32DataKey = pages[i]->_i32LowGroup;
        tab._Text_Name->SetText(pages[i]->_GroupName);
        // Each awakening belongs to a class, and has the number of that class.
        const auto job = static_cast<PCJob>(i32ClickMainTab);
        tab._Image->SetSprite(UIManager::instance->GetJobIcon(job));
        // The page number is copied into the call, because tab is only a reference for the time of
        // this filling.
        Press(tab._Button_Tab, [this, page = tab._i32DataKey] { OnClickSubTab(page); });
    });
    // An awakening without pages passes -1, which matches no page and ends in the logged error.
    OnClickSubTabProcess(i32ClickMainTab, pages.Empty() ? -1 : pages[0]->_i32LowGroup);
}

void UICon_Awakening::OnClickSubTab(int i32ClickSubTab) {
    if (!TellIfBusy("UICon_Awakening.OnClickSubTab.142.60")) OnClickSubTabProcess(_i32ClickMainTab, i32ClickSubTab);
}

// This doesn't ask whether an animation is running, so callers have to do that first.
void UICon_Awakening::OnClickSubTabProcess(int i32ClickMainTab, int i32ClickSubTab) {
    if (i32ClickMainTab < 0) return;
    for (const auto& tab : _List_UI_MainTabSet)
        PaintTab(tab->_Text_MainTab, tab->_i32DataKey == i32ClickMainTab, ChosenTab, enum_TextColor::White);
    for (const auto& tab : _List_UI_SubTabSet)
        PaintTab(tab->_Text_Name, tab->_i32DataKey == i32ClickSubTab, ChosenTab, enum_TextColor::White);
    const auto* pages = TextDataHolder::GetTextData_Awakening().m_dicTextData_GroupData_Awakening.Find(i32ClickMainTab);
    // Two lookups are needed, first by awakening and then by the page's number within it. OpenTab
    // wants neither of these but the page index found there.
    const auto* page = pages ? pages->Find(i32ClickSubTab) : nullptr;
    if (!page)
        return Log::Error("UICon_Awakening - OnClickSubTabProcess Error : PageIndex Find Fail {} / {}", i32ClickMainTab,
                          i32ClickSubTab);
    control_Awakening_Awake->OpenTab((*page)->_i32PageIndex);
    // OnClickSubTab completes its page with this number, so it is stored once the page has been
    // found.
    _i32ClickMainTab = i32ClickMainTab;
}

void UICon_Awakening::ReserveServer_AwakeningResult(bool isOpen, int i32TryedNodeIndex) {
    control_Awakening_Awake->OnAwakeResult(isOpen, i32TryedNodeIndex);
}
void UICon_Awakening::OnClickHelp() {
    UIManager::instance->ConfirmWin_Explain(Words("UI.AWAKE.HELP.EXPAIN"), Words("UI.AWAKE.HELP.TITLE"), nullptr);
}
