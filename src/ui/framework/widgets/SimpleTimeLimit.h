// A time limit written out: hours and minutes, minutes and seconds, or seconds, by the time it begins with.
#pragma once

#include "ui/framework/widgets/TimeLimitPanel.h"

class SimpleTimeLimit : public TimeLimitPanel {
public:
    void TimeLimit(bool IsStop, uint32_t TimeTic, const std::string& Msg); // milliseconds
    void OffTimeLimit() { Hide(); }
    void Clear_On_MapLoad() { Hide(); }

protected:
    std::string TimeText(double left) override;
    void TimeIsOver() override { Hide(); }

private:
    uint32_t startedWith = 0; // milliseconds
};
