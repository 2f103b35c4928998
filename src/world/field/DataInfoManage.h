// The looks of buffs by name, each loaded once.
#pragma once

#include "engine/Containers.h"

class BuffInfo;

class DataInfoManage {
public:
    // --- (DataInfoManage.cpp)
    std::shared_ptr<BuffInfo> GetBuffInfo(const std::string& Name);

    Dictionary<std::string, std::shared_ptr<BuffInfo>> BuffInfoDic;
};
