// Awakenings that change the looks of players. Its source is AwakeningTables.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_AwakeTrans {
public:
    int _i32AwakeTransIndex = 0;
    int _i32HighGroup = 0, _i32LowGroup = 0;        // the awakening, and the page of it, that bring this look
    int _i32TransReleaseNodArr = 0;                 // the step on that page that brings the look; 0: none does
    int _i32PCIndex_Man = 0, _i32PCIndex_WoMan = 0; // the models of men and women
    // Effects around the character: at the start, which isn't used, while the page isn't complete, and afterwards.
    std::string _str_EffectName_Awake, _str_EffectName_Awakeing_NotEnd, _str_EffectName_Awakeing_End;
};

class TextData_AwakeTrans {
public:
    bool ReadTextData(std::string_view text);
    // Whether this step changes the look. i32NodeGroupArr: a _TextData_Awakening::_i32Step, in spite of its name
    bool Check_ThisAwakeNodeIs_AnimChange(int i32HighTab, int i32LowTab, int i32NodeGroupArr) const;

    Dictionary<int, _TextData_AwakeTrans*> m_dicTextData_AwakeTrans;
    // By awakening and page: the step that changes the look.
    Dictionary<int, Dictionary<int, int>> m_dic_AwakeAnimChange;
};
