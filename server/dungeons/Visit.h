// The visit of a character to a dungeon, or to another place that it enters for a while.
#pragma once

#include "server/Keeping.h"
#include "server/dungeons/PlaceKey.h"

namespace Server {

struct DungeonKind;

struct Visit {
    // --- Where it is
    Passing<const DungeonKind*> Place; // null outside of such places
    PlaceKey Key;                      // that of the place, which is found again by it after a restart
    int WayIn() const { return Key.WayIn; }
    int Number() const { return Key.Number; }
    int Floor() const { return Key.Floor; }
    int Section = 0;     // which part of the forsaken land, from 0 on
    bool IsCave = false; // a floor of the tower, entered by the older window

    // --- How far it has come
    // The time to get ready has begun once, so a player who signs in again doesn't get it anew. Only used where the
    // fight waits for the player: in the contest of damage and in a clan's raid.
    bool HasBegun = false;
    enum class Outcome { Open, Lost, Won } Ended = Outcome::Open; // Open: it goes on
    bool IsOver() const { return Ended != Outcome::Open; }
    bool IsWon() const { return Ended == Outcome::Won; }
    // In milliseconds. A visit without a time limit has a very late end, see Places::EndVisitIn. Nothing counts during
    // a pause; 0: there is none.
    int64_t EndsAt = 0, PauseEndsAt = 0;
    int64_t CountedUntil = 0;  // in seconds: until then its time is counted, where that is limited (DungeonTimes.cpp)
    bool WantsToLeave = false; // the winner of a party dungeon has asked to leave, and first gets some time
    bool HasNews = false;      // its client must still be told how the visit goes

    // --- What was done there
    // How far the visit has come, in kills. Some count for several, and a goal of another kind fills it up when it is
    // reached. Places::StandingOf says what follows from it.
    int Kills = 0;
    int Fresh = 0;            // those that aren't part of Kills yet
    bool BossFell = false;    // the boss has fallen after the others
    int64_t Damage = 0;       // dealt there
    int Wave = 0;             // the last wave that was announced, in the wave dungeon
    std::map<int, int> Cards; // the card taken in each wave; cards make the character stronger there
    bool HasTreasure = false; // the chest there was emptied
    // How many of each item he got besides the usual reward: what the boss has left for him, and gifts.
    std::map<int, int> Spoils;
    int64_t Earned = 0; // the experience that the victory has brought

    void ReadOlder(const Json& from) { // older servers have saved two flags, and the beginning of a clan's raid in Wave
        if (from["IsOver"].Int() != 0) Ended = from["IsWon"].Int() != 0 ? Outcome::Won : Outcome::Lost;
        if (Wave != 0) HasBegun = true;
        if (CountedUntil == 0) CountedUntil = EndsAt / 1000; // the time until now was counted by its end
    }
};

} // namespace Server
