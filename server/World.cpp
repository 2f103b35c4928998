#include "server/World.h"

#include "game/enums/Dungeons.h"
#include "game/enums/Shops.h"

#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/TextTools.h"
#include "engine/world/Tilemap.h"
#include "game/enums/Items.h"
#include "server/Table.h"
#include "server/shops/HuntingTokens.h"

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
template <typename Kind>
Kind& Known(std::map<int, Kind>& kinds, int index, const char* what) {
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

bool MapKind::IsWalkable(Spot at) const {
    if (!Tiles->CellBounds().Contains(at.X, at.Y)) return false;
    const Tile* tile = Tiles->TileAt(at.X, at.Y);
    return !tile || (tile->Name != "Block" && !Contains(tile->Name, "Fishing"));
}

bool MapKind::IsSafe(Spot at) const {
    constexpr int Column = 4; // areas
    return SafeAreas.contains(at.X / AreaSize * Column + at.Y / AreaSize);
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

const Table& World::ClientTable(const std::string& name) const {
    std::shared_ptr<const Table>& table = read[name];
    if (!table) table = std::make_shared<Table>(clientTables + "/Harvolen_" + name + ".txt");
    return *table;
}

int World::Define(std::string_view key) const {
    for (const Table::Row& row : ClientTable("Define").Rows())
        if (row.Text(0) == key) return row.Int(1);
    return 0;
}

World::World(const std::string& content, const std::string& own) : clientTables(content + "/tables") {
    ReadContent(content + "/tables");
    ReadStones(content + "/tables");
    ReadGems(content + "/tables", own);
    ReadEmblems(content + "/tables");
    ReadRecipes(content + "/tables/Harvolen_ItemMakeInfo.txt");
    ReadMonsters(own);
    ReadMaps(content, own);
    ReadDungeons(own);
    ReadQuests(content + "/tables/Harvolen_QuestInfo.txt");
    ReadRequests(content + "/tables");
    ReadMissions(content + "/tables/Harvolen_MissionInfo.txt");
    ReadGuide(content + "/tables/Harvolen_GuideMissionInfo.txt");

    for (const Table jobs(own + "/jobs.txt"); const Table::Row& row : jobs.Rows()) {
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
        Jobs[row.Int("job")] = job;
    }
    for (const Table start(own + "/start.txt"); const Table::Row& row : start.Rows()) {
        const ItemKind& item = Known(Items, row.Int("item"), "item");
        StartItems.Add({row.Int("job"), item.Index, row.Int("count"), row.Int("worn") == 1});
    }
    for (const Table gifts(own + "/gifts.txt"); const Table::Row& row : gifts.Rows())
        StartGifts.Add({row.Int("kind"), row.Int("value"), row.Int("count")});
    // Codes stay here, where no client can read them; their feature finds them like any other table.
    read["Coupons"] = std::make_shared<const Table>(own + "/coupons.txt");
    for (const Table::Row& row : read["Coupons"]->Rows()) Known(Items, row.Int("item"), "item");
    StartSettings = List<uint32_t>::Sized(8);
    for (const Table settings(own + "/settings.txt"); const Table::Row& row : settings.Rows())
        StartSettings[row.Int("word")] |= static_cast<uint32_t>(row.Int("value")) << row.Int("bit");
}

void World::ReadContent(const std::string& folder) {
    for (const Table items(folder + "/Harvolen_ItemInfo.txt"); const Table::Row& row : items.Rows()) {
        ItemKind item;
        item.Index = row.Int(0);
        item.Name = row.Text(1);
        item.IsWorn = row.Int(3) == 0;
        item.IsUsed = row.Int(3) == 1;
        item.Place = row.Int(4);
        item.Kind = row.Int(6);
        item.Rank = row.Int(7);
        item.Jobs = row.Int(10);
        item.Level = row.Int(11);
        for (int column = 14; column < 30; column += 2)
            if (int option = row.Int(column); option != 0)
                for (const std::string& value : Split(row.Text(column + 1), "/"))
                    item.Stats[option].Add(std::atoi(value.c_str()));
        if (item.Kind == static_cast<int>(ItemDetailType::Skill_Book)) item.Teaches = row.Int(13);
        if (item.Kind == static_cast<int>(ItemDetailType::Food) ||
            item.Kind == static_cast<int>(ItemDetailType::STATGAINER))
            item.Buff = row.Int(13);
        if (item.Kind == static_cast<int>(ItemDetailType::SelectBox)) item.Offers = row.Int(13);
        if (item.Kind == static_cast<int>(ItemDetailType::Package_Item)) item.Holds = row.Int(13);
        if (item.Kind == static_cast<int>(ItemDetailType::EnchantStorn_Whepone) ||
            item.Kind == static_cast<int>(ItemDetailType::EquipDegrade) ||
            item.Kind == static_cast<int>(ItemDetailType::EnchantStorn_Ring) ||
            item.Kind == static_cast<int>(ItemDetailType::StatChange))
            item.Stones = row.Int(13);
        item.MostInStack = std::max(1, row.Int(30));
        item.Weight = row.Int(31);
        item.ReuseMs = row.Int(32);
        item.Seconds = row.Int(35) != 0 ? row.Int(36) : 0;
        item.Price = row.Int(38);
        item.Group = row.Int(47);
        item.IsSold = (row.Int(39) & 1) != 0;
        item.IsTraded = (row.Int(39) & 2) != 0;
        item.IsStored = (row.Int(39) & 4) != 0;
        item.IsTradedInWorld = (row.Int(39) & 16) != 0;
        Items[item.Index] = std::move(item);
    }
    for (const Table steps(folder + "/Harvolen_ItemEnchantInfo.txt"); const Table::Row& row : steps.Rows())
        Enhancements[{row.Int(0), row.Int(2), row.Int(1)}] = {row.Int(3), row.Int(13), row.Int(4), row.Int(7),
                                                              row.Int(9), row.Int(10), row.Int(11)};
    for (const Table options(folder + "/Harvolen_ItemCreationInfo.txt"); const Table::Row& row : options.Rows())
        Options[{row.Int(1), row.Int(2)}].Add({row.Int(3), row.Int(6)});
    for (const Table::Row& row : ClientTable("SpecialItemCreationInfo").Rows())
        for (auto& [index, item] : Items)
            if (item.Kind == row.Int(1) && item.Rank == row.Int(2))
                item.Born = (item.Born << 8 | static_cast<uint32_t>(row.Int(3))) & 0xFFFFFF;
    for (const Table scraps(folder + "/Harvolen_ItemDisassemble.txt"); const Table::Row& row : scraps.Rows()) {
        constexpr int equipment = 0, skillBooks = 1;
        if (row.Int(1) == skillBooks) Lessons[row.Int(2)] = row.Int(5);
        for (int column = 4; row.Int(1) == equipment && row.Has(column + 2); column += 3)
            Yields[row.Int(2)].Add(
                {Known(Items, row.Int(column), "item").Index, row.Int(column + 1), row.Int(column + 2)});
    }
    for (const Table boxes(folder + "/Harvolen_SelectBoxInfo.txt"); const Table::Row& row : boxes.Rows())
        Boxes[row.Int(0)].Add({Known(Items, row.Int(1), "item").Index, std::max(1, row.Int(2))});
    for (const Table packages(folder + "/Harvolen_PackageInfo.txt"); const Table::Row& row : packages.Rows())
        for (int column = 1; row.Has(column + 1) && row.Text(column) != "0"; column += 3) {
            const auto items = Split(row.Text(column), "/"), counts = Split(row.Text(column + 1), "/");
            for (int job = 0; job < items.Count(); job++)
                Packages[{row.Int(0), job + 1}].Add(
                    {Known(Items, std::atoi(items[job].c_str()), "item").Index, std::atoi(counts[job].c_str())});
        }
    for (const Table npcs(folder + "/Harvolen_NPCInfo.txt"); const Table::Row& row : npcs.Rows()) {
        NpcKind npc;
        npc.Index = row.Int(0);
        npc.Name = row.Text(1);
        constexpr int Boss = 5;
        npc.IsBoss = row.Int(22) == Boss;
        npc.Level = row.Int(33);
        npc.Hp = row.Int(37);
        npc.WalkMs = row.Int(76) * 10;
        npc.RunMs = row.Int(77) * 10;
        Npcs[npc.Index] = std::move(npc);
    }
    for (const Table goods(folder + "/Harvolen_NPCShopInfo.txt"); const Table::Row& row : goods.Rows())
        if (constexpr int rubies = 2; row.Int(7) <= rubies || row.Int(7) == HuntingTokens::Currency)
            Goods[row.Int(0)] = {{row.Int(1), row.Int(2), row.Int(3)},
                                 Known(Items, row.Int(4), "item").Index,
                                 row.Int(9),
                                 row.Int(7),
                                 row.Int(12)};
    for (const Table draws(folder + "/Harvolen_GachaRateInfo.txt"); const Table::Row& row : draws.Rows())
        Draws[row.Int(3)].Add({row.Int(4), row.Int(6)});
    for (const Table lots(folder + "/Harvolen_DrawEventInfo.txt"); const Table::Row& row : lots.Rows())
        EventLots[row.Int(0)] = {row.Int(1),      Known(Items, row.Int(3), "item").Index,
                                 row.Int(5),      row.Int(6),
                                 row.Int(2) == 1, row.Int(7) == 1};
    for (const Table steps(folder + "/Harvolen_AccumulateChargingEventInfo.txt");
         const Table::Row& row : steps.Rows()) {
        PaymentStep& step = PaymentSteps[row.Int(0)];
        step.Amount = row.Int(3);
        for (int column = 4; column < 16; column += 3)
            step.Rewards.Add({row.Int(column), row.Int(column + 1), row.Int(column + 2)});
    }
    for (const Table goods(folder + "/Harvolen_CashStoreInfo.txt"); const Table::Row& row : goods.Rows()) {
        CashGoods& kind = InCashShop[row.Int(0)];
        kind = {row.Int(17), row.Int(10), row.Int(23), row.Int(14) != 0 ? row.Int(16) : 0, {}};
        kind.LimitLasts = row.Int(15);
        kind.IsLimitOfHero = row.Int(14) == 3;
        kind.IsPass = GachaType{row.Int(11)} == GachaType::PASS;
        if (kind.IsPass) continue;
        if (constexpr int plain = 0; row.Int(11) != plain) {
            kind.Kind = row.Int(11);
            kind.Draw = row.Int(29);
            kind.Times = row.Int(30);
            kind.MovesToServer = GachaType{row.Int(11)} == GachaType::SERVER;
            continue;
        }
        for (int column = 29; column < 49; column += 2)
            if (row.Int(column) != 0) kind.Items[Known(Items, row.Int(column), "item").Index] = row.Int(column + 1);
    }
    for (const Table steps(folder + "/Harvolen_SkillUpgradeInfo.txt"); const Table::Row& row : steps.Rows())
        Breakthroughs[{row.Int(1), row.Int(3)}] = {row.Int(4), row.Int(5), row.Int(7)};
    for (const Table buffs(folder + "/Harvolen_BuffInfo.txt"); const Table::Row& row : buffs.Rows()) {
        BuffKind& buff = Buffs[row.Int(0)];
        buff = {row.Int(1), row.Int(21), row.Int(22), row.Int(24), {}};
        for (int column = 11; column < 21; column += 2)
            if (row.Int(column) != 0) buff.Effects[Effect{row.Int(column)}] = ValueOf(row.Text(column + 1));
    }
    for (const Table stages(folder + "/Harvolen_SkillproficiencyInfo.txt"); const Table::Row& row : stages.Rows())
        for (int column = 3; row.Has(column); column += 3) Training[row.Int(0)].push_back(row.Int(column));
    for (const Table skills(folder + "/Harvolen_SkillInfo.txt"); const Table::Row& row : skills.Rows()) {
        constexpr int Self = 2, OtherOfParty = 7, Party = 8;
        enum { AroundUser = 2, AroundTarget = 3, Dashes = 28 }; // what a skill can do besides
        static const std::set known{Effect::Buff,     Effect::Damage,   Effect::GivesLife,     Effect::GivesEnergy,
                                    Effect::MostLife, Effect::Cleanses, Effect::LifeFromItems, Effect::EnergyFromItems};
        const int buff = row.Int(36), target = row.Int(8);
        const Effect effect{buff != 0 && target == Self ? 0 : row.Int(21)};
        if (!known.contains(effect)) continue;
        SkillKind& skill = Skills[row.Int(1)];
        skill.Does = effect;
        skill.HelpsParty = target == OtherOfParty || target == Party;
        skill.Jobs = row.Int(5);
        skill.Grade = row.Int(4);
        const auto tiles = [&](int does) { return row.Int(24) == does ? static_cast<int>(ValueOf(row.Text(26))) : 0; };
        skill.Levels.Add({ValueOf(row.Text(23)), row.Int(12), row.Int(13), row.Int(16), buff, tiles(Dashes),
                          tiles(AroundUser), tiles(AroundTarget)});
    }
    for (const auto& [index, item] : Items)
        if (item.Teaches != 0) Known(Skills, item.Teaches, "skill");
    for (const Table levels(folder + "/Harvolen_ExpInfo.txt"); const Table::Row& row : levels.Rows())
        expNeeded[row.Int(0)] = row.Number(1);
    for (const Table warps(folder + "/Harvolen_WarpInfo.txt"); const Table::Row& row : warps.Rows())
        Warps[row.Int(0)] = {row.Int(8), row.Int(6), {row.Int(10), row.Int(11)}};
    for (const Table bosses(folder + "/Harvolen_BossContents_Info.txt"); const Table::Row& row : bosses.Rows()) {
        BossAreaKind& area = BossAreas[row.Int(2)];
        if (row.Int(3) != 0) {
            ++area.Bosses[row.Int(3)];
            continue;
        }
        const std::array<int, 3> key{BossAreaKind::Way, row.Int(2), 0};
        Dungeons[key] = {.Map = row.Int(7), .Key = key};
    }
}

void World::ReadGems(const std::string& folder, const std::string& own) {
    std::map<int, List<GemKind::Option>> main, others; // by pool
    for (const auto& [pools, file] : {std::pair(&main, "Main"), std::pair(&others, "Sub")})
        for (const Table options(fmt::format("{}/Harvolen_Gem{}Optionpool.txt", folder, file));
             const Table::Row& row : options.Rows())
            (*pools)[row.Int(3)].Add({row.Int(4), row.Int(5), row.Int(6), row.Int(7)});
    for (const Table gems(folder + "/Harvolen_Gem.txt"); const Table::Row& row : gems.Rows()) {
        GemKind gem{row.Int(1), row.Int(4), {}};
        gem.Options[0] = main[row.Int(5)];
        for (int i = 1; i < 5; i++) gem.Options[static_cast<size_t>(i)] = others[row.Int(5 + i)];
        Gems[row.Int(0)] = std::move(gem);
    }
    for (const Table gems(own + "/gems.txt"); const Table::Row& row : gems.Rows())
        for (int i = 0; i < row.Int("count"); i++) {
            Known(Gems, row.Int("gem"), "gem");
            StartGems.Add(row.Int("gem"));
        }
}

void World::ReadEmblems(const std::string& folder) {
    std::map<int, List<std::pair<int, int>>> pools;
    for (const Table options(folder + "/Harvolen_EmblemOptionInfo.txt"); const Table::Row& row : options.Rows())
        pools[row.Int(4)].Add({row.Int(5), row.Int(8)});
    for (const Table emblems(folder + "/Harvolen_EmblemInfo.txt"); const Table::Row& row : emblems.Rows())
        Emblems[row.Int(0)] = {row.Int(1), row.Int(4), pools[row.Int(5)]};
    for (const Table kinds(folder + "/Harvolen_EmblemSlotInfo.txt"); const Table::Row& row : kinds.Rows()) {
        EmblemSlots& slots = EmblemSlotKinds[{row.Int(1), row.Int(2)}];
        for (int i = 0; i < 4; i++) {
            EmblemSlots::Slot& slot = slots.Slots[static_cast<size_t>(i)];
            slot.Open = row.Int(3 + 2 * i);
            const auto shapes = Split(row.Text(4 + 2 * i), "/");
            for (int shape = 0; shape < std::min(shapes.Count(), 4); shape++)
                slot.Shapes[static_cast<size_t>(shape)] = std::atoi(shapes[shape].c_str());
        }
        slots.Material = row.Int(11);
        slots.Count = row.Int(12);
    }
    for (const Table moves(folder + "/Harvolen_EmblemSuccessionInfo.txt"); const Table::Row& row : moves.Rows())
        EmblemMoves[row.Int(1)] = {row.Int(2), row.Int(4)};
}

void World::ReadStones(const std::string& folder) {
    const auto strengths = [](const Table::Row& row, int column) { return Split(row.Text(column), "/").Count(); };
    for (const Table steps(folder + "/Harvolen_ItemreforgeRate.txt"); const Table::Row& row : steps.Rows())
        Reforges[{row.Int(1), row.Int(2)}] = {Known(Items, row.Int(3), "item").Index, row.Int(4), row.Int(5)};
    for (const Table works(folder + "/Harvolen_RingWork.txt"); const Table::Row& row : works.Rows())
        RingWorks[row.Int(1)].Add({row.Int(0), strengths(row, 3), row.Int(4)});
    for (const Table stones(folder + "/Harvolen_FiveElement.txt"); const Table::Row& row : stones.Rows())
        Engravings[Known(Items, row.Int(1), "item").Index] = {row.Int(0), strengths(row, 3), row.Int(4)};
    for (const Table recipes(folder + "/Harvolen_TranscendenceItemInfo.txt"); const Table::Row& row : recipes.Rows())
        Transcendences[row.Int(0)] = {Known(Items, row.Int(4), "item").Index,
                                      Known(Items, row.Int(6), "item").Index,
                                      Known(Items, row.Int(8), "item").Index,
                                      row.Int(9),
                                      row.Int(10),
                                      row.Int(11),
                                      row.Int(12),
                                      row.Int(13)};
}

void World::ReadMonsters(const std::string& folder) {
    for (const Table monsters(folder + "/monsters.txt"); const Table::Row& row : monsters.Rows()) {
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
    for (const Table drops(folder + "/drops.txt"); const Table::Row& row : drops.Rows()) {
        const ItemKind& item = Known(Items, row.Int("item"), "item");
        Known(Npcs, row.Int("npc"), "npc")
            .Drops.Add({item.Index, row.Int("percent"), row.Int("least"), row.Int("most")});
    }
}

static std::array<int, 7> OfJobs(const Table::Row& row, int column) {
    std::array<int, 7> values{};
    const List<std::string> parts = Split(row.Text(column), "/");
    for (int i = 0; i < 7 && parts.Has(i); i++) values[static_cast<size_t>(i)] = std::atoi(parts[i].c_str());
    return values;
}

void World::ReadMissions(const std::string& path) {
    for (const Table missions(path); const Table::Row& row : missions.Rows()) {
        MissionKind mission;
        mission.Index = row.Int(0);
        mission.Type = row.Int(2);
        mission.Group = row.Int(3);
        mission.Level = row.Int(4);
        mission.Goal = static_cast<enum_Achievement_Goal>(row.Int(6));
        mission.Amount = row.Int(8);
        mission.Gold = row.Int(9);
        mission.Silver = row.Int(10);
        mission.Coins = row.Int(11);
        mission.Reward = {OfJobs(row, 12), row.Int(13)};
        for (int item : mission.Reward.Items)
            if (item != 0) Known(Items, item, "item");
        Missions[mission.Index] = mission;
    }
}

void World::ReadGuide(const std::string& path) {
    constexpr int Everybody = 0, Item = 5;
    for (const Table missions(path); const Table::Row& row : missions.Rows()) {
        if (row.Int(1) != Everybody) continue;
        GuideMissionKind mission;
        mission.Index = row.Int(0);
        mission.Number = row.Int(2);
        mission.Week = row.Int(3);
        mission.Points = row.Int(5);
        mission.Goal = static_cast<enum_Achievement_Goal>(row.Int(6));
        mission.Amount = row.Int(8);
        for (int column = 12; column < 21; column += 3)
            if (row.Int(column) == Item) {
                mission.Item = Known(Items, row.Int(column + 1), "item").Index;
                mission.ItemCount = row.Int(column + 2);
            } else {
                mission.Coins += row.Int(column + 2);
            }
        GuideMissions.Add(mission);
    }
}

// Four rows without columns come first; they are the client's own business.
void World::ReadRecipes(const std::string& path) {
    constexpr int Slots = 6;
    for (const Table recipes(path); const Table::Row& row : recipes.Rows()) {
        RecipeKind recipe;
        recipe.Great = Known(Items, row.Int(4), "item").Index;
        recipe.Item = Known(Items, row.Int(6), "item").Index;
        recipe.Count = std::max(1, row.Int(7));
        for (int column = 9; column < 9 + 2 * Slots; column += 2) {
            const List<std::string> items = Split(row.Text(column), "/"), counts = Split(row.Text(column + 1), "/");
            std::map<int, int> slot;
            for (int i = 0; i < items.Count() && items[0] != "0"; i++)
                slot[Known(Items, std::atoi(items[i].c_str()), "item").Index] = std::atoi(counts[i].c_str());
            if (!slot.empty()) recipe.Slots.Add(slot);
        }
        recipe.Price = row.Int(21);
        recipe.GreatRate = row.Int(22);
        recipe.Rate = row.Int(23);
        recipe.Limit = row.Int(25) != 0 ? row.Int(27) : 0;
        recipe.Level = row.Int(30);
        Recipes[row.Int(0)] = std::move(recipe);
    }
}

void World::ReadRequests(const std::string& folder) {
    for (const Table defines(folder + "/Harvolen_Define.txt"); const Table::Row& row : defines.Rows())
        if (row.Text(0) == "Request_RefleshCostValue")
            for (const std::string& price : Split(row.Text(1), "/"))
                RefreshPrices.Add({std::atoi(price.c_str()), price.ends_with("_1")});
    constexpr int Collecting = 2;
    for (const Table requests(folder + "/Harvolen_LocalquestInfo.txt"); const Table::Row& row : requests.Rows()) {
        LocalRequest request;
        request.Index = row.Int(0);
        request.Region = row.Int(1);
        request.Level = row.Int(2);
        request.IsCollecting = row.Int(4) == Collecting;
        request.Npc = Known(Npcs, row.Int(5), "character").Index;
        request.Amount = row.Int(6);
        if (request.IsCollecting) request.Item = Known(Items, row.Int(7), "item").Index;
        request.Warp = row.Int(13);
        request.MoveCost = row.Int(14);
        request.Exp = row.Int(15);
        request.Coins = row.Int(16);
        request.Reward = {OfJobs(row, 17), row.Int(18)};
        for (int item : request.Reward.Items)
            if (item != 0) Known(Items, item, "item");
        Requests[request.Index] = request;
    }
}

// Four rows without columns come first; they are the client's own business.
void World::ReadQuests(const std::string& path) {
    for (const Table quests(path); const Table::Row& row : quests.Rows()) {
        if (row.Count() == 1) continue;
        QuestKind quest;
        quest.Index = row.Int(0);
        quest.Next = row.Int(1);
        quest.Type = static_cast<QuestType_New>(row.Int(5));
        for (int column = 9; column < 29; column += 4)
            quest.Goals.Add({static_cast<Deed>(row.Int(column)), OfJobs(row, column + 1), row.Int(column + 3)});
        quest.Map = row.Int(33);
        const List<std::string> place = Split(row.Text(34), "/");
        quest.Place = {std::atoi(place[0].c_str()), std::atoi(place[1].c_str())};
        quest.MoveCost = row.Int(37);
        for (int column : {39, 41})
            quest.Conditions.Add({static_cast<QuestOfferConditionType>(row.Int(column)), row.Int(column + 1)});
        quest.Exp = row.Int(47);
        quest.Coins = row.Int(48);
        for (int column = 49; column < 57; column += 2)
            if (QuestReward reward{OfJobs(row, column), row.Int(column + 1)}; reward.Count > 0) {
                for (int item : reward.Items)
                    if (item != 0) Known(Items, item, "item");
                quest.Rewards.Add(reward);
            }
        quest.SaveWord = row.Int(61);
        quest.SaveBit = row.Int(62);
        quest.IsRepeatable = row.Int(74) == 1;
        Quests[quest.Index] = std::move(quest);
    }
}

void World::ReadMaps(const std::string& content, const std::string& own) {
    for (const Table maps(own + "/maps.txt"); const Table::Row& row : maps.Rows()) {
        MapKind map;
        map.Index = row.Int("map");
        map.Name = row.Text("name");
        map.Start = {row.Int("startX"), row.Int("startY")};
        map.RevivalMap = row.Int("revivalMap");
        map.Tiles = std::make_shared<Tilemap>();
        std::string path = fmt::format("{}/maps/Map_{:04}.txt", content, map.Index);
        if (!map.Tiles->Read(Files::Read(path).value_or(""))) throw std::runtime_error(path + " is no map");
        const std::string rules = fmt::format("{}/packs/map_info/MapInfo_{:04}.mapinfo", content, map.Index);
        const Json all = Json::Parse(Files::Read(rules).value_or("")), areas = all["InnerMapInfo"];
        if (all["CameraSetting"].Text() == "BossRaid") map.View = Spot::WideView;
        map.AreaSize = all["MapSize"].Text() == "Small_128" ? 128 : 256;
        for (const std::string& area : areas.Names()) {
            map.IsForRiders = map.IsForRiders && areas[area]["Rideable"].Text() != "None";
            if (areas[area]["PVP"].Text() == "SafeGround") map.SafeAreas.insert(std::stoi(area));
        }
        if (StartMap == 0) StartMap = map.Index;
        Maps[map.Index] = std::move(map);
    }
    for (const Table exits(own + "/exits.txt"); const Table::Row& row : exits.Rows()) {
        const MapKind& to = Known(Maps, row.Int("toMap"), "map");
        MapKind::Exit exit{row.Text("tile"), to.Index, {row.Int("toX"), row.Int("toY")}};
        Known(Maps, row.Int("map"), "map").Exits.Add(exit);
    }
    for (const Table places(own + "/places.txt"); const Table::Row& row : places.Rows()) {
        Place place{row.Int("npc"), {row.Int("x"), row.Int("y")}, row.Int("radius"), row.Int("count")};
        const NpcKind& npc = Known(Npcs, place.Npc, "npc");
        MapKind& map = Known(Maps, row.Int("map"), "map");
        if (!map.IsWalkable(place.At))
            throw std::runtime_error(fmt::format("{} would stand in a wall of {}", npc.Name, map.Name));
        map.Places.Add(place);
    }
}

void World::ReadDungeons(const std::string& own) {
    const Table courses(own + "/courses.txt");
    for (const Table ways(own + "/dungeons.txt"); const Table::Row& way : ways.Rows())
        for (const Table::Row& row : ClientTable(way.Text("table")).Rows()) {
            const auto text = [&](std::string_view column) {
                const std::string& source = way.Text(column);
                if (source.starts_with('=')) return source.substr(1);
                std::string all;
                for (const std::string& one : Split(source, "/"))
                    all += (all.empty() ? "" : "/") + row.Text(std::stoi(one));
                return all;
            };
            const auto number = [&](std::string_view column) { return std::stoi(text(column)); };
            DungeonKind dungeon{Enum_DungeonType{number("type")}, number("map"), number("level"), number("price"),
                                number("seconds")};
            Known(Maps, dungeon.Map, "map");
            const List<std::string> items = Split(text("items"), "/"), counts = Split(text("counts"), "/");
            for (int i = 0; i < items.Count(); i++) // one count may stand for all
                if (const int item = std::stoi(items[i]); item != 0)
                    dungeon.Rewards.Add({Known(Items, item, "item").Index, std::stoi(counts[counts.Has(i) ? i : 0])});
            for (const std::string& list : Split(text("drops"), "/"))
                if (list != "0") dungeon.DropLists.Add(std::stoi(list));
            for (const Table::Row& course : courses.Rows())
                if (course.Int("type") == static_cast<int>(dungeon.Type)) {
                    dungeon.Kills = course.Int("kills");
                    dungeon.ExitSeconds = course.Int("exit");
                    dungeon.Entries = course.Int("entries");
                }
            dungeon.Key = {way.Int("way"), number("number"), number("floor")};
            Dungeons[dungeon.Key] = dungeon;
        }
}

List<int> World::SkillsOf(int job) const {
    List<int> known;
    for (const auto& [index, skill] : Skills)
        if (skill.IsUsed() && skill.Grade == 1 && (skill.Jobs & 1 << (job - 1))) known.Add(index);
    return known;
}

int64_t World::ExpNeeded(int level) const {
    auto found = expNeeded.find(level);
    return found == expNeeded.end() ? std::numeric_limits<int64_t>::max() : found->second;
}

} // namespace Server
