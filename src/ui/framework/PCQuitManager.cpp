#include "ui/framework/PCQuitManager.h"

#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Input.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"

COMPONENT(PCQuitConfirm, Component,
          FIELDS(Text_Title, Text_Content1, Text_Content2, Text_Var, Text_LeftBtn, Text_RightBtn, VarCon, LeftBtn,
                 RightBtn),
          ACTIONS(Click_LeftBtn, Click_RightBtn))
COMPONENT(PCQuitManager, Component, FIELDS(Confirm), ACTIONS())

// --- The question

static void PlayQuitSound(const char* name) {
    if (GameMain::Instance) Game().SoundEffect(name);
}

void PCQuitConfirm::ConfirmWin(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
                               const std::string& content2, const std::string& var, const std::string& title,
                               const std::string& leftBtn, const std::string& rightBtn) {
    Object().SetActive(true);
    PlayQuitSound("Sound_UI_Open");
    Text_Title->SetText(title);
    for (const auto& [label, content] : {std::pair(Text_Content1, content1), std::pair(Text_Content2, content2)}) {
        if (!content.empty()) label->SetText(ReplaceAll(content, "|", "\n"));
        ShowPart(label, !content.empty());
    }
    if (!var.empty()) Text_Var->SetText(var);
    ShowPart(VarCon, !var.empty());
    ShowPart(LeftBtn, btnType == enum_BtnType::TwoBtn);
    ShowPart(RightBtn, btnType != enum_BtnType::NoBtn);
    if (btnType != enum_BtnType::NoBtn) {
        Text_LeftBtn->SetText(leftBtn);
        Text_RightBtn->SetText(rightBtn);
    }
    Receive = std::move(dele);
}

void PCQuitConfirm::Answer(bool confirm) {
    const auto receive = std::exchange(Receive, nullptr);
    if (!receive) return;
    Object().SetActive(false);
    receive(confirm, false, 0, 0, 0, "");
    PlayQuitSound(confirm ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
}

// --- Quitting

Ref<PCQuitManager> PCQuitManager::Instance;

void PCQuitManager::Created() {
    Instance = this;
    App::AsksToClose = [] { return Instance && Instance->AskToQuit(); };
}

bool PCQuitManager::IsAsking() {
    return Instance && !Instance->_QuitConfirmed;
}

bool PCQuitManager::AskToQuit() {
    if (!_QuitConfirmed) { // he has been asked, and wants it all the more
        ForceQuit();
        return true;
    }
    _QuitConfirmed = false;
    const auto answer = [this](bool quits) {
        _QuitConfirmed = true;
        if (quits) ForceQuit();
    };
    Confirm->ConfirmWin(enum_BtnType::TwoBtn, {this, answer}, Words("SelectServerManager.Update.111.83"), "", "",
                        Words("UI.MAIN.ICON.EXIT"), Words("UI.ConFirm.Cancel"), Words("UI.MAIN.ICON.EXIT"));
    return true;
}
void PCQuitManager::ForceQuit() {
    _QuitConfirmed = true;
    App::Quit();
}

// The back key says no.
void PCQuitManager::Step() {
    if (IsAsking() && Input::TakeBack()) Confirm->Click_LeftBtn();
}
