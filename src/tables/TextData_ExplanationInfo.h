// Texts of the explanation panels. Each panel names the key of its text.
#pragma once

#include "engine/Containers.h"

class _TextData_ExplanationInfo {
public:
    std::string _Str_Key;
    std::string _Str_Msg; // "|" stands for a line break
};

class TextData_ExplanationInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<std::string, _TextData_ExplanationInfo*> m_dicTextData_ExplanationInfo;
};
