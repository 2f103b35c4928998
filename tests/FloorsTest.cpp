// The folders of src/ are floors, from the ground up. A file includes its own floor and those below, so that what
// stands low can be understood, built and tested without what stands on it.
#include "engine/Files.h"

#include <gtest/gtest.h>

#include <filesystem>

static const std::vector<std::set<std::string>> floors = {
    {"engine"}, {"art"},      {"protocol", "net"},           {"tables", "game", "requests", "map", "world"},
    {"ui"},     {"handlers"}, {"boot", "tools", "main.cpp"},
};

// So many includes still reach up. The numbers may only fall.
static const std::map<std::pair<std::string, std::string>, int> known = {
    {{"game", "handlers"}, 7},   {{"game", "ui"}, 3},      {{"requests", "handlers"}, 3}, {{"requests", "ui"}, 7},
    {{"tables", "handlers"}, 2}, {{"ui", "handlers"}, 94}, {{"world", "handlers"}, 5},
};

static size_t FloorOf(const std::string& folder) {
    const auto found = std::ranges::find_if(floors, [&](const auto& floor) { return floor.contains(folder); });
    EXPECT_NE(found, floors.end()) << "src/" << folder << " stands on no floor";
    return static_cast<size_t>(found - floors.begin());
}

TEST(Floors, IncludeNothingFromAbove) {
    std::map<std::pair<std::string, std::string>, List<std::string>> reachingUp;
    for (const auto& file : std::filesystem::recursive_directory_iterator("src")) {
        if (!file.is_regular_file()) continue;
        const std::string path = file.path().lexically_relative("src").generic_string();
        const std::string folder = path.substr(0, path.find('/'));
        std::istringstream lines(Files::Read(file.path().string()).value());
        constexpr std::string_view include = "#include \"";
        for (std::string line; std::getline(lines, line);) {
            if (!line.starts_with(include)) continue;
            const std::string above = line.substr(include.size(), line.find('/') - include.size());
            if (FloorOf(above) > FloorOf(folder)) reachingUp[{folder, above}].Add(path + ": " + line);
        }
    }
    for (const auto& [folders, includes] : reachingUp) {
        const auto found = known.find(folders);
        const int allowed = found == known.end() ? 0 : found->second;
        if (includes.Count() <= allowed) continue;
        std::string all;
        for (const std::string& one : includes) all += one + "\n";
        ADD_FAILURE() << folders.first << " includes " << includes.Count() << " times what stands above it in "
                      << folders.second << ", not " << allowed << " times:\n"
                      << all;
    }
}
