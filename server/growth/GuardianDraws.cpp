// Drawing guardians and transforms, and joining four of a grade.
#include "server/growth/Guardians.h"

#include "protocol/enums/GrowthLimits.h"
#include "server/growth/Pieces.h"

namespace Server {

using namespace SpiritKind;

// Adds a guardian or transform. A new one may complete collections.
static void Gain(GameServer& server, Session& session, int type, int index) {
    // The reference points into the character's own map, so changes here are kept without writing
    // anything back.
    auto& all = SpiritsOf(session).All(type);
    // A new entry is default-made with Count 1, so it needs no increment. For one already held,
    // try_emplace changes nothing and the count rises, for example from 3 to 4.
    if (!all.try_emplace(index).second) {
        ++all[index].Count;
        // Collections look only at which indexes are in the map, so another copy can't complete
        // one or change the stats.
        return;
    }
    for (const Table::Row& row : SpiritCollections(server, type)) {
        // The Contains check comes first so that only collections with the new member are
        // announced. Without it, those completed earlier would be announced again with each new
        // spirit.
        if (!MembersOfCollection(row).Contains(index) || !IsWholeCollection(all, row)) continue;
        SP_SinSu_Collect news;
        news.iSinsuCollectIndex = row.Int("index");
        news.iType = type;
        session.Send(news);
    }
    CountSpirits(server, session);
}
template <int Type>
static void Keep(GameServer& server, Session& session, int index) {
    // Gain must come first: TellSpiritCount reads the entry with at(), which throws if the index
    // isn't held yet.
    Gain(server, session, Type, index);
    TellSpiritCount(session, Type, index);
}
template <int Type>
static std::map<int, int> Grades(const GameServer& server) {
    std::map<int, int> grades;
    for (const Table::Row& row : SpiritTable(server, Type).Rows())
        if (const int index = row.Int("index"); index != OwnLook) grades[index] = row.Int("grade");
    return grades;
}

static void Join(GameServer& server, Session& session, const CP_SinSu_Combine& request) {
    constexpr int PointsForGrade = 5; // for awakenings, by the grade of the joined ones
    const int type = request.iType == Guardian ? Guardian : Transform;
    const PieceKind kind = type == Guardian ? PieceKind::Guardians : PieceKind::Transforms;
    auto& all = SpiritsOf(session).All(type);
    // Uses find, not [], so that an index sent by the client doesn't create an entry. OwnLook
    // counts as 0 here.
    const auto heldOf = [&](int index) {
        const auto held = all.find(index);
        return held == all.end() || index == OwnLook ? 0 : held->second.Count;
    };
    const auto grades = type == Guardian ? Grades<Guardian>(server) : Grades<Transform>(server);
    const auto gradeOf = [&](int index) { return GradeIn(grades, index); };
    const Joining joining =
        JoinFours(session, {.Kind = kind,
                            .All = List<int>(request.SinSu_Index.begin(), request.SinSu_Index.end()),
                            .GradeOf = gradeOf,
                            .SpareOf = [&](int index) { return Limits::SparePieces(heldOf(index)); }});
    SP_SinSu_Combine answer;
    answer.iType = type;
    answer.iResult = joining.Result;
    // No count has been lowered at this point. The check for a count above 0 also keeps
    // TellSpiritCount from reading a missing entry.
    if (joining.Result != SUCCESS) {
        session.Send(answer);
        for (const auto& [index, lost] : joining.Used)
            if (heldOf(index) > 0) TellSpiritCount(session, type, index); // the client has already removed them
        return;
    }
    // The joined copies go before the results come, so a count told in the loop below is already
    // the final one for a result of the same kind as a joined one.
    for (const auto& [index, spent] : joining.Used) all[index].Count -= spent;
    for (int i = 0; i < joining.Grades.Count(); i++) {
        const int grade = std::min(joining.Grades[i], Limits::BestSpirit); // never one of feasts
        const int made = AnyOfGrade(server, grades, grade);
        answer.iResultSinSu[i] = made;
        // The joined pieces of group i lie together in the request, and its first one stands for
        // the grade. Joining grade 3 brings 5 * 3 = 15 points, whatever comes out, and also when
        // the result is offered for a redraw.
        SpiritsOf(session).Points += PointsForGrade * gradeOf(request.SinSu_Index[i * Limits::JoinedPieces]);
        // A result that can be redrawn is named in the answer but not added to the map here; the
        // continue skips Gain.
        if (CanBeRedrawn(grades, made)) {
            OfferRedraw(server, session, kind, made);
            continue;
        }
        Gain(server, session, type, made);
        if (grade >= LeastToChange) TellSpiritCount(session, type, made); // clients only add lower ones by themselves
    }
    session.Send(answer);
    // Looks at the grades before they are capped by BestSpirit. std::ranges::max needs a list that
    // isn't empty, so success must mean at least one joined group.
    if (std::ranges::max(joining.Grades) >= LeastToChange) TellRedraws(session, kind);
    TellAwakeningPoints(session);
}

// Grades and Keep are templates on the type so that their instances fit here as plain functions
// without a type parameter.
const Pieces guardians({.Kind = PieceKind::Guardians,
                        .Numbers = {GachaType::SUHO, ConfirmType::Sinsu, RewardType::Suho},
                        .All = Grades<Guardian>,
                        .Keep = Keep<Guardian>,
                        .ToTry = {401, 502}});
const Pieces transforms({.Kind = PieceKind::Transforms,
                         .Numbers = {GachaType::TRANSFORM, ConfirmType::Transform, RewardType::Transform},
                         .All = Grades<Transform>,
                         .Keep = Keep<Transform>,
                         .ToTry = {402, 501}});

// Join reaches session.Playing through SpiritsOf without checking it, so it depends on the stage
// given here.
static const Answers<Join> joiningOfSpirits(Stage::Playing);

} // namespace Server
