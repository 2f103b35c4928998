// Every term that the code names has its text.
#include "EngineTest.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/Localization.h"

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
