// The client's readers find the cells of a table by their places, and give the places names. The server finds cells by
// the table's heading. Both must mean the same column.
#include "engine/Containers.h"
#include "engine/Files.h"
#include "engine/TextTools.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

namespace {
// A column's name without what the heading explains in brackets or after a comma: "price, in coins" becomes "price".
std::string PlainName(std::string name) {
    name.resize(std::min({name.find(" ("), name.find(", "), name.size()}));
    std::erase_if(name, [](char letter) { return !std::isalnum(static_cast<unsigned char>(letter)); });
    return ToLower(name);
}
List<std::string> HeadingOf(const std::string& table) {
    std::istringstream lines(Files::Read("content/tables/" + table + ".txt").value_or(""));
    for (std::string line; std::getline(lines, line);)
        if (const size_t tab = line.find('\t'); tab != line.npos && line.find(';') < tab) return Split(line, "\t");
    return {};
}
// The names in a list such as "{Index, Kind = 6, Bound}", by their places.
std::map<int, std::string> PlacesIn(const std::string& written) {
    static const std::regex remark("//[^\n]*"), entry(R"((\w+)(?: = (\d+))?)");
    const std::string list = std::regex_replace(written, remark, "");
    std::map<int, std::string> places;
    int place = -1;
    for (std::sregex_iterator one(list.begin(), list.end(), entry), end; one != end; ++one) {
        place = (*one)[2].matched ? std::stoi((*one)[2].str()) : place + 1;
        places[place] = (*one)[1].str();
    }
    return places;
}
} // namespace

TEST(Columns, HaveTheNamesOfTheirHeadings) {
    static const std::regex resource(R"re(TableResource \w+\(\s*"(\w+)"[^;]*&(\w+::\w+))re");
    static const std::regex columns(R"(enum Column \{([^}]*)\})");
    std::string others;
    int known = 0;
    for (const auto& file : std::filesystem::recursive_directory_iterator("src/tables")) {
        if (file.path().extension() != ".cpp") continue;
        const std::string source = Files::Read(file.path().string()).value();
        for (std::sregex_iterator table(source.begin(), source.end(), resource), end; table != end; ++table) {
            // The function that reads the table, up to its end.
            const size_t begin = source.find("\nbool " + (*table)[2].str() + "(");
            if (begin == source.npos) continue;
            const std::string reader = source.substr(begin, source.find("\n}", begin) - begin);
            std::smatch list;
            if (!std::regex_search(reader, list, columns)) continue;
            const List<std::string> heading = HeadingOf((*table)[1].str());
            for (const auto& [place, name] : PlacesIn(list[1].str())) {
                if (name == "End") continue; // the place after the last column
                known++;
                const std::string written = heading.Has(place) ? heading[place] : "";
                if (PlainName(written) != PlainName(name))
                    others += fmt::format("{} {}: {} is headed \"{}\"\n", (*table)[1].str(), place, name, written);
            }
        }
    }
    EXPECT_EQ(others, "");
    EXPECT_GT(known, 300);
}
