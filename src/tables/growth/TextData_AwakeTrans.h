// Awakenings of players.
#pragma once

#include "engine/Containers.h"

class _TextData_AwakeTrans {
public:
    int _i32HighGroup = 0;                          // the job
    int _i32PCIndex_Man = 0, _i32PCIndex_WoMan = 0; // the models
    std::string _str_EffectName_Awake, _str_EffectName_Awakeing_NotEnd, _str_EffectName_Awakeing_End;
};

class TextData_AwakeTrans {
public:
    Dictionary<int, _TextData_AwakeTrans*> m_dicTextData_AwakeTrans;
};
