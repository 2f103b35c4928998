// What the player is told of the connection and asked about it. The connection calls this and knows nothing of windows;
// they show it over everything, loading screens too (ui/framework/dialogs/ConnectionDialogs.cpp).
#pragma once

#include <functional>

struct ConnectionNotices {
    // It is lost. The answer comes when the player wants it back; asked again meanwhile, nothing happens.
    static void AskToReconnect(std::function<void()> answer);
    static void ShowReconnecting(bool on);
    static void ShowQueue(int place); // the server is full and lets the player wait
    // It is over. The text is a key; the answer comes when the player has read it.
    static void TellEnd(const char* key, std::function<void()> answer);
    static void TellLateAnswer();
};
