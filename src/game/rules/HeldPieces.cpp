/*
 * Reads and sets how many of a piece the player has, for three kinds of pieces that each have
 * their own dictionary in Game(). The getters go through CountIn and the setters through KeepIn,
 * so all kinds treat missing pieces and counts of 0 alike.
 */
#include "game/rules/HeldPieces.h"

#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"

// Each kind has a record for every piece that the player has, and none for the others.
template <typename Record>
static int CountIn(const Dictionary<int, std::shared_ptr<Record>>& held, int piece, int Record::*count) {
    const auto known = held.Get(piece);
    return known ? (*known).*count : 0;
}
template <typename Record>
static void KeepIn(Dictionary<int, std::shared_ptr<Record>>& held, int piece, int count, const Record& now) {
    // `count` only decides whether the record stays; what is stored comes from `now`, so both must
    // hold the same number. A known record is overwritten as a whole but remains the same object.
    if (count <= 0)
        held.Remove(piece);
    else if (const auto known = held.Get(piece))
        *known = now; // a window may show this record
    else
        held.Add(piece, std::make_shared<Record>(now));
}

int HeldEightStones(int stone) {
    return CountIn(Game().dicEightStone_HoldData, stone, &EightStoneData::iESCnt);
}
void SetHeldEightStones(int stone, int count) {
    KeepIn(Game().dicEightStone_HoldData, stone, count, {count});
}
int HeldZodiacStones(int stone) {
    return CountIn(Game().Dic_Zodiac_HoldData, stone, &Zodiac_HoldInfo::iZodiacCount);
}
void SetHeldZodiacStones(int stone, int count) {
    // The braces build the whole record, so their order must be that of its fields: first the
    // piece, then its count.
    KeepIn(Game().Dic_Zodiac_HoldData, stone, count, {stone, count});
}
int HeldTributes(int tribute) {
    return CountIn(Game().dicRelicTribute_HoldData, tribute, &RelicTributeData::iRelicTribute_Cnt);
}
void SetHeldTributes(int tribute, int count) {
    KeepIn(Game().dicRelicTribute_HoldData, tribute, count, {tribute, count});
}
