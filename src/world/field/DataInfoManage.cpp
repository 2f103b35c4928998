#include "world/field/DataInfoManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] std::shared_ptr<BuffInfo> DataInfoManage::GetBuffInfo(const std::string&) {
    NotBuilt("DataInfoManage::GetBuffInfo");
    return {};
}
