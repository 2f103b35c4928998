// The pieces of the records. The source file is RecordBook.cpp.
#pragma once

#include "engine/Containers.h"

struct RecordPieceMaterial {
    int iMaterialType = 0;           // not used: it is always an item
    int iMaterialID = 0, iValue = 0; // the item, and how many of it are needed
};

class _TextData_RecordPiece {
public:
    int iIndex = 0; // higher than any iPiece_Index
    int iRecord_Index = 0;
    int iPiece_Index = 0;                                // the piece's place in the record, counted from 1
    std::string strHiddenPiece;                          // the picture that covers the piece until it is registered
    std::string strCompletPiece;                         // not used
    enum Material { ToRegister, ToReroll };              // for registering the piece, and for drawing its option again
    List<RecordPieceMaterial> list_RecordPieceMaterials; // one for each Material
    int iCostType = 0;                                   // not used: the price is always in coins
    int iCostValue = 0;                                  // what drawing the option again costs besides the material
    int iRewardOption = 0; // the option that is shown before the piece is registered; 0: none
    int iOptionGroup = 0;  // the group of TextData_RecordOption from which its option is drawn
};

class TextData_RecordPiece {
public:
    using Row = _TextData_RecordPiece;

    bool ReadTextData(std::string_view text);
    void PieceAbilitys(); // sums up the stats of all options that the player has
    const Row* Find(int record, int piece) const {
        const auto* pieces = m_dicTextData_RecordPieceInfo_EachRecord.Find(record);
        return pieces ? pieces->Get(piece) : nullptr;
    }

    Dictionary<int, Row*> m_dicTextData_RecordPieceInfo;
    // By record, then by the piece's place in it.
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_RecordPieceInfo_EachRecord;
    Dictionary<uint32_t, Dictionary<int, int>> dic_RecordAbilitys; // the summed up stats of each record
};
