#include "world/Character.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void Character::DicAddApplyBuff(int, int, int, float, float) {
    NotBuilt("Character::DicAddApplyBuff");
}

[[gnu::weak]] void Character::Dic_RemoveOverLapBuff(int) {
    NotBuilt("Character::Dic_RemoveOverLapBuff");
}

[[gnu::weak]] void Character::DicRemoveApplyBuff(int, int) {
    NotBuilt("Character::DicRemoveApplyBuff");
}

[[gnu::weak]] bool Character::BuffCheck(int) {
    NotBuilt("Character::BuffCheck");
    return {};
}

[[gnu::weak]] void Character::BuffEffectObjAdd(int, const Ref<EffectEndEvent>&) {
    NotBuilt("Character::BuffEffectObjAdd");
}

[[gnu::weak]] void Character::ClearApplyBuff() {
    NotBuilt("Character::ClearApplyBuff");
}

[[gnu::weak]] void Character::DicAddSpecialSkill(int, float, float) {
    NotBuilt("Character::DicAddSpecialSkill");
}

[[gnu::weak]] void Character::DicRemoveSpecialSkillBuff(int) {
    NotBuilt("Character::DicRemoveSpecialSkillBuff");
}

[[gnu::weak]] void Character::SpecialSkillEffectObjAdd(int, const Ref<EffectEndEvent>&) {
    NotBuilt("Character::SpecialSkillEffectObjAdd");
}

[[gnu::weak]] void Character::DicAddApplyItemBuff(int, uint32_t) {
    NotBuilt("Character::DicAddApplyItemBuff");
}

[[gnu::weak]] void Character::DicRemoveApplyItemBuff(int) {
    NotBuilt("Character::DicRemoveApplyItemBuff");
}

[[gnu::weak]] void Character::ClearApplyItemBuff() {
    NotBuilt("Character::ClearApplyItemBuff");
}

[[gnu::weak]] void Character::DicAddApplyShort(int, uint32_t) {
    NotBuilt("Character::DicAddApplyShort");
}

[[gnu::weak]] void Character::DicRemoveApplyShort(int) {
    NotBuilt("Character::DicRemoveApplyShort");
}

[[gnu::weak]] bool Character::CheckApplyShort() {
    NotBuilt("Character::CheckApplyShort");
    return {};
}

[[gnu::weak]] void Character::ClearApplyShort() {
    NotBuilt("Character::ClearApplyShort");
}

[[gnu::weak]] void Character::DicAddApplyBuJeog(int) {
    NotBuilt("Character::DicAddApplyBuJeog");
}

[[gnu::weak]] void Character::DicAddApplyBuJeog(int, uint32_t) {
    NotBuilt("Character::DicAddApplyBuJeog");
}

[[gnu::weak]] void Character::DicRemoveApplyBuJeog(int) {
    NotBuilt("Character::DicRemoveApplyBuJeog");
}

[[gnu::weak]] bool Character::CheckApplyBuJeog() {
    NotBuilt("Character::CheckApplyBuJeog");
    return {};
}

[[gnu::weak]] void Character::ClearApplyBujeog() {
    NotBuilt("Character::ClearApplyBujeog");
}

[[gnu::weak]] void Character::PoolAllEffects() {
    NotBuilt("Character::PoolAllEffects");
}

[[gnu::weak]] bool Character::DebuffCheck(int) {
    NotBuilt("Character::DebuffCheck");
    return {};
}

[[gnu::weak]] bool Character::BuffCheck() {
    NotBuilt("Character::BuffCheck");
    return {};
}

[[gnu::weak]] void Character::UpdateStateModifiersList() {
    NotBuilt("Character::UpdateStateModifiersList");
}

[[gnu::weak]] List<e_StateModifiers> Character::GetStateModifiersArr() {
    NotBuilt("Character::GetStateModifiersArr");
    return {};
}

[[gnu::weak]] void Character::AddBuffTask(const std::shared_ptr<CharChangeTask_BuffAppear>&) {
    NotBuilt("Character::AddBuffTask");
}

[[gnu::weak]] bool Character::HasDebuff(e_StateModifiers) {
    NotBuilt("Character::HasDebuff");
    return {};
}

[[gnu::weak]] int Character::IsTargetAble() {
    NotBuilt("Character::IsTargetAble");
    return {};
}

[[gnu::weak]] int Character::IsCanUseSkill() {
    NotBuilt("Character::IsCanUseSkill");
    return {};
}

[[gnu::weak]] int Character::IsCanUsePotion() {
    NotBuilt("Character::IsCanUsePotion");
    return {};
}

[[gnu::weak]] void Character::ClearDebuffProcess() {
    NotBuilt("Character::ClearDebuffProcess");
}

[[gnu::weak]] void Character::DebuffAnimProcess() {
    NotBuilt("Character::DebuffAnimProcess");
}

[[gnu::weak]] void Character::DebuffAnimProcess(e_StateModifiers) {
    NotBuilt("Character::DebuffAnimProcess");
}

[[gnu::weak]] void Character::Debuff_UI_Update(e_StateModifiers) {
    NotBuilt("Character::Debuff_UI_Update");
}

[[gnu::weak]] void Character::DebuffProces(e_StateModifiers) {
    NotBuilt("Character::DebuffProces");
}

[[gnu::weak]] void Character::SetAnimation_Speed_Paremetor(float) {
    NotBuilt("Character::SetAnimation_Speed_Paremetor");
}
