// Panels for developers: switches for the game, and the number of descriptions of players' bodies (PCInfo) in memory,
// with its limit.
#pragma once

#include "engine/Handlers.h"

class SceneObject;
class Text;

class DeveloperPanels {
public:
    void MemoryUIActive();                 // shows or hides the panels
    static inline Handlers<bool> Switched; // for other developer tools (src/tools/debug)
    void MemoryUIUpdate();                 // updates the number of descriptions
    void PlusPC();                         // raises the limit by one
    void MinusPC();

    Ref<SceneObject> MemoryPanel;
    Ref<Text> PcCnt_Text;
    bool bMemoryActive = false;          // the panels are shown
    Ref<SceneObject> _UIManager_Debuing; // the object with the switches
};
