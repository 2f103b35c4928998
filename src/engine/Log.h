// The log of the client. Entries reach their subscribers on the main thread, in order; those of other threads wait for
// the next frame.
#pragma once

#include "engine/Handlers.h"

enum class LogKind { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 };

struct LogEntry {
    LogKind Kind;
    std::string Text;
    std::string Trace; // of exceptions
};

class Log {
public:
    // With arguments the text is a pattern with {} places; it is put together only when somebody reads this kind.
    template <typename... Args>
    static void Info(std::string_view text, const Args&... args) {
        Put(LogKind::Log, text, args...);
    }
    template <typename... Args>
    static void Warning(std::string_view text, const Args&... args) {
        Put(LogKind::Warning, text, args...);
    }
    template <typename... Args>
    static void Error(std::string_view text, const Args&... args) {
        Put(LogKind::Error, text, args...);
    }
    template <typename... Args>
    static void Assert(std::string_view text, const Args&... args) {
        Put(LogKind::Assert, text, args...);
    }
    static void Write(LogKind kind, std::string text, std::string trace = {});

    static Handlers<const LogEntry&> Entries;
    // Only asserts and exceptions, for those who don't want everything else to be written for them.
    static Handlers<const LogEntry&> Failures;
    // Kinds that nobody reads cost nothing: the console shows warnings and worse, subscribers see all.
    static bool IsRead(LogKind kind);
    static void SetConsole(bool on);
    // Delivers what other threads wrote; called once a frame.
    static void DeliverPending();
    static const char* KindName(LogKind kind);

private:
    template <typename... Args>
    static void Put(LogKind kind, std::string_view text, const Args&... args) {
        if (!IsRead(kind)) return;
        if constexpr (sizeof...(Args) == 0)
            Write(kind, std::string(text));
        else
            Write(kind, fmt::vformat(text, fmt::make_format_args(args...)));
    }
};
