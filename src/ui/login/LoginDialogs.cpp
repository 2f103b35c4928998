/*
 * Runs the small panels of the login scene: the field for a name, the account form, the queue and
 * the cover that hides the screen while a character enters. The two forms keep a callback, hide
 * themselves on confirmation and then hand over what was typed, so the receiver may open the same
 * form again. The cover works in steps: HoldBack stores a request, a delayed call hides the scene
 * and sends it, and a routine on LoginUIMnanger waits for the outcome. If the entry fails, that
 * routine shows again just those parts that the cover has hidden.
 */
#include "ui/login/LoginDialogs.h"

#include "engine/App.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/GoogleLoginManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectCharManager.h"
#include "ui/login/SocialLoginControler.h"
#include "ui/login/Tavrin_login_title_Controler.h"

COMPONENT(ConfirmManager_Request, Component,
          FIELDS(Button_Type1_Cancel, Button_Type1_Confirm, Text_Title, Text_Note, InputBg),
          ACTIONS(InputName, ClickConfirm, ClickCancel, Close, DelayOpen))
OPTIONAL(ConfirmManager_Request, DelayOpen)
COMPONENT(ConfirmManager_WinLogin, Component, FIELDS(InputID, InputPassward, Button_Confirm, Text_New, Text_Again),
          ACTIONS(InputAccount, ClickConfirm, ClickCancel))
COMPONENT(LoginReadyQueue, Component, FIELDS(Text_ReadyCount), ACTIONS(Close))
COMPONENT(LoginPanel, Component, FIELDS(Image_Panel), ACTIONS(SendGameStart))

void PlayLoginSound(const char* name) {
    Game().SoundEffect(name);
}

// --- A name or an id

void ConfirmManager_Request::SetConfirm(int type, const std::string& strTitle, const std::string& strPlaceholder,
                                        Delegate_ConfirmReceive_Request dele, const std::string& strtempID) {
    // The type is kept because ClickConfirm hands it back with the text. One receiver can thus
    // serve several questions.
    requestType = type;
    Button_Type1_Cancel->Object().SetActive(type != MustAnswer);
    Receive = std::move(dele);
    Text_Title->SetText(strTitle);
    Text_Note->SetText("");
    if (InputBg->Placeholder) InputBg->Placeholder.As<Text>()->SetText(strPlaceholder);
    SetWhyDead(Button_Type1_Confirm, strPlaceholder);
    InputBg->SetText(strtempID);
    // Called by hand so that the button fits the text just set: usable with a name in strtempID,
    // dead with an empty one.
    InputName();
    if (Object().ActiveInHierarchy()) InputBg->Focus(); // so that the player can type at once
}
void ConfirmManager_Request::InputName() {
    // Spaces count as a name here, unlike the id in ConfirmManager_WinLogin, which is trimmed
    // first.
    bool isFilled = !InputBg->GetText().empty();
    SetUsable(Button_Type1_Confirm, isFilled);
}
void ConfirmManager_Request::ClickConfirm() {
    // A copy, because the receiver may call SetConfirm again, which replaces Receive while the old
    // one is still running.
    Delegate_ConfirmReceive_Request receive = Receive;
    Close();
    if (receive) receive(requestType, InputBg->GetText());
    PlayLoginSound("Sound_UI_Confirm");
}
void ConfirmManager_Request::ClickCancel() {
    PlayLoginSound("Sound_UI_Cancle");
    Close();
}
void ConfirmManager_Request::Close() {
    UICon::GoOutOfView(Object());
}
// Does nothing unless the login scene is on the screen, since the question is asked in that
// scene's notice.
void ConfirmManager_Request::DelayOpen() {
    LoginUIMnanger* login = LoginUIMnanger::Shown();
    if (!login) return;
    login->Notice(enum_BtnType::TwoBtn, GameMain::GetAutoTranslate("ConfirmManager_Request.DelayOpen.75.71"),
                  {this, &ConfirmManager_Request::LogOut_Receive});
}
void ConfirmManager_Request::LogOut_Receive(bool bConfirm) {
    if (bConfirm)
        App::Quit();
    else
        Object().SetActive(true);
}

// --- An account with its password

void ConfirmManager_WinLogin::Open() {
    // Without this callback GoogleLogin signs in. A callback left from an earlier AskAgain would
    // take the password instead.
    typedAgain = nullptr;
    Show("");
}
void ConfirmManager_WinLogin::AskAgain(const std::string& id, Callback<void(const std::string& password)> typed) {
    typedAgain = std::move(typed);
    Show(id);
    InputPassward->Focus();
}
// An empty id opens the form for any account. With an id given, the field is locked, so only the
// password can be typed, and the other text stands below.
void ConfirmManager_WinLogin::Show(const std::string& id) {
    Object().SetActive(true);
    InputID->SetText(id);
    InputID->ReadOnly = !id.empty();
    InputPassward->SetText("");
    ShowPart(Text_New, id.empty());
    ShowPart(Text_Again, !id.empty());
    InputAccount();
}
void ConfirmManager_WinLogin::InputAccount() {
    const bool isFilled = !Trim(InputID->GetText()).empty() && !InputPassward->GetText().empty();
    SetUsable(Button_Confirm, isFilled);
}
void ConfirmManager_WinLogin::ClickConfirm() {
    PlayLoginSound("Sound_UI_Confirm");
    // Hidden before the password is handed over: if the receiver calls AskAgain, the form must
    // stay open afterwards.
    Object().SetActive(false);
    GoogleLogin();
}
void ConfirmManager_WinLogin::GoogleLogin() {
    const std::string password = InputPassward->GetText();
    InputPassward->SetText(""); // so that the password doesn't stay in the field
    // The callback is taken out before it is called, so it serves for one answer, and a new one
    // set by the receiver isn't lost.
    if (const auto typed = std::exchange(typedAgain, nullptr)) return typed(password);
    LoginUIMnanger::instance->Tavrin_login_title->SocialLoginControler_->GoogleLoginManager_->Login(
        Trim(InputID->GetText()), password);
}
void ConfirmManager_WinLogin::ClickCancel() {
    PlayLoginSound("Sound_UI_Cancle");
    Object().SetActive(false);
    InputPassward->SetText("");
    typedAgain = nullptr;
    LoginUIMnanger::instance->Tavrin_login_title->SocialLoginControler_->SignInWithDevice();
}

// --- The queue

void LoginReadyQueue::SetReadyCount(int count) {
    Text_ReadyCount->SetText(std::to_string(count));
}
// Only tells the server. The panel itself is hidden by LoginUIMnanger::HideWaits.
void LoginReadyQueue::Close() {
    Game().networkMain->SendLoginReadyQueueCancel();
}

// --- The cover

void LoginPanel::StartCo_FadeOut(uint32_t ui32Unique, const Ref<SceneObject>& gameObject) {
    HoldBack([ui32Unique] { Game().networkMain->SendSelectChar(ui32Unique); }, gameObject);
}
void LoginPanel::StartCo_FadeOut(int job, int gender, int partisan, const std::string& name,
                                 const Ref<SceneObject>& gameObject) {
    // The cover is clear at first, so the new character can still be seen until IE_StartFadeIn
    // makes it opaque.
    Image_Panel->SetAlpha(0);
    HoldBack([=] { Game().networkMain->SendCharCreate(job, gender, partisan, name); }, gameObject);
}
// Keeps the request for about 1.67 seconds (3 / 1.8). A second call within this time replaces the
// first, so one request goes out. Switching the cover off also drops the wait, through Disabled.
void LoginPanel::HoldBack(std::function<void()> request, const Ref<SceneObject>& gameObject) {
    send = std::move(request);
    Go = gameObject;
    if (Go && !Object().ActiveSelf()) Go->SetActive(true);
    Tween::KillOf(Image_Panel); // a fade that hides the cover at its end
    CancelAllDelayed();
    After("IE_StartFadeOut", 3 / 1.8f, [this] {
        // The scene is hidden before the request is sent, so that ComeBackIfRefused finds the full
        // list of what it has to show again.
        IE_StartFadeIn();
        Game().bcharAblilty = true;
        SendGameStart();
    });
}
// There is no gradual fade: the cover is opaque at once, and the children of Go are switched off
// behind it.
void LoginPanel::IE_StartFadeIn() {
    Image_Panel->SetAlpha(1);
    for (int i = 0; Go && i < Go->ChildCount(); ++i) {
        const Ref<SceneObject> part = Go->Child(i);
        // The cover may lie in Go itself and has to stay. Parts that are already off are left out,
        // or a refusal would show what was hidden before.
        if (part == Ref<SceneObject>(&Object()) || !part->ActiveSelf()) continue;
        part->SetActive(false);
        hidden.Add(part);
    }
}
void LoginPanel::SendGameStart() {
    if (!send) return;
    send();
    // The cover itself may be hidden.
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    // An earlier wait is stopped first, so that two of them don't judge the same request.
    login.Stop(comingBack);
    login.Start(comingBack, ComeBackIfRefused());
}
Routine LoginPanel::ComeBackIfRefused() {
    // A character that is new has to be made first, and then enters. Both requests lock the input for this reason.
    co_await Until([] { return !Requests::IsLocked(UILock::Connect); });
    // The lock is gone, so the answer is there. If either screen has _MapLoad set, the character
    // is entering and the cover stays.
    const LoginUIMnanger& login = *LoginUIMnanger::instance;
    if (login.SelectCharManager_->_MapLoad || login.CreateCharManager_->_MapLoad) co_return;
    Object().SetActive(false);
    // The list is emptied as it is read, so the next attempt starts with none.
    for (const Ref<SceneObject>& part : std::exchange(hidden, {})) ShowPart(part, true);
}
