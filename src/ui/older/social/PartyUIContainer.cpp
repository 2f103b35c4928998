/*
 * Shows one question at a time about a party or a clan alliance and passes on the player's choice.
 * Open stores what the question is about, ShowQuestion picks the visible part and the captions for
 * that state, and questions with a message go on to AskFor, which starts a countdown. The buttons
 * build a PartyQuestion from the stored fields, so these must stay as Open set them until the
 * dialog closes.
 */
#include "ui/older/social/PartyUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/UICon.h"
#include "ui/hud/PartyQuestion.h"

COMPONENT(PartyUIContainer, Component,
          FIELDS(Text_Title, PartySettingCon, PartyInviteCon, PartyResponseCon, Text_JoinMsg, Button_Type1_Confirm,
                 Text_Confirm, Text_Cancel, Image_ResponsFill, Checkmark_Member, Checkmark_Normal, Checkmark_Auto,
                 InputBg),
          ACTIONS(Close, ClickConfirm, ClickCancel, ClickMemberCnt, ClickShareMethod))

using enum PartyUIState;

namespace {
struct Question {
    const char *Title, *Confirm, *Cancel, *Message; // keys of texts
};
Question QuestionOf(PartyUIState state) {
    switch (state) {
    case PartySetting:
        return {"PartyUIContainer.Open.62.35", "PartyUIContainer.Open.84.37", "PartyUIContainer.Open.85.36", nullptr};
    case PartyInvite:
        return {"PartyUIContainer.Open.90.35", "PartyUIContainer.Open.96.37", "PartyUIContainer.Open.97.36", nullptr};
    case PartyInvitedResponse:
        return {"PartyUIContainer.Open.100.35", "PartyUIContainer.Open.106.37", "PartyUIContainer.Open.107.36",
                "PartyUIContainer.Open.109.54"};
    case PartyJoinRequest:
        return {"PartyUIContainer.Open.117.35", nullptr, "PartyUIContainer.Open.123.36",
                "PartyUIContainer.Open.128.58"}; // this question has only a button to call the request off
    case PartyJoinResponse:
        return {"PartyUIContainer.Open.136.35", "PartyUIContainer.Open.142.37", "PartyUIContainer.Open.143.36",
                "PartyUIContainer.Open.145.54"};
    case MunpaAllianceAsk:
        return {"PartyUIContainer.Open.154.35", "PartyUIContainer.Open.160.37", "PartyUIContainer.Open.161.36",
                "PartyUIContainer.Open.163.54"};
    }
    // All keys are null here. Open turns unknown states away before it asks for texts, since
    // AskFor would otherwise hand a null key to Words.
    return {};
}
} // namespace

void PartyUIContainer::Open(PartyUIState state, const std::string& name, uint32_t unique) {
    strResponsName = name;
    returnUnique = unique;
    UIState = state;
    Stop(corRoutine); // the countdown of an earlier question would close this one
    // This relies on the order of the enumerators: a state placed between these two counts as
    // known and needs its own case in QuestionOf.
    const bool isKnown = state >= PartySetting && state <= MunpaAllianceAsk;
    // A mere member of a party gets no settings dialog. The fields above have already been
    // overwritten by then.
    const bool isOnlyMember = state == PartySetting && Game().PartyState_ == PartyState::PartyMember;
    if (!isKnown || isOnlyMember) return Close();
    UICon::ComeIntoView(Object());
    ShowQuestion();
    switch (state) {
    // Going through the button handlers sets the stored values and the checkmarks together, so
    // confirming without a click sends the settings that the game has now.
    case PartySetting: ClickMemberCnt(Game().LimitMemberCnt); return ClickShareMethod(Game().ShareMethod_Auto);
    case PartyInvite: return InputBg->SetText("");
    case PartyJoinRequest: return AskFor(NameInQuestion(name, unique));
    default: return AskFor(NameInQuestion(name)); // unique may be a clan
    }
}
void PartyUIContainer::ShowQuestion() {
    const Question question = QuestionOf(UIState);
    // A null key leaves the old caption in place. That happens to the confirm caption of
    // PartyJoinRequest, whose button is hidden above.
    const auto write = [](const Ref<Text>& label, const char* key) {
        if (key) label->SetText(Words(key));
    };
    // The three conditions exclude each other, so exactly one part is visible; a new state falls
    // into the response part by default.
    ShowPart(PartySettingCon, UIState == PartySetting);
    ShowPart(PartyInviteCon, UIState == PartyInvite);
    ShowPart(PartyResponseCon, UIState != PartySetting && UIState != PartyInvite);
    ShowPart(Button_Type1_Confirm, question.Confirm != nullptr);
    write(Text_Title, question.Title);
    write(Text_Confirm, question.Confirm);
    write(Text_Cancel, question.Cancel);
}
void PartyUIContainer::AskFor(const std::string& who) {
    Text_JoinMsg->SetText(who + Words(QuestionOf(UIState).Message));
    Start(corRoutine, PartyJoinWait(Limits::SecondsToAnswer));
}
void PartyUIContainer::Close() {
    UICon::GoOutOfView(Object());
}

Routine PartyUIContainer::PartyJoinWait(float ftime) {
    // Waits until the time is over, then only closes: running out of time calls neither Accept nor
    // Decline.
    co_await ShowTimeToAnswer(Image_ResponsFill, ftime);
    Close();
}

// --- Buttons

uint32_t PartyUIContainer::AskingClan() const {
    // In other questions returnUnique may be a character's number, which must not be passed on as
    // a clan.
    return UIState == MunpaAllianceAsk ? returnUnique : 0;
}
void PartyUIContainer::ClickConfirm() {
    // An invitation goes to the name typed by the player, read only now; other questions use the
    // name given to Open.
    const std::string name = UIState == PartyInvite ? InputBg->GetText() : strResponsName;
    const PartyQuestion question{
        .What = UIState, .Name = name, .Most = memberCnt, .SharesThings = shareMethod_Auto != 0, .Clan = AskingClan()};
    question.Accept();
    Close();
}
void PartyUIContainer::ClickCancel() {
    PartyQuestion{.What = UIState, .Name = strResponsName, .Clan = AskingClan()}.Decline();
    Close();
}

void PartyUIContainer::ClickMemberCnt(int cnt) {
    memberCnt = cnt;
    // Mark i stands for i + LeastParty members. With a least size of 2, cnt 5 shows mark 3 alone;
    // a size outside the list shows none.
    for (int i = 0; i < Checkmark_Member.Count(); ++i) ShowPart(Checkmark_Member[i], i == cnt - Limits::LeastParty);
}
void PartyUIContainer::ClickShareMethod(int auto_) {
    shareMethod_Auto = auto_;
    ShowPart(Checkmark_Auto, auto_ != 0);
    ShowPart(Checkmark_Normal, auto_ == 0);
}
