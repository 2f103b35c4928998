#include "tables/items/TextData_Alchemy.h"

#include "tables/TableReader.h"

TextData_Alchemy& TextDataHolder::GetTextData_Alchemy() {
    return Held<TextData_Alchemy>();
}
static const TableResource alchemy("Harvolen_AlchemyDraw", TextDataHolder::GetTextData_Alchemy,
                                   &TextData_Alchemy::ReadTextData);

bool TextData_Alchemy::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The first of five columns each, for the ranks 2 to 6.
        enum Column { Material2 = 5, Out2 = 10, Weight2 = 15, Draws2 = 20 };
        constexpr int LowestRank = 2, HighestRank = 6;
        auto* draw = NewRow<_TextData_Alchemy>();
        row.Read(0, draw->iIndex, draw->iBelonging, draw->iPointMin, draw->iPointMax, draw->iResetCost);
        for (int rank = LowestRank; rank <= HighestRank; ++rank) {
            const int place = rank - LowestRank, materials = row[Material2 + place].Int(),
                      chance = row[Weight2 + place].Int();
            draw->dic_EssentialRank.Add(rank, materials);
            for (int i = 0; i < materials; ++i) draw->List_EssentialRank.Add(rank);
            draw->dic_OutltemRank.Add(rank, row[Out2 + place].Int());
            draw->dic_ProbRank.Add(rank, chance);
            draw->iProbMax += chance;
            if (chance != 0) draw->List_GachaRate.Add(row[Draws2 + place].Int());
        }
        m_dicTextData_AlchemyDraw.Add(draw->iIndex, draw);
        if (draw->iBelonging == 0) iLastNoneBoundTypeIndex = draw->iIndex;
    });
}
List<const _TextData_Alchemy*> TextData_Alchemy::RowsOf(bool isBound) const {
    List<const _TextData_Alchemy*> rows;
    for (const auto& [index, row] : m_dicTextData_AlchemyDraw)
        if ((index > iLastNoneBoundTypeIndex) == isBound) rows.Add(row);
    return rows;
}
