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

bool OpeningHours::IsEveryDay(const List<int>& days) {
    constexpr int Week = 7;
    return days.Count() >= Week;
}

std::string OpeningHours::DaysText(const List<int>& days, DaysIn place) {
    struct Day {
        const char *Name, *InOlderList; // the second text ends with the sign between two days
    };
    static constexpr Day Week[]{{"UI.DOW.Sunday", "SpecialDungeonContainer.DungeonUseDow.163.35"},
                                {"UI.DOW.Monday", "SpecialDungeonContainer.DungeonUseDow.164.35"},
                                {"UI.DOW.Tuesday", "SpecialDungeonContainer.DungeonUseDow.165.35"},
                                {"UI.DOW.Wednesday", "SpecialDungeonContainer.DungeonUseDow.166.35"},
                                {"UI.DOW.Thursday", "SpecialDungeonContainer.DungeonUseDow.167.35"},
                                {"UI.DOW.Friday", "SpecialDungeonContainer.DungeonUseDow.168.35"},
                                {"UI.DOW.Saturday", "SpecialDungeonContainer.DungeonUseDow.169.35"}};
    if (IsEveryDay(days)) return Words("UI.DOW.Everyday");
    const bool isOlder = place == DaysIn::OlderList;
    // The older list begins with Sunday, all others with Monday, so that Saturday and Sunday are neighbours.
    const List<int> order = isOlder ? List<int>{1, 2, 3, 4, 5, 6, 7} : List<int>{2, 3, 4, 5, 6, 7, 1};
    List<std::string> names;
    for (const int day : order)
        if (days.Contains(day)) names.Add(Words(isOlder ? Week[day - 1].InOlderList : Week[day - 1].Name));
    std::string text = Join(names, isOlder ? "" : BetweenFacts);
    if (isOlder && text.ends_with('/')) text.pop_back();
    return text;
}
std::string OpeningHours::OpensOnText(const List<int>& days) {
    std::string text = Words("UI.DUNGEON.DOW_OEPN_MESSAGE");
    if (!text.ends_with(' ')) text += ' ';
    return text + DaysText(days);
}
