// A character that is in the game, from its choice until its connection ends, and what is given to it or taken from it:
// money, experience, skills, mail. Items are in items/Bag.h.
#pragma once

#include "server/Hero.h"
#include "server/Session.h"

#include <set>

enum class BadgeNews : int32_t;

namespace Server {

struct Player {
    Session& Link;
    std::shared_ptr<Hero> Self;
    const int64_t& Now;      // milliseconds, in the world's time
    uint64_t& NextItem;      // the number for the next new item or letter
    uint32_t Id = 0;         // in the field
    int Battle = 0;          // the castle, or the harder floor, for which he fights on a map of its own; 0 none
    std::set<uint32_t> Seen; // what its client shows at the moment
    int64_t StrikesAt = 0, RecoversAt = 0;
    int64_t TellsExpAt = 0;          // again, after a new level; 0 for not
    std::map<int, int64_t> UsableAt; // items with a pause between two uses, by kind

    std::array<int, 2> Speeds{}; // of walking and attacks, as all have been told last
    Clothes Worn;                // the same
    bool FightsPlayers = false;
    bool IsToldHighest = false; // that there is no higher level, once a visit
    int Push = 0;               // tiles that its next blow pushes a monster
    int64_t PushesUntil = 0;

    int64_t BossUntil = 0; // one fights him, or somebody beside him
    bool IsBossFight() const { return Now < BossUntil; }

    // --- When monsters let him be
    int64_t SafeUntil = 0;    // he gets up where he has come back to life
    int64_t ListensUntil = 0; // the story speaks to him, or he does something himself
    int64_t HearsFrom = 0;    // what he does before that, while the talk still opens, doesn't end it
    int64_t ArrivesUntil = 0; // he looks at where a quest has led him, or at what he has drawn, or does something
    bool Listens() const { return Now < ListensUntil; }
    bool IsLetBe() const { return Now < SafeUntil || Listens() || Now < ArrivesUntil; }
    void Listen(int64_t opensAfter = 4000) {
        constexpr int64_t Longest = 300'000; // bosses are back before slow readers are through
        HearsFrom = Now + opensAfter;
        ListensUntil = Now + Longest;
    }
    void Arrive() {
        constexpr int64_t Longest = 60'000;
        ArrivesUntil = Now + Longest;
        ListensUntil = 0; // that was elsewhere
    }
    void Act() { // he does something
        ArrivesUntil = 0;
        if (Now > HearsFrom) ListensUntil = 0;
    }

    bool IsAlive() const { return Self->Hp > 0; }
    uint32_t Clock() const { return static_cast<uint32_t>(Now / 1000); }
};

// --- Money. Diamonds are silver as long as there is some, then rubies.

enum class Currency { Coins, Rubies, Silver, Diamonds };
bool CanPay(const Hero& hero, Currency currency, int64_t price);
// Takes the price and tells the client; false, and nothing, when there isn't enough.
bool Pay(Player& player, Currency currency, int64_t price);
void GiveMoney(Player& player, int64_t money, uint32_t from = 0); // coins; from: what they fly out of, 0 for nothing
void GiveSilver(Player& player, int silver); // with 0 the client only hears how much there is, here and below
void GiveRubies(Player& player, int rubies);

// --- Experience and skills

void GiveExp(Player& player, int64_t exp, const World& world);
void RaiseTo(Player& player, int level, const World& world); // at once, however many levels that are
// What a death costs; it stays restorable. Returns how much that was.
int64_t LoseExp(Player& player, const World& world, uint32_t now);
void GiveTraining(Player& player, int exp); // for its skills
void LearnSkill(Player& player, const World& world, int skill);
void ForgetStats(Hero& hero); // what was spent on them comes back

// --- Mail with gifts, and the badges of the menus

void SendMail(Player& player, const std::string& from, const std::string& text, List<Gift> gifts);
void PutMail(Hero& hero, const std::string& from, const std::string& text, List<Gift> gifts, uint32_t now,
             uint64_t& nextItem); // for whoever doesn't play
void TellBadge(Session& session, BadgeNews news);

// --- Strength. Parts of the game add to it, each by itself.

// By the places where clients show their power; those behind the whole are in no list.
enum class GainOf {
    Guardians = 1,
    Transforms,
    ZodiacStones,
    SoulFires,
    ItemBook,
    Relics,
    MonsterBook,
    Fortunes,
    Tablets,
    ClanBuffs,
    RecordBook,
    Gems,
    ClanArmories,
    Meditation,
    Whole,
    Meridians,
    EightStones,
    Awakenings,
    Rankings,
    LastingItems,
    PassiveSkills,
    Standing,
    CastleBuildings
};
// One has been counted anew; tells the client the stats and the power when they have changed.
void SetGain(Player& player, const World& world, GainOf part, const Hero::Gain& gain);
void TellPower(Player& player, const World& world);
void SendStats(Player& player, const World& world);
void SendHealth(Player& player);
void LimitHealth(Player& player, const World& world); // after something has gone that gave life or magic

} // namespace Server
