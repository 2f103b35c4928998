// The names over people and things find their places on the screen. Here they are only boxes, in pixels.
//
// Each name is above its owner's head, and behind the parts of the screen. It moves a little aside for other names, for
// faces and for panels where there is room for it.
#pragma once

#include "engine/Math.h"

#include <optional>
#include <span>
#include <vector>

class NamePlaces {
public:
    enum class Kind { Own, Person, Thing }; // Own: the player himself
    struct Owner {
        Kind Is = Kind::Person;
        std::optional<Rect> Face;  // none of things, and of the dead
        std::optional<Rect> Fight; // of who fights: the whole figure with its name

        // --- Its name
        std::optional<Rect> Name; // over the head, together with bars below the name; none if it has no name
        float Crown = 0;          // the height of the sign over the name
        bool HasBars = false;
        bool IsGone = false; // the name isn't to be seen now

        // --- What Spread finds. Step comes from the last time, since the name stays there if it can.
        Vector2 Step;          // the way to its place, in parts of the name's size; Name has moved along
        bool IsPlaced = false; // it is seen, and Name tells where
    };
    // Finds a place for each name. Returns the owners in the same order; they are valid until the next call.
    static const std::vector<Owner>& Spread(std::vector<Owner> seen);

    // --- What was spread last
    static std::vector<Rect> Names();                        // those that are seen
    static std::vector<Rect> FightsBeside(const Owner& one); // of all others; one: as Spread has returned it
    static std::optional<Rect> PlateUnder(const Rect& box);  // a name that it touches, or the player's own face
    static bool IsFightAt(const Rect& box);                  // the player himself stands there, or somebody who fights

    // --- What covers the field
    static const std::vector<Rect>& BoxesOfScreen(); // panels, buttons and labels
    static bool IsCovered(const Rect& box);          // by one of them, or by a window that dims the screen

private:
    enum class FreeOf { Names, All }; // All: also of faces and of what covers the field
    static int TurnOf(const Owner& one);
    static void FindPlace(Owner& one);
    static bool GoesTo(Owner& one, std::span<const Vector2> ways, FreeOf what); // false if none of them is free
    static bool IsFree(const Owner& one, const Vector2& way, FreeOf what);
};
