// Names of enumerations, as logs and layouts use them.
#include "protocol/EnumNames.h"
#include "engine/Files.h"
#include "engine/TextTools.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

// Checks that names and values of enumerations lead to each other, first by a few calls and then
// by reading the sources as text. Paths are relative, so the tests must run from the folder that
// holds "src".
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
        for (const std::string& line : SplitLines(*Files::Read(file.path().string())))
            all += line.substr(0, line.find("//")) + "\n";
    }
    const auto upTo = [](const std::string& text, size_t from, const char* end) {
        // Without an end mark the length becomes huge, and substr then takes the rest of the text.
        return text.substr(from, text.find(end, from) - from);
    };
    // The first pattern stops at a semicolon, so a mere declaration doesn't match. The second
    // takes the name and skips to the comma: "Archer = 3," gives "Archer".
    static const std::regex beginning(R"(enum class (\w+)[^;{]*\{)"), value(R"(([^\s,=]+)[^,]*)");
    const std::sregex_iterator none{};
    int checked = 0;
    for (std::sregex_iterator one(enumerations.begin(), enumerations.end(), beginning); one != none; ++one) {
        const std::string name = one->str(1);
        const size_t list = lists.find("MembersOf(" + name + ")");
        if (list == std::string::npos) continue; // its names are never asked for
        const std::string named = upTo(lists, list, "return members;");
        const std::string values = upTo(enumerations, one->position() + one->length(), "}");
        for (std::sregex_iterator each(values.begin(), values.end(), value); each != none; ++each, ++checked)
            EXPECT_TRUE(Contains(named, "{" + each->str(1) + ",")) << name << "::" << each->str(1);
    }
    // Guards against passing with nothing compared, as when the patterns no longer fit the
    // sources.
    EXPECT_GT(checked, 0);
}
