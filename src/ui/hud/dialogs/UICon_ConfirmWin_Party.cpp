#include "ui/hud/dialogs/UICon_ConfirmWin_Party.h"

#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Social.h"
#include "net/NetworkMain.h"
#include "ui/framework/PlayerText.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/Words.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "world/Clickable.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_ConfirmWin_Party, UICon,
          FIELDS(Text_Title, PartySettingCon, PartyInviteCon, PartyResponseCon, Text_JoinMsg, Button_Type1_Confirm,
                 Text_Confirm, Text_Cancel, Image_ResponsFill, Checkmark_Member, Checkmark_Normal, Checkmark_Auto,
                 InputBg),
          ACTIONS(ClickConfirm, ClickCancel, EscapeClose, ClickMemberCnt, ClickShareMethod))

namespace {
using State = PartyUIState;

constexpr float AnswerSeconds = 10;

// Requests about parties, by the number that the server knows them by.
enum Request {
    Make = 0,
    Change = 1,
    Invite = 2,
    RefuseMember = 4,
    AcceptMember = 7,
    Withdraw = 11,
    AcceptInvitation = 12,
    DeclineInvitation = 13
};

void Send(Request request, const std::string& name) {
    Game().networkMain->Party(0, request, 0, 0, name);
}
} // namespace

PartyTabUIContainer& UICon_ConfirmWin_Party::Tab() const {
    return *UIManager::instance->BaseScreenUI_->PartyTabUIContainer_;
}

void UICon_ConfirmWin_Party::OpenSound() {
    if (GameMain::Instance) Play_Sound("Sound_UI_Open");
}

// --- What it shows

void UICon_ConfirmWin_Party::Show(const char* title, const Ref<SceneObject>& body, const char* confirm,
                                  const char* cancel) {
    Text_Title->SetText(Words(title));
    for (const Ref<SceneObject>& each : {PartySettingCon, PartyInviteCon, PartyResponseCon})
        each->SetActive(each == body);
    Button_Type1_Confirm->SetActive(confirm != nullptr);
    if (confirm) Text_Confirm->SetText(Words(confirm));
    Text_Cancel->SetText(Words(cancel));
}

void UICon_ConfirmWin_Party::Ask(const char* title, const char* question, const char* placeholder) {
    Show(title, PartyResponseCon, "UI.ConFirm.Accept", "UI.ConFirm.Refuse");
    Text_JoinMsg->SetText(ReplaceAll(Words(question), placeholder, PlayerText(strResponsName)));
    Start(corRoutine, PartyJoinWait(AnswerSeconds));
}

void UICon_ConfirmWin_Party::Open(PartyUIState state, const std::string& name, uint32_t unique) {
    Open();
    strResponsName = name;
    UIState = state;
    Stop(corRoutine); // the time of an earlier question
    switch (state) {
    case State::PartySetting:
        if (Tab().PartyState_ == PartyState::PartyMember) return Close();
        memberCnt = Tab().LimitMemberCnt;
        shareMethod_Auto = Tab().ShareMethod_Auto;
        Show("UI.ConfirmWin.Party.Setting", PartySettingCon, "UI.ConFirm.Check", "UI.ConFirm.Cancel");
        ShowLimit();
        return ShowShare();
    case State::PartyInvite:
        InputBg->SetText("");
        return Show("UI.Party.Invite.Title", PartyInviteCon, "UI.ConFirm.Check", "UI.ConFirm.Cancel");
    case State::PartyInvitedResponse: return Ask("UI.Party.Invite.Title", "UI.PARTY.CON.JOIN.ASK", "<USER_NAME>");
    case State::PartyJoinResponse: return Ask("UI.PARTY.JOIN.REQUEST", "UI.PARTY.CON.JOIN.ASK2", "<USER_NAME>");
    case State::MunpaAllianceAsk:
        returnUnique = unique;
        return Ask("UI.Bangpa.Alliance.Jon", "UI.PARTY.ALLIANCE.REQUEST", "<BANGPA_NAME>");
    case State::PartyJoinRequest: break;
    }
    Show("UI.PARTY.JOIN.REQUEST", PartyResponseCon, nullptr, "UI.ConFirm.Cancel");
    const Ref<Clickable>* leader = Game()._FieldObjectManage->liveFieldDic.Find(unique);
    Text_JoinMsg->SetText(ReplaceAll(Words("UI.PARTY.JOIN.ASK.REQUEST"), "<USER_NAME>",
                                     PlayerText(leader && *leader ? (*leader)->GetName() : name)));
    for (const auto& [character, member] : Game().dicPartyMember)
        if (member->name == strResponsName) return Close();
    Start(corRoutine, PartyJoinWait(AnswerSeconds));
}

Routine UICon_ConfirmWin_Party::PartyJoinWait(float ftime) {
    Image_ResponsFill->SetFillAmount(0);
    for (float remaining = ftime; remaining > 0;) {
        remaining -= Clock::FrameTime();
        Image_ResponsFill->SetFillAmount(remaining / ftime);
        co_await NextFixedStep();
    }
    Image_ResponsFill->SetFillAmount(0);
    ClickCancel();
}

// --- Answers

void UICon_ConfirmWin_Party::ClickConfirm() {
    Play_Sound("Sound_UI_Confirm");
    const PartyState own = Tab().PartyState_;
    const bool isLeader = own == PartyState::PartyLeader, isAlone = own == PartyState::None;
    if (UIState == State::PartySetting && (isLeader || isAlone))
        Game().networkMain->Party(Game()._PlayData->CharUnique, isLeader ? Change : Make, memberCnt, shareMethod_Auto,
                                  "");
    if (UIState == State::PartyInvite && isLeader) Send(Invite, InputBg->GetText());
    if (UIState == State::PartyInvitedResponse && isAlone) Send(AcceptInvitation, strResponsName);
    if (UIState == State::PartyJoinResponse && isLeader) Send(AcceptMember, strResponsName);
    Close();
}

void UICon_ConfirmWin_Party::ClickCancel() {
    Play_Sound("Sound_UI_Cancle");
    const PartyState own = Tab().PartyState_;
    const bool isLeader = own == PartyState::PartyLeader, isAlone = own == PartyState::None;
    if (UIState == State::PartyJoinResponse && isLeader) Send(RefuseMember, strResponsName);
    if (UIState == State::PartyJoinRequest && isAlone) Send(Withdraw, strResponsName);
    if (UIState == State::PartyInvitedResponse && isAlone) Send(DeclineInvitation, strResponsName);
    Close();
}

// --- Settings

void UICon_ConfirmWin_Party::ClickMemberCnt(int cnt) {
    if (cnt != memberCnt) Play_Sound("Sound_UI_Check");
    memberCnt = cnt;
    ShowLimit();
}
void UICon_ConfirmWin_Party::ShowLimit() {
    for (int i = 0; i < Checkmark_Member.Count(); ++i) Checkmark_Member[i]->SetActive(i == memberCnt - 2);
}
void UICon_ConfirmWin_Party::ClickShareMethod(int method) {
    if (method != shareMethod_Auto) Play_Sound("Sound_UI_Check");
    shareMethod_Auto = method;
    ShowShare();
}
void UICon_ConfirmWin_Party::ShowShare() {
    Checkmark_Auto->SetActive(shareMethod_Auto != 0);
    Checkmark_Normal->SetActive(shareMethod_Auto == 0);
}
