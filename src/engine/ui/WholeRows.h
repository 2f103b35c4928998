// Beside a scroll view with rows: while it rests, rows that would show only in part are left out, and the wheel moves
// it by whole ones. Its bar is there only when there is more than fits.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform;
class ScrollView;

class WholeRows : public Component {
public:
    // Moves the list when the middle of something in it can't be seen; says whether it had to.
    bool Reveal(const RectTransform& part);

    WholeRows() : Component(Steps::EveryFrame) {}

protected:
    void LateStep() override;

private:
    // Ends of the view along which the list moves, and how much of them shows no whole row.
    struct Ends {
        int Axis;
        float Room, Low = 0, High = 0;
        std::optional<float> First; // where the first row starts
        float Pitch = 0;
    };
    static void Measure(const RectTransform& rows, float origin, Ends& ends);

    uint64_t seen = 0;
    bool hasRested = false;
};
