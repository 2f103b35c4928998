// Spans of time and amounts as the windows write them. Spans are in seconds; their hours go on past 23.
#include "game/texts/TimeTexts.h"

#include "engine/TextTools.h"

namespace {
// In the largest unit that fits; the term's text tells how.
std::string Remaining(uint32_t seconds, bool useDays, const char* ending) {
    const char* unit = useDays && seconds >= 86400 ? "Days"
                       : seconds >= 3600           ? "Hour"
                       : seconds >= 60             ? "Min"
                                                   : "Second";
    bool found = false;
    return GameMain::GetTranslationFile(std::string("SYSTEM.TIME.DateTime_") + unit + ending, found, true,
                                        TimeSpan::FromSeconds(seconds));
}
// The two largest units, or the seconds alone.
std::string TwoUnits(uint32_t seconds, const char* separator, const char* digits) {
    auto write = [&](uint32_t number) { return FormatNumber(number, digits); };
    uint32_t hours = seconds / 3600, minutes = seconds / 60 % 60;
    if (hours > 0) return write(hours) + separator + write(minutes);
    if (minutes > 0) return write(minutes) + separator + write(seconds % 60);
    return write(seconds);
}
} // namespace

std::string TimeTexts::GetTimeStr_Remain(uint32_t uTime, bool bUseDays) {
    return Remaining(uTime, bUseDays, "");
}
std::string TimeTexts::GetTimeStr_Remain_WithStr(uint32_t uTime, bool bUseDays) {
    return Remaining(uTime, bUseDays, "_Remain");
}
std::string TimeTexts::GetTimeStr_Remain_SiegeTab(uint32_t uTime) {
    return TwoUnits(uTime, " : ", "0");
}
std::string TimeTexts::GetTimeStr_Remain_RaidRemain(uint32_t uTime) {
    return TwoUnits(uTime, ":", "00");
}
std::string TimeTexts::GetTimeStr_Remain_BossRaidRemain(uint32_t uTime) {
    return FormatText("{0:00}:{1:00}:{2:00}", uTime / 3600, uTime / 60 % 60, uTime % 60);
}
std::string TimeTexts::GetTimeStr_RemainTime_DoubleUnit(uint32_t uTime) {
    return FormatText("{0}:{1:00}", uTime / 60, uTime % 60);
}
