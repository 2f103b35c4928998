// What on the screen is there to be read or pressed, and where there is room beside it. For what comes by itself and
// mustn't lie upon that, such as messages.
#pragma once

#include "engine/Math.h"

class SceneObject;

class FreeRoom {
public:
    // Looks at the screen as it is now, without what lies in `guest`. What a window dims or covers doesn't count, nor
    // what stands in the field.
    explicit FreeRoom(const SceneObject* guest);

    // Moves it to the free place that is nearest to where it stands. A way sideways counts as so much shorter: a line
    // at the upper edge had better stay there. Somebody may stand in the field whom it mustn't hide.
    static void Settle(SceneObject& guest, const std::optional<Rect>& somebody = {});
    // Panels aren't free either, not even where they are empty.
    void KeepOffPanels();

    // The cell or row that something stands in may be lain upon, and so may its neighbours of the same size.
    void LeaveOutGroundsOf(const Rect& thing);

    // In pixels from the lower left corner of the screen.
    struct Part {
        Rect Box;
        SceneObject* Object;
    };
    // The first thing that a box would lie upon; null when it is free.
    const Part* Under(const Rect& box) const;
    // Nothing is there, not even dimmed.
    bool IsEmpty(const Rect& box) const;
    int CountUnder(const Rect& box) const; // the dimmed ones, too
    // The free place of that size that is nearest to the box, or the box itself when there is none.
    Rect Nearest(const Rect& box) const;
    // At the same height, where nothing is, not even dimmed; none when there is no room.
    std::optional<Rect> Aside(const Rect& box) const;
    // Straight below what the box would lie upon, in line with the widest thing there; none when there is no room.
    std::optional<Rect> Below(const Rect& box) const;

    // What hides the field or is read upon it: panels, buttons and labels, but no whole windows.
    // Without what lies in `guest`.
    static std::vector<Rect> BoxesOverField(const SceneObject* guest = nullptr);

private:
    void Cover(const Rect& cover, bool hidesAll);

    const SceneObject* guest;
    std::vector<Part> parts;
    std::vector<Rect> dimmed; // what can still be seen behind a cover
};

// Where windows lie over the rest of the interface now.
class WindowsInSight {
public:
    // Knows the grounds of windows by the names of their pictures.
    explicit WindowsInSight(const std::function<bool(const std::string& sprite)>& isGround);

    // The part of the screen that the largest one takes; 1 when all is dimmed.
    float Largest() const { return largest; }
    // Whether one lies over something that an object shows, by more than so many pixels.
    bool Cut(const SceneObject& part, float edge) const;
    static constexpr float Edge = 3;

private:
    struct Ground {
        size_t Node;
        Rect Box;
    };
    std::vector<Ground> grounds; // the lowest first
    float largest = 0;
};
