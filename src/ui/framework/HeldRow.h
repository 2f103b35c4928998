// The row of a list on which a finger rests. After a moment a ring fills on it, and when that is full, the window shows
// the details. Then lifting the finger is no tap any more; moving the list, or lifting the finger before, lets go.
//
//     void UICon_Tea::Step() {
//         if (const auto row = held.Follow(*Object().Parent())) ShowDetails(row->item);
//     }
#pragma once

#include "engine/Ref.h"

class Image;
class SceneObject;
struct Touch;

class HeldPress {
public:
    void Drop();

protected:
    using RingOf = Ref<Image> (*)(SceneObject& object); // none for what isn't a row
    Ref<SceneObject> Follow(const SceneObject& layer, float seconds, RingOf ringOf);

private:
    void Find(const Touch& touch, const SceneObject& layer, RingOf ringOf);

    Ref<SceneObject> row;
    Ref<Image> ring;
    int finger = 0;
    float time = 0; // seconds
};

template <typename Row> // with an _Image_Time, the ring; without one a row can't be held
class HeldRow : public HeldPress {
public:
    // In every step of the window. Gives the row in the moment in which it has been held that long. What lies under
    // something outside of the layer isn't reached.
    Ref<Row> Follow(const SceneObject& layer, float seconds = 0.75f) {
        const Ref<SceneObject> held = HeldPress::Follow(layer, seconds, [](SceneObject& object) {
            const Ref<Row> found = object.GetComponent<Row>();
            return found ? Ref<Image>(found->_Image_Time) : nullptr;
        });
        return held ? held->template GetComponent<Row>() : nullptr;
    }
};
