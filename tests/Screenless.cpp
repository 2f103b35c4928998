// Stands in for the screen in tests that only link the game. Messages to the player are kept for the tests, and nothing
// else happens.
#include "GameTest.h"
#include "game/GameScreen.h"
#include "game/SceneOrders.h"
#include "net/CPacket.h"
#include "net/ConnectionNotices.h"
#include "net/Receivers.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/Messages.h"
#include "protocol/Social.h"
#include "requests/NetworkMain.h"

#include <mutex>

// Supplies GameScreen, SceneOrders, ConnectionNotices and the payment calls of GameMain without
// any window behind them. Toasts and connection notices end up in two variables of this file,
// which GameTest's readers return. BringWhatStandsAbove empties both for the next test and sees to
// it that the server's messages have receivers. Questions about the screen are answered with
// false, and callbacks handed over here are dropped without being called.
static List<std::string> toasts;
static std::string reconnecting;

// Most messages of the server are read and change nothing.
static void HearMessages() {
    for (const MessageInfo& one : AllMessages()) {
        // Only names that begin with S get a receiver here, and one that is already registered
        // keeps its own.
        if (one.Name[0] != 'S' || Receivers::Find(one.Id)) continue;
        Receivers::Receiver hear = [](const CPacket&) {};
        // A refusal from the server has to end the open requests, or whoever waits for their
        // answer would go on waiting.
        if (one.Id == PROTOCOL::SM_ERROR_MSG) hear = [](const CPacket&) { Requests::EndAll(RequestEnd::Refused); };
        if (one.Id == PROTOCOL::SM_CLOSE) hear = [](const CPacket&) { Game().networkMain->LeaveServer(); };
        // The body is read and the result dropped, so the packet still passes through the parser.
        if (one.Id == PROTOCOL::SM_MAIL_LIST) hear = [](const CPacket& packet) { packet.getBody<SP_Mail_List>(); };
        Receivers::Add(one.Id, hear);
    }
}

void GameTest::BringWhatStandsAbove() {
    toasts.Clear();
    reconnecting.clear();
    static std::once_flag once;
    // Receivers stay registered for the whole process, so once is enough, however many tests run.
    std::call_once(once, HearMessages);
}
void GameTest::BringScreen() {}
std::string GameTest::ReconnectingText() {
    return reconnecting;
}
List<std::string> GameTest::Toasts() {
    return toasts;
}

void GameScreen::Toast(const std::string& text, bool) {
    toasts.Add(text);
}
// Since the callback is dropped, nothing that depends on the player's confirmation happens after
// this.
void GameScreen::Notice(const std::string&, Callback<void()>, const std::string&) {}
void GameScreen::Refuse(const std::string&, Callback<void(bool)>, const std::string&) {}
void GameScreen::Ask(const std::string&, Callback<void()>, const std::string&) {}
void GameScreen::Open(enum_UICon) {}
void GameScreen::Close(enum_UICon) {}
bool GameScreen::IsOpen(enum_UICon) {
    return false;
}
bool GameScreen::IsShown(enum_UICon) {
    return false;
}
void GameScreen::CloseAll() {}
void GameScreen::CloseWindowsOfDeath() {}
void GameScreen::Talk(int, uint32_t) {}
bool GameScreen::IsEnhancing() {
    return false;
}
void GameScreen::OpenSiege(int) {}
void GameScreen::ShowGathering(const std::string&, float) {}
bool GameScreen::IsSigningIn() {
    return false;
}
bool GameScreen::HasControls() {
    return false;
}
bool GameScreen::IsCovered() {
    return false;
}
Routine GameScreen::CameraAction(int, Ref<SceneObject>) {
    // This makes the function a coroutine, which ends without waiting for anything.
    co_return;
}
void GameScreen::StopCameraAction() {}
void GameScreen::CoverMapChange(float, Callback<void()>, Callback<void()>) {}
bool GameScreen::OfferLostEquipment(bool) {
    return false;
}
void GameScreen::EndTutorialStep() {}
void GameScreen::RefreshWindows(Refresh) {}
void GameScreen::RefreshWindow(Refresh, enum_UICon) {}

void SceneOrders::LeaveToLogin() {}

void ConnectionNotices::TellLoss() {
    reconnecting = "It is lost";
}
void ConnectionNotices::AskToReconnect(std::function<void()>) {}
// TellLoss and ShowQueue write to the same string, so switching off here clears their text too.
void ConnectionNotices::ShowReconnecting(bool on) {
    reconnecting = on ? "It is sought" : "";
}
void ConnectionNotices::ShowQueue(int place) {
    // Place 3 gives "3명".
    reconnecting = fmt::format("{}명", place);
}
void ConnectionNotices::TellEnd(const char*, std::function<void()>) {}
void ConnectionNotices::TellLateAnswer() {}

// Answers about payments, which do nothing here.
void GameMain::PayResultCall(const std::string&) {}
void GameMain::PayResultCancel(const std::string&) {}
