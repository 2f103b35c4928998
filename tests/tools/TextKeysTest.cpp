// Finds texts in the source files that players read, but that have no key, so they can't be translated.
#include "EngineTest.h"

#include "engine/Files.h"

#include <filesystem>
#include <regex>
#include <sstream>

namespace {
bool HasKorean(std::string_view text) {
    // A syllable has three bytes, which follow the order of the alphabet.
    const std::string_view first = "가", last = "힣";
    for (size_t i = 0; i < text.size(); ++i)
        if (const std::string_view letter = text.substr(i, first.size()); letter >= first && letter <= last)
            return true;
    return false;
}
// A key such as "UICon_Mail.SetTitle.120.33".
bool IsKey(std::string_view text) {
    static const std::regex key(R"([^ ]*\.[0-9]+\.[0-9]+)");
    return std::regex_match(text.begin(), text.end(), key);
}

// The first part of the code: a comment, a text in quotes or a letter in quotes as a whole, else one character.
std::string_view TokenOf(std::string_view code) {
    const auto upTo = [code](std::string_view end, size_t from) {
        const size_t at = code.find(end, from);
        return at == code.npos ? code : code.substr(0, at + end.size());
    };
    if (code.starts_with("//")) return upTo("\n", 2);
    if (code.starts_with("/*")) return upTo("*/", 2);
    if (code.starts_with("'\\")) return upTo("'", 3);
    // An apostrophe in a number isn't taken for a quote.
    if (code.size() > 2 && code[0] == '\'' && code[2] == '\'') return code.substr(0, 3);
    if (code[0] != '"') return code.substr(0, 1);
    size_t end = 1;
    while (end < code.size() && code[end] != '"') end += code[end] == '\\' ? 2 : 1;
    return code.substr(0, end + 1);
}

// What follows the statement with which this code begins.
std::string_view AfterStatement(std::string_view code) {
    int open = 0; // parentheses
    while (!code.empty()) {
        const std::string_view token = TokenOf(code);
        code.remove_prefix(token.size());
        if (token == "(") ++open;
        if (token == ")") --open;
        if (token == ";" && open <= 0) break;
    }
    return code;
}

// The texts in a source file that have no key. Comments and texts for the log don't count. A key stands right before
// its text, whichever function takes the two.
std::vector<std::string> FindKoreanStrings(std::string_view code) {
    std::vector<std::string> found;
    std::string_view before;                         // the text before this one
    constexpr std::string_view beginnings = "/'L\""; // of comments, letters, calls for the log, and texts
    while (code.find_first_of(beginnings) != code.npos) {
        code.remove_prefix(code.find_first_of(beginnings));
        if (code.starts_with("Log::")) {
            code = AfterStatement(code);
            before = {};
            continue;
        }
        const std::string_view token = TokenOf(code);
        code.remove_prefix(token.size());
        if (token[0] != '"') continue;
        const std::string_view text = token.substr(1, token.size() - 2);
        if (HasKorean(text) && !IsKey(before)) found.emplace_back(text);
        before = text;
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
        EXPECT_EQ(texts.size(), known[path])
            << "Give new texts a key, or write this into tests/tools/unkeyed.txt: " << path << " " << texts.size()
            << "\n  " << fmt::format("{}", fmt::join(texts, "\n  "));
    }
}
