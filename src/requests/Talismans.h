// Talismans that the server uses again by itself when the effect of one ends.
#pragma once

struct TalismanUse {
    static void BujeogAutoUse(bool isOn);
    static inline bool IsAutomatic = false; // as the server knows it
};
