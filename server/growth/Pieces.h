// What guardians, transforms, stones, tablets, gems and emblems have in common: four pieces of a grade are joined to
// one; a good piece can be drawn again before the player keeps it; ten failed joinings bring a better piece. The
// server names each kind by its PieceKind, and the kind's own file registers its PieceRules. The functions are in two
// files:
//
//     Pieces.cpp     drawing pieces, and drawing them again
//     Joining.cpp    joining them, and the gifts for ten failures
#pragma once

#include "protocol/Limits.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Shops.h"
#include "server/Feature.h"

namespace Server {

enum class PieceKind { Tablets, Guardians, Transforms, ZodiacStones, EightStones, Gems, Emblems };

// By which numbers clients know a kind. Only messages to them and what is saved need these.
struct NumbersOfPieces {
    GachaType Draw = GachaType::Null;        // of its draws; Null: clients have no draw of it, and no show
    ConfirmType Redraws = ConfirmType::Null; // of the list of those that can be drawn again; Null: they can't be
    RewardType Failures{};                   // of its failed joinings; RewardType(): they aren't counted
};
struct PieceRules {
    PieceKind Kind{};
    NumbersOfPieces Numbers;
    std::map<int, int> (*All)(const GameServer& server);           // all pieces, with their grades
    void (*Keep)(GameServer& server, Session& session, int piece); // gives the player a piece that he has drawn
    std::vector<int> ToTry; // pieces that wait for a redraw on servers for trying things out: see ForTrying.h
};
class Pieces {
public:
    explicit Pieces(const PieceRules& rules) { Kinds().push_back(rules); }
    static std::vector<PieceRules>& Kinds();
    static const PieceRules& Of(PieceKind kind);
};

// --- Drawing

PieceKind KindDrawnAs(GachaType draw); // what a draw brings that a table names by the client's number
int GradeIn(const std::map<int, int>& grades, int piece); // 0 when there is no such piece
// A random piece of that grade; 0 when there is none.
int AnyOfGrade(GameServer& server, const std::map<int, int>& grades, int grade);
// Gives the player a piece that he has drawn; good ones can be drawn again first.
void TakeDrawn(GameServer& server, Session& session, PieceKind kind, int piece);
void KeepOrOffer(GameServer& server, Session& session, PieceKind kind, int piece); // the same without a show
// Gives the player a piece that he hasn't drawn himself. He can't draw it again, however good it is.
void GivePiece(GameServer& server, Session& session, PieceKind kind, int piece);
// Shows a gift like something drawn in that kind's window, if clients have a show for it.
void ShowGift(Session& session, PieceKind kind, int piece);
int NumberOfDraw(GachaType draw); // by which the client knows draws that aren't in the cash shop

// --- Drawing again

constexpr int LeastToChange = Limits::LeastRedrawnGrade; // from this grade on, pieces can be drawn again
// Whether a piece can be drawn again: only a good one, and only if there are others of its grade. `grades` has all
// pieces of its kind.
bool CanBeRedrawn(const std::map<int, int>& grades, int piece);
// Puts a piece aside until the player keeps it or draws again. After five redraws he can name three pieces instead, and
// gets one of them. `drawnAgain` is how many of the redraws are used up.
void OfferRedraw(GameServer& server, Session& session, PieceKind kind, int piece, int drawnAgain = 0);
// Sends the list of waiting pieces. The client asks for it only when it opens the window, so an open window needs this
// after each change.
void TellRedraws(Session& session, PieceKind kind);

// --- Joining

struct Joining {
    int Result = SUCCESS;
    std::map<int, int> Used; // how many of each piece the joining takes
    List<int> Grades;        // the grade of each new piece; some are better than their materials
};
struct PiecesToJoin {
    PieceKind Kind{};
    std::optional<RewardType> Failures = std::nullopt; // counted with these instead of its own kind's
    List<int> All;                                     // each four in a row become one
    std::function<int(int piece)> GradeOf;
    std::function<int(int piece)> SpareOf; // how many of this piece may be used up
    Limits::GradePrices Prices = Limits::JoiningPrices;
};
// Takes the coins and counts failures towards a gift. The caller takes the used pieces and hands out the new ones.
Joining JoinFours(Session& session, const PiecesToJoin& pieces);

// --- Gifts after ten failed joinings, and after ten of some other things

// Counts one failure, try or the like with something of that grade; those of the highest grades don't count.
void CountTowardsGift(Hero& hero, RewardType what, int grade);
// Ten failures of a grade bring a piece of the next one. This is for what brings another gift, or hands it out in
// another way: `give` gets the counter that is full. CP_SYNTHESIS_FULLSTACK_REQUSET tells which grade it has counted,
// and the grade of a gift.
class GiftAfterTen {
public:
    using Function = void (*)(GameServer& server, Session& session, int counter);
    GiftAfterTen(RewardType what, Function give) { All()[what] = give; }
    static std::map<RewardType, Function>& All();
};

} // namespace Server
