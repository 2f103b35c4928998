#include "engine/StackTrace.h"

std::string CaptureStackTrace(int) {
    return {};
}
std::string StackTraceOfLastThrow() {
    return {};
}
