// Texts of the game in each language, and the sheets that they come from.
#include "game/Localization.h"
#include "game/texts/TimeTexts.h"

#include "EngineTest.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "engine/template/LayoutWords.h"
#include "protocol/EnumNames.h"
#include "protocol/enums/Settings.h"

#include <filesystem>
#include <regex>

class LocalizationTest : public EngineTest {
protected:
    void TearDown() override {
        Localization::SetLanguage("Korean");
        Localization::Reset();
        EngineTest::TearDown();
    }
    static LanguageSource& Korean() { return Localization::Sources()[0]; }
    static LanguageSource& Japanese() { return Localization::Sources()[1]; }
    // The languages that the Korean texts are translated to.
    static std::span<const Localization::OwnLanguage> Translations() { return Localization::Languages().subspan(1); }

    static std::string FolderOf(const Localization::OwnLanguage& language) {
        return Localization::Folder + "/" + language.Folder;
    }

    // A row of the client's own sheets, read by itself. What a sheet has for it is in the column "Text". "Rest" is a
    // column too many, as the row "UI.HELLO,Hello, friend" has it, whose text isn't quoted.
    struct SheetRow {
        std::string Sheet;
        LanguageSource Columns;
    };
    static std::vector<SheetRow> RowsOf(const Localization::OwnLanguage& language) {
        std::vector<SheetRow> rows;
        for (const auto& file : std::filesystem::directory_iterator(FolderOf(language))) {
            bool isQuoted = false; // then the text goes on in the next line
            std::string row;
            List<std::string> lines = SplitLines(*Files::Read(file.path().string()));
            lines.RemoveAt(0); // the heading
            for (const std::string& line : lines) {
                row += line + "\n";
                if (std::count(line.begin(), line.end(), '"') % 2 != 0) isQuoted = !isQuoted;
                if (isQuoted) continue;
                rows.push_back({file.path().filename().string(), {}});
                rows.back().Columns.Import("Key,Text,Rest\n" + std::exchange(row, ""));
            }
        }
        return rows;
    }
};

TEST_F(LocalizationTest, TheClientsOwnTextsAreThere) {
    EXPECT_EQ(Localization::Translate("UI.MAIN.ICON.INVEN"), "가방");
    EXPECT_EQ(Localization::Translate("TextData.ErrorMsg.Message.0"), "완료되었습니다.");
    EXPECT_EQ(Localization::Find("No.Such.Term"), nullptr);
    EXPECT_EQ(Localization::Translate("No.Such.Term"), "No.Such.Term");
}

// A text without its closing quote would swallow the rows after it.
TEST_F(LocalizationTest, QuotedTextsEnd) {
    const std::regex begins(R"(^(\w+(\.[\w.]+)+),)");
    for (const auto& file : std::filesystem::directory_iterator("content/texts/ko"))
        for (const std::string& line : SplitLines(*Files::Read(file.path().string()))) {
            std::smatch found;
            if (!std::regex_search(line, found, begins)) continue;
            EXPECT_TRUE(Localization::Find(found[1].str())) << file.path() << ": " << found[1];
        }
}

// A row that got between the lines of another one becomes a part of that row's key, and nobody finds it. Japanese shows
// it by its own letters.
TEST_F(LocalizationTest, KeysOfJapaneseTextsAreKorean) {
    const std::regex kana("\xE3[\x81-\x83]");
    for (const auto& file : std::filesystem::directory_iterator("content/texts/ja")) {
        LanguageSource texts;
        texts.Import(*Files::Read(file.path().string()));
        for (const std::string& key : texts.Terms("Japanese"))
            EXPECT_FALSE(std::regex_search(key, kana)) << file.path() << ": " << key;
    }
}

// A key or text that has a comma but no quotes ends at the comma, and the rest becomes a column too many.
TEST_F(LocalizationTest, TextsWithCommasAreQuoted) {
    for (const Localization::OwnLanguage& language : Localization::Languages())
        for (const SheetRow& row : RowsOf(language))
            for (const std::string& key : row.Columns.Terms("Rest")) ADD_FAILURE() << row.Sheet << ": " << key;
}

// Of two texts with the same key the game would show only the first.
TEST_F(LocalizationTest, EachKeyStandsOnce) {
    for (const Localization::OwnLanguage& language : Localization::Languages()) {
        std::map<std::string, std::string> sheets; // by the keys in them
        for (const SheetRow& row : RowsOf(language))
            for (const std::string& key : row.Columns.Terms("Text")) {
                const auto [before, isNew] = sheets.emplace(key, row.Sheet);
                EXPECT_TRUE(isNew) << key << ": " << before->second << ", " << row.Sheet;
            }
        EXPECT_GT(sheets.size(), 3000u) << language.Name;
    }
}

TEST_F(LocalizationTest, SheetsReplaceTexts) {
    Korean().Import("Key,Korean,Japanese\r\nUI.MAIN.ICON.INVEN,배낭,鞄\r\n"
                    "Quoted,\"a, \"\"b\"\"\r\nc\",\rEmpty,,x\rShort\n,lost,lost");
    EXPECT_EQ(Localization::Translate("UI.MAIN.ICON.INVEN"), "배낭");
    EXPECT_EQ(Localization::Translate("UI.MAIN.ICON.SKILL"), "도술"); // not in the sheet
    EXPECT_EQ(Localization::Translate("Quoted"), "a, \"b\"\r\nc");
    ASSERT_NE(Localization::Find("Empty"), nullptr); // an empty text counts as a text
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
    EXPECT_EQ(Localization::Translate("Quoted"), "a, \"b\"\r\nc"); // the Korean text, as there is no Japanese one
}

TEST_F(LocalizationTest, ATextCanBeThatOfAnotherTerm) {
    Korean().Import("Key,Korean\nA.Bag,보따리\nA.Same,=A.Bag\nA.Itself,=A.Itself\nA.Sum,=3\n");
    EXPECT_EQ(Localization::Translate("A.Same"), "보따리");
    EXPECT_EQ(Localization::Translate("A.Itself"), "=A.Itself");
    EXPECT_EQ(Localization::Translate("A.Sum"), "=3");
    Localization::SetLanguage("Japanese");
    Japanese().Import("Korean,Japanese\n보따리,包み\n");
    EXPECT_EQ(Localization::Translate("A.Same"), "包み");
}

TEST_F(LocalizationTest, AnotherLanguageFallsBackToKorean) {
    Localization::SetLanguage("Japanese");
    Korean().Import("Key,Korean\nA.Bag,보따리\nA.Step,보따리 7개\nA.Other,낯선 글\nA.Day,보따리\n");
    Japanese().Import("Korean,Japanese\n보따리,包み\n보따리 #개,包み#個\nA.Day,日\n낯선 글,\n");
    const std::pair<const char*, const char*> terms[]{{"A.Bag", "包み"},      // translated by its Korean text
                                                      {"A.Day", "日"},        // its own key goes before its text
                                                      {"A.Step", "包み7個"},  // by a row with # for any number
                                                      {"A.Other", "낯선 글"}, // not translated, so it's Korean
                                                      {"No.Such", "No.Such"}};
    for (const auto& [term, text] : terms) EXPECT_EQ(Localization::Translate(term), text);
    EXPECT_EQ(Localization::Say("보따리 12개"), "包み12個");
    EXPECT_EQ(Localization::Say("아무도 모르는 글"), "아무도 모르는 글");

    List<std::string> lacking;
    const int token = Localization::Untranslated.Add([&](std::string_view text) { lacking.Add(std::string(text)); });
    for (const char* text : {"보따리", "낯선 글", "Latin"}) Localization::Say(text);
    Localization::Untranslated.Remove(token);
    EXPECT_EQ(lacking, (List<std::string>{"낯선 글"}));

    Localization::SetLanguage("Korean");
    EXPECT_EQ(Localization::Say("보따리"), "보따리");
}

TEST_F(LocalizationTest, DaysHaveTheNamesOfTheLanguage) {
    const DateTime afternoon(2024, 3, 5, 15, 0, 0);
    EXPECT_EQ(WrittenDate(afternoon, "M dddd tt"), "3 화요일 오후");
    Localization::SetLanguage("Japanese");
    EXPECT_EQ(WrittenDate(afternoon, "M dddd tt"), "3 火曜日 午後");
}

TEST_F(LocalizationTest, TheChoiceIsKept) {
    for (const Localization::OwnLanguage& next : Translations()) {
        EXPECT_EQ(Localization::Next(), next.Name);
        Localization::Choose(next.Name);
    }
    EXPECT_EQ(Localization::Next(), "Korean"); // after the last language comes the first one
    Localization::SetLanguage("Korean");
    Localization::TakeUpChoice();
    EXPECT_EQ(Localization::Language(), Translations().back().Name);
}

// Marks that the code or a label looks for in a text must be the same in every language.
TEST_F(LocalizationTest, TranslationsKeepTheirMarks) {
    static const std::regex mark(
        R"(<[A-Za-z]+=%d|</?[A-Za-z]\w*[^<>=]*>|<color=[^>]*>|<size=[^>]*>|\[\w+\]|[#$@^%|{}*]| < \w+>| {4})");
    auto marksIn = [](const std::string& text) {
        std::multiset<std::string> marks;
        for (auto at = std::sregex_iterator(text.begin(), text.end(), mark); at != std::sregex_iterator(); ++at)
            marks.insert(at->str());
        return marks;
    };
    for (const Localization::OwnLanguage& language : Translations()) {
        int count = 0;
        for (const auto& file : std::filesystem::directory_iterator(FolderOf(language))) {
            LanguageSource texts;
            texts.Import(*Files::Read(file.path().string()));
            for (const std::string& term : texts.Terms(language.Name)) {
                const std::string* korean = Localization::Find(term); // the key is a term, or the Korean text itself
                EXPECT_EQ(marksIn(*texts.Find(language.Name, term)), marksIn(korean ? *korean : term))
                    << file.path() << term;
                ++count;
            }
        }
        EXPECT_GT(count, 200) << language.Name;
    }
}

// Texts and layouts only name terms that have a text of their own: "=UI.GRADE.Hero". Players would see the name of a
// further term.
TEST_F(LocalizationTest, NamedTermsHaveTexts) {
    EXPECT_EQ(LayoutWords::Say("=UI.MAPAE.GRADE.Hero"), Localization::Translate("UI.GRADE.Hero"));
    static const std::regex named(R"re([,|"]=([A-Z]\w*\.[\w.]+)(?![\w.{]))re"); // those with a mark end in the game
    int count = 0;
    for (const char* folder : {"content/texts/ko", "content/layout"})
        for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
            if (!file.is_regular_file()) continue;
            const std::string text = *Files::Read(file.path().string());
            for (std::sregex_iterator at(text.begin(), text.end(), named), end; at != end; ++at) {
                const std::string* meant = Korean().Find("Korean", (*at)[1].str());
                EXPECT_TRUE(meant && !meant->starts_with('=')) << file.path() << ": " << (*at)[1];
                ++count;
            }
        }
    EXPECT_GT(count, 150);
    for (const auto kind : BattleTargets)
        EXPECT_TRUE(Localization::Find("UI.SETTING.TARGET." + EnumName(kind))) << EnumName(kind);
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
