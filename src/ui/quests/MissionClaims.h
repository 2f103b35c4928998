// Takes the rewards of missions: a single one, or all of them one after the other, and then shows their sum. Each
// window that offers this derives from MissionClaims and supplies its own parts.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/dialogs/RewardThings.h"

class ItemIcon_New;
class _TextData_Mission;
enum class JOB_TYPE : int32_t;
enum class RequestEnd;
enum class enum_CostType : int32_t;

// The sum of the rewards of several missions.
struct MissionRewards {
    void Add(const _TextData_Mission& mission, JOB_TYPE job);
    void Show(const std::string& title) const;

    RewardThings Things;
    Dictionary<enum_CostType, uint32_t> Coins;
};

// All rewards are taken one after the other. Each request begins the next one when it ends.
struct RoundOfClaims {
    std::set<int> Dic_RewardAll_Check; // the missions that were asked for
    int Awaited = 0; // the one for which the server hasn't answered yet, be it with a refusal; 0: none
};

class MissionClaims {
public:
    static void Click_Reward(int iMissionIndex);             // asks the server for the reward of this mission
    void OnClick_All_Reward();                               // takes all rewards, beginning with the first
    void On_Mission_Reward(bool bResult, int iMissionIndex); // the server's answer for one mission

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
    virtual void ShowMany(const List<int>& missions); // shows rewards that were taken together; here, their sum
    // Opens a dialog with the mission's reward, which is one of several that are shown in turn: "(1/5)".
    static void ShowReward(int mission, int place, int all);
    // how the dialog with the reward names the mission
    virtual std::string NameOf(const std::string& mission) const = 0;
    virtual void Drop(int mission) = 0; // removes the mission from the window's lists, until Renew fills them
    virtual void Renew() = 0;           // draws the lists anew after a reward
    virtual void RenewButton() = 0;     // draws the button that takes all rewards anew

private:
    std::optional<int> NextToClaim() const; // the next mission with a reward that wasn't asked for in this round
    void ClaimNext();
    void EndRound(RequestEnd how); // how: the end of its last request
    void ShowPaid();
    static void ShowReward(const std::string& title, const _TextData_Mission& mission, const std::string& name);

    std::optional<RoundOfClaims> round; // empty unless all rewards are being taken
    List<int> paid;                     // missions whose rewards are taken, but not shown to the player yet
};
