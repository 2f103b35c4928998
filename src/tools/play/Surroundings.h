// What an automatic player must know of the game to tell a fault from intended behaviour.
#pragma once

#include "engine/Math.h"

class Character;
class NPC;
class SceneObject;

class Surroundings {
public:
    // --- The back key closes one window after the other. On the main screen it asks whether to end the game.
    // Whether it does so now: not while the game is loading, the tutorial leads, or a question must be answered.
    static bool KnowsWayHome();
    static bool AsksToEnd();                // that question is on the screen, whatever has asked it
    static std::string NameOfFrontWindow(); // or NoWindow
    static constexpr const char* NoWindow = "the main screen";

    // The number of an item that is given by its name or its number; 0: there is none.
    static int ThingNamed(const std::string& word);
    // Where a figure is on the screen; empty if it is out of view.
    static std::optional<Vector2> PlaceInView(const Character& figure);
    static std::optional<Vector2> FindInView(const std::function<bool(NPC&)>& fits); // an NPC that no button covers
    static bool IsInField();                                                         // no loading screen is shown
    // A description of the quest and its progress, the character's level and its condition.
    static std::string PlaceInStory();
    static std::string StepOfStory(); // nearly the same, but the level counts only if the story waits for it
    static bool IsStoryOver();
    // Whether a press on the button would end the play: it ends the client, or changes its language, in which the
    // texts of scripts aren't found.
    static bool EndsThePlay(const SceneObject& button);
};
