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

namespace Server {

namespace {
constexpr int MostRedraws = Limits::Redraws;

// The pieces for which the player can still decide, in the lists in which clients show them. A list is known by its
// ConfirmType; tablets and eight stones share one.
struct Waiting {
    std::map<int, List<STRUCT_REDRAWINFO>> ByList;
    int Last = 0; // the number of the newest one

    void ReadOlder(const Json& from) { Keeping::Read(from["ByKind"], ByList); } // older servers have called them ByKind

    // Null when nothing waits in this list. Clients may ask for any.
    List<STRUCT_REDRAWINFO>* Of(int list) {
        const auto waiting = ByList.find(list);
        return waiting == ByList.end() ? nullptr : &waiting->second;
    }
};
Waiting& WaitingOf(Session& session) {
    return session.Playing->Self->Of<Waiting>();
}
int ListOf(const PieceRules& kind) {
    return static_cast<int>(kind.Numbers.Redraws);
}
// The kind of a piece that waits in this list.
const PieceRules& KindOf(const GameServer& server, int list, int piece) {
    for (const PieceRules& kind : Pieces::Kinds())
        if (ListOf(kind) == list && kind.All(server).contains(piece)) return kind;
    throw std::invalid_argument(fmt::format("{} can't be drawn again", piece));
}
// The price of drawing this piece again, by the client's table.
int PriceOf(const World& world, int list, const STRUCT_REDRAWINFO& one) {
    const Table::Row* row = world.ClientTable("ItemRedraw").Find({{"type", list}, {"stone", one.iItemIndex}});
    return row ? row->Int(row->Place("cost1") + one.iDrawCount) : 0;
}
// Only on servers for trying things out: offers some pieces of each kind to a new character. The last one can't be
// drawn at random any more.
const Greeting somethingToTry([](GameServer& server, Session& session) {
    if (!ForTrying::IsGiven || !WaitingOf(session).ByList.empty()) return;
    for (const PieceRules& kind : Pieces::Kinds())
        for (int piece : kind.ToTry)
            OfferRedraw(server, session, kind.Kind, piece, piece == kind.ToTry.back() ? MostRedraws : 0);
});
void TellWaiting(Session& session, int list, int start) {
    SP_REDRAWLIST answer;
    answer.iType = list;
    if (const auto* waiting = WaitingOf(session).Of(list)) {
        answer.iCount = waiting->Count();
        const int first = std::clamp(start, 0, waiting->Count());
        const int shown = std::min(waiting->Count() - first, answer.stRedrawList.Count());
        for (int i = 0; i < shown; i++) answer.stRedrawList[i] = (*waiting)[first + i];
    }
    session.Send(answer);
}
void ListRedraws(GameServer&, Session& session, const CP_REDRAWLIST& request) {
    TellWaiting(session, request.iType, request.iStartIndex);
}

STRUCT_REDRAWINFO* FindWaiting(Session& session, int list, int unique) {
    List<STRUCT_REDRAWINFO>* const waiting = WaitingOf(session).Of(list);
    return waiting ? waiting->Find([&](const auto& entry) { return entry.iIndex == unique; }) : nullptr;
}

// Ten guardians that the player has kept as they were drawn bring a gift, too, and ten rare ones a better gift. In
// place of their real grades they are counted with these two, since clients show the counts of these.
constexpr int CountedAsPlain = 2, CountedAsRare = 3, LeastRare = LeastToChange + 1;
void CountKept(Hero& hero, int grade) {
    CountTowardsGift(hero, RewardType::Suho_Confirmed, grade >= LeastRare ? CountedAsRare : CountedAsPlain);
}
void RewardKept(GameServer& server, Session& session, int counter) {
    const bool areRare = CP_SYNTHESIS_FULLSTACK_REQUSET::GradeOfFailures(counter) == CountedAsRare;
    const int gift = server.world.Define(areRare ? "SuhoFullStack_ItemIndex_High" : "SuhoFullStack_ItemIndex_Low");
    HandItem(*session.Playing, server.world.Items.at(gift), 1);
}
const GiftAfterTen keptGuardians(RewardType::Suho_Confirmed, RewardKept);

// Keeps a piece that was waiting. That is possible even after the time for drawing again has run out.
void KeepWaiting(GameServer& server, Session& session, int list, int unique) {
    SP_REDRAW answer;
    answer.iActionType = RedrawAnswer::Keep;
    answer.iType = list;
    answer.iRedrawIndex = unique;
    const STRUCT_REDRAWINFO* one = FindWaiting(session, list, unique);
    if (!one) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int piece = one->iItemIndex;
    const PieceRules& kind = KindOf(server, list, piece);
    WaitingOf(session).ByList.at(list).RemoveAll([&](const auto& entry) { return entry.iIndex == unique; });
    kind.Keep(server, session, piece);
    if (kind.Kind == PieceKind::Guardians) CountKept(*session.Playing->Self, kind.All(server).at(piece));
    answer.iItemIndex = piece;
    session.Send(answer);
}

// The pieces that may replace this one: any of its grade, or, after the last random redraw, those that the player
// names. Empty when the request doesn't fit the number of redraws so far.
std::set<int> ChoicesFor(GameServer& server, int list, const STRUCT_REDRAWINFO& one, const std::set<int>& named) {
    std::set<int> ofGrade;
    for (const auto& [piece, grade] : KindOf(server, list, one.iItemIndex).All(server))
        if (grade == one.iGrade) ofGrade.insert(piece);
    if (one.iDrawCount < MostRedraws) return named.empty() ? ofGrade : std::set<int>();
    const bool mayChoose = one.iDrawCount == MostRedraws && std::ranges::includes(ofGrade, named);
    return mayChoose ? named : std::set<int>();
}
void DrawAgain(GameServer& server, Session& session, int list, int unique, const std::set<int>& named) {
    SP_REDRAW answer;
    answer.iActionType = RedrawAnswer::Change;
    answer.iType = list;
    answer.iRedrawIndex = unique;
    STRUCT_REDRAWINFO* one = FindWaiting(session, list, unique);
    if (!one || server.Clock() >= static_cast<uint32_t>(int{one->iTimestamp}))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    std::set<int> choices = ChoicesFor(server, list, *one, named);
    if (choices.empty()) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (!Pay(*session.Playing, Currency::Rubies, PriceOf(server.world, list, *one)))
        return session.Send(answer, ENUM_ALL_ERROR_CASH_BUY_ERROR_COST);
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

int GradeIn(const std::map<int, int>& grades, int piece) {
    const auto grade = grades.find(piece);
    return grade == grades.end() ? 0 : grade->second;
}
int AnyOfGrade(GameServer& server, const std::map<int, int>& grades, int grade) {
    std::vector<int> choices;
    for (const auto& [piece, each] : grades)
        if (each == grade) choices.push_back(piece);
    return choices.empty() ? 0 : server.chance.OneOf(choices);
}

std::vector<PieceRules>& Pieces::Kinds() {
    static std::vector<PieceRules> all;
    return all;
}
const PieceRules& Pieces::Of(PieceKind kind) {
    return *std::ranges::find(Kinds(), kind, &PieceRules::Kind);
}
PieceKind KindDrawnAs(GachaType draw) {
    for (const PieceRules& kind : Pieces::Kinds())
        if (draw != GachaType::Null && kind.Numbers.Draw == draw) return kind.Kind;
    throw std::invalid_argument(fmt::format("A draw of the kind {} brings no pieces", static_cast<int>(draw)));
}

bool CanBeRedrawn(const std::map<int, int>& grades, int piece) {
    const int grade = grades.at(piece);
    const bool hasOthers =
        std::ranges::any_of(grades, [&](const auto& other) { return other.first != piece && other.second == grade; });
    return grade >= LeastToChange && grade != Limits::GradeOfFeasts && hasOthers;
}
void KeepOrOffer(GameServer& server, Session& session, PieceKind kind, int piece) {
    const PieceRules& rules = Pieces::Of(kind);
    if (rules.Numbers.Redraws == ConfirmType::Null || !CanBeRedrawn(rules.All(server), piece))
        return rules.Keep(server, session, piece);
    OfferRedraw(server, session, kind, piece);
    TellRedraws(session, kind);
}
static bool IsPiece(const GameServer& server, PieceKind kind, int piece) {
    return Pieces::Of(kind).All(server).contains(piece);
}
void TakeDrawn(GameServer& server, Session& session, PieceKind kind, int piece) {
    if (IsPiece(server, kind, piece)) KeepOrOffer(server, session, kind, piece);
}
void GivePiece(GameServer& server, Session& session, PieceKind kind, int piece) {
    if (IsPiece(server, kind, piece)) Pieces::Of(kind).Keep(server, session, piece);
}

void OfferRedraw(GameServer& server, Session& session, PieceKind kind, int piece, int drawnAgain) {
    constexpr uint32_t TimeToDecide = 3 * Days::Day;
    const PieceRules& rules = Pieces::Of(kind);
    Waiting& waiting = WaitingOf(session);
    waiting.ByList[ListOf(rules)].Add({.iIndex = ++waiting.Last,
                                       .iGrade = rules.All(server).at(piece),
                                       .iItemIndex = piece,
                                       .iDrawCount = drawnAgain,
                                       .iTimestamp = static_cast<int>(server.Clock() + TimeToDecide),
                                       .iNew = 1});
}
void TellRedraws(Session& session, PieceKind kind) {
    TellWaiting(session, ListOf(Pieces::Of(kind)), 0);
}

int NumberOfDraw(GachaType draw) {
    using DrawWithoutGoods::Kinds;
    return DrawWithoutGoods::First + static_cast<int>(std::ranges::find(Kinds, draw) - std::begin(Kinds));
}
void ShowGift(Session& session, PieceKind kind, int piece) {
    const GachaType draw = Pieces::Of(kind).Numbers.Draw;
    if (draw == GachaType::Null) return;
    SP_Random shown;
    shown.iCSID = NumberOfDraw(draw);
    shown.RandomIDX[0] = piece;
    session.Send(shown);
}

static const Answers<ListRedraws, KeepOrChange, Choose> requestsOfPieces(Stage::Playing);

} // namespace Server
