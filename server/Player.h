// A character that is in the game, from its choice until its connection ends, and what is given to it or taken from it:
// money, experience, skills, mail. Items are in items/Bag.h.
#pragma once

#include "game/player/PowerParts.h"
#include "protocol/KnownNumbers.h"
#include "server/Hero.h"
#include "server/Session.h"

#include <compare>
#include <set>

enum class BadgeNews : int32_t;
enum class enum_CoinType : int32_t;

namespace Server {

// Which copy of a map a player is on. Those in the same battle, or who meet the same unusual monsters, have one of
// their own, and everybody else shares one.
struct MapCopy {
    int Castle = 0;            // the castle that they fight for in the newer castle window; 0 none
    int StrongPoint = 0;       // the strong point that they fight for; 0 none
    bool HasOtherFoes = false; // its monsters are those of this floor
    int Floor = 0;

    bool IsShared() const { return *this == MapCopy(); }
    auto operator<=>(const MapCopy&) const = default;
};

struct Player {
    const int64_t& Now; // milliseconds, in the world's time, as all times of a player
    Session& Link;
    std::shared_ptr<Hero> Self;
    uint32_t Id = 0; // his number in the field
    MapCopy Copy;
    std::set<uint32_t> Seen; // what its client shows at the moment
    int64_t StrikesAt = 0;   // when he can strike again
    int64_t RecoversAt = 0;  // when he next gets a little life and magic back by himself
    int64_t TellsExpAt = 0;  // when he is told his experience again after a new level; 0: he needn't be
    // When he can use items again that need a pause between two uses, by ReuseGroup, and those without one by item.
    std::map<int, int64_t> GroupsUsableAt, ItemsUsableAt;

    std::array<int, 2> Speeds{}; // how fast he walks and attacks, as the players around were last told
    Clothes Worn;                // his clothes, as the players around were last told
    int Title = 0;               // his title, likewise
    bool FightsPlayers = false;
    bool IsToldHighest = false; // he was told that there is no higher level
    int Push = 0;               // how many tiles his next blow pushes a monster
    int64_t PushesUntil = 0;

    // When he last struck somebody, and when somebody last hurt him: monsters, players and clones. Whatever depends on
    // whether he is in a fight asks this.
    struct Blows {
        int64_t Given = 0, Taken = 0;
    };
    Blows LastBlows;
    // The players who have attacked him, by their numbers in the field. Until then he can kill them without becoming a
    // villain.
    std::map<uint32_t, int64_t> Attackers;
    bool MayStrikeBackAt(const Player& other) const {
        const auto attack = Attackers.find(other.Id);
        return attack != Attackers.end() && Now < attack->second;
    }

    // While a talk of the story is open, monsters leave him alone until he does something himself, but not for ever.
    int64_t TalkOpensAt = 0, TalksUntil = 0;
    void Listen(int64_t opensAfter = 4000) {
        constexpr int64_t Longest = 300'000; // long, since a boss can come back while somebody still reads
        TalkOpensAt = Now + opensAfter;
        TalksUntil = Now + Longest;
    }
    void Act() { // called when he does something himself
        if (Now > TalkOpensAt) TalksUntil = 0;
    }
    // Monsters leave him alone: during a talk, and while he gets up after a revival on the spot.
    bool IsLetBe() const { return Now < TalksUntil || Self->Buffs.contains(KnownBuff::Protection); }

    int64_t BossUntil = 0; // until then a boss is taken to fight him, or somebody beside him
    bool IsBossFight() const { return Now < BossUntil; }

    bool IsAlive() const { return Self->Hp > 0; }
    uint32_t Clock() const { return static_cast<uint32_t>(Now / 1000); }
    uint64_t NumberForItem() const; // see Accounts.h

    // --- Tries for which a table has the chance, such as at an awakening
    // Whether he succeeds now; certain: the number that stands for 100 % in the table.
    bool Succeeds(int ofTable, int certain = 100) const;
    // How a try turns out, also one that can succeed or fail in several ways: each way has a range of numbers, one
    // after the other, and those of a success come first.
    struct Drawn {
        int Number; // from 1 to `certain`
        bool IsSuccess;
    };
    // Every try is drawn here, so a rule for all of them has its place there. chance: 1 is certain
    Drawn DrawTry(double chance, int certain) const;
};

// Who is stunned can't use, wear or take off things, nor ride or be led elsewhere. (field/States.cpp)
bool IsStunned(const Player& player, const World& world);

// --- Money. A price in diamonds is paid with silver, the free ones, and with rubies: see BoughtPart in
// protocol/SalePrice.h

enum class Currency { Coins, Rubies, Silver, Diamonds };
// Whatever has a price asks these two, so that a rule for all prices has its place there.
bool CanPay(const Hero& hero, Currency currency, int64_t price);
// Takes the price and tells the client. False when there isn't enough; then nothing is taken.
bool Pay(Player& player, Currency currency, int64_t price);
// These three give money, and tell the client what he has now. GiveMoney gives coins; `from`: whom in the field they
// fly out of, 0 for nobody.
void GiveMoney(Player& player, int64_t money, uint32_t from = 0);
void GiveSilver(Player& player, int silver);
void GiveRubies(Player& player, int rubies);
// The same for letters and rewards of events, which name the kind of money. For a kind that they can't bring yet it
// does nothing, so another one is added here.
void GiveMoneyOf(Player& player, enum_CoinType kind, int64_t amount);
void TellPurse(Player& player); // tells how many rubies, how much silver and how much training he has

// --- Experience and skills

// It brings him at most one level higher: what would be enough for yet another one is cut off. Returns how much he has
// really got, for the answers that name it.
int64_t GiveExp(Player& player, int64_t exp, const World& world);
void RaiseTo(Player& player, int level, const World& world); // at once, through all levels between
// Whether so much experience is at least 0.01% of the character's level. Less can neither be lost nor bought back.
bool CountsInLevel(const Hero& hero, const World& world, int64_t exp);
// Takes the experience that a death costs, and returns how much that was. It can be bought back for a while.
int64_t LoseExp(Player& player, const World& world);
// The next ones stand in growth/: in Training.cpp, Skills.cpp and StatPoints.cpp.
// Experience for training his skills that he earns, from wherever it comes; what everybody gets in addition belongs
// here. What he gets back: ForgetTraining (growth/SkillState.h).
void GiveTraining(Player& player, int exp);
void TellTraining(Player& player); // how much of it he has
void LearnSkill(Player& player, const World& world, int skill);
void ForgetStats(Hero& hero); // gives back the points that were spent on stats

// --- Mail with gifts, and the badges of the menus

// To a character that may be away; one that is in the game is told.
void SendMail(GameServer& server, Hero& to, const std::string& from, const std::string& text, List<Gift> gifts);
void SendMail(Player& player, const std::string& from, const std::string& text, List<Gift> gifts);
void PutMail(Hero& hero, const std::string& from, const std::string& text, List<Gift> gifts, uint32_t now,
             uint64_t number); // tells nobody, for new characters; `number`: see NumberForItem
// Sends a note: a letter with a title and without gifts, as players write them to each other. `note` has what is in it;
// its number and its end follow here.
void WriteNote(GameServer& server, Hero& to, Letter note);
// Whether a letter of another player still finds room with him. Those of the game itself always do. (social/Mail.cpp)
bool HasRoomForNote(const GameServer& server, Hero& reader);
void TellBadge(Session& session, BadgeNews news);

// --- What makes a character stronger. Each part of the game adds a gain of its own

// Characters are saved with these numbers, so a new one comes last.
enum class GainOf {
    // places in the client's list of battle power
    Guardians = ::PowerOf::Guardians,
    Transforms = ::PowerOf::Transformations,
    ZodiacStones = ::PowerOf::ZodiacStones,
    SoulFires = ::PowerOf::SoulFire,
    ItemBook = ::PowerOf::ItemBook,
    Relics = ::PowerOf::Relics,
    MonsterBook = ::PowerOf::MonsterBook,
    Fortunes = ::PowerOf::Fortunes,
    Tablets = ::PowerOf::Tablets,
    ClanBuffs = ::PowerOf::Raids, // clients also list them by the name of raids
    RecordBook = ::PowerOf::RecordBook,
    Gems = ::PowerOf::Gems,
    ClanArmories = ::PowerOf::Armories,
    Meditation = ::PowerOf::Meditation,
    // not in that list, whose last place has the sum of all
    Meridians = ::PowerOf::Everything + 1,
    EightStones,
    Awakenings,
    Rankings,
    LastingItems,
    PassiveSkills,
    Standing
};
// Sets what one part of the game adds now. If that has changed, the client is told the new stats and battle power.
void SetGain(Player& player, const World& world, GainOf part, const Hero::Gain& gain);
void TellPower(Player& player, const World& world);
void SendStats(Player& player, const World& world);
void SendHealth(Player& player);
void LimitHealth(Player& player, const World& world);  // called when something has gone that gave more life or magic
void TellNewStats(Player& player, const World& world); // SendStats and LimitHealth

} // namespace Server
