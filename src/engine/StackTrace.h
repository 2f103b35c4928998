// Stack traces for log entries: one function a line, the innermost first.
#pragma once

#include "engine/Standard.h"

// The calls that led here, without the newest `skip` of them.
std::string CaptureStackTrace(int skip = 0);
// Where the newest exception of this thread was thrown.
std::string StackTraceOfLastThrow();
