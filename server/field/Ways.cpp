#include "server/field/Ways.h"

namespace Server {

std::vector<Spot> StepsTowards(Spot from, Spot goal) {
    const Spot ahead = from.StepCloserTo(goal);
    const int x = ahead.X - from.X, y = ahead.Y - from.Y;
    const auto by = [&](int alongX, int alongY) { return Spot{from.X + alongX, from.Y + alongY}; };
    if (ahead == from) return {by(1, 1), by(-1, -1)};
    if (x == 0) return {ahead, by(1, y), by(-1, y)};
    if (y == 0) return {ahead, by(x, 1), by(x, -1)};
    return {ahead, by(x, 0), by(0, y), by(x, -y), by(-x, y)};
}

} // namespace Server
