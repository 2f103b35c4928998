#include "requests/NetworkMain.h"

#include "engine/App.h"
#include "engine/TextTools.h"
#include "engine/ui/DoublePress.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "net/CNetworkManager.h"
#include "net/ConnectionNotices.h"
#include "net/DEFINE_URL.h"
#include "net/Requests.h"
#include "net/ScramblerKey.h"
#include "protocol/Login.h"
#include "world/control/PlayerControl.h"

#include <numeric>

COMPONENT(NetworkMain, NetworkReceiver, FIELDS(network_manager), ACTIONS())

constinit Handlers<double> NetworkMain::Pinged;

// What follows a loss. The player reads of it, then he is asked whether to connect again.
static constexpr float UntilAsked = 6, TimeToReconnect = 1200; // seconds
// When he agrees, the game tries once a second, until it is signed in again. A second in which it waits for the sign-in
// counts as a try, too, so that a server that never answers doesn't keep the player waiting. All reconnections share
// these tries until the client is closed, so that it gives up when it is thrown out again and again.
static constexpr int MostTries = 100;

void NetworkMain::Created() {
    if (!network_manager) network_manager = GetComponent<CNetworkManager>();
    network_manager->message_receiver = this;
    Requests::SendThrough(network_manager);
    network_manager->setCryptKey(true, DEFINE_URL::netKey.Empty() ? ReadScramblerKey() : DEFINE_URL::netKey);
    Object().KeepAcrossScenes();
}

void NetworkMain::Enabled() {
    Log::Failures.Add(this, &NetworkMain::LogCallback);
}

void NetworkMain::Disabled() {
    Log::Failures.Remove(this, &NetworkMain::LogCallback);
}

void NetworkMain::Step() {
    if (Requests::Step()) ConnectionNotices::TellLateAnswer();
}

void NetworkMain::Connect() {
    // These were about the last connection; if this one fails, the player is asked whether to try again.
    bForceDisconnect = bLogout = false;
    Requests::EndAll(RequestEnd::Lost); // the new connection doesn't answer requests of the last one
    // A server sends its greeting first. If none comes, the connection is closed.
    Requests::AskPatiently(
        *this, [] { Requests::Await(PROTOCOL::CM_CONNECTED, UILock::GetServerList); },
        [this](RequestEnd how) {
            if (how == RequestEnd::TimedOut) network_manager->disconnect();
        });
    network_manager->connect();
    Log::Info("Connect 1 ");
}

void NetworkMain::disconnected() {
    network_manager->disconnect();
}
void NetworkMain::LeaveServer() {
    bForceDisconnect = bLogout = true;
    disconnected();
}

bool NetworkMain::SetNetKey(const List<int>& netKey) {
    return network_manager->setCryptKey(true, netKey);
}

void NetworkMain::on_connected() {
    Log::Info("on_connected");
    ClientInfo::SetLog("NetworkMain/on_connected");
    bForceDisconnect = bLogout = false;
    // The answers that these locks waited for won't come any more.
    Game()._SuhoLock = Game()._TransformLock = false;
}

void NetworkMain::on_disconnected() {
    Game().playerControl->SetLock(true, "on_disconnected");
    Log::Info("on_disconnected");
    if (bForceDisconnect)
        TellWhyItEnds();
    else
        OfferToReconnect();
    Requests::EndAll(RequestEnd::Lost);
}

void NetworkMain::TellWhyItEnds() {
    const auto answer = [this] { New_DisConnect_ConfirmRecive(); };
    if (!bLogout)
        ConnectionNotices::TellEnd("SYSTEM.SERVER.DISCONNECTED", answer);
    else if (std::exchange(i32OfflineSucces, 0) > 0) // his character hunts on without him
        ConnectionNotices::TellEnd("SYSTEM.START.OFFLINEMODE.STATE", answer);
}
void NetworkMain::OfferToReconnect() {
    canReconnectTime = Clock::GameTime() + TimeToReconnect;
    // While the game tries to reconnect, this is called for every try that fails, but the player is asked only once.
    if (!m_corReconnect.IsRunning()) Start(m_corReconnect, AskToReconnect());
}
Routine NetworkMain::AskToReconnect() {
    ConnectionNotices::TellLoss();
    co_await Seconds(UntilAsked);
    ConnectionNotices::ShowReconnecting(false);
    if (!network_manager->is_connected()) ConnectionNotices::AskToReconnect([this] { New_ReConnect_ConfirmRecevie(); });
}

void NetworkMain::on_ping(int milliseconds) {
    constexpr int Kept = 3;
    ListPing.Add(milliseconds);
    if (ListPing.Count() > Kept) ListPing.RemoveAt(0);
    dAveragePing = std::accumulate(ListPing.begin(), ListPing.end(), 0.0) / ListPing.Count();
    Pinged.Fire(dAveragePing);
}

// Called when the player has agreed to connect again.
void NetworkMain::New_ReConnect_ConfirmRecevie() {
    if (network_manager->is_connected() || m_corReconnect.IsRunning()) return;
    if (Clock::GameTime() > canReconnectTime) // one frame later, when the question has closed
        return After("TellNoWayBack", 0, [this] { TellNoWayBack(); });
    Game().SetSignedIn(false);
    Reconnect();
}
void NetworkMain::TellNoWayBack() {
    ConnectionNotices::TellEnd("SYSTEM.SERVER.DISONNECTED", [this] { New_DisConnect_ConfirmRecive(); });
}

void NetworkMain::Reconnect() {
    Stop(m_corReconnect);
    Start(m_corReconnect, _Reconnect());
}

Routine NetworkMain::_Reconnect() {
    ConnectionNotices::ShowReconnecting(true);
    while (true) {
        co_await Seconds(1);
        const bool isUp = network_manager->is_connected();
        const bool isBack = isUp && Game().IsSignedIn();
        const bool isOutOfTries = ++iLimitCnt > MostTries;
        if (isBack || isOutOfTries || bForceDisconnect) {
            ConnectionNotices::ShowReconnecting(false);
            // When the game has closed the connection itself, it also tells why.
            if (!isBack && !bForceDisconnect) TellNoWayBack();
            co_return;
        }
        if (isUp) continue;        // connected, but not signed in yet
        Game().SetSignedIn(false); // the connection may have been lost again after signing in
        Connect();
        Log::Info(FormatText(GameMain::GetAutoTranslate("NetworkMain._Reconnect.8234.40"),
                             ++network_manager->current_connect_cnt, DateTime::Now()));
    }
}

void NetworkMain::StopWaitingForSignIn() {
    if (!network_manager->is_connected()) return; // it is lost again, and the tries go on
    Stop(m_corReconnect);
    ConnectionNotices::ShowReconnecting(false);
}

// Called when the player has read that the connection is over.
void NetworkMain::New_DisConnect_ConfirmRecive() {
    App::Quit();
}

bool NetworkMain::SendPacket(const SIOCPPacket& packet, size_t size) {
    DoublePress::HappensOnce();
    return network_manager->send(packet, size);
}

std::string NetworkMain::GetBytes_Bind(const std::string& json) {
    std::string bytes;
    const auto add = [&bytes](size_t value, int count) {
        for (int i = 0; i < count; ++i) bytes += static_cast<char>(value >> (8 * i));
    };
    const std::u16string units = ToUtf16(json);
    add(units.size(), 4);
    for (const char16_t unit : units) add(unit, 2);
    return bytes;
}
