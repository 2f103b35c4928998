// What a player who presses anything must know of the game, to tell a fault from what is meant.
#pragma once

#include "engine/Math.h"

class NPC;
class SceneObject;

class Surroundings {
public:
    // --- The back key leads home, to the main screen alone, where it asks whether to end the game.
    static bool KnowsWayHome(); // not while loading, led by the tutorial, or asked what must be answered
    static bool AsksToEnd();
    static std::string FrontWindow(); // by its name
    static constexpr const char* NoWindow = "the main screen";

    // The kind of a thing, of which its name is said or its number; 0 when there is none.
    static int ThingNamed(const std::string& word);
    // Where the first NPC that fits is seen, and the one whom the story leads to.
    static std::optional<Vector2> FindInView(const std::function<bool(NPC&)>& fits);
    static std::optional<Vector2> FindWhoIsSought();
    // The mark that something better to wear waits: on the bag, and in it.
    static std::optional<Vector2> FindBetterToWear();
    // Whether the story is to be fought for, and here is where. It may wait for a level, which any monster brings.
    static bool IsWhereStoryIsFought();
    // A single foe is sought there, with whom the player hasn't begun: no hunt leads to him, but the quest does.
    static bool MustBeginFight();
    // The quest and what it has reached, the level, and how the character fares.
    static std::string PlaceInStory();
    static constexpr const char* EndOfStory = "the end of the story";
    static std::string StepOfStory(); // the same, but levels count only where the story waits for one
    // Whether a press there would end the client, and with it the play.
    static bool EndsTheGame(const SceneObject& button);
    // Something odd, or what leads on through the sign-in.
    static std::string TextToType(int number);
};
