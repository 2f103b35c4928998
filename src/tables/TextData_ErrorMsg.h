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
    // What TellRefusal does with a result code: shows its text in the way that the table has for it. False when the
    // table has no message for it; the number is then shown instead.
    bool UseMsg(int i32MsgNum) const;
    // The text for a number, without showing it.
    std::string GetErrorMsg(int i32MsgNum) const;
    // What the player reads when the server refuses something: the text for its code, or other words, named by their
    // key. What all refusals say besides, such as their number, belongs here.
    std::string TextOfRefusal(int result, const char* words = nullptr) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_ErrorMsg*> m_dicTextData_ErrorMsg;
};

// Tells the player why something was refused, by the result code of the server or by the one with which the client
// itself refuses; see also handlers/Refusals.h. A result of 0 is told as good news. Where a window has words of its own
// for a code, it names their key. They are shown as a short message.
//
// While a message from the server is handled, any code but 0 also ends the request that it answers as
// RequestEnd::Refused (net/Requests.h).
void TellRefusal(int result, const char* words = nullptr);
// The key of the text for a result code, where the client itself gives the server's reason.
const char* KeyOfRefusal(ENUM_ALL_ERROR enum_TextdataErrorMsg);
