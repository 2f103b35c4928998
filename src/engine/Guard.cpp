/*
 * Runs a call and turns an exception from it into a log entry and false.
 */
#include "engine/Guard.h"

#include "engine/Log.h"
#include "engine/StackTrace.h"

bool Guarded(const char* where, Call call) {
    try {
        call();
        return true;
    } catch (...) {
        LogCurrentException(where);
        return false;
    }
}

void LogCurrentException(const char* where) {
    std::string text;
    try {
        // Throws the current exception again to learn its type, so this must run while one is
        // being handled; otherwise the program ends.
        throw;
    } catch (const std::exception& error) {
        text = fmt::format("{}: {} (in {})", ReadableName(typeid(error).name()), error.what(), where);
    } catch (...) {
        text = fmt::format("Unknown exception (in {})", where);
    }
    Log::Write(LogKind::Exception, std::move(text), StackTraceOfLastThrow());
}
