// The subjects of the help window.
#pragma once

#include "engine/Containers.h"

class _TextData_UIToolTip {
public:
    int iIndex = 0;   // place among the sub-tabs, from 0
    int iUIIndex = 0; // the subject, which its texts are named by
    int iPageCount = 0;
    std::string strImageName; // page n shows the sprite of this name with n behind it
    std::string strLink;      // nothing asks for this one
    int iDescriptionKey = 0;  // nor for this: texts go by the subject
};

class TextData_UIToolTip {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_UIToolTip*> m_dicTextData_UIToolTipInfo;            // by place
    Dictionary<int, _TextData_UIToolTip*> m_dicTextData_UIToolTipInfo_To_uiIndex; // by subject
};
