// The parts of relics. The player restores one after another; each restoration has one of three outcomes. Its source is
// RelicTables.cpp.
#pragma once

#include "engine/Containers.h"

struct RelicMaterialData {
    int iMaterialIndex = 0, iMaterialCount = 0;
    static constexpr bool bMaterialBoundType = false; // the table has no column for it
};

class _TextData_RelicPartsInfo {
public:
    double RestoreChance() const { return iRestorePercentage / 1e6; }
    double ClimaxChance() const { return iClimax_Percent / 1e6; }

    int iRelicParts_Index = 0, iRelic_Index = 0; // the part, and its relic
    int iRelicMaterial_Index = 0;                // its place in the relic, from 1
    int iNeedLevel = 0;
    int iPrevIndex = 0; // not 0: the part before this one must be restored first
    std::string strSlotName;
    int iType = 0;                                 // a RelicOutcome
    int iRestorePercentage = 0;                    // a million is certain, here and below
    Array<Array<int, 3>, 3> iStatus, iStatusValue; // up to three stats for each outcome
    Array<int, 3> iStatusPercentage;               // the chance of each outcome
    // What the whole relic gives; only the row of its last part counts.
    Array<int, 3> iComplete_Status, iComplete_StatusValue;
    List<RelicMaterialData> List_RelicMaterial;  // the items that a restoration takes, besides energy
    int iDefaultMaterialCount = 0;               // the relics' energy that it takes
    int iRestoreBackDia = 0;                     // the diamonds for restoring a part that is restored already
    int iClimax_Percent = 0;                     // the chance of a climax; 0: the part can't have one
    int iClimax_Index = 0;                       // the group of rows in TextData_RelicClimax
    List<RelicMaterialData> List_ClimaxMaterial; // the items that a try for a climax takes; 0: none
    int iClimax_NeedRelicPower = 0;              // the energy that it takes
    // What the relic gives once all its parts had their climax; only the row of its last part counts.
    List<int> List_Climax_CompleteStat, List_Climax_CompleteValue;
};

class TextData_RelicPartsInfo {
public:
    using Row = _TextData_RelicPartsInfo;

    bool ReadTextData(std::string_view text);
    int GetCountOfRelicPart(int index) const;                       // how many parts a relic has
    bool IsMappingPartIndex(int iRelicIndex, int iPartIndex) const; // whether the part belongs to the relic

    Dictionary<int, Row*> m_dicTextData_RelicPartsInfo;
    Dictionary<int, List<Row*>> m_dicRelicPartsMapping;     // by relic; the server numbers the parts in this order
    Dictionary<int, Row*> m_dicTextData_LastRelicPartsInfo; // the last part of each relic
};
