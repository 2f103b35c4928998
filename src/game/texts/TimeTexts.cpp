/*
 * Turns lengths and moments into the texts that windows show. Lengths pass through WholeSeconds,
 * which cuts fractions and negative values, and are then split into units by division and
 * remainder. TimeLeftText sends each form to one of the small helpers, while its second version
 * fills the places within a longer text and is also used for the captions of battles. Texts about
 * the past first get their length from SecondsPassed, which compares a stamp with the server's
 * clock. Stamps for dates are converted to local time and then formatted like any other DateTime.
 */
#include "game/texts/TimeTexts.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/draw/TextLanguage.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"

namespace {
// All units are in seconds. Being 64 bits wide, they also make comparisons with 32-bit stamps and
// lengths run in 64 bits.
constexpr int64_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

// The largest unit only, also of how long ago something was. The texts SYSTEM.TIME.DateTime_... hold the wording.
std::string GetTimeStr_Remain(int64_t seconds, bool bUseDays, const char* ending = "") {
    // Seconds are the fallback, so 0 has a unit, too. Without bUseDays, two days stay in hours.
    const char* unit = "Second";
    if (bUseDays && seconds >= Day)
        unit = "Days";
    else if (seconds >= Hour)
        unit = "Hour";
    else if (seconds >= Minute)
        unit = "Min";
    // The key is put together from unit and ending: 7200 seconds with "_Remain" ask for
    // SYSTEM.TIME.DateTime_Hour_Remain. Each unit therefore needs a text for each ending in use.
    return GameMain::GetDate_From_TransRichText2(std::string("SYSTEM.TIME.DateTime_") + unit + ending, true,
                                                 TimeSpan::FromSeconds(static_cast<double>(seconds)));
}
std::string GetTimeStr_Remain_WithStr(int64_t seconds) {
    return GetTimeStr_Remain(seconds, false, "_Remain");
}

std::string ClockText(int64_t seconds, bool withHours = false) {
    // Hours aren't cut at 24, since no days are shown: 3845 seconds give "01:04:05", and 183600
    // give "51:00:00".
    const std::string hours = withHours || seconds >= Hour ? fmt::format("{:02}:", seconds / Hour) : "";
    return hours + fmt::format("{:02}:{:02}", seconds % Hour / Minute, seconds % Minute);
}
std::string Widened(const std::string& clock) {
    return ReplaceAll(clock, ":", " : ");
}
} // namespace

std::string DurationText(WholeSeconds length) {
    constexpr std::pair<int64_t, const char*> units[]{
        {Day, "UI.TEXT_DAY"}, {Hour, "UI.TEXT_HOUR"}, {Minute, "UI.TEXT_MIN"}, {1, "UI.TEXT_SEC"}};
    int64_t left = length.Count;
    // The search stops at the last unit even if nothing reaches it, so a length of 0 is written as
    // 0 seconds and not as an empty text.
    size_t largest = 0;
    while (largest + 1 < std::size(units) && left < units[largest].first) ++largest;
    std::string text;
    // Only the largest unit and the one right below it are looked at, and the second is left out
    // if it is 0. 7205 seconds give 2 hours alone: there are no full minutes, and the 5 seconds
    // are too small a unit to be reached.
    for (size_t i = largest; i < std::min(largest + 2, std::size(units)); ++i) {
        const int64_t count = left / units[i].first;
        left %= units[i].first;
        if (i == largest || count > 0) text += (text.empty() ? "" : " ") + ToText(count) + Words(units[i].second);
    }
    return text;
}

std::string MinutesText(WholeSeconds length) {
    // Started minutes don't count: 119 seconds are 1 minute.
    return ToText(length.Count / Minute) + Words("UI.Setting.Minute");
}
std::string HoursAndMinutesText(WholeSeconds length) {
    // Hours go on beyond a day: 90000 seconds give "25:00".
    return fmt::format("{:02}:{:02}", length.Count / Hour, length.Count % Hour / Minute);
}
std::string WideClockText(WholeSeconds length) {
    return Widened(ClockText(length.Count));
}

// --- How much time is left

std::string TimeLeftText(double left, TimeForm form) {
    // Most forms work with the whole seconds. InTenths and CoolDown read left itself, since they
    // need its fraction.
    const int64_t seconds = WholeSeconds(left).Count;
    switch (form) {
    case TimeForm::InWords: return DurationText(seconds);
    case TimeForm::InWordsLeft: return DurationText(seconds) + Words("SYSTEM.TIME.LEFT");
    case TimeForm::LargestUnit: return GetTimeStr_Remain(seconds, true);
    case TimeForm::HoursAtMost: return GetTimeStr_Remain(seconds, false);
    case TimeForm::HoursAtMostLeft: return GetTimeStr_Remain_WithStr(seconds);

    case TimeForm::Clock: return ClockText(seconds);
    case TimeForm::ClockWithHours: return ClockText(seconds, true);
    case TimeForm::WideClock: return WideClockText(seconds);
    case TimeForm::WideClockWithHours: return Widened(ClockText(seconds, true));
    case TimeForm::WideHours: return Widened(HoursAndMinutesText(seconds));
    // Days are rounded down, so 2 days and 23 hours are "D-2". Below one day the clock takes over,
    // where DDayInMessage would say "D-0".
    case TimeForm::DDay: return seconds < Day ? ClockText(seconds) : "D-" + ToText(seconds / Day);
    case TimeForm::DDayInMessage: return "D-" + ToText(seconds / Day);

    case TimeForm::HoursAndMinutes:
        return FormatText(Words("UI.SIMPLE.TIME.LIMIT.TYPE1"), seconds / Hour, seconds % Hour / Minute);
    case TimeForm::MinutesAndSeconds:
        return FormatText(Words("UI.SIMPLE.TIME.LIMIT.TYPE2"), seconds / Minute, seconds % Minute);
    case TimeForm::SecondsOnly: return FormatText(Words("UI.SIMPLE.TIME.LIMIT.TYPE3"), seconds);
    case TimeForm::MinutesOnly: return MinutesText(seconds);
    case TimeForm::DaysLeft: return ReplaceAll(Words("UI.REDRAW_REMAIN_TIME.DAY"), "<DAY>", ToText(seconds / Day));
    case TimeForm::TwoDigitMinutes:
        // Only the minutes are padded to two digits: 125 seconds give 02 and 5.
        return fmt::format("{:02}{}{}{}", seconds / Minute, Words("UI.Confirm.Security.Minute"), seconds % Minute,
                           Words("UI.Confirm.Security.Second"));
    case TimeForm::TwoDigitUnits:
        // The text formats a TimeSpan by itself, so it gets the whole length instead of separate
        // numbers.
        return FormatText(Words("CastleTopUICon.SetRemainTime.60.66"),
                          TimeSpan::FromSeconds(static_cast<double>(seconds)));

    case TimeForm::InMinutes: return ToText(seconds / Minute);
    case TimeForm::InSeconds: return ToText(seconds);
    case TimeForm::InTenths: return fmt::format("{:.1f}", left);
    case TimeForm::CoolDown: {
        // Below 0.95 one decimal is shown, from there on a whole number. The limit isn't 1 because
        // 0.97 with one decimal would be rounded to "1.0"; this way it shows "1". Least keeps the
        // end from showing "0.0": 0.03 becomes "0.1".
        constexpr float Least = 0.1f, Whole = 0.95f; // the last second shows 0.1 to 0.9
        const auto number = static_cast<float>(left);
        return number < Whole ? FormatNumber(std::max(number, Least), "F1") : FormatNumber(number, "F0");
    }

    case TimeForm::UntilBattle:
        // The size of the time picks the caption, and the caption's own places decide which units
        // appear. That goes through the version for texts below, which also writes units that are
        // 0.
        if (seconds >= Day) return TimeLeftText(left, Words("UI.CASTLE.BATTLE_START_TIME"));
        return TimeLeftText(
            left, Words(seconds >= Hour ? "UI.CASTLE.BATTLE_START_TIME_HOUR" : "UI.CASTLE.BATTLE_START_TIME_MIN"));
    }
    // Reached only by a value outside the enum. The switch has no default, so that compilers can
    // warn when a new form lacks its case.
    return "";
}

std::string TimeLeftText(double left, std::string text) {
    text = ReplaceAll(text, "<TIME>", TimeLeftText(left, TimeForm::InWords));
    // The clock has to be filled in before the loop below, which would otherwise replace its <HH>,
    // <MM> and <SS> one by one and lose the colon between hours and minutes and the leading zeros.
    text = ReplaceAll(text, "<HH><MM>:<SS>", TimeLeftText(left, TimeForm::Clock));
    int64_t rest = WholeSeconds(left).Count;
    // The order from days to seconds matters, since each unit found takes its share from the rest.
    // A unit without a place is skipped and leaves its share to the next one: 4500 seconds are 75
    // and 0 in a text with <MM> and <SS>, but 1, 15 and 0 if it has <HH>, too.
    for (const auto& [place, unit] : {std::pair("<DD>", Day), {"<HH>", Hour}, {"<MM>", Minute}, {"<SS>", int64_t{1}}}) {
        if (!Contains(text, place)) continue;
        text = ReplaceAll(text, place, ToText(rest / unit));
        rest %= unit;
    }
    return text;
}

std::string BossBackText(int64_t left, BossBack stands) {
    // The place is passed along because the texts spell it differently, <Time> or <TIME>. The text
    // in before goes directly in front of the time, within the sentence.
    const auto within = [&](const char* text, const char* place, const char* before = "") {
        return ReplaceAll(Words(text), place, before + TimeLeftText(left, TimeForm::HoursAtMost));
    };
    switch (stands) {
    case BossBack::BelowName: return within("SYSTEM.UI_MESSAGE.Estimated_Time_of_Appear", "<Time>", "\n");
    case BossBack::OnMap: return within("UI.BOSSAREA.COMES_IN", "<TIME>");
    case BossBack::InSiege: return Words("UI.WORLD_CASTLE.BOSS_COMES_IN") + TimeLeftText(left, TimeForm::Clock);
    case BossBack::InContest: return within("UI.WORLDBANGPA.BOSS.APPEAR.TIME", "<TIME>");
    }
    return "";
}
TimeWithUnits GuardianBackText(int64_t left) {
    const std::string hours = Words("UI.TEXT_HOUR"), minutes = Words("UI.TEXT_MIN"), seconds = Words("UI.TEXT_SEC");
    // Time and units have to change at the same limit, so that two numbers stand above two names.
    // 3900 seconds give "01 : 05" with hours and minutes, 245 give "04 : 05" with minutes and
    // seconds; below one hour WideClock has no third number.
    if (left >= Hour) return {TimeLeftText(left, TimeForm::WideHours), hours + " : " + minutes};
    return {TimeLeftText(left, TimeForm::WideClock), minutes + " : " + seconds};
}

// --- How long ago

std::string LeftAgoText(uint32_t logout, const char* lately) {
    const uint32_t passed = SecondsPassed(logout);
    // A stamp ahead of the server's clock counts as 0 seconds and so gets the text for lately.
    return passed < Hour ? Words(lately) : GetTimeStr_Remain(passed, true) + Words("SYSTEM.TIME.AGO");
}
std::string AgoText(uint32_t moment) {
    constexpr bool ShowsEmptyUnits = false; // the text has a place for each unit
    // The length is at least one second, so that a moment just now still has a unit that isn't 0.
    return GameMain::GetDate_From_TransRichText2("SYSTEM.TIME.DateTime_Time_Ago", ShowsEmptyUnits,
                                                 TimeSpan::FromSeconds(std::max(SecondsPassed(moment), 1u)));
}
std::string MemberLeftAgoText(uint32_t logout) {
    constexpr int64_t Long = 14 * Day;
    const uint32_t passed = SecondsPassed(logout);
    if (passed < Hour) return Words("MemberListCon.SetMunpaMemberListItem.394.52");
    // Exactly 14 days already count as long ago. This has to come before the numbers below, where
    // days have no upper limit.
    if (passed >= Long) return Words("MemberListCon.SetMunpaMemberListItem.406.52");
    // "(3일전)": the texts behind the numbers bring the closing bracket.
    if (passed < Day) return "(" + ToText(passed / Hour) + Words("MemberListCon.SetMunpaMemberListItem.398.94");
    return "(" + ToText(passed / Day) + Words("MemberListCon.SetMunpaMemberListItem.402.95");
}
std::string LastPlayedText(uint32_t moment) {
    const TimeSpan passed = TimeSpan::FromSeconds(SecondsPassed(moment));
    // Full days of 24 hours count, not dates: something from 23 hours ago is recent even if it was
    // yesterday.
    return passed.Days() == 0 ? Words("SYSTEM.TIME.RECENT")
                              : GameMain::GetDate_From_TransRichText2("SYSTEM.TIME.RECENT_DaysAgo", true, passed);
}
uint32_t SecondsPassed(uint32_t stamp) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    // The stamps are unsigned, so a plain difference would wrap round: 100 - 105 would give
    // 4294967291 seconds, more than a century.
    return now > stamp ? now - stamp : 0;
}

// --- Moments

std::string TimeOfDayText(const DateTime& moment) {
    return FormatText("{0:HH:mm}", moment);
}
std::string TimeOfDayText(uint32_t stamp) {
    return TimeOfDayText(GameMain::GetDateTime_ByLocal(stamp));
}
std::string TimeOfDayWithSeconds(const DateTime& moment) {
    return FormatText("{0:HH:mm:ss}", moment);
}
std::string HalfDayClock(const DateTime& moment) {
    // The small hh counts to 12, so morning and evening look alike unless the window shows the
    // half of the day, too.
    return FormatText("{0:hh:mm:ss}", moment);
}
std::string TimeOfDayInWords(const DateTime& moment) {
    const std::string hour = ToText(moment.Hour()) + Words("UI.TEXT_HOUR_TIME");
    // Full hours leave out the minutes. Neither number is padded, so 9:05 is written with 9 and 5.
    return moment.Minute() > 0 ? hour + " " + ToText(moment.Minute()) + Words("UI.TEXT_MIN") : hour;
}
std::string DayBeginsText() {
    const DateTime begins = Game().GetDungeonLocalTime(Limits::DayBegins);
    // TimeOfDayInWords doesn't pad the hour, so the zero is added here. The hour is that of the
    // converted time, not of the limit itself.
    return (begins.Hour() < 10 ? "0" : "") + TimeOfDayInWords(begins);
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
    // The empty start leaves only the end of the period to be written.
    return FromToText("", DateText(stamp));
}
std::string DateTimeText(uint32_t stamp) {
    return DateTimeText(GameMain::GetDateTime_ByLocal(stamp));
}
std::string WrittenDate(const DateTime& moment, const std::string& pattern) {
    // If the pattern can't be used, it is shown as it stands, so the mistake can be seen in the
    // window.
    return FormatDate(moment, pattern, *TextLanguage::Used().Dates).value_or(pattern);
}
bool IsFarOff(uint32_t end, uint32_t from) {
    constexpr int64_t ThreeYears = 3 * 365 * Day;
    // An end of 0 means that there is none. Widening to 64 bits lets an end before the start give
    // a negative difference, which isn't far off; in 32 bits it would wrap round and look like
    // many years.
    return end == 0 || int64_t{end} - from > ThreeYears;
}
std::string PeriodText(uint32_t start, uint32_t end, bool withHours) {
    // IsFarOff takes the end first, the other way round than this function. Both are plain
    // numbers, so the compiler wouldn't notice a swap.
    if (IsFarOff(end, start)) return Words("UI.PERIOD.ALWAYS");
    return withHours ? FromToText(DateTimeText(start), DateTimeText(end)) : FromToText(DateText(start), DateText(end));
}
