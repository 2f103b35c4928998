// Messages that the player gets when he reaches a level.
#pragma once

#include "engine/Containers.h"

class _TextData_LevelPopUp {
public:
    int iIndex = 0; // the text of the toast is named by this number, too
    int iLevel = 0;
    std::string strContent_Name; // what opens at that level
    enum Kind { Hint, Window };
    int iType = Hint;                       // a Kind: a toast, or a window with a picture
    std::string strImage_Name;              // the picture of a window
    int iOpenUI_Index = 0;                  // the enum_UICon that its button opens
    std::string strMessage, strButton_Name; // not used
};

class TextData_LevelPopUp {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_LevelPopUp*> m_dicTextData_LevelPopUp;
    Dictionary<int, List<_TextData_LevelPopUp*>> m_dicTextData_LevelList; // by level
};
