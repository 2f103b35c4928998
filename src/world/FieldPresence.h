// What characters and their companions share in the field: the way from tiles to places, and the effects that hang on
// them, each with its key.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"

class EffectEndEvent;

class FieldPresence {
public:
    // --- Between tiles and places. Without a map each of these gives the origin
    static Vector3 CelltoWorld(const Int3& vecint);
    static Int3 WorldToCell(const Vector3& vec);
    static Vector3 ComputePosition(const Vector3& Pos); // on the ground

    void PoolEffect(int key, const std::string& name, const std::string& from); // returns the effect to its pool
    int effectKey = 0;                                                          // the last one given out
    Dictionary<int, Ref<EffectEndEvent>> liveEffectDic;

    enum Fading { NotFading, ComesIn, GoesOut } nFadeIn = NotFading;

protected:
    void PoolLiveEffects();
};
