// The look of a character without transforms, as a row of the client's table of models (PCInfo). A man and a woman of
// each kind follow each other.
#pragma once

// The usual look of a class, with which the table begins. job: a PCJob; gender: a PCSex
constexpr int BodyOfJob(int job, int gender) {
    return 2 * (job - 1) + 1 + gender;
}

// The looks that the two choices of the story bring instead: that of a stranger's calling, and then that of a way.
namespace BodiesOfStory {
constexpr int FirstOfCallings = 61, LastOfCallings = 68;
constexpr int FirstOfWays = 79, LastOfWays = 106; // pairs of heaven and pairs of ghosts alternate
} // namespace BodiesOfStory
constexpr int BodyOfCalling(int calling, int gender) { // calling: from 1
    return BodiesOfStory::FirstOfCallings + 2 * (calling - 1) + gender;
}
constexpr int BodyOfWay(int way, int gender) { // way: as in TitlesOfLevels, from 1
    return BodiesOfStory::FirstOfWays + 2 * (way - 1) + gender;
}
// The reverse: which calling or way a look shows, with the same numbers; 0: none.
constexpr int CallingOfBody(int body) {
    using namespace BodiesOfStory;
    return body >= FirstOfCallings && body <= LastOfCallings ? (body - FirstOfCallings) / 2 + 1 : 0;
}
constexpr int WayOfBody(int body) {
    using namespace BodiesOfStory;
    return body >= FirstOfWays && body <= LastOfWays ? (body - FirstOfWays) / 2 % 2 + 1 : 0;
}
