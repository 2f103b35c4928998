/*
 * Prepares a field object for use, places it by its tile and hangs effects on it. Init takes over
 * a newcomer's data, and clears old effects first if asked, so one object can serve several
 * newcomers in turn. Names, sounds and buff checks give neutral answers here, for kinds that don't
 * override them.
 */
#include "world/Clickable.h"

#include "engine/world/Collider.h"
#include "game/GameMain.h"
#include "map/EffectEndEvent.h"
#include "map/MapManage.h"
#include "world/ModelSocket.h"

COMPONENT(Clickable, Component, FIELDS(_ModelSocket, _CapsuleCollider), ACTIONS())

void Clickable::InitLiveData() {
    unique = 0;
    myType = CharacterType::UNINIT;
}

void Clickable::Init(const Newcomer& now) {
    unique = now._fieldUnique;
    myType = now.Kind;
    // myType already holds the new kind here, so PoolAllEffects judges by the newcomer and not by
    // whoever used the object before.
    if (now.ClearEffect) PoolAllEffects();
    finaltilexy = now.Tile;
    InitPosition(finaltilexy);
    ownerUnique = 0;
    atkFirst = false;
    isOurSide = false;
}

void Clickable::OnRemove() {}

std::string Clickable::GetName() const {
    return {};
}
bool Clickable::IsOnOwnSide() const {
    // The && binds tighter than the ?:, so isCastleOutSide counts only on the castle map with
    // signBoardCheck set; otherwise isOurSide decides.
    return IsOnCastleMap() && Game().signBoardCheck ? isCastleOutSide : isOurSide;
}

std::string Clickable::GetAttSound(int, bool) {
    return {};
}

void Clickable::InitPosition(const Int3& vec) {
    Object().SetPosition(ComputePosition(CelltoWorld(vec)));
}

void Clickable::ComputeCurrentHeight() {
    // Starts from where the object stands now, not from finaltilexy as Init does.
    Object().SetPosition(ComputePosition(Object().Position()));
}

Vector3 Clickable::CelltoWorld_Center(const Vector3& vec) {
    // The detour through the cell gives points of the same cell the same result.
    return CelltoWorld(WorldToCell(vec));
}

Vector3 Clickable::CelltoWorld_Center() {
    return CelltoWorld_Center(Object().Position());
}

void Clickable::ShowOutLine() {
    _ModelSocket->ClickObject(true, isOurSide);
}

void Clickable::HideOutLine() {
    _ModelSocket->ClickObject(false, isOurSide);
}

void Clickable::ChangeOutlineColor() {
    _ModelSocket->ChangeOutlineColor(isOurSide);
}

Ref<SceneObject> Clickable::GetObjChildEffect() {
    return &Object();
}

Ref<SceneObject> Clickable::GetObjChildEffect(SKILL_EFFECT_POS) {
    return &Object();
}

int Clickable::LinkEffect(const Ref<EffectEndEvent>& effectEvent, SKILL_EFFECT_POS Pos) {
    int key = ++effectKey;
    if (const Ref<EffectEndEvent>* kept = liveEffectDic.Find(key))
        Log::Error("LinkEffect Contains Key error {} (key : {}) = {} , {}", EnumName(myType), key,
                   *kept ? (*kept)->Object().Name() : "", effectEvent->Object().Name());
    liveEffectDic.Add(key, effectEvent);
    SceneObject& effect = effectEvent->Object();
    effect.SetParent(GetObjChildEffect(Pos));
    // Comes after SetParent, so the effect ends at scale One relative to its new parent.
    effect.SetLocalScale(Vector3::One);
    effectEvent->InitEffect(this, key, CelltoWorld_Center());
    return key;
}

void Clickable::PoolAllEffects() {
    PoolLiveEffects();
    // Helps developers to see why the player's effects are gone.
    if (myType == CharacterType::YOU) Log::Error("liveEffectDic.Clear()");
}

bool Clickable::DebuffCheck(int) {
    return false;
}

bool Clickable::BuffCheck() {
    return false;
}
