// Gives the character another name.
#pragma once

#include "ui/framework/UICon.h"
#include "protocol/Forward.h"

class UICon_NameChange : public UICon {
public:
    void SetResult(const SP_ChangeName& answer);
};
