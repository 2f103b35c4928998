// Packet records of the books. In names, dogam is the book of items, sujib the book of item sets, and chronicle the
// book of records.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t CM_DOGAM_LIST = 247;
constexpr uint16_t SM_DOGAM_LIST = 248;
constexpr uint16_t CM_DOGAM_REGIST = 249;
constexpr uint16_t SM_DOGAM_REGIST = 250;
constexpr uint16_t CM_SUJIB_LIST = 411;
constexpr uint16_t SM_SUJIB_LIST = 412;
constexpr uint16_t CM_SUJIB_REGIST = 413;
constexpr uint16_t SM_SUJIB_REGIST = 414;
constexpr uint16_t SM_MONSTER_COLLECTION = 507;
constexpr uint16_t CM_SUJIB_REGIST_2 = 537;
constexpr uint16_t CM_MONSTER_DOGAM_INPUT = 913;
constexpr uint16_t SM_MONSTER_DOGAM_INPUT = 914;
constexpr uint16_t CM_MONSTER_DOGAM_REWARD = 915;
constexpr uint16_t SM_MONSTER_DOGAM_REWARD = 916;
constexpr uint16_t SM_DOGAM_REGIST_BULK = 1028;
constexpr uint16_t SM_SEASON_MONSTER_COLLECTION = 1081;
constexpr uint16_t CM_CHRONICLE_LIST = 1162;
constexpr uint16_t SM_CHRONICLE_LIST = 1163;
constexpr uint16_t CM_CHRONICLE_REGIST = 1164;
constexpr uint16_t SM_CHRONICLE_REGIST = 1165;
constexpr uint16_t CM_CHRONICLE_OPTION_REROLL = 1166;
constexpr uint16_t SM_CHRONICLE_OPTION_REROLL = 1167;
constexpr uint16_t CM_CHRONICLE_OPTION_SELECT = 1168;
constexpr uint16_t SM_CHRONICLE_OPTION_SELECT = 1169;
constexpr uint16_t CM_CHRONICLE_COMPLETE = 1170;
constexpr uint16_t SM_CHRONICLE_COMPLETE = 1171;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct stSeasonMonsterCollection {
    uint16_t _ui16Season = 0;
    uint16_t _ui16Step = 0;  // the step of the reward that is reached
    uint32_t _ui32Count = 0; // how many monsters of the group the player has felled
};

struct sChronicleDataPacked {
    uint32_t _dwTimeStamp = 0;             // clients ignore this value
    uint32_t ui32DataState = 0;            // a RecordState
    WireArray<uint32_t, 28> uiOptionIndex; // the option that each piece has got; 0 for a missing piece
};

struct CP_Dogam_List : PacketRecord<PROTOCOL::CM_DOGAM_LIST, PROTOCOL::SM_DOGAM_LIST> {};

struct SP_Dogam_List : PacketRecord<PROTOCOL::SM_DOGAM_LIST> {
    // The whole list, or a part that is added to what came before. For parts, servers may send either number.
    enum : int { Whole, More, StillMore };
    int iResult = 0; // one of these values
    // A bit for each registered item: its row of the item book names the word (iGroupCnt) and the bit (iBit).
    WireArray<uint32_t, 100> dwAttainDogam;
};

struct CP_DogamRegist
    : PacketRecord<PROTOCOL::CM_DOGAM_REGIST, PROTOCOL::SM_DOGAM_REGIST, PROTOCOL::SM_DOGAM_REGIST_BULK> {
    int iType = 0;               // a BookEntry
    int iDogamID = 0;            // the entry of the item book; 0: every item
    uint32_t ui64ItemUnique = 0; // the lower half of the item's unique number; 0: every item
};

struct SP_DogamRegist : PacketRecord<PROTOCOL::SM_DOGAM_REGIST> {
    int iResult = 0;
    int iDogamID = 0; // the entry of the item book
};

struct CP_SuJib_List : PacketRecord<PROTOCOL::CM_SUJIB_LIST, PROTOCOL::SM_SUJIB_LIST> {};

struct SP_SuJib_List : PacketRecord<PROTOCOL::SM_SUJIB_LIST> {
    int iResult = 0;
    // A bit for each registered item of the ordinary sets (type 0): its row names the word (iSuJibItem_SaveGroup) and
    // the bit (iSuJibItem_SaveBit).
    WireArray<uint32_t, 400> dwAttainSuJib;
    // The same for the sets of five seasons. A row's type is its season, and each season has words of its own.
    static constexpr int Seasons = 5, WordsOfSeason = 50;
    static constexpr int FirstWordOf(int season) { return (season - 1) * WordsOfSeason; }
    WireArray<uint32_t, Seasons * WordsOfSeason> dwSeasonSujib;
};

struct CP_SuJibRegist : PacketRecord<PROTOCOL::CM_SUJIB_REGIST, PROTOCOL::SM_SUJIB_REGIST> {
    int iType = 0;    // a BookEntry
    int iSuJibID = 0; // for BookEntry::One the place of a set that the item fills, for All the set itself
    WireGap<4> gap20;
    int64_t iSujibUnique = 0; // the item's unique number; 0: every item
};

struct SP_SuJibRegist : PacketRecord<PROTOCOL::SM_SUJIB_REGIST> {
    int iResult = 0;
    uint32_t dwAttainSuJib = 0;        // clients ignore this value
    int iType = 0;                     // as in the request
    WireArray<int, 8> iSuJibItemIndex; // the places that were filled; unused entries are 0
};

struct SP_MONSTER_COLLECTION : PacketRecord<PROTOCOL::SM_MONSTER_COLLECTION> {
    int _i32NpcIndex = 0;  // the kind of monster
    int _i32HuntCount = 0; // how many of this monster the player has felled
};

// Clients never send this message.
struct CP_SuJibRegist_2 : PacketRecord<PROTOCOL::CM_SUJIB_REGIST_2> {
    int iType = 0;
    int iSuJibID = 0;
    int64_t iSujibUnique = 0;
};

struct CP_MONSTER_DOGAM_INPUT : PacketRecord<PROTOCOL::CM_MONSTER_DOGAM_INPUT, PROTOCOL::SM_MONSTER_DOGAM_INPUT> {
    int iDogamIndex = 0; // the monster for which the player hands in things
};

struct SP_MONSTER_DOGAM_INPUT : PacketRecord<PROTOCOL::SM_MONSTER_DOGAM_INPUT> {
    int i32Result = 0;
    int i32DogamIndex = 0;
    int i32Count = 0;  // how many he has handed in
    int i32Reward = 0; // 1 once the monster's reward was taken
};

struct CP_MONSTER_DOGAM_REWARD : PacketRecord<PROTOCOL::CM_MONSTER_DOGAM_REWARD, PROTOCOL::SM_MONSTER_DOGAM_REWARD> {
    int i32Type = 0;       // a RewardOf
    int i32DogamIndex = 0; // the number of the monster or of the group, depending on the type
};

struct SP_MONSTER_DOGAM_REWARD : PacketRecord<PROTOCOL::SM_MONSTER_DOGAM_REWARD> {
    int i32Result = 0;
    int i32Type = 0;       // as in the request: a RewardOf
    int i32DogamIndex = 0; // as in the request
    int i32Count = 0;
    int i32Reward = 0; // 1 once the reward was taken
};

struct SP_DOGAM_REGIST_BULK : PacketRecord<PROTOCOL::SM_DOGAM_REGIST_BULK> {
    int i32Result = 0;
    WireArray<int, 100> i32RegistBit; // a bit for each registered item, as in SP_Dogam_List
};

struct CP_CHRONICLE_LIST : PacketRecord<PROTOCOL::CM_CHRONICLE_LIST, PROTOCOL::SM_CHRONICLE_LIST> {};

struct SP_CHRONICLE_LIST : PacketRecord<PROTOCOL::SM_CHRONICLE_LIST> {
    uint32_t _dwChronicleOpt1 = 0; // the three options that were drawn last; the player may choose one of them
    uint32_t _dwChronicleOpt2 = 0;
    uint32_t _dwChronicleOpt3 = 0;
    uint32_t _dwChronicleCurrPiece = 0;                   // the piece for which they were drawn; 0: none
    WireArray<sChronicleDataPacked, 50> _dwChronicleList; // the records, in the order of their numbers
};

// Here and below, records and their pieces are counted from 1.
struct CP_CHRONICLE_REGIST : PacketRecord<PROTOCOL::CM_CHRONICLE_REGIST, PROTOCOL::SM_CHRONICLE_REGIST> {
    uint32_t _uiChronicleIndex = 0;
    uint32_t _uiChroniclePiece = 0;
};

struct SP_CHRONICLE_REGIST : PacketRecord<PROTOCOL::SM_CHRONICLE_REGIST> {
    uint32_t _uiResult = 0;
    uint32_t _uiChronicleIndex = 0;
    uint32_t _uiChroniclePiece = 0;
    uint32_t _uiRegistComplete = 0;        // 1: the record is complete
    sChronicleDataPacked _dwChronicleList; // the record as it is now
};

struct CP_CHRONICLE_OPTION_REROLL
    : PacketRecord<PROTOCOL::CM_CHRONICLE_OPTION_REROLL, PROTOCOL::SM_CHRONICLE_OPTION_REROLL> {
    uint32_t _uiChronicleIndex = 0;
    uint32_t _uiChroniclePiece = 0;
};

struct SP_CHRONICLE_OPTION_REROLL : PacketRecord<PROTOCOL::SM_CHRONICLE_OPTION_REROLL> {
    uint32_t _uiChronicleIndex = 0;
    uint32_t _uiChroniclePiece = 0;
    uint32_t _uiResult = 0;
    WireArray<uint32_t, 3> _uiOptionIndex; // the options of which the player may choose one
};

struct CP_CHRONICLE_OPTION_SELECT
    : PacketRecord<PROTOCOL::CM_CHRONICLE_OPTION_SELECT, PROTOCOL::SM_CHRONICLE_OPTION_SELECT> {
    uint32_t _uiChronicleIndex = 0;
    uint32_t _uiChroniclePiece = 0;
    uint32_t _uiOptionIndex = 0; // the chosen option
};

struct SP_CHRONICLE_OPTION_SELECT : PacketRecord<PROTOCOL::SM_CHRONICLE_OPTION_SELECT> {
    uint32_t _uiResult = 0;
    uint32_t _uiChroniclePiece = 0;
    uint32_t _uiChronicleIndex = 0;
    sChronicleDataPacked _dwChronicleList;
};

struct CP_CHRONICLE_COMPLETE : PacketRecord<PROTOCOL::CM_CHRONICLE_COMPLETE, PROTOCOL::SM_CHRONICLE_COMPLETE> {
    uint32_t _uiChronicleIndex = 0;
};

struct SP_CHRONICLE_COMPLETE : PacketRecord<PROTOCOL::SM_CHRONICLE_COMPLETE> {
    uint32_t _uiChronicleIndex = 0;
    uint32_t _uiResult = 0;
};

struct SP_SEASON_MONSTER_COLLECTION : PacketRecord<PROTOCOL::SM_SEASON_MONSTER_COLLECTION> {
    int _i32Season = 0; // the present season
    uint32_t _dwStartTime = 0;
    uint32_t _dwEndTime = 0;
    WireArray<stSeasonMonsterCollection, 300> _stSeasonMonsterCollection; // one entry for each group of monsters
};

#pragma pack(pop)
