// With these developers try what guardians and draws show, without spending any.
#pragma once

#include "engine/Component.h"

class Text;

class GrowthTests : public Component {
public:
    void OpenSlots(); // all places of guardians
    void ShowTakenApart();
    void ShowJoined(); // in the older window
    void ShowStonesJoined();
    void ShowMade();     // something that takes no material
    void ShowEnhanced(); // an attempt that nobody's thing is in
    void GiveExp();      // only operators get it
    void Gachatest();    // eleven guardians drawn, with the time until they are seen
    void GachEnd();

    Ref<Text> Text_Time;

protected:
    void Step() override;

private:
    bool isRunning = false;
    float time = 0; // seconds
};
