#include "ui/framework/ClockText.h"

#include "engine/Numbers.h"

std::string MinutesAndSeconds(double seconds) {
    int whole = std::max(TruncateToInt<int>(seconds), 0);
    return fmt::format("{:02}:{:02}", whole / 60, whole % 60);
}

std::string CoolSeconds(float seconds) {
    return FormatNumber(seconds, seconds < 1 ? "F1" : "F0");
}
