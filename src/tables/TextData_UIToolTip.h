// The subjects of the help window.
#pragma once

#include "engine/Containers.h"

class _TextData_UIToolTip {
public:
    int iIndex = 0;   // the subject's place in the list, counted from 0
    int iUIIndex = 0; // the subject's number, which is part of the keys of its texts
    int iPageCount = 0;
    std::string strImageName; // the picture's name without the number of the page, which follows it
    std::string strLink;      // not used
    int iDescriptionKey = 0;  // not used, since texts are found by iUIIndex
};

class TextData_UIToolTip {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_UIToolTip*> m_dicTextData_UIToolTipInfo;            // by place
    Dictionary<int, _TextData_UIToolTip*> m_dicTextData_UIToolTipInfo_To_uiIndex; // by subject
};
