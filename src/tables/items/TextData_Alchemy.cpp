/*
 * Reads the draws of the alchemy and splits them into those for bound and for unbound materials.
 * While reading, each row's columns are spread over dictionaries by rank, and the index of the
 * last unbound row is kept. RowsOf later needs just that index to tell both kinds apart.
 */
#include "tables/items/TextData_Alchemy.h"

#include "protocol/enums/GrowthLimits.h"
#include "tables/TableReader.h"

TextData_Alchemy& TextDataHolder::GetTextData_Alchemy() {
    return Held<TextData_Alchemy>();
}
static const TableResource alchemy("Harvolen_AlchemyDraw", TextDataHolder::GetTextData_Alchemy,
                                   &TextData_Alchemy::ReadTextData);

bool TextData_Alchemy::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Each of these is the first of several columns, one for each rank.
        constexpr int Ranks = static_cast<int>(Limits::JarRanks.size()), Material = 5, Out = Material + Ranks,
                      Weight = Out + Ranks, Draws = Weight + Ranks;
        auto* draw = NewRow<_TextData_Alchemy>();
        row.Read(0, draw->iIndex, draw->iBelonging, draw->iPointMin, draw->iPointMax, draw->iResetCost);
        for (const int rank : Limits::JarRanks) {
            // The first rank has place 0, so with ranks 2 to 6 the blocks start at columns 5, 10,
            // 15 and 20. Rank 4 has place 2: its materials are in column 7, its chance in 17.
            const int place = rank - Limits::JarRanks.front(), materials = row[Material + place].Int(),
                      chance = row[Weight + place].Int();
            draw->dic_EssentialRank.Add(rank, materials);
            // Two materials of rank 2 and one of rank 3 become the slots 2, 2, 3.
            for (int i = 0; i < materials; ++i) draw->List_EssentialRank.Add(rank);
            draw->dic_OutltemRank.Add(rank, row[Out + place].Int());
            draw->dic_ProbRank.Add(rank, chance);
            draw->iProbMax += chance;
            // Ranks with chance 0 add no entry, so a position in this list isn't the place of a
            // rank.
            if (chance != 0) draw->List_GachaRate.Add(row[Draws + place].Int());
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
