// The values of "result" in the answers of the web service when somebody signs in.
#pragma once

#include <cstdint>

namespace PasswordAnswer { // after an account's name and password were checked
enum : int32_t { Accepted, Wrong, Unknown, Unfit };
} // namespace PasswordAnswer

namespace IdentityAnswer { // after a player has proven who he is, and wants to play
enum : int32_t { Accepted, Refused, Maintenance, NoNewAccounts, AddressRefused, NewDevice = 10 };
} // namespace IdentityAnswer
