// What the client's tables say of items, characters, skills, buffs and goods.
#include "protocol/EffectUnits.h"
#include "protocol/Formulas.h"
#include "protocol/ItemRights.h"
#include "protocol/ItemWeight.h"
#include "protocol/NpcTypes.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Shops.h"
#include "protocol/enums/World.h"
#include "server/Table.h"
#include "server/World.h"
#include "server/items/OwnedItem.h"

namespace Server {

// Has to run before the other readers of this file that look up items: the cash shop checks its
// goods against them, and the skills check what items teach.
static void ReadItems(World& world) {
    for (const Table::Row& row : world.ClientTable("ItemInfo").Rows()) {
        const enum_Item_EquipType equipType{row.Int("class")};
        ItemKind item;
        item.Index = row.Int("index");
        item.Name = row.Text("name");
        item.IsWorn = equipType == enum_Item_EquipType::Equip;
        item.IsUsed = equipType == enum_Item_EquipType::Consumable;
        item.Place = row.Int("place");
        item.Kind = row.Int("kind");
        item.Rank = row.Int("rank");
        item.Jobs = row.Int("jobs");
        item.Level = row.Int("level");
        item.Special = row.Int("special");
        // The columns from "stat1" up to "stack" come in pairs: the number of an option, then its
        // values. If "stat1" were column 10, options would stand in 10, 12, 14 and values in 11,
        // 13, 15. An option of 0 marks an empty pair. New pairs can be put in before "stack"
        // without a change here.
        for (int column = row.Place("stat1"); column < row.Place("stack"); column += 2)
            if (int option = row.Int(column); option != 0) item.Stats[option] = row.Ints(column + 1);
        // A stack holds at least one, even where the table has 0.
        item.MostInStack = std::max(1, row.Int("stack"));
        item.Weight = WeightOfOne(item.Kind, row.Int("weight"));
        item.ReuseMs = row.Int("reuseMs");
        item.ReuseGroup = row.Int("reuseGroup");
        // "useTime" counts only if "useLimit" is set; otherwise the item gets 0 seconds.
        item.Seconds = row.Int("useLimit") != 0 ? row.Int("useTime") : 0;
        item.Price = row.Int("price");
        item.Group = row.Int("buffGroup");
        item.MainPotionFrom = row.Int("registerLevel");
        item.Deals = static_cast<uint32_t>(row.Int("deals"));
        item.ComesApart = KindComesApart(row.Int("scraps") == 1, item.IsWorn, ItemDetailType{item.Kind},
                                         enum_ItemRank_Harvolen{item.Rank});
        world.Items[item.Index] = std::move(item);
    }
    // The options that a kind of item always has, in the order of their rows, as many as an item has lines for.
    const List<Table::Row>& options = world.ClientTable("SpecialItemCreationInfo").Rows();
    // Starts only when the items are complete, because one row of options can fit many items:
    // those with the same kind and rank.
    for (auto& [index, item] : world.Items) {
        int line = 0;
        // `line` moves on only when a row fits, so the options fill the lines without gaps.
        // Fitting rows beyond OptionLines are passed over. Each option is put into Born with |=,
        // beside those of earlier lines.
        for (const Table::Row& row : options)
            if (line < OwnedItem::OptionLines && item.Kind == row.Int("kind") && item.Rank == row.Int("rank"))
                item.Born |= ItemDetail::Option(line++).Of(row.Int("type"));
    }
}
// Takes only what clients know, too. Attack, defence, worth and drops are added to these same
// entries by ReadMonsters, which therefore has to run later.
static void ReadNpcs(World& world) {
    for (const Table::Row& row : world.ClientTable("NPCInfo").Rows()) {
        NpcKind npc;
        npc.Index = row.Int("index");
        npc.Name = row.Text("name");
        const NpcType type{row.Int("type")};
        npc.IsPeaceful = type == NpcType::Peaceful;
        npc.IsBoss = NpcAllows(type, NpcRule::Boss);
        npc.LooksLikeBoss = npc.IsBoss || (type == NpcType::Elite && row.Int("bossBar") != 0);
        // A monster that leaves the same things as another kind is the leader of that kind.
        if (const int kind = row.Int("drops"); !npc.IsBoss && kind != npc.Index) npc.LeadsKind = kind;
        npc.Level = row.Int("level");
        npc.Hp = row.Int("hp");
        // The table counts in steps of 10 milliseconds: 45 becomes 450.
        npc.WalkMs = row.Int("walkSpeed") * 10;
        npc.RunMs = row.Int("runSpeed") * 10;
        world.Npcs[npc.Index] = std::move(npc);
    }
}
static void ReadCashShop(World& world) {
    constexpr int PlainGoods = 0;
    for (const Table::Row& row : world.ClientTable("CashStoreInfo").Rows()) {
        const int content = row.Int("kind"); // PlainGoods, or the GachaType of what is drawn
        // The entry is made in the shop at once and filled in place, so the `continue`s below
        // leave finished goods behind and not lost ones.
        CashGoods& goods = world.InCashShop[row.Int("index")];
        goods.Price = row.Int("price");
        goods.Currency = row.Int("currency");
        goods.Mileage = row.Int("mileage");
        goods.Diamonds = row.Int("diamonds");
        goods.Silver = row.Int("silver");
        goods.Coins = row.Int("coins");
        goods.Condition = row.Int("condition");
        goods.ConditionValue = row.Int("value");
        goods.Limit = TimesLimit::In(row);
        goods.IsOfBoosting = row.Int("boosting") == 1;
        goods.SaleStart = static_cast<uint32_t>(row.Number("start"));
        goods.SaleEnd = static_cast<uint32_t>(row.Number("end"));
        goods.IsPass = GachaType{content} == GachaType::PASS;
        // A pass has neither a draw nor items from here; its product columns aren't looked at.
        if (goods.IsPass) continue;
        if (content != PlainGoods) {
            goods.Kind = content;
            // For goods that are drawn, the first product column isn't an item but what to draw
            // from, and its count is how often.
            goods.Draw = row.Int("product1");
            goods.Times = row.Int("count1");
            goods.MovesToServer = GachaType{content} == GachaType::SERVER;
            // Here the same column names a server instead. With 7 in "product1", ToServer becomes
            // 7 and Draw goes back to 0, so nothing is drawn.
            if (goods.MovesToServer) goods.ToServer = std::exchange(goods.Draw, 0);
            continue;
        }
        // Plain goods have pairs of item and count up to "stores". An unknown item throws; an item
        // named twice keeps the later count.
        for (int column = row.Place("product1"); column < row.Place("stores"); column += 2)
            if (row.Int(column) != 0) goods.Items[world.KnownItem(row.Int(column))] = row.Int(column + 1);
    }
    // Looks the goods up with find, since [] would put empty goods into the shop for a row whose
    // goods aren't sold.
    for (const Table::Row& row : world.ClientTable("GrowPackage").Rows())
        if (const auto goods = world.InCashShop.find(row.Int("goods")); goods != world.InCashShop.end())
            goods->second.HasSteps = true;
}
// Reads the buffs, and the states that skills and traps bring.
static void ReadBuffs(World& world) {
    for (const Table::Row& row : world.ClientTable("BuffInfo").Rows()) {
        BuffKind& buff = world.Buffs[row.Int("buff")];
        buff.Base = row.Int("base");
        buff.LastsMs = row.Int("milliseconds");
        buff.Chance = row.Int("probability");
        buff.CleanseLevel = row.Int("cleanse level");
        buff.State = e_StateModifiers{row.Int("state")};
        // Pairs again, of an effect and the formula for its strength, up to "milliseconds". The
        // formula is worked out once here, so EffectOf only has to look up a number.
        for (int column = row.Place("ability 1"); column < row.Place("milliseconds"); column += 2)
            if (row.Int(column) != 0) buff.Effects[Effect{row.Int(column)}] = EvaluateFormula(row.Text(column + 1));
    }
    for (const Table::Row& row : world.ClientTable("SpecialSkillInfo").Rows()) {
        const int state = row.Int("state"), percent = row.Int("value1");
        // States share the numbers and the map of the buffs, so that EffectOf works for both. A
        // number used twice would mix two things in one entry, so it throws, also when two rows of
        // this table have the same state.
        if (world.Buffs.contains(state)) throw std::runtime_error(fmt::format("{} is a state and a buff", state));
        BuffKind& buff = world.Buffs[state];
        buff.Base = state;
        buff.LastsMs = row.Int("milliseconds");
        buff.CleanseLevel = 1;
        buff.State = e_StateModifiers{row.Int("modifier")};
        buff.IsState = true;
        std::map<Effect, double>& effects = buff.Effects;
        switch (buff.State) {
        // Effects are kept as parts of one: 30 in the table becomes 0.3.
        case e_StateModifiers::Blind: effects[Effect::Blindness] = percent / 100.0; break;
        case e_StateModifiers::Stun: // some stuns also make blows hurt more
        case e_StateModifiers::Curse: effects[Effect::Curse] = percent / 100.0; break;
        // the table has the percent of speed that is left
        case e_StateModifiers::Slow: effects[Effect::Slowness] = 1 - percent / 100.0; break;
        case e_StateModifiers::Poison: effects[Effect::Poison] = percent; break; // life, not percent
        // Other states work through their modifier alone and have no strength.
        default: break;
        }
    }
}
static void ReadSkills(World& world) {
    for (const Table::Row& row : world.ClientTable("SkillInfo").Rows()) {
        // Nobody uses these: they tell players of the state that another skill may bring.
        if (SkillType_New{row.Int("type")} == SkillType_New::Debuff) continue;
        const int buff = row.Int("buff");
        const SkillTarget target{row.Int("target")};
        // A skill that puts a buff on its user counts as Buff, whatever "effect 1" says. With
        // another target, "effect 1" decides, and the buff is still noted in the level below.
        const Effect effect =
            buff != 0 && target == SkillTarget::OnlyMyself ? Effect::Buff : Effect{row.Int("effect 1")};
        if (std::ranges::count(effectsOfSkills, effect) == 0) row.Refuse("no skill does what \"effect 1\" says");
        // Each row is one level of a skill. Rows with the same skill number share this entry: each
        // adds to Levels, in the order of the table, while the fields outside Levels keep what the
        // last row says.
        SkillKind& skill = world.Skills[row.Int("skill")];
        skill.Does = effect;
        skill.HelpsParty = target == SkillTarget::Other_Party || target == SkillTarget::Party;
        skill.IsForMonsters = target == SkillTarget::Other_NPC;
        skill.Jobs = row.Int("classes");
        skill.Grade = row.Int("grade");
        // Works out a formula of this row and brings it into the unit in which the effect of a
        // skill is shown.
        const auto strength = [&](Effect does, const char* formula) {
            return ShownValue(Skill_Option_Harvolen{static_cast<int>(does)}, EvaluateFormula(row.Text(formula)),
                              EffectOwner::Skill);
        };
        constexpr std::pair<const char*, const char*> Further[]{{"effect 2", "formula 2"}, {"effect 3", "formula 3"}};
        // How strong a further effect of the skill is; 0 without it.
        const auto besides = [&](Effect does) {
            // The first column with this effect wins, and the fraction is cut off: 2.9 becomes 2.
            for (const auto& [further, formula] : Further)
                if (Effect{row.Int(further)} == does) return static_cast<int>(strength(does, formula));
            return 0;
        };
        // Gets both further effects with their formulas as text, not worked out as in `strength`.
        StruckGround ground;
        for (const auto& [further, formula] : Further)
            ground.Read(Skill_Option_Harvolen{row.Int(further)}, row.Text(formula));
        skill.Levels.Add({.Power = strength(effect, "formula 1"),
                          .Range = row.Int("range"),
                          .Mp = row.Int("energy"),
                          .PauseMs = row.Int("own cool"),
                          .Buff = buff,
                          .Dash = besides(Effect::Dash),
                          .Ground = ground,
                          .Follows = besides(Effect::FurtherBlows),
                          .Push = besides(Effect::Push),
                          .PushMs = row.Int("time 2")});
    }
    // Only a check, after the last skill is read: an item that teaches a skill which isn't in
    // Skills stops the start. Skills skipped above as Debuff count as missing, too.
    for (const auto& [index, item] : world.Items)
        if (item.Teaches() != 0) Known(world.Skills, item.Teaches(), "skill");
}

// Runs first in the constructor, since monsters, maps and dungeons build on what it stores. Within
// it, items come before the cash shop and the skills, and the buffs before the states that must
// not share their numbers.
void World::ReadContent() {
    ReadItems(*this);
    ReadNpcs(*this);
    for (const Table::Row& row : ClientTable("GachaRateInfo").Rows())
        Draws[row.Int("group")].Add({row.Int("outcome"), row.Int("probability")});
    ReadCashShop(*this);
    ReadBuffs(*this);
    ReadSkills(*this);
    // Read with Number for its 64 bits. The highest level in this table is also what MaxLevel
    // gives.
    for (const Table::Row& row : ClientTable("ExpInfo").Rows()) expNeeded[row.Int("level")] = row.Number("needed");
    for (const Table::Row& row : ClientTable("WarpInfo").Rows())
        Warps[row.Int("index")] = {row.Int("map"), row.Int("price"), {row.Int("x"), row.Int("y")}};
    for (const Table::Row& row : ClientTable("BossContents_Info").Rows())
        if (row.Int("used") == 1 && row.Int("local") == 0) { // it has the map where other rows have a boss
            // The floor is always 0 here, so a group has one entry, and a later row of the same
            // group replaces it.
            const PlaceKey key{DungeonKind::ToBosses, row.Int("group"), 0};
            Dungeons[key] = {.Map = row.Int("boss"), .Key = key};
        }
}

} // namespace Server
