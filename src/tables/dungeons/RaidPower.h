// The combat power that players should have for a step of a raid.
#pragma once

// `power` is right for the first step. Later steps need more, depending on the boss's life: a ninth more for twice the
// life that he has on the first step, two ninths more for three times that life, and so on.
constexpr int PowerOnStep(int power, int life, int firstLife) {
    constexpr int Part = 9, Round = 100;
    if (firstLife <= 0 || life <= firstLife) return power;
    const int more = power * (life - firstLife) / firstLife / Part;
    return (power + more) / Round * Round;
}
