/*
 * Reads the floors of special dungeons and answers questions about them by type, map, floor or
 * difficulty. Each floor is one row, and its pointer is shared by two dictionaries, one by dungeon
 * and one that first divides dungeons by type. The highest floor and the dungeons with
 * difficulties are noted during reading. The lookups only search these collections, so they find
 * nothing until the table has been read.
 */
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"

#include "game/texts/Words.h"
#include "tables/TableReader.h"
#include "tables/dungeons/OpeningHours.h"

TextData_SpecialDungeonInfo& TextDataHolder::GetTextData_SpecialDungeonInfo() {
    return Held<TextData_SpecialDungeonInfo>();
}
static const TableResource specialDungeonInfo("Harvolen_SpecialDungeonInfo",
                                              TextDataHolder::GetTextData_SpecialDungeonInfo,
                                              &TextData_SpecialDungeonInfo::ReadTextData);

bool TextData_SpecialDungeonInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The 15 fields read from Picture on fill columns 6 to 20, directly before Days. Column 5
        // isn't read, as the name comes from the texts.
        enum Column { Picture = 6, Days = 21, EventStart };
        auto* floor = NewRow<Row>();
        row.Read(0, floor->iDungeon_Index, floor->iDungeon_Floor, floor->iDungeon_Type, floor->iDungeon_UIType,
                 floor->iDungeon_MapID);
        // Unlike the boss raids, each floor has its own name, so the key ends with the floor.
        floor->strDungeon_MapName =
            Words(fmt::format("TextData.SpecialDungeonInfo.MapName.{}.{}", row.Id(), floor->iDungeon_Floor));
        row.Read(Picture, floor->strDungeon_UIBg, floor->iDungeon_LimitLevel, floor->iDungeon_LimitLevelMax,
                 floor->iDungeon_CostType, floor->iDungeon_Cost, floor->iDungeon_StartH, floor->iDungeon_StartM,
                 floor->iDungeon_EndH, floor->iDungeon_EndM, floor->iDungeon_BasicTime, floor->iDungeon_Charging_Item,
                 floor->iDungeon_MainDropListID, floor->iDungeon_DropListID, floor->iDungeon_WarpX,
                 floor->iDungeon_WarpY);
        floor->listDungeon_dow = OpeningHours::Days(row[Days].To<uint32_t>());
        row.Read(EventStart, floor->uEventStartTimestamp, floor->uEventEndTimestamp, floor->iDungeon_Difficulty,
                 floor->iLimit_Power, floor->iAutoTimeSet);

        // All floors of a dungeon have the same type.
        if (m_dicTextData_AllSpecialDungeonInfo.Contains(row.Id()) &&
            !m_dicTextData_SpecialDungeonInfo.Ensure(floor->iDungeon_Type).Contains(row.Id()))
            throw std::runtime_error("The dungeon has another type already");
        // This has to come after the check of the type. If the dungeon were entered here first,
        // its very first floor would already look like one that had been stored under another
        // type.
        m_dicTextData_AllSpecialDungeonInfo.Ensure(row.Id()).Add(floor->iDungeon_Floor, floor);
        // If dungeon 5 has floor 1 with type 2, a floor 2 with type 2 joins it here, while one
        // with type 3 has been refused above.
        m_dicTextData_SpecialDungeonInfo.Ensure(floor->iDungeon_Type)
            .Ensure(row.Id())
            .Add(floor->iDungeon_Floor, floor);
        Row*& last = m_dic_SpecialDungeon_LastFloor.Ensure(row.Id());
        // Compares floor numbers, so the result doesn't depend on the order of the rows.
        if (!last || last->iDungeon_Floor < floor->iDungeon_Floor) last = floor;
        if (floor->iDungeon_Difficulty != 0 && !GetDungeonDifficultyChange(row.Id()))
            m_ListTextData_DifficultyIndex.Add(row.Id());
    });
}

const _TextData_SpecialDungeonInfo*
TextData_SpecialDungeonInfo::GetDungeonInfoByDifficulty(int dungeonType, int dungeonIdx, int difficulty) const {
    const auto* dungeons = GetDungeonInfo(dungeonType);
    // An unknown type and an unknown dungeon both end in null without a search.
    if (const Floors* floors = dungeons ? dungeons->Find(dungeonIdx) : nullptr)
        for (const auto& [number, floor] : *floors)
            if (floor->iDungeon_Difficulty == difficulty) return floor;
    return nullptr;
}
const _TextData_SpecialDungeonInfo* TextData_SpecialDungeonInfo::GetDungeonInfoByMapIndex(int iMapIndex) const {
    // A dungeon whose floors lie on different maps is found only by the map of its highest floor.
    for (const auto& [index, floor] : m_dic_SpecialDungeon_LastFloor)
        if (floor->iDungeon_MapID == iMapIndex) return floor;
    return nullptr;
}
const _TextData_SpecialDungeonInfo* TextData_SpecialDungeonInfo::FirstFloorOf(int dungeon) const {
    const Floors* floors = m_dicTextData_AllSpecialDungeonInfo.Find(dungeon);
    // Looks for the floor numbered 1, not the lowest: a dungeon that begins at floor 2 gives null.
    return floors ? floors->Get(1) : nullptr;
}
// The first of the floors that is on this map; null for none.
static const _TextData_SpecialDungeonInfo* FloorOn(int map, const TextData_SpecialDungeonInfo::Floors& floors) {
    for (const auto& [number, floor] : floors)
        if (floor->iDungeon_MapID == map) return floor;
    return nullptr;
}
std::string TextData_SpecialDungeonInfo::GetDungeonMapName(int iMapIndex, int iDungeonType) const {
    if (const auto* dungeons = GetDungeonInfo(iDungeonType))
        for (const auto& [index, floors] : *dungeons)
            if (const auto* floor = FloorOn(iMapIndex, floors); floor && !floor->strDungeon_MapName.empty())
                return floor->strDungeon_MapName;
    return "";
}
bool TextData_SpecialDungeonInfo::CheckEvent() const {
    // A type gets its entry when a row of it is read, so finding the entry is enough. The end
    // times of the events aren't considered.
    return GetDungeonInfo(ToInt(DungeonUITab::Event)) != nullptr;
}
bool TextData_SpecialDungeonInfo::GetDungeonDifficultyChange(int iDungeonIndex) const {
    return m_ListTextData_DifficultyIndex.Contains(iDungeonIndex);
}

std::string _TextData_SpecialDungeonInfo::DungeonUseDow() const {
    return OpeningHours::OpensOnText(listDungeon_dow);
}
std::string _TextData_SpecialDungeonInfo::DungeonUseDowAndTime() const {
    return DungeonUseDow() + " " + OpeningHours::GetStr_LocalDungeonTime(OpenHours());
}
