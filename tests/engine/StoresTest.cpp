#include "EngineTest.h"
#include "TemporaryFolder.h"
#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Preferences.h"
#include "engine/Random.h"

#include <sys/stat.h>

class Stores : public EngineTest {
protected:
    KeyValueStore store;
    TemporaryFolder folder;
    std::string path = folder.Path() + "/kept/values.json";
};

TEST_F(Stores, ValuesComeBackFromTheFile) {
    store.Open(path);
    store.SetInt("count", -7);
    store.SetText("name", "가\"\xFF");
    store.SetInt("gone", 1);
    store.Delete("gone");
    ASSERT_TRUE(store.Save());
    struct stat file, parent;
    ASSERT_EQ(stat(path.c_str(), &file), 0);
    ASSERT_EQ(stat((folder.Path() + "/kept").c_str(), &parent), 0);
    EXPECT_EQ(file.st_mode & 0777, 0600u);
    EXPECT_EQ(parent.st_mode & 0777, 0700u);

    KeyValueStore read;
    read.Open(path);
    EXPECT_EQ(read.GetInt("count"), -7);
    EXPECT_EQ(read.GetText("name"), "가\"\uFFFD");
    EXPECT_FALSE(read.Has("gone"));
    EXPECT_EQ(read.GetInt("gone", 5), 5);
    EXPECT_EQ(read.GetInt("name", 5), 5);
}

TEST_F(Stores, DamagedAndUnwritableFilesAreReported) {
    ASSERT_TRUE(Files::Write(path, "{\"count\": 1"));
    store.Open(path);
    EXPECT_FALSE(store.Has("count"));
    EXPECT_TRUE(HasLogged("damaged"));
    store.Open(path + "/below/a/file.json");
    store.SetInt("count", 1);
    EXPECT_FALSE(store.Save());
    EXPECT_TRUE(HasLogged("can't be written"));
}

TEST(Json, ReadsWithoutSurprises) {
    Json answer = Json::Parse(R"({"result": "3", "big": 3000000000, "on": true, "half": 1.5, "none": null,
                                  "list": [{"name": "가"}, 2]})");
    EXPECT_EQ(answer["result"].Int(-1), 3);
    EXPECT_EQ(answer["big"].Int(-1), -1);
    EXPECT_EQ(answer["big"].Long(), 3000000000);
    EXPECT_EQ(answer["big"].Text(), "3000000000");
    EXPECT_EQ(answer["half"].Int(-1), -1);
    EXPECT_EQ(answer["half"].Real(), 1.5);
    EXPECT_TRUE(answer["on"].Bool());
    EXPECT_FALSE(answer.Has("none"));
    EXPECT_EQ(answer["list"].Count(), 2);
    EXPECT_EQ(answer["list"][0]["name"].Text(), "가");
    EXPECT_TRUE(answer["list"][7]["name"]["deeper"].IsNone());
    EXPECT_EQ(answer["missing"].Text("other"), "other");
    for (const char* bad : {"", "{", "{\"a\":}", "\xFF"}) EXPECT_TRUE(Json::Parse(bad).IsNone()) << bad;
    EXPECT_TRUE(Json::Parse(std::string(100000, '[')).IsNone());
    Json part = Json::Parse("[[1, 2]]")[0]; // lives on without the whole
    EXPECT_EQ(part[1].Int(), 2);
    EXPECT_EQ(Json::Object({{"b", 1}, {"a", Json::Array({"x\"", true, 0.5, Json()})}}).Write(),
              R"({"b":1,"a":["x\"",true,0.5,null]})");
}

TEST(Ciphers, KnownAnswers) {
    EXPECT_EQ(Ciphers::ToHex(Ciphers::Sha256("abc")),
              "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    for (const char* text : {"", "f", "fo", "foo", "foob"})
        EXPECT_EQ(Ciphers::FromBase64(Ciphers::ToBase64(text)), text);
    EXPECT_EQ(Ciphers::ToBase64("fo"), "Zm8=");
    EXPECT_EQ(Ciphers::FromBase64("-_8\n"), "\xFB\xFF");
    for (const char* bad : {"Z", "Zm9v!", "Zg==Zg", "===="}) EXPECT_FALSE(Ciphers::FromBase64(bad)) << bad;
    EXPECT_EQ(Ciphers::FromHex("0A1b"), "\x0A\x1B");
    for (const char* bad : {"0", "0g", "0x"}) EXPECT_FALSE(Ciphers::FromHex(bad)) << bad;
    EXPECT_NE(Ciphers::RandomBytes(16), Ciphers::RandomBytes(16));

    // The first block has the published answer of the cipher; its vector of zeros leaves the text as it is.
    auto hex = [](const char* text) { return *Ciphers::FromHex(text); };
    std::string rc2 =
        *Ciphers::EncryptRc2(std::string(8, 0), hex("88bca90e90875a7f0f79c384627bafb2"), std::string(8, 0));
    EXPECT_EQ(Ciphers::ToHex(rc2.substr(0, 8)), "2269552ab0f85ca6");
}

TEST(Ciphers, WrongKeysAndSizesAreTold) {
    std::string key(16, 'k'), vector(8, 'v');
    std::string text = "데이터 표";
    EXPECT_EQ(Ciphers::DecryptRc2(*Ciphers::EncryptRc2(text, key, vector), key, vector), text);
    std::string secret = *Ciphers::EncryptRc2(text, key, vector);
    EXPECT_FALSE(Ciphers::DecryptRc2(secret, std::string(16, 'x'), vector));
    EXPECT_FALSE(Ciphers::DecryptRc2(secret.substr(1), key, vector));
    EXPECT_FALSE(Ciphers::DecryptRc2(secret, "short", vector));
    EXPECT_FALSE(Ciphers::EncryptRc2(text, key, std::string(16, 'v')));
}

TEST(Random, StaysInRangeAndRepeats) {
    Random::SetSeed(7);
    std::set<int> seen;
    std::vector<int> first;
    for (int i = 0; i < 200; ++i) {
        first.push_back(Random::Range(-1, 2));
        seen.insert(first.back());
        float real = Random::Range(-5.f, 5.f);
        EXPECT_TRUE(real >= -5 && real <= 5);
    }
    EXPECT_EQ(seen, (std::set<int>{-1, 0, 1}));
    EXPECT_EQ(Random::Range(3, 3), 3);
    Random::SetSeed(7);
    EXPECT_EQ(Random::Range(-1, 2), first[0]);
}
