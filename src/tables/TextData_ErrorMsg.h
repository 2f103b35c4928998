// Messages to the player for the result codes of the server, and for checks of the client.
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
    // Shows the message for a number. False when the table has none; the number is then shown instead.
    bool UseMsg(int i32MsgNum);
    void UseMsg(ENUM_ALL_ERROR enum_TextdataErrorMsg);
    // The text for a number, without showing it.
    std::string GetErrorMsg(int i32MsgNum) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_ErrorMsg*> m_dicTextData_ErrorMsg;
};
