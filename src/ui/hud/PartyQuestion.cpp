/*
 * Turns the answer to a pop-up about parties or alliances into a request. Accept and Decline
 * choose by the kind of question and check the player's present state before they send, because a
 * pop-up can stay open while the party changes. An answer that no longer fits is dropped without a
 * message. The helpers for names and for the time that is left only serve the display.
 */
#include "ui/hud/PartyQuestion.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/PlayerText.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "world/Clickable.h"
#include "world/field/FieldObjectManage.h"

namespace {
void SendAnswer(int request, const std::string& name) {
    Game().networkMain->Party(request, name);
}
// Another member of the player's clan may have answered already.
void AnswerClan(uint32_t clan, int answer) {
    if (Game().dicRequestMunpaData.Contains(clan)) Game().networkMain->MunpaAlliance(clan, answer, "");
}
} // namespace

// The name of the character in view goes before the one passed in, which is used if nobody with
// this id is in the field.
std::string NameInQuestion(const std::string& name, uint32_t unique) {
    const Ref<Clickable> inView = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    return PlayerText(inView ? inView->GetName() : name);
}
PartyTabUIContainer& OwnParty() {
    return *UIManager::instance->BaseScreenUI_->PartyTabUIContainer_;
}

// Founds a party with these settings, or changes those of the own one.
static void SendSettings(const PartyQuestion& settings) {
    const PartyState own = Game().PartyState_;
    // A plain member can't set anything. The player may have become one since the window was
    // opened.
    if (own == PartyState::PartyMember) return;
    const int action = own == PartyState::PartyLeader ? PartyAction::Change : PartyAction::Make;
    Game().networkMain->Party(Game()._PlayData->CharUnique, action, settings.Most, settings.SharesThings);
}
static bool IsAlone() {
    return Game().PartyState_ == PartyState::None;
}

// The answers to an invitation need a player without a party, while inviting and admitting
// somebody need the right to do so in the present party.
void PartyQuestion::Accept() const {
    switch (What) {
    case PartyUIState::PartySetting: return SendSettings(*this);
    case PartyUIState::PartyInvite:
        if (OwnParty().May(PartyAction::Invite)) SendAnswer(PartyAction::Invite, Name);
        return;
    case PartyUIState::PartyInvitedResponse:
        if (IsAlone()) SendAnswer(PartyAction::AcceptInvitation, Name);
        return;
    case PartyUIState::PartyJoinResponse:
        if (OwnParty().May(PartyAction::AcceptMember)) SendAnswer(PartyAction::AcceptMember, Name);
        return;
    case PartyUIState::MunpaAllianceAsk: return AnswerClan(Clan, AllianceRequest::Accept);
    case PartyUIState::PartyJoinRequest: return; // the leader answers this one
    }
}
void PartyQuestion::Decline() const {
    switch (What) {
    case PartyUIState::PartyInvitedResponse:
        if (IsAlone()) SendAnswer(PartyAction::DeclineInvitation, Name);
        return;
    case PartyUIState::PartyJoinResponse:
        if (OwnParty().May(PartyAction::AcceptMember)) SendAnswer(PartyAction::RefuseMember, Name);
        return;
    // Here the player is the one who has applied, so declining takes his own application back.
    // That makes sense only while he has no party.
    case PartyUIState::PartyJoinRequest:
        if (IsAlone()) SendAnswer(PartyAction::Withdraw, Name);
        return;
    case PartyUIState::MunpaAllianceAsk: return AnswerClan(Clan, AllianceRequest::TurnDown);
    case PartyUIState::PartySetting:
    case PartyUIState::PartyInvite: return; // nobody waits for an answer
    }
}

// With a quarter of the time left, the picture is a quarter full. If seconds is 0 or less, the
// loop never runs, so nothing is divided by 0.
Routine ShowTimeToAnswer(Ref<Image> fill, float seconds) {
    fill->SetFillAmount(0);
    for (float remaining = seconds; remaining > 0;) {
        remaining -= Clock::FrameTime();
        fill->SetFillAmount(remaining / seconds);
        co_await NextFixedStep();
    }
    // The last step can take the remaining time below 0, so the picture is set to exactly empty
    // here.
    fill->SetFillAmount(0);
}
