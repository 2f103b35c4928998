// The pieces that the player puts together to have them joined: eight stones, or guardians. All are of one grade, and
// each kind lies in a place of its own. Their page shows them and sends them, batch by batch.
#pragma once

#include "engine/Containers.h"

// Pieces of one kind.
struct CombineData {
    int iArr = 0, iCnt = 0; // their place, from 0; how many
};

class PiecesToJoin {
public:
    // What the player has, by kind.
    struct Source {
        List<int> (*All)();       // all kinds there are, in the order in which Fill takes them
        int (*Free)(int kind);    // how many the player can give away, with those that lie here
        int (*GradeOf)(int kind); // only asked for kinds that he can give away
    };
    explicit PiecesToJoin(const Source& from) : source(from) {}

    static constexpr int NoGrade = -1;
    int CombineGrade() const; // the grade of all; NoGrade while there are none
    int CountOf(int kind) const;
    int Count() const; // of all kinds

    bool TakesGradeOf(int kind) const; // whether it has the grade of the others
    enum class Added { Yes, NoneLeft, NoPlace };
    Added Add(int kind);    // one more
    void TakeOut(int kind); // one of them

    // --- Choosing for the player
    int GradeToJoin() const;         // the lowest grade that has enough pieces; NoGrade if there is none
    int SparesOf(int grade) const;   // how many of a grade can lie here
    void Fill(int grade, int count); // takes so many of them, in place of all others

    Dictionary<int, int> TakeBatch(); // takes out what one request can join: how many of each kind

    Dictionary<int, CombineData> dicCombineMaterials; // by kind

private:
    Source source;
};
