#include "world/field/FieldObjectManage.h"

#include "engine/Log.h"
#include "engine/NotBuilt.h"
#include "world/PC.h"

Ref<PC> FieldObjectManage::GetMyPC() {
    if (!myPC) Log::Info("calling not initialized myPC");
    return myPC;
}

[[gnu::weak]] void FieldObjectManage::RemoveFieldObject(uint32_t) {
    NotBuilt("FieldObjectManage::RemoveFieldObject");
}

[[gnu::weak]] void FieldObjectManage::RemoveAllFieldObject() {
    NotBuilt("FieldObjectManage::RemoveAllFieldObject");
}

[[gnu::weak]] void FieldObjectManage::PoolObject(CharacterType, const Ref<Clickable>&) {
    NotBuilt("FieldObjectManage::PoolObject");
}

[[gnu::weak]] void FieldObjectManage::ComputeHeightAllFieldObject() {
    NotBuilt("FieldObjectManage::ComputeHeightAllFieldObject");
}

[[gnu::weak]] void FieldObjectManage::CreateModelAfterimage(const Ref<ModelSocket>&) {
    NotBuilt("FieldObjectManage::CreateModelAfterimage");
}

[[gnu::weak]] void FieldObjectManage::SetVolume() {
    NotBuilt("FieldObjectManage::SetVolume");
}

[[gnu::weak]] float FieldObjectManage::GetVolumeByCharacterType(CharacterType) {
    NotBuilt("FieldObjectManage::GetVolumeByCharacterType");
    return {};
}
