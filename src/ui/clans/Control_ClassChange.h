// Gives a member of the clan another rank.
#pragma once

#include "ui/framework/UICon.h"

class Control_ClassChange : public UICon {
public:
    using UICon::Open;
    void Open(uint32_t unique);
};
