/*
 * Carries out a player's part in castle wars against the server and hands back what the server
 * answers. Orders about the older castles go through Ask, which puts up to three values into one
 * common message and waits for the reply. Those about the newer castles have messages of their
 * own, in AskForBattle and MoveToBattle. Going somewhere takes two steps, the server's leave and
 * then EnterMap. What he is told is read from the messages gathered so far, after Settle, so the
 * latest matching one counts, and Hears keeps its own mark in them.
 */
#include "CastleFighter.h"

#include "game/rules/SiegeRules.h"
#include "protocol/PackedDetails.h"
#include "server/castles/BattleHours.h"

// Without an answer the result is -1, so callers that compare it with SUCCESS take silence for a
// refusal.
SP_CastleProcess CastleFighter::Ask(int action, int castle, const Values& values) {
    CP_CastleProcess request;
    request._i32Type = action;
    request._i32CastleIndex = castle;
    request._i64Value1 = values.First;
    request._i32Value2 = values.Second;
    request._i32Value3 = values.Third;
    Send(request);
    return Await<SP_CastleProcess>().value_or(SP_CastleProcess{._i32Result = -1});
}

// --- What masters of clans order

int CastleFighter::Declare(int castle, int64_t coins, int rubies) {
    return Ask(CastleAction::Declare, castle, {.First = coins, .Second = rubies})._i32Result;
}
int CastleFighter::Withdraw() {
    return Ask(CastleAction::Withdraw)._i32Result;
}
// Here the rubies travel in the first value and the coins in the second, the other way round than
// in Declare.
int CastleFighter::RaiseArmy(int coins, int rubies, int castle) {
    return Ask(CastleAction::RaiseArmy, castle, {.First = rubies, .Second = coins})._i32Result;
}
int CastleFighter::DisbandArmy() {
    return Ask(CastleAction::DisbandArmy)._i32Result;
}
bool CastleFighter::HasVolunteers() {
    return Ask(CastleAction::AskForVolunteers)._i32Value2 != 0;
}
int CastleFighter::AnswerVolunteer(uint32_t who, bool isAdmitted, int castle) {
    const int action = isAdmitted ? CastleAction::AdmitVolunteer : CastleAction::RefuseVolunteer;
    return Ask(action, castle, {.Third = who})._i32Result;
}

// --- What owners order, too

int CastleFighter::SetTaxes(int percent) {
    // One number holds three rates, and all three get the same percentage.
    const uint32_t taxes = CastleTax::Packed(percent, percent, percent);
    return Ask(CastleAction::SetTaxes, MainCastle, {.Third = taxes})._i32Result;
}
int CastleFighter::PayToMembers(int castle, int64_t coins) {
    return Ask(CastleAction::PayToMembers, castle, {.First = coins})._i32Result;
}
int CastleFighter::RaiseDefender(int defender) {
    return Ask(CastleAction::RaiseDefender, MainCastle, {.Second = defender})._i32Result;
}
// Stops at the first refusal: the defenders named after it are not ordered, while those before it
// have already been raised.
bool CastleFighter::Raises(std::initializer_list<int> defenders) {
    return std::ranges::all_of(defenders, [this](int defender) { return RaiseDefender(defender) == SUCCESS; });
}
int CastleFighter::AskForSupport(uint32_t clan) {
    return Ask(CastleAction::AskForSupport, MainCastle, {.Second = static_cast<int>(clan)})._i32Result;
}

// --- Who fights for another clan

uint32_t CastleFighter::ArmyOf(Side side) {
    Send(CP_MercenaryRecruitList());
    return Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList[side].uMunpaUnique;
}
int CastleFighter::ApplyTo(uint32_t army, int castle) {
    return Ask(CastleAction::ApplyToArmy, castle, {.Third = army})._i32Result;
}
int CastleFighter::TakeReward(int castle) {
    return Ask(CastleAction::TakeReward, castle)._i32Result;
}

// --- The way there

int CastleFighter::AskToGo(int place) {
    return Ask(CastleAction::Move, MainCastle, {.First = place})._i32Result;
}
// EnterMap comes only after the server's consent; after a refusal he stays where he is.
bool CastleFighter::GoesTo(int place) {
    return AskToGo(place) == SUCCESS && EnterMap();
}
int CastleFighter::AskToFight(int way, int castle) {
    return Ask(way, castle)._i32Result;
}
bool CastleFighter::GoesToFight(int way, int castle) {
    return AskToFight(way, castle) == SUCCESS && EnterMap();
}
SP_DeadInfos CastleFighter::FallsHere() {
    constexpr int HeavenlyGuard = 2068, Guards = 10; // too strong for anybody
    constexpr int LongestMs = 3 * MinuteMs;
    Settle();
    const auto deaths = [this] { return All<SP_DeadInfos>().Count(); };
    // Counted before the monsters are called, so that an earlier death isn't taken for this one.
    const int before = deaths();
    Order(OperatorOrder::CallMonsters, HeavenlyGuard, Guards);
    const bool hasFallen = AwaitThat([&] { return deaths() > before; }, LongestMs);
    // A loss of -1 tells the caller that he outlived the three minutes.
    return hasFallen ? All<SP_DeadInfos>().Last() : SP_DeadInfos{.iLossExp = -1};
}
int CastleFighter::AskToComeBack(int place) {
    return Ask(CastleAction::ComeBack, MainCastle, {.First = place})._i32Result;
}

// --- Fights

static int DamageOf(const SP_Attack& blow) {
    // A blow can have several hits, and each has its extra damage at the same place in a second
    // list. Hits of 100 and 50 with extras of 10 and 0 make 160.
    int damage = 0;
    for (int hit = 0; hit < blow._ui32Damage.Count(); ++hit)
        damage += static_cast<int>(blow._ui32Damage[hit] + blow.ui32ExtraDamage[hit]);
    return damage;
}
int CastleFighter::LifeByAStrikeAt(int npc, Spot from) {
    if (!GoTo(Server::CastleMap, from)) return 0;
    server.Pass(SecondMs); // the pause after his last blow
    const uint32_t id = Nearest(npc);
    const bool isGate = npc == SiegeRules::SouthGate; // nobody can get nearer to this gate
    if (id == 0 || (!isGate && !WalkNear(id))) return 0;
    // Remembers where the new blows begin, so that damage from earlier ones isn't added to the
    // life.
    const int blowsBefore = All<SP_Attack>().Count();
    Strike(id);
    Settle();
    int left = 0, lost = 0; // after the blow, and by it
    // The loop runs to the end because later news replaces earlier news. If 900 are left after a
    // blow of 100, the life before it was 1000.
    for (const SP_UpdateHP_MP_NPC& news : All<SP_UpdateHP_MP_NPC>())
        if (news.uFieldUnique == id) left = news.iCurHP;
    const auto& blows = All<SP_Attack>();
    for (int i = blowsBefore; i < blows.Count(); ++i)
        if (blows[i].dwFieldUnique_Target == id) lost += DamageOf(blows[i]);
    return left + lost;
}
bool CastleFighter::FellsFrom(Spot place, int npc) {
    if (!GoTo(Server::CastleMap, place)) return false;
    const uint32_t id = Nearest(npc);
    // MostBlows ends the loop when the target doesn't fall. Settle at the end of each round lets
    // the next check know of a death by the last blow.
    for (int blows = 0; blows < MostBlows && id != 0 && !IsKnownDead(id); ++blows) {
        Strike(id);
        server.Pass(BlowMs);
        Settle();
    }
    return IsKnownDead(id);
}
bool CastleFighter::FellsTowerOfPoint() {
    return GoTo(Server::CastleMap, BeforeTheInnerGate) && FellsHere(SiegeRules::TowerOfPoint);
}
bool CastleFighter::FellsHere(int npc) {
    return Fells(Nearest(npc));
}

// --- The castles of the newer window

int64_t CastleFighter::DeclareBattle() {
    return AskForBattle(CastleDeclaration::Pay);
}
int64_t CastleFighter::TakeBattleBack() {
    return AskForBattle(CastleDeclaration::TakeBack);
}
// Only a declaration names a price; taking it back sends 0. A missing answer gives -1, just as a
// refusal does.
int64_t CastleFighter::AskForBattle(int32_t type) {
    CP_TAVRIN_CASTLE_DECLARE request;
    request.i32CastleIndex = HomeCastle;
    request.i32DeclareCost = type == CastleDeclaration::Pay ? PriceOfBattle : 0;
    request.i32Type = type;
    Send(request);
    const auto answer = Await<SP_TAVRIN_CASTLE_DECLARE>();
    return answer && answer->i32Result == SUCCESS ? int64_t{answer->i64MunpaCoin} : -1;
}
bool CastleFighter::MoveToBattle(int32_t move, NewerCastle castle) {
    CP_TAVRIN_CASTLE_BATTLEMAP way;
    way.i32CastleIndex = castle;
    way.i32Type = move;
    Send(way);
    return EnterMap();
}
// He has to be in the battle already, as WinsServerCastle sees to, because this only moves him on
// to the keep's side and strikes there.
bool CastleFighter::TakeKeep() {
    constexpr int BesideIt = 3; // the way between towers that ends beside the keep
    GrowUp();
    CP_TAVRIN_CASTLE_BATTLEMAP way;
    way.i32CastleIndex = HomeCastle;
    way.i32Type = BattleMove::ToTower;
    way.i32WarpIndex = BesideIt;
    Send(way);
    if (!EnterMap()) return false;
    server.Pass(SecondMs);
    const bool hasFallen = Fells(Nearest(SiegeRules::HomeKeep));
    server.Pass(SecondMs);
    return hasFallen;
}
bool CastleFighter::WinsServerCastle() {
    if (DeclareBattle() == -1) return false;
    server.Pass(UntilBattleMs);
    // Each step needs the one before it, so he doesn't ask to leave when the keep still stands.
    return MoveToBattle(BattleMove::Enter) && TakeKeep() && MoveToBattle(BattleMove::Leave);
}

// --- What he is told

bool CastleFighter::Hears(Siege_State event, const std::string& clan) {
    Settle();
    const auto& news = All<SP_CASTLE_UICON>();
    // Looks only at what came since the last call: with 5 messages heard and 7 there, at the last
    // two. An empty clan name fits every clan.
    const bool isTold = std::ranges::any_of(news.begin() + heard, news.end(), [&](const SP_CASTLE_UICON& one) {
        return one.iCastleType == ToInt(event) && (clan.empty() || one._strGuildName.Text() == clan);
    });
    // Moves past all news, also that of other events. Two events that arrive together can't be
    // found by two calls in a row.
    heard = news.Count();
    return isTold;
}
uint32_t CastleFighter::SecondsToWar() {
    Send(CP_CastleInfo());
    return LastOf(MainCastle)._ui32RemainBattleSecond;
}
// The last schedule for this type counts; None means that none has come.
enum_CastleState CastleFighter::PhaseOfCastle(enum_CastleType type) {
    Settle();
    auto now = enum_CastleState::None;
    for (const SP_CastleSchedules& news : All<SP_CastleSchedules>())
        if (ScheduleDetail::Kind.In(news.uVar) == ToInt(type))
            now = enum_CastleState{ScheduleDetail::State.In(news.uVar)};
    return now;
}
void CastleFighter::AwaitWar(int castle) {
    constexpr int Later = Server::BattleHours::PointsAfterWar; // the battles for strong points lie between the wars
    int left = static_cast<int>(SecondsToWar());
    // The points' battle is taken to lie as long before the next war as after it. If Later were
    // 900, then 1200 seconds to the war would give 300, and 400 would give 1300.
    if (castle != MainCastle) left += left > Later ? -Later : Later;
    // One second more, so that the wait ends after the beginning and not right on it.
    server.Pass((left + 1) * 1000);
}
uint32_t CastleFighter::OwnerOfCastle() {
    Send(CP_CastleInfo());
    return LastOwnerOf(MainCastle);
}
// Sends no question, unlike OwnerOfCastle, so the answer is as old as the last news about that
// castle.
uint32_t CastleFighter::LastOwnerOf(int castle) {
    return LastOf(castle)._ui32GuildUnique;
}
int64_t CastleFighter::TaxesOf(int castle) {
    Send(CP_CastleInfo());
    return LastOf(castle)._iWinRewardMoney;
}
int CastleFighter::DefencesOf(int castle) {
    Send(CP_CastleInfo());
    return LastOf(castle)._iContinueConquer;
}
// Settle comes first so that the answer to a question just sent is among the news. Without any
// news of the castle, the result is a fresh CastleInfo_2914kM.
CastleInfo_2914kM CastleFighter::LastOf(int castle) {
    Settle();
    CastleInfo_2914kM last;
    for (const SP_CastleInfo& news : All<SP_CastleInfo>())
        if (news._CastleInfo._iCastleIndex == castle) last = news._CastleInfo;
    return last;
}
