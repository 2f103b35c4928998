// A player's character as the server keeps it, and the records that tell of it.
#pragma once

#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "server/Keeping.h"
#include "server/Table.h"
#include "server/World.h"
#include "server/items/OwnedItem.h"

#include <set>

struct SettingField;

namespace Server {

struct QuickSlot {
    int Type = 0, Index = 0; // a SlotContent; of the item or the skill
    uint64_t Item = 0;
    bool IsAuto = false;
};

struct HeldMission {
    int Count = 0;
    bool IsPaid = false;
};
struct HeldQuest {
    int Index = 0;        // 0: none
    bool IsTaken = false; // offered otherwise
    std::array<int, 5> Counts{};
};

// A place that the player has saved.
struct SavedPlace {
    std::string Name;
    int Map = 0;
    Spot At;
};

// Experience that a death has cost. It can be bought back for a while.
struct Loss {
    uint32_t Id = 0;
    int64_t Exp = 0;
    uint32_t EndsAt = 0;
};

struct HeroStats {
    int MaxHp = 0, MaxMp = 0, Attack = 0;
    std::array<int, 3> Defence{};       // by Power
    int Speed = 100, AttackSpeed = 100; // in percent
    int Exp = 0, Coins = 0, Drops = 0;  // percent more than others get
};

struct Clan;

// How a hero fares in a place that it has entered for a while.
struct Visit {
    Passing<const DungeonKind*> Place;   // none for most
    std::array<int, 3> Key{};            // by which that is found again
    int Section = 0;                     // of the forsaken land
    int64_t EndsAt = 0, PauseEndsAt = 0; // nothing counts during a pause; 0 none
    int Kills = 0, Fresh = 0;            // the latter don't count yet
    bool BossFell = false;               // where one waits, nothing is won without it
    int64_t Damage = 0;                  // dealt there
    int Wave = 0;                        // the last one that was announced
    std::map<int, int> Cards;            // taken ones by wave, which make it stronger there
    bool HasBegun = false;               // where the player says when
    bool IsCave = false;                 // a floor of the tower, entered by the older window
    bool HasNews = false;                // that its client hasn't been told yet
    bool IsOver = false, IsWon = false;
    bool HasTreasure = false; // out of the chest there

    int WayIn() const { return Key[0]; }
    int Number() const { return Key[1]; } // by which its client knows the place
    int Floor() const { return Key[2]; }
};

// What others see it wear, from head to hand: a kind of item at each place, 0 for none, and the step of its
// enhancement.
using Clothes = std::array<std::pair<int, int>, 8>;

// Who it is, and where.
struct Person {
    uint32_t Unique = 0;
    int Channel = 0; // the entry of the server list where it lives
    std::string Name;
    int Job = 1, Gender = 0;
    bool HasFlag = false; // of its clan, on the mount
    int Level = 1;
    int64_t Exp = 0;
    int Hp = 0, Mp = 0;
    int Map = 0;
    Spot At;
    Visit Dungeon;
    int HomeMap = 0; // from where that was entered; 0 outside of such places
    Spot HomeAt;
    Passing<std::shared_ptr<Clan>> OwnClan; // none for most; the clan keeps its members
    uint32_t MadeAt = 0, SavedAt = 0;
    uint32_t DeletedAt = 0; // when it will be gone; 0 stays
};

// What it can.
struct Growth {
    int Points = 0;             // of stats, not spent yet
    std::array<int, 6> Spent{}; // by CHARACTER_STAT
    std::map<int, int> Skills;  // learned ones and their levels
    int SkillPoints = 2;        // not spent yet; the first ones are a gift
    struct Stage {
        int Number = 0, Exp = 0;
    };
    std::map<int, Stage> Trained; // skills that are trained
    int Training = 1000;          // experience for that; the first is a gift
    std::array<QuickSlot, 50> QuickSlots{};
    std::array<int, 10> Meditation{}; // steps, by tower
    struct Gain {
        std::map<int, int> Stats; // by Item_Option
        int MorePower = 0;        // than follows from them: see PowerOf
        void Add(int stat, int value);
        void Add(const List<std::pair<int, int>>& values); // each with its stat, as the client's tables list them
        void Add(const Table::Row& row, Table::Column first, int count); // so many, each a stat and its value
        bool operator==(const Gain&) const = default;
    };
    std::map<int, Gain> Gains;    // what books and growth have brought, by GainOf
    std::map<int, int64_t> Buffs; // that lie on it, and when each ends, in milliseconds
    int Class = 0;                // one of the four that the story offers; 0 none
    List<Loss> Losses;            // the newest last
    List<uint32_t> Settings;      // the client's own words; empty until it has sent them
};

// What it has.
struct Belongings {
    static constexpr int Sets = 3, Positions = 34;

    int64_t Money = 0;
    int Rubies = 0, Silver = 0;
    List<OwnedItem> Items;
    int Places = 120; // for items
    int Set = 0;      // of equipment, the one in use
    std::array<std::array<uint64_t, Positions>, Sets> Worn{};
    int HpPotion = 0, MpPotion = 0;
    std::map<int, int> Staples; // goods that it always wants to have, and how many
    List<stGem> Gems;
    std::array<stGemEquipSlot, 3> GemPages;
    std::map<int, int> Emblems; // how many of each
};

// What it has done and still has to do.
struct Deeds {
    HeldQuest Story{1, false, {}}, Special;
    List<HeldQuest> SideQuests;
    std::set<int> DoneQuests;    // the story's apart, which come one after the other
    std::map<int, int> Requests; // of local boards: those that are taken, with their counts
    std::map<int, HeldMission> Missions;
    std::set<int> DoneMissions; // others have taken their place
    uint32_t MissionDay = 0;    // on which those of a day, a week or a month were looked through
    uint32_t CountedDay = 0;    // the last one that missions have counted
    std::map<int, HeldMission> GuideMissions;
    int GuideRewards = 0; // a bit for each that was taken for the points of those
    List<SavedPlace> SavedPlaces;
};

// Whom it knows, by their numbers, and what it was sent.
struct Company {
    List<uint32_t> Friends, Asked, Watched, Blocked; // Asked: to become friends
    List<Letter> Mails, Notes;
};

struct Hero : Person, Growth, Belongings, Deeds, Company {
    static constexpr int BaseStat = 10;      // of each kind, before points are spent
    static constexpr int PointsPerLevel = 3; // to spend on them
    static constexpr int Strength = 4000;    // the weight that it carries with a bag without places

    // What a feature keeps of it; made when it is first asked for.
    template <typename State>
    State& Of() {
        return features.Of<State>();
    }
    void BeginDay(uint32_t day) { features.BeginDay(day); }
    void SignIn() { features.SignIn(); }

    void GoHome(); // ends its visit
    bool LeadsClan() const;
    bool HelpsToLead() const; // is its master or a vice-master

    OwnedItem* Find(uint64_t unique);
    OwnedItem* Take(const ItemKind& kind, int count, uint64_t nextUnique, uint32_t now, bool isBound = false);
    int CountOf(int kind) const;
    void Remove(uint64_t unique);          // off the body as well; quick slots wait for the next one
    bool IsWearing(uint64_t unique) const; // in the preset in use
    bool IsInAnySet(uint64_t unique) const;
    bool IsSpare(const OwnedItem& item) const;  // neither locked nor in a set: it can be sold, given, used up
    int64_t Load(const World& world) const;     // the weight of the bag
    int64_t MostLoad(const World& world) const; // as the client counts

    int SkillLevel(int skill) const;      // 0 while it isn't learned
    void ClearQuickSlots();               // of skills that he no longer has
    void BeginSkills(const World& world); // those of his class, laid beside the attack button where it is free
    bool CanLearn(const World& world, int skill) const;
    // What medicine gives it beside its own. Skills of this effect get more out of it, the more charm somebody has.
    int MoreFromItems(const World& world, Effect skills) const;
    HeroStats Stats(const World& world) const;
    // Power as players see it. What buffs add for a while is no part of it.
    int BattlePower(const World& world) const;
    int PowerOf(const World& world, const Gain& gain) const; // for its class
    BalanceInfo Balance(const World& world) const;
    // Settings of its client that are on or off.
    bool HasChosen(const SettingField& setting) const;                  // not before the client has sent them
    bool HasSet(const SettingField& setting, const World& world) const; // until then as new clients have it
    PC_Info_New Look() const;
    CharSelect Choice() const; // as the character list shows it
    Clothes Dress() const;
    SP_MyCharacterInfo_New OwnRecord(const World& world, uint32_t fieldId, uint32_t now) const;

    void Write(std::string& to) const;
    void Read(const Json& from);

private:
    Features features;
};

} // namespace Server
