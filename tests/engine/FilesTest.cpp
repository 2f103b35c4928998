// The player's own files.
#include "engine/Files.h"
#include "TemporaryFolder.h"

#include <gtest/gtest.h>

// Points the pictures folder at a temporary one with three files of equal content, so only their
// endings decide: .png and .PNG count, .txt doesn't.
TEST(FilesTest, PicturesMayEndInCapitalLetters) {
    const TemporaryFolder folder;
    for (const char* name : {"/small.png", "/LARGE.PNG", "/none.txt"})
        Files::Write(folder.Path() + name, "of this test");
    setenv("XDG_PICTURES_DIR", folder.Path().c_str(), 1);
    EXPECT_EQ(Files::Pictures(9, [](std::string_view data) { return data == "of this test"; }).size(), 2u);
    unsetenv("XDG_PICTURES_DIR");
}
