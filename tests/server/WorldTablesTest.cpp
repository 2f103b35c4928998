// The server's own tables have words beside their numbers, for whoever reads them, and clients have tables of the same
// things. Nothing else notices when one no longer fits the other.
#include "TheWorld.h"
#include "engine/TextTools.h"
#include "protocol/Clans.h"
#include "protocol/Collections.h"
#include "protocol/Dungeons.h"
#include "protocol/Events.h"
#include "protocol/Growth.h"
#include "protocol/Quests.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Channels.h"
#include "server/Table.h"
#include "server/dungeons/WaveDungeon.h"

#include <gtest/gtest.h>

// Holds the server's own tables, the clients' tables and the fixed arrays of the protocol's
// messages against each other. The tests only read: rows come from TheWorld() by OwnTable or
// ClientTable, and what the server made of its files comes from Npcs, Items and Dungeons. Because
// no test changes the world, they need no order among themselves. Nearly all checks are EXPECT, so
// that one run names every row that doesn't fit, with the words after << telling which one it was.
TEST(WorldTables, NamesFitTheNumbersBesideThem) {
    struct Named {
        // A table and two of its columns: Number holds the key of a kind, Name the words that must
        // equal that kind's name.
        const char *Table, *Number, *Name;
    };
    constexpr Named people[] = {{"bossmoves", "npc", "name"}, {"drops", "npc", "monster"}, {"harder", "npc", "name"},
                                {"monsters", "npc", "name"},  {"places", "npc", "name"},   {"shapes", "npc", "name"}};
    // The table of drops is in both lists, since each of its rows names a monster and an item.
    constexpr Named items[] = {{"drops", "item", "name"}, {"start", "item", "name"}};
    // The kinds are taken as auto, so that the same check serves the map of Npcs and that of
    // Items.
    const auto check = [](const Named& one, const auto& kinds) {
        for (const Server::Table::Row& row : TheWorld().OwnTable(one.Table).Rows())
            if (const int number = row.Int(one.Number); number != 0) { // 0 stands for any
                // A number that no kind has makes at() throw, which fails the test as well.
                EXPECT_EQ(row.Text(one.Name), kinds.at(number).Name) << one.Table << ", " << number;
            }
    };
    for (const Named& one : people) check(one, TheWorld().Npcs);
    for (const Named& one : items) check(one, TheWorld().Items);
}

// The client lists what each monster leaves, and the server has the chances. Rows for groups stand for several items.
TEST(WorldTables, MonstersLeaveWhatTheClientLists) {
    constexpr int Group = 1;
    int listed = 0;
    for (const Server::Table::Row& row : TheWorld().ClientTable("DropItemInfo").Rows()) {
        const auto npc = TheWorld().Npcs.find(row.Int("list")); // a list has the number of its monster
        // Skipped are lists without a monster of that number, monsters for which the server has no
        // drops, and rows for groups, whose number isn't compared with a single item.
        if (npc == TheWorld().Npcs.end() || npc->second.Drops.Empty() || row.Int("kind") == Group) continue;
        const auto& drops = npc->second.Drops;
        // Only the item's number is compared, so a drop counts whatever its chance is.
        EXPECT_NE(std::ranges::find(drops, row.Int("item"), &Server::Drop::Item), drops.end())
            << npc->second.Name << ", " << row.Text("name");
        ++listed;
    }
    // Rows are skipped silently above. Without this count the test would also pass if it had
    // skipped all of them.
    EXPECT_GT(listed, 100);
}

// The other direction of the test above: it starts from the server's drops and asks for a row of
// the client for each.
TEST(WorldTables, ClientsListWhateverMonstersLeave) {
    const Server::Table& lists = TheWorld().ClientTable("DropItemInfo");
    for (const auto& [index, npc] : TheWorld().Npcs) {
        if (npc.Drops.Empty()) continue;
        // The number of the list is read from the client's own row for this monster, not taken to
        // be the monster's number.
        const int list = TheWorld().ClientTable("NPCInfo").Find({{"index", index}})->Int("drops");
        for (const Server::Drop& drop : npc.Drops)
            EXPECT_TRUE(lists.Find({{"list", list}, {"item", drop.Item}}))
                << npc.Name << ", " << TheWorld().Items.at(drop.Item).Name;
    }
}

TEST(WorldTables, TheListOfMembersHasRoomForTheLargestClan) {
    // The array has a fixed length, so an empty message is enough to ask for its room.
    const int rows = SP_Munpa_Member_List().MunpaMemberList.Count();
    // All levels are compared, so it doesn't matter which row allows the most members.
    for (const Server::Table::Row& level : TheWorld().ClientTable("MunpaLevelInfo").Rows())
        EXPECT_LE(level.Int("members"), rows) << "level " << level.Int("level");
}

// Messages have a fixed length, and what they have no room for is neither shown nor, of some rewards, given.
TEST(WorldTables, MessagesHaveRoomForWhatTheTablesList) {
    using Row = Server::Table::Row;
    // The written return type keeps this a reference. Without it the lambda would return a copy of
    // the rows.
    const auto rows = [](const char* table) -> const List<Row>& { return TheWorld().ClientTable(table).Rows(); };
    // Cells with 3, 5 and 2 numbers give 5. A table without rows gives 0.
    const auto most = [&](const char* table, const char* column) { // in one cell
        int count = 0;
        for (const Row& row : rows(table)) count = std::max(count, row.Ints(column).Count());
        return count;
    };
    // Here the number of rows says too little: entries numbered 1, 2 and 9 are three rows, but
    // need nine places.
    const auto highest = [&](const char* table, const char* column) { // for what has a place by its number
        int64_t number = 0;
        for (const Row& row : rows(table)) number = std::max(number, row.Number(column));
        return number;
    };
    // Things with a row for each floor or level are counted once, by their first row: a dungeon
    // with floors 1 to 5 is one dungeon. Floors begin with 1 and levels with 0, so the caller says
    // which is first. The inner lambda copies both values, because it outlives this call.
    const auto isFirst = [](const char* column, int first) {
        return [=](const Row& row) { return row.Int(column) == first; };
    };
    // Each entry has the words for a failure, what the tables list and the room for it. Where the
    // room is that of an array, decltype asks the type for its length, without making a message.
    const struct {
        const char* What;
        int64_t Listed;
        int Room;
    } all[]{{"daily dungeons", std::ranges::count_if(rows("DailyDungeonInfo"), isFirst("floor", 1)),
             decltype(SP_DAILY_DUNGEON_INFO::i32Index)::Count()},
            {"armories of clans", std::ranges::count_if(rows("GuildArmory"), isFirst("level", 0)),
             decltype(SP_GUILD_ARMORY::_stAmoryList)::Count()},
            {"requests a day", TheWorld().Define("Request_MaxData"), decltype(SP_Request_List::_iClearIndex)::Count()},
            {"buffs for which clans bid", rows("Bangpa_CoinBuffInfo").Count(),
             decltype(SP_BANGPA_AUCTION_BUFF_APPEAR::_stWeekCoinBuffList)::Count()},
            {"packages that bring something with each level",
             std::ranges::count_if(rows("GrowPackage"), isFirst("level", 0)),
             decltype(SP_OLDER_EVENTS::m_GrowPackage)::Count()},
            {"relics", highest("RelicsList", "index"), SP_RELICS_LIST::Relics},
            {"parts of a relic", highest("Relics", "place"), SP_RELICS_LIST::PartsOfRelic},
            {"soul fires", highest("SoulFireInfo", "group"), Limits::RoomForFires},
            {"records", highest("RecordBook", "index"), decltype(SP_CHRONICLE_LIST::_dwChronicleList)::Count()},
            {"record pieces", highest("RecordPiece", "place"), decltype(sChronicleDataPacked::uiOptionIndex)::Count()},
            {"rewards of a daily dungeon", most("DailyDungeonInfo", "rewards"),
             decltype(SP_DAILY_DUNGEON_REWARD::i32ItemIndex)::Count()},
            {"rewards of a party dungeon", most("PartyDungeonInfo", "items"),
             decltype(SP_PARTY_DUNGEON_REWARD::i32RewardIndex)::Count()},
            {"rewards of a floor", most("TrainigCaveInfo", "firstItems"),
             decltype(SP_INFINITYTOWER_RESULT::iItemID)::Count()},
            {"later rewards of a floor", most("TrainigCaveInfo", "laterItems"),
             decltype(SP_INFINITYTOWER_RESULT::iItemID)::Count()}};
    // A full array still fits, so equal numbers pass.
    for (const auto& [what, listed, room] : all) EXPECT_LE(listed, room) << what;
}

// A reward belongs to a raid and a floor together, so a row for the same floor of another raid
// doesn't count.
TEST(WorldTables, EachFloorOfARaidHasItsRewards) {
    for (const Server::Table::Row& step : TheWorld().ClientTable("BossRaidInfo").Rows()) {
        const int raid = step.Int("index"), floor = step.Int("floor");
        EXPECT_TRUE(TheWorld().ClientTable("BossRaidRewardInfo").Find({{"raid", raid}, {"floor", floor}}))
            << raid << ", " << floor;
    }
}

TEST(WorldTables, WavesAreWonWithTheLastOne) {
    for (const auto& [key, dungeon] : TheWorld().Dungeons) {
        // Only dungeons of this type are compared with the table of waves.
        if (dungeon.Type != Enum_DungeonType::Ranking) continue;
        int waves = 0;
        // Waves are counted from 1 up to the first number without a row. A gap therefore ends the
        // count: rows for 1, 2 and 4 count as two waves.
        while (TheWorld()
                   .ClientTable("WaveDungeonInfo")
                   .Find({{"dungeon", key.Number}, {"floor", key.Floor}, {"wave", waves + 1}}))
            ++waves;
        // The dungeon's number of kills must be exactly that of all waves together: with 10 waves,
        // ten times Waves::Monsters. Whoever adds a wave to the client's table must raise the
        // kills, too.
        EXPECT_EQ(dungeon.Kills, waves * Server::Places::Waves::Monsters) << "see server/world/courses.txt";
    }
}

TEST(WorldTables, GuardiansAndTransformsHaveColumnsForAllStars) {
    for (const char* table : {"SinSuInfo", "TransformInfo"}) {
        // Only the places of columns matter here, so any row would do.
        const Server::Table::Row& row = TheWorld().ClientTable(table).Rows()[0];
        // The columns of groups lie side by side from "group1" up to "opens", so the distance
        // between the two is their number.
        EXPECT_EQ(row.Place("opens") - row.Place("group1"), Limits::SpiritStars) << table;
        // Everything from "effects" to the end of the row counts as an effect, so a column added
        // behind them would break this.
        const int effects = row.Count() - row.Place("effects"); // the first is for those without a star
        EXPECT_EQ(effects, 1 + Limits::SpiritStars) << table;
    }
}

// Players move from one server of the list to another by the client's table.
TEST(WorldTables, ClientsKnowTheServersOfTheList) {
    const Server::Table& known = TheWorld().ClientTable("ChangeServer");
    // The loop below finds each server of the list in the table. The equal count is what notices a
    // row too many there.
    EXPECT_EQ(known.Rows().Count(), static_cast<int>(std::size(Server::Channels)));
    for (const Server::Channel& channel : Server::Channels) {
        const Server::Table::Row* row = known.Find({{"number", channel.Index}});
        // ASSERT ends the test here, because the lines below read from the row.
        ASSERT_TRUE(row) << channel.Name;
        EXPECT_EQ(row->Text("name"), channel.Name);
        // Any state but Closed must be open for the client.
        EXPECT_EQ(row->Int("open") != 0, channel.State != ServerState::Closed) << channel.Name;
    }
}
