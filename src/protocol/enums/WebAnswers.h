// What the web service answers on the way in, as the "result" of its pages.
#pragma once

#include <cstdint>

namespace PasswordAnswer { // to an account's name and password
enum : int32_t { Accepted, Wrong, Unknown, Unfit };
} // namespace PasswordAnswer

namespace IdentityAnswer { // to whoever has proven who he is, and wants to play
enum : int32_t { Accepted, Refused, Maintenance, NoNewAccounts, AddressRefused, NewDevice = 10 };
} // namespace IdentityAnswer
