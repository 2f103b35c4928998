// The zodiac stones, the slots they are set in, and what all slots give together.
#pragma once

#include "engine/Containers.h"

class _TextData_ZodiacStoneInfo {
public:
    int iIndex = 0, iType = 0;
    std::string strZodiacName, strIconName, strStoneImageName;
    int iGrade = 0;
    Array<int, 3> iSetStatus, iSetStatus_Value; // the protection
    int iBroadCast = 0;
    int iZodiacPiece = 0; // what a synthesis of this grade costs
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
    Dictionary<int, ZodiacEffectData> GetZodiacGahoEffWithRank(int rank) const; // of the registered stones
    List<Row*> GetZodiacIndexWithRank(int rank) const;                          // that the player holds, by type
    List<Row*> GetZodiacIndexWithRank_NoneCollect(int rank) const;              // all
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
    // Of a slot, from 0: the player's slots are counted so.
    const Row* GetZodiacSlotInfo(int slot, int level) const;
    List<Row*> GetZodiacSlotAllInfo(int slot) const;

    Dictionary<int, Row*> m_dicTextData_ZodiacStoneSlotInfo;
    Dictionary<int, List<Row*>> m_dicTextData_ZodiacStoneSlotInfoMapping; // levels to enchant, by slot from 1
};

class _TextData_ZodiacStoneSlotSetInfo {
public:
    int iIndex = 0;
    std::string strSetName;
    int iMinLevel = 0; // that every slot needs
    int iRank = 0, iEnchantStep = 0;
    Dictionary<int, int> Dic_iAbility;
};
class TextData_ZodiacStoneSlotSetInfo {
public:
    using Row = _TextData_ZodiacStoneSlotSetInfo;

    bool ReadTextData(std::string_view text);
    const Row* GetSlotSETData(int level) const; // the best one that the lowest slot reaches

    Dictionary<int, Row*> m_dicTextData_ZodiacStoneSlotSetInfo;
};
