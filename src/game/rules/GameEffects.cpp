// Effects of the field and the windows. All of them come from one pool.
#include "game/rules/GameEffects.h"

#include "engine/world/ParticleSystem.h"
#include "game/Gains.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/rules/EffectKinds.h"
#include "game/rules/SiegeRules.h"
#include "map/EffectCreater.h"
#include "map/EffectEndEvent.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/NamedEffect.h"
#include "protocol/Login.h"
#include "world/Character.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

#include <span>

namespace {
// Any value other than 1 counts as off.
bool AreEffectsOn() {
    return Game()._PlayData->_IsEffect == 1;
}
// The functions that show effects get their objects here, so the conditions for showing one stand
// in one place. It returns null if effects are off, the name is empty, there is no pool yet, or
// the pool gives nothing. Callers must check before they touch the effect.
Ref<EffectEndEvent> Take(const std::string& name, const Vector3& pos, const Vector3& angles, const Vector3& scale,
                         const Ref<SceneObject>& parent) {
    GameMain& game = Game();
    if (!AreEffectsOn() || name.empty() || !game.EffectPoolManager) return nullptr;
    Ref<SceneObject> object = game.EffectPoolManager->OutPool(name, pos, angles, parent);
    if (!object) return nullptr;
    // Set at each use, since an object from the pool can still have the scale of its last one.
    object->SetLocalScale(scale);
    Ref<EffectEndEvent> effect = object->GetComponent<EffectEndEvent>();
    // Callers steer the effect through this component, so an object that has none gets one.
    if (!effect) return object->AddComponent<EffectEndEvent>();
    // The object comes from the pool, so it may still have the duration of its last use.
    if (object->GetComponent<NamedEffect>()) effect->WaitTime = NamedEffect::LifeOf(name);
    return effect;
}
struct NamedKind {
    int Kind;
    const char* Name;
};
// Finds the effect's name by its number. A number that isn't in the table gives an empty name, for
// which Take returns null, so an unknown kind shows nothing and does no harm.
std::string NameOf(std::span<const NamedKind> kinds, int kind) {
    const auto found = std::ranges::find(kinds, kind, &NamedKind::Kind);
    return found == kinds.end() ? "" : found->Name;
}
} // namespace

// The parent decides whether the effect moves along: with IsAttach it hangs at the character's
// BOTTOM place, otherwise it stays where pos puts it. InitEffect gets the middle of the
// character's cell, or pos itself if the effect belongs to nobody.
Ref<EffectEndEvent> GameEffects::OutPoolEffect(const Ref<Character>& character, const std::string& effectName,
                                               const Vector3& pos, const Vector3& eulerAngles,
                                               const Vector3& customscale, bool IsAttach) {
    Ref<SceneObject> parent = IsAttach && character ? character->GetObjChildEffect(SKILL_EFFECT_POS::BOTTOM) : nullptr;
    Ref<EffectEndEvent> effect = Take(effectName, pos, eulerAngles, customscale, parent);
    if (effect) effect->InitEffect(character ? character->CelltoWorld_Center() : pos);
    return effect;
}
// The effect is taken as an attached one, and LinkEffect then ties it to the character at the
// wanted place. The character must not be null, because LinkEffect is called on him as soon as
// there is an effect.
Ref<EffectEndEvent> GameEffects::GiveEffect(const Ref<Character>& character, const std::string& effectName,
                                            const Vector3& pos, const Vector3& eulerAngles, SKILL_EFFECT_POS place) {
    Ref<EffectEndEvent> effect = OutPoolEffect(character, effectName, pos, eulerAngles, Vector3::One, true);
    if (effect) character->LinkEffect(effect, place);
    return effect;
}
Ref<EffectEndEvent> GameEffects::OutPoolEffect_UI(const std::string& effectName, const Ref<SceneObject>& Parent,
                                                  const Vector3& pos, const Vector3& eulerAngles,
                                                  const Vector3& customscale) {
    Ref<EffectEndEvent> effect = Take(effectName, pos, eulerAngles, customscale, Parent);
    // The pool has already been given pos, but here it has to count from Parent. So it is set once
    // more as the local position. Without a Parent the effect stays where the pool has put it.
    if (effect && Parent) effect->Object().SetLocalPosition(pos);
    return effect;
}
Ref<EffectEndEvent> GameEffects::OutPoolEffect_UI_ItemIcon_Set(int iType, const Ref<SceneObject>& Parent,
                                                               const Vector3& pos, const Vector3& eulerAngles,
                                                               const Vector3& customscale) {
    static constexpr NamedKind kinds[] = {
        {IconEffect::Check, "UI_EFF_Icon_On_Check"},       {IconEffect::Check2, "UI_EFF_Icon_On_Check2"},
        {IconEffect::Select, "UI_EFF_Icon_On_Select"},     {IconEffect::Square, "UI_EFF_BMEquip_Square"},
        {IconEffect::Circle, "UI_EFF_BMEquip_Circle"},     {IconEffect::Zodiac, "UI_EFF_BMEquip_Zodiac"},
        {IconEffect::Book, "UI_EFF_BMEquip_Dogam"},        {IconEffect::RewardBox, "UI_EFF_Reward_Box"},
        {IconEffect::LowCheck, "UI_EFF_Icon_On_Check_Low"}};
    return OutPoolEffect_UI(NameOf(kinds, iType), Parent, pos, eulerAngles, customscale);
}
// The table holds the numbers of the sacred objects themselves, while iType counts from the first
// of them. So FirstSacredObject is added before the search: iType 0 looks for FirstSacredObject,
// iType 1 for the number after it.
Ref<EffectEndEvent> GameEffects::OutPoolEffect_UI_SinmulBuff(int iType, const Ref<SceneObject>& Parent) {
    static constexpr NamedKind kinds[] = {{SiegeRules::BlueDragon, "ETC_EFF_Seige_SinsuBuff_Yellowdragon"},
                                          {SiegeRules::RedBird, "ETC_EFF_Seige_SinsuBuff_JuJag"},
                                          {SiegeRules::WhiteTiger, "ETC_EFF_Seige_SinsuBuff_BackHoe"},
                                          {SiegeRules::BlackTortoise, "ETC_EFF_Seige_SinsuBuff_HyunMoo"}};
    return OutPoolEffect_UI(NameOf(kinds, SiegeRules::FirstSacredObject + iType), Parent);
}
Ref<EffectEndEvent> GameEffects::OutPoolEffect_UI_ListItem(int iType, const Ref<SceneObject>& Parent) {
    static constexpr NamedKind kinds[] = {{RowEffect::Select, "UI_EFF_InvenSelect"},
                                          {RowEffect::SelectedTab, "EFF_Image_Select_Tab"},
                                          {RowEffect::SelectedIcon, "EFF_Image_Select_ItemIcon"},
                                          {RowEffect::SelectedBook, "UI_EFF_DogamSelect"},
                                          {RowEffect::SelectedFunction, "EFF_Image_Select_Use"},
                                          {RowEffect::BookComplete, "UI_EFF_DogamComplete"},
                                          {RowEffect::WhiteBox, "UI_EFF_FortuneBox_White"},
                                          {RowEffect::RedBox, "UI_EFF_FortuneBox_Red"},
                                          {RowEffect::GreenBox, "UI_EFF_FortuneBox_Green"},
                                          {RowEffect::BlueBox, "UI_EFF_FortuneBox_Blue"},
                                          {RowEffect::PurpleBlood, "UI_EFF_Blood-War_purple"},
                                          {RowEffect::YellowBlood, "UI_EFF_Blood-War_Yellow"},
                                          {RowEffect::RewardSlot, "UI_EFF_RewardSlot"}};
    return OutPoolEffect_UI(NameOf(kinds, iType), Parent);
}
// The effect hangs on the pet's own object and so moves with it. Without a pet it stands free at
// pos, and InitEffect gets pos in place of the middle of the pet's cell.
Ref<EffectEndEvent> GameEffects::OutPoolEffect4Pet(const Ref<Pet>& pet, const std::string& effectName,
                                                   const Vector3& pos) {
    Ref<EffectEndEvent> effect = Take(effectName, pos, Vector3::Zero, Vector3::One, pet ? &pet->Object() : nullptr);
    if (effect) effect->InitEffect(pet ? pet->CelltoWorld_Center() : pos);
    return effect;
}
// A model has no cell on the map, so InitEffect gets zero here instead of a place in the world.
Ref<EffectEndEvent> GameEffects::OutPoolEffectModel(const Ref<SceneObject>& model, const std::string& effectName,
                                                    const Vector3& pos) {
    Ref<EffectEndEvent> effect = Take(effectName, pos, Vector3::Zero, Vector3::One, model);
    if (effect) effect->InitEffect(Vector3::Zero);
    return effect;
}
// Without a pool there is no room either, so the answer is false.
bool GameEffects::EffectPoolLiveCheck() {
    return Game().EffectPoolManager && Game().EffectPoolManager->CheckLive();
}
void GameEffects::PoolPetObject(const Ref<SceneObject>& go) {
    Game().PetPoolManager->Pool(go);
}

// --- Weather follows the character.

struct WeatherLook {
    enum_Weather Weather;
    const char* Effect; // its words say in map/NamedEffect.cpp how it is drawn
};
// A weather without a row here has no effect of its own. Set_WeatherEff then merely ends what is
// still shown.
static constexpr WeatherLook weatherLooks[] = {{enum_Weather::Fog, "EFF_Map_Weather_Fog"}};

// If the own character or his inner map isn't known, nothing is changed, and an effect that is
// already shown stays.
void GameEffects::ShowWeather() {
    const Ref<PC> own = OwnCharacter();
    const InnerMapInfo* place = CurrentInnerMap();
    if (own && place) Set_WeatherEff(place->Weather, own);
}
// While he stands still, it is looked at again now and then: he may have switched effects on or off.
static const int weatherGoesOn = FieldNews::OwnCharacterStands.Add([] {
    constexpr float Often = 5; // seconds
    // He can come to a stand many times, so the repeat is set up only if none is waiting under
    // this name.
    if (!Game().IsDelayed("ShowWeather")) Game().Repeat("ShowWeather", Often, Often, [] { Game().ShowWeather(); });
});
// Goes through the whole table at each call: the row of the current weather is begun or moved, and
// the others are ended. Calling it again with the same weather is therefore the usual way to let
// the effect follow the character. If effects are off, each row counts as one to be ended.
void GameEffects::Set_WeatherEff(enum_Weather weatherType, const Ref<Character>& effPos) {
    for (const auto& [weather, effect] : weatherLooks) {
        const Ref<EffectEndEvent> shown = dic_WeatherEff.Get(effect);
        if (weather != weatherType || !AreEffectsOn()) {
            if (shown) shown->DelayPool();
            // The entry has to go along with the effect. Otherwise, when this weather returns, the
            // code would move an object that was given back to the pool instead of taking a new
            // one.
            dic_WeatherEff.Remove(effect);
            continue;
        }
        const Vector3 place = effPos->Object().Position();
        if (shown) {
            // The effect isn't attached to the character, so it is this line that brings it to his
            // new place.
            shown->Object().SetPosition(place);
        } else if (const auto begun = OutPoolEffect(effPos, effect, place, Vector3::Zero, Vector3::One, false)) {
            // Take may have set the duration that belongs to this name. The weather has to last
            // until this function ends it with DelayPool, so that duration is overwritten.
            begun->WaitTime = 0;
            dic_WeatherEff.Set(effect, begun);
        }
    }
}

// No character is passed on, so the effect isn't tied to the one who was struck. He only lends the
// place at his feet, and it stays there when he walks on.
void GameEffects::ShowShockwave(const Character& struck) {
    OutPoolEffect(nullptr, "EFF_Shockwave", struck.bottomPos->Position(), {}, Vector3::One, false);
}

// --- Coins fly to the player who has earned them.

void GameEffects::MoneyProcess(int64_t money, uint32_t unique) {
    // A unique of 0 means that nobody has dropped the coins. The amount is then updated without
    // any coins flying.
    Ref<Clickable> source = unique != 0 ? Game()._FieldObjectManage->liveFieldDic.Get(unique) : nullptr;
    if (Ref<Character> fallen = source.As<Character>()) Game().Start(MoneyProcessEff(unique, fallen->GetDieTime()));
    // The packet brings the new total, so the gain has to be computed before the old amount is
    // overwritten: with 500 coins before and 620 now, it is 120. If coins were spent, it is
    // negative.
    int64_t gain = money - Game().money;
    Game().money = money;
    Gains::Coins.Fire(gain);
    News::Tell(Refresh::Coins);
}
Routine GameEffects::MoneyProcessEff(uint32_t unique, float TIme) {
    co_await Seconds(TIme);
    // Looked up anew, because the character may have left the field during the wait.
    Ref<Character> source = Game()._FieldObjectManage->liveFieldDic.Get(unique).As<Character>();
    if (!source) co_return;
    Ref<EffectEndEvent> coins = GiveEffect(source, "EFF_Coin", source->Object().Position());
    if (!coins) co_return;
    Ref<PC> me = OwnCharacter();
    // The coins need a target to fly to. If the effect has no such part, or there is no own
    // character, they are shown without one.
    if (Ref<ParticleToTarget> flight = coins->Object().GetComponentInChildren<ParticleToTarget>(true); flight && me)
        flight->Target = &me->Object();
}

// --- From one character to another

float FlightTime(const Character& from, const Character& to) {
    // Measured between the middles of both bodies: 30 units at a speed of 60 take half a second.
    return Vector3::Distance(from.centerPos->Position(), to.centerPos->Position()) / FlightSpeed;
}

// The effect must exist when this begins. If seconds is 0 or less, the loop is skipped, so nothing
// is divided by zero and the shot arrives at once.
Routine FlyTo(Ref<EffectEndEvent> shot, Vector3 from, Vector3 to, float seconds) {
    // The height of the start is used for the target too, so the projectile turns sideways only
    // and doesn't tilt up or down.
    shot->Object().LookAt({to.X, from.Y, to.Z});
    for (float passed = 0; passed < seconds; passed += Clock::FrameTime()) {
        shot->Object().SetPosition(Vector3::Lerp(from, to, passed / seconds));
        co_await NextFrame();
        // The effect may have ended while this waited for the next frame, so it is checked after
        // each wait, before it is touched again.
        if (!shot) co_return;
    }
    // The last step of the loop falls short of the target by up to a frame, so the end is set
    // exactly.
    shot->Object().SetPosition(to);
    shot->Stop();
}

void GameEffects::Shot(const Ref<Character>& who, const Ref<Character>& target, float Delay, float Time,
                       const std::string& EffectName) {
    Game().Start(ShotEff(who, target, Delay, Time, EffectName));
}
// The parameters are copies, because the routine goes on after Shot has returned and the caller's
// string may be gone by then.
Routine GameEffects::ShotEff(Ref<Character> who, Ref<Character> target, float Delay, float Time,
                             std::string EffectName) {
    co_await Seconds(Delay);
    // Either of the two may have vanished during the delay.
    if (!who || !target) co_return;
    // Both places are read once, at the start of the flight. A target that walks on doesn't bend
    // the path.
    Vector3 from = who->attackPos->Position(), to = target->centerPos->Position();
    Ref<EffectEndEvent> shot = OutPoolEffect(who, EffectName, from, Vector3::Zero, Vector3::One, false);
    if (shot) co_await FlyTo(shot, from, to, Time);
}

// The delay is the flight time of a projectile plus a fixed part, so that the effect doesn't show
// before the blow lands. At a distance of 30 units that is 0.5 + 0.35 = 0.85 s. If either
// character isn't in the field, the flight counts as 0.
void GameEffects::StiffnessProcess(const SP_STIFFNESS& packet) {
    constexpr float Least = 0.35f; // seconds before the effect shows
    const auto find = [](uint32_t unique) {
        return Game()._FieldObjectManage->liveFieldDic.Get(unique).As<Character>();
    };
    const uint32_t struck = packet._dwFieldUnique;
    const Ref<Character> target = find(struck), attacker = find(packet._dwAttackerFieldUnique);
    const float flight = target && attacker ? FlightTime(*attacker, *target) : 0;
    // The task keeps the number, not the character or the packet, and looks him up again when it
    // is due. If he has left the field by then, nothing happens.
    Game().After("Stiffness", flight + Least, [find, struck] {
        if (const Ref<Character> character = find(struck)) character->Stiffness();
    });
}
