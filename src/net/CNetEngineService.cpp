#include "net/CNetEngineService.h"

#include "engine/FrameTimes.h"
#include "net/CNetEventManager.h"
#include "net/CNetworkService.h"
#include "net/CXClient.h"
#include "protocol/Login.h"
#include "protocol/Messages.h"

static constexpr int MostMessagesInAFrame = 100;

CNetEngineService::CNetEngineService()
    : event_manager(std::make_shared<CNetEventManager>()), service(std::make_unique<CNetworkService>()) {}

CNetEngineService::~CNetEngineService() = default;

void CNetEngineService::connect(const std::string& host, int port) {
    Log::Info("Connecting to {}:{}", host, port);
    UseOpenTry(); // it stays in use until the new one is open
    if (nextTry) nextTry->disconnect();
    nextTry = nullptr;
    newest++;
    asio::error_code error;
    auto address = asio::ip::make_address_v4(host, error);
    if (error || port <= 0 || port > 65535) {
        Log::Error("{}:{} is no address of a server", host, port);
        event_manager->enqueue_network_event(NETWORK_EVENT::disconnected, newest);
        return;
    }
    nextTry = std::make_shared<CXClient>(*service, event_manager, newest);
    nextTry->connect(address, static_cast<uint16_t>(port));
    // With a shared clock, connecting takes no time in the game.
    if (SharesClock) event_manager->AwaitConnection(newest);
}

// The new connection is used as soon as it is open. That may be before the event that tells of it, and the server's
// greeting must be answered at once.
void CNetEngineService::UseOpenTry() {
    if (!nextTry || !nextTry->IsOpen()) return;
    if (gameserver) gameserver->disconnect();
    gameserver = std::move(nextTry);
}
CXClient* CNetEngineService::Current() {
    UseOpenTry();
    return gameserver.get();
}

bool CNetEngineService::setCryptKey(bool bUse, const List<int>& key) {
    return service->mCrypt.setCryptKey(bUse, key);
}

bool CNetEngineService::is_connected() const {
    return gameserver || (nextTry && nextTry->IsOpen());
}

bool CNetEngineService::send(const SIOCPPacket& msg, size_t length) {
    const char* name = NameOfMessage(msg.m_Header.wID[0]);
    if (msg.IsSpoilt()) {
        Log::Error("{} isn't sent: a list in it is too short", name);
        return false;
    }
    CXClient* const connection = Current();
    if (!connection) { // no error: the player is told that the connection is lost
        Log::Info("{} isn't sent: there is no connection", name);
        return false;
    }
    connection->send(msg, length);
    return true;
}

void CNetEngineService::StartPings() {
    CXClient* const connection = Current();
    if (connection && !SharesClock) connection->StartPings();
}

void CNetEngineService::disconnect() {
    if (gameserver) gameserver->disconnect();
    if (nextTry) nextTry->disconnect();
}

// Sends the server the client's time with a ping, then takes messages until the answer to that ping has come.
void CNetEngineService::StepWithServer() {
    CP_Ping ping;
    ping._Tick = static_cast<uint32_t>(Clock::Tick());
    Current()->send(ping, sizeof ping);
    const int connection = newest; // handling a message may start a new connection
    while (newest == connection) {
        const std::optional<CPacket> message = event_manager->dequeue_network_message();
        if (message) {
            const bool isAnswer = message->pop_protocol_id() == PROTOCOL::SM_PING;
            HandOn(*message);
            if (isAnswer) return;
        } else if (!event_manager->AwaitMessage(connection)) {
            return;
        }
    }
}

void CNetEngineService::HandOn(const CPacket& message) {
    if (appcallback_on_message) Guarded("message of the server", [&] { appcallback_on_message(message); });
}

void CNetEngineService::Step() {
    TellChange(); // tells of a new connection before its first message
    if (Current() && SharesClock)
        StepWithServer();
    else
        HandOnWaiting();
    TellChange();
}

// Messages that would delay the frame wait for the next one. With every frame that leaves some, the next frame may
// spend more time on them.
void CNetEngineService::HandOnWaiting() {
    constexpr double UsualEnd = 0.004;     // seconds after the frame began
    constexpr double LeastShare = 1 / 8.0; // of a frame's length, for frames in which other work has taken longer
    const double least = LeastShare * (1 + framesBehind) * Clock::UnscaledFrameTime();
    const double end = std::max(UsualEnd, FrameTimes::SinceBegan() + least);
    ++framesBehind;
    for (int i = 0; i < MostMessagesInAFrame && FrameTimes::SinceBegan() <= end; i++) {
        const std::optional<CPacket> message = event_manager->dequeue_network_message();
        if (!message) {
            framesBehind = 0;
            return;
        }
        HandOn(*message);
    }
}

void CNetEngineService::TellChange() {
    const std::optional<NETWORK_EVENT> event = event_manager->dequeue_network_event(newest);
    if (!event) return;
    if (event == NETWORK_EVENT::disconnected) {
        disconnect(); // when a new try to connect fails, the older connection may still be open
        gameserver = nextTry = nullptr;
    }
    if (appcallback_on_status_changed) appcallback_on_status_changed(*event);
}
