// Effects, weather, coins and projectiles. An effect may be none; callers go on without it.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class Character;
class EffectEndEvent;
class Pet;
class SceneObject;
enum class SKILL_EFFECT_POS : int32_t;
enum class enum_Weather : int32_t;

constexpr float FlightSpeed = 60; // of projectiles and blows, in world units a second

class GameEffects {
public:
    // --- Effects by their name: on a character, on a part of a window, on a pet, on a model
    Ref<EffectEndEvent> OutPoolEffect(const Ref<Character>& character, const std::string& effectName,
                                      const Vector3& pos, const Vector3& eulerAngles, const Vector3& customscale,
                                      bool IsAttach);
    Ref<EffectEndEvent> OutPoolEffect_UI(const std::string& effectName, const Ref<SceneObject>& Parent,
                                         const Vector3& pos = {}, const Vector3& eulerAngles = {},
                                         const Vector3& customscale = Vector3::One);
    // By their number: IconEffect and RowEffect (EffectKinds.h).
    Ref<EffectEndEvent> OutPoolEffect_UI_ItemIcon_Set(int iType, const Ref<SceneObject>& Parent,
                                                      const Vector3& pos = {}, const Vector3& eulerAngles = {},
                                                      const Vector3& customscale = Vector3::One);
    Ref<EffectEndEvent> OutPoolEffect_UI_ListItem(int iType, const Ref<SceneObject>& Parent);
    // Of the sacred objects of a siege, from 0 on in the order of their buffs.
    Ref<EffectEndEvent> OutPoolEffect_UI_SinmulBuff(int iType, const Ref<SceneObject>& Parent);
    Ref<EffectEndEvent> OutPoolEffect4Pet(const Ref<Pet>& pet, const std::string& effectName, const Vector3& pos);
    Ref<EffectEndEvent> OutPoolEffectModel(const Ref<SceneObject>& model, const std::string& effectName,
                                           const Vector3& pos);

    // --- Others
    bool EffectPoolLiveCheck();                     // there is room for another one
    void PoolPetObject(const Ref<SceneObject>& go); // the body of a pet that has gone
    void Set_WeatherEff(const std::string& effName, enum_Weather weatherType, const Ref<Character>& effPos);
    static Handlers<int64_t> MoneyCame;                // by how much it is more; told before Refresh::Coins
    void MoneyProcess(int64_t money, uint32_t unique); // what there is now, and who has left it; 0 nobody
    Routine MoneyProcessEff(uint32_t unique, float TIme);
    void Shot(const Ref<Character>& who, const Ref<Character>& target, float Delay, float Time,
              const std::string& EffectName);
    Routine ShotEff(Ref<Character> who, Ref<Character> target, float Delay, float Time, std::string EffectName);

    Dictionary<std::string, Ref<EffectEndEvent>> liveEffectDic, dic_WeatherEff;
    Dictionary<int, Ref<EffectEndEvent>> dic_CastleEffect;
};
