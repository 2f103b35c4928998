// The values of "result" in the answers of the web service when a client starts and somebody signs in.
#pragma once

#include <cstdint>

// After the version of the client was checked. Any other number is a failure, and is shown to the player.
enum class VersionResult : int32_t {
    Fits = 0,
    TooOld = 1,      // the player must get a newer client
    Inspection = 2,  // the servers are closed for maintenance
    SeeCommunity = 6 // a store still examines this version
};

namespace PasswordAnswer { // after an account's name and password were checked
enum : int32_t { Accepted, Wrong, Unknown, Unfit };
} // namespace PasswordAnswer

namespace IdentityAnswer { // after a player has proven who he is, and wants to play
enum : int32_t { Accepted, Refused, Maintenance, NoNewAccounts, AddressRefused, NewDevice = 10 };
} // namespace IdentityAnswer
