/*
 * Moves models between their pool and this object. SetModel hands back the old model, fetches the
 * new one and brings it into a neutral state; RemoveModel takes off the looks that must not reach
 * the next holder. Models made by tools take another path and are destroyed instead of pooled.
 */
#include "world/ModelSocket.h"

#include "engine/template/Optional.h"
#include "engine/world/Animator.h"
#include "game/player/PlayData.h"
#include "world/Model.h"
#include "world/field/ModelManage.h"

COMPONENT(ModelSocket, Component, FIELDS(_Model), ACTIONS())
OPTIONAL(ModelSocket, _Model) // set by SetModel

namespace {
bool IsShown(MODEL_TYPE type) {
    const PlayData& play = *Game()._PlayData;
    switch (type) {
    case MODEL_TYPE::PC: return play._IsPCModel != 0;
    case MODEL_TYPE::NPC: return play._IsNPCModel != 0;
    case MODEL_TYPE::PET: return play.IsSinsuModel();
    default: return play._IsHorseModel != 0;
    }
}

void Settle(Model& model) {
    SceneObject& object = model.Object();
    object.SetLocalPosition({});
    object.SetLocalScale(Vector3::One);
    object.SetLocalRotation({});
}
} // namespace

void ModelSocket::SetModel(MODEL_TYPE Type, const std::string& ModelName, bool Visible) {
    // Has to come before _Type changes, because the old model goes back to the pool under its old
    // type.
    RemoveModel();
    _ModelName = ModelName;
    _Type = Type;
    _Model = Game()._ModelManage->GetModel(&Object(), Type, ModelName);
    if (!_Model) return;
    Settle(*_Model);
    _Model->SetFigure(Type, ModelName);
    _Model->SetRenderQueue(Model::UsualQueue);
    // A pooled model may come back in its death pose, with the animators switched the other way
    // round by SetAnimation.
    if (_Model->_Animator) _Model->_Animator->Object().SetActive(true);
    if (_Model->_OtherAnimator) _Model->_OtherAnimator->Object().SetActive(false);
    // False for Visible doesn't hide the model, it leaves the choice to the player's settings: a
    // PC still shows if _IsPCModel is 1.
    if (Type != MODEL_TYPE::ITEM) _Model->Object().SetActive(Visible || IsShown(Type));
}

void ModelSocket::RemoveModel() {
    if (!_Model) return;
    _Model->EffectAllOff();
    _Model->ClickObject(false, false);
    _Model->SetPlayer(false);
    _Model->SetColorOpacity(0);
    // While the game shuts down the pool may be gone already.
    if (GameMain::Instance && Game()._ModelManage)
        Game()._ModelManage->PoolingModel(_Type, _Model);
    else
        SceneObject::Destroy(&_Model->Object());
    _Model = nullptr;
    _ModelName.clear();
}

void ModelSocket::DeleteModel() {
    if (_Model) SceneObject::Destroy(&_Model->Object());
    _Model = nullptr;
    _ModelName.clear();
}

void ModelSocket::SetToolModel(const Ref<Model>& model) {
    if (_Model) SceneObject::Destroy(&_Model->Object());
    _Model = model;
    if (!_Model) return;
    _Model->Object().SetParent(&Object(), Keep::Local);
    Settle(*_Model);
    _Model->SetRenderQueue(Model::UsualQueue);
}

void ModelSocket::CopyModel(const Ref<ModelSocket>& source) {
    if (!source) return;
    SetModel(source->_Type, source->_ModelName, false);
    if (_Model) _Model->CopyModel(source->_Model);
}

void ModelSocket::CopyToolModel(const Ref<ModelSocket>& source) {
    // A missing source empties this socket, whereas CopyModel then leaves it as it is.
    const Ref<Model> original = source ? source->_Model : nullptr;
    SetToolModel(original ? SceneObject::Copy(&original->Object())->GetComponent<Model>() : nullptr);
    if (_Model) _Model->CopyModel(original);
}

Vector3 ModelSocket::GetModelPosition() {
    return _Model ? _Model->Object().Position() : Object().Position();
}

Vector3 ModelSocket::GetModelAngle() {
    // Turns act on the socket, and Settle gives the model no rotation of its own.
    return Object().Rotation().EulerAngles();
}

void ModelSocket::Disabled() {
    StopTurn();
    // Cleared without StopFeet, so the model gets no SetRun here; left set, it would make a later
    // StopFeet end a walk that isn't a turn.
    isTurningInPlace = false;
}
