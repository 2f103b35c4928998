// Steps of the older tutorial. No text fills the table, so that tutorial ends at once.
#pragma once

#include "engine/Containers.h"

class _TextData_Tutorial {
public:
    int iTutorial_Index = 0, iTutorial_Group = 0, iTutorial_UIPos = 0, iTutorial_UIType = 0, iTutorial_Alpha = 0;
    float fTutorial_Delay = 0, fTutorial_Delay_Click = 0;
    std::string strTutorial_Explain;
};

class TextData_Tutorial {
public:
    Dictionary<int, _TextData_Tutorial*> m_dicTextData_Tutorial;
};
