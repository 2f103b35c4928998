// The course of a siege until the fight: its schedule, and the answers to requests about it.
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/rules/SiegeRules.h"
#include "game/state/SiegeChange.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/castles/CastlePackets.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/SiegeSchedule.h"
#include "requests/CastleOrders.h"
#include "ui/castles/siege/SiegeAnswers.h"
#include "ui/older/castles/CastleProcess.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void CastlePackets::Castle_ErrorMsg(int code) {
    TellRefusal(code);
}

// The numbers of each kind of castle in SP_CastleSchedules: when it tells a new state, and for news.
struct ScheduledCastle {
    enum_CastleType Type;
    uint32_t OfState, OfNews;
};
static constexpr ScheduledCastle scheduledCastles[]{
    {enum_CastleType::StrongPoint, 0, SiegeNews::OfStrongPoints},
    {enum_CastleType::MainCastle, OlderCastle::Main, SiegeNews::OfCastle},
    {enum_CastleType::WorldCastle, OlderCastle::OfServers, SiegeNews::OfServersCastle},
};
static_assert([] { // or a state could be taken for news
    for (const ScheduledCastle& told : scheduledCastles)
        for (const ScheduledCastle& other : scheduledCastles)
            if (told.OfState == other.OfNews) return false;
    return true;
}());

// Forgets what is known of all castles, since it holds for one siege only.
static void DataClear() {
    GameMain& game = Game();
    game.dic_Castle.Clear();
    game.dic_CastleChallenge.Clear();
    game.dic_MercenaryRecruit.Clear();
    game.dic_Mercenary.Clear();
    game.payOfArmy.Clear();
    game.dic_MercenaryReward.Clear();
    game.payOfBattle.Clear();
    game.dic_CastleUpgradeInfo.Clear();
}

static void SetCastleState(enum_CastleType type, enum_CastleState now, uint32_t warEnd) {
    CastleSiege& siege = Game().castleSieges.Ensure(type);
    const enum_CastleState before = std::exchange(siege.CastleState, now);
    siege.uCastleWarEnd_TimeStamp = warEnd;
    const SiegeChange change{type, before, now, warEnd};
    if (change.IsNextSiege()) DataClear();
    SiegeChange::Told.Fire(change);
    News::Tell(Refresh::Sieges);
    // An army may have taken the player in since he has applied.
    if (before == enum_CastleState::MercenaryRecruit && now == enum_CastleState::WarWait)
        Game().networkMain->GetMercenaryRecruitList(false);
    if (before >= enum_CastleState::MercenaryRecruit) return; // who attacks is known since then
    for (const auto& [index, castle] : Game().dic_Castle)
        if (KindOfCastle(index) == type) AskWhoAttacks(index);
}

void CastlePackets::ReceiveCastleSchedules(const SP_CastleSchedules& packet) {
    const auto kind = static_cast<uint32_t>(ScheduleDetail::Kind.In(packet.uVar));
    for (const ScheduledCastle& castle : scheduledCastles) {
        if (packet.uVar == castle.OfNews) {
            if (const auto process = CastleProcess::Of(castle.Type)) process->CastleBroadCast(packet.uVarT);
        } else if (!packet.IsNews() && kind == castle.OfState) {
            SetCastleState(castle.Type, enum_CastleState{ScheduleDetail::State.In(packet.uVar)}, packet.uVarT);
        }
    }
}

// --- Requests

// Tells the player when he can change the tariff again.
static void TellCoolDown(int end) {
    const int64_t now = Game().GetTImestampNowRealTime();
    const std::string time = TimeLeftText(end - now, TimeForm::InWords);
    GameScreen::Refuse(ReplaceAll(Words("UI.TAXCHANGE.COOLTIME"), "<COOL_TIME>", time));
}

// The server only sends the own character's side at the sign-in, so it's set here. The battle of all servers has other
// sides.
static void TakeSide(int castle, bool attacks) {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    const SiegeRules::Side side = attacks ? SiegeRules::Attackers : SiegeRules::Defenders;
    own->castleteam = castle == OlderCastle::OfServers ? SiegeRules::NoSide : side;
}

static void OrderDone(int action, int castle) {
    CastleOrders::Done.Fire(action, castle);
    if (action == CastleAction::SetTaxes) ToastWords("UI.SIEGE.TARIFF.MSG.1", true);
    if (action == CastleAction::Attack) TakeSide(castle, true);
    if (action == CastleAction::Defend || action == CastleAction::DefendInside) TakeSide(castle, false);
}

static void ArmyOrderDone(int action, int castle, int value) {
    if (action == CastleAction::LeaveArmy || action == CastleAction::DisbandArmy) Game().ForgetArmy(castle);
    if (action == CastleAction::TakeReward) Game().payOfBattle.Ensure(castle).Reward = 0;
    CastleOrders::ArmyDone.Fire(action, castle, value);
}

// These two kinds of requests have result codes of their own; the table of messages uses the same numbers for other
// texts.
static const char* TextOf(SupportRefusal why) {
    switch (why) {
    case SupportRefusal::IsAskedAlready: return "UI.SIEGE.ERROR.MSG.13";
    case SupportRefusal::CantBeAsked: return "UI.SIEGE.ERROR.MSG.14";
    }
    return nullptr;
}
static const char* TextOf(WayRefusal why) {
    switch (why) {
    case WayRefusal::NoWay: return "UI.SIEGE.ERROR.MSG.15";
    case WayRefusal::TooEarly: return "UI.SIEGE.ERROR.MSG.16";
    case WayRefusal::IsThereAlready: return "UI.SIEGE.ERROR.MSG.17";
    case WayRefusal::OnlyFighters: return "UI.SIEGE.ERROR.MSG.18";
    case WayRefusal::Later: return "UI.SIEGE.ERROR.MSG.19";
    }
    return nullptr;
}
static const char* OwnTextOf(int action, int result) {
    if (action == CastleAction::AskForSupport) return TextOf(SupportRefusal{result});
    return CastleAction::IsOnWay(action) ? TextOf(WayRefusal{result}) : nullptr;
}

void CastlePackets::ReceiveCastleProcess(const SP_CastleProcess& packet) {
    const int type = packet._i32Type, result = packet._i32Result;
    if (result == 0) {
        if (CastleAction::IsOfArmy(type)) return ArmyOrderDone(type, packet._i32CastleIndex, packet._i32Value2);
        if (type == CastleAction::RaiseDefender) return DefenderRaised(packet);
        return OrderDone(type, packet._i32CastleIndex);
    }
    if (type == CastleAction::ListAllies || type == CastleAction::ListAlliedMembers) return; // the list stays empty
    if (const char* text = OwnTextOf(type, result)) return TellRefusal(result, text);
    if (type == CastleAction::SetTaxes && packet._i64Value1 > 0)
        return TellCoolDown(static_cast<int>(packet._i64Value1));
    Castle_ErrorMsg(result);
}

void CastlePackets::ReceiveCastleEnter(const SP_CASTLE_ENTER& packet) {
    SiegeAnswers::ShowWayThere(packet._i32Result);
}

void CastlePackets::ReceiveCastleBossInfo(const SP_CASTLE_BOSS_INFO& packet) {
    SiegeAnswers::ShowBosses(packet.bangpaCastleBossInfos);
}

static const Receives<&CastlePackets::ReceiveCastleSchedules, &CastlePackets::ReceiveCastleProcess,
                      &CastlePackets::ReceiveCastleEnter, &CastlePackets::ReceiveCastleBossInfo>
    siegeProgressMessages;

// The defenders whom the owner of a castle improves.
void DefenderRaised(const SP_CastleProcess& packet) {
    const int defender = packet._i32Value2, level = packet._i32Value3;
    if (auto* levels = Game().dic_CastleUpgradeInfo.Find(packet._i32CastleIndex)) levels->Set(defender, level);
    const Ref<CastleUIContainer> window = OlderCastles();
    if (window && IsShown(window->CastleManageContainer->CastleUpgradeObj))
        window->CastleManageContainer->UpgradeDataResult();
}
