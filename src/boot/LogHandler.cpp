/*
 * Gathers log entries in memory and appends them to a file. HandleLog formats an entry and gives
 * it to LogFile::Add, which has the text written in the background once enough is waiting; errors
 * and the end of the component call Write directly. One lock guards the waiting text, the other
 * the file.
 */
#include "boot/LogHandler.h"

#include "boot/StartOptions.h"
#include "engine/Background.h"
#include "engine/DateTime.h"

#include <filesystem>
#include <fstream>
#include <mutex>

COMPONENT(LogHandler, Component, FIELDS(), ACTIONS())

// Adding text doesn't wait for the disk: when there is much, it is written in the background.
class LogFile : public std::enable_shared_from_this<LogFile> {
public:
    explicit LogFile(const std::string& path) : file(path, std::ios::app) {}
    void Add(std::string_view text) {
        constexpr size_t Much = 8192;
        std::unique_lock guard(textLock);
        const bool wasMuch = unwritten.size() >= Much;
        unwritten += text;
        // Only the call that crosses the limit starts a Write: 8000 waiting bytes and 300 new ones
        // do, the next call at 8300 doesn't.
        const bool hasBecomeMuch = !wasMuch && unwritten.size() >= Much;
        guard.unlock();
        // The task shares ownership, so the LogFile lives until it is written.
        if (hasBecomeMuch) RunInBackground([self = shared_from_this()] { self->Write(); });
    }
    void Write() {
        // Held from taking the text until it is written, so that two writers can't swap the order
        // of their parts.
        std::lock_guard guard(fileLock);
        std::string text;
        {
            std::lock_guard hold(textLock);
            text.swap(unwritten);
        }
        file << text << std::flush;
    }

private:
    std::mutex textLock, fileLock;
    std::string unwritten;
    std::ofstream file;
};

std::string LogHandler::Path() {
    return StartOptions::Current().DataFolder() + "/log.txt";
}

void LogHandler::Created() {
    std::error_code ignored;
    std::filesystem::create_directories(std::filesystem::path(Path()).parent_path(), ignored);
    file = std::make_shared<LogFile>(Path());
    file->Add("\n\n=============== Game started ================\n\n");
    Object().KeepAcrossScenes();
    Log::Entries.Add(this, &LogHandler::HandleLog);
}

void LogHandler::Destroyed() {
    // Removed first, so that no entry arrives after the last Write.
    Log::Entries.Remove(this, &LogHandler::HandleLog);
    file->Write();
}

void LogHandler::HandleLog(const LogEntry& entry) {
    file->Add(fmt::format("\n {} {} \n {}\n {}", ToText(DateTime::Now()), Log::KindName(entry.Kind), entry.Text,
                          entry.Trace));
    // Errors are written at once, because the client may crash after them.
    if (entry.Kind != LogKind::Log && entry.Kind != LogKind::Warning) file->Write();
}
