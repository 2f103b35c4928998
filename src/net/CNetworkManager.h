// The game's connection to its server: the server's address, whether there is a connection, and sending.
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
    // Set these before connecting. The address is an IPv4 address such as "10.0.0.1".
    std::string SERVER_IP;
    int SERVER_PORT = 0;
    Ref<NetworkReceiver> message_receiver;

    // The key consists of three integers that the server must know, too.
    bool setCryptKey(bool bUse, const List<int>& key);
    void connect();
    bool is_connected() const;
    void disconnect();

    // All requests are sent here; tests override this to look at them. False when the message isn't sent.
    virtual bool send(const SIOCPPacket& msg, size_t length);
    template <typename Record>
    bool send(const Record& msg) {
        static_assert(std::is_base_of_v<SIOCPPacket, Record> && !std::is_same_v<SIOCPPacket, Record>);
        return send(msg, sizeof msg);
    }

    static inline Handlers<uint16_t> Sends; // called with the id of each request, for tools

    // True after a connection that the game hasn't ended itself: it may try to connect again.
    bool bReConnect = false;
    int current_connect_cnt = 0; // how often reconnecting was tried since the last connection
    // How long the last pings took to come back, in milliseconds, the newest at the end; empty without a connection.
    static constexpr int PingsKept = 13;
    List<int> m_iPingHistory;

private:
    void CNetInit(); // makes the service that connects and sends, once it is needed
    void on_status_changed(NETWORK_EVENT status);
    void on_message(const CPacket& msg);

    Ref<CNetEngineService> gameserver;
};
