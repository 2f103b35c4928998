// Talismans that the server uses again automatically when their effect ends.
#pragma once

struct TalismanUse {
    static void BujeogAutoUse(bool isOn);
    static inline bool IsAutomatic = false; // whether the server does so now
};
