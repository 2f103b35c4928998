/*
 * Leads the player from the title to the sign-in by delayed calls. A step shows its panel, and the
 * answer comes back through PermissionOK or AgreementOK, which hide the panel and put the next
 * step on the clock. The panels find the title through LoginUIMnanger::instance. What was answered
 * stays in Preferences under POST_NOTIFICATIONS and AgreementCheck, so a later start passes over
 * these questions.
 */
#include "ui/login/Tavrin_login_title_Controler.h"

#include "engine/App.h"
#include "engine/Preferences.h"
#include "game/texts/Words.h"
#include "ui/framework/UISoundManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SocialLoginControler.h"

// After takes a step by its name as text, so the names passed to it below have to stay in the
// ACTIONS of the title.
COMPONENT(AgreementUIContainer, Component, FIELDS(Image_BG_On, Image_BG_Off, Box_Agreement),
          ACTIONS(ClickCheckmark, Confirm))
COMPONENT(PermissionUIContainer, Component, FIELDS(), ACTIONS(ClickButton))
COMPONENT(Tavrin_login_title_Controler, Component,
          FIELDS(fTitleWait, fBtnWait, Image_SpineTitle, SocialLoginControler_, AgreementUIContainer_,
                 PermissionUIContainer_),
          ACTIONS(TitleOn, PermissionCheck, AgreementCheck, OnSocialLoginControler))

void Tavrin_login_title_Controler::LoginProcessStart() {
    AllOff();
    After("TitleOn", fTitleWait);
}

void Tavrin_login_title_Controler::AllOff() {
    // A step that is still waiting would otherwise open its panel after everything was hidden.
    CancelAllDelayed();
    Image_SpineTitle->SetActive(false);
    SocialLoginControler_->Object().SetActive(false);
    PermissionUIContainer_->Object().SetActive(false);
    AgreementUIContainer_->Object().SetActive(false);
}

void Tavrin_login_title_Controler::TitleOn() {
    Image_SpineTitle->SetActive(true);
    LoginUIMnanger::instance->Panel_Loading->SetActive(false);
    if (PermissionUIContainer::IsNeeded() && Preferences().GetInt("POST_NOTIFICATIONS") == 0)
        After("PermissionCheck", fBtnWait);
    else
        PermissionOK(fBtnWait);
}
void Tavrin_login_title_Controler::PermissionCheck() {
    PermissionUIContainer_->Object().SetActive(true);
}
void Tavrin_login_title_Controler::PermissionOK(float fWait) {
    PermissionUIContainer_->Object().SetActive(false);
    // Only the presence of the key counts, not its value. AgreementOK writes it, so a player who
    // closes the game before confirming is asked again.
    After(Preferences().Has("AgreementCheck") ? "OnSocialLoginControler" : "AgreementCheck", fWait);
}
void Tavrin_login_title_Controler::AgreementCheck() {
    AgreementUIContainer_->Object().SetActive(true);
    AgreementUIContainer_->Open();
}
void Tavrin_login_title_Controler::AgreementOK() {
    AgreementUIContainer_->Object().SetActive(false);
    Preferences().SetInt("AgreementCheck", 1);
    After("OnSocialLoginControler", fTitleWait);
}
void Tavrin_login_title_Controler::OnSocialLoginControler() {
    // A delayed call can arrive when the list of servers is already open; the sign-in must not
    // begin again over it.
    if (LoginUIMnanger::instance->LoginUI_SelectServer->ActiveSelf()) return;
    SocialLoginControler_->Object().SetActive(true);
    SocialLoginControler_->On();
}

// --- Agreements

void AgreementUIContainer::Created() {
    // The ticks get the same places as their boxes, so Box_Agreement has to follow the order of
    // Term. Agrees would look at the wrong tick otherwise.
    for (const Ref<SceneObject>& box : Box_Agreement) TabCheckmark.Add(box->FindChild("Mark"));
}
bool AgreementUIContainer::Agrees() const {
    return TabCheckmark[Terms]->ActiveSelf() && TabCheckmark[Privacy]->ActiveSelf();
}
void AgreementUIContainer::ShowConfirm() {
    Image_BG_On->SetActive(Agrees());
    Image_BG_Off->SetActive(!Agrees());
}
void AgreementUIContainer::Open() {
    // All boxes begin ticked, so Confirm works at once unless the player takes away one of the
    // first two ticks.
    for (const Ref<SceneObject>& mark : TabCheckmark) mark->SetActive(true);
    Game().bChoice = true; // another account may have refused news before
    ShowConfirm();
}
void AgreementUIContainer::ClickCheckmark(int arr) {
    bool on = !TabCheckmark[arr]->ActiveSelf();
    TabCheckmark[arr]->SetActive(on);
    UISoundManager::PlayTick(on);
    // Kept at once, not in Confirm. With arr 2 a tick that goes off sets bChoice to false, while
    // the confirm button stays as it was.
    if (arr == News) Game().bChoice = on;
    ShowConfirm();
}
void AgreementUIContainer::Confirm() {
    if (!Agrees()) return ToastWords("AgreementUIContainer.Confirm.1.1");
    Game().SoundEffect("Sound_UI_Confirm");
    LoginUIMnanger::instance->Tavrin_login_title->AgreementOK();
}

// --- Permission

bool PermissionUIContainer::IsNeeded() {
    return AskDevice != nullptr;
}
void PermissionUIContainer::Enabled() {
    Start(PermissionCheckCoroutine());
}
void PermissionUIContainer::ClickButton() {
    // While a question is open, onCheck keeps a second press from starting another routine beside
    // the first.
    if (!onCheck) Start(PermissionCheckCoroutine());
}
Routine PermissionUIContainer::PermissionCheckCoroutine() {
    Ref<Tavrin_login_title_Controler> title = LoginUIMnanger::instance->Tavrin_login_title;
    onCheck = true;
    if (IsNeeded()) {
        co_await EndOfFrame();
        AskDevice();
        // The device needs a moment to take the focus away. Without this wait the loop below could
        // find the focus still here and end before the question appears.
        co_await Seconds(0.2f);
        while (!App::HasFocus()) co_await NextFrame(); // until the player has answered the device's question
        // The question is asked only once, whatever the answer is.
        Preferences().SetInt("POST_NOTIFICATIONS", 1);
    }
    // Reached without a question, too, if AskDevice is empty; the login then simply goes on after
    // one second.
    title->PermissionOK(1);
    onCheck = false;
}
