// Plays by pressing whatever can be pressed. He prefers what he has pressed least, waits a moment before something new,
// types odd texts, uses the back key, scrolls, drags and taps the ground. The same seed does the same each time, with
// --fast. An Onlooker tells what he comes across; beside that he finds out when he is shut in:
//
//     roam 300                for so many seconds; --seed begins another play
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/ui/Pointer.h"

#include <deque>
#include <random>

class RandomPlayer : public Component {
public:
    void SetSeed(uint64_t seed);
    void Play(double seconds);                   // may be called again afterwards: he goes on with what he knows
    bool IsPlaying() const { return isPlaying; } // from Play to End
    bool IsDone() const { return done; }         // nothing more comes before End
    std::string End();                           // why he couldn't go on to the end; empty when he could
    std::string Summary() const;                 // of all his plays

private:
    Routine Live(double seconds);
    Routine PressSomething();
    Routine Press(Vector2 point, float seconds);
    Routine TypeSomething();
    void GoBack();
    void Scroll();
    Routine DragSomething();
    Routine TapGround();
    Routine GoHome();
    std::string LookForWayOn(); // why there is none; empty when he can go on

    int Draw(int end); // 0 up to end - 1
    bool Chance(int percent) { return Draw(100) < percent; }
    float DrawBetween(float least, float most);
    Vector2 DrawPoint();
    std::optional<Pointer::Target> Choose();
    static std::string KeyOf(const SceneObject& object); // the same for the same control, whatever it shows

    std::mt19937_64 source;
    std::map<std::string, int> pressed; // how often, by key
    std::deque<std::string> lately;
    int presses = 0;
    double began = 0, played = 0, lastTarget = 0;
    bool isPlaying = false, done = false;
    std::string failure;
};
