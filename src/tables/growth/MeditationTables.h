// Meditation: towers that the player climbs step by step, and the steps at which a tower waits until the others are as
// high.
#pragma once

#include "engine/Containers.h"

struct MeditationStatData {
    int iStat_Index = 0, iStat_Value = 0;
};
class _TextData_MeditationInfo {
public:
    int iIndex = 0;
    int iTab = 0;             // the tower
    std::string strName;      // of the tower
    int iStep = 0, iCost = 0; // the step, from 1, and the points of meditation that it takes
    List<MeditationStatData> List_MeditationStatData;
};
class TextData_MeditationInfo {
public:
    bool ReadTextData(std::string_view text);
    int GetMaxStep(int iTab) const; // of a tower; 0 if there is none
    std::string GetTabName(int iTab) const;

    Dictionary<int, _TextData_MeditationInfo*> m_dicTextData_MeditationInfo;
    Dictionary<int, List<_TextData_MeditationInfo*>> m_dicTextData_MeditationTabInfo; // by tab, step by step
};

class _TextData_MeditationLimitInfo {
public:
    int iIndex = 0;
    int iLimit = 0; // the step at which a tower waits for the others
};
class TextData_MeditationLimitInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_MeditationLimitInfo*> m_dicTextData_MeditationLimitInfo;
};
