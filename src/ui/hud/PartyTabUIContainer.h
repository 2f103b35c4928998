// The party on the main screen: its members, the buttons to make, fill and set it up, the target that all attack, and
// the messages for what happens to it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Limits.h"

#include <span>

class Clickable;
class Image;
class ListItem_PartyList;
class Text;
struct PartyMemberInfo;
struct SP_Party;
enum class PartyState : int32_t;

class PartyTabUIContainer : public Component {
public:
    void PartyNone();                                     // there is no party
    void PartyResult(const SP_Party& answer);             // what became of an own request
    void PartyProcess(int type, const std::string& name); // what somebody else does, a PartyAction
    void SetPartyMemberInfo(std::span<const PartyMemberInfo> members, int share); // the leader is the first
    void SetPartyInfo(uint32_t unique, int type, int value, int value2);          // a member's PartyNews
    void SetPos(uint32_t unique);                                                 // the member is on another map now

    // --- Asking others to join, or to be let in
    bool May(int action) const;                           // a PartyAction towards others, as one of the party
    bool CanInvite() const;                               // there is room, too
    void PartyJoinAsk(const std::string& name);           // to be let in
    void PartyJoinAsk(const std::string& name, int type); // that, or another PartyAction
    void ClickCreateOrInvite();
    void ClickOption();        // the party's settings, for its leader
    void ClickPartySetting();  // the same, for each member
    void SetPartyControlBtn(); // what its button would do now

    // --- The target that all attack
    void ClickPartyTarget();
    void SetPartyTarget(uint32_t unique);
    void PartyTarget_Create(const Ref<Clickable>& object);
    void PartyTarget_Delete(uint32_t unique);

    int LimitMemberCnt = Limits::PartyMembers; // as the leader has set it
    ::PartyState PartyState_{};                // the own part in it
    int curMemberCnt = 0;
    int PartyDungeonIndex = 0; // that the party is asked to enter; 0 none
    uint32_t uPartyTargetUnique = 0;

    Ref<Text> Text_Party_ShareMethod, Text_PartyControl, Text_InviteName;
    Ref<SceneObject> ShareRow; // how loot is shared, with the buttons beside it; only a party has it
    Ref<SceneObject> Button_SettingObj, Button_PartyTarget, Button_PartyControl, InviteControl, Image_PartyTarget;
    Ref<Image> Image_InviteJobIcon, Invite_Fill;
    List<Ref<ListItem_PartyList>> ListItem_PartyList_;

protected:
    void Started() override;
    void Step() override;

private:
    bool IsLeader() const;
    void BecomeMember(::PartyState state); // of a party that is new
    void SetShare(int share);
    void OfferToFound(); // who has applied to somebody who is in no party either
    void StartInvite(const std::string& name);
    void EndInvite();
    void PartyInviteCancel();
    void PartyTargetDisPlay(const Ref<Clickable>& object);
    void HideTarget();
    Ref<ListItem_PartyList> RowOf(uint32_t unique) const;

    std::string strInviteName;
    std::string strAppliedTo, strToInvite; // the latter once the player has founded a party for him
    float inviteEnd = 0;                   // game time; 0 while nobody is invited
};
