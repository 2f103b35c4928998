/*
 * Keeps the server the player has chosen, shows it, and decides whether he may enter. A choice in
 * a list arrives at Choose and passes through SetServerSelectBtn to ShowChosen, which looks the
 * index up in m_dicServerInfo, keeps the record as SInfo and hands the names to ClientInfo.
 * SelectedServer is thus what is wanted and SInfo what is on the screen, and they can differ when
 * a new list lacks the chosen server. Showing a server also sets the timer for the next request
 * for the list.
 */
#include "ui/login/SelectServerManager.h"

#include "engine/App.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/ComeBackTo.h"
#include "game/texts/ServerText.h"
#include "game/texts/Words.h"
#include "net/CNetworkManager.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/LoginAnswers.h"
#include "requests/NetworkMain.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/LoginTitle.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/Panel_ServerSelect.h"
#include "ui/login/Panel_ServerSelect_New.h"
#include "ui/login/Tavrin_login_title_Controler.h"
#include "ui/login/UICon_Confirm_Security.h"

COMPONENT(SelectServerManager, Component,
          FIELDS(Panel_ServerSelect, ServersByWorld, Text_LastConnect, Text_ServerCondition, Text_LastServerState,
                 Text_ClientVersion, Image_ServerState, Image_Title, Spine_Title, MenuCon, Button_Type1_AccountDel,
                 Panel_AccountDelConfirm, Text_DeletionLoss, InputContainer, Button_Type1_Confirm),
          ACTIONS(ScreenTouch, Panel_ServerSelect_Open, UpdateServerState, AccChangeClick, ClickAccountDel,
                  InputEditEndAccountDel, ClickAccountDelConfirm, CancelAccountDel, CharListClick))
OPTIONAL(SelectServerManager, CharListClick)

ServerInfo::ServerInfo(const SP_ChannelInfo& packet) {
    const ::ChannelInfo& info = packet.ChannelInfo;
    Index = info.Index;
    WorldName = info.WorldName;
    ServerName = info.ServerName;
    // uState packs the state, the marks and the number of characters into one value, and each
    // entry of ServerDetail takes its own part out.
    byState = static_cast<uint8_t>(ServerDetail::State.In(info.uState));
    bReferral = ServerDetail::IsRecommended.In(info.uState) != 0;
    bCannotCreateChar = ServerDetail::TakesNobodyNew.In(info.uState) != 0;
    bNew = ServerDetail::IsNew.In(info.uState) != 0;
    bSetNickEvent = ServerDetail::HasNameEvent.In(info.uState) != 0;
    CharCnt = ServerDetail::Characters.In(info.uState);
    WorldCastle = ServerDetail::HasWorldCastle.In(info.uState);
    bOffline = ServerDetail::HuntsOffline.In(info.uState) != 0;
}

// --- The chosen server

static std::string WithoutLastLetter(std::string text) {
    const auto isContinued = [](char byte) { return (byte & 0xC0) == 0x80; }; // the further bytes of a letter in UTF-8
    while (!text.empty() && isContinued(text.back())) text.pop_back();
    // After the loop the text ends with the first byte of its last letter, so one more byte
    // completes the removal. "é" is C3 A9: the loop drops A9, since A9 & C0 is 80, and C3 goes
    // here. An ASCII letter goes here alone, and an empty text stays empty.
    if (!text.empty()) text.pop_back();
    return text;
}

// Cut from the server's name and not read from WorldName, so the number must be a single letter:
// "Abc1" gives "Abc". Empty as long as no server has been shown.
std::string SelectServerManager::strSelectedWorld() const {
    return WithoutLastLetter(strSelectedServer()); // the last letter is the server's number in its world
}

// The index has to be stored first, since ShowChosen searches with it. Setting bOneTime keeps
// ShowInList from opening the list for a new player who has already chosen.
void SelectServerManager::Choose(int server) {
    constexpr bool bUpdate = false; // the list itself shows what was chosen there
    SelectedServer = server;
    bFirstCheck = bOneTime = true;
    SetServerSelectBtn(bUpdate);
}
void SelectServerManager::ShowState(uint8_t state) {
    const Color colour = Panel_ServerSelect_New::GetServerState_Color(state);
    Text_ServerCondition->SetText(Panel_ServerSelect_New::GetServerState(state));
    Text_ServerCondition->SetColor(colour);
    Image_ServerState->SetColor(colour);
    Text_LastServerState->SetText(Panel_ServerSelect_New::Invitation(state));
}
// Counts what the last list said. ShowInList takes 0 as the mark of a new player, and TellLoss
// names the sum before the account is deleted.
int SelectServerManager::CountCharacters() const {
    int count = 0;
    for (const auto& [index, server] : m_dicServerInfo) count += server->CharCnt;
    return count;
}

// If the index isn't in the list, nothing changes: the server shown before stays in SInfo and on
// the screen.
bool SelectServerManager::ShowChosen() {
    const auto* chosen = m_dicServerInfo.Find(SelectedServer);
    if (!chosen) return false;
    Ref<LoginUIMnanger> login = LoginUIMnanger::instance;
    if (login) login->Tavrin_login_title->AllOff();
    // Must come before the names are used below, because strSelectedServer and strSelectedWorld
    // read SInfo. The shared pointer keeps the record alive even when the list drops it.
    SInfo = *chosen;
    ClientInfo& client = Client();
    Text_ClientVersion->SetText(client.GetVersionString());
    Text_LastConnect->SetText(ServerText(strSelectedServer()));
    ShowState(SInfo->byState);
    client.SetCurServer(strSelectedServer());
    client.SetCurWorld(strSelectedWorld());
    return true;
}
// Without a server to show, neither is the list opened nor the timer set.
void SelectServerManager::SetServerSelectBtn(bool bUpdate) {
    if (!ShowChosen()) return;
    if (bUpdate) ShowInList();
    UpdateLater();
}
void SelectServerManager::ShowInList() {
    // The exchange returns the old flag and sets it in one step, so isFirst is true at most for
    // the first call.
    const bool isFirst = !std::exchange(bOneTime, true);
    const bool choosesFirst = isFirst && CountCharacters() == 0; // a player without any chooses a server first
    // A list that is already open is opened again, so that it gets the current name and index. One
    // that the player has closed stays closed.
    if (choosesFirst || Panel_ServerSelect->Object().ActiveSelf())
        Panel_ServerSelect_Open();
    else if (ServersByWorld->Object().ActiveSelf())
        OpenByWorld();
}

// Cancelling first leaves a single request pending however often this is called; the ten seconds
// count from the last call.
void SelectServerManager::UpdateLater() {
    constexpr float Pause = 10; // seconds
    CancelDelayed("UpdateServerState");
    After("UpdateServerState", Pause);
}
void SelectServerManager::UpdateServerState() {
    Ref<LoginUIMnanger> login = LoginUIMnanger::instance;
    if (!login) return;
    // The list isn't asked for now if there is no connection, or if the player is on the way to his characters or fills
    // in the form for his phone: a new list would lead him back to the servers. It is tried again later.
    const bool goesOn = login->Panel_Loading->ActiveSelf() || Requests::IsLocked() ||
                        login->_Confirm_Security_CharacterCreate->Object().ActiveSelf();
    // Only the branch without a request sets the timer again. After a request the chain goes on
    // when SetServerSelectBtn next shows the chosen server.
    if (Game().networkMain->network_manager->is_connected() && !goesOn)
        Requests::Send(CP_Get_ServerList(), Requests::NoLock, "CM_GET_SERVERLIST : ");
    else
        UpdateLater();
}

void SelectServerManager::Panel_ServerSelect_Open() {
    Panel_ServerSelect->Object().SetActive(true);
    Panel_ServerSelect->Open_New(strSelectedServer(), SelectedServer);
}
void SelectServerManager::OpenByWorld() {
    ServersByWorld->Object().SetActive(true);
    ServersByWorld->Open(strSelectedServer(), SelectedServer);
}

// A closed server is refused even to a player with characters there. With bCannotCreateChar set, a
// player with 0 characters gets the second words, while one with 2 gets null and may enter. A
// crowded server isn't refused here. The result is one of the caller's own pointers, not a copy.
const char* ServerInfo::WhyNotEnter(const char* wordsIfClosed, const char* wordsIfNoNewCharacters) const {
    if (byState == ServerState::Closed) return wordsIfClosed;
    const bool needsNewCharacter = CharCnt == 0;
    return needsNewCharacter && bCannotCreateChar ? wordsIfNoNewCharacters : nullptr;
}
void SelectServerManager::ScreenTouch() {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    // Having no server to show counts as a refusal with words of its own, so SInfo can't be null
    // after the return below.
    const char* refused = SInfo ? SInfo->WhyNotEnter("SYSTEM.LOGIN.SERVER_Inspection_Confirm",
                                                     "SYSTEM.LOGIN.Server_CharacterLimit_Confirm")
                                : "SYSTEM.LOGIN.Server_MaxUserPool_Confirm";
    if (refused) {
        login.Notice(enum_BtnType::OneBtn, Words(refused), login.LogAnswer("CharListClick_ConfirmRecive"));
        return;
    }
    // If the chosen server isn't in the list any more, the one that is shown counts.
    if (!m_dicServerInfo.Contains(SelectedServer)) SelectedServer = SInfo->Index;
    login.SelectServer();
}

// Writes the refusal into the record in the list. While SInfo points to the same record,
// ScreenTouch takes it into account at the next touch: Closed refuses everyone, NoNewCharacters
// only a player without characters there, and Crowded changes just the state.
void SelectServerManager::ServerSelectFail(int result) {
    if (const auto* chosen = m_dicServerInfo.Find(SelectedServer)) {
        if (result == ServerAnswer::Closed) (*chosen)->byState = ServerState::Closed;
        if (result == ServerAnswer::Crowded) (*chosen)->byState = ServerState::Crowded;
        if (result == ServerAnswer::NoNewCharacters) (*chosen)->bCannotCreateChar = true;
    }
    // The refusal may have come while the characters were being loaded again.
    LoginUIMnanger::instance->BackServerSelect_ConfirmRecive();
    ComeBackTo::Characters.Want(false); // a server that has refused isn't chosen again by itself
    LoginUIMnanger::instance->ShowServers();
}

void SelectServerManager::CharListClick() {
    LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn, Words("SYSTEM.ERROR.Ready"),
                                     LoginUIMnanger::LogAnswer("CharListClick_ConfirmRecive"));
}
void SelectServerManager::AccChangeClick() {
    LoginUIMnanger::instance->Notice(enum_BtnType::TwoBtn, Words("SYSTEM.Account.ChangeAccount"), [](bool yes) {
        // LogAnswer returns a function, which is called at once with the answer; both answers are
        // logged, but only a yes logs out.
        LoginUIMnanger::LogAnswer("Logout_ConfirmRecive")(yes);
        if (yes) Game().Logout();
    });
}

void SelectServerManager::Step() {
    // TakeBack stands last so that the press is taken only when this screen will use it. With the
    // list of servers open, it isn't taken here.
    if (!Input::IsBackPressed() || Panel_ServerSelect->Object().ActiveSelf() || !Input::TakeBack()) return;
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    // Each press closes one thing, the notice before the panel for the deletion and that before
    // the grouped list. Only when none of them is open does it ask whether to quit.
    if (login.ConfirmManager->Object().ActiveSelf())
        login.ConfirmManager->Close();
    else if (Panel_AccountDelConfirm->ActiveSelf())
        CancelAccountDel();
    else if (ServersByWorld->Object().ActiveSelf())
        ServersByWorld->Close();
    else
        login.Notice(enum_BtnType::TwoBtn, GameMain::GetAutoTranslate("SelectServerManager.Update.111.83"),
                     [](bool yes) {
                         if (yes) App::Quit();
                     });
}

// The order of the children in MenuCon becomes the order in which Enabled hands out the places.
void SelectServerManager::Created() {
    for (int i = 0; i < MenuCon->ChildCount(); ++i)
        _Button_RectTr.Add(MenuCon->Child(i)->GetComponent<RectTransform>());
}
void SelectServerManager::Enabled() {
    Ref<LoginUIMnanger> login = LoginUIMnanger::instance;
    if (login) login->Tavrin_login_title->Object().SetActive(true);
    bool review = Client().IOSReview;
    // Has to be switched before the loop below, which looks at whether a button is active.
    Button_Type1_AccountDel->SetActive(review);
    int place = 0;
    // The place moves on only for buttons that count, so a hidden one leaves no gap: if the second
    // of three is hidden, the first stands at -60 and the third at -180. When review is true,
    // hidden buttons take a place too. No more buttons may count than _fPosX_Array has entries.
    for (const Ref<RectTransform>& button : _Button_RectTr)
        if (review || button->Object().ActiveSelf())
            button->SetAnchoredPosition3D({-_fPosX_Array[place++], button->AnchoredPosition().Y, 0});
}
// Stops the requests while the screen is hidden. Enabled doesn't start them again; the next
// SetServerSelectBtn that finds its server does.
void SelectServerManager::Disabled() {
    CancelDelayed("UpdateServerState");
}
