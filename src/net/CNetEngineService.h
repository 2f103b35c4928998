// Joins the connection with the main thread: sends messages, and hands on what has arrived every frame. Only the
// connection that was started last counts; events of older ones are ignored.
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

    // The host is an IPv4 address. One status event tells whether the try succeeded. Until then, the connection so far
    // stays in use.
    void connect(const std::string& host, int port);
    bool setCryptKey(bool bUse, const List<int>& key);
    // After a loss this stays true until the main thread has been told.
    bool is_connected() const;
    // False when the message can't be sent. It is then dropped, which is logged.
    bool send(const SIOCPPacket& msg, size_t length);
    void StartPings();
    void disconnect(); // also ends a try to connect

    // The server takes its time from the client, and each frame waits until the server has answered all that was sent
    // before. So scripts always play the same way, and as fast as the machine can.
    static inline bool SharesClock = false;

    std::function<void(NETWORK_EVENT)> appcallback_on_status_changed;
    std::function<void(const CPacket&)> appcallback_on_message;

protected:
    void Step() override;
    void Quitting() override { disconnect(); }

private:
    void UseOpenTry();   // closes the last connection once the next one is open
    CXClient* Current(); // the connection in use; null without one
    void StepWithServer();
    void HandOnWaiting(); // as many messages as fit into a frame
    void TellChange();
    void HandOn(const CPacket& message);

    std::shared_ptr<CNetEventManager> event_manager;
    std::unique_ptr<CNetworkService> service;
    std::shared_ptr<CXClient> gameserver; // the connection in use until nextTry is open: ask Current
    std::shared_ptr<CXClient> nextTry;
    int newest = 0;       // the number of the last try to connect
    int framesBehind = 0; // how many frames in a row have left messages for the next one
};
