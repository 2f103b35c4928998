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
    struct Ends {
        bool IsAcross;
        float Room;                 // the view's length
        float Near = 0, Far = 0;    // how much shows no whole row at its beginning and its end
        float Cut = 0;              // where the row begins that the beginning cuts, so below 0
        std::optional<float> First; // where the first row begins
        float Pitch = 0;
    };
    static void Measure(const RectTransform& rows, Vector2 origin, Ends& ends);

    uint64_t seen = 0;
    bool hasRested = false;
};
