// The descriptions of NPC bodies.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class NPCInfo;

class NPCManage : public Component {
public:
    // --- (NPCManage.cpp)
    std::shared_ptr<NPCInfo> GetNpcInfo(int npcID);
    // Drops only the references held here; a description that someone else still holds by
    // shared_ptr lives on.
    void UnLoadNpcInfo() { npcInforDic.Clear(); }

    Dictionary<int, std::shared_ptr<NPCInfo>> npcInforDic;
};
