// What all windows show and play when the player tries to improve something and it comes out well or badly.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class Image;
class SceneObject;

// What the player reads of it. A stage shows it in large letters (UpgradeStage.h).
struct OutcomeWords {
    std::string Text; // empty: there is nothing to say
    bool IsGood = false;
    bool IsBig = false; // as a message, it is shown large across the screen, not among the others
};

class OutcomeLook {
public:
    // --- The sound: of a try to enhance something, and of one to make or restore something
    static void Sound(bool isGood, float delay = 0); // delay: in seconds
    static void SoundOfMaking(bool isGood);

    // --- A popup that tells the outcome: its colours, the effects of either, and the sound
    struct Popup {
        const List<Ref<Image>>& Lines;
        const Ref<Image>& Back;
        const List<Ref<SceneObject>>&Good, &Bad;
    };
    static void Paint(const Popup& popup, bool isGood);

    // --- The whole screen begins to glow, and flares up or shrinks back at the outcome
    static void Await(float seconds); // seconds until the outcome
    static void Tell(bool isGood);
    static void End(); // ends the effect at once, as the player leaves

    static void Toast(const OutcomeWords& words); // as a message, where no stage shows them
};
