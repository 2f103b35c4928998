// Messages to the player for the result codes of the server, and for checks of the client.
#pragma once

#include "engine/Containers.h"

enum ENUM_ALL_ERROR : int32_t;

class _TextData_ErrorMsg {
public:
    int _iErrorIndex = 0; // a result code
    std::string _Str_msg;
    enum Way : int32_t {
        Toast,
        Dialog,
        GoodNews
    } _i32Type = Toast; // how the player is told; GoodNews: as a toast, too
};

class TextData_ErrorMsg {
public:
    // Tells the player what a result code means. False when the table has no message for it; the number is then shown
    // instead. If this happens while a message from the server is handled, any code but 0 also counts as a refusal: the
    // request that the message answers ends as RequestEnd::Refused (net/Requests.h).
    bool UseMsg(int i32MsgNum);
    void UseMsg(ENUM_ALL_ERROR enum_TextdataErrorMsg);
    // The text for a number, without showing it.
    std::string GetErrorMsg(int i32MsgNum) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_ErrorMsg*> m_dicTextData_ErrorMsg;
};
