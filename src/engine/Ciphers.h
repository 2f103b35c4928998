// Digests, ciphers and the text forms of bytes. Bytes travel in std::string. Where input can be wrong, the answer is
// none and must be looked at.
#pragma once

#include "engine/Standard.h"

class Ciphers {
public:
    static std::string Sha256(std::string_view bytes); // 32 bytes
    static std::string RandomBytes(int count);         // good enough for keys

    static std::string ToHex(std::string_view bytes); // small letters
    [[nodiscard]] static std::optional<std::string> FromHex(std::string_view text);
    static std::string ToBase64(std::string_view bytes);
    // Blanks and line ends are skipped. Takes the alphabet of web tokens, too, and their missing padding.
    [[nodiscard]] static std::optional<std::string> FromBase64(std::string_view text);

    // RC2 in CBC with PKCS#7 padding: a key of 16 bytes, all 128 bits in effect, and a vector of 8. None for another
    // size, and for bytes that this key doesn't open.
    [[nodiscard]] static std::optional<std::string> EncryptRc2(std::string_view plain, std::string_view key,
                                                               std::string_view vector);
    [[nodiscard]] static std::optional<std::string> DecryptRc2(std::string_view secret, std::string_view key,
                                                               std::string_view vector);
    // AES in CBC with PKCS#7 padding: a key of 16, 24 or 32 bytes and a vector of 16.
    [[nodiscard]] static std::optional<std::string> EncryptAes(std::string_view plain, std::string_view key,
                                                               std::string_view vector);
    [[nodiscard]] static std::optional<std::string> DecryptAes(std::string_view secret, std::string_view key,
                                                               std::string_view vector);
};
