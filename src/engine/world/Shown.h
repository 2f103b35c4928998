// A list of all visible components of a class, in no particular order. Each component adds itself when it is shown, and
// removes itself when it is hidden.
#pragma once

#include "engine/Standard.h"

template <typename T>
class Shown {
public:
    static const std::vector<T*>& All() { return all; }
    static void Add(T* component) { all.push_back(component); }
    static void Remove(T* component) {
        auto found = std::find(all.begin(), all.end(), component);
        if (found == all.end()) return;
        *found = all.back();
        all.pop_back();
    }

private:
    static inline std::vector<T*> all;
};
