// Plays a burst of light around an icon when something has been put into it.
#pragma once

#include "game/GameMain.h"
#include "game/rules/EffectKinds.h"
#include "map/EffectEndEvent.h"

// look: a value of IconEffect.
inline void BurstAround(SceneObject& icon, int look) {
    constexpr float Size = 1.1f; // a little larger than the icon
    Game().OutPoolEffect_UI_ItemIcon_Set(look, &icon, Vector3::Zero, Vector3::Zero, Vector3::One * Size);
}
