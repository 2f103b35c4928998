// What draws can bring, and how likely each thing is.
#pragma once

#include "engine/Containers.h"

enum class GachaRateType : int32_t;

class _TextData_GachaRateInfo {
public:
    GachaRateType Kind() const { return GachaRateType{iGacha_Type + 1}; } // what the draw brings

    int iGacha_Index = 0;
    int iGacha_Type = 0;      // the kind as in the table, from 0; use Kind() instead
    int iGacha_Group = 0;     // the draw: all rows of a group are its possible outcomes
    int iGacha_RandomIDX = 0; // the outcome, a row of the table for its Kind
    int iGacha_UponCnt = 0;   // how many of it
    int iGacha_Percent = 0;   // the chance, in millionths
    std::string strGacha_Name;
};

class TextData_GachaRateInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_GachaRateInfo*> m_dicTextData_GachaRateInfo; // by iGacha_Index
    Dictionary<int, List<_TextData_GachaRateInfo*>> m_dicMapping;          // by group
};
