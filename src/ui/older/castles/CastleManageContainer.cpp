/*
 * Shows a clan the taxes of a castle and what its members would get from them, and lets the master
 * change the rates or pay the taxes out. Open chooses the castle and needs the list of members: a
 * fresh one is used at once, otherwise it is asked for, and news of the members leads through
 * SetMunpaMemberListData to SetManageUI. That method ends in ClickDistribute, which fills the rows
 * by DistributeType. Changes are confirmed in a dialog and sent as orders; the shown record isn't
 * altered here.
 */
#include "ui/older/castles/CastleManageContainer.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/ClanRecords.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/ClanPayments.h"
#include "protocol/enums/CastleNumbers.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/social/PlayerLists.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_CastleReward_M, Component,
          FIELDS(Text_Class, Text_Name, Text_Contribution, Text_ShareOut_Dia, Text_ShareOut_Coin), ACTIONS())
COMPONENT(ListItem_CastleUpgrade, Component, FIELDS(Image_NpcIcon, Text_Name, Text_Explain), ACTIONS(ClickListItem))
COMPONENT(CastleManageContainer, Component,
          FIELDS(CastleManageObj, CastleUpgradeObj, Text_TaxRate, Text_TaxRateTribute, Button_Type1_TaxRate,
                 Button_Type1_TaxRateTribute, Button_Type1_ShareOut, Text_TaxRateTributeT, GainTaxCon, Text_Tax_Dia,
                 Text_Tax_Coin, Image_Checkmark_Distribution, Image_Inactive_Distribution, ListItem_CastleReward_M_My,
                 list_ListItem_CastleReward_M, Text_RankDecisionTime, list_ListItem_CastleUpgrade, Text_NpcName,
                 Text_NpcExplain, Image_CostIcon, Text_CostT, Text_Cost, Text_MunpaDia, Text_MunpaCoin,
                 Button_Type1_Upgrade, Image_Selected_Npc),
          ACTIONS(ClickDistribute, ClickChangeTaxRate, ClickShareOut, ClickUpgrade))

using CastleOrders::Payee;
using Type = enum_CastleType;

void CastleManageContainer::Hide() {
    ShowPart(CastleManageObj, false);
    ShowPart(CastleUpgradeObj, false);
}
// Takes over a castle if its record and the table's row exist and the player has a clan. Both
// fields are set together after the checks, so the methods that draw can use the two without
// testing them.
bool CastleManageContainer::Choose(int castleID) {
    // Hidden before the checks, so that a castle that can't be chosen doesn't leave the page of
    // the former one on the screen.
    Hide();
    const auto castle = Game().dic_Castle.Get(castleID);
    const auto* row = CastleRowOf(castleID);
    if (!castle || !row || OwnClanUnique() == 0) return false;
    _CastleData = castle;
    _CastleInfo = row;
    return true;
}

// --- The taxes

namespace {
constexpr float ManagementIsFresh = 600; // seconds until the clan's members are asked for again

// Changes one of the rates. The order names all of them, so the others stay as they are known.
void SetTaxRate(int castle, CastleManageContainer::TaxKind kind, int rate) {
    // Looked up when the dialog is answered, not when it was opened, so the rates that stay are
    // the latest known ones.
    const auto known = Game().dic_Castle.Get(castle);
    if (!known) return;
    // Both rates start as they are known, and the next line replaces one. With trade 10 and region
    // 5, a new tribute of 7 sends 10 and 7, with the rate for training unchanged.
    int trade = known->iTaxRate, region = known->iTaxRate_Tribute;
    (kind == CastleManageContainer::Tribute ? region : trade) = rate;
    CastleOrders::SetTaxes(castle, trade, region, known->iTaxRate_Training);
}
void ShareOutTaxes(int castle, Payee payee) { // pays out all taxes that can be shared out
    // The amounts are also read at the time of the answer, so taxes that have come in since the
    // question are paid out, too.
    const auto known = Game().dic_Castle.Get(castle);
    if (!known) return;
    // The castle of all servers has a request of its own, which names the payee but no amounts.
    if (KindOfCastle(castle) == Type::WorldCastle)
        return Game().networkMain->SendMunpaCastleTariffDistribution(CastleOfServers, ToInt(payee));
    CastleOrders::PayTaxes(castle, payee, known->iDistributableTax_Coin, known->iDistributableTax_Dia);
}
} // namespace

void CastleManageContainer::Open(int castleID) {
    // Each opening starts with equal shares, whatever was chosen before.
    DistributeType = Payee::EachAlike;
    if (!Choose(castleID)) return;
    if (KindOfCastle(castleID) == Type::WorldCastle) Game().networkMain->SendMunpaWorldCastleInfo();
    // The members are needed for the shares. An empty list is asked for even if the time says that
    // it is fresh.
    if (!Game().dicMunpaMemberData.Empty() && fMemberDataTime >= Clock::RealTime()) return SetManageUI();
    Game().networkMain->GetMunpaMemberList();
}
// Registered once at the start of the program, so the window and its page may not exist yet when
// the news comes.
static const bool managersAreMembers = News::Hears(Refresh::ClanMembers, [] {
    const Ref<CastleUIContainer> castles = OlderCastles();
    if (castles && castles->CastleManageContainer) castles->CastleManageContainer->SetMunpaMemberListData();
});
void CastleManageContainer::SetMunpaMemberListData() {
    // Noted even if the page is closed, so that opening it within the next ten minutes needs no
    // new request.
    fMemberDataTime = Clock::RealTime() + ManagementIsFresh;
    const Ref<CastleUIContainer> window = OlderCastles();
    // The members can change while another page of the window is open; drawing then would bring
    // this page up over it.
    if (_CastleData && IsShown(window) && window->CastleUIType == enum_CastleUIType::CastleManage) SetManageUI();
}

// Draws the page anew from the chosen castle. Choose must have succeeded before, as both the
// record and the table's row are used without a check.
void CastleManageContainer::SetManageUI() {
    const class_CastleInfo& castle = *_CastleData;
    const Type type{_CastleInfo->iCastle_Type};
    const bool leads = IsClanMaster(), hasTribute = type != Type::StrongPoint;
    ShowPart(CastleManageObj, true);
    ShowPart(CastleUpgradeObj, false);
    Text_TaxRate->SetText(TaxText(castle.iTaxRate));
    Text_TaxRateTribute->SetText(TaxText(castle.iTaxRate_Tribute));
    // The servers agree on the rates of the castle that all of them fight for.
    const char* whyNoRate = !leads ? MasterOnly : type == Type::WorldCastle ? "UI.CASTLE.RATE_OF_ALL_SERVERS" : nullptr;
    // The reason that is passed on locks the button, and null leaves it usable. Not being the
    // master comes first, so other members see that reason for each castle.
    for (const Ref<Image>& button : {Button_Type1_TaxRate, Button_Type1_TaxRateTribute})
        SetUsableUnless(button, whyNoRate);
    ShowPart(Text_TaxRateTributeT, hasTribute);
    ShowPart(Text_RankDecisionTime, type != Type::WorldCastle);
    constexpr float Width = 480, Whole = 700, AboveTribute = 645;
    // The box is 55 lower for castles with a tribute, 645 instead of 700, which leaves room for
    // the line about it.
    GainTaxCon->SetMeasuredSize({Width, hasTribute ? AboveTribute : Whole});
    const bool hasTaxes = castle.iDistributableTax_Dia > 0 || castle.iDistributableTax_Coin > 0;
    // One of the two currencies is enough to share out. Who isn't the master sees that reason
    // first, even if there are no taxes.
    SetUsableUnless(Button_Type1_ShareOut, !leads ? MasterOnly : !hasTaxes ? "UI.CASTLE.NO_TAXES" : nullptr);
    // The first number can be shared out now; the one in brackets is the accumulated tax.
    Text_Tax_Dia->SetText(MoneyText(castle.iDistributableTax_Dia, enum_CostType::Gold) + "(" +
                          MoneyText(castle.iAccumTax_Dia, enum_CostType::Gold) + ")");
    Text_Tax_Coin->SetText(MoneyText(castle.iDistributableTax_Coin, enum_CostType::Coin) + "(" +
                           MoneyText(castle.iAccumTax_Coin, enum_CostType::Coin) + ")");
    // Keeps the present choice and fills the rows, which have to follow new taxes and members as
    // well.
    ClickDistribute(DistributeType);
}

// Changes who gets the taxes and draws the shares again. Nothing is sent: this is a preview until
// ClickShareOut.
void CastleManageContainer::ClickDistribute(Payee payee) {
    DistributeType = payee;
    // Both lists are in the order of Payee, and for each choice one of the two pictures is shown,
    // so they need the same length.
    for (int i = 0; i < Image_Checkmark_Distribution.Count(); ++i) {
        ShowPart(Image_Checkmark_Distribution[i], i == ToInt(payee));
        ShowPart(Image_Inactive_Distribution[i], i != ToInt(payee));
    }
    const auto& members = Game().dicMunpaMemberData;
    if (const auto me = members.Get(Game()._PlayData->CharUnique)) SetMunpaMember(*ListItem_CastleReward_M_My, *me);
    // The rows are hidden first, so that those of members who have left don't stay.
    for (const Ref<ListItem_CastleReward_M>& row : list_ListItem_CastleReward_M) ShowPart(row, false);
    int next = 0;
    // The player has a row apart and is left out here. Has is tested before next moves on, so
    // members beyond the last row are passed over.
    for (const auto& [unique, member] : members)
        if (unique != Game()._PlayData->CharUnique && list_ListItem_CastleReward_M.Has(next))
            SetMunpaMember(*list_ListItem_CastleReward_M[next++], *member);
}

// Works out the part of the taxes that a member would get under the present choice. It is a
// fraction and not an amount, so the same share serves both currencies.
ClanShare CastleManageContainer::ShareOf(const MunpaMemberData& member) const {
    const auto& members = Game().dicMunpaMemberData;
    // The master gets one part of one, and the others none of it.
    if (DistributeType == Payee::Master) return {member.mClass == ToInt(MunpaMemberClass::Master) ? 1 : 0, 1};
    if (DistributeType == Payee::EachAlike) return ClanShare::Equal(members.Count());
    // Summed in 64 bits, as many members' contributions together can exceed what one of them
    // holds. With 30, 50 and 20 given this week, the member with 30 is counted as 30 out of 100.
    int64_t givenByAll = 0;
    for (const auto& [unique, each] : members) givenByAll += each->WeeklyContribution;
    return ClanShare::ByContribution(member.WeeklyContribution, givenByAll, members.Count());
}
void CastleManageContainer::SetMunpaMember(ListItem_CastleReward_M& row, const MunpaMemberData& member) {
    const ClanShare share = ShareOf(member);
    ShowPart(&row.Object(), true);
    row.Text_Class->SetText(GameNames::GetMunpaClassStr(member.mClass));
    PlayerLists::ShowPerson({member.name, member.IsThere(), member.uLastLogoutT}, row.Text_Name);
    // The contribution of this week, which decides the share, stands above the total in brackets.
    row.Text_Contribution->SetText(ScoreText(member.WeeklyContribution) + "\n(" + ScoreText(member.contribution) + ")");
    row.Text_ShareOut_Dia->SetText(MoneyText(share.Of(_CastleData->iDistributableTax_Dia), enum_CostType::Gold));
    row.Text_ShareOut_Coin->SetText(MoneyText(share.Of(_CastleData->iDistributableTax_Coin), enum_CostType::Coin));
}

void CastleManageContainer::ClickChangeTaxRate(TaxKind kind) {
    // Captures the castle's number and the kind of rate, not the page, so the answer still reaches
    // the right castle if another one has been chosen meanwhile.
    const auto answered = [castle = _CastleData->iCastleID, kind](int rate) { SetTaxRate(castle, kind, rate); };
    // Both dialogs start from the present rate and get their upper limit from the castle's row in
    // the table, where tribute and trade have separate limits.
    if (kind == Tribute)
        OlderDialog().SetConfirm_Input2(Words("CastleManageContainer.ClickChangeTaxRate.261.81"), answered,
                                        Words("CastleManageContainer.ClickChangeTaxRate.261.131"),
                                        _CastleData->iTaxRate_Tribute, _CastleInfo->iCastle_TaxRate_MaxTribute);
    else
        OlderDialog().SetConfirm_Input2(Words("CastleManageContainer.ClickChangeTaxRate.259.81"), answered,
                                        Words("CastleManageContainer.ClickChangeTaxRate.259.131"),
                                        _CastleData->iTaxRate, _CastleInfo->iCastle_TaxRate_Max);
}
void CastleManageContainer::ClickShareOut() {
    // The castle and the payee are fixed when the question opens, so a later change of the choice
    // on the page doesn't alter what is being confirmed.
    OlderQuestion(Words("CastleManageContainer.ClickShareOut.271.70"),
                  [castle = _CastleData->iCastleID, payee = DistributeType](bool confirm) {
                      if (confirm) ShareOutTaxes(castle, payee);
                  });
}
