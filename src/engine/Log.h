// The log of the client. Subscribers get the entries in order and on the main thread. Entries of other threads wait for
// the next frame.
#pragma once

#include "engine/Handlers.h"

enum class LogKind { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 };

struct LogEntry {
    LogKind Kind;
    std::string Text;
    std::string Trace; // the stack trace of an exception
};

class Log {
public:
    // If there are arguments, the text is a pattern with {} in their places. The text is only put together when
    // somebody reads entries of this kind.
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
    // Only entries of the kinds Assert and Exception, not those of Error. Subscribers to Entries get every kind, and so
    // each entry has to be put together for them.
    static Handlers<const LogEntry&> Failures;
    // Whether anybody reads entries of this kind. The console shows every kind except Log, and subscribers to Entries
    // get all.
    static bool IsRead(LogKind kind);
    static void SetConsole(bool on);
    // Delivers the entries of other threads. Called once in each frame.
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
