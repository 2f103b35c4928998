// The pieces of the record book.
#pragma once

#include "engine/Containers.h"

class _TextData_RecordPiece;

class TextData_RecordPiece {
public:
    void PieceAbilitys(); // sums up the stats of the options that the player has

    // By the record, and by the piece's place in it, from 1.
    Dictionary<int, Dictionary<int, _TextData_RecordPiece*>> m_dicTextData_RecordPieceInfo_EachRecord;

    const _TextData_RecordPiece* Find(int record, int piece) const {
        const auto* pieces = m_dicTextData_RecordPieceInfo_EachRecord.Find(record);
        return pieces ? pieces->Get(piece) : nullptr;
    }
};
