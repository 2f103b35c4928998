// Names of enumerations, as logs and layouts use them.
#include "protocol/EnumNames.h"
#include "engine/Files.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <sstream>

TEST(EnumNames, AreFoundBothWays) {
    EXPECT_EQ(EnumName(CharacterType::NULL_), "NULL");
    EXPECT_EQ(EnumName(static_cast<CharacterType>(-3)), "-3");
    EXPECT_EQ(EnumOfName<PCJob>("Archer"), PCJob::Archer);
    EXPECT_EQ(EnumOfName<PCJob>("archer"), std::nullopt);
}

// Each value is written twice: in its enumeration, and in the list that MembersOf returns.
TEST(EnumNames, NoValueLacksItsName) {
    std::string enumerations, lists;
    for (const auto& file : std::filesystem::directory_iterator("src/protocol/enums")) {
        std::string& all = file.path().extension() == ".h" ? enumerations : lists;
        std::istringstream lines(Files::Read(file.path().string()).value());
        for (std::string line; std::getline(lines, line);) all += line.substr(0, line.find("//")) + "\n";
    }
    const auto upTo = [](const std::string& text, size_t from, const char* end) {
        return text.substr(from, text.find(end, from) - from);
    };
    const std::string beginning = "enum class ";
    int checked = 0;
    for (size_t at = enumerations.find(beginning); at != std::string::npos; at = enumerations.find(beginning, at + 1)) {
        const std::string name = upTo(enumerations, at + beginning.size(), " ");
        const size_t list = lists.find("MembersOf(" + name + ")");
        const size_t body = enumerations.find('{', at);
        const bool isOnlyDeclared = enumerations.find(';', at) < body;
        if (isOnlyDeclared || list == std::string::npos) continue; // its names are never asked for
        const std::string named = upTo(lists, list, "return members;");
        std::istringstream values(upTo(enumerations, body + 1, "}"));
        for (std::string value; std::getline(values >> std::ws, value, ','); ++checked) {
            value = value.substr(0, value.find_first_of(" =\n"));
            EXPECT_NE(named.find("{" + value + ","), std::string::npos) << name << "::" << value;
        }
    }
    EXPECT_GT(checked, 0);
}
