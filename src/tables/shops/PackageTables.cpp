#include "tables/shops/PackageTables.h"

#include "tables/TableReader.h"

TextData_PackageInfo& TextDataHolder::GetTextData_PackageInfo() {
    return Held<TextData_PackageInfo>();
}
static const TableResource packageInfo("Harvolen_PackageInfo", TextDataHolder::GetTextData_PackageInfo,
                                       &TextData_PackageInfo::ReadTextData);

bool TextData_PackageInfo::ReadTextData(std::string_view text) {
    m_dicTextData_PackageInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* package = NewRow<_TextData_PackageInfo>();
        for (int place = 0; place < package->Package_Item.Count(); ++place) {
            CellParts items = row[1 + place * 3].Split(), counts = row[2 + place * 3].Split(),
                      bound = row[3 + place * 3].Split();
            for (int job = 0; job < items.Count(); ++job)
                package->Package_Item[place][job] = {items[job].Int(), counts[job].Int(), bound[job].Int() != 0};
        }
        m_dicTextData_PackageInfo.Add(row.Id(), package);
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
        if (!m_dicTextData_FreeDiaInfo.Contains(row.Id())) m_dicTextData_FreeDiaInfo.Add(row.Id(), caps);
    });
}
