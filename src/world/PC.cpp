#include "world/PC.h"

#include "engine/NotBuilt.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(PC, Character,
          FIELDS(Body, EffParents, HudCanvas, Text_Name, Text_MyungHo, Text_Order, Text_Party, Image_Sinsu,
                 Image_Tendency, Image_Attacker, Image_Defence, Image_Title, TeamIcon, Image_BerSerker, AttackerMark,
                 SelfDefensemark, PartyMark, MunpaParent, MunpaMark, MunpaMarkBg, MunpaAllinace, TargetDisPlayCon,
                 _Rect_Shield, Slider_Hp, Slider_Mp, Fill_Hp, Fill_Shield, Fill_Mp),
          ACTIONS(PetMoveMyAroundNoInit, ActivateLayer_Invoke))

PC::PC() {
    transformInfo = std::make_shared<TransformInfo>();
    for (SinSu_SummonInfo& slot : Arr_SummonSinSu_NoneShow) slot._sinsuType = SinsuType::NoneShowType;
}

[[gnu::weak]] void PC::InitLiveData() {
    NotBuilt("PC::InitLiveData");
}

[[gnu::weak]] void PC::Init(int, int, uint32_t, CharacterType, DeadOrAlive, uint32_t, bool) {
    NotBuilt("PC::Init");
}

[[gnu::weak]] void PC::OnRemove() {
    NotBuilt("PC::OnRemove");
}

[[gnu::weak]] void PC::SetPCInfo(const PC_Info_New&, uint32_t) {
    NotBuilt("PC::SetPCInfo");
}

[[gnu::weak]] void PC::SetCharacteInfo(JOB_TYPE, GENDER_TYPE) {
    NotBuilt("PC::SetCharacteInfo");
}

[[gnu::weak]] void PC::SetAttackPos() {
    NotBuilt("PC::SetAttackPos");
}

[[gnu::weak]] void PC::SetModel() {
    NotBuilt("PC::SetModel");
}

[[gnu::weak]] void PC::ClearModel() {
    NotBuilt("PC::ClearModel");
}

[[gnu::weak]] void PC::SetPlayerLight(const Ref<SceneObject>&) {
    NotBuilt("PC::SetPlayerLight");
}

[[gnu::weak]] void PC::SetWorldTeam(int) {
    NotBuilt("PC::SetWorldTeam");
}

[[gnu::weak]] void PC::DieNow(bool) {
    NotBuilt("PC::DieNow");
}

[[gnu::weak]] void PC::OnDieFinished() {
    NotBuilt("PC::OnDieFinished");
}

[[gnu::weak]] void PC::ComputeCurrentHeight() {
    NotBuilt("PC::ComputeCurrentHeight");
}

[[gnu::weak]] std::string PC::GetAttSound(int, bool) {
    NotBuilt("PC::GetAttSound");
    return {};
}

[[gnu::weak]] Ref<SceneObject> PC::GetObjChildEffect(SKILL_EFFECT_POS) {
    NotBuilt("PC::GetObjChildEffect");
    return {};
}

[[gnu::weak]] Vector3 PC::getAttackPos() {
    NotBuilt("PC::getAttackPos");
    return {};
}

[[gnu::weak]] JOB_BIT_TYPE PC::_JobBit() const {
    NotBuilt("PC::_JobBit");
    return {};
}

[[gnu::weak]] float PC::GetMovementSpeed() {
    NotBuilt("PC::GetMovementSpeed");
    return {};
}

[[gnu::weak]] void PC::SetWalkAnimationSpeed() {
    NotBuilt("PC::SetWalkAnimationSpeed");
}

[[gnu::weak]] void PC::SetMoveAnimationSpeed() {
    NotBuilt("PC::SetMoveAnimationSpeed");
}

[[gnu::weak]] void PC::SetAnimationSpeed(float) {
    NotBuilt("PC::SetAnimationSpeed");
}

[[gnu::weak]] int PC::GetMovementSkillType() {
    NotBuilt("PC::GetMovementSkillType");
    return {};
}

[[gnu::weak]] int PC::GetAttackRange() {
    NotBuilt("PC::GetAttackRange");
    return {};
}

[[gnu::weak]] void PC::Hit(const std::string&, bool, bool, bool, int, const Ref<SceneObject>&,
                           const _TextData_AttackInfo*, bool) {
    NotBuilt("PC::Hit");
}

[[gnu::weak]] void PC::Play_DamagedSound() {
    NotBuilt("PC::Play_DamagedSound");
}

[[gnu::weak]] void PC::StopHit() {
    NotBuilt("PC::StopHit");
}

[[gnu::weak]] void PC::OnAttack(const std::string&) {
    NotBuilt("PC::OnAttack");
}

[[gnu::weak]] void PC::OnSpeechBubble(const std::string&) {
    NotBuilt("PC::OnSpeechBubble");
}

[[gnu::weak]] void PC::OnHorse() {
    NotBuilt("PC::OnHorse");
}

[[gnu::weak]] void PC::OffHorse() {
    NotBuilt("PC::OffHorse");
}

[[gnu::weak]] PCStandType PC::SwitchHorse() {
    NotBuilt("PC::SwitchHorse");
    return {};
}

[[gnu::weak]] void PC::SetRide(int, int) {
    NotBuilt("PC::SetRide");
}

[[gnu::weak]] void PC::EquipWeapon(PCPartType) {
    NotBuilt("PC::EquipWeapon");
}

[[gnu::weak]] std::string PC::GetWeaponSound() {
    NotBuilt("PC::GetWeaponSound");
    return {};
}

[[gnu::weak]] std::string PC::GetAttackAniParameter() {
    NotBuilt("PC::GetAttackAniParameter");
    return {};
}

[[gnu::weak]] void PC::AddEquipTask(const EquipTask&) {
    NotBuilt("PC::AddEquipTask");
}

[[gnu::weak]] void PC::EquipQueueProcess() {
    NotBuilt("PC::EquipQueueProcess");
}

[[gnu::weak]] void PC::SetPos(const Vector3&, const Vector3&, const Vector3&) {
    NotBuilt("PC::SetPos");
}

[[gnu::weak]] void PC::SetBodySelfPos(float, float) {
    NotBuilt("PC::SetBodySelfPos");
}

[[gnu::weak]] void PC::SetBodySize(float) {
    NotBuilt("PC::SetBodySize");
}

[[gnu::weak]] void PC::SetAttackTiming(const List<float>&) {
    NotBuilt("PC::SetAttackTiming");
}

[[gnu::weak]] void PC::InitReceiver(std::function<void()>, std::function<void(bool)>, std::function<void()>,
                                    std::function<void()>) {
    NotBuilt("PC::InitReceiver");
}

[[gnu::weak]] void PC::OnAlmostArrived() {
    NotBuilt("PC::OnAlmostArrived");
}

[[gnu::weak]] void PC::OnArrived(bool) {
    NotBuilt("PC::OnArrived");
}

[[gnu::weak]] void PC::OnAttackFinished() {
    NotBuilt("PC::OnAttackFinished");
}
