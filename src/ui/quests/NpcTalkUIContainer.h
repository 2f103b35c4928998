// The box in which NPCs talk.
#pragma once

#include "engine/Component.h"

class NpcTalkUIContainer : public Component {
public:
    Ref<SceneObject> _SaveModeRectTr; // takes the upper left block of the main screen during a camera action
};
