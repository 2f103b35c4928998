/*
 * Shows the notices and questions of the start scenes and passes the player's yes or no to a
 * callback. A call to SetConfirm or Confirm fills the labels, picks the buttons, stores the
 * callback and switches the dialog on last. The click methods switch it off again and then call
 * back, mostly through Answer. The dialogs hold one callback for each purpose, so a new call
 * replaces the question before it. The login dialog also makes the windows beside it invisible for
 * as long as it is shown.
 */
#include "ui/hud/dialogs/StartDialogs.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "ui/framework/Launch.h"

COMPONENT(ConfirmManager_UpdateScene, Component, FIELDS(Text_Title, Text_Content, Button_Cancel),
          ACTIONS(ClickConfirm, ClickCancel))
COMPONENT(Confirm_Update, Component,
          FIELDS(Text_Title, Text_Content1, Text_Content2, Text_Var, Text_LeftBtn, Text_RightBtn, VarCon, LeftBtn,
                 RightBtn),
          ACTIONS(Click_LeftBtn, Click_RightBtn, Close))
OPTIONAL(Confirm_Update, Close)
COMPONENT(ConfirmManager_Update, Component, FIELDS(Text_Size, Mark_Light),
          ACTIONS(ClickConfirm, ClickCancel, ClickLight))
COMPONENT(ConfirmManager_Login, Component, FIELDS(Text_Title, Text_Content, Text_Confirm, Text_Fail, Button_Cancel),
          ACTIONS(ClickConfirm, ClickCancel, ClickBG, Close))

namespace {
// The dialog closes first, since `receive` may open it again with the next notice.
void Answer(const Component& dialog, Delegate_ConfirmReceive receive, bool confirm) {
    // The callback was taken by value for the same reason: a new SetConfirm overwrites the
    // dialog's stored one while this one is still running.
    dialog.Object().SetActive(false);
    if (receive) receive(confirm);
}
void PlaySound(const char* name) {
    // In these scenes GameMain may not exist yet, and then the click is silent.
    if (GameMain::Instance) Game().SoundEffect(name);
}
} // namespace

void ConfirmManager_UpdateScene::SetConfirm(enum_BtnType btnType, const std::string& content,
                                            Delegate_ConfirmReceive dele, const std::string& title) {
    Text_Title->SetText(UsualText(title, "ConfirmManager_UpdateScene.SetConfirm.16.90"));
    Text_Content->SetText(content);
    Text_Content->Object().SetActive(true);
    // Only TwoBtn brings the cancel button. The confirm button isn't touched here.
    Button_Cancel->SetActive(btnType == enum_BtnType::TwoBtn);
    Receive = std::move(dele);
    Object().SetActive(true);
}
void ConfirmManager_UpdateScene::ClickConfirm() {
    Log::Info("ClickConfirm");
    Answer(*this, Receive, true);
}
void ConfirmManager_UpdateScene::ClickCancel() {
    Answer(*this, Receive, false);
}

void Confirm_Update::Confirm(enum_BtnType btnType, Delegate_ConfirmReceive_Update dele, const std::string& content1,
                             const std::string& content2, const std::string& var, const std::string& title,
                             const std::string& leftBtn, const std::string& rightBtn) {
    // Text keys for the usual answers, used by UsualText for the left and the right button.
    constexpr const char *Yes = "Confirm_Update.Confirm.23.166", *No = "Confirm_Update.Confirm.23.189";
    const bool isQuestion = btnType == enum_BtnType::TwoBtn;
    Text_Title->SetText(UsualText(title, "Confirm_Update.Confirm.23.145"));
    const auto write = [](const Ref<Text>& label, const std::string& content) {
        // For example, "Wait|please" is shown on two lines. An empty text switches its label off,
        // and a later call with words switches it on again.
        label->SetText(ReplaceAll(content, "|", "\n"));
        label->Object().SetActive(!content.empty());
    };
    write(Text_Content1, content1);
    write(Text_Content2, content2);
    Text_Var->SetText(var);
    // The line for the value goes by its container, so that a frame around the text vanishes along
    // with it.
    VarCon->SetActive(!var.empty());
    Text_LeftBtn->SetText(UsualText(leftBtn, No));
    // The right button is the one that stays when there is only one. With OneBtn and "Retry" as
    // leftBtn, the right button reads "Retry" and the left one is hidden; with TwoBtn each shows
    // its own words.
    Text_RightBtn->SetText(UsualText(isQuestion ? rightBtn : leftBtn, Yes));
    LeftBtn->SetActive(isQuestion);
    // With NoBtn both buttons are hidden, so no click can answer. The dialog then stays until
    // Close hides it, which calls nobody, or until Confirm fills it anew.
    RightBtn->SetActive(btnType != enum_BtnType::NoBtn);
    Receive = std::move(dele);
    Object().SetActive(true);
}
void Confirm_Update::Click_LeftBtn() {
    // Without a callback the click does nothing and the dialog stays open, whereas the other
    // dialogs close in any case.
    if (Receive) Answer(*this, Receive, false);
}
void Confirm_Update::Click_RightBtn() {
    if (Receive) Answer(*this, Receive, true);
}

void ConfirmManager_Update::SetConfirm(float fSize, Delegate_ConfirmReceive dele, bool choosesLight,
                                       Delegate_ConfirmReceive choose) {
    Text_Size->SetText(SizeText(fSize));
    // Kept for ClickLight, which has to know the present choice to offer the opposite.
    isLight = choosesLight;
    Mark_Light->SetActive(isLight);
    Receive = std::move(dele);
    Choose = std::move(choose);
    Object().SetActive(true);
}
void ConfirmManager_Update::ClickConfirm() {
    Answer(*this, Receive, true);
}
void ConfirmManager_Update::ClickCancel() {
    Answer(*this, Receive, false);
}
void ConfirmManager_Update::ClickLight() {
    Object().SetActive(false);
    // The tick isn't changed here. If the lighter content is off, `choose` gets true, and its call
    // to SetConfirm then sets isLight, the tick and the new size together. The local copy keeps
    // the function alive while SetConfirm replaces Choose.
    if (const Delegate_ConfirmReceive choose = Choose) choose(!isLight);
}

void ConfirmManager_Login::SetConfirm(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive dele,
                                      const std::string& title, const std::string& confirmBtn,
                                      const std::string& failBtn) {
    Text_Title->SetText(UsualText(title, "ConfirmManager_Login.SetConfirm.20.93"));
    Text_Content->SetText(content);
    Text_Confirm->SetText(UsualText(confirmBtn, "ConfirmManager_Login.SetConfirm.20.139"));
    Text_Fail->SetText(UsualText(failBtn, "ConfirmManager_Login.SetConfirm.20.165"));
    // ClickBG later reads the kind of question from this button, as btnType itself isn't kept.
    Button_Cancel->SetActive(btnType == enum_BtnType::TwoBtn);
    Receive = std::move(dele);
    Object().SetActive(true);
}
// Other windows of the scene are hidden while the notice is shown, or else they would stick out behind it.
static void ShowWindowsBeside(const SceneObject& notice, bool on) {
    const Ref<SceneObject> scene = notice.Parent();
    // A notice without a parent has nothing beside it, and the loop doesn't run.
    for (int i = 0; scene && i < scene->ChildCount(); ++i) {
        const Ref<SceneObject> window = scene->Child(i);
        // Only windows built on UICon are touched. The notice is a plain Component, so it doesn't
        // hide itself here.
        if (!window->GetComponent<UICon>()) continue;
        Ref<CanvasGroup> group = window->GetComponent<CanvasGroup>();
        // A group is added only for hiding. When showing again, a window without one was never
        // hidden, so there is nothing to restore.
        if (!group && !on) group = window->AddComponent<CanvasGroup>();
        // Only the opacity changes and the windows stay active. Afterwards it is 1, whatever it
        // was before the notice.
        if (group) group->SetAlpha(on ? 1 : 0);
    }
}
void ConfirmManager_Login::Enabled() {
    // Tied to the object being switched on and off rather than to SetConfirm and the clicks, so
    // the windows also return when something else hides the notice.
    ShowWindowsBeside(Object(), false);
}
void ConfirmManager_Login::Disabled() {
    ShowWindowsBeside(Object(), true);
}
void ConfirmManager_Login::ClickConfirm() {
    PlaySound("Sound_UI_Confirm");
    Answer(*this, Receive, true);
}
void ConfirmManager_Login::ClickCancel() {
    PlaySound("Sound_UI_Cancle");
    Answer(*this, Receive, false);
}
void ConfirmManager_Login::ClickBG() {
    // Close comes here too, so closing the dialog that way still gives the callback an answer.
    if (Button_Cancel->ActiveSelf())
        ClickCancel();
    else
        ClickConfirm();
}
