// Orders that operators and testers type into the chat, such as "/GM 레벨 30". The server decides whether it carries
// them out.
#pragma once

#include "engine/Handlers.h"

class GmConsole {
public:
    // What follows "/GM " at the beginning of a line, for both chat windows; nothing when the line is no order.
    static std::optional<std::string> OrderIn(const std::string& line);
    // Carries the order out if both windows have it alike, such as a notice to everybody, and returns whether it did.
    static bool RunForBoth(const std::string& order);

    // text: the whole line. If its values can't be read, nothing is sent. An unknown order is sent with the type -1.
    static void Run(const std::string& text);

    static inline Handlers<> LogWanted; // called to open the panel with the log, which is in src/tools
};
