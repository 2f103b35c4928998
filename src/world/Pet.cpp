#include "world/Pet.h"

#include "engine/Clock.h"
#include "engine/Random.h"
#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "map/EffectEndEvent.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "world/FieldSounds.h"
#include "world/Model.h"
#include "world/ModelSocket.h"
#include "world/field/AssetInfos.h"

COMPONENT(Pet, Component,
          FIELDS(_ModelSocket, BodyGO, centerPos, _objSoul, bUseAttantion, bProcess_Copy_CheckAttantion), ACTIONS())

static const _TextData_SinSuInfo* BeastOf(const Pet& pet) {
    return TextDataHolder::GetTextData_SinSuInfo().GetTextdata(pet.Index);
}

// The guardians of others can be switched off on their own.
static bool IsWanted(const Pet& pet) {
    const bool isOthers = pet.ParentCharacterType == CharacterType::PC;
    return Game()._PlayData->IsSinsuModel() && (!isOthers || Settings::Convenience_OtherPlayerSuhoShow.IsOn());
}

// The glow is a child of the model, so it must end before another pet gets that model.
static void EndGlow(Pet& pet) {
    if (const Ref<EffectEndEvent> glow = std::exchange(pet.Effect_Awaking, nullptr)) glow->PoolMe();
}

void Pet::Init(int _index, const Int3& CurrentPos, bool _isFlying, int DataArr, CharacterType characterType) {
    _i32DataArr = DataArr;
    ParentCharacterType = characterType;
    Index = _index;
    _MoveSpeed = 0;
    bisFlying = _isFlying;
    float cell = Game().GridCellSize().Y;
    Vector3 body = BodyGO->LocalPosition();
    body.Y = bisFlying ? cell : cell / 2;
    BodyGO->SetLocalPosition(body);
    _objSoul->SetLocalPosition({body.X, cell / 3, body.Z});
    PoolAllEffects();
    const auto* beast = BeastOf(*this);
    if (beast && DataArr >= 0 && DataArr < beast->strSinSu_Model.Count())
        _ModelSocket->SetModel(MODEL_TYPE::PET, beast->strSinSu_Model[DataArr], false);
    else
        Log::Error("The divine beast {} has no model {}", _index, DataArr);
    SetPetAnimAsSetting();
    _ModelSocket->SetRunType(ModelSocket::Runs);
    curTilexy = targetTilexy = CurrentPos;
    ForceMove(CelltoWorld(CurrentPos));
    _ModelSocket->SetRun(false);
    SetAnimationSpeedIdle();
    Stop(FadeRoutine);
    FadeRoutine = nullptr;
}

void Pet::SetPos(const Vector3& center) {
    centerPos->SetLocalPosition(center);
}

void Pet::CreatePet(bool bFade) {
    if (bFade) DoFadeIn();
}

void Pet::DestroyPet(bool bFade) {
    if (bFade) {
        DoFadeOut();
        return;
    }
    OnRemove();
    PoolAllEffects();
    Game().PoolPetObject(&Object());
}

void Pet::OnRemove() {
    _i32DataArr = -1;
    EndGlow(*this);
    _ModelSocket->Release();
    PetInfo = nullptr;
    ParentCharacterType = CharacterType::NULL_;
}

void Pet::OnDie() {
    _TargetID = 0;
    StopIdling();
    if (DiesWithOwner()) _e_State = Pet_enum_State::Die;
}

void Pet::SetPetAnimAsSetting() {
    _objSoul->SetActive(false);
    ShowPart(_ModelSocket->_Model, IsWanted(*this));
}

void Pet::SetDeadAnimCache() {
    _deadAnimCache = TextDataHolder::GetTextData_Define().m_dicTextData_Define.Get("SuhoDeadAnim") == "1";
}
bool Pet::DiesWithOwner() {
    if (!_deadAnimCache) SetDeadAnimCache();
    return *_deadAnimCache;
}

// --- Fading

void Pet::DoFadeIn() {
    nFadeIn = ComesIn;
    if (GameMain::Instance && IsWanted(*this)) {
        PlaySoundAt(Object().Position(), "EFF_Sound_Summon");
        const auto* beast = BeastOf(*this);
        const char* effect = "EFF_summon";
        using enum enum_ItemRank_Harvolen; // beasts have the ranks of items
        switch (enum_ItemRank_Harvolen{beast ? beast->iSinSu_Class : 0}) {
        case Uncommon: effect = "EFF_Pet_Superior_Summon"; break;
        case Rare: effect = "EFF_Pet_Rare_Summon"; break;
        case Hero: effect = "EFF_Pet_Hero_Summon"; break;
        case Legend: effect = "EFF_Pet_Legend_Summon"; break;
        default: break;
        }
        if (auto summon = Game().OutPoolEffect4Pet(this, effect, Object().Position())) LinkEffect(summon);
    }
    if (FadeRoutine) Log::Warning("DoFadeIn FadeRoutine != null");
    Stop(FadeRoutine);
    Start(FadeRoutine, Fade(false));
}

void Pet::DoFadeOut() {
    nFadeIn = GoesOut;
    if (GameMain::Instance && IsWanted(*this)) {
        if (auto cancel = Game().OutPoolEffect4Pet(this, "EFF_Summon_Cancle", Object().Position())) LinkEffect(cancel);
        EndGlow(*this);
    }
    if (FadeRoutine) Log::Warning("DoFadeOut FadeRoutine != null");
    Stop(FadeRoutine);
    Start(FadeRoutine, Fade(true));
}

Routine Pet::Fade(bool bIsClear) {
    if (bIsClear) {
        for (float left = 0.4f; left > 0; left -= Clock::FrameTime()) co_await NextFrame();
        PoolAllEffects();
    }
    FadeRoutine = nullptr;
    nFadeIn = NotFading;
    if (!bIsClear) co_return;
    OnRemove();
    Game().PoolPetObject(&Object()); // the last step: hiding it ends this routine
}

// --- Animation

void Pet::SetAnimationSpeed(float fspeed) {
    _ModelSocket->SetAnimationSpeed(fspeed * (PetInfo ? PetInfo->move_Timing : 1));
}

void Pet::SetAnimationSpeedIdle() {
    _ModelSocket->SetAnimationSpeed(1);
    Start_Idle();
}

void Pet::Start_Idle() {
    _e_State = Pet_enum_State::Idle;
    if (IdleRoutine.IsRunning() || !Object().ActiveInHierarchy()) return;
    SetAnimationSpeed(1);
    if (!PetInfo || PetInfo->IsIdleing) Start(IdleRoutine, Idle());
}

Routine Pet::Idle() {
    for (;;) {
        co_await Seconds(Random::Range(1.f, 8.f));
        _ModelSocket->SetIdleType(ModelSocket::RandomIdleType());
        _ModelSocket->SetAnimation("Idle", 0.1f);
        _ModelSocket->EffectOn(MODEL_EFFECT_TYPE::IDLE);
        co_await Seconds(PetInfo ? PetInfo->IdleingTime : 1.5f);
        _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
    }
}

void Pet::StopIdling() {
    if (!IdleRoutine) return;
    _ModelSocket->SetAnimation("Stand");
    Stop(IdleRoutine);
    IdleRoutine = nullptr;
    _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
}

// --- Effects

int Pet::LinkEffect(const Ref<EffectEndEvent>& effectEvent) {
    int key = ++effectKey;
    liveEffectDic.Set(key, effectEvent);
    effectEvent->Object().SetParent(&_ModelSocket->Object());
    effectEvent->PetInitEffect(this, key, CelltoWorld_Center());
    return key;
}
