// Orders of operators, typed into the older chat window: "/GM 레벨 30". The server decides whether it obeys. The newer
// window has its own list (GmConsole.h), with other numbers for the same words.
#pragma once

#include "engine/Standard.h"

class OlderGmOrders {
public:
    // The whole line with its first word. False when nothing was sent.
    static bool Run(const std::string& text);
};
