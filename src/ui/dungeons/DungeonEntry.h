// Functions that the lists and the details of dungeons share: when a dungeon is open, which item gives more time in it,
// and whether the player can enter now.
#pragma once

#include "engine/Containers.h"

class Image;
class Text;
class _TextData_BossRaidInfo;
class _TextData_DailyDungeon;
class _TextData_SpecialDungeonInfo;

// --- Rows of the table of dungeons, one for each floor. type: a value of DungeonUITab

constexpr int FirstFloor = 1;
// Null if there is no such dungeon.
const Dictionary<int, _TextData_SpecialDungeonInfo*>* FloorsOf(int type, int dungeon);
const _TextData_SpecialDungeonInfo* FloorOf(int type, int dungeon, int floor); // null if there is no such floor
// The first floor of that difficulty.
const _TextData_SpecialDungeonInfo* FloorWith(int type, int dungeon, int difficulty);

// How the details of all dungeons and raids are headed: "도깨비굴 2층". stage: the floor, or the difficulty where the
// player sees that in its place.
std::string NameWithStage(const std::string& dungeon, const std::string& stage);
std::string DifficultyText(int difficulty); // from 0, the usual one

// --- Opening hours

// Whether today is one of these days of the week; it is the day in Korea.
bool OpensToday(const List<int>& days);
// Whether today is one of its days, and the time within its hours.
bool IsOpenNow(const _TextData_SpecialDungeonInfo& row);
// Nobody tells open windows that a dungeon opens or closes, so they look again after so many seconds.
constexpr float UntilNextLook = 10;

void PaintByHours(const Ref<Text>& label, const _TextData_SpecialDungeonInfo& row); // red while the dungeon is closed

// Whether the dungeon opens on no day of the week. One in which an item gives time is open nevertheless.
bool NeverOpens(const _TextData_SpecialDungeonInfo& row);

// Says that the dungeon is closed on this day or at this hour; empty while it is open.
std::string WhyClosed(const _TextData_SpecialDungeonInfo& row);

// --- Price, and more time

// The price of entering, by the rule that the server has, too (protocol/EntryTerms.h).
int CostNow(const _TextData_SpecialDungeonInfo& row);
int CostNow(const _TextData_BossRaidInfo& raid);
int CostNow(const _TextData_DailyDungeon& floor);

// Whether an item gives the player more time in the dungeon, or more entries.
bool SellsTime(const _TextData_SpecialDungeonInfo& row);

// What a button for that item uses.
struct DungeonCharge {
    int iChargeItemID = 0;   // the item; 0: none
    bool GivesEntry = false; // the item gives another entry instead of time

    void Ask() const; // asks whether to use the player's first stack of this item
};

void ShowOrDash(const Ref<Text>& label, const std::string& text, bool isLeft); // a red dash if nothing is left
// The same for the remaining time of a dungeon.
void ShowTimeLeft(const Ref<Text>& label, const Dictionary<int, uint32_t>& secondsLeft, int dungeon,
                  bool saysLeft = true);

// How often the player can still enter today, in the lists and details of dungeons. When he can't any more, the text is
// red, and `cover` lies over the dungeon's card.
void ShowEntriesLeft(const Ref<Text>& label, const std::string& text, bool canEnter,
                     const Ref<SceneObject>& cover = nullptr);

// Tells the player if he can't enter any dungeon now. The server checks the conditions of the dungeon itself.
bool CanEnterDungeon();
