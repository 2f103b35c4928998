// Preferences that stay on the disk.
#include "EngineTest.h"
#include "TemporaryFolder.h"
#include "engine/Files.h"
#include "engine/Preferences.h"

#include <csignal>

#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

// Writes stores to files in a temporary folder and reads them back, mostly through a second store,
// so that values come from the disk and not from memory. Several stores on one path play clients
// that share a file: a save adds a client's own changes to what the file holds by then. The shared
// stores have to be opened by OpenStores before use, and write their changes while frames pass,
// without SaveNow.
class Stores : public EngineTest {
protected:
    KeyValueStore store;
    TemporaryFolder folder;
    std::string path = folder.Path() + "/kept/values.json";
};

TEST_F(Stores, ValuesComeBackFromTheFile) {
    store.Open(path);
    store.SetInt("count", -7);
    // The last byte is no valid UTF-8, so it comes back as the replacement character U+FFFD, while
    // the quote survives being escaped.
    store.SetText("name", "가\"\xFF");
    store.SetInt("gone", 1);
    store.Delete("gone");
    ASSERT_TRUE(store.SaveNow());

    KeyValueStore read;
    read.Open(path);
    EXPECT_EQ(read.GetInt("count"), -7);
    EXPECT_EQ(read.GetText("name"), "가\"\uFFFD");
    EXPECT_FALSE(read.Has("gone"));
    EXPECT_EQ(read.GetInt("gone", 5), 5);
    // The key exists but holds a text that is no number, so the fallback is given as for a missing
    // key.
    EXPECT_EQ(read.GetInt("name", 5), 5);
}

TEST_F(Stores, WhatHasChangedOutlastsACrash) {
    OpenStores(folder.Path());
    Preferences().SetInt("volume", 80);
    SecureStore().SetText("token", "a.b.c");
    Pass(0.1);
    SecureStore().Delete("token");
    Pass(0.1);
    store.Open(folder.Path() + "/preferences.json");
    EXPECT_EQ(store.GetInt("volume"), 80);
    store.Open(folder.Path() + "/secrets.json");
    EXPECT_FALSE(store.Has("token"));

    // What can't be written isn't tried again in each frame, but with the next change.
    Preferences().Open(folder.Path() + "/secrets.json/below.json");
    // The path leads below secrets.json, which is a file and not a folder, so the save fails in
    // both rounds.
    for (const int volume : {60, 40}) {
        Logged.Clear();
        Preferences().SetInt("volume", volume);
        Pass(1);
        EXPECT_EQ(Logged.Count(), 1);
    }
}

TEST_F(Stores, WhatOneClientStoresOutlivesTheOther) {
    store.Open(path);
    store.SetInt("both", 1);
    store.SetInt("given up", 1);
    ASSERT_TRUE(store.SaveNow());
    KeyValueStore other;
    other.Open(path);
    store.SetText("stones", "1,2,3");
    store.SetInt("both", 2);
    store.Delete("given up");
    ASSERT_TRUE(store.SaveNow());
    // This client opened the file before the changes above and still knows the old values. Its
    // save may only add the volume: writing all it knows would bring back "given up", set "both"
    // to 1 again and lose the stones.
    other.SetInt("volume", 80);
    ASSERT_TRUE(other.SaveNow());

    KeyValueStore read;
    read.Open(path);
    EXPECT_EQ(read.GetText("stones"), "1,2,3");
    EXPECT_EQ(read.GetInt("both"), 2);
    EXPECT_FALSE(read.Has("given up"));
    EXPECT_EQ(read.GetInt("volume"), 80);

    // One of them still knows all values if the file is damaged meanwhile.
    ASSERT_TRUE(Files::Write(path, ""));
    store.SetInt("both", 3);
    ASSERT_TRUE(store.SaveNow());
    read.Open(path);
    EXPECT_EQ(read.GetText("stones"), "1,2,3");
}

TEST_F(Stores, AClientThatIsKilledWhileItWritesLeavesTheFileWhole) {
    store.Open(path);
    for (int round = 1; round <= 10; ++round) {
        const pid_t other = fork();
        ASSERT_GE(other, 0);
        if (other == 0) {
            KeyValueStore its;
            its.Open(path);
            // The child never leaves this loop and ends only by the signal. It goes on from the
            // number in the file, and the long text makes each write larger, so that the signal
            // has a better chance to come in the middle of one.
            for (int i = its.GetInt("first") + 1;; ++i) {
                its.SetInt("first", i);
                its.SetText("last", std::string(2000, 'x') + std::to_string(i));
                its.SaveNow();
            }
        }
        for (int i = 0; i < 5; ++i) {
            // The last value of each round is 10 * round + 4, so after round 3 the file must hold
            // 34, whatever the child wrote in between.
            store.SetInt("own", 10 * round + i);
            ASSERT_TRUE(store.SaveNow());
        }
        kill(other, SIGKILL);
        // Waiting makes sure that the child is gone before the file is read, and leaves no zombie
        // behind.
        waitpid(other, nullptr, 0);
        KeyValueStore read;
        read.Open(path);
        EXPECT_EQ(read.GetInt("own"), 10 * round + 4);
        // The child may be killed before its first save. Once its values are there, both must come
        // from the same save, so the number at the end of the text has to match.
        if (read.Has("first")) {
            EXPECT_EQ(read.GetText("last"), std::string(2000, 'x') + std::to_string(read.GetInt("first")));
        }
    }
    EXPECT_FALSE(HasLogged("damaged"));
}

TEST_F(Stores, NobodyElseMayReadTheFile) {
    store.Open(path);
    store.SetInt("count", 1);
    ASSERT_TRUE(store.SaveNow());
    struct stat file, parent;
    ASSERT_EQ(stat(path.c_str(), &file), 0);
    ASSERT_EQ(stat((folder.Path() + "/kept").c_str(), &parent), 0);
    // Only the owner may read and write the file, and only the owner may enter the folder, which
    // the store made itself.
    EXPECT_EQ(file.st_mode & 0777, 0600u);
    EXPECT_EQ(parent.st_mode & 0777, 0700u);
}

TEST_F(Stores, DamagedAndUnwritableFilesAreReported) {
    // The closing brace is missing, so the text can't be parsed, and not even the count in it is
    // taken over.
    constexpr const char* Damaged = "{\"count\": 1";
    ASSERT_TRUE(Files::Write(path, Damaged));
    store.Open(path);
    EXPECT_FALSE(store.Has("count"));
    EXPECT_TRUE(HasLogged("damaged"));
    store.SetInt("count", 2);
    ASSERT_TRUE(store.SaveNow());
    // The broken text is kept beside the new file rather than lost when the store writes again.
    EXPECT_EQ(Files::Read(path + ".damaged"), Damaged);
    store.Open(path);
    EXPECT_EQ(store.GetInt("count"), 2);
    // A file stands where this path needs a folder, so the save has to fail.
    store.Open(path + "/below/a/file.json");
    store.SetInt("count", 1);
    EXPECT_FALSE(store.SaveNow());
    EXPECT_TRUE(HasLogged("can't be written"));
}
