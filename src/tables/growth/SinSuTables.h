// What belongs to the divine beasts: their nature, the steps of their older collections, and what a new start gives
// back.
#pragma once

#include "tables/growth/Columns.h"

// An item that rolls options onto a beast.
class _TextData_SinSeongInfo : public OptionRoll {
public:
    int iSiseong_Index = 0;
};
class TextData_SinSeongInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_SinSeongInfo*> m_dicTextData_SinSeongInfo; // by item
};

// The jades do the same for transforms.
class _TextData_DoonGapJadeInfo : public OptionRoll {
public:
    int iJade_Index = 0;
};
class TextData_DoonGapJadeInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_DoonGapJadeInfo*> m_dicTextData_DoongapJadeInfo; // by item; 0 is shown at first
};

// A step of a grade's collection.
class _TextData_SinsuCollect {
public:
    int _i32Index = 0, _i32Grade = 0;
    std::string _strCollectionSinsuName;
    List<int> _List_SinsuCollection; // the beasts it takes
    int _i32CollectionEffectIndex = 0, _i32EffectStat = 0;

    bool IsReached() const; // the player has them all
};
class TextData_SinsuCollect {
public:
    using Row = _TextData_SinsuCollect;

    bool ReadTextData(std::string_view text);
    List<Row*> GetAllCollection_EachGrade(int i32Grade) const;
    bool CheckHasAnyCollectEffect() const;
    // What the reached ones give together, a line a stat.
    static List<std::string> EffectsOf(const List<Row*>& steps);
    List<std::string> Get_All_CollectEffect_EachGrade(int i32Grade) const;

    Dictionary<int, Row*> m_dicTextData_SinsuCollect;
};

class _TextData_SinSuPayBackInfo {
public:
    int _i32Index = 0, _i32Grade = 0, _i32RewardExp = 0;
    int _i32GachaIndexOption = 0; // the draw whose items can come back
};
class TextData_SinSuPayBackInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_SinSuPayBackInfo*> m_dicTextData_SinSuPayBackInfo; // by grade
};
