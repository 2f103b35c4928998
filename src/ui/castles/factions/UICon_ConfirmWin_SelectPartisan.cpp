/*
 * Lets the player choose one of two factions and reports the choice to a callback. Choose opens
 * the window and Set stores the callback with the envoy's number. A press on a faction leads to a
 * second question, and only a yes there reaches Answer; cancelling reaches it directly, with false
 * and Neutrality.
 */
#include "ui/castles/factions/UICon_ConfirmWin_SelectPartisan.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_ConfirmWin_SelectPartisan, DialogWindow, FIELDS(), ACTIONS(ClickCancle, ClickJeongPa, ClickSaPa))

void UICon_ConfirmWin_SelectPartisan::Choose(Dele_UICon_ConfirmWin_SelectPartisan dele, uint32_t envoy) {
    // Both values are captured by copy, so they stay valid whenever the window is ready.
    UIManager::instance->UIOpen(enum_UICon::UICon_ConfirmWin_SelectPartisan, [dele, envoy](enum_UICon kind) {
        UIManager::instance->Find<UICon_ConfirmWin_SelectPartisan>(kind)->Set(dele, envoy);
    });
}
void UICon_ConfirmWin_SelectPartisan::Set(Dele_UICon_ConfirmWin_SelectPartisan dele, uint32_t envoy) {
    if (!IsShown(Ref(this))) Open();
    Dele_Confirm = std::move(dele);
    FiledUnique = envoy;
}
void UICon_ConfirmWin_SelectPartisan::ClickCancle() {
    Answer(false, PCPartisan_2914K::Neutrality);
}
void UICon_ConfirmWin_SelectPartisan::ClickJeongPa() {
    Ask("UI.SELECT.PARTISAN.JEONGPA", PCPartisan_2914K::Jeongpa);
}
void UICon_ConfirmWin_SelectPartisan::ClickSaPa() {
    Ask("UI.SELECT.PARTISAN.SAPA", PCPartisan_2914K::Sapa);
}
void UICon_ConfirmWin_SelectPartisan::Ask(const char* key, PCPartisan_2914K faction) {
    // Without a callback nobody would get the answer, so nothing is asked.
    if (!Dele_Confirm) return;
    constexpr const char* NoBreakSpace = "\u00a0"; // so that the question breaks into lines only where its text says so
    std::string question = ReplaceAll(Words(std::string(key) + ".MSG"), " ", NoBreakSpace);
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn,
                                          {this, OnYes([this, faction] { Answer(true, faction); })},
                                          {.Content = question, .Title = Words(key)});
}
void UICon_ConfirmWin_SelectPartisan::Answer(bool isChosen, PCPartisan_2914K faction) {
    // The copy keeps the callback alive while it runs, even if it opens this window again and Set
    // replaces Dele_Confirm.
    const Dele_UICon_ConfirmWin_SelectPartisan answer = Dele_Confirm;
    Close(); // before the answer, which may open the window again
    if (answer) answer(isChosen, FiledUnique, faction);
}
