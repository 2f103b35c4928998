/*
 * Writes lengths of time in several forms, from clock digits to words whose units come from the
 * game's texts.
 */
#include "game/texts/ClockText.h"

#include "engine/DateTime.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"

std::string MinutesAndSeconds(double seconds) {
    // Part seconds are cut off and a negative rest counts as 0, so 59.9 gives 00:59 and -3 gives
    // 00:00.
    int whole = std::max(TruncateToInt<int>(seconds), 0);
    return fmt::format("{:02}:{:02}", whole / 60, whole % 60);
}

std::string CoolSeconds(float seconds) {
    return FormatNumber(seconds, seconds < 1 ? "F1" : "F0");
}

std::string RestOfLife(uint32_t seconds) {
    auto part = [](uint32_t amount, const char* unit) {
        return std::to_string(amount) + GameMain::GetTranslationFile(unit);
    };
    if (seconds < 60) return part(seconds, "UI.TEXT_SEC");
    // 125 gives 2 minutes and 5 seconds. From 600 on the seconds are dropped, and from 3600 on the
    // minutes too, so 7199 is still 1 hour.
    if (seconds < 600) return part(seconds / 60, "UI.TEXT_MIN") + " " + part(seconds % 60, "UI.TEXT_SEC");
    if (seconds < 3600) return part(seconds / 60, "UI.TEXT_MIN");
    return seconds < 86400 ? part(seconds / 3600, "UI.TEXT_HOUR") : "";
}

std::string TimeInWords(double seconds, const char* days, const char* hours, const char* minutes) {
    const TimeSpan span = TimeSpan::FromSeconds(seconds);
    const char* key = span.TotalDays() >= 1 ? days : span.TotalHours() >= 1 ? hours : minutes;
    return FormatText(GameMain::GetTranslationFile(key), span);
}
