// Training centres: clans bid for them and manage them; players pay to train there.
#include "handlers/quests/QuestPackets.h"

#include "game/Localization.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "protocol/CentreStats.h"
#include "protocol/ClanMarks.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/growth/training/BSUI_TrainingInfo.h"
#include "ui/growth/training/CentreAnswers.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
// Turns the server's messages about training centres into records that the windows read, and tells
// the player how requests ended. The list, the details and the auction are kept in the one table
// object that Centres() returns; centres whose index its text data lacks are left out. TakeState
// fills the part that list and details have in common, and TakeStats unpacks the stats of the
// details. Records are stored first and CentreAnswers is called afterwards, since it gets at most
// the index of the centre. Answers to training, bids and settings store nothing here: they lead to
// a toast, a call to CentreAnswers, or both.
TextData_TrainingCenter& Centres() {
    return TextDataHolder::GetTextData_TrainingCenter();
}
// The keys of the messages.
namespace Message {
constexpr const char *HasBid = "UI.REDRAW.ERROR.MSG.1", *BidIsBack = "UI.REDRAW.ERROR.MSG.2",
                     *IsDefended = "UI.REDRAW.ERROR.MSG.3", *TrainingBegins = "UI.REDRAW.ERROR.MSG.4",
                     *IsOnTheWay = "UI.REDRAW.ERROR.MSG.5", *TrainingEnds = "UI.REDRAW.ERROR.MSG.6",
                     *TimeIsOver = "UI.REDRAW.ERROR.MSG.7", *HasLeft = "UI.REDRAW.ERROR.MSG.8",
                     *NewPrice = "UI.REDRAW.ERROR.MSG.9", *MoneyIn = "UI.REDRAW.ERROR.MSG.10",
                     *MoneyOut = "UI.REDRAW.ERROR.MSG.11", *GradeRaised = "UI.REDRAW.ERROR.MSG.12",
                     *StatsReset = "UI.REDRAW.ERROR.MSG.13", *StatRaised = "UI.REDRAW.ERROR.MSG.14",
                     *NewIntroduction = "UI.REDRAW.ERROR.MSG.15";
} // namespace Message
// The second argument sets these toasts apart from the plain ones in Used, which tell that the
// time is over or that the player has left.
void TellSuccess(const char* message) {
    ToastWords(message, true);
}

// A template because list entries and the details message are different types with the same field
// names. Only the packed number is named differently in them, so the caller passes it as detail.
template <typename Record>
void TakeState(TrainingCenterState& state, const Record& from, uint32_t detail) {
    state.Int32_Training_Index = from.Int32TID;
    state.String_OwnerBangpaName = from.StringOwnerBangpaName;
    state.Int32_BangpaMarkID = NumberOfMark(from.Int32BangpaMarkID);
    // One number holds all these properties; each member of CentreDetail takes its own part out of
    // it.
    state.UInt32_Training_Grade = static_cast<uint32_t>(CentreDetail::Grade.In(detail));
    // Turned round: the message tells that a centre is owned, the record that it is empty, so 0
    // becomes true.
    state.Boolean_Training_Empty = CentreDetail::IsOwned.In(detail) == 0;
    state.Boolean_Training_Camp = CentreDetail::IsCamp.In(detail) != 0;
    state.UInt32_Training_AuctionState = static_cast<uint32_t>(CentreDetail::Auction.In(detail));
    state.Boolean_Training_AuctionParticipate = CentreDetail::HasOwnBid.In(detail) != 0;
    state.Boolean_Training_Owners = CentreDetail::IsOwn.In(detail) != 0;
    state.Boolean_Training_Inuse = CentreDetail::IsInUse.In(detail) != 0;
    state.UInt32_Cost = from.UInt32Cost;
    state.UInt32_AuctionDate = from.UInt32AuctionDate;
}

// The widths of the packed fields are not in the message. They depend on a switch in the define
// table, and reading with the wrong ones would cut the number in the wrong places.
void TakeStats(_Data_TrainingCenterDetail& centre, uint32_t packed) {
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    const TranningDetailBit& bits = define._STranningDetailBit;
    const CentreStats::Widths widths =
        define._bUseTranningReNewAll
            ? CentreStats::NewerRules({bits._i32HimBit, bits._i32ConBit, bits._i32MinBit, bits._i32MasteryBit})
            : CentreStats::OlderRules();
    const CentreStats stats = CentreStats::Unpack(packed, widths);
    // The stats are told apart only by their place, so the order of these four lines' indexes
    // matters.
    centre.UInt32_Stat_Pow = stats.Added[0];
    centre.UInt32_Stat_Con = stats.Added[1];
    centre.UInt32_Stat_Agility = stats.Added[2];
    centre.UInt32_Stat_Technic = stats.Added[3];
    centre.UInt32_FreeTime = stats.FreeHours;
    centre.UInt32_Stat_Remain = stats.Points;
    centre.Boolean_AutoDefence = stats.DefendsItself;
}

// --- Answers to the player's requests

void Used(int type) {
    // Can be null, hence the checks below; the toasts and the closing of the centre do not depend
    // on it.
    const Ref<BSUI_TrainingInfo> time = MainScreen()->bSUI_TrainingInfo;
    switch (type) {
    case TrainingTime::Begins:
        if (time) time->Begin();
        TellSuccess(Message::TrainingBegins);
        return CentreAnswers::CloseCentre();
    case TrainingTime::Ends:
        TellSuccess(Message::TrainingEnds);
        CentreAnswers::CloseCentre();
        if (time) time->TimeOff();
        return;
    // Only tells the player: neither the time display nor the centre window is touched, unlike
    // when training ends.
    case TrainingTime::IsOver: return ToastWords(Message::TimeIsOver);
    // Switches the time display off but does not close the centre window.
    case TrainingTime::HasLeft:
        ToastWords(Message::HasLeft);
        if (time) time->TimeOff();
        return;
    case TrainingTime::IsOnTheWay: TellSuccess(Message::IsOnTheWay); return CentreAnswers::CloseCentre();
    default: return;
    }
}

const char* MessageOfBid(int type) {
    switch (type) {
    case TrainingAction::Defend: return Message::IsDefended;
    case TrainingAction::Withdraw: return Message::BidIsBack;
    // Any type other than Defend and Withdraw counts as a bid. ReceiveTraining lets only auction
    // types come this far.
    default: return Message::HasBid;
    }
}
void Bidden(int type) {
    TellSuccess(MessageOfBid(type));
    CentreAnswers::ShowBid(type);
}
} // namespace

void QuestPackets::TrainingError(int i32Result) {
    TellRefusal(i32Result);
}

void QuestPackets::ReceiveTraining(const SP_Training& packet) {
    // Found out before the result is looked at, because both outcomes need it: success to choose
    // between Bidden and Used, refusal to know whether a bid has to be ended.
    const bool isAuction = TrainingAction::IsOfAuction(packet.Int32Type);
    if (packet.Int32Result == 0) return isAuction ? Bidden(packet.Int32Type) : Used(packet.Int32Type);
    // A refused bid must be ended in the window as well; refused training has nothing to end there
    // and only shows the error.
    if (isAuction) CentreAnswers::EndBid();
    TrainingError(packet.Int32Result);
}

void QuestPackets::ReceiveTrainingList(const SP_Training_List& packet) {
    auto& centres = Centres().m_dicData_TrainingCenterList;
    // Each message replaces the whole list, so centres that it does not name disappear from it.
    centres.Clear();
    for (const auto& entry : packet._stTrainingCenterInfo) {
        // With centres 1 and 2 in the table, a message about 1, 2 and 99 leaves two entries.
        if (!Centres().m_dicTextData_TrainingCenter.Contains(entry.Int32TID)) continue;
        auto centre = std::make_shared<_Data_TrainingCenterList>();
        TakeState(*centre, entry, entry.UInt32Detail);
        centres.Set(entry.Int32TID, centre);
    }
    // Called once after the loop, even if no centre was taken.
    CentreAnswers::ShowList();
}

void QuestPackets::ReceiveTrainingDetail(const SP_Training_Detail& packet) {
    // For an unknown centre the earlier details stay in place and the window is not called.
    if (!Centres().m_dicTextData_TrainingCenter.Contains(packet.Int32TID)) return;
    // Built apart and stored only when it is filled, so that no value of the centre shown before
    // is left in it.
    auto centre = std::make_shared<_Data_TrainingCenterDetail>();
    TakeState(*centre, packet, packet.UInt32Detail1);
    // Only the details have this field, so it is read here and not in TakeState, though it comes
    // from the same packed number.
    centre->Boolean_UseTraining = CentreDetail::IsUsedByPlayer.In(packet.UInt32Detail1) != 0;
    // The second packed number holds the stats; the first one, used above, holds the state.
    TakeStats(*centre, packet.UInt32Detail2);
    centre->UInt32_UseRemainSec = packet.UInt32UseRemainSec;
    centre->UInt32_Exp = packet.UInt32Exp;
    centre->UInt32_LvDownExp = packet.UInt32LvDownExp;
    centre->Int64_Money = packet.Int64Money;
    centre->String_Intro = Localization::Say(packet.StringIntro.Text());
    centre->UInt32_UpgradeCost = packet.UInt32UpgradeCost;
    centre->UInt32_CostChangeTimeStamp = packet.UInt32CostChangeTimeStamp;
    centre->Int64_PreviousAuctionWinningBid = packet.Int64PreviousAuctionWinningBid;
    centre->Int32_UseTrainingID = packet.Int32UseTrainingID;
    centre->UInt32_UseTrainingRemainT = packet.UInt32UseTrainingRemainT;
    Centres().m_Data_TrainingCenterDetail = centre;
    CentreAnswers::ShowDetails(packet.Int32TID);
}

void QuestPackets::ReceiveTrainingAuction(const SP_Training_Auction& packet) {
    if (!Centres().m_dicTextData_TrainingCenter.Contains(packet.Int32TID)) return;
    auto auction = std::make_shared<_Data_TrainingCenterAution>();
    auction->Int32_Training_Index = packet.Int32TID;
    auction->Int64_PreviousAuctionWinningBid = packet.Int64PreviousAuctionWinningBid;
    // Not part of the message: the limit is worked out from the winning bid of the previous
    // auction.
    auction->Int64_MaximumBidLimit = Limits::HighestCentreBid(packet.Int64PreviousAuctionWinningBid);
    auction->Int64_MyAuctionBid = packet.Int64MyAuctionBid;
    auction->Int64_HighestBidAuctionBid = packet.Int64HighestBidAuctionBid;
    auction->Int32_AuctionBiddersCnt = packet.Int32AuctionBiddersCnt;
    auction->UInt32_RemainSec = packet.UInt32RemainSec;
    auction->Int64_HoldBangPaCoin = packet.Int64HoldBangPaCoin;
    // Has to be stored before the next call, which passes on only the index.
    Centres().m_Data_TrainingCenterAution = auction;
    CentreAnswers::ShowAuction(packet.Int32TID);
}

// The message after a clan has changed its training centre; null for changes that the window shows itself.
static const char* MessageOf(CentreSetting what) {
    switch (what) {
    case CentreSetting::Price: return Message::NewPrice;
    case CentreSetting::Deposit: return Message::MoneyIn;
    case CentreSetting::ToClan: return Message::MoneyOut;
    case CentreSetting::RaiseGrade: return Message::GradeRaised;
    case CentreSetting::ResetStats: return Message::StatsReset;
    case CentreSetting::RaiseStat: return Message::StatRaised;
    default: return nullptr;
    }
}
void QuestPackets::ReceiveTrainingSetting(const SP_Training_Setting& packet) {
    if (packet.Int32Result != 0) return TrainingError(packet.Int32Result);
    // A type without a case in MessageOf gives null: no toast, but the settings are still shown
    // below.
    if (const char* message = MessageOf(CentreSetting{packet.Int32Type})) TellSuccess(message);
    CentreAnswers::ShowSettings();
}

void QuestPackets::ReceiveTrainingSettingIntro(const SP_Training_Setting_Intro& packet) {
    if (packet.Int32Result != 0) {
        // The window hears of the refusal too, before the player is told the reason; the other
        // settings only show the error.
        CentreAnswers::RefuseIntroduction();
        return TrainingError(packet.Int32Result);
    }
    TellSuccess(Message::NewIntroduction);
    CentreAnswers::ShowSettings();
}

static const Receives<&QuestPackets::ReceiveTraining, &QuestPackets::ReceiveTrainingList,
                      &QuestPackets::ReceiveTrainingDetail, &QuestPackets::ReceiveTrainingAuction,
                      &QuestPackets::ReceiveTrainingSetting, &QuestPackets::ReceiveTrainingSettingIntro>
    trainingCentresMessages;
