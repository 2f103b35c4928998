/*
 * Reads the warps and files each row for several uses: by index, by map and type, as a target for
 * random warps, and as a shortcut to a village. These collections share the same row objects. The
 * other functions pick rows by type, colour a level in comparison to the player's, and work out
 * cost and currency when asked.
 */
#include "tables/maps/TextData_WarpInfo.h"

#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_WarpInfo& TextDataHolder::GetTextData_WarpInfo() {
    return Held<TextData_WarpInfo>();
}
static const TableResource resource("Harvolen_WarpInfo", TextDataHolder::GetTextData_WarpInfo,
                                    &TextData_WarpInfo::ReadTextData);

bool TextData_WarpInfo::ReadTextData(std::string_view text) {
    *this = {};
    if (!ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
            auto* warp = NewRow<_TextData_WarpInfo>();
            warp->iWarp_Index = row.Id();
            warp->iWarp_Type = row[1].Int();
            warp->_bIsShow_On_Ui = row[2].Int() == 1;
            warp->strWarp_Name = Localization::Translate(fmt::format("TextData.WarpInfo.WarpName.{}", row.Id()));
            warp->strWarp_Icon = row[4].Text();
            // Older tables name the currency in words, and once more.
            const std::optional<int> currency = ParseNumber<int>(row[5].Text());
            warp->iWarp_CostType = currency.value_or(0);
            // Text instead of a number in column 5 marks the older layout, whose extra column
            // moves all that follows by one: the cost is then in column 7 instead of 6. The
            // currency becomes 0 in that case.
            const int rest = currency ? 6 : 7;
            row.Read(rest, warp->iWarp_Cost, warp->iWarp_Favorites, warp->iWarp_MapID, warp->iWarp_MapInfoID);
            // Only the first value of each cell is used, and the third coordinate is always 0.
            warp->WarpPoint =
                warp->WarpCheckPoint = {row[rest + 4].Split()[0].Int(), row[rest + 5].Split()[0].Int(), 0};
            if (!row[rest + 6].Text().empty()) warp->iWarp_Level = row[rest + 6].Int();
            warp->iVillageShortcutWarp = row[rest + 7].Int();

            if (warp->iVillageShortcutWarp != 0) VillageWarpList.Add(warp);
            m_dicTextData_WarpInfo.Add(warp->iWarp_Index, warp);
            // A point of all zeros counts as no point, so such a warp can't be a random target,
            // and neither can a hidden one. Both are still found by index and by map.
            if (warp->_bIsShow_On_Ui && warp->WarpPoint != Int3()) {
                All_List_Can_WarpRandom.Add(warp);
                m_dic_Scene_WarpList_ForRandom.Ensure(warp->iWarp_MapID).Add(warp);
            }
            m_dic_MapId_WarpType.Ensure(warp->iWarp_MapID).Ensure(enum_WarpType(warp->iWarp_Type)).Add(warp);
        }))
        return false;
    // Sorting has to wait until all rows are in, since they come in the order of the table and not
    // of their shortcut numbers.
    VillageWarpList.Sort([](auto* a, auto* b) { return a->iVillageShortcutWarp < b->iVillageShortcutWarp; });
    return true;
}

// The rows follow the order in which the types are given, and a type given twice lists its rows
// twice. A map without warps gives an empty list.
List<const _TextData_WarpInfo*> TextData_WarpInfo::GetTextDatas(int Mapindex,
                                                                std::initializer_list<enum_WarpType> warpType) const {
    List<const _TextData_WarpInfo*> rows;
    if (const auto* ofMap = m_dic_MapId_WarpType.Find(Mapindex))
        for (enum_WarpType type : warpType)
            if (const auto* ofType = ofMap->Find(type)) rows.AddRange(*ofType);
    return rows;
}

// A level of 0 means that there is nothing to show. For a player of level 50, a warp of level 71
// or more is red, 30 to 70 is orange, and 29 or less is white.
std::string TextData_WarpInfo::GetLevelOverColor(int iWarpLevel, int iMyLevel) {
    if (iWarpLevel == 0) return {};
    const int over = iWarpLevel - iMyLevel;
    return fmt::format("<color={}>Lv.{}</color>",
                       over > 20    ? "#FF0000"
                       : over < -20 ? "#FFFFFF"
                                    : "#FF8000",
                       iWarpLevel);
}

// A warp within the player's present map is free. The map is compared at each call, so the result
// changes when the player moves to another one.
int _TextData_WarpInfo::GetCost() const {
    return iWarp_MapID == Game().MyMapIndex ? 0 : iWarp_Cost;
}
enum_CostType _TextData_WarpInfo::GetCostType() const {
    // The range is checked before the cast, since the number comes straight from the table. A 3,
    // for example, is logged and treated as Coin.
    if (iWarp_CostType >= 0 && iWarp_CostType <= 2) return enum_CostType(iWarp_CostType);
    Log::Error("_TextData_WarpInfo_GetCostType Error - iWarp_CostType:{}", iWarp_CostType);
    return enum_CostType::Coin;
}
