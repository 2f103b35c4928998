// The animations of the held model.
#include "engine/Random.h"
#include "engine/world/Animator.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

void ModelSocket::SetAnimation(const std::string& AnimationName, float CrossTime) {
    if (!_Model) return;
    Ref<Animator> body = _Model->_Animator, dead = _Model->_OtherAnimator;
    // The death pose has an animator of its own, and just one of the two objects is active at a
    // time. Without that second animator, "Die" plays on the body like any other animation.
    if (dead && AnimationName == "Die") {
        if (body) body->Object().SetActive(false);
        dead->Object().SetActive(true);
        dead->CrossFade(AnimationName, CrossTime);
        return;
    }
    if (!body) return;
    body->Object().SetActive(true);
    if (dead) dead->Object().SetActive(false);
    body->CrossFade(AnimationName, CrossTime);
}

void ModelSocket::SetAnimation(const std::string& AnimationName) {
    // Doesn't switch animators: after a death pose on the second one, the body stays hidden until
    // SetAnimation is called with a CrossTime.
    if (_Model && _Model->_Animator) _Model->_Animator->Play(AnimationName);
}

void ModelSocket::SetAnimationPlayed(const std::string& AnimationName, float NormalizedTime) {
    if (_Model && _Model->_Animator) _Model->_Animator->PlayFrom(AnimationName, NormalizedTime);
}

void ModelSocket::SetAnimationSpeed(float Speed) {
    if (_Model && _Model->_Animator) _Model->_Animator->Speed = Speed;
}

void ModelSocket::SetRun(bool bRun) {
    if (!_Model) return;
    if (_Model->_Animator) {
        _Model->_Animator->SetBool("Run", bRun);
        // The particles of movement follow the flag, so they also show while TurnInPlace moves the
        // feet.
        if (bRun)
            _Model->EffectOn(MODEL_EFFECT_TYPE::MOVE);
        else
            _Model->EffectOff(MODEL_EFFECT_TYPE::MOVE);
    }
    if (!bRun) _Model->ResetAngle(0.1f);
}

void ModelSocket::SetRunType(float value) {
    if (_Model && _Model->_Animator) _Model->_Animator->SetFloat("RunType", value);
}

void ModelSocket::SetStartType(float value) {
    if (_Model && _Model->_Animator) _Model->_Animator->SetFloat("StartType", value);
}

void ModelSocket::SetIdleType(float value) {
    if (_Model) _Model->SetIdleType(value);
}

float ModelSocket::RandomIdleType() {
    constexpr float ways[]{Model::FirstIdle, Model::SecondIdle, Model::ThirdIdle};
    // The upper bound follows the size of the array, so another way to stand only has to be added
    // there. Index 1 gives 0.5.
    return ways[Random::Range(0, static_cast<int>(std::size(ways)))];
}

void ModelSocket::AutoIdle() {
    // Chosen before the blend begins, so that it starts towards the right way to stand.
    SetIdleType(RandomIdleType());
    SetAnimation(_Type == MODEL_TYPE::HORSE ? "HorseIdle" : "Idle", 0.1f);
}

void ModelSocket::SetRide(bool IsRide) {
    SetAnimation(IsRide ? "HorseStand" : "Stand");
    if (_Model) _Model->SetRide(IsRide);
}
