// What draws can bring, and how likely each thing is.
#pragma once

#include "engine/Containers.h"

class _TextData_GachaRateInfo {
public:
    int iGacha_Index = 0;
    int iGacha_Type = 0; // 0 item, 1 tablet, 2 divine beast, 3 zodiac stone, 4 transform, 5 gem, 6 emblem
    int iGacha_Group = 0, iGacha_RandomIDX = 0, iGacha_UponCnt = 0;
    int iGacha_Percent = 0; // parts of 1,000,000
    std::string strGacha_Name;
};

class TextData_GachaRateInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_GachaRateInfo*> m_dicTextData_GachaRateInfo;
    Dictionary<int, List<_TextData_GachaRateInfo*>> m_dicMapping; // by group
};
