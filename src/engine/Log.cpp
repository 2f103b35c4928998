#include "engine/Log.h"

#include <mutex>
#include <thread>

Handlers<const LogEntry&> Log::Entries, Log::Failures;

namespace {
const std::thread::id mainThread = std::this_thread::get_id();
std::mutex pendingLock;
std::vector<LogEntry> pending;
bool console = true;
// What subscribers have written while they handle an entry. None while they don't handle any.
std::optional<std::vector<LogEntry>> writtenMeanwhile;

bool IsForConsole(LogKind kind) {
    return console && kind != LogKind::Log;
}

bool IsFailure(LogKind kind) {
    return kind == LogKind::Assert || kind == LogKind::Exception;
}

void Print(const LogEntry& entry) {
    std::string line = fmt::format("[{}] {}\n", Log::KindName(entry.Kind), entry.Text);
    if (!entry.Trace.empty()) line += entry.Trace + "\n";
    std::fwrite(line.data(), 1, line.size(), stderr);
}
void TellSubscribers(const LogEntry& entry) {
    Log::Entries.Fire(entry);
    if (IsFailure(entry.Kind)) Log::Failures.Fire(entry);
}
void Deliver(const LogEntry& entry) {
    if (IsForConsole(entry.Kind)) Print(entry);
    if (writtenMeanwhile) return writtenMeanwhile->push_back(entry);
    writtenMeanwhile.emplace();
    TellSubscribers(entry);
    // Subscribers hear afterwards what they have written meanwhile, but not what they write about that: one that fails
    // each time would never end.
    for (const LogEntry& next : std::exchange(*writtenMeanwhile, {})) TellSubscribers(next);
    writtenMeanwhile.reset();
}
} // namespace

const char* Log::KindName(LogKind kind) {
    static const char* names[] = {"Error", "Assert", "Warning", "Log", "Exception"};
    return names[static_cast<int>(kind)];
}

bool Log::IsRead(LogKind kind) {
    return Entries.Count() > 0 || (Failures.Count() > 0 && IsFailure(kind)) || IsForConsole(kind);
}
void Log::SetConsole(bool on) {
    console = on;
}

void Log::Write(LogKind kind, std::string text, std::string trace) {
    LogEntry entry{kind, std::move(text), std::move(trace)};
    if (std::this_thread::get_id() == mainThread) return Deliver(entry);
    constexpr size_t MostPending = 10'000; // further ones are lost, so that a fault in a loop can't take all memory
    std::lock_guard hold(pendingLock);
    if (pending.size() < MostPending) pending.push_back(std::move(entry));
}

void Log::DeliverPending() {
    std::vector<LogEntry> entries;
    {
        std::lock_guard hold(pendingLock);
        entries.swap(pending);
    }
    for (const LogEntry& entry : entries) Deliver(entry);
}
