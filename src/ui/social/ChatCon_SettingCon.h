// The settings of the chat window: the player's own filters, and whom he has blocked.
#pragma once

#include "ui/framework/UICon.h"

struct UserBlockList;

class ChatCon_Setting_Add_ChatType : public UICon {
public:
    using UICon::Open;
    void Open(int Num, bool IsNoneAddMode); // without that mode a filter that isn't in use comes into use
};

class ChatCon_Setting_BlackListCon : public Component {
public:
    void BlockUserResult(int result, int type, const UserBlockList& user); // type 1 blocks
};

class ChatCon_SettingCon : public Component {
public:
    void Open(int Type); // 0 the filters, 1 the blocked
    void Close();

    Ref<ChatCon_Setting_Add_ChatType> _chatCon_Setting_Add_ChatType;
    Ref<ChatCon_Setting_BlackListCon> _chatCon_Setting_BlackListCon;
};
