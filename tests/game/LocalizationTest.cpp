#include "game/Localization.h"

#include "EngineTest.h"
#include "engine/Files.h"
#include "engine/TextTools.h"

#include <filesystem>
#include <regex>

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

// A text without its closing quote would swallow those behind it; one with a comma and no quotes would end there.
TEST_F(LocalizationTest, TextsAreQuotedWhereTheyMust) {
    const std::regex begins(R"(^(\w+(\.[\w.]+)+),)"), isCut(R"(^[^,]+,[^",][^,]*,)");
    for (const auto& file : std::filesystem::directory_iterator("content/texts/ko"))
        for (const std::string& line : SplitLines(*Files::Read(file.path().string()))) {
            std::smatch found;
            if (!std::regex_search(line, found, begins)) continue;
            EXPECT_TRUE(Localization::Find(found[1].str())) << file.path() << ": " << found[1];
            EXPECT_FALSE(std::regex_search(line, isCut)) << file.path() << ": " << line;
        }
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
