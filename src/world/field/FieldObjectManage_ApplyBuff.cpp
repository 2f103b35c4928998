#include "world/field/FieldObjectManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void FieldObjectManage::AddApplyBuff(int, uint32_t, uint32_t) {
    NotBuilt("FieldObjectManage::AddApplyBuff");
}

[[gnu::weak]] void FieldObjectManage::RemeveApplyBuff(int, uint32_t) {
    NotBuilt("FieldObjectManage::RemeveApplyBuff");
}

[[gnu::weak]] void FieldObjectManage::CheckRemeveApplyBuff() {
    NotBuilt("FieldObjectManage::CheckRemeveApplyBuff");
}

[[gnu::weak]] void FieldObjectManage::RemeveSpecialSkillBuff(int, uint32_t) {
    NotBuilt("FieldObjectManage::RemeveSpecialSkillBuff");
}

[[gnu::weak]] void FieldObjectManage::ApplyBuffReleaseCheck(int, uint32_t) {
    NotBuilt("FieldObjectManage::ApplyBuffReleaseCheck");
}

[[gnu::weak]] void FieldObjectManage::CharTransform(int, int, uint32_t, int, PCGrade_2914K, bool, int) {
    NotBuilt("FieldObjectManage::CharTransform");
}

[[gnu::weak]] void FieldObjectManage::RevertCharTransform(uint32_t, int) {
    NotBuilt("FieldObjectManage::RevertCharTransform");
}

[[gnu::weak]] void FieldObjectManage::AddApply_SinSu(int, int, uint32_t, int, SinsuType, int) {
    NotBuilt("FieldObjectManage::AddApply_SinSu");
}
