// A player's character as the server keeps it, and the records that tell clients of it. Its strength is worked out in
// Hero_Stats.cpp, and its battle power in Hero_Power.cpp.
#pragma once

#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Days.h"
#include "server/Keeping.h"
#include "server/Table.h"
#include "server/World.h"
#include "server/dungeons/Visit.h"
#include "server/items/OwnedItem.h"

#include <set>

struct SettingField;
enum class Item_Option : int32_t;
enum class ClanRight;
enum class KeptBy;

namespace Server {

struct QuickSlot {
    int Type = 0, Index = 0; // Type: a SlotContent; Index: the kind of item, or the skill
    uint64_t Item = 0;       // the number of the very item; 0 for skills
    bool IsAuto = false;
};

struct HeldMission {
    int Count = 0;
    bool IsPaid = false;
};
struct HeldQuest {
    int Index = 0;               // 0: no quest
    bool IsTaken = false;        // false while it is only offered
    std::array<int, 5> Counts{}; // how far each of its goals has come

    static HeldQuest Taken(int quest) { return {quest, true, {}}; }
    static HeldQuest Offered(int quest) { return {quest, false, {}}; }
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

// What others see it wear, from head to hand: a kind of item at each place, 0 for none, and the step of its
// enhancement.
using Clothes = std::array<std::pair<int, int>, 8>;

// Who the character is, and where.
struct Person {
    uint32_t Unique = 0;
    int Channel = 0; // the entry of the server list where it lives
    std::string Name;
    int Job = 1, Gender = 0;
    bool HasFlag = false; // it carries the flag of its clan on its mount
    int Level = 1;
    int64_t Exp = 0;
    int Hp = 0, Mp = 0;
    int Map = 0;
    Spot At;
    Visit Dungeon;
    int HomeMap = 0; // the map from which it has entered the present place; 0 outside of such places
    Spot HomeAt;
    Passing<std::shared_ptr<Clan>> OwnClan; // null without a clan; isn't saved, since the clan keeps its members
    uint32_t MadeAt = 0;
    uint32_t SavedAt = 0;   // when it last left a map; clients list it as the time at which it was saved
    uint32_t RemovedAt = 0; // when a character goes for good that its player has deleted; 0: it wasn't deleted

    void ReadOlder(const Json& from) { // older servers have called that DeletedAt
        if (from.Has("DeletedAt")) RemovedAt = static_cast<uint32_t>(from["DeletedAt"].Long());
    }
};

// What the character can do.
struct Growth {
    int Points = 0;             // points for stats that aren't spent yet
    std::array<int, 6> Spent{}; // by CHARACTER_STAT
    std::map<int, int> Skills;  // the level of each skill that was learned
    int SkillPoints = 2;        // not spent yet; the first ones are a gift
    struct TrainedStage {
        int Number = 0, Exp = 0;
    };
    std::map<int, TrainedStage> Trained; // how far each skill was trained
    int Training = 1000;                 // experience for training skills; new characters have some
    std::array<QuickSlot, 50> QuickSlots{};
    std::array<int, 10> Meditation{}; // the step reached in each tower; its points are in growth/Meditation.cpp
    struct Gain {
        std::map<int, int> Stats; // by Item_Option
        int MorePower = 0;        // battle power on top of what the stats are worth; see PowerOf
        void Add(int stat, int value);
        void Add(const List<std::pair<int, int>>& values); // each is a stat with its value
        // reads `count` pairs of columns: a stat and its value
        void Add(const Table::Row& row, Table::Column first, int count);
        bool operator==(const Gain&) const = default;
    };
    std::map<int, Gain> Gains;    // what books, growth and the like add, by GainOf
    std::map<int, int64_t> Buffs; // when each buff on the character ends, in milliseconds
    int Calling = 0;              // one of four, which the story offers besides its Job; 0 none (growth/Callings.h)
    List<Loss> Losses;            // the newest last
    List<uint32_t> Settings;      // the bits of the client's settings; empty until the client has sent them

    void ReadOlder(const Json& from) { Keeping::Read(from["Class"], Calling); } // older servers have called that Class
};

// What the character owns.
struct Belongings {
    static constexpr int Sets = Limits::Presets, Positions = EquipPlaces;

    int64_t Money = 0;
    int Rubies = 0, Silver = 0;
    List<OwnedItem> Items;
    int Places = 120; // how many items the bag can hold
    int Set = 0;      // which of the sets of equipment is worn
    std::array<std::array<uint64_t, Positions>, Sets> Worn{};
    int HpPotion = 0, MpPotion = 0;
    std::map<int, int> Staples; // goods that it always wants to have, and how many
    List<stGem> Gems;
    // The gem of each colour on each page, 0 for none.
    std::array<std::array<int64_t, size_t{Limits::GemColors}>, size_t{Limits::GemPages}> MountedGems{};
    std::map<int, int> Emblems; // how many of each

    // What takes a place in the bag is decided here; the client goes by ItemRules::TakenPlaces.
    int FreePlaces() const { return Places - Items.Count(); }
    // Puts an item into the bag, as everything does that comes there. Returns at which places of Items it lies then;
    // nothing when there is no room.
    std::optional<List<int>> Carry(const OwnedItem& item, const ItemKind& kind, Accounts& numbers) {
        return Put(item, kind, Items, FreePlaces(), &numbers);
    }
    // For a copy, by which somebody tries whether several things fit together: false when there is no room for this one
    // as well.
    bool TryToCarry(const OwnedItem& item, const ItemKind& kind) {
        return Put(item, kind, Items, FreePlaces(), nullptr).has_value();
    }
    void ReadOlder(const Json& from); // older servers have saved the pages as clients get them
};

// What it has done and still has to do.
struct Deeds {
    HeldQuest Story = HeldQuest::Offered(1), Special;
    List<HeldQuest> SideQuests;
    std::set<int> DoneQuests;    // without those of the story, which follow each other in order
    std::map<int, int> Requests; // accepted requests of local boards, and how much of each is done
    std::map<int, HeldMission> Missions;
    std::set<int> DoneMissions; // finished ones whose place other missions have taken
    uint32_t MissionDay = 0;    // the day on which missions were last checked for a new day, week or month
    uint32_t CountedDay = 0;    // the last day that counted for missions about playing on many days
    std::map<int, HeldMission> GuideMissions;
    int GuideRewards = 0; // a bit for each reward taken for the points of these missions
    List<SavedPlace> SavedPlaces;
};

// The friends of the character and its mail. Other people are kept by their numbers.
struct Company {
    // Asked: whom it has asked to become friends; Watched: of whom it is told when they come and leave
    List<uint32_t> Friends, Asked, Watched, Blocked;
    List<Letter> Mails, Notes;
};

struct Hero : Person, Growth, Belongings, Deeds, Company {
    static constexpr int BaseStat = 10;      // of each kind, before points are spent
    static constexpr int PointsPerLevel = 3; // to spend on them
    // The points for skills that a character has got from its levels when it reaches this one.
    static constexpr int SkillPointsUpTo(int level) { return level - 1; }
    static constexpr int BaseLoad = 4000; // the weight that it can carry, without what the places of the bag add

    // What a feature keeps of this character. It is made when the feature asks for it the first time. All characters of
    // an account have it together if State says so: static constexpr bool IsOfAccount = true.
    template <typename State>
    State& Of() {
        return KeeperOf<State>().template Of<State>();
    }
    template <typename State>
    const State& Of() const {
        return KeeperOf<State>().template Of<State>();
    }
    // The same for what begins anew each week. State has the number of its Week. If something of it stays, its
    // BeginWeek() sets back the rest.
    template <typename State>
    State& OfThisWeek(uint32_t clock) {
        State& own = Of<State>();
        const uint32_t week = Days::WeekAt(clock);
        if (own.Week == week) return own;
        if constexpr (requires { own.BeginWeek(); })
            own.BeginWeek();
        else
            own = State{};
        own.Week = week;
        return own;
    }
    void BelongTo(Features& account) { ofAccount = &account; }
    void BeginDay(uint32_t day);
    void SignIn();

    void GoHome(); // puts it back where it came from; the caller has ended its visit to a dungeon
    bool LeadsClan() const;
    bool HelpsToLead() const; // whether it is the master or a vice-master of its clan
    bool MayInClan(ClanRight right) const;

    OwnedItem* Find(uint64_t unique); // null when it has no such item
    // Puts new things of that kind into the bag. Returns the same as Carry.
    std::optional<List<int>> Take(const ItemKind& kind, int count, Accounts& numbers, uint32_t now,
                                  bool isBound = false);
    int CountOf(int kind) const;           // how many things of that kind it has
    void Remove(uint64_t unique);          // takes it off, too; its quick slot stays for the next item of that kind
    bool IsWearing(uint64_t unique) const; // in the set that is worn now
    bool IsInAnySet(uint64_t unique) const;
    bool CanWear(const ItemKind& kind) const;      // his class and his level allow it; only equipment
    KeptBy WhatKeeps(const OwnedItem& item) const; // see protocol/ItemRights.h
    bool IsSpare(const OwnedItem& item) const;     // nothing does: it can be sold, given, used up
    int64_t Load(const World& world) const;        // the weight of the bag
    int64_t MostLoad(const World& world) const;    // the weight that it can carry, by protocol/MostCarried.h
    int LoadOfStats(const World& world) const;     // the part of it that doesn't come from the places of the bag
    // How many more pieces of that kind it can carry beside so much other weight, by protocol/MostCarried.h.
    int MostToCarry(const World& world, const ItemKind& kind, int64_t beside = 0) const;

    int SkillLevel(int skill) const; // 0 while it isn't learned
    void ClearQuickSlots();          // empties the slots of skills that the character no longer has
    // learns the first skills of its class and puts them into free slots beside the attack button
    void BeginSkills(const World& world);
    bool CanLearn(const World& world, int skill) const;
    // How much more life or magic potions give this character. `skills` is LifeFromItems or EnergyFromItems: skills of
    // that effect give more, the more charm the character has.
    int MoreFromItems(const World& world, Effect skills) const;
    // How much life or energy a potion gives this character; gain: ITO_HP_RECOVERY or ITO_MP_RECOVERY.
    int RestoredBy(const ItemKind& potion, Item_Option gain, const World& world) const;
    // Gives back so much life and energy. Potions, skills, healers and rest all pass here; a new level and a revival
    // (field/Deaths.h) fill up by themselves.
    void Restore(const World& world, int life, int energy);
    HeroStats Stats(const World& world) const;
    // The battle power that players see. Buffs, which end after a while, don't count.
    int BattlePower(const World& world) const;
    // how much battle power this gain is worth to the character's class
    int PowerOf(const World& world, const Gain& gain) const;
    BalanceInfo Balance(const World& world) const; // all stats, as its own client is told them
    // Whether a switch among the client's settings is on. Until the client has sent them, those of new clients count.
    bool HasSet(const SettingField& setting) const;
    PC_Info_New Look() const;  // as others see it in the field
    CharSelect Choice() const; // as the character list shows it
    Clothes Dress() const;
    // as its own client is told of it when it comes into the game; fieldId: its number in the field
    SP_MyCharacterInfo_New OwnRecord(const World& world, uint32_t fieldId, uint32_t now) const;

    void Write(std::string& to) const;
    void Read(const Json& from);

private:
    template <typename State>
    Features& KeeperOf() const {
        if constexpr (requires { State::IsOfAccount; }) {
            if (ofAccount) return *ofAccount;
        }
        return features;
    }
    mutable Features features;     // asking for a state for the first time makes it
    Features* ofAccount = nullptr; // null for who belongs to no player
};

} // namespace Server
