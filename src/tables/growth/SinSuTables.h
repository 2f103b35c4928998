// More tables of the guardians: the items for their random options, the older collections, and what the player gets
// back when he resets a guardian.
#pragma once

#include "tables/growth/Columns.h"

// An item that gives a guardian random options.
class _TextData_SinSeongInfo : public OptionRoll {
public:
    int iSiseong_Index = 0;
};
class TextData_SinSeongInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_SinSeongInfo*> m_dicTextData_SinSeongInfo; // by item
};

// A jade, which gives a transform random options.
class _TextData_DoonGapJadeInfo : public OptionRoll {
public:
    int iJade_Index = 0;
};
class TextData_DoonGapJadeInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_DoonGapJadeInfo*> m_dicTextData_DoongapJadeInfo; // by item
};

// Some guardians of one grade that give a stat once the player has them all.
class _TextData_SinsuCollect {
public:
    int _i32Index = 0, _i32Grade = 0;
    std::string _strCollectionSinsuName;
    List<int> _List_SinsuCollection;                       // the guardians that he needs
    int _i32CollectionEffectIndex = 0, _i32EffectStat = 0; // the stat, and how much is added to it

    bool IsReached() const; // the player has them all
};
class TextData_SinsuCollect {
public:
    using Row = _TextData_SinsuCollect;

    bool ReadTextData(std::string_view text);
    List<Row*> GetAllCollection_EachGrade(int i32Grade) const;
    bool CheckHasAnyCollectEffect() const; // the player has all guardians of any row
    // The stats of all complete rows together, as texts, one for each stat.
    static List<std::string> EffectsOf(const List<Row*>& steps);
    List<std::string> Get_All_CollectEffect_EachGrade(int i32Grade) const;

    Dictionary<int, Row*> m_dicTextData_SinsuCollect;
};

class _TextData_SinSuPayBackInfo {
public:
    int _i32Index = 0;
    int _i32Grade = 0, _i32RewardExp = 0; // the grade of the guardian, and the experience that comes back
    int _i32GachaIndexOption = 0;         // a column that the client doesn't use
};
class TextData_SinSuPayBackInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_SinSuPayBackInfo*> m_dicTextData_SinSuPayBackInfo; // by grade
};
