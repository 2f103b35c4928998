// Makes an over-long label of a list's row readable: it runs through its box until another row is selected.
#pragma once

#include "engine/Component.h"

class Text;

class Scrolling_Text : public Component {
public:
    void Start_Scrolling(const Ref<Text>& text, int iLimitCnt); // none: whatever runs ends
    void End_Scrolling();
    void Scrolling_Process();

    Ref<Text> Select_Text;
    bool bScrolling = false;
    float fSizeDelta_x = 0, fPlusValue = 0.5f, fMaxValue = 0;
    float fScrollSpeed = 0.5f; // a step
    bool bDirChange = false;   // it has run out on the left and comes in from the right
    int iMaxCnt = 5;           // shorter texts stand still

    Scrolling_Text() : Component(Steps::None) {}

private:
    Routine IE_Scrolling_Process();
    void MoveTo(float x);
    void PutBack();

    RunningRoutine scrolling;
};
