// Dungeons, raids, the tower, battles and the like: whether the player can enter such a place, and when the one ends
// where he is. The server tells both in another way for each kind of place, so whoever wants to know it asks here.
#pragma once

#include "engine/Standard.h"

enum class DungeonUITab : int32_t;
enum class enum_MapType : int32_t;

// --- Whether he can enter, as far as it is the same for all kinds: his level, and how often he can still do so today

bool IsGrownForPlace(int ofTable); // by the rule that the server has, too (protocol/EntryTerms.h)

struct PlaceEntries {
    int Left = 0, OfAll = 0; // OfAll: in a whole day; 0 where entries aren't limited, or while the limit isn't known
};
// dungeon: for daily dungeons and the damage contest, where each can have a limit of its own
PlaceEntries EntriesInto(DungeonUITab kind, int dungeon = 0);

// --- When the place ends where he is

// In server time, see CountDown::SecondsUntil. 0: it doesn't end, or the server hasn't said when. Time in a training
// centre isn't bound to a kind of map: trainingEndTempStamp.
uint32_t EndOfPlace(enum_MapType kind); // kind: that of the place; its map may still be loading

// The battle for the castle where the player is.
struct CastleBattle {
    uint32_t Start = 0, End = 0;
    bool IsKnown = false;
    bool HasBegun() const;
};
CastleBattle CurrentBattle();
