/*
 * Sends the player's requests about collections, one packet for each call, and leaves the answers
 * to other code. The requests down to MonsterBookReceive each name a UILock, while those for
 * chronicles name none. Only SuJibRegist checks anything first and keeps something for later:
 * askedCollection holds the place that its answer will be about.
 */
#include "requests/CollectionRequests.h"

#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Collections.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"

void CollectionRequests::GetDogamInfo() {
    Requests::Send(CP_Dogam_List(), UILock::GetDogamList, "CM_DOGAM_LIST : ");
}

void CollectionRequests::DogamRegist(int type, int index, uint32_t unique) {
    CP_DogamRegist packet;
    packet.iType = type;
    packet.iDogamID = index;
    packet.ui64ItemUnique = unique;
    // The only request here that is sent without a text for the log.
    Requests::Send(packet, UILock::DogamRegist);
}

void CollectionRequests::GetSuJibInfo() {
    Requests::Send(CP_SuJib_List(), UILock::GetSuJibList, "CM_SUJIB_LIST : ");
}

void CollectionRequests::SuJibRegist(int type, int sid, uint64_t unique) {
    // The packet carries this number signed. 9,223,372,036,854,775,807 still fits, but one more
    // would turn negative in the cast below and name a different item. Such a number is logged and
    // dropped before askedCollection changes.
    if (unique > static_cast<uint64_t>(std::numeric_limits<int64_t>::max()))
        return Log::Error("CM_SUJIB_REGIST isn't sent: no item has the unique {}", unique);
    if (MustWaitFor(CP_SuJibRegist::ProtocolId)) return; // the answer doesn't say which place it is for
    // Set only after both checks, since it belongs to the request that is under way. If place 5 is
    // unanswered and the player tries 8, the call ends above and this stays 5, so the answer is
    // credited to the right place.
    askedCollection = sid;
    CP_SuJibRegist packet;
    packet.iType = type;
    packet.iSuJibID = sid;
    packet.iSujibUnique = static_cast<int64_t>(unique);
    Requests::Send(packet, UILock::SuJibRegist, "CM_SUJIB_REGIST : {}/{} / {}", type, sid, unique);
}

void CollectionRequests::MonsterBookCollect(int index) {
    CP_MONSTER_DOGAM_INPUT packet;
    packet.iDogamIndex = index;
    Requests::Send(packet, UILock::MonsterDogamCollect, "CM_MONSTER_DOGAM_INPUT : {}", index);
}

void CollectionRequests::MonsterBookReceive(int type, int index) {
    CP_MONSTER_DOGAM_REWARD packet;
    packet.i32Type = type;
    packet.i32DogamIndex = index;
    Requests::Send(packet, UILock::MonsterDogamReceive, "CM_MONSTER_DOGAM_REWARD : {} / {}", type, index);
}

void CollectionRequests::SendChronicleList() {
    // From here on no lock is named and no missing answer is looked for, so repeated calls each
    // send a packet.
    Requests::Send(CP_CHRONICLE_LIST(), "CM_CHRONICLE_LIST : ");
}

void CollectionRequests::SendChronicleRegist(uint32_t recordIndex, uint32_t pieceIndex) {
    // The piece's number goes out together with its record's, as in the two requests about options
    // below. Neither is checked here.
    CP_CHRONICLE_REGIST packet;
    packet._uiChronicleIndex = recordIndex;
    packet._uiChroniclePiece = pieceIndex;
    Requests::Send(packet, "CM_CHRONICLE_REGIST : {} / {}", recordIndex, pieceIndex);
}

void CollectionRequests::SendChronicleOptionReroll(uint32_t recordIndex, uint32_t pieceIndex) {
    CP_CHRONICLE_OPTION_REROLL packet;
    packet._uiChronicleIndex = recordIndex;
    packet._uiChroniclePiece = pieceIndex;
    Requests::Send(packet, "CM_CHRONICLE_OPTION_REROLL : {} / {}", recordIndex, pieceIndex);
}

void CollectionRequests::SendChronicleOptionSelect(uint32_t recordIndex, uint32_t pieceIndex, uint32_t optionIndex) {
    CP_CHRONICLE_OPTION_SELECT packet;
    packet._uiChronicleIndex = recordIndex;
    packet._uiChroniclePiece = pieceIndex;
    // Sent as it was given: this function doesn't know which options a reroll has offered, so the
    // caller has to pass a valid one.
    packet._uiOptionIndex = optionIndex;
    Requests::Send(packet, "CM_CHRONICLE_OPTION_SELECT : {} / {} / {}", recordIndex, pieceIndex, optionIndex);
}

void CollectionRequests::SendChronicleCompleted(uint32_t recordIndex) {
    // Names the record alone, as it is about the whole and not one piece. Whether all pieces are
    // there isn't checked before sending.
    CP_CHRONICLE_COMPLETE packet;
    packet._uiChronicleIndex = recordIndex;
    Requests::Send(packet, "CM_CHRONICLE_COMPLETE : {}", recordIndex);
}
