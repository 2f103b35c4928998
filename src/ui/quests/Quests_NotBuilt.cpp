// Operations of the quest windows that are not written yet; a written one takes the place of its entry here.
#include "ui/quests/QuestTapCon.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void QuestTapCon::MainQuestAutoStart() {
    NotBuilt("QuestTapCon::MainQuestAutoStart");
}
[[gnu::weak]] void QuestTapCon::MainQuestCompleteNextAct() {
    NotBuilt("QuestTapCon::MainQuestCompleteNextAct");
}
[[gnu::weak]] void QuestTapCon::Delete_ReserchCon(uint32_t) {
    NotBuilt("QuestTapCon::Delete_ReserchCon");
}
