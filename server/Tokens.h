// Sign-in tokens: web tokens that the web service signs and the game server checks. Times are in seconds since 1970.
#pragma once

#include "engine/Standard.h"

namespace Server {

class Tokens {
public:
    Tokens(); // with a secret of its own
    explicit Tokens(std::string secret) : secret(std::move(secret)) {}
    const std::string& Secret() const { return secret; }

    std::string Issue(const std::string& account, int64_t validUntil) const;
    // The account that the token was issued for. None when the token isn't from this server, or is too old.
    std::optional<std::string> AccountOf(std::string_view token, int64_t now) const;

private:
    std::string Sign(std::string_view text) const;
    std::string secret;
};

} // namespace Server
