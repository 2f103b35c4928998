// Guardians, transforms, stones, tablets and gems have much in common: four of a grade are joined to one, good ones can
// be drawn again until they are kept, and enough failures bring a better one. Each kind says what its pieces are.
#pragma once

#include "protocol/Limits.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Shops.h"
#include "server/Feature.h"

namespace Server {

// What can be drawn again: CP_REDRAW::iType. Tablets and eight stones share a number.
namespace RedrawKind {
enum : int { None = 0, TabletsAndEightStones = 1, Guardians = 2, ZodiacStones = 3, Transforms = 4 };
} // namespace RedrawKind

struct PieceKind {
    int Redraws = RedrawKind::None;
    RewardType Failures{};  // what it is where failures are counted; none: they aren't
    std::vector<int> Gifts; // to try drawing again with: see ForTrying.h
    std::map<int, int> (*All)(const GameServer& server) = nullptr; // grades by piece
    void (*Keep)(GameServer& server, Session& session, int piece) = nullptr;
    GachaType Drawn = GachaType::Null;                  // its number in draws of the shop
    bool (*Has)(Session& session, int piece) = nullptr; // without it the first draw may bring what one has
    // Gives one of that grade for enough failures; without it, any of All.
    void (*Reward)(GameServer& server, Session& session, int grade) = nullptr;
};
class Pieces {
public:
    explicit Pieces(const PieceKind& kind) { Kinds().push_back(kind); }
    static std::vector<PieceKind>& Kinds();
};

int AnyOfGrade(GameServer& server, const std::map<int, int>& grades, int grade); // 0 when there is none

// A piece that was drawn is the player's.
void KeepPiece(GameServer& server, Session& session, GachaType kind, int piece); // Null for an eight stone

// Nobody drew it, so it is his at once, however good it is.
void GivePiece(GameServer& server, Session& session, GachaType kind, int piece);

// What is drawn for the first time of its kind is something that its owner hasn't got yet, if there is any.
List<int> DrawPieces(Session& session, GachaType kind, int times, const std::function<int()>& draw);

// It waits to be kept or drawn again. After five times the player names three, of which one comes.
void OfferRedraw(GameServer& server, Session& session, int kind, int piece, int drawnAgain = 0);
// The client asks only when it opens a window; one that is open shows what has come since.
void TellRedraws(GameServer& server, Session& session, int kind, int start = 0);

// Whether four of a grade become one of the next: as often as the table says from which players read their chances.
bool Rises(GameServer& server, RewardType kind, int grade, const std::function<int(int piece)>& gradeOf);
struct Joining {
    int Result = SUCCESS;
    std::map<int, int> Used;
    List<int> Grades; // of what comes out; one in three is better than its materials
};
struct PiecesToJoin {
    RewardType Failures; // whose are counted
    List<int> All;       // in fours
    std::function<int(int piece)> GradeOf;
    std::function<int(int piece)> SpareOf; // so many of each can go
    Limits::GradePrices Prices = Limits::JoiningPrices;
};
// Takes the money and counts failures; the pieces are still to be taken.
Joining JoinFours(GameServer& server, Session& session, const PiecesToJoin& pieces);

constexpr int LeastToChange = Limits::LeastRedrawnGrade; // grades from here on can be drawn again before they are kept
std::array<int, 3>& FailuresOf(Hero& hero, RewardType kind); // by grade, from the first on
void ShowGift(Session& session, GachaType kind, int piece);  // as something that was drawn in its window
int NumberOfDraw(GachaType kind);                            // by which the client knows draws outside of the shop

} // namespace Server
