// The server's word that something waits for the player: a letter, a sale, a reward. Whoever keeps such a thing hears
// it beside its own class:
//
//     static const int teaComes = Notices::Of(BadgeNews::FreshTea).Add([] { ... });
#pragma once

#include "engine/Handlers.h"
#include "protocol/enums/Badges.h"

struct Notices {
    static Handlers<>& Of(BadgeNews what);
    static void BadgeSync(BadgeNews what); // one that nobody hears is passed over
};
