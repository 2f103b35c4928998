/*
 * Builds the requests around login and the account, such as the server list, the settings and the
 * time. Except for the settings and the time, the messages carry no values of their own.
 */
#include "net/NetworkMain.h"

#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Login.h"

#include <fmt/ranges.h>

void NetworkMain::SendServerMoveInfo() {
    Requests::Send(CP_ServerMoveInfo(), UILock::CashConfirm, "CM_SERVER_MOVE_INFO : ");
}

void NetworkMain::UpdateServerState() {
    Requests::Send(CP_Get_ServerList(), UILock::GetServerList, "CM_GET_SERVERLIST : ");
}

void NetworkMain::SendRequestAccountSMS() {
    Requests::Send(CP_REQUEST_ACCOUNT_SMS(), UILock::None, "CM_REQUEST_ACCOUNT_SMS : ");
}

void NetworkMain::SaveSetting() {
    // A reference, not a copy: the packet and the log line both read the game's current settings,
    // so changes must be stored there before this is called.
    const List<uint32_t>& words = Game().uSettings;
    CP_Setting packet;
    packet.Fill(packet.dwSettings, words);
    Requests::Send(packet, UILock::SaveSetting, "CM_SETTING : {}", fmt::join(words, " / "));
}

void NetworkMain::SendTimeStampRequest() {
    CP_TIMESTAMP_REQUEST packet;
    packet.dwTimestamp_client = Game().GetTImestampNowRealTime();
    Requests::Send(packet, "CM_TIMESTAMP_REQUEST : ");
}

// Asked when a buff item would shorten its own effect; nothing depends on the answer.
void NetworkMain::ShortOverLapIndexConfirmRecive(bool, bool, int, int, int, const std::string&) {}
