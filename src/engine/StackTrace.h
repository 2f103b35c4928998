// Stack traces for log entries.
#pragma once

#include "engine/Standard.h"

// Where the newest exception of this thread was thrown: one function a line, the innermost first.
std::string StackTraceOfLastThrow();
