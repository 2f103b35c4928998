// The parts of relics. The player restores one after another; each restoration has one of three outcomes. Its source is
// RelicTables.cpp.
#pragma once

#include "engine/Containers.h"

struct RelicMaterialData {
    int iMaterialIndex = 0, iMaterialCount = 0;
    bool bMaterialBoundType = false; // always false: the table has no column for it
};

class _TextData_RelicPartsInfo {
public:
    int iRelicParts_Index = 0, iRelic_Index = 0;
    int iRelicMaterial_Index = 0; // its place in the relic, from 1
    int iNeedLevel = 0;
    int iPrevIndex = 0; // not 0: the part before this one must be restored first
    std::string strSlotName;
    int iType = 0;                                 // a RelicOutcome
    int iRestorePercentage = 0;                    // a million is certain, here and below
    Array<Array<int, 3>, 3> iStatus, iStatusValue; // up to three stats for each outcome
    Array<int, 3> iStatusPercentage;
    // What the whole relic gives; only the row of its last part counts.
    Array<int, 3> iComplete_Status, iComplete_StatusValue;
    List<RelicMaterialData> List_RelicMaterial;
    int iDefaultMaterialCount = 0, iRestoreBackDia = 0;
    int iClimax_Percent = 0; // the chance of a climax; 0: the part can't have one
    int iClimax_Index = 0;   // the group of rows in TextData_RelicClimax
    List<RelicMaterialData> List_ClimaxMaterial;
    int iClimax_NeedRelicPower = 0;
    List<int> List_Climax_CompleteStat, List_Climax_CompleteValue;
};

class TextData_RelicPartsInfo {
public:
    using Row = _TextData_RelicPartsInfo;

    bool ReadTextData(std::string_view text);
    int GetCountOfRelicPart(int index) const;
    bool IsMappingPartIndex(int iRelicIndex, int iPartIndex) const; // whether the part belongs to the relic

    Dictionary<int, Row*> m_dicTextData_RelicPartsInfo;
    Dictionary<int, List<Row*>> m_dicRelicPartsMapping; // by relic; the server numbers the parts in this order
    Dictionary<int, Row*> m_dicTextData_LastRelicPartsInfo;
};
