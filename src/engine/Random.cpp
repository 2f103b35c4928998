#include "engine/Random.h"

#include <random>

namespace {
std::mt19937_64& Source() {
    static std::mt19937_64 source{std::random_device()()};
    return source;
}
} // namespace

int Random::Range(int least, int end) {
    if (end <= least) return least;
    return std::uniform_int_distribution<int>(least, end - 1)(Source());
}
float Random::Range(float least, float most) {
    // A float can tell 24 bits apart. The largest of their values gives the upper limit itself.
    constexpr uint64_t steps = (1 << 24) - 1;
    return least + (most - least) * (static_cast<float>(Source()() & steps) / steps);
}
void Random::SetSeed(uint64_t seed) {
    Source().seed(seed);
}
