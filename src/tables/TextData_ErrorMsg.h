// What the player is told for a result code of the server or of a check of the client.
#pragma once

#include "engine/Containers.h"

enum ENUM_ALL_ERROR : int32_t;

class _TextData_ErrorMsg {
public:
    int _iErrorIndex = 0;
    std::string _Str_msg;
    enum Way : int32_t { Toast, Dialog, GoodNews } _i32Type = Toast;
};

class TextData_ErrorMsg {
public:
    // Shows the message of a number; false when the table has none, and the number itself is shown.
    bool UseMsg(int i32MsgNum);
    void UseMsg(ENUM_ALL_ERROR enum_TextdataErrorMsg);
    // The text alone.
    std::string GetErrorMsg(int i32MsgNum) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_ErrorMsg*> m_dicTextData_ErrorMsg;
};
