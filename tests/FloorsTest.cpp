// The folders of src/ are like the floors of a house. A file may only include its own floor and those below, so that
// the lower ones can be understood, built and tested without the upper ones.
#include "engine/Files.h"

#include <gtest/gtest.h>

#include <filesystem>

static const std::vector<std::set<std::string>> floors = {
    {"engine"}, {"art"},      {"protocol", "net"},           {"tables", "game", "requests", "map", "world"},
    {"ui"},     {"handlers"}, {"boot", "tools", "main.cpp"},
};

static size_t FloorOf(const std::string& folder) {
    const auto found = std::ranges::find_if(floors, [&](const auto& floor) { return floor.contains(folder); });
    EXPECT_NE(found, floors.end()) << "src/" << folder << " stands on no floor";
    return static_cast<size_t>(found - floors.begin());
}

TEST(Floors, IncludeNothingFromAbove) {
    std::string reachingUp;
    for (const auto& file : std::filesystem::recursive_directory_iterator("src")) {
        if (!file.is_regular_file()) continue;
        const std::string path = file.path().lexically_relative("src").generic_string();
        const size_t floor = FloorOf(path.substr(0, path.find('/')));
        std::istringstream lines(Files::Read(file.path().string()).value());
        constexpr std::string_view include = "#include \"";
        for (std::string line; std::getline(lines, line);)
            if (line.starts_with(include) &&
                FloorOf(line.substr(include.size(), line.find('/') - include.size())) > floor)
                reachingUp += path + ": " + line + "\n";
    }
    EXPECT_EQ(reachingUp, "");
}
