/*
 * Works out what the player can do with another one from the lists that the game holds, and turns
 * a press into a request to the server, a question or a message that says why not. Each button
 * derives its text and its action from the same test, made anew at each call, so no state is kept
 * here that could grow old. The lists aren't changed here either: a press only sends the request.
 * Parties work in two steps, where PartyChanceWith gives a value that is then handed to the
 * button's look and to the action.
 */
#include "ui/social/InteractUser.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/rules/FriendLists.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"

namespace {
using FriendLists::Find;
using Request = enum_FriendOrAlert;
// This value is never sent. It only tells GetButtonText and ClickButton that a request waits for
// an answer, and the answer goes out as AcceptFriend or Reject_Friend.
constexpr Request AnswerFriend = Request::NULL_; // the other one has asked the player

void Send(const std::string& name, Request request, uint32_t unique) {
    Game().networkMain->FriendOrAlert_New(name, ToInt(request), unique);
}
} // namespace

// --- Friends

Request StrageClass_InteractUser_Friend::CurClickFriendType(const std::string& strName) {
    // Find gives 0 for a name that isn't in the list, so 0 can't serve as anybody's number. The
    // order decides if a name is in several lists: the player's own request comes before a
    // friendship, and that before the other one's request.
    if (Find(Game().dic_FriendRequest_New, strName) != 0) return Request::Revelse_RequestFirend;
    if (Find(Game().dic_Friend_New, strName) != 0) return Request::Remove_Friend;
    if (Find(Game().dic_FriendAccept_New, strName) != 0) return AnswerFriend;
    return Request::RequestFriend;
}

uint32_t StrageClass_InteractUser_Friend::GetUnuiqueFriend(const std::string& strName) {
    // Searches in the same order as CurClickFriendType, so the number comes from the list that
    // decided the action.
    for (const FriendLists::People* people :
         {&Game().dic_FriendRequest_New, &Game().dic_Friend_New, &Game().dic_FriendAccept_New})
        if (const uint32_t unique = Find(*people, strName)) return unique;
    return 0;
}

std::string StrageClass_InteractUser_Friend::GetButtonText() {
    switch (CurClickFriendType(strName)) {
    case Request::Revelse_RequestFirend: return Words("UI.CHAT.FRIEND.ADD.CANCEL");
    case Request::Remove_Friend: return Words("UI.CHAT.FRIEND.LIST.DEL");
    case AnswerFriend: return Words("UI.CHAT.FRIEND.ADD.DEL");
    default: return Words("UI.CHAT.FRIEND.ADD");
    }
}

void StrageClass_InteractUser_Friend::ClickButton() {
    switch (CurClickFriendType(strName)) {
    case Request::Revelse_RequestFirend: return ClickRevelse_RequestFriend();
    case Request::Remove_Friend: return ClickRemove_Friend();
    case AnswerFriend: return ClickAceeptFriendRequest();
    default: return ClickRequestFriend();
    }
}

const char* StrageClass_InteractUser_Friend::WhyNotRequest() const {
    // A waiting request from the other one is tested first, as it has a message of its own. The
    // general check in NetworkMain gets its turn only if none of the three lists has the name.
    if (Find(Game().dic_FriendAccept_New, strName) != 0) return "UI.CHAT.ERROR.MSG.6";
    const bool isKnown = Find(Game().dic_Friend_New, strName) != 0 || Find(Game().dic_FriendRequest_New, strName) != 0;
    return isKnown ? "UI.CHAT.ERROR.MSG.7" : NetworkMain::WhyNotFriendOrAlert(strName, Request::RequestFriend);
}
void StrageClass_InteractUser_Friend::ClickRequestFriend() {
    if (const char* why = WhyNotRequest()) return ToastWords(why);
    // A stranger is in none of the lists, so there is no number to send and 0 stands in its place.
    Send(strName, Request::RequestFriend, 0);
}

void StrageClass_InteractUser_Friend::ClickRevelse_RequestFriend() {
    Send(strName, Request::Revelse_RequestFirend, GetUnuiqueFriend(strName));
}
void StrageClass_InteractUser_Friend::ClickRevelse_AccepFriend() {
    // ClickButton doesn't lead here. Its button offers to accept, and declining has to be called
    // directly.
    Send(strName, Request::Reject_Friend, GetUnuiqueFriend(strName));
}
void StrageClass_InteractUser_Friend::ClickRemove_Friend() {
    // Looks only in the list of friends, since a number from either list of requests would not
    // mean a friendship. If he has left that list, nothing is sent.
    if (const uint32_t unique = Find(Game().dic_Friend_New, strName)) Send(strName, Request::Remove_Friend, unique);
}

void StrageClass_InteractUser_Friend::ClickAceeptFriendRequest() {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, OnYes([name = strName] { Send(name, Request::AcceptFriend, GetUnuiqueFriend(name)); }),
        {.Content = GameMain::GetTranslationFile("UI.CHAT.ADD.MSG.1", "<USER_NAME>", PlayerText(strName)),
         .Title = Words("SYSTEM.BASIC.CHAR.ADD"),
         .Yes = Words("UI.ConFirm.Accept"),
         .No = Words("UI.ConFirm.Cancel")});
}

// --- Blocked players

std::string StrageClass_InteractUser_Block::GetButtonText() {
    return Words(Game().IsBlockedPlayer(_strName) ? "UI.CHAT.BLOCK.CANCEL" : "UI.CHAT.BLOCK");
}

void StrageClass_InteractUser_Block::ClickButton() {
    // Looks at the list at the moment of the press, so the request is right even if the button's
    // text was written before a change.
    const bool isBlocked = Game().IsBlockedPlayer(_strName);
    Game().networkMain->UserBlock(_strName, isBlocked ? BlockAction::Release : BlockAction::Block);
}

// --- Players to watch

std::string SttrageClass_InteractUser_Alter::GetButtonText() {
    return Words(Game().IsWatchedPlayer(_str_Name) ? "UI.CHAT.BOUNDARY.CANCEL" : "UI.CHAT.BOUNDARY");
}

void SttrageClass_InteractUser_Alter::ClickButton() {
    if (Game().IsWatchedPlayer(_str_Name))
        ClickRemoveAlert();
    else
        ClickAddAlert();
}

void SttrageClass_InteractUser_Alter::ClickAddAlert() {
    // Only the name is tested for being empty, and that comes before the lists are searched.
    if (_str_Name.empty()) return ToastWords("UI.ChatCon.InteractUser.Input.Name");
    if (Game().IsWatchedPlayer(_str_Name)) return ToastWords("UI.CHAT.ERROR.MSG.7");
    Send(_str_Name, Request::AddAlert, _ui32_Unique);
}

void SttrageClass_InteractUser_Alter::ClickRemoveAlert() {
    // The number comes from the list of watched players and not from _ui32_Unique, which is used
    // only for adding.
    const uint32_t unique = Find(Game().dic_Alert_New, _str_Name);
    if (unique == 0) return ToastWords("UI.ChatCon.InteractUser.Confirm.List");
    Send(_str_Name, Request::RemoveAlert, unique);
}

// --- Parties

PartyChance PartyChanceWith(const std::string& name) {
    // The order matters. A plain member gets MayNotInvite even for somebody in his own party, so
    // Together and the two answers about room are reached only by those who may invite.
    if (Game().PartyState_ == PartyState::None) return PartyChance::Alone;
    if (!PartyTabUIContainer::May(PartyAction::Invite)) return PartyChance::MayNotInvite;
    if (Game().IsInParty(name)) return PartyChance::Together;
    return PartyTabUIContainer::CanInvite() ? PartyChance::HasRoom : PartyChance::IsFull;
}

static std::string PartyButtonText(PartyChance chance) {
    switch (chance) {
    case PartyChance::Alone: return Words("SYSTEM.BASIC.COMMUNICATION.TYPE.1");
    case PartyChance::Together: return Words("SYSTEM.BASIC.COMMUNICATION.TYPE.2");
    case PartyChance::HasRoom: return Words("SYSTEM.BASIC.COMMUNICATION.TYPE.3");
    case PartyChance::IsFull: return Words("SYSTEM.BASIC.COMMUNICATION.TYPE.4");
    case PartyChance::MayNotInvite: break;
    }
    // Stands after the switch so that the function returns a text for a value outside the enum
    // too.
    return Words("SYSTEM.BASIC.COMMUNICATION.TYPE.7");
}

static void LightButton(const Ref<Text>& label, bool isLit) {
    const Ref<Image> ground = label ? label->Object().GetComponentInParent<Image>() : nullptr;
    if (ground) SetLit(ground, isLit);
}
void ShowPartyChance(const Ref<Text>& label, PartyChance chance) {
    WriteText(label, PartyButtonText(chance));
    // Lit are the two cases in which AskAboutParty does something with the party. The other three
    // turn pale, but a press on them still has a message there.
    LightButton(label, chance == PartyChance::Alone || chance == PartyChance::HasRoom);
}
void ShowReport(const Ref<Text>& label) {
    LightButton(label, false);
}

void AskAboutParty(PartyChance chance, const std::string& name) {
    // Without the party part of the main screen nothing happens, not even a message. The chance is
    // taken as the caller gives it and isn't worked out again.
    const Ref<PartyTabUIContainer> party = OnScreen(&BaseScreenUI::PartyTabUIContainer_);
    if (!party) return;
    switch (chance) {
    case PartyChance::Alone: party->PartyJoinAsk(name); break;
    case PartyChance::HasRoom: party->Invite(name); break;
    case PartyChance::Together: ToastWords("SYSTEM.COMMUNICATION.ERROR.MSG.1"); break;
    case PartyChance::IsFull: ToastWords("SYSTEM.COMMUNICATION.ERROR.MSG.2"); break;
    case PartyChance::MayNotInvite: ToastWords("SYSTEM.COMMUNICATION.ERROR.MSG.3"); break;
    }
}
