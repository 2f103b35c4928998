// On a popup's panel with a list: it is no higher than the rows need, so that few don't stand in a large empty frame.
//
//     panel anchor=center size=800,800 with=AsHighAsRows Least=300
//       scroll fill=40,104,40,36 ...
//
// Several lists in one place take turns.
#pragma once

#include "engine/Component.h"

class AsHighAsRows : public Component {
public:
    float Least = 300;

    AsHighAsRows() : Component(Steps::EveryFrame) {}

protected:
    void Enabled() override;
    void LateStep() override;
    void Disabled() override; // whoever fills it next may ask how much room there is

private:
    float most = 0;   // its height at first
    int settling = 0; // frames in which rows are still placed
};
