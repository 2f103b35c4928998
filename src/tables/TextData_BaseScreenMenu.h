// Which buttons the menu of the main screen shows.
#pragma once

#include "engine/Containers.h"

class _TextData_BaseScreenMenu {
public:
    int iIndex = 0;           // the button's place in the menu, counted from 1
    std::string strMenu_Name; // the button's object in the layout; buttons without a row stay hidden
};

class TextData_BaseScreenMenu {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_BaseScreenMenu*> m_dicTextData_BaseScreenMenu;
};
