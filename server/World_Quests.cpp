// The quests of the client's tables, and the requests of local boards.
#include "protocol/enums/Quests.h"
#include "server/Table.h"
#include "server/World.h"
#include "tables/quests/TextData_Request.h"

namespace Server {

// A cell with a number for each class.
static ForEachClass OfJobs(const Table::Row& row, int column) {
    // Classes for which the cell has no number keep 0, and numbers beyond ClassCount are ignored.
    ForEachClass values{};
    const List<int> parts = row.Ints(column);
    for (int i = 0; i < ClassCount && parts.Has(i); i++) values[static_cast<size_t>(i)] = parts[i];
    return values;
}
// Takes two adjacent cells: the items for each class at the given column, and one number shared by
// all classes right after it. An item of 0 means that the class gets none, so it isn't looked up.
QuestReward World::RewardIn(const Table::Row& row, int column) const {
    const QuestReward reward{OfJobs(row, column), row.Int(column + 1)};
    for (int item : reward.Items)
        if (item != 0) KnownItem(item);
    return reward;
}

void World::ReadRequests() {
    for (const Table::Row& row : ClientTable("LocalquestInfo").Rows()) {
        LocalRequest request;
        request.Index = row.Int("index");
        request.Region = row.Int(1); // this column has no name: its heading explains the regions
        request.Level = row.Int("rank");
        request.IsCollecting = row.Int("kind") == _TextData_Request::Drops;
        request.IsFromScroll = row.Int("kind") == _TextData_Request::DefeatsOfScroll;
        request.Npc = Known(Npcs, row.Int("target"), "character").Index;
        request.Amount = row.Int("amount");
        // Only collecting requests look up an item. For the others this cell isn't read and Item
        // keeps its default.
        if (request.IsCollecting) request.Item = KnownItem(row.Int("item"));
        request.Warp = row.Int("warp");
        request.MoveCost = row.Int("moveCost");
        request.Exp = row.Int("exp");
        request.Coins = row.Int("coin");
        request.Reward = RewardIn(row, row.Place("items"));
        Requests[request.Index] = request;
    }
}

// Reads one goal from four adjacent cells in the order of the enum. With first = 20 the type is in
// column 20, the targets in 21, the detail in 22 and the amount in 23.
static QuestGoal GoalIn(const Table::Row& row, int first) {
    enum { Type, Targets, Detail, Amount };
    const GoalType type{row.Int(first + Type)};
    const int detail = row.Int(first + Detail); // what it means depends on the type
    // Get keeps the detail as Holder and Use keeps it as Within. For other types both are 0 and
    // the detail is dropped.
    return {.Type = type,
            .Targets = OfJobs(row, first + Targets),
            .Amount = row.Int(first + Amount),
            .Holder = type == GoalType::Get ? detail : 0,
            .Within = type == GoalType::Use ? detail : 0};
}
// The table begins with four rows of a single cell, which only the client uses.
void World::ReadQuests() {
    constexpr int ColumnsOfGoal = 4;
    for (const Table::Row& row : ClientTable("QuestInfo").Rows()) {
        if (row.Count() == 1) continue;
        QuestKind quest;
        quest.Index = row.Int("index");
        quest.Next = row.Int("next");
        quest.Type = static_cast<QuestType_New>(row.Int("kind"));
        // The number of goals follows from the layout of the table: with goal1 at column 10 and
        // dropItem at 30, goals start at 10, 14, 18, 22 and 26. The columns between the two must
        // stay a multiple of four, or the last goal would read into dropItem.
        for (int first = row.Place("goal1"); first < row.Place("dropItem"); first += ColumnsOfGoal)
            quest.Goals.Add(GoalIn(row, first));
        quest.Map = row.Int("map");
        const auto placeIn = [&](const char* column) {
            const List<int> place = row.Ints(column);
            return Spot{place[0], place[1]};
        };
        quest.Place = placeIn("place1");
        quest.NextPlaces = {placeIn("place2"), placeIn("place3")};
        quest.MoveCost = row.Int("moveCost");
        for (int column : {row.Place("condition1"), row.Place("condition2")})
            quest.Conditions.Add({static_cast<QuestOfferConditionType>(row.Int(column)), row.Int(column + 1)});
        quest.Exp = row.Int("exp");
        quest.Coins = row.Int("coin");
        // Rewards are pairs of columns, hence the step of 2. The item of the first class decides
        // whether a pair counts as filled.
        for (int column = row.Place("items1"); column < row.Place("power"); column += 2)
            if (const QuestReward reward = RewardIn(row, column); reward.Items[0] != 0) quest.Rewards.Add(reward);
        quest.DropItem = row.Int("dropItem");
        quest.DropPercent = row.Int("dropRate");
        quest.SaveWord = row.Int("saveWord");
        quest.SaveBit = row.Int("saveBit");
        quest.IsRepeatable = row.Int("again") == 1;
        quest.IsLinked = row.Int("link") == 1;
        if (row.Has("tutorial")) quest.Tutorial = row.Int("tutorial");
        // Each goal has the talk that opens halfway to it; the last one, action6, is that at the start.
        for (int goal = 1; goal <= quest.Goals.Count(); goal++)
            if (row.Text(row.Place("action1") + goal - 1) != "0") quest.TalksHalfway.insert(goal);
        quest.TalksAtStart = row.Text("action6") != "0";
        // The move is only a cast, so the index is still read before the quest is emptied. Nothing
        // may use the quest after this.
        Quests[quest.Index] = std::move(quest);
    }
}

} // namespace Server
