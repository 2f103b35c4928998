// Digests, ciphers, and bytes written as text.
#include "engine/Ciphers.h"

#include <gtest/gtest.h>

// Compares the digest and the cipher with known answers, sends bytes through the text encodings
// and back, and gives each function input that it has to refuse. Results that can fail come as
// optionals: the tests follow them with a star where the input is good, and expect them to be
// empty where it is bad. The functions are called without an object, so each test stands alone.
TEST(Ciphers, GiveTheirPublishedAnswers) {
    EXPECT_EQ(Ciphers::ToHex(Ciphers::Sha256("abc")),
              "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    // The first block has the published answer of the cipher; its vector of zeros leaves the text as it is.
    auto hex = [](const char* text) { return *Ciphers::FromHex(text); };
    // The text of eight zero bytes fills one block exactly, and only that block is compared below;
    // whatever follows it in the result is left out.
    std::string rc2 =
        *Ciphers::EncryptRc2(std::string(8, 0), hex("88bca90e90875a7f0f79c384627bafb2"), std::string(8, 0));
    EXPECT_EQ(Ciphers::ToHex(rc2.substr(0, 8)), "2269552ab0f85ca6");
}

TEST(Ciphers, Base64TakesEachOfItsSpellingsButNothingElse) {
    for (const char* text : {"", "f", "fo", "foo", "foob"})
        EXPECT_EQ(Ciphers::FromBase64(Ciphers::ToBase64(text)), text);
    EXPECT_EQ(Ciphers::ToBase64("fo"), "Zm8=");
    // The signs stand for 62, 63 and 60, in bits 111110 111111 111100. The first sixteen bits are
    // FB FF, and the two left over are zero. The missing padding and the line end are accepted.
    EXPECT_EQ(Ciphers::FromBase64("-_8\n"), "\xFB\xFF") << "as in addresses";
    // A single letter holds six bits, too few for a byte. The others have a sign outside the
    // alphabet, letters after the padding, and padding without letters.
    for (const char* bad : {"Z", "Zm9v!", "Zg==Zg", "===="}) EXPECT_FALSE(Ciphers::FromBase64(bad)) << bad;
}

TEST(Ciphers, HexTakesWholeBytesOnly) {
    EXPECT_EQ(Ciphers::FromHex("0A1b"), "\x0A\x1B");
    for (const char* bad : {"0", "0g", "0x"}) EXPECT_FALSE(Ciphers::FromHex(bad)) << bad;
}

TEST(Ciphers, RandomBytesAreNeverTheSame) {
    EXPECT_NE(Ciphers::RandomBytes(16), Ciphers::RandomBytes(16));
}

TEST(Ciphers, WrongKeysAndSizesAreTold) {
    std::string key(16, 'k'), vector(8, 'v');
    // In UTF-8 these are 13 bytes, no whole number of eight-byte blocks, so decryption must also
    // restore the right length.
    std::string text = "데이터 표";
    EXPECT_EQ(Ciphers::DecryptRc2(*Ciphers::EncryptRc2(text, key, vector), key, vector), text);
    std::string secret = *Ciphers::EncryptRc2(text, key, vector);
    EXPECT_FALSE(Ciphers::DecryptRc2(secret, std::string(16, 'x'), vector));
    // Without its first byte the secret is no longer a whole number of blocks.
    EXPECT_FALSE(Ciphers::DecryptRc2(secret.substr(1), key, vector));
    EXPECT_FALSE(Ciphers::DecryptRc2(secret, "short", vector));
    EXPECT_FALSE(Ciphers::EncryptRc2(text, key, std::string(16, 'v')));
}
