// What the answers about quests, towers and training call and isn't written yet; a written one takes the place of its
// entry here.
#include "ui/clans/StationCon.h"
#include "ui/growth/UICon_Mapae.h"
#include "ui/growth/UICon_Training.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/DungeonUIContainer.h"
#include "ui/older/QuestUIContainer.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BadgeManager::CheckQuest(QuestType) {
    NotBuilt("BadgeManager::CheckQuest");
}
