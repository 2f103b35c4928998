// The server's notices that something waits for the player: a letter, a sale, a reward. The class that shows such a
// thing adds a handler in its own source file:
//
//     static const int teaComes = Notices::Of(BadgeNews::FreshTea).Add([] { ... });
#pragma once

#include "engine/Handlers.h"
#include "protocol/enums/Badges.h"

struct Notices {
    static Handlers<>& Of(BadgeNews what);
    static void BadgeSync(BadgeNews what); // tells whoever listens to this notice; it is ignored if nobody does
};
