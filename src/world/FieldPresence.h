// What characters and their companions share in the field: the way from tiles to places, and the effects that hang on
// them. Each effect has the key under which it was given.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"

class EffectEndEvent;

class FieldPresence {
public:
    // --- Without a map every conversion gives the origin
    static Vector3 CelltoWorld(const Int3& vecint);
    static Int3 WorldToCell(const Vector3& vec);
    static Vector3 ComputePosition(const Vector3& Pos); // on the ground

    void PoolEffect(int key, const std::string& name, const std::string& from); // it goes back to its pool
    int effectKey = 0;                                                          // the last one given out
    Dictionary<int, Ref<EffectEndEvent>> liveEffectDic;

    enum Fading { NotFading, ComesIn, GoesOut } nFadeIn = NotFading;

protected:
    void PoolLiveEffects();
};
