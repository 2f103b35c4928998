// Takes the rewards of missions: a single one, or all of them one after the other. Each window that offers this derives
// from MissionClaims and supplies its own parts.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class _TextData_Mission;

// All rewards are taken one after the other, each when the player has seen the one before it.
struct RoundOfClaims {
    std::set<int> Dic_RewardAll_Check; // the missions that were asked for
    int Asked = 0;                     // the last of them
    std::optional<bool> IsPaid;        // what the server has answered for it; empty until then
};

class MissionClaims {
public:
    static void Click_Reward(int iMissionIndex);             // asks the server for the reward of this mission
    void OnClick_All_Reward();                               // takes all rewards, beginning with the first
    void On_Mission_Reward(bool bResult, int iMissionIndex); // the server's answer for one mission

    // For developers: while this window is open, claimed rewards count as paid at once, and the server isn't asked.
    bool b_Test_NoneServer = false;
    virtual bool TestsWithoutServer() const { return b_Test_NoneServer; }

    static bool IsClaimable(int mission); // the reward of this mission waits
    static bool IsAnyClaimable();         // whatever page lists it
    // Shows what the mission brings, first the item and then the money, and returns how many icons that takes.
    // withCoins: false when the coins stand elsewhere.
    static int FillIcons(const _TextData_Mission& mission, const List<Ref<ItemIcon_New>>& icons, bool withCoins = true);

protected:
    virtual ~MissionClaims() = default;
    virtual Component& Window() = 0;
    virtual Ref<SceneObject> Cover() const = 0; // covers the window while rewards are taken one after the other
    // Without a reward that waits, taking all of them ends. A page that is only a part of its window ends with its
    // list.
    virtual bool HasClaim() const { return IsAnyClaimable(); }
    virtual void ShowPaid(int mission); // opens a dialog with the mission's reward
    // how the dialog with the reward names the mission
    virtual std::string NameOf(const std::string& mission) const = 0;
    virtual void Drop(int mission) = 0; // removes the mission from the window's lists, until Renew fills them
    virtual void Renew() = 0;           // draws the lists anew after a reward
    virtual void AllTaken() {}          // the player has seen the last of all rewards
    virtual void RenewButton() = 0;     // draws the button that takes all rewards anew

private:
    std::optional<int> NextToClaim() const; // the next mission with a reward that wasn't asked for in this round
    void ClaimNext();
    void EndRound();

    std::optional<RoundOfClaims> round; // empty unless all rewards are being taken
};
