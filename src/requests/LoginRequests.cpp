/*
 * Fills the records for choosing a server, managing characters, entering a map, leaving and saving
 * settings, and sends them by one of two ways. Most go through Requests::Send, usually with a
 * UILock that holds back the player's input. The others go straight to SendPacket of NetworkMain,
 * which takes no lock. Answers aren't handled here, so a method leaves behind at most a note such
 * as clockAskedAt.
 */
#include "requests/LoginRequests.h"

#include "engine/Log.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "requests/NetworkMain.h"

#include <fmt/ranges.h>

// --- Servers and characters

void LoginRequests::UpdateServerState() {
    Requests::Send(CP_Get_ServerList(), UILock::GetServerList, "CM_GET_SERVERLIST : ");
}

void LoginRequests::SendLoginReadyQueueCancel() {
    CP_LOGIN_READY_QUEUE packet;
    packet.i32Type = QueueNews::Cancelled;
    Requests::Send(packet, UILock::Connect);
}

// Takes no lock and returns what SendPacket returns, so the caller learns at once when the record
// couldn't be sent.
bool LoginRequests::SendSelectServer(int server) {
    CP_ChannelSelect packet;
    packet.channelSelect = server;
    return Game().networkMain->SendPacket(packet);
}

void LoginRequests::SendSelectChar(uint32_t unique) {
    ClientInfo::SetLog(fmt::format("NetworkMain/CP_CharSelect - unique : {}", unique));
    CP_CharSelect packet;
    packet.dwSelectUnique = unique;
    packet.ClientVer = Client().iVersion_Client;
    packet.BundleVer = Client().iVersion_SVN;
    Requests::Send(packet, UILock::Connect);
}

void LoginRequests::SendCharacterCreateCheck() {
    Requests::Send(CP_CHARACTER_MAKEABLE(), UILock::CharacterCreateCheck, "CM_CHARACTER_MAKEABLE : ");
}

// Shares its record with ChangeCharacters. iDelUnique isn't set, because there is no character yet
// that it could name.
void LoginRequests::SendCharCreate(int job, int gender, int partisan, const std::string& name) {
    CP_CharCreate packet;
    packet.iType = CharacterAction::Make;
    packet.Job = job;
    packet.Gender = gender;
    packet.Partisan = partisan;
    packet.Name = name;
    Requests::Send(packet, UILock::Connect);
}
// The same message also changes characters that are there already, and deletes the account.
static void ChangeCharacters(int action, uint32_t unique) {
    CP_CharCreate packet;
    packet.iType = action;
    packet.iDelUnique = unique;
    Requests::Send(packet, UILock::Connect);
}
void LoginRequests::DeleteCharacter(uint32_t unique) {
    ChangeCharacters(CharacterAction::Delete, unique);
}
void LoginRequests::RestoreCharacter(uint32_t unique) {
    ChangeCharacters(CharacterAction::Restore, unique);
}
// The 0 stands in the place of a character's number, since the action concerns no single one.
void LoginRequests::DeleteAccount() {
    ChangeCharacters(CharacterAction::DeleteAccount, 0);
}

void LoginRequests::SendServerMoveInfo() {
    Requests::Send(CP_ServerMoveInfo(), UILock::CashConfirm, "CM_SERVER_MOVE_INFO : ");
}

void LoginRequests::SendServerMoveList() {
    Requests::Send(CP_Request_StoreInfo(), UILock::CashConfirm, "CM_REQUEST_STORE_INFO : ");
}

// --- Loading a map, and leaving the game

void LoginRequests::SendMapLoadReady() {
    Requests::EndAll(RequestEnd::Lost); // the server doesn't answer requests that were sent just as the map changed
    // Both records bypass Requests, so the EndAll above doesn't touch them. The time is asked for
    // before the server learns that the map is loaded.
    SendTimeStampRequest();
    Game().networkMain->SendPacket(CP_MapLoad_End());
}

void LoginRequests::SendTimeStampRequest() {
    CP_TIMESTAMP_REQUEST packet;
    packet.dwTimestamp_client = Game().GetTImestampNowRealTime();
    // This is a different clock from the one in the record. A second request overwrites the note
    // of the first.
    clockAskedAt = GameMain::GetTimestampNow();
    Game().networkMain->SendPacket(packet);
}

// The settings go out ahead of the logout record, while the server still has the player. An empty
// list is skipped, as there is nothing to save.
void LoginRequests::SendLogout(int Type) {
    if (!Game().uSettings.Empty()) SaveSetting(); // the window where he has changed them may still be open
    CP_RETURN_CHARSELECT packet;
    packet._i32Type = Type;
    Requests::Send(packet, UILock::Disconnect);
}

void LoginRequests::SendDuplicateKill() {
    CP_DuplicateKill packet;
    // The caller passes no token, so ClientInfo must have kept one before.
    packet.token = ClientInfo::KeptToken();
    Game().networkMain->SendPacket(packet);
}

// --- The account, its settings, and tests of developers

void LoginRequests::SendRequestAccountSMS() {
    Requests::Send(CP_REQUEST_ACCOUNT_SMS(), "CM_REQUEST_ACCOUNT_SMS : ");
}

// Sends the whole list and not just what has changed, so it must be filled first; SendLogout
// checks that itself. Settings 3, 0 and 7 are logged as "CM_SETTING : 3 / 0 / 7".
void LoginRequests::SaveSetting() {
    const List<uint32_t>& words = Game().uSettings;
    CP_Setting packet;
    packet.Fill(packet.dwSettings, words);
    Requests::Send(packet, UILock::SaveSetting, "CM_SETTING : {}", fmt::join(words, " / "));
}

void LoginRequests::SendUI_Open(int uicon) {
    CP_UI_OPEN packet;
    packet.i32UINumber = uicon;
    Requests::Send(packet, UILock::UIOpen, "CM_UI_OPEN : {}", uicon);
}

void LoginRequests::SendTestChangeCharctor(int groupJob, int job, int grade, int sex) {
    // The lock is shared with whatever else uses UILock::Equip, so the test is also dropped,
    // without a message, while such a request is under way.
    if (Requests::IsLocked(UILock::Equip)) return; // one test at a time
    CP_TEST packet;
    packet.iGroupJob = groupJob;
    packet.iJob = job;
    packet.iGrade = grade;
    packet.iGender = sex;
    Requests::Send(packet, UILock::Equip);
}
