// The player's requests about books and collections.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

class CollectionRequests {
public:
    void GetDogamInfo();
    void DogamRegist(int type, int index, uint32_t unique); // a BookEntry
    void GetSuJibInfo();
    void SuJibRegist(int type, int sid, uint64_t unique); // a BookEntry
    void MonsterBookCollect(int index);
    void MonsterBookReceive(int type, int index); // a RewardOf
    void SendChronicleList();
    void SendChronicleRegist(uint32_t recordIndex, uint32_t pieceIndex);
    void SendChronicleOptionReroll(uint32_t recordIndex, uint32_t pieceIndex);
    void SendChronicleOptionSelect(uint32_t recordIndex, uint32_t pieceIndex, uint32_t optionIndex);
    void SendChronicleCompleted(uint32_t recordIndex);

    int askedCollection = 0; // the collection to which an item is being given; the answer doesn't name it
};
