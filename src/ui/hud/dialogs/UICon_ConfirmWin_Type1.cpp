/*
 * Fills a notice or question and turns one press into one call to whoever asked. Both dialogs pass
 * their texts and callback to Show, then name the buttons where captions are wanted. Each click
 * ends in Answer, which takes the callback out of Receive, runs it and hides the window.
 */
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
// Each "|" in a text starts a new line, so "One|Two" takes two lines. An empty text hides the
// label.
void ShowLines(const Ref<Text>& label, const std::string& text) {
    if (!text.empty()) label->SetText(ReplaceAll(text, "|", "\n"));
    label->Object().SetActive(!text.empty());
}
} // namespace

void NoticeDialog::Show(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const QuestionTexts& texts) {
    Open();
    Text_Title->SetText(texts.Title);
    ShowLines(Text_Content1, texts.Content);
    ShowLines(Text_Content2, texts.Notes);
    if (!texts.Value.empty()) Text_Var->SetText(texts.Value);
    VarCon->SetActive(!texts.Value.empty());
    LeftBtn->SetActive(btnType == enum_BtnType::TwoBtn);
    // TwoBtn shows both buttons and NoBtn neither. Any other type leaves only the right one, so
    // such a notice is answered with true.
    RightBtn->SetActive(btnType != enum_BtnType::NoBtn);
    Receive = std::move(dele);
}
void NoticeDialog::NameButtons(const std::string& no, const std::string& yes) {
    Text_LeftBtn->SetText(no);
    Text_RightBtn->SetText(yes);
}

void NoticeDialog::Answer(bool confirm, const char* sound) {
    // A press or Close that reaches a hidden window ends here, without a callback or a sound.
    if (!Object().ActiveSelf()) return;
    // `Receive` is emptied first: the caller may close all windows, and this one would answer again. A notice has no
    // caller.
    Delegate_ConfirmReceive_Type1 receive = std::exchange(Receive, nullptr);
    if (receive) Guarded("answer of a dialog", [&] { receive(confirm); });
    if (sound) Play_Sound(sound);
    // The callback may have closed the window already. UICon::Close is named in full because the
    // dialogs override Close: one would answer again, the other does nothing.
    if (Object().ActiveSelf()) UICon::Close();
}

void UICon_ConfirmWin_Type1::ConfirmWin(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele,
                                        const QuestionTexts& texts) {
    Show(btnType, std::move(dele), texts);
    if (btnType != enum_BtnType::NoBtn) NameButtons(texts.No, texts.Yes);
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
    // Designated fields must keep the order in which QuestionTexts declares them, so Content comes
    // before Title.
    Show(btnType, std::move(dele),
         {.Content = content, .Title = GameMain::GetAutoTranslate("UIManager.ConfirmWin_ConnectType.2174.169")});
    if (btnType == enum_BtnType::TwoBtn)
        NameButtons(GameMain::GetAutoTranslate("UIManager.ConfirmWin_ConnectType.2174.190"),
                    GameMain::GetAutoTranslate("UIManager.ConfirmWin_ConnectType.2174.213"));
}
void UICon_ConfirmWin_ConnectType::Click_LeftBtn() {
    Answer(false);
}
void UICon_ConfirmWin_ConnectType::Click_RightBtn() {
    Answer(true);
}
