#include "ui/framework/widgets/SimpleTimeLimit.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "ui/hud/PartOfScreen.h"

COMPONENT(SimpleTimeLimit, TimeLimitPanel, FIELDS(), ACTIONS())

Ref<SimpleTimeLimit> SimpleTimeLimit::OnMainScreen() {
    return PartOfScreen<SimpleTimeLimit>();
}

void SimpleTimeLimit::test_TimeLimit() {
    if (bIsStop)
        OffTimeLimit();
    else
        TimeLimit(TimeTic, StrMsg);
}

std::string SimpleTimeLimit::TextOf(double secondsLeft, double whole) const {
    constexpr int Minute = 60, Hour = 3600;
    const int left = static_cast<int>(secondsLeft);
    if (whole >= Hour)
        return FormatText(GameMain::GetTranslationFile("UI.SIMPLE.TIME.LIMIT.TYPE1"), left / Hour,
                          left / Minute % Minute);
    if (whole >= Minute)
        return FormatText(GameMain::GetTranslationFile("UI.SIMPLE.TIME.LIMIT.TYPE2"), left / Minute, left % Minute);
    return FormatText(GameMain::GetTranslationFile("UI.SIMPLE.TIME.LIMIT.TYPE3"), left);
}
