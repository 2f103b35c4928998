// The boards of requests.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Request : public UICon {
public:
    static void Request_To_Server_AllRequestData(bool bLock); // asks for what hangs on each of them
    static void ClickRequestWarp(int i32SeletedItem);         // asks whether to go to where one leads
};
