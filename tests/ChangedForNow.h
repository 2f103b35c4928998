// Gives something another value, and puts the old one back at the end of the scope.
#pragma once

#include <utility>

template <typename T>
class ChangedForNow {
public:
    ChangedForNow(T& place, T value) : place(place), before(std::exchange(place, std::move(value))) {}
    ~ChangedForNow() { place = std::move(before); }
    ChangedForNow(const ChangedForNow&) = delete;
    ChangedForNow& operator=(const ChangedForNow&) = delete;

private:
    T& place;
    T before;
};
