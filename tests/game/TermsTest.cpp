// Every term that the code names has its text.
#include "EngineTest.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/Localization.h"

#include <filesystem>
#include <regex>

namespace {
namespace fs = std::filesystem;

struct Terms {
    std::set<std::string> Ends; // all terms, and what stands behind each dot, as a class may name only that
    std::set<std::string> FirstWords;

    Terms() {
        const std::regex term(R"((?:^|\n)(\w+(?:\.[^,\n"]+)?),)");
        for (const auto& file : fs::directory_iterator("content/texts/ko")) {
            const std::string text = *Files::Read(file.path().string());
            for (std::sregex_iterator at(text.begin(), text.end(), term), end; at != end; ++at) Add((*at)[1]);
        }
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

TEST(TermsTest, EveryTermOfTheCodeHasItsText) {
    static const std::set<std::string> preferences = {"ItemSujib.Filter.Tab{}.SujibList{}"};
    const Terms terms;
    ASSERT_GT(terms.Ends.size(), 5000u);
    // What follows a "{}" or a "+" is only known in the game, so some text must begin like the term.
    const std::regex literal(R"re("([A-Za-z]\w*(?:\.[\w{}]+)+[._]?)"(\)?\s*\+)?)re"), placed(R"(\.\d+\.\d+$)");
    for (const auto& file : fs::recursive_directory_iterator("src")) {
        const std::string path = file.path().string();
        if (file.path().extension() != ".cpp" || Contains(path, "/engine/")) continue;
        const std::string code = *Files::Read(path);
        for (std::sregex_iterator at(code.begin(), code.end(), literal), end; at != end; ++at) {
            const std::string term = (*at)[1];
            const bool isTerm =
                terms.FirstWords.contains(term.substr(0, term.find('.'))) || std::regex_search(term, placed);
            if (!isTerm || preferences.contains(term)) continue;
            const std::string start = term.substr(0, term.find('{'));
            const bool isWhole = start == term && !(*at)[2].matched && !term.ends_with('.') && !term.ends_with('_');
            EXPECT_TRUE(isWhole ? terms.Ends.contains(term) : terms.HasBeginning(start)) << path << ": " << term;
        }
    }
}

// Terms that end with the number of a map.
TEST(TermsTest, EveryMapHasItsName) {
    for (const auto& file : fs::directory_iterator("content/packs/map_info")) {
        const int map = std::stoi(file.path().stem().string().substr(8));
        EXPECT_TRUE(Localization::Find(fmt::format("UI.WORLDMAP.MAPNAME.{}", map))) << map;
        EXPECT_TRUE(Localization::Find(fmt::format("UI.LOCALMAP.NAME.{}.0", map))) << map;
    }
}
