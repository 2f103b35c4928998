// While such an object exists, new servers don't give players the extra things for trying out.
#pragma once

#include "server/ForTrying.h"

class NothingForTrying {
public:
    NothingForTrying() { Server::ForTrying::IsGiven = false; }
    ~NothingForTrying() { Server::ForTrying::IsGiven = true; }
    NothingForTrying(const NothingForTrying&) = delete;
    NothingForTrying& operator=(const NothingForTrying&) = delete;
};
