// The part of the login that leads from the list of servers to the player's characters, or to the creation of one, and
// back.
#include "ui/login/LoginUIMnanger.h"

#include "engine/SceneObject.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "requests/NetworkMain.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/LoginBgEffects.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/SelectCharManager.h"
#include "ui/login/SelectServerManager.h"

// The scenery behind the list of servers; null while it is hidden.
static LoginBgEffects* ShownScenery(const LoginUIMnanger& login) {
    const Ref<SceneObject>& scenery = login.LoginBGEffects;
    return scenery && scenery->ActiveSelf() ? scenery->GetComponent<LoginBgEffects>().Get() : nullptr;
}

// Counts 0 while no server is chosen, so callers need no check of their own.
int LoginUIMnanger::CreatedCharCnt() const {
    const auto& server = SelectServerManager_->SInfo;
    return server ? server->CharCnt : 0;
}
bool LoginUIMnanger::bSetNickEvent() const {
    const auto& server = SelectServerManager_->SInfo;
    return server && server->bSetNickEvent;
}

// Begins the way to the characters; the answer comes as packets to TakeCharacter. That method
// skips a character whose number is there already, so the list has to be emptied first: otherwise
// number 1 of the last server would stay in place of number 1 of this one.
void LoginUIMnanger::SelectServer() {
    SelectCharManager_->m_dicCharInfo.Clear();
    const int chosen = SelectServerManager_->SelectedServer;
    ClientInfo::SetLog(fmt::format("SelectServer : {}", chosen));
    Game().myChannel = chosen;
    // The wait is only shown if the request went out, since it is the last character packet that
    // hides it again.
    if (Game().networkMain->SendSelectServer(chosen)) ShowWait();
}

void LoginUIMnanger::ShowCharactersAfterServers() {
    LoginUI_SelectServer->SetActive(false);
    // With scenery, its callback leads on and the characters follow a second later. Without it,
    // the cover closes in half a second instead and the panels are changed behind it.
    if (LoginBgEffects* scenery = ShownScenery(*this))
        scenery->ServerSelect([this] { OpeningEnd(true); });
    else
        Cover(0, 1, 0.5f, [this] {
            LoginPanel_->Object().SetActive(false);
            LoginUI_CreateChar->SetActive(false);
            OpeningEnd(false);
        });
}

// Uses slotCnt, which TakeCharacter sets from the last character packet, so it must not run before
// that.
void LoginUIMnanger::OpeningEnd(bool bDelay) {
    SetLoginBGEffects(Scenery::Hidden);
    if (bDelay)
        SelectCharUIView(slotCnt);
    else
        ShowCharacters(slotCnt, 0.5f);
    Game().BGMProcess("BundleDown_BGM", GameSounds::Faded);
}
void LoginUIMnanger::SelectCharUIView(int iSlotCnt) {
    Start(ShowCharactersSoon(iSlotCnt));
}
Routine LoginUIMnanger::ShowCharactersSoon(int slots) {
    co_await Seconds(1);
    // If the list of servers came late, it may have shown the scenery again.
    SetLoginBGEffects(Scenery::Hidden);
    ShowCharacters(slots, 1);
}
void LoginUIMnanger::ShowCharacters(int slots, float seconds) {
    CoverOff(seconds);
    LoginUI_SelectChar->SetActive(true);
    SelectCharManager_->SetListItem(slots);
}

// Does nothing unless the creation or the characters are shown, so a late or repeated answer is
// harmless to the list of servers.
void LoginUIMnanger::BackServerSelect_ConfirmRecive() {
    bool isCreating = LoginUI_CreateChar->ActiveSelf();
    if (!isCreating && !LoginUI_SelectChar->ActiveSelf()) return;
    if (isCreating) LoginUI_CreateChar->SetActive(false);
    SelectCharManager_->GoBackServerSelect();
}

void LoginUIMnanger::MoveCharacterCreate() {
    // From the characters, SelectCharManager leads the way; the rest of this method is only for a
    // player who comes from the list of servers.
    if (LoginUI_SelectChar->ActiveInHierarchy()) return SelectCharManager_->MoveCharacterCreate();
    LoginUI_SelectServer->SetActive(false);
    if (LoginBgEffects* scenery = ShownScenery(*this)) {
        scenery->ServerSelect([this] { OpeningEnd_Create(); });
        return;
    }
    ShowCreation();
}

void LoginUIMnanger::OpeningEnd_Create() {
    SetLoginBGEffects(Scenery::Hidden);
    CoverOff();
    ShowCreation();
    Game().BGMProcess("BundleDown_BGM", GameSounds::Faded);
}
void LoginUIMnanger::ShowCreation() {
    LoginUI_SelectChar->SetActive(false);
    // The panel is made active before Open is called on its manager.
    LoginUI_CreateChar->SetActive(true);
    CreateCharManager_->Open();
}
