/*
 * Runs what the windows of guardians and transforms share: the main tabs, the counts at the top,
 * the power and the check box. A click on a tab looks up its PageKind in ways.Pages, closes all
 * panels and opens those that the page names; the list then asks CurrentPage() what to show. The
 * check box writes to the settings, and ApplySwitch carries them over to the character and the
 * tick. Static registrations at the end let open windows follow news of points, items, settings
 * and skills.
 */
#include "ui/growth/guardians/SpiritWindow.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/state/NewPieces.h"
#include "game/state/Waiting.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/guardians/SpiritEngrave.h"
#include "ui/growth/guardians/SpiritInfo.h"
#include "ui/growth/guardians/SpiritSynthesis.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SpiritWindow, UICon,
          FIELDS(Text_BujeokCnt, _Text_AwakenPoint, Text_Power, Text_MainTab, Button_MainTab, image_SelectedMainTab,
                 _obj_Badge_Combine, _obj_Badge_Redraw, InnerCon, _obj_SettingCheck, AppearanceCon),
          ACTIONS(ClickMainTab, ClickSuhoSettingCheck))
OPTIONAL(SpiritWindow, Text_MainTab, Button_MainTab, image_SelectedMainTab) // some numbers of tabs aren't used

// --- Opening and closing

void SpiritWindow::Open() {
    // Comes before everything else, so that a window which the server hides neither opens nor
    // sends requests.
    if (IsHiddenByServer(ways.Kind)) return;
    UICon::Open();
    ClickMainTab(0);
    ApplySwitch();
    AskForDraws();
    UpdateContentsPower();
    for (RewardType kind : ways.Failures) Game().networkMain->AskForFailures(kind);
    ShowHeld();
    // Remembered for TellPowerChange, which hands it over together with the power at that later
    // time.
    currentPower = Power();
}

void SpiritWindow::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> info) {
    Redraws().RedrawListUpdate(info);
    Info().DrawsChanged(); // the details tell which ones wait
}
void SpiritWindow::ShowHeld() {
    // A player without talismans may have no such item at all; that reads as 0.
    const auto talismans = Game().FindInvenItemIndex(ways.Talisman);
    Text_BujeokCnt->SetText(PiecesInText(talismans ? talismans->qtx : 0));
    _Text_AwakenPoint->SetText(UnspentPointsText(Game()._iAwakenPoint));
}

void SpiritWindow::EndClosing() {
    Game().AllBuffCheck();
    // With no entries in uSettings there is nothing to save, and no request goes out.
    if (!Game().uSettings.Empty()) Game().networkMain->SaveSetting();
    // The argument true makes the search include inactive children, so IsShown has to decide
    // whether the engraving is really open.
    if (const auto engraving = Object().GetComponentInChildren<SpiritEngrave>(true); IsShown(engraving))
        engraving->Close();
    AllOff();
}

// --- Tabs

const SpiritWindow::PageKind& SpiritWindow::PageOf(int tab) const {
    // Static, so that the returned reference stays valid. Label takes its default from Tab and is
    // -1 too, Is stays None and Panels is empty: an unknown tab closes the old page and opens no
    // panel.
    static const PageKind nothing{.Tab = -1};
    const auto found = std::ranges::find(ways.Pages, tab, &PageKind::Tab);
    return found == ways.Pages.end() ? nothing : *found;
}
void SpiritWindow::ClickMainTab(int tab) {
    UpdateBadge();
    // MainTab has to change before the panels open, because SpiritInfo::Open reads CurrentPage().
    // AllOff must come before OpenPanel, or it would close the new panels again.
    MainTab = tab;
    const PageKind& page = PageOf(tab);
    PaintTabs(Text_MainTab, image_SelectedMainTab, page.Label);
    AllOff();
    ShowSides(page);
    ShowPart(InnerCon, page.HasDetails);
    ShowPart(Info().FilterCon, page.HasDetails);
    for (const Panel panel : page.Panels) OpenPanel(panel);
}
void SpiritWindow::OpenPanel(Panel panel) {
    switch (panel) {
    case Panel::Info: return Info().Open();
    case Panel::Look: return AppearanceCon->Open();
    case Panel::Synthesis: return Synthesis().Open();
    case Panel::Collection: return Collection().Open();
    case Panel::Redraw: return Redraws().Open();
    }
}
// Runs at each change of tab, so the Close methods here must bear being called on a closed panel.
// ResetButton also frees a button that CheckButton has locked, which is why CheckButton has to
// follow ClickMainTab and not precede it.
void SpiritWindow::AllOff() {
    Info().Object().SetActive(false);
    Redraws().Close();
    ShowPart(AppearanceCon, false);
    Synthesis().Close();
    Collection().Close();
    ResetButton();
}

void SpiritWindow::ResetButton() {
    for (const Ref<Button>& button : Button_MainTab)
        if (button) button->SetInteractable(true);
}
void SpiritWindow::CheckButton(int index) {
    if (Button_MainTab[index]) Button_MainTab[index]->SetInteractable(false);
}

void SpiritWindow::UpdateBadge() {
    ShowPart(_obj_Badge_Combine, !NewPieces::Of(ways.Kind).Empty());
    ShowPart(_obj_Badge_Redraw, Waiting::HasAny(ways.Kind));
}

// --- Power

int64_t SpiritWindow::Power() const {
    return Game()._PlayData->_ContentsPower[ways.Power];
}
void SpiritWindow::UpdateContentsPower() {
    ShowContentsPower(Text_Power, ways.Power);
}
void SpiritWindow::TellPowerChange() {
    BaseScreenUI::TellPartOfPower(currentPower, Power());
}

// --- The switch

void SpiritWindow::ClickSuhoSettingCheck() {
    // Written first, since ApplySwitch reads the setting again through bChange(). A ticked box
    // writes 0, an unticked one 1.
    ways.Switch.Write(bChange() ? 0 : 1);
    ApplySwitch();
    AskForDraws();
    if (const Ref<PC> own = OwnCharacter()) Redress(*own);
}
bool SpiritWindow::bChange() const {
    return ways.Switch.IsOn();
}
void SpiritWindow::ApplySwitch() {
    // The field is the reverse of the tick: with the box ticked it becomes false. While there is
    // no own character, just the tick is brought up to date.
    if (const Ref<PC> own = OwnCharacter()) (*own).*ways.Shows = !bChange();
    ShowPart(_obj_SettingCheck, bChange());
}
void SpiritWindow::AskForDraws() {
    Game().networkMain->SendRedrawList(ways.Redraws);
}

// --- What the open windows hear

static bool ShowsHeld(enum_UICon kind) {
    return WindowKinds::RefreshesWith<SpiritWindow>({Refresh::Points, Refresh::Items}, kind,
                                                    [](SpiritWindow& window) { window.ShowHeld(); });
}
// The initialisers do the work: setting up this array registers both kinds of window for news of
// points and items.
static const bool heldIsShown[] = {ShowsHeld(enum_UICon::UICon_Suho), ShowsHeld(enum_UICon::UICon_Transform)};

// Takes a plain function pointer, so the lambdas passed to it can't capture anything.
static void ForOpenSpiritWindows(void (*refresh)(SpiritWindow& window)) {
    // News may come while there is no UIManager, and then there are no windows to look for.
    if (!UIManager::instance) return;
    for (enum_UICon kind : {enum_UICon::UICon_Suho, enum_UICon::UICon_Transform})
        if (const auto window = Opened<SpiritWindow>(kind)) refresh(*window);
}
// The settings have already changed when this is heard, so they are read and applied but not
// written back.
static const bool settingsRefresh = News::Hears(Refresh::Settings, [] {
    ForOpenSpiritWindows([](SpiritWindow& window) {
        window.ApplySwitch();
        window.AskForDraws();
    });
});
static const bool skillRefreshes = News::Hears(Refresh::Skills, [] {
    ForOpenSpiritWindows([](SpiritWindow& window) {
        // The details of a skill belong to the appearance panel and can be hidden while the window
        // is open; then they are left alone.
        const Ref<MugongCon_SkillInfo_New>& details = window.AppearanceCon->_Skill_DetailInfo;
        if (IsShown(details)) details->UpdateInfo();
    });
});
