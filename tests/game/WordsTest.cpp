// One thing has one name wherever a player reads of it; content/texts/README.md tells which.
#include "EngineTest.h"
#include "engine/Files.h"
#include "engine/TextTools.h"

#include <filesystem>

namespace fs = std::filesystem;

static void ExpectSettledWords(const fs::path& file) {
    static const std::vector<std::string> OtherNames = {
        "사용자",    "유저",      "괴물",    "떨어지는 물건", "구하는 곳",   "스킬포인트",  "능력치",
        "이동 속도", "공격 속도", "빠른 칸", "거리 공격력",   "거리 방어력", "도술 공격력", "도술 방어력",
        "변신",      "룰렛",      "화승총",  "단추",          "배팅",        "골라 주세요", "공지 사항"};
    for (const std::string& line : SplitLines(*Files::Read(file.string())))
        for (const std::string& name : OtherNames) EXPECT_FALSE(Contains(line, name)) << file << ": " << line;
}

TEST(WordsTest, OneThingHasOneName) {
    for (const auto& file : fs::directory_iterator("content/texts/ko"))
        if (file.path().filename() != "code.csv") ExpectSettledWords(file); // whose texts are fixed
    for (const auto& file : fs::recursive_directory_iterator("content/layout"))
        if (file.is_regular_file() && !Contains(file.path().string(), "/tools/")) ExpectSettledWords(file);
}
