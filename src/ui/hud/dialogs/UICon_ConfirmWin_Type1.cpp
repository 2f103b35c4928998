#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"

COMPONENT(NoticeDialog, DialogWindow,
          FIELDS(Text_Title, Text_Content1, Text_Content2, VarCon, Text_Var, LeftBtn, RightBtn, Text_LeftBtn,
                 Text_RightBtn),
          ACTIONS())
COMPONENT(UICon_ConfirmWin_Type1, NoticeDialog, FIELDS(), ACTIONS(Click_LeftBtn, Click_RightBtn))
COMPONENT(UICon_ConfirmWin_ConnectType, NoticeDialog, FIELDS(), ACTIONS(Click_LeftBtn, Click_RightBtn))

namespace {
void ShowLines(const Ref<Text>& label, const std::string& text) {
    if (!text.empty()) label->SetText(ReplaceAll(text, "|", "\n"));
    label->Object().SetActive(!text.empty());
}
} // namespace

void NoticeDialog::Show(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
                        const std::string& content2, const std::string& var, const std::string& title) {
    Open();
    Text_Title->SetText(title);
    ShowLines(Text_Content1, content1);
    ShowLines(Text_Content2, content2);
    if (!var.empty()) Text_Var->SetText(var);
    VarCon->SetActive(!var.empty());
    LeftBtn->SetActive(btnType == enum_BtnType::TwoBtn);
    RightBtn->SetActive(btnType != enum_BtnType::NoBtn);
    Receive = std::move(dele);
}

void NoticeDialog::Answer(bool confirm, const char* sound) {
    if (!Object().ActiveSelf()) return;
    // Taken out first: the caller may close all windows, which would answer a second time. A notice has no caller.
    Delegate_ConfirmReceive_Type1 receive = std::exchange(Receive, nullptr);
    if (receive) Guarded("answer of a dialog", [&] { receive(confirm, false, 0, 0, 0, ""); });
    if (sound) Play_Sound(sound);
    if (Object().ActiveSelf()) UICon::Close();
}

void UICon_ConfirmWin_Type1::ConfirmWin(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele,
                                        const std::string& content1, const std::string& content2,
                                        const std::string& var, const std::string& title, const std::string& leftBtn,
                                        const std::string& rightBtn) {
    Show(btnType, std::move(dele), content1, content2, var, title);
    if (btnType == enum_BtnType::NoBtn) return;
    Text_LeftBtn->SetText(leftBtn);
    Text_RightBtn->SetText(rightBtn);
}
void UICon_ConfirmWin_Type1::Click_LeftBtn() {
    Answer(false, "Sound_UI_Cancle");
}
void UICon_ConfirmWin_Type1::Click_RightBtn() {
    Answer(true, "Sound_UI_Confirm");
}
void UICon_ConfirmWin_Type1::Close() {
    Click_LeftBtn();
}

void UICon_ConfirmWin_ConnectType::ConfirmWin_ConnectType(enum_BtnType btnType,
                                                          Delegate_ConfirmReceive_ConnectType dele,
                                                          const std::string& content) {
    Show(btnType, std::move(dele), content, "", "",
         GameMain::GetAutoTranslate("UIManager.ConfirmWin_ConnectType.2174.169"));
    if (btnType != enum_BtnType::TwoBtn) return; // a single button keeps the text of the layout
    Text_LeftBtn->SetText(GameMain::GetAutoTranslate("UIManager.ConfirmWin_ConnectType.2174.190"));
    Text_RightBtn->SetText(GameMain::GetAutoTranslate("UIManager.ConfirmWin_ConnectType.2174.213"));
}
void UICon_ConfirmWin_ConnectType::Click_LeftBtn() {
    Answer(false);
}
void UICon_ConfirmWin_ConnectType::Click_RightBtn() {
    Answer(true);
}
