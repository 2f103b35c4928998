// The game's handle on its server: where it is, whether there is a connection, and the way out for every request.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/PacketRecord.h"
#include "protocol/enums/Network.h"

class CNetEngineService;
class CPacket;
class NetworkReceiver;

class CNetworkManager : public Component {
public:
    // Set before connecting; the address is an IPv4 address in figures.
    std::string SERVER_IP;
    int SERVER_PORT = 0;
    Ref<NetworkReceiver> message_receiver;

    // Three integers that the server shares; the first call makes the connection's service.
    bool setCryptKey(bool bUse, const List<int>& key);
    void connect();
    bool is_connected() const;
    void disconnect();

    // The way out of every request; tests that look at requests take them here. False when it isn't sent.
    virtual bool send(const SIOCPPacket& msg, size_t length);
    template <typename Record>
    bool send(const Record& msg) {
        static_assert(std::is_base_of_v<SIOCPPacket, Record> && !std::is_same_v<SIOCPPacket, Record>);
        return send(msg, sizeof msg);
    }

    // There was a connection that the game itself didn't end: a new one may be tried.
    bool bReConnect = false;
    int current_connect_cnt = 0; // only for the log of reconnections; it stays 0
    // The last round trips in milliseconds, the newest at the end; empty without a connection.
    static constexpr int PingsKept = 13;
    List<int> m_iPingHistory;

private:
    void CNetInit();
    void on_status_changed(NETWORK_EVENT status);
    void on_message(const CPacket& msg);

    Ref<CNetEngineService> gameserver;
};
