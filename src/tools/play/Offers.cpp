#include "tools/play/Offers.h"

#include "engine/Driver.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "tools/play/Surroundings.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"
#include "ui/dungeons/DungeonDetail.h"

namespace {
constexpr std::string_view StepsAside = "피하기", GoesToEmber = "불씨 끄기", Enters = "입장", Raises = "최대",
                           Applies = "적용";
// The buttons that he presses, the most urgent first.
constexpr auto Accepted = std::to_array<std::string_view>(
    {StepsAside, GoesToEmber, "건너뛰기", "수락", "보상 받기", "받기", "부활", "부활하기", "시작", "확인", "정파",
     "호협", "천신의 길", "선택", "스탯 올리기", Applies, Raises, Enters});

// "Enter" counts only in the details of a dungeon. "Raise" counts only while there are points for stats.
bool IsMeant(std::string_view offer, const SceneObject& object) {
    if (offer == Enters)
        return object.GetComponentInParent<DungeonDetail>() || object.GetComponentInParent<Control_TowerInfo>();
    return (offer != Raises && offer != Applies) || Game()._PlayData->_Stat.BonusStatPoint() > 0;
}
struct Turn {
    bool IsAgain;
    std::ptrdiff_t Offer; // its place in the list above
    float Down;
    auto operator<=>(const Turn&) const = default;
};
} // namespace

std::optional<Pointer::Target> Offers::First(const Ref<SceneObject>& answered) {
    std::optional<Pointer::Target> first;
    std::optional<Turn> turnOfFirst;
    for (const Pointer::Target& target : Pointer::Targets())
        for (const Ref<Text>& label : target.Object->GetComponentsInChildren<Text>()) {
            const auto offer = std::ranges::find(Accepted, Trim(label->GetText()));
            if (offer == Accepted.end() || !IsMeant(*offer, *target.Object)) continue;
            const Turn turn{target.Object == answered, offer - Accepted.begin(), -target.Point.Y};
            if ((turnOfFirst && turn >= *turnOfFirst) || Surroundings::EndsThePlay(*target.Object)) continue;
            first = target;
            turnOfFirst = turn;
        }
    return first;
}
bool Offers::AnswersBoss(const SceneObject& button) {
    return std::ranges::any_of(button.GetComponentsInChildren<Text>(), [](const Ref<Text>& label) {
        const std::string text = Trim(label->GetText());
        return text == StepsAside || text == GoesToEmber;
    });
}
std::optional<Vector2> Offers::Marked() {
    const std::optional<Vector2> square = Driver::Locate("Image_Selected_Square");
    return square ? square : Driver::Locate("Image_Selected_Circle");
}
