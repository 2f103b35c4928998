// Whether the mount answers.
#pragma once

// It rests for a while after each ride. The buttons of both screens show how long, so nothing is said of it here.
bool IsMountResting();
