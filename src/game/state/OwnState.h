// State that only a few need stands in a header of its own, so that a change to it compiles only them anew. It is there
// when somebody first asks for it, and ends with the game like all that Game() joins:
//
//     struct TeaState { int cups = 0; };
//     TeaState& tea = OwnState<TeaState>();
//
// Each piece has a type of its own, by which it is found.
#pragma once

#include "game/GameMain.h"

template <typename T>
T& OwnState() {
    struct Holder : Component {
        Holder() : Component(Steps::None) {}
        T State;
    };
    Ref<Holder> holder = Game().template GetComponent<Holder>();
    if (!holder) holder = Game().Object().template AddComponent<Holder>();
    return holder->State;
}
