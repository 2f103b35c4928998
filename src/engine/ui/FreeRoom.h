// Finds out where the screen shows something that the player reads or presses, and where there is free room. It is for
// things that appear without being asked for, such as messages, which must not cover anything.
#pragma once

#include "engine/Math.h"

class SceneObject;

class FreeRoom {
public:
    // Looks at the screen as it is now. `guest` is the thing that needs room: it and everything in it are ignored. So
    // is whatever a window dims or covers, and whatever belongs to the field.
    explicit FreeRoom(const SceneObject* guest);

    // Moves an object to the nearest free place. Steps to the side count less than steps up or down, so that a line at
    // the upper edge stays there. `somebody` is a figure in the field that must not be covered.
    static void Settle(SceneObject& guest, const std::optional<Rect>& somebody = {});
    // Allows covering pictures in the middle of the screen, such as rings and sparks.
    void LeaveOutMiddle();
    // Counts panels as taken, even where they are empty, but for one that reaches over the middle of the screen.
    void KeepOffPanels();
    void KeepOff(const Rect& somebody) { parts.push_back({somebody, nullptr}); } // counts that box as taken

    // Allows covering the cell or row that contains a thing, and its neighbours of the same size.
    void LeaveOutGroundsOf(const Rect& thing);

    // Of the following, "free" means that no such part is there. "Empty" means that nothing dimmed is there either.

    // A box that is taken, in pixels from the lower left corner of the screen.
    struct Part {
        Rect Box;
        SceneObject* Object;
    };
    // The first part that a box would cover. Null if the place is free.
    const Part* Under(const Rect& box) const;
    bool IsEmpty(const Rect& box) const;
    int CountUnder(const Rect& box) const; // also counts dimmed parts
    // The nearest free place for a box of that size. If there is none, the box itself.
    Rect Nearest(const Rect& box) const;
    // The nearest empty place at the same height. Nothing if there is none.
    std::optional<Rect> Aside(const Rect& box) const;
    // A free place directly below the parts that the box would cover, and centred under the widest of them. Nothing if
    // there is no room.
    std::optional<Rect> Below(const Rect& box) const;

    // The boxes that hide the field: panels, buttons and labels, but no whole windows. What is in `guest` doesn't
    // count.
    static std::vector<Rect> BoxesOverField(const SceneObject* guest = nullptr);

private:
    void Cover(const Rect& cover, bool hidesAll);

    const SceneObject* guest;
    std::vector<Part> parts;
    std::vector<Rect> dimmed; // parts that can still be seen behind a window's cover
};
