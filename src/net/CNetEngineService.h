// Brings the connection to the main thread: it sends, and every frame hands on what arrived. Only the connection that
// was asked for last counts; what an older one still reports is ignored.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Network.h"

class CNetEventManager;
class CNetworkService;
class CPacket;
class CXClient;
struct SIOCPPacket;

class CNetEngineService : public Component {
public:
    CNetEngineService();
    ~CNetEngineService() override;

    // The host is an IPv4 address. Whatever becomes of the try is told by one status event; the connection so far
    // serves until then.
    void connect(const std::string& host, int port);
    bool setCryptKey(bool bUse, const List<int>& key);
    // Until the main thread has been told of the loss.
    bool is_connected();
    // What can't be sent is dropped with an error in the log, and false.
    bool send(const SIOCPPacket& msg, size_t length);
    void StartPings();
    void disconnect();

    // The server's clock goes by that of the client, and each frame waits until the server has come as far and answered
    // all that was sent before. Scripts play exactly then, and as fast as the machine can.
    static inline bool SharesClock = false;

    std::function<void(NETWORK_EVENT)> appcallback_on_status_changed;
    std::function<void(const CPacket&)> appcallback_on_message;

protected:
    void Step() override;
    void Quitting() override { disconnect(); }

private:
    void TakeOver();
    void StepWithServer();
    void HandOnWaiting(); // those that have come, as many as fit into a frame
    void TellChange();
    void HandOn(const CPacket& message);

    std::shared_ptr<CNetEventManager> event_manager;
    std::unique_ptr<CNetworkService> service;
    std::shared_ptr<CXClient> gameserver; // the connection in use
    std::shared_ptr<CXClient> nextTry;    // until it is open
    int newest = 0;                       // the number of the last try to connect
    int framesBehind = 0;                 // in a row, in which messages were left for the next one
};
