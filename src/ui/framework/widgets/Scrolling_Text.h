// Moves the text of one label at a time through the box that cuts it off: that of the chosen row. Afterwards it stands
// as before. Reached by UIManager::Select_ScrollingText. A row's name needs only a Mask around it.
#pragma once

#include "engine/Component.h"
#include "engine/draw/TextLayout.h"

class Text;

class Scrolling_Text : public Component {
public:
    void Start_Scrolling(const Ref<Text>& text, int iLimitCnt); // longer texts move; one that moves already goes on
    void End_Scrolling();
    const Ref<Text>& Selected() const { return Select_Text; }

    bool bScrolling = false;
    float fPlusValue = 0.5f; // how much further than its width it goes
    float fScrollSpeed = 30; // units a second

    Scrolling_Text() : Component(Steps::None) {}

private:
    Routine IE_Scrolling_Process();

    Ref<Text> Select_Text;
    std::string moved; // the text, as rows get others
    TextStyle usual;
    RunningRoutine process;
};
