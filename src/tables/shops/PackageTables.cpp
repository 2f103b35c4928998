/*
 * Loads three tables: the contents of packages for each class, the rewards of packages for
 * growing, and the caps on free diamonds. Each reader empties its dictionaries first, so a new
 * reading replaces the old one instead of adding to it. Rewards for growing are filed twice, by
 * row and by the goods that unlock them.
 */
#include "tables/shops/PackageTables.h"

#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_PackageInfo& TextDataHolder::GetTextData_PackageInfo() {
    return Held<TextData_PackageInfo>();
}
static const TableResource packageInfo("Harvolen_PackageInfo", TextDataHolder::GetTextData_PackageInfo,
                                       &TextData_PackageInfo::ReadTextData);

bool TextData_PackageInfo::ReadTextData(std::string_view text) {
    m_dicTextData_PackageInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* package = NewRow<_TextData_PackageInfo>();
        int column = 1;
        // Column 0 is the id. The first place takes columns 1 to 3 and the twentieth 58 to 60.
        for (auto& ofClasses : package->Package_Item) { // three cells for each place
            // The three variables are set from left to right, so items, counts and bound must stay
            // in this order.
            CellParts items = row[column++].Split(), counts = row[column++].Split(), bound = row[column++].Split();
            // The cell of items decides how many classes are filled, at most 8, and the other two
            // cells need as many parts. Classes beyond it keep Item 0.
            for (int job = 0; job < items.Count(); ++job)
                ofClasses[job] = {items[job].Int(), counts[job].Int(), bound[job].Int() != 0};
        }
        m_dicTextData_PackageInfo.Add(row.Id(), package);
    });
}
int _TextData_PackageInfo::Content::Pieces() const {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(Item);
    // With UpOrCount 7, equipment is one piece enhanced to 7, and another item is seven pieces. An
    // item that isn't in the table is counted like the latter.
    return item && item->IsEquipment() ? 1 : UpOrCount;
}

TextData_GrowPackage& TextDataHolder::GetTextData_GrowPackage() {
    return Held<TextData_GrowPackage>();
}
static const TableResource growPackage("Harvolen_GrowPackage", TextDataHolder::GetTextData_GrowPackage,
                                       &TextData_GrowPackage::ReadTextData);

bool TextData_GrowPackage::ReadTextData(std::string_view text) {
    m_dicTextData_GrowPackage.Clear();
    m_mapping_GrowPackage.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* step = NewRow<_TextData_GrowPackage>();
        row.Read(0, step->Index, step->iGrowPackage_CashStoreIDX, step->iGrowPackage_CheckLv, step->iGrowPackage_Dia,
                 step->iGrowPackage_Coin, step->list_RewardItemIDX, step->iGrowPackage_Var, step->iGrowPackage_TabName,
                 step->iGrowPackage_Name, step->iGrowPackage_Background);
        m_dicTextData_GrowPackage.Add(row.Id(), step);
        // The rows of one package gather here in the order of the table.
        m_mapping_GrowPackage.Ensure(step->iGrowPackage_CashStoreIDX).Add(step);
    });
}

TextData_FreeDiamondInfo& TextDataHolder::GetTextData_FreeDiamondInfo() {
    return Held<TextData_FreeDiamondInfo>();
}
static const TableResource freeDiamondInfo("Harvolen_FreeDiamondInfo", TextDataHolder::GetTextData_FreeDiamondInfo,
                                           &TextData_FreeDiamondInfo::ReadTextData);

bool TextData_FreeDiamondInfo::ReadTextData(std::string_view text) {
    m_dicTextData_FreeDiaInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* caps = NewRow<_TextData_FreeDiamondInfo>();
        row.Read(0, caps->iIndex, caps->iWeekly, caps->iMax);
        // The first row of an id wins; later ones are left out.
        if (!m_dicTextData_FreeDiaInfo.Contains(row.Id())) m_dicTextData_FreeDiaInfo.Add(row.Id(), caps);
    });
}
