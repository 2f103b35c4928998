// Added to a scroll view with rows. The list comes to rest with a whole row at its beginning, and the wheel moves it by
// whole rows. If the list goes on beyond its end, the last row fades out there, or is hidden if only very little of it
// would be visible.
//
// All lists with a scroll view have it. It goes through their rows whenever the interface has changed (Collect).
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;
class RectTransform;
class ScrollView;
enum class Axis;

class WholeRows : public Component {
public:
    Ref<Image> NearFade, FarFade; // pictures that hide rows gradually, at the beginning and at the end of the list

    // Scrolls the list if the middle of the part can't be seen. True if it had to.
    bool Reveal(const RectTransform& part);
    // A list that moves without a scroll view calls this in each frame, and its rows fade out like all others. rests:
    // whether it stands still.
    void ShowEndsOf(const RectTransform& view, const RectTransform& content, Axis along, bool rests);

    WholeRows() : Component(Steps::EveryFrame) {}

protected:
    void LateStep() override;

private:
    // What is cut off at one end of the view: a row, or something else in the list, such as a heading.
    struct CutPart {
        float Seen; // its visible length; negative while only its marks, such as a red dot, reach into the view
        float Length;
        bool IsRow;

        bool HardlyShows() const;
        // How much of the view must be covered to hide it with its marks, which reach into the gap between the rows.
        float LengthToHide(float pitch) const;
    };
    static constexpr float MarksReach = 10; // so far beyond their row at the most
    struct End {
        float Hidden = 0;           // length of the content that lies beyond this end of the view
        std::optional<CutPart> Cut; // what is seen best of all that is cut off here
    };
    // How the list lies in the view. "Near" is the beginning of the view, its left side or its top, "far" the other
    // one.
    struct Ends {
        Axis Along;       // the direction in which the list scrolls
        float Room;       // length of the view
        float Length = 0; // length of the content
        End Near, Far;
        float Pitch = 0;    // from one row to the next; 0 if there is only one
        bool IsMap = false; // it scrolls in both directions
    };
    bool HasChanged(bool rests); // since the ends were last shown
    static Ends Look(const RectTransform& viewport, const RectTransform& rows, Axis along);
    static void ComeToRest(ScrollView& list, const Ends& ends);
    // What tells the player that a list goes on, for all lists.
    void ShowEnds(const RectTransform& view, const Ends& ends, bool rests) const;
    static void FitMask(const RectTransform& view, const Ends& ends, bool hidesLastRow);
    // `seen`: length of the row that should fade out; 0 for none
    static void ShowFade(const Ref<Image>& fade, float seen, Axis along);

    uint64_t seenLook = 0; // the interface's look when the ends were last shown
    bool hasRested = false;
};
