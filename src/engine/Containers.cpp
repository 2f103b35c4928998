/*
 * The throwing functions report failed checks of the containers, and HashPlaces keeps the hash
 * chains behind a dictionary. Places that share a head are linked by index through `next`. A
 * removed place stays as a gap, so that the other indices still match the dictionary's entries,
 * until Compact closes the gaps and relinks the rest.
 */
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

HashPlaces& HashPlaces::operator=(HashPlaces&& other) noexcept {
    places = std::exchange(other.places, {});
    heads = std::exchange(other.heads, {});
    shift = other.shift;
    count = std::exchange(other.count, 0);
    return *this;
}

int HashPlaces::Matching(int place, size_t hash) const {
    while (place >= 0 && places[place].hash != hash) place = places[place].next;
    return place;
}
int HashPlaces::First(size_t hash) const {
    return heads.empty() ? None : Matching(heads[HeadOf(hash)], hash);
}
int HashPlaces::Next(int place) const {
    return Matching(places[place].next, places[place].hash);
}

void HashPlaces::Append(size_t hash) {
    places.push_back({hash, None});
    ++count;
    // MakeHeads links the new place with the others. This also covers the first place, when there
    // are no heads yet.
    if (places.size() > heads.size()) return MakeHeads();
    places.back().next = std::exchange(heads[HeadOf(hash)], Length() - 1);
}

void HashPlaces::Remove(int place) {
    // The place must be in use, since the walk ends only at the link that leads to it.
    int* link = &heads[HeadOf(places[place].hash)];
    while (*link != place) link = &places[*link].next;
    *link = std::exchange(places[place].next, Removed);
    --count;
}

void HashPlaces::Compact() {
    std::erase_if(places, [](const Place& place) { return place.next == Removed; });
    MakeHeads();
}

void HashPlaces::Clear() {
    places.clear();
    heads.clear();
    count = 0;
}

// Makes as many heads as the next power of two above the number of places, so that there is room for more.
void HashPlaces::MakeHeads() {
    int bits = 3; // the number of upper bits of a hash that choose its head
    while ((size_t(1) << bits) < places.size()) ++bits;
    // For example, 9 places give 4 bits, so 16 heads and a shift of 60.
    shift = 64 - bits;
    heads.assign(size_t(1) << bits, None);
    for (int place = 0; place < Length(); ++place)
        if (IsUsed(place)) places[place].next = std::exchange(heads[HeadOf(places[place].hash)], place);
}
