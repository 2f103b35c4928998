// The divine beasts.
#pragma once

#include "engine/Containers.h"
#include "tables/growth/class_SinSuEff.h"

class _TextData_SinSuInfo {
public:
    int iSinSu_Index = 0, iSinSu_Class = 0;
    std::string strSinSu_Name;
    List<std::string> strSinSu_Model;    // by the place with its owner
    std::string strSinSu_FileName;       // its description
    List<class_SinSuEff> List_SinSuEff;
    List<std::string> List_AwakenEffect; // by the step of its awakening
};

class TextData_SinSuInfo {
public:
    Dictionary<int, Dictionary<int, _TextData_SinSuInfo*>> m_dicTextData_Each_SinSuInfo; // all under star 0

    Dictionary<int, _TextData_SinSuInfo*> m_dicTextData_SinSuInfo;

    bool IsRedrawRank(int index) const; // good enough to be drawn again
    const _TextData_SinSuInfo* GetTextdata(int index, int star) const {
        const auto* stars = m_dicTextData_Each_SinSuInfo.Find(index);
        return stars ? stars->Get(star) : nullptr;
    }
};
