// Operations of the quest windows that are not written yet; a written one takes the place of its entry here.
#include "ui/quests/QuestTapCon.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void QuestTapCon::MainQuestAutoStart() {
    NotBuilt("QuestTapCon::MainQuestAutoStart");
}
