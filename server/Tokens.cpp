/*
 * Issues and checks JSON Web Tokens signed with HMAC-SHA256. Issue joins header and content with a
 * dot and appends what Sign makes of them; AccountOf signs the same text again, compares the
 * signatures and only then reads the content. Both need the same secret, so a token fails wherever
 * another one is used.
 */
#include "server/Tokens.h"

#include "engine/Ciphers.h"
#include "engine/Json.h"
#include "engine/TextTools.h"

#include <openssl/crypto.h>
#include <openssl/hmac.h>

namespace Server {

// The alphabet of web tokens, without padding.
static std::string ToTokenText(std::string_view bytes) {
    std::string text = Ciphers::ToBase64(bytes);
    while (!text.empty() && text.back() == '=') text.pop_back();
    // The bytes FB FF are "+/8=" in Base64 and become "-_8" here.
    std::replace(text.begin(), text.end(), '+', '-');
    std::replace(text.begin(), text.end(), '/', '_');
    return text;
}

Tokens::Tokens() : secret(Ciphers::RandomBytes(32)) {}

std::string Tokens::Sign(std::string_view text) const {
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned length = 0;
    HMAC(EVP_sha256(), secret.data(), static_cast<int>(secret.size()),
         reinterpret_cast<const unsigned char*>(text.data()), text.size(), digest, &length);
    return ToTokenText({reinterpret_cast<char*>(digest), length});
}

std::string Tokens::Issue(const std::string& account, int64_t validUntil, Use use) const {
    std::string text =
        ToTokenText(Json::Object({{"alg", "HS256"}, {"typ", "JWT"}}).Write()) + "." +
        ToTokenText(Json::Object({{"sub", account}, {"exp", validUntil}, {"use", static_cast<int>(use)}}).Write());
    return text + "." + Sign(text);
}

std::optional<std::string> Tokens::AccountOf(std::string_view token, int64_t now, Use use) const {
    size_t end = token.rfind('.');
    if (end == std::string_view::npos) return {};
    std::string_view text = token.substr(0, end), signature = token.substr(end + 1);
    std::string expected = Sign(text);
    // The sizes are compared first, because CRYPTO_memcmp reads that many bytes of both. Its time
    // doesn't depend on where they differ.
    if (signature.size() != expected.size() || CRYPTO_memcmp(signature.data(), expected.data(), expected.size()) != 0)
        return {};
    Json content = Json::Parse(Ciphers::FromBase64(text.substr(text.find('.') + 1)).value_or(""));
    // With an "exp" of 1000, a token still holds at 999 but no longer at 1000.
    if (content["exp"].Long() <= now || !content.Has("sub")) return {};
    if (Use{content["use"].Int()} != use) return {}; // tokens of older servers don't name it: they sign in
    return content["sub"].Text();
}

} // namespace Server
