#include "ui/hud/PartyQuestion.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"

namespace {
void SendAnswer(int request, const std::string& name) {
    Game().networkMain->Party(request, name);
}
// Another member of the player's clan may have answered already.
void AnswerClan(uint32_t clan, int answer) {
    if (Game().dicRequestMunpaData.Contains(clan)) Game().networkMain->MunpaAlliance(clan, answer, "");
}
} // namespace

PartyTabUIContainer& OwnParty() {
    return *UIManager::instance->BaseScreenUI_->PartyTabUIContainer_;
}

void PartyQuestion::Accept() const {
    const PartyState own = OwnParty().PartyState_;
    const bool isLeader = own == PartyState::PartyLeader, isAlone = own == PartyState::None;
    if (What == PartyUIState::PartySetting && (isLeader || isAlone))
        Game().networkMain->Party(Game()._PlayData->CharUnique, isLeader ? PartyAction::Change : PartyAction::Make,
                                  Most, Share);
    if (What == PartyUIState::PartyInvite && OwnParty().May(PartyAction::Invite)) SendAnswer(PartyAction::Invite, Name);
    if (What == PartyUIState::PartyInvitedResponse && isAlone) SendAnswer(PartyAction::AcceptInvitation, Name);
    if (What == PartyUIState::PartyJoinResponse && OwnParty().May(PartyAction::AcceptMember))
        SendAnswer(PartyAction::AcceptMember, Name);
    if (What == PartyUIState::MunpaAllianceAsk) AnswerClan(Clan, AllianceRequest::Accept);
}
void PartyQuestion::Decline() const {
    const bool isAlone = OwnParty().PartyState_ == PartyState::None;
    if (What == PartyUIState::PartyJoinResponse && OwnParty().May(PartyAction::AcceptMember))
        SendAnswer(PartyAction::RefuseMember, Name);
    if (What == PartyUIState::PartyJoinRequest && isAlone) SendAnswer(PartyAction::Withdraw, Name);
    if (What == PartyUIState::PartyInvitedResponse && isAlone) SendAnswer(PartyAction::DeclineInvitation, Name);
    if (What == PartyUIState::MunpaAllianceAsk) AnswerClan(Clan, AllianceRequest::TurnDown);
}

Routine ShowTimeToAnswer(Ref<Image> fill, float seconds) {
    fill->SetFillAmount(0);
    for (float remaining = seconds; remaining > 0;) {
        remaining -= Clock::FrameTime();
        fill->SetFillAmount(remaining / seconds);
        co_await NextFixedStep();
    }
    fill->SetFillAmount(0);
}
