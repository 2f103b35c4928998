// Whether this build looks for faults while it runs: SANITIZE in CMakeLists.txt says so to every compiler.
#pragma once

#ifdef SANITIZED
constexpr bool IsSanitized = true;
#else
constexpr bool IsSanitized = false;
#endif
