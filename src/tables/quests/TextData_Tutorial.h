// The steps of the older tutorial: what is said at each, where, and in which quest a lesson begins.
#pragma once

#include "engine/Containers.h"

class _TextData_Tutorial {
public:
    bool HasPlainFrame() const { return iTutorial_UIType <= 1; } // else that of goods
    bool PointsAtNothing() const { return iTutorial_Alpha == 2; }

    int iTutorial_Index = 0;
    int iTutorial_Group = 0;                              // steps of one lesson follow each other
    int iTutorial_UIPos = 0;                              // the box that shows the text
    int iTutorial_UIType = 0;                             // the frame around what it points at
    int iTutorial_Alpha = 0;                              // 1 dims the screen, 2 leaves it free
    float fTutorial_Delay = 0, fTutorial_Delay_Click = 0; // seconds before it, and after it was done
    std::string strTutorial_Explain;                      // with marks for colours
    int iTutorial_Quest = 0;     // of the story, in which the lesson begins here; -1 as soon as its window opens
    List<int> List_Item;         // the first that the player has is meant
    int iTutorial_Otherwise = 0; // the step that follows when there is nothing to point at; 0 ends the lesson
};

class TextData_Tutorial {
public:
    static TextData_Tutorial& Held();
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_Tutorial*> m_dicTextData_Tutorial; // by step
};
