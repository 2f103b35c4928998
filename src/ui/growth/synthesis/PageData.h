// The pieces for one synthesis: four pieces of the same grade. The player can fill many such pages and send them
// together.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"

class PageData {
public:
    static constexpr int Seats = Limits::JoinedPieces;
    struct SynthesisData {
        int iIndex = -1, iGrade = -1; // the piece in this place, and its grade
        bool bCheck = false;          // a piece lies in this place
    };

    int CheckSeat() const;            // the first free place; -1 if the page is full
    bool CheckGrade(int grade) const; // whether a piece of this grade can join those on the page
    bool IsFull() const { return CheckSeat() == -1; }
    bool IsEmpty() const;
    List<int> Pieces() const;   // the pieces on the page, in the order of their places
    int Count(int piece) const; // in how many places this piece lies
    int CheckPageGrade() const; // the grade of the pieces; -1 while a place is free
    int CheckPrice() const;     // the price of joining them; 0 while a place is free

    std::array<SynthesisData, Seats> Datas;
};
