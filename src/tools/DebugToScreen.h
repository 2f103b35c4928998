// Shows developers the newest lines of the log above the game, while it is switched on.
#pragma once

#include "engine/Component.h"

#include <deque>

class ScrollView;
class Text;
struct LogEntry;

class DebugToScreen : public Component {
public:
    Ref<Text> Text_Log;
    Ref<ScrollView> Scroll_Log;

protected:
    void Enabled() override;
    void Disabled() override;
    void LateStep() override;

private:
    void HandleLog(const LogEntry& entry);
    std::deque<std::string> myLogQueue;
    bool isOld = false;
};
