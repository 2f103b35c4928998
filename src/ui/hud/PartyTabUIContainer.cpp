/*
 * Shows the party in a tab of the main screen and carries its requests and their results. Handlers
 * registered by static constants bring the news here; each looks up the tab anew and does nothing
 * without one. A new list assigns the rows, and later news only repaints the row that has the
 * member's id. PartyResult deals with answers to the player's own requests, PartyProcess with what
 * others have done. inviteEnd tells whether an invitation is open, and the mark of the common
 * target moves between this tab and the character who bears it.
 */
#include "ui/hud/PartyTabUIContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/SocialRecords.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/ListItem_PartyList.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/PartyUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/social/PlayerLists.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// clang-format off
COMPONENT(PartyTabUIContainer, Component,
    FIELDS(ShareRow, Text_Party_ShareMethod, Text_PartyControl, Text_InviteName, Button_SettingObj, Button_PartyTarget,
        Button_PartyControl, InviteControl, Image_PartyTarget, Image_InviteJobIcon, Invite_Fill, ListItem_PartyList_),
    ACTIONS(ClickCreateOrInvite, ClickOption, ClickPartySetting, ClickPartyTarget))
// clang-format on

namespace {
using State = PartyState;

constexpr float InviteSeconds = Limits::SecondsToAnswer;

namespace Told {
constexpr const char *OnlyTheLeader = "SYSTEM.COMMUNICATION.ERROR.MSG.4",
                     *IsOfTheParty = "SYSTEM.COMMUNICATION.ERROR.MSG.5",
                     *HasExpelled = "SYSTEM.COMMUNICATION.ERROR.MSG.12",
                     *InvitationTakenBack = "SYSTEM.COMMUNICATION.ERROR.MSG.13",
                     *ApplicationRefused = "SYSTEM.COMMUNICATION.ERROR.MSG.14",
                     *WasExpelled = "SYSTEM.COMMUNICATION.ERROR.MSG.15", *PartyHasEnded = "UI.MAIN.PARTY.ENDED",
                     *ApplicationTakenBack = "SYSTEM.COMMUNICATION.ERROR.MSG.16",
                     *InvitationDeclined = "SYSTEM.COMMUNICATION.ERROR.MSG.17",
                     *HasDeclined = "SYSTEM.COMMUNICATION.ERROR.MSG.18",
                     *IsOfOurSide = "SYSTEM.COMMUNICATION.ERROR.MSG.19";
}

// What the player only has to read when somebody else has done this. What else follows, PartyProcess knows.
constexpr std::pair<int, const char*> textsOfOthers[]{{PartyAction::TakeBack, Told::InvitationTakenBack},
                                                      {PartyAction::DeclineInvitation, Told::InvitationDeclined},
                                                      {PartyAction::Withdraw, Told::ApplicationTakenBack},
                                                      {PartyAction::RefuseMember, Told::ApplicationRefused}};

// Texts without the placeholder stay as they are, so the name can be left out for them.
void TellGood(const char* key, const std::string& name = "") {
    GameScreen::Toast(ReplaceAll(Words(key), "<UserName>", PlayerText(name)), true);
}
void Ask(PartyUIState state, const std::string& name = "", uint32_t unique = 0) {
    UIManager::instance->ConfirmWin_Party(state, name, unique);
}
// Asks first whether the window is open, so callers can use this without knowing.
void CloseWindow(enum_UICon kind) {
    if (UIManager::instance->CheckUIActive(kind)) UIManager::instance->CloseUI(kind);
}
void ShowPartyPage() {
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    if (screen && screen->questTapCon) screen->questTapCon->ShowTab(QuestTapCon::PartyTab);
}
} // namespace

bool PartyTabUIContainer::IsLeader() {
    return Game().PartyState_ == State::PartyLeader;
}
// An action for the leader needs the lead, any other just a party. Without a party the answer is
// no in both cases.
bool PartyTabUIContainer::May(int action) {
    return PartyAction::IsForLeader(action) ? IsLeader() : Game().PartyState_ != State::None;
}
// With a limit of 4, a party of 3 can still invite and one of 4 can't.
bool PartyTabUIContainer::CanInvite() {
    return May(PartyAction::Invite) && Game().curMemberCnt() < Game().LimitMemberCnt;
}

// --- What it shows

void PartyTabUIContainer::Started() {
    // The tab may be opened for the first time when there is a party already.
    if (Game().PartyState_ == State::None) PartyNone();
}
// Also used when a party ends, so it has to undo everything that the other methods show: mark,
// sharing, settings, rows and an open invitation.
void PartyTabUIContainer::PartyNone() {
    HideTarget();
    WriteText(Text_Party_ShareMethod, "");
    ShowPart(Text_Party_ShareMethod, false);
    ShowPart(ShareRow, false);
    ShowPart(Button_SettingObj, false);
    for (const Ref<ListItem_PartyList>& row : ListItem_PartyList_) row->Reset();
    // Comes with a refresh of the control button, which then offers to found a party. No request
    // goes out for the invitation that ends here.
    EndInvite();
}

void PartyTabUIContainer::ShowShare() {
    ShowPart(ShareRow, true);
    ShowPart(Text_Party_ShareMethod, true);
    WriteText(Text_Party_ShareMethod, Words(Game().ShareMethod_Auto != 0 ? "SYSTEM.BASIC.COMMUNICATION.TYPE.10"
                                                                         : "SYSTEM.BASIC.COMMUNICATION.TYPE.9"));
}

std::string PartyTabUIContainer::CreateOrInviteText() {
    const bool hasParty = Game().PartyState_ != State::None;
    return Words(hasParty ? "SYSTEM.BASIC.COMMUNICATION.TYPE.3" : "SYSTEM.BASIC.COMMUNICATION.TYPE.8");
}
// Has to run after each change of the party state, the number of members or inviteEnd, since it
// reads all three. The button is there for a player without a party, who can found one, and for
// one who can invite. It is gone if the party is full.
void PartyTabUIContainer::SetPartyControlBtn() {
    ShowPart(Button_PartyTarget, IsLeader());
    const bool isInviting = inviteEnd > 0; // InviteControl takes the place of the button
    ShowPart(Button_PartyControl, !isInviting && (Game().PartyState_ == State::None || CanInvite()));
    WriteText(Text_PartyControl, CreateOrInviteText());
}

// All rows are hidden first, so that nobody who has left stays visible when the new list is
// shorter.
void PartyTabUIContainer::SetPartyMemberInfo(std::span<const PartyMemberInfo> members) {
    ShowShare();
    for (const Ref<ListItem_PartyList>& row : ListItem_PartyList_) row->Reset();
    int row = 0;
    for (const PartyMemberInfo& info : members) {
        // Entries without a character are skipped and take no row. A list of A, an empty entry and
        // B fills the first two rows, with the numbers 1 and 2.
        if (info.charunique == 0) continue;
        // Members beyond the last row aren't shown, and SetPos finds no row for them.
        if (ListItem_PartyList_.Has(row)) ListItem_PartyList_[row]->Show(info, row + 1);
        ++row;
        // Finds the row by the id that Show has just stored, so it has to come after it.
        SetPos(info.charunique);
    }
    ShowPart(Button_SettingObj, IsLeader());
    SetPartyControlBtn();
}
static const int tabListsParty = FieldNews::PartyListed.Add([](std::span<const PartyMemberInfo> members) {
    if (const auto party = OnScreen(&BaseScreenUI::PartyTabUIContainer_)) party->SetPartyMemberInfo(members);
});

// Repaints from the members' records and leaves the assignment of the rows alone. A member who
// isn't in a row yet appears only with the next list.
static void ShowMembersAnew() {
    const auto party = OnScreen(&BaseScreenUI::PartyTabUIContainer_);
    if (!party) return;
    for (const auto& [unique, member] : Game().dicPartyMember) party->SetPos(unique);
}
static const bool rowsFollowParty = News::Hears(Refresh::Party, ShowMembersAnew); // such as a member's new name
// What the rows say of where the members are may depend on where the player himself is.
static const int rowsFollowPlayer = FieldNews::PlaceEntered.Add([](const InnerMapInfo&) { ShowMembersAnew(); });

// Hidden rows keep the id of their former member, so the id alone isn't enough. The row's own
// switch is asked, not that of its parents, so rows are also found while the whole tab is hidden.
Ref<ListItem_PartyList> PartyTabUIContainer::RowOf(uint32_t unique) const {
    for (const Ref<ListItem_PartyList>& row : ListItem_PartyList_)
        if (row->uUnique == unique && row->Object().ActiveSelf()) return row;
    return nullptr;
}

// Life and energy are taken from the member's record, not from the packet, so the record has to be
// up to date before this is called. Only buffs are read from the packet.
void PartyTabUIContainer::SetPartyInfo(const SP_Party_Info& news) {
    using namespace PartyNews;
    SetPos(news.dwMemberUnique); // shows his life and his energy
    const Ref<ListItem_PartyList> row = RowOf(news.dwMemberUnique);
    if (row && (news.iType == BuffGained || news.iType == BuffLost))
        row->SetBuff(news.iValue, news.iType == BuffGained);
}

// Repaints all that the record tells, not only the place. Does nothing if either the record or the
// row is missing, so callers may pass any id.
void PartyTabUIContainer::SetPos(uint32_t unique) {
    const std::shared_ptr<PartyMember> member = Game().dicPartyMember.Get(unique);
    const Ref<ListItem_PartyList> row = RowOf(unique);
    if (member && row) row->ShowState(*member);
}

// --- What became of requests

void PartyTabUIContainer::PartyResult(const SP_Party& answer) {
    const std::string name = answer.strName;
    // Refusals end here, whatever the request was. Everything below can count on success.
    if (answer.iResult != 0) return TellRefusal(answer.iResult);
    switch (answer.iType) {
    case PartyAction::Make:
        ShowPartyPage();
        ShowShare();
        return ShowPart(Button_SettingObj, true);
    case PartyAction::Change: return ShowShare();
    case PartyAction::Invite: {
        // In the answer to an invitation, this value holds the class of the invited player.
        const PCJob invited{answer.iVar1};
        // The party may have filled up before the answer came. The waiting display isn't started
        // then.
        if (Game().curMemberCnt() >= Game().LimitMemberCnt) return;
        if (Image_InviteJobIcon) PlayerLists::ShowJob(Image_InviteJobIcon, invited);
        // The name is taken from the character in view, and from the answer only if he isn't in
        // the field.
        const Ref<Clickable> player = Game()._FieldObjectManage->liveFieldDic.Get(answer.uUnique);
        return StartInvite(player ? player->GetName() : name);
    }
    case PartyAction::TakeBack: EndInvite(); return CloseWindow(enum_UICon::UICon_Confirm_CharSelect);
    case PartyAction::Expel: TellGood(Told::HasExpelled); return CloseWindow(enum_UICon::UICon_Confirm_CharSelect);
    // The player now waits for the leader. The pop-up lets him take the application back.
    case PartyAction::Apply: return Ask(PartyUIState::PartyJoinRequest, name, answer.uUnique);
    case PartyAction::AcceptInvitation: return ShowPartyPage();
    case PartyAction::DeclineInvitation: return TellGood(Told::HasDeclined, name);
    default: return;
    }
}

// The question may stand in the newer pop-up or in the older window, so both are closed.
static void CloseQuestion() {
    CloseWindow(enum_UICon::UICon_ConfirmWin_Party);
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && IsShown(older->PartyUIContainer_)) older->PartyUIContainer_->Close();
}
void PartyTabUIContainer::PartyProcess(int type, const std::string& name) {
    // Has to come before the switch, which may open a new question. Closing afterwards could take
    // that one away again.
    if (PartyAction::EndsQuestion(type)) CloseQuestion();
    // No action is listed twice, so at most one text appears. The switch still runs afterwards: a
    // declined invitation both shows its text and ends the waiting.
    for (const auto& [action, text] : textsOfOthers)
        if (action == type) ToastWords(text);
    switch (type) {
    case PartyAction::Invite: return Ask(PartyUIState::PartyInvitedResponse, name);
    case PartyAction::Apply: return Ask(PartyUIState::PartyJoinResponse, name);
    case PartyAction::AcceptMember: return ShowPartyPage();
    case PartyAction::AcceptInvitation: return EndInvite();
    case PartyAction::DeclineInvitation: UIManager::instance->Stop_ConfirmWin_Party(); return EndInvite();
    case PartyAction::Expel: {
        // An expulsion without a name means that the party as a whole is over.
        const bool hasEnded = name.empty(); // otherwise it's the leader who has expelled the player
        return ToastWords(hasEnded ? Told::PartyHasEnded : Told::WasExpelled);
    }
    case PartyAction::HandOver: // the party has another leader now
        // The name is that of the new leader. Only he gets the button for the settings, so the
        // former leader loses it here.
        ShowPart(Button_SettingObj, name == OwnCharacter()->GetName());
        return TellGood("UI.MAIN.PARTY.DELEGATE.LEADER.RESULT", name);
    default: return;
    }
}

// --- Inviting. An invitation without an answer is taken back in time, even while this tab is hidden

void PartyTabUIContainer::StartInvite(const std::string& name) {
    strInviteName = name;
    WriteText(Text_InviteName, PlayerText(name));
    ShowPart(InviteControl, true);
    ShowPart(Button_PartyControl, false);
    // Serves both as the end for the shrinking picture and as the sign that an invitation is open.
    inviteEnd = Clock::GameTime() + InviteSeconds;
    // Drops the timer of an earlier invitation, which would otherwise take back the new one too
    // soon.
    CancelDelayed("InviteEnd");
    After("InviteEnd", InviteSeconds, [this] { PartyInviteCancel(); });
}
void PartyTabUIContainer::Step() {
    // With half of the time left, the picture is half full. This only paints; the delayed call is
    // what ends the invitation.
    if (inviteEnd > 0 && Invite_Fill) Invite_Fill->SetFillAmount((inviteEnd - Clock::GameTime()) / InviteSeconds);
}
// Used for every outcome of an invitation, and harmless if none is open. It only clears the
// display and the timer and sends nothing.
void PartyTabUIContainer::EndInvite() {
    CancelDelayed("InviteEnd");
    // Must be 0 before SetPartyControlBtn runs, or the button would stay hidden.
    inviteEnd = 0;
    strInviteName.clear();
    ShowPart(InviteControl, false);
    SetPartyControlBtn();
}
void PartyTabUIContainer::PartyInviteCancel() {
    // Sent before EndInvite, which clears the name.
    Game().networkMain->Party(PartyAction::TakeBack, strInviteName);
    EndInvite();
}

void PartyTabUIContainer::PartyJoinAsk(const std::string& name) {
    Game().networkMain->Party(PartyAction::Apply, name);
}
void PartyTabUIContainer::Invite(const std::string& name) {
    Game().networkMain->Party(PartyAction::Invite, name);
}

// Without a party the press asks for the settings of a new one, otherwise for somebody to invite.
// If the player can't invite, nothing happens.
void PartyTabUIContainer::ClickCreateOrInvite() {
    if (Game().PartyState_ == State::None)
        Ask(PartyUIState::PartySetting);
    else if (CanInvite())
        Ask(PartyUIState::PartyInvite);
}
void PartyTabUIContainer::ClickOption() {
    if (!IsLeader()) return ToastWords(Told::OnlyTheLeader);
    Ask(PartyUIState::PartySetting);
}
void PartyTabUIContainer::ClickPartySetting() {
    if (Game().PartyState_ == State::None) return ToastWords(Told::OnlyTheLeader);
    Ask(PartyUIState::PartySetting);
}

// --- The target that all members attack. It stays the target while it is out of sight, but its mark is gone then

static void TakeMarkOff(const Clickable& who) {
    if (const auto party = OnScreen(&BaseScreenUI::PartyTabUIContainer_)) party->PartyTarget_Delete(who.unique);
}
// The array only gives the registrations a place to run at the start of the program. None of these
// handlers changes the target's id, so the mark comes back when the target comes into view again.
static const int markFollows[] = {
    FieldNews::PartyEnded.Add([] {
        if (const auto party = OnScreen(&BaseScreenUI::PartyTabUIContainer_)) party->PartyNone();
    }),
    FieldNews::Came.Add([](Character& who) {
        if (const auto party = OnScreen(&BaseScreenUI::PartyTabUIContainer_)) party->PartyTarget_Create(&who);
    }),
    FieldNews::Left.Add([](Clickable& who) { TakeMarkOff(who); }),
    FieldNews::Died.Add([](Character& who) { TakeMarkOff(who); }),
};

void PartyTabUIContainer::ClickPartyTarget() {
    const Ref<Clickable> target = Game().playerControl->GetClickedTarget();
    if (!IsLeader()) return ToastWords(Told::OnlyTheLeader);
    if (!target) return ToastWords("UI.PlayerControl.ERROR.MSG.5");
    // A press on the present target ends the marking, for which 0 is sent. This is asked before
    // the refusals, so a target can be given up even if it now belongs to the party or to the own
    // side.
    if (target->unique == Game().uPartyTargetUnique)
        Game().networkMain->PartyTarget(0);
    else if (Game().CheckPartyFieldUnique(target->unique))
        ToastWords(Told::IsOfTheParty);
    else if (target->isOurSide)
        ToastWords(Told::IsOfOurSide);
    else
        Game().networkMain->PartyTarget(target->unique);
}

// If the target isn't in the field, the mark is taken home rather than left on the one who had it
// before.
void PartyTabUIContainer::ShowTarget() {
    const Ref<Clickable> target = Game()._FieldObjectManage->liveFieldDic.Get(Game().uPartyTargetUnique);
    if (!target) return HideTarget();
    PartyTargetDisPlay(target);
}

void PartyTabUIContainer::PartyTargetDisPlay(const Ref<Clickable>& object) {
    // PartyTarget_Create passes on each character who appears, so all but the target are turned
    // away here.
    if (!Image_PartyTarget || object->unique != Game().uPartyTargetUnique) return;
    Ref<SceneObject> place;
    if (const Ref<PC> player = object.As<PC>()) place = &player->TargetDisPlayCon->Object();
    if (const Ref<NPC> npc = object.As<NPC>()) place = npc->TargetDisPlayCon;
    // Only players and NPCs have a place for the mark. For others it stays where it is.
    if (!place) return;
    Image_PartyTarget->SetParent(place, Keep::Local);
    // The mark keeps its local values when it changes parents, so the offset from its former place
    // has to be cleared.
    Image_PartyTarget->Rectangle()->SetAnchoredPosition({});
    if (object.As<NPC>()) Image_PartyTarget->SetAsFirstSibling();
    Image_PartyTarget->SetActive(true);
}
void PartyTabUIContainer::HideTarget() {
    if (!Image_PartyTarget) return;
    Image_PartyTarget->SetActive(false);
    // The mark goes back to this tab, since as a child of the character's object it would share
    // the fate of that object.
    Image_PartyTarget->SetParent(&Object(), Keep::Local);
}
void PartyTabUIContainer::PartyTarget_Create(const Ref<Clickable>& object) {
    // An id of 0 means that the party has no target, so nobody is compared with it.
    if (Game().PartyState_ != State::None && Game().uPartyTargetUnique != 0) PartyTargetDisPlay(object);
}
void PartyTabUIContainer::PartyTarget_Delete(uint32_t unique) {
    // Somebody else's leaving or death must not remove the mark, hence the comparison.
    if (Game().PartyState_ != State::None && unique == Game().uPartyTargetUnique) HideTarget();
}
