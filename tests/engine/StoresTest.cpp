// Preferences that stay on the disk.
#include "EngineTest.h"
#include "TemporaryFolder.h"
#include "engine/Files.h"
#include "engine/Preferences.h"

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
    ASSERT_TRUE(store.SaveNow());

    KeyValueStore read;
    read.Open(path);
    EXPECT_EQ(read.GetInt("count"), -7);
    EXPECT_EQ(read.GetText("name"), "가\"\uFFFD");
    EXPECT_FALSE(read.Has("gone"));
    EXPECT_EQ(read.GetInt("gone", 5), 5);
    EXPECT_EQ(read.GetInt("name", 5), 5);
}

TEST_F(Stores, NobodyElseMayReadTheFile) {
    store.Open(path);
    store.SetInt("count", 1);
    ASSERT_TRUE(store.SaveNow());
    struct stat file, parent;
    ASSERT_EQ(stat(path.c_str(), &file), 0);
    ASSERT_EQ(stat((folder.Path() + "/kept").c_str(), &parent), 0);
    EXPECT_EQ(file.st_mode & 0777, 0600u);
    EXPECT_EQ(parent.st_mode & 0777, 0700u);
}

TEST_F(Stores, DamagedAndUnwritableFilesAreReported) {
    ASSERT_TRUE(Files::Write(path, "{\"count\": 1"));
    store.Open(path);
    EXPECT_FALSE(store.Has("count"));
    EXPECT_TRUE(HasLogged("damaged"));
    store.Open(path + "/below/a/file.json");
    store.SetInt("count", 1);
    EXPECT_FALSE(store.SaveNow());
    EXPECT_TRUE(HasLogged("can't be written"));
}
