// The dust that a player raises while he walks or rides.
#include "engine/Audio.h"
#include "engine/TextTools.h"
#include "engine/world/Animator.h"
#include "engine/world/ParticleSystem.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "map/EffectEndEvent.h"
#include "protocol/TileMeanings.h"
#include "world/ModelSocket.h"
#include "world/PC.h"

namespace {
// The dust ends softly: no more of it rises, and the effect is removed once the last has settled.
Routine EndMoveEffect(Ref<PC> player, Ref<EffectEndEvent> effect, float wait, int key) {
    if (auto dust = effect->Object().GetComponentInChildren<ParticleSystem>()) dust->Stop();
    co_await Seconds(wait);
    if (effect && player->liveEffectDic.Contains(key)) player->PoolEffect(key, effect->Object().Name(), "MoveEffect");
}
} // namespace

void PC::HandleAniLayers() {
    if (workTile != 0) ShowWork();
    if (IsMoving()) {
        CancelDelayed("ActivateLayer_Invoke");
        MoveEffectCheck();
    } else if (GameMain::Instance && Game().gameOption) {
        After("ActivateLayer_Invoke", Game().gameOption->fAnimationLatency);
    }
}

void PC::ActivateLayer_Invoke() {
    MoveEffectPool();
    _AudioSource->Stop();
}

void PC::MoveEffectCheck() {
    // The effect may have been removed with all others of this character.
    if (MoveEffect && liveEffectDic.Get(MoveEffect_DIc_Key) != MoveEffect) MoveEffect = nullptr;
    if (MoveEffect) {
        if (!IsMoving()) MoveEffectPool();
        return;
    }
    std::string tile = Game().GetTileName(finaltilexy.X, finaltilexy.Y);
    const bool isWater = Contains(tile, TileMeaning::Shallows), isRing = Contains(tile, TileMeaning::Ring);
    const char* onFoot = isWater ? "EFF_PC_Move_Water" : isRing ? "EFF_PC_Move_PvP" : "EFF_PC_Move_Dust";
    const char* mounted = isWater ? "EFF_PC_Move_Water2" : "EFF_Horse_Move_Dust";
    SceneObject& socket = _ModelSocket->Object();
    MoveEffect =
        Game().OutPoolEffect(nullptr, IsHorse() ? mounted : onFoot, socket.Position(), {}, Vector3::One, false);
    if (!MoveEffect) return;
    SceneObject& effect = MoveEffect->Object();
    effect.SetParent(&socket);
    effect.SetLocalPosition({});
    effect.SetLocalRotation({});
    effect.SetActive(true);
    MoveEffect_DIc_Key = LinkEffect(MoveEffect, SKILL_EFFECT_POS::BOTTOM);
}

void PC::MoveEffectPool() {
    if (!MoveEffect) return;
    float wait = 1;
    if (MoveEffect->MyAnimator) {
        MoveEffect->MyAnimator->Play("Fly_End");
        wait = 2;
    }
    if (Object().ActiveInHierarchy())
        Start(EndMoveEffect(this, MoveEffect, wait, MoveEffect_DIc_Key));
    else if (liveEffectDic.Contains(MoveEffect_DIc_Key))
        PoolEffect(MoveEffect_DIc_Key, MoveEffect->Object().Name(), Object().Name());
    MoveEffect = nullptr;
    MoveEffect_DIc_Key = 0;
}
