// A player's character as the server keeps it, and the records that tell of it.
#pragma once

#include "engine/Json.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "server/World.h"

#include <any>
#include <set>
#include <typeindex>

namespace Server {

struct OwnedItem {
    uint64_t Unique = 0;
    int Index = 0, Count = 1;
    bool IsLocked = false;
    int Step = 0;         // of its enhancement
    uint32_t Options = 0; // three small numbers, the first in the lowest byte
    int Forge = 0;        // steps of its reforging
    int Sockets = 0;
    uint32_t Stones = 0;  // what was worked into it, as the client reads it
    uint64_t Emblems = 0; // 16 bits for each slot: the option, the shape and the rank

    ItemInfo_New Record() const;
};
// Its count joins a stack, or it gets a place of its own; null when there is none.
OwnedItem* Put(const OwnedItem& item, const ItemKind& kind, List<OwnedItem>& items, int places);
Json WriteItems(const List<OwnedItem>& items);
List<OwnedItem> ReadItems(const Json& from);

struct QuickSlot {
    int Type = 0, Index = 0; // 1 an item, 2 a skill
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
    std::array<int, 3> Defence{}; // by Power
};

struct Clan;

// How a hero fares in a place that it has entered for a while.
struct Visit {
    const DungeonKind* Place = nullptr; // none for most
    int Number = 0, Floor = 0;          // by which its client knows the place
    int64_t EndsAt = 0;
    int Kills = 0;
    int64_t Damage = 0;   // dealt there
    bool HasNews = false; // that its client hasn't been told yet
    bool IsOver = false, IsWon = false;
    int HomeMap = 0; // from where the place was entered
    Spot HomeAt;
};

struct Hero {
    static constexpr int Sets = 3, Positions = 34;
    static constexpr int BaseStat = 10; // of each kind, before points are spent
    static constexpr int CarryingLimit = 4000;

    uint32_t Unique = 0;
    int Channel = 0; // the entry of the server list where it lives
    std::string Name;
    int Job = 1, Gender = 0;
    int Level = 1;
    int64_t Exp = 0, Money = 0;
    int Rubies = 0, Silver = 0;
    int Hp = 0, Mp = 0;
    int Map = 0;
    Spot At;
    int Points = 0;             // of stats, not spent yet
    std::array<int, 6> Spent{}; // by CHARACTER_STAT
    std::map<int, int> Skills;  // learned ones and their levels
    int SkillPoints = 2;        // not spent yet; the first ones are a gift
    struct Stage {
        int Number = 0, Exp = 0;
    };
    std::map<int, Stage> Trained; // skills that are trained
    int Training = 1000;          // experience for that; the first is a gift
    List<OwnedItem> Items;
    int Places = 120; // for items
    int Set = 0;      // of equipment, the one in use
    std::array<std::array<uint64_t, Positions>, Sets> Worn{};
    std::array<QuickSlot, 50> QuickSlots{};
    int HpPotion = 0, MpPotion = 0;
    List<Loss> Losses;          // the newest last
    std::map<int, int> Staples; // goods that it always wants to have, and how many
    HeldQuest Story{1, false, {}}, Special;
    List<HeldQuest> SideQuests;
    std::set<int> DoneQuests; // the story's apart, which come one after the other
    // Of local boards: those that are taken, with their counts, and those of today, which ends with the server.
    std::map<int, int> Requests;
    std::set<int> DoneRequests;
    int Refreshes = 0;
    std::map<int, HeldMission> Missions;
    std::set<int> DoneMissions; // others have taken their place
    std::map<int, HeldMission> GuideMissions;
    int GuidePoints = 0, GuideRewards = 0; // what those bring; a bit for each reward that was taken
    List<SavedPlace> SavedPlaces;
    struct BookGain {
        std::map<int, int> Stats; // by Item_Option
        int Power = 0;
    };
    std::map<int, BookGain> Books; // what each has brought, by the place of its power; until the server ends
    List<uint32_t> Settings;       // the client's own words; empty until it has sent them
    // Other characters: friends, asked to become one, watched and blocked.
    List<uint32_t> Friends, Asked, Watched, Blocked;
    List<Letter> Mails, Notes;
    List<stGem> Gems;
    std::array<stGemEquipSlot, 3> GemPages;
    std::array<int, 10> Meditation{}; // steps, by tower
    std::map<int, int> Emblems;       // how many of each
    std::array<int, 3> GemFailures{}; // of joining gems of the ranks 1 to 3
    std::shared_ptr<Clan> OwnClan;    // none for most; clans don't outlive the server
    Visit Dungeon;
    void GoHome(); // where it was before the visit, which ends
    uint32_t MadeAt = 0, SavedAt = 0;
    uint32_t DeletedAt = 0; // when it will be gone; 0 stays

    // What a feature keeps of it until the server ends; made when it is first asked for.
    template <typename State>
    State& Of() {
        std::any& kept = features[typeid(State)];
        if (!kept.has_value()) kept = State();
        return std::any_cast<State&>(kept);
    }

    OwnedItem* Find(uint64_t unique);
    OwnedItem* Take(const ItemKind& kind, int count, uint64_t nextUnique);
    int CountOf(int kind) const;
    void Remove(uint64_t unique); // off the body and the quick slots as well
    bool IsWearing(uint64_t unique) const;
    int64_t Load(const World& world) const; // the weight of the bag

    int SkillLevel(int skill) const; // 0 while it isn't learned
    bool CanLearn(const World& world, int skill) const;
    HeroStats Stats(const World& world) const;
    BalanceInfo Balance(const World& world) const;
    PC_Info_New Look() const;
    CharSelect Choice() const; // as the character list shows it
    SP_MyCharacterInfo_New OwnRecord(const World& world, uint32_t fieldId, uint32_t now) const;

    Json Write() const;
    static Hero Read(const Json& from);

private:
    std::map<std::type_index, std::any> features;
};

} // namespace Server
