#include "tables/world/TextData_WarpInfo.h"

#include "game/GameMain.h"
#include "tables/TableReader.h"

TextData_WarpInfo& TextDataHolder::GetTextData_WarpInfo() {
    return Held<TextData_WarpInfo>();
}
static const TableResource warpInfo("Harvolen_WarpInfo", TextDataHolder::GetTextData_WarpInfo,
                                    &TextData_WarpInfo::ReadTextData);

bool TextData_WarpInfo::ReadTextData(std::string_view text) {
    *this = {};
    const bool isWhole = ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Type = 1, Shown, Icon = 4, Currency };
        auto* warp = NewRow<Row>();
        warp->iWarp_Index = row.Id();
        warp->iWarp_Type = row[Type].To<enum_WarpType>();
        warp->_bIsShow_On_Ui = row[Shown].Int() == 1;
        warp->strWarp_Name = GameMain::GetTranslationFile(fmt::format("TextData.WarpInfo.WarpName.{}", row.Id()));
        warp->strWarp_Icon = row[Icon].Text();
        // Rows whose currency is a word have another word after it.
        const std::optional<int> currency = ParseNumber<int>(row[Currency].Text());
        warp->iWarp_CostType = currency.value_or(0);
        const int rest = currency ? 6 : 7;
        row.Read(rest, warp->iWarp_Cost, warp->iWarp_Favorites, warp->iWarp_MapID, warp->iWarp_MapInfoID);
        warp->WarpPoint = warp->WarpCheckPoint = {row[rest + 4].Split()[0].Int(), row[rest + 5].Split()[0].Int(), 0};
        if (!row[rest + 6].Text().empty()) warp->iWarp_Level = row[rest + 6].Int();
        warp->iVillageShortcutWarp = row[rest + 7].Int();

        m_dicTextData_WarpInfo.Add(warp->iWarp_Index, warp);
        if (warp->iVillageShortcutWarp != 0) VillageWarpList.Add(warp);
        if (warp->_bIsShow_On_Ui && warp->HasArrival()) {
            All_List_Can_WarpRandom.Add(warp);
            m_dic_Scene_WarpList_ForRandom.Ensure(warp->iWarp_MapID).Add(warp);
        }
        m_dic_MapId_WarpType.Ensure(warp->iWarp_MapID).Ensure(warp->iWarp_Type).Add(warp);
    });
    std::stable_sort(VillageWarpList.begin(), VillageWarpList.end(),
                     [](const Row* a, const Row* b) { return a->iVillageShortcutWarp < b->iVillageShortcutWarp; });
    return isWhole;
}

List<_TextData_WarpInfo*> TextData_WarpInfo::GetTextDatas(int Mapindex, const List<enum_WarpType>& warpType) const {
    List<Row*> found;
    if (const auto* map = m_dic_MapId_WarpType.Find(Mapindex))
        for (enum_WarpType type : warpType)
            for (Row* warp : map->Get(type)) found.Add(warp);
    return found;
}

std::string TextData_WarpInfo::GetLevelOverColor(int iWarpLevel, int iMyLevel) {
    if (iWarpLevel == 0) return "";
    const int above = iWarpLevel - iMyLevel;
    const char* color = above > 20 ? "#FF0000" : above < -20 ? "#FFFFFF" : "#FF8000";
    return fmt::format("<color={}>Lv.{}</color>", color, iWarpLevel);
}

int _TextData_WarpInfo::GetCost() const {
    return iWarp_MapID == Game().MyMapIndex ? 0 : iWarp_Cost;
}
enum_CostType _TextData_WarpInfo::GetCostType() const {
    if (iWarp_CostType >= 0 && iWarp_CostType <= 2) return static_cast<enum_CostType>(iWarp_CostType);
    Log::Error("_TextData_WarpInfo_GetCostType Error - iWarp_CostType:{}", iWarp_CostType);
    return enum_CostType::Coin;
}
