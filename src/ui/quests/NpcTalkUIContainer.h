// The box in which NPCs talk.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/Delegates.h"

class NpcTalkUIContainer : public Component {
public:
    void ActiveIfIsDisEnable(); // shows itself; before each talk
    // Plays the lines one after the other. The answer comes once, when the box closes.
    void NpcTalkStart_Many(const List<int>& list_npcTalkidxs, Delegate_NpcTalkReceive dele);
    void NPCTalkEnd_To_Server(int TalkIndex, int QuestIndex); // if the server wants to hear that it is over

    Ref<SceneObject> _SaveModeRectTr; // takes the upper left block of the main screen during a camera action
};
