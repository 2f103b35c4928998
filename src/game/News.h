// Who changes the state of the game says what has changed, once and afterwards, and knows none of those who want to
// hear of it:
//
//     Game().money = packet._money;
//     News::Tell(Refresh::Coins);
//
// Windows register by their kind (ui/framework/WindowKinds.h); they are told last, and only while they are shown.
#pragma once

#include <functional>

enum class enum_UICon : int32_t;

enum class Refresh {
    Items,
    Skills,    // what is known of them
    SkillList, // also which there are
    Stats,     // the own character's abilities, points and fame
    Level,     // its level, with what depends on it
    Life,      // what is left of its life, shield and energy
    Effects,   // what acts on it for a time or for good
    MoveType,  // how the own character moves
    Look,      // of the own character
    Presets,   // which one is in use, and how many there are
    Weight,
    Tax,
    Sieges,      // how far they are, and who takes part in them
    BattleTimes, // of the battle for a castle that is under way
    BattleRanks, // of the clans in it, and who holds the castle now
    Castles,     // whose they are, and what they take
    Losses,      // what can be brought back after a death
    Power,
    Places, // how many the inventory and the storage have
    Coins,  // all that prices are paid with
    ClanCoins,
    People,      // friends, and whom the player watches or blocks
    Party,       // who belongs to it
    ClanMembers, // of the own clan
    ClanTies,    // its allies and enemies, and who asks to be one
    Stations,    // whose they are, and what they bring
    Points,      // those that awakenings, the meditation and the training of skills take
    StatPoints,  // those that the player has given out are part of the stats now
    NewGems,     // one that was new has been looked at
    Gems,        // which ones there are, and where they are mounted
    Emblems,
    Quests, // all that the server knows of them was told anew
    Goals,  // how far the player is with what the tracker on the main screen lists
    Wanted, // whom quests send the player to, or what they want of him here
    Missions,
    Guide,         // which one the player has, if any, and its missions
    Today,         // what the player has still to do this day or week
    DungeonTimes,  // what is left of them today
    Events,        // which there are, and how far the player is with them
    Ranks,         // those of players
    Fights,        // of the player with others, in the book about them
    Villains,      // whom all may hunt
    Guardians,     // which one is called, and the shortcuts to them
    Clones,        // the life and energy of his own
    AutoQuest,     // the main quest begins to be played by itself, or ends
    Settings,      // the settings words
    ScreenShape,   // the device was turned
    RemoteStorage, // whether it can be opened from anywhere
    Badges         // the dots in a window; only that one is told
};

struct News {
    // For who isn't a window of a kind, such as the main screen: it sees for itself whether it is shown. Gives true, so
    // that a static beside its class can register it.
    static bool Hears(Refresh what, std::function<void()> hear);

    static void Tell(Refresh what);
    static void Tell(Refresh what, enum_UICon window); // that one only
};
