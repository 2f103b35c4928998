// What the player is told when he isn't let in. The server says why in two answers: to the login (LoginProcess in
// LoginUIMnanger_Server.cpp), and to a token (handlers/login/SignIn.cpp). What both can say stands here.
#pragma once

#include "game/ClientInfo.h"
#include "ui/login/LoginUIMnanger.h"

struct LoginRefusal {
    const char* Text;       // the key of its text
    void (*Then)(bool yes); // what follows once he has answered
    enum_BtnType Buttons = enum_BtnType::OneBtn;
};

inline void OpenCommunity(bool) {
    Client().Cafe_ConfirmRecive();
}
inline constexpr LoginRefusal AccountIsInUse{"SYSTEM.ACCOUNT.ERROR.MSG.2", LoginUIMnanger::Connect_ConfirmRecive,
                                             enum_BtnType::TwoBtn};
inline constexpr LoginRefusal ServerIsMaintained{"SYSTEM.SERVER.MAINTAINANCE", OpenCommunity};
