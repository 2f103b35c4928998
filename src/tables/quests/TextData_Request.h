// The requests of local boards.
#pragma once

#include "engine/Containers.h"

class _TextData_Request {
public:
    int _i32Index = 0;
    std::string _StrTitle;
    int _i32Targetindex = 0;    // an NPC; 0 none
    int _i32TargetValue = 0;    // how many
    int _i32_WarpInfoIndex = 0; // leads to its place; 0 none
};

class TextData_Request {
public:
    Dictionary<int, _TextData_Request*> m_dicTextData_Request;
};
