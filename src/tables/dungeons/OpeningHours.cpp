/*
 * Turns the opening hours and weekdays of dungeons into text for the windows. Hours pass through
 * the game's conversion to local time before they are written. Weekdays start as bits, become
 * numbers from 1 to 7 in Days, and those numbers then pick the names.
 */
#include "tables/dungeons/OpeningHours.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/EntryTerms.h"

std::string OpeningHours::GetStr_LocalDungeonTime(const DungeonHours& hours, bool bLineChange) {
    // The minutes are taken after the conversion, since a time zone can change them: 10:00 in
    // Korea is 6:30 in India. Just the first time decides: 10:00 gives a space, 10:30 a new line
    // if bLineChange is set, or else nothing.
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
    // Bits count weekdays from 0 and the list from 1, so Sunday is 0 here and 1 in the result.
    for (uint32_t weekday = 0; weekday < 7; ++weekday)
        if (OpensOn(bits, weekday)) days.Add(static_cast<int>(weekday) + 1);
    return days;
}

bool OpeningHours::IsEveryDay(const List<int>& days) {
    constexpr int Week = 7;
    // Relies on a list without repeated days, as Days makes it, because it just counts them.
    return days.Count() >= Week;
}

// The names of the days, one behind the other. between: what stands before each but the first.
static std::string NamesOf(const List<int>& days, std::span<const char* const> names, const char* between = "") {
    List<std::string> texts;
    for (const int day : days) texts.Add(Words(names[static_cast<size_t>(day - 1)]));
    return Join(texts, between);
}
// Sunday must stay first: NamesOf takes day 1 from position 0. Days outside 1 to 7 have no entry.
static constexpr const char* Names[]{"UI.DOW.Sunday",   "UI.DOW.Monday", "UI.DOW.Tuesday", "UI.DOW.Wednesday",
                                     "UI.DOW.Thursday", "UI.DOW.Friday", "UI.DOW.Saturday"};

std::string OpeningHours::DaysText(const List<int>& days, DaysIn place) {
    static constexpr const char* WithSign[]{
        "SpecialDungeonContainer.DungeonUseDow.163.35", "SpecialDungeonContainer.DungeonUseDow.164.35",
        "SpecialDungeonContainer.DungeonUseDow.165.35", "SpecialDungeonContainer.DungeonUseDow.166.35",
        "SpecialDungeonContainer.DungeonUseDow.167.35", "SpecialDungeonContainer.DungeonUseDow.168.35",
        "SpecialDungeonContainer.DungeonUseDow.169.35"};
    // Returned before the check for the whole week, so the older list names all seven days one by
    // one.
    if (place == DaysIn::OlderList) return NamesOf(days, WithSign);
    return IsEveryDay(days) ? Words("UI.DOW.Everyday") : NamesOf(days, Names) + Words("UI.DOW.DayofWeek");
}
std::string OpeningHours::OpensOnText(const List<int>& days) {
    std::string text = Words("UI.DUNGEON.DOW_OEPN_MESSAGE");
    // The translated text may or may not end with a space; either way one stands before the first
    // day.
    if (!text.ends_with(' ')) text += ' ';
    return text + NamesOf(days, Names, " ");
}
