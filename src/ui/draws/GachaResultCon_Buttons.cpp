// The buttons below the open cards: draw again, go on with a run of draws or syntheses, or close the window.
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "ui/draws/GachaResultCon.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/shops/GoodsKinds.h"

void GachaResultCon::Allow(const Ref<Button>& button, bool on) {
    button->SetInteractable(on);
    // A button without an image of its own is only switched, not darkened.
    if (const Ref<Image> image = button->Object().GetComponent<Image>()) SetLit(image, on);
}
// The outcome and its separator come first, and both are left out when there is no outcome yet.
static std::string RestText(int left, int all, const std::string& outcome = "") {
    return (outcome.empty() ? "" : outcome + BetweenFacts) +
           GameMain::GetAutoTranslate("GachaResultCon.ButtonCheck.371.58") + TimesLeftText(left, all);
}

// Sets every part from foot, so nothing stays from an earlier state. A caller names only what
// differs from the defaults: Show({}) leaves just the close button and the group for skipping.
void GachaResultCon::Show(const Foot& foot) {
    ShowPart(_ReGachaButton, foot.SamePrice);
    ShowPart(_ReGacha_Shop_Button, foot.SameItem);
    ShowPart(_Auto_Gacha_Button, foot.Run);
    ShowPart(_AutoGachaCancle_Button, foot.Cancel);
    ShowPart(_CloseButton, foot.Close);
    ShowPart(_PerformanceSkipGroup, foot.Skip);
    ShowPart(Text_Kept, foot.Kept);
    ShowPart(_RamainCount_Text, !foot.Line.empty()); // an empty label would still take room
    WriteText(_RamainCount_Text, foot.Line);
}
void GachaResultCon::ButtonsBefore() {
    ShowWayToOpen();
    Show({.Close = false, .Skip = !UIManager::instance->SkipsDrawShows()});
}
void GachaResultCon::ButtonCheck() {
    _UICon_Gacha->ShowPrice(Image_AgainPrice, Text_AgainPrice);
    // WatchCards has ended its loop by now, so nothing else would hide these two after the last
    // card.
    ShowPart(_AllOpenButton, false);
    ShowPart(Text_ByHand, false);
    switch (_UICon_Gacha->Draw()._SummonType) {
    case SummonType::Summon: return ButtonCheck_Summon();
    case SummonType::Redraw: return ButtonCheck_Redraw();
    case SummonType::Synthesis: return ButtonCheck_Synthesis();
    }
}

// --- After draws that were bought or paid with an item

void GachaResultCon::ButtonCheck_Summon() {
    DrawRun& run = *UIManager::instance;
    // In a run the next draw starts from the countdown, and meanwhile only the cancel button and
    // the rest of the run are shown.
    if (const int left = run.DrawsLeft(); left > 0) {
        GoOnSoon([this] { _UICon_Gacha->AutoGachaActive(); });
        return Show({.Cancel = true, .Close = false, .Skip = false, .Line = RestText(left, run.AllDraws())});
    }
    // Reached only when no draws are left, thus after the last draw of a run or after a single
    // one.
    run.LastDrawIsShown();
    const Again again = _UICon_Gacha->AnotherDraw();
    if (!again.IsOffered) return Show({});
    // The way the draw was paid decides which of the two buttons is offered; a draw paid with an
    // item never offers the price button.
    Foot foot = _UICon_Gacha->Draw().IsPaidWithItem
                    ? OfferSameItem(again, "GachaResultCon.ButtonCheck.338.67", "GachaResultCon.ButtonCheck.345.67")
                    : OfferSamePrice(again);
    foot.Kept = true;
    Show(foot);
}
// Works like a draw paid with an item, but with texts of its own and without the hint that the
// results are kept.
void GachaResultCon::ButtonCheck_Redraw() {
    const Again again = _UICon_Gacha->AnotherDraw();
    Show(again.IsOffered
             ? OfferSameItem(again, "GachaResultCon.ButtonCheck.734.59", "GachaResultCon.ButtonCheck.741.59")
             : Foot{});
}
GachaResultCon::Foot GachaResultCon::OfferSameItem(const Again& again, const char* none, const char* some) {
    Allow(_ReGacha_Shop_Button, again.IsPossible);
    const std::string counts =
        PriceLook::ItemsNeededText(1, Game().isaveSummonindex, again.Items, OutOfText("{0}", "{1}", OutOf::Tight));
    // The text `some` ends with an open bracket, while `none` is complete.
    _ReGacha_Shop_Text->SetText(again.IsPossible ? GameMain::GetAutoTranslate(some) + counts + ")"
                                                 : GameMain::GetAutoTranslate(none));
    return {.SameItem = true, .Line = UICon_Gacha::TakenFrom(again)};
}
GachaResultCon::Foot GachaResultCon::OfferSamePrice(const Again& again) {
    Allow(_ReGachaButton, again.IsPossible);
    // The reason is written whether or not the button is allowed, so it matches the goods and
    // price of the current draw.
    _ReGachaButton->SetWhyDead(ShortageText(_UICon_Gacha->Draw().enGoods_Type, _UICon_Gacha->Draw().Goobs));
    return {.SamePrice = true};
}

// --- After syntheses; the materials that are left are used for the next ones

void GachaResultCon::ButtonCheck_Synthesis() {
    DrawRun& run = *UIManager::instance;
    SynthesisCon_Interface* panel = _UICon_Gacha->SynthesisPanel();
    if (!panel) return Show({});
    // Copied before the list is reset and the run ended below, and shown after both.
    const std::string outcome = panel->Outcome();
    if (!panel->CheckListCnt()) { // none is left
        panel->ResetSynthesisList();
        run.EndSyntheses();
        return Show({.Line = outcome});
    }
    constexpr int MostByHand = 2; // more can also be made by a run
    const int left = panel->LeftSynthesisPage(), all = panel->GetInitSynthesisPage();
    const std::string rest = RestText(left, all, outcome);
    Allow(_ReGachaButton, true);
    // With one or two syntheses in all, the player gets only the button for the next one, and no
    // run is offered.
    if (all <= MostByHand) return Show({.SamePrice = true, .Line = rest});
    // From three on he can choose between the next synthesis and a run.
    if (!run.IsSynthesizing()) return Show({.SamePrice = true, .Run = true, .Skip = false, .Line = rest});
    // Progress is measured by the pages left: with 5 in all, 3 left lets the run go on, while 5
    // left stops it here. The player then gets no button to go on, only the one to close.
    if (left >= all) { // the server has joined nothing, so the run doesn't go on by itself
        Stop(countdown);
        return Show({.Skip = false, .Line = rest});
    }
    // Each round of the run comes back to this method through the results of the next synthesis,
    // so the checks above are made anew before every countdown.
    GoOnSoon([this] { _UICon_Gacha->ClickAutoReGacha(); });
    Show({.Cancel = true, .Close = false, .Skip = false, .Line = rest});
}

// --- Runs

void GachaResultCon::GoOnSoon(std::function<void()> next) {
    // The routine is held in `countdown`, so that it can be stopped before it calls next.
    Start(countdown, CountdownCoroutine(std::move(next)));
}
// Takes next by value: the routine keeps its own copy while it waits, long after GoOnSoon has
// returned.
Routine GachaResultCon::CountdownCoroutine(std::function<void()> next) {
    // Subtracts the time of each frame, so the wait is about a second at any frame rate, and the
    // text never shows a negative rest.
    for (float left = 1; left > 0; left -= Clock::FrameTime()) {
        CountDown::Write(_AutoGachaCancleTimer_Text, static_cast<int64_t>(left),
                         "(" + TimeLeftText(left, TimeForm::InTenths) + ")");
        co_await NextFrame();
    }
    next();
}
