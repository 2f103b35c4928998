// The locker of the cash shop: what was bought waits there until it is taken.
#pragma once

#include "ui/framework/UICon.h"

class Control_Storage : public UICon {
public:
    void ItemGainResult(); // what was asked for has been taken
};
