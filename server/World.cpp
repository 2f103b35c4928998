#include "server/World.h"

#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/TextTools.h"
#include "engine/world/Tilemap.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Shops.h"
#include "protocol/enums/Tutorial.h"
#include "protocol/enums/World.h"
#include "server/StartSettings.h"
#include "server/Table.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
// Products and their sums, such as 20|+|8|*|3.
double ValueOf(const std::string& formula) {
    double sum = 0, product = 1;
    for (const std::string& token : Split(formula, "|"))
        if (token == "+")
            sum += std::exchange(product, 1);
        else if (token != "*")
            product *= std::atof(token.c_str());
    return sum + product;
}

// What a table names must exist.
auto& Known(auto& kinds, int index, const char* what) {
    auto found = kinds.find(index);
    if (found == kinds.end())
        throw std::runtime_error(fmt::format("A table names {} {}, which nobody knows", what, index));
    return found->second;
}

Power PowerOf(const Table::Row& row) {
    const std::string& name = row.Text("power");
    return name == "magic" ? Power::Magic : name == "ranged" ? Power::Ranged : Power::Melee;
}
} // namespace

int ItemKind::Stat(int option, int step) const {
    auto found = Stats.find(option);
    return found == Stats.end() ? 0 : found->second[std::min(step, found->second.Count() - 1)];
}

bool ItemKind::IsWeapon() const {
    return IsWorn && Place == static_cast<int>(ItemEquipPos_New::ITEM_POS_WEAPON);
}
int ItemKind::Teaches() const {
    return Is(ItemDetailType::Skill_Book) ? Special : 0;
}
int ItemKind::Buff() const {
    using enum ItemDetailType;
    return Is(Food) || Is(STATGAINER) || Is(Food_Make) || Is(STATGAINER_Make) || Is(AutoDecomposition) ? Special : 0;
}
int ItemKind::Stones() const {
    using enum ItemDetailType;
    return Is(EnchantStorn_Whepone) || Is(EquipDegrade) || Is(EnchantStorn_Ring) || Is(StatChange) ? Special : 0;
}

void NpcKind::TakeStrengthOf(const NpcKind& other) {
    ToldHp = Hp;
    Level = other.Level;
    Hp = other.Hp;
    Attack = other.Attack;
    Defence = other.Defence;
    MoreDefence = other.MoreDefence;
}

bool MapKind::IsWalkable(Spot at) const {
    if (!Tiles->CellBounds().Contains(at.X, at.Y)) return false;
    const Tile* tile = Tiles->TileAt(at.X, at.Y);
    return !tile || (tile->Name != "Block" && !Contains(tile->Name, "Fishing"));
}

static int AreaOf(const MapKind& map, Spot at) {
    constexpr int Column = 4; // areas
    return at.X / map.AreaSize * Column + at.Y / map.AreaSize;
}
bool MapKind::IsSafe(Spot at) const {
    return SafeAreas.contains(AreaOf(*this, at));
}
bool MapKind::IsDisputed(Spot at) const {
    return DisputedAreas.contains(AreaOf(*this, at));
}

bool MapKind::IsRing(Spot at) const {
    const Tile* tile = Tiles->TileAt(at.X, at.Y);
    return tile && tile->Name == "PVP";
}
bool MapKind::IsCourt(Spot at) const {
    const Tile* tile = Tiles->TileAt(at.X, at.Y);
    return tile && Contains(tile->Name, "Safe_TILE");
}

Spot MapKind::FreeSpotBeside(Spot at) const {
    // To the left of it first, where it isn't covered.
    for (int ring = 1; ring <= 10; ring++)
        for (int x = -ring; x <= ring; x++)
            for (int y = ring; y >= -ring; y--)
                if (const Spot spot{at.X + x, at.Y + y}; spot.StepsTo(at) == ring && IsWalkable(spot)) return spot;
    return at;
}

const MapKind::Exit* MapKind::ExitAt(Spot at) const {
    const Tile* tile = Tiles->TileAt(at.X, at.Y);
    if (!tile) return nullptr;
    for (const Exit& exit : Exits)
        if (exit.Tile == tile->Name) return &exit;
    return nullptr;
}

double World::Sum(const std::map<int, int64_t>& buffs, Effect effect) const {
    double sum = 0;
    for (const auto& [buff, end] : buffs) sum += Of(buff, effect);
    return sum;
}
double World::Of(int buff, Effect effect) const {
    const auto& effects = Buffs.at(buff).Effects;
    const auto found = effects.find(effect);
    return found == effects.end() ? 0 : found->second;
}

const Table& World::Read(const std::string& path) const {
    std::shared_ptr<const Table>& table = read[path];
    if (!table) table = std::make_shared<Table>(path);
    return *table;
}
const Table& World::ClientTable(const std::string& name) const {
    return Read(clientTables + "/Harvolen_" + name + ".txt");
}
const Table& World::OwnTable(const std::string& name) const {
    return Read(ownTables + "/" + name + ".txt");
}
int World::KnownItem(int index) const {
    return Known(Items, index, "item").Index;
}

std::vector<World::ReadForFeature>& World::Readers() {
    static std::vector<ReadForFeature> all;
    return all;
}
size_t World::Add(ReadForFeature read) {
    Readers().push_back(read);
    return Readers().size() - 1;
}

int World::Define(std::string_view key) const {
    for (const Table::Row& row : ClientTable("Define").Rows())
        if (row.Text("key") == key) return row.Int("value");
    return 0;
}

World::World(const std::string& content, const std::string& own) : clientTables(content + "/tables"), ownTables(own) {
    ReadContent();
    ReadMonsters();
    ReadMaps(content);
    ReadDungeons();
    ReadQuests();
    ReadRequests();

    ReadJobs();
    ReadStart();
    for (const ReadForFeature read : Readers()) ofFeatures.push_back(read(*this));
}

void World::ReadJobs() {
    for (const Table::Row& row : OwnTable("jobs").Rows()) {
        JobKind job;
        job.Attacks = PowerOf(row);
        job.Range = row.Int("range");
        job.Hp = row.Int("hp");
        job.Mp = row.Int("mp");
        job.Attack = row.Int("attack");
        job.Defence = row.Int("defence");
        job.HpUp = row.Int("hpUp");
        job.MpUp = row.Int("mpUp");
        job.AttackUp = row.Int("attackUp");
        job.DefenceUp = row.Int("defenceUp");
        job.Hits = row.Int("hits");
        job.Second = row.Int("second");
        job.OnBosses = row.Int("onBosses");
        Jobs[row.Int("job")] = job;
    }
}
void World::ReadStart() {
    for (const Table::Row& row : OwnTable("start").Rows()) {
        const ItemKind& item = Known(Items, row.Int("item"), "item");
        StartItems.Add({row.Int("job"), item.Index, row.Int("count"), row.Int("worn") == 1, row.Int("trying") == 1});
    }
    for (const Table::Row& row : OwnTable("gifts").Rows())
        StartGifts.Add({row.Int("kind"), row.Int("value"), row.Int("count")});
    StartSettings = MakeStartSettings();
}

// --- What clients know, too

static void ReadItems(World& world) {
    for (const Table::Row& row : world.ClientTable("ItemInfo").Rows()) {
        ItemKind item;
        item.Index = row.Int("index");
        item.Name = row.Text("name");
        item.IsWorn = row.Int("class") == 0;
        item.IsUsed = row.Int("class") == 1;
        item.Place = row.Int("place");
        item.Kind = row.Int("kind");
        item.Rank = row.Int("rank");
        item.Jobs = row.Int("jobs");
        item.Level = row.Int("level");
        item.Special = row.Int("special");
        for (int column = row.Place("stat1"); column < row.Place("stack"); column += 2)
            if (int option = row.Int(column); option != 0) item.Stats[option] = row.Ints(column + 1);
        item.MostInStack = std::max(1, row.Int("stack"));
        item.Weight = row.Int("weight");
        item.ReuseMs = row.Int("reuseMs");
        item.Seconds = row.Int("useLimit") != 0 ? row.Int("useTime") : 0;
        item.Price = row.Int("price");
        item.Group = row.Int("buffGroup");
        item.MainPotionFrom = row.Int("registerLevel");
        const int deals = row.Int("deals");
        item.IsSold = (deals & ItemDeal::Sell) != 0;
        item.IsTraded = (deals & ItemDeal::Trade) != 0;
        item.IsStored = (deals & ItemDeal::Store) != 0;
        item.IsTradedInWorld = (deals & ItemDeal::TradeInWorld) != 0;
        world.Items[item.Index] = std::move(item);
    }
    for (const Table::Row& row : world.ClientTable("SpecialItemCreationInfo").Rows())
        for (auto& [index, item] : world.Items)
            if (item.Kind == row.Int("kind") && item.Rank == row.Int("rank"))
                item.Born = (item.Born << 8 | static_cast<uint32_t>(row.Int("type"))) & 0xFFFFFF; // the last three
}
static void ReadNpcs(World& world) {
    for (const Table::Row& row : world.ClientTable("NPCInfo").Rows()) {
        NpcKind npc;
        npc.Index = row.Int("index");
        npc.Name = row.Text("name");
        constexpr int Peaceful = 0, Elite = 2, Boss = 5;
        npc.IsPeaceful = row.Int("type") == Peaceful;
        npc.IsBoss = row.Int("type") == Boss;
        npc.LooksLikeBoss = npc.IsBoss || (row.Int("type") == Elite && row.Int("bossBar") != 0);
        if (const int kind = row.Int("drops"); !npc.IsBoss && kind != npc.Index) npc.LeadsKind = kind;
        npc.Level = row.Int("level");
        npc.Hp = row.Int("hp");
        npc.WalkMs = row.Int("walkSpeed") * 10;
        npc.RunMs = row.Int("runSpeed") * 10;
        world.Npcs[npc.Index] = std::move(npc);
    }
}
static void ReadCashShop(World& world) {
    for (const Table::Row& row : world.ClientTable("CashStoreInfo").Rows()) {
        CashGoods& kind = world.InCashShop[row.Int("index")];
        constexpr int OfNobody = 0, OfHero = 3;
        kind.Price = row.Int("price");
        kind.Currency = row.Int("currency");
        kind.Mileage = row.Int("mileage");
        kind.Limit = row.Int("limitScope") == OfNobody ? 0 : row.Int("limit");
        kind.LimitLasts = CashGoods::Period{row.Int("limitPeriod")};
        kind.IsLimitOfHero = row.Int("limitScope") == OfHero;
        kind.IsOfBoosting = row.Int("boosting") == 1;
        kind.IsPass = GachaType{row.Int("kind")} == GachaType::PASS;
        if (kind.IsPass) continue;
        if (constexpr int plain = 0; row.Int("kind") != plain) {
            kind.Kind = row.Int("kind");
            kind.Draw = row.Int("product1");
            kind.Times = row.Int("count1");
            kind.MovesToServer = GachaType{row.Int("kind")} == GachaType::SERVER;
            continue;
        }
        for (int column = row.Place("product1"); column < row.Place("stores"); column += 2)
            if (row.Int(column) != 0) kind.Items[world.KnownItem(row.Int(column))] = row.Int(column + 1);
    }
    for (const Table::Row& row : world.ClientTable("GrowPackage").Rows())
        if (const auto goods = world.InCashShop.find(row.Int("goods")); goods != world.InCashShop.end())
            goods->second.HasSteps = true;
}
// And the states that skills and traps bring.
static void ReadBuffs(World& world) {
    for (const Table::Row& row : world.ClientTable("BuffInfo").Rows()) {
        BuffKind& buff = world.Buffs[row.Int("buff")];
        buff.Base = row.Int("base");
        buff.LastsMs = row.Int("milliseconds");
        buff.Chance = row.Int("probability");
        buff.CleanseLevel = row.Int("cleanse level");
        buff.State = e_StateModifiers{row.Int("state")};
        for (int column = row.Place("ability 1"); column < row.Place("milliseconds"); column += 2)
            if (row.Int(column) != 0) buff.Effects[Effect{row.Int(column)}] = ValueOf(row.Text(column + 1));
    }
    for (const Table::Row& row : world.ClientTable("SpecialSkillInfo").Rows()) {
        const int state = row.Int("state"), percent = row.Int("value1");
        if (world.Buffs.contains(state)) throw std::runtime_error(fmt::format("{} is a state and a buff", state));
        BuffKind& buff = world.Buffs[state];
        buff.Base = state;
        buff.LastsMs = row.Int("milliseconds");
        buff.CleanseLevel = 1;
        buff.State = e_StateModifiers{row.Int("modifier")};
        buff.IsState = true;
        std::map<Effect, double>& effects = buff.Effects;
        switch (buff.State) {
        case e_StateModifiers::Blind: effects[Effect::Blindness] = percent / 100.0; break;
        case e_StateModifiers::Stun: // some lie open meanwhile
        case e_StateModifiers::Curse: effects[Effect::Curse] = percent / 100.0; break;
        case e_StateModifiers::Slow: effects[Effect::Slowness] = 1 - percent / 100.0; break; // what is left of it
        case e_StateModifiers::Poison: effects[Effect::Poison] = percent; break;             // life, not percent
        default: break;
        }
    }
}
static void ReadSkills(World& world) {
    for (const Table::Row& row : world.ClientTable("SkillInfo").Rows()) {
        constexpr int Self = 2, Monster = 6, OtherOfParty = 7, Party = 8;
        // What a skill can do besides.
        constexpr int AroundUser = 2, AroundTarget = 3, Pushes = 24, Dashes = 28, Follows = 42;
        static const std::set known{Effect::Buff,          Effect::Damage,          Effect::GivesLife,
                                    Effect::GivesEnergy,   Effect::MostLife,        Effect::Cleanses,
                                    Effect::LifeFromItems, Effect::EnergyFromItems, Effect::HarmToBosses,
                                    Effect::HarmToOthers};
        const int buff = row.Int("buff"), target = row.Int("target");
        const Effect effect = buff != 0 && target == Self ? Effect::Buff : Effect{row.Int("effect 1")};
        if (!known.contains(effect)) continue;
        SkillKind& skill = world.Skills[row.Int("skill")];
        skill.Does = effect;
        skill.HelpsParty = target == OtherOfParty || target == Party;
        skill.IsForMonsters = target == Monster;
        skill.Jobs = row.Int("classes");
        skill.Grade = row.Int("grade");
        const auto besides = [&](int does) {
            for (const auto& [effect, formula] : {std::pair("effect 2", "formula 2"), {"effect 3", "formula 3"}})
                if (row.Int(effect) == does) return static_cast<int>(ValueOf(row.Text(formula)));
            return 0;
        };
        constexpr int Whole = 10'000; // clients read these as ten-thousandths
        const double power = ValueOf(row.Text("formula 1")) / (effect == Effect::HarmToOthers ? Whole : 1);
        skill.Levels.Add({.Power = power,
                          .Range = row.Int("range"),
                          .Mp = row.Int("energy"),
                          .PauseMs = row.Int("own cool"),
                          .Buff = buff,
                          .Dash = besides(Dashes),
                          .AroundUser = besides(AroundUser),
                          .AroundTarget = besides(AroundTarget),
                          .Follows = besides(Follows) / Whole,
                          .Push = besides(Pushes),
                          .PushMs = row.Int("time 2")});
    }
    for (const auto& [index, item] : world.Items)
        if (item.Teaches() != 0) Known(world.Skills, item.Teaches(), "skill");
}

void World::ReadContent() {
    ReadItems(*this);
    ReadNpcs(*this);
    for (const Table::Row& row : ClientTable("GachaRateInfo").Rows())
        Draws[row.Int("group")].Add({row.Int("outcome"), row.Int("probability")});
    ReadCashShop(*this);
    ReadBuffs(*this);
    ReadSkills(*this);
    for (const Table::Row& row : ClientTable("ExpInfo").Rows()) expNeeded[row.Int("level")] = row.Number("needed");
    for (const Table::Row& row : ClientTable("WarpInfo").Rows())
        Warps[row.Int("index")] = {row.Int("map"), row.Int("price"), {row.Int("x"), row.Int("y")}};
    for (const Table::Row& row : ClientTable("BossContents_Info").Rows())
        if (row.Int("local") == 0) {
            const std::array<int, 3> key{DungeonKind::ToBosses, row.Int("group"), 0};
            Dungeons[key] = {.Map = row.Int("boss"), .Key = key};
        }
}

void World::ReadMonsters() {
    for (const Table::Row& row : OwnTable("monsters").Rows()) {
        NpcKind& npc = Known(Npcs, row.Int("npc"), "npc");
        npc.IsMonster = true;
        npc.Attacks = PowerOf(row);
        npc.Attack = row.Int("attack");
        npc.Defence = row.Int("defence");
        npc.Exp = row.Int("exp");
        npc.Coins = row.Int("coins");
        npc.Sight = row.Int("sight");
        npc.AttackMs = row.Int("attackMs");
        npc.RespawnMs = row.Int("respawnSeconds") * 1000;
        npc.Buff = row.Int("buff");
        if (npc.Buff != 0) Known(Buffs, npc.Buff, "buff");
    }
    for (const Table::Row& row : OwnTable("drops").Rows()) {
        const ItemKind& item = Known(Items, row.Int("item"), "item");
        Known(Npcs, row.Int("npc"), "npc")
            .Drops.Add({item.Index, row.Int("percent"), row.Int("least"), row.Int("most")});
    }
}

static std::array<int, 7> OfJobs(const Table::Row& row, int column) {
    std::array<int, 7> values{};
    const List<int> parts = row.Ints(column);
    for (int i = 0; i < 7 && parts.Has(i); i++) values[static_cast<size_t>(i)] = parts[i];
    return values;
}
QuestReward World::RewardIn(const Table::Row& row, int column) const {
    const QuestReward reward{OfJobs(row, column), row.Int(column + 1)};
    for (int item : reward.Items)
        if (item != 0) KnownItem(item);
    return reward;
}

void World::ReadRequests() {
    constexpr int Collecting = 2;
    for (const Table::Row& row : ClientTable("LocalquestInfo").Rows()) {
        LocalRequest request;
        request.Index = row.Int("index");
        request.Region = row.Int(1); // its heading names the regions
        request.Level = row.Int("rank");
        request.IsCollecting = row.Int("kind") == Collecting;
        request.Npc = Known(Npcs, row.Int("target"), "character").Index;
        request.Amount = row.Int("amount");
        if (request.IsCollecting) request.Item = KnownItem(row.Int("item"));
        request.Warp = row.Int("warp");
        request.MoveCost = row.Int("moveCost");
        request.Exp = row.Int("exp");
        request.Coins = row.Int("coin");
        request.Reward = RewardIn(row, row.Place("items"));
        Requests[request.Index] = request;
    }
}

// Four rows without columns come first; they are the client's own business.
void World::ReadQuests() {
    for (const Table::Row& row : ClientTable("QuestInfo").Rows()) {
        if (row.Count() == 1) continue;
        QuestKind quest;
        quest.Index = row.Int("index");
        quest.Next = row.Int("next");
        quest.Type = static_cast<QuestType_New>(row.Int("kind"));
        for (int column = row.Place("goal1"); column < row.Place("dropItem"); column += 4)
            quest.Goals.Add({static_cast<Deed>(row.Int(column)), OfJobs(row, column + 1), row.Int(column + 3),
                             row.Int(column + 2)});
        quest.Map = row.Int("map");
        const List<int> place = row.Ints("place1");
        quest.Place = {place[0], place[1]};
        quest.MoveCost = row.Int("moveCost");
        for (int column : {row.Place("condition1"), row.Place("condition2")})
            quest.Conditions.Add({static_cast<QuestOfferConditionType>(row.Int(column)), row.Int(column + 1)});
        quest.Exp = row.Int("exp");
        quest.Coins = row.Int("coin");
        for (int column = row.Place("items1"); column < row.Place("power"); column += 2)
            if (const QuestReward reward = RewardIn(row, column); reward.Items[0] != 0) quest.Rewards.Add(reward);
        quest.DropItem = row.Int("dropItem");
        quest.DropPercent = row.Int("dropRate");
        quest.SaveWord = row.Int("saveWord");
        quest.SaveBit = row.Int("saveBit");
        quest.IsRepeatable = row.Int("again") == 1;
        quest.IsLinked = row.Int("link") == 1;
        for (int talk = 1; talk <= 6; talk++)
            if (row.Text(row.Place("action1") + talk - 1) != "0") quest.Talks.insert(talk);
        Quests[quest.Index] = std::move(quest);
    }
}

// What clients read of a map, too: how far one sees there, and where what may be done.
static void ReadRules(MapKind& map, const Json& rules) {
    if (rules["CameraSetting"].Text() == "BossRaid") map.View = Spot::WideView;
    const std::string type = rules["MapType"].Text();
    map.SavedIn = enum_CASH_ITEM_WARP_LIST_TYPE::NomarField;
    if (type == "WorldBangPa") map.SavedIn = enum_CASH_ITEM_WARP_LIST_TYPE::WorldBangPa;
    if (type == "TrainingCave") map.ReasonAgainstPotions = ENUM_ALL_ERROR_ITEM_USE_TRAINING_CAVE_NOT_POTION;
    if (type == "BossArea") {
        map.SavedIn = enum_CASH_ITEM_WARP_LIST_TYPE::BossArea;
        map.ReasonAgainstPotions = ENUM_ALL_ERROR_ITEM_USE_UNABLE_POTION_STATE;
    }
    map.AreaSize = rules["MapSize"].Text() == "Small_128" ? 128 : 256;
    const Json areas = rules["InnerMapInfo"];
    for (const std::string& area : areas.Names()) {
        map.IsForRiders = map.IsForRiders && areas[area]["Rideable"].Text() != "None";
        if (areas[area]["PVP"].Text() == "SafeGround") map.SafeAreas.insert(std::stoi(area));
        if (areas[area]["PVP"].Text() == "DisputeGround") map.DisputedAreas.insert(std::stoi(area));
    }
}
void World::ReadMaps(const std::string& content) {
    for (const Table::Row& row : OwnTable("maps").Rows()) {
        MapKind map;
        map.Index = row.Int("map");
        map.Name = row.Text("name");
        map.Start = {row.Int("startX"), row.Int("startY")};
        map.RevivalMap = row.Int("revivalMap");
        map.Tiles = std::make_shared<Tilemap>();
        const std::string tiles = fmt::format("{}/maps/Map_{:04}.txt", content, map.Index);
        if (!map.Tiles->Read(Files::Read(tiles).value_or(""))) throw std::runtime_error(tiles + " is no map");
        const std::string rules = fmt::format("{}/packs/map_info/MapInfo_{:04}.mapinfo", content, map.Index);
        ReadRules(map, Json::Parse(Files::Read(rules).value_or("")));
        if (StartMap == 0) StartMap = map.Index;
        Maps[map.Index] = std::move(map);
    }
    for (const Table::Row& row : OwnTable("exits").Rows()) {
        const MapKind& to = Known(Maps, row.Int("toMap"), "map");
        MapKind::Exit exit{row.Text("tile"), to.Index, {row.Int("toX"), row.Int("toY")}};
        Known(Maps, row.Int("map"), "map").Exits.Add(exit);
    }
    for (const Table::Row& row : OwnTable("places").Rows()) {
        Place place{row.Int("npc"), {row.Int("x"), row.Int("y")}, row.Int("radius"), row.Int("count")};
        if (row.Has("facing")) place.Facing = row.Int("facing");
        const NpcKind& npc = Known(Npcs, place.Npc, "npc");
        MapKind& map = Known(Maps, row.Int("map"), "map");
        if (!map.IsWalkable(place.At))
            throw std::runtime_error(fmt::format("{} would stand in a wall of {}", npc.Name, map.Name));
        map.Places.Add(place);
    }
}

List<int> World::SkillsOf(int job) const {
    List<int> known;
    for (const auto& [index, skill] : Skills)
        if (skill.IsUsed() && skill.Grade == 1 && skill.IsFor(job)) known.Add(index);
    return known;
}

const NpcKind* World::PreyFor(int level) const {
    const NpcKind* best = nullptr;
    for (const auto& [index, kind] : Npcs)
        if (kind.IsMonster && !kind.IsBoss && kind.ComesByItself() && kind.Level <= level &&
            (!best || kind.Level > best->Level))
            best = &kind;
    return best;
}
const NpcKind* World::LordOf(const NpcKind& prey) const {
    for (const auto& [index, map] : Maps) {
        if (std::ranges::find(map.Places, prey.Index, &Place::Npc) == map.Places.end()) continue;
        for (const Place& place : map.Places)
            if (const NpcKind& npc = Npcs.at(place.Npc); npc.IsBoss && npc.ComesByItself()) return &npc;
    }
    return nullptr;
}
int64_t World::ExpNeeded(int level) const {
    auto found = expNeeded.find(level);
    return found == expNeeded.end() ? std::numeric_limits<int64_t>::max() : found->second;
}

} // namespace Server
