// A clan with its members, its money and all that it does. Invented clans are made in Clan_Invented.cpp; the other
// files in this folder answer what players ask about clans.
#pragma once

#include "engine/Containers.h"
#include "engine/Json.h"
#include "protocol/ClanMarks.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "server/clans/ClanBanner.h"
#include "server/clans/Funds.h"

#include <compare>
#include <optional>
#include <set>

enum class GoalType : int32_t;

namespace Server {

class GameServer;
class Session;
class World;
struct Hero;
struct Player;

struct Clan {
    struct Member {
        uint32_t Unique = 0; // the number of the member's character
        std::string Name;
        int Job = 1, Gender = 0;          // of players as they joined; since then they may have changed
        int Rank = 0;                     // a MunpaMemberClass
        int Given = 0, GivenThisWeek = 0; // contribution, which gifts to the clan bring; Given: since the member came
        // Where an invented member is, and when he has left the game; 0: he is in the game. Of players their characters
        // say this.
        int Map = 0;
        uint32_t LeftAt = 0;
        bool HasAttended = false;
        std::string Word;  // a line that the other members read
        int Donations = 0; // how many gifts the member has given today

        MunpaMemberList Record() const;
    };
    struct Applicant {
        uint32_t Unique = 0; // the number of the applicant's character
        // Who an invented applicant is. Of players their characters say this.
        std::string Name;
        int Job = 1, Gender = 0, Level = 1;
        std::string Word; // his words to the clan
        uint32_t At = 0;  // when the application came

        MunpaRequestList Record() const;
    };
    struct Buff {
        int Index = 0;
        int Level = 1;       // only techniques can be raised
        uint32_t EndsAt = 0; // 0: it never ends

        bool Works(uint32_t now) const { return EndsAt == 0 || EndsAt > now; }
    };
    struct Mission {
        enum class Step { Offered, Accepted, Done, Paid };

        int Quest = 0, Count = 0;
        Step Reached = Step::Offered;
        std::set<uint32_t> By; // members who have taken part; empty in missions that older servers have saved

        // whether it was accepted and its reward still has to be earned or taken
        bool IsOpen() const { return Reached == Step::Accepted || Reached == Step::Done; }
        bool IsDone() const { return Reached >= Step::Done; }
        // whether this member can take the reward
        bool PaysTo(uint32_t hero) const { return Reached == Step::Done && (By.empty() || By.contains(hero)); }
        void ReadOlder(const Json& from) { // older servers have saved three flags
            if (from["IsTaken"].Int() != 0) Reached = Step::Accepted;
            if (from["IsDone"].Int() != 0) Reached = Step::Done;
            if (from["IsPaid"].Int() != 0) Reached = Step::Paid;
        }
    };

    struct Limited {      // how often something was done today that has a daily limit
        int Renewals = 0; // how often the missions were changed
        int Missions = 0; // how many were paid, also those that others have replaced since
        int RaidCalls = 0;
    };
    struct Armory {
        bool IsOpen = false;
        int Level = 0, Points = 0;     // Points: all that members ever gave
        std::map<uint32_t, int> Given; // the points that each member gave
    };
    struct Raid { // on one boss, at one difficulty
        int Boss = 0, Difficulty = 0;
        auto operator<=>(const Raid&) const = default;
        void ReadOlder(const Json& from) { // older servers have saved a pair
            if (from.IsArray()) *this = {from[0].Int(), from[1].Int()};
        }
    };
    struct Raiding {
        std::map<Raid, uint32_t> Called;         // when each called raid ends
        std::set<Raid> Won;                      // called raids whose boss has fallen
        std::set<int> Dungeons;                  // dungeons that are open today
        std::map<int, int> Points, PointsBefore; // by boss: the points of this week and those of the last one
    };
    struct Relations { // relations to other clans, by their numbers
        std::set<uint32_t> Allies, Enemies;
        std::set<uint32_t> Asked; // clans that were asked to become allies
    };

    uint32_t Unique = 0;
    std::string Name, Intro, Notice;
    stMunpaSymbolInfo Mark;
    std::string Picture; // the picture of the clan's mark that the web service has received, in base 64
    int Joining = 0;     // how players can join: a ClanJoining
    int Level = 1, Exp = 0;
    int Rubies = 0;
    int64_t Coins = 0;
    List<Member> Members;
    List<Applicant> Applicants;
    List<Mission> Missions; // today's missions
    Limited Done;           // what was done today
    uint32_t Today = 0;     // the clan's present day, counted from 1970
    int CameYesterday = 0;  // how many members attended on the day before
    List<Buff> Techniques;  // those that it has learnt, or rents
    List<Buff> Buffs;       // those that it has bought for some days
    // Bids for the buffs at auction, by the number of the lot. At midnight the highest bid of all clans wins it, and
    // for the next day also those that didn't win bring something: see EndAuctions.
    struct LotBid {
        static constexpr int LastPlace = 3; // which all lower bids share
        int64_t Coins = 0;
        int Place = 0; // among the bids of all clans, from 1; 0 until the auction is over

        void ReadOlder(const Json& from) { // older servers have saved the coins alone
            if (!from.IsObject()) *this = {from.Long(), LastPlace};
        }
    };
    using LotBids = std::map<int, LotBid>;
    std::map<uint32_t, LotBids> BidsByDay; // today's and yesterday's
    const LotBids& BidsOn(uint32_t day) const;
    std::array<Armory, 5> Armories;
    Raiding Raids;
    List<MunpaLog> History;
    List<stMunpaKillList> Fights;
    int Camp = 0; // the faction of its founder, a PCPartisan_2914K
    Relations Others;

    void ReadOlder(const Json& from); // older servers have saved today's bids and yesterday's by two names

    // What a clan earns without its members' gifts.
    static constexpr int ExpOfMission = 700;
    static constexpr int TimesCoinsOfMember = 8; // a mission brings so many times what the member gets
    static constexpr int ExpOfGuest = 100, CoinsOfGuest = 200'000; // what each invented member brings a day

    Member* Find(uint32_t hero); // null when that character isn't a member
    const Member& Master() const;
    // Its number at castles and stations. It is the same as Unique, but for an invented clan that no player leads: see
    // Invented::Clan.
    ClanBanner Banner() const;
    void Take(const Hero& hero, int rank); // makes it a member; rank: a MunpaMemberClass
    bool HasApplied(uint32_t hero) const;
    bool Forget(uint32_t hero); // removes its application; false when there was none
    // Adds a line to the history. `name` is whom it is about, `value` the money, rank, level or station.
    void Note(const GameServer& server, ClanEvent event, const std::string& name, int value = 0);
    static constexpr int CoinsForTrying = 60'000'000, RubiesForTrying = 24'000;
    // fills a new clan with members, money and history, so that all can be tried
    void FillForTrying(const GameServer& server);
    // The invented people who join clans of players one after the other, and the next one who wants to join this clan:
    // none once all have come.
    static List<Applicant> AllGuests(uint32_t now);
    std::optional<Applicant> NextGuest(uint32_t now);
    void GiveExp(const GameServer& server, int exp);
    int GivenThisWeek() const;
    int CameToday() const;                // how many members have attended
    void ForgetYesterday(uint32_t today); // sets back what has a daily or weekly limit; BeginDay does the rest
    bool Pay(const Funds& price);         // false when there isn't enough; members pay by PayByClan (Members.h)
    void Give(const Funds& amount);
    SP_Munpa_Storage Treasury() const; // what the clan has left
    // Counts what members have done together for the missions that the clan has accepted. False when it was for none of
    // them.
    bool Count(const World& world, GoalType deed, int target, int amount, const List<uint32_t>& by);
    void TellMissions(Session& session) const;        // also tells whether a reward can be fetched
    void TellChangedMissions(Session& session) const; // only if his client doesn't know them as they are now

    Munpa_Info RecordFor(uint32_t hero) const; // how others see that member's clan
    MunpaList Entry() const;                   // its row in a list
    // all of the clan, as that member sees it; place: its rank among all clans, from 1
    SP_Munpa_Info Information(uint32_t hero, int place) const;
    SP_MUNPA_MISSION_LIST MissionList(uint32_t hero) const; // missions are over for members who had no part in them
    SP_Munpa_Log Log() const;
    SP_Munpa_Buff_Appear BuffList(uint32_t now) const;

    // The invented clans that exist from the start.
    static List<std::shared_ptr<Clan>> First(uint32_t now);
};

// --- What each day and week bring a clan (ClanDays.cpp)

// If a new day has begun for the clan, it gets new missions and the money of its invented members. In a new week its
// members also get rewards for what they gave together in the last one.
void BeginDay(GameServer& server, Clan& clan);
// Ends the auctions of buffs on which the clan has bid that day. What follows from a bid that has won or lost belongs
// here. (ClanBuffs.cpp)
void EndAuctions(const GameServer& server, Clan& clan);
// gives the clan new missions, which fit the average level of its players (ClanMissions.cpp)
void RenewMissions(const GameServer& server, Clan& clan);
// Pays a member his part of what the clan, a castle, a station or a training centre has earned. The master gets the
// whole this way, too.
void GiveToMember(Player& member, const Funds& money);
// Shares money out among the members, in equal parts or by what each gave this week. Only members in the game get their
// parts; the rest goes to the clan.
void ShareInClan(const GameServer& server, Clan& clan, int64_t coins, int64_t rubies, bool byContribution = false);

stMunpaSymbolInfo MarkOfInvented(std::string_view clan); // an invented clan has the same mark everywhere

} // namespace Server
