#include "world/field/FieldObjectManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] bool FieldObjectManage::CheckIsometricFOV(int, int, int, int, int) {
    NotBuilt("FieldObjectManage::CheckIsometricFOV");
    return {};
}

[[gnu::weak]] void FieldObjectManage::FOVProcess() {
    NotBuilt("FieldObjectManage::FOVProcess");
}

[[gnu::weak]] void FieldObjectManage::Reserch_DistanceCheck() {
    NotBuilt("FieldObjectManage::Reserch_DistanceCheck");
}

[[gnu::weak]] void FieldObjectManage::AttackerSet(bool, uint32_t) {
    NotBuilt("FieldObjectManage::AttackerSet");
}

[[gnu::weak]] void FieldObjectManage::SetAttackerList(uint32_t) {
    NotBuilt("FieldObjectManage::SetAttackerList");
}

[[gnu::weak]] void FieldObjectManage::SetNpcQuestIcon() {
    NotBuilt("FieldObjectManage::SetNpcQuestIcon");
}

[[gnu::weak]] void FieldObjectManage::PCMunpaIconUpdate() {
    NotBuilt("FieldObjectManage::PCMunpaIconUpdate");
}

[[gnu::weak]] void FieldObjectManage::PCPartyIconUpdate() {
    NotBuilt("FieldObjectManage::PCPartyIconUpdate");
}

[[gnu::weak]] void FieldObjectManage::SetVillain(uint32_t, bool) {
    NotBuilt("FieldObjectManage::SetVillain");
}
