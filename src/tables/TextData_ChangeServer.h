// The names of the game servers. They are used to move a character, and to show from which server a player comes.
#pragma once

#include "engine/Containers.h"

class _TextData_ChangeServer {
public:
    int iIndex = 0; // the row
    std::string str_ServerName;
    int iServerIndex = 0; // the server's number in messages
    int iAvailable = 0;   // 1: characters can move there
};

class TextData_ChangeServer {
public:
    // By the number in messages; null for an unknown one.
    _TextData_ChangeServer* GetTextdata(int iServerIndex) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_ChangeServer*> m_dicTextData_ChangeServer; // by row
    Dictionary<int, _TextData_ChangeServer*> m_dic_ServerIndex;          // by the number in messages
};
