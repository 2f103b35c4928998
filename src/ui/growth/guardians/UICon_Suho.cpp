/*
 * Sets up the guardian window on top of SpiritWindow, which gets a table of pages and asks this
 * class for its panels. Static objects register the menu dot and the badge refresh before any
 * window exists. A click on a tab goes through the base class first, and then the gifts of the
 * redraw page are added. Growth panels and the preview lie over the pages, and AllOff closes them.
 */
#include "ui/growth/guardians/UICon_Suho.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/Settings.h"
#include "game/player/PowerParts.h"
#include "game/state/NewPieces.h"
#include "game/state/Waiting.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/GrowthLimits.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/WindowKinds.h"
#include "ui/growth/guardians/Control_SuhoGrow_SuhoOverResult.h"
#include "ui/growth/guardians/Control_SuhoPreview.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/SuhoGrowth.h"
#include "ui/growth/synthesis/Control_SynthesisBouns.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/MenuDot.h"
#include "world/PC.h"

COMPONENT(UICon_Suho, SpiritWindow,
          FIELDS(Control_SuhoInfo_Combine, Control_SuhoRedraw, ConfirmedGifts, SuhoSynthesisCon,
                 _Control_Suho_Collect_New, Control_SuhoPreview, Control_SuhoGrow_SuhoOverResult, InnerMainCon,
                 ListCon),
          ACTIONS(OpenGrowth, OpenPreview))

static const MenuDot suhoDot{{.Places = {&BadgeManager_New::_obj_Badge_Suho},
                              .Window = enum_UICon::UICon_Suho,
                              .IsLit = [] { return NewPieces::AnyWaits(enum_UICon::UICon_Suho); }}};
// The number itself isn't read here. Initializing it adds the listener, which marks this window as
// waiting when news of a redraw arrives.
static const int suhoCanBeRedrawn =
    Notices::Of(BadgeNews::SuhoRedraw).Add([] { Waiting::Set(enum_UICon::UICon_Suho, true); });
// This too is there for its initialization: a refresh of the badges then reaches the window
// through UpdateSuho_Badge.
static const bool suhoHasDots = WindowKinds::RefreshesWith<UICon_Suho>(
    Refresh::Badges, enum_UICon::UICon_Suho, [](UICon_Suho& window) { window.UpdateSuho_Badge(); });

// Each page names its tab, its panels and whether the list and the details stand beside it.
// Synthesis and Scrap are separate pages but carry the same label, Scrap_Ready. Pages without
// HasList and HasDetails, such as Retry, rely on the defaults, and ShowSides goes by these two
// values.
UICon_Suho::UICon_Suho()
    : SpiritWindow(
          {.Kind = enum_UICon::UICon_Suho,
           .Talisman = KnownItem::GuardianTalisman,
           .Power = PowerOf::Guardians,
           .Switch = Settings::Convenience_SuhoSetting,
           .Shows = &PC::showSinsu,
           .Redraws = ToInt(ConfirmType::Sinsu),
           .Failures = {RewardType::Suho, RewardType::Suho_Confirmed},
           .Pages = {
               {.Tab = ToInt(SuhoUITab::Info),
                .Is = Page::Info,
                .Panels = {Panel::Look, Panel::Info},
                .HasList = true,
                .HasDetails = true},
               {.Tab = ToInt(SuhoUITab::Synthesis),
                .Is = Page::Synthesis,
                .Panels = {Panel::Info, Panel::Synthesis},
                .HasList = true,
                .Label = ToInt(SuhoUITab::Scrap_Ready)},
               {.Tab = ToInt(SuhoUITab::Scrap),
                .Panels = {Panel::Info},
                .HasList = true,
                .Label = ToInt(SuhoUITab::Scrap_Ready)},
               {.Tab = ToInt(SuhoUITab::Sujib), .Is = Page::Collection, .Panels = {Panel::Collection, Panel::Info}},
               {.Tab = ToInt(SuhoUITab::Appearance), .Is = Page::Appearance},
               {.Tab = ToInt(SuhoUITab::Retry), .Is = Page::Redraw, .Panels = {Panel::Redraw}},
           }}) {}

SpiritCollection& UICon_Suho::Collection() const {
    return *_Control_Suho_Collect_New;
}
RedrawPanel& UICon_Suho::Redraws() const {
    return *Control_SuhoRedraw;
}

void UICon_Suho::Close() {
    UICon::Close();
    // The usual coins come back, whatever a window before this one has shown at the top.
    if (const auto screen = MainScreen()) screen->SetShowCoin(enum_CostType::Coin, enum_CostType::TotalDia);
    // The list of guardians to mark as seen has to be handed over before the next line empties it.
    NewPieces::Seen(enum_UICon::UICon_Suho, Control_SuhoInfo_Combine->_List_Check_SuhoIndex);
    Control_SuhoInfo_Combine->_List_Check_SuhoIndex.Clear();
    EndClosing();
    TellPowerChange();
}

// --- Tabs

void UICon_Suho::ClickMainTab(int tab) {
    // Scrap_Ready is only the label of the shared tab and has no page of its own in the table, so
    // a click on it is turned into Synthesis.
    const bool isSynthesis = tab == ToInt(SuhoUITab::Scrap_Ready); // both have one tab
    SpiritWindow::ClickMainTab(isSynthesis ? ToInt(SuhoUITab::Synthesis) : tab);
    // The page is asked for after the base class has handled the click, so this is the page now
    // shown. Only the redraw page has the gifts, and only if they are defined for confirmed
    // guardians.
    if (CurrentPage() != Page::Redraw) return;
    ShowPart(ConfirmedGifts, Game().SynthesisDefine_Check(RewardType::Suho_Confirmed));
    SynthesisFullstackUpdate(RewardType::Suho_Confirmed);
}
void UICon_Suho::ShowSides(const PageKind& page) {
    ShowPart(ListCon, page.HasList);
    ShowPart(InnerMainCon, page.HasDetails);
}

// They lie beside the preview. Searching the whole window would take a good part of the frame in which it opens.
static List<Ref<SuhoGrowth>> GrowthPanels(const UICon_Suho& window) {
    // Only direct children of the preview's parent are looked at. A growth panel placed deeper or
    // elsewhere in the scene would be missed by both OpenGrowth and AllOff.
    List<Ref<SuhoGrowth>> panels;
    const Ref<SceneObject> all = window.Control_SuhoPreview->Object().Parent();
    for (int i = 0; i < all->ChildCount(); ++i)
        if (const Ref<SuhoGrowth> panel = all->Child(i)->GetComponent<SuhoGrowth>()) panels.Add(panel);
    return panels;
}
// Adds the parts that the table of pages doesn't know. A growth panel is closed only if it is
// shown, so that Close doesn't run on panels that were never opened.
void UICon_Suho::AllOff() {
    SpiritWindow::AllOff();
    ShowPart(ConfirmedGifts, false);
    Control_SuhoPreview->Close();
    Control_SuhoGrow_SuhoOverResult->Close();
    for (const Ref<SuhoGrowth>& panel : GrowthPanels(*this))
        if (IsShown(panel)) panel->Close();
}

void UICon_Suho::Redress(PC& own) {
    // showSinsu is the same setting that the constructor names under Shows; it decides whether the
    // guardian appears beside the character or is taken away.
    if (own.showSinsu)
        own.ShowSinsuAppear();
    else
        own.ClearSetSummonSinSu();
}

// --- Growth

void UICon_Suho::OpenGrowth(const std::string& panel) {
    // At most the named panel stays open. A name that matches none closes those shown and opens
    // nothing.
    for (const Ref<SuhoGrowth>& each : GrowthPanels(*this))
        if (each->Object().Name() == panel)
            each->Open();
        else if (IsShown(each))
            each->Close();
}
void UICon_Suho::Picked(const Ref<ListItem_Suho>& row) {
    // Passing false leaves out inactive objects, so closed panels don't hear of the pick.
    for (const Ref<SuhoGrowth>& panel : Object().GetComponentsInChildren<SuhoGrowth>(false)) panel->Picked(row);
}
void UICon_Suho::OpenPreview() {
    const int chosen = Control_SuhoInfo_Combine->ClickedListItemKey();
    const auto held = Spirits::Guardians().Held(chosen);
    // A guardian that the player doesn't hold is previewed at step 0.
    Control_SuhoPreview->OpenSuho(chosen, held ? held->Step : 0);
}
