// Functions that open the dialogs for quests, the tutorial and parties.
#include "ui/framework/dialogs/QuestDialogs.h"

#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Party.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_QuestAccept.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/PartyUIContainer.h"
#include "ui/tutorial/TutorialEditor.h"

using Kind = enum_UICon;

void QuestDialogs::ConfirmWin_QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele) {
    Launch<UICon_ConfirmWin_QuestAccept>(Kind::UICon_Confirm_QuestAccept,
                                         [=](UICon_ConfirmWin_QuestAccept& window) { window.QuestAccept(qidx, dele); });
}

// --- Tutorial

void QuestDialogs::TutorialStartCall(int mainquest, int order, Delegate_ConfirmReceive_TutorialQuest dele) {
    UIManager::instance->Start(TutorialStart(mainquest, order, std::move(dele)));
}
Routine QuestDialogs::TutorialStart(int mainquest, int order, Delegate_ConfirmReceive_TutorialQuest dele) {
    // While the first lesson is being loaded, a cover keeps the player from pressing what its first step forbids.
    if (order == 0 && !UIManager::instance->Find<TutorialEditor>(Kind::Tutorial)) ShowPart(_Tutorial_Blur, true);
    co_await Finished(Launch<TutorialEditor>(
        Kind::Tutorial, [=](TutorialEditor& window) { window.TutorialStart(mainquest, order, dele); }));
    ShowPart(_Tutorial_Blur, false); // the cover goes even if there was nothing to explain
}
Routine QuestDialogs::LoadTutorial() {
    ShowPart(_Tutorial_Blur, true);
    co_await Finished(Launch<TutorialEditor>(Kind::Tutorial, [](TutorialEditor& window) { window.GetReady(); }));
    ShowPart(_Tutorial_Blur, false);
}

// --- Parties

// What the player's settings answer to an invitation, or to somebody who wants to join: a PartyAction. Nothing if the
// player has to be asked.
static std::optional<int> ReplyOfSettings(PartyUIState question, const std::string& name) {
    const bool isInvited = question == PartyUIState::PartyInvitedResponse;
    if (!isInvited && question != PartyUIState::PartyJoinResponse) return std::nullopt;
    const uint32_t refusal = Settings::Alarm_AutoPartyInviteReject.Read();
    const uint32_t approval = Settings::Alarm_AutoPartyInviteApproval.Read();
    const bool isKnown = Game().CheckFriendName(name) || Game().CheckMunpaName(name);
    if (refusal >= Settings::RefusesAll || (refusal == Settings::RefusesStrangers && !isKnown))
        return isInvited ? PartyAction::DeclineInvitation : PartyAction::RefuseMember;
    if (approval == Settings::OfAll || (approval == Settings::OfFriendsAndClan && isKnown))
        return isInvited ? PartyAction::AcceptInvitation : PartyAction::AcceptMember;
    return std::nullopt;
}

// Players who use the older screen are asked in its own pop-up.
static void AskAboutParty(UICon_ConfirmWin_Party& window, PartyUIState state, const std::string& name,
                          uint32_t unique) {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && Game().isOlderScreen && older->PartyUIContainer_)
        older->PartyUIContainer_->Open(state, name, unique);
    else
        window.Open(state, name, unique);
}
void QuestDialogs::ConfirmWin_Party(PartyUIState state, const std::string& name, uint32_t unique) {
    Co_ConfirmWin_Party = Launch<::UICon_ConfirmWin_Party>(
        Kind::UICon_ConfirmWin_Party, [this, state, name, unique](::UICon_ConfirmWin_Party& window) {
            if (const std::optional<int> reply = ReplyOfSettings(state, name))
                Game().networkMain->Party(*reply, name);
            else
                AskAboutParty(window, state, name, unique);
            Co_ConfirmWin_Party = nullptr;
        });
}
void QuestDialogs::Stop_ConfirmWin_Party() {
    UIManager::instance->Stop(Co_ConfirmWin_Party);
}
