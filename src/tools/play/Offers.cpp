/*
 * Compares the labels of the pointer's targets with a fixed list of texts and picks one target.
 * Each label that matches an entry after trimming and is meant at present gets a Turn, and the
 * smallest Turn wins. Nothing is kept between calls, so the caller hands in what was pressed last.
 */
#include "tools/play/Offers.h"

#include "engine/Driver.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "tools/play/DungeonTrips.h"
#include "tools/play/Surroundings.h"

namespace {
constexpr std::string_view Enters = "입장", Raises = "최대", Applies = "적용";
// The buttons that he presses, the most urgent first.
constexpr auto Accepted =
    std::to_array<std::string_view>({"건너뛰기", "수락", "보상 받기", "받기", "부활", "부활하기", "시작", "확인",
                                     "정파", "호협", "천신의 길", "선택", "스탯 올리기", Applies, Raises, Enters});

// "Enter" counts only for the dungeon to which he wants. "Raise" counts only while there are points for stats.
bool IsMeant(std::string_view offer, const SceneObject& object, int goal) {
    if (offer == Enters) return DungeonTrips::Leads(object, goal);
    return (offer != Raises && offer != Applies) || Game()._PlayData->_Stat.BonusStatPoint() > 0;
}
// Compared field by field in this order, so the fields must not be rearranged. False sorts before
// true: {false, 15, -10} comes before {true, 1, -500}.
struct Turn {
    bool IsAgain;
    std::ptrdiff_t Offer; // its place in the list above
    float Down;
    auto operator<=>(const Turn&) const = default;
};
} // namespace

std::optional<Pointer::Target> Offers::First(const Ref<SceneObject>& answered, int goal) {
    std::optional<Pointer::Target> first;
    std::optional<Turn> turnOfFirst;
    for (const Pointer::Target& target : Pointer::Targets())
        for (const Ref<Text>& label : target.Object->GetComponentsInChildren<Text>()) {
            const auto offer = std::ranges::find(Accepted, Trim(label->GetText()));
            if (offer == Accepted.end() || !IsMeant(*offer, *target.Object, goal)) continue;
            // Y is negated so that the higher button has the smaller value: 500 becomes -500,
            // which comes before -300.
            const Turn turn{target.Object == answered, offer - Accepted.begin(), -target.Point.Y};
            // On a tie the target found earlier stays.
            if ((turnOfFirst && turn >= *turnOfFirst) || Surroundings::EndsThePlay(*target.Object)) continue;
            first = target;
            turnOfFirst = turn;
        }
    return first;
}
std::optional<Vector2> Offers::Marked() {
    const std::optional<Vector2> square = Driver::Locate("Image_Selected_Square");
    return square ? square : Driver::Locate("Image_Selected_Circle");
}
