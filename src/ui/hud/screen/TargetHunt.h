// The monsters that automatic hunting prefers, kept on the device.
#pragma once

#include "engine/Containers.h"

class TargetHunt {
public:
    bool IsTargetHuntVaild(int npcIndex);
    void TargetHunt_PlayerPrefs_Load(List<int>& list);
    void TargetHunt_PlayerPrefs_Save(const List<int>& list);
    void TargetHunt_PlayerPrefs_UpdateIndex(List<int>& list, int npcIndex, bool bAdd);
    void TargetHunt_PlayerPrefs_DeleteALLData(List<int>& list);
};
