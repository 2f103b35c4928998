// One synthesis: four places for pieces of one grade. Panels that join pieces lay out as many pages as the player wants
// and send them together.
#pragma once

#include "engine/Standard.h"

class PageData {
public:
    static constexpr int Seats = 4;
    struct SynthesisData {
        int iIndex = -1, iGrade = -1; // of the piece in that place
        bool bCheck = false;          // there is one
    };

    int CheckSeat() const;       // the first free one, -1 when the page is full
    bool CheckGrade() const;     // all pieces are of one
    bool Takes(int grade) const; // such a piece fits to those that lie there
    void CheckPrice();
    void CheckPageGrade();
    void Attain() { // it has become full
        CheckPrice();
        CheckPageGrade();
    }
    bool IsFull() const { return CheckSeat() == -1; }
    bool IsEmpty() const;
    bool IsCounted() const { return iGrade != -1 && iPrice != -1; }

    std::array<SynthesisData, Seats> Datas;
    int iPrice = -1; // 0 while it is incomplete or mixed
    int iGrade = -1;
};
