// Digests, ciphers and the text forms of bytes. Bytes are kept in std::string. Functions whose input can be wrong
// return nothing in that case, and their result must be checked.
#pragma once

#include "engine/Standard.h"

class Ciphers {
public:
    static std::string Sha256(std::string_view bytes); // 32 bytes
    static std::string RandomBytes(int count);         // random enough for cryptographic keys

    static std::string ToHex(std::string_view bytes); // with small letters
    [[nodiscard]] static std::optional<std::string> FromHex(std::string_view text);
    static std::string ToBase64(std::string_view bytes);
    // Skips blanks and line ends. Also reads the URL-safe alphabet of web tokens, and texts without padding.
    [[nodiscard]] static std::optional<std::string> FromBase64(std::string_view text);

    // RC2 in CBC mode with PKCS#7 padding. The key has 16 bytes, the initial vector 8. Returns nothing for other sizes,
    // and when the key can't decrypt the bytes.
    [[nodiscard]] static std::optional<std::string> EncryptRc2(std::string_view plain, std::string_view key,
                                                               std::string_view vector);
    [[nodiscard]] static std::optional<std::string> DecryptRc2(std::string_view secret, std::string_view key,
                                                               std::string_view vector);
    // AES in CBC mode with PKCS#7 padding. The key has 16, 24 or 32 bytes, the initial vector 16.
    [[nodiscard]] static std::optional<std::string> EncryptAes(std::string_view plain, std::string_view key,
                                                               std::string_view vector);
    [[nodiscard]] static std::optional<std::string> DecryptAes(std::string_view secret, std::string_view key,
                                                               std::string_view vector);
};
