/*
 * Keeps the moment when a condition became true and measures from there.
 */
#include "tools/play/Lasting.h"

#include "engine/Clock.h"

bool Lasting::HasLasted(bool isSo, double seconds) {
    if (!isSo) since.reset();
    if (isSo && !since) since = Clock::ExactRealTime();
    return since && Clock::ExactRealTime() >= *since + seconds;
}
