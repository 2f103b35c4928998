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
#include "ui/draws/GachaResultCon.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/ButtonLook.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/shops/GoodsKinds.h"

void GachaResultCon::Allow(const Ref<Button>& button, bool on) {
    button->SetInteractable(on);
    if (const Ref<Image> image = button->Object().GetComponent<Image>()) SetLit(image, on);
}
void GachaResultCon::TellRest(int left, int all, const std::string& outcome) {
    ShowPart(_RamainCount_Text, true);
    _RamainCount_Text->SetText(fmt::format("{}{}{} / {}", outcome.empty() ? "" : outcome + " · ",
                                           GameMain::GetAutoTranslate("GachaResultCon.ButtonCheck.371.58"), left, all));
}
void GachaResultCon::ButtonCheck() {
    ButtonsAfter();
    switch (_UICon_Gacha->Draw()._SummonType) {
    case SummonType::Summon: return ButtonCheck_Summon();
    case SummonType::Redraw:
        if (const Again again = _UICon_Gacha->AnotherDraw(); again.IsOffered)
            OfferSameItem(again, "GachaResultCon.ButtonCheck.734.59", "GachaResultCon.ButtonCheck.741.59");
        return;
    case SummonType::Synthesis: return ButtonCheck_Synthesis();
    }
}
void GachaResultCon::ButtonsBefore() {
    ShowPart(_AllOpenButton, true);
    ShowPart(_CloseButton, false);
    ShowPart(_RamainCount_Text, false);
    ShowPart(Text_Kept, false);
    for (const Ref<Button>& button :
         {_ReGachaButton, _ReGacha_Shop_Button, _Auto_Gacha_Button, _AutoGachaCancle_Button})
        ShowPart(button, false);
    ShowPart(_PerformanceSkipGroup, !UIManager::instance->needGachaSkip);
}
// What all kinds of draws have in common. ButtonCheck then adds the buttons for this kind.
void GachaResultCon::ButtonsAfter() {
    _UICon_Gacha->ShowPrice(Image_AgainPrice, Text_AgainPrice);
    ShowPart(_AllOpenButton, false);
    ShowPart(_Auto_Gacha_Button, false);
    ShowPart(_ReGacha_Shop_Button, false);
    ShowPart(_ReGachaButton, false);
    ShowPart(_CloseButton, true);
    ShowPart(_PerformanceSkipGroup, true); // for the next draw; during a run this was hidden
    ShowPart(Text_Kept, false);
    ShowPart(_RamainCount_Text, false); // hidden, as an empty label would still take room beside the buttons
}
void GachaResultCon::OfferSameItem(const Again& again, const char* none, const char* some) {
    ShowPart(_ReGacha_Shop_Button, true);
    Allow(_ReGacha_Shop_Button, again.IsPossible);
    _ReGacha_Shop_Text->SetText(again.IsPossible ? fmt::format("{}{}/1)", GameMain::GetAutoTranslate(some), again.Items)
                                                 : GameMain::GetAutoTranslate(none));
    const std::string taken = UICon_Gacha::TakenFrom(again);
    ShowPart(_RamainCount_Text, !taken.empty());
    _RamainCount_Text->SetText(taken);
}

// --- After draws that were bought or paid with an item

void GachaResultCon::ButtonCheck_Summon() {
    const UICon_Gacha::Run run = _UICon_Gacha->RunOfDraws();
    if (run.Left > 1) {
        ShowPart(_CloseButton, false);
        ShowPart(_PerformanceSkipGroup, false);
        TellRest(run.Left - 1, run.All);
        return GoOnSoon([this] { _UICon_Gacha->AutoGachaActive(); });
    }
    ShowPart(_AutoGachaCancle_Button, false);
    UIManager::instance->needGachaSkip = false; // this was the last draw of a run
    const Again again = _UICon_Gacha->AnotherDraw();
    ShowPart(Text_Kept, again.IsOffered);
    if (!again.IsOffered) return;
    if (_UICon_Gacha->Draw().IsPaidWithItem)
        OfferSameItem(again, "GachaResultCon.ButtonCheck.338.67", "GachaResultCon.ButtonCheck.345.67");
    else
        OfferSamePrice(again);
}
void GachaResultCon::OfferSamePrice(const Again& again) {
    ShowPart(_ReGachaButton, true);
    Allow(_ReGachaButton, again.IsPossible);
    _ReGachaButton->SetWhyDead(ShortageText(_UICon_Gacha->Draw().enGoods_Type, _UICon_Gacha->Draw().Goobs));
}

// --- After syntheses; the materials that are left are used for the next ones

void GachaResultCon::ButtonCheck_Synthesis() {
    UIManager::instance->needGachaSkip = false;
    SynthesisCon_Interface* panel = _UICon_Gacha->SynthesisPanel();
    if (!panel) return;
    const int left = panel->LeftSynthesisPage(), all = panel->GetInitSynthesisPage();
    const std::string outcome = panel->Outcome();
    if (!panel->CheckListCnt()) return EndSyntheses(*panel, outcome);
    TellRest(left, all, outcome);
    constexpr int MostByHand = 2;
    const bool canRun = all > MostByHand, runs = canRun && autoSynthesisCheck;
    ShowPart(_ReGachaButton, !runs);
    Allow(_ReGachaButton, true);
    if (!canRun) return;
    ShowPart(_PerformanceSkipGroup, false);
    ShowPart(_Auto_Gacha_Button, !runs);
    if (!runs) return;
    if (left >= all) return Stop(countdown); // none of the run has been made yet
    ShowPart(_CloseButton, false);
    GoOnSoon([this] { _UICon_Gacha->ClickAutoReGacha(); });
}
void GachaResultCon::EndSyntheses(SynthesisCon_Interface& panel, const std::string& outcome) {
    ShowPart(_RamainCount_Text, !outcome.empty());
    _RamainCount_Text->SetText(outcome);
    panel.ResetSynthesisList();
    autoSynthesisCheck = false;
    ShowPart(_AutoGachaCancle_Button, false);
}

// --- Runs

void GachaResultCon::GoOnSoon(std::function<void()> next) {
    ShowPart(_AutoGachaCancle_Button, true);
    Start(countdown, CountdownCoroutine(std::move(next)));
}
Routine GachaResultCon::CountdownCoroutine(std::function<void()> next) {
    for (float left = 1; left > 0; left -= Clock::FrameTime()) {
        _AutoGachaCancleTimer_Text->SetText(fmt::format("({:.1f})", left));
        co_await NextFrame();
    }
    next();
}
