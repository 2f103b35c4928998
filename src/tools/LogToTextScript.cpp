/*
 * Collects log entries as finished text in two bounded lists and shows one of them in the panel.
 * Log events fill the lists even while the panel is closed; they and the panel's buttons only mark
 * the label as old, and LateStep rebuilds it.
 */
#include "tools/LogToTextScript.h"

#include "engine/DateTime.h"
#include "engine/SceneObject.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "tools/DeveloperTools.h"
#include "ui/chat/GmConsole.h"

COMPONENT(LogToTextScript, Component, FIELDS(Content, logText, Scroll_Log), ACTIONS(Open, Close, Change))

static void Keep(std::deque<std::string>& entries, const std::string& entry) {
    // The 30th entry pushes out the oldest one. Each list has its own limit, so a flood of plain
    // entries can't push errors out of the list of errors.
    constexpr size_t Most = 29;
    entries.push_back(entry);
    if (entries.size() > Most) entries.pop_front();
}

void LogToTextScript::Created() {
    Log::Entries.Add(this, &LogToTextScript::HandleLog);
    GmConsole::LogWanted.Add(this, &LogToTextScript::Open);
}
void LogToTextScript::Destroyed() {
    // Both events are static, so they would go on calling this object after its end if it stayed
    // registered.
    Log::Entries.Remove(this, &LogToTextScript::HandleLog);
    GmConsole::LogWanted.Remove(this, &LogToTextScript::Open);
}

void LogToTextScript::Open() {
    Content->SetActive(true);
    isOld = true;
}
void LogToTextScript::Close() {
    Content->SetActive(false);
}
void LogToTextScript::Change() {
    _bException = !_bException;
    isOld = true;
}

void LogToTextScript::HandleLog(const LogEntry& entry) {
    if (entry.Kind == LogKind::Warning) return;
    std::string text = fmt::format("{} [{}] {}\n", ToText(DateTime::Now()), Log::KindName(entry.Kind), entry.Text);
    if (entry.Kind == LogKind::Error || entry.Kind == LogKind::Exception) text += entry.Trace + "\n";
    Keep(List_Log, text);
    if (entry.Kind != LogKind::Log) Keep(List_Exception, text);
    isOld = true;
}

// The label is written only once in a frame, however many entries came, and only while the panel is open.
void LogToTextScript::LateStep() {
    // A closed panel returns before the mark is cleared, so whatever came meanwhile is written
    // once the panel opens.
    if (!isOld || !Content->ActiveInHierarchy()) return;
    isOld = false;
    std::string all;
    for (const std::string& entry : _bException ? List_Exception : List_Log) all += entry;
    DeveloperTools::ShowLog(all, *logText, Scroll_Log);
}
