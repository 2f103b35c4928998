// Guardians and transforms are awakened and taken apart for experience and stones, which make others grow. Four become
// a new one.
#include "protocol/Limits.h"
#include "protocol/enums/GrowthActions.h"
#include "server/growth/DivineNature.h"
#include "server/growth/Meditation.h"
#include "server/growth/SpiritsHeld.h"
#include "server/growth/Trials.h"

namespace Server {

namespace {
// Each request handler finds the player's holdings through SpiritsOf, checks the request against
// them and the client's tables, and changes them only once the checks have passed. Awakening
// spends the points that joining earns, while taking guardians apart fills the pool of experience
// that growth draws on. Both ways of raising a step share one table lookup, so they end at the
// same limit. Spirits of high grade that come from joining are not added at once but offered for a
// redraw; Keep is the function handed over for adding one and announcing it.
constexpr int Stone = KnownItem::EnhancingStone;
constexpr int MostSteps = 5; // of awakenings

// What the next step of its awakening costs and brings; null without one.
const Table::Row* NextAwakening(const GameServer& server, int type, int index, int step) {
    // The step counts from 0 and is added to the position of column "group1": step 0 reads that
    // column, step 4 the fourth one after it. The value found there selects the row of
    // AwakeningInfo.
    for (const Table::Row& row : SpiritTable(server, type).Rows()) {
        if (row.Int("index") != index || step >= MostSteps) continue;
        for (const Table::Row& stat : server.world.ClientTable("AwakeningInfo").Rows())
            if (stat.Int("group") == row.Int(row.Place("group1") + step)) return &stat;
    }
    return nullptr;
}

// Any type other than Guardian is treated as Transform, but the answer repeats the type as it was
// sent.
void Awaken(GameServer& server, Session& session, const CP_AWAKENING_TRY& request) {
    Spirits& own = SpiritsOf(session);
    const int type = request.i32Type == Guardian ? Guardian : Transform;
    auto& all = own.All(type);
    const auto held = all.find(request.i32Index);
    const Table::Row* next = held == all.end() ? nullptr : NextAwakening(server, type, held->first, held->second.Step);
    // A spirit that isn't held, one at its last step and a row that costs nothing all give price
    // 0, so one test below refuses them all.
    const int price = next ? next->Int("cost") : 0;
    SP_AWAKENING_TRY answer;
    answer.i32Type = request.i32Type;
    answer.i32Index = request.i32Index;
    if (price == 0 || own.Points < price) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    own.Points -= price;
    SP_AWAKENING_POINT points;
    points.i32AwakenPoint = own.Points;
    session.Send(points);
    // The row in next was looked up with the old step, so the meditation given below belongs to
    // the step just paid for.
    answer.i32Step = ++held->second.Step;
    session.Send(answer);
    GiveMeditation(session, next->Int("meditation"));
    ShowSpirit(server, session, type);
    CountSpirits(server, session);
}

// A step can also be reached with experience and stones: first it is given the experience, then it may rise. That can
// fail, which takes the stones alone.
bool GiveExperience(Spirits& own, HeldSpirit& guardian, int given, int needed) {
    // Too much is refused, not cut down. With 100 needed, 70 already given and 50 in the pool, 30
    // is the most that is accepted.
    if (given <= 0 || given > std::min(own.PetExp, needed - guardian.Exp)) return false;
    own.PetExp -= given;
    guardian.Exp += given;
    return true;
}
// True means that the attempt took place, not that the guardian rose: a failed roll also returns
// true, and the client learns the outcome from the step in the answer.
bool TryToRise(GameServer& server, Session& session, HeldSpirit& guardian, const Table::Row& step) {
    // The experience is tested first, so that no stones are spent on a guardian that isn't ready.
    if (guardian.Exp < step.Int("experience") || !Spend(*session.Playing, step.Int("item"), step.Int("count")))
        return false;
    // With a chance of 30, rolls from 1 to 30 succeed. Only the count and the new step are carried
    // over, so the experience starts anew; after a failed roll it stays.
    if (server.chance.Range(1, 100) <= step.Int("chance")) guardian = {guardian.Count, guardian.Step + 1};
    return true;
}
void Grow(GameServer& server, Session& session, const CP_SINSUGROW& request) {
    Spirits& own = SpiritsOf(session);
    const int guardian = request._i32SinsuId;
    const bool rises = request._i32Type == GuardianGrowth::Rise;
    const auto held = own.Guardians.find(guardian);
    // The awakening table decides whether there is a next step at all, so growth can't pass the
    // limit that awakening has.
    const bool canGrow = held != own.Guardians.end() && NextAwakening(server, Guardian, guardian, held->second.Step);
    const Table::Row* step =
        canGrow ? server.world.ClientTable("SinSuGrowInfo").Find({{"star", held->second.Step + 1}}) : nullptr;
    bool isDone = false;
    if (step && rises)
        isDone = TryToRise(server, session, held->second, *step);
    else if (step && request._i32Type == GuardianGrowth::GiveExperience)
        isDone = GiveExperience(own, held->second, request._i32Exp, step->Int("experience"));
    // This is built after the attempt so that it carries the new values. It is sent for refused
    // requests too.
    SP_SINSUGROW answer = GrowthOf(session, guardian);
    answer._i32Type = request._i32Type;
    session.Send(answer, isDone ? SUCCESS : ENUM_ALL_ERROR_FAILED);
    // Giving experience changes no step, so only an attempt to rise gets further, and only while
    // some guardian is called.
    if (!isDone || !rises || own.GuardianCall.Used == 0) return;
    ShowSpirit(server, session, Guardian);
    CountSpirits(server, session);
}

// One of each stays.
void TakeApart(GameServer& server, Session& session, const CP_SINSUSCRAP& request) {
    // The whole list is checked before anything is taken, so one bad entry leaves all guardians as
    // they were.
    Spirits& own = SpiritsOf(session);
    SP_SINSUSCRAP answer;
    std::map<int, int> wanted;
    for (int i = 0; i < request._i32ArrSinsu_Id.Count() && request._i32ArrSinsu_Id[i] != 0; i++) {
        // The same guardian may be listed repeatedly, so the counts add up here. Of 5 held,
        // entries of 3 and 1 pass, since 3 < 5 and 1 < 5 - 3; another 1 fails, as 1 is not below 5
        // - 4.
        int& count = wanted[request._i32ArrSinsu_Id[i]];
        const auto held = own.Guardians.find(request._i32ArrSinsu_Id[i]);
        const int more = request._i32ArrSinsu_Count[i];
        if (held == own.Guardians.end() || more < 1 || more >= held->second.Count - count)
            answer._i32Result = ENUM_ALL_ERROR_SINSU_RESOLVE_SINSU_COUNT;
        else
            count += more;
    }
    if (wanted.empty()) answer._i32Result = ENUM_ALL_ERROR_SINSU_RESOLVE_SINSU_NULL;
    if (answer._i32Result != SUCCESS) return session.Send(answer);
    int stones = 0;
    for (const auto& [index, count] : wanted) {
        // Each copy gives as many stones as its grade: three of grade 2 and one of grade 4 give 6
        // + 4 = 10.
        stones += count * GradeOfSpirit(index);
        for (const Table::Row& row : server.world.ClientTable("SinSuPayBackInfo").Rows())
            if (row.Int("grade") == GradeOfSpirit(index))
                answer._i32RewardPetExp = answer._i32RewardPetExp + count * row.Int("experience");
        own.Guardians[index].Count -= count;
        TellCount(session, Guardian, index);
    }
    HandItem(*session.Playing, server.world.Items.at(Stone), stones);
    answer._i32Arr_ItemIndex[0] = Stone;
    answer._i32Arr_ItemCount[0] = stones;
    own.PetExp += answer._i32RewardPetExp;
    session.Send(answer);
}

// --- Joining and drawing again

// A new one may complete collections.
void Gain(GameServer& server, Session& session, int type, int index) {
    auto& all = SpiritsOf(session).All(type);
    // A copy of one already held only raises the count. It can't complete a collection, so the
    // rest is skipped.
    if (!all.try_emplace(index).second) {
        ++all[index].Count;
        return;
    }
    for (const Table::Row& row : SpiritCollections(server, type)) {
        // The new one is already in the map here. Only collections that contain it can have become
        // whole through it, so others are not announced again.
        if (!MembersOf(row).Contains(index) || !IsWhole(all, row)) continue;
        SP_SinSu_Collect news;
        news.iSinsuCollectIndex = row.Int("index");
        news.iType = type;
        session.Send(news);
    }
    CountSpirits(server, session);
}
template <int Type>
void Keep(GameServer& server, Session& session, int index) {
    Gain(server, session, Type, index);
    TellCount(session, Type, index);
    // The first one comes along at once, and so does each great one, unless another is there already: nobody looks for
    // it in a window.
    const Spirits& own = SpiritsOf(session);
    // The type is tested first because at() would throw for a transform that isn't among the
    // guardians. A count above 1 means that Gain found it held already.
    if (Type != Guardian || own.GuardianCall.Used != 0 || own.Guardians.at(index).Count > 1) return;
    if (own.Guardians.size() > 1 && GradeOfSpirit(index) < LeastToChange) return;
    SP_SINSUSELECT called;
    called._i32UseSinsuId = index;
    session.Send(called);
    UseSpirit(server, session, Guardian, index);
}
template <int Type>
std::map<int, int> Grades(const GameServer& server) {
    std::map<int, int> grades;
    // OwnLook is left out, so that it can't be drawn as a result.
    for (const Table::Row& row : SpiritTable(server, Type).Rows())
        if (const int index = row.Int("index"); index != OwnLook) grades[index] = GradeOfSpirit(index);
    return grades;
}
// The type is the index, and place 0 is only a filler. The order has to match the values of
// Guardian and Transform.
constexpr int Redraws[]{0, RedrawKind::Guardians, RedrawKind::Transforms}; // by type, as the next ones
constexpr RewardType Failures[]{{}, RewardType::Suho, RewardType::Transform};

void Join(GameServer& server, Session& session, const CP_SinSu_Combine& request) {
    constexpr int BestGrade = 6, PointsForGrade = 5, InGroup = 4; // that become one
    const int type = request.iType == Guardian ? Guardian : Transform;
    auto& all = SpiritsOf(session).All(type);
    // OwnLook counts as not held. SpareOf takes one off, so a single copy gives 0 to spare and a
    // missing one -1.
    const auto heldOf = [&](int index) {
        const auto held = all.find(index);
        return held == all.end() || index == OwnLook ? 0 : held->second.Count;
    };
    const Joining joining = JoinFours(server, session,
                                      {.Failures = Failures[type],
                                       .All = List<int>(request.SinSu_Index.begin(), request.SinSu_Index.end()),
                                       .GradeOf = GradeOfSpirit,
                                       .SpareOf = [&](int index) { return heldOf(index) - 1; }});
    SP_SinSu_Combine answer;
    answer.iType = type;
    answer.iResult = joining.Result;
    if (joining.Result != SUCCESS) {
        session.Send(answer);
        for (const auto& [index, lost] : joining.Used)
            if (heldOf(index) > 0) TellCount(session, type, index); // the client has put them aside
        return;
    }
    // The used copies go before the results are added, since a result may be of a kind that was
    // just spent.
    for (const auto& [index, spent] : joining.Used) all[index].Count -= spent;
    const auto grades = type == Guardian ? Grades<Guardian>(server) : Grades<Transform>(server);
    for (int i = 0; i < joining.Grades.Count(); i++) {
        const int grade = std::min(joining.Grades[i], BestGrade);
        const int made = AnyOfGrade(server, grades, grade);
        answer.iResultSinSu[i] = made;
        // The first spirit of each four sets the points: result 1 looks at index 4, and grade 3
        // there gives 5 * 3 = 15.
        SpiritsOf(session).Points += PointsForGrade * GradeOfSpirit(request.SinSu_Index[i * InGroup]);
        // A result of this grade isn't added to the holdings here; it is only offered, and the
        // offers are told after the answer.
        if (grade >= LeastToChange)
            OfferRedraw(server, session, Redraws[type], made);
        else
            Gain(server, session, type, made);
    }
    session.Send(answer);
    if (std::ranges::max(joining.Grades) >= LeastToChange) TellRedraws(server, session, Redraws[type]);
    SP_AWAKENING_POINT points;
    points.i32AwakenPoint = SpiritsOf(session).Points;
    session.Send(points);
}

// The type is a template parameter, so that the function needs only a session and a piece, as
// Pieces takes it for both kinds.
template <int type>
bool Has(Session& session, int piece) {
    return SpiritsOf(session).All(type).contains(piece);
}

const Pieces guardians({Redraws[Guardian],
                        Failures[Guardian],
                        {401, 502},
                        Grades<Guardian>,
                        Keep<Guardian>,
                        GachaType::SUHO,
                        Has<Guardian>});
const Pieces transforms({Redraws[Transform],
                         Failures[Transform],
                         {402, 501},
                         Grades<Transform>,
                         Keep<Transform>,
                         GachaType::TRANSFORM,
                         Has<Transform>});
// The handlers are reached only through this list, so a new one has to be named here.
const Answers<Awaken, Grow, TakeApart, Join> growthOfGuardians(Stage::Playing);
} // namespace

} // namespace Server
