// What translators get to do.
#include "tools/UntranslatedTexts.h"

#include "EngineTest.h"
#include "TemporaryFolder.h"
#include "engine/Files.h"

// Checks that a Korean sentence in a source of the server is listed for translation even when
// another string and a number stand before it in the same braces.
class UntranslatedTextsTest : public EngineTest {};

TEST_F(UntranslatedTextsTest, HaveSentencesOfTheServerWhateverStandsBeforeThem) {
    const TemporaryFolder folder;
    const std::string content = folder.Path() + "/content", missing = folder.Path() + "/missing.csv";
    std::filesystem::create_directory(content);
    // Only the second string is expected in the list; the single word 은하수 isn't counted.
    Files::Write(folder.Path() + "/server/Guests.cpp", R"(Guest Galaxy{"은하수", 34, "아무도 옮기지 않은 말"};)");
    EXPECT_EQ(UntranslatedTexts::Write(content, "Japanese", missing), 1);
    EXPECT_EQ(Files::Read(missing), "Korean,Japanese\n아무도 옮기지 않은 말,\n");
}
