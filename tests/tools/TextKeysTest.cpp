// Finds texts in the sources that a player reads, but that no key leads to, so that they can't be translated.
#include "EngineTest.h"

#include "engine/Files.h"

#include <filesystem>
#include <regex>
#include <sstream>

namespace {
bool HasKorean(std::string_view text) {
    const std::string_view first = "가", last = "힣"; // each letter has three bytes, in the order of the alphabet
    for (size_t i = 0; i < text.size(); ++i)
        if (const std::string_view letter = text.substr(i, first.size()); letter >= first && letter <= last)
            return true;
    return false;
}
// Such as "UICon_Mail.SetTitle.120.33".
bool IsKey(std::string_view text) {
    static const std::regex key(R"([^ ]*\.[0-9]+\.[0-9]+)");
    return std::regex_match(text.begin(), text.end(), key);
}

// The texts of a source file without a key. Comments and what only the log gets don't count; a key stands right before
// its text, whichever helper takes the two.
std::vector<std::string> FindKoreanStrings(std::string_view code) {
    std::vector<std::string> found;
    std::string_view before;
    int depth = 0, logged = -1; // depth of the log call that goes on
    const auto skipTo = [&](std::string_view end, size_t from) { return std::min(code.find(end, from), code.size()); };
    const std::string_view beginnings = "/'L();\""; // of what is looked for below
    for (size_t i = 0; i < code.size(); ++i) {
        if (beginnings.find(code[i]) == beginnings.npos) continue;
        const std::string_view rest = code.substr(i);
        if (rest.starts_with("//"))
            i = skipTo("\n", i);
        else if (rest.starts_with("/*"))
            i = skipTo("*/", i) + 1;
        else if (rest.size() > 2 && rest[0] == '\'' && (rest[2] == '\'' || rest[1] == '\\'))
            i = skipTo("'", i + 2);
        else if (rest.starts_with("Log::") && logged < 0)
            logged = depth;
        else if (rest[0] == '(')
            ++depth;
        else if (rest[0] == ')')
            --depth;
        else if (rest[0] == ';' && depth <= logged)
            logged = -1;
        else if (rest[0] == '"') {
            size_t end = i + 1;
            while (end < code.size() && code[end] != '"') end += code[end] == '\\' ? 2 : 1;
            const std::string_view text = code.substr(i + 1, end - i - 1);
            if (logged < 0 && HasKorean(text) && !IsKey(before)) found.emplace_back(text);
            before = text;
            i = end;
        }
    }
    return found;
}
} // namespace

TEST(TextKeysTest, OnlyTextsWithoutAKeyAreFound) {
    const std::pair<const char*, size_t> cases[] = {
        {R"(Show("열기"); // "닫기")", 1},
        {R"(Show(GameMain::GetAutoTranslate("Window.Open.12.3"));)", 0},
        {R"(Log::Error("없음 {}", Name(1)); Show("열기");)", 1},
        {R"(/* "열기" */ Show("Open"); char quote = '"'; Show("닫기");)", 1},
    };
    for (const auto& [code, count] : cases) EXPECT_EQ(FindKoreanStrings(code).size(), count) << code;
}

TEST(TextKeysTest, NewTextsHaveKeys) {
    std::map<std::string, size_t> known;
    std::istringstream list(Files::Read("tests/tools/unkeyed.txt").value());
    for (std::string line; std::getline(list, line);)
        if (const size_t space = line.rfind(' '); line.starts_with("src/"))
            known[line.substr(0, space)] = std::stoul(line.substr(space));
    for (const auto& entry : std::filesystem::recursive_directory_iterator("src")) {
        const std::string path = entry.path().generic_string();
        const auto isBelow = [&](const char* folder) { return path.starts_with(folder); };
        if (entry.path().extension() != ".cpp" || isBelow("src/engine/") || isBelow("src/art/") ||
            isBelow("src/tools/") || isBelow("src/protocol/enums/"))
            continue;
        const std::vector<std::string> texts = FindKoreanStrings(Files::Read(path).value());
        if (texts.size() > known[path])
            ADD_FAILURE() << path << " " << texts.size() << "\n  " << fmt::format("{}", fmt::join(texts, "\n  "));
    }
}
