// The zodiac stones, the slots they are set in, and what all slots give together.
#pragma once

#include "engine/Containers.h"

class _TextData_ZodiacStoneInfo {
public:
    int iIndex = 0, iType = 0;
    std::string strZodiacName, strIconName, strStoneImageName;
    int iGrade = 0;
    Array<int, 3> iSetStatus, iSetStatus_Value; // the stats of its protection
    int iBroadCast = 0;
    int iZodiacPiece = 0; // how many stone pieces a synthesis of this grade costs
};

// The protection of one stone.
struct ZodiacEffectData {
    int iIndex = 0, iType = 0, iGrade = 0;
    List<int> List_EffIndex, List_EffValue;
};

class TextData_ZodiacStoneInfo {
public:
    using Row = _TextData_ZodiacStoneInfo;

    bool ReadTextData(std::string_view text);
    // The protections of all registered stones of that grade.
    Dictionary<int, ZodiacEffectData> GetZodiacGahoEffWithRank(int rank) const;
    List<Row*> GetZodiacIndexWithRank(int rank) const; // the stones of that grade that the player holds, sorted by type
    List<Row*> GetZodiacIndexWithRank_NoneCollect(int rank) const; // all stones of that grade
    int GetZodiacStonePiece(int rank) const;

    Dictionary<int, Row*> m_dicTextData_ZodiacStoneInfo;
};

// One level of a slot.
class _TextData_ZodiacStoneSlotInfo {
public:
    int iIndex = 0;
    int iType = 0; // the slot, from 1
    std::string strZodiacName;
    int iSlotLevel = 0, iSlotRank = 0, iEnchantStep = 0;
    std::string strEnchantEffect;
    int iSuccessPercent = 0;
    Dictionary<int, int> Dic_iAbility;
    int iMaterialType = 0, iMaterialValue = 0;
};
class TextData_ZodiacStoneSlotInfo {
public:
    using Row = _TextData_ZodiacStoneSlotInfo;

    bool ReadTextData(std::string_view text);
    // These count slots from 0, as the player's slots are counted. iType counts them from 1.
    const Row* GetZodiacSlotInfo(int slot, int level) const;
    List<Row*> GetZodiacSlotAllInfo(int slot) const;

    Dictionary<int, Row*> m_dicTextData_ZodiacStoneSlotInfo;
    Dictionary<int, List<Row*>> m_dicTextData_ZodiacStoneSlotInfoMapping; // the levels above 0, by slot from 1
};

class _TextData_ZodiacStoneSlotSetInfo {
public:
    int iIndex = 0;
    std::string strSetName;
    int iMinLevel = 0; // the level that every slot must have reached
    int iRank = 0, iEnchantStep = 0;
    Dictionary<int, int> Dic_iAbility;
};
class TextData_ZodiacStoneSlotSetInfo {
public:
    using Row = _TextData_ZodiacStoneSlotSetInfo;

    bool ReadTextData(std::string_view text);
    const Row* GetSlotSETData(int level) const; // level: that of the lowest slot; null if it is too low for any row

    Dictionary<int, Row*> m_dicTextData_ZodiacStoneSlotSetInfo;
};
