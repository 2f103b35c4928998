/*
 * Collects log entries in a queue while the component is enabled, and hands the joined text to the
 * label once per frame at most. HandleLog only marks the label as outdated; LateStep does the
 * costly part.
 */
#include "tools/DebugToScreen.h"

#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "tools/DeveloperTools.h"

COMPONENT(DebugToScreen, Component, FIELDS(Text_Log, Scroll_Log), ACTIONS())

static constexpr size_t MostLines = 100;

void DebugToScreen::Enabled() {
    Log::Entries.Add(this, &DebugToScreen::HandleLog);
}

// The queue stays, so old lines are still there after switching on again, but entries logged in
// between are missing.
void DebugToScreen::Disabled() {
    Log::Entries.Remove(this, &DebugToScreen::HandleLog);
}

void DebugToScreen::HandleLog(const LogEntry& entry) {
    myLogQueue.push_back(fmt::format("\n [{}] : {}", Log::KindName(entry.Kind), entry.Text));
    // The trace takes one place of the 100, however many lines it has.
    if (entry.Kind == LogKind::Exception) myLogQueue.push_back("\n" + entry.Trace);
    while (myLogQueue.size() > MostLines) myLogQueue.pop_front();
    isOld = true;
}

// The label is written only once in a frame, however many lines came.
void DebugToScreen::LateStep() {
    if (!isOld) return;
    isOld = false;
    std::string myLog;
    for (const std::string& line : myLogQueue) myLog += line;
    DeveloperTools::ShowLog(myLog, *Text_Log, Scroll_Log);
}
