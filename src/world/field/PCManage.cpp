#include "world/field/PCManage.h"

#include "engine/NotBuilt.h"

COMPONENT(PCManage, Component, FIELDS(), ACTIONS())

[[gnu::weak]] std::shared_ptr<PCInfo> PCManage::GetPcInfo(std::string, PCSex, CharacterType) {
    NotBuilt("PCManage::GetPcInfo");
    return {};
}

[[gnu::weak]] void PCManage::ClearDic() {
    NotBuilt("PCManage::ClearDic");
}

[[gnu::weak]] void PCManage::Started() {
    NotBuilt("PCManage::Started");
}

[[gnu::weak]] void PCManage::RemovePcInforDic(const std::string&) {
    NotBuilt("PCManage::RemovePcInforDic");
}
