// Developers look through the whole client at once: windows, pictures, lists and tables.
#pragma once

#include "engine/Component.h"

class Text;

class ClientChecks : public Component {
public:
    void AllUIOpen();           // the first sixty windows, one a second
    void DicUIAllCliar();       // drops all windows, so that each is made anew
    void FindFont();            // logs pictures that show nothing
    void CheckInfinityScroll(); // lays out all lists anew, and logs those that can't be filled
    void TestValue();           // a talk at whose end the daily dungeon is left
    void CheckTextdata();       // logs what leads nowhere in the tables

    Ref<Text> Text_Result;

    ClientChecks() : Component(Steps::None) {}

private:
    Routine IE_AllUIOpen();
    void Tell(const char* what, int count);
    RunningRoutine opening;
};
