#include "boot/LogHandler.h"

#include "boot/StartOptions.h"
#include "engine/DateTime.h"
#include "engine/Files.h"

#include <filesystem>

COMPONENT(LogHandler, Component, FIELDS(), ACTIONS())

std::string LogHandler::Path() {
    const std::string& folder = StartOptions::Current().Data;
    return (folder.empty() ? Files::DataFolder() : folder) + "/log.txt";
}

void LogHandler::Created() {
    std::error_code ignored;
    std::filesystem::create_directories(std::filesystem::path(Path()).parent_path(), ignored);
    _writer.open(Path(), std::ios::app);
    _writer << "\n\n=============== Game started ================\n\n";
    Object().KeepAcrossScenes();
    Log::Entries.Add(this, &LogHandler::HandleLog);
}

void LogHandler::Destroyed() {
    Log::Entries.Remove(this, &LogHandler::HandleLog);
    _writer.close();
}

void LogHandler::HandleLog(const LogEntry& entry) {
    _writer << fmt::format("\n {} {} \n {}\n {}", ToText(DateTime::Now()), Log::KindName(entry.Kind), entry.Text,
                           entry.Trace);
    // What may be followed by the end of the client must be in the file by then.
    if (entry.Kind != LogKind::Log && entry.Kind != LogKind::Warning) _writer.flush();
}
