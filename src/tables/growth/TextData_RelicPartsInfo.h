// The parts of relics.
#pragma once

#include "engine/Containers.h"

class _TextData_RelicPartsInfo {
public:
    int iRelicParts_Index = 0, iRelic_Index = 0;
    int iRelicMaterial_Index = 0; // its place in the relic, from 1
};

class TextData_RelicPartsInfo {
public:
    int GetCountOfRelicPart(int relic) const {
        const auto* parts = m_dicRelicPartsMapping.Find(relic);
        return parts ? parts->Count() : 0;
    }

    Dictionary<int, _TextData_RelicPartsInfo*> m_dicTextData_RelicPartsInfo;
    Dictionary<int, List<_TextData_RelicPartsInfo*>> m_dicRelicPartsMapping; // by relic, in order
};
