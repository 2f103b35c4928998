// Checks of the whole client for developers: of windows, pictures, lists and tables.
#pragma once

#include "engine/Component.h"

class Text;

class ClientChecks : public Component {
public:
    void AllUIOpen();           // opens the first sixty kinds of windows one after the other, one each second
    void DicUIAllCliar();       // removes all windows, so that each is made anew when it is opened
    void FindFont();            // writes pictures without an image into the log
    void CheckInfinityScroll(); // fills all lists again, and writes those that can't be filled into the log
    void TestValue();           // starts a dialogue that ends the daily dungeon
    void CheckTextdata();       // writes mistakes in the tables into the log

    Ref<Text> Text_Result;

    ClientChecks() : Component(Steps::None) {}

private:
    Routine IE_AllUIOpen();
    void Tell(const char* what, int count);
    RunningRoutine opening;
};
