#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "map/StepsBetween.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/QuestPrey.h"
#include "world/auto/AutoPlay.h"

namespace {
constexpr int Ground = 12; // tiles around a place of the monsters

// Where it is hunted for on this map; none when nothing is.
List<Int3> GroundsOf(const QuestData_Main* held) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const _TextData_QuestInfo_New* quest = held && held->bProgress ? quests.Find(held->iQuestIndex) : nullptr;
    if (!quest || quest->iQuest_GoalLocationMapIDX != Game().MyMapIndex || !quest->IsNeedActivityAutoFight() ||
        quests.IsClear(*held) || (IsFoughtByHand(*quest) && !Game().bautoQuest))
        return {};
    List<Int3> places;
    for (const Int3& tile : quest->GoalTiles())
        if (tile != Int3()) places.Add(tile);
    return places;
}
} // namespace

std::shared_ptr<QuestData_Main> AutoPlay::HuntedFor() {
    std::shared_ptr<QuestData_Main> next;
    bool needsMore = false; // the quest that it has hunted for
    for (const auto& held : TextDataHolder::GetTextData_QuestInfo().GetCurruntQuestList()) {
        const List<Int3> places = GroundsOf(held.get());
        const bool isSame = held && held->iQuestIndex == quest;
        if (isSame && !places.Empty()) needsMore = true;
        const auto isBegunThere = [](const Int3& place) { return StepsBetween(place, Game().vecSavePos) <= Ground; };
        if ((!next || isSame) && std::ranges::any_of(places, isBegunThere)) next = held;
    }
    const std::shared_ptr<QuestData_Main>& story = Game().mainQuest;
    if (!next && quest != 0 && !needsMore)
        if (const List<Int3> places = GroundsOf(story.get()); !places.Empty()) {
            Game().vecSavePos = places[0];
            next = story;
        }
    const int index = next ? next->iQuestIndex : 0;
    if (next && quest != index) {
        prey = GroundsOf(next.get());
        preyMap = Game().MyMapIndex;
        vain = 0;
    }
    quest = index;
    return next;
}

void AutoPlay::SeekStory() {
    int range = 0;
    if (hasHunted || quest != 0 || Game().AutoMoveControl(range)) return;
    const List<Int3> places = GroundsOf(Game().mainQuest.get());
    if (places.Empty()) return;
    Game().vecSavePos = places[0];
    HuntedFor();
}

bool AutoPlay::IsOnGround(const Int3& tile) const {
    return std::ranges::any_of(prey, [&](const Int3& place) { return StepsBetween(place, tile) <= Ground; });
}
