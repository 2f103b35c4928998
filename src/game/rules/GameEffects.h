// Effects, weather, coins and projectiles. The functions return null if the effect doesn't exist or effects are
// switched off, so callers have to check.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class Character;
class EffectEndEvent;
class Pet;
class SceneObject;
struct SP_STIFFNESS;
enum class SKILL_EFFECT_POS : int32_t;
enum class enum_Weather : int32_t;

constexpr float FlightSpeed = 60; // of projectiles, in world units per second
// How many seconds a projectile flies from one character to the other. Whatever waits for it asks this.
float FlightTime(const Character& from, const Character& to);
// Moves the effect of a projectile straight there, and ends it.
Routine FlyTo(Ref<EffectEndEvent> shot, Vector3 from, Vector3 to, float seconds);

class GameEffects {
public:
    // --- Effects by their name: in the field, in a window, on a pet, on a model. eulerAngles: the turn in degrees;
    // customscale: the size beside the usual one

    // character: whose effect it is; null for those that are nobody's. pos: in the world. IsAttach: it moves with him.
    Ref<EffectEndEvent> OutPoolEffect(const Ref<Character>& character, const std::string& effectName,
                                      const Vector3& pos, const Vector3& eulerAngles, const Vector3& customscale,
                                      bool IsAttach);
    // The same for one that he keeps: it hangs at this place of his body, at his feet by itself, and ends with him.
    Ref<EffectEndEvent> GiveEffect(const Ref<Character>& character, const std::string& effectName, const Vector3& pos,
                                   const Vector3& eulerAngles = {}, SKILL_EFFECT_POS place = {});
    // pos: beside the middle of Parent, also below.
    Ref<EffectEndEvent> OutPoolEffect_UI(const std::string& effectName, const Ref<SceneObject>& Parent,
                                         const Vector3& pos = {}, const Vector3& eulerAngles = {},
                                         const Vector3& customscale = Vector3::One);
    // Effects by their number: see IconEffect and RowEffect in EffectKinds.h.
    Ref<EffectEndEvent> OutPoolEffect_UI_ItemIcon_Set(int iType, const Ref<SceneObject>& Parent,
                                                      const Vector3& pos = {}, const Vector3& eulerAngles = {},
                                                      const Vector3& customscale = Vector3::One);
    Ref<EffectEndEvent> OutPoolEffect_UI_ListItem(int iType, const Ref<SceneObject>& Parent);
    // iType: the sacred object of a siege whose power a player carries, counted from SiegeRules::FirstSacredObject.
    Ref<EffectEndEvent> OutPoolEffect_UI_SinmulBuff(int iType, const Ref<SceneObject>& Parent);
    Ref<EffectEndEvent> OutPoolEffect4Pet(const Ref<Pet>& pet, const std::string& effectName, const Vector3& pos);
    Ref<EffectEndEvent> OutPoolEffectModel(const Ref<SceneObject>& model, const std::string& effectName,
                                           const Vector3& pos);

    // --- Others
    void ShowShockwave(const Character& struck);    // on the ground, where something heavy hits
    bool EffectPoolLiveCheck();                     // whether there is room for another effect
    void PoolPetObject(const Ref<SceneObject>& go); // puts the body of a pet back into its pool
    void ShowWeather(); // which it is where the own character stands; asked with each step, and every few seconds
    // Shows the effect of this weather where that character is, and ends those of all others.
    void Set_WeatherEff(enum_Weather weatherType, const Ref<Character>& effPos);
    // money: the new amount; unique: the character that has dropped the coins, or 0.
    void MoneyProcess(int64_t money, uint32_t unique);
    Routine MoneyProcessEff(uint32_t unique, float TIme); // lets its coins fly to the player after TIme seconds
    // A projectile begins its flight after Delay seconds, and flies for Time seconds.
    void Shot(const Ref<Character>& who, const Ref<Character>& target, float Delay, float Time,
              const std::string& EffectName);
    Routine ShotEff(Ref<Character> who, Ref<Character> target, float Delay, float Time, std::string EffectName);
    // Shows that a blow stuns a character, once the blow has reached him.
    void StiffnessProcess(const SP_STIFFNESS& packet);

    Dictionary<std::string, Ref<EffectEndEvent>> dic_WeatherEff; // by name
    Dictionary<int, Ref<EffectEndEvent>> dic_CastleEffect;       // by iType of OutPoolEffect_UI_SinmulBuff
};
