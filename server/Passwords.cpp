#include "server/Passwords.h"

#include "engine/Ciphers.h"
#include "protocol/Login.h"
#include "server/Feature.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>

namespace Server {

static std::string DigestOf(std::string_view password, std::string_view salt) {
    constexpr uint64_t Rounds = 1 << 14, BlockSize = 8, Parallel = 1, MostMemory = 64 << 20;
    std::string digest(32, '\0');
    if (EVP_PBE_scrypt(password.data(), password.size(), reinterpret_cast<const unsigned char*>(salt.data()),
                       salt.size(), Rounds, BlockSize, Parallel, MostMemory,
                       reinterpret_cast<unsigned char*>(digest.data()), digest.size()) != 1)
        throw std::runtime_error("A password can't be digested");
    return Ciphers::ToHex(digest);
}

void OwnPassword::Set(std::string_view password) {
    Salt = Ciphers::ToHex(Ciphers::RandomBytes(16));
    Digest = DigestOf(password, Salt);
}
bool OwnPassword::Is(std::string_view password) const {
    if (Digest.empty()) return false;
    const std::string digest = DigestOf(password, Salt);
    return digest.size() == Digest.size() && CRYPTO_memcmp(digest.data(), Digest.data(), digest.size()) == 0;
}

// Tells the client whether the player has proven a phone, which happens at the web service. The client asks for it, and
// is also told once after each sign-in.
static void TellPhone(GameServer& server, Session& session, const CP_REQUEST_ACCOUNT_SMS&) {
    SP_REQUEST_ACCOUNT_SMS answer;
    answer.i32Result = server.accounts.Of(session.Account).Shared.Of<ProvenPhone>().IsProven;
    session.Send(answer);
}
struct ToldPhone {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // a new client has to be told anew
    bool IsTold = false;
};
static const Answers<TellPhone> phone(Stage::AtServer);
static const Greeting phoneGreeting([](GameServer& server, Session& session) {
    if (!std::exchange(session.Playing->Self->Of<ToldPhone>().IsTold, true)) TellPhone(server, session, {});
});

} // namespace Server
