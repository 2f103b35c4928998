// For functions where every moment counts: each is compiled a second time for processors with wider registers, and the
// program chooses as it starts. The sanitizers would come too late for that choice.
#pragma once

#if defined(__x86_64__) && !defined(SANITIZED)
#define FOR_ALL_PROCESSORS __attribute__((target_clones("avx2", "default")))
#else
#define FOR_ALL_PROCESSORS
#endif
