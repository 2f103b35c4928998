// The places to which one can warp.
#pragma once

#include "engine/Containers.h"

class _TextData_WarpInfo {
public:
    int iWarp_Index = 0;
};

class TextData_WarpInfo {
public:
    Dictionary<int, _TextData_WarpInfo*> m_dicTextData_WarpInfo;
    List<_TextData_WarpInfo*> All_List_Can_WarpRandom;
    Dictionary<int, List<_TextData_WarpInfo*>> m_dic_Scene_WarpList_ForRandom; // by map
};
