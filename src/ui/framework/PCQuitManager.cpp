/*
 * Puts the question whether to quit to the player and keeps a callback until he answers. A wish to
 * close comes in through App::AsksToClose, which passes it to the newest manager, and that one
 * opens the dialog. The stored callback is also the sign that the question is open: it is set when
 * the dialog is complete, and taken out before the answer is handled.
 */
#include "ui/framework/PCQuitManager.h"

#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Input.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "ui/framework/UICon.h"

COMPONENT(PCQuitConfirm, Component,
          FIELDS(Text_Title, Text_Content1, Text_Content2, Text_Var, Text_LeftBtn, Text_RightBtn, VarCon, LeftBtn,
                 RightBtn),
          ACTIONS(Click_LeftBtn, Click_RightBtn))
COMPONENT(PCQuitManager, Component, FIELDS(Confirm), ACTIONS())

// --- The question

static void PlayQuitSound(const char* name) {
    // The question can come before there is a game, and is then asked without a sound.
    if (GameMain::Instance) Game().SoundEffect(name);
}

void PCQuitConfirm::ConfirmWin(const Question& question, Delegate_ConfirmReceive_Type1 dele) {
    UICon::ComeIntoView(Object());
    PlayQuitSound("Sound_UI_Open");
    Text_Title->SetText(question.title);
    for (const auto& [label, content] :
         {std::pair(Text_Content1, question.content1), std::pair(Text_Content2, question.content2)}) {
        if (!content.empty()) label->SetText(ReplaceAll(content, "|", "\n"));
        ShowPart(label, !content.empty());
    }
    if (!question.var.empty()) Text_Var->SetText(question.var);
    ShowPart(VarCon, !question.var.empty());
    // The right button answers yes and is missing only with NoBtn. The left one, which answers no,
    // needs TwoBtn.
    ShowPart(LeftBtn, question.btnType == enum_BtnType::TwoBtn);
    ShowPart(RightBtn, question.btnType != enum_BtnType::NoBtn);
    if (question.btnType != enum_BtnType::NoBtn) {
        Text_LeftBtn->SetText(question.leftBtn);
        Text_RightBtn->SetText(question.rightBtn);
    }
    Receive = std::move(dele);
}

void PCQuitConfirm::Answer(bool confirm) {
    // Taken out first, so that a second click finds nothing to answer, and a callback that asks
    // the next question doesn't lose its new delegate.
    const auto receive = std::exchange(Receive, nullptr);
    if (!receive) return;
    UICon::GoOutOfView(Object());
    receive(confirm);
    PlayQuitSound(confirm ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
}

// --- Quitting

Ref<PCQuitManager> PCQuitManager::Instance;

void PCQuitManager::Created() {
    Instance = this;
    App::AsksToClose = [] {
        // Looks up Instance at each call, so a newer manager takes over without registering again.
        if (Instance) Instance->AskToQuit();
        return Instance != nullptr;
    };
}

bool PCQuitManager::IsAsking() {
    return Instance && Instance->Confirm && Instance->Confirm->IsOpen();
}

void PCQuitManager::AskToQuit() {
    if (IsAsking()) return ForceQuit(); // he has closed the window a second time
    const auto answer = [this](bool quits) {
        if (quits) ForceQuit();
    };
    // Cancel is on the left and exit on the right, to match what Click_LeftBtn and Click_RightBtn
    // answer.
    Confirm->ConfirmWin({.btnType = enum_BtnType::TwoBtn,
                         .title = Words("UI.MAIN.ICON.EXIT"),
                         .content1 = Words("SelectServerManager.Update.111.83"),
                         .leftBtn = Words("UI.ConFirm.Cancel"),
                         .rightBtn = Words("UI.MAIN.ICON.EXIT")},
                        {this, answer});
}
void PCQuitManager::ForceQuit() {
    App::Quit();
}

// The back key answers no.
void PCQuitManager::Step() {
    // TakeBack is reached only while the question is open, so at other times this doesn't take the
    // key.
    if (IsAsking() && Input::TakeBack()) Confirm->Click_LeftBtn();
}
