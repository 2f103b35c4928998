// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Collections.h"

static_assert(sizeof(stSeasonMonsterCollection) == 8 && offsetof(stSeasonMonsterCollection, _ui16Season) == 0 &&
              offsetof(stSeasonMonsterCollection, _ui16Step) == 2 &&
              offsetof(stSeasonMonsterCollection, _ui32Count) == 4);
static_assert(sizeof(sChronicleDataPacked) == 120 && offsetof(sChronicleDataPacked, _dwTimeStamp) == 0 &&
              offsetof(sChronicleDataPacked, ui32DataState) == 4 && offsetof(sChronicleDataPacked, uiOptionIndex) == 8);
static_assert(sizeof(CP_Dogam_List) == 12);
static_assert(sizeof(SP_Dogam_List) == 416 && offsetof(SP_Dogam_List, iResult) == 12 &&
              offsetof(SP_Dogam_List, dwAttainDogam) == 16);
static_assert(sizeof(CP_DogamRegist) == 24 && offsetof(CP_DogamRegist, iType) == 12 &&
              offsetof(CP_DogamRegist, iDogamID) == 16 && offsetof(CP_DogamRegist, ui64ItemUnique) == 20);
static_assert(sizeof(SP_DogamRegist) == 20 && offsetof(SP_DogamRegist, iResult) == 12 &&
              offsetof(SP_DogamRegist, iDogamID) == 16);
static_assert(sizeof(CP_SuJib_List) == 12);
static_assert(sizeof(SP_SuJib_List) == 2616 && offsetof(SP_SuJib_List, iResult) == 12 &&
              offsetof(SP_SuJib_List, dwAttainSuJib) == 16 && offsetof(SP_SuJib_List, dwSeasonSujib) == 1616);
static_assert(sizeof(CP_SuJibRegist) == 32 && offsetof(CP_SuJibRegist, iType) == 12 &&
              offsetof(CP_SuJibRegist, iSuJibID) == 16 && offsetof(CP_SuJibRegist, iSujibUnique) == 24);
static_assert(sizeof(SP_SuJibRegist) == 56 && offsetof(SP_SuJibRegist, iResult) == 12 &&
              offsetof(SP_SuJibRegist, dwAttainSuJib) == 16 && offsetof(SP_SuJibRegist, iType) == 20 &&
              offsetof(SP_SuJibRegist, iSuJibItemIndex) == 24);
static_assert(sizeof(SP_MONSTER_COLLECTION) == 20 && offsetof(SP_MONSTER_COLLECTION, _i32NpcIndex) == 12 &&
              offsetof(SP_MONSTER_COLLECTION, _i32HuntCount) == 16);
static_assert(sizeof(CP_SuJibRegist_2) == 28 && offsetof(CP_SuJibRegist_2, iType) == 12 &&
              offsetof(CP_SuJibRegist_2, iSuJibID) == 16 && offsetof(CP_SuJibRegist_2, iSujibUnique) == 20);
static_assert(sizeof(CP_MONSTER_DOGAM_INPUT) == 16 && offsetof(CP_MONSTER_DOGAM_INPUT, iDogamIndex) == 12);
static_assert(sizeof(SP_MONSTER_DOGAM_INPUT) == 28 && offsetof(SP_MONSTER_DOGAM_INPUT, i32Result) == 12 &&
              offsetof(SP_MONSTER_DOGAM_INPUT, i32DogamIndex) == 16 &&
              offsetof(SP_MONSTER_DOGAM_INPUT, i32Count) == 20 && offsetof(SP_MONSTER_DOGAM_INPUT, i32Reward) == 24);
static_assert(sizeof(CP_MONSTER_DOGAM_REWARD) == 20 && offsetof(CP_MONSTER_DOGAM_REWARD, i32Type) == 12 &&
              offsetof(CP_MONSTER_DOGAM_REWARD, i32DogamIndex) == 16);
static_assert(sizeof(SP_MONSTER_DOGAM_REWARD) == 32 && offsetof(SP_MONSTER_DOGAM_REWARD, i32Result) == 12 &&
              offsetof(SP_MONSTER_DOGAM_REWARD, i32Type) == 16 &&
              offsetof(SP_MONSTER_DOGAM_REWARD, i32DogamIndex) == 20 &&
              offsetof(SP_MONSTER_DOGAM_REWARD, i32Count) == 24 && offsetof(SP_MONSTER_DOGAM_REWARD, i32Reward) == 28);
static_assert(sizeof(SP_DOGAM_REGIST_BULK) == 416 && offsetof(SP_DOGAM_REGIST_BULK, i32Result) == 12 &&
              offsetof(SP_DOGAM_REGIST_BULK, i32RegistBit) == 16);
static_assert(sizeof(CP_CHRONICLE_LIST) == 12);
static_assert(sizeof(SP_CHRONICLE_LIST) == 6028 && offsetof(SP_CHRONICLE_LIST, _dwChronicleOpt1) == 12 &&
              offsetof(SP_CHRONICLE_LIST, _dwChronicleOpt2) == 16 &&
              offsetof(SP_CHRONICLE_LIST, _dwChronicleOpt3) == 20 &&
              offsetof(SP_CHRONICLE_LIST, _dwChronicleCurrPiece) == 24 &&
              offsetof(SP_CHRONICLE_LIST, _dwChronicleList) == 28);
static_assert(sizeof(CP_CHRONICLE_REGIST) == 20 && offsetof(CP_CHRONICLE_REGIST, _uiChronicleIndex) == 12 &&
              offsetof(CP_CHRONICLE_REGIST, _uiChroniclePiece) == 16);
static_assert(sizeof(SP_CHRONICLE_REGIST) == 148 && offsetof(SP_CHRONICLE_REGIST, _uiResult) == 12 &&
              offsetof(SP_CHRONICLE_REGIST, _uiChronicleIndex) == 16 &&
              offsetof(SP_CHRONICLE_REGIST, _uiChroniclePiece) == 20 &&
              offsetof(SP_CHRONICLE_REGIST, _uiRegistComplete) == 24 &&
              offsetof(SP_CHRONICLE_REGIST, _dwChronicleList) == 28);
static_assert(sizeof(CP_CHRONICLE_OPTION_REROLL) == 20 &&
              offsetof(CP_CHRONICLE_OPTION_REROLL, _uiChronicleIndex) == 12 &&
              offsetof(CP_CHRONICLE_OPTION_REROLL, _uiChroniclePiece) == 16);
static_assert(sizeof(SP_CHRONICLE_OPTION_REROLL) == 36 &&
              offsetof(SP_CHRONICLE_OPTION_REROLL, _uiChronicleIndex) == 12 &&
              offsetof(SP_CHRONICLE_OPTION_REROLL, _uiChroniclePiece) == 16 &&
              offsetof(SP_CHRONICLE_OPTION_REROLL, _uiResult) == 20 &&
              offsetof(SP_CHRONICLE_OPTION_REROLL, _uiOptionIndex) == 24);
static_assert(sizeof(CP_CHRONICLE_OPTION_SELECT) == 24 &&
              offsetof(CP_CHRONICLE_OPTION_SELECT, _uiChronicleIndex) == 12 &&
              offsetof(CP_CHRONICLE_OPTION_SELECT, _uiChroniclePiece) == 16 &&
              offsetof(CP_CHRONICLE_OPTION_SELECT, _uiOptionIndex) == 20);
static_assert(sizeof(SP_CHRONICLE_OPTION_SELECT) == 144 && offsetof(SP_CHRONICLE_OPTION_SELECT, _uiResult) == 12 &&
              offsetof(SP_CHRONICLE_OPTION_SELECT, _uiChroniclePiece) == 16 &&
              offsetof(SP_CHRONICLE_OPTION_SELECT, _uiChronicleIndex) == 20 &&
              offsetof(SP_CHRONICLE_OPTION_SELECT, _dwChronicleList) == 24);
static_assert(sizeof(CP_CHRONICLE_COMPLETE) == 16 && offsetof(CP_CHRONICLE_COMPLETE, _uiChronicleIndex) == 12);
static_assert(sizeof(SP_CHRONICLE_COMPLETE) == 20 && offsetof(SP_CHRONICLE_COMPLETE, _uiChronicleIndex) == 12 &&
              offsetof(SP_CHRONICLE_COMPLETE, _uiResult) == 16);
static_assert(sizeof(SP_SEASON_MONSTER_COLLECTION) == 2424 &&
              offsetof(SP_SEASON_MONSTER_COLLECTION, _i32Season) == 12 &&
              offsetof(SP_SEASON_MONSTER_COLLECTION, _dwStartTime) == 16 &&
              offsetof(SP_SEASON_MONSTER_COLLECTION, _dwEndTime) == 20 &&
              offsetof(SP_SEASON_MONSTER_COLLECTION, _stSeasonMonsterCollection) == 24);
