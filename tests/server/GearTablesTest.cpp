// Many tables list gear by its number. When a table lacks a piece, some window can't do anything with it, and nobody
// notices before a player who wears it opens that window.
#include "TheWorld.h"
#include "protocol/GearKinds.h"
#include "protocol/ItemQuality.h"
#include "protocol/OptionKind.h"
#include "server/Table.h"
#include "tables/combat/TextData_ChangeJobInfo.h"

#include <gtest/gtest.h>

#include <set>

using Server::Table;
using ChangeOf = _TextData_ChangeJob::Type;

namespace {
struct Gear : Server::ItemKind {
    bool IsWeaponOrArmour() const { return IsWeapon() || Kind <= ToInt(ItemDetailType::SHOES); }
    bool IsJewellery() const {
        return Is(ItemDetailType::NECKLACE) || Is(ItemDetailType::BRACELET) || Is(ItemDetailType::RING);
    }
    bool IsShieldOfAClass() const {
        return Is(ItemDetailType::SHIELD) && std::has_single_bit(static_cast<uint32_t>(Jobs));
    }
};
std::ostream& operator<<(std::ostream& out, const Gear& gear) {
    return out << gear.Name << " (" << gear.Index << ")";
}

const List<Table::Row>& RowsOf(const std::string& name) {
    static std::map<std::string, Table> tables;
    return tables.try_emplace(name, "content/tables/Harvolen_" + name + ".txt").first->second.Rows();
}

// All gear that has a rank. Gear without one is a gift or a tool, which can't be improved.
List<Gear> GearOfARank() {
    List<Gear> all;
    for (const auto& [index, item] : TheWorld().Items)
        if (item.IsWorn && item.Rank != 0) all.Add(Gear{item});
    return all;
}

using Numbers = std::set<std::vector<int>>;

struct Condition {
    const char* Column;
    int Value;
};
// The rows of a table that fulfil the condition, by the columns that identify them. A cell may name several items.
Numbers Keys(const std::string& table, const List<const char*>& columns, std::optional<Condition> only = {}) {
    Numbers keys;
    for (const Table::Row& row : RowsOf(table)) {
        if (only && row.Int(only->Column) != only->Value) continue;
        std::vector<int> rest;
        for (int i = 1; i < columns.Count(); ++i) rest.push_back(row.Int(columns[i]));
        for (int first : row.Ints(columns[0])) {
            std::vector<int> key{first};
            key.insert(key.end(), rest.begin(), rest.end());
            keys.insert(key);
        }
    }
    return keys;
}
} // namespace

TEST(GearTables, KnowEveryPiece) {
    const Numbers books = Keys("ItemDogam", {"item"}), collections = Keys("SuJibInfo_Item", {"items"}),
                  classes = Keys("ChangeJobInfo", {"of each class"}, Condition{"kind", ChangeOf::Equipment}),
                  reforged = Keys("Itemreforge", {"item", "rank", "quality"}),
                  risen = Keys("TranscendenceItemInfo", {"main item"}),
                  results = Keys("TranscendenceItemInfo", {"result"}), made = Keys("ItemMakeInfo", {"item"}),
                  sets = Keys("SetItemInfo", {"members"}), sold = Keys("NPCShopInfo", {"item"});
    for (const Gear& gear : GearOfARank()) {
        EXPECT_TRUE(books.contains({gear.Index})) << gear << " isn't in the item book";
        EXPECT_TRUE(collections.contains({gear.Index})) << gear << " is in no collection";
        const bool isForAll = gear.Is(ItemDetailType::BELT);
        if (!isForAll) {
            EXPECT_TRUE(classes.contains({gear.Index})) << gear << " is lost by whoever changes class";
        }
        if (!gear.IsWeaponOrArmour()) continue;
        for (int quality = 0; quality <= WorstQuality; ++quality)
            EXPECT_TRUE(reforged.contains({gear.Index, gear.Rank, QualityInReforging(quality)}))
                << gear << " can't be reforged, at quality " << quality;
        EXPECT_TRUE(risen.contains({gear.Index}) || results.contains({gear.Index})) << gear << " can't transcend";
        if (gear.IsWeapon() && gear.Level < TheWorld().MaxLevel()) {
            EXPECT_TRUE(risen.contains({gear.Index})) << gear << " leads to no better weapon";
        }
        const bool isBought = gear.Level >= 20 && sold.contains({gear.Index});
        if (!isBought) continue;
        EXPECT_TRUE(made.contains({gear.Index})) << gear << " can't be made";
        if (!gear.IsWeapon()) {
            EXPECT_TRUE(sets.contains({gear.Index})) << gear << " is in no set";
        }
    }
}

// Some windows list pieces by their kind, others by where they are worn.
TEST(GearTables, PiecesAreWornWhereTheirKindIs) {
    for (const auto& [index, item] : TheWorld().Items) {
        const GearKind* kind = item.IsWorn ? FindGear(ItemDetailType{item.Kind}) : nullptr;
        if (!kind) continue;
        const bool isOfCashShop = item.Rank == ToInt(enum_ItemRank_Harvolen::Cash);
        const ItemEquipPos_New place = isOfCashShop ? kind->CashPlace.value_or(kind->Place) : kind->Place;
        EXPECT_EQ(item.Place, ToInt(place)) << item.Name;
    }
}

// The server finds the pieces by their set, the client finds the set by a piece.
TEST(GearTables, SetsAndTheirPiecesNameEachOther) {
    constexpr int OfEquipment = 0;
    std::map<int, int> sets; // by piece
    for (const Table::Row& row : RowsOf("SetItemInfo"))
        for (int piece : row.Ints("members"))
            if (row.Int("kind") == OfEquipment) sets[piece] = row.Int("index");
    for (const Table::Row& row : RowsOf("ItemInfo"))
        EXPECT_EQ(row.Int("set"), sets[row.Int("index")]) << row.Text("name");
}

TEST(GearTables, KnowEveryRank) {
    const Numbers reforging = Keys("ItemreforgeRate", {"rank", "step"}),
                  options = Keys("ItemCreationInfo", {"kind", "rank"}),
                  emblems = Keys("EmblemSlotInfo", {"kind", "rank"}),
                  scraps = Keys("ItemDisassemble", {"rank"}, Condition{"type", ToInt(enum_Item_EquipType::Equip)}),
                  armouries = Keys("GuildArmoryPoint", {"rank"}), repairs = Keys("Restoration", {"rank"});
    for (const Gear& gear : GearOfARank()) {
        EXPECT_TRUE(scraps.contains({gear.Rank})) << gear << " can't be taken apart";
        EXPECT_TRUE(armouries.contains({gear.Rank})) << gear << " is worth nothing to a clan's armoury";
        EXPECT_TRUE(repairs.contains({gear.Rank})) << gear << " can't be mended";
        if (gear.IsShieldOfAClass() || gear.IsWeaponOrArmour() || gear.IsJewellery()) {
            EXPECT_TRUE(options.contains({KindForOptions(gear.Kind, gear.Jobs), gear.Rank}))
                << gear << " has no options";
        }
        if (!gear.IsWeaponOrArmour()) continue;
        EXPECT_TRUE(emblems.contains({gear.Kind, gear.Rank})) << gear << " takes no emblems";
        for (int step = 1; step <= 10; ++step)
            EXPECT_TRUE(reforging.contains({gear.Rank, step})) << gear << " has no price for reforging to " << step;
    }
}

// The window for changing the class adds all prices up.
TEST(GearTables, HaveOneItemThatPaysForAnotherClass) {
    std::set<int> paid;
    for (const Table::Row& row : RowsOf("ChangeJobInfo")) paid.insert(row.Int("item"));
    EXPECT_EQ(paid.size(), 1u);
}

// Each class has its own weapons.
TEST(GearTables, TurnIntoWhatTheNewClassCanWear) {
    std::map<int, Gear> gear;
    for (const Gear& each : GearOfARank()) gear[each.Index] = each;
    for (const Table::Row& row : RowsOf("ChangeJobInfo")) {
        if (row.Int("kind") != ChangeOf::Equipment || !gear.contains(row.Int("origin"))) continue;
        const Gear& origin = gear[row.Int("origin")];
        const List<int> members = row.Ints("of each class");
        ASSERT_EQ(members.Count(), 7);
        for (int job = 1; job <= members.Count(); ++job) {
            const Gear& changed = gear[members[job - 1]];
            EXPECT_TRUE(changed.IsFor(job)) << origin << " turns into " << changed;
            EXPECT_EQ(changed.Level, origin.Level) << changed;
        }
    }
}

// A tablet that makes some classes stronger turns into a tablet of the same rank that strengthens the new class.
TEST(GearTables, TabletsServeTheNewClass) {
    constexpr int Blades = ToInt(Item_Option::ITO_MELEE_ATTACK), Bows = ToInt(Item_Option::ITO_RANGED_ATTACK),
                  Sorcery = ToInt(Item_Option::ITO_SORCERY_ATTACK);
    const List<int> needs{Blades, Bows, Sorcery, Sorcery, Sorcery, Blades, Bows}; // what each class needs
    struct Tablet {
        int Rank = 0;
        List<int> Gains;
    };
    std::map<int, Tablet> tablets;
    // Ranks of tablets, each with an attack that a tablet of that rank strengthens.
    std::set<std::pair<int, int>> offered;
    for (const Table::Row& row : RowsOf("MapaeInfo")) {
        const Tablet& tablet = tablets[row.Int("index")] = {row.Int("rank"), row.Ints("stats")};
        for (const int gain : tablet.Gains) offered.insert({tablet.Rank, gain});
    }
    const auto servesSomeClasses = [&needs](const Tablet& tablet) {
        return std::ranges::any_of(needs, [&](int need) { return tablet.Gains.Contains(need); });
    };
    const Numbers classes = Keys("ChangeJobInfo", {"of each class"}, Condition{"kind", ChangeOf::Tablets});
    for (const auto& [index, tablet] : tablets) {
        if (!servesSomeClasses(tablet)) continue;
        EXPECT_TRUE(classes.contains({index})) << index << " serves the old class only";
    }
    for (const Table::Row& row : RowsOf("ChangeJobInfo")) {
        if (row.Int("kind") != ChangeOf::Tablets) continue;
        const List<int> members = row.Ints("of each class");
        ASSERT_EQ(members.Count(), needs.Count());
        for (int job = 1; job <= members.Count(); ++job) {
            const int member = members[job - 1], need = needs[job - 1];
            const Tablet& tablet = tablets[member];
            EXPECT_EQ(tablet.Rank, tablets[members[0]].Rank) << member;
            if (!offered.contains({tablet.Rank, need})) continue; // some ranks have nothing for some classes
            EXPECT_TRUE(tablet.Gains.Contains(need)) << member << " for class " << job;
        }
    }
}

// A piece keeps all improvements when it transcends, so it must give at least as much as before.
TEST(GearTables, TranscendedGearKeepsItsReforging) {
    std::map<int, int> ranks, gains;
    for (const Gear& gear : GearOfARank()) ranks[gear.Index] = gear.Rank;
    for (const Table::Row& row : RowsOf("Itemreforge"))
        if (const int item = row.Int("item"); row.Int("quality") == 0 && row.Int("rank") == ranks[item])
            gains[item] = row.Int("at10"); // what ten steps add to the first of its stats
    for (const Table::Row& row : RowsOf("TranscendenceItemInfo"))
        EXPECT_GE(gains[row.Int("result")], gains[row.Int("main item")]) << row.Int("result");
}
