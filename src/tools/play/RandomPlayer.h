// Plays by pressing whatever can be pressed. He prefers what he has pressed least, waits a moment before something new,
// types odd texts, uses the back key, scrolls, drags and taps the ground. Every fourth press of his is a double press,
// and he tells when that has done more than one press does. With --fast, the same seed leads to the same
// play. An Onlooker reports problems; the player himself notices if he can't get on. The command for driver scripts:
//
//     roam 300                plays for so many seconds; the option --seed begins another play
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/ui/Pointer.h"

#include <deque>
#include <random>

class DoublePressWatch;

class RandomPlayer : public Component {
public:
    void SetSeed(uint64_t seed);
    enum class State { Rests, Plays, HasPlayed };
    State Now() const { return state; }
    void Play(double seconds);   // he rests before; he remembers what he has pressed in earlier plays
    std::string Rest();          // ends the play; a description of what stopped him early, empty if nothing did
    std::string Summary() const; // about all his plays together

private:
    Routine Live(double seconds);
    Routine PressSomething();
    Routine Press(Vector2 point, float seconds);
    Routine PressTwice(Vector2 point);
    Routine Judge(std::shared_ptr<DoublePressWatch> watch);
    Routine TypeSomething();
    void GoBack();
    void Scroll();
    Routine DragSomething();
    Routine TapGround();
    Routine GoHome();
    std::string LookForWayOn(); // a description of why he can't go on; empty if he can

    int Draw(int end); // a random number from 0 to end - 1
    bool Chance(int percent) { return Draw(100) < percent; }
    float DrawBetween(float least, float most);
    Vector2 DrawPoint();
    std::optional<Pointer::Target> Choose();
    static std::string KeyOf(const SceneObject& object); // stays the same for a control, whatever it shows

    std::mt19937_64 source;
    std::map<std::string, int> pressed; // how often he has pressed each control, by KeyOf
    std::deque<std::string> lately;
    int presses = 0, doublePresses = 0;
    double began = 0, played = 0, lastTarget = 0;
    State state = State::Rests;
    std::string failure;
};
