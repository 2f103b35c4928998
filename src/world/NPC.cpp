#include "world/NPC.h"

#include "engine/NotBuilt.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

COMPONENT(NPC, Character,
          FIELDS(Body, Body_Offset, EffParents, HudCanvas, GridLayoutGroup, Text_Name, Text_Order, Text_Role,
                 Text_DamageMeasure, QuestContainer, Button_QuestIcon, Button_Icon, AttackerMark, Image_QuestIcon,
                 TeamIcon, ownerDebugImage, Image_BossMonster, HpMpContainer, Fill_Hp, delayHPBar, TargetDisPlayCon),
          ACTIONS(ClickIcon))

[[gnu::weak]] void NPC::Init(int, int, uint32_t, CharacterType, DeadOrAlive, uint32_t, bool) {
    NotBuilt("NPC::Init");
}

[[gnu::weak]] void NPC::OnRemove() {
    NotBuilt("NPC::OnRemove");
}

[[gnu::weak]] void NPC::AppearEff() {
    NotBuilt("NPC::AppearEff");
}

[[gnu::weak]] void NPC::CastleSignBoardEff() {
    NotBuilt("NPC::CastleSignBoardEff");
}

[[gnu::weak]] void NPC::SetWorldTeam(int) {
    NotBuilt("NPC::SetWorldTeam");
}

[[gnu::weak]] std::string NPC::GetName() {
    NotBuilt("NPC::GetName");
    return {};
}

[[gnu::weak]] std::string NPC::GetAttSound(int, bool) {
    NotBuilt("NPC::GetAttSound");
    return {};
}

[[gnu::weak]] Ref<SceneObject> NPC::GetObjChildEffect(SKILL_EFFECT_POS) {
    NotBuilt("NPC::GetObjChildEffect");
    return {};
}

[[gnu::weak]] bool NPC::SiegeNPC_Check() {
    NotBuilt("NPC::SiegeNPC_Check");
    return {};
}

[[gnu::weak]] int NPC::SiegeNPC_ArrayCheck() {
    NotBuilt("NPC::SiegeNPC_ArrayCheck");
    return {};
}

[[gnu::weak]] void NPC::ShowOutLine() {
    NotBuilt("NPC::ShowOutLine");
}

[[gnu::weak]] void NPC::HideOutLine() {
    NotBuilt("NPC::HideOutLine");
}

[[gnu::weak]] void NPC::ClickIcon() {
    NotBuilt("NPC::ClickIcon");
}

[[gnu::weak]] void NPC::LookAtFunction(const Vector3&, int, uint32_t) {
    NotBuilt("NPC::LookAtFunction");
}

[[gnu::weak]] void NPC::OldLookAt() {
    NotBuilt("NPC::OldLookAt");
}

[[gnu::weak]] void NPC::AttackerMarkOnOff(bool) {
    NotBuilt("NPC::AttackerMarkOnOff");
}

[[gnu::weak]] void NPC::ReserchMarkOnOff(bool, int) {
    NotBuilt("NPC::ReserchMarkOnOff");
}

[[gnu::weak]] void NPC::OnSpeechBubble(const std::string&) {
    NotBuilt("NPC::OnSpeechBubble");
}

[[gnu::weak]] void NPC::OnNpcSpeechProcess(int) {
    NotBuilt("NPC::OnNpcSpeechProcess");
}

[[gnu::weak]] void NPC::NameEdit() {
    NotBuilt("NPC::NameEdit");
}

[[gnu::weak]] void NPC::Stiffness() {
    NotBuilt("NPC::Stiffness");
}

[[gnu::weak]] void NPC::Hit(const std::string&, bool, bool, bool, int, const Ref<SceneObject>&,
                            const _TextData_AttackInfo*, bool) {
    NotBuilt("NPC::Hit");
}

[[gnu::weak]] void NPC::Play_DamagedSound() {
    NotBuilt("NPC::Play_DamagedSound");
}

[[gnu::weak]] void NPC::StopHit() {
    NotBuilt("NPC::StopHit");
}

[[gnu::weak]] void NPC::OnMove(const Int3&, float) {
    NotBuilt("NPC::OnMove");
}

[[gnu::weak]] void NPC::SetWalkAnimationSpeed() {
    NotBuilt("NPC::SetWalkAnimationSpeed");
}

[[gnu::weak]] void NPC::SetMoveAnimationSpeed() {
    NotBuilt("NPC::SetMoveAnimationSpeed");
}

[[gnu::weak]] void NPC::OnAttack(const std::string&) {
    NotBuilt("NPC::OnAttack");
}

[[gnu::weak]] void NPC::OnIdle() {
    NotBuilt("NPC::OnIdle");
}

[[gnu::weak]] void NPC::SetCollider(const Vector3&, float, float) {
    NotBuilt("NPC::SetCollider");
}

[[gnu::weak]] void NPC::SetPos(const Vector3&, const Vector3&, const Vector3&) {
    NotBuilt("NPC::SetPos");
}

[[gnu::weak]] void NPC::SetBodySelfPos(float, float) {
    NotBuilt("NPC::SetBodySelfPos");
}

[[gnu::weak]] void NPC::SetBodySizePos(float, float) {
    NotBuilt("NPC::SetBodySizePos");
}

[[gnu::weak]] void NPC::SetScale(float) {
    NotBuilt("NPC::SetScale");
}

[[gnu::weak]] void NPC::SetAttackTiming(const List<float>&) {
    NotBuilt("NPC::SetAttackTiming");
}

[[gnu::weak]] void NPC::Started() {
    NotBuilt("NPC::Started");
}

[[gnu::weak]] void NPC::Disabled() {
    NotBuilt("NPC::Disabled");
}
