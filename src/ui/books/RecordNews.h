// What the server tells of the records, for the record book. Who has left it, or has gone on to another piece, finds the
// same there later.
#pragma once

class _TextData_RecordPiece;
struct ChronicleBookData;

namespace RecordNews {
void Registered(const ChronicleBookData& record, uint32_t piece); // that piece of it, from 1
void OptionsDrawn(const _TextData_RecordPiece& piece);            // one of them has to be chosen now
void OptionChosen(const _TextData_RecordPiece& piece);
void RewardTaken();
} // namespace RecordNews
