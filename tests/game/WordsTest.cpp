// One thing has one name wherever a player reads of it; content/texts/README.md tells which.
#include "EngineTest.h"
#include "engine/DateTime.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/Define.h"
#include "game/Localization.h"
#include "protocol/Clans.h"
#include "protocol/Combat.h"
#include "protocol/Limits.h"
#include "protocol/Shops.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/enums/CastleBattles.h"

#include <filesystem>

namespace fs = std::filesystem;

static void ExpectSettledWords(const fs::path& file) {
    static const std::vector<std::string> OtherNames = {
        "사용자",    "유저",         "괴물",          "떨어지는 물건", "구하는 곳",   "스킬포인트",  "능력치",
        "이동 속도", "공격 속도",    "빠른 칸",       "거리 공격력",   "거리 방어력", "도술 공격력", "도술 방어력",
        "변신",      "룰렛",         "화승총",        "단추",          "배팅",        "골라 주세요", "공지 사항",
        "문파 레벨", "도깨비방망이", "이어 갑",       "이어 가",       "바로 가기",   "상급 장비",   "유물 기운",
        "합치기",    "모두 갖기",    "똑같이 나누기", "랭킹"};
    for (const std::string& line : SplitLines(*Files::Read(file.string())))
        for (const std::string& name : OtherNames)
            EXPECT_FALSE(Contains(line, name)) << file << ": " << name << " in: " << line;
}

TEST(WordsTest, OneThingHasOneName) {
    for (const auto& file : fs::directory_iterator("content/texts/ko"))
        if (file.path().filename() != "code.csv") ExpectSettledWords(file); // the texts of code.csv are fixed
    for (const auto& file : fs::recursive_directory_iterator("content/layout"))
        if (file.is_regular_file() && !Contains(file.path().string(), "/tools/")) ExpectSettledWords(file);
}

// So that it is worded anew in one place; another term with the same message names the first one:
// "=UI.ALREADY.MAXIMUM".
TEST(WordsTest, AMessageStandsOnce) {
    std::map<std::string, std::string> terms; // by their messages
    for (const char* sheet : {"interface", "system", "errors", "code"}) {
        LanguageSource texts;
        texts.Import(*Files::Read(fmt::format("content/texts/ko/{}.csv", sheet)));
        for (const std::string& term : texts.Terms("Korean")) {
            const std::string& text = *texts.Find("Korean", term);
            if (!text.ends_with("다.") && !text.ends_with("요.") && !text.ends_with("까?")) continue;
            const auto [first, isNew] = terms.emplace(text, term);
            EXPECT_TRUE(isNew) << term << " says the same as " << first->second;
        }
    }
    EXPECT_GT(terms.size(), 1000u);
}

// The names of titles go by number, so a further title moves the names of all that follow.
TEST(WordsTest, TitlesKeepTheirNames) {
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
    for (int ranking = 0; ranking < 3; ++ranking) {
        const std::string text = Localization::Translate(fmt::format("UI.RANKING.PAID.{}", ranking));
        EXPECT_TRUE(Contains(text, DateWords::Korean.Days[Limits::WeekBegins])) << text;
    }
}

// These texts name numbers that the code defines, so both must agree.
TEST(WordsTest, LimitsInTextsAreThoseThatHold) {
    const std::pair<const char*, int> texts[] = {
        {"UI.TODAY.TOMORROW", Limits::DayBegins},
        {"UI.EVENT.Minute5Reset", Limits::DayBegins},
        {"UI.CHAR.DELETE.CONFIRM", Limits::DeletedStay},
        {"SocialLoginControler.SignInWithPassword.2.1", Limits::PasswordLetters},
        {"UI.SUBQUEST.ERROR.MSG.1", Limits::SideQuests},
        {"UI.SKILL.NotEnoughLevel", DEFINE::SKILL_LV_CAN_PASSIVLIZE},
        {"UI.CASHSHOP.ERROR.MSG.4", Limits::BoughtAtOnce},
        {"UI.BossArea.ExitCheckMsg", Limits::MinutesBetweenBossVisits},
        {"UI.BossArea.UserState.Exit_Help", Limits::MinutesBetweenBossVisits},
        {"UI.BossArea.TICKET", Limits::MinutesBetweenBossVisits},
        {"UI.YUTNORI.GET_CHALLENGE_COUNT_CONTENT", Limits::YutThrows},
        {"UI.MUNPA_RAID_BUFF.WARRNIG", Limits::RentDays},
        {"MunpaBuffInfoCon.ClickTab.92.64", Limits::ClanLevelOfRaidBuffs},
        {"UI.CASTLE_PROCLAMATION.LEVEL_ERROR", Limits::ClanLevelToDeclare},
        {"UI.CASTLE.DECLARE.LEAST", Limits::LostOfDeclaration},
        {"UI.SIEGE.DECLARE.LEAST", Limits::LostOfDeclaration},
        {"CastleInfoContainer.ClickChallenge.459.74", Limits::LostOfDeclaration},
        {"UI.EXCHANGE.BOOKMARK.MAX", Limits::MarketFavorites},
        {"UI.EXCHANGE.ERROR.MSG.14", Limits::MarketPrice[0]},
        {"UI.EXCHANGE.ERROR.MSG.18", Limits::MarketPrice[1]},
        {"ConfirmManager2.SetConfirm_Exchange.301.41", Limits::MarketPriceOfOlder},
        {"ConfirmManager2.SetConfirm_Exchange.303.41", Limits::MarketPriceOfOlder},
        {"SYSTEM.CASTLE_MERCENARY_ACCESS.LEVEL_ERROR", Limits::LevelOfVolunteers},
        {"UI.SIEGE.WARS.NONE_YET", Limits::LevelOfVolunteers},
        {"MercenaryVolunteerContainer.ClickVolunteer.201.73", Limits::LevelOfVolunteers},
        {"TextData.ErrorMsg.Message.193", Limits::HoursBetweenClans},
        {"TextData.ErrorMsg.Message.205", Limits::HoursBetweenClans},
        {"MunpaInfoCon.ClickBreakUp.829.98", Limits::HoursBetweenClans},
        {"MunpaInfoCon.ClickBreakUp.831.98", Limits::HoursBetweenClans},
        {"UI.BANGPA.DISMISSAL.CONFIRM.24HOUR", Limits::HoursBetweenClans},
        {"UI.BANGPA.OUT.CONFIRM.24HOUR", Limits::HoursBetweenClans},
        {"TextData.ItemInfo.Explain.2064", Limits::PaidResetsFrom},
        {"TextData.ItemInfo.Explain.2068", Limits::PaidResetsFrom},
        {"TextData.ItemInfo.Explain.2809", Limits::KillsInNotes},
        {"TextData.ItemInfo.Explain.3301", Limits::SkillStonesFrom},
        {"UI.Bangpa.ERROR.MSG6", CP_Munpa_Make::ShortestName},
        {"UI.RANKING.RECORD.MSG.1", CP_Revenge::RevengePrice},
        {"UI.RANKING.RECORD.MSG.2", CP_Revenge::MockeryPrice},
        {"UI.RESTORE.COINS", CP_Restore::PartForCoins},
    };
    for (const auto& [term, limit] : texts) {
        std::string text = Localization::Translate(term);
        std::erase(text, ',');
        const size_t first = std::min(text.find_first_of("0123456789"), text.size());
        EXPECT_EQ(std::atoi(text.c_str() + first), limit) << term << ": " << text;
    }
}
