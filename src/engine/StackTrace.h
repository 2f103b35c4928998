// Stack traces for log entries.
#pragma once

#include "engine/Standard.h"

std::string CaptureStackTrace(int skip = 0);
// Where the newest exception of this thread was thrown.
std::string StackTraceOfLastThrow();
