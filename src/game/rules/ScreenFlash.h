// How strongly the whole screen flashes: the white over results and draws, and the shine of a new level, an enhancement
// or a boss that falls.
#pragma once

// full: how strong the flash is made, as an alpha or as a shine. All flashes ask this, so what weakens them, such as a
// setting, belongs here.
constexpr float StrengthOfFlash(float full) {
    return full;
}
