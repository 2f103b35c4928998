// Which classes can use an item or a skill. Tables say it with one number, which has a bit for each class.
#pragma once

#include "protocol/enums/World.h"

constexpr int EveryClass = -1;
constexpr int ClassCount = static_cast<int>(JOB_TYPE::COUNT) - 1; // classes count from 1

// The bit of a class (a PCJob); 0 for a number that no class has, since clients may ask for any.
constexpr int BitOfClass(int job) {
    const bool isClass = job > static_cast<int>(JOB_TYPE::COMMON) && job < static_cast<int>(JOB_TYPE::COUNT);
    return isClass ? 1 << (job - 1) : 0;
}
constexpr bool HasClass(int classes, int job) {
    return (classes & BitOfClass(job)) != 0;
}
