#include "ui/framework/widgets/SimpleTimeLimit.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"

COMPONENT(SimpleTimeLimit, TimeLimitPanel, FIELDS(), ACTIONS())

void SimpleTimeLimit::TimeLimit(bool IsStop, uint32_t TimeTic, const std::string& Msg) {
    if (IsStop || IsCounting()) Hide();
    if (IsStop) return;
    startedWith = TimeTic;
    Show(TimeTic / 1000.0, Msg);
}

std::string SimpleTimeLimit::TimeText(double left) {
    TimeSpan span = TimeSpan::FromSeconds(left);
    if (startedWith >= 3'600'000)
        return FormatText(GameMain::GetTranslationFile("UI.SIMPLE.TIME.LIMIT.TYPE1"),
                          TruncateToInt<int>(span.TotalHours()), span.Minutes());
    if (startedWith >= 60'000)
        return FormatText(GameMain::GetTranslationFile("UI.SIMPLE.TIME.LIMIT.TYPE2"), span.Minutes(), span.Seconds());
    return FormatText(GameMain::GetTranslationFile("UI.SIMPLE.TIME.LIMIT.TYPE3"), span.Seconds());
}
