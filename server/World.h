// What the server knows of the world before anybody plays (read in World_Content.cpp, World_Dungeons.cpp,
// World_Maps.cpp and World_Quests.cpp). Names, strength and prices of things come from the client's tables and maps, so
// that both sides agree. What only a server has to know comes from server/world.
#pragma once

#include "engine/Containers.h"
#include "protocol/ViewDistance.h"
#include "server/Table.h"
#include "server/social/Letter.h"

class Tilemap;
enum class QuestOfferConditionType : int32_t;
enum class QuestType_New : int32_t;
enum class enum_RequestProcess : int32_t;
enum class Enum_DungeonType : int32_t;
enum class ItemDetailType : int32_t;
enum class enum_CASH_ITEM_WARP_LIST_TYPE : int32_t;
enum class e_StateModifiers : int32_t;

namespace Server {

struct Spot {
    int X = 0, Y = 0;
    bool operator==(const Spot&) const = default;
    // How many steps it takes to get there, when a diagonal step counts as one.
    int StepsTo(Spot other) const { return std::max(std::abs(X - other.X), std::abs(Y - other.Y)); }
    Spot StepCloserTo(Spot goal) const { // the same spot when it is at the goal
        return {X + (goal.X > X) - (goal.X < X), Y + (goal.Y > Y) - (goal.Y < Y)};
    }
    // Whether a client shows what is at the other spot. It shows everything up to `view` tiles away, where a diagonal
    // step counts as two, and forgets the rest.
    bool Sees(Spot other, int view = View) const {
        return std::abs(X + Y - other.X - other.Y) <= view && std::abs(X - Y - other.X + other.Y) <= view;
    }
    static constexpr int View = ViewDistance::Usual;

    // Packed as in records that tell where people far away are, for the client's maps.
    uint32_t OnMap() const { return static_cast<uint32_t>(X | Y << 10); }
    uint32_t Packed() const { return static_cast<uint32_t>(X) << 16 | static_cast<uint16_t>(Y); }
    static Spot Of(uint32_t packed) { return {static_cast<int>(packed >> 16), static_cast<int>(packed & 0xFFFF)}; }
};

// Attack and defence come in three families; the numbers are their places in the stat block.
enum class Power { Melee = 0, Ranged = 1, Magic = 2 };

// What a goal of a quest asks for, with the numbers of the client's table.
enum class Deed {
    Arrive = 1,
    Talk = 2,
    Kill = 3,
    Use = 4,
    Get = 5,
    Wear = 6,
    Enhance = 7,
    Buy = 8,
    Sell = 9,
    Level = 10,
    WinPlace = 11,
    ClearArea = 16,
    Cast = 17,
    AutoPotions = 19,
    LearnSkill = 20,
    AutoSkill = 21,
    WearEightStone = 22,
    ReachLevel = 23
};

struct JobKind {
    Power Attacks = Power::Melee;
    int Range = 0;
    int Hp = 0, Mp = 0, Attack = 0, Defence = 0; // at level 1
    int HpUp = 0, MpUp = 0, AttackUp = 0, DefenceUp = 0;
    int Hits = 1;   // how often one swing hits
    int Second = 0; // the percent of a hit that its second hand adds
    // percent of its damage to bosses: more for classes that have to come close and so strike less often
    int OnBosses = 100;
};

// Whether a class is in `classes`, which has a bit for each as the tables do. False for a number that no class has,
// since clients may ask for any.
constexpr bool HasClass(int classes, int job) {
    constexpr int Most = 31;
    return job >= 1 && job <= Most && (classes >> (job - 1) & 1) != 0;
}

struct ItemKind {
    int Index = 0;
    std::string Name;
    bool IsWorn = false, IsUsed = false;
    int Place = 0, Kind = 0, Rank = 0; // ItemEquipPos_New, ItemDetailType, enum_ItemRank_Harvolen
    int Jobs = 0, Level = 0, MostInStack = 1, ReuseMs = 0;
    int Weight = 0;
    int Special = 0; // by Kind, the number of what it leads to: a skill, a buff, stones, a draw, a request or a package
    int Price = 0;   // what a store pays for it
    int Seconds = 0; // how long the item lasts; 0: for ever
    uint32_t Born = 0;      // up to three options that it always has, eight bits for each
    int Group = 0;          // a new buff takes the place of one from an item of the same group; 0 none
    int MainPotionFrom = 0; // the level from which it can lie in the slot for potions, beside the bar
    bool IsSold = false, IsStored = false, IsTraded = false, IsTradedInWorld = false;
    std::map<int, List<int>> Stats; // by Item_Option: the value at each enhancement
    int Stat(int option, int step = 0) const;

    bool IsFor(int job) const { return HasClass(Jobs, job); }
    bool Is(ItemDetailType kind) const { return Kind == static_cast<int>(kind); }
    bool IsWeapon() const;
    int Teaches() const; // the skill that a book teaches; 0 for other things, which holds for the next two as well
    int Buff() const;    // the buff that eating it brings
    int Stones() const;  // the group of a stone that enhances, or that exchanges options
};

struct DrawOutcome {
    int Index = 0, Chance = 0; // Index: in the table of its kind; Chance: out of a million
};

// Something in the cash shop. What is paid for outside of the game has neither items nor a draw.
struct CashGoods {
    int Price = 0, Currency = 0, Mileage = 0; // Currency: a GoodsType_Shop
    int Limit = 0;              // how often it can be bought within the time LimitLasts; 0: any number of times
    std::map<int, int> Items;   // how many of each
    int Kind = 0;               // GachaType of what is drawn
    int Draw = 0, Times = 0;    // a group of draws, and how often it is drawn from
    bool IsPass = false;        // opens a grade of a season pass
    bool MovesToServer = false; // moves the character to the server of the list that the buyer chooses
    bool HasSteps = false;      // hands out its items step by step as levels are reached; see events/OlderEvents.cpp
    enum Period : int { ForEver, Month, Week, Day } LimitLasts = ForEver; // numbered as in the client's table
    bool IsLimitOfHero = false; // the limit counts for each character, not for the account
    bool IsOfBoosting = false;  // is sold only on servers where characters grow faster
};

// What skills do and buffs change, by the client's numbers; the server knows no others.
enum class Effect {
    Buff = 0, // the skill puts a buff on its user
    Damage = 1,
    MeleeAttack = 4,
    RangedAttack = 5,
    MagicAttack = 6,
    MeleeDefence = 7,
    RangedDefence = 8,
    MagicDefence = 9,
    Speed = 11, // compared to the usual speed: 0.1 is a tenth more; the same for AttackSpeed and Slowness
    GivesLife = 12,
    GivesEnergy = 13,
    MostLife = 20,
    AttackSpeed = 22,
    Slowness = 26,
    Poison = 30, // the life lost each second
    Shield = 35, // damage that it takes in place of its bearer
    Cleanses = 44,
    LifeFromItems = 55,   // potions give more life for each point of charm
    EnergyFromItems = 56, // the same for magic
    Exp = 64,             // percent more
    Coins = 65,           // percent more
    Blindness = 72,       // how many more blows miss: 0.1 is a tenth
    Curse = 73,           // how much more each blow hurts: 0.1 is a tenth
    Drops = 107,          // percent more
    HarmToBosses = 108,   // how much more blows hurt bosses; whoever raises this skill can't raise the next one
    HarmToOthers = 109
};

struct SkillKind {
    Effect Does = Effect::Damage;
    bool HelpsParty = false;    // false: it helps only its user
    bool IsForMonsters = false; // it hits no players
    int Jobs = 0;               // a bit for each class
    bool IsFor(int job) const { return HasClass(Jobs, job); }
    int Grade = 0; // skills of grade 1 are known from the start; books teach the others
    struct Level {
        double Power = 0; // damage on top of a plain blow; of other skills the strength of their effect
        int Range = 0, Mp = 0, PauseMs = 0;
        int Buff = 0;                         // that it puts on its user, or by chance on whom it hits
        int Dash = 0;                         // how many tiles it carries its user to the target
        int AroundUser = 0, AroundTarget = 0; // tiles within which it hits other monsters, too
        int Follows = 0;                      // how many quick blows follow it
        int Push = 0, PushMs = 0;             // the next blow pushes a monster so many tiles, if it comes in that time
    };
    List<Level> Levels; // from level 1 on

    bool IsWay() const { return Does == Effect::HarmToBosses || Does == Effect::HarmToOthers; }
    bool IsUsed() const {
        return Does != Effect::MostLife && Does != Effect::LifeFromItems && Does != Effect::EnergyFromItems && !IsWay();
    }
    bool HealsOthers() const { return Does == Effect::GivesLife && HelpsParty; }
    const Level& At(int level) const { return Levels[level - 1]; }
};

struct BuffKind {
    int Base = 0; // the number that all levels of a buff share
    int LastsMs = 0;
    int Chance = 0;       // how likely a hit brings it, out of 1,000,000,000
    int CleanseLevel = 0; // the level from which a cleansing skill takes it away; 0: none does
    std::map<Effect, double> Effects;
    e_StateModifiers State{}; // such as a stun; most buffs have none
    bool IsState = false;     // the buff is nothing but a state, which clients are told in a message of its own
};

struct Drop {
    int Item = 0, Percent = 0, Least = 0, Most = 0;
};

// Something that can be chosen from a box.
struct Choice {
    int Item = 0, Count = 0;
};

struct NpcKind {
    int Index = 0;
    std::string Name;
    int Level = 0, Hp = 0;
    int WalkMs = 0, RunMs = 0; // for one tile
    bool IsPeaceful = false;   // one of the people of a map, who are never attacked
    // --- Only monsters have these
    bool IsMonster = false, IsBoss = false;
    bool LooksLikeBoss = false; // players see its life in the bar for bosses; buildings have no such bar
    Power Attacks = Power::Melee;
    int Attack = 0, Defence = 0, Exp = 0, Coins = 0;
    std::array<int, 3> MoreDefence{}; // against blows of each power
    int DefenceAgainst(Power blows) const { return Defence + MoreDefence[static_cast<size_t>(blows)]; }
    int Sight = 0; // it attacks players who come so near, in tiles; 0: it attacks nobody first
    int AttackMs = 0, RespawnMs = 0;
    bool ComesByItself() const { return RespawnMs > 0; } // others are called by something
    int Buff = 0;                                        // a harmful buff that its blows can leave
    int ToldHp = 0;    // on harder floors: the whole life that clients know of; 0: they know Hp
    int Step = 0;      // which step of a raid it belongs to; it knows more moves on each; 0 elsewhere
    int LeadsKind = 0; // the kind of monsters that it leads: quests count it as one of them; 0 none
    // Visitors, who come to a hunting ground for a while (field/Encounters.h), are as strong as the monsters there.
    const NpcKind* Like = nullptr; // the monster that a visitor is as strong as; null for everybody else
    bool IsVisitor() const { return Like != nullptr; }
    List<Drop> Drops;
    void TakeStrengthOf(const NpcKind& other); // clients still take it to have its own life
};

struct Place {
    int Npc = 0;
    Spot At;
    int Radius = 0, Count = 0;
    int Facing = 4; // as clients have it; 4 looks at the viewer
};

struct MapKind {
    int Index = 0;
    std::string Name;
    Spot Start;
    int RevivalMap = 0;
    bool IsForRiders = true;
    int View = Spot::View;
    std::shared_ptr<Tilemap> Tiles;
    List<Place> Places;
    struct Exit {
        std::string Tile;
        int Map = 0;
        Spot To;
    };
    List<Exit> Exits;
    int AreaSize = 0;                        // in tiles; each area has its own rules
    enum_CASH_ITEM_WARP_LIST_TYPE SavedIn{}; // the list that keeps the places which players save there
    int ReasonAgainstPotions = 0;            // the error code where potions can't be drunk, else SUCCESS
    std::set<int> SafeAreas, DisputedAreas;

    bool IsWalkable(Spot at) const;
    bool IsSafe(Spot at) const;     // players can't attack each other there, except in a ring
    bool IsRing(Spot at) const;     // players fight there, and lose nothing by it
    bool IsCourt(Spot at) const;    // the court of a castle, where nobody strikes or is struck
    bool IsDisputed(Spot at) const; // the factions fight for it; players of one faction don't fight each other there
    Spot FreeSpotBeside(Spot at) const; // a free tile near it; the spot itself when there is none
    const Exit* ExitAt(Spot at) const;  // null where there is none
};

struct WarpKind {
    int Map = 0, Price = 0;
    Spot To;
};

// A place that is entered for a while: a floor of a dungeon, a raid, a castle's yard.
struct DungeonKind {
    Enum_DungeonType Type{};
    int Map = 0, Level = 0, Price = 0; // Level: the lowest that may enter; Price: in coins
    int Seconds = 0;                   // how long a visit lasts; 0: for ever
    List<Choice> Rewards;              // for who wins
    List<int> DropLists;               // numbers of the client's table: what monsters there leave on top of the usual
    int Kills = 0;                     // how many kills win the visit; 0: kills can't win it
    int ExitSeconds = 0;               // how long players can stay after its end
    int Entries = 0;                   // how often a day somebody can enter; 0: as often as he likes
    int Minutes = 0;                   // a victory also pays as much as so many minutes of hunting
    // by the usual monster, the one that is met in its place; such a floor has its own copy of the map
    std::map<int, NpcKind> Harder;
    std::array<int, 3> Key{}; // no other place has this: the way in, a number and a floor
    int WayIn() const { return Key[0]; }
    int Number() const { return Key[1]; } // by which its client knows the place
    int Floor() const { return Key[2]; }
    const NpcKind& Met(const NpcKind& usual) const {
        const auto found = Harder.find(usual.Index);
        return found == Harder.end() ? usual : found->second;
    }

    enum Way { // as numbered in world/dungeons.txt; only ToBosses comes from the client's table of bosses
        Window = 0,
        Daily = 1,
        Party = 2,
        Tower = 3,
        ClanRaid = 6,
        BossRaid = 8,
        ClanDungeon = 11,
        Yard = 12,
        Battle = 13,
        War = 14,
        ToBosses = 15
    };
};

struct QuestGoal {
    Deed Type{};
    std::array<int, 7> Targets{}; // by job: who, what or where
    int Amount = 0;
    int Detail = 0; // the table's other number, whose meaning depends on Type; the following functions show it

    int TargetFor(int job) const { return Targets.at(static_cast<size_t>(job - 1)); }
    int Holder() const { return Type == Deed::Get ? Detail : 0; } // the monster that has the wanted item
    // how many tiles from the quest's place the item works; 0: everywhere
    int Within() const { return Type == Deed::Use ? Detail : 0; }
    // this talk only counts after all others of the quest
    bool ComesLast() const { return Type == Deed::Talk && Detail != 0; }
};
struct QuestReward {
    std::array<int, 7> Items{}; // by job; 0 nothing
    int Count = 0;
    int For(int job) const { return Items.at(static_cast<size_t>(job - 1)); }
};
struct QuestKind {
    int Index = 0, Next = 0;
    QuestType_New Type{};
    List<QuestGoal> Goals;
    List<std::pair<QuestOfferConditionType, int>> Conditions;
    int Map = 0, MoveCost = 0; // Map: where the quest leads; MoveCost: the price of being brought there
    Spot Place;
    int64_t Exp = 0, Coins = 0;
    List<QuestReward> Rewards;
    int DropItem = 0, DropPercent = 0; // an item that monsters leave only for players with this quest, and how likely
    int SaveWord = 0, SaveBit = 0;     // the bit by which the client knows that the quest is done
    bool IsRepeatable = false;
    bool IsLinked = false; // it belongs to a chain: Next follows at once, and the last quest pays for all
    // numbers of talks that open by themselves: 1 to 5 halfway to that goal, 6 when the quest begins
    std::set<int> Talks;
};

// A request of a region's board.
struct LocalRequest {
    int Index = 0, Region = 0, Level = 0; // offered from that level on
    bool IsCollecting = false;            // counts the item instead of the kills
    int Npc = 0, Item = 0, Amount = 0;
    int Warp = 0, MoveCost = 0;
    int64_t Exp = 0, Coins = 0;
    QuestReward Reward;
};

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
    std::map<std::array<int, 3>, DungeonKind> Dungeons; // by the way in, number and floor
    std::map<int, SkillKind> Skills;
    std::map<int, BuffKind> Buffs;
    double Of(int buff, Effect effect) const;                             // 0 without that effect
    double Sum(const std::map<int, int64_t>& buffs, Effect effect) const; // the sum over all these buffs
    std::map<int, QuestKind> Quests;
    std::map<int, LocalRequest> Requests;
    std::map<int, CashGoods> InCashShop;
    std::map<int, List<DrawOutcome>> Draws; // by group
    // The skills that a class knows from the start.
    List<int> SkillsOf(int job) const;
    List<StartItem> StartItems;
    List<uint32_t> StartSettings; // the bits of the client's settings, for players who haven't chosen their own yet
    List<Gift> StartGifts;        // in a mail for a new character
    int StartMap = 0;

    // A table of the client by its short name, such as "SoulFireInfo"; read once.
    const Table& ClientTable(const std::string& name) const;
    const Table& OwnTable(const std::string& name) const; // one of server/world, such as "gems"
    int KnownItem(int index) const;         // gives the same number back; throws when there is no such item
    int Define(std::string_view key) const; // a number of the client's table Define; 0 when it has none of this name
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
    // bossLife: in percent; 0: as usual
    std::map<int, NpcKind> HarderThere(const DungeonKind& dungeon, int bossLife) const;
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
