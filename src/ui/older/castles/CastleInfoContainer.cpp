/*
 * Shows one castle with its owner, taxes, rewards, the phase of its siege and the clans that have
 * declared war, and lets a clan's master declare war or withdraw. Open stores the castle in
 * CastleID and _CastleData, on which the other methods rely. The challengers are shown at once if
 * they are fresh; otherwise they are asked for, and ChallengeMunpaDataResult fills the rows later.
 * The countdown runs apart from this and is restarted by news of a siege. A press on the button
 * passes the checks of ClickChallenge and then a dialog before an order is sent.
 */
#include "ui/older/castles/CastleInfoContainer.h"

#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/state/SiegeChange.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/ChallengePoints.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/SiegeSchedule.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/castles/CastleOwner.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/social/PlayerLists.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_CastleChallenge, Component,
          FIELDS(Text_Rank, Text_NoMunpa, Text_MunpaName, Text_MunpaMaster, Text_Point, Image_MunpaMark,
                 Image_Selected),
          ACTIONS(ClickListItem))
COMPONENT(CastleInfoContainer, Component,
          FIELDS(CastleInfoObj, ListItem_Gain2, Text_CastleName, Text_DefenseSucCnt, Text_MunpaName,
                 Text_MunpaMasterName, Image_MunpaMark, Text_TaxtRate_Title, Text_TaxtRate_Tribute_Title, Text_TaxtRate,
                 Text_TaxtRate_Tribute, Text_AccumTax_Dia, Text_AccumTax_Coin, Text_DefenseSucCnt_Dia,
                 Text_DefenseSucCnt_Coin, Text_DecisionTime, Button_Type1_Challenge, Text_Challenge,
                 ListItem_CastleChallenge_My, list_ListItem_CastleChallenge),
          ACTIONS(ClickChallenge))

using Type = enum_CastleType;

namespace {
// Counted from the answer: if it comes at second 100, opening the castle again up to second 120
// uses the known list, and after that asks anew.
constexpr float InfoIsFresh = 20; // seconds until the challengers are asked for again

std::string DefencesText(int defences) { // how often the owner has held the castle; negative without an owner
    if (defences < 0) return Words("CastleInfoContainer.Open.114.39");
    if (defences == 0) return Words("CastleInfoContainer.Open.116.39");
    return Words("CastleInfoContainer.Open.118.39") + std::to_string(defences) +
           Words("CastleInfoContainer.Open.118.84");
}
// Both the button and the text of the player's empty row depend on this, so they agree on when
// declaring is possible.
bool CanDeclareAt(int castle) { // clans can declare war now, or take that back
    return SiegeOf(KindOfCastle(castle)) == enum_CastleState::ChallengeRequest;
}
// What the button for declaring war says between sieges.
const char* CaptionInPeace(Type type) {
    switch (type) {
    case Type::MainCastle: return "CastleInfoContainer.Open.183.39";
    case Type::WorldCastle: return "CastleInfoContainer.Open.201.39";
    // Strong points get this caption, and so would a type without a case of its own, so a key is
    // returned whatever the type.
    default: return "CastleInfoContainer.Open.219.39";
    }
}
} // namespace

// --- The castle

void CastleInfoContainer::Open(int castleID) {
    GameMain& game = Game();
    CastleID = castleID;
    // The panel shares ownership of the record, so it stays valid here even if dic_Castle lets go
    // of it. It is null if the castle isn't known.
    _CastleData = game.dic_Castle.Get(castleID);
    const _TextData_CastleInfo* row = CastleRowOf(castleID);
    // Without the record or the table's row the panel is hidden and nothing more is done.
    // ShowOwner uses both without a check, so this test must stay ahead of it.
    ShowPart(CastleInfoObj, _CastleData && row);
    if (!_CastleData || !row) return;
    const class_CastleInfo& castle = *_CastleData;
    Text_CastleName->SetText(CastleUIContainer::GetCastleName(castleID));

    const Type type{row->iCastle_Type};
    const bool isWorld = type == Type::WorldCastle;
    ShowPart(ListItem_Gain2, !isWorld);
    // The same two lines serve all castles; for the castle of all servers they carry other titles.
    Text_TaxtRate_Title->SetText(
        Words(isWorld ? "CastleInfoContainer.Open.103.40" : "CastleInfoContainer.Open.109.40"));
    Text_TaxtRate_Tribute_Title->SetText(
        Words(isWorld ? "CastleInfoContainer.Open.104.48" : "CastleInfoContainer.Open.110.48"));
    Text_DefenseSucCnt->SetText(DefencesText(castle.iDefenseSucCnt));
    Text_TaxtRate->SetText(TaxText(castle.iTaxRate));
    ShowTaxes();
    ShowOwner();
    // Started before the branches below, so that the time is shown in peace and while the
    // challengers are still awaited, too.
    TimeProgress();

    // Between sieges nobody can declare war, so the challengers aren't asked for: the rows are
    // emptied and the button is locked with a caption for this type of castle.
    if (SiegeOf(type) == enum_CastleState::Peace) {
        Text_Challenge->SetText(Words(CaptionInPeace(type)));
        SetUsable(Button_Type1_Challenge, false);
        return ChallengeListInit();
    }
    // The time is kept in the castle's record and not in the panel, so moving between castles
    // doesn't make one list look as fresh as another. A fresh time alone isn't enough; the list
    // must be there as well.
    if (Known() && castle.fChallengeDataCheckTime >= Clock::RealTime()) return SetChallengeList();
    game.networkMain->GetCastleChallengeInfo(castleID);
}

void CastleInfoContainer::Hide() {
    // The castle stays stored while the panel is hidden, which is why FollowSiege also asks
    // whether the panel can be seen.
    ShowPart(CastleInfoObj, false);
}
void CastleInfoContainer::ShowTaxes() {
    // Can be called from outside before Open has found a castle.
    if (!_CastleData) return;
    Text_AccumTax_Dia->SetText(MoneyText(_CastleData->iAccumTax_Dia, enum_CostType::Gold));
    Text_AccumTax_Coin->SetText(MoneyText(_CastleData->iAccumTax_Coin, enum_CostType::Coin));
}
// Needs _CastleData and the table's row for CastleID; Open has checked both before it calls this.
void CastleInfoContainer::ShowOwner() {
    const class_CastleInfo& castle = *_CastleData;
    const _TextData_CastleInfo& row = *CastleRowOf(CastleID);
    const Type type{row.iCastle_Type};
    const bool isHeld = HasOwner(castle);
    ShowCastleOwner(castle, Text_MunpaName, Image_MunpaMark);
    Text_MunpaMasterName->SetText(isHeld ? MasterText(castle.m_MunpaSimpleInfo.strMasterName) : NoneText);
    // The castle of all servers shows its tribute even without an owner, the main castle just
    // while it is held, and strong points show none.
    const bool hasTribute = type == Type::WorldCastle || (isHeld && type == Type::MainCastle);
    Text_TaxtRate_Tribute->SetText(hasTribute ? TaxText(castle.iTaxRate_Tribute) : NoneText);
    // Gives the reward for the next defence in a row. The number of that defence is the index,
    // held at 3: after 0 defences it is 1, after 2 it is 3, and after 7 it is still 3. Without an
    // owner, or if the table has no such entry, the text for nothing is shown.
    const auto reward = [&](const List<int>& rewards, enum_CostType currency) {
        constexpr int LastThatBringsMore = 3;
        const int next = std::min(castle.iDefenseSucCnt + 1, LastThatBringsMore);
        return isHeld && rewards.Has(next) ? MoneyText(rewards[next], currency) : NoneText;
    };
    Text_DefenseSucCnt_Dia->SetText(reward(row.iCastle_DefSucReward_Dia, enum_CostType::Gold));
    Text_DefenseSucCnt_Coin->SetText(reward(row.iCastle_DefSucReward_Coin, enum_CostType::Coin));
}

// --- The clans that have declared war

const CastleInfoContainer::Challengers* CastleInfoContainer::Known() const {
    return Game().dic_CastleChallenge.Find(CastleID);
}
void CastleInfoContainer::ChallengeMunpaDataResult() {
    // The answer can arrive when no castle is chosen; then there is no record to mark as fresh and
    // no list to fill.
    if (!_CastleData) return;
    _CastleData->fChallengeDataCheckTime = Clock::RealTime() + InfoIsFresh;
    SetChallengeList();
}

// Empties the player's own row and hides the rows of the others. It is the whole display in peace
// and the clean start for SetChallengeList.
void CastleInfoContainer::ChallengeListInit() {
    ListItem_CastleChallenge_My->Set(nullptr, 0, false);
    // The first reason that fits is shown: the own clan holds the castle, it could declare war now
    // but hasn't, or this isn't the time for it.
    const char* whyEmpty = _CastleData && IsOwnCastle(*_CastleData) ? "UI.CASTLE.OWN_DEFENDS"
                           : CanDeclareAt(CastleID)                 ? "UI.CASTLE.OWN_HAS_NOT_DECLARED"
                                                                    : "UI.CASTLE.OWN_NOT_NOW";
    ListItem_CastleChallenge_My->Text_NoMunpa->SetText(Words(whyEmpty));
    for (const Ref<ListItem_CastleChallenge>& row : list_ListItem_CastleChallenge) ShowPart(row, false);
}
void CastleInfoContainer::SetChallengeList() {
    // Clearing first removes clans that have withdrawn since the last time, as the loop below
    // touches just the rows of clans that are still there.
    ChallengeListInit();
    const Challengers* clans = Known();
    if (!clans || !_CastleData) return;
    const uint32_t own = OwnClanUnique();
    // 0 stands for a player without a clan, who isn't looked up. A clan that has declared war
    // appears twice: in the player's own row and at its rank in the list.
    const auto mine = own != 0 ? clans->Get(own) : nullptr;
    if (mine) ListItem_CastleChallenge_My->Set(mine.get(), GetChallengePoint(own), TakesPart(*_CastleData, own));
    Text_Challenge->SetText(mine ? Words("CastleInfoContainer.SetChallengeList.287.35")
                                 : Words("CastleInfoContainer.SetChallengeList.311.35"));
    // The button has two uses: golden to declare war, red to take it back. Outside the time for
    // declaring it stays visible but locked.
    SetUsable(Button_Type1_Challenge, CanDeclareAt(CastleID), mine ? ButtonPicture::Red : ButtonPicture::Golden);
    for (const auto& [unique, clan] : *clans) {
        // Ranks start at 1 and rows at 0, so rank 1 goes to row 0. A clan whose rank has no row is
        // left out.
        const int place = clan->iRank - 1;
        if (!list_ListItem_CastleChallenge.Has(place)) continue;
        list_ListItem_CastleChallenge[place]->Set(clan.get(), GetChallengePoint(unique),
                                                  TakesPart(*_CastleData, unique));
        ShowPart(list_ListItem_CastleChallenge[place], true);
    }
}

// Adds up the points of a clan for the castle that is shown. Rows and the dialog with the details
// both take the sum from here, so they show the same number.
int CastleInfoContainer::GetChallengePoint(uint32_t unique) const {
    const Challengers* clans = Known();
    const auto clan = clans ? clans->Get(unique) : nullptr;
    return clan ? ChallengePoints::Of(*clan, CastleID).Sum() : 0;
}

void CastleInfoContainer::OpenPointInfo(uint32_t unique) {
    LargerOlderDialog().SetConfirm_CastleChallengeInfo(CastleID, unique, GetChallengePoint(unique));
}

// Fills or empties a row. With null, the texts are cleared, Text_NoMunpa takes the place of the
// clan's name, and uMUnique becomes 0, which makes ClickListItem ignore presses.
void ListItem_CastleChallenge::Set(const class_CastleChallengeInfo* data, int points, bool isMarked) {
    const class_MunpaSimpleInfo* clan = data ? &data->m_MunpaSimpleInfo : nullptr;
    uMUnique = clan ? clan->uMUnique : 0;
    // Cleared first, because the place is written just for a row with a clan; otherwise an emptied
    // row would keep its old rank.
    Text_Rank->SetText("");
    if (data) PlayerLists::ShowPlace(Text_Rank, data->iRank);
    Text_Point->SetText(data ? ReplaceAll(Words("UI.WORLDBANGPA.SCORE"), "<NUM>", ScoreText(points)) : "");
    Text_MunpaName->SetText(clan ? ClanText(clan->strName) : "");
    Text_MunpaMaster->SetText(clan ? MasterText(clan->strMasterName) : "");
    ShowPart(Text_MunpaName, clan != nullptr);
    ShowPart(Text_NoMunpa, clan == nullptr);
    PlayerLists::ShowClanMark(Image_MunpaMark, clan ? clan->iMarkIDX : 0);
    ShowPart(Image_Selected, isMarked);
}
void ListItem_CastleChallenge::ClickListItem() {
    if (uMUnique != 0) OlderCastles()->CastleInfoContainer->OpenPointInfo(uMUnique);
}

// --- Declaring war

static void AskToWithdraw(int castle) {
    ConfirmManager& dialog = OlderDialog();
    dialog.SetConfirm(
        enum_BtnType::TwoBtn, Words("CastleInfoContainer.ClickChallenge.459.74"),
        [castle](bool confirm) {
            if (confirm) CastleOrders::Withdraw(castle);
        },
        UsualWords, Words("UI.CASTLE.DECLAR_CANCEL.TITLE"));
    dialog.NameCancel(Words("UI.Confirm.Close"));
}
static void AskToDeclare(int castle) {
    ConfirmManager& dialog = OlderDialog();
    // The dialog answers with dia before coin, while the order takes coin before dia. Both are
    // plain numbers, so the compiler wouldn't notice if they were swapped.
    dialog.SetConfirm_CostInput([castle](int dia, int coin) { CastleOrders::Declare(castle, coin, dia); }, UsualWords);
    dialog.AddInputNote(ReplaceAll(Words("UI.CASTLE.DECLARE.LEAST"), "<COINS>",
                                   MoneyText(CastleAction::LeastPaid, enum_CostType::Coin)));
}
// Checks a press step by step and ends in one of two dialogs. A wrong castle or phase just goes to
// the log, while reasons that concern the player are shown as a message.
void CastleInfoContainer::ClickChallenge() {
    if (CastleID < OlderCastle::Main || CastleID > OlderCastle::OfServers)
        return Log::Error("ClickChallenge : invalid CastleID :{}", CastleID);
    const enum_CastleState state = SiegeOf(KindOfCastle(CastleID));
    // The phase is asked for again here, as it can have changed since the button was last drawn.
    if (state != enum_CastleState::ChallengeRequest)
        return Log::Error("ClickChallenge (CastleProcess.CastleState is not ChallengeRequest): {}", ToInt(state));
    if (!IsClanMaster()) return ToastWords("CastleInfoContainer.ClickChallenge.452.73");
    // A clan that has already declared war is asked whether to withdraw, so it can't reach the
    // dialog for declaring a second time.
    if (const Challengers* clans = Known(); clans && clans->Contains(OwnClanUnique())) return AskToWithdraw(CastleID);
    // A castle without an owner skips these tests. Otherwise neither the owner itself nor an ally
    // of the owner may declare war on it.
    if (_CastleData && HasOwner(*_CastleData)) {
        if (IsOwnCastle(*_CastleData)) return ToastWords("CastleInfoContainer.ClickChallenge.467.77");
        if (StandingOfClan(_CastleData->m_MunpaSimpleInfo.uMUnique) == ClanStanding::Ally)
            return ToastWords("CastleInfoContainer.ClickChallenge.472.77");
    }
    AskToDeclare(CastleID);
}

// --- The phases of a siege, counted from its end

void CastleInfoContainer::TimeProgress() {
    const uint32_t end = SiegeEndOf(KindOfCastle(CastleID));
    // An end of 0 starts no new countdown, so the old one has to be stopped here, or it would go
    // on writing over the text.
    remaining.Stop();
    if (end == 0)
        SetRemainTime(0);
    else
        remaining.Start(*this, end, [this](int64_t left) { SetRemainTime(left); });
}
// Initialising this constant registers the listener once, at the start of the program. The
// listener therefore looks up the window anew for each change and does nothing while it is closed.
static const int timesFollowSieges = SiegeChange::Told.Add([](const SiegeChange&) {
    const Ref<CastleUIContainer> window = OlderCastles();
    const Ref<CastleInfoContainer> panel = IsShown(window) ? window->CastleInfoContainer : nullptr;
    if (panel) panel->FollowSiege();
});
void CastleInfoContainer::FollowSiege() {
    if (_CastleData && IsShown(CastleInfoObj)) TimeProgress();
}

// Turns the seconds until the end of the siege into the name of the phase and the time left in it.
// 0 stands for no siege as well as for one that has just ended, and gets a text of its own.
void CastleInfoContainer::SetRemainTime(int64_t uRemainSec) {
    if (uRemainSec == 0) return Text_DecisionTime->SetText(Words("CastleInfoContainer.SetRemainTime.519.38"));
    struct Phase {
        int64_t Until; // seconds before the end of the siege
        const char* Key;
    };
    // Must run from the largest Until to the smallest, since the search takes the first one that
    // the remaining time reaches. The last entry, 0, matches whatever is left, so for a time that
    // isn't negative the search finds a phase.
    static constexpr Phase phases[]{{SiegeHours::DeclaringBegins, "CastleInfoContainer.SetRemainTime.555.23"},
                                    {SiegeHours::DeclaringEnds, "CastleInfoContainer.SetRemainTime.550.23"},
                                    {SiegeHours::RecruitingBegins, "CastleInfoContainer.SetRemainTime.545.23"},
                                    {SiegeHours::RecruitingEnds, "CastleInfoContainer.SetRemainTime.540.23"},
                                    {SiegeHours::BattleBegins, "CastleInfoContainer.SetRemainTime.535.23"},
                                    {0, "CastleInfoContainer.SetRemainTime.530.23"}};
    const Phase& phase = *std::ranges::find_if(phases, [&](const Phase& one) { return uRemainSec >= one.Until; });
    // If one phase ended 100 seconds before the end of the siege and the next 80 seconds before
    // it, 90 remaining seconds would pick the second and leave 10.
    const int64_t left = uRemainSec - phase.Until;
    CountDown::Write(Text_DecisionTime, left, ReplaceAll(Words(phase.Key), "#", TimeLeftText(left, TimeForm::InWords)));
}
