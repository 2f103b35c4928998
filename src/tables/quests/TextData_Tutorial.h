// The steps of the older tutorial: what each says, what it points at, and the quest in which a lesson begins.
#pragma once

#include "engine/Containers.h"

class _TextData_Tutorial {
public:
    bool HasPlainFrame() const { return iTutorial_UIType <= 1; } // otherwise the frame for goods
    bool PointsAtNothing() const { return iTutorial_Alpha == 2; }
    bool IsAboutThing() const { return List_Item.First() != 0; } // an item that the player has

    int iTutorial_Index = 0;
    int iTutorial_Group = 0;  // the lesson that the step belongs to
    int iTutorial_UIPos = 0;  // where the box with the text stands: 0 left, 1 right
    int iTutorial_UIType = 0; // the frame around the thing that the step points at
    int iTutorial_Alpha = 0;  // 1: the screen is dimmed; 2: it isn't, and the step points at nothing
    float fTutorial_Delay = 0, fTutorial_Delay_Click = 0; // seconds before the step, and after the player has done it
    std::string strTutorial_Explain;                      // the text, with tags for colours
    int iTutorial_Quest = 0;      // the main quest in which the lesson begins; -1: it begins when its window opens
    List<int> List_Item;          // the step points at the first of these items that the player has; a single 0: none
    int iTutorial_Otherwise = 0;  // the next step if there is nothing to point at; 0: the lesson ends
    float fTutorial_Longest = 0;  // after so many seconds the step ends by itself; 0: never
    std::string strTutorial_Prop; // an object that is shown on the map during the step; "0": none
};

class TextData_Tutorial {
public:
    static TextData_Tutorial& Table();
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_Tutorial*> m_dicTextData_Tutorial; // by step
};
