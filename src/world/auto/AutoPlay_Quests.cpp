// A hunt that begins where the monsters of a quest live is for that quest.
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "map/StepsBetween.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/QuestPrey.h"
#include "world/auto/AutoPlay.h"

namespace {
constexpr int Ground = 12; // tiles around a place of the monsters

// The places on this map where the quest's monsters live; empty if it asks for no hunting here.
List<Int3> GroundsOf(const QuestData_Main* held) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const _TextData_QuestInfo_New* quest = held && held->bProgress ? quests.Find(held->iQuestIndex) : nullptr;
    if (!quest || quest->iQuest_GoalLocationMapIDX != Game().MyMapIndex) return {};
    const bool isHunted = quest->IsNeedActivityAutoFight() && (Game().bautoQuest || !IsFoughtByHand(*quest));
    if (!isHunted || quests.IsClear(*held)) return {};
    List<Int3> places;
    for (const Int3& tile : quest->GoalTiles())
        if (tile != Int3()) places.Add(tile);
    return places;
}
// Whether the hunt has begun where the quest's monsters live.
bool IsBegunFor(const QuestData_Main* held) {
    return std::ranges::any_of(GroundsOf(held),
                               [](const Int3& place) { return StepsBetween(place, Game().vecSavePos) <= Ground; });
}
// Moves the start of the hunt to the monsters of the story's quest. False if it has none on this map.
bool BeginForStory() {
    const List<Int3> places = GroundsOf(Game().mainQuest.get());
    if (!places.Empty()) Game().vecSavePos = places[0];
    return !places.Empty();
}
} // namespace

std::shared_ptr<QuestData_Main> AutoPlay::QuestToHuntFor() const {
    const auto running = TextDataHolder::GetTextData_QuestInfo().GetCurruntQuestList();
    const auto firstWith = [&running](auto&& isMeant) -> std::shared_ptr<QuestData_Main> {
        const auto found = std::ranges::find_if(running, isMeant);
        return found == running.end() ? nullptr : *found;
    };
    const auto present =
        firstWith([this](const auto& held) { return held && quest != 0 && held->iQuestIndex == quest; });
    if (IsBegunFor(present.get())) return present;
    if (const auto other = firstWith([](const auto& held) { return IsBegunFor(held.get()); })) return other;
    const bool hasEnough = quest != 0 && GroundsOf(present.get()).Empty();
    return hasEnough && !GroundsOf(Game().mainQuest.get()).Empty() ? Game().mainQuest : nullptr;
}
std::shared_ptr<QuestData_Main> AutoPlay::TurnToQuest() {
    const auto next = QuestToHuntFor();
    if (next && !IsBegunFor(next.get())) BeginForStory(); // only that one can be for somewhere else
    const bool isOther = next && next->iQuestIndex != quest;
    quest = next ? next->iQuestIndex : 0;
    if (isOther) places.SetPrey(GroundsOf(next.get()));
    return next;
}

void AutoPlay::SeekStory() {
    if (hasHunted || quest != 0 || Game().AutoMoveControl()) return;
    if (BeginForStory()) TurnToQuest();
}

bool AutoPlay::IsOnGround(const Int3& tile) const {
    return places.IsNearPrey(tile, Ground);
}
