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
    int64_t CountedUntilSecond = 0; // until then its time is counted, where that is limited (DungeonTimes.cpp)
    bool HasNews = false;           // its client must still be told how the visit goes

    // --- What was done there
    // Mostly kills, also those of others who win together. But some count for several, and a goal of another kind fills
    // it up when it is reached. Places::StandingOf says what follows from it.
    int Progress = 0;
    int Fresh = 0;         // own kills that aren't part of the progress yet
    bool BossFell = false; // the boss has fallen after the others
    int64_t Damage = 0;    // dealt there
    int64_t Earned = 0;    // the experience that the victory has brought

    // --- For one kind of place only
    int Section = 0;           // in the forsaken land: in which part of it he is, from 0 on
    bool IsCave = false;       // in the tower: entered by the older window
    bool WantsToLeave = false; // in a party dungeon: the winner has asked to leave, and first gets some time
    bool HasTreasure = false;  // in a daily dungeon: the chest was emptied
    int Wave = 0;              // in the wave dungeon: the last wave that was announced, see Waves::Due
    std::map<int, int> Cards;  // there: the card taken in each wave; cards make the character stronger

    void ReadOlder(const Json& from) { // older servers have saved two flags, and the beginning of a clan's raid in Wave
        if (from["IsOver"].Int() != 0) Ended = from["IsWon"].Int() != 0 ? Outcome::Won : Outcome::Lost;
        if (Wave != 0) HasBegun = true;
        Keeping::Read(from["Kills"], Progress); // and these two by other names
        Keeping::Read(from["CountedUntil"], CountedUntilSecond);
        if (CountedUntilSecond == 0) CountedUntilSecond = EndsAt / 1000; // the time until now was counted by its end
    }
};

} // namespace Server
