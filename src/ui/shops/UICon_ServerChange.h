// Moves a character to another server.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ServerChange : public UICon {
public:
    void ClickInput(); // opens the question for the server's and the character's name
};
