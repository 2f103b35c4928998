// What the player holds in the growth systems.
#pragma once

#include "engine/Containers.h"
#include "protocol/Growth.h"

class _TextData_Gem;
enum class enum_SinsungType : int32_t;

struct EightStoneData {
    int iESCnt = 0;
};

struct Zodiac_HoldInfo {
    int iZodiacIndex = 0, iZodiacCount = 0;
};

struct RelicTributeData {
    int iRelicTribute_Index = 0, iRelicTribute_Cnt = 0;
};

struct RelicData {
    int iRelic_Index = 0;
    bool bOpen = false;
};

struct RelicPartsData {
    int iRelicParts_Index = 0;
    int iRelic_Option = 0; // row of the part's stat table, from 1
};

struct GyeongMaekData {
    int iGyeongMaek_ReinCount = 0, iGyeongMaek_OpenCount = 0; // tries, and points that they have opened
};

struct GemData {
    explicit GemData(const stGem& gem);

    int64_t lUnique;
    int16_t iLock;
    int iIndex;
    const _TextData_Gem* textData = nullptr; // null for an index that the table lacks
    stGemOption mainOption;
    List<stGemOption> subOption;
    int equippedPageIdx = -1, equippedSlotIdx = -1; // -1: not mounted

    bool IsLocked() const { return iLock != 0; }
    bool IsEquipped() const { return equippedPageIdx != -1 && equippedSlotIdx != -1; }
    int GetEquippedPage() const { return equippedPageIdx; }
    void SetEquippedPage(int pageIdx, int slotIdx) {
        equippedPageIdx = pageIdx;
        equippedSlotIdx = slotIdx;
    }
    bool ActiveBadge() const; // still shows that it is new
    void ClearBadge();
};

// A divine beast.
struct SinSuData {
    SinSuData() = default;
    explicit SinSuData(const SinsuInfo& info);

    int iSinSu_Index = 0, iSinSu_Cnt = 0, _i32AwakeStep = 0;
    Dictionary<int, int> dic_SinSungStat; // engraved stats: id to value
    int _i32Exp = 0;                      // towards its next star
    int _i32EngraveIndex = 0;             // what a stone has engraved into it; 0 nothing
    int _iSinsungItemIdx = 0;             // item of the engraving
};

struct TransformData {
    int iTransform_Index = 0, iTransform_Cnt = 0, _i32AwakeStep = 0;
    int _i32EngraveIndex = 0;             // what a stone has engraved into it; 0 nothing
    Dictionary<int, int> dic_SinSungStat; // engraved stats: id to value
    int iItemIndex = 0;                   // item of the engraving
};

// A tablet.
struct MapaeData {
    int iMapae_Index = 0;
    int iMapae_Cnt = 0, iMapae_RegistCnt = 0; // how many are held, and how many of them are free
    int iMapae_Level = 0, iMapae_BonusPercent = 0;
    Array<int, 6> iMapae_OptionStat, iMapae_OptionStatValue;
    bool bIsLock = false;
    bool bIsFilter = false; // hidden by the window's filter
};

struct SinsungSaveData {
    int iIndex = 0;
    enum_SinsungType SinsungType{};
    Array<uint32_t, 4> dwSinsungInfo;
    Array<uint32_t, 4> dwBefore; // what it had, until the player decides
    uint32_t Character = 0;      // whose it is
};

struct ChronicleBookData {
    uint32_t iChronicleID = 0;
    List<uint32_t> List_PieceOptionIndex; // the option of each piece, 0 while it is locked
    bool IsComplete = false, IsActive = true, IsReceiveReward = false;

    bool IsPieceUnlocked(int pieceIndex) const {
        return List_PieceOptionIndex.Has(pieceIndex) && List_PieceOptionIndex[pieceIndex] != 0;
    }
};

struct SeasonInfo {
    int seasonNum = 0;
    uint32_t startStamp = 0, endStamp = 0; // server time
};

// How long the awakening of one class may still last. Times are server time in seconds.
struct str_AwakeRemainTime {
    uint32_t _i32Second_MaxUseAbleSecond = 0, _i32RemainSecond = 0;
    uint32_t _fStartRemainUse = 0; // 0 while not in use

    uint32_t GetRealEndTimeStamp() const;
};
