// Stack traces for log entries.
#pragma once

#include "engine/Standard.h"

// Turns the compiler's name of a type or function into the name that it has in the source.
std::string ReadableName(const char* symbol);

// The calls that led here, and those that led to this thread's last throw: one function on each line, the innermost
// first.
std::string StackTraceHere();
std::string StackTraceOfLastThrow();
