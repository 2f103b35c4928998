/*
 * Wraps OpenSSL's hashing, random bytes and CBC ciphers, and converts bytes to and from hex and
 * Base64. The public cipher methods pass through RunRc2 or RunAes, which choose the cipher by the
 * rules for its key, and then through Run, which does the work in either direction. Bytes travel
 * in strings that may contain zeros. Unusable input to a cipher or decoder gives an empty
 * optional, whereas a failure of the random source throws.
 */
#include "engine/Ciphers.h"

#include "engine/Log.h"

#include <openssl/core_names.h>
#include <openssl/evp.h>
#include <openssl/provider.h>
#include <openssl/rand.h>

namespace {
const unsigned char* Bytes(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}

enum class Way { Decrypt = 0, Encrypt = 1 };

// Expects the caller to have checked the key's length, since OpenSSL gets only a pointer to it. A
// null cipher is allowed and gives no result, which is how RunAes turns down a key of the wrong
// length.
std::optional<std::string> Run(const EVP_CIPHER* cipher, Way way, std::string_view input, std::string_view key,
                               std::string_view vector, const OSSL_PARAM* parameters = nullptr) {
    // OpenSSL counts in int, so the input and the padding added to it must stay below that limit.
    if (!cipher || input.size() > std::numeric_limits<int>::max() - 64) return {};
    // OpenSSL reads as many bytes as the cipher needs without knowing where the vector ends: 16
    // for AES, 8 for RC2.
    if (vector.size() != static_cast<size_t>(EVP_CIPHER_get_iv_length(cipher))) return {};
    std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    // Padding makes the output longer than the input, by up to a block. With AES, 5 bytes become
    // 16, and 16 become 32.
    std::string output(input.size() + EVP_MAX_BLOCK_LENGTH, '\0');
    auto* out = reinterpret_cast<unsigned char*>(output.data());
    int length = 0, last = 0;
    if (!EVP_CipherInit_ex2(context.get(), cipher, Bytes(key), Bytes(vector), static_cast<int>(way), parameters) ||
        !EVP_CipherUpdate(context.get(), out, &length, Bytes(input), static_cast<int>(input.size())) ||
        !EVP_CipherFinal_ex(context.get(), out + length, &last))
        return {};
    // Update and Final each report what they wrote. For 5 bytes encrypted with AES that is 0 and
    // then 16.
    output.resize(length + last);
    return output;
}

std::optional<std::string> RunRc2(Way way, std::string_view input, std::string_view key, std::string_view vector) {
    // RC2 is only in OpenSSL's provider for old ciphers, which is loaded into a context of its own so that nothing else
    // uses it.
    static const EVP_CIPHER* cipher = [] {
        OSSL_LIB_CTX* library = OSSL_LIB_CTX_new();
        OSSL_PROVIDER_load(library, "legacy");
        EVP_CIPHER* fetched = EVP_CIPHER_fetch(library, "RC2-CBC", nullptr);
        if (!fetched) Log::Error("This system has no RC2: the legacy provider of OpenSSL is missing");
        return fetched;
    }();
    if (key.size() != 16) return {};
    size_t bits = 128;
    // The parameter keeps a pointer to bits, which therefore has to outlive the call of Run.
    const OSSL_PARAM parameters[] = {OSSL_PARAM_construct_size_t(OSSL_CIPHER_PARAM_RC2_KEYBITS, &bits),
                                     OSSL_PARAM_construct_end()};
    return Run(cipher, way, input, key, vector, parameters);
}
std::optional<std::string> RunAes(Way way, std::string_view input, std::string_view key, std::string_view vector) {
    const EVP_CIPHER* cipher = key.size() == 16   ? EVP_aes_128_cbc()
                               : key.size() == 24 ? EVP_aes_192_cbc()
                               : key.size() == 32 ? EVP_aes_256_cbc()
                                                  : nullptr;
    return Run(cipher, way, input, key, vector);
}

int HexDigit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    // Turns capitals into small letters: 'F' is 0x46 and becomes 0x66, 'f'. Digits have returned
    // already.
    c |= 32;
    return c >= 'a' && c <= 'f' ? c - 'a' + 10 : -1;
}
// Takes the usual alphabet and the one for URLs, which has - and _ in place of + and /.
int Base64Digit(char c) {
    if (c >= 'A' && c <= 'Z') return c - 'A';
    if (c >= 'a' && c <= 'z') return c - 'a' + 26;
    if (c >= '0' && c <= '9') return c - '0' + 52;
    return c == '+' || c == '-' ? 62 : c == '/' || c == '_' ? 63 : -1;
}
} // namespace

std::string Ciphers::Sha256(std::string_view bytes) {
    // The digest is 32 raw bytes; ToHex makes it readable.
    std::string digest(32, '\0');
    EVP_Digest(bytes.data(), bytes.size(), reinterpret_cast<unsigned char*>(digest.data()), nullptr, EVP_sha256(),
               nullptr);
    return digest;
}
std::string Ciphers::RandomBytes(int count) {
    std::string bytes(std::max(count, 0), '\0');
    // Without this check, a failure would hand out the zeros that the string was filled with.
    if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), count) != 1)
        throw std::runtime_error("The system gives no secure random bytes");
    return bytes;
}

std::string Ciphers::ToHex(std::string_view bytes) {
    constexpr char digits[] = "0123456789abcdef";
    std::string text;
    text.reserve(bytes.size() * 2);
    // The byte must be unsigned, or those from 0x80 up could give a negative index. 0xE9 gives 14
    // and 9, so "e9".
    for (const unsigned char byte : bytes) {
        text += digits[byte >> 4];
        text += digits[byte & 15];
    }
    return text;
}
std::optional<std::string> Ciphers::FromHex(std::string_view text) {
    // Each byte takes two digits. An empty text is valid and gives no bytes.
    if (text.size() % 2) return {};
    std::string bytes;
    bytes.reserve(text.size() / 2);
    for (size_t i = 0; i < text.size(); i += 2) {
        int high = HexDigit(text[i]), low = HexDigit(text[i + 1]);
        if (high < 0 || low < 0) return {};
        bytes += static_cast<char>(high << 4 | low);
    }
    return bytes;
}

std::string Ciphers::ToBase64(std::string_view bytes) {
    // EVP_EncodeBlock also writes a zero at the end, hence the + 1. For 4 bytes there is room for
    // 9 characters, and resize leaves 8.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
    text.resize(
        EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()), Bytes(bytes), static_cast<int>(bytes.size())));
    return text;
}
// Collects six bits per character and emits a byte whenever eight are there. "TWE=" gives 19, 22
// and 4: after the second, 1238 >> 4 is 77, 'M', and after the third the low byte is 97, 'a'.
// Padding may be left out, but only blanks or more padding may follow it.
std::optional<std::string> Ciphers::FromBase64(std::string_view text) {
    std::string bytes;
    bytes.reserve(text.size() / 4 * 3);
    uint32_t held = 0;
    int bits = 0, padding = 0;
    for (char c : text) {
        if (c == ' ' || c == '\t' || c == '\r' || c == '\n') continue;
        if (c == '=' && padding < 2) {
            ++padding;
            continue;
        }
        const int digit = Base64Digit(c);
        if (digit < 0 || padding > 0) return {};
        held = held << 6 | digit;
        bits += 6;
        if (bits < 8) continue;
        bits -= 8;
        // Bits already used stay in held above the wanted byte. The cast drops them, and later
        // shifts push them out.
        bytes += static_cast<char>(held >> bits);
    }
    // A single character left over is too little for another byte, so the text is damaged.
    return bits < 6 ? std::optional(std::move(bytes)) : std::nullopt;
}

// The key must have 16 bytes and the vector 8.
std::optional<std::string> Ciphers::EncryptRc2(std::string_view plain, std::string_view key, std::string_view vector) {
    return RunRc2(Way::Encrypt, plain, key, vector);
}
std::optional<std::string> Ciphers::DecryptRc2(std::string_view secret, std::string_view key, std::string_view vector) {
    return RunRc2(Way::Decrypt, secret, key, vector);
}
std::optional<std::string> Ciphers::EncryptAes(std::string_view plain, std::string_view key, std::string_view vector) {
    return RunAes(Way::Encrypt, plain, key, vector);
}
// A result shows only that the padding at the end fitted, which a wrong key can also bring about
// by chance.
std::optional<std::string> Ciphers::DecryptAes(std::string_view secret, std::string_view key, std::string_view vector) {
    return RunAes(Way::Decrypt, secret, key, vector);
}
