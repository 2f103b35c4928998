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

// The places on this map where the player now has to hunt for the quest. Empty if it leads to another map, has enough,
// asks for no hunting or is fought by hand.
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
bool IsBegunFor(const std::shared_ptr<QuestData_Main>& held) {
    return std::ranges::any_of(GroundsOf(held.get()),
                               [](const Int3& place) { return StepsBetween(place, Game().vecSavePos) <= Ground; });
}
} // namespace

AutoPlay::Errand AutoPlay::QuestToHuntFor() const {
    const auto running = TextDataHolder::GetTextData_QuestInfo().TakenQuests();
    const auto firstWith = [&running](auto&& isMeant) -> std::shared_ptr<QuestData_Main> {
        const auto found = std::ranges::find_if(running, isMeant);
        return found == running.end() ? nullptr : *found;
    };
    // The one that it is for already, as long as there is something to hunt for it here.
    const auto present = firstWith([this](const auto& held) { return held->iQuestIndex == quest; });
    if (IsBegunFor(present)) return {present, {}};
    // Another one whose monsters live here, too.
    if (const auto other = firstWith(IsBegunFor)) return {other, {}};
    // The player has steered the hunt away from its quest, or it never was for one.
    if (quest == 0 || !GroundsOf(present.get()).Empty()) return {};
    // Nothing is left to hunt for its quest here: the story's monsters elsewhere on this map are next.
    const List<Int3> grounds = GroundsOf(Game().mainQuest.get());
    if (grounds.Empty()) return {};
    return {Game().mainQuest, grounds[0]};
}
std::shared_ptr<QuestData_Main> AutoPlay::TurnToQuest() {
    const auto [next, start] = QuestToHuntFor();
    if (start) Game().vecSavePos = *start;
    const bool isOther = next && next->iQuestIndex != quest;
    quest = next ? next->iQuestIndex : 0;
    if (isOther) places.SetPrey(GroundsOf(next.get()));
    return next;
}

void AutoPlay::SeekStory() {
    if (hasHunted || quest != 0 || Game().AutoMoveControl()) return;
    const List<Int3> grounds = GroundsOf(Game().mainQuest.get());
    if (grounds.Empty()) return;
    Game().vecSavePos = grounds[0];
    TurnToQuest();
}

bool AutoPlay::IsOnGround(const Int3& tile) const {
    return places.IsNearPrey(tile, Ground);
}
