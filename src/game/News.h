// Announces changes of the game's state. Code that changes something says so once, after the change, and needn't know
// who listens:
//
//     Game().money = packet._money;
//     News::Tell(Refresh::Coins);
//
// Windows register with ui/framework/WindowKinds.h; they are told last, and only while they are open.
#pragma once

#include <functional>

enum class enum_UICon : int32_t;

enum class Refresh {
    Items,
    Skills,    // levels or other values of the known skills, or one of them was lost
    SkillList, // the same, but open lists of skills have to be made anew, such as for a new skill
    CoolDowns, // how long the player has to wait until he can use skills and items again
    Stats,     // the own character's stats, points and fame
    Level,     // the own character's level, and what depends on it
    Exp,       // how much experience he has in this level
    Life,      // the own character's life, shield and energy
    Effects,   // buffs and other effects on the own character
    MoveType,  // how the own character moves
    Look,      // the own character's look
    Presets,   // which equipment preset is in use, and how many there are
    Weight,
    Tax,         // the taxes that everybody pays, and what they have brought to the castles
    Sieges,      // the course of the sieges, and who takes part in them
    BattleTimes, // the times of the castle battle that is under way
    BattleRanks, // the ranking of clans in the castle battle, and who holds the castle now
    Castles,     // the castles: their owners, and whatever else is told with them
    Losses,      // experience and equipment that can be brought back after a death
    Power,
    Places,    // how many places the inventory and the storage have
    Coins,     // all currencies
    CashGoods, // what the cash shop sells, and how often the player has bought it
    ClanCoins,
    ClanBuffs,   // which buffs the own clan has, and until when
    People,      // friends, and whom the player watches or blocks
    Party,       // the members of the party
    ClanMembers, // the members of the own clan
    ClanGifts,   // what they have given to it, and what this week
    ClanTies,    // allies and enemies of the own clan, and clans that ask to be allies
    Stations,    // the owners of the stations, and what the stations bring
    Points,      // points for awakenings, for meditation and for the training of skills
    StatPoints,  // the stats now include the points that the player has given out
    NewGems,     // the player has looked at a new gem
    Gems,        // which gems there are, and where they are mounted
    Emblems,
    Tributes,      // what the player can offer for the energy of relics
    StoneBoard,    // which board of eight stones counts
    Quests,        // the server has sent all quests anew
    QuestStages,   // a quest has come, has reached its goals or is over
    Goals,         // which quests and requests the player has, and how far he has come; also his goals in dungeons
    Wanted,        // which NPCs quests want the player to see
    Missions,      // all missions and achievements; of a single one, QuestFlow::MissionGoesOn tells
    Guide,         // whether the player has a guide quest, and its missions
    Today,         // what the player can still do today or this week
    DungeonTimes,  // how much time is left in dungeons today
    ForsakenLand,  // the player's points there, and his floor
    LawlessScore,  // his points and his place in the lawless zone
    LawlessRanks,  // the ranking of that zone
    CommonGauge,   // how far all players have come in the cooperative dungeon
    GroundTokens,  // what the hunting ground of several servers still holds of its tokens
    TokensToday,   // how many of them the player has earned there today
    BossTicket,    // whether the player may enter the area of bosses, and when; of a boss, BossChanged tells there
    Raids,         // the steps of the boss raids, and how often the player can still enter them
    ChargedTime,   // an item has given more time in a dungeon, or more entries
    Events,        // which events there are, and the player's progress in them
    Fights,        // the player's fights with others, in the book about them
    FightWords,    // what is said in his name after them
    PkMode,        // whether the own character may attack other players anywhere
    Villains,      // the list of the wanted players, whom everybody may hunt
    VillainChange, // somebody has become one of them, is no longer one, or has come back
    Guardians,     // which guardian is called, and the shortcuts to guardians
    Transforms,    // what the player has turned into
    Clones,        // the life and energy of the player's clones
    CloneThings,   // their names, and what they have gathered
    CloneSettings, // how they shall behave
    AutoQuest,     // automatic play of the main quest starts or ends
    Settings,      // the player's settings, which game/Settings.h names
    ScreenShape,   // the device was turned
    RemoteStorage, // whether the storage can be opened from anywhere
    Badges         // red dots in a window; told to that window only
};

struct News {
    // For listeners that aren't windows, such as the main screen: they are also told while they are hidden. Returns
    // true, so that a static variable beside the class can register it.
    static bool Hears(Refresh what, std::function<void()> hear);

    static void Tell(Refresh what);
    static void Tell(Refresh what, enum_UICon window); // tells only this window
};
