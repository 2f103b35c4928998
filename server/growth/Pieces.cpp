// Drawing pieces, and drawing good ones again before they are kept.
#include "server/growth/Pieces.h"

#include "protocol/Enums.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Days.h"
#include "server/ForTrying.h"
#include "server/Table.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
constexpr int MostRedraws = Limits::Redraws;

// The pieces for which the player can still decide.
struct Waiting {
    std::map<int, List<STRUCT_REDRAWINFO>> ByKind; // by RedrawKind
    int Last = 0;                                  // the number of the newest one

    // Null when no piece of this kind waits. Clients may ask for any kind.
    List<STRUCT_REDRAWINFO>* Of(int redrawKind) {
        const auto kind = ByKind.find(redrawKind);
        return kind == ByKind.end() ? nullptr : &kind->second;
    }
};
Waiting& WaitingOf(Session& session) {
    return session.Playing->Self->Of<Waiting>();
}
// The kind of a piece; several kinds can share a number for redraws.
const PieceKind& KindOf(const GameServer& server, int redrawKind, int piece) {
    for (const PieceKind& kind : Pieces::Kinds())
        if (kind.RedrawnAs == redrawKind && kind.All(server).contains(piece)) return kind;
    throw std::invalid_argument(fmt::format("{} can't be drawn again", piece));
}
// The price of drawing this piece again, by the client's table.
int PriceOf(const GameServer& server, int redrawKind, const STRUCT_REDRAWINFO& one) {
    const Table::Row* row =
        server.world.ClientTable("ItemRedraw").Find({{"type", redrawKind}, {"stone", one.iItemIndex}});
    return row ? row->Int(row->Place("cost1") + one.iDrawCount) : 0;
}
// Only on servers for trying things out: offers some pieces of each kind to a new character. The last one can't be
// drawn at random any more.
const Greeting somethingToTry([](GameServer& server, Session& session) {
    if (!ForTrying::IsGiven || !WaitingOf(session).ByKind.empty()) return;
    for (const PieceKind& kind : Pieces::Kinds())
        for (int piece : kind.ToTry)
            OfferRedraw(server, session, kind.RedrawnAs, piece, piece == kind.ToTry.back() ? MostRedraws : 0);
});
void ListRedraws(GameServer&, Session& session, const CP_REDRAWLIST& request) {
    TellRedraws(session, request.iType, request.iStartIndex);
}

// The client's show of a draw hides the field, so monsters leave the player alone until he acts.
void WatchShow(Player& player) {
    constexpr int64_t LongestMs = 10'000;
    player.Look(LongestMs);
}

// Congratulates the player on a rare guardian or transform.
void Celebrate(const GameServer& server, Session& session, const PieceKind& kind, int piece) {
    if (kind.All(server).at(piece) < LeastRare) return;
    if (kind.Drawn == GachaType::SUHO) TellOne(session, NoticeLook::Celebration, "귀한 신수가 곁에 남았습니다!");
    if (kind.Drawn == GachaType::TRANSFORM)
        TellOne(session, NoticeLook::Celebration, "이제 귀한 모습으로 둔갑할 수 있습니다!");
}

STRUCT_REDRAWINFO* FindWaiting(Session& session, int redrawKind, int unique) {
    List<STRUCT_REDRAWINFO>* const waiting = WaitingOf(session).Of(redrawKind);
    return waiting ? waiting->Find([&](const auto& entry) { return entry.iIndex == unique; }) : nullptr;
}

// Each guardian that the player keeps as it was drawn is counted as failures are, and ten of them bring a gift. Clients
// show them as failures of these grades.
constexpr int GradeOfKept = 2, GradeOfRareKept = 3;
void CountKept(Hero& hero, int grade) {
    CountFailure(hero, RewardType::Suho_Confirmed, grade >= LeastRare ? GradeOfRareKept : GradeOfKept);
}
void RewardKept(GameServer& server, Session& session, int gradeOfGift) { // it is one more than that of the failures
    const bool isForRare = gradeOfGift > GradeOfRareKept;
    const int gift = server.world.Define(isForRare ? "SuhoFullStack_ItemIndex_High" : "SuhoFullStack_ItemIndex_Low");
    HandItem(*session.Playing, server.world.Items.at(gift), 1);
}
const Pieces keptGuardians({.Failures = RewardType::Suho_Confirmed, .Reward = RewardKept});

// Keeps a piece that was waiting. That is possible even after the time for drawing again has run out.
void KeepWaiting(GameServer& server, Session& session, int redrawKind, int unique) {
    SP_REDRAW answer;
    answer.iActionType = RedrawAnswer::Keep;
    answer.iType = redrawKind;
    answer.iRedrawIndex = unique;
    const STRUCT_REDRAWINFO* one = FindWaiting(session, redrawKind, unique);
    if (!one) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int piece = one->iItemIndex;
    const PieceKind& kind = KindOf(server, redrawKind, piece);
    WaitingOf(session).ByKind.at(redrawKind).RemoveAll([&](const auto& entry) { return entry.iIndex == unique; });
    kind.Keep(server, session, piece);
    Celebrate(server, session, kind, piece);
    if (redrawKind == RedrawKind::Guardians) CountKept(*session.Playing->Self, kind.All(server).at(piece));
    answer.iItemIndex = piece;
    session.Send(answer);
}

// The pieces that may replace this one: any of its grade, or, after the last random redraw, those that the player
// names. Empty when the request doesn't fit the number of redraws so far.
std::set<int> ChoicesFor(GameServer& server, int redrawKind, const STRUCT_REDRAWINFO& one, const std::set<int>& named) {
    std::set<int> ofGrade;
    for (const auto& [piece, grade] : KindOf(server, redrawKind, one.iItemIndex).All(server))
        if (grade == one.iGrade) ofGrade.insert(piece);
    if (one.iDrawCount < MostRedraws) return named.empty() ? ofGrade : std::set<int>();
    const bool mayChoose = one.iDrawCount == MostRedraws && std::ranges::includes(ofGrade, named);
    return mayChoose ? named : std::set<int>();
}
void DrawAgain(GameServer& server, Session& session, int redrawKind, int unique, const std::set<int>& named) {
    SP_REDRAW answer;
    answer.iActionType = RedrawAnswer::Change;
    answer.iType = redrawKind;
    answer.iRedrawIndex = unique;
    STRUCT_REDRAWINFO* one = FindWaiting(session, redrawKind, unique);
    if (!one || server.Clock() >= static_cast<uint32_t>(int{one->iTimestamp}))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    std::set<int> choices = ChoicesFor(server, redrawKind, *one, named);
    if (choices.empty()) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (!Pay(*session.Playing, Currency::Rubies, PriceOf(server, redrawKind, *one)))
        return session.Send(answer, ENUM_ALL_ERROR_CASH_BUY_ERROR_COST);
    WatchShow(*session.Playing);
    // The player doesn't pay for getting the same piece again.
    if (choices.size() > 1) choices.erase(int{one->iItemIndex});
    one->iItemIndex = server.chance.OneOf(choices);
    one->iDrawCount = one->iDrawCount + 1;
    answer.iItemIndex = one->iItemIndex;
    session.Send(answer);
}

void KeepOrChange(GameServer& server, Session& session, const CP_REDRAW& request) {
    if (request.iActionType == RedrawAnswer::Keep)
        KeepWaiting(server, session, request.iType, request.iRedrawUnique);
    else
        DrawAgain(server, session, request.iType, request.iRedrawUnique, {});
}
void Choose(GameServer& server, Session& session, const CP_REDRAWSELECT& request) {
    const std::set<int> named(request.i32SelectedUnique.begin(), request.i32SelectedUnique.end());
    DrawAgain(server, session, request.i32Type, request.i32RedrawUnique, named);
}

} // namespace

int AnyOfGrade(GameServer& server, const std::map<int, int>& grades, int grade) {
    std::vector<int> choices;
    for (const auto& [piece, each] : grades)
        if (each == grade) choices.push_back(piece);
    return choices.empty() ? 0 : server.chance.OneOf(choices);
}

std::vector<PieceKind>& Pieces::Kinds() {
    static std::vector<PieceKind> all;
    return all;
}

bool CanBeRedrawn(const std::map<int, int>& grades, int piece) {
    const int grade = grades.at(piece);
    const bool hasOthers =
        std::ranges::any_of(grades, [&](const auto& other) { return other.first != piece && other.second == grade; });
    return grade >= LeastToChange && grade != Limits::GradeOfFeasts && hasOthers;
}
void KeepOrOffer(GameServer& server, Session& session, const PieceKind& kind, int piece) {
    if (kind.RedrawnAs == RedrawKind::None || !CanBeRedrawn(kind.All(server), piece))
        return kind.Keep(server, session, piece);
    OfferRedraw(server, session, kind.RedrawnAs, piece);
    TellRedraws(session, kind.RedrawnAs);
}
static const PieceKind* KindOfDrawn(const GameServer& server, GachaType drawn, int piece) {
    for (const PieceKind& kind : Pieces::Kinds())
        if (kind.Drawn == drawn && (!kind.All || kind.All(server).contains(piece))) return &kind;
    return nullptr;
}
void TakeDrawn(GameServer& server, Session& session, GachaType drawn, int piece) {
    WatchShow(*session.Playing);
    if (const PieceKind* kind = KindOfDrawn(server, drawn, piece)) KeepOrOffer(server, session, *kind, piece);
}
void GivePiece(GameServer& server, Session& session, GachaType given, int piece) {
    if (const PieceKind* kind = KindOfDrawn(server, given, piece)) kind->Keep(server, session, piece);
}

namespace {
struct KindsDrawn {
    std::set<int> All; // each a GachaType
};
} // namespace
List<int> DrawPieces(Session& session, GachaType drawn, int times, const std::function<int()>& draw) {
    constexpr int Tries = 50; // the player may have all pieces of this kind already
    const auto kind = std::ranges::find(Pieces::Kinds(), drawn, &PieceKind::Drawn);
    const bool isFirst = session.Playing->Self->Of<KindsDrawn>().All.insert(ToInt(drawn)).second;
    const bool bringsNew = isFirst && kind != Pieces::Kinds().end() && kind->Has;
    List<int> pieces;
    for (int i = 0; i < times; ++i) {
        int piece = draw();
        for (int tries = 0; bringsNew && tries < Tries && kind->Has(session, piece); ++tries) piece = draw();
        pieces.Add(piece);
    }
    return pieces;
}

void OfferRedraw(GameServer& server, Session& session, int redrawKind, int piece, int drawnAgain) {
    constexpr uint32_t TimeToDecide = 3 * Days::Day;
    Waiting& waiting = WaitingOf(session);
    waiting.ByKind[redrawKind].Add({.iIndex = ++waiting.Last,
                                    .iGrade = KindOf(server, redrawKind, piece).All(server).at(piece),
                                    .iItemIndex = piece,
                                    .iDrawCount = drawnAgain,
                                    .iTimestamp = static_cast<int>(server.Clock() + TimeToDecide),
                                    .iNew = 1});
}

void TellRedraws(Session& session, int redrawKind, int start) {
    SP_REDRAWLIST list;
    list.iType = redrawKind;
    if (const auto* waiting = WaitingOf(session).Of(redrawKind)) {
        list.iCount = waiting->Count();
        const int first = std::clamp(start, 0, waiting->Count());
        const int shown = std::min(waiting->Count() - first, list.stRedrawList.Count());
        for (int i = 0; i < shown; i++) list.stRedrawList[i] = (*waiting)[first + i];
    }
    session.Send(list);
}

int NumberOfDraw(GachaType drawn) {
    using DrawWithoutGoods::Kinds;
    return DrawWithoutGoods::First + static_cast<int>(std::ranges::find(Kinds, drawn) - std::begin(Kinds));
}
void ShowGift(Session& session, GachaType drawn, int piece) {
    SP_Random shown;
    shown.iCSID = NumberOfDraw(drawn);
    shown.RandomIDX[0] = piece;
    session.Send(shown);
}

static const Answers<ListRedraws, KeepOrChange, Choose> requestsOfPieces(Stage::Playing);

} // namespace Server
