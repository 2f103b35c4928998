// How much time a day players have for a dungeon. Most dungeons of the window have a limit, and incense gives more.
#pragma once

#include "server/Feature.h"

struct CP_Dungeon_Info;

namespace Server::Places {

// The time that is left today in a dungeon.
struct TimeLeft {
    // In seconds. Basic: of DungeonKind::Seconds, which each day brings; Charged: of what incense adds. The basic time
    // is used up first.
    int Basic = 0, Charged = 0;
    int All() const { return Basic + Charged; }
    TimeLeft Within(int seconds) const {
        return {std::min(Basic, seconds), std::min(Charged, std::max(seconds - Basic, 0))};
    }
};
TimeLeft TimeLeftIn(Hero& hero, const DungeonKind& place);
TimeLeft TimeInClanContest(const GameServer& server, Hero& hero); // of each visit; it isn't used up
bool IsTimeSpent(Hero& hero, const DungeonKind& place);
void CountTime(GameServer& server, Session& session); // counts the time of the present visit

// --- Items that give more

void ChargeDungeons(GameServer& server, Session& session, const OwnedItem& incense, int count);
// a pass gives more entries of the wave dungeon
void ChargeEntries(GameServer& server, Session& session, const OwnedItem& pass, int count);

// lists the dungeons of the window, with the time and the entries that are left (Dungeons.cpp)
void ListDungeons(GameServer& server, Session& session, const CP_Dungeon_Info&);

} // namespace Server::Places
