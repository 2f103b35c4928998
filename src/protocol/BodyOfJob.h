// The usual look of a character, as a row of the client's table of models (PCInfo). The table begins with a man and a
// woman of each class, in turn.
#pragma once

// job: a PCJob; gender: a PCSex
constexpr int BodyOfJob(int job, int gender) {
    return 2 * (job - 1) + 1 + gender;
}
