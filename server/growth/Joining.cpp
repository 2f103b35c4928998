// Joining pieces, and the gifts for those who have often failed at it or have done some other things often.
#include "server/growth/Pieces.h"

#include "protocol/DrawChances.h"
#include "protocol/Growth.h"
#include "server/ForTrying.h"
#include "server/Table.h"

namespace Server {

namespace {
constexpr int NeededForGift = 10;

struct Failures { // and what else is counted towards a gift
    std::map<RewardType, std::array<int, 3>> ByKind;
};
} // namespace

// How much is counted already: by grade, the first for grade 1.
static std::array<int, 3>& CountersOf(Hero& hero, RewardType what) {
    constexpr int TooFew = 6; // for trying things out: nearly enough, so that a gift can be seen that isn't there yet
    const auto first = ForTrying::IsGiven ? std::array{NeededForGift, NeededForGift, TooFew} : std::array<int, 3>();
    return hero.Of<Failures>().ByKind.try_emplace(what, first).first->second;
}
void CountTowardsGift(Hero& hero, RewardType what, int grade) {
    std::array<int, 3>& counters = CountersOf(hero, what);
    const auto counter = static_cast<size_t>(grade - 1);
    if (counter < counters.size()) ++counters[counter];
}

// Whether four pieces of a grade become one of the next grade. The chance comes from the table that players see; kinds
// without rows there share one chance.
static bool Rises(const Player& player, PieceKind kind, int grade, const std::function<int(int piece)>& gradeOf) {
    const GameServer& server = player.Link.server;
    int all = 0, better = 0;
    const auto outcomes = server.world.Draws.find(GroupOfJoining(Pieces::Of(kind).Numbers.Draw, grade));
    if (outcomes != server.world.Draws.end())
        for (const DrawOutcome& outcome : outcomes->second) {
            const int made = gradeOf(outcome.Index);
            if (made > 0) all += outcome.Chance;
            if (made > grade) better += outcome.Chance;
        }
    if (all == 0) {
        const int tries = server.world.Define("EightStoneCombine_Tries");
        all = tries > 0 ? tries : Limits::TriesForBetterGrade;
        better = 1;
    }
    return player.DrawTry(1.0 * better / all, all).IsSuccess;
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
Joining JoinFours(Session& session, const PiecesToJoin& pieces) {
    const RewardType failures = pieces.Failures.value_or(Pieces::Of(pieces.Kind).Numbers.Failures);
    Joining joining = InFours(pieces);
    if (joining.Result != SUCCESS) return joining;
    int price = 0;
    for (int grade : joining.Grades) price += Limits::PriceOfJoining(pieces.Prices, grade);
    if (!Pay(*session.Playing, Currency::Coins, price)) {
        joining.Result = ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
        return joining;
    }
    for (int& grade : joining.Grades) {
        if (Rises(*session.Playing, pieces.Kind, grade, pieces.GradeOf))
            ++grade;
        else if (failures != RewardType())
            CountTowardsGift(*session.Playing->Self, failures, grade);
    }
    return joining;
}

// --- The gifts

std::map<RewardType, GiftAfterTen::Function>& GiftAfterTen::All() {
    static std::map<RewardType, Function> all;
    return all;
}

// Whether anybody hands out a gift for it. Clients can name any number; what has no gift has no counters either.
static bool HasGift(RewardType what) {
    const auto isOfPieces = [what](const PieceRules& pieces) { return pieces.Numbers.Failures == what; };
    return what != RewardType() &&
           (GiftAfterTen::All().contains(what) || std::ranges::any_of(Pieces::Kinds(), isOfPieces));
}
static void TellCounters(GameServer&, Session& session, const CP_SYNTHESIS_FULLSTACK_COUNT& request) {
    SP_SYNTHESIS_FULLSTACK_COUNT answer;
    answer.i32Type = request.i32Type;
    const RewardType what{int{request.i32Type}};
    const auto counters = HasGift(what) ? CountersOf(*session.Playing->Self, what) : std::array<int, 3>();
    for (int i = 0; i < answer.i32Count.Count(); i++) {
        answer.i32Count[i] = counters[static_cast<size_t>(i)];
        answer.i32TradeCount[i] = NeededForGift;
    }
    session.Send(answer);
}

// Hands out the gift for a full counter; false when there is none.
static bool HandOutGift(GameServer& server, Session& session, RewardType what, int counter) {
    if (const auto own = GiftAfterTen::All().find(what); own != GiftAfterTen::All().end()) {
        own->second(server, session, counter);
        return true;
    }
    for (const PieceRules& pieces : Pieces::Kinds()) {
        if (pieces.Numbers.Failures != what) continue;
        const int gift = AnyOfGrade(server, pieces.All(server), CP_SYNTHESIS_FULLSTACK_REQUSET::GradeOfGift(counter));
        if (gift == 0) continue;
        ShowGift(session, pieces.Kind, gift);
        KeepOrOffer(server, session, pieces.Kind, gift);
        return true;
    }
    return false;
}
static void GiveGift(GameServer& server, Session& session, const CP_SYNTHESIS_FULLSTACK_REQUSET& request) {
    SP_SYNTHESIS_FULLSTACK_REQUSET answer;
    answer.i32Type = request.i32RewardType;
    const RewardType what{int{request.i32RewardType}};
    if (!HasGift(what)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    std::array<int, 3>& counters = CountersOf(*session.Playing->Self, what);
    // A negative number becomes a very large one, which is refused below.
    const auto counter = static_cast<size_t>(int{request.i32RewardGrade});
    if (counter < counters.size() && counters[counter] >= NeededForGift &&
        HandOutGift(server, session, what, static_cast<int>(counter)))
        counters[counter] -= NeededForGift;
    else
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}

static const Answers<TellCounters, GiveGift> requestsOfJoining(Stage::Playing);

} // namespace Server
