// The game servers by name, for moving to another and for showing where a player is at home.
#pragma once

#include "engine/Containers.h"

class _TextData_ChangeServer {
public:
    int iIndex = 0;
    std::string str_ServerName;
    int iServerIndex = 0; // the number in packets
    int iAvailable = 0;   // 1: characters can move there
};

class TextData_ChangeServer {
public:
    // The server of that number, or none.
    _TextData_ChangeServer* GetTextdata(int iServerIndex) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_ChangeServer*> m_dicTextData_ChangeServer;
    Dictionary<int, _TextData_ChangeServer*> m_dic_ServerIndex; // by number
};
