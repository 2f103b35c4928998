// Answers of the server about records. They update the record book if it shows that piece. If it doesn't, nothing is
// lost: the book reads the new state when the player comes back to the piece.
#pragma once

class _TextData_RecordPiece;
struct ChronicleBookData;

namespace RecordNews {
// piece: its number within the record, from 1, or its index in the table
void Registered(const ChronicleBookData& record, uint32_t piece);
void OptionsDrawn(const _TextData_RecordPiece& piece); // the player must choose one of the drawn options next
void OptionChosen(const _TextData_RecordPiece& piece);
void RewardTaken();
} // namespace RecordNews
