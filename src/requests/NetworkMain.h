// Keeps the client connected to the game server, hands each received message to its handler, and sends the player's
// requests. The requests are declared by topic in src/requests/. This class inherits them all, so that they can be
// called by Game().networkMain. A request sends one record and usually locks the input until its end, see Requests.h.
// Some requests leave notes in public fields, for windows and for the handlers of the answers.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Log.h"
#include "net/NetworkReceiver.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Network.h"
#include "protocol/enums/Tutorial.h"
#include "requests/CastleRequests.h"
#include "requests/ClanRequests.h"
#include "requests/CollectionRequests.h"
#include "requests/CombatRequests.h"
#include "requests/DungeonRequests.h"
#include "requests/EventRequests.h"
#include "requests/GrowthRequests.h"
#include "requests/ItemRequests.h"
#include "requests/LoginRequests.h"
#include "requests/QuestRequests.h"
#include "requests/ShopRequests.h"
#include "requests/SocialRequests.h"
#include "requests/WorldRequests.h"

class CNetworkManager;
struct SIOCPPacket;

class NetworkMain : public NetworkReceiver,
                    public LoginRequests,
                    public WorldRequests,
                    public CombatRequests,
                    public ItemRequests,
                    public GrowthRequests,
                    public CollectionRequests,
                    public QuestRequests,
                    public DungeonRequests,
                    public EventRequests,
                    public ShopRequests,
                    public SocialRequests,
                    public ClanRequests,
                    public CastleRequests {
public:
    // A lost connection is restored only if the player agrees, with one try a second. All reconnections share their
    // tries until the client is closed.
    void Connect();
    void disconnected(); // closes the connection
    void LeaveServer();  // the same, but it isn't a loss: the caller tells the player why he leaves
    void Reconnect();
    // The server keeps silent on a restored connection: the cover of Reconnect goes, so that the player can be told.
    void StopWaitingForSignIn();
    bool SetNetKey(const List<int>& netKey); // the three integers of the scrambler's key
    void on_connected() override;
    void on_disconnected() override;
    void on_recv(const CPacket& packet) override; // (NetworkMain_Receive.cpp)
    void on_ping(int milliseconds) override;

    ProcessOrder currentOrder = ProcessOrder::connecting;
    // How the connection ends, until the next one begins. LeaveServer sets both.
    bool bForceDisconnect = false; // on purpose, so the game doesn't offer to reconnect
    // The player knows that he leaves, or waits for his character to hunt on without him. So a list of servers doesn't
    // lead him to the choice of servers, and an end on purpose needs no message.
    bool bLogout = false;
    int i32OfflineSucces = 0; // above 0: the server has confirmed that the character hunts on without the player
    Ref<CNetworkManager> network_manager;

    // Sends a record without waiting for an answer. False when it can't be sent, which is only logged.
    bool SendPacket(const SIOCPPacket& packet, size_t size);
    template <typename Record>
    bool SendPacket(const Record& packet) {
        return SendPacket(packet, sizeof(Record));
    }

    // A text as bytes, the lowest first: the number of its UTF-16 units in 32 bits, then the units.
    static std::string GetBytes_Bind(const std::string& json);

    // How long the connection's answers take, in milliseconds.
    static Handlers<double> Pinged; // called with the new average
    double dAveragePing = 0;        // of the last three pings

    // Sends failures of the client to the server (NetworkMain_ErrorLog.cpp). Failed assertions and logged exceptions
    // are sent automatically, others by calling this. Warnings, plain messages and those of
    // TextData_AllowedErrorList are left out.
    void ServerLog(const std::string& condition, const std::string& stackTrace, LogKind type);
    // Sends any message. type: the caller's own number for this kind of report.
    void SendServerLog(const std::string& condition, const std::string& stackTrace, int type);

private:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void Step() override;

    void TellWhyItEnds();
    // What follows a loss: AskToReconnect, and when the player agrees, _Reconnect.
    void OfferToReconnect();
    Routine AskToReconnect();
    void New_ReConnect_ConfirmRecevie();
    void New_DisConnect_ConfirmRecive();
    void TellNoWayBack();
    Routine _Reconnect();
    void WaitInQueue(int place);
    void LogCallback(const LogEntry& entry);

    float canReconnectTime = 0; // the game time until which a lost connection can be restored
    int iLimitCnt = 0;          // tries to reconnect, counted anew only when a full server lets the player wait
    List<double> ListPing;
    RunningRoutine m_corReconnect;   // AskToReconnect or _Reconnect
    List<std::string> list_ErrorLog; // failures that the server has already been told
};
