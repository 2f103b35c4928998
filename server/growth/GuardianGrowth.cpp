// Guardians and transforms grow: they are awakened for points, and guardians also rise with experience and stones. Both
// come from spare guardians that are taken apart.
#include "server/growth/Guardians.h"

#include "protocol/KnownNumbers.h"
#include "protocol/ScrapYield.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/growth/Meditation.h"

namespace Server {

using namespace SpiritKind;

constexpr int Stone = KnownItem::EnhancingStone;

// The row with the price and the stats of the next awakening; null after the last one.
static const Table::Row* NextAwakening(const GameServer& server, int type, int index, int step) {
    if (step >= Limits::SpiritStars) return nullptr;
    for (const Table::Row& row : SpiritTable(server, type).Rows()) {
        if (row.Int("index") != index) continue;
        for (const Table::Row& stat : server.world.ClientTable("AwakeningInfo").Rows())
            if (stat.Int("group") == row.Int(row.Place("group1") + step)) return &stat;
    }
    return nullptr;
}

// What follows from a new star of this guardian or transform, whether points or experience have brought it. Others only
// see the stars of the one that is shown.
static void FollowStar(GameServer& server, Session& session, int type, int index) {
    if (SpiritsOf(session).CallOf(type).Seen() == index) ShowSpirit(server, session, type);
    CountSpirits(server, session);
}

static void Awaken(GameServer& server, Session& session, const CP_AWAKENING_TRY& request) {
    Spirits& own = SpiritsOf(session);
    const int type = request.i32Type == Guardian ? Guardian : Transform;
    auto& all = own.All(type);
    const auto held = all.find(request.i32Index);
    const Table::Row* next = held == all.end() ? nullptr : NextAwakening(server, type, held->first, held->second.Step);
    const int price = next ? next->Int("cost") : 0;
    SP_AWAKENING_TRY answer;
    answer.i32Type = request.i32Type;
    answer.i32Index = request.i32Index;
    if (!next || own.Points < price) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    own.Points -= price;
    TellAwakeningPoints(session);
    answer.i32Step = ++held->second.Step;
    session.Send(answer);
    GiveMeditation(session, next->Int("meditation"));
    FollowStar(server, session, type, held->first);
}

// Guardians can also reach the next step with experience and stones. The player first gives them the experience, then
// tries to raise them. A failure only costs the stones.
static bool GiveExperience(Spirits& own, HeldSpirit& guardian, int given, int needed) {
    if (given <= 0 || given > std::min(own.PetExp, needed - guardian.Exp)) return false;
    own.PetExp -= given;
    guardian.Exp += given;
    return true;
}
// False when he can't try; a try without luck is one, too.
static bool TryToRise(Session& session, HeldSpirit& guardian, const Table::Row& step) {
    if (guardian.Exp < step.Int("experience") || !Spend(*session.Playing, step.Int("item"), step.Int("count")))
        return false;
    if (session.Playing->Succeeds(step.Int("chance"))) guardian = {guardian.Count, guardian.Step + 1};
    return true;
}
static void Grow(GameServer& server, Session& session, const CP_SINSUGROW& request) {
    Spirits& own = SpiritsOf(session);
    const int guardian = request._i32SinsuId;
    const bool rises = request._i32Type == GuardianGrowth::Rise;
    const int stars = GrowthOfGuardian(session, guardian)._i32Star;
    const auto held = own.Guardians.find(guardian);
    const bool canGrow = held != own.Guardians.end() && NextAwakening(server, Guardian, guardian, held->second.Step);
    const Table::Row* step =
        canGrow ? server.world.ClientTable("SinSuGrowInfo").Find({{"star", held->second.Step + 1}}) : nullptr;
    bool isDone = false;
    if (step && rises)
        isDone = TryToRise(session, held->second, *step);
    else if (step && request._i32Type == GuardianGrowth::GiveExperience)
        isDone = GiveExperience(own, held->second, request._i32Exp, step->Int("experience"));
    SP_SINSUGROW answer = GrowthOfGuardian(session, guardian);
    answer._i32Type = request._i32Type;
    session.Send(answer, isDone ? SUCCESS : ENUM_ALL_ERROR_FAILED);
    if (answer._i32Star != stars) FollowStar(server, session, Guardian, guardian);
}

// Takes surplus guardians apart. One of each kind stays.
static void TakeApart(GameServer& server, Session& session, const CP_SINSUSCRAP& request) {
    Spirits& own = SpiritsOf(session);
    SP_SINSUSCRAP answer;
    std::map<int, int> wanted;
    for (int i = 0; i < request._i32ArrSinsu_Id.Count() && request._i32ArrSinsu_Id[i] != 0; i++) {
        int& count = wanted[request._i32ArrSinsu_Id[i]];
        const auto held = own.Guardians.find(request._i32ArrSinsu_Id[i]);
        const int more = request._i32ArrSinsu_Count[i];
        if (held == own.Guardians.end() || more < 1 || more > Limits::SparePieces(held->second.Count - count))
            answer._i32Result = ENUM_ALL_ERROR_SINSU_RESOLVE_SINSU_COUNT;
        else
            count += more;
    }
    if (wanted.empty()) answer._i32Result = ENUM_ALL_ERROR_SINSU_RESOLVE_SINSU_NULL;
    if (answer._i32Result != SUCCESS) return session.Send(answer);
    int stones = 0, experience = 0;
    for (const auto& [index, count] : wanted) {
        const int grade = GradeOfSpirit(server, Guardian, index);
        const Table::Row* row = server.world.ClientTable("SinSuPayBackInfo").Find({{"grade", grade}});
        const GuardianYield yield = YieldOfGuardian(grade, row ? row->Int("experience") : 0);
        stones += count * yield.Stones;
        experience += count * yield.Exp;
        own.Guardians[index].Count -= count;
        TellSpiritCount(session, Guardian, index);
    }
    HandItem(*session.Playing, server.world.Items.at(Stone), stones);
    answer._i32Arr_ItemIndex[0] = Stone;
    answer._i32Arr_ItemCount[0] = stones;
    answer._i32RewardPetExp = own.GainPetExp(experience);
    session.Send(answer);
}

static const Answers<Awaken, Grow, TakeApart> growthOfSpirits(Stage::Playing);

} // namespace Server
