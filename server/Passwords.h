// An account that is entered with a password, and the phone that its player has proven.
#pragma once

#include "engine/Standard.h"

namespace Server {

// Of the password only a salted digest is kept, which takes long to work out. Both are empty for accounts without a
// password.
struct OwnPassword {
    std::string Salt, Digest;

    void Set(std::string_view password);
    bool Is(std::string_view password) const;
};

struct ProvenPhone {
    bool IsProven = false;
};

} // namespace Server
