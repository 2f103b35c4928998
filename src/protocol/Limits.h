// Limits that the client shows. The server enforces them, too, but for those of the last section. Limits of growth are
// in enums/GrowthLimits.h, and the numbers of friends in game/rules/FriendLists.h. What concerns a single request is in
// its record: prices that the server charges itself, places of the bag, saved places.
#pragma once

#include <cstdint>

namespace Limits {

// The game uses Korean time, so all hours in tables and rules are those of Korea. They are compared with the server's
// clock, in seconds since 1970, by the functions below; GameTime::GetDungeonLocalTime shows them on the player's clock.
constexpr int KoreaAhead = 9;    // hours ahead of UTC
constexpr int DayBegins = 5;     // the hour at which daily limits begin anew
constexpr int ClanDayBegins = 0; // the same for clans, whose days only the server counts
constexpr int WeekBegins = 1;    // the weekday with which weekly limits, rankings and the like do; 0 is Sunday
// The number of the day of players.
constexpr uint32_t DayAt(uint32_t clock) {
    constexpr uint32_t Hour = 3600;
    return (clock + (KoreaAhead - DayBegins) * Hour) / (24 * Hour);
}
// For rules that only hold at some hours, or on some days of the week, which change at midnight. 0 is Sunday.
constexpr uint32_t HourAt(uint32_t clock) {
    return (clock / 3600 + KoreaAhead) % 24;
}
constexpr int MinuteAt(uint32_t clock) { // since midnight
    return static_cast<int>((clock / 60 + KoreaAhead * 60) % (24 * 60));
}
constexpr uint32_t WeekdayAt(uint32_t clock) {
    constexpr uint32_t Thursday = 4; // 1970 began on a Thursday
    return ((clock / 3600 + KoreaAhead) / 24 + Thursday) % 7;
}
// When it is that hour and minute, on the date that `clock` has: 0 is the midnight before it, 24 the one after it, and
// 26 two in the morning of the next day.
constexpr uint32_t MomentOn(uint32_t clock, int hour, int minute = 0) {
    constexpr uint32_t Hour = 3600, Day = 24 * Hour;
    const uint32_t midnight = clock - (clock + KoreaAhead * Hour) % Day;
    return midnight + static_cast<uint32_t>(hour) * Hour + static_cast<uint32_t>(minute) * 60;
}

// --- What a character can have
constexpr int SideQuests = 3;   // at the same time; at most 3, for which SP_MyQuestInfo has room
constexpr int GreatGrade = 4;   // from this grade on, all players hear of a drawn guardian and the like
constexpr int Letters = 50;     // of each sort that a player keeps; at most 50, for which their lists have room
constexpr int LettersStay = 30; // for how many days they are kept
constexpr int Fights = 100;     // in a player's book of fights; older ones are dropped
constexpr int Gems = 600;       // at most 600, for which SP_GEM_LIST has room
// Places of the storage: at most 150, for which SP_Storage_Sort has room.
constexpr int StoragePlaces = 150;
// From this level on, resetting stats or skills costs coins: what so many minutes of hunting bring.
constexpr int PaidResetsFrom = 20, MinutesOfReset = 10;
constexpr int WeightOfPlace = 200;                   // how much more the character can carry with each place of the bag
constexpr int MadeAtOnce = 1000, BoughtAtOnce = 100; // items made by one request, and bought by one in the cash shop
constexpr int BoughtAtOnceInOlder = 10;              // the same for what the older cash shop offers
constexpr int SkillStonesFrom = 10;                  // from this level on, stones can raise a skill, as points do
constexpr int DeletedStay = 1;                       // for how many minutes a deleted character can be brought back
// At most so many, for which SP_CLONE_INFO_LIST and SP_UPDATE_CLONE_INVEN have room. CloneThings: how many items all
// clones together can hold
constexpr int Clones = 5, CloneThings = 100;
constexpr int NameLetters = 12;  // in a character's name; a Korean syllable counts twice
constexpr int Blessing = 9'999;  // points of the blessing of Dangun
constexpr int PillsForGood = 10; // of each kind, that change a character for good
constexpr int KillsInNotes = 10; // that notes about a monster add to the monster book
constexpr int PickUpReach = 2;   // from how many tiles away items can be picked up
constexpr int ZodiacSlots = 12;  // one for each animal; the crest has the place behind them
// Sets of equipment between which a player changes, as many as SP_MyCharacterInfo_New has room for.
constexpr int Presets = 3;
constexpr int FortuneTabs = 8; // each preset has a page of fortunes for each tab

// How much litter an exiled player has to pick up until he is free. `sentences`: how often he was sentenced, with the
// present time.
constexpr int LitterOfExile(int sentences) {
    return 10 + 2 * sentences;
}

// --- Signing in
constexpr int PasswordLetters = 6;              // the fewest in a password
constexpr int PhoneDigits = 11, CodeDigits = 6; // the most in a phone's number, and in the code that proves it

// --- Company
// Members of a party: at most 4, for which SP_Party_MemberInfo has room. LeastParty: the lowest limit that its leader
// can set.
constexpr int PartyMembers = 4, LeastParty = 2;
constexpr int ChatFilters = 3;           // that a player can make himself, each with a tab of the chat
constexpr int SecondsToLeave = 5;        // counted down before the winners of a party dungeon are led out
constexpr int SecondsOfTriumph = 4;      // for which a slain boss is seen before the reward
constexpr int HoursBetweenClans = 24;    // how long somebody who has left or dissolved a clan must wait for the next
constexpr int Allies = 20, Enemies = 20; // of a clan; at most 20 each, for which SP_Munpa_AllianceInfo has room
constexpr int ArmoryLevels = 10;         // levels of each of a clan's armories
constexpr int ClanMissions = 3;          // how many missions a clan can do a day, and how often it can ask for others
constexpr int ClanGifts = 3;             // gifts of each member to his clan, a day
constexpr int FactionGradeBonus = 10;    // percent more contribution to a faction that each grade in it brings
constexpr int LevelOfVolunteers = 100;   // the least level of those who fight for a castle in another clan's army
constexpr int ClanLevelToDeclare = 2;    // the least level of a clan that declares war for the newer castle
constexpr int ClanLevelOfRaidBuffs = 8;  // the least level of a clan that learns techniques for raids
constexpr int BuffBids = 5; // for how many buffs a clan can bid; at most 5, for which SP_BANGPA_BUFF_BIDLIST has room
constexpr int BuffsOfBidders = 10;    // a clan with so many bought buffs can't bid for others
constexpr int LostOfDeclaration = 10; // percent of the price that a clan loses when it takes a declaration back
// For how many days at most a clan can rent buffs, and for how many it rents techniques.
constexpr int BuffDays = 31, RentDays = 30;
// The lowest bid that an auction of clans takes. start: for buffs the sum that Harvolen_Define has, for training
// centres the bid of the last winner. A rule for all of them, such as one for round sums, belongs here.
constexpr int64_t LeastBid(int64_t start) {
    return start < 1 ? 1 : start;
}
constexpr int BuffBidsStart = 50'000'000; // unless Harvolen_Define has another sum

// --- The market; its fee is in MarketPrices.h
constexpr int MarketLevel = 100; // the market opens at this level, unless Harvolen_LevelLimitInfo names another one
// Marked items of a player: at most 20, for which SP_SET_TRADE_FAVORITE has room; and items on a page.
constexpr int MarketFavorites = 20, MarketPage = 20;
// How many items a player can have for sale in each market: at most 30, for which SP_Trade_My_ProductList has room.
constexpr int MarketSales = 10;
// The highest price of a sale, in both markets; the lowest in the server's own, and in that of all servers.
constexpr int HighestMarketPrice = 2'000'000'000;
inline constexpr int MarketPrice[]{10, 100};
constexpr int MarketPriceOfOlder = 100; // the lowest price in the older window
constexpr int MarketFeeOfOlder = 5000;  // coins that each sale in the older window costs
constexpr int LeastWorldRank = 4;       // the lowest rank of items that the market of all servers accepts
constexpr int LeastGuardedRank = 5;     // the lowest rank of items that can be sold with a password

// --- Events and guides
// In the event of seven days: its days, missions a day, and points needed for a reward.
constexpr int WeekDays = 7, WeekMissions = 5, WeekPoints = 5;
constexpr int SummonedStay = 30;                 // for how many minutes the NPCs of Harvolen_SummonEventInfo are there
constexpr int RouletteTries = 3, YutThrows = 20; // how often a player can try each a day
// What an item brings that gives more throws of the yut sticks, and one that gives points for the match.
constexpr int ThrowsOfItem = 3, PointsOfItem = 100;
constexpr int HoursOfIncense = 1; // that each incense adds to the time in dungeons
// From entering the area of the field's bosses until the player can enter it again.
constexpr int MinutesBetweenBossVisits = 5;

// --- Only the client keeps to these; the server doesn't check them
constexpr int Money = 2'000'000'000; // coins, and also energy for relics
constexpr int Tendency = 20'000;     // the highest that items can give
constexpr int SecondsToAnswer = 10;  // to answer an invitation, an application or a call to a dungeon
constexpr int MarketPassword = 6;    // how many digits the password of a sale has
constexpr int RouletteBets = 2;      // on how many grades of the wheel the player can bet at once

} // namespace Limits
