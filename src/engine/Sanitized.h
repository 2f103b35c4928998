// Whether this build has sanitizers, which look for faults while the program runs. SANITIZE in CMakeLists.txt turns
// them on.
#pragma once

#ifdef SANITIZED
constexpr bool IsSanitized = true;
#else
constexpr bool IsSanitized = false;
#endif
