// Shows the results of growth and draws to developers, without using up anything.
#pragma once

#include "engine/Component.h"

class Text;

class GrowthTests : public Component {
public:
    void OpenSlots(); // shows all places for guardians as open
    void ShowTakenApart();
    void ShowJoined(); // shows joined guardians in the older window
    void ShowStonesJoined();
    void ShowMade();     // shows the making of an item that needs no material
    void ShowEnhanced(); // shows an attempt to enhance, without an item
    void GiveExp();      // gives experience; the server does this for operators only
    void Gachatest();    // shows a draw of eleven guardians, and measures the time until they are seen
    void GachEnd();      // they are seen: stops the time

    Ref<Text> Text_Time;

protected:
    void Step() override;

private:
    bool isRunning = false;
    float time = 0; // seconds
};
