// Added to a scroll view with rows. The list comes to rest with a whole row at its beginning, and the wheel moves it by
// whole rows. If the list goes on beyond its end, the last row fades out there, or is hidden if only very little of it
// would be visible. The scroll bar is only shown when not everything fits.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;
class RectTransform;
class ScrollView;

class WholeRows : public Component {
public:
    Ref<Image> NearFade, FarFade; // pictures that hide rows gradually, at the beginning and at the end of the list

    // Scrolls the list if the middle of the part can't be seen. True if it had to.
    bool Reveal(const RectTransform& part);

    WholeRows() : Component(Steps::EveryFrame) {}

protected:
    void LateStep() override;

private:
    // How much of the last row is visible at one end of the list.
    struct Rest {
        // A row's marks may reach this far into the view while the row itself is outside.
        static constexpr float Marks = -6;
        float Seen = Marks; // the visible length
        float Row = 0;      // the length of the whole row; 0 if it isn't a row
        void Add(float seen, float row) {
            if (seen > Seen) *this = {seen, row};
        }
        bool HardlyShows() const;
        // How much of the view must be covered to hide the row completely. Its marks need more, as they reach into the
        // gap between the rows.
        float WithMarks(float pitch) const;
    };
    struct Ends {
        bool IsAcross;
        float Room;                   // length of the view
        float Length = 0;             // length of the content
        float Before = 0, Beyond = 0; // length of the content that is hidden at the beginning and at the end
        Rest Near, Far;
        std::optional<float> Cut;   // where the row begins that is cut off at the beginning, if there is one
        std::optional<float> First; // where the first row begins
        float Pitch = 0;            // from one row to the next; 0 if there is only one

        void Add(float from, float length, bool isRow);
    };
    static Ends Look(const ScrollView& list);
    static void Measure(const RectTransform& rows, Vector2 origin, Ends& ends);
    static void ComeToRest(ScrollView& list, const Ends& ends);
    void ShowEnds(const ScrollView& list, const Ends& ends, bool rests) const;
    // `seen`: length of the row that should fade out; 0 for none
    static void ShowFade(const Ref<Image>& fade, float seen, bool isAcross);

    uint64_t seenLook = 0; // the interface's look when the ends were last shown
    bool hasRested = false;
};
