// Orders of operators, typed into the older chat window, such as "/GM 레벨 30". The server decides whether to obey. The
// newer window has its own list (GmConsole.h), with other numbers for the same words.
#pragma once

#include "engine/Standard.h"

class OlderGmOrders {
public:
    // text: the whole line, beginning with "/GM". False when nothing was sent.
    static bool Run(const std::string& text);
    // Brings back all that the operator has hidden for pictures of the game.
    static void EndFilming();
};
