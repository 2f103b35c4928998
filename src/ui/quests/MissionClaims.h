// Takes the rewards of missions: one, or all one after the other, each when the player has seen the reward before it.
// The windows that offer this say what belongs to them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class MissionClaims {
public:
    static void Click_Reward(int iMissionIndex);                         // asks for one
    void OnClick_All_Reward();                                           // begins with the first
    void On_Mission_Reward(bool bResult, int iMissionIndex, int iValue); // the answer to a claim

    static bool IsClaimable(int mission);
    static bool IsAnyClaimable();

protected:
    virtual ~MissionClaims() = default;
    virtual Component& Window() = 0;
    virtual Ref<SceneObject> Cover() const = 0; // keeps touches away while one claim follows the other
    virtual bool HasClaim() const = 0;
    virtual std::string NameOf(const std::string& mission) const = 0; // in the dialog that shows the reward
    virtual void Drop(int mission) = 0;                               // out of the lists
    virtual void Renew() = 0;                                         // the lists, after a reward
    virtual void RenewButton() = 0;                                   // that takes all

private:
    bool ClaimNext();
    Dictionary<int, bool> Dic_RewardAll_Check; // what was tried since the press; true when it is answered
};
