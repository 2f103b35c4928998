// The second countdown of the main screen: a message, and the time that is left in words. The whole time decides
// whether these are hours and minutes, minutes and seconds, or seconds, so that the text keeps its form to the end.
#pragma once

#include "ui/framework/widgets/TimeLimitPanel.h"

class SimpleTimeLimit : public TimeLimitPanel {
public:
    static Ref<SimpleTimeLimit> OnMainScreen(); // null while there is no main screen

    void Clear_On_MapLoad() { OffTimeLimit(); }

    // --- For developers: test_TimeLimit begins a countdown with these values, or ends it if bIsStop is set
    void test_TimeLimit();
    uint32_t TimeTic = 0; // milliseconds
    bool bIsStop = false;
    std::string StrMsg;

protected:
    std::string TextOf(double left, double whole) const override;
};
