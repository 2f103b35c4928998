// The zodiac stones, the slots they are set in, and what all slots give together.
#pragma once

#include "engine/Containers.h"

class _TextData_ZodiacStoneInfo {
public:
    int iIndex = 0;
    int iType = 0; // the animal, 1 to 12
    std::string strZodiacName, strIconName, strStoneImageName;
    int iGrade = 0;
    Array<int, 3> iSetStatus, iSetStatus_Value; // the stats of its protection
    int iBroadCast = 0;                         // not used, see iMapae_BroadCast
    int iZodiacPiece = 0;                       // how many stone pieces a synthesis of this grade takes
};

// The protection of one stone.
struct ZodiacEffectData {
    int iIndex = 0, iType = 0, iGrade = 0;  // those of the stone
    List<int> List_EffIndex, List_EffValue; // its stats, and how much of each
};

class TextData_ZodiacStoneInfo {
public:
    using Row = _TextData_ZodiacStoneInfo;

    bool ReadTextData(std::string_view text);
    bool IsRedrawRank(int index) const; // good enough to be drawn again
    // The protections of all registered stones of that grade.
    Dictionary<int, ZodiacEffectData> GetZodiacGahoEffWithRank(int rank) const;
    List<Row*> GetZodiacIndexWithRank(int rank) const; // the stones of that grade that the player holds, sorted by type
    List<Row*> GetZodiacIndexWithRank_NoneCollect(int rank) const; // all stones of that grade
    int GetZodiacStonePiece(int rank) const;                       // iZodiacPiece of that grade

    Dictionary<int, Row*> m_dicTextData_ZodiacStoneInfo;
};

// One level of a slot.
class _TextData_ZodiacStoneSlotInfo {
public:
    int iIndex = 0;
    int iType = 0; // the slot, from 1
    std::string strZodiacName;
    int iSlotLevel = 0;
    int iSlotRank = 0;            // which frame and colour it shows, from 1
    int iEnchantStep = 0;         // the number that players see: "+3"
    std::string strEnchantEffect; // not used
    static constexpr int Certain = 10'000'000;
    int iSuccessPercent = 0; // the chance to reach this level, as a part of Certain
    double Chance() const { return static_cast<double>(iSuccessPercent) / Certain; }
    Dictionary<int, int> Dic_iAbility; // how much is added to each stat
    int iMaterialType = 0;             // not used
    int iMaterialValue = 0;            // how many stone pieces this level takes
};
class TextData_ZodiacStoneSlotInfo {
public:
    using Row = _TextData_ZodiacStoneSlotInfo;

    bool ReadTextData(std::string_view text);
    // These count slots from 0, as the player's slots are counted. iType counts them from 1.
    const Row* GetZodiacSlotInfo(int slot, int level) const;
    List<Row*> GetZodiacSlotAllInfo(int slot) const;
    int HighestLevel(int slot) const; // 0 if the table lacks the slot

    Dictionary<int, Row*> m_dicTextData_ZodiacStoneSlotInfo;
    Dictionary<int, List<Row*>> m_dicTextData_ZodiacStoneSlotInfoMapping; // the levels above 0, by slot from 1
};

class _TextData_ZodiacStoneSlotSetInfo {
public:
    int iIndex = 0;
    std::string strSetName;
    int iMinLevel = 0;                 // the level that every slot must have reached
    int iRank = 0, iEnchantStep = 0;   // as those of a slot
    Dictionary<int, int> Dic_iAbility; // how much is added to each stat
};
class TextData_ZodiacStoneSlotSetInfo {
public:
    using Row = _TextData_ZodiacStoneSlotSetInfo;

    bool ReadTextData(std::string_view text);
    const Row* GetSlotSETData(int level) const; // level: that of the lowest slot; null if it is too low for any row

    Dictionary<int, Row*> m_dicTextData_ZodiacStoneSlotSetInfo;
};
