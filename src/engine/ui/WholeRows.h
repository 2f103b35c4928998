// Beside a scroll view with rows. It comes to rest with a row at its beginning, and the wheel moves it by whole ones.
// Where it goes on beyond an end, the row that doesn't fit fades towards that end; of one that would hardly show
// nothing is left. Its bar is there only when there is more than fits.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;
class RectTransform;
class ScrollView;

class WholeRows : public Component {
public:
    Ref<Image> NearFade, FarFade; // at the list's beginning and its end

    // Moves the list when the middle of something in it can't be seen; says whether it had to.
    bool Reveal(const RectTransform& part);

    WholeRows() : Component(Steps::EveryFrame) {}

protected:
    void LateStep() override;

private:
    // What doesn't fit at one end.
    struct Rest {
        static constexpr float Marks = -6; // so far beyond the end a row's marks may still stand into the view
        float Seen = Marks;                // how much of it is in view
        float Row = 0;                     // the length of the whole row, or 0 for what is no row
        void Add(float seen, float row) {
            if (seen > Seen) *this = {seen, row};
        }
        bool HardlyShows() const;
        // How much of the view has to go for nothing of it to be left, with its marks: they stand out into the gap.
        float WithMarks(float pitch) const;
    };
    struct Ends {
        bool IsAcross;
        float Room;                   // the view's length
        float Length = 0;             // the content's
        float Before = 0, Beyond = 0; // how much of it is out of view there
        Rest Near, Far;
        float Cut = 0;              // where the row begins that the beginning cuts, so below 0
        std::optional<float> First; // where the first row begins
        float Pitch = 0;

        void Add(float from, float length, bool isRow);
    };
    static Ends Look(const ScrollView& list);
    static void Measure(const RectTransform& rows, Vector2 origin, Ends& ends);
    static void ComeToRest(ScrollView& list, const Ends& ends);
    void ShowEnds(const ScrollView& list, const Ends& ends, bool rests) const;
    static void ShowFade(const Ref<Image>& fade, float seen, bool isAcross); // over so much of a row, if any

    uint64_t seen = 0;
    bool hasRested = false;
};
