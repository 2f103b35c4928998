// For components that tell parts of the map when their character comes into them and leaves them.
#pragma once

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/world/Collider.h"

// The objects of these parts have `tag`, and a component of the class Part.
template <typename Part>
void TellTouchedParts(const Component& character, std::string_view tag, void (Part::*entered)(), void (Part::*left)()) {
    const Ref<Collider> body = character.GetComponent<Collider>();
    if (!body) return;
    const auto teller = [tag](void (Part::*what)()) {
        return [tag, what](const Collider& other) {
            if (other.Object().Tag != tag) return;
            if (const Ref<Part> part = other.Object().GetComponent<Part>())
                ((*part).*what)();
            else
                Log::Error("{} has no {}", other.Object().Name(), tag);
        };
    };
    body->Entered.Add(teller(entered));
    body->Left.Add(teller(left));
}
