// The guardians, which the code also calls Sinsu (divine beasts) or Suho.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Growth.h"
#include "tables/growth/class_SinSuEff.h"

class Item_GetStr_Diff;

class _TextData_SinSuInfo {
public:
    int iSinSu_Index = 0;
    std::string strSinSu_Name, strSinSu_Icon;
    // How all windows and messages call it.
    std::string GetName() const { return strSinSu_Name; }
    std::string strSinSu_FileName;      // the PetInfo that describes its animations
    List<std::string> strSinSu_Model;   // one for each body: some guardians come as several
    int iSinSu_Class = 0;               // the grade, as items have ranks
    List<class_SinSuEff> List_SinSuEff; // what it gives before it awakens
    int iSinSu_Broadcast = 0;           // not used, see iMapae_BroadCast
    int iSinSu_AttackType = 0;          // the way in which it fights; 0: any
    int iSinSu_AwakeningPoint = 0;      // the points of awakening that a synthesis of its grade gives
    List<int> List_AwakeningIndex;      // groups of TextData_AwakeningInfo, step by step
    // The skill that it brings, and the step of its awakening that does so; 0: none.
    int iSinSu_AwakeningSkillIndex = 0, iSinSu_AwakeningSkillActivate = 0;
    List<std::string> List_AwakenEffect; // by the steps of its awakening, from 0 on
};

// What it takes to raise a guardian to a star.
struct _TextData_SinSuGrowInfo {
    int _i32Star = 0, _i32NeedExp = 0; // the star, and the experience that it needs
    int _i32ItemIndex = 0, _i32ItemCount = 0;
    int _i32Chance = 0; // in percent
    double Chance() const { return _i32Chance / 100.0; }
};

class TextData_SinSuInfo {
public:
    using Row = _TextData_SinSuInfo;
    using StatLines = Dictionary<int, Item_GetStr_Diff>; // by stat

    bool ReadTextData(std::string_view text);
    bool ReadGrowTextData(std::string_view text);
    const Row* GetTextdata(int i32SinsuIndex) const; // null for an unknown guardian
    bool IsRedrawRank(int index) const;              // good enough to be drawn again

    List<class_SinSuEff> GetRealSinSuEff(int i32Sinsuindex, float ValueMultiple) const; // so many times its stats
    static StatLines Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(const List<class_SinSuEff>& effects);
    StatLines GetStatsAtStar(int i32Sinsuindex, int i32SinsuStar) const; // with the stats of its awakening

    // What the next star takes; null if i32SinsuStar is the last one.
    const _TextData_SinSuGrowInfo* GetNextStar(int i32Sinsuindex, int i32SinsuStar) const;
    // Whether the guardian can get another star now. Missing experience and stones are told last, when nothing else is
    // in the way.
    e_CheckCanGrowStar CheckCanGrowStar(int SuhoId) const;

    Dictionary<int, Row*> m_dicTextData_SinSuInfo;
    // By guardian and star; all stars of a guardian lead to the same row.
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_Each_SinSuInfo;
    Dictionary<int, int> m_dicTextData_SinsuAwakenCost;                   // iSinSu_AwakeningPoint, by grade
    Dictionary<int, _TextData_SinSuGrowInfo> m_dicTextData_SinSuGrowInfo; // by star
};
