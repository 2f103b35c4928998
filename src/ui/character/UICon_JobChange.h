// Changes the class of the character, for a ticket.
#pragma once

#include "ui/framework/UICon.h"

class UICon_JobChange : public UICon {
public:
    using UICon::Open;
    void Open(uint64_t ticket);
};
