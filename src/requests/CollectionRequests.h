// The player's requests about books and collections.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

class CollectionRequests {
public:
    // --- The book of items, and that of item sets. `type` is a BookEntry
    void GetDogamInfo();
    // index: the entry; unique: the lower half of the item's number. Both are 0 with BookEntry::All.
    void DogamRegist(int type, int index, uint32_t unique);
    void GetSuJibInfo();
    // sid: with BookEntry::One the place of a set that the item fills, with BookEntry::All the set itself.
    void SuJibRegist(int type, int sid, uint64_t unique);
    int askedCollection = 0; // the `sid` that was asked for last; the answer doesn't name it

    // --- The book of monsters
    void MonsterBookCollect(int index); // hands in things for this monster
    // Claims a reward. type: a RewardOf, which tells whether `index` is a monster or a group.
    void MonsterBookReceive(int type, int index);

    // --- The book of records. Records and their pieces are counted from 1
    void SendChronicleList();
    void SendChronicleRegist(uint32_t recordIndex, uint32_t pieceIndex);
    void SendChronicleOptionReroll(uint32_t recordIndex, uint32_t pieceIndex); // draws three options for the piece
    // Chooses one of them: a row of the table of options.
    void SendChronicleOptionSelect(uint32_t recordIndex, uint32_t pieceIndex, uint32_t optionIndex);
    void SendChronicleCompleted(uint32_t recordIndex); // claims the reward of a complete record
};
