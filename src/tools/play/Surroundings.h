// What a player who presses anything must know of the game, to tell a fault from what is meant.
#pragma once

#include "engine/Standard.h"

class SceneObject;

class Surroundings {
public:
    // --- The back key leads home, to the main screen alone, where it asks whether to end the game.
    static bool KnowsWayHome(); // not while loading, lying dead, or led by the tutorial
    static bool AsksToEnd();
    static std::string FrontWindow();

    // The quest and what it has reached, the level, and how the character fares.
    static std::string PlaceInStory();
    // Whether a press there would end the client, and with it the play.
    static bool EndsTheGame(const SceneObject& button);
    // Something odd, or what leads on through the sign-in.
    static std::string TextToType(int number);
};
