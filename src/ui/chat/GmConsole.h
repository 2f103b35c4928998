// Orders of operators and testers, typed into the chat: "/GM 레벨 30". The server decides whether it obeys.
#pragma once

#include "engine/Handlers.h"

class GmConsole {
public:
    // The whole line with its first word. What can't be read isn't sent; an unknown order goes out as kind -1.
    static void Run(const std::string& text);

    static inline Handlers<> LogWanted; // opens the panel with the log (src/tools)
};
