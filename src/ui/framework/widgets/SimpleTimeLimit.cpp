/*
 * Finds the wording for a countdown that TimeLimitPanel starts and ends, choosing it by the whole
 * length.
 */
#include "ui/framework/widgets/SimpleTimeLimit.h"

#include "game/texts/TimeTexts.h"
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

std::string SimpleTimeLimit::TextOf(double left, double whole) const {
    constexpr int Minute = 60, Hour = 3600;
    // Both limits belong to the longer form: a whole of 3600 shows hours, 60 shows minutes, 59
    // only seconds.
    if (whole >= Hour) return TimeLeftText(left, TimeForm::HoursAndMinutes);
    return TimeLeftText(left, whole >= Minute ? TimeForm::MinutesAndSeconds : TimeForm::SecondsOnly);
}
