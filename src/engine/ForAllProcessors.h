// For functions whose speed matters most. Each one is compiled twice, the second time for processors with wider
// registers, and the program chooses when it starts. Builds with sanitizers have only one version, since the choice
// happens before the sanitizers are ready.
#pragma once

#if defined(__x86_64__) && !defined(SANITIZED)
#define FOR_ALL_PROCESSORS __attribute__((target_clones("avx2", "default")))
#else
#define FOR_ALL_PROCESSORS
#endif
