// Moves a character to another server.
#pragma once

#include "ui/framework/UICon.h"

struct SP_ServerMoveInfo;

class UICon_ServerChange : public UICon {
public:
    void SetServerChangeData(const SP_ServerMoveInfo& servers); // where the character could go
    void ClickInput(); // opens the question for the server's and the character's name
};
