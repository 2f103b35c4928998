/*
 * Joins the game to its connection: it makes the service on first need, passes requests to it, and
 * receives its events and messages through two callbacks. Pings are measured here, and all other
 * messages go on to message_receiver, which also learns of each connection and loss.
 */
#include "net/CNetworkManager.h"

#include "net/CNetEngineService.h"
#include "net/CPacket.h"
#include "net/NetworkReceiver.h"
#include "protocol/Login.h"

COMPONENT(CNetworkManager, Component, FIELDS(), ACTIONS())

void CNetworkManager::CNetInit() {
    if (gameserver) return;
    gameserver = Object().AddComponent<CNetEngineService>();
    gameserver->appcallback_on_status_changed = [this](NETWORK_EVENT status) { on_status_changed(status); };
    gameserver->appcallback_on_message = [this](const CPacket& msg) { on_message(msg); };
}

bool CNetworkManager::setCryptKey(bool bUse, const List<int>& key) {
    CNetInit();
    return gameserver->setCryptKey(bUse, key);
}

void CNetworkManager::connect() {
    CNetInit();
    gameserver->connect(SERVER_IP, SERVER_PORT);
}

bool CNetworkManager::is_connected() const {
    return gameserver && gameserver->is_connected();
}

void CNetworkManager::disconnect() {
    // A loss leaves this flag alone, so it stays false after an end that the game wanted.
    bReConnect = false;
    gameserver->disconnect();
}

bool CNetworkManager::send(const SIOCPPacket& msg, size_t length) {
    // Fires before sending, so tools also see requests that then fail.
    Sends.Fire(msg.m_Header.wID[0]);
    return gameserver->send(msg, length);
}

void CNetworkManager::on_status_changed(NETWORK_EVENT status) {
    if (status == NETWORK_EVENT::connected) {
        bReConnect = true;
        current_connect_cnt = 0;
        message_receiver->on_connected();
        gameserver->StartPings();
    } else if (status == NETWORK_EVENT::disconnected) {
        m_iPingHistory.Clear();
        message_receiver->on_disconnected();
    }
}

void CNetworkManager::on_message(const CPacket& msg) {
    if (msg.pop_protocol_id() != PROTOCOL::SM_PING) return message_receiver->on_recv(msg);
    // _Tick is the time that CXClient::Ping stamped: sent at 5000 and back at 5042 gives 42.
    int ping = Clock::Tick() - static_cast<int>(msg.getBody<SP_Ping>()._Tick);
    if (m_iPingHistory.Count() == PingsKept) m_iPingHistory.RemoveAt(0);
    m_iPingHistory.Add(ping);
    message_receiver->on_ping(ping);
}
