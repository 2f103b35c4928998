// What guardians, transforms, stones, tablets and gems have in common: four pieces of a grade are joined to one; a good
// piece can be drawn again before the player keeps it; enough failed joinings bring a better piece. Each of these kinds
// registers itself with a PieceKind.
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
    int Redraws = RedrawKind::None;
    RewardType Failures{};  // the type under which failed joinings are counted; RewardType() when they aren't
    std::vector<int> Gifts; // pieces that wait for a redraw on servers for trying things out: see ForTrying.h
    std::map<int, int> (*All)(const GameServer& server) = nullptr; // all pieces of the kind, with their grades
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

// A random piece of that grade; 0 when there is none.
int AnyOfGrade(GameServer& server, const std::map<int, int>& grades, int grade);

// Gives the player a piece that he has drawn; good ones can be drawn again first.
void KeepPiece(GameServer& server, Session& session, GachaType kind, int piece); // GachaType::Null for an eight stone

// Gives the player a piece that he hasn't drawn himself. He can't draw it again, however good it is.
void GivePiece(GameServer& server, Session& session, GachaType kind, int piece);

// Draws so many pieces. A player's first draw of a kind only brings pieces that he doesn't own yet, as far as there are
// any.
List<int> DrawPieces(Session& session, GachaType kind, int times, const std::function<int()>& draw);

// Puts a piece aside until the player keeps it or draws again. After five redraws he can name three pieces instead, and
// gets one of them.
void OfferRedraw(GameServer& server, Session& session, int kind, int piece, int drawnAgain = 0);
// Sends the list of waiting pieces. The client asks for it only when it opens the window, so an open window needs this
// after each change.
void TellRedraws(GameServer& server, Session& session, int kind, int start = 0);

// Whether four pieces of a grade become one of the next grade, by the chances that players can read in the client.
bool Rises(GameServer& server, RewardType kind, int grade, const std::function<int(int piece)>& gradeOf);
struct Joining {
    int Result = SUCCESS;
    std::map<int, int> Used;
    List<int> Grades; // the grade of each new piece; some are better than their materials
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

constexpr int LeastToChange = Limits::LeastRedrawnGrade;     // from this grade on, pieces can be drawn again
std::array<int, 3>& FailuresOf(Hero& hero, RewardType kind); // the counters by grade, the first for grade 1
void ShowGift(Session& session, GachaType kind, int piece);  // shows a gift like something drawn in that kind's window
int NumberOfDraw(GachaType kind); // by which the client knows draws that aren't in the cash shop

} // namespace Server
