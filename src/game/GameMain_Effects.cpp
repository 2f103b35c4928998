/*
 * Supplies weak bodies for GameMain's pooled effects, weather, money and shot methods. Each passes
 * its name to NotBuilt; those that give an effect then return an empty Ref, the pool check returns
 * false, and the two routines finish without waiting for anything. An ordinary definition with the
 * same signature replaces the weak one at link time, so a change of parameters has to be made in
 * the class and in both definitions together.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"

// The result is an empty Ref, so test it before using the effect.
[[gnu::weak]] Ref<EffectEndEvent> GameMain::OutPoolEffect(const Ref<Character>&, const std::string&, const Vector3&,
                                                          const Vector3&, const Vector3&, bool, SKILL_EFFECT_POS) {
    NotBuilt("GameMain::OutPoolEffect");
    return {};
}

[[gnu::weak]] Ref<EffectEndEvent> GameMain::OutPoolEffect_UI(const std::string&, const Ref<SceneObject>&,
                                                             const Vector3&, const Vector3&, const Vector3&, bool) {
    NotBuilt("GameMain::OutPoolEffect_UI");
    return {};
}

// This and the next two take a number where OutPoolEffect_UI takes a string; the other parameters
// are the same.
[[gnu::weak]] Ref<EffectEndEvent> GameMain::OutPoolEffect_UI_ItemIcon_Set(int, const Ref<SceneObject>&, const Vector3&,
                                                                          const Vector3&, const Vector3&, bool) {
    NotBuilt("GameMain::OutPoolEffect_UI_ItemIcon_Set");
    return {};
}

[[gnu::weak]] Ref<EffectEndEvent> GameMain::OutPoolEffect_UI_SinmulBuff(int, const Ref<SceneObject>&, const Vector3&,
                                                                        const Vector3&, const Vector3&, bool) {
    NotBuilt("GameMain::OutPoolEffect_UI_SinmulBuff");
    return {};
}

[[gnu::weak]] Ref<EffectEndEvent> GameMain::OutPoolEffect_UI_ListItem(int, const Ref<SceneObject>&, const Vector3&,
                                                                      const Vector3&, const Vector3&, bool) {
    NotBuilt("GameMain::OutPoolEffect_UI_ListItem");
    return {};
}

[[gnu::weak]] Ref<EffectEndEvent> GameMain::OutPoolEffect4Pet(const Ref<Pet>&, const std::string&, const Vector3&,
                                                              const Vector3&, const Vector3&) {
    NotBuilt("GameMain::OutPoolEffect4Pet");
    return {};
}

[[gnu::weak]] Ref<EffectEndEvent> GameMain::OutPoolEffectModel(const Ref<SceneObject>&, const std::string&,
                                                               const Vector3&, const Vector3&, const Vector3&) {
    NotBuilt("GameMain::OutPoolEffectModel");
    return {};
}

[[gnu::weak]] bool GameMain::EffectPoolLiveCheck() {
    NotBuilt("GameMain::EffectPoolLiveCheck");
    return {};
}

[[gnu::weak]] void GameMain::PoolPetObject(const Ref<SceneObject>&) {
    NotBuilt("GameMain::PoolPetObject");
}

[[gnu::weak]] void GameMain::Set_WeatherEff(const std::string&, enum_Weather, const Ref<Character>&) {
    NotBuilt("GameMain::Set_WeatherEff");
}

[[gnu::weak]] void GameMain::MoneyProcess(int64_t, uint32_t) {
    NotBuilt("GameMain::MoneyProcess");
}

// The co_return is what makes this a coroutine. Without it the function would need to return a
// Routine object by itself.
[[gnu::weak]] Routine GameMain::MoneyProcessEff(uint32_t, float) {
    NotBuilt("GameMain::MoneyProcessEff");
    co_return;
}

[[gnu::weak]] void GameMain::Shot(const Ref<Character>&, const Ref<Character>&, float, float, const std::string&) {
    NotBuilt("GameMain::Shot");
}

// Unlike Shot, this takes its characters and its string by value: a coroutine's frame copies such
// parameters, whereas a reference could outlive what it refers to once the routine is suspended.
[[gnu::weak]] Routine GameMain::ShotEff(Ref<Character>, Ref<Character>, float, float, std::string) {
    NotBuilt("GameMain::ShotEff");
    co_return;
}

[[gnu::weak]] void GameMain::CheckPoolItemHaseffectEndEvent() {
    NotBuilt("GameMain::CheckPoolItemHaseffectEndEvent");
}

[[gnu::weak]] void GameMain::CheckPoolItem() {
    NotBuilt("GameMain::CheckPoolItem");
}
