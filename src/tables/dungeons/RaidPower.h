// How strong one should be for a step of a raid.
#pragma once

// power: for the level of the raid; life: of the boss on that step and on the first one. Later steps ask for more: for
// a boss with twice the life of the first a ninth more power, for one with three times as much two ninths.
constexpr int PowerOnStep(int power, int life, int firstLife) {
    constexpr int Part = 9, Round = 100;
    if (firstLife <= 0 || life <= firstLife) return power;
    const int more = power * (life - firstLife) / firstLife / Part;
    return (power + more) / Round * Round;
}
