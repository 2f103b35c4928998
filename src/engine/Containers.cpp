#include "engine/Containers.h"

IndexError::IndexError(int64_t index, size_t count)
    : std::out_of_range(fmt::format("Index {} is outside of {} items", index, count)) {}

void ThrowIndexError(int64_t index, size_t count) {
    throw IndexError(index, count);
}
void ThrowMissingKey(const std::string& key) {
    throw KeyError("The key is missing: " + key);
}
void ThrowPresentKey(const std::string& key) {
    throw KeyError("The key is present already: " + key);
}
