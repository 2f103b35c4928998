// Gives the character another name.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class UICon_NameChange : public UICon {
public:
    void SetResult(const SP_ChangeName& answer);
};
