#include "game/Localization.h"

#include "EngineTest.h"
#include "engine/Files.h"

#include <filesystem>
#include <sstream>

class LocalizationTest : public EngineTest {
protected:
    void TearDown() override {
        Localization::SetLanguage("Korean");
        Localization::Reset();
        EngineTest::TearDown();
    }
};

TEST_F(LocalizationTest, TheClientsOwnTextsAreThere) {
    EXPECT_EQ(Localization::Translate("UI.MAIN.ICON.INVEN"), "가방");
    EXPECT_EQ(Localization::Translate("TextData.ErrorMsg.Message.0"), "완료되었습니다.");
    EXPECT_EQ(Localization::Find("No.Such.Term"), nullptr);
    EXPECT_EQ(Localization::Translate("No.Such.Term"), "No.Such.Term");
}

TEST_F(LocalizationTest, SheetsReplaceTexts) {
    LanguageSource& source = Localization::Sources()[0];
    source.Import("Key,Korean,Japanese\r\nUI.MAIN.ICON.INVEN,배낭,鞄\r\n"
                  "Quoted,\"a, \"\"b\"\"\r\nc\",\rEmpty,,x\rShort\n,lost,lost");
    EXPECT_EQ(Localization::Translate("UI.MAIN.ICON.INVEN"), "배낭");
    EXPECT_EQ(Localization::Translate("UI.MAIN.ICON.SKILL"), "도술"); // not in the sheet
    EXPECT_EQ(Localization::Translate("Quoted"), "a, \"b\"\r\nc");
    ASSERT_NE(Localization::Find("Empty"), nullptr); // an empty text is a text
    EXPECT_EQ(*Localization::Find("Empty"), "");
    EXPECT_EQ(Localization::Find("Short"), nullptr);
    EXPECT_EQ(Localization::Find(""), nullptr);

    int changes = 0;
    int token = Localization::Changed.Add([&] { changes++; });
    Localization::SetLanguage("Japanese");
    Localization::SetLanguage("Japanese");
    Localization::Changed.Remove(token);
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(Localization::Translate("UI.MAIN.ICON.INVEN"), "鞄");
    EXPECT_EQ(Localization::Translate("UI.MAIN.ICON.SKILL"), "UI.MAIN.ICON.SKILL");
}

TEST_F(LocalizationTest, BrokenSheetsEnd) {
    LanguageSource source;
    const std::string bytes = "a\",\",\n\r;";
    for (int round = 0; round < 2000; round++) {
        std::string sheet;
        for (int i = Random::Range(0, 30); i > 0; i--) sheet += bytes[Random::Range(0, static_cast<int>(bytes.size()))];
        source.Import(sheet);
    }
    source.Import("K,L\nt,\"never closed");
    EXPECT_EQ(*source.Find("L", "t"), "never closed");
}

// A lost closing line would swallow all terms up to the next quote.
TEST(OwnTexts, EndWhereTheirLinesEnd) {
    for (const auto& file : std::filesystem::recursive_directory_iterator("content/texts")) {
        if (file.path().extension() != ".csv") continue;
        std::istringstream lines(*Files::Read(file.path().string()));
        bool isQuoted = false;
        int number = 0;
        for (std::string line; std::getline(lines, line);) {
            ++number;
            const size_t comma = line.find(',');
            const bool isTerm = comma != std::string::npos && line.substr(0, comma).find(' ') == std::string::npos &&
                                std::count(line.begin(), line.begin() + static_cast<ptrdiff_t>(comma), '.') >= 2;
            ASSERT_FALSE(isQuoted && isTerm) << file.path() << " line " << number;
            if (std::count(line.begin(), line.end(), '"') % 2 != 0) isQuoted = !isQuoted;
        }
        EXPECT_FALSE(isQuoted) << file.path();
    }
}
