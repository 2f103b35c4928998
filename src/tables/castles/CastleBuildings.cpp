/*
 * Keeps one row for each level of each castle building, under a single number made from both, so
 * that reading and lookup must build the key in the same way.
 */
#include "tables/castles/CastleBuildings.h"

#include "tables/TableReader.h"

namespace {
int KeyOfBuilding(int building, int level) {
    // Building 2 at level 10 has the key 210. Levels must stay below 100, or they would run into
    // the next building: 0 with 101 would equal 1 with 1.
    return 100 * building + level;
}
} // namespace

TextData_CastleBuildingInfo& TextData_CastleBuildingInfo::Table() {
    static auto& table = *new TextData_CastleBuildingInfo;
    return table;
}
static const TableResource castleBuildingInfo("Harvolen_CastleBuildingInfo", TextData_CastleBuildingInfo::Table,
                                              &TextData_CastleBuildingInfo::ReadTextData);

bool TextData_CastleBuildingInfo::ReadTextData(std::string_view text) {
    rows.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Level = 1, Stat };
        auto* level = NewRow<Row>();
        row.Read(Stat, level->iStat, level->iStatValue, level->iUpGold, level->iUpMaterial);
        rows.Set(KeyOfBuilding(row.Id(), row[Level].Int()), level);
    });
}
const _TextData_CastleBuildingInfo* TextData_CastleBuildingInfo::Find(int building, int level) const {
    return rows.Get(KeyOfBuilding(building, level));
}
