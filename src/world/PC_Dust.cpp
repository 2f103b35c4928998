// The dust that a player raises while he walks or rides.
#include "engine/Audio.h"
#include "engine/TextTools.h"
#include "engine/world/Animator.h"
#include "engine/world/ParticleSystem.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "map/EffectEndEvent.h"
#include "map/MapObject.h"
#include "protocol/TileMeanings.h"
#include "world/ModelSocket.h"
#include "world/PC.h"

namespace {
// What runners and riders raise. The first row counts whose word is in what the tile means (TileMeaning) or in how it
// looks, such as "Snow" (content/maps). How an effect looks follows from its name, see map/NamedEffect.cpp.
struct Dust {
    std::string_view Ground, OnFoot, Mounted;
};
constexpr Dust AllDust[] = {{TileMeaning::Shallows, "EFF_PC_Move_Water", "EFF_PC_Move_Water2"},
                            {TileMeaning::Ring, "EFF_PC_Move_PvP", "EFF_Horse_Move_Dust"},
                            {"", "EFF_PC_Move_Dust", "EFF_Horse_Move_Dust"}}; // any other ground
std::string_view DustUnder(const PC& player) {
    const Int3& tile = player.finaltilexy;
    const Ref<MapObject> map = MapObject::Loaded();
    const Tile* meaning = Game().GetCurrentBlock(tile.X, tile.Y);
    const TileLookName* look = map ? map->LookAt(tile.X, tile.Y) : nullptr;
    const Dust& dust = *std::ranges::find_if(AllDust, [&](const Dust& each) {
        return each.Ground.empty() || (meaning && Contains(meaning->Name, each.Ground)) ||
               (look && Contains(look->Name, each.Ground));
    });
    return player.IsHorse() ? dust.Mounted : dust.OnFoot;
}

// The dust ends softly: no more of it rises, and the effect is removed once the last has settled.
Routine EndMoveEffect(Ref<PC> player, Ref<EffectEndEvent> effect, float wait, int key) {
    if (auto dust = effect->Object().GetComponentInChildren<ParticleSystem>()) dust->Stop();
    co_await Seconds(wait);
    if (effect && player->liveEffectDic.Contains(key)) player->PoolEffect(key, effect->Object().Name(), "MoveEffect");
}
} // namespace

void PC::HandleAniLayers() {
    if (kindOfWork != 0) ShowWork();
    if (DoFeetMove()) {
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
    const std::string_view dust = DoFeetMove() ? DustUnder(*this) : "";
    if (MoveEffect && MoveEffect->Object().Name() == dust) return;
    MoveEffectPool();
    if (dust.empty()) return;
    SceneObject& socket = _ModelSocket->Object();
    MoveEffect = Game().OutPoolEffect(this, std::string(dust), socket.Position(), {}, Vector3::One, false);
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
