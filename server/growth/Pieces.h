// What guardians, transforms, stones, tablets, gems and emblems have in common: four pieces of a grade are joined to
// one; a good piece can be drawn again before the player keeps it; enough failed joinings bring a better piece. Each of
// these kinds registers itself with a PieceKind. The functions are in two files:
//
//     Pieces.cpp     drawing pieces, and drawing them again
//     Joining.cpp    joining them, and the gifts for failures
#pragma once

#include "protocol/Limits.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Shops.h"
#include "server/Feature.h"

namespace Server {

// What can be drawn again, by the client's ConfirmType. Tablets and eight stones share a number.
namespace RedrawKind {
enum : int {
    None = static_cast<int>(ConfirmType::Null),
    TabletsAndEightStones = static_cast<int>(ConfirmType::Mapae),
    Guardians = static_cast<int>(ConfirmType::Sinsu),
    ZodiacStones = static_cast<int>(ConfirmType::ZodiacStone),
    Transforms = static_cast<int>(ConfirmType::Transform)
};
} // namespace RedrawKind

struct PieceKind {
    int RedrawnAs = RedrawKind::None;
    RewardType Failures{};  // the type under which failed joinings are counted; RewardType() when they aren't
    std::vector<int> ToTry; // pieces that wait for a redraw on servers for trying things out: see ForTrying.h
    // All pieces, with their grades. Only asked of kinds that can be drawn again, or that count failures without
    // Reward.
    std::map<int, int> (*All)(const GameServer& server) = nullptr;
    // Gives the player a piece that he has drawn. Only kinds that just hand out gifts for failures have none.
    void (*Keep)(GameServer& server, Session& session, int piece) = nullptr;
    GachaType Drawn = GachaType::Null; // the type of draw in the cash shop that brings such pieces
    // Whether the player owns it; without this function the first draw may bring a piece that he has.
    bool (*Has)(Session& session, int piece) = nullptr;
    // Hands out the gift for enough failures; `grade` is its grade. Without this function it is any piece of that
    // grade.
    void (*Reward)(GameServer& server, Session& session, int grade) = nullptr;
};
class Pieces {
public:
    explicit Pieces(const PieceKind& kind) { Kinds().push_back(kind); }
    static std::vector<PieceKind>& Kinds();
};

// In the functions below, `drawn` is the type of draw that names a kind of pieces, and `redrawKind` its RedrawKind.

// --- Drawing

// Eight stones have no draw in the cash shop, so clients have no type for it.
constexpr GachaType DrawOfEightStones{static_cast<int>(GachaType::Null) + 1};

// A random piece of that grade; 0 when there is none.
int AnyOfGrade(GameServer& server, const std::map<int, int>& grades, int grade);
// Draws so many pieces. A player's first draw of a kind only brings pieces that he doesn't own yet, as far as there are
// any.
List<int> DrawPieces(Session& session, GachaType drawn, int times, const std::function<int()>& draw);
// Gives the player a piece that he has drawn; good ones can be drawn again first.
void TakeDrawn(GameServer& server, Session& session, GachaType drawn, int piece);
void KeepOrOffer(GameServer& server, Session& session, const PieceKind& kind, int piece); // the same without a show
// Gives the player a piece that he hasn't drawn himself. He can't draw it again, however good it is.
void GivePiece(GameServer& server, Session& session, GachaType given, int piece);
void ShowGift(Session& session, GachaType drawn, int piece); // shows a gift like something drawn in that kind's window
int NumberOfDraw(GachaType drawn); // by which the client knows draws that aren't in the cash shop

// --- Drawing again

constexpr int LeastToChange = Limits::LeastRedrawnGrade; // from this grade on, pieces can be drawn again
// From this grade on, a guardian or transform that the player keeps is celebrated, and guardians count for a better
// gift.
constexpr int LeastRare = LeastToChange + 1;
// Whether a piece can be drawn again: only a good one, and only if there are others of its grade. `grades` has all
// pieces of its kind.
bool CanBeRedrawn(const std::map<int, int>& grades, int piece);
// Puts a piece aside until the player keeps it or draws again. After five redraws he can name three pieces instead, and
// gets one of them. `drawnAgain` is how many of the redraws are used up.
void OfferRedraw(GameServer& server, Session& session, int redrawKind, int piece, int drawnAgain = 0);
// Sends the list of waiting pieces. The client asks for it only when it opens the window, so an open window needs this
// after each change.
void TellRedraws(Session& session, int redrawKind, int start = 0);

// --- Joining

struct Joining {
    int Result = SUCCESS;
    std::map<int, int> Used; // how many of each piece the joining takes
    List<int> Grades;        // the grade of each new piece; some are better than their materials
};
struct PiecesToJoin {
    RewardType Failures; // the type under which failures are counted
    List<int> All;       // each four in a row become one
    std::function<int(int piece)> GradeOf;
    std::function<int(int piece)> SpareOf; // how many of this piece may be used up
    Limits::GradePrices Prices = Limits::JoiningPrices;
};
// Takes the coins and counts failures. The caller takes the used pieces and hands out the new ones.
Joining JoinFours(GameServer& server, Session& session, const PiecesToJoin& pieces);
// Counts a failure with pieces of that grade; those of the highest grades don't count.
void CountFailure(Hero& hero, RewardType kind, int grade);

} // namespace Server
