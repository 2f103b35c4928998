// What the awakening of guardians and transforms gives, step by step. Its source is AwakeningTables.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_AwakeningInfo {
public:
    int iIndex = 0, iGroup_Index = 0;           // the row, and the group: all stats that one step gives
    int iAbility_Index = 0, iAbility_Value = 0; // the stat, and how much the awakening adds to it
    int iCost = 0;                              // the points of awakening that a try costs
    int iProbability = 0;                       // the chance; a million is certain
    int iMeditationPoint = 0;                   // the points of meditation that the player gets for the step
};

class TextData_AwakeningInfo {
public:
    using Row = _TextData_AwakeningInfo;

    bool ReadTextData(std::string_view text);
    // For each step of its awakening, the group of stats that the step gives; empty for other types. type is an
    // enum_AwakenType, index a guardian or a transform.
    static List<int> GroupsOf(int type, int index);
    // The sum of all steps up to iStep, by stat.
    Dictionary<int, int> GetAwakenStat(int iType, int iIndex, int iStep) const;
    int GetMeditationPoint(int iGroupIndex) const; // the iMeditationPoint of a group

    Dictionary<int, Row*> m_dicTextData_AwakeningInfo;
    Dictionary<int, List<Row*>> m_dicTextData_AwakeningGroupInfo; // by group
};
