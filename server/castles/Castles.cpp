// The castles of the newer castle window: declarations, and what a castle brings. The other clans are invented.
#include "server/castles/Castles.h"
#include "protocol/Castles.h"
#include "protocol/Limits.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Castles.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/HeldCastles.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"

namespace Server::Castles {

namespace {
constexpr int Declarations = 5; // how many declarations a clan can pay for at once

int TimesHeld(int castle) { // how often in a row the invented owner has held it
    return castle == HomeCastle ? 3 : 2;
}

// A castle with its invented owner.
template <typename Info>
Info Held(int index, const Invented::Clan& owner, uint32_t start) {
    // Names the invented owner first. Where the player's clan holds the castle, FillOwner writes
    // over these fields later, so it has to run after this.
    Info castle;
    castle.ui32BattleStartTimeStmap = start;
    castle.stSaveData._i32CastleIndex = index;
    castle.stSaveData._ui32OwnerClanunique = NumberOf(owner.Banner);
    castle.stSaveData.stClanSimbol = MarkOfInvented(owner.Name);
    castle.stSaveData._wcOwnerClanName = owner.Name;
    castle.stSaveData._wcOwnerCharName = owner.Master;
    castle.stSaveData._i32RelayCount = TimesHeld(index);
    return castle;
}

// The phase as clients are told it: the record of each castle has an enumeration of its own.
CASTLE_TIME_STATE ToldAs(CoursePhase phase, const SP_TAVRIN_CASTLE_INFO&) {
    using enum CASTLE_TIME_STATE;
    // Open is told through the default. Over is still told as a battle, because this enumeration
    // is given no value of its own for a battle that waits to be settled.
    switch (phase) {
    case CoursePhase::Closed: return CTS_DECLARE_END;
    case CoursePhase::Battle:
    case CoursePhase::Over: return CTS_BATTLE;
    default: return CTS_DECLARE_START;
    }
}
WORLD_CASTLE_TIME_STATE ToldAs(CoursePhase phase, const SP_WORLD_TAVRIN_CASTLE_INFO&) {
    using enum WORLD_CASTLE_TIME_STATE;
    // Unlike the home castle, the capital tells Joining apart from Open: in Open a master can
    // still set the terms of his army, in Joining others can only join one.
    switch (phase) {
    case CoursePhase::Joining: return WORLD_CTS_ARMY_JOIN_START;
    case CoursePhase::Closed: return WORLD_CTS_ARMY_JOIN_END;
    case CoursePhase::Battle:
    case CoursePhase::Over: return WORLD_BATTLE_START;
    default: return WORLD_CTS_ARMY_SETTING_START;
    }
}
template <typename Info>
Info Castle(int index, const Course& course, const Invented::Clan& owner) {
    Info castle = Held<Info>(index, owner, course.Start);
    castle.ui32BattleEndTimeStmap = course.End();
    // The record is passed only so that its type picks the right ToldAs; its contents aren't read
    // there.
    castle.stSaveData._eState = static_cast<int>(ToldAs(course.Phase, castle));
    return castle;
}
} // namespace

// Moves what the old master has kept for the clan to the new one. These records hang on a hero and
// not on the clan, so anything left out here would stay behind with the old master. When there is
// no new one, the coins paid for a declaration go back to the clan.
static const EachNewMaster castlesPassOn([](GameServer&, Hero& from, Clan& clan, Hero* to) {
    const Declaration declared = HandOver<Declaration>(from, to);
    if (!to) clan.Give({.Coins = declared.Paid});
    HandOver<CapitalArmy>(from, to);
    from.Of<CapitalService>().AppliedAt = 0; // from the time before he led the clan
    PassOnDungeons(from, to);
    HandOver<CastleWorks>(from, to);
});
// Clears the hero's own records. For a common member the clan loses nothing by it, since its
// payment and castles are in the master's Declaration. Called for a master, it would wipe those as
// well.
void EndMembership(Hero& hero) {
    hero.Of<Declaration>() = {};
    hero.Of<CapitalService>() = {};
}
// One Declaration counts for the whole clan, the master's. A change made through this reference is
// seen by every member who asks in this way.
Declaration& DeclarationOf(const GameServer& server, Hero& hero) {
    return MasterOf(server, hero).Of<Declaration>();
}
// Reads the hero's own Declaration and not the master's, so each member has a result of his own.
EndedBattle& LastBattleOf(Hero& hero) {
    return hero.Of<Declaration>().Ended;
}
bool HoldsCastle(const GameServer& server, Hero& hero, int castle) {
    return hero.OwnClan && DeclarationOf(server, hero).Of(castle).IsHeld();
}

bool IsOfInventedClan(const Hero& hero) {
    return hero.OwnClan && InventedClan(BannerOf(hero));
}
// A player's clan can bear the banner of the invented owner. Other lords then take the owner's
// place, or the clan would fight against itself.
const Invented::Clan& LordsInBattle(const Hero& hero) {
    return BannerOf(hero) == Invented::OwnerOfCastle.Banner ? OtherLords : Invented::OwnerOfCastle;
}
// Differs from the usual owner only for a clan with the owner's banner that has lost its last
// battle: the castle then belongs to the lords who beat it. If the clan holds the castle,
// FillOwner replaces the name anyway.
const Invented::Clan& LordsAfterBattle(const GameServer& server, Hero& hero) {
    const bool hasLost = DeclarationOf(server, hero).Of(HomeCastle).Last == Holding::Outcome::Lost;
    return hasLost ? LordsInBattle(hero) : Invented::OwnerOfCastle;
}

// Fills in the owner, taxes and money of a castle. Two kinds of records have these fields.
template <typename Info>
static void FillOwner(const GameServer& server, Info& castle, Hero& hero) {
    // The castle's index must be set already, since it picks the holding. Taxes and balances are
    // filled in even when the clan doesn't hold the castle.
    const Holding& held = DeclarationOf(server, hero).Of(castle.stSaveData._i32CastleIndex);
    castle.i32CastleDiaTariff = held.Taxes[TariffMoney::Gold];
    castle.i32CastleYepjeonTariff = held.Taxes[TariffMoney::Coins];
    castle.i64CastleDiaBalance = held.Balance[TariffMoney::Gold];
    castle.i64CastleYepjeonBalance = held.Balance[TariffMoney::Coins];
    // Without a clan that holds the castle, the invented owner from Held stays in the record.
    if (!held.IsHeld() || !hero.OwnClan) return;
    castle.stSaveData._ui32OwnerClanunique = hero.OwnClan->Unique;
    castle.stSaveData.stClanSimbol = hero.OwnClan->Mark;
    castle.stSaveData._wcOwnerClanName = hero.OwnClan->Name;
    castle.stSaveData._wcOwnerCharName = hero.OwnClan->Master().Name;
    castle.stSaveData._i32RelayCount = held.Times;
}

static int StandingAs(RoleAtCapital role) {
    switch (role) {
    case RoleAtCapital::Applied: return ArmyStanding::HasApplied;
    case RoleAtCapital::Volunteer: return ArmyStanding::HasJoined;
    case RoleAtCapital::Follower: return ArmyStanding::IsOfItsClan;
    case RoleAtCapital::Master: return ArmyStanding::RaisesArmy;
    default: return ArmyStanding::CanJoin;
    }
}
static SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO ArmiesFor(const GameServer& server, Hero& hero) {
    SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO armies;
    int place = 0;
    for (const ArmyOfServer& other : Armies) {
        auto& army = armies.stWorldSettingInfoList[place++];
        army._i32MunpaCnt = other.Fighters;
        army._i32ArmyCnt = other.Volunteers;
        army._i32CombatPower = other.LeastPower;
        army._i32DistributionTax = other.Percent;
        army._wCharName = other.Leader.Master;
        army._wCharMunpaName = other.Leader.Name;
    }
    const RoleAtCapital role = RoleOf(server, hero);
    armies.i32UserType = StandingAs(role);
    const CapitalArmy& ofClan = ArmyOfClan(server, hero);
    // A volunteer or an outsider gets only his standing, not this entry. It also needs terms that
    // have been set: RaisedAt is 0 until then. Written after the loop, it takes precedence in its
    // slot.
    if (FightsForClan(role) && ofClan.RaisedAt != 0) {
        auto& own = armies.stWorldSettingInfoList[armies.i32ServerNum];
        own._i32CombatPower = ofClan.Power;
        own._i32DistributionTax = ofClan.Percent;
        own._wCharName = hero.OwnClan->Master().Name;
        own._wCharMunpaName = hero.OwnClan->Name;
    }
    return armies;
}
void TellCastles(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_INFO&) {
    Hero& hero = *session.Playing->Self;
    const Course ofHome = CourseOf(server, hero, HomeCastle), ofCapital = CourseOf(server, hero, CastleOfServers);
    auto home = Castle<SP_TAVRIN_CASTLE_INFO>(HomeCastle, ofHome, LordsAfterBattle(server, hero));
    FillOwner(server, home, hero);
    auto capital = Castle<SP_WORLD_TAVRIN_CASTLE_INFO>(CastleOfServers, ofCapital, Invented::OwnerOfCapital);
    FillOwner(server, capital, hero);
    // Remembers which battle for the capital this player was told of.
    hero.Of<ToldCapital>().Start = ofCapital.Start;
    // The main screen leads to the castle that it was told of last, so the nearer battle comes last.
    const bool isHomeNearer = ofHome.Start < ofCapital.Start;
    // With home starting at 1000 and the capital at 4000, the capital is sent first and home last.
    // When both start at the same time, the capital comes last.
    if (!isHomeNearer) session.Send(home);
    session.Send(capital);
    if (isHomeNearer) session.Send(home);
    session.Send(ArmiesFor(server, hero));
}

namespace {
void TellAttackers(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_DECLARE_LIST&) {
    SP_TAVRIN_CASTLE_DECLARE_LIST answer;
    Hero& hero = *session.Playing->Self;
    const Declaration& declared = DeclarationOf(server, hero);
    // Paid is the sign of a declaration: 0 means that there is none, and the first entry then
    // stays empty.
    const bool attacks = hero.OwnClan && declared.Paid != 0;
    if (attacks) {
        answer.stDeclareInfo[0]._ui32Clanunique = hero.OwnClan->Unique;
        answer.stDeclareInfo[0]._i64DeclareCost = declared.Paid;
        answer.stDeclareInfo[0]._wcClanName = hero.OwnClan->Name;
        answer.stDeclareInfo[0]._wcMasterName = hero.OwnClan->Master().Name;
    }
    constexpr int64_t MostPaid = 30'000'000;
    int place = 0; // the first one is for the player's own clan
    for (const Invented::Clan& clan : Invented::Clans) {
        // The owner defends the castle and so can't be among the attackers. Skipping him before
        // the place moves on leaves no gap in the list.
        if (clan.Banner == Invented::OwnerOfCastle.Banner) continue;
        auto& entry = answer.stDeclareInfo[++place];
        entry._ui32Clanunique = NumberOf(clan.Banner);
        // The invented payments fall with the place: 30,000,000, then 15,000,000, then 10,000,000.
        entry._i64DeclareCost = MostPaid / place;
        entry._wcClanName = clan.Name;
        entry._wcMasterName = clan.Master;
    }
    // The player's own clan comes again at the end of the list, since it has paid the least.
    if (attacks) answer.stDeclareInfo[1 + Invented::Attackers] = answer.stDeclareInfo[0];
    session.Send(answer);
}
// 0 means that the table has no such castle. Callers have to deal with it before they divide by
// the price.
int64_t PriceOfOne(const GameServer& server, int castle) {
    const Table::Row* row = server.world.ClientTable("CastleInfo").Find({{"index", castle}});
    return row ? row->Int("coins of one declaration") : 0;
}
void TellDeclaration(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_DECLARE_UI&) {
    // At least 1, so that a missing price doesn't lead to a division by zero below.
    const int64_t price = std::max<int64_t>(PriceOfOne(server, HomeCastle), 1);
    const int64_t paid = DeclarationOf(server, *session.Playing->Self).Paid;
    SP_TAVRIN_CASTLE_DECLARE_UI answer;
    // Tells how many are left, not how many were made: at a price of 100 with 300 paid, 5 - 3 = 2.
    answer.i32CurretDeclareCnt = Declarations - static_cast<int>(paid / price);
    answer.i32MaxDeclareCnt = Declarations;
    session.Send(answer);
}

// Orders of the master. Each returns why it can't be done, or SUCCESS.
int AddToDeclaration(const GameServer& server, Hero& hero, int64_t coins, int64_t priceOfOne) {
    if (hero.OwnClan->Level < Limits::ClanLevelToDeclare) return ENUM_ALL_ERROR_MUNPA_ERROR_LEVEL;
    Declaration& declared = DeclarationOf(server, hero);
    // Only whole declarations can be bought, and priceOfOne must be above 0, which Declare sees
    // to. At a price of 100 with 300 already paid, 200 more is accepted, since 500 is just the
    // most; 250 isn't whole, and 300 would be too much.
    const bool areWhole = coins > 0 && coins % priceOfOne == 0;
    if (!areWhole || declared.Paid + coins > Declarations * priceOfOne) return ENUM_ALL_ERROR_FAILED;
    if (!PayByClan(server, hero, {.Coins = coins})) return ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    // Only the first payment sets the time, so paying more later doesn't put off the battle, which
    // CourseOfHome counts from here. This has to come before Paid grows.
    if (declared.Paid == 0) declared.DeclaredAt = server.Clock();
    declared.Paid += coins;
    return SUCCESS;
}
int TakeDeclarationBack(const GameServer& server, Hero& hero) { // takes back everything that was paid
    // Emptied before the coins are returned, so the same payment can't come back twice. With Paid
    // at 0, CourseOfHome falls back to the evening battle.
    const int64_t paid = std::exchange(DeclarationOf(server, hero).Paid, 0);
    if (paid == 0) return ENUM_ALL_ERROR_FAILED;
    PayIntoClan(server, *hero.OwnClan, {.Coins = paid});
    return SUCCESS;
}
void Declare(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_DECLARE& request) {
    Hero& hero = *session.Playing->Self;
    const int64_t price = PriceOfOne(server, request.i32CastleIndex);
    const bool isOpen = CourseOf(server, hero, HomeCastle).Phase == CoursePhase::Open;
    SP_TAVRIN_CASTLE_DECLARE answer;
    // The phase is Closed in the last ten seconds before a battle, so by then the master can
    // neither pay nor take anything back. The price is checked here because AddToDeclaration
    // divides by it.
    if (!hero.LeadsClan() || !isOpen || price <= 0)
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    else if (request.i32Type == CastleDeclaration::TakeBack)
        answer.i32Result = TakeDeclarationBack(server, hero);
    else
        answer.i32Result = AddToDeclaration(server, hero, request.i32DeclareCost, price);
    // A refusal has changed nothing, so nobody else needs to be told.
    if (answer.i32Result != SUCCESS) return session.Send(answer);
    answer.i64MunpaCoin = hero.OwnClan->Coins;
    session.Send(answer);
    for (Session* each : MembersThere(server, *hero.OwnClan)) // the time of the battle has changed for all members
        TellCastles(server, *each);
    TellAttackers(server, session, {}); // the window shows the new list
}

// --- What the castle brings

// Tells what a castle has brought its clan, and what the clan takes there.
template <typename Info>
void TellHeld(GameServer& server, Session& session, int castle, const Invented::Clan& owner) {
    Hero& hero = *session.Playing->Self;
    // Uses Held and not Castle, so neither the phase nor the end of the battle is filled in.
    Info info = Held<Info>(castle, owner, CourseOf(server, hero, castle).Start);
    FillOwner(server, info, hero);
    if (HoldsCastle(server, hero, castle)) { // the clan can share out everything that the castle has taken in
        info.i64UseDiaBalance = info.i64CastleDiaBalance;
        info.i64UseYepjeonBalance = info.i64CastleYepjeonBalance;
    }
    info.i32TempCastleDiaTariff = info.i32CastleDiaTariff;
    info.i32TempCastleYepjeonTariff = info.i32CastleYepjeonTariff;
    session.Send(info);
}
void TellCapitalHeld(GameServer& server, Session& session, const CP_MUNPA_WORLD_CASTLE_INFO&) {
    TellHeld<SP_MUNPA_WORLD_CASTLE_INFO>(server, session, CastleOfServers, Invented::OwnerOfCapital);
}
void TellHoldings(GameServer& server, Session& session, const CP_MUNPA_CASTLE_INFO&) {
    TellCapitalHeld(server, session, {});
    TellHeld<SP_MUNPA_CASTLE_INFO>(server, session, HomeCastle, Invented::OwnerOfCastle);
}
// WhyNotOrder takes castles by the numbers of the older windows, so requests from the newer one
// are translated first.
constexpr int OlderNumberOf(int castle) { // 0 when there is no such castle
    if (castle == HomeCastle) return OlderCastle::Keep;
    return castle == CastleOfServers ? OlderCastle::OfServers : 0;
}
void SetTax(GameServer& server, Session& session, const CP_MUNPA_SETTING_CASTLE_TARIFF& request) {
    // Any type other than Gold counts as coins. The index below is chosen from this flag, so a
    // number sent by the client never gets into Taxes unchecked.
    const bool isGold = request.i32Type == TariffMoney::Gold;
    const int percent = request.i32Value;
    const auto [least, most] = TariffLimitsOf(request.i32CastleIndex, isGold);
    SP_MUNPA_SETTING_CASTLE_TARIFF answer;
    answer.i32Reuslt = WhyNotOrder(server, *session.Playing->Self, OlderNumberOf(request.i32CastleIndex));
    // Looks at the percentage only if the order is allowed, so that an earlier reason isn't
    // overwritten. Both limits themselves are allowed.
    if (answer.i32Reuslt == SUCCESS && (percent < least || percent > most)) answer.i32Reuslt = ENUM_ALL_ERROR_FAILED;
    if (answer.i32Reuslt == SUCCESS) {
        // The holding belongs to the clan's shared Declaration, so the tax counts for all members
        // at once.
        Holding& held = DeclarationOf(server, *session.Playing->Self).Of(request.i32CastleIndex);
        held.Taxes[isGold ? TariffMoney::Gold : TariffMoney::Coins] = percent;
        TellHoldings(server, session, {});
    }
    session.Send(answer);
}
// Hands out the taxes that have come in, to the master alone or to all members.
void ShareTaxes(GameServer& server, Session& session, const CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION& request) {
    SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION answer;
    answer.i32Reuslt = WhyNotOrder(server, *session.Playing->Self, OlderNumberOf(request.i32CastleIndex));
    if (answer.i32Reuslt == SUCCESS) {
        Player& master = *session.Playing;
        Holding& held = DeclarationOf(server, *master.Self).Of(request.i32CastleIndex);
        // Takes the whole balance out and leaves zeros before anything is handed out, so a second
        // request finds nothing to share again.
        const auto balance = std::exchange(held.Balance, {});
        const int64_t gold = balance[TariffMoney::Gold], coins = balance[TariffMoney::Coins];
        // Every type other than ToMaster goes to the members; ByContribution only decides how
        // their shares are measured.
        if (request.i32Type == request.ToMaster)
            GiveToMember(master, {coins, gold});
        else
            ShareInClan(server, *master.Self->OwnClan, coins, gold, request.i32Type == request.ByContribution);
        // Sent after the balance was emptied, so the window shows what is left, and before the
        // answer to the order itself.
        TellHoldings(server, session, {});
    }
    session.Send(answer);
}

// The handlers use session.Playing without a check, so they depend on being registered for players
// who are in the game.
const Answers<TellCastles, TellAttackers, TellDeclaration, Declare, TellHoldings, TellCapitalHeld, SetTax, ShareTaxes>
    castles(Stage::Playing);
} // namespace

} // namespace Server::Castles
