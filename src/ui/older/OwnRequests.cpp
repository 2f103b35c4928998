/*
 * Notes when each kind of request was last sent, so that TakeAnswer can claim its answer once,
 * within 30 seconds.
 */
#include "ui/older/OwnRequests.h"

#include "engine/Clock.h"

void OwnRequests::Ask(Component& owner, uint16_t request, const std::function<void()>& send, Requests::Ended ended) {
    askedAt.Set(request, Clock::RealTime());
    Requests::Ask(owner, send, [this, request, ended = std::move(ended)](RequestEnd how) {
        // In these two cases the entry stays, so that a late answer still finds its window.
        const bool mayStillCome = how == RequestEnd::TimedOut || how == RequestEnd::OwnerGone;
        if (!mayStillCome) askedAt.Remove(request);
        if (ended) ended(how);
    });
}
bool OwnRequests::TakeAnswer(uint16_t request) {
    constexpr float Awaited = 30; // seconds; after that a request counts as lost
    const float* asked = askedAt.Find(request);
    if (!asked) return false;
    const bool isAwaited = Clock::RealTime() - *asked < Awaited;
    askedAt.Remove(request);
    return isAwaited;
}
