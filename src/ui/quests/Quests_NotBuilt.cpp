// Operations of the quest windows that are not written yet; a written one takes the place of its entry here.
#include "ui/settings/BadgeManager_New.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BadgeManager_New::Update_Remove_Quest_NeedCheck(const List<int>&) {
    NotBuilt("BadgeManager_New::Update_Remove_Quest_NeedCheck");
}

