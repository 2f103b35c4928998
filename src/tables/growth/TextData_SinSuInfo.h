// The divine beasts.
#pragma once

#include "engine/Containers.h"

class _TextData_SinSuInfo {
public:
    int iSinSu_Index = 0;
    List<std::string> strSinSu_Model; // of its parts, at most three
    std::string strSinSu_FileName;    // its description
    List<std::string> List_AwakenEffect;
};

class TextData_SinSuInfo {
public:
    Dictionary<int, _TextData_SinSuInfo*> m_dicTextData_SinSuInfo;
};
