// Sign-in tokens: web tokens that the web service signs and the game server checks. Times are in seconds since 1970.
#pragma once

#include "engine/Standard.h"

namespace Server {

class Tokens {
public:
    Tokens(); // with a secret of its own
    explicit Tokens(std::string secret) : secret(std::move(secret)) {}
    const std::string& Secret() const { return secret; }

    // What a token is good for: it lets a player into the account, or proves at the web service that he has given the
    // account's password.
    enum class Use { SignsIn, ProvesPassword };
    std::string Issue(const std::string& account, int64_t validUntil, Use use = Use::SignsIn) const;
    // The account that the token was issued for. None when the token isn't from this server, is for another use, or is
    // too old.
    std::optional<std::string> AccountOf(std::string_view token, int64_t now, Use use = Use::SignsIn) const;

private:
    std::string Sign(std::string_view text) const;
    std::string secret;
};

} // namespace Server
