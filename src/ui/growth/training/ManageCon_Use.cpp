/*
 * Fills the page with the description and the price of a centre, and sends the master's changes to
 * them. SetManage_Use shows the details last received and starts a countdown that decides when the
 * price can be changed again. A new price passes through a window and a check before it is sent,
 * while the description goes out directly.
 */
#include "ui/growth/training/ManageCon_Use.h"

#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/growth/training/Control_Training_Manage.h"
#include "ui/growth/training/TrainingCentres.h"

using namespace TrainingCentres;

COMPONENT(ManageCon_Use, Component,
          FIELDS(Control_Training_Manage_, Centre, InputField_Intro, Text_TrainingCenter_CostChangeRemainTime,
                 Button_CostChange, Button_Intro),
          ACTIONS(ClickCostChange, SetIntro))

void ManageCon_Use::SetManage_Use(int _Int32TID) {
    // Stopped before the test below, or the countdown of the previous centre would run on when the
    // new number has no row.
    remaining.Stop();
    Int32_ManageTID = _Int32TID;
    if (!RowOf(_Int32TID)) return;
    const bool isMaster = Control_Training_Manage::CheckPermissions();
    Centre->Show();
    InputField_Intro->SetText(Told().String_Intro);
    InputField_Intro->ReadOnly = !isMaster;
    ShowPart(Button_Intro, isMaster);
    // Hidden until the countdown reports that 0 seconds are left, and then shown to the master
    // only.
    ShowPart(Button_CostChange, false);
    // After a change, the price can't be changed again for some time.
    remaining.Start(*this, Told().UInt32_CostChangeTimeStamp, [this, isMaster](int64_t left) {
        const Ref<Text>& label = Text_TrainingCenter_CostChangeRemainTime;
        ShowPart(Button_CostChange, left == 0 && isMaster);
        if (left == 0) return label->SetText(Words("UI.Training.Enter.Hour.Cost.Notice"));
        CountDown::Write(label, left, TimeLeftText(left, Words("SYSTEM.TIME.DateTime_Manage")));
    });
}

int64_t ManageCon_Use::LeastPrice() const {
    return Limits::LeastCentrePrice(IsInGold(Int32_ManageTID), static_cast<int>(Told().UInt32_Training_Grade));
}
void ManageCon_Use::ClickCostChange() {
    if (!Control_Training_Manage::CheckPermissions()) return;
    if (Told().UInt32_Training_AuctionState != CentrePhase::Quiet) return ToastWords("UI.MANAGE.CON.MSG.1");
    Ask(Int32_ManageTID,
        {.Title = Words("UI.MANAGE.CON.CHANGE.COST"),
         .HeldLabel = Words("UI.MANAGE.CON.MIN.COST"),
         .Placeholder = Words("UI.MANAGE.CON.MSG.2"),
         .Explanation = Words("UI.MANAGE.CON.MSG.3"),
         .Held = LeastPrice(),
         .Suggested = Told().UInt32_Cost},
        {this, &ManageCon_Use::CostChange_ConfirmRecive});
}
void ManageCon_Use::CostChange_ConfirmRecive(int64_t price) {
    // The least price itself is accepted.
    if (price < LeastPrice()) return ToastWords("UI.MANAGE.CON.MSG.4");
    Control_Training_Manage_->Send(CentreSetting::Price, price);
}

void ManageCon_Use::SetIntro() {
    if (Control_Training_Manage::CheckPermissions())
        Game().networkMain->Training_Setting_Intro(InputField_Intro->GetText());
}
// SetIntro doesn't change the stored details, so filling the page again brings back the old
// description.
void ManageCon_Use::IntroResultFail() {
    SetManage_Use(Int32_ManageTID);
}
