/*
 * Holds the tables of talismans, mounts and sets of mounts, and names the stats of those sets.
 * Talismans and sets are read here, each through a TableResource that joins a resource name, an
 * accessor and a ReadTextData. The mounts have only an accessor here. Names are looked up in the
 * texts by row id while the rows are read, but the name of a stat is translated at each call of
 * GetStatName.
 */
#include "tables/growth/OlderCollections.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/MountStats.h"
#include "tables/growth/Columns.h"

// --- Talismans

TextData_BuJeogInfo& GetTextData_BuJeogInfo() {
    // Made at the first call, so it is ready in whatever order the static objects of the program
    // are set up.
    static TextData_BuJeogInfo& table = *new TextData_BuJeogInfo; // never destroyed, like every table
    return table;
}
static const TableResource talismanInfo("Harvolen_BuJeogInfo", GetTextData_BuJeogInfo,
                                        &TextData_BuJeogInfo::ReadTextData);

bool TextData_BuJeogInfo::ReadTextData(std::string_view text) {
    m_dicTextData_BuJeogInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Icon = 2 };
        auto* talisman = NewRow<_TextData_BuJeogInfo>();
        // The name comes from the texts of items, so the row id has to be the id of the talisman's
        // item.
        talisman->strBuJeog_Name = Words(fmt::format("TextData.ItemInfo.ItemName.{}", row.Id()));
        row.Read(Icon, talisman->strBuJeog_Icon, talisman->iBuJeog_Grade, talisman->iBuJeog_Recipe);
        m_dicTextData_BuJeogInfo.Add(row.Id(), talisman);
    });
}

// --- Mounts come with the table of tablets

TextData_HorseInfo& GetTextData_HorseInfo() {
    static TextData_HorseInfo& table = *new TextData_HorseInfo; // never destroyed, like every table
    return table;
}

// --- Sets of mounts

TextData_CollectionInfo& GetTextData_CollectionInfo() {
    static TextData_CollectionInfo& table = *new TextData_CollectionInfo; // never destroyed, like every table
    return table;
}
static const TableResource mountSets("Harvolen_CollectionInfo", GetTextData_CollectionInfo,
                                     &TextData_CollectionInfo::ReadTextData);

bool TextData_CollectionInfo::ReadTextData(std::string_view text) {
    m_dicTextData_CollectionInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Mounts = 2, Stats, Values };
        auto* set = NewRow<_TextData_CollectionInfo>();
        set->strCollection_Name = Words(fmt::format("TextData.CollectionInfo.Name.{}", row.Id()));
        for (Cell mount : row[Mounts].Split()) set->listCollection_Require.Add(mount.Int());
        const CellParts stats = row[Stats].Split(), values = row[Values].Split();
        // Joins the two cells by position: the third stat gets the third value. The loop counts
        // the stats, so the values cell needs at least as many parts, and further values are
        // ignored.
        for (int i = 0; i < stats.Count(); ++i) set->dicCollection_Stats.Set(stats[i].Int(), values[i].Int());
        m_dicTextData_CollectionInfo.Add(row.Id(), set);
    });
}

std::string TextData_CollectionInfo::GetStatName(int iStat) {
    const MountStats::Row* stat = MountStats::Find(iStat);
    return stat ? GameMain::GetAutoTranslate(stat->Name) : "";
}
