// The draws of the alchemy: what goes into the jar, and what can come out.
#pragma once

#include "engine/Containers.h"

class _TextData_Alchemy {
public:
    int iIndex = 0;
    int iBelonging = 0;               // 1: for bound materials
    int iPointMin = 0, iPointMax = 0; // the points that the materials must be worth together
    int iResetCost = 0;               // what it costs to see other items that could come out
    // For each rank from 2 to 6: how many materials go in, how many items are offered, and the chance of such an item
    // as a part of iProbMax.
    Dictionary<int, int> dic_EssentialRank, dic_OutltemRank, dic_ProbRank;
    int iProbMax = 0;
    List<int> List_EssentialRank; // the rank for each slot for materials
    List<int> List_GachaRate;     // for each rank that can come out, the group in TextData_GachaRateInfo
};
class TextData_Alchemy {
public:
    bool ReadTextData(std::string_view text);
    // The ranges of points, in the table's order. isBound: those for bound materials
    List<const _TextData_Alchemy*> RowsOf(bool isBound) const;
    Dictionary<int, _TextData_Alchemy*> m_dicTextData_AlchemyDraw;
    int iLastNoneBoundTypeIndex = 0; // the last row for materials that aren't bound; those for bound ones follow
};
