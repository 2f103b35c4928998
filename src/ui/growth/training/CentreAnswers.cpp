/*
 * Each answer looks up its window at the moment it arrives and is dropped if that window isn't
 * open, so the player may close windows while a request is under way. Answers about auctions go
 * through the list to its details, and from there to the auction. Those about settings go to the
 * window of the centre.
 */
#include "ui/growth/training/CentreAnswers.h"

#include "protocol/enums/GrowthActions.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/training/Control_Training_Auction.h"
#include "ui/growth/training/Control_Training_Manage.h"
#include "ui/growth/training/ManageCon_Use.h"
#include "ui/growth/training/UICon_Training_Enter.h"
#include "ui/growth/training/UICon_Training_List.h"

static Ref<UICon_Training_Enter> OpenCentre() {
    return Opened<UICon_Training_Enter>(enum_UICon::UICon_Training_Enter);
}

void CentreAnswers::ShowList() {
    if (const auto list = OpenTrainingList()) list->GetListResult();
}
void CentreAnswers::ShowDetails(int centre) {
    // The list has precedence: with both windows open, only the list gets the details.
    if (const auto list = OpenTrainingList())
        list->GetDetailResult(centre);
    else if (const auto window = OpenCentre())
        window->GetDataResult(centre);
}
void CentreAnswers::ShowAuction(int centre) {
    if (const auto list = OpenTrainingList()) list->Control_Training_Detail->GetAuctionInfoResult(centre);
}
void CentreAnswers::ShowBid(int action) {
    const auto list = OpenTrainingList();
    if (!list) return;
    // Set before the branch for Defend, so that every action marks the list.
    list->Boolean_ListUpdate = true; // the list shows which centres the clan bids for, so it is out of date now
    Control_Training_Detail& centre = *list->Control_Training_Detail;
    // Closing the auction also asks for the details, which say that it is over.
    if (action == TrainingAction::Defend) return centre.Control_Training_Auction->Close();
    // The answer names no centre, so the one in the details is taken. Bid passes true; another
    // action that gets here, such as Withdraw, passes false.
    list->ShowOwnBid(centre.Int32_DetailTID, action == TrainingAction::Bid);
    centre.ClickAuctionInfo();
}
void CentreAnswers::EndBid() {
    if (const auto list = OpenTrainingList()) list->Control_Training_Detail->Control_Training_Auction->Close();
}
void CentreAnswers::ShowSettings() {
    if (const auto centre = OpenCentre()) centre->Control_Training_Manage->ManageInfoUpdate();
}
void CentreAnswers::RefuseIntroduction() {
    if (const auto centre = OpenCentre()) centre->Control_Training_Manage->ManageCon_Use->IntroResultFail();
}
void CentreAnswers::CloseCentre() {
    if (const auto centre = OpenCentre()) centre->Close();
}
