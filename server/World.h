// What the server knows of the world before anybody plays. Names, strength and prices of things come from the client's
// tables and maps, so that both sides agree. What only a server has to know comes from server/world. What a kind of
// thing has stands in the headers below; they are read in World_Content.cpp, World_Dungeons.cpp, World_Maps.cpp and
// World_Quests.cpp.
#pragma once

#include "engine/Containers.h"
#include "server/Table.h"
#include "server/dungeons/DungeonKind.h"
#include "server/field/MapKind.h"
#include "server/field/NpcKind.h"
#include "server/growth/SkillKind.h"
#include "server/items/ItemKind.h"
#include "server/quests/QuestKind.h"
#include "server/shops/CashGoods.h"
#include "server/social/Letter.h"

namespace Server {

struct StartItem {
    int Job = 0, Item = 0, Count = 0; // job 0 stands for all
    bool IsWorn = false;
    bool IsForTrying = false; // see ForTrying.h
};

class World {
public:
    // The folders of the client's content and of the server's tables. Throws when something is missing or wrong.
    World(const std::string& content, const std::string& own);

    std::map<int, JobKind> Jobs;
    std::map<int, ItemKind> Items;
    std::map<int, NpcKind> Npcs;
    std::map<int, MapKind> Maps;
    std::map<int, WarpKind> Warps;
    std::map<PlaceKey, DungeonKind> Dungeons;
    std::map<int, SkillKind> Skills;
    std::map<int, BuffKind> Buffs;
    double EffectOf(int buff, Effect effect) const; // how strong it is, in the unit of that Effect; 0 without it
    // the same for all of a character's buffs together, by number; when they end doesn't matter here
    double EffectOfAll(const std::map<int, int64_t>& buffs, Effect effect) const;
    std::map<int, QuestKind> Quests;
    std::map<int, LocalRequest> Requests;
    std::map<int, CashGoods> InCashShop;
    std::map<int, List<DrawOutcome>> Draws; // by group
    // The skills that a class knows from the start.
    List<int> FirstSkillsOf(int job) const;
    List<StartItem> StartItems;
    List<Gift> StartGifts; // in a mail for a new character
    int StartMap = 0;

    // A table of the client by its short name, such as "SoulFireInfo"; read once.
    const Table& ClientTable(const std::string& name) const;
    const Table& OwnTable(const std::string& name) const; // one of server/world, such as "gems"
    int KnownItem(int index) const; // gives the same number back; throws when there is no such item
    int Define(std::string_view key, int otherwise = 0) const; // a number of the client's table Define, if it is there
    // A reward in a row of such a table: the items for each class from this column on, and after them the count.
    QuestReward RewardIn(const Table::Row& row, int column) const;

    // Tables that only one feature needs are read by a type of that feature. Its constructor runs once, before anybody
    // plays:
    //
    //     struct Recipes {
    //         explicit Recipes(const World& world);
    //         std::map<int, RecipeKind> All;
    //     };
    //     server.world.Of<Recipes>().All
    template <typename Tables>
    const Tables& Of() const {
        return *static_cast<const Tables*>(ofFeatures[PlaceOf<Tables>].get());
    }

    int MaxLevel() const { return expNeeded.empty() ? 0 : expNeeded.rbegin()->first; }
    int64_t ExpNeeded(int level) const; // to rise from that level
    // The strongest common monster that somebody of this level can defeat; null when all are too strong.
    const NpcKind* PreyFor(int level) const;
    // the boss of the hunting ground where it lives; null when there is none
    const NpcKind* LordOf(const NpcKind& prey) const;

private:
    void ReadContent();
    void ReadJobs();
    void ReadStart();
    void ReadMonsters();
    void ReadQuests();
    void ReadRequests();
    void ReadMaps(const std::string& content);
    void ReadDungeons();
    std::map<int, NpcKind> HarderThere(const DungeonKind& dungeon) const;
    std::map<int, NpcKind> OnFloor(const DungeonKind& floor) const; // for floors of the tower

    using ReadForFeature = std::shared_ptr<const void> (*)(const World& world);
    static std::vector<ReadForFeature>& Readers();
    static size_t Add(ReadForFeature read);
    template <typename Tables>
    inline static const size_t PlaceOf = Add([](const World& world) -> std::shared_ptr<const void> {
        return std::make_shared<const Tables>(world);
    });
    std::vector<std::shared_ptr<const void>> ofFeatures;

    const Table& Read(const std::string& path) const;
    std::map<int, int64_t> expNeeded;
    std::string clientTables, ownTables; // their folders
    mutable std::map<std::string, std::shared_ptr<const Table>> read;
};

} // namespace Server
