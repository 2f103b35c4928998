// Deleting the account, on the screen with the chosen server.
#include "engine/Http.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/ComeBackTo.h"
#include "game/OwnAccount.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/ButtonLook.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectServerManager.h"
#include "ui/tutorial/UICon_Confirm_TutorialClear.h"

// A yes only starts AskAgain; nothing is deleted before the sentence has been typed and
// ClickAccountDelConfirm is called.
void SelectServerManager::ClickAccountDel() {
    LoginUIMnanger::instance->Notice(enum_BtnType::TwoBtn, Words("SYSTEM.Account.CurruntDeleteConfirm"),
                                     {this, OnYes([this] { Start(AskAgain()); })});
}
Routine SelectServerManager::AskAgain() {
    co_await NextFrame(); // until the first question has closed
    // Runs after the second yes. The field is emptied and the button switched off, so a sentence
    // typed at an earlier attempt doesn't count.
    const auto answer = [this] {
        Panel_AccountDelConfirm->SetActive(true);
        TellLoss();
        InputContainer->SetText("");
        SetDeleteButton(false);
    };
    LoginUIMnanger::instance->Notice(enum_BtnType::TwoBtn, Words("SYSTEM.Account.DeleteConfirm"),
                                     {this, OnYes(answer)});
}
// The account's name is put in last, so a name that itself contains "<COUNT>" stays as it is.
// Without a name, the words for the device's account stand in its place.
void SelectServerManager::TellLoss() {
    const std::string own = OwnAccount::Name();
    const std::string name = own.empty() ? Words("SYSTEM.Account.OfDevice") : TypedText(own);
    const std::string text = ReplaceAll(Words("SYSTEM.Account.DeleteLoss"), "<COUNT>", PeopleText(CountCharacters()));
    Text_DeletionLoss->SetText(ReplaceAll(text, "<ACCOUNT>", name));
}
void SelectServerManager::SetDeleteButton(bool on) {
    SetUsable(Button_Type1_Confirm, on);
}
// The whole text has to match: one space too many leaves the button off.
void SelectServerManager::InputEditEndAccountDel() {
    SetDeleteButton(InputContainer->GetText() == Words("SYSTEM.Account.DeleteCheckTyping"));
}
// Once the deletion is running, the panel stays open, also when the back button leads here.
void SelectServerManager::CancelAccountDel() {
    if (!bDelete) Panel_AccountDelConfirm->SetActive(false);
}
// bDelete lets a second press do nothing; ClearAccountData resets it.
void SelectServerManager::ClickAccountDelConfirm() {
    if (bDelete) return;
    bDelete = true;
    Log::Info("ClickAccountDelConfirm : ");
    const std::string appleKey = SecureStore().GetText("AccessKey");
    // Both ways end in ClearAccountData; with a stored key, its revocation comes first.
    Start(appleKey.empty() ? ClearAccountData() : AppleAccountDelete(appleKey));
}

// The key is taken by value because the routine outlives the caller's local string while it waits.
Routine SelectServerManager::AppleAccountDelete(std::string AccessKey) {
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    // Without these two settings the revocation is left out, and the deletion goes on.
    if (define.Has("SecretKey") && define.Has("AppleAuthUrl")) {
        std::vector<HttpField> fields{{"client_id", define.Value("AppleClientId")},
                                      {"client_secret", define.Value("SecretKey")},
                                      {"token", AccessKey},
                                      {"token_type_hint", "refresh_token"}};
        co_await Done(Http::Post(define.Value("AppleAuthUrl") + "/auth/revoke", std::move(fields)));
    }
    // Deleted only after the request, whose answer isn't examined here.
    SecureStore().Delete("AccessKey");
    Start(ClearAccountData());
}
Routine SelectServerManager::ClearAccountData() {
    co_await NextFrame();
    // The deletion is requested before Logout. The marks kept on the device go in between, so that
    // they don't carry over to the next account.
    Game().networkMain->DeleteAccount();
    bDelete = false;
    for (const char* key :
         {ComeBackTo::Servers.Key, ComeBackTo::Characters.Key, UICon_Confirm_TutorialClear::SeenKey, "AgreementCheck"})
        Preferences().Delete(key);
    Game().Logout();
}
