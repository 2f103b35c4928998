// The front end of the connection: keeps the client connected to the game server, hands each received message to its
// handler and sends what the player asks. The requests are declared by topic in src/requests/; this class joins them,
// so that all can be reached by Game().networkMain.
//
// A request sends one record and, as a rule, locks the input until its end, also with UILock::None; see Requests.h.
// Some leave notes in public fields for the handlers of their answers and for windows.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Log.h"
#include "net/NetworkReceiver.h"
#include "protocol/PackedValues.h"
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
                    public PackedValues,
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
    // A lost connection is restored only when the player says so, with one try a second. All reconnections of a run
    // share 100 tries.
    void Connect();
    void disconnected(); // closes it
    void Reconnect();
    bool SetNetKey(const List<int>& netKey); // three integers for the scrambler
    void on_connected() override;
    void on_disconnected() override;
    void on_recv(const CPacket& packet) override; // (NetworkMain_Receive.cpp)
    void on_ping(int milliseconds) override;

    ProcessOrder currentOrder = ProcessOrder::connecting;
    bool bForceDisconnect = false; // the next loss of the connection is an end and no fault
    bool bLogout = false;          // the player leaves by choice or by the server's word
    int i32OfflineSucces = 0;      // above 0: the server has confirmed the move to offline play
    Ref<CNetworkManager> network_manager;

    // Sends a filled record that nobody waits for. False for a spoilt one, or without a connection: that is only
    // logged.
    bool SendPacket(const SIOCPPacket& packet, size_t size);
    template <typename Record>
    bool SendPacket(const Record& packet) {
        return SendPacket(packet, sizeof(Record));
    }
    int iTempID = 0; // the dungeon that was asked for last

    // How good the connection is, in milliseconds.
    static Handlers<double> Pinged; // the mean has changed
    double dAveragePing = 0;        // of the last three

    // Failures go to the server, too (NetworkMain_ErrorLog.cpp): asserts and exceptions of the log by themselves,
    // others by this call.
    void ServerLog(const std::string& condition, const std::string& stackTrace, LogKind type);
    void SendServerLog(const std::string& condition, const std::string& stackTrace, int type); // for what is no failure

private:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void Step() override;

    void TellWhyItEnds();
    void OfferToReconnect();
    void New_ReConnect_ConfirmRecevie();
    void New_DisConnect_ConfirmRecive();
    void TellNoWayBack();
    Routine _Reconnect();
    void LogCallback(const LogEntry& entry);

    float canReconnectTime = 0; // game time after which a lost connection is not restored
    int iLimitCnt = 0;          // tries so far
    List<double> ListPing;
    RunningRoutine m_corReconnect;
    List<std::string> list_ErrorLog; // what the server was told in this run
};
