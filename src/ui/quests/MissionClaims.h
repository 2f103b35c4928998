// Takes the rewards of missions: one, or all one after the other, and then shows once what they were together. The
// windows that offer this say what belongs to them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class _TextData_Mission;
enum class JOB_TYPE : int32_t;
enum class RequestEnd;
enum class enum_CostType : int32_t;

// What several missions have brought together.
struct MissionRewards {
    void Add(const _TextData_Mission& mission, JOB_TYPE job);
    void Show(const std::string& title) const;

    struct Thing {
        int Item, Count;
        bool IsBound; // to the player
    };
    List<Thing> Things;
    Dictionary<enum_CostType, uint32_t> Coins;
};

class MissionClaims {
public:
    static void Click_Reward(int iMissionIndex);             // asks for one
    void OnClick_All_Reward();                               // begins with the first
    void On_Mission_Reward(bool bResult, int iMissionIndex); // the answer to a claim

    bool IsTakingAll() const;            // one claim follows the other
    static void ShowReward(int mission); // in a dialog of its own

    static bool IsClaimable(int mission);
    static bool IsAnyClaimable();

protected:
    virtual ~MissionClaims() = default;
    virtual Component& Window() = 0;
    virtual Ref<SceneObject> Cover() const = 0; // keeps touches away while one claim follows the other
    virtual bool HasClaim() const = 0;
    virtual bool ShowsSum() const { return true; } // of all that were taken together; else their own messages show them
    virtual std::string NameOf(const std::string& mission) const = 0; // in the dialog that shows the reward
    virtual void Drop(int mission) = 0;                               // out of the lists
    virtual void Renew() = 0;                                         // the lists, after a reward
    virtual void RenewButton() = 0;                                   // that takes all

private:
    std::optional<int> NextToClaim() const; // a mission
    bool ClaimNext();                       // false when none is left
    void EndEarly(RequestEnd how);          // the claim had no answer, and what follows it isn't asked for
    void ShowPaid(JOB_TYPE job);
    static void ShowReward(const _TextData_Mission& mission, const std::string& name, JOB_TYPE job);
    List<int> paid;                            // missions whose rewards the player hasn't seen
    Dictionary<int, bool> Dic_RewardAll_Check; // what was tried since the press; true when it is answered
};
