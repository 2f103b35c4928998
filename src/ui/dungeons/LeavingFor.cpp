/*
 * Puts one or two yes-or-no questions before leaving a place; Leave runs only after the last yes.
 */
#include "ui/dungeons/LeavingFor.h"

#include "ui/framework/UIManager.h"

void LeavingFor::AskWhether(const QuestionTexts& texts, Delegate_ConfirmReceive_Type1 answer) {
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, std::move(answer), texts);
}

void LeavingFor::Ask(const LeavingWay& way) {
    if (way.Again.empty()) return AskWhether(way.Question, OnYes([leave = way.Leave] { leave(); }));
    // Copies are captured, since `way` may be gone when the player answers.
    AskWhether(way.Question, OnYes([leave = way.Leave, again = way.Again] {
                   AskWhether({.Content = again}, OnYes([leave] { leave(); }));
               }));
}
