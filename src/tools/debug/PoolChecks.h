// What developers want to know of effects and objects.
#pragma once

class PoolChecks {
public:
    // Logs the effects that nothing ends, as their templates have no EffectEndEvent or one that is off, and counts
    // them.
    static int CheckPoolItemHaseffectEndEvent();
    static int CheckPoolItem(); // logs how many objects there are, and returns it
};
