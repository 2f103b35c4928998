// What can be done with a member of the clan; a press on his row opens it there.
#pragma once

#include "ui/framework/UICon.h"

class Control_AddTool : public UICon {
public:
    using UICon::Open;
    void Open(uint32_t unique);
};
