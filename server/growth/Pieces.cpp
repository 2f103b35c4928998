#include "server/growth/Pieces.h"
#include "protocol/Enums.h"
#include "protocol/Growth.h"
#include "protocol/Limits.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "server/Days.h"
#include "server/ForTrying.h"
#include "server/Table.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
constexpr int MostRedraws = Limits::Redraws;
constexpr int FailuresNeeded = 10; // failures after which the player gets a piece of the next grade

struct Waiting {
    std::map<int, List<STRUCT_REDRAWINFO>> ByKind;
    int Last = 0;
};
struct Failures {
    std::map<RewardType, std::array<int, 3>> ByKind;
};
// Each guardian that the player keeps without drawing again is counted, too, and ten of them bring a gift. Guardians of
// the highest grades have a counter of their own, with a better gift.
namespace KeptGuardians {
constexpr size_t Plain = 1, Better = 2;
}
// The kind of a piece; several kinds can share a number for redraws.
const PieceKind& KindOf(const GameServer& server, int redraws, int piece) {
    for (const PieceKind& kind : Pieces::Kinds())
        if (kind.Redraws == redraws && kind.All(server).contains(piece)) return kind;
    throw std::invalid_argument(fmt::format("{} can't be drawn again", piece));
}
// The price of drawing this piece again, by the client's table.
int PriceOf(const GameServer& server, int type, const STRUCT_REDRAWINFO& one) {
    const Table::Row* row = server.world.ClientTable("ItemRedraw").Find({{"type", type}, {"stone", one.iItemIndex}});
    return row ? row->Int(row->Place("cost1") + one.iDrawCount) : 0;
}
// Only on servers for trying things out: offers some pieces of each kind. The last one can't be drawn at random any
// more.
void OfferGifts(GameServer& server, Session& session, int redraws) {
    for (const PieceKind& kind : Pieces::Kinds())
        for (int gift : kind.Gifts)
            if (kind.Redraws == redraws)
                OfferRedraw(server, session, redraws, gift, gift == kind.Gifts.back() ? MostRedraws : 0);
}
// Null when no kind of piece has this number for redraws.
List<STRUCT_REDRAWINFO>* WaitingOf(GameServer& server, Session& session, int redraws) {
    const bool isKnown =
        std::ranges::any_of(Pieces::Kinds(), [&](const auto& kind) { return kind.Redraws == redraws; });
    if (redraws == RedrawKind::None || !isKnown) return nullptr;
    auto& all = session.Playing->Self->Of<Waiting>().ByKind;
    const bool isFirstTime = all.try_emplace(redraws).second;
    if (isFirstTime && ForTrying::IsGiven) OfferGifts(server, session, redraws);
    return &all[redraws];
}
void ListRedraws(GameServer& server, Session& session, const CP_REDRAWLIST& request) {
    TellRedraws(server, session, request.iType, request.iStartIndex);
}

// The client's show of a draw hides the field, so monsters leave the player alone until he acts.
void WatchShow(Player& player) {
    constexpr int64_t LongestMs = 10'000;
    player.ArrivesUntil = std::max(player.ArrivesUntil, player.Now + LongestMs);
}

// Congratulates the player on a guardian or transform of the highest grades.
void Celebrate(const GameServer& server, Session& session, const PieceKind& kind, int piece) {
    constexpr int Best = 5; // the least grade for which there is a message
    if (kind.All(server).at(piece) < Best) return;
    if (kind.Drawn == GachaType::SUHO) TellOne(session, NoticeLook::Celebration, "귀한 신수가 곁에 남았습니다!");
    if (kind.Drawn == GachaType::TRANSFORM)
        TellOne(session, NoticeLook::Celebration, "이제 귀한 모습으로 둔갑할 수 있습니다!");
}

STRUCT_REDRAWINFO* FindWaiting(GameServer& server, Session& session, int type, int unique) {
    auto* waiting = WaitingOf(server, session, type);
    return waiting ? waiting->Find([&](const auto& entry) { return entry.iIndex == unique; }) : nullptr;
}

// Keeps a piece that was waiting. That is possible even after the time for drawing again has run out.
void KeepWaiting(GameServer& server, Session& session, int type, int unique) {
    SP_REDRAW answer;
    answer.iActionType = RedrawAnswer::Keep;
    answer.iType = type;
    answer.iRedrawIndex = unique;
    const STRUCT_REDRAWINFO* one = FindWaiting(server, session, type, unique);
    if (!one) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int piece = one->iItemIndex;
    const PieceKind& kind = KindOf(server, type, piece);
    WaitingOf(server, session, type)->RemoveAll([&](const auto& entry) { return entry.iIndex == unique; });
    kind.Keep(server, session, piece);
    Celebrate(server, session, kind, piece);
    if (kind.Failures == RewardType::Suho) {
        const bool isBetter = kind.All(server).at(piece) > LeastToChange;
        ++FailuresOf(*session.Playing->Self,
                     RewardType::Suho_Confirmed)[isBetter ? KeptGuardians::Better : KeptGuardians::Plain];
    }
    answer.iItemIndex = piece;
    session.Send(answer);
}

// The pieces that may replace this one: any of its grade, or, after the last random redraw, those that the player
// names. Empty when the request doesn't fit the number of redraws so far.
std::set<int> ChoicesFor(GameServer& server, int type, const STRUCT_REDRAWINFO& one, const std::set<int>& named) {
    const bool isLastTime = one.iDrawCount == MostRedraws;
    if (one.iDrawCount > MostRedraws || isLastTime == named.empty()) return {};
    std::set<int> choices;
    for (const auto& [piece, grade] : KindOf(server, type, one.iItemIndex).All(server))
        if (grade == one.iGrade && (!isLastTime || named.contains(piece))) choices.insert(piece);
    const bool areAllFit = !isLastTime || choices.size() == named.size();
    return areAllFit ? choices : std::set<int>();
}
void DrawAgain(GameServer& server, Session& session, int type, int unique, const std::set<int>& named) {
    SP_REDRAW answer;
    answer.iActionType = RedrawAnswer::Change;
    answer.iType = type;
    answer.iRedrawIndex = unique;
    STRUCT_REDRAWINFO* one = FindWaiting(server, session, type, unique);
    if (!one || server.Clock() >= static_cast<uint32_t>(int{one->iTimestamp}))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    std::set<int> choices = ChoicesFor(server, type, *one, named);
    if (choices.empty()) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (!Pay(*session.Playing, Currency::Rubies, PriceOf(server, type, *one)))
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

// Hands over a drawn piece, or offers a new draw if it is good and its kind allows that.
static void KeepOrOffer(GameServer& server, Session& session, const PieceKind& kind, int piece) {
    if (kind.Redraws == RedrawKind::None) return kind.Keep(server, session, piece);
    const auto all = kind.All(server);
    const int grade = all.at(piece);
    const bool hasOthers =
        std::ranges::any_of(all, [&](const auto& other) { return other.first != piece && other.second == grade; });
    if (grade < LeastToChange || grade == Limits::GradeOfFeasts || !hasOthers) return kind.Keep(server, session, piece);
    OfferRedraw(server, session, kind.Redraws, piece);
    TellRedraws(server, session, kind.Redraws);
}
static const PieceKind* KindOfDrawn(const GameServer& server, GachaType drawn, int piece) {
    for (const PieceKind& kind : Pieces::Kinds())
        if (kind.Drawn == drawn && (!kind.All || kind.All(server).contains(piece))) return &kind;
    return nullptr;
}
void KeepPiece(GameServer& server, Session& session, GachaType drawn, int piece) {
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
List<int> DrawPieces(Session& session, GachaType kind, int times, const std::function<int()>& draw) {
    constexpr int Tries = 50; // the player may have all pieces of this kind already
    const auto drawn = std::ranges::find(Pieces::Kinds(), kind, &PieceKind::Drawn);
    const bool isFirst = session.Playing->Self->Of<KindsDrawn>().All.insert(ToInt(kind)).second;
    const bool bringsNew = isFirst && drawn != Pieces::Kinds().end() && drawn->Has;
    List<int> pieces;
    for (int i = 0; i < times; ++i) {
        int piece = draw();
        for (int tries = 0; bringsNew && tries < Tries && drawn->Has(session, piece); ++tries) piece = draw();
        pieces.Add(piece);
    }
    return pieces;
}

void OfferRedraw(GameServer& server, Session& session, int kind, int piece, int drawnAgain) {
    List<STRUCT_REDRAWINFO>& waiting = *WaitingOf(server, session, kind);
    const int grade = KindOf(server, kind, piece).All(server).at(piece);
    int& last = session.Playing->Self->Of<Waiting>().Last;
    waiting.Add({.iIndex = ++last,
                 .iGrade = grade,
                 .iItemIndex = piece,
                 .iDrawCount = drawnAgain,
                 .iTimestamp = static_cast<int>(server.Clock() + 3 * Days::Day),
                 .iNew = 1});
}

void TellRedraws(GameServer& server, Session& session, int kind, int start) {
    SP_REDRAWLIST list;
    list.iType = kind;
    if (const auto* waiting = WaitingOf(server, session, kind)) {
        list.iCount = waiting->Count();
        const int first = std::clamp(start, 0, waiting->Count());
        const int shown = std::min(waiting->Count() - first, list.stRedrawList.Count());
        for (int i = 0; i < shown; i++) list.stRedrawList[i] = (*waiting)[first + i];
    }
    session.Send(list);
}

std::array<int, 3>& FailuresOf(Hero& hero, RewardType kind) {
    if (kind == RewardType::Suho_Confirmed) return hero.Of<Failures>().ByKind[kind];
    constexpr int TooFew = 6; // for trying things out: nearly enough, so that a gift can be seen that isn't there yet
    const auto first = ForTrying::IsGiven ? std::array{FailuresNeeded, FailuresNeeded, TooFew} : std::array<int, 3>();
    return hero.Of<Failures>().ByKind.try_emplace(kind, first).first->second;
}
int NumberOfDraw(GachaType kind) {
    using enum GachaType;
    constexpr int First = 10'000;
    static constexpr std::array kinds{ZODIAC, SUHO, TRANSFORM, MAPAE, GEM, Emblem};
    return First + static_cast<int>(std::ranges::find(kinds, kind) - kinds.begin());
}
void ShowGift(Session& session, GachaType kind, int piece) {
    SP_Random shown;
    shown.iCSID = NumberOfDraw(kind);
    shown.RandomIDX[0] = piece;
    session.Send(shown);
}
// Whether a joining brings a better grade. The chance comes from the table that players see; kinds without rows there
// share one chance.
bool Rises(GameServer& server, RewardType kind, int grade, const std::function<int(int piece)>& gradeOf) {
    static const std::map<RewardType, int> groups{{RewardType::Transform, 200},
                                                  {RewardType::ZodiacStone, 300},
                                                  {RewardType::Suho, 100},
                                                  {RewardType::Gem, 400}}; // the group for grade 1 less one
    int all = 0, better = 0;
    const auto group = groups.find(kind);
    const auto outcomes =
        group == groups.end() ? server.world.Draws.end() : server.world.Draws.find(group->second + grade);
    if (outcomes != server.world.Draws.end())
        for (const DrawOutcome& outcome : outcomes->second) {
            const int made = gradeOf(outcome.Index);
            if (made > 0) all += outcome.Chance;
            if (made > grade) better += outcome.Chance;
        }
    if (all > 0) return server.chance.Range(1, all) <= better;
    constexpr int UsualTries = 3;
    const int tries = server.world.Define("EightStoneCombine_Tries");
    return server.chance.Range(1, tries > 0 ? tries : UsualTries) == 1;
}

// Checks the pieces of a joining in groups of four. Each group must be of one grade that has a price, and the player
// must have enough spare pieces; otherwise Result isn't SUCCESS.
static Joining InFours(const PiecesToJoin& pieces) {
    constexpr int Group = Limits::JoinedPieces;
    Joining joining;
    int count = 0;
    for (int piece : pieces.All) {
        if (piece == 0) break;
        const int grade = pieces.GradeOf(piece);
        if (count % Group == 0) joining.Grades.Add(grade);
        ++count;
        ++joining.Used[piece];
        const bool hasPrice = grade > 0 && grade < static_cast<int>(pieces.Prices.size());
        if (!hasPrice || grade != joining.Grades.Last() || joining.Used[piece] > pieces.SpareOf(piece))
            joining.Result = ENUM_ALL_ERROR_FAILED;
    }
    if (count == 0 || count % Group != 0) joining.Result = ENUM_ALL_ERROR_FAILED;
    return joining;
}
Joining JoinFours(GameServer& server, Session& session, const PiecesToJoin& pieces) {
    const RewardType kind = pieces.Failures;
    Joining joining = InFours(pieces);
    int price = 0;
    if (joining.Result == SUCCESS)
        for (int grade : joining.Grades) price += pieces.Prices[static_cast<size_t>(grade)];
    if (session.Playing->Self->Money < price) joining.Result = ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    if (joining.Result != SUCCESS) return joining;
    GiveMoney(*session.Playing, -price);
    constexpr int LastCounted = 3;
    for (int& grade : joining.Grades) {
        if (Rises(server, kind, grade, pieces.GradeOf))
            ++grade;
        else if (kind != RewardType() && grade <= LastCounted)
            ++FailuresOf(*session.Playing->Self, kind)[static_cast<size_t>(grade - 1)];
    }
    return joining;
}

// --- Gifts for enough failures

static void CountFailures(GameServer&, Session& session, const CP_SYNTHESIS_FULLSTACK_COUNT& request) {
    SP_SYNTHESIS_FULLSTACK_COUNT answer;
    answer.i32Type = request.i32Type;
    const auto& failures = FailuresOf(*session.Playing->Self, RewardType{int{request.i32Type}});
    for (int i = 0; i < answer.i32Count.Count(); i++) {
        answer.i32Count[i] = failures[static_cast<size_t>(i)];
        answer.i32TradeCount[i] = FailuresNeeded;
    }
    session.Send(answer);
}

// The next two hand out a gift; false when there is none for this counter.
static bool RewardFailed(GameServer& server, Session& session, RewardType kind, int grade) {
    for (const PieceKind& pieces : Pieces::Kinds()) {
        if (kind == RewardType() || pieces.Failures != kind) continue;
        if (pieces.Reward) {
            pieces.Reward(server, session, grade);
            return true;
        }
        const int gift = AnyOfGrade(server, pieces.All(server), grade);
        if (gift == 0) continue;
        if (pieces.Drawn != GachaType::Null) ShowGift(session, pieces.Drawn, gift);
        KeepOrOffer(server, session, pieces, gift);
        return true;
    }
    return false;
}
static bool RewardKeptGuardians(const GameServer& server, Session& session, size_t counter) {
    if (counter != KeptGuardians::Plain && counter != KeptGuardians::Better) return false;
    const int gift = server.world.Define(counter == KeptGuardians::Plain ? "SuhoFullStack_ItemIndex_Low"
                                                                         : "SuhoFullStack_ItemIndex_High");
    if (gift != 0) HandItem(*session.Playing, server.world.Items.at(gift), 1);
    return gift != 0;
}
static void RewardFailures(GameServer& server, Session& session, const CP_SYNTHESIS_FULLSTACK_REQUSET& request) {
    SP_SYNTHESIS_FULLSTACK_REQUSET answer;
    answer.i32Type = request.i32RewardType;
    const RewardType kind{int{request.i32RewardType}};
    std::array<int, 3>& counters = FailuresOf(*session.Playing->Self, kind);
    const auto reward = [&](size_t counter) {
        return kind == RewardType::Suho_Confirmed
                   ? RewardKeptGuardians(server, session, counter)
                   : RewardFailed(server, session, kind, request.GradeOfGift(static_cast<int>(counter)));
    };
    // A negative number becomes a very large one, which is refused below.
    const auto counter = static_cast<size_t>(int{request.i32RewardGrade});
    if (counter < counters.size() && counters[counter] >= FailuresNeeded && reward(counter))
        counters[counter] -= FailuresNeeded;
    else
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}

static const Answers<ListRedraws, KeepOrChange, Choose, CountFailures, RewardFailures> requestsOfPieces(Stage::Playing);

} // namespace Server
