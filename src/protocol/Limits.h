// Numbers that the client shows and the server holds to. Those of growth stand in enums/GrowthLimits.h, how many
// friends there can be in game/rules/FriendLists.h, and what is about one request alone in its record: prices that the
// server charges itself, places of the bag, saved places.
#pragma once

namespace Limits {

// The game lives by the clocks of Korea.
constexpr int KoreaAhead = 9; // hours, of UTC
constexpr int DayBegins = 5;  // the hour at which players may do anew what they may do so often a day

// --- What a character can have
constexpr int SideQuests = 3;                          // at a time
constexpr int Redraws = 5;                             // of a piece; then the player may choose once
constexpr int LeastRedrawnGrade = 4;                   // that can be drawn again before it is kept
constexpr int Letters = 50, LettersStay = 30;          // of each sort, as many as a list has room for; days
constexpr int Gems = 600;                              // as many as their list has room for
constexpr int WeightOfPlace = 200;                     // so much more he can carry with each place of the bag
constexpr int MadeAtOnce = 1000, BoughtAtOnce = 100;   // of a recipe; in the cash shop
constexpr int SkillStonesFrom = 10;                    // the level of a skill from which only they take it further
constexpr int DeletedStay = 1;                         // minutes in which a character can be had back
constexpr int Clones = 5, CloneThings = 100;           // the latter all of them together have gathered
constexpr int NameLetters = 12;                        // of a character
constexpr int PickUpReach = 2;                         // tiles
constexpr int BestZodiacStone = 6, BestEightStone = 5; // grades that can't be joined to a better one

// --- Company
constexpr int PartyMembers = 4;        // as many as their list has room for
constexpr int SecondsToAnswer = 10;    // somebody's invitation, application or call to a dungeon
constexpr int SecondsToLeave = 5;      // a dungeon of the party, once it is won
constexpr int HoursBetweenClans = 24;  // for who leaves or dissolves one
constexpr int ClansOfASort = 20;       // allies, enemies
constexpr int ArmoryLevels = 10;       // of each armoury of a clan
constexpr int ClanMissions = 3;        // that a clan does a day; and so often it may ask for others
constexpr int ClanGifts = 3;           // of each member, a day
constexpr int LevelOfVolunteers = 100; // who fight for a castle in somebody's army
constexpr int LostOfDeclaration = 10;  // percent, for a clan that takes it back

// --- The market; what it keeps of a sale stands in MarketFee.h
constexpr int MarketLevel = 100; // from which it is open, where Harvolen_LevelLimitInfo says nothing
constexpr int MarketFavorites = 20, MarketPage = 20; // things that are marked; lines of a page
constexpr int MarketSales = 10;                      // of one player at a time, in each market
inline constexpr int MarketPrice[]{10, 100};         // the lowest, here and in the market of all servers
constexpr int MarketPriceOfOlder = 100;              // the lowest in the older window
constexpr int MarketFeeOfOlder = 5000;               // coins for each sale in the older window
constexpr int LeastWorldRank = 4;                    // of what the market of all servers takes
constexpr int LeastGuardedRank = 5;                  // of what can be sold to who knows a password
constexpr int MarketPassword = 6;                    // its digits

// --- Events and guides
constexpr int WeekMissions = 5, WeekPoints = 5; // of the seven days: a day's missions, and the points of a reward
constexpr int GuideSlotsOfWeek = 30;
constexpr int RouletteTries = 3, YutThrows = 20; // a day
constexpr int BuffDays = 31, RentDays = 30;      // so long ahead clans use their buffs; so long they rent techniques

} // namespace Limits

// Things and places that both know by their number.
namespace KnownItem {
enum : int {
    SureSkillStone = 3306, // for skills of any grade; it never fails
    EnhancingStone = 3901,
    CloneCharm = 6302,
    TrainingCharm = 9503,
    ReturnTicket = 17513, // brings lost equipment back
    ShopReturnTicket = 17514,
    PackageTicket = 17527,
    JarLid = 30057,
    FortuneStone = 30058,
    ClanPlaque = 33002 // for the missions of a clan
};
constexpr int StoneOfferings[]{14002, 14003, 14004, 14005}; // raise the chance when eight stones are joined
} // namespace KnownItem
namespace KnownQuest {
enum : int {
    FirstWithNotices = 22, // of the story: from then on the older windows tell of levels and bosses
    Exile = 20001          // the work of the exiled, which they hold until they may leave
};
} // namespace KnownQuest
namespace KnownLook {
enum : int { Own = 1001 }; // the transform that looks like the class
} // namespace KnownLook
namespace KnownBuff {
enum : int { Hardened = 2081 }; // of a boss whom blows don't hurt
} // namespace KnownBuff
namespace KnownMap {
enum : int { Exile = 103, CastleYard = 902, Tutorial = 1001 };
} // namespace KnownMap
