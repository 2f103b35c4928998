#include "ui/hud/PartyQuestion.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"

namespace {
// Requests about parties, by the number that the server knows them by.
enum class PartyRequest {
    Make = 0,
    Change = 1,
    Invite = 2,
    RefuseMember = 4,
    AcceptMember = 7,
    Withdraw = 11,
    AcceptInvitation = 12,
    DeclineInvitation = 13
};

void SendAnswer(PartyRequest request, const std::string& name) {
    Game().networkMain->Party(0, ToInt(request), 0, 0, name);
}
// Somebody else of the own clan may have answered meanwhile.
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
        Game().networkMain->Party(Game()._PlayData->CharUnique,
                                  ToInt(isLeader ? PartyRequest::Change : PartyRequest::Make), Most, Share, "");
    if (What == PartyUIState::PartyInvite && isLeader) SendAnswer(PartyRequest::Invite, Name);
    if (What == PartyUIState::PartyInvitedResponse && isAlone) SendAnswer(PartyRequest::AcceptInvitation, Name);
    if (What == PartyUIState::PartyJoinResponse && isLeader) SendAnswer(PartyRequest::AcceptMember, Name);
    if (What == PartyUIState::MunpaAllianceAsk) AnswerClan(Clan, AllianceRequest::Accept);
}
void PartyQuestion::Decline() const {
    const PartyState own = OwnParty().PartyState_;
    const bool isLeader = own == PartyState::PartyLeader, isAlone = own == PartyState::None;
    if (What == PartyUIState::PartyJoinResponse && isLeader) SendAnswer(PartyRequest::RefuseMember, Name);
    if (What == PartyUIState::PartyJoinRequest && isAlone) SendAnswer(PartyRequest::Withdraw, Name);
    if (What == PartyUIState::PartyInvitedResponse && isAlone) SendAnswer(PartyRequest::DeclineInvitation, Name);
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
