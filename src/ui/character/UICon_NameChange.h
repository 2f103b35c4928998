// Gives the character another name, for a ticket.
#pragma once

#include "ui/framework/UICon.h"

class UICon_NameChange : public UICon {
public:
    using UICon::Open;
    void Open(uint64_t ticket);
};
