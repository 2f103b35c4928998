// The sides of the quiz's map, on which players answer. The client tells the player on which side he stands, and the
// server judges his answer by the same rule.
#pragma once

enum class QuizSide { Neither, Yes, No };

// The diagonal of the map separates the sides: the circle for yes is at the left of the screen, the cross for no at the
// right. x, y: the tile on which the player stands.
constexpr QuizSide QuizSideAt(int x, int y) {
    return x < y ? QuizSide::Yes : x > y ? QuizSide::No : QuizSide::Neither;
}
