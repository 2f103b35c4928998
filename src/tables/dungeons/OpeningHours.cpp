#include "tables/dungeons/OpeningHours.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/DungeonHours.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

TimeSpan OpeningHours::ToLocal(int hour, int minute) {
    TimeSpan time(hour, minute, 0);
    if (!TextDataHolder::GetTextData_Define().Has("LocalTime")) return time;
    double offset = std::round((DateTime::Now() - DateTime::UtcNow()).TotalMinutes()) * 60;
    return time + TimeSpan::FromSeconds(offset) - TimeSpan(Limits::KoreaAhead, 0, 0);
}

std::string OpeningHours::TimeText(int hour, int minute) {
    constexpr int Day = 24 * 60;
    int minutes = static_cast<int>(ToLocal(hour, minute).TotalMinutes());
    minutes = (minutes % Day + Day) % Day;
    return TimeOfDayInWords(minutes / 60, minutes % 60);
}

std::string OpeningHours::SpanText(int startHour, int startMinute, int endHour, int endMinute, bool breaksLine) {
    const bool isAllDay = startHour % 24 == endHour % 24 && startMinute == endMinute;
    if (isAllDay) return GameMain::GetTranslationFile("UI.TEXT_ALL_DAY");
    const bool isWholeHour = ToLocal(startHour, startMinute).Minutes() == 0;
    const char* gap = isWholeHour ? " " : breaksLine ? "\n" : "";
    return FromToText(TimeText(startHour, startMinute), TimeText(endHour, endMinute), gap);
}

List<int> OpeningHours::Days(uint32_t bits) {
    List<int> days;
    for (uint32_t weekday = 0; weekday < 7; ++weekday)
        if (OpensOn(bits, weekday)) days.Add(static_cast<int>(weekday) + 1);
    return days;
}

std::string OpeningHours::DaysText(const List<int>& days) {
    static constexpr const char* Keys[]{"UI.DOW.Sunday",   "UI.DOW.Monday", "UI.DOW.Tuesday", "UI.DOW.Wednesday",
                                        "UI.DOW.Thursday", "UI.DOW.Friday", "UI.DOW.Saturday"};
    List<std::string> names;
    for (const int day : {2, 3, 4, 5, 6, 7, 1}) // from Monday on, so that Saturday and Sunday are neighbours
        if (days.Contains(day)) names.Add(GameMain::GetTranslationFile(Keys[day - 1]));
    return Join(names, BetweenFacts);
}
std::string OpeningHours::OpensOnText(const List<int>& days) {
    std::string text = GameMain::GetTranslationFile("UI.DUNGEON.DOW_OEPN_MESSAGE");
    if (!text.ends_with(' ')) text += ' ';
    return text + DaysText(days);
}
