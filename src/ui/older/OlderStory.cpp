/*
 * Compares the main quest's index with the numbers in OlderStory to tell which features the story
 * has opened.
 */
#include "ui/older/OlderStory.h"

#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "ui/older/OlderWindows.h"

bool HasCome(OlderStory what) {
    if (what == OlderStory::Start) return true;
    const auto& story = Game().mainQuest;
    const int first = ToInt(what);
    if (!story) return false;
    if (story->iQuestIndex != first) return story->iQuestIndex > first;
    // At index 5, AttackSwitch is there at once; Bag at index 3 needs bProgress.
    return story->bProgress || ComesWithOffer(what);
}
bool HasCome(OlderStory what, const char* key) {
    const bool hasCome = HasCome(what);
    if (!hasCome) OlderToast(key);
    return hasCome;
}
bool IsPastTheIsland() {
    return HasCome(OlderStory::Mainland);
}
