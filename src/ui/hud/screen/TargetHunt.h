// The monsters that automatic hunting prefers: HuntingState::listTargetHuntNPCIndexs, kept on the device.
#pragma once

class TargetHunt {
public:
    static constexpr int MostTargets = 5;

    bool IsTargetHuntVaild(int npcIndex); // it is one of them
    void TargetHunt_PlayerPrefs_Load();
    void TargetHunt_PlayerPrefs_Save();
    void TargetHunt_PlayerPrefs_UpdateIndex(int npcIndex, bool bAdd); // adds it or takes it out
    void TargetHunt_PlayerPrefs_DeleteALLData();
};
