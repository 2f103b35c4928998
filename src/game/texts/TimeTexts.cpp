#include "game/texts/TimeTexts.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/draw/TextLanguage.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"

namespace {
constexpr int64_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

// The texts SYSTEM.TIME.DateTime_... hold the wording.
std::string InLargestUnit(uint32_t seconds, bool useDays, const char* ending = "") {
    const char* unit = "Second";
    if (useDays && seconds >= Day)
        unit = "Days";
    else if (seconds >= Hour)
        unit = "Hour";
    else if (seconds >= Minute)
        unit = "Min";
    return GameMain::GetDate_From_TransRichText2(std::string("SYSTEM.TIME.DateTime_") + unit + ending, true,
                                                 TimeSpan::FromSeconds(seconds));
}
std::string Widened(const std::string& clock) {
    return ReplaceAll(clock, ":", " : ");
}
} // namespace

std::string DurationText(WholeSeconds length) {
    constexpr std::pair<int64_t, const char*> units[]{
        {Day, "UI.TEXT_DAY"}, {Hour, "UI.TEXT_HOUR"}, {Minute, "UI.TEXT_MIN"}, {1, "UI.TEXT_SEC"}};
    int64_t left = length.Count;
    size_t largest = 0;
    while (largest + 1 < std::size(units) && left < units[largest].first) ++largest;
    std::string text;
    for (size_t i = largest; i < std::min(largest + 2, std::size(units)); ++i) {
        const int64_t count = left / units[i].first;
        left %= units[i].first;
        if (i == largest || count > 0)
            text += (text.empty() ? "" : " ") + ToText(count) + GameMain::GetTranslationFile(units[i].second);
    }
    return text;
}

std::string MinutesText(WholeSeconds length) {
    return MinutesInText(length) + Words("UI.Setting.Minute");
}
std::string HoursAndMinutesText(WholeSeconds length) {
    return fmt::format("{:02}:{:02}", length.Count / Hour, length.Count % Hour / Minute);
}

// --- How much time is left

std::string TimeLeftText(WholeSeconds length) {
    return DurationText(length) + Words("SYSTEM.TIME.LEFT");
}

std::string ClockText(WholeSeconds length, bool withHours) {
    const int64_t seconds = length.Count;
    const std::string hours = withHours || seconds >= Hour ? fmt::format("{:02}:", seconds / Hour) : "";
    return hours + fmt::format("{:02}:{:02}", seconds % Hour / Minute, seconds % Minute);
}

std::string WideClockText(WholeSeconds length, bool withHours) {
    return Widened(ClockText(length, withHours));
}

std::string TimeTexts::GetTimeStr_Remain(uint32_t uTime, bool bUseDays) {
    return InLargestUnit(uTime, bUseDays);
}
std::string TimeTexts::GetTimeStr_Remain_WithStr(uint32_t uTime) {
    return InLargestUnit(uTime, false, "_Remain");
}

std::string MinutesInText(WholeSeconds length) {
    return ToText(length.Count / Minute);
}
std::string MinutesAndSecondsText(WholeSeconds length) {
    return fmt::format("{:02}{}{}{}", length.Count / Minute, Words("UI.Confirm.Security.Minute"), length.Count % Minute,
                       Words("UI.Confirm.Security.Second"));
}

std::string TimeIn(std::string text, WholeSeconds length) {
    text = ReplaceAll(text, "<HH><MM>:<SS>", ClockText(length));
    int64_t left = length.Count;
    for (const auto& [place, unit] : {std::pair("<DD>", Day), {"<HH>", Hour}, {"<MM>", Minute}, {"<SS>", int64_t{1}}}) {
        if (!Contains(text, place)) continue;
        text = ReplaceAll(text, place, ToText(left / unit));
        left %= unit;
    }
    return text;
}

std::string DaysUntilText(WholeSeconds length, LastDay lastDay) {
    const bool isClock = length.Count < Day && lastDay == LastDay::Clock;
    return isClock ? ClockText(length) : "D-" + ToText(length.Count / Day);
}

std::string SecondsInText(WholeSeconds left) {
    return std::to_string(left.Count);
}
std::string BossBackText(int64_t left, BossBack stands) {
    const auto within = [&](const char* text, const char* place, const char* before = "") {
        const std::string time = TimeTexts::GetTimeStr_Remain(static_cast<uint32_t>(left), false);
        return ReplaceAll(Words(text), place, before + time);
    };
    switch (stands) {
    case BossBack::BelowName: return within("SYSTEM.UI_MESSAGE.Estimated_Time_of_Appear", "<Time>", "\n");
    case BossBack::OnMap: return within("UI.BOSSAREA.COMES_IN", "<TIME>");
    case BossBack::InSiege: return Words("UI.WORLD_CASTLE.BOSS_COMES_IN") + ClockText(left);
    case BossBack::InContest: return within("UI.WORLDBANGPA.BOSS.APPEAR.TIME", "<TIME>");
    }
    return "";
}
TimeWithUnits GuardianBackText(int64_t left) {
    const std::string hours = Words("UI.TEXT_HOUR"), minutes = Words("UI.TEXT_MIN"), seconds = Words("UI.TEXT_SEC");
    if (left >= Hour) return {Widened(HoursAndMinutesText(left)), hours + " : " + minutes};
    return {WideClockText(left), minutes + " : " + seconds};
}
std::string UntilBattleText(WholeSeconds left) {
    const char* text = "UI.CASTLE.BATTLE_START_TIME_MIN";
    if (left.Count >= Hour) text = "UI.CASTLE.BATTLE_START_TIME_HOUR";
    if (left.Count >= Day) text = "UI.CASTLE.BATTLE_START_TIME";
    return TimeIn(Words(text), left);
}

std::string CoolSeconds(float seconds) {
    constexpr float Least = 0.1f, Whole = 0.95f; // the last second shows 0.1 to 0.9
    return seconds < Whole ? FormatNumber(std::max(seconds, Least), "F1") : FormatNumber(seconds, "F0");
}

std::string RestOfLife(uint32_t seconds) {
    if (seconds >= Day) return "";
    return seconds >= 10 * Minute ? InLargestUnit(seconds, false) : DurationText(seconds);
}

// --- How long ago

std::string LeftAgoText(uint32_t logout, const char* lately) {
    const uint32_t passed = SecondsPassed(logout);
    return passed < Hour ? Words(lately) : InLargestUnit(passed, true) + Words("SYSTEM.TIME.AGO");
}
std::string AgoText(uint32_t moment) {
    int64_t passed = std::max(SecondsPassed(moment), 1u);
    for (const int64_t unit : {Hour, Minute}) // no minutes beside hours, and no seconds beside minutes
        if (passed >= unit) passed -= passed % unit;
    const char* term = passed < Day ? "SYSTEM.TIME.DateTime_Time_Ago" : "SYSTEM.TIME.DateTime_Days_Ago";
    constexpr bool ShowsEmptyUnits = false; // the text has a place for each unit
    return GameMain::GetDate_From_TransRichText2(term, ShowsEmptyUnits, TimeSpan::FromSeconds(passed));
}
std::string MemberLeftAgoText(uint32_t logout) {
    constexpr int64_t Long = 14 * Day;
    const uint32_t passed = SecondsPassed(logout);
    if (passed < Hour) return Words("MemberListCon.SetMunpaMemberListItem.394.52");
    if (passed >= Long) return Words("MemberListCon.SetMunpaMemberListItem.406.52");
    // "(3일전)": the texts behind the numbers bring the closing bracket.
    if (passed < Day) return "(" + ToText(passed / Hour) + Words("MemberListCon.SetMunpaMemberListItem.398.94");
    return "(" + ToText(passed / Day) + Words("MemberListCon.SetMunpaMemberListItem.402.95");
}
std::string LastPlayedText(uint32_t moment) {
    const TimeSpan passed = TimeSpan::FromSeconds(SecondsPassed(moment));
    return passed.Days() == 0 ? Words("SYSTEM.TIME.RECENT")
                              : GameMain::GetDate_From_TransRichText2("SYSTEM.TIME.RECENT_DaysAgo", true, passed);
}
uint32_t SecondsPassed(uint32_t stamp) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    return now > stamp ? now - stamp : 0;
}

// --- Moments

std::string TimeOfDayText(const DateTime& moment) {
    return FormatText("{0:HH:mm}", moment);
}
std::string TimeOfDayWithSeconds(const DateTime& moment) {
    return FormatText("{0:HH:mm:ss}", moment);
}
std::string HalfDayClock(const DateTime& moment) {
    return FormatText("{0:hh:mm:ss}", moment);
}
std::string TimeOfDayInWords(int hour, int minute) {
    const std::string text = ToText(hour) + Words("UI.TEXT_HOUR_TIME");
    return minute > 0 ? text + " " + ToText(minute) + Words("UI.TEXT_MIN") : text;
}

std::string HourOfDayText(int hour) {
    return fmt::format("{:02}{}", hour, Words("UI.TEXT_HOUR_TIME"));
}

std::string DateText(const DateTime& day) {
    return FormatText("{0:yyyy-MM-dd}", day);
}
std::string DateInList(int year, int month, int day) {
    return fmt::format("{}/{:02}/{:02}", year, month, day);
}
std::string DateTimeText(const DateTime& moment) {
    return DateText(moment) + " " + TimeOfDayText(moment);
}
std::string DateText(uint32_t stamp) {
    return DateText(GameMain::GetDateTime_ByLocal(stamp));
}
std::string UntilText(uint32_t stamp) {
    return FromToText("", DateText(stamp));
}
std::string DateTimeText(uint32_t stamp) {
    return DateTimeText(GameMain::GetDateTime_ByLocal(stamp));
}
std::string WrittenDate(const DateTime& moment, const std::string& pattern) {
    return FormatDate(moment, pattern, *TextLanguage::Used().Dates).value_or(pattern);
}
bool IsFarOff(uint32_t end, uint32_t from) {
    constexpr int64_t ThreeYears = 3 * 365 * Day;
    return end == 0 || int64_t{end} - from > ThreeYears;
}
std::string PeriodText(uint32_t start, uint32_t end, bool withHours) {
    if (IsFarOff(end, start)) return Words("UI.PERIOD.ALWAYS");
    return withHours ? FromToText(DateTimeText(start), DateTimeText(end)) : FromToText(DateText(start), DateText(end));
}
