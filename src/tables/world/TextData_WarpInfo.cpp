/*
 * Reads the table of places into one set of rows that several lists share: by index, by map and
 * type, for random warps, and for the village buttons. The lists are only filled while the table
 * is read, so a later change to a row's map or type would leave it in the wrong list. The other
 * functions answer from these rows what a warp costs and how its level is shown.
 */
#include "tables/world/TextData_WarpInfo.h"

#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "tables/TableReader.h"

TextData_WarpInfo& TextDataHolder::GetTextData_WarpInfo() {
    return Held<TextData_WarpInfo>();
}
static const TableResource warpInfo("Harvolen_WarpInfo", TextDataHolder::GetTextData_WarpInfo,
                                    &TextData_WarpInfo::ReadTextData);

// Tables of operators can differ from that in content/: the currency is a word and takes two columns, x and y are lists
// that begin with the tile, and the level is empty.
bool TextData_WarpInfo::ReadTextData(std::string_view text) {
    *this = {};
    const bool isWhole = ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Type = 1, Shown, Icon = 4, Currency, Price };
        auto* warp = NewRow<Row>();
        warp->iWarp_Index = row.Id();
        warp->iWarp_Type = row[Type].To<enum_WarpType>();
        warp->_bIsShow_On_Ui = row[Shown].Int() == 1;
        warp->strWarp_Icon = row[Icon].Text();
        // A word isn't a number, so such a currency leaves this empty and the cost type at 0. It
        // also tells which layout the row has: the price is in column 6 after a number, but in
        // column 7 after a word.
        const std::optional<int> currency = ParseNumber<int>(row[Currency].Text());
        warp->iWarp_CostType = currency.value_or(0);
        std::string_view x, y, level;
        row.Read(Price + (currency ? 0 : 1), warp->iWarp_Cost, warp->iWarp_Favorites, warp->iWarp_MapID,
                 warp->iWarp_MapInfoID, x, y, level, warp->iVillageShortcutWarp);
        // A plain number is its own first part, so both layouts work here. Both points get the
        // same tile, and tile 0, 0 means that the place has no arrival.
        warp->WarpPoint = warp->WarpCheckPoint = {Cell(x).Split()[0].Int(), Cell(y).Split()[0].Int(), 0};
        if (!level.empty()) warp->iWarp_Level = Cell(level).Int();
        warp->strWarp_Name = Localization::Translate(fmt::format("TextData.WarpInfo.WarpName.{}", row.Id()));

        m_dicTextData_WarpInfo.Add(warp->iWarp_Index, warp);
        if (warp->iVillageShortcutWarp != 0) VillageWarpList.Add(warp);
        // HasArrival looks at WarpCheckPoint, so the tile must have been read before this.
        if (warp->_bIsShow_On_Ui && warp->HasArrival()) {
            All_List_Can_WarpRandom.Add(warp);
            m_dic_Scene_WarpList_ForRandom.Ensure(warp->iWarp_MapID).Add(warp);
        }
        // Takes hidden places and those without an arrival, too; callers of GetTextDatas must
        // check that themselves.
        m_dic_MapId_WarpType.Ensure(warp->iWarp_MapID).Ensure(warp->iWarp_Type).Add(warp);
    });
    std::stable_sort(VillageWarpList.begin(), VillageWarpList.end(),
                     [](const Row* a, const Row* b) { return a->iVillageShortcutWarp < b->iVillageShortcutWarp; });
    return isWhole;
}

// The result follows the order of warpType, and within a type that of the table. A type that is
// given twice brings its places twice. An unknown map gives an empty list.
List<_TextData_WarpInfo*> TextData_WarpInfo::GetTextDatas(int Mapindex, const List<enum_WarpType>& warpType) const {
    List<Row*> found;
    if (const auto* map = m_dic_MapId_WarpType.Find(Mapindex))
        for (enum_WarpType type : warpType)
            for (Row* warp : map->Get(type)) found.Add(warp);
    return found;
}

std::string TextData_WarpInfo::GetLevelOverColor(int iWarpLevel, int iMyLevel) {
    if (iWarpLevel == 0) return "";
    constexpr int Near = 20;
    const int above = iWarpLevel - iMyLevel;
    // Exactly 20 levels apart still counts as near. For a player of level 50, places from 30 to 70
    // are orange, 71 is red and 29 is white.
    const char* color = above > Near ? "#FF0000" : above < -Near ? "#FFFFFF" : "#FF8000";
    return fmt::format("<color={}>{}</color>", color, LevelOfPlaceText(iWarpLevel, PlaceLevel::Alone));
}

int _TextData_WarpInfo::GetCost() const {
    return Game().PriceOfWay(iWarp_Cost, iWarp_MapID);
}
enum_CostType _TextData_WarpInfo::GetCostType() const {
    // Compares only with the first and last currency, so those for warps must stay next to each
    // other in the enum.
    if (iWarp_CostType >= ToInt(enum_CostType::Coin) && iWarp_CostType <= ToInt(enum_CostType::Gold))
        return enum_CostType{iWarp_CostType};
    Log::Error("_TextData_WarpInfo_GetCostType Error - iWarp_CostType:{}", iWarp_CostType);
    return enum_CostType::Coin;
}
