// Stack traces for log entries.
#pragma once

#include "engine/Standard.h"

// A type or function as its source names it, from the name that the compiler has made of it.
std::string ReadableName(const char* symbol);

// Where the newest exception of this thread was thrown: one function a line, the innermost first.
std::string StackTraceOfLastThrow();
