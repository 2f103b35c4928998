// The pieces of the record book. Its source is RecordBook.cpp.
#pragma once

#include "engine/Containers.h"

struct RecordPieceMaterial {
    int iMaterialType = 0, iMaterialID = 0, iValue = 0;
};

class _TextData_RecordPiece {
public:
    int iIndex = 0, iRecord_Index = 0;
    int iPiece_Index = 0; // its place in the record, from 1
    std::string strHiddenPiece, strCompletPiece;
    List<RecordPieceMaterial> list_RecordPieceMaterials; // to register it, and to draw its option again
    int iCostType = 0, iCostValue = 0;
    int iRewardOption = 0; // shown before it is registered; 0 for none
    int iOptionGroup = 0;
};

class TextData_RecordPiece {
public:
    using Row = _TextData_RecordPiece;

    bool ReadTextData(std::string_view text);
    void PieceAbilitys(); // sums up the stats of the options that the player has
    const Row* Find(int record, int piece) const {
        const auto* pieces = m_dicTextData_RecordPieceInfo_EachRecord.Find(record);
        return pieces ? pieces->Get(piece) : nullptr;
    }

    Dictionary<int, Row*> m_dicTextData_RecordPieceInfo;
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_RecordPieceInfo_EachRecord; // by record and place
    Dictionary<uint32_t, Dictionary<int, int>> dic_RecordAbilitys;                   // stats by record
};
