// One synthesis: four places for pieces of one grade. Panels that join pieces lay out as many pages as the player wants
// and send them together.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"

class PageData {
public:
    static constexpr int Seats = Limits::JoinedPieces;
    struct SynthesisData {
        int iIndex = -1, iGrade = -1; // of the piece in that place
        bool bCheck = false;          // there is one
    };

    int CheckSeat() const;            // the first free one, -1 when the page is full
    bool CheckGrade(int grade) const; // such a piece fits to those that lie there
    bool IsFull() const { return CheckSeat() == -1; }
    bool IsEmpty() const;
    List<int> Pieces() const;   // that lie there, by place
    int CheckPageGrade() const; // of all its pieces; -1 while it has a gap
    int CheckPrice() const;     // of joining them; 0 while it has a gap

    std::array<SynthesisData, Seats> Datas;
};
