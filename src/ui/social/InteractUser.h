// What the player can do with another one from the popups of the chat, the field and the friend window. Each action is
// made for one use: it tells what its button says at the moment, and carries it out.
#pragma once

#include "engine/Ref.h"
#include "engine/Standard.h"

class Text;
enum class enum_FriendOrAlert : int32_t;

class StrageClass_InteractUser_Base {
public:
    virtual ~StrageClass_InteractUser_Base() = default;
    virtual std::string GetButtonText() = 0;
    virtual int ClickButton() = 0; // 0: a request was sent, or a question is open; 1: refused
};

// Asks for friendship, takes that back, answers it or ends it.
class StrageClass_InteractUser_Friend : public StrageClass_InteractUser_Base {
public:
    explicit StrageClass_InteractUser_Friend(std::string name) : strName(std::move(name)) {}
    std::string GetButtonText() override;
    int ClickButton() override;

    // How the player stands with somebody: RequestFriend nothing yet, Revelse_RequestFirend has asked him,
    // Remove_Friend is his friend, NULL_ was asked by him.
    static enum_FriendOrAlert CurClickFriendType(const std::string& strName);
    static uint32_t GetUnuiqueFriend(const std::string& strName); // 0 for a stranger

    // --- Each returns what ClickButton does.
    int ClickRequestFriend();
    int ClickRevelse_RequestFriend(); // takes the own request back
    int ClickRemove_Friend();
    int ClickAceeptFriendRequest(); // asks first
    int ClickRevelse_AccepFriend(); // turns his request down

    std::string strName;
};

class StrageClass_InteractUser_Block : public StrageClass_InteractUser_Base {
public:
    StrageClass_InteractUser_Block(std::string name, uint32_t fieldUnique)
        : _strName(std::move(name)), _ui32FieldUnique(fieldUnique) {}
    std::string GetButtonText() override;
    int ClickButton() override;

    std::string _strName;
    uint32_t _ui32FieldUnique;
};

// The list of those whose log-ins the player wants to hear of.
class SttrageClass_InteractUser_Alter : public StrageClass_InteractUser_Base {
public:
    SttrageClass_InteractUser_Alter(std::string name, uint32_t unique)
        : _str_Name(std::move(name)), _ui32_Unique(unique) {}
    std::string GetButtonText() override;
    int ClickButton() override;
    int ClickAddAlert();
    int ClickRemoveAlert();

    std::string _str_Name;
    uint32_t _ui32_Unique;
};

// What can come of a party with somebody. The popups differ in what they make of it.
enum class PartyChance {
    Alone,    // the player has none and asks to be let in
    IsMember, // who may not invite
    Together,
    HasRoom,
    IsFull
};
PartyChance PartyChanceWith(uint32_t charUnique);                 // 0: not known to the party
void ShowPartyChance(const Ref<Text>& label, PartyChance chance); // its button is pale when nothing can be done
// Invites him or asks him to let the player in; else tells why that can't be.
void AskAboutParty(PartyChance chance, const std::string& name);
