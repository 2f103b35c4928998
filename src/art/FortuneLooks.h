// The kinds of fortune and how each looks.
#pragma once

#include <algorithm>
#include <array>
#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

struct FortuneLook {
    enum Box { Red, Green, Blue };

    const char* Name;             // the colour of an option's name
    Box Set;                      // around a completed set
    std::string_view Lights[5]{}; // what shines in the orb of an option, all at once
};
// By the number of the kind, which the table Harvolen_FortuneInfo counts from 1.
inline constexpr std::array fortuneLooks{
    FortuneLook{.Name = "#FF0000", .Set = FortuneLook::Red, .Lights = {"#FF4A3A"}},   // wealth
    FortuneLook{.Name = "#00FF00", .Set = FortuneLook::Green, .Lights = {"#4AE06A"}}, // health
    FortuneLook{.Name = "#0000FF", .Set = FortuneLook::Blue, .Lights = {"#4A8AFF"}},  // fights
    FortuneLook{.Name = "#FFFFFF",                                                    // bonds
                .Set = FortuneLook::Blue,
                .Lights = {"#FF4A3A", "#4AE06A", "#4A8AFF", "#B4B1AC", "#B4B1AC99"}},
};

// Null for a number that no kind has.
constexpr const FortuneLook* LookOfFortune(int kind) {
    const bool isKnown = kind >= 1 && kind <= static_cast<int>(fortuneLooks.size());
    return isKnown ? &fortuneLooks[static_cast<size_t>(kind) - 1] : nullptr;
}

// The lights that each orb has for all of them.
inline std::vector<std::string> FortuneLights() {
    std::vector<std::string> lights;
    for (const FortuneLook& look : fortuneLooks)
        for (const std::string_view light : look.Lights)
            if (!light.empty() && std::ranges::find(lights, light) == lights.end()) lights.emplace_back(light);
    return lights;
}
