/*
 * Sorts unseen pieces by window, then by the class or grade that the window's table gives them.
 * Adding looks the class up, while marking as seen searches the classes already stored. Both ask
 * for the window's badge to be refreshed, even if nothing has changed. A class whose list runs
 * empty is removed, so an empty dictionary means that nothing is new, which AnyWaits relies on.
 */
#include "game/state/NewPieces.h"

#include "engine/Log.h"
#include "game/News.h"
#include "game/state/OwnState.h"
#include "game/state/Waiting.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"

using PiecesByClass = Dictionary<int, List<int>>;

namespace {
struct UnseenPieces {
    std::map<enum_UICon, PiecesByClass> ByWindow;
};
} // namespace
// Asking for a window creates its empty entry. References into a std::map stay valid when other
// windows are added, so Of can hand one out.
static PiecesByClass& NewPiecesOf(enum_UICon window) {
    return OwnState<UnseenPieces>().ByWindow[window];
}
// Empty if the table has no row for the piece or the window isn't one of these four; Add then
// skips the piece.
static std::optional<int> ClassOf(enum_UICon window, int piece) {
    const auto of = [](const auto* row, auto kind) { return row ? std::optional<int>(row->*kind) : std::nullopt; };
    switch (window) {
    case enum_UICon::UICon_Suho:
        return of(TextDataHolder::GetTextData_SinSuInfo().GetTextdata(piece), &_TextData_SinSuInfo::iSinSu_Class);
    case enum_UICon::UICon_Transform:
        return of(TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(piece),
                  &_TextData_TransformInfo::iTransform_Class);
    case enum_UICon::UICon_EightStone:
        return of(TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(piece),
                  &_TextData_EightStoneInfo::iES_Grade);
    case enum_UICon::UICon_ZodiacStone:
        return of(TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(piece),
                  &_TextData_ZodiacStoneInfo::iGrade);
    default: return {};
    }
}

const Dictionary<int, List<int>>& NewPieces::Of(enum_UICon window) {
    return NewPiecesOf(window);
}
bool NewPieces::AnyWaits(enum_UICon window) {
    return !Of(window).Empty() || Waiting::HasAny(window);
}
void NewPieces::Add(enum_UICon window, const List<int>& pieces) {
    for (int piece : pieces)
        if (const std::optional<int> kind = ClassOf(window, piece)) {
            List<int>& all = NewPiecesOf(window).Ensure(*kind);
            // A piece that comes twice before it is seen is listed once.
            if (!all.Contains(piece)) all.Add(piece);
        }
    News::Tell(Refresh::Badges, window);
}
void NewPieces::Reward_Suho(int index) {
    // Looked up for the log line only; Add finds the class again by itself.
    const std::optional<int> rank = ClassOf(enum_UICon::UICon_Suho, index);
    Log::Info("Reward_Suho : {}{}", index, rank ? fmt::format("   Rank : {}  Add", *rank) : "");
    Add(enum_UICon::UICon_Suho, {index});
}
void NewPieces::Seen(enum_UICon window, const List<int>& pieces) {
    PiecesByClass& unseen = NewPiecesOf(window);
    // Walks the keys, since classes are removed on the way. With {2: [11, 12], 3: [20]}, seeing 11
    // and 20 leaves {2: [12]}.
    for (int kind : unseen.Keys()) {
        for (int piece : pieces) unseen[kind].Remove(piece);
        if (unseen[kind].Empty()) unseen.Remove(kind);
    }
    News::Tell(Refresh::Badges, window);
}
void NewPieces::Seen(enum_UICon window, const Dictionary<int, List<int>>& pieces) {
    List<int> all;
    // The classes given here are ignored: the other overload looks for each piece in every class.
    for (const auto& [kind, some] : pieces) all.AddRange(some);
    Seen(window, all);
}
