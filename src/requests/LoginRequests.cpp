#include "requests/LoginRequests.h"

#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Castles.h"
#include "protocol/Login.h"

#include <fmt/ranges.h>

void LoginRequests::SendServerMoveInfo() {
    Requests::Send(CP_ServerMoveInfo(), UILock::CashConfirm, "CM_SERVER_MOVE_INFO : ");
}

void LoginRequests::UpdateServerState() {
    Requests::Send(CP_Get_ServerList(), UILock::GetServerList, "CM_GET_SERVERLIST : ");
}

void LoginRequests::SendRequestAccountSMS() {
    Requests::Send(CP_REQUEST_ACCOUNT_SMS(), UILock::None, "CM_REQUEST_ACCOUNT_SMS : ");
}

void LoginRequests::SaveSetting() {
    const List<uint32_t>& words = Game().uSettings;
    CP_Setting packet;
    packet.Fill(packet.dwSettings, words);
    Requests::Send(packet, UILock::SaveSetting, "CM_SETTING : {}", fmt::join(words, " / "));
}

void LoginRequests::SendServerMoveList() {
    Requests::Send(CP_Request_StoreInfo(), UILock::CashConfirm, "CM_REQUEST_STORE_INFO : ");
}
