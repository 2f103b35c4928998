#include "world/field/NPCManage.h"

#include "engine/NotBuilt.h"

COMPONENT(NPCManage, Component, FIELDS(), ACTIONS())

[[gnu::weak]] std::shared_ptr<NPCInfo> NPCManage::GetNpcInfo(int) {
    NotBuilt("NPCManage::GetNpcInfo");
    return {};
}
