// Awakenings that change the looks of players. Its source is AwakeningTables.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_AwakeTrans {
public:
    int _i32AwakeTransIndex = 0;
    int _i32HighGroup = 0, _i32LowGroup = 0;        // the node that brings it; the high group is the job's
    int _i32TransReleaseNodArr = 0;                 // the node group whose node changes the animation; 0 for none
    int _i32PCIndex_Man = 0, _i32PCIndex_WoMan = 0; // the models
    std::string _str_EffectName_Awake, _str_EffectName_Awakeing_NotEnd, _str_EffectName_Awakeing_End;
};

class TextData_AwakeTrans {
public:
    bool ReadTextData(std::string_view text);
    bool Check_ThisAwakeNodeIs_AnimChange(int i32HighTab, int i32LowTab, int i32NodeGroupArr) const;

    Dictionary<int, _TextData_AwakeTrans*> m_dicTextData_AwakeTrans;
    Dictionary<int, Dictionary<int, int>> m_dic_AwakeAnimChange; // node groups by high group and low group
};
