#include "tables/dungeons/OpeningHours.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/DungeonHours.h"

std::string OpeningHours::GetStr_LocalDungeonTime(const DungeonHours& hours, bool bLineChange) {
    if (hours.AreAllDay()) return Words("UI.TEXT_ALL_DAY");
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

std::string OpeningHours::DaysText(const List<int>& days) {
    static constexpr const char* Keys[]{"UI.DOW.Sunday",   "UI.DOW.Monday", "UI.DOW.Tuesday", "UI.DOW.Wednesday",
                                        "UI.DOW.Thursday", "UI.DOW.Friday", "UI.DOW.Saturday"};
    List<std::string> names;
    for (const int day : {2, 3, 4, 5, 6, 7, 1}) // from Monday on, so that Saturday and Sunday are neighbours
        if (days.Contains(day)) names.Add(Words(Keys[day - 1]));
    return Join(names, BetweenFacts);
}
std::string OpeningHours::OpensOnText(const List<int>& days) {
    std::string text = Words("UI.DUNGEON.DOW_OEPN_MESSAGE");
    if (!text.ends_with(' ')) text += ' ';
    return text + DaysText(days);
}
