/*
 * Brings a pet to its owner, gives it the model of its divine beast, lets it idle, and returns it
 * to the pool. Init comes first and puts it at rest on a tile; CreatePet may then add the effects
 * of its coming. DestroyPet takes it away, at once or through the Fade routine, and both ways pass
 * through OnRemove, which clears what ties it to its owner. The idle routine runs beside the
 * walking, which starts and stops it through SetAnimationSpeedIdle and StopIdling.
 */
#include "world/Pet.h"

#include "art/RankLooks.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "map/EffectEndEvent.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "world/FieldSounds.h"
#include "world/Model.h"
#include "world/ModelSocket.h"
#include "world/field/AssetInfos.h"

COMPONENT(Pet, Component,
          FIELDS(_ModelSocket, BodyGO, centerPos, _objSoul, bUseAttantion, bProcess_Copy_CheckAttantion),
          ACTIONS(InitTile))
OPTIONAL(Pet, InitTile) // for clips

static const _TextData_SinSuInfo* BeastOf(const Pet& pet) {
    return TextDataHolder::GetTextData_SinSuInfo().GetTextdata(pet.Index);
}

// The guardians of others can be switched off on their own.
static bool IsWanted(const Pet& pet) {
    const bool isOthers = pet.ParentCharacterType == CharacterType::PC;
    // The first setting holds for all pets, the second just for those of other players, so one's
    // own stays visible when the others are hidden.
    return Game()._PlayData->IsSinsuModel() && (!isOthers || Settings::Convenience_OtherPlayerSuhoShow.IsOn());
}

// The glow is a child of the model, so it must end before another pet gets that model.
static void EndGlow(Pet& pet) {
    // The field is emptied before the glow goes to its pool, so a second call finds nothing and
    // can't return it twice.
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
    // Heights follow the cell: with a cell 1.5 high, a flying body is at 1.5, a walking one at
    // 0.75, and the soul at 0.5.
    body.Y = bisFlying ? cell : cell / 2;
    BodyGO->SetLocalPosition(body);
    _objSoul->SetLocalPosition({body.X, cell / 3, body.Z});
    PoolAllEffects();
    const auto* beast = BeastOf(*this);
    // A DataArr outside the list of models, or an unknown beast, is logged and sets no model; the
    // rest of the setup still runs.
    if (beast && DataArr >= 0 && DataArr < beast->strSinSu_Model.Count())
        _ModelSocket->SetModel(MODEL_TYPE::PET, beast->strSinSu_Model[DataArr], false);
    else
        Log::Error("The divine beast {} has no model {}", _index, DataArr);
    // After SetModel, because it shows or hides the model that is on the socket now.
    SetPetAnimAsSetting();
    _ModelSocket->SetRunType(ModelSocket::Runs);
    RestOn(CurrentPos);
    // A fade-out that is still running would end by sending this newly set up pet back to the
    // pool.
    Stop(FadeRoutine);
    FadeRoutine = nullptr;
}
void Pet::InitTile(const Vector2& CurrentPos) {
    // The fractions are cut off first: 4.7 and 9.2 become tile 5, 8.
    RestOn({static_cast<int>(CurrentPos.X) + 1, static_cast<int>(CurrentPos.Y) - 1});
}
void Pet::RestOn(const Int3& tile) {
    // Equal tiles mean rest: Process_Copy would otherwise go on walking to the former goal.
    curTilexy = targetTilexy = tile;
    ForceMove(CelltoWorld(tile));
    _ModelSocket->SetRun(false);
    SetAnimationSpeedIdle();
}

void Pet::SetPos(const Vector3& center) {
    centerPos->SetLocalPosition(center);
}

void Pet::CreatePet(bool bFade) {
    if (bFade) DoFadeIn();
}

void Pet::DestroyPet(bool bFade) {
    if (bFade) {
        // Fade does the cleaning once the effects are over, so nothing may be released here yet.
        DoFadeOut();
        return;
    }
    OnRemove();
    PoolAllEffects();
    Game().PoolPetObject(&Object());
}

void Pet::OnRemove() {
    _i32DataArr = -1;
    // Before Release, while the model that carries the glow still belongs to this pet.
    EndGlow(*this);
    _ModelSocket->Release();
    _TargetID = 0; // the next owner may get this pet from the pool
    _Obj_Attaintion = nullptr;
    PetInfo = nullptr;
    ParentCharacterType = CharacterType::NULL_;
}

void Pet::OnDie() {
    _TargetID = 0;
    StopIdling();
    // The state Die halts Process_Copy. A pet that doesn't die with its owner keeps its state and
    // goes on following.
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
    // The table is asked once for each pet; the answer stays, even through the pool.
    if (!_deadAnimCache) SetDeadAnimCache();
    return *_deadAnimCache;
}

// --- Fading

static const char* EffectOfComing(const _TextData_SinSuInfo* beast) {
    return LookOfRank(beast ? beast->iSinSu_Class : 0).Summoning; // beasts have the ranks of items
}
void Pet::ShowEffect(const char* name) {
    if (const auto effect = Game().OutPoolEffect4Pet(this, name, Object().Position())) LinkEffect(effect);
}

void Pet::DoFadeIn() {
    if (GameMain::Instance && IsWanted(*this)) {
        PlaySoundAt(Object().Position(), "EFF_Sound_Summon");
        ShowEffect(EffectOfComing(BeastOf(*this)));
    }
    // A hidden pet gets no sound or effect, but its fade runs all the same; on the way out it is
    // what returns the pet to the pool.
    BeginFade(ComesIn);
}

void Pet::DoFadeOut() {
    if (GameMain::Instance && IsWanted(*this)) {
        ShowEffect("EFF_Summon_Cancle");
        EndGlow(*this);
    }
    BeginFade(GoesOut);
}

void Pet::BeginFade(Fading way) {
    if (FadeRoutine) Log::Warning("{} FadeRoutine != null", way == GoesOut ? "DoFadeOut" : "DoFadeIn");
    // The earlier fade must not go on: a fade-out would still remove a pet that has just been
    // called back.
    Stop(FadeRoutine);
    // Set before the start, since Fade sets it back to NotFading and a fade-in has nothing to wait
    // for.
    nFadeIn = way;
    Start(FadeRoutine, Fade(way == GoesOut));
}

// Only the effects are seen to fade. So a pet that comes is there at once, and one that goes stays until they are over.
Routine Pet::Fade(bool bIsClear) {
    constexpr float Length = 0.4f;
    if (bIsClear) {
        // Counts time, not frames: at 0.15 seconds a frame, 0.4 falls to 0.25, 0.1 and below 0,
        // which makes three frames.
        for (float left = Length; left > 0; left -= Clock::FrameTime()) co_await NextFrame();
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
    // Stand comes here in every frame of rest without a foe, so a running routine must be left
    // alone, or its pause would begin anew each time.
    if (IdleRoutine.IsRunning() || !Object().ActiveInHierarchy()) return;
    SetAnimationSpeed(1);
    if (!PetInfo || PetInfo->IsIdleing) Start(IdleRoutine, Idle());
}

Routine Pet::Idle() {
    for (;;) {
        // The pause is random, so that pets standing together don't all move at once. The loop has
        // no end of its own; StopIdling ends it.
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
    // The routine may have been stopped between EffectOn and EffectOff, which would leave the
    // effect on.
    _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
}

// --- Effects

int Pet::LinkEffect(const Ref<EffectEndEvent>& effectEvent) {
    int key = ++effectKey;
    // Entered under its key before it is set up, so that PetInitEffect gets a key that is already
    // known here.
    liveEffectDic.Set(key, effectEvent);
    effectEvent->Object().SetParent(&_ModelSocket->Object());
    effectEvent->PetInitEffect(this, key, CelltoWorld_Center());
    return key;
}
