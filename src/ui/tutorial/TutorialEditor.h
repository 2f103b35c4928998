// The window that leads a new player through the first quests.
#pragma once

#include "ui/framework/UICon.h"

class Image;

class TutorialEditor : public UICon {
public:
    void InvokeTutorialClaer(); // ends the tutorial a moment later
    // What a step waits for has happened (type 0), or its own button was pressed (1).
    void TutorialEnd(int mainquest, int order, int Type);
    void FakeBlock(bool bActive); // keeps all touches, or lets them through
    void RemoveEffect();          // takes the mark from the NPC

    void ExceptionTutorialCheck(int mainquest); // of its step for that quest

    Ref<Image> TutorialBack;    // dims the screen; enabled while a step is shown
    Ref<SceneObject> Block;     // takes all touches
    Ref<SceneObject> NPCEffcet; // marks an NPC
};
