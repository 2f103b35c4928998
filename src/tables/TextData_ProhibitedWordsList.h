// Words that names must not contain, and that the chat replaces by stars.
#pragma once

#include "engine/Containers.h"

class TextData_ProhibitedWordsList {
public:
    bool ReadTextData(std::string_view text);
    List<std::string> m_listTextData_ProhibitedWords;
};
