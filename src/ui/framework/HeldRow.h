// Detects that the player holds a finger on a row of a list. After a moment a ring begins to fill on the row. When it
// is full, the window shows the details, and lifting the finger doesn't count as a tap any more. Scrolling the list or
// lifting the finger earlier cancels it.
//
//     HeldRow<ListItem_Tea> held; // a member of the window
//
//     void UICon_Tea::Step() {
//         if (const auto row = held.Follow(*Object().Parent())) ShowDetails(row->item);
//     }
//
// The row has the ring: its member _Image_Time.
#pragma once

#include "engine/Ref.h"

class Image;
class SceneObject;
struct Touch;

class HeldPress {
public:
    static constexpr float Usual = 0.75f; // seconds for which something must be held, in all windows
    void Drop();

protected:
    using RingOf = Ref<Image> (*)(SceneObject& object); // null if the object isn't a row
    Ref<SceneObject> Follow(const SceneObject& layer, float seconds, RingOf ringOf);

private:
    void Find(const Touch& touch, const SceneObject& layer, RingOf ringOf);

    Ref<SceneObject> row;
    Ref<Image> ring;
    int finger = 0;
    float time = 0; // seconds
};

// Row: the component of the rows.
template <typename Row>
class HeldRow : public HeldPress {
public:
    // Called in each Step of the window. Returns the row once, when it has been held for that many seconds. Rows that
    // are covered by something outside of `layer` don't count.
    Ref<Row> Follow(const SceneObject& layer, float seconds = Usual) {
        const Ref<SceneObject> held = HeldPress::Follow(layer, seconds, RingOfRow);
        return held ? held->template GetComponent<Row>() : nullptr;
    }

private:
    static Ref<Image> RingOfRow(SceneObject& object) {
        const Ref<Row> row = object.GetComponent<Row>();
        return row ? row->_Image_Time : nullptr;
    }
};
