// What the lists and details of dungeons share: when they open, what buys more time in them, and whether the player may
// go in now.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"

class Text;
class _TextData_SpecialDungeonInfo;

// The present time by which the tables tell when dungeons open, wherever the player is.
struct DungeonClock {
    int Day = 1; // from 1 for Sunday, as the tables count
    TimeSpan TimeOfDay;

    static DungeonClock Now();
};

// --- The table's floors. The type of a dungeon is a DungeonUITab

const Dictionary<int, _TextData_SpecialDungeonInfo*>* FloorsOf(int type, int dungeon); // null without any
const _TextData_SpecialDungeonInfo* FloorOf(int type, int dungeon, int floor);         // null without one
const _TextData_SpecialDungeonInfo* FloorWith(int type, int dungeon, int difficulty);  // the first of that difficulty

// --- When they are open

bool IsEveryDay(const List<int>& days);                  // of the week
bool IsAllDay(const _TextData_SpecialDungeonInfo& row);  // on its days it has no hours
bool IsOpenNow(const _TextData_SpecialDungeonInfo& row); // by its days and hours

// From when until when it is open, in the player's own time.
std::string HoursOf(const _TextData_SpecialDungeonInfo& row, bool inTwoLines = false);

// Why nobody can go there now, because of the day or the hour; empty while it is open.
std::string WhyClosed(const _TextData_SpecialDungeonInfo& row);

// --- What they take

// Whoever goes back on the same day, to the rest of the time, has paid already.
int CostNow(const _TextData_SpecialDungeonInfo& row);

int WaveEntriesOfADay(); // into the dungeon of waves

// The item that buys more time in a dungeon, and the player's first stack of it.
struct DungeonCharge {
    int iChargeItemID = 0; // 0 for none
    uint64_t ui64ChargeItemUnique = 0;
    bool bChargeItemBoundType = false;
    bool GivesEntry = false; // one more instead of time

    static bool IsKnown(int item); // there is such an item
    static DungeonCharge With(int item);
    void Ask() const; // lets the player use one
};

// What is left of a dungeon's time, in red when that is nothing. False then.
bool ShowTimeLeft(const Ref<Text>& label, const Dictionary<int, uint32_t>& secondsLeft, int dungeon,
                  bool saysLeft = true);
void ShowTimeLeft(const Ref<Text>& label, const std::string& text, bool isLeft);

// Whatever forbids the player to enter any dungeon now is told. The rest is the server's to decide.
bool CanEnterDungeon();
