// The red dots of the older windows.
#pragma once

#include "engine/Component.h"

enum class QuestType : int32_t;

class BadgeManager : public Component {
public:
    void GetRelicTribute(int idx); // a new offering
    void CheckQuest(QuestType type);
    void CheckMail(int mail, int notReadNoteCnt);

    Ref<SceneObject> Image_Badge_Restore_Icon, Image_Badge_RestoreItemTab_Icon;
};
