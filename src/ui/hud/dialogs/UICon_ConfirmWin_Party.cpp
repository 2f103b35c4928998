/*
 * Runs one dialog through all the questions about parties. Open stores the matter in Question,
 * shows one of three bodies with fitting words and, for questions that wait for an answer, starts
 * a countdown. The settings and the typed name are gathered in Question too, and take effect only
 * when ClickConfirm calls its Accept. Refusing, or letting the time run out, ends in Decline,
 * except for a clan's alliance. As the countdown and the buttons all read the same Question, an
 * old countdown has to be stopped before a new question begins.
 */
#include "ui/hud/dialogs/UICon_ConfirmWin_Party.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/PartyQuestion.h"
#include "ui/hud/PartyTabUIContainer.h"

COMPONENT(UICon_ConfirmWin_Party, DialogWindow,
          FIELDS(Text_Title, PartySettingCon, PartyInviteCon, PartyResponseCon, Text_JoinMsg, Button_Type1_Confirm,
                 Text_Confirm, Text_Cancel, Image_ResponsFill, Checkmark_Member, Checkmark_Normal, Checkmark_Auto,
                 InputBg),
          ACTIONS(ClickConfirm, ClickCancel, EscapeClose, ClickMemberCnt, ClickShareMethod))

using State = PartyUIState;

// --- What it shows

void UICon_ConfirmWin_Party::Show(const char* title, const Ref<SceneObject>& body, const char* confirm,
                                  const char* cancel) {
    Text_Title->SetText(Words(title));
    // `body` has to be one of these three, or all of them end up hidden.
    for (const Ref<SceneObject>& each : {PartySettingCon, PartyInviteCon, PartyResponseCon})
        each->SetActive(each == body);
    // No text for confirming means no such button, as when the player can only wait or cancel.
    Button_Type1_Confirm->SetActive(confirm != nullptr);
    if (confirm) Text_Confirm->SetText(Words(confirm));
    Text_Cancel->SetText(Words(cancel));
}

void UICon_ConfirmWin_Party::Ask(const char* title, const char* question, const char* placeholder) {
    Show(title, PartyResponseCon, "UI.ConFirm.Accept", "UI.ConFirm.Refuse");
    // The placeholder must be spelled exactly as in the translated question, since it is replaced
    // as plain text.
    Text_JoinMsg->SetText(ReplaceAll(Words(question), placeholder, NameInQuestion(Question.Name)));
    Start(corRoutine, PartyJoinWait(Limits::SecondsToAnswer));
}

void UICon_ConfirmWin_Party::Open(PartyUIState state, const std::string& name, uint32_t unique) {
    Open();
    // Everything is set anew, so settings from an earlier question don't carry over. `unique` is
    // kept as Clan for an alliance only; when waiting for a leader it is handed on separately, and
    // otherwise it isn't used.
    Question = {.What = state, .Name = name, .Clan = state == State::MunpaAllianceAsk ? unique : 0};
    Stop(corRoutine); // ends the countdown of an earlier question
    switch (state) {
    case State::PartySetting:
        // Someone who is merely a member of a party can't change its settings, so the dialog
        // closes again at once.
        if (Game().PartyState_ == PartyState::PartyMember) return Close();
        // The dialog starts from the values now in force. Clicks change only the copies in
        // Question, so cancelling leaves the game's own values as they were.
        Question.Most = Game().LimitMemberCnt;
        Question.SharesThings = Game().ShareMethod_Auto != 0;
        Show("UI.ConfirmWin.Party.Setting", PartySettingCon, "UI.ConFirm.Check", "UI.ConFirm.Cancel");
        ShowLimit();
        return ShowShare();
    case State::PartyInvite:
        InputBg->SetText("");
        return Show("UI.Party.Invite.Title", PartyInviteCon, "UI.ConFirm.Check", "UI.ConFirm.Cancel");
    case State::PartyInvitedResponse: return Ask("UI.Party.Invite.Title", "UI.PARTY.CON.JOIN.ASK", "<USER_NAME>");
    case State::PartyJoinResponse: return Ask("UI.PARTY.JOIN.REQUEST", "UI.PARTY.CON.JOIN.ASK2", "<USER_NAME>");
    case State::MunpaAllianceAsk: return Ask("UI.Bangpa.Alliance.Jon", "UI.PARTY.ALLIANCE.REQUEST", "<BANGPA_NAME>");
    case State::PartyJoinRequest: return WaitForLeader(unique);
    }
}

// Shown while a player who has asked to join a party waits for its leader's answer.
void UICon_ConfirmWin_Party::WaitForLeader(uint32_t leader) {
    Show("UI.PARTY.JOIN.REQUEST", PartyResponseCon, nullptr, "UI.ConFirm.Cancel");
    Text_JoinMsg->SetText(
        ReplaceAll(Words("UI.PARTY.JOIN.ASK.REQUEST"), "<USER_NAME>", NameInQuestion(Question.Name, leader)));
    // Closes without Decline, as there is no request left to withdraw, and before any countdown
    // starts.
    if (Game().IsInParty(Question.Name)) return Close(); // they already are in one party
    Start(corRoutine, PartyJoinWait(Limits::SecondsToAnswer));
}

Routine UICon_ConfirmWin_Party::PartyJoinWait(float ftime) {
    // Question is read only after this wait, so the countdown acts on whatever question is there
    // when it ends.
    co_await ShowTimeToAnswer(Image_ResponsFill, ftime);
    // Closing without ClickCancel sends the clan no refusal.
    if (Question.What == State::MunpaAllianceAsk)
        Close(); // the question can still be answered in the clan's window
    else
        ClickCancel();
}

// --- Answers

void UICon_ConfirmWin_Party::ClickConfirm() {
    Play_Sound("Sound_UI_Confirm");
    // An invitation is opened without knowing whom it is for, so the name is taken from the input
    // field at the last moment, before Accept uses it.
    if (Question.What == State::PartyInvite) Question.Name = InputBg->GetText();
    Question.Accept();
    Close();
}

void UICon_ConfirmWin_Party::ClickCancel() {
    Play_Sound("Sound_UI_Cancle");
    Question.Decline();
    Close();
}

// --- Settings

void UICon_ConfirmWin_Party::ClickMemberCnt(int cnt) {
    // A click on the limit already chosen makes no sound, but the ticks are drawn again either
    // way.
    if (cnt != Question.Most) Play_Sound("Sound_UI_Check");
    Question.Most = cnt;
    ShowLimit();
}
void UICon_ConfirmWin_Party::ShowLimit() {
    // The first tick stands for the smallest party: with a least size of 2, a limit of 4 lights
    // the tick at index 2. A limit outside the list lights none.
    for (int i = 0; i < Checkmark_Member.Count(); ++i)
        Checkmark_Member[i]->SetActive(i == Question.Most - Limits::LeastParty);
}
void UICon_ConfirmWin_Party::ClickShareMethod(int method) {
    // 0 means that things aren't shared, and every other number means that they are.
    const bool shares = method != 0;
    if (shares != Question.SharesThings) Play_Sound("Sound_UI_Check");
    Question.SharesThings = shares;
    ShowShare();
}
void UICon_ConfirmWin_Party::ShowShare() {
    // The two ticks are always opposite, so exactly one is lit.
    Checkmark_Auto->SetActive(Question.SharesThings);
    Checkmark_Normal->SetActive(!Question.SharesThings);
}
