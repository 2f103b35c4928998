// Keeps a piece of game state that only a few source files need, so that a change of it compiles only those files anew.
// The piece is made when it's first asked for, and ends together with GameMain:
//
//     struct TeaState { int cups = 0; };
//     TeaState& tea = OwnState<TeaState>();
//
// A piece is found by its type, so each needs a type of its own.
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
