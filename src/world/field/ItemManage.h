// Keeps what the parts of players look like, each loaded once.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

struct PartController;

class ItemManage : public Component {
public:
    Dictionary<std::string, std::shared_ptr<PartController>> m_dicPCPart;

    ItemManage() : Component(Steps::None) {}
};
