// The party tab of the main screen: the members, the buttons for making a party, inviting others and changing the
// settings, the target that all members attack, and messages about the party. What is known of the party stands in
// SocialState, which follows the server before this panel is told.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <span>

class Clickable;
class Image;
class ListItem_PartyList;
class Text;
struct PartyMemberInfo;
struct SP_Party;
struct SP_Party_Info;

class PartyTabUIContainer : public Component {
public:
    void PartyNone();                                     // shows that the player has no party: see EndParty
    void PartyResult(const SP_Party& answer);             // the server's answer to a request of this player
    void PartyProcess(int type, const std::string& name); // another player has done something; type: a PartyAction
    void SetPartyMemberInfo(std::span<const PartyMemberInfo> members); // shows them; the first one is the leader
    void SetPartyInfo(const SP_Party_Info& news); // shows what is new about a member: his life, his energy or a buff
    void SetPos(uint32_t unique); // something of this member has changed, such as where he is: shows him anew

    // --- Inviting others, and asking to join a party
    static bool May(int action); // whether the player may do this to other members; action: a PartyAction
    static bool CanInvite();     // the player may invite others, and the party isn't full
    void PartyJoinAsk(const std::string& name); // asks to join the party of this player
    void Invite(const std::string& name);
    void ClickCreateOrInvite();
    void ClickOption();        // opens the settings of the party; only for its leader
    void ClickPartySetting();  // this panel's own button: the same for every member
    void SetPartyControlBtn(); // writes on the button for ClickCreateOrInvite what it does now
    static std::string CreateOrInviteText();

    // --- The target that all attack
    void ClickPartyTarget();
    void ShowTarget();                                     // marks it anew: there may be another one, or none
    void PartyTarget_Create(const Ref<Clickable>& object); // somebody comes into view: marks him if he is the target
    void PartyTarget_Delete(uint32_t unique);              // somebody leaves the view or dies: takes his mark off

    Ref<Text> Text_Party_ShareMethod, Text_PartyControl, Text_InviteName;
    Ref<SceneObject> ShareRow; // says how loot is shared, and has buttons beside it; hidden without a party
    Ref<SceneObject> Button_SettingObj, Button_PartyTarget, Button_PartyControl, InviteControl, Image_PartyTarget;
    Ref<Image> Image_InviteJobIcon, Invite_Fill;
    List<Ref<ListItem_PartyList>> ListItem_PartyList_;

protected:
    void Started() override;
    void Step() override;

private:
    static bool IsLeader();
    void ShowShare();
    void StartInvite(const std::string& name);
    void EndInvite();
    void PartyInviteCancel();
    void PartyTargetDisPlay(const Ref<Clickable>& object);
    void HideTarget();
    Ref<ListItem_PartyList> RowOf(uint32_t unique) const;

    std::string strInviteName;
    float inviteEnd = 0; // when the invitation ends, in game time; 0: nobody is invited
};
