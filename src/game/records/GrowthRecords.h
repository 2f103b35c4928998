// What the player owns in the growth systems: stones, relics, gems, guardians and so on. "Index" is the row in the
// thing's table, "Cnt" or "Count" how many of it the player has.
#pragma once

#include "engine/Containers.h"
#include "protocol/Growth.h"

class _TextData_Gem;
enum class enum_SinsungType : int32_t;

struct EightStoneData { // one of the eight stones
    int iESCnt = 0;     // how many the player has; those that are set count, too
};

struct Zodiac_HoldInfo {
    int iZodiacIndex = 0, iZodiacCount = 0;
};

struct RelicTributeData { // an offering, which brings energy for the relics
    int iRelicTribute_Index = 0, iRelicTribute_Cnt = 0;
};

struct RelicData {
    int iRelic_Index = 0;
    bool bOpen = false; // the player has restored a part of it
};

// A restored part of a relic.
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
    int16_t iLock; // see IsLocked()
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

// A guardian.
struct SinSuData {
    SinSuData() = default;
    explicit SinSuData(const SinsuInfo& info);

    int iSinSu_Index = 0, iSinSu_Cnt = 0;
    int _i32AwakeStep = 0;                // its awakening, which its stars count, too
    Dictionary<int, int> dic_SinSungStat; // engraved stats: id to value
    int _i32Exp = 0;                      // experience towards the next star
    int _i32EngraveIndex = 0;             // the engraving on it; 0: none
    int _iSinsungItemIdx = 0;             // the item that gave it those stats; 0: none yet
};

struct TransformData {
    TransformData() = default;
    explicit TransformData(const TransInfo& info);

    int iTransform_Index = 0, iTransform_Cnt = 0;
    int _i32AwakeStep = 0;
    int _i32EngraveIndex = 0;             // the engraving on it; 0: none
    Dictionary<int, int> dic_SinSungStat; // engraved stats: id to value
    int iItemIndex = 0;                   // the item that gave it those stats; 0: none yet
};

// A tablet.
struct MapaeData {
    int iMapae_Index = 0;
    int iMapae_Cnt = 0;
    int iMapae_RegistCnt = 0; // how many of them are NOT in a place, and so can be placed or taken apart
    int iMapae_Level = 0;
    int iMapae_BonusPercent = 0; // how much its stats have gained at the stations where it was raised
    Array<int, 6> iMapae_OptionStat, iMapae_OptionStatValue; // the stats that it raises, and by how much
    bool bIsLock = false;                                    // it can't be taken apart
    bool bIsFilter = false;                                  // the player lacks it, and the list shows it grey
};

// New stats for a guardian or a transform, while the player chooses between them and the old ones.
struct SinsungSaveData {
    int iIndex = 0; // the guardian or the transform; 0: nothing waits for a choice
    enum_SinsungType SinsungType{};
    Array<uint32_t, 4> dwSinsungInfo, dwBefore; // the new and the old lines, packed as NatureDetail says
    uint32_t Character = 0;                     // the unique of the character who chooses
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

// How long the player can still use one of the awakenings, which have nothing to do with his class.
struct str_AwakeRemainTime {
    uint32_t _i32Second_MaxUseAbleSecond = 0; // seconds in all; 0: the player doesn't have this awakening
    uint32_t _i32RemainSecond = 0; // seconds that are left; while it is in use, those left at _fStartRemainUse
    uint32_t _fStartRemainUse = 0; // server time; 0: it isn't in use

    uint32_t GetRealEndTimeStamp(bool bNeedDebug = false) const; // bNeedDebug: logs how it is worked out
};
