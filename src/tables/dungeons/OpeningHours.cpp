#include "tables/dungeons/OpeningHours.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/DungeonHours.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

TimeSpan OpeningHours::GetDungeonLocalTime(int iHourTime, int iMinTime) {
    TimeSpan time(iHourTime, iMinTime, 0);
    if (!TextDataHolder::GetTextData_Define().Has("LocalTime")) return time;
    double offset = std::round((DateTime::Now() - DateTime::UtcNow()).TotalMinutes()) * 60;
    return time + TimeSpan::FromSeconds(offset) - TimeSpan(Limits::KoreaAhead, 0, 0);
}

std::string OpeningHours::GetStr_LocalDungeonStartTime(int iHours, int iMins) {
    constexpr int Day = 24 * 60;
    int minutes = static_cast<int>(GetDungeonLocalTime(iHours, iMins).TotalMinutes());
    minutes = (minutes % Day + Day) % Day;
    return TimeOfDayInWords(minutes / 60, minutes % 60);
}

std::string OpeningHours::GetStr_LocalDungeonTime(int iStartHours, int iStartMins, int iEndHours, int iEndMins,
                                                  bool bLineChange) {
    const bool isAllDay = iStartHours % 24 == iEndHours % 24 && iStartMins == iEndMins;
    if (isAllDay) return GameMain::GetTranslationFile("UI.TEXT_ALL_DAY");
    const bool isWholeHour = GetDungeonLocalTime(iStartHours, iStartMins).Minutes() == 0;
    const char* gap = isWholeHour ? " " : bLineChange ? "\n" : "";
    return FromToText(GetStr_LocalDungeonStartTime(iStartHours, iStartMins),
                      GetStr_LocalDungeonStartTime(iEndHours, iEndMins), gap);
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
