#include "tools/DebugToScreen.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"

COMPONENT(DebugToScreen, Component, FIELDS(Text_Log, Scroll_Log), ACTIONS())

static constexpr size_t MostLines = 100;

void DebugToScreen::Enabled() {
    Log::Entries.Add(this, &DebugToScreen::HandleLog);
}

void DebugToScreen::Disabled() {
    Log::Entries.Remove(this, &DebugToScreen::HandleLog);
}

void DebugToScreen::HandleLog(const LogEntry& entry) {
    myLogQueue.push_back(fmt::format("\n [{}] : {}", Log::KindName(entry.Kind), entry.Text));
    if (entry.Kind == LogKind::Exception) myLogQueue.push_back("\n" + entry.Trace);
    while (myLogQueue.size() > MostLines) myLogQueue.pop_front();
    isOld = true;
}

// Once a frame, however much was written.
void DebugToScreen::LateStep() {
    if (!isOld) return;
    isOld = false;
    // It follows the newest line until the reader scrolls back.
    const bool follows = Scroll_Log && (Scroll_Log->Content->Height() <= Scroll_Log->Viewport->Height() ||
                                        Scroll_Log->VerticalPosition() < 0.01f);
    std::string myLog;
    for (const std::string& line : myLogQueue) myLog += line;
    Text_Log->SetText(myLog);
    if (!follows) return;
    Scroll_Log->Content->RebuildNow();
    Scroll_Log->SetVerticalPosition(0);
}
