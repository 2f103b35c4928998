// Words that names may not hold and that chat lines show as stars.
#pragma once

#include "engine/Containers.h"

class TextData_ProhibitedWordsList {
public:
    bool ReadTextData(std::string_view text);
    List<std::string> m_listTextData_ProhibitedWords;
};
