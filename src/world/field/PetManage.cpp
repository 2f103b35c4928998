#include "world/field/PetManage.h"

#include "engine/NotBuilt.h"

COMPONENT(PetManage, Component, FIELDS(), ACTIONS())

[[gnu::weak]] std::shared_ptr<PetInfo> PetManage::GetPetInfo(int, CharacterType) {
    NotBuilt("PetManage::GetPetInfo");
    return {};
}

[[gnu::weak]] void PetManage::Started() {
    NotBuilt("PetManage::Started");
}

[[gnu::weak]] void PetManage::RemovePcInforDic(const std::string&) {
    NotBuilt("PetManage::RemovePcInforDic");
}
