// What the player can do with another one depends on who that is to him: a stranger, a friend, somebody whom he has
// blocked. An object is created for each use: it gives the present text of its button, and carries the action out. The
// popups have these and all other actions from PlayerActions.
#pragma once

#include "engine/Ref.h"
#include "engine/Standard.h"

class Text;
enum class enum_FriendOrAlert : int32_t;

class StrageClass_InteractUser_Base {
public:
    virtual ~StrageClass_InteractUser_Base() = default;
    virtual std::string GetButtonText() = 0;
    virtual void ClickButton() = 0; // asks the server or the player, or tells why that can't be done
};

// Requests a friendship, takes the request back, answers one, or ends the friendship.
class StrageClass_InteractUser_Friend : public StrageClass_InteractUser_Base {
public:
    explicit StrageClass_InteractUser_Friend(std::string name) : strName(std::move(name)) {}
    std::string GetButtonText() override;
    void ClickButton() override;

    // What the player can do next: RequestFriend with a stranger, Revelse_RequestFirend if he has asked him already,
    // Remove_Friend with a friend, and NULL_ (answer) if the other one has asked.
    static enum_FriendOrAlert CurClickFriendType(const std::string& strName);
    static uint32_t GetUnuiqueFriend(const std::string& strName); // 0 for a stranger
    // Why the player can't ask him to become a friend, as the key of a text; null when he can.
    const char* WhyNotRequest() const;

    void ClickRequestFriend();
    void ClickRevelse_RequestFriend(); // takes the player's own request back
    void ClickRemove_Friend();
    void ClickAceeptFriendRequest(); // accepts the other one's request, after a question
    void ClickRevelse_AccepFriend(); // declines the other one's request

    std::string strName;
};

class StrageClass_InteractUser_Block : public StrageClass_InteractUser_Base {
public:
    explicit StrageClass_InteractUser_Block(std::string name) : _strName(std::move(name)) {}
    std::string GetButtonText() override;
    void ClickButton() override;

    std::string _strName;
};

// The list of those whose log-ins the player wants to hear of. _ui32_Unique is only sent along: the server finds him
// by his name.
class SttrageClass_InteractUser_Alter : public StrageClass_InteractUser_Base {
public:
    SttrageClass_InteractUser_Alter(std::string name, uint32_t unique)
        : _str_Name(std::move(name)), _ui32_Unique(unique) {}
    std::string GetButtonText() override;
    void ClickButton() override;
    void ClickAddAlert();
    void ClickRemoveAlert();

    std::string _str_Name;
    uint32_t _ui32_Unique;
};

// Whether the player and somebody else can get into one party.
enum class PartyChance {
    Alone,        // the player has no party and can ask to join the other one's
    MayNotInvite, // the player is only a member of his party
    Together,
    HasRoom,
    IsFull
};
PartyChance PartyChanceWith(const std::string& name);
// label: that of the button, which turns pale if neither can join the other.
void ShowPartyChance(const Ref<Text>& label, PartyChance chance);
// Makes the button with that label pale, since players can't be reported yet. A press says so.
void ShowReport(const Ref<Text>& label);
// Invites him, or asks to join his party; if neither is possible, tells the player why.
void AskAboutParty(PartyChance chance, const std::string& name);
