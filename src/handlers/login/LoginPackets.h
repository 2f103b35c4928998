// Messages from the first connection until a map is loaded: sign-in, servers, characters, clock, and how a connection
// ends.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

struct SP_REQUEST_ACCOUNT_SMS;

class LoginPackets {
public:
    // --- Signing in, the queue, and the end of a connection (SignIn.cpp)
    void Login(); // the connection to the server is open: signs in
    void ReceiveLogin(const SP_Login& packet);
    void ReceiveJWT(const SP_JWT& packet);
    void ReceiveCharToken(const SP_CharToken& packet);
    void ReceiveLoginReadyQueue(const SP_LOGIN_READY_QUEUE& packet);
    void ReceiveLogout(const SP_RETURN_CHARSELECT& packet);
    void ReceiveDuplicateKill(const SP_DuplicateKill& packet);
    void ReceiveClose(const SP_Close& packet);
    void Disconnect(int itype); // the server has closed the connection; itype: a value of CloseReason
    void ReceiveAccountSMS(const SP_REQUEST_ACCOUNT_SMS& packet); // tells whether the phone number is proven
    void ReceiveErrorMsg(const SP_ERROR_MSG& packet);
    void ServerErrorMsg(int i32ErrorNum);
    static int Get_OS_Type() { return 1; } // the kind of device that each sign-in names

    // --- Servers and characters (Characters.cpp)
    void ReceiveChannelInfo(const SP_ChannelInfo& packet);
    void ReceiveChannelSelect(const SP_ChannelSelect& packet);
    void ReceiveCharINFO(const SP_CharINFO& packet);
    void ReceiveCharCreate(const SP_CharCreate& packet);
    void ReceiveUserCharselectOut(const SP_USER_CHARSELECT_OUT& packet);
    void ReceiveCharacterCreateCheck(const SP_CHARACTER_MAKEABLE& packet);

    // --- Loading a map, and the clock (MapLoad.cpp)
    void ReceiveMapLoad(const SP_MapLoad& packet);
    void ReceiveTimestamp(const SP_Timestamp& packet);
    void ReceiveTimestampRequest(const SP_TIMESTAMP_REQUEST& packet);
};
