// What developers have over the game: its switches, and how many descriptions of bodies are held and may be.
#pragma once

#include "engine/Handlers.h"

class SceneObject;
class Text;

class DeveloperPanels {
public:
    void MemoryUIActive();                 // shows or hides them
    static inline Handlers<bool> Switched; // for the tools (src/tools/debug)
    void MemoryUIUpdate();                 // writes the number of descriptions anew
    void PlusPC();                         // one more may be held
    void MinusPC();

    Ref<SceneObject> MemoryPanel;
    Ref<Text> PcCnt_Text;
    bool bMemoryActive = false;
    Ref<SceneObject> _UIManager_Debuing; // holds the switches
};
