// Messages that the player gets when he reaches a level.
#pragma once

#include "engine/Containers.h"

class _TextData_LevelPopUp {
public:
    int iIndex = 0; // the text of the toast is named by this number, too
    int iLevel = 0;
    std::string strContent_Name; // what opens at that level
    enum Kind { Hint, Window, Content };
    int iType = Hint;          // a Kind: a toast, a window with a picture, or just a button on the main screen
    std::string strImage_Name; // the picture of a window
    int iOpenUI_Index = 0;     // the enum_UICon that the button opens
    std::string strMessage, strButton_Name; // not used
    int iDungeon = 0;                       // the dungeon that the window of dungeons then selects; 0: none
};

class TextData_LevelPopUp {
public:
    bool ReadTextData(std::string_view text);
    // Of the messages about dungeons, the last one up to this level; null before the first.
    const _TextData_LevelPopUp* GoalAt(int level) const;
    Dictionary<int, _TextData_LevelPopUp*> m_dicTextData_LevelPopUp;
    Dictionary<int, List<_TextData_LevelPopUp*>> m_dicTextData_LevelList; // by level
};
