// Lets the text of one label, usually that of the chosen row, scroll through the box that cuts it off. Afterwards the
// label looks as before. Called by UIManager::Select_ScrollingText; the name in a row only needs a Mask around it.
#pragma once

#include "engine/Component.h"
#include "engine/draw/TextLayout.h"

class Text;

class Scrolling_Text : public Component {
public:
    // Scrolls a text of more than iLimitCnt letters; one that scrolls already goes on.
    void Start_Scrolling(const Ref<Text>& text, int iLimitCnt);
    void End_Scrolling();
    const Ref<Text>& Selected() const { return Select_Text; }

    bool bScrolling = false; // the label moves, and has another style until it stops
    float fPlusValue = 0.5f; // how much further than its own width the text moves to the left
    float fScrollSpeed = 30; // units a second

    Scrolling_Text() : Component(Steps::None) {}

private:
    Routine IE_Scrolling_Process();

    Ref<Text> Select_Text;
    std::string moved; // the text that scrolls, since a row may get another one meanwhile
    TextStyle usual;   // the style of the label while it stands still
    RunningRoutine process;
};
