/*
 * Sells training time at one centre: the player picks whole hours, sees their price, and the
 * server is asked to let him in, add time or let him out. Open only sends for the details and
 * hides the content; GetDataResult then fills the window from the record behind Told(), which the
 * other methods read as well. A change to UInt32_AddTime has to be followed by ShowChoice, because
 * that also works out UInt32PaymentAmount, the sum named in the later question. ClickEnter picks
 * the path: leaving, refusing, or a chain of questions that ends in
 * UseTrainingCenter_ConfirmRecive.
 */
#include "ui/growth/training/UICon_Training_Enter.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/ClanRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/training/Control_Training_Manage.h"
#include "ui/growth/training/TrainingCentres.h"
#include "world/field/FieldObjectManage.h"

using namespace TrainingCentres;

COMPONENT(UICon_Training_Enter, UICon,
          FIELDS(Control_Training_Manage, CenterCon, AddTimeCon, Bot_Btn, Centre, Text_TrainingCenter_Intro,
                 Text_TrainingCenter_RemainInuseTime, Text_TrainingCenter_FreeTimeExplain, Text_TrainingCenter_AddTime,
                 Text_TrainingCenter_UseCost, Text_Btn_Enter, Image_TrainingCenter_UseCostType, Image_Enter,
                 Button_NoTime, Button_HourLess, Button_HourMore, Button_MostTime),
          ACTIONS(ClickManage, ClickTimeControl, ClickCancel, ClickEnter))

static constexpr uint32_t Hour = 3600;

// A new day brings new free hours, which only the server counts.
static const bool centreFollowsDays = WindowKinds::RefreshesWith<UICon_Training_Enter>(
    Refresh::Missions, enum_UICon::UICon_Training_Enter, [](UICon_Training_Enter& window) {
        // CenterCon stays hidden until the first details have come. Before that Int32_DetailTID
        // still holds the centre of an earlier opening, or 0, so there is nothing right to ask
        // for.
        if (IsShown(window.CenterCon)) Game().networkMain->Training_Detail(window.Int32_DetailTID);
    });

void UICon_Training_Enter::Open(int _Int32TID) {
    // A centre that the client doesn't know leaves the window as it was, and nothing is asked.
    if (!RowOf(_Int32TID)) return;
    remaining.Stop();
    UInt32_AddTime = 0;
    UICon::Open();
    ShowPart(CenterCon, false);
    ShowPart(Control_Training_Manage, false);
    Requests::Ask(
        *this, [_Int32TID] { Game().networkMain->Training_Detail(_Int32TID); },
        [this](RequestEnd how) {
            // Only a window that has never been filled closes when the answer fails to come. If
            // GetDataResult has already shown the content, the player keeps it.
            const bool isEmpty = !IsShown(CenterCon);
            if (isEmpty && BringsNothing(how)) Close();
        });
}
void UICon_Training_Enter::Close() {
    remaining.Stop();
    UInt32_AddTime = 0;
    UInt32PaymentAmount = 0;
    Control_Training_Manage->Close();
    UICon::Close();
}

// Runs for the first details and again for newer ones while the window is open, so it keeps the
// hours already chosen instead of starting from zero.
void UICon_Training_Enter::GetDataResult(int _Int32TID) {
    ShowPart(CenterCon, true);
    if (IsShown(Control_Training_Manage)) Control_Training_Manage->UpdateManage();
    Int32_DetailTID = _Int32TID;
    // Newer details can leave less room than the old ones. If 10 hours were chosen and only 8
    // still fit, the choice drops to 8 before ShowChoice works out the price.
    UInt32_AddTime = std::min(UInt32_AddTime, MostHours());
    const auto& detail = Told();
    Centre->Show();
    Text_TrainingCenter_Intro->SetText(TypedText(detail.String_Intro));
    ShowCurrency(Image_TrainingCenter_UseCostType, _Int32TID);
    // A centre without an owner lets nobody in, but whoever is inside can still leave.
    const bool isOpen = IsRunByClan();
    ShowPart(Text_TrainingCenter_FreeTimeExplain, isOpen);
    ShowPart(AddTimeCon, isOpen);
    ShowPart(Bot_Btn, isOpen || detail.UInt32_UseRemainSec != 0);
    ShowChoice();
    SetRemainTime(detail.UInt32_UseRemainSec);
}

// --- The time that is left, which runs only while the player trains here

void UICon_Training_Enter::SetRemainTime(uint32_t uLimitT) {
    // This end is only meaningful while the player trains here. Otherwise his time stands still,
    // and UseTrainingCenter_ConfirmRecive takes the seconds from the details instead.
    endHere = Game().GetTImestampNowRealTime() + uLimitT;
    remaining.Stop();
    // Time that is held but not being used is written once, without a countdown. The old countdown
    // has to be stopped before this, or it would go on overwriting the text.
    if (uLimitT != 0 && !Told().Boolean_UseTraining) return ShowRemaining(uLimitT);
    remaining.Start(*this, endHere, [this](int64_t left) { ShowRemaining(left); });
}
void UICon_Training_Enter::ShowRemaining(int64_t left) {
    if (left == 0) {
        Text_TrainingCenter_RemainInuseTime->SetText(Words("UI.TRAINING.ENTER.CURTIME_TYPE3"));
        // Once the time has run out in a centre without an owner, the player can neither leave nor
        // buy more, so the buttons go too.
        if (!IsRunByClan()) ShowPart(Bot_Btn, false);
        return;
    }
    const std::string time = TimeLeftText(left, TimeForm::InWords);
    // Below one hour the text is coloured: the closing tag here ends the colour that the words of
    // TYPE2 begin. At 3600 seconds it is still plain, at 3599 it is not.
    CountDown::Write(Text_TrainingCenter_RemainInuseTime, left,
                     left >= Hour ? time : Words("UI.TRAINING.ENTER.CURTIME_TYPE2") + time + "</color>");
}

// --- Hours to add

uint32_t UICon_Training_Enter::MostHours() const {
    // With a limit of 72 hours and 5400 seconds left, 5400 / 3600 + 1 gives 2 held hours, so 70
    // can be added.
    constexpr uint32_t Most = Limits::TrainingHours;
    const uint32_t rest = Told().UInt32_UseRemainSec;
    const uint32_t held = rest == 0 ? 0 : rest / Hour + 1; // an hour that has begun counts as a whole one
    // The comparison comes before the subtraction because the numbers are unsigned: holding more
    // than the limit would otherwise wrap round to a huge number of hours.
    return held >= Most ? 0 : Most - held;
}
void UICon_Training_Enter::ClickTimeControl(TimeStep step) {
    const uint32_t most = MostHours();
    switch (step) {
    case NoTime: UInt32_AddTime = 0; break;
    case HourLess:
        // The hours are unsigned, so one step below zero would become the largest possible number.
        if (UInt32_AddTime > 0) --UInt32_AddTime;
        break;
    case HourMore:
        if (UInt32_AddTime < most) ++UInt32_AddTime;
        break;
    case MostTime: UInt32_AddTime = most; break;
    }
    ShowChoice();
}

void UICon_Training_Enter::ShowChoice() {
    const auto& detail = Told();
    // Free hours are used up first. With 3 free hours, a choice of 5 takes all 3 and leaves 2 to
    // pay for; a choice of 2 costs nothing and the text says that 1 is left. As free never exceeds
    // UInt32_FreeTime or the choice, neither subtraction below can wrap.
    const uint32_t free = std::min(UInt32_AddTime, detail.UInt32_FreeTime);
    Text_TrainingCenter_AddTime->SetText(HoursAndMinutesText(UInt32_AddTime * 3600));
    const bool isPaid = UInt32_AddTime > free;
    const std::string left = TimesLeftText(detail.UInt32_FreeTime - free, Limits::FreeTrainingHours, OutOf::Tight);
    Text_TrainingCenter_FreeTimeExplain->SetText(isPaid ? Words("UI.TRAINING.ENTER.FREETIME_0/6")
                                                        : Words("UI.TRAINING.ENTER.FREETIME") + left);
    ShowFee(UInt32_AddTime - free);
    for (const Ref<Image>& button : {Button_NoTime, Button_HourLess}) SetUsable(button, UInt32_AddTime > 0);
    for (const Ref<Image>& button : {Button_HourMore, Button_MostTime}) SetUsable(button, UInt32_AddTime < MostHours());
    NameEnter();
    // Without any time the button is pale, but a press still asks the player to choose one.
    SetLit(Image_Enter, UInt32_AddTime != 0 || detail.UInt32_UseRemainSec != 0);
}

void UICon_Training_Enter::ShowFee(uint32_t paidHours) {
    // Kept in the field and not only shown, because AskForFee puts this same amount in its
    // question. It is 0 when free hours cover the whole choice.
    UInt32PaymentAmount = Limits::TrainingFee(Told().UInt32_Cost, paidHours);
    if (paidHours != 0)
        PriceLook::ShowPrice(Text_TrainingCenter_UseCost, UInt32PaymentAmount, CurrencyOf(Int32_DetailTID));
    else
        PriceLook::ShowPrice(Text_TrainingCenter_UseCost, NoneText, true);
}
void UICon_Training_Enter::NameEnter() {
    // The choice between adding and leaving must use the same test as the first branch of
    // ClickEnter, or the button would promise something other than what it does.
    const char* key = "UI.TRAINING.ENTER.JOIN";
    if (Told().Boolean_UseTraining) key = UInt32_AddTime != 0 ? "UI.TRAINING.ENTER.ADDTIME" : "UI.TRAINING.ENTER.EXIT";
    Text_Btn_Enter->SetText(Words(key));
}

// --- Going in and out

void UICon_Training_Enter::ClickEnter() {
    const auto& detail = Told();
    // Leaving is settled before the other checks, so that a missing owner or price can't keep a
    // player inside.
    if (detail.Boolean_UseTraining && UInt32_AddTime == 0)
        return LeavingFor::AskWhether({.Content = Words("UI.TRAINING.ENTER.MSG5")}, OnYes([centre = Int32_DetailTID] {
                                          Game().networkMain->Training(TrainingAction::Leave, centre);
                                      }));
    // Time left over from before is enough to go in, even if no hour is added.
    if (UInt32_AddTime == 0 && detail.UInt32_UseRemainSec == 0)
        return GameScreen::Refuse(Words("UI.TRAINING.ENTER.MSG1"));
    if (IsRunByClan() && detail.UInt32_Cost == 0) return GameScreen::Refuse(Words("UI.TRAINING.ENTER.MSG2"));
    const int used = detail.Int32_UseTrainingID;
    // The server names the centre where the player still holds time. If it is this one, he goes
    // straight to the fee; if it is another, he must first agree to lose that time.
    if (used != 0 && used != Int32_DetailTID) return AskToGiveUpOther(used);
    AskForFee(used != 0);
}

// The player loses his time at the other centre. If he has paid for that with gold, he has to type a word to confirm
// this.
void UICon_Training_Enter::AskToGiveUpOther(int other) {
    const auto* row = RowOf(other);
    if (!row) return ToastWords("UI.TRAINING.ENTER.MSG3");
    const std::string& name = row->String_Training_Name;
    const std::string message = name + Words("UI.TRAINING.ENTER.REMAINTIME.1") +
                                TimeLeftText(Told().UInt32_UseTrainingRemainT, TimeForm::InMinutes) +
                                Words("UI.TRAINING.ENTER.REMAINTIME.2");
    // Passes false because the time he holds is at the other centre, so the check before going in
    // makes no exception for training.
    const Callback<void()> goOn{this, [this] { AskForFee(false); }};
    // What counts is the currency of the centre being given up, not of the one he wants to enter.
    if (!IsInGold(other)) return Confirm(message, goOn);
    UIManager::instance->ConfirmWin_CheckTyping(
        Words("UI.TRAINING.ENTER.GIVEUP.2"), OnYes([goOn] { goOn(); }),
        {.Content = message + "\n(" + name + Words("UI.TRAINING.ENTER.PAY.GOLD"),
         .Title = Words("UI.TRAINING.ENTER.ANOTHER.GIVEUP"),
         .Yes = Words("UI.TRAINING.ENTER.GIVEUP.1"),
         .No = Words("UI.ConFirm.Cancel")});
}

void UICon_Training_Enter::AskForFee(bool isTrainingHere) {
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words("UI.BASIC.JOINCOST"), .Cost = UInt32PaymentAmount, .Currency = CurrencyOf(Int32_DetailTID)},
        {this, OnYes([this, isTrainingHere] { UseTrainingCenter_ConfirmRecive(isTrainingHere); })},
        Words("UI.BASIC.TRAINING.JOIN"));
}

void UICon_Training_Enter::UseTrainingCenter_ConfirmRecive(bool isTrainingHere) {
    // A player with time at this centre may already be training, so that state alone must not stop
    // him from adding hours.
    const List<enum_TryWarpBit> except =
        isTrainingHere ? List<enum_TryWarpBit>{enum_TryWarpBit::OnTraning} : List<enum_TryWarpBit>();
    if (!Game().MayWarp(except)) return;
    GameMain& game = Game();
    // While he trains, the seconds in the details grow old, so the rest is measured up to endHere.
    // With 1800 seconds left and 2 hours added, the new end is 1800 + 7200 = 9000 seconds from
    // now.
    const int64_t left = Told().Boolean_UseTraining ? CountDown::SecondsUntil(endHere) : Told().UInt32_UseRemainSec;
    const uint32_t end = game.GetTImestampNowRealTime() + static_cast<uint32_t>(left) + UInt32_AddTime * Hour;
    // The answer starts the countdown on the main screen, but names neither the centre nor the end.
    const uint32_t endBefore = std::exchange(game.trainingEndTempStamp, end);
    const int centreBefore = std::exchange(game.trainingMapIndex, Int32_DetailTID);
    Requests::AskPatiently(
        *game.networkMain,
        [this, &game] {
            // Sends the centre's price from the details and the number of hours, not the total
            // that the player was shown.
            game.networkMain->Training(TrainingAction::Use, Int32_DetailTID, Told().UInt32_Cost,
                                       static_cast<int>(UInt32_AddTime));
        },
        [&game, endBefore, centreBefore](RequestEnd how) {
            // Both values were set before the answer, so without one they are put back. The
            // callback keeps the game and the old values but not the window, and so doesn't depend
            // on the window still being open.
            if (how == RequestEnd::Answered) return;
            game.trainingEndTempStamp = endBefore;
            game.trainingMapIndex = centreBefore;
        });
}

void UICon_Training_Enter::ClickManage() {
    // Having no clan and lacking the right to manage the centre have messages of their own, so the
    // clan is checked first.
    if (OwnClanUnique() == 0) return ToastWords("UI.TRAINING.ENTER.ERROR.MSG1");
    if (!Told().Boolean_Training_Owners) return ToastWords("UI.TRAINING.ENTER.ERROR.MSG2");
    Control_Training_Manage->Open(Int32_DetailTID);
}
