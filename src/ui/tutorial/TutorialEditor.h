// The window that leads a new player through the first quests.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class Image;
class Tutorial_Control;

class TutorialEditor : public UICon {
public:
    // A type of 0 only loads the window, 1 leads through the steps of that quest from `order` on.
    void TutorialStart(Delegate_ConfirmReceive_TutorialQuest dele, int mainquest, int order, int Type, bool WorldPos);
    void DelayUseFade(float iDelay, bool bCheck); // keeps touches off without dimming
    void InvokeTutorialClaer(); // ends the tutorial a moment later
    // What a step waits for has happened (type 0), or its own button was pressed (1).
    void TutorialEnd(int mainquest, int order, int Type);
    void FakeBlock(bool bActive); // keeps all touches, or lets them through
    void RemoveEffect();          // takes the mark from the NPC

    void ExceptionTutorialCheck(int mainquest); // of its step for that quest
    bool CheckTutorialKey(int index) const { return dic_Tutorial.Contains(index); }
    void NPCTalkDie(); // closes the talk of a step
    void AllOff();     // takes away all that points at something

    Ref<Image> TutorialBack;    // dims the screen; enabled while a step is shown
    Ref<SceneObject> Block;     // takes all touches
    Ref<SceneObject> NPCEffcet; // marks an NPC

    Dictionary<int, Ref<Tutorial_Control>> dic_Tutorial; // by main quest
    bool bTutorialClear = false;                         // what belongs to the present quest is over
};
