#include "tables/dungeons/OpeningHours.h"

#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/DungeonHours.h"

std::string OpeningHours::GetStr_LocalDungeonTime(const DungeonHours& hours, bool bLineChange) {
    const bool isWholeHour = Game().GetDungeonLocalTime(hours.iStartHours, hours.iStartMins).Minute() == 0;
    const char* gap = isWholeHour ? " " : bLineChange ? "\n" : "";
    return FromToText(GetStr_LocalDungeonStartTime(hours.iStartHours, hours.iStartMins),
                      GetStr_LocalDungeonStartTime(hours.iEndHours, hours.iEndMins), gap);
}
std::string OpeningHours::GetStr_LocalDungeonStartTime(int iHours, int iMins) {
    return TimeOfDayInWords(Game().GetDungeonLocalTime(iHours, iMins));
}

List<int> OpeningHours::Days(uint32_t bits) {
    List<int> days;
    for (uint32_t weekday = 0; weekday < 7; ++weekday)
        if (OpensOn(bits, weekday)) days.Add(static_cast<int>(weekday) + 1);
    return days;
}

bool OpeningHours::IsEveryDay(const List<int>& days) {
    constexpr int Week = 7;
    return days.Count() >= Week;
}

std::string OpeningHours::DayText(int day) {
    static constexpr const char* Week[]{"UI.DOW.Sunday",   "UI.DOW.Monday", "UI.DOW.Tuesday", "UI.DOW.Wednesday",
                                        "UI.DOW.Thursday", "UI.DOW.Friday", "UI.DOW.Saturday"};
    return Words(Week[day - 1]);
}
std::string OpeningHours::OpensOnText(const List<int>& days) {
    std::string text = Words("UI.DUNGEON.DOW_OEPN_MESSAGE");
    for (const int day : days) text += " " + DayText(day);
    return text;
}
