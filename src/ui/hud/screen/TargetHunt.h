// The kinds of monsters that automatic hunting prefers. They stand in HuntingState::listTargetHuntNPCIndexs and are
// kept on the device.
#pragma once

class TargetHunt {
public:
    static constexpr int MostTargets = 5;

    bool IsTargetHuntVaild(int npcIndex); // true if that kind is preferred
    void TargetHunt_PlayerPrefs_Load();
    void TargetHunt_PlayerPrefs_Save();
    void TargetHunt_PlayerPrefs_UpdateIndex(int npcIndex, bool bAdd); // adds that kind, or removes it
    void TargetHunt_PlayerPrefs_DeleteALLData();
};
