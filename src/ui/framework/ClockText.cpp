/*
 * Turns a number of seconds into short texts for clocks, cool-downs and remaining times.
 */
#include "ui/framework/ClockText.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"

std::string MinutesAndSeconds(double seconds) {
    // Drops fractions and lifts negative times to 0: 59.9 gives "00:59", and -3 gives "00:00".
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
    // Seconds are added only below ten minutes: 125 gives 2 minutes 5 seconds, but 725 just 12
    // minutes.
    if (seconds < 600) return part(seconds / 60, "UI.TEXT_MIN") + " " + part(seconds % 60, "UI.TEXT_SEC");
    if (seconds < 3600) return part(seconds / 60, "UI.TEXT_MIN");
    return seconds < 86400 ? part(seconds / 3600, "UI.TEXT_HOUR") : "";
}
