// What the player is told or asked about the connection. The screen's side is in
// ui/framework/dialogs/ConnectionDialogs.cpp, which shows it on top of everything, even of loading screens.
#pragma once

#include <functional>

struct ConnectionNotices {
    // Tells that the connection is lost, over whatever waited for an answer, until ShowReconnecting tells something
    // else.
    static void TellLoss();
    // Tells the player that the game tries to connect again.
    static void ShowReconnecting(bool on);
    // Asks whether to connect again. `answer` is called when the player agrees.
    static void AskToReconnect(std::function<void()> answer);
    static void ShowQueue(int place); // the server is full, and the player waits at this place of the queue
    // Tells that the connection is over for good. `key` is the key of the text, and `answer` is called when the player
    // has read it.
    static void TellEnd(const char* key, std::function<void()> answer);
    static void TellLateAnswer();
};
