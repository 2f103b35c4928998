// A clan and who is in it.
#pragma once

#include "engine/Containers.h"
#include "protocol/ClanMarks.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"

#include <set>

namespace Server {

class GameServer;
class Session;
class World;
enum class Deed;
struct Hero;

struct Funds {
    int64_t Coins = 0, Rubies = 0;

    static Funds In(bool rubies, int64_t amount) { return rubies ? Funds{0, amount} : Funds{amount, 0}; }
};

struct Clan {
    struct Member {
        uint32_t Unique = 0; // of its character
        std::string Name;
        int Job = 1, Gender = 0;
        int Rank = 0; // MunpaMemberClass
        int Given = 0, GivenThisWeek = 0;
        int Map = 0;
        uint32_t LeftAt = 0; // 0: is in the game
        bool HasAttended = false;
        std::string Word;  // to the others
        int Donations = 0; // of today

        MunpaMemberList Record() const;
    };
    struct Applicant {
        uint32_t Unique = 0; // of the character
        std::string Name;
        int Job = 1, Gender = 0, Level = 1;
        std::string Word;
        uint32_t At = 0; // when it has asked

        MunpaRequestList Record() const;
    };
    struct Buff {
        int Index = 0, Level = 1;
        uint32_t EndsAt = 0; // 0: never

        bool Works(uint32_t now) const { return EndsAt == 0 || EndsAt > now; }
    };
    struct Mission {
        int Quest = 0, Count = 0;
        bool IsTaken = false, IsDone = false, IsPaid = false;
        std::set<uint32_t> By; // who have taken part since they joined; nobody in what older servers have kept

        // He may ask for the reward.
        bool IsDoneFor(uint32_t hero) const { return IsDone && !IsPaid && (By.empty() || By.contains(hero)); }
    };

    struct Limited {      // what can be done so often a day
        int Renewals = 0; // of the missions
        int Missions = 0; // that were paid, also those that have given way to others
        int RaidCalls = 0;
    };
    struct Armory {
        bool IsOpen = false;
        int Level = 0, Points = 0;     // all that were ever given
        std::map<uint32_t, int> Given; // by member
    };
    struct Raiding {
        std::map<std::pair<int, int>, uint32_t> Called; // by raid and difficulty, and when they end
        std::set<std::pair<int, int>> Won;              // those of them whose boss has fallen
        std::set<int> Dungeons;                         // that stand open
        std::map<int, int> Points, PointsBefore;        // of this week and the last one, by raid
    };
    struct Relations { // to other clans, by their numbers
        std::set<uint32_t> Allies, Enemies;
        std::set<uint32_t> Asked; // to become allies
    };

    uint32_t Unique = 0;
    std::string Name, Intro, Notice;
    stMunpaSymbolInfo Mark;
    std::string Picture; // of the mark, as the web service got it; in base 64
    int Joining = 0;     // a ClanJoining
    int Level = 1, Exp = 0;
    int Rubies = 0;
    int64_t Coins = 0;
    List<Member> Members;
    List<Applicant> Applicants;
    List<Mission> Missions; // of today
    Limited Done;           // today
    uint32_t Today = 0;     // since 1970
    List<Buff> Buffs;
    std::map<int, int64_t> Bids; // coins by buff; the highest one wins it when the day ends
    std::map<int, int64_t> Won;  // those of yesterday
    std::array<Armory, 5> Armories;
    Raiding Raids;
    List<MunpaLog> History;
    List<stMunpaKillList> Fights;
    int Camp = 0; // the faction of its founder
    Relations Others;

    // What a clan earns, besides what its members give.
    static constexpr int ExpOfMission = 700;
    static constexpr int CoinsOfMission = 8; // times as many as the member gets who asks for the reward
    static constexpr int ExpOfGuest = 100, CoinsOfGuest = 200'000; // from each member that nobody plays, a day

    Member* Find(uint32_t hero);
    Buff* FindBuff(int index); // null when it hasn't got it
    const Member& Master() const;
    void Take(const Hero& hero, int rank);
    bool Wants(uint32_t hero) const; // has asked to join
    bool Forget(uint32_t hero);      // such a wish
    void Note(ClanEvent event, uint32_t now, const std::string& name, int value = 0);
    void FillForTrying(uint32_t now); // a new clan has seen something already
    void WelcomeGuest();              // somebody whom nobody plays wants to join a clan of players
    void GiveExp(const World& world, int exp, uint32_t now);
    int GivenThisWeek() const;
    int AttendanceOfYesterday() const;    // taken to be half of the members; none when it was founded today
    void ForgetYesterday(uint32_t today); // what was done then, so that it can be done anew; see BeginDay
    bool Pay(const Funds& price);         // all of it; false, and nothing, when there isn't enough
    void Give(const Funds& amount);
    // The same for what costs either.
    bool Pay(bool inRubies, int64_t price) { return Pay(Funds::In(inRubies, price)); }
    void Give(bool inRubies, int64_t amount) { Give(Funds::In(inRubies, amount)); }
    SP_Munpa_Storage Treasury() const; // what is left
    // What a member does counts for the missions that the clan has taken. False when it was for none.
    bool Count(const World& world, Deed deed, int target, int amount, uint32_t by);
    void TellMissions(Session& session) const; // and whether a reward waits

    Munpa_Info RecordFor(uint32_t hero) const; // as others see it
    MunpaList Entry(int joining) const;        // for somebody who can join it that way, a ClanJoining
    SP_Munpa_Info Information(uint32_t hero, int place) const;
    SP_Munpa_Member_List MemberList() const;
    SP_MUNPA_MISSION_LIST MissionList(uint32_t hero) const; // over for him where others have done it
    SP_Munpa_Request_List RequestList() const;
    SP_Munpa_Log Log() const;
    SP_Munpa_Buff_Appear BuffList(uint32_t now) const;

    // Those that are there before any player.
    static List<std::shared_ptr<Clan>> First(uint32_t now);
};

// To the members, equally or by what they gave this week. What can't reach one, because he isn't there, goes to the
// clan.
void ShareInClan(const GameServer& server, Clan& clan, int64_t coins, int64_t rubies, bool byContribution = false);
void LeaveClan(GameServer& server, Hero& hero); // with all that a master passes on
// Three others, for the level that its members have on the whole.
void RenewMissions(const GameServer& server, Clan& clan);
// Another day for it, if one has begun: with other missions, and what guests bring. With a new week its members get
// what they have reached together in the last one.
void BeginDay(GameServer& server, Clan& clan);
void TellBuffs(GameServer& server, Session& session);             // of the player's clan, and for which clans bid
void TellRelations(GameServer& server, Session& session);         // of the player's clan to others
stMunpaSymbolInfo MarkOfInvented(std::string_view clan);          // the same wherever somebody hears of it
int StationOf(const GameServer& server, const std::string& clan); // that it holds; 0 none
uint32_t StationsEndAt(uint32_t clock);                           // and when that ends
void PassOnStations(Hero& from, Hero& to);                        // what one master has of them, to the next
// Those that one master has won, what lies in them and his bids. Without a next one the clan gets the money.
void PassOnTrainingCentres(const GameServer& server, Hero& from, Clan& clan, Hero* to);
void TellRaid(GameServer& server, Session& session);  // to who comes into one that his clan has called
void WinRaid(GameServer& server, Session& session);   // what is drawn for it, and he fights the next one
bool EarnsRaid(GameServer& server, const Hero& hero); // whether he has given his clan enough for its rewards
int ReasonAgainstClanDungeon(GameServer& server, const Hero& hero, int dungeon); // or SUCCESS

} // namespace Server
