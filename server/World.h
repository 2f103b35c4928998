// What the server knows of the world before anybody plays. Names, strength and prices of things come from the client's
// tables and its maps, so that both sides agree; what only a server knows stands in server/world.
#pragma once

#include "engine/Containers.h"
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
    // Tiles apart when diagonal steps count as one.
    int StepsTo(Spot other) const { return std::max(std::abs(X - other.X), std::abs(Y - other.Y)); }
    Spot StepCloserTo(Spot goal) const { // itself once it is there
        return {X + (goal.X > X) - (goal.X < X), Y + (goal.Y > Y) - (goal.Y < Y)};
    }
    // The client shows what lies in a square of this half-size that stands on its corner, and forgets the rest.
    bool Sees(Spot other, int view = View) const {
        return std::abs(X + Y - other.X - other.Y) <= view && std::abs(X - Y - other.X + other.Y) <= view;
    }
    static constexpr int View = 16, WideView = 48;

    // As records of people far away have it, for the client's maps.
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
    int Hits = 1;       // of one swing
    int Second = 0;     // the percent of a hit that its second hand adds
    int OnBosses = 100; // percent: bosses feel more of it where somebody has to come close and so strikes less often
};

// Whether a class is among those of a table, which has a bit for each. Clients may ask for one that there isn't.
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
    int Special = 0;        // what it leads to, by its kind: one of those below, a draw, a request, a package
    int Price = 0;          // what a store pays for it
    int Seconds = 0;        // of its life; 0 without end
    uint32_t Born = 0;      // the options that it always has, eight bits for each
    int Group = 0;          // of its buff: another one of the same group takes its place; 0 none
    int MainPotionFrom = 0; // the level from which it can lie in the slot for potions, beside the bar
    bool IsSold = false, IsStored = false, IsTraded = false, IsTradedInWorld = false;
    std::map<int, List<int>> Stats; // by Item_Option: the value at each enhancement
    int Stat(int option, int step = 0) const;

    bool IsFor(int job) const { return HasClass(Jobs, job); }
    bool Is(ItemDetailType kind) const { return Kind == static_cast<int>(kind); }
    bool IsWeapon() const;
    int Teaches() const; // the skill of a book; 0 for other things, here and below
    int Buff() const;    // that it puts on who eats it
    int Stones() const;  // the group of a stone that enhances, or that exchanges options
};

struct DrawOutcome {
    int Index = 0, Chance = 0; // in the table of its kind; parts of a million
};

// What the cash shop sells. What is paid outside has neither items nor a draw.
struct CashGoods {
    int Price = 0, Currency = 0, Mileage = 0; // GoodsType_Shop
    int Limit = 0;                            // how often it is sold within a period; 0 without end
    std::map<int, int> Items;                 // how many of each
    int Kind = 0;                             // GachaType of what is drawn
    int Draw = 0, Times = 0;                  // a group of draws, and how often it is drawn from
    bool IsPass = false;                      // opens a grade of a season pass
    bool MovesToServer = false;               // the character, to the one that is asked for
    bool HasSteps = false;                    // brings its things with the levels, on a page of the events
    enum Period : int { ForEver, Month, Week, Day } LimitLasts = ForEver; // as the client's table has it
    bool IsLimitOfHero = false;                                           // counted for each character, not account
    bool IsOfBoosting = false;                                            // sold on such servers only
};

// What skills do and buffs change, by the client's numbers; the server knows no others.
enum class Effect {
    Buff = 0, // of a skill that puts one on its user
    Damage = 1,
    MeleeAttack = 4,
    RangedAttack = 5,
    MagicAttack = 6,
    MeleeDefence = 7,
    RangedDefence = 8,
    MagicDefence = 9,
    Speed = 11, // as a part of the usual one, like AttackSpeed and Slowness
    GivesLife = 12,
    GivesEnergy = 13,
    MostLife = 20,
    AttackSpeed = 22,
    Slowness = 26,
    Poison = 30, // life that each second takes
    Shield = 35, // damage that it takes in place of its bearer
    Cleanses = 44,
    LifeFromItems = 55,   // more of it for each point of charm
    EnergyFromItems = 56, // the same
    Exp = 64,             // percent more
    Coins = 65,           // percent more
    Blindness = 72,       // the part of blows that miss besides
    Curse = 73,           // the part by which each blow hurts more
    Drops = 107,          // percent more
    HarmToBosses = 108,   // the part by which blows harm them more; who raises it can't raise the next one
    HarmToOthers = 109
};

struct SkillKind {
    Effect Does = Effect::Damage;
    bool HelpsParty = false;    // or else only its user
    bool IsForMonsters = false; // it hits no players
    int Jobs = 0;               // bits
    bool IsFor(int job) const { return HasClass(Jobs, job); }
    int Grade = 0; // those of the first are known from the start; books teach the others
    struct Level {
        double Power = 0; // damage on top of a plain blow; of other skills the strength of their effect
        int Range = 0, Mp = 0, PauseMs = 0;
        int Buff = 0;                         // that it puts on its user, or by chance on whom it hits
        int Dash = 0;                         // tiles that it carries its user to the target
        int AroundUser = 0, AroundTarget = 0; // tiles within which it hits other monsters, too
        int Follows = 0;                      // quick blows after it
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
    int Base = 0; // all levels of a buff have the same
    int LastsMs = 0;
    int Chance = 0;       // after a hit, in parts of 1,000,000,000
    int CleanseLevel = 0; // from which on a cleansing skill takes it away; 0 none does
    std::map<Effect, double> Effects;
    e_StateModifiers State{}; // such as a stun; most leave their bearers as they were
    bool IsState = false;     // it does nothing else, and clients hear of it by a message of its own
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
    bool IsPeaceful = false;   // nobody fights or works on it
    // --- Only of monsters
    bool IsMonster = false, IsBoss = false;
    bool LooksLikeBoss = false; // to players, by the bar of its life; buildings don't
    Power Attacks = Power::Melee;
    int Attack = 0, Defence = 0, Exp = 0, Coins = 0;
    std::array<int, 3> MoreDefence{}; // against blows of each power
    int DefenceAgainst(Power blows) const { return Defence + MoreDefence[static_cast<size_t>(blows)]; }
    int Sight = 0; // attacks whoever comes as near; 0 leaves everybody in peace
    int AttackMs = 0, RespawnMs = 0;
    bool ComesByItself() const { return RespawnMs > 0; } // others are called
    int Buff = 0;                                        // a bad one that its blows can bring
    int ToldHp = 0;    // on harder floors: what clients believe to be its whole life; 0 Hp itself
    int Step = 0;      // of the raid where it is met: each teaches it something; 0 elsewhere
    int LeadsKind = 0; // the kind whose leader it is: quests count it as one of them; 0 none
    // Who only comes for a while (server/field/Encounters.h) is as strong as those that are hunted there.
    const NpcKind* Like = nullptr; // whom he is as strong as; null for everybody else
    bool IsVisitor() const { return Like != nullptr; }
    List<Drop> Drops;
    void TakeStrengthOf(const NpcKind& other); // while clients believe that it has the life that it had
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
    enum_CASH_ITEM_WARP_LIST_TYPE SavedIn{}; // the list that its saved places are in
    int ReasonAgainstPotions = 0;            // SUCCESS where they can be drunk
    std::set<int> SafeAreas, DisputedAreas;

    bool IsWalkable(Spot at) const;
    bool IsSafe(Spot at) const;         // from other players, but in a ring
    bool IsRing(Spot at) const;         // players fight there, and lose nothing by it
    bool IsCourt(Spot at) const;        // of a castle, where nobody strikes or is struck
    bool IsDisputed(Spot at) const;     // between the factions, which keep together there
    Spot FreeSpotBeside(Spot at) const; // the same when all around it is a wall
    const Exit* ExitAt(Spot at) const;  // null where there is none
};

struct WarpKind {
    int Map = 0, Price = 0;
    Spot To;
};

// A place that is entered for a while: a floor of a dungeon, a raid, a castle's yard.
struct DungeonKind {
    Enum_DungeonType Type{};
    int Map = 0, Level = 0, Price = 0; // the least level, and coins
    int Seconds = 0;                   // until it ends; 0 never
    List<Choice> Rewards;              // for who wins
    List<int> DropLists;               // of the client's table: what monsters leave there besides
    int Kills = 0;                     // after which it is won; 0: it can't be
    int ExitSeconds = 0;               // between its end and the way home
    int Entries = 0;                   // a day; 0 as many as anybody likes
    int Minutes = 0;                   // of hunting, which a victory pays besides
    std::map<int, NpcKind> Harder;     // who is met there in place of whom; such a floor has a map of its own
    std::array<int, 3> Key{};          // its own among all: the way in, a number and a floor
    int WayIn() const { return Key[0]; }
    int Number() const { return Key[1]; } // by which its client knows the place
    int Floor() const { return Key[2]; }
    const NpcKind& Met(const NpcKind& usual) const {
        const auto found = Harder.find(usual.Index);
        return found == Harder.end() ? usual : found->second;
    }

    enum Way { // as world/dungeons.txt names them, and one that only the client's table of bosses tells of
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
    int Detail = 0; // the table's other number, which says another thing of each deed:

    int TargetFor(int job) const { return Targets.at(static_cast<size_t>(job - 1)); }
    int Holder() const { return Type == Deed::Get ? Detail : 0; } // who has what is to be got
    int Within() const { return Type == Deed::Use ? Detail : 0; } // tiles of the quest's place; 0: it works anywhere
    bool ComesLast() const { return Type == Deed::Talk && Detail != 0; } // he only gives in when all others have spoken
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
    int Map = 0, MoveCost = 0; // where it leads
    Spot Place;
    int64_t Exp = 0, Coins = 0;
    List<QuestReward> Rewards;
    int DropItem = 0, DropPercent = 0; // what only those have who want it for this quest
    int SaveWord = 0, SaveBit = 0;     // tell the client that it is done
    bool IsRepeatable = false;
    bool IsLinked = false; // Next follows at once, and the last one of the chain pays for all
    std::set<int> Talks;   // that come up by themselves: 1 to 5 halfway to that goal, 6 as it begins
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
    double Sum(const std::map<int, int64_t>& buffs, Effect effect) const; // of all that lie on somebody
    std::map<int, QuestKind> Quests;
    std::map<int, LocalRequest> Requests;
    std::map<int, CashGoods> InCashShop;
    std::map<int, List<DrawOutcome>> Draws; // by group
    // What a class can do from the start.
    List<int> SkillsOf(int job) const;
    List<StartItem> StartItems;
    List<uint32_t> StartSettings; // the client's settings words, for who hasn't chosen yet
    List<Gift> StartGifts;        // in a mail for a new character
    int StartMap = 0;

    // A table of the client by its short name, such as "SoulFireInfo"; read once.
    const Table& ClientTable(const std::string& name) const;
    const Table& OwnTable(const std::string& name) const; // one of server/world, such as "gems"
    int KnownItem(int index) const;                       // the same; throws when a table names one that nobody knows
    int Define(std::string_view key) const;               // a number of the client's; 0 without one
    // Out of such a table: the items by class, and behind them how many.
    QuestReward RewardIn(const Table::Row& row, int column) const;

    // What only one feature asks is read by a type of its own, and here once, before anybody plays:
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
    // The strongest common monster that somebody of that level can fell; null below all of them.
    const NpcKind* PreyFor(int level) const;
    const NpcKind* LordOf(const NpcKind& prey) const; // the boss of its ground; null without one

private:
    void ReadContent();
    void ReadJobs();
    void ReadStart();
    void ReadMonsters();
    void ReadQuests();
    void ReadRequests();
    void ReadMaps(const std::string& content);
    void ReadDungeons();
    std::map<int, NpcKind> HarderThere(const DungeonKind& dungeon, int bossLife) const; // in percent; 0 the usual
    std::map<int, NpcKind> OnFloor(const DungeonKind& floor) const;                     // of the tower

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
