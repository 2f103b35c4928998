// The armies of the servers: who leads one, who asks to fight in it, and how they did before.
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "server/Feature.h"
#include "server/castles/Declaration.h"
#include "server/clans/Clan.h"

namespace Server::Castles {

namespace {
template <typename Records>
void FillRecords(Records& records, const Hero* own) { // his battles, or without him the ranking
    // There must be one rank here for each clan in Invented::Clans, since the loop uses the same
    // index for both.
    constexpr int OwnRanks[] = {3, 1, 6, 2};
    int place = 0;
    for (const Invented::Clan& clan : Invented::Clans) {
        auto& record = records[place];
        const int rank = own ? OwnRanks[place] : place + 1;
        ++place;
        record.i32RankNum = rank;
        // Integer division, so the better rank gets the higher numbers: rank 1 shows 40 kills,
        // rank 3 shows 13 and rank 6 shows 6.
        record.i32PkKill = 40 / rank;
        record.i32BattlePercnet = 36 / rank;
        record.i32GetDia = 12'000 / rank;
        record.st_WorldCastleBattleTime.wYear = 2026;
        // `place` has already moved on, so his own battles run backwards from May: 6 - 1 = 5 for
        // the first row, 2 for the fourth.
        record.st_WorldCastleBattleTime.wMonth = static_cast<uint16_t>(own ? 6 - place : 5);
        record.st_WorldCastleBattleTime.wDay = 3;
        record.wCharName = own ? own->Name : clan.Master;
        record.wCharMunpaName = own ? Invented::OwnerOfCastle.Name : clan.Name;
        record.wJoinCarMunpaName = Invented::OwnerOfServersCastle.Name;
    }
}

struct Volunteer {
    const char* Name;
    int Job, Clan; // as in other lists, where they stand there
};
// A volunteer is known by his place in this list. PowerOf, the sets Settled and Soldiers and the
// number that clients get (700 + place) all build on it, so changing the order changes who is
// meant.
constexpr Volunteer Volunteers[] = {{"월향", 2, 0}, {"적송", 4, 1}, {"달빛검객", 1, 2}, {"청풍", 1, 3},
                                    {"단풍", 5, 0}, {"초롱", 6, 1}, {"달래", 7, 2},     {"산들", 3, 3}};

// Falls with the place in the list: 84,000 for the first, 53,500 for number 5 and 41,300 for
// number 7.
int PowerOf(int volunteer) {
    return 84'000 - 6'100 * volunteer;
}
// Who has asked to fight in his army and waits for an answer. The weak don't ask, and some masters take everybody.
std::set<int> Waiting(Declaration& siege) {
    constexpr int AtOnce = 1;
    std::set<int> waiting;
    // Numbers 0 to 4 don't ask, because TellArmy counts them as soldiers anyway.
    for (int number = 5; number < 8; number++) {
        if (PowerOf(number) < siege.Power || siege.Settled.contains(number)) continue;
        if (siege.JoinType != AtOnce) {
            waiting.insert(number);
            continue;
        }
        siege.Settled.insert(number);
        siege.Soldiers.insert(number);
    }
    return waiting;
}
// Fills the rows from 0 without gaps, in the ascending order of the set, so the strongest comes
// first. Rows after the last one stay as they were.
void FillArmy(auto& list, const std::set<int>& who) {
    int place = 0;
    for (const int number : who) {
        auto& member = list[place++];
        member._i32Job = Volunteers[number].Job;
        member._i32CombatPower = PowerOf(number);
        member._i32CharUnique = 700 + number;
        member._wCharName = Volunteers[number].Name;
        member._wCharMunpaName = Invented::Clans[Volunteers[number].Clan].Name;
    }
}
void TellArmy(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK answer;
    Hero& hero = *session.Playing->Self;
    const Declaration& siege = hero.Of<Declaration>();
    // Called for its effect on Soldiers, and so before these are copied below.
    Waiting(OfClan(server, hero)); // some don't have to
    std::set<int> soldiers = OfClan(server, hero).Soldiers;
    // Added to the copy alone; the clan's own set holds just those taken in later.
    soldiers.insert({0, 1, 2, 3, 4});
    FillArmy(answer.stWorldArmyList, soldiers);
    if (!hero.LeadsClan() && !FollowsMaster(server, hero) && IsAdmitted(server, siege)) {
        // The first row that FillArmy left free: with number 5 taken in, six soldiers fill rows 0
        // to 5 and the player gets row 6.
        auto& own = answer.stWorldArmyList[static_cast<int>(soldiers.size())];
        own._i32Job = hero.Job;
        own._i32CombatPower = hero.Stats(server.world).BattlePower;
        own._i32CharUnique = static_cast<int>(hero.Unique);
        own._wCharName = hero.Name;
        if (hero.OwnClan) own._wCharMunpaName = hero.OwnClan->Name;
    }
    session.Send(answer);
}
void SettleVolunteers(GameServer&, Session& session, const CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS& request) {
    enum { List, Reject, Take, TakeAll };
    Declaration& siege = session.Playing->Self->Of<Declaration>();
    // The loop runs over a set of its own, so settling people inside it doesn't disturb it.
    for (const int number : Waiting(siege)) {
        const bool isMeant = request.i32Type == TakeAll || request.i32CharUnique == 700 + number;
        if (request.i32Type == List || !isMeant) continue;
        // Whoever is rejected is settled too, but is no soldier; that keeps Waiting from naming
        // him again.
        siege.Settled.insert(number);
        if (request.i32Type != Reject) siege.Soldiers.insert(number);
    }
    SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS answer;
    answer.i32Type = request.i32Type;
    // Asked anew, so that the answer leaves out those settled just now.
    FillArmy(answer.stWorldArmyList, Waiting(siege));
    session.Send(answer);
}
void TellTerms(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_SETTING_CLICK&) {
    const Declaration& siege = session.Playing->Self->Of<Declaration>();
    SP_WORLD_TAVRIN_ARMY_SETTING_CLICK answer;
    answer.i32RewardPercent = siege.Percent;
    answer.i32CombatPower = siege.Power;
    answer.i32JoinType = siege.JoinType;
    session.Send(answer);
}
void SetTerms(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE& request) {
    Hero& hero = *session.Playing->Self;
    Declaration& siege = hero.Of<Declaration>();
    const int phase = CourseOf(server, hero, OfServers).Phase;
    SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE answer;
    // Checked before anything is written, so a refusal leaves the old terms in place.
    if (phase != static_cast<int>(WORLD_CASTLE_TIME_STATE::WORLD_CTS_ARMY_SETTING_START) || !hero.LeadsClan())
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    siege.Percent = request.i32RewardPercent;
    siege.Power = request.i32CombatPower;
    siege.JoinType = request.i32JoinType;
    // For a leader ArmyAt is the time when he set the terms; for others ChangeArmy keeps the time
    // of their application in the same field.
    siege.ArmyAt = server.Clock();
    answer.i32NextSettingTimeStamp = static_cast<int>(server.Clock() + Minute);
    session.Send(answer);
    TellCastles(server, session, {});
}
void Join(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_JOIN& request) {
    constexpr int Applies = 0;
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN answer;
    answer._i32Type = request.i32Type;
    // Any type but 0 withdraws. A refusal travels in this field, beside the type that was asked
    // for.
    answer._i32Result = ChangeArmy(server, *session.Playing->Self, request.i32Type == Applies);
    session.Send(answer);
    TellCastles(server, session, {});
}
void TellArmyRecords(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK answer;
    FillRecords(answer.stArmyWorldBattleHistoryData, session.Playing->Self.get());
    session.Send(answer);
}
void TellArmyRanking(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK answer;
    FillRecords(answer.stArmyWorldBattleHistoryData, nullptr);
    session.Send(answer);
}

// The handlers use session.Playing->Self without checking it, so they rely on being bound to this
// stage.
const Answers<TellArmy, TellArmyRecords, TellArmyRanking, SettleVolunteers, TellTerms, SetTerms, Join>
    armies(Stage::Playing);
} // namespace

// Applies or withdraws. Level and power count only when applying, so someone who has become too
// weak can still withdraw; once admitted, he can do neither. Applying again before that replaces
// the earlier time.
int ChangeArmy(const GameServer& server, Hero& hero, bool applies) {
    constexpr int LeastLevel = 450;
    Declaration& siege = hero.Of<Declaration>();
    // Turning leaders away here also keeps the time that SetTerms stored in ArmyAt from being
    // overwritten.
    if (hero.LeadsClan() || FollowsMaster(server, hero) || IsAdmitted(server, siege)) return ENUM_ALL_ERROR_FAILED;
    if (applies && hero.Level < LeastLevel) return ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL;
    if (applies && hero.Stats(server.world).BattlePower < Armies[0].LeastPower) return CastleAction::TooWeak;
    siege.ArmyAt = applies ? server.Clock() : 0;
    return SUCCESS;
}
ArmyPart PartInArmy(const GameServer& server, Hero& hero) {
    const Declaration& siege = hero.Of<Declaration>();
    // A leader can have ArmyAt set as well, so the time alone doesn't show that somebody has
    // applied.
    if (hero.LeadsClan() || FollowsMaster(server, hero) || siege.ArmyAt == 0) return ArmyPart::None;
    return IsAdmitted(server, siege) ? ArmyPart::Fights : ArmyPart::Applied;
}
// This number comes from the table of armies; taking in volunteers doesn't change it.
int PeopleInArmy() {
    return Armies[0].Volunteers;
}
uint32_t LeaderOfArmy() {
    return Armies[0].Leader.Unique;
}

} // namespace Server::Castles
