// What the player owns in the growth systems: stones, relics, gems, divine beasts and so on.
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
    int iRelic_Option = 0; // the row of the part's stat table, from 1
};

struct GyeongMaekData {
    // How often the player has tried, and how many points he has opened.
    int iGyeongMaek_ReinCount = 0, iGyeongMaek_OpenCount = 0;
};

struct GemData {
    explicit GemData(const stGem& gem);

    int64_t lUnique;
    int16_t iLock;
    int iIndex;
    const _TextData_Gem* textData = nullptr; // null if the gem table has no such index
    stGemOption mainOption;
    List<stGemOption> subOption;
    int equippedPageIdx = -1, equippedSlotIdx = -1; // where the gem is mounted; -1: nowhere

    bool IsLocked() const { return iLock != 0; }
    bool IsEquipped() const { return equippedPageIdx != -1 && equippedSlotIdx != -1; }
    int GetEquippedPage() const { return equippedPageIdx; }
    void SetEquippedPage(int pageIdx, int slotIdx) {
        equippedPageIdx = pageIdx;
        equippedSlotIdx = slotIdx;
    }
    bool ActiveBadge() const; // whether its red dot still marks it as new
    void ClearBadge();
};

// A divine beast.
struct SinSuData {
    SinSuData() = default;
    explicit SinSuData(const SinsuInfo& info);

    int iSinSu_Index = 0, iSinSu_Cnt = 0, _i32AwakeStep = 0;
    Dictionary<int, int> dic_SinSungStat; // engraved stats: id to value
    int _i32Exp = 0;                      // experience towards the next star
    int _i32EngraveIndex = 0;             // the engraving on it; 0: none
    int _iSinsungItemIdx = 0;             // the item that made the engraving
};

struct TransformData {
    int iTransform_Index = 0, iTransform_Cnt = 0, _i32AwakeStep = 0;
    int _i32EngraveIndex = 0;             // the engraving on it; 0: none
    Dictionary<int, int> dic_SinSungStat; // engraved stats: id to value
    int iItemIndex = 0;                   // the item that made the engraving
};

// A tablet.
struct MapaeData {
    int iMapae_Index = 0;
    int iMapae_Cnt = 0, iMapae_RegistCnt = 0; // how many the player owns, and how many of them aren't in use
    int iMapae_Level = 0, iMapae_BonusPercent = 0;
    Array<int, 6> iMapae_OptionStat, iMapae_OptionStatValue;
    bool bIsLock = false;
    bool bIsFilter = false; // the window's filter hides it
};

struct SinsungSaveData {
    int iIndex = 0;
    enum_SinsungType SinsungType{};
    Array<uint32_t, 4> dwSinsungInfo;
    Array<uint32_t, 4> dwBefore; // the old values, until the player has chosen between old and new
    uint32_t Character = 0;      // the character that it belongs to
};

struct ChronicleBookData {
    uint32_t iChronicleID = 0;
    List<uint32_t> List_PieceOptionIndex; // the option of each piece; 0: the piece is still locked
    bool IsComplete = false, IsActive = true, IsReceiveReward = false;

    bool IsPieceUnlocked(int pieceIndex) const {
        return List_PieceOptionIndex.Has(pieceIndex) && List_PieceOptionIndex[pieceIndex] != 0;
    }
};

struct SeasonInfo {
    int seasonNum = 0;
    uint32_t startStamp = 0, endStamp = 0; // server time
};

// How long the player can still use the awakening of one class. Times are seconds of server time.
struct str_AwakeRemainTime {
    uint32_t _i32Second_MaxUseAbleSecond = 0, _i32RemainSecond = 0;
    uint32_t _fStartRemainUse = 0; // since when it is in use; 0: not in use

    uint32_t GetRealEndTimeStamp() const;
};
