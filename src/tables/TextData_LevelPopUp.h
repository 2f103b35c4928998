// What the player is told on reaching a level.
#pragma once

#include "engine/Containers.h"

class _TextData_LevelPopUp {
public:
    int iIndex = 0; // also names the text of the toast
    int iLevel = 0;
    std::string strContent_Name;
    enum Kind { Hint, Window, Content }; // a toast, a window with a picture, only a button on the main screen
    int iType = Hint;
    std::string strMessage;
    std::string strImage_Name;
    int iOpenUI_Index = 0; // the window that the button opens
    std::string strButton_Name;
    int iDungeon = 0; // that the window of dungeons shows then; 0 none
};

class TextData_LevelPopUp {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_LevelPopUp* GoalAt(int level) const; // the last dungeon that was worth telling; null before
    Dictionary<int, _TextData_LevelPopUp*> m_dicTextData_LevelPopUp;
    Dictionary<int, List<_TextData_LevelPopUp*>> m_dicTextData_LevelList; // by level
};
