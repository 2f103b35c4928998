// Every term that the code names has its text.
#include "EngineTest.h"
#include "art/TitledRows.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "protocol/EnumNames.h"
#include "protocol/enums/Items.h"

#include <filesystem>

namespace {
namespace fs = std::filesystem;

// The terms that have texts.
class Terms {
public:
    Terms() {
        for (const auto& file : fs::directory_iterator("content/texts/ko"))
            for (const std::string& line : SplitLines(*Files::Read(file.path().string())))
                if (const std::string term = line.substr(0, line.find(',')); Localization::Find(term)) Add(term);
    }
    size_t Count() const { return ends.size(); }

    // Whether some words with dots between them are meant as a term: they begin like other terms, or end with a number
    // as "ClickBuy.120.45" does, before which a class puts its own name.
    bool IsTerm(const std::string& words) const {
        static const std::string preference = "ItemSujib.Filter.Tab{}.SujibList{}"; // only looks like a term
        const bool isNumbered = std::isdigit(static_cast<uint8_t>(words.back()));
        return words != preference && (isNumbered || firstWords.contains(words.substr(0, words.find('.'))));
    }
    // What follows a "{}" is only known in the game, and so is what the code adds if the term goes on. Then some text
    // must begin like the term.
    bool HasText(const std::string& term, bool goesOn) const {
        const std::string start = term.substr(0, term.find('{'));
        const bool isWhole = start == term && !goesOn && !term.ends_with('.') && !term.ends_with('_');
        if (isWhole) return ends.contains(term);
        const auto next = ends.lower_bound(start);
        return next != ends.end() && next->starts_with(start);
    }

private:
    void Add(const std::string& term) {
        ends.insert(term);
        if (Contains(term, ".")) firstWords.insert(term.substr(0, term.find('.')));
        for (size_t dot = term.find('.'); dot != term.npos; dot = term.find('.', dot + 1))
            ends.insert(term.substr(dot + 1));
    }
    std::set<std::string> ends; // each term, and also its rest after each dot, as a class may name only that rest
    std::set<std::string> firstWords;
};
} // namespace

// The words with dots between them that stand in quotes in a source file, each with whether the code adds something.
static std::vector<std::pair<std::string, bool>> DottedWordsIn(const std::string& code) {
    std::vector<std::pair<std::string, bool>> found;
    for (size_t quote = code.find('"'); quote != code.npos; quote = code.find('"', quote + 1)) {
        size_t end = quote + 1;
        while (std::isalnum(static_cast<uint8_t>(code[end])) || Contains("._{}", code.substr(end, 1))) end++;
        const std::string words = code.substr(quote + 1, end - quote - 1);
        if (code[end] != '"' || !std::isalpha(static_cast<uint8_t>(words[0])) || !Contains(words, ".")) continue;
        const size_t next = code.find_first_not_of(") \n", end + 1);
        found.emplace_back(words, next != code.npos && code[next] == '+');
    }
    return found;
}

TEST(TermsTest, EveryTermOfTheCodeHasItsText) {
    const Terms terms;
    ASSERT_GT(terms.Count(), 5000u);
    for (const auto& file : fs::recursive_directory_iterator("src")) {
        const std::string path = file.path().string();
        if (file.path().extension() != ".cpp" || Contains(path, "/engine/")) continue;
        for (const auto& [words, goesOn] : DottedWordsIn(*Files::Read(path)))
            if (terms.IsTerm(words)) {
                EXPECT_TRUE(terms.HasText(words, goesOn)) << path << ": " << words;
            }
    }
}

// Terms that end with the number of a map.
TEST(TermsTest, EveryMapHasItsName) {
    for (const auto& file : fs::directory_iterator("content/packs/map_info")) {
        const int map = std::stoi(file.path().stem().string().substr(std::string_view("MapInfo_").size()));
        EXPECT_TRUE(Localization::Find(fmt::format("UI.WORLDMAP.MAPNAME.{}", map))) << map;
    }
}

// Terms that end with a number of a table, such as the name of a further tab or colour.
TEST(TermsTest, WhatTablesNumberHasItsName) {
    struct Numbered {
        const char *Table, *Term;
        std::vector<const char*> Columns; // whose numbers end the term, with dots between them
        int First = 0;                    // lower numbers in the first column have no text
    };
    const Numbered all[]{{"Awakening", "UI.Awake.HighTabName_", {"awakening"}},
                         {"EmblemInfo", "UI.EMBLEM.SHAPE.", {"shape"}},
                         {"EmblemInfo", "UI.EMBLEM.SLOT.TYPE.", {"shape"}},
                         {"Gem", "UI.Gem.Color.", {"colour"}},
                         {"GemSet", "UI.Gem.EquipPage.", {"page"}, 1},
                         {"GemSet", "UI.Gem.GradeSet.", {"rank"}},
                         {"MonsterDogamList", "UI.MonsterDogamList.MainTab.", {"tab"}},
                         {"RecordBook", "UI.RECORD_BOOK.ALL_PIECE.", {"; index"}},
                         {"RecordBook", "UI.RECORD_BOOK.REWARD.TITLE.", {"kind"}},
                         {"RecordPiece", "UI.RECORD_BOOK.PIECE.MATERIAL.NAME.", {"; index"}},
                         {"RecordPiece", "UI.RECORD_BOOK.PIECE.Story.", {"record", "; index"}},
                         {"RelicsList", "UI.Relics.MainTab.", {"tab"}},
                         {"SeasonMonsterDogam", "UI.SeasonMonsterDogamList.SubTab.", {"season", "group tab"}, 1},
                         {"SoulFireInfo", "UI.SoulFire.MainTabName_", {"group"}},
                         {"SoulFireInfo", "UI.SoulFire.StatTitle_", {"group"}},
                         {"SuJibInfo", "UI.ItemBook.SeasonMaintab.", {"tab"}, 1},
                         {"SuJibInfo", "UI.Sujib.Subtab.", {"tab", "class"}},
                         {"ZodiacStoneinfo", "UI.ZodiacStone.Gaho.", {"animal"}}};
    for (const Numbered& one : all)
        for (const TitledRow& row : RowsOf(one.Table)) {
            List<std::string> numbers;
            for (const char* column : one.Columns) numbers.Add(row[column]);
            if (std::stoi(numbers[0]) < one.First) continue;
            const std::string term = one.Term + Join(numbers, ".");
            EXPECT_TRUE(Localization::Find(term)) << term;
        }
    for (const TitledRow& relic : RowsOf("RelicsList")) {
        const int region = std::stoi(relic["region"]); // its tab, and its place there
        EXPECT_TRUE(Localization::Find(fmt::format("UI.Relics.MainTab.{}.SubTab.{}", region / 10, region % 10)))
            << region;
    }
}

TEST(TermsTest, EachKindOfItemsHasItsName) {
    for (const TitledRow& item : RowsOf("ItemInfo")) {
        const std::string kind = EnumName(ItemDetailType{std::stoi(item["kind"])});
        EXPECT_TRUE(Localization::Find("Data.Item.DetailType." + kind)) << item["name"] << ": " << kind;
    }
}
