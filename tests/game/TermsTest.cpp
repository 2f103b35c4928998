// Every term that the code names has its text.
#include "EngineTest.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/Localization.h"

#include <filesystem>

namespace {
namespace fs = std::filesystem;

struct Terms {
    std::set<std::string> Ends; // each term, and also its rest after each dot, as a class may name only that rest
    std::set<std::string> FirstWords;

    Terms() {
        for (const auto& file : fs::directory_iterator("content/texts/ko"))
            for (const std::string& line : SplitLines(*Files::Read(file.path().string())))
                if (const std::string term = line.substr(0, line.find(',')); Localization::Find(term)) Add(term);
    }
    void Add(const std::string& term) {
        Ends.insert(term);
        if (Contains(term, ".")) FirstWords.insert(term.substr(0, term.find('.')));
        for (size_t dot = term.find('.'); dot != term.npos; dot = term.find('.', dot + 1))
            Ends.insert(term.substr(dot + 1));
    }
    bool HasBeginning(const std::string& start) const {
        const auto next = Ends.lower_bound(start);
        return next != Ends.end() && next->starts_with(start);
    }
};
} // namespace

// The terms that stand in quotes in a source file, each with whether the code adds something to it.
static std::vector<std::pair<std::string, bool>> TermsIn(const std::string& code) {
    std::vector<std::pair<std::string, bool>> terms;
    for (size_t quote = code.find('"'); quote != code.npos; quote = code.find('"', quote + 1)) {
        size_t end = quote + 1;
        while (std::isalnum(static_cast<uint8_t>(code[end])) || Contains("._{}", code.substr(end, 1))) end++;
        const std::string term = code.substr(quote + 1, end - quote - 1);
        if (code[end] != '"' || !std::isalpha(static_cast<uint8_t>(term[0])) || !Contains(term, ".")) continue;
        const size_t next = code.find_first_not_of(") \n", end + 1);
        terms.emplace_back(term, next != code.npos && code[next] == '+');
    }
    return terms;
}

TEST(TermsTest, EveryTermOfTheCodeHasItsText) {
    // The name of a preference, not of a text.
    static const std::set<std::string> preferences = {"ItemSujib.Filter.Tab{}.SujibList{}"};
    const Terms terms;
    ASSERT_GT(terms.Ends.size(), 5000u);
    for (const auto& file : fs::recursive_directory_iterator("src")) {
        const std::string path = file.path().string();
        if (file.path().extension() != ".cpp" || Contains(path, "/engine/")) continue;
        for (const auto& [term, goesOn] : TermsIn(*Files::Read(path))) {
            // As "ClickBuy.120.45", before which a class puts its own name.
            const bool isNumbered = std::isdigit(static_cast<uint8_t>(term.back()));
            if (!terms.FirstWords.contains(term.substr(0, term.find('.'))) && !isNumbered) continue;
            if (preferences.contains(term)) continue;
            // What follows a "{}" or a "+" is only known in the game, so some text must begin like the term.
            const std::string start = term.substr(0, term.find('{'));
            const bool isWhole = start == term && !goesOn && !term.ends_with('.') && !term.ends_with('_');
            EXPECT_TRUE(isWhole ? terms.Ends.contains(term) : terms.HasBeginning(start)) << path << ": " << term;
        }
    }
}

// Terms that end with the number of a map.
TEST(TermsTest, EveryMapHasItsName) {
    for (const auto& file : fs::directory_iterator("content/packs/map_info")) {
        const int map = std::stoi(file.path().stem().string().substr(std::string_view("MapInfo_").size()));
        EXPECT_TRUE(Localization::Find(fmt::format("UI.WORLDMAP.MAPNAME.{}", map))) << map;
        EXPECT_TRUE(Localization::Find(fmt::format("UI.LOCALMAP.NAME.{}.0", map))) << map;
    }
}
