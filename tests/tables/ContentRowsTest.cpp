// The tables as text: no row stands in them twice, and scripts call things and people by the same names.
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/Localization.h"

#include <gtest/gtest.h>

#include <filesystem>

// When two changes add the same rows, a table has them twice, and a list of rewards then shows its things twice.
TEST(ContentRowsTest, NothingIsListedTwice) {
    enum ColumnOfDropItemInfo { ListOfItems, Group = 2, Item };
    enum ColumnOfDrops { Npc, Dropped = 2 };
    const std::map<std::string, std::vector<int>> thingsOfLists = {
        {"Harvolen_DropItemInfo", {ListOfItems, Group, Item}}, {"drops", {Npc, Dropped}}}; // what tells rows apart
    int rows = 0;
    for (const char* folder : {"content/tables", "server/world"})
        for (const auto& file : std::filesystem::directory_iterator(folder)) {
            if (file.path().extension() != ".txt") continue;
            const auto list = thingsOfLists.find(file.path().stem().string());
            std::set<std::string> seen;
            for (const std::string& line : SplitLines(*Files::Read(file.path().string()))) {
                if (line.empty() || line.starts_with(";")) continue;
                std::string thing = line;
                if (list != thingsOfLists.end()) {
                    const auto cells = Split(line, "\t");
                    thing.clear();
                    for (const int column : list->second) thing += cells[column] + "\t";
                }
                ++rows;
                EXPECT_TRUE(seen.insert(thing).second) << file.path() << ": " << line;
            }
        }
    EXPECT_GT(rows, 10000);
}

namespace {
// The thing or person that a script's command names: "order 아이템 NAME", "use NAME", "item NAME", "touch NAME" or
// "meet NAME".
struct Mention {
    std::string Name; // empty for other commands, and where the name is a parameter of the script
    bool IsThing = false;
};
Mention MentionIn(const List<std::string>& words) {
    Mention mention;
    if (words[0] == "order" && words.Has(2) && words[1] == "아이템")
        mention = {words[2], true};
    else if (words[0] == "use" || words[0] == "item")
        mention = {words[1], true};
    else if (words[0] == "touch" || words[0] == "meet")
        mention = {words[1], false};
    return Contains(mention.Name, "$") ? Mention() : mention;
}
} // namespace

// Many scripts run seldom. Somebody who renames a thing or a person learns here which scripts still use the old name.
TEST(ContentRowsTest, ScriptsCallThingsAndPeopleByTheirNames) {
    const auto namesOf = [](const char* table) {
        std::set<std::string> names;
        for (const std::string& line : SplitLines(*Files::Read(table)))
            if (const auto cells = Split(line, "\t"); cells.Has(1)) names.insert({cells[0], cells[1]});
        return names;
    };
    const std::set<std::string> things = namesOf("content/tables/Harvolen_ItemInfo.txt");
    const std::set<std::string> people = namesOf("content/tables/Harvolen_NPCInfo.txt");
    int named = 0;
    for (const auto& file : std::filesystem::recursive_directory_iterator("scripts/drive")) {
        if (file.path().extension() != ".drive") continue;
        const std::string path = file.path().string();
        List<Driver::Line> lines = Driver::ReadLines(*Files::Read(path), path);
        for (int i = 0; i < lines.Count(); ++i) {
            const List<std::string> words = lines[i].Words;
            // A script's parameters may be parts of the names in it.
            if (words[0] == "play" && words.Has(2)) {
                const List<std::string> given(words.begin() + 2, words.end());
                lines.AddRange(Driver::ReadLines(*Files::Read(words[1]), words[1], given));
            }
            const auto& [name, isThing] = MentionIn(words);
            if (name.empty()) continue;
            ++named;
            EXPECT_TRUE((isThing ? things : people).contains(name)) << lines[i].Source << ": " << name;
        }
    }
    EXPECT_GT(named, 500);
}

// Players read the names of the texts, while the server and scripts go by those in the table.
TEST(ContentRowsTest, PeopleAndMonstersAreCalledLikeTheirRows) {
    int named = 0;
    for (const std::string& line : SplitLines(*Files::Read("content/tables/Harvolen_NPCInfo.txt"))) {
        const auto cells = Split(line, "\t");
        if (line.starts_with(";") || !cells.Has(1)) continue;
        EXPECT_EQ(Localization::Translate("TextData.NPCInfo.Name." + cells[0]), cells[1]);
        ++named;
    }
    EXPECT_GT(named, 100);
}
