// Checks of effects and objects for developers.
#pragma once

class PoolChecks {
public:
    // Writes the effects into the log that never end, because their templates have no EffectEndEvent or a disabled one.
    // Returns how many there are.
    static int CheckPoolItemHaseffectEndEvent();
    static int CheckPoolItem(); // writes the number of objects into the log, and returns it
};
