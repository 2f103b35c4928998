// One thing has one name wherever a player reads of it; content/texts/README.md tells which.
#include "EngineTest.h"
#include "engine/DateTime.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/texts/NamedNumbers.h"
#include "protocol/FightRanks.h"
#include "protocol/Limits.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/GrowthLimits.h"

#include <filesystem>

namespace fs = std::filesystem;

// Goes through the raw lines of a file, so terms, markup and remarks are searched as well as the
// texts that a player reads. A line is reported once for each unwanted name that it holds, and the
// search goes on after a failure.
static void ExpectSettledWords(const fs::path& file) {
    // These are found anywhere in a line, also inside a longer word, so a stem such as "이어 가"
    // covers whatever ending follows it. "> 님" finds a space left between a closing bracket and
    // the word after it. A new entry must not be part of a word that is still wanted.
    static const std::vector<std::string> OtherNames = {
        "사용자",    "유저",         "괴물",          "떨어지는 물건", "구하는 곳",   "스킬포인트",  "능력치",
        "이동 속도", "공격 속도",    "빠른 칸",       "거리 공격력",   "거리 방어력", "도술 공격력", "도술 방어력",
        "변신",      "룰렛",         "화승총",        "단추",          "배팅",        "골라 주세요", "공지 사항",
        "문파 레벨", "도깨비방망이", "이어 갑",       "이어 가",       "바로 가기",   "상급 장비",   "유물 기운",
        "합치기",    "모두 갖기",    "똑같이 나누기", "랭킹",          "> 님"};
    for (const std::string& line : SplitLines(*Files::Read(file.string())))
        for (const std::string& name : OtherNames)
            EXPECT_FALSE(Contains(line, name)) << file << ": " << name << " in: " << line;
}

TEST(WordsTest, OneThingHasOneName) {
    for (const auto& file : fs::directory_iterator("content/texts/ko"))
        if (file.path().filename() != "code.csv") ExpectSettledWords(file); // the texts of code.csv are fixed
    // The recursive walk also yields the folders themselves, which can't be read as files.
    for (const auto& file : fs::recursive_directory_iterator("content/layout"))
        if (file.is_regular_file() && !Contains(file.path().string(), "/tools/")) ExpectSettledWords(file);
}

// So that it is worded anew in one place; another term with the same message names the first one, and so do layouts:
// "=UI.ALREADY.MAXIMUM".
TEST(WordsTest, AMessageStandsOnce) {
    // Shared by all sheets and layouts below, so a message is also found twice when its two places
    // are of different kinds.
    std::map<std::string, std::string> places; // by the messages that stand there
    // Only whole sentences count, which are known by their endings; short labels may be repeated.
    // emplace keeps the entry that is already there, so each later place is reported together with
    // the first one. A reference such as "=UI.ALREADY.MAXIMUM" in a layout has none of these
    // endings and passes.
    const auto look = [&](const std::string& text, const std::string& place) {
        if (!text.ends_with("다.") && !text.ends_with("요.") && !text.ends_with("까?")) return;
        const auto [first, isNew] = places.emplace(text, place);
        EXPECT_TRUE(isNew) << place << " says the same as " << first->second << ": " << text;
    };
    // The sheets come before the layouts, so when a layout repeats one of their messages, the
    // failure names the term that the layout can refer to.
    for (const char* sheet : {"interface", "system", "errors", "code"}) {
        LanguageSource texts;
        texts.Import(*Files::Read(fmt::format("content/texts/ko/{}.csv", sheet)));
        for (const std::string& term : texts.Terms("Korean")) look(*texts.Find("Korean", term), term);
    }
    // Without this the test would also pass if the sheets gave no messages at all. It stands
    // before the layouts are read, so that these can't make up the number.
    EXPECT_GT(places.size(), 1000u);
    // Splitting at the quotes yields the quoted values and also what stands between them; the
    // endings that look asks for sort out the latter. Marks are filled in first, so the numbers
    // are compared as they are shown.
    for (const auto& file : fs::recursive_directory_iterator("content/layout"))
        if (file.is_regular_file())
            for (const std::string& value : Split(NamedNumbers::Fill(*Files::Read(file.path().string())), "\""))
                look(value, file.path().string());
}

// The names of titles go by number, so a further title moves the names of all that follow.
TEST(WordsTest, TitlesKeepTheirNames) {
    // The first element spells out its type because the type of the list is deduced from it; the
    // others need only braces. Apart from the lowest title, the numbers come from TitlesOfLevels,
    // so a shift there without the same shift in the texts gives a wrong name here.
    for (const auto& [title, name] : {std::pair{1, "무명소졸"},
                                      {TitlesOfLevels::Last, "천하제일"},
                                      {TitlesOfLevels::OfWay(TitlesOfLevels::WayOfHeaven), "천신장"},
                                      {TitlesOfLevels::OfWay(TitlesOfLevels::WayOfGhosts), "귀신장"},
                                      {TitlesOfLevels::OfStranger(1), "호협"},
                                      {TitlesOfLevels::OfStranger(2), "패왕"},
                                      {TitlesOfLevels::OfStranger(3), "금강"},
                                      {TitlesOfLevels::OfStranger(4), "환영"}})
        EXPECT_EQ(Localization::Translate(fmt::format("UI.CHARINFO.MYEONGHO_NAME_{}", title)), name);
}

// A week of rankings ends when the next one begins, and these texts name that day.
TEST(WordsTest, RankingsPayWhenAWeekBegins) {
    // The expected word is looked up through Limits::WeekBegins, so another first day of the week
    // changes what all three texts must contain.
    for (int ranking = 0; ranking < 3; ++ranking) {
        const std::string text = Localization::Translate(fmt::format("UI.RANKING.PAID.{}", ranking));
        EXPECT_TRUE(Contains(text, DateWords::Korean.Days[Limits::WeekBegins])) << text;
    }
}

// Texts name limits by marks such as <=SideQuests>. One that is misspelt would be shown as it stands there.
TEST(WordsTest, NamedLimitsAreFilledIn) {
    // Here the number must already be in the text that Translate returns, without a further call
    // of Fill.
    EXPECT_EQ(Localization::Translate("UI.SUBQUEST.ERROR.MSG.1"),
              fmt::format("부탁은 {}개까지 진행할 수 있습니다.", Limits::SideQuests));
    for (const char* folder : {"content/texts", "content/layout"})
        for (const auto& file : fs::recursive_directory_iterator(folder))
            if (file.is_regular_file() && file.path().extension() != ".md") {
                // A known mark is gone after Fill, so any "<=" that is left counts as misspelt.
                // Texts and layouts therefore can't use these two characters for anything else.
                // Only the .md files may.
                EXPECT_FALSE(Contains(NamedNumbers::Fill(*Files::Read(file.path().string())), "<=")) << file.path();
            }
}

// The wording of these texts is fixed, so they have their numbers themselves. Both must agree.
TEST(WordsTest, LimitsInTextsAreThoseThatHold) {
    // The numbers are compared as the text words them: the text about tablets names one less than
    // the limit. The penalties of killers are negated, because their texts are read from the first
    // digit on and so never give a negative number.
    const std::pair<const char*, int> texts[] = {
        {"MunpaBuffInfoCon.ClickTab.92.64", Limits::ClanLevelOfRaidBuffs},
        {"CastleInfoContainer.ClickChallenge.459.74", Limits::LostOfDeclaration},
        {"ConfirmManager2.ClickConfirm.1171.82", Limits::MarketPriceOfOlder},
        {"ConfirmManager2.SetConfirm_Exchange.301.41", Limits::MarketPriceOfOlder},
        {"ConfirmManager2.SetConfirm_Exchange.303.41", Limits::MarketPriceOfOlder},
        {"MapaeGrowUpCon.SetSelectedMapae.207.72", Limits::TabletsToEvolve - 1},
        {"MercenaryVolunteerContainer.ClickVolunteer.201.73", Limits::LevelOfVolunteers},
        {"MunpaInfoCon.ClickBreakUp.829.98", Limits::HoursBetweenClans},
        {"MunpaInfoCon.ClickBreakUp.831.98", Limits::HoursBetweenClans},
        {"UICon_SoulFire.Enchant2OpenCheck", Limits::SoulFireSteps},
        {"UIManager.GetPkGradeBuff.7936.63", FightGrade::Effects[FightGrade::GreatHero].AgainstMonsters},
        {"UIManager.GetPkGradeBuff.7937.61", FightGrade::Effects[FightGrade::GoodHero].AgainstMonsters},
        {"UIManager.GetPkGradeBuff.7938.62", FightGrade::Effects[FightGrade::LesserHero].AgainstMonsters},
        {"UIManager.GetPkGradeDeBuff.7947.65", -FightGrade::Effects[FightGrade::LesserKiller].AttackAndDefence},
        {"UIManager.GetPkGradeDeBuff.7948.64", -FightGrade::Effects[FightGrade::Killer].AttackAndDefence},
        {"UIManager.GetPkGradeDeBuff.7949.66", -FightGrade::Effects[FightGrade::GreatKiller].AttackAndDefence},
        {"UIManager.GetPkGradeDeBuff.7950.58", -FightGrade::Effects[FightGrade::Murderer].AttackAndDefence},
    };
    for (const auto& [term, limit] : texts) {
        std::string text = Localization::Translate(term);
        // Without this, atoi would stop at the comma and read "1,000" as 1.
        std::erase(text, ',');
        // Only the first number of a text is compared, so a number put before it would be taken
        // for the limit. A text without digits gives npos, which min turns into the end of the
        // string; atoi then reads 0 instead of going past the end.
        const size_t first = std::min(text.find_first_of("0123456789"), text.size());
        EXPECT_EQ(std::atoi(text.c_str() + first), limit) << term << ": " << text;
    }
}
