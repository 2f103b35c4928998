// The art of what players wear, by the names that the item table gives it, each loaded once.
#pragma once

#include "engine/Containers.h"

class PCPart;

class ItemManage {
public:
    // None, with a log line, for a name that has no art.
    std::shared_ptr<PCPart> GetPcPart(const std::string& partName);

    Dictionary<std::string, std::shared_ptr<PCPart>> m_dicPCPart;
};
